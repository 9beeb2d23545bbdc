/*
 * Loads the film of a region mission along with the battle and plays it as the victory.
 * PrepareFilm leaves it switched off in cutScene; PlayFilmOfVictory switches it on, hides the
 * player and the display, and has WinDelay call EndFinale once the film has run its length.
 */
using SableFen.Engine;
using SableFen.Game.Campaign.Regions;
using SableFen.Game.Core;

namespace SableFen.Game.Battle.Flow;

/// <summary>The film that some missions end with.</summary>
public sealed partial class Gameplay
{
    [LoadingStep(typeof(BattleLoading), 62)]
    private static void PrepareFilm()
    {
        Region region = game.regionManager.curRegion;
        string film = "CutScene/" + region.GetCutSceneName(region.curMissionId, region.curMissionType);
        if (game.missiontype == MissionType.RegionMission && Templates.Has(film) && Templates.Create(film) is { } made)
        {
            made.Active = false;
            instance.cutScene = made;
        }
    }

    /// <summary>Plays it, and wins when it is over. False when the mission has none.</summary>
    public bool PlayFilmOfVictory()
    {
        // The object is still switched off at this point, so the search has to include hidden
        // ones.
        if (cutScene.OrNone()?.GetBelow<Timeline>(hidden: true) is not { } film)
        {
            return false;
        }

        cutScene!.Active = true;
        isPlayCutScene = true;
        film.Play();
        WinDelay(film.Duration);
        if (game.player is { } player)
        {
            player.Object.Active = false;
        }

        hud?.HideAll();
        return true;
    }
}
