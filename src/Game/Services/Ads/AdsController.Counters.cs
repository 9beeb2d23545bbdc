/*
 * Keeps the counts and times that ad rules are checked against, for videos by place and for
 * interstitials. Views raise the counts and reset the battle counters, battles raise those again,
 * and HistoryOf gathers the figures for one place. Times and daily counts are saved in the
 * preferences after each change, while battle and session counts last only for the run. A new day
 * clears all but the session counts, the time of the last video and the spin intervals.
 */
using System.Globalization;
using SableFen.Engine;
using SableFen.Game.Core;

namespace SableFen.Game.Services;

/// <summary>What the rules are held against. A day is the login bonus's, a session one run; times are ticks, 0 for never.</summary>
public sealed partial class AdsController
{
    private const string KeyVideoTimes = "adIntervalTimes",
        KeyVideosToday = "adWatchCounterTimes",
        KeyInterstitialsToday = "intersWatchCounterTimes",
        KeyInterstitialTime = "intersIntervalTime";

    /// <summary>
    /// The first holds the moment of each place's last view, the others plain counts. Only the
    /// first two are saved.
    /// </summary>
    private readonly PlaceCounts<SEGMENT_ID> _dVideoAdsIntervalTime = new(),
        _dVideoAdsWatchAdsCounter = new(),
        _dVideoAdsPlayingBattleCounter = new(),
        _dVideoAdsWatchCounterPerSession = new();
    /// <summary>
    /// There is no time per place here, since all interstitials share _iIntersLastTimeShowed.
    /// </summary>
    private readonly PlaceCounts<INTERSTITIAL_SEGMENT> _dIntersWatchAdsCounter = new(),
        _dIntersPlayingBattleCounter = new(),
        _dIntersWatchAdsCounterPerSession = new();

    /// <summary>Seconds from a spin's video to its next.</summary>
    private readonly Dictionary<SEGMENT_ID, int> _dSpinIntervalTime = [];
    /// <summary>
    /// The second is the last video at whatever place, used for the gap between a video and an
    /// interstitial; it is not saved and starts at 0 in each run.
    /// </summary>
    private long _iIntersLastTimeShowed,
        _lLastTimeVideoAdShowed;

    /// <summary>What counting the latest interstitial overwrote.</summary>
    private (long Time, long Battles) beforeInterstitial;

    /// <summary>
    /// The times go too, so an interval still running at the change of day ends with it.
    /// </summary>
    public void ResetNewDay()
    {
        ResetCounters();
        SaveUserData();
    }

    public void IncreasePlayingBattleCounter()
    {
        // Every place moves on together, but only the place that shows an ad goes back to 0.
        // Nothing is saved, because these counts are not stored.
        _dVideoAdsPlayingBattleCounter.IncreaseAll();
        _dIntersPlayingBattleCounter.IncreaseAll();
    }

    public int GetInterAdsWatchPerSession(INTERSTITIAL_SEGMENT placment) => _dIntersWatchAdsCounterPerSession.Count(placment);

    public int GetVideoAdsWatchPerSession(SEGMENT_ID placment) => _dVideoAdsWatchCounterPerSession.Count(placment);

    public int GetVideoAdsWatchPerDay(SEGMENT_ID placment) => _dVideoAdsWatchAdsCounter.Count(placment);

    public void RequestUpdateSpinStatus(SEGMENT_ID segmentId)
    {
        // Takes the place's first rule without regard to user type; with no rule, an interval set
        // earlier stays as it was.
        if (_allVideoAdSegments.First(segmentId) is { } rule)
        {
            UpdateSpinInterval(segmentId, rule.iIntervalBySeconds);
        }
    }

    public void UpdateSpinInterval(SEGMENT_ID segmentId, int intervalSecondsValue) =>
        _dSpinIntervalTime[segmentId] = intervalSecondsValue;

    /// <summary>Ticks until a spin's video is back; negative when it is, or when nobody has asked for its status.</summary>
    public long GetSpinInterval(SEGMENT_ID segment) =>
        _dSpinIntervalTime.TryGetValue(segment, out int seconds)
            ? (long)((seconds - SecondsSince(ref _dVideoAdsIntervalTime.At(segment))) * TimeSpan.TicksPerSecond)
            : -1;

