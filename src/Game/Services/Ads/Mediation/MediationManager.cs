/*
 * Passes ad requests on to one mediation object and turns the outcome of the consent forms into
 * the flag that object is initialised with. The mediation object is created on first use and is
 * handed this component. After the player closes the privacy options form, control runs through
 * OnConsentInfoUpdated to MediationInit, by way of a second form unless the first one failed.
 */
using SableFen.Engine;

namespace SableFen.Game.Services;

/// <summary>The ad controller's one way to the ad network and to the consent service.</summary>
public sealed class MediationManager : Component
{
    public IAdSdk Sdk
    {
        // The first read attaches a HouseAds to this object unless an Sdk was assigned before, so
        // a replacement should be set ahead of that read.
        get => field ??= Object.Add<HouseAds>();
        set;
    }

    public IAdConsent Consent { get; set; } = new LocalAdConsent();

    private IAdMediation _adMediation => field ??= new ApplovinMaxSourceMediation(this);

    /// <summary>
    /// Takes consent as given; no form is shown on this path.
    /// </summary>
    public void Init() => MediationInit(true);

    public void MediationInit(bool isConsentAccept) => _adMediation.Init(isConsentAccept);

    public void SetUserId() => _adMediation.SetUserId();

    public void DisplayBanner() => _adMediation.DisplayBanner();

    public void HideBanner() => _adMediation.HideBanner();

    public bool IsAdsAvailable(AD_TYPE mType, string placement) => _adMediation.IsAdAvailable(mType, placement);

    public void Fetch(AD_TYPE mType) => _adMediation.FetchAd(mType, "");

    public bool Show(AD_TYPE mType, string placement) => _adMediation.ShowAd(mType, placement);

    /// <summary>The settings have a consent button only then.</summary>
    public bool isPrivacyOptionsRequired() => Consent.PrivacyOptions == PrivacyOptionsStatus.Required;

    public void ShowPrivacyOptionsForm() =>
        Consent.ShowPrivacyOptionsForm(error =>
        {
            if (error != null)
            {
                Log.Error($"AdsManager.ShowPrivacyOptionsForm with error: {error}");
            }

            OnConsentInfoUpdated(error);
        });

    /// <summary>A form that fails never keeps ads away.</summary>
    private void OnConsentInfoUpdated(string? consentError)
    {
        if (consentError != null)
        {
            MediationInit(true);
            return;
        }

        Consent.ShowConsentFormIfRequired(formError =>
        {
            Log.Info(
                formError != null
                    ? $"KovoUMP> formError> {formError}"
                    : $"KovoUMP> OnConsentInfoUpdated InitAds > IsConsentAccept : {Consent.CanRequestAds}"
            );
            // With no error and CanRequestAds false this passes false; an error passes true
            // whatever CanRequestAds says.
            MediationInit(formError != null || Consent.CanRequestAds);
        });
    }
}
