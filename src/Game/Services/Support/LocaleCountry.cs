using System.Text.Json.Nodes;
using SableFen.Engine;
using SableFen.Game.Core;

namespace SableFen.Game.Services;

/// <summary>The desktop asks nobody: the country is a setting, or that of the user's locale, such as "de_DE.UTF-8".</summary>
public sealed class LocaleCountry(string? locale, string? country = null) : ICountryLookup
{
    private const float Delay = 0.3f;

    private static readonly Dictionary<string, (string Name, PermissionLanguage Language)> languages = new()
    {
        ["en"] = ("English", PermissionLanguage.English),
        ["de"] = ("German", PermissionLanguage.German),
        ["fr"] = ("French", PermissionLanguage.French),
        ["it"] = ("Italian", PermissionLanguage.Italian),
        ["es"] = ("Spanish", PermissionLanguage.Spanish),
        ["pt"] = ("Portuguese", PermissionLanguage.Brazil),
        ["tr"] = ("Turkish", PermissionLanguage.Turkish),
        ["id"] = ("Indonesian", PermissionLanguage.Indonesia),
        ["vi"] = ("Vietnamese", PermissionLanguage.Vietnam),
        ["ru"] = ("Russian", PermissionLanguage.Russian),
        ["ko"] = ("Korean", PermissionLanguage.Korean),
        ["ja"] = ("Japanese", PermissionLanguage.Japan),
        ["zh"] = ("Chinese", PermissionLanguage.SChinese),
        ["th"] = ("Thai", PermissionLanguage.Thai),
    };

    public enum Fault
    {
        None,
        Error,
        NoJson,
    }

    public static LocaleCountry OfUser =>
        new(Variable("LC_ALL") ?? Variable("LC_MESSAGES") ?? Variable("LANG"), Variable("SABLEFEN_COUNTRY"));

    /// <summary>A switch for developers.</summary>
    public Fault Failure { get; set; }

    /// <summary>The system's language by its English name, for those of the game; else its code.</summary>
    public string LanguageName =>
        Code switch
        {
            null or "" or "C" or "POSIX" => "Unknown",
            var code when languages.TryGetValue(code, out var known) => known.Name,
            var code => code,
        };

    /// <summary>The same as a language of the game; English where it has none.</summary>
    public PermissionLanguage Language =>
        Country is "TW" or "HK" && Code == "zh" ? PermissionLanguage.TChinese : languages.GetValueOrDefault(Code ?? "").Language;

    private string? Code => locale?.Split('_', '.', '@')[0];

    private string? Country => locale?.Split('.', '@')[0].Split('_').ElementAtOrDefault(1);

    private string? Reply =>
        Failure switch
        {
            Fault.Error => null,
            Fault.NoJson => "<html>Sign in to this network</html>",
            _ => new JsonObject { ["countryCode"] = country ?? Country }.ToJsonString(),
        };

    public void Ask(Action<string?> reply) => AutoDetectCountry.instance.StartRoutine(Answer(reply));

    private static string? Variable(string name) =>
        Environment.GetEnvironmentVariable(name) is { Length: > 0 } value ? value : null;

    private IEnumerator<Wait> Answer(Action<string?> reply)
    {
        yield return Wait.RealSeconds(Delay);
        reply(Reply);
    }
}
