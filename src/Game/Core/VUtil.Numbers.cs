using System.Globalization;
using System.Numerics;
using SableFen.Game.Config;

namespace SableFen.Game.Core;

/// <summary>Numbers as every screen shows them.</summary>
public static partial class VUtil
{
    /// <summary>-1234567 as "-1,234,567".</summary>
    public static string GetStringFormatNum(int value1) => FormatNumberWithComma(value1);

    public static string FormatNumberWithComma(long num) => num.ToString("#,0", CultureInfo.InvariantCulture);

    /// <summary>From a million on in thousands, millions and so on, with the unit's symbol.</summary>
    public static string FormatNumberWithUnit(double num)
    {
        var magnitude = Math.Abs(num);
        var step = -1;
        for (; magnitude >= 1_000_000; step++)
        {
            magnitude /= 1_000;
        }

        var text = FormatNumberWithComma((long)Math.CopySign(Math.Round(magnitude, MidpointRounding.ToEven), num));
        if (step < 0)
        {
            return text;
        }

        var units = ConfigManager.instance.configCurrency;
        return units.isEmpty ? text : text + units.GetRecordById(step)?.Symboy;
    }

    /// <summary>1234 as "1.2 k", 12345 as "12 k"; digits are cut, not rounded.</summary>
    public static string GetStringDamage(int damage) =>
        damage switch
        {
            < 1_000 => damage.ToString(CultureInfo.InvariantCulture),
            < 10_000 => string.Create(CultureInfo.InvariantCulture, $"{damage / 1_000}.{damage / 100 % 10} k"),
            _ => FormatNumberWithComma(damage / 1_000) + " k",
        };

    public static string ConvertFloatToString(float number) => number.ToString("0.00", CultureInfo.InvariantCulture);

    public static bool IsNumber(string str) => int.TryParse(str, NumberStyles.Integer, CultureInfo.InvariantCulture, out _);

    /// <summary>A number written with a point or a comma.</summary>
    public static float FloatParse(string sValue) =>
        float.Parse(sValue.Replace(',', '.'), NumberStyles.Float, CultureInfo.InvariantCulture);

    /// <summary>"#ff8000" or "0xff8000" as red, green, blue and full opacity, each from 0 to 1.</summary>
    public static Vector4 HexToColor(string hex)
    {
        var digits = hex.Replace("0x", "", StringComparison.Ordinal).Replace("#", "", StringComparison.Ordinal);
        var value = int.Parse(digits, NumberStyles.HexNumber, CultureInfo.InvariantCulture);
        return new Vector4((value >> 16) & 255, (value >> 8) & 255, value & 255, 255) / 255f;
    }
}
