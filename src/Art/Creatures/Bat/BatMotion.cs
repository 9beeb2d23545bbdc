using System.Numerics;
using SableFen.Art.Characters;
using SableFen.Engine;
using Side = SableFen.Art.Characters.Side;

namespace SableFen.Art.Creatures;

/// <summary>Keys for the trunk, over a wing beat that runs through the whole clip.</summary>
public sealed class BatMotion : CreatureMotion
{
    private readonly int beats;

    public BatMotion(string name, float seconds, int beats, float lean, bool loops = false)
        : base(name, seconds, loops)
    {
        this.beats = beats;
        Place = Add();
        Trunk = Add(lean);
        Wings = Add(40f, 6f, 0f);
        Mouth = Add(18f);
    }

    /// <summary>Right, up, forward, in metres.</summary>
    public Curve Place { get; }

    /// <summary>Lean, turn and tilt. At a lean of -90 it stands upright.</summary>
    public Curve Trunk { get; }

    /// <summary>Degrees: half the stroke, its middle above the back, and how far the wings are folded.</summary>
    public Curve Wings { get; }

    /// <summary>X: degrees open.</summary>
    public Curve Mouth { get; }

    protected override SkeletonPose Pose(int frame, float time)
    {
        float beat = MathF.Tau * beats * time / Seconds;
        Vector3 wings = Wings[frame];
        Quaternion trunk = FromEuler(Trunk[frame] + new Vector3(4f * MathF.Cos(beat), 0, 0)),
            head = FromEuler(6f, Trunk[frame].Y, Trunk[frame].Z * 0.4f);
        var body = new PoseBuilder(BatSkeleton.Shared);
        body.Rotate(BatSkeleton.Root, trunk, Place[frame] - Vector3.UnitY * (0.0012f * wings.X * MathF.Sin(beat)));
        body.Rotate(BatSkeleton.Back, trunk);
        body.Rotate(BatSkeleton.Chest, trunk);
        body.Rotate(BatSkeleton.Trunk, trunk);
        body.Rotate(BatSkeleton.Head, head);
        body.Rotate(BatSkeleton.Jaw, head * FromEuler(Mouth[frame].X));
        body.Rotate(BatSkeleton.Bell, FromEuler(Speed * 5f + 14f * MathF.Sin(beat - 1.5f), 0, 12f * MathF.Sin(MathF.Tau * time / Seconds)));

        // Each joint follows the one before it late, and the wing draws in on its way up.
        float fold = wings.Z + 0.35f * wings.X * MathF.Max(0, MathF.Cos(beat));
        foreach (Side side in Sides.Both)
        {
            float s = side.Sign();
            Quaternion Joint(float lag, float sweep) => trunk * FromEuler(0, 0, -s * (wings.Y + wings.X * MathF.Sin(beat - lag))) * FromEuler(0, s * sweep);
            body.Rotate(BatSkeleton.Arm(side), Joint(0, fold * 0.5f));
            body.Rotate(BatSkeleton.Forearm(side), Joint(0.35f, -fold * 0.5f));
            body.Rotate(BatSkeleton.Leg(side), trunk * FromEuler(-10f + 10f * MathF.Sin(beat - 1f)));
            for (int finger = 0; finger < BatSkeleton.Fingers; finger++)
            {
                body.Rotate(BatSkeleton.Finger(side, finger), Joint(0.9f, fold * (1.2f - 0.4f * finger)));
            }
        }

        return body.Pose;
    }
}
