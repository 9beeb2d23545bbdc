namespace SableFen.Game.Services;

/// <summary>A geolocation service.</summary>
public interface ICountryLookup
{
    /// <summary>Answers once, on the game's thread: with JSON such as {"countryCode": "DE"}, or null when the request failed.</summary>
    void Ask(Action<string?> reply);
}
