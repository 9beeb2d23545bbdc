using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Net;
using SableFen.Game.Tutorial;
using SableFen.Game.Ui;

namespace SableFen.Game.Services;

/// <summary>What the player is told where he has watched videos before, and there is none now.</summary>
public sealed partial class AdsController
{
    private const int TextNoVideo = 10278;

    /// <summary>A place is open to the player: it has a video, or says when the next one comes.</summary>
    public bool HasVideoPlace(SEGMENT_ID place) => RuleInForce(place) != null;

    /// <summary>
    /// Until the place's rule allows the next video. 0 when it does now, and when waiting is not enough: battles must be fought
    /// first, the run has had all its videos, or the next day has come and begins only at the map.
    /// </summary>
    public int SecondsToVideo(SEGMENT_ID place)
    {
        History past = HistoryOf(place);
        if (
            RuleInForce(place) is not { } rule
            || !rule.IsValidIntervalMission(past.Battles)
            || !rule.IsValidMaxPerSession(past.ThisSession)
        )
        {
            return 0;
        }

        double wait =
            rule.IsValidMaxPerDay(past.Today) ? rule.iIntervalBySeconds - past.Seconds
            : Game.IsNewDayWaiting ? 0.0
            : SecondsLeftToday;
        return (int)Math.Ceiling(Math.Max(wait, 0.0));
    }

    public int VideosLeftToday(SEGMENT_ID place) =>
        RuleInForce(place) is { } rule ? Math.Max(0, rule.iMaxAdsPerDay - HistoryOf(place).Today) : 0;

    /// <param name="unknown">What to say when nobody knows.</param>
    public string NextVideo(SEGMENT_ID place, string unknown = "") =>
        VideoWait(place) is { Length: > 0 } wait ? string.Format(UiScreen.Say("Next video in {0}"), wait) : unknown;

    /// <summary>
    /// In begun minutes: a notice that stays for a while says the same as the button beside it, which counts down. Nothing when
    /// there is no wait.
    /// </summary>
    public string VideoWait(SEGMENT_ID place)
    {
        const int Minute = 60;
        int minutes = (SecondsToVideo(place) + Minute - 1) / Minute;
        return minutes > 0 ? VUtil.SecondToTimeString(minutes * Minute).Trim().Replace(' ', '\u00a0') : "";
    }

    public void TellNoVideo(SEGMENT_ID place) => VSystem.Tell($"{VUtil.GetString(TextNoVideo)}\n{NextVideo(place)}".TrimEnd());

    /// <summary>The counts of a day begin anew with the server's; 0 while that is not known.</summary>
    private static double SecondsLeftToday =>
        Game.isUseCheat || ServerConfigManager.instance.HaveServerTime ? GameDay.LeftOfToday.TotalSeconds : 0.0;

    /// <summary>None for who has not come far enough, and while a tutorial runs, which is not interrupted.</summary>
    private AdsSegment? RuleInForce(SEGMENT_ID place) =>
        _isInit
        && !VTutorialManager.isTutorialPlay
        && !TutorialManager.instance.isTutorialActive
        && _allVideoAdSegments.For(place, UserType) is { } rule
        && rule.IsValidUserType(UserType)
        && rule.IsValidMaxPerDay(0)
        && IsFarEnough(rule)
            ? rule
            : null;
}
