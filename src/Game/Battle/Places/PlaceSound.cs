using System.Numerics;
using SableFen.Art.Sound.Music;
using SableFen.Art.Sound.Places;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Fx;

namespace SableFen.Game.Battle.Places;

/// <summary>
/// A place is never silent: its air, a fire when the player stands near one, and what its walls make of everything else. Its air
/// stands still while the game does, but not around a dying player, and is not heard before it is seen.
/// </summary>
internal sealed class PlaceSound : Component
{
    private const int Air = 0,
        Fire = 1;

    /// <summary>Metres.</summary>
    private const float NearFire = 12f;

    public string Ambience = "";

    public Vector3[] Fires = [];

    public SoundRoom? Room;

    public BattleTheme? Theme;

    protected override void Created()
    {
        SoundOutput.Room = Room;
        SoundManager.instance.SetTheme(Theme);
    }

    protected override void Step()
    {
        bool isSeen = VSystem.instance?.gameCurState is GameState.GAME_STATE_ACTION_PHRASE or GameState.GAME_STATE_IGM;
        bool goesOn = isSeen && (!Clock.IsPaused || VSystem.instance!.isGameAskRevive);
        Play(Air, Ambience, goesOn);
        Play(Fire, PlaceSounds.Fire, goesOn && IsNearFire());
    }

    protected override void Disabled()
    {
        SoundOutput.Room = null;
        if (SoundManager.IsInstanceValid())
        {
            SoundManager.instance.StopLoopSound(Air);
            SoundManager.instance.StopLoopSound(Fire);
        }
    }

    private static void Play(int slot, string sound, bool isHeard)
    {
        if (isHeard)
        {
            SoundManager.instance.PlayLoopSound(slot, sound);
        }
        else
        {
            SoundManager.instance.StopLoopSound(slot);
        }
    }

    private bool IsNearFire()
    {
        Vector3 stand = VSystem.instance?.player?.getStandingPosition() ?? default;
        foreach (Vector3 fire in Fires) // Asked in each frame, so it allocates nothing.
        {
            if (Vector3.Distance(fire, stand) < NearFire)
            {
                return true;
            }
        }

        return false;
    }
}
