/*
 * Answers whether an interstitial or a video may show at a place, from the rule for that place and
 * user type, the history kept for the place, and whether the network has an ad ready. Created
 * loads the default rules, then InitSdk starts the network, merges the remote rules and sets
 * _isInit; until then CanShowInterstitialAds and AllowsVideo refuse. The methods that tell the
 * waiting time read the same video rules and history, so a change to a rule reaches both the offer
 * and the countdown.
 */
using System.Globalization;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Tutorial;

namespace SableFen.Game.Services;

/// <summary>Decides by rules per place whether an ad may show. Screens ask here before they offer one.</summary>
public sealed partial class AdsController : Component
{
    /// <summary>
    /// Keys of the remote configuration that FetchRemoteConfigAdSegments reads: two rule texts,
    /// then a whole number of seconds.
    /// </summary>
    public const string RemoteInterstitialRules = "interstitialads_segmentcfv2",
        RemoteVideoRules = "rewardedvideoads_segmentcf",
        RemoteVideoToInterstitialGap = "delay_between_rvads_interstitial";

    private readonly AdRules<SEGMENT_ID> _allVideoAdSegments = new();
    private readonly AdRules<INTERSTITIAL_SEGMENT> _allIntersAdSegments = new();

    /// <summary>Seconds from a video to the next interstitial.</summary>
    private int _iDelayBetweenVideoAdAndInterstitial;
    private bool _isInit;

    /// <summary>
    /// Null until Created has run, so nothing here may ask for an ad before that.
    /// </summary>
    public MediationManager mediationManager { get; private set; } = null!;

    private static VSystem Game => VSystem.instance;

    /// <summary>
    /// The names must equal the sUserType texts of the rules, which are compared exactly.
    /// </summary>
    private static string UserType => Game.IsFreeUser() ? nameof(USER_TYPE.free) : nameof(USER_TYPE.paid);

    public bool IsInit() => _isInit;

    /// <summary>Once a run. Until then no ad is offered.</summary>
    public void InitSdk()
    {
        if (_isInit)
        {
            return;
        }

        mediationManager.MediationInit(true);
        LoadUserData();
        FetchRemoteConfigAdSegments();
        _isInit = true;
    }

    public void LoadRemoteConfig(string rawInterstitialCfs, string rawVideoCfs)
    {
        _allIntersAdSegments.Merge(rawInterstitialCfs);
        _allVideoAdSegments.Merge(rawVideoCfs);
    }

    public bool IsInterstitialAdsAvailable() => mediationManager.IsAdsAvailable(AD_TYPE.INTERSTITIAL, "");

    public bool IsRewardedVideoAvailable(SEGMENT_ID segment) =>
        mediationManager.IsAdsAvailable(AD_TYPE.REWARDED_VIDEO, segment.ToString());

    /// <summary>Who has paid never sees one, and none comes in the middle of a story.</summary>
    public bool CanShowInterstitialAds(INTERSTITIAL_SEGMENT segment) =>
        _isInit
        && Game.IsFreeUser()
        && !TutorialManager.instance.isTutorialStepActive
        && IsInterstitialAdsAvailable()
        && _allIntersAdSegments.For(segment, UserType) is { } rule
        && Allows(rule, HistoryOf(segment))
        && SecondsSince(ref _lLastTimeVideoAdShowed) >= _iDelayBetweenVideoAdAndInterstitial;

    /// <summary>
    /// The rules come first, so the network is not asked about a place that they close.
    /// </summary>
    public bool CanShowVideoAds(SEGMENT_ID segment) => AllowsVideo(segment) && IsRewardedVideoAvailable(segment);

    /// <summary>Nothing but the network holds a video back.</summary>
    public bool AllowsVideo(SEGMENT_ID segment) =>
        _isInit
        && !VTutorialManager.isTutorialPlay
        && !TutorialManager.instance.isTutorialActive
        && _allVideoAdSegments.For(segment, UserType) is { } rule
        && rule.IsValidUserType(UserType)
        && Allows(rule, HistoryOf(segment));

    protected override void Created()
    {
        mediationManager = Object.Add<MediationManager>();
        LoadDefaultConfig();
        LoadUserData();
    }

    /// <summary>
    /// One failed limit is enough to refuse. With iMaxAdsPerDay 3, a Today of 2 passes and 3 fails;
    /// a maximum of 0 therefore closes the place.
    /// </summary>
    private static bool Allows(AdsSegment rule, History past) =>
        rule.IsValidDelayDay(Game.InstallDay)
        && rule.IsValidMinMission(VSystem.GetHighestMissionID())
        && rule.IsValidIntervalTime(past.Seconds)
        && rule.IsValidIntervalMission(past.Battles)
        && rule.IsValidMaxPerDay(past.Today)
        && rule.IsValidMaxPerSession(past.ThisSession);

    private void LoadDefaultConfig()
    {
        _allIntersAdSegments.Append(Resources.Text("Config/Ads/interstitialDefaultConfig"));
        _allVideoAdSegments.Append(Resources.Text("Config/Ads/rewardedVideoDefaultConfig"));
    }

    public void FetchRemoteConfigAdSegments()
    {
        LoadRemoteConfig(Remote(RemoteInterstitialRules), Remote(RemoteVideoRules));
        // "30" gives a gap of 30 seconds. Text that is no whole number, such as "30.5" or an empty
        // one, gives 0, and an earlier video then holds no interstitial back.
        _iDelayBetweenVideoAdAndInterstitial = int.TryParse(
            Remote(RemoteVideoToInterstitialGap),
            CultureInfo.InvariantCulture,
            out int gap
        )
            ? gap
            : 0;

        static string Remote(string key) => FirebaseManager.Instance.RemoteConfig.GetValue(key);
    }
}
