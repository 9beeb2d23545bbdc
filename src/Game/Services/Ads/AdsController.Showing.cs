using SableFen.Engine;
using SableFen.Game.Fx;

namespace SableFen.Game.Services;

/// <summary>What both kinds of ad share while they show: silent music, and the analytics events.</summary>
public sealed partial class AdsController
{
    /// <summary>The network reports an ad's revenue shortly after it closes.</summary>
    private const float LogDelaySeconds = 0.5f;

    private (float Revenue, string Network, string Group, string Country) adInfo = (0f, "", "", "");

    public bool IsAdShowing
    {
        get;
        private set => SoundManager.instance.IsMutedByAd = field = value;
    }

    public void CollectAdvanceAdInfos(float adRev, string adNetwork, string adAB, string adCountry) =>
        adInfo = (adRev, adNetwork, adAB, adCountry);

    /// <summary>An ad that the network accepted never appeared: nothing is paid, and no view is counted.</summary>
    public void OnDisplayFailed() => IsAdShowing = false;

    private static void LogStart(AD_TYPE kind, Enum place) =>
        Game.trackingManager.LogFirebase_Ads_Start(kind.ToString(), place.ToString());

    private IEnumerator<Wait> SendCompletionLog(AD_TYPE kind)
    {
        yield return Wait.RealSeconds(LogDelaySeconds);
        string place = kind == AD_TYPE.INTERSTITIAL ? _crtInterstitialSegmentID.ToString() : _crtSegmentID.ToString();
        Game.trackingManager.LogFirebase_Ads_Completed(
            kind.ToString(),
            place,
            adInfo.Revenue,
            adInfo.Network,
            adInfo.Group,
            adInfo.Country
        );
    }
}
