using System.Globalization;
using System.Text;

namespace SableFen.Server.Seasons;

/// <summary>What a player may write on other players' screens.</summary>
internal static class Alias
{
    private const int LongestAlias = 20,
        LongestCountry = 8;

    /// <summary>One line of at most 20 characters; empty when nothing printable is left.</summary>
    public static string Clean(string? alias) =>
        string.Concat((alias ?? "").Trim().EnumerateRunes().Where(IsPrintable).Take(LongestAlias)).Trim();

    /// <summary>Letters only: a leaderboard row is split at its last "_".</summary>
    public static string Country(string? code) => string.Concat((code ?? "").Where(char.IsAsciiLetter).Take(LongestCountry));

    private static bool IsPrintable(Rune letter) =>
        Rune.GetUnicodeCategory(letter)
            is not (
                UnicodeCategory.Control
                or UnicodeCategory.Format
                or UnicodeCategory.LineSeparator
                or UnicodeCategory.ParagraphSeparator
            );
}
