using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Zombies;

namespace SableFen.Game.Battle.Flow;

/// <summary>How fast zombies may be. Several things hold them back at once: the strictest counts, until the last has let go.</summary>
public sealed partial class Gameplay
{
    /// <summary>Shares of a zombie's own pace.</summary>
    private const float RageSpeed = 0.02f,
        StorySpeed = 0.01f;

    /// <summary>Between coming back to life and being attacked again.</summary>
    private const float SecondsAfterRevival = 3f;

    private readonly HashSet<ZombieHold> holds = [];

    /// <summary>Slows or stops everybody, also those who are still to come.</summary>
    public void PauseAllZombie(ZombieHold why)
    {
        holds.Add(why);
        ForSpawned(HoldLikeTheOthers);
    }

    public void ResumeAllZombie(ZombieHold why)
    {
        holds.Remove(why);
        ForSpawned(zombie =>
        {
            zombie.ResumeSlowMotion();
            HoldLikeTheOthers(zombie);
        });
    }

    /// <summary>The player comes back to life. Whoever killed him still stands before him, so he gets a moment to shoot first.</summary>
    public void Revive()
    {
        PauseAllZombie(ZombieHold.Revived);
        ResumeAllZombie(ZombieHold.ReviveOffer);
        game.player?.Revive(false);
        StartRoutine(VUtil.Delay(SecondsAfterRevival, () =>
            {
                ResumeAllZombie(ZombieHold.Revived);
                game.player?.Immortal();
            }));
    }

    private void HoldLikeTheOthers(ZombieBase zombie)
    {
        float pace = 1f;
        foreach (ZombieHold hold in holds)
        {
            float held = PaceUnder(hold);
            if (held > 0f || !zombie.isDeadAlready) // Who is dying falls to the ground while all others stand still.
            {
                pace = MathF.Min(pace, held);
            }
        }

        if (pace < 1f)
        {
            zombie.SetSlowMotion(pace);
        }
    }

    private static float PaceUnder(ZombieHold hold) =>
        hold switch
        {
            ZombieHold.Rage or ZombieHold.Revived => RageSpeed,
            ZombieHold.Story => StorySpeed,
            _ => 0f,
        };

    private static void ForSpawned(Action<ZombieBase> what)
    {
        if (game.zombilePool is not { } pool)
        {
            return;
        }

        for (int i = pool.zombiesSpawned.Count - 1; i >= 0; i--)
        {
            ZombieBase zombie = pool.zombiesSpawned[i];
            if (zombie.Exists() && zombie.Object.ActiveInScene)
            {
                what(zombie);
            }
        }
    }
}
