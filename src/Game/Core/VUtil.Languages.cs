/*
 * Maps country codes to language names and values through fixed switches, and handles break marks
 * for text without spaces. AutoBreakingLine puts the marks in, GetSplitChar tells at what to
 * split, GlyphWidth gives a mark no width and TrimText takes the marks out again. These four ask
 * MarksBreaks on each call, so a text should be marked, measured and trimmed under the same game
 * language.
 */
using System.Text;
using SableFen.Game.Config;

namespace SableFen.Game.Core;

/// <summary>Country codes, and line breaks in languages that write no spaces.</summary>
public static partial class VUtil
{
    /// <summary>No break mark stands before these.</summary>
    public const string mapLang = "。，：！？???[]/-%0123456789abcdefghijklmnopqrstuvwxyzABCDEFGHIJKLMNOPQRSTUVWXYZ";
    /// <summary>
    /// GetSplitChar and TrimText write this mark as a literal of their own, so a change here must
    /// be made there too.
    /// </summary>
    public const int SPEC_SLIT_CHAR = '|';

    /// <summary>
    /// Codes match by exact case: "de", null or an unknown code gives "English".
    /// </summary>
    public static string GetNameCountryByCode(string? ctCode) =>
        ctCode switch
        {
            "DE" => "German",
            "FR" => "French",
            "IT" => "Italian",
            "ES" => "Spanish",
            "RU" => "Russian",
            "KR" => "Korean",
            "JP" => "Japanese",
            "TH" => "Thai",
            "VN" => "Vietnamese",
            "CNS" or "CN" => "Chinese (S)",
            "CNT" => "Chinese (T)",
            "BR" or "PT" or "BRA_POR" => "Portuguese",
            "TR" or "TUR" => "Turkish",
            "ID" => "Indonesian",
            _ => "English",
        };

    public static Country_Use_Lang GetLangCountryByCode(string? ctCode) =>
        ctCode switch
        {
            "DE" => Country_Use_Lang.DE,
            "FR" => Country_Use_Lang.FR,
            "IT" => Country_Use_Lang.IT,
            "ES" => Country_Use_Lang.ES,
            "RU" => Country_Use_Lang.RU,
            "KR" => Country_Use_Lang.KR,
            "JP" => Country_Use_Lang.JP,
            "TH" => Country_Use_Lang.TH,
            "VN" => Country_Use_Lang.VN,
            "CNS" or "CN" => Country_Use_Lang.CNS,
            "CNT" => Country_Use_Lang.CNT,
            "BR" or "PT" => Country_Use_Lang.BRA_POR,
            "TR" => Country_Use_Lang.TUR,
            "ID" => Country_Use_Lang.ID,
            _ => Country_Use_Lang.US,
        };

    /// <summary>
    /// Not the inverse of the lookup above: these codes are lower case, CNT becomes "tw", and a
    /// language without a case, such as US, gives an empty text.
    /// </summary>
    public static string GetUniqueCountryCode(Country_Use_Lang langUseByCountry) =>
        langUseByCountry switch
        {
            Country_Use_Lang.DE => "de",
            Country_Use_Lang.FR => "fr",
            Country_Use_Lang.IT => "it",
            Country_Use_Lang.ES => "es",
            Country_Use_Lang.RU => "ru",
            Country_Use_Lang.KR => "kr",
            Country_Use_Lang.JP => "jp",
            Country_Use_Lang.TH => "th",
            Country_Use_Lang.VN => "vn",
            Country_Use_Lang.CNS => "cn",
            Country_Use_Lang.CNT => "tw",
            Country_Use_Lang.BRA_POR => "br",
            Country_Use_Lang.TUR => "tr",
            Country_Use_Lang.ID => "id",
            _ => "",
        };

    /// <summary>Languages whose lines may break between any two letters.</summary>
    public static bool IsStpdLang(Country_Use_Lang lang) =>
        lang is Country_Use_Lang.JP or Country_Use_Lang.TH or Country_Use_Lang.CNS or Country_Use_Lang.CNT;

    /// <summary>Marks where the lines of such a language may break.</summary>
    public static string AutoBreakingLine(string text)
    {
        if (!MarksBreaks)
        {
            return text;
        }

        // Room for the longest result, one mark to each letter.
        var marked = new StringBuilder(text.Length * 2);
        foreach (var letter in text)
        {
            // The first letter gets no mark, and those in mapLang stay with what precedes them:
            // "今日は。OK" becomes "今|日|は。OK". A mark already in the text is treated as a letter, so
            // marking twice piles up more of them.
            if (marked.Length > 0 && !mapLang.Contains(letter))
            {
                marked.Append((char)SPEC_SLIT_CHAR);
            }

            marked.Append(letter);
        }

        return marked.ToString();
    }

    public static string GetSplitChar() => MarksBreaks ? "|" : " ";

    /// <summary>The mark takes no room.</summary>
    public static int GlyphWidth(int ch, int glyphWidth) => ch == SPEC_SLIT_CHAR && MarksBreaks ? 0 : glyphWidth;

    /// <summary>
    /// Removes every "|", also one that was in the text before marking.
    /// </summary>
    public static string TrimText(string text) => MarksBreaks ? text.Replace("|", "", StringComparison.Ordinal) : text;

    /// <summary>
    /// Read anew each time, so a change of language takes effect at once, also for texts marked
    /// earlier: in a language with spaces their marks are neither trimmed nor without width.
    /// </summary>
    private static bool MarksBreaks => IsStpdLang(Tables.game.language);
}
