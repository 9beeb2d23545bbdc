using SableFen.Art.Characters;
using SableFen.Engine;
using SableFen.Game.Zombies.Animation;
using SableFen.Game.Zombies.Limbs;

namespace SableFen.Game.Zombies.Kinds;

/// <summary>All walkers play the same clips; each bends, limps and lurches through them in a way of its own.</summary>
public sealed class WalkerHabits : Component, IPoseChange
{
    /// <summary>Gaits begin and end within a quarter of a second.</summary>
    private const float EasePace = 4f;

    public ZombieBase zombie = null!;

    private readonly BodyBiaser biaser = new();
    private MeshDynamicCutting? figure;

    /// <summary>How much of a gait shows, from 0 to 1.</summary>
    private float moving;

    public void Change(SkeletonPose pose)
    {
        if (figure?.Body is { } body && zombie.animManager is { } playing)
        {
            float wanted = zombie.stateManager?.currentState == ZombieState.Move ? 1f : 0f;
            moving += Math.Clamp(wanted - moving, -EasePace * Clock.Delta, EasePace * Clock.Delta);
            biaser.Apply(pose, body.Look.Bias, playing.GaitTime, moving);
            pose.Resolve();
        }
    }

    protected override void Created() => figure = Object.GetBelow<MeshDynamicCutting>(hidden: true);

    protected override void Enabled() => Object.Get<Armature>()!.Add(this);

    protected override void Disabled() => Object.Get<Armature>()?.Remove(this);
}
