using SableFen.Engine;
using SableFen.Game.Fx;
using SableFen.Game.Zombies.Animation;
using SableFen.Game.Zombies.Routes;

namespace SableFen.Game.Zombies.Kinds;

/// <summary>It is heard before it is seen, and louder with every step.</summary>
public sealed class ApproachSound : Component
{
    public ZombieBase zombie = null!;

    public string Sound = "";

    /// <summary>Seconds from one to the next.</summary>
    public float Every = 1f;

    /// <summary>From so far away nothing is heard yet.</summary>
    public float From = 22f;

    /// <summary>It breathes also where it stands.</summary>
    public bool IsBreath;

    private float wait;

    protected override void Created() => zombie.OnZombieInit += () => wait = Every * (zombie.uuid % 7 / 7f);

    protected override void Step()
    {
        ZombieState? state = zombie.stateManager?.currentState;
        bool isHeard = state == ZombieState.Move || (IsBreath && state == ZombieState.Idle);
        if (zombie.livingState != ZombieLivingState.ZOMBIE_LIVING || !isHeard)
        {
            return;
        }

        wait -= Clock.Delta;
        float near = 1f - System.Numerics.Vector3.Distance(Object.Position, TargetPositionZombie.instance.position) / From;
        if (wait <= 0f && near > 0f)
        {
            // A pack would else breathe in step.
            wait = Every * (1f + zombie.uuid % 5 * 0.06f);
            SoundManager.instance.PlayAudio2D(Sound, volume: near * near, addPitch: zombie.OwnPitch);
        }
    }
}
