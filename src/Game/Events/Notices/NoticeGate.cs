using System.Globalization;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Net;

namespace SableFen.Game.Events.Notices;

/// <summary>
/// How often a notice may open: so many times, then not until a day has passed; and not at all on a day that was skipped. The live
/// event's own opens once in the event, and not to who has paid for it.
/// </summary>
public static class NoticeGate
{
    public const int MAX_SHOW_PER_DAY = 3;

    private const string logSkipTodayStatus = "skiptoday_eventpopup",
        logCurrentDaySuffix = "specialpopupCrtDay",
        logLimittedTimeCounterSuffix = "specialpopupLimitTime";

    /// <summary>Counts the showing when it allows one.</summary>
    public static bool canOpenPerDay(SpecialPopupSignal signal)
    {
        string index = signal.popupIndex < 1 ? "" : signal.popupIndex.ToString(CultureInfo.InvariantCulture),
            dayKey = logCurrentDaySuffix + index,
            countKey = logLimittedTimeCounterSuffix + index;
        bool isOfEvent = signal.popupActionCmd == SPECIAL_POPUP_ACTION_CMD.GOTO_MAIN_EVENT;
        if (isOfEvent && VSystem.instance.userData.isLazyEventPaidUser)
        {
            return false;
        }

        TimeSpan pause = isOfEvent
            ? -Countdown.LeftUntil(VSystem.instance.lazyEventController.current.Begin)
            : TimeSpan.FromDays(1);
        bool isPauseOver = Preferences.HasKey(dayKey) && Countdown.Since(dayKey, pause).IsOver;
        int count = Preferences.GetInt(countKey);
        int limit =
            isOfEvent ? 1
            : signal.popupImageRules?.maxTimeDisplayPerDay is > 0 and var most ? most
            : MAX_SHOW_PER_DAY;
        if (!isPauseOver && (Preferences.HasKey(SkipKey(signal)) || count >= limit))
        {
            return false;
        }

        Preferences.Delete(SkipKey(signal));
        Preferences.SetInt(countKey, count < limit ? count + 1 : 1);
        Countdown.Begin(dayKey);
        return true;
    }

    public static void SkipToday(SpecialPopupSignal signal) => Preferences.SetInt(SkipKey(signal), 1);

    private static string SkipKey(SpecialPopupSignal signal) =>
        logSkipTodayStatus + signal.popupIndex.ToString(CultureInfo.InvariantCulture);
}
