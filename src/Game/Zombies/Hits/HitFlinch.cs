using System.Numerics;
using SableFen.Art.Characters;
using SableFen.Engine;

namespace SableFen.Game.Zombies.Hits;

/// <summary>
/// Additive hit reaction on damped springs, over any clip: it is thrown back and round by where it was hit, and the
/// head follows late. The clips of being hit come on top, and cannot come as often.
/// </summary>
public sealed class HitFlinch : Component, IPoseModifier
{
    /// <summary>Radians for a hit one metre beside the hips; none turns a body further than the last.</summary>
    private const float Push = 0.60f,
        HeadPush = 0.75f,
        Most = 0.55f;

    /// <summary>A body is stiffer than a neck.</summary>
    private const float TrunkFrequency = 15f,
        HeadFrequency = 19f,
        Damping = 0.42f;

    private const float MaxStep = 1f / 120f;

    /// <summary>Heavier bodies move less.</summary>
    public float Weight = 1f;

    private Armature armature = null!;
    private int waist,
        neck;
    private Vector3 trunk,
        trunkSpeed,
        head,
        headSpeed;

    /// <summary>A shot hits here, flying this way.</summary>
    public void Hit(Vector3 point, Vector3 direction)
    {
        if (direction.LengthSquared() < 1e-8f)
        {
            return;
        }

        Vector3 flight = Vector3.Normalize(Object.ToLocal(Object.Position + direction)),
            place = Object.ToLocal(point);
        Vector3 lever = place - armature.Pose.PositionOf(waist);
        Vector3 rotation = Vector3.Cross(lever, flight) * (Push / Weight);
        trunk = Clamped(trunk + rotation);
        bool isHead = Vector3.DistanceSquared(place, armature.Pose.PositionOf(neck)) < 0.05f;
        head = Clamped(head + (isHead ? Vector3.Cross(Vector3.UnitY, flight) * (HeadPush / Weight) : rotation * -0.8f));
    }

    public void Modify(SkeletonPose pose)
    {
        if (trunk.LengthSquared() + head.LengthSquared() + trunkSpeed.LengthSquared() < 1e-6f)
        {
            return;
        }

        Turn(pose, waist, trunk);
        pose.Resolve();
        Turn(pose, neck, head);
        pose.Resolve();
        for (float left = Clock.Delta; left > 0f; left -= MaxStep)
        {
            float step = MathF.Min(left, MaxStep);
            Swing(ref trunk, ref trunkSpeed, TrunkFrequency, step);
            Swing(ref head, ref headSpeed, HeadFrequency, step);
        }
    }

    protected override void Created()
    {
        armature = Object.Get<Armature>()!;
        waist = armature.Skeleton.Index(Bip.Spine1);
        neck = armature.Skeleton.Index(Bip.Head);
    }

    protected override void Enabled()
    {
        armature.Add(this);
        trunk = trunkSpeed = head = headSpeed = default;
    }

    protected override void Disabled() => armature.Remove(this);

    private static Vector3 Clamped(Vector3 rotation) =>
        rotation.Length() is > Most and var angle ? rotation * (Most / angle) : rotation;

    /// <param name="rotation">A rotation vector (axis times angle) in the model's root space.</param>
    private static void Turn(SkeletonPose pose, int bone, Vector3 rotation)
    {
        float angle = rotation.Length();
        if (angle > 1e-4f)
        {
            pose.Rotate(bone, Quaternion.CreateFromAxisAngle(rotation / angle, angle));
        }
    }

    private static void Swing(ref Vector3 value, ref Vector3 speed, float pace, float seconds)
    {
        speed -= ((pace * pace * value) + (2f * Damping * pace * speed)) * seconds;
        value += speed * seconds;
    }
}
