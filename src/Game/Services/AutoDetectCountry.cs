using SableFen.Engine;
using SableFen.Game.Core;

namespace SableFen.Game.Services;

/// <summary>Finds the player's country once per start. For a new player it also sets the language.</summary>
public sealed class AutoDetectCountry : SingletonMono<AutoDetectCountry>
{
    /// <summary>A run without a window is the same on every machine.</summary>
    public ICountryLookup service { get; set; } = Run.Current.Settings.Headless ? new LocaleCountry(null) : LocaleCountry.OfUser;

    public bool completedGetCountryCode { get; private set; }

    public void StartGetCountryCode()
    {
        completedGetCountryCode = false;
        service.Ask(OnAnswer);
    }

    protected override void Created() => Object.Root.SurvivesScenes = true;

    private void OnAnswer(string? country)
    {
        completedGetCountryCode = true;
        if (country == null || VSystem.instance is not { } game)
        {
            return;
        }

        game.countryAutoDetect = country;
        game.isAutoCountry = true;
        if (game.gameCurState is < GameState.GAME_STATE_LOADING_MAP or GameState.GAME_STATE_DOWNLOAD_CDN)
        {
            game.ResetLang();
        }
    }
}
