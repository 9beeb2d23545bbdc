/*
 * Builds vaults and arched walls in a Site's space by cutting half an arc into Segments straight
 * pieces, counted from the left springing over the crown to the right. AddVault repeats the arc at
 * every bay and stretches faces between the ribs. AddArch uses it once as a ring, with piers
 * beside it and wall above. The two share no state.
 */
using System.Numerics;

namespace SableFen.Art.Places;

/// <summary>Barrel vaults and walls with round arches.</summary>
internal static class Vaulting
{
    private const int Segments = 14;

    /// <summary>The inside of a vault along z, with a rib at every bay. Every other bay may have a skylight at the crown.</summary>
    public static void AddVault(
        Site site,
        float halfWidth,
        float springing,
        float rise,
        int bays,
        float bay,
        Vector3 brick,
        Vector3 ribs,
        Vector3? skylight = null
    )
    {
        // Piece 0 starts at -halfWidth and point 7 is the crown, at springing + rise. The arc is
        // an ellipse unless rise equals halfWidth.
        Vector3 Point(int i, float z) => new(-MathF.Cos(i * MathF.PI / Segments) * halfWidth, springing + MathF.Sin(i * MathF.PI / Segments) * rise, z);
        // One more rib than bays, so the far end is closed by a rib too; that last round adds no
        // faces.
        for (int b = 0; b <= bays; b++)
        {
            for (int i = 0; i < Segments; i++)
            {
                Vector3 from = Point(i, b * bay),
                    to = Point(i + 1, b * bay);
                site.Bar(Surface.Painted, from, to, 0.4f, ribs, 0.7f);
                if (b == bays)
                {
                    continue;
                }

                // Picks the four pieces about the crown, 5 to 8: for i = 5 the value is |11 - 14|
                // = 3, for i = 4 it is 5. The bay plays no part, so with a skylight colour all
                // bays are glazed.
                bool isGlazed = skylight != null && Math.Abs(i * 2 + 1 - Segments) <= 3;
                site.Face(
                    isGlazed ? Surface.LitGlass : Surface.Brick,
                    from,
                    Vector3.UnitZ * bay,
                    to - from,
                    isGlazed ? skylight!.Value * (0.7f + (b * 3 + i) % 4 * 0.1f) : brick
                );
                for (float z = 0f; isGlazed && z < bay; z += bay / 4f)
                {
                    site.Bar(Surface.Painted, from + Vector3.UnitZ * z, to + Vector3.UnitZ * z, 0.1f, ribs * 0.5f);
                }

                if (isGlazed)
                {
                    site.Bar(Surface.Painted, to, to + Vector3.UnitZ * bay, 0.14f, ribs * 0.5f);
                }
            }
        }
    }

    /// <summary>A piece of wall that faces -z, with one arch in its middle, at the origin. Its piers are tiled to the springing.</summary>
    public static void AddArch(
        Site site,
        float width,
        float top,
        float radius,
        float springing,
        Vector3 wall,
        Vector3 ring,
        Surface piers = Surface.Tiles,
        Vector3? pierTint = null
    )
    {
        const float Thick = 0.6f;
        foreach (float side in (ReadOnlySpan<float>)[-1f, 1f])
        {
            (float, float) x = (side * radius, side * width / 2f);
            site.Box(piers, x, (0f, springing), (0f, Thick), pierTint ?? wall);
            // Reaches 0.28 into the opening and 0.12 before the wall, marking where the arch
            // begins.
            site.Box(Surface.Concrete, (side * (radius - 0.28f), side * width / 2f), (springing - 0.1f, springing + 0.1f), (-0.12f, Thick), ring);
            site.Box(Surface.Brick, x, (springing, top), (0f, Thick), wall);
            site.Collider(x, (0f, top), (0f, Thick));
        }

        Vector3 Point(int i) => new(-MathF.Cos(i * MathF.PI / Segments) * radius, springing + MathF.Sin(i * MathF.PI / Segments) * radius, Thick / 2f);
        for (int i = 0; i < Segments; i++)
        {
            Vector3 from = Point(i),
                to = Point(i + 1);
            float low = (from.Y + to.Y) / 2f;
            // The ring is 0.14 deeper than the wall and centred in it, so it stands out 0.07 on
            // both faces.
            site.Bar(Surface.Concrete, from, to, Thick + 0.14f, ring * (i % 2 == 0 ? 1f : 0.8f), 0.3f + radius * 0.1f);
            // Fills the wall above each piece with an upright strip that starts at the mean height
            // of its ends. The strips' stepped lower edges lie along the ring, which covers them.
            // The top must be above springing + radius.
            site.Face(Surface.Brick, new(from.X, low, 0f), Vector3.UnitX * (to.X - from.X), Vector3.UnitY * (top - low), wall);
        }

        // Spans only the wall above the crown, so the passage below stays open; the piers have
        // colliders of their own.
        site.Collider((-radius, radius), (springing + radius, top), (0f, Thick));
    }
}
