namespace SableFen.Game.Services;

public enum PrivacyOptionsStatus
{
    Unknown,
    NotRequired,
    Required,
}

/// <summary>The consent service. Its forms report their dismissal with an error's text, or none.</summary>
public interface IAdConsent
{
    PrivacyOptionsStatus PrivacyOptions { get; }

    bool CanRequestAds { get; }

    void ShowPrivacyOptionsForm(Action<string?> dismissed);

    void ShowConsentFormIfRequired(Action<string?> dismissed);
}
