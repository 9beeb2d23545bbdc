using System.Globalization;

namespace SableFen.Game.Core;

/// <summary>Values from texts, and arrays.</summary>
public static partial class Utils
{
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

    /// <summary>Each on the left has an equal on the right. How often it occurs does not count.</summary>
    public static bool IsArrayTheSameIgnoreOrder<T>(T[]? left, T[]? right, Func<T, T, bool> compare) =>
        left == null || right == null
            ? left == right
            : left.Length == right.Length && Array.TrueForAll(left, one => Array.Exists(right, other => compare(one, other)));
}
