using System.Collections;
using System.Globalization;
using System.Text;
using SableFen.Engine;

namespace SableFen.Game.Core;

/// <summary>Values from texts and numbers, and arrays.</summary>
public static partial class Utils
{
    /// <summary>From 0xAARRGGBB.</summary>
    public static Color ColorFromInt(int color) =>
        Color.FromBytes((color >> 16) & 255, (color >> 8) & 255, color & 255, (color >> 24) & 255);

    /// <summary>"1" and "true", in any letter case.</summary>
    public static bool ParseAsBool(string? value) => value?.Trim() == "1" || (bool.TryParse(value, out bool isTrue) && isTrue);

    /// <summary>Nothing for an empty text, or for a type that no text stands for.</summary>
    /// <exception cref="FormatException">The text is no number.</exception>
    /// <exception cref="ArgumentException">The enumeration has no such name.</exception>
    public static object? ParseStringToValue(Type type, string? val)
    {
        if (string.IsNullOrEmpty(val))
        {
            return null;
        }

        if (type.IsEnum)
        {
            return Enum.Parse(type, val);
        }

        switch (Type.GetTypeCode(type))
        {
            case TypeCode.Single:
                return float.Parse(val, CultureInfo.InvariantCulture);
            case TypeCode.Int32:
                return int.Parse(val, CultureInfo.InvariantCulture);
            case TypeCode.Boolean:
                return ParseAsBool(val);
            case TypeCode.String:
                return val;
            default:
                CDebug.LogWarning($"{type.Name}: {val}");
                return null;
        }
    }

    /// <summary>The bits in their order, as "1" and "0".</summary>
    public static string BitFieldDisplay(BitArray array) => string.Concat(array.Cast<bool>().Select(bit => bit ? '1' : '0'));

    public static T[] AppendArray<T>(T[]? array, T element) => [.. array ?? [], element];

    /// <summary>Each on the left has an equal on the right. How often it occurs does not count.</summary>
    public static bool IsArrayTheSameIgnoreOrder<T>(T[]? left, T[]? right, Func<T, T, bool> compare) =>
        left == null || right == null
            ? left == right
            : left.Length == right.Length && Array.TrueForAll(left, one => Array.Exists(right, other => compare(one, other)));

    /// <summary>Each line with a written-out "\n" behind it.</summary>
    public static string EscapeTextForJavascript(string text)
    {
        var escaped = new StringBuilder();
        using var lines = new StringReader(text);
        while (lines.ReadLine() is { } line)
        {
            escaped.Append(line).Append(@"\n");
        }

        return escaped.ToString();
    }
}
