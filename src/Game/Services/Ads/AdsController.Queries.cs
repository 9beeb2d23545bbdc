/*
 * Answers questions of screens about a video place's limits, waiting time and first mission, and
 * logs rules beside the actual figures. The answers rest on the place's first rule, whatever the
 * player's user type. Waiting time and first mission go through a cache that
 * IsSegmentCacheAvailable fills, so it must be called before _segmentCaching is read.
 */
using SableFen.Engine;

namespace SableFen.Game.Services;

/// <summary>Reading the rules, and printing why one holds an ad back.</summary>
public sealed partial class AdsController
{
    /// <summary>
    /// Holds the same objects as the rule list, so a merge that updates a rule shows here too. A
    /// place without a rule is not stored and is looked up again next time.
    /// </summary>
    private readonly Dictionary<SEGMENT_ID, AdsSegment> _segmentCaching = [];

    /// <summary>
    /// Gives 0 without a rule, but -1 when a rule was read without "maxperss".
    /// </summary>
    public int GetMaxVideoAdsWatchPerSession(SEGMENT_ID segment) => _allVideoAdSegments.First(segment)?.iMaxAdsPerSession ?? 0;

    public int GetMaxVideoAdsWatchPerDay(SEGMENT_ID segment) => _allVideoAdSegments.First(segment)?.iMaxAdsPerDay ?? 0;

    /// <summary>
    /// Comparing with true turns a missing rule into false.
    /// </summary>
    public bool IsValidMaxPerSession(SEGMENT_ID segment) =>
        _allVideoAdSegments.First(segment)?.IsValidMaxPerSession(GetVideoAdsWatchPerSession(segment)) == true;

    public bool IsValidMaxPerDay(SEGMENT_ID segment) =>
        _allVideoAdSegments.First(segment)?.IsValidMaxPerDay(GetVideoAdsWatchPerDay(segment)) == true;

    /// <summary>A place's first rule is looked up once, and kept for the run.</summary>
    public bool IsSegmentCacheAvailable(SEGMENT_ID segId) =>
        _segmentCaching.ContainsKey(segId)
        || (_allVideoAdSegments.First(segId) is { } rule && _segmentCaching.TryAdd(segId, rule));

    /// <summary>Seconds until the place's interval is over; -1 without a rule.</summary>
    public double GetWaitingInterval(SEGMENT_ID segId) =>
        IsSegmentCacheAvailable(segId) ? _segmentCaching[segId].iIntervalBySeconds - HistoryOf(segId).Seconds : -1;

    /// <summary>
    /// False for a place without a rule, too.
    /// </summary>
    public bool IsSegmentWaitInterval(SEGMENT_ID segId) => GetWaitingInterval(segId) > 0;

    public int GetMinMission(SEGMENT_ID segId, int defaultValue) =>
        IsSegmentCacheAvailable(segId) ? _segmentCaching[segId].iMinMission : defaultValue;

    /// <summary>
    /// The default takes part in the minimum, so the result is never above it: missions 5 and 12
    /// with default 8 give 5, and 12 alone gives 8. Null or an empty list gives the default.
    /// </summary>
    public int GetMinMission(IEnumerable<SEGMENT_ID>? segIds, int defaultValue) =>
        (segIds ?? []).Select(place => GetMinMission(place, defaultValue)).Append(defaultValue).Min();

    public void AdSegmentToString() => Print(_allVideoAdSegments.Rules);

    public void IntersAdSegmentToString() => Print(_allIntersAdSegments.Rules);

    /// <summary>
    /// isShow is the caller's verdict and is only printed. Reading the times goes through
    /// SecondsSince and may save a corrected moment.
    /// </summary>
    public void PrintDebugIntersAds(INTERSTITIAL_SEGMENT segment, AdsSegment interstitialCf, bool isShow) =>
        Log.Info(
            $"### KovoAds ### Interstital # {Compare(HistoryOf(segment), interstitialCf)}"
                + $"delaywithRvAd({SecondsSince(ref _lLastTimeVideoAdShowed)} vs {_iDelayBetweenVideoAdAndInterstitial}); IsShow? {isShow}[{segment}]"
        );

    public void PrintDebugVideoAds(SEGMENT_ID segment, AdsSegment adsConfig, string userType, bool isShow) =>
        Log.Info(
            $"### KovoAds ### Video # {Compare(HistoryOf(segment), adsConfig)}"
                + $"usertype({userType} vs {adsConfig.sUserType}); IsShow? {isShow}[{segment}]"
        );

    /// <summary>
    /// Each pair has the actual figure first and the rule's second.
    /// </summary>
    private static string Compare(History past, AdsSegment rule) =>
        $"cohortday({Game.InstallDay} vs {rule.iDelayDay}); minmission({Core.VSystem.GetHighestMissionID()} vs {rule.iMinMission}); "
        + $"interval({past.Seconds} vs {rule.iIntervalBySeconds}); intervalMission({past.Battles} vs {rule.iIntervalByMission}); "
        + $"maxperday({past.Today} vs {rule.iMaxAdsPerDay}); maxpersession({past.ThisSession} vs {rule.iMaxAdsPerSession}); ";

    private static void Print(IEnumerable<AdsSegment> rules)
    {
        foreach (AdsSegment rule in rules)
        {
            Log.Info(rule.ToString());
        }
    }
}
