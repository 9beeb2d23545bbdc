using System.Numerics;

namespace SableFen.Engine;

/// <summary>The contact shadow of one part of what lies on the ground.</summary>
/// <param name="Along">The level direction of the first radius.</param>
/// <param name="Density">The negative logarithm of the light that it leaves in its middle.</param>
internal readonly record struct LyingEllipse(Vector3 Centre, Vector2 Along, Vector2 Radii, float Density)
{
    /// <summary>Metres between two grounds that don't share a shadow.</summary>
    private const float OtherFloor = 0.5f;

    /// <summary>How much of it falls on a place, as the shader has it.</summary>
    public float At(Vector3 place)
    {
        Vector2 offset = new(place.X - Centre.X, place.Z - Centre.Z);
        float reach = MathF.Max(Radii.X, Radii.Y);
        if (offset.LengthSquared() >= reach * reach || MathF.Abs(place.Y - Centre.Y) > OtherFloor)
        {
            return 0f;
        }

        Vector2 own = new(Vector2.Dot(offset, Along), Along.X * offset.Y - Along.Y * offset.X);
        float inside = MathF.Max(0f, 1f - (own / Radii).Length());
        return inside * inside * (3f - 2f * inside);
    }
}
