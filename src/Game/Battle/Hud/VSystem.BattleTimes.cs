using System.Globalization;

namespace SableFen.Game.Core;

/// <summary>Times as the battle's counters write them.</summary>
public sealed partial class VSystem
{
    public static string ParseMinute(float second) => TwoDigits(second / 60f);

    public static string ParseSecond(float second) => TwoDigits(second % 60f);

    /// <summary>Hundredths, without a leading zero.</summary>
    public static string ParseMilisecond(float second) =>
        second % 1f == 0f ? "00" : Hundredths(second).ToString(CultureInfo.InvariantCulture);

    /// <summary>Minutes, seconds and hundredths.</summary>
    public static string ParseToMSMS(float second) =>
        string.Create(CultureInfo.InvariantCulture, $"{ParseMinute(second)}:{ParseSecond(second)}:{Hundredths(second)}");

    /// <summary>3.05 seconds are a little less as a float, and still have 5 hundredths.</summary>
    private static int Hundredths(float second) => (int)(second % 1f * 100f + 0.001f);

    private static string TwoDigits(float value) =>
        (value < 10f ? "0" : "") + ((int)value).ToString(CultureInfo.InvariantCulture);
}
