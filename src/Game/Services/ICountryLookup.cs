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
    public static LocaleCountry OfUser => new(Variable("LC_ALL") ?? Variable("LC_MESSAGES") ?? Variable("LANG"));

    public void Ask(Action<string?> answer) =>
        answer(locale?.Split('.', '@')[0].Split('_') is [_, { Length: 2 } country] ? country : null);

    private static string? Variable(string name) =>
        Environment.GetEnvironmentVariable(name) is { Length: > 0 } value ? value : null;
}
