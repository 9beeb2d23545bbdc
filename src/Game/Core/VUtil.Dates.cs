using SableFen.Game.Net;

namespace SableFen.Game.Core;

/// <summary>Counters from a fixed day, by the game's clock.</summary>
public static partial class VUtil
{
    internal static readonly DateTime Milestone = new(2011, 1, 1);

    public static int GetNumberOfDayFromMilestone() => GetNumberOfDayFromMilestone(GameDay.Today.DayOfYear);

    public static int GetNumberOfDayFromMilestone(int curDayOfYear) =>
        (int)((GameDay.Today.Year - 2011) * 365.24f + curDayOfYear);

    /// <summary>Whole days up to a date of the server, or -1 when it has not told one.</summary>
    public static int GetNumberOfDayFromMilestoneFMaster(DateTime serverDatetime) =>
        serverDatetime == DateTime.MinValue ? -1 : (int)(serverDatetime - Milestone).TotalDays;

    /// <summary>Effects and tutorials count by these too, so no answer of a server moves them in the midst of a run.</summary>
    private static DateTime SteadyNow => ServerConfigManager.instance.SteadyNow;

    public static long GetNumberOfSecondsFromMilestone() => (long)(SteadyNow - Milestone).TotalSeconds;

    public static long GetNumberOfMiliSecondsFromMilestone() => (long)(SteadyNow - Milestone).TotalMilliseconds;

    public static long GetNumberOfMinutesFromMilestone() => (long)(SteadyNow - Milestone).TotalMinutes;

    public static long HourToMilliseconds(int hours) => hours * 3_600_000L;

    public static long TickToMilliseconds(long ticks) => ticks / TimeSpan.TicksPerMillisecond;

    /// <summary>1 March is 301.</summary>
    public static int GetToday() => GameDay.Today.Month * 100 + GameDay.Today.Day;

    /// <summary>False on the one day that the player asked to be spared.</summary>
    public static bool CanShowAdsToday(int skipAdsDate) => skipAdsDate <= 0 || skipAdsDate != GetToday();
}
