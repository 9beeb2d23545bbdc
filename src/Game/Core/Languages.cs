using System.Collections.Concurrent;
using SableFen.Engine;
using SableFen.Game.Config;

namespace SableFen.Game.Core;

/// <summary>The languages that the player may choose, each by its own name.</summary>
public static class Languages
{
    public static IReadOnlyList<(Country_Use_Lang Id, string Name, string Script)> All { get; } =
    [
        (Country_Use_Lang.US, "English", "en"),
        (Country_Use_Lang.DE, "Deutsch", "de"),
        (Country_Use_Lang.FR, "Français", "fr"),
        (Country_Use_Lang.IT, "Italiano", "it"),
        (Country_Use_Lang.ES, "Español", "es"),
        (Country_Use_Lang.BRA_POR, "Português", "pt"),
        (Country_Use_Lang.TUR, "Türkçe", "tr"),
        (Country_Use_Lang.ID, "Bahasa Indonesia", "id"),
        (Country_Use_Lang.VN, "Tiếng Việt", "vi"),
        (Country_Use_Lang.RU, "Русский", "ru"),
        (Country_Use_Lang.KR, "한국어", "ko"),
        (Country_Use_Lang.JP, "日本語", "ja"),
        (Country_Use_Lang.CNS, "简体中文", "zh-Hans"),
        (Country_Use_Lang.CNT, "繁體中文", "zh-Hant"),
        (Country_Use_Lang.TH, "ไทย", "th"),
    ];

    /// <summary>English names of those whose letters the game doesn't bring along.</summary>
    public static IReadOnlyDictionary<Country_Use_Lang, string> EnglishNames { get; } =
        new Dictionary<Country_Use_Lang, string>
        {
            [Country_Use_Lang.KR] = "Korean",
            [Country_Use_Lang.JP] = "Japanese",
            [Country_Use_Lang.CNS] = "Simplified Chinese",
            [Country_Use_Lang.CNT] = "Traditional Chinese",
            [Country_Use_Lang.TH] = "Thai",
        };

    private static readonly ConcurrentDictionary<Country_Use_Lang, bool> written = new();

    /// <summary>Flags by <see cref="Country_Use_Lang"/>.</summary>
    private static readonly string[] langspritename =
        "None American Germany France Italy Spain Russia KoreaRepublic Japan Thailand Vietnam China Taiwan Portugal_Brazil Turkey Indonesia".Split(
            ' '
        );

    /// <summary>The sprite of a language's flag.</summary>
    public static string FlagOf(Country_Use_Lang language) => langspritename[(int)language];

    /// <summary>Those that the fonts of this system can write.</summary>
    public static IEnumerable<(Country_Use_Lang Id, string Name, string Script)> Written => All.Where(one => IsWritten(one.Id));

    public static bool IsWritten(Country_Use_Lang language) =>
        !EnglishNames.ContainsKey(language)
        || written.GetOrAdd(language, _ => Fonts.CanWrite(All.First(one => one.Id == language).Name));

    /// <summary>A language that nobody knows, or that cannot be written here, counts as English.</summary>
    public static (Country_Use_Lang Id, string Name, string Script) Of(int langUse)
    {
        foreach ((Country_Use_Lang Id, string Name, string Script) language in All)
        {
            if ((int)language.Id == langUse && IsWritten(language.Id))
            {
                return language;
            }
        }

        return All[0];
    }

    /// <summary>Labels shape their text for the player's language from now on.</summary>
    public static void Apply(int langUse) => Fonts.Language = Of(langUse).Script;
}
