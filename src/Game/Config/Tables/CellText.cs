/*
 * Parses table cells as integers, floats or booleans, whatever the machine's culture. The two
 * number parsers first try a loop of their own for short plain cells and hand the rest to the .NET
 * parser. Bad text returns false instead of throwing, so that RowReader can look for a default or
 * note a fault.
 */
using System.Globalization;

namespace SableFen.Game.Config;

/// <summary>The forms in which a table writes its numbers: a sign, digits, a decimal point; never an exponent.</summary>
internal static class CellText
{
    private const NumberStyles Plain =
        NumberStyles.AllowLeadingWhite
        | NumberStyles.AllowTrailingWhite
        | NumberStyles.AllowLeadingSign
        | NumberStyles.AllowDecimalPoint;

    /// <summary>
    /// Eight entries are enough: a cell of at most 8 characters that has a point holds at most 7
    /// digits after it.
    /// </summary>
    private static readonly float[] PowersOfTen = [1, 10, 100, 1_000, 10_000, 100_000, 1_000_000, 10_000_000];

    public static bool TryParseInteger(ReadOnlySpan<char> cell, out long value)
    {
        value = 0;
        if (cell.IsEmpty)
        {
            return false;
        }

        // At most 17 digits get here, so the sum cannot overflow a long.
        if (cell.Length < 18)
        {
            var at = cell[0] == '-' ? 1 : 0;
            var digits = at;
            for (; at < cell.Length && (uint)(cell[at] - '0') <= 9; at++)
            {
                value = value * 10 + (cell[at] - '0');
            }

            // A lone "-" has no digits and fails this test.
            if (at == cell.Length && at > digits)
            {
                value = digits == 1 ? -value : value;
                return true;
            }
        }

        // Takes spaces, a plus sign and forms such as "5.0", refuses overflow, and overwrites the
        // partial sum.
        return long.TryParse(cell, Plain, CultureInfo.InvariantCulture, out value);
    }

    public static bool TryParseFloat(ReadOnlySpan<char> cell, out float value)
    {
        // Fast path: short numbers are one division of two exact floats, which rounds as the full parser does.
        if (cell.Length is > 0 and < 9)
        {
            var at = cell[0] == '-' ? 1 : 0;
            int digits = 0,
                number = 0,
                point = -1;
            for (; at < cell.Length; at++)
            {
                if ((uint)(cell[at] - '0') <= 9)
                {
                    number = number * 10 + (cell[at] - '0');
                    digits++;
                }
                else if (cell[at] == '.' && point < 0)
                {
                    point = digits;
                }
                else
                {
                    break;
                }
            }

            // Below 2^24 a float holds the number exactly. "-1.25" gives number 125, digits 3 and
            // point 1, so 125 / 100, and then the sign.
            if (at == cell.Length && digits > 0 && number < 1 << 24)
            {
                value = point < 0 ? number : number / PowersOfTen[digits - point];
                value = cell[0] == '-' ? -value : value;
                return true;
            }
        }

        return float.TryParse(cell, Plain, CultureInfo.InvariantCulture, out value);
    }

    public static bool TryParseBool(ReadOnlySpan<char> cell, out bool value)
    {
        cell = cell.Trim();
        value = cell is "1" || cell.Equals("true", StringComparison.OrdinalIgnoreCase);
        return value || cell is "0" || cell.Equals("false", StringComparison.OrdinalIgnoreCase);
    }
}
