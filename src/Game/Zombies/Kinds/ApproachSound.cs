using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Fx;
using SableFen.Game.Zombies.Animation;
using SableFen.Game.Zombies.Routes;

namespace SableFen.Game.Zombies.Kinds;

/// <summary>It is heard before it is seen, and louder with every step: <see cref="Hearing"/> says how loud.</summary>
public sealed class ApproachSound : Component
{
    public ZombieBase zombie = null!;

    public string Sound = "";

    /// <summary>Seconds from one to the next, at least.</summary>
    public float Every = 1f;

    /// <summary>Metres. Steps of a crowd far away would only rustle; voices are heard as long as anybody is there.</summary>
    public float From = float.PositiveInfinity;

    /// <summary>It breathes also where it stands.</summary>
    public bool IsBreath;

    /// <summary>Seconds from the sound's beginning to the moment when the foot is set down. Sounds of steps wait for the gait.</summary>
    public float? FootDownAfter;

    /// <summary>Share of the time from one to the next that passes before the first: somebody who appears cries out then.</summary>
    private const float FirstWaits = 0.4f;

    private float wait,
        untilStep;

    protected override void Created() =>
        zombie.OnZombieInit += () => wait = Every * (FirstWaits + (zombie.uuid % 7 / 7f * (1f - FirstWaits)));

    protected override void Step()
    {
        ZombieState? state = zombie.stateManager?.currentState;
        bool isHeard = state == ZombieState.Move || (IsBreath && state == ZombieState.Idle);
        if (zombie.livingState != ZombieLivingState.ZOMBIE_LIVING || !isHeard)
        {
            return;
        }

        wait -= Clock.Delta;
        if (wait <= 0f && IsInStep() && Vector3.Distance(Object.Position, TargetPositionZombie.instance.position) < From)
        {
            // A pack would else breathe in step.
            wait = Every * (1f + zombie.uuid % 5 * 0.06f);
            SoundManager.instance.PlayFrom(zombie, Sound);
        }
    }

    private bool IsInStep()
    {
        if (FootDownAfter is not { } lead || zombie.animManager is not { } playing)
        {
            return true;
        }

        // Who runs takes less time for a step than the sound: it begins as the foot lands.
        (float before, untilStep) = (untilStep, playing.UntilStep);
        return untilStep <= lead && (before > lead || untilStep > before);
    }
}
