using System.Numerics;
using SableFen.Art.Characters;
using SableFen.Engine;
using Side = SableFen.Art.Characters.Side;

namespace SableFen.Art.Creatures;

/// <summary>A woman down to the waist, and roots from there on. The origin is at their tips. In metres, at full size.</summary>
public static class QueenSkeleton
{
    public const string Jaw = "Bip001 Jaw";

    public const int Roots = 8;

    /// <summary>The joints of a root and its tip: distance from her axis, and height.</summary>
    internal static readonly Vector2[] Profile = [new(0.16f, 1.92f), new(0.55f, 1.38f), new(0.72f, 0.72f), new(0.62f, 0f)];

    public static readonly Skeleton Shared = Make();

    public static TwoBoneLimb Arm(Side side) => new(Bip.UpperArm(side), Bip.Forearm(side), Bip.Hand(side));

    /// <summary>The three bones of a root, from the top.</summary>
    public static string[] Root(int root) => [$"Root{root} Upper", $"Root{root} Middle", $"Root{root} Lower"];

    /// <summary>Away from her axis at a root, or between two.</summary>
    public static Vector3 Outward(float root) => new(MathF.Sin(root * MathF.Tau / Roots), 0, MathF.Cos(root * MathF.Tau / Roots));

    private static Skeleton Make()
    {
        var skeleton = new Skeleton();
        Quaternion upright = Skeleton.Axes(Vector3.UnitY, Vector3.UnitZ);
        skeleton.Add(Bip.Root, null, default, Quaternion.Identity);
        skeleton.Add(Bip.Pelvis, Bip.Root, new(0, 1.90f, 0), upright);
        skeleton.Add(Bip.Spine, Bip.Pelvis, new(0, 2.05f, 0), upright);
        skeleton.Add(Bip.Spine1, Bip.Spine, new(0, 2.25f, 0), upright);
        skeleton.Add(Bip.Spine2, Bip.Spine1, new(0, 2.50f, 0), upright);
        skeleton.Add(Bip.Neck, Bip.Spine2, new(0, 2.78f, -0.02f), upright);
        skeleton.Add(Bip.Head, Bip.Neck, new(0, 3.00f, 0.01f), upright);
        skeleton.Add(Jaw, Bip.Head, new(0, 3.06f, 0.03f), upright);
        foreach (Side side in Sides.Both)
        {
            float s = side.Sign();
            Arm(side).AddTo(skeleton, Bip.Spine2, new(0.31f * s, 2.70f, 0), new(0.82f * s, 2.36f, -0.16f), new(1.34f * s, 2.06f, 0.08f));
        }

        for (int root = 0; root < Roots; root++)
        {
            string[] chain = Root(root);
            for (int i = 0; i < chain.Length; i++)
            {
                skeleton.Add(chain[i], i == 0 ? Bip.Pelvis : chain[i - 1], Outward(root) * Profile[i].X + Vector3.UnitY * Profile[i].Y, Quaternion.Identity);
            }
        }

        return skeleton;
    }
}
