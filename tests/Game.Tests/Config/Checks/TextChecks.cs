/*
 * Checks the texts that players read, in four ways. The first looks up the texts that source code
 * and tables name, and reads the game's .cs files with patterns to find them. Two more look at the
 * text tables themselves, for repeated keys and for cells that do not fit their language, and the
 * last holds the English column against the balance sheet. The first and last read files below
 * RepoPaths.Root, so they need the source tree and not just the built tests.
 */
using System.Text.RegularExpressions;
using SableFen.Balance;
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Zombies;

namespace SableFen.Game.Tests.Config;

/// <summary>Texts that the code or a table spells out are in the text tables, also those that no test happens to show.</summary>
public sealed partial class FixedTextsAreTranslated : ContentCheck
{
    public override IEnumerable<string> Faults() =>
        [
            .. Directory
                .EnumerateFiles(Path.Combine(RepoPaths.Root, "src", "Game"), "*.cs", SearchOption.AllDirectories)
                .SelectMany(Of),
            .. Rows(Tables.configRegion, region => Fixed(region.RegionName)),
            .. Rows(Tables.configPlayerArmor, armour => Fixed(armour.name)),
            .. Rows(Tables.configMapIcon, icon => Fixed(icon.iconName)),
            .. ZombieKinds.All.Select(kind => Text(kind.NameId)).OfType<string>(),
        ];

    private static IEnumerable<string> Of(string file)
    {
        string code = File.ReadAllText(file);
        // A choice such as Say(isNew ? "New" : "Old") fills the group "text" twice, so Captures is
        // read and not just the last value. Unescape turns a \n written in the source into a real
        // line break before the lookup.
        IEnumerable<string?> fixedTexts = FixedCall()
            .Matches(code)
            .SelectMany(call => call.Groups["text"].Captures)
            .Select(text => Fixed(Regex.Unescape(text.Value)));
        // An id found in the CDN table passes at once; others are left to Text.
        IEnumerable<string?> numbered = NumberedCall()
            .Matches(code)
            .Select(call => int.Parse(call.Groups[1].Value))
            .Select(id => Tables.configResourceString_CDN.GetConfigByID(id) is null ? Text(id) : null);
        return fixedTexts.Concat(numbered).OfType<string>().Select(fault => $"{Path.GetFileName(file)}: {fault}");
    }

    /// <summary>A call whose argument is a literal, or a choice between two.</summary>
    [GeneratedRegex(
        """\b(?:Say|GetString|GetCurLocalizeText|ShowNotify)\(\s*(?:[^()?;]*\?\s*"(?<text>(?:[^"\\]|\\.)*)"\s*:\s*)?"(?<text>(?:[^"\\]|\\.)*)"\s*[,)]"""
    )]
    private static partial Regex FixedCall();

    /// <summary>
    /// Only a number written out as the first argument is found; a variable or a sum is passed
    /// over.
    /// </summary>
    [GeneratedRegex(@"\b(?:GetString|ParseString)\(\s*(\d+)\s*[,)]")]
    private static partial Regex NumberedCall();
}

/// <summary>The first of two rows with one key wins without a word, and a union merge readily makes such pairs.</summary>
public sealed class TextsStandOnce : ContentCheck
{
    public override IEnumerable<string> Faults() =>
        [
            .. Repeated(Tables.configResourceString, row => $"{row.id}"),
            .. Repeated(Tables.configResourceString_CDN, row => $"{row.id}"),
            .. Repeated(Tables.configLocalizeStatic, row => row.strKey),
            .. Rows(Tables.configLocalizeStatic, row =>
                row.id == 0 ? null : "fixed texts are found by their wording; write 0 for the id"
            ),
        ];

    /// <summary>
    /// Each call has its own set, so an id may stand once in each table. The function keeps state
    /// from row to row and reports the second row of a pair, not the first.
    /// </summary>
    private static IEnumerable<string> Repeated(TextTable table, Func<ResourceStringConfig, string> keyOf)
    {
        var seen = new HashSet<string>();
        return Rows(table, row => seen.Add(keyOf(row)) ? null : $"\"{keyOf(row)}\" has a row already");
    }
}

/// <summary>Every text has all its languages, each in its own column and with the placeholders of the English.</summary>
public sealed partial class TextsAreWhole : ContentCheck
{
    /// <summary>Letters that only these languages use: anywhere else they show that the cells have shifted.</summary>
    private static readonly (Regex Letters, Country_Use_Lang[] Languages)[] scripts =
    [
        (new(@"\p{IsCyrillic}"), [Country_Use_Lang.RU]),
        (new(@"\p{IsThai}"), [Country_Use_Lang.TH]),
        (new(@"\p{IsHangulSyllables}"), [Country_Use_Lang.KR]),
        (new(@"[\u3041-\u30FA]"), [Country_Use_Lang.JP]),
        (new(@"\p{IsCJKUnifiedIdeographs}"), [Country_Use_Lang.JP, Country_Use_Lang.CNS, Country_Use_Lang.CNT]),
    ];

