using System.Numerics;
using SableFen.Engine;

namespace SableFen.Game.Battle.Pvp;

/// <summary>The figure turns to where it aims, and two layers of its animator bend it up and down.</summary>
public sealed partial class BattlePlayer
{
    /// <summary>Degrees of aim at which a layer shows in full.</summary>
    public const float kLimitUp = 21f,
        kLimitDown = 24f;

    public const string AimUp = "AimUp",
        AimDown = "AimDown";

    /// <summary>Degrees over and under the horizon.</summary>
    public float blendUpAngle,
        blendDownAngle;

    private float upWeight,
        downWeight;

    public void UpdateAnimToCamDir()
    {
        Vector3 there = controller is { } player
            ? player.mainCamera.Object.Forward
            : (shootTarget?.position ?? position + Object.Forward) - position;
        Vector3 dirR = Normalized(there),
            dir = Normalized(dirR with { Y = 0f });
        if (dir != Vector3.Zero)
        {
            quat = Angles.LookRotation(dir);
        }

        CalculateBlendingAngle(dir, dirR);
    }

    public void CalculateBlendingAngle(Vector3 dir, Vector3 dirR)
    {
        float angle = Degrees(dir, dirR);
        blendUpAngle = dirR.Y > 0f ? angle : 0f;
        blendDownAngle = dirR.Y < 0f ? angle : 0f;
    }

    private void LowerAim() => blendUpAngle = blendDownAngle = 0f;

    private void BendFigure()
    {
        float share = Eased(0.2f);
        upWeight += (Math.Clamp(blendUpAngle / kLimitUp, 0f, 1f) - upWeight) * share;
        downWeight += (Math.Clamp(blendDownAngle / kLimitDown, 0f, 1f) - downWeight) * share;
        anim.SetLayerWeight(AimUp, upWeight);
        anim.SetLayerWeight(AimDown, downWeight);
    }

    /// <summary>What a fraction for each of 60 frames a second comes to in this one.</summary>
    private static float Eased(float share) => 1f - MathF.Pow(1f - share, Clock.Delta * 60f);

    private static Vector3 Normalized(Vector3 direction) =>
        direction.LengthSquared() < 1e-10f ? Vector3.Zero : Vector3.Normalize(direction);

    /// <summary>0 when either has no length.</summary>
    private static float Degrees(Vector3 a, Vector3 b)
    {
        float length = a.Length() * b.Length();
        return length < 1e-7f ? 0f : MathF.Acos(Math.Clamp(Vector3.Dot(a, b) / length, -1f, 1f)) * 180f / MathF.PI;
    }
}
