using System.Text.Json.Nodes;
using SableFen.Engine;

namespace SableFen.Game.Services;

/// <summary>The desktop asks nobody: the country is a setting, or that of the user's locale, such as "de_DE.UTF-8".</summary>
public sealed class LocaleCountry(string? locale, string? country = null) : ICountryLookup
{
    private const float Delay = 0.3f;

    private static readonly Dictionary<string, string> languageNames = new()
    {
        ["en"] = "English",
        ["de"] = "German",
        ["fr"] = "French",
        ["it"] = "Italian",
        ["es"] = "Spanish",
        ["pt"] = "Portuguese",
        ["tr"] = "Turkish",
        ["id"] = "Indonesian",
        ["vi"] = "Vietnamese",
        ["ru"] = "Russian",
        ["ko"] = "Korean",
        ["ja"] = "Japanese",
        ["zh"] = "Chinese",
        ["th"] = "Thai",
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
        locale?.Split('_', '.', '@')[0] switch
        {
            null or "" or "C" or "POSIX" => "Unknown",
            var code => languageNames.GetValueOrDefault(code, code),
        };

    private string? Reply =>
        Failure switch
        {
            Fault.Error => null,
            Fault.NoJson => "<html>Sign in to this network</html>",
            _ => new JsonObject
            {
                ["countryCode"] = country ?? locale?.Split('.', '@')[0].Split('_').ElementAtOrDefault(1),
            }.ToJsonString(),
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
