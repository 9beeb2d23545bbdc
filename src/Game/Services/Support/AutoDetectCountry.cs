using System.Text.Json.Nodes;
using SableFen.Engine;
using SableFen.Game.Core;

namespace SableFen.Game.Services;

/// <summary>Finds the player's country once per start. For a new player it also sets the language.</summary>
public sealed class AutoDetectCountry : SingletonMono<AutoDetectCountry>
{
    /// <summary>A run without a window is the same on every machine.</summary>
    public ICountryLookup Service { get; set; } = Run.Current.Settings.Headless ? new LocaleCountry(null) : LocaleCountry.OfUser;

    public bool completedGetCountryCode { get; private set; }

    public void StartGetCountryCode()
    {
        completedGetCountryCode = false;
        bool resetLang = VSystem.instance.userData.countryCode == "";
        Service.Ask(reply => OnReply(reply, resetLang));
    }

    protected override void Created() => Object.Root.SurvivesScenes = true;

    /// <summary>The code goes on to servers and into file names, so only two letters count.</summary>
    private static string? CountryIn(string? reply) =>
        JsonText.ObjectOf(reply?.Trim())?["countryCode"] is JsonValue value
        && value.TryGetValue(out string? code)
        && code.Length == 2
        && code.All(char.IsAsciiLetter)
            ? code.ToUpperInvariant()
            : null;

    private void OnReply(string? reply, bool resetLang)
    {
        completedGetCountryCode = true;
        if (CountryIn(reply) is not { } country || VSystem.instance is not { } game)
        {
            return;
        }

        game.countryAutoDetect = country;
        game.isAutoCountry = true;
        if (resetLang && game.gameCurState is < GameState.GAME_STATE_LOADING_MAP or GameState.GAME_STATE_DOWNLOAD_CDN)
        {
            game.ResetLang();
        }
    }
}
