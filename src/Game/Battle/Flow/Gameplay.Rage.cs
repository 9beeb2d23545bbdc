using SableFen.Engine;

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
                SearchTarget(player);
                if (target == null)
                {
                    break; // It waits for somebody to come into sight.
                }

                player.Immortal();
                player.PlayerPow();
                currentTimePow = 0f;
                zombiesState = eZombiesState.SlowMotion;
                PauseAllZombie(ZombieHold.Rage);
                player.cameraAnim.SetAnimationSpeed(RageSpeed);
                break;
            case eZombiesState.SlowMotion:
                currentTimePow += Clock.Delta;
                if (currentTimePow >= timePow || game.isWin)
                {
                    zombiesState = eZombiesState.Nomal;
                }

                if (!AutoFindTarget())
                {
                    currentTimePow = timePow;
                }

                break;
            case eZombiesState.Nomal:
                ResumeAllZombie(ZombieHold.Rage);
                player.PlayerUnPow();
                currentTimePow = 0f;
                hud?.BeginDisableFireEffect();
                zombiesState = eZombiesState.None;
                player.cameraAnim.SetAnimationSpeed(1f);
                break;
        }
    }
}
