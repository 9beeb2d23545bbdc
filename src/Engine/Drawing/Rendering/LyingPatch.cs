using System.Numerics;

namespace SableFen.Engine;

/// <summary>The contact shadow of one part of what lies on the ground: a rectangle with soft edges and round corners.</summary>
/// <param name="Along">The level direction of the first radius.</param>
/// <param name="Core">The share of each radius to which it is fully dark. An ellipse has none.</param>
/// <param name="Density">The negative logarithm of the light that it leaves in its middle.</param>
internal readonly record struct LyingPatch(Vector3 Centre, Vector2 Along, Vector2 Radii, Vector2 Core, float Density)
{
    /// <summary>Metres between two grounds that don't share a shadow.</summary>
    private const float OtherFloor = 0.5f;

    /// <summary>How much of it falls on a place, as the shader has it.</summary>
    public float At(Vector3 place)
    {
        Vector2 offset = new(place.X - Centre.X, place.Z - Centre.Z);
        if (offset.LengthSquared() >= Radii.LengthSquared() || MathF.Abs(place.Y - Centre.Y) > OtherFloor)
        {
            return 0f;
        }

        Vector2 own = Vector2.Abs(new Vector2(Vector2.Dot(offset, Along), Along.X * offset.Y - Along.Y * offset.X)) / Radii;
        float inside = MathF.Max(0f, 1f - (Vector2.Max(own - Core, Vector2.Zero) / (Vector2.One - Core)).Length());
        return inside * inside * (3f - 2f * inside);
    }
}
