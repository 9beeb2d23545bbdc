using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Core;
using SableFen.Game.Fx;
using SableFen.Game.Fx.Looks;
using SableFen.Game.Zombies.Animation;
using static SableFen.Game.Core.StateMachine;

namespace SableFen.Game.Zombies.Kinds;

/// <summary>His special moves: he charges over long distances, and calls his people when he has lost much of himself.</summary>
public sealed partial class ZombieChief
{
    /// <summary>How much faster than his walk, over at least how long a distance, and seconds from one charge to the next.</summary>
    private const float ChargeSpeed = 2.6f,
        LeastRunUp = 3.5f,
        ChargePause = 9f;

    /// <summary>The share of his health at which he howls, each time once.</summary>
    private static readonly float[] howlsAt = [0.7f, 0.35f];

    private int howls;

    /// <summary>Game time of his next charge.</summary>
    private float chargeAfter;

    private bool ChargesNow() =>
        Clock.Time > chargeAfter && DistanceToPlayer > Reach + LeastRunUp && !stateManager!.IsLock() && IsSafeToChangeState();

    private bool HowlsNow()
    {
        if (howls >= howlsAt.Length || curTotalHP > howlsAt[howls] * totalHP || stateManager!.IsLock() || !IsSafeToChangeState())
        {
            return false;
        }

        // A single blow may have taken him past several of them.
        while (howls < howlsAt.Length && curTotalHP <= howlsAt[howls] * totalHP)
        {
            howls++;
        }

        stateManager!.Howl();
        return true;
    }

    private void StateRun(StateMachine machine, Phase phase)
    {
        switch (phase)
        {
            case Phase.Enter:
                stateManager!.SetMoveSpeed(moveSpeed * ChargeSpeed);
                SetOff(moveSpeed * ChargeSpeed);
                SoundManager.instance.PlayAudio2D("Sound/Bosses/ForemanCharge");
                break;
            case Phase.Update:
                isFollowing = true;
                if (IsPlayerReached)
                {
                    Strike();
                }

                break;
            case Phase.Exit:
                chargeAfter = Clock.Time + ChargePause;
                stateManager!.SetMoveSpeed(moveSpeed);
                PauseNavigation();
                break;
        }
    }

    private void StateHowl(StateMachine machine, Phase phase)
    {
        if (phase == Phase.Enter)
        {
            PauseNavigation();
            SoundManager.instance.PlayAudio2D("Sound/Bosses/ForemanHowl");
            Raise(ForemanEffects.Howl);
            Gameplay.instance.TrollCallServant();
        }
    }
}
