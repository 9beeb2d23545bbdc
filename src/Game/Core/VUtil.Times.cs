using System.Globalization;

namespace SableFen.Game.Core;

/// <summary>Spans of time as every screen shows them. Ticks are ten millionths of a second.</summary>
public static partial class VUtil
{
    private const int DaySeconds = 86_400;
    private const string NoTime = "00 : 00 : 00";

    /// <summary>"1 : 05 : 09" in ticks; the hours are left out when there are none.</summary>
    public static string TimeToString(long inTime) =>
        inTime <= 0 ? NoTime : HoursMinutesSeconds(inTime / TimeSpan.TicksPerSecond);

    /// <summary>The same in seconds, with a text of the caller's for no time at all.</summary>
    public static string TimeToString(int inTime, string defaultStr) => inTime <= 0 ? defaultStr : HoursMinutesSeconds(inTime);

    public static string TimeToStringFull(long inTime) =>
        inTime <= 0 ? NoTime : SecondToStringFull(inTime / TimeSpan.TicksPerSecond);

    /// <summary>"05 : 03 : 09", from one day on "2d 05:03:09".</summary>
    public static string SecondToStringFull(long timeinsecond)
    {
        if (timeinsecond <= 0)
        {
            return NoTime;
        }

        var days = timeinsecond / DaySeconds;
        return days > 0
            ? Invariant($"{Days(days)} {timeinsecond / 3600 % 24:00}:{timeinsecond / 60 % 60:00}:{timeinsecond % 60:00}")
            : Invariant($"{timeinsecond / 3600:00} : {timeinsecond / 60 % 60:00} : {timeinsecond % 60:00}");
    }

    /// <summary>Days, hours, minutes and seconds, each with two digits.</summary>
    public static string TimeToDayString(long inTime)
    {
        var seconds = Math.Max(0, inTime / TimeSpan.TicksPerSecond);
        return Invariant($"{seconds / DaySeconds:00} : {seconds / 3600 % 24:00} : {seconds / 60 % 60:00} : {seconds % 60:00}");
    }

    /// <summary>"1d 1h 1m ", "1h 0m " or "45s".</summary>
    public static string SecondToTimeString(int timeinsecond)
    {
        var (days, hours, minutes) = (timeinsecond / DaySeconds, timeinsecond / 3600 % 24, timeinsecond / 60 % 60);
        var text = days > 0 ? $"{Days(days)} " : "";
        text += days > 0 || hours > 0 ? $"{Unit("{0}h", hours)} " : "";
        text += days > 0 || hours > 0 || minutes > 0 ? $"{Unit("{0}m", minutes)} " : "";
        return text.Length > 0 ? text : Unit("{0}s", timeinsecond);
    }

    /// <summary>"2d" in the player's language.</summary>
    public static string Days(long days) => Unit("{0}d", days);

    /// <summary>Minutes and seconds: "62 : 05".</summary>
    public static string SecondToShortString(int timeinsecond) => Invariant($"{timeinsecond / 60:00} : {timeinsecond % 60:00}");

    private static string HoursMinutesSeconds(long seconds) =>
        seconds < 3600
            ? Invariant($"{seconds / 60:00} : {seconds % 60:00}")
            : Invariant($"{seconds / 3600:00} : {seconds / 60 % 60:00} : {seconds % 60:00}");

    private static string Unit(string unit, long count) =>
        string.Format(CultureInfo.InvariantCulture, GetString(unit, forceLang: true), count);

    private static string Invariant(FormattableString text) => text.ToString(CultureInfo.InvariantCulture);
}
