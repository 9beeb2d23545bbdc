using System.Text.Json.Nodes;
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;

namespace SableFen.Game.Services;

/// <summary>The desktop asks nobody: the country is a setting, or that of the user's system.</summary>
/// <param name="locale">The name of the user's locale, such as "de_DE.UTF-8" or "pt-BR".</param>
/// <param name="country">Holds over the locale's country.</param>
public sealed class LocaleCountry(string? locale, string? country = null) : ICountryLookup
{
    private const float Delay = 0.3f;

    private readonly LocaleName name = LocaleName.Parse(locale);

    private static readonly Dictionary<string, (string Name, PermissionLanguage Permission, Country_Use_Lang Game)> languages =
        new()
        {
            ["en"] = ("English", PermissionLanguage.English, Country_Use_Lang.US),
            ["de"] = ("German", PermissionLanguage.German, Country_Use_Lang.DE),
            ["fr"] = ("French", PermissionLanguage.French, Country_Use_Lang.FR),
            ["it"] = ("Italian", PermissionLanguage.Italian, Country_Use_Lang.IT),
            ["es"] = ("Spanish", PermissionLanguage.Spanish, Country_Use_Lang.ES),
            ["pt"] = ("Portuguese", PermissionLanguage.Brazil, Country_Use_Lang.BRA_POR),
            ["tr"] = ("Turkish", PermissionLanguage.Turkish, Country_Use_Lang.TUR),
            ["id"] = ("Indonesian", PermissionLanguage.Indonesia, Country_Use_Lang.ID),
            ["vi"] = ("Vietnamese", PermissionLanguage.Vietnam, Country_Use_Lang.VN),
            ["ru"] = ("Russian", PermissionLanguage.Russian, Country_Use_Lang.RU),
            ["ko"] = ("Korean", PermissionLanguage.Korean, Country_Use_Lang.KR),
            ["ja"] = ("Japanese", PermissionLanguage.Japan, Country_Use_Lang.JP),
            ["zh"] = ("Chinese", PermissionLanguage.SChinese, Country_Use_Lang.CNS),
            ["zh-Hant"] = ("Chinese", PermissionLanguage.TChinese, Country_Use_Lang.CNT),
            ["th"] = ("Thai", PermissionLanguage.Thai, Country_Use_Lang.TH),
        };

    public static LocaleCountry OfUser =>
        new(
            SystemLocale.OfUser.Language,
            Environment.GetEnvironmentVariable("SABLEFEN_COUNTRY") is { Length: > 0 } setting
                ? setting
                : SystemLocale.OfUser.Region
        );

    /// <summary>For what is said before the player has a profile. English where the game doesn't know his system's language.</summary>
    public static Country_Use_Lang LanguageOfUser => OfUser.SystemLanguage ?? Country_Use_Lang.US;

    /// <summary>The system's language by its English name, for those of the game; else its code.</summary>
    public string LanguageName =>
        Code switch
        {
            "" or "C" or "POSIX" => "Unknown",
            var code when languages.TryGetValue(code, out var known) => known.Name,
            var code => code,
        };

    /// <summary>The same as a language of the game; English where it has none.</summary>
    public PermissionLanguage Language => languages.GetValueOrDefault(Code).Permission;

    public Country_Use_Lang? SystemLanguage => languages.TryGetValue(Code, out var known) ? known.Game : null;

    /// <summary>Taiwan, Hong Kong and Macau write traditional Chinese unless the name says otherwise.</summary>
    private string Code =>
        name is { Language: "zh", Script: "Hant" } or { Language: "zh", Script: "", Region: "TW" or "HK" or "MO" }
            ? "zh-Hant"
            : name.Language;

    public void Ask(Action<string?> reply) => AutoDetectCountry.instance.StartRoutine(Answer(reply));

    private IEnumerator<Wait> Answer(Action<string?> reply)
    {
        yield return Wait.RealSeconds(Delay);
        reply(new JsonObject { ["countryCode"] = country ?? name.Region }.ToJsonString());
    }
}
