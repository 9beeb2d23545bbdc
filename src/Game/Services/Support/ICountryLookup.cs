using SableFen.Game.Config;

namespace SableFen.Game.Services;

/// <summary>A geolocation service.</summary>
public interface ICountryLookup
{
    /// <summary>In which the device speaks to its user; null when that is unknown, or the game lacks it.</summary>
    Country_Use_Lang? SystemLanguage { get; }

    /// <summary>Answers once, on the game's thread: with JSON such as {"countryCode": "DE"}, or null when the request failed.</summary>
    void Ask(Action<string?> reply);
}
