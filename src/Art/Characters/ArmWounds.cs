using System.Numerics;
using SableFen.Art.Sculpting;

namespace SableFen.Art.Characters;

/// <summary>Bare arms are what one sees of the dead from near by, so hardly two in a crowd share a wound there.</summary>
public static class ArmWounds
{
    /// <summary>A mouthful is missing.</summary>
    /// <param name="at">The share of the way from shoulder to wrist.</param>
    public static Wound Bite(Side side, float at) => OnArm(side, at, 0.35f, new(0.027f, 0.019f, 0.014f), 0.009f, 1.5f, 0.046f);

    /// <summary>A strip torn off along the arm, down to the bone.</summary>
    public static Wound Strip(Side side, float at)
    {
        Vector3 along = SkinBones.ArmDirection(side);
        return OnArm(side, at, 0.8f, new(0.062f, 0.015f, 0.016f), 0.005f, 1.3f, 0.042f) with
        {
            Inside = (skin, place) =>
            {
                Vector3 bone = place - Around(side, 0.8f) * 0.014f;
                skin.Add(new RoundCone(bone - along * 0.050f, bone + along * 0.050f, 0.0075f, 0.0065f), MaterialId.Bone, 0.003f);
            },
        };
    }

    /// <summary>Three furrows that run slantwise over the arm.</summary>
    public static Wound Scratches(Side side, float at)
    {
        const float Turn = 0.5f,
            Length = 0.052f,
            Apart = 0.62f; // radians round the arm
        Vector3 along = SkinBones.ArmDirection(side);
        return OnArm(side, at, Turn, new(0.010f, 0.004f, 0.004f), 0, 0, 0.022f) with
        {
            Inside = (skin, place) =>
            {
                Vector3 middle = place - Around(side, Turn) * 0.034f;
                for (int claw = -1; claw <= 1; claw++)
                {
                    Vector3 End(float way) =>
                        skin.Snap(middle + Around(side, Turn + claw * Apart + way * 0.35f) * 0.034f + along * (way * Length + claw * 0.012f), 0.001f);
                    skin.Carve(new RoundCone(End(-1), End(1), 0.0052f, 0.0030f), MaterialId.Gore, 0.002f);
                }
            },
        };
    }

    /// <summary>Blistered by fire or steam.</summary>
    public static Wound Burn(Side side, float at) => OnArm(side, at, 0.2f, default, 0, 0, 0.060f) with { IsBurn = true };

    /// <summary>The back of the hand is gnawed.</summary>
    public static Wound Hand(Side side) => OnArm(side, 1.12f, 1.2f, new(0.034f, 0.024f, 0.011f), 0.008f, 0, 0.060f);

    /// <param name="turn">Radians round the arm, from its front towards its back.</param>
    private static Wound OnArm(Side side, float at, float turn, Vector3 size, float ragged, float tears, float stain) =>
        new(Vector3.Lerp(SkinBones.At(Bip.UpperArm(side)), SkinBones.At(Bip.Hand(side)), at), size, ragged, tears, stain)
        {
            Outwards = Around(side, turn),
            Limb = SkinBones.ArmDirection(side),
        };

    private static Vector3 Around(Side side, float turn) =>
        new Vector3(0.6f * SkinBones.Sign(side), 0.8f, 0) * MathF.Sin(turn) + Vector3.UnitZ * MathF.Cos(turn);
}
