using System.Numerics;
using SableFen.Art.Characters;
using SableFen.Engine;
using Side = SableFen.Art.Characters.Side;

namespace SableFen.Art.Creatures;

/// <summary>What the queen does, in metres and degrees. She moves as if under water: a wave runs down each root.</summary>
public sealed class QueenMotion : CreatureMotion
{
    public QueenMotion(string name, float seconds, bool loops = false)
        : base(name, seconds, loops)
    {
        Hips = Add();
        Back = Add();
        Chest = Add();
        Head = Add(10);
        Mouth = Add(4);
        Hands = Add(0.62f, -0.75f, 0.35f);
        Flare = Add();
        Wave = Add(9);
    }

    /// <summary>Right, up, forward from the bind pose.</summary>
    public Curve Hips { get; }

    /// <summary>Lean forward, turn right, tilt right: all of her, roots included.</summary>
    public Curve Back { get; }

    public Curve Chest { get; }

    /// <summary>On top of <see cref="Chest"/>.</summary>
    public Curve Head { get; }

    public Curve Mouth { get; }

    /// <summary>Both wrists from their shoulders: out, up, forward.</summary>
    public Curve Hands { get; }

    /// <summary>How far the upper, middle and lower bones of the roots swing outward.</summary>
    public Curve Flare { get; }

    /// <summary>X: the amplitude of the wave.</summary>
    public Curve Wave { get; }

    /// <summary>Waves in the length of the clip; whole, so that loops close.</summary>
    public int Waves { get; init; } = 1;

    protected override SkeletonPose Pose(int frame, float time)
    {
        var body = new PoseBuilder(QueenSkeleton.Shared);
        float phase = time / Seconds * Waves * MathF.Tau,
            wave = Wave[frame].X;
        Quaternion back = FromEuler(Back[frame]),
            chest = back * FromEuler(Chest[frame]),
            head = chest * FromEuler(Head[frame]);
        body.SetRotation(Bip.Root, Quaternion.Identity);
        body.Rotate(Bip.Pelvis, back, Hips[frame]);
        body.Rotate(Bip.Spine, Quaternion.Slerp(back, chest, 0.35f));
        body.Rotate(Bip.Spine1, Quaternion.Slerp(back, chest, 0.7f));
        body.Rotate(Bip.Spine2, chest);
        body.Rotate(Bip.Neck, Quaternion.Slerp(chest, head, 0.3f));
        body.Rotate(Bip.Head, head);
        body.Rotate(QueenSkeleton.Jaw, head * FromEuler(Mouth[frame].X));
        foreach (Side side in Sides.Both)
        {
            float s = side.Sign();
            Vector3 reach = Hands[frame] * new Vector3(s, 1, 1) + new Vector3(0, MathF.Sin(phase + s) * wave * 0.009f, 0);
            body.Rotate(Bip.UpperArm(side), chest);
            QueenSkeleton.Arm(side).Reach(body, body[Bip.UpperArm(side)] + reach, new Vector3(0.4f * s, -0.35f, -1));
            body.Rotate(Bip.Hand(side), body.RotationFromBindPose(Bip.Forearm(side)) * FromEuler(0, 0, MathF.Sin(phase + s - 1) * wave * 1.5f));
        }

        for (int root = 0; root < QueenSkeleton.Roots; root++)
        {
            Vector3 hinge = Vector3.Cross(-Vector3.UnitY, QueenSkeleton.Outward(root));
            string[] chain = QueenSkeleton.Root(root);
            for (int i = 0; i < chain.Length; i++)
            {
                float swing = Flare[frame][i] + MathF.Sin(phase - i * 1.2f + root * MathF.Tau / QueenSkeleton.Roots * 2) * wave * (0.3f + i * 0.75f);
                body.Rotate(chain[i], back * Quaternion.CreateFromAxisAngle(hinge, float.DegreesToRadians(swing)));
            }
        }

        return body.Pose;
    }
}
