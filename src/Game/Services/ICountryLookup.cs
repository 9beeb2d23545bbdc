namespace SableFen.Game.Services;

/// <summary>A geolocation service.</summary>
public interface ICountryLookup
{
    /// <summary>Answers once, on the game's thread, with a two-letter country code, or null when it does not know.</summary>
    void Ask(Action<string?> answer);
}

/// <summary>The desktop asks nobody: it takes the country from the user's locale, such as "de_DE.UTF-8".</summary>
public sealed class LocaleCountry(string? locale) : ICountryLookup
{
    private static readonly Dictionary<string, string> languageNames =
        "en=English de=German fr=French it=Italian es=Spanish pt=Portuguese tr=Turkish id=Indonesian vi=Vietnamese ru=Russian ko=Korean ja=Japanese zh=Chinese th=Thai"
            .Split(' ')
            .ToDictionary(pair => pair[..2], pair => pair[3..]);

    public static LocaleCountry OfUser => new(Variable("LC_ALL") ?? Variable("LC_MESSAGES") ?? Variable("LANG"));

    /// <summary>The system's language by its English name, for those of the game; else its code.</summary>
    public string LanguageName =>
        locale?.Split('_', '.', '@')[0] switch
        {
            null or "" or "C" or "POSIX" => "Unknown",
            var code => languageNames.GetValueOrDefault(code, code),
        };

    public void Ask(Action<string?> answer) =>
        answer(locale?.Split('.', '@')[0].Split('_') is [_, { Length: 2 } country] ? country : null);

    private static string? Variable(string name) =>
        Environment.GetEnvironmentVariable(name) is { Length: > 0 } value ? value : null;
}
