using System.Numerics;
using SableFen.Art.Characters;
using SableFen.Art.Creatures;
using SableFen.Engine;
using SableFen.Game.Battle.Scenery;
using Side = SableFen.Art.Characters.Side;

namespace SableFen.Game.Zombies.Kinds;

/// <summary>
/// The ragdoll of a bat has bodies for its trunk and head only. Wings, legs and bell keep the pose of its death until it comes near
/// the ground, and then sink on to it.
/// </summary>
internal sealed class SlackWings(Armature armature) : IPoseModifier
{
    /// <summary>Metres above the ground at which its back lies, and from which the wings begin to sink.</summary>
    private const float Lying = 0.2f,
        Falling = 0.9f;

    /// <summary>Half the thickness of a wing and of the bell.</summary>
    private const float WingHeight = 0.025f,
        BellHeight = 0.085f;

    /// <summary>How far a limb reaches down at most, as the sine of its slope.</summary>
    private const float Steepest = 0.8f;

    /// <summary>A trunk that has moved less still has the same ground around it.</summary>
    private const float Still = 0.01f;

    private const float Balance = 0.5f;

    /// <summary>From the body outwards: each bone, and where it ends in the bind pose.</summary>
    private static readonly (int Bone, Vector3 End)[] limbs =
    [
        .. Sides
            .Both.SelectMany(side =>
                ((string, Vector3)[])
                    [
                        (BatSkeleton.Leg(side), BatSkeleton.Ankle(side)),
                        (BatSkeleton.Arm(side), BatSkeleton.Shared[BatSkeleton.Forearm(side)].Position),
                        (BatSkeleton.Forearm(side), BatSkeleton.Wrist(side)),
                        .. Enumerable
                            .Range(0, BatSkeleton.Fingers)
                            .Select(finger => (BatSkeleton.Finger(side, finger), BatSkeleton.Tip(side, finger))),
                    ]
            )
            .Select(limb => (BatSkeleton.Shared.Index(limb.Item1), limb.Item2)),
    ];

    private static readonly int trunk = BatSkeleton.Shared.Index(BatSkeleton.Root),
        bell = BatSkeleton.Shared.Index(BatSkeleton.Bell);

    /// <summary>The ground under the end of each limb, and last under the bell.</summary>
    private readonly float[] ground = new float[limbs.Length + 1];
    private Vector3 measuredAt = new(float.NaN);

    /// <summary>How long the trunk has lain still, as a share of the time that it may balance on its side.</summary>
    private float rest;

    public void Modify(SkeletonPose pose)
    {
        Vector3 place = armature.Object.ToWorldPoint(pose.PositionOf(trunk));
        bool isMoving = !(Vector3.DistanceSquared(place, measuredAt) < Still * Still);
        if (isMoving)
        {
            measuredAt = place;
            Array.Fill(ground, GroundLevel.Below(place).Y);
        }

        rest = Math.Clamp(rest + (isMoving ? -1f : 1f) * Clock.Delta / Balance, 0f, 1f);
        float share = Math.Clamp((Falling - (place.Y - ground[^1])) / (Falling - Lying), 0f, 1f);
        if (share <= 0f)
        {
            return;
        }

        Quaternion own = armature.Object.Rotation;

        // Rolling over its side it might fold them either way.
        float back = Vector3.Transform(Vector3.UnitY, own * pose.RotationOf(trunk)).Y;
        share *= MathF.Max(rest, MathF.Min(1f, MathF.Abs(back) * 3f));
        for (int i = 0; i < limbs.Length; i++)
        {
            (int bone, Vector3 end) = limbs[i];
            Quaternion turned = own * pose.RotationOf(bone),
                flat = Angles.Between(Vector3.Transform(Vector3.UnitY, turned), back >= 0f ? Vector3.UnitY : -Vector3.UnitY);
            Vector3 way = Vector3.Transform(end - BatSkeleton.Shared.Bones[bone].Position, flat * turned);
            Lay(pose, bone, i, flat, way, WingHeight, share, isMoving);
        }

        // Its rope hangs from the loins: the bell comes to lie beside them.
        Quaternion swung = own * pose.RotationOf(bell);
        Vector3 rope = Vector3.Transform(new Vector3(0f, -0.34f, 0f), swung),
            aside = Vector3.Transform(Vector3.UnitX, own * pose.RotationOf(trunk)) with { Y = 0f },
            lying = Vector3.Normalize(rope with { Y = 0f } + aside * 0.34f) * rope.Length();
        Lay(pose, bell, limbs.Length, Angles.Between(rope, lying), lying, BellHeight, share, isMoving);
    }

    /// <summary>Turns a bone so that it lies level, and then down until its end touches the ground.</summary>
    private void Lay(
        SkeletonPose pose,
        int bone,
        int place,
        Quaternion level,
        Vector3 way,
        float height,
        float share,
        bool measures
    )
    {
        Vector3 joint = armature.Object.ToWorldPoint(pose.PositionOf(bone));
        if (measures)
        {
            ground[place] = GroundLevel.Below(joint + way with { Y = 0f }).Y;
        }

        float length = way.Length() * armature.Object.Scale.Y,
            slope = Math.Clamp((ground[place] + height - joint.Y) / length, -Steepest, Steepest);
        Vector3 ahead = Vector3.Normalize(way with { Y = 0f }),
            down = ahead * MathF.Sqrt(1f - slope * slope) + Vector3.UnitY * slope;
        Quaternion own = armature.Object.Rotation,
            turn = Quaternion.Slerp(Quaternion.Identity, Angles.Between(way, down) * level, share);
        pose.Rotate(bone, Quaternion.Conjugate(own) * turn * own);
        pose.Resolve();
    }
}
