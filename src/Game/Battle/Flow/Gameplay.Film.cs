using SableFen.Engine;
using SableFen.Game.Core;

namespace SableFen.Game.Battle.Flow;

/// <summary>The film that some missions end with.</summary>
public sealed partial class Gameplay
{
    /// <summary>Plays it, and wins when it is over. False when the mission has none.</summary>
    public bool PlayFilmOfVictory()
    {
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
