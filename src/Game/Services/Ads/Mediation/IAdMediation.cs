namespace SableFen.Game.Services;

/// <summary>A source of ads of every kind.</summary>
public interface IAdMediation
{
    void Init(bool isAdConsent);

    bool IsAdAvailable(AD_TYPE mType, string placement);

    void FetchAd(AD_TYPE mType, string placement);

    /// <summary>True when a ready ad was handed to the network. Its end is reported to the <see cref="AdsController"/>.</summary>
    bool ShowAd(AD_TYPE mType, string placement);

    void SetUserId();

    void DisplayBanner();

    void HideBanner();
}
