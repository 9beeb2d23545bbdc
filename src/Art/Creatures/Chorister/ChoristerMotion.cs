using System.Numerics;
using SableFen.Art.Characters;
using SableFen.Engine;
using Side = SableFen.Art.Characters.Side;

namespace SableFen.Art.Creatures;

/// <summary>What the Chorister does, in metres and degrees. The cassock hides the legs, which swing without foot planting.</summary>
public sealed class ChoristerMotion : CreatureMotion
{
    /// <summary>Wrists together before the chest.</summary>
    public static readonly Vector3 Praying = new(0.035f, -0.04f, 0.28f);

    /// <summary>Where elbows point in prayer, to keep clear of the surplice, and otherwise.</summary>
    private static readonly Vector3 Aside = new(1f, -0.5f, 0f),
        Back = new(0.6f, -0.25f, -1f);

    /// <summary>Degrees that the forearms of joined hands turn about themselves, so that their sleeves hang down and not into the chest.</summary>
    private const float Turn = 50f;

    private static readonly Skeleton Bones = ChoristerSkeleton.Shared;

    public ChoristerMotion(string name, float seconds, bool loops = false)
        : base(name, seconds, loops)
    {
        Hips = Add();
        HipsRotation = Add();
        Chest = Add(3f);
        Head = Add(-8f, 0f, 14f);
        Mouth = Add();
        Hands = Add(Praying.X, Praying.Y, Praying.Z);
        Wrists = Add(1f);
        Knees = Add();
    }

    public Curve Hips { get; }
    public Curve HipsRotation { get; }
    public Curve Chest { get; }

    /// <summary>Against the chest.</summary>
    public Curve Head { get; }

    /// <summary>X: how far the jaw drops.</summary>
    public Curve Mouth { get; }

    /// <summary>Outwards, up and forward from the middle of the chest.</summary>
    public Curve Hands { get; }

    /// <summary>X: 1 joins the palms in prayer, 0 leaves the hands in line with the arms.</summary>
    public Curve Wrists { get; }

    /// <summary>X: how far both are bent.</summary>
    public Curve Knees { get; }

    /// <summary>How far a thigh swings each way; one clip is two steps.</summary>
    public float Stride { get; init; }

    protected override SkeletonPose Pose(int frame, float time)
    {
        float step = MathF.Tau * time / Seconds,
            sway = MathF.Sin(step) * Stride;
        Quaternion hips = FromEuler(HipsRotation[frame] + new Vector3(0, sway * 0.2f, 0));
        Quaternion chest = hips * FromEuler(Chest[frame] + new Vector3(0, -sway * 0.3f, sway * 0.14f));
        Quaternion head = chest * FromEuler(Head[frame] + new Vector3(0, 0, Stride * 0.3f * MathF.Sin(step - 1.2f)));
        var body = new PoseBuilder(Bones);
        body.SetRotation(Bip.Root, Quaternion.Identity);
        body.Rotate(Bip.Pelvis, hips, Hips[frame] - Vector3.UnitY * (sway * sway * 0.00009f));
        body.Rotate(Bip.Spine, hips);
        body.Rotate(Bip.Spine1, Quaternion.Slerp(hips, chest, 0.5f));
        body.Rotate(Bip.Spine2, chest);
        body.Rotate(Bip.Neck, Quaternion.Slerp(chest, head, 0.35f));
        body.Rotate(Bip.Head, head);
        body.Rotate(ChoristerSkeleton.Jaw, head, Vector3.Transform(new Vector3(0, -1, 0.35f) * Mouth[frame].X, head));
        foreach (Side side in Sides.Both)
        {
            PlaceArm(body, side, chest, frame);
            float swing = sway * side.Sign(),
                knee = Knees[frame].X + 1.5f * Stride * MathF.Max(0, -MathF.Cos(step) * side.Sign());
            body.Rotate(Bip.Thigh(side), hips * FromEuler(swing - knee * 0.3f));
            body.Rotate(Bip.Calf(side), hips * FromEuler(swing + knee * 0.7f));
            body.Rotate(Bip.Foot(side), hips * FromEuler(swing * 0.4f + knee * 0.5f));
        }

        return body.Pose;
    }

    private void PlaceArm(PoseBuilder body, Side side, Quaternion chest, int frame)
    {
        var mirror = new Vector3(side.Sign(), 1, 1);
        float prayer = Math.Clamp(Wrists[frame].X, 0, 1);
        body.Rotate(Bip.Clavicle(side), chest);
        body.Rotate(Bip.UpperArm(side), chest);
        (Quaternion upper, Quaternion lower) = TwoBoneIk.Solve(
            body[Bip.UpperArm(side)],
            body[Bip.Spine2] + Vector3.Transform(Hands[frame] * mirror, chest),
            Vector3.Transform(Vector3.Lerp(Back, Aside, prayer) * mirror, chest),
            HumanSkeleton.UpperArmLength,
            HumanSkeleton.ForearmLength
        );
        lower *= FromEuler(-Turn * prayer * side.Sign());
        body.SetRotation(Bip.UpperArm(side), upper);
        body.SetRotation(Bip.Forearm(side), lower);
        Quaternion joined = chest * Skeleton.Axes(new Vector3(-0.08f, 1f, 0.5f) * mirror, -Vector3.UnitZ);
        body.SetRotation(Bip.Hand(side), Quaternion.Slerp(lower, joined, prayer));
    }
}
