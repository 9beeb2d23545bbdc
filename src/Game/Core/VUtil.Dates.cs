using SableFen.Engine;

namespace SableFen.Game.Core;

/// <summary>Counters from a fixed day, in the device's own time.</summary>
public static partial class VUtil
{
    private static readonly DateTime Milestone = new(2011, 1, 1, 0, 0, 0, DateTimeKind.Local);

    public static int GetNumberOfDayFromMilestone() => GetNumberOfDayFromMilestone(Clock.Now.DayOfYear);

    public static int GetNumberOfDayFromMilestone(int curDayOfYear) => (int)((Clock.Now.Year - 2011) * 365.24f + curDayOfYear);

    /// <summary>Whole days up to a date of the server, or -1 when it has not told one.</summary>
    public static int GetNumberOfDayFromMilestoneFMaster(DateTime serverDatetime) =>
        serverDatetime == DateTime.MinValue ? -1 : (int)(serverDatetime - Milestone).TotalDays;

    public static long GetNumberOfSecondsFromMilestone() => (long)(Clock.Now - Milestone).TotalSeconds;

    public static long GetNumberOfMiliSecondsFromMilestone() => (long)(Clock.Now - Milestone).TotalMilliseconds;

    public static long GetNumberOfMinutesFromMilestone() => (long)(Clock.Now - Milestone).TotalMinutes;

    public static long HourToMilliseconds(int hours) => hours * 3_600_000L;

    public static long TickToMilliseconds(long ticks) => ticks / TimeSpan.TicksPerMillisecond;

    /// <summary>1 March is 301.</summary>
    public static int GetToday() => Clock.Now.Month * 100 + Clock.Now.Day;

    /// <summary>False on the one day that the player asked to be spared.</summary>
    public static bool CanShowAdsToday(int skipAdsDate) => skipAdsDate <= 0 || skipAdsDate != GetToday();
}
