using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Zombies;

namespace SableFen.Game.Battle.Flow;

/// <summary>The player's rage: for some seconds zombies hardly move, and the view finds them by itself.</summary>
public sealed partial class Gameplay
{
    public enum eZombiesState
    {
        None = 0,

        /// <summary>For one frame: everything returns to its pace.</summary>
        Nomal = 1,
        BeginSlow = 2,
        SlowMotion = 3,
    }

    public eZombiesState zombiesState;

    /// <summary>How long a rage lasts, and how long this one has lasted.</summary>
    public float timePow = 5f,
        currentTimePow;

    /// <summary>Asks for the rage.</summary>
    public void SlowMotionZombies()
    {
        if (zombiesState == eZombiesState.None)
        {
            zombiesState = eZombiesState.BeginSlow;
        }
    }

    public void SlowMotionZombie() => ForWaveAndBoss(static zombie => zombie.SetSlowMotion(RageSpeed));

    /// <summary>Everybody stands still, whoever lives or dies.</summary>
    public void PauseAllZombie() => ForSpawned(static zombie => !zombie.isDeadAlready, static zombie => zombie.SetSlowMotion(0f));

    public void PauseAllZombieAlive() => ForSpawned(static zombie => !zombie.isDead(), static zombie => zombie.SetSlowMotion(0f));

    public void ResumeAllZombie() => ForSpawned(static _ => true, static zombie => zombie.ResumeSlowMotion());

    private static void ForSpawned(Predicate<ZombieBase> which, Action<ZombieBase> what)
    {
        if (game.zombilePool is not { } pool)
        {
            return;
        }

        for (int i = pool.zombiesSpawned.Count - 1; i >= 0; i--)
        {
            ZombieBase zombie = pool.zombiesSpawned[i];
            if (zombie.Exists() && zombie.Object.ActiveInScene && which(zombie))
            {
                what(zombie);
            }
        }
    }

    private void ForWaveAndBoss(Action<ZombieBase> what)
    {
        foreach (ZombieSpawned slot in gamePlayWaves[currWaveBattle].zombieList)
        {
            if (slot.zombieBase.Exists())
            {
                what(slot.zombieBase);
            }
        }

        if (game.boss.Exists())
        {
            what(game.boss);
        }
    }

    private void StepRage()
    {
        if (
            zombiesState == eZombiesState.None
            || currWaveBattle < 0
            || currWaveBattle >= gamePlayWaves.Count
            || gamePlayWaves[currWaveBattle].zombieList.Count == 0
            || game.player is not { } player
        )
        {
            return;
        }

        switch (zombiesState)
        {
            case eZombiesState.BeginSlow:
                ForgetAim();
                player.Immortal();
                player.PlayerPow();
                currentTimePow = 0f;
                zombiesState = eZombiesState.SlowMotion;
                SlowMotionZombie();
                player.cameraAnim.SetAnimationSpeed(RageSpeed);
                break;
            case eZombiesState.SlowMotion:
                currentTimePow += Clock.Delta;
                if (currentTimePow >= timePow || game.isWin)
                {
                    currentTimePow = 0f;
                    zombiesState = eZombiesState.Nomal;
                }

                if (!AutoFindTarget())
                {
                    currentTimePow = timePow;
                }

                break;
            case eZombiesState.Nomal:
                ForWaveAndBoss(static zombie => zombie.ResumeSlowMotion());
                if (game.isWin)
                {
                    PauseAllZombieAlive();
                }

                player.PlayerUnPow();
                currentTimePow = 0f;
                hud?.BeginDisableFireEffect();
                zombiesState = eZombiesState.None;
                player.cameraAnim.SetAnimationSpeed(1f);
                break;
        }
    }
}
