using System.Numerics;

namespace SableFen.Art.Places;

/// <summary>Round things as prisms: towers, pillars, lanterns, rolls of canvas stood on end.</summary>
internal static class Drum
{
    /// <param name="foot">The middle of its base.</param>
    /// <param name="highTint">What the tint changes to towards its top.</param>
    public static void Add(QuadBatch batch, Vector3 foot, float radius, float height, Vector3 tint, int sides = 8, Vector3? highTint = null)
    {
        Vector3 up = Vector3.UnitY * height;
        for (int side = 0; side < sides; side++)
        {
            Vector3 left = Rim(foot, radius, side + 1, sides),
                right = Rim(foot, radius, side, sides);
            batch.AddFace(left, right - left, up, tint, highTint: highTint);
            batch.AddTriangle(left + up, right + up, foot + up, highTint ?? tint);
            batch.AddTriangle(right, left, foot, tint * 0.7f);
        }
    }

    /// <summary>A cone on its base; with a height below 0 it hangs.</summary>
    public static void AddCone(QuadBatch batch, Vector3 foot, float radius, float height, Vector3 tint, int sides = 8)
    {
        for (int side = 0; side < sides; side++)
        {
            Vector3 left = Rim(foot, radius, side + 1, sides),
                right = Rim(foot, radius, side, sides);
            batch.AddTriangle(height > 0f ? left : right, height > 0f ? right : left, foot + Vector3.UnitY * height, tint);
        }
    }

    private static Vector3 Rim(Vector3 middle, float radius, int corner, int sides)
    {
        (float sin, float cos) = MathF.SinCos(MathF.Tau * corner / sides);
        return middle + new Vector3(sin, 0f, cos) * radius;
    }
}
