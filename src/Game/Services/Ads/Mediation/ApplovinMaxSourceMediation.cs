using SableFen.Engine;

namespace SableFen.Game.Services;

/// <summary>Starts the ad network with the player's consent, and routes each kind of ad to its unit.</summary>
public sealed class ApplovinMaxSourceMediation(MediationManager manager) : IAdMediation
{
    public const string REWARDED_UNIT_KEY = "0000000000000001",
        INTERSTITIAL_UNIT_KEY = "0000000000000002";

    /// <summary>The vendor whose refusal limits the use of data, and the region that the limit is declared for.</summary>
    private const int AudienceVendor = 89,
        LimitCountry = 1,
        LimitState = 1000;

    private readonly ApplovinMaxAdUnitRewarded rewardedVideoUnit = new(manager);
    private readonly ApplovinMaxAdUnitInterstitial interstitialUnit = new(manager);
    private bool isInit;

    /// <summary>The map asks once a run, and may show before the network has started.</summary>
    private bool isInterstitialWanted;

    public void Init(bool isAdConsent)
    {
        IAdSdk sdk = manager.Sdk;
        sdk.SetHasUserConsent(isAdConsent);
        sdk.SetDataProcessingOptions([]);
        if (sdk.GetVendorConsent(AudienceVendor) == false)
        {
            sdk.SetDataProcessingOptions(["LDU"], LimitCountry, LimitState);
        }

        sdk.Initialize(OnInitialized);
    }

    public bool IsAdAvailable(AD_TYPE mType, string placement) => UnitOf(mType)?.IsAdAvailable() == true;

    public void FetchAd(AD_TYPE mType, string placement)
    {
        isInterstitialWanted |= mType == AD_TYPE.INTERSTITIAL;
        UnitOf(mType)?.Fetch();
    }

    public bool ShowAd(AD_TYPE mType, string placement) => UnitOf(mType)?.Show(placement) == true;

    // The network is told no player id, and has no banner unit.
    public void SetUserId() { }

    public void DisplayBanner() { }

    public void HideBanner() { }

    private AdUnit? UnitOf(AD_TYPE kind) =>
        (isInit, kind) switch
        {
            (true, AD_TYPE.REWARDED_VIDEO) => rewardedVideoUnit,
            (true, AD_TYPE.INTERSTITIAL) => interstitialUnit,
            _ => null,
        };

    private void OnInitialized()
    {
        Log.Info("MAX SDK Initialized");
        rewardedVideoUnit.Init(REWARDED_UNIT_KEY);
        interstitialUnit.Init(INTERSTITIAL_UNIT_KEY);
        isInit = true;
        rewardedVideoUnit.Fetch();
        if (isInterstitialWanted)
        {
            interstitialUnit.Fetch();
        }
    }
}
