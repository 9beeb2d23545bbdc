using System.Globalization;

namespace SableFen.Protocol;

/// <summary>Dates travel as wall-clock text of the server's zone, with no zone in the text.</summary>
public static class ServerTime
{
    public const string Format = "yyyy/MM/dd HH:mm:ss";

    public static readonly TimeSpan Zone = TimeSpan.FromHours(7);

    public static DateTime WallClock(DateTimeOffset moment) => moment.ToOffset(Zone).DateTime;

    public static string ToText(DateTime wallClock) => wallClock.ToString(Format, CultureInfo.InvariantCulture);

    public static bool TryParse(string? text, out DateTime wallClock) =>
        DateTime.TryParseExact(text?.Trim('"'), Format, CultureInfo.InvariantCulture, DateTimeStyles.None, out wallClock);
}
