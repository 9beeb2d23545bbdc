using System.Numerics;
using SableFen.Art.Characters;
using SableFen.Art.Motion;
using SableFen.Engine;
using SableFen.Game.Zombies.Animation;
using SableFen.Game.Zombies.Limbs;
using SableFen.Game.Zombies.Routes;

namespace SableFen.Game.Zombies.Kinds;

/// <summary>
/// All walkers play the same clips; each bends, limps and lurches through them in a way of its own. Their eyes stay on the player.
/// </summary>
public sealed class WalkerPoseModifier : Component, IPoseModifier
{
    /// <summary>Gaits begin and end within a quarter of a second, and eyes find their prey as fast.</summary>
    private const float EaseSpeed = 4f;

    /// <summary>How far they see, and how closely they look.</summary>
    private const float Sight = 14f,
        Attention = 0.8f;

    private static readonly Vector3 eyes = new(0f, 1.65f, 0f);

    public ZombieBase zombie = null!;

    /// <summary>Of a kind whose variants are all built alike; the others have their own.</summary>
    public BodyBias? Bias;

    private readonly BodyBiaser biaser = new();
    private MeshDynamicCutting? figure;

    /// <summary>How much of a gait shows, from 0 to 1.</summary>
    private float moving;

    private float watching;

    public void Modify(SkeletonPose pose)
    {
        if ((Bias ?? figure?.Body?.Bias) is { } bias && zombie.animManager is { } playing)
        {
            ZombieState state = zombie.stateManager?.currentState ?? ZombieState.None;
            moving = Eased(moving, state == ZombieState.Move);
            biaser.Apply(pose, bias, playing.GaitTime, moving);
            pose.Resolve();

            Vector3 prey = TargetPositionZombie.instance.position + eyes;
            bool sees =
                state is ZombieState.Idle or ZombieState.Move or ZombieState.Attack
                && Vector3.DistanceSquared(prey, Object.Position) < Sight * Sight;
            watching = Eased(watching, sees);
            if (watching > 0f)
            {
                LookAt.Look(pose, Object.ToLocal(prey), watching * Attention);
                pose.Resolve();
            }
        }
    }

    private static float Eased(float value, bool wanted) =>
        value + Math.Clamp((wanted ? 1f : 0f) - value, -EaseSpeed * Clock.Delta, EaseSpeed * Clock.Delta);

    protected override void Created() => figure = Object.GetBelow<MeshDynamicCutting>(hidden: true);

    protected override void Enabled() => Object.Get<Armature>()!.Add(this);

    protected override void Disabled() => Object.Get<Armature>()?.Remove(this);
}