    /// <summary>In consonants.</summary>
    private const int LongestThaiWord = 9;

    public override IEnumerable<string> Faults() =>
        new TextTable[] { Tables.configResourceString, Tables.configResourceString_CDN, Tables.configLocalizeStatic }.SelectMany(
            table => Rows(table, FaultOf)
        );

    /// <summary>
    /// The English and the French spacing are tested first, then the languages after US in the
    /// enum, and only the first fault of a row is told.
    /// </summary>
    private static string? FaultOf(ResourceStringConfig row) =>
        row.English.Contains('’') ? "has a curly apostrophe, which only translations have"
        : UnboundFrenchMark().IsMatch(row.French) ? "FR may break before a mark: French binds it with U+00A0"
        : Enum.GetValues<Country_Use_Lang>()
            .Where(language => language > Country_Use_Lang.US)
            .Select(language => FaultOf(row.English, row.In(language), language) is { } fault ? $"{language} {fault}" : null)
            .FirstOrDefault(fault => fault != null);

    /// <summary>
    /// The order matters: an empty cell is reported as empty before its missing marks are. A text
    /// equal to the English comes last and is a fault only if it has three words in small letters
    /// in a row, so a name like "Boss Rush" may stay as it is.
    /// </summary>
    private static string? FaultOf(string english, string text, Country_Use_Lang language) =>
        string.IsNullOrWhiteSpace(text) ? "is empty"
        : text.Contains('\t') ? "is followed by a cell too many"
        : text.Contains("\\n") ? "would show its line-break mark; only Korean and Japanese have one"
        : !Marks(text).SequenceEqual(Marks(english)) ? "has other placeholders or colour marks than the English"
        : scripts.Any(script => script.Letters.IsMatch(text) && !script.Languages.Contains(language))
            ? "holds another language's letters"
        : text.AsSpan().ContainsAny('\'', '"') ? "has a straight apostrophe or quotation mark, which only English has"
        : WesternColon().IsMatch(text) ? "has a narrow colon after wide signs"
        : LineBreaks.Pieces(text).Any(piece => piece.Count(letter => letter is >= 'ก' and <= 'ฮ') > LongestThaiWord)
            ? "cannot break its lines: ThaiWords.txt lacks some of its words"
        : text == english && Sentence().IsMatch(text) ? "is still English"
        : null;

    /// <summary>
    /// Distinct and Order leave only which marks there are, so "{0} of {1}" matches "{1}: {0}", and
    /// using a mark twice is no fault.
    /// </summary>
    private static IEnumerable<string> Marks(string text) => Mark().Matches(text).Select(mark => mark.Value).Distinct().Order();

    /// <summary>
    /// Finds {0}, also with a format as in {0:N0}, one capital in braces such as {A}, a colour such
    /// as [FF0000], and [-].
    /// </summary>
    [GeneratedRegex(@"\{\d+[^}]*\}|\{[A-Z]\}|\[[0-9A-Fa-f]{6}\]|\[-\]")]
    private static partial Regex Mark();

    /// <summary>
    /// The space here is an ordinary one, so a mark bound with U+00A0 does not match.
    /// </summary>
    [GeneratedRegex(" [:;!?»]|« ")]
    private static partial Regex UnboundFrenchMark();

    [GeneratedRegex(@"[\u3041-\u30FA\u4E00-\u9FFF]:")]
    private static partial Regex WesternColon();

    /// <summary>Three words in small letters, which no name has.</summary>
    [GeneratedRegex(@"\b[a-z]+ [a-z]+ [a-z]+\b")]
    private static partial Regex Sentence();
}

/// <summary>The balance sheet words its missions, guns and places in English; the text table must say the same.</summary>
public sealed class TextsOfTheBalanceSheetAreTranslated : ContentCheck
{
    /// <summary>
    /// The first line is skipped. An id that the table lacks yields null, which differs from the
    /// sheet's text and so is reported too.
    /// </summary>
    public override IEnumerable<string> Faults() =>
        from line in File.ReadLines(Path.Combine(RepoPaths.Root, "tools", "balance", "texts.tsv")).Skip(1)
        let cells = line.Split('\t')
        where Tables.configResourceString.GetConfigByID(int.Parse(cells[0]))?.English != cells[1]
        select $"text {cells[0]} must read \"{cells[1]}\", in every language";
}
