namespace SableFen.Game.Services;

/// <summary>The way of an interstitial. It is counted when it opens.</summary>
public sealed partial class AdsController
{
    private const float AfterRewardSeconds = 2f;

    private INTERSTITIAL_SEGMENT _crtInterstitialSegmentID;

    public void FetchInterstitialAd() => mediationManager.Fetch(AD_TYPE.INTERSTITIAL);

    public void ShowInterstitialAds(INTERSTITIAL_SEGMENT placement)
    {
        if (
            !IsAdShowing
            && CanShowInterstitialAds(placement)
            && mediationManager.Show(AD_TYPE.INTERSTITIAL, placement.ToString())
        )
        {
            IsAdShowing = true;
            LogStart(AD_TYPE.INTERSTITIAL, placement);
            _crtInterstitialSegmentID = placement;
            CountInterstitial(placement);
        }
    }

    /// <summary>The player gets a moment to see his prize; the rules are asked only then.</summary>
    public void ShowInterstitialAds_RewardClaimed() =>
        StartRoutine(Core.VUtil.Delay(AfterRewardSeconds, () => ShowInterstitialAds(INTERSTITIAL_SEGMENT.REWARD_CLAIMED)));

    /// <summary>It was counted when the network accepted it.</summary>
    public void OnInterstitialDisplayFailed()
    {
        if (IsAdShowing)
        {
            UncountInterstitial(_crtInterstitialSegmentID);
        }
    }

    public void OnInterstitialAdCompleted()
    {
        IsAdShowing = false;
        StartRoutine(SendCompletionLog(AD_TYPE.INTERSTITIAL));
    }
}