    /// <summary>Counts a view, watched to its end or not.</summary>
    public void IncreaseClaimRewardAdsCounter(SEGMENT_ID segmentId)
    {
        _dVideoAdsWatchAdsCounter[segmentId]++;
        _dVideoAdsWatchCounterPerSession[segmentId]++;
        // One moment goes to both, so the place's interval and the gap before an interstitial
        // start together.
        _dVideoAdsIntervalTime[segmentId] = _lLastTimeVideoAdShowed = Countdown.Begin();
        if (segmentId is SEGMENT_ID.SPIN_1 or SEGMENT_ID.SPIN_2 or SEGMENT_ID.SPIN_3)
        {
            RequestUpdateSpinStatus(segmentId);
        }

        // The battle interval of this place starts over, while other places keep their counts.
        _dVideoAdsPlayingBattleCounter[segmentId] = 0;
        SaveUserData();
    }

    private double SecondsSince(ref long moment)
    {
        // The moment is passed by reference because Countdown.Since may change it. A changed value
        // is saved at once, so even a mere query can write to the preferences.
        long saved = moment;
        double seconds = Countdown.Since(ref moment, TimeSpan.Zero).Passed.TotalSeconds;
        if (moment != saved)
        {
            SaveUserData();
        }

        return seconds;
    }

    private void CountInterstitial(INTERSTITIAL_SEGMENT place)
    {
        // Has to come before the lines below overwrite these values. There is room for one
        // interstitial only, so just the latest can be taken back.
        beforeInterstitial = (_iIntersLastTimeShowed, _dIntersPlayingBattleCounter[place]);
        _iIntersLastTimeShowed = Countdown.Begin();
        _dIntersWatchAdsCounter[place]++;
        _dIntersWatchAdsCounterPerSession[place]++;
        _dIntersPlayingBattleCounter[place] = 0;
        SaveUserData();
    }

    private void UncountInterstitial(INTERSTITIAL_SEGMENT place)
    {
        _iIntersLastTimeShowed = beforeInterstitial.Time;
        _dIntersWatchAdsCounter[place] = Math.Max(0, _dIntersWatchAdsCounter[place] - 1); // A new day may have begun.
        // Needs no lower bound, as a new day leaves session counts alone.
        _dIntersWatchAdsCounterPerSession[place]--;
        // Added rather than assigned, so battles counted since then are kept: 3 before and 1 since
        // make 4.
        _dIntersPlayingBattleCounter[place] += beforeInterstitial.Battles;
        SaveUserData();
    }

    private History HistoryOf(SEGMENT_ID place) =>
        new(
            SecondsSince(ref _dVideoAdsIntervalTime.At(place)),
            _dVideoAdsPlayingBattleCounter.Count(place),
            GetVideoAdsWatchPerDay(place),
            GetVideoAdsWatchPerSession(place)
        );

    private History HistoryOf(INTERSTITIAL_SEGMENT place) =>
        new(
            SecondsSince(ref _iIntersLastTimeShowed),
            _dIntersPlayingBattleCounter.Count(place),
            _dIntersWatchAdsCounter.Count(place),
            GetInterAdsWatchPerSession(place)
        );

    private void ResetCounters()
    {
        _dVideoAdsIntervalTime.Clear();
        _dVideoAdsWatchAdsCounter.Clear();
        _dVideoAdsPlayingBattleCounter.Clear();
        _dIntersWatchAdsCounter.Clear();
        _dIntersPlayingBattleCounter.Clear();
        _iIntersLastTimeShowed = 0;
    }

    private void LoadUserData()
    {
        // Battle counts are cleared as well, since nothing stored could restore them.
        ResetCounters();
        _dVideoAdsIntervalTime.Read(Preferences.GetText(KeyVideoTimes));
        _dVideoAdsWatchAdsCounter.Read(Preferences.GetText(KeyVideosToday));
        _dIntersWatchAdsCounter.Read(Preferences.GetText(KeyInterstitialsToday));
        // Only bare digits are accepted; missing text, a sign or a space gives 0, which stands for
        // never.
        _iIntersLastTimeShowed = long.TryParse(
            Preferences.GetText(KeyInterstitialTime),
            NumberStyles.None,
            CultureInfo.InvariantCulture,
            out long ticks
        )
            ? ticks
            : 0;
    }

    private void SaveUserData()
    {
        // The text written here has to stay readable for Read in LoadUserData, and the keys have
        // to match, or saved limits are lost.
        Preferences.SetText(KeyVideoTimes, _dVideoAdsIntervalTime.ToString());
        Preferences.SetText(KeyVideosToday, _dVideoAdsWatchAdsCounter.ToString());
        Preferences.SetText(KeyInterstitialsToday, _dIntersWatchAdsCounter.ToString());
        Preferences.SetText(KeyInterstitialTime, $"{_iIntersLastTimeShowed}");
        Preferences.Save();
    }

    /// <summary>Seconds and battles since a place's last ad, and how many it has shown.</summary>
    private readonly record struct History(double Seconds, int Battles, int Today, int ThisSession);
}
