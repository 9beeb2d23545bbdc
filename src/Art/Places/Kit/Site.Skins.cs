using System.Numerics;

namespace SableFen.Art.Places;

internal readonly partial record struct Site
{
    /// <summary>A bent sheet through a net of points, seen from both sides: roofs, hulls, domes.</summary>
    /// <param name="tint">By row, for planks and ribs.</param>
    public void Skin(Surface surface, int rows, int columns, Func<int, int, Vector3> point, Func<int, Vector3> tint)
    {
        QuadBatch batch = Kit[surface];
        void Add(Vector3 left, Vector3 right, Vector3 top, Vector3 own)
        {
            // Where the net runs together to a point, triangles have no area and no normal.
            if (Vector3.Cross(right - left, top - left).LengthSquared() > 1e-8f)
            {
                batch.AddTriangle(left, right, top, own);
                batch.AddTriangle(right, left, top, own * 0.55f);
            }
        }

        for (int row = 0; row < rows; row++)
        {
            for (int column = 0; column < columns; column++)
            {
                Vector3 low = At(point(row, column)),
                    next = At(point(row, column + 1)),
                    above = At(point(row + 1, column)),
                    beyond = At(point(row + 1, column + 1)),
                    own = tint(row);
                Add(low, next, beyond, own);
                Add(low, beyond, above, own);
            }
        }
    }

    /// <summary>A round roof that narrows by a curve, with a rib at every corner.</summary>
    public void Dome(Surface surface, Vector3 centre, float radius, float rise, int sides, Vector3 tint, Vector3 ribs)
    {
        const int Rings = 4;
        Vector3 Point(int ring, int side)
        {
            (float up, float inwards) = MathF.SinCos(ring * MathF.PI / 2f / Rings);
            (float sin, float cos) = MathF.SinCos((side + 0.5f) * MathF.Tau / sides);
            return centre + new Vector3(-sin * inwards * radius, up * rise, cos * inwards * radius);
        }

        Skin(surface, Rings, sides, Point, _ => tint);
        for (int side = 0; side < sides; side++)
        {
            for (int ring = 0; ring < Rings; ring++)
            {
                Bar(Surface.Painted, Point(ring, side), Point(ring + 1, side), radius * 0.05f, ribs);
            }
        }
    }

    /// <summary>A roof bent over x, whose ridge runs along z.</summary>
    public void BarrelRoof(Surface surface, float half, float eaves, float rise, (float From, float To) z, Vector3 tint)
    {
        const int Strips = 8;
        Vector3 Point(int end, int strip)
        {
            (float sin, float cos) = MathF.SinCos(strip * MathF.PI / Strips);
            return new Vector3(-cos * half, eaves + sin * rise, end == 0 ? z.From : z.To);
        }

        Skin(surface, 1, Strips, Point, _ => tint);
        foreach (int end in (ReadOnlySpan<int>)[0, 1])
        {
            for (int strip = 0; strip < Strips; strip++)
            {
                Vector3 one = Point(end, strip),
                    other = Point(end, strip + 1);
                Kit[surface].AddTriangle(At(one), At(other), At(0f, eaves, one.Z), tint * 0.8f);
                Kit[surface].AddTriangle(At(other), At(one), At(0f, eaves, one.Z), tint * 0.8f);
            }
        }
    }
}
