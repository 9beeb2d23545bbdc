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

    /// <summary>Seconds from one to the next.</summary>
    public float Every = 1f;

    /// <summary>Metres. Steps of a crowd far away would only rustle; voices are heard as long as anybody is there.</summary>
    public float From = float.PositiveInfinity;

    /// <summary>It breathes also where it stands.</summary>
    public bool IsBreath;

    /// <summary>Share of the time from one to the next that passes before the first: somebody who appears cries out then.</summary>
    private const float FirstWaits = 0.4f;

    private float wait;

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
        if (wait <= 0f && Vector3.Distance(Object.Position, TargetPositionZombie.instance.position) < From)
        {
            // A pack would else breathe in step.
            wait = Every * (1f + zombie.uuid % 5 * 0.06f);
            SoundManager.instance.PlayFrom(zombie, Sound);
        }
    }
}
