using System.Numerics;
using SableFen.Engine;

namespace SableFen.Art.Places;

/// <summary>Collects flat faces that share one texture. The texture lies on them in world size, so neighbours fit.</summary>
public sealed class QuadBatch(float repeatsPerMetre)
{
    /// <summary>Light is kept in the corners, so large faces are cut into pieces of about this size.</summary>
    public float Piece { get; init; } = 0.95f;

    public MeshData Mesh { get; } = new();

    /// <summary>Something was put into it, whether it is kept or not.</summary>
    public bool IsUsed { get; private set; }

    /// <summary>Off while only the solids of a place are wanted.</summary>
    public bool IsOn { get; init; } = true;

    /// <summary>A rectangle, with right and up as one sees them who stands in front of it.</summary>
    /// <param name="openLow">How much sky light reaches the lower edge; corners and recesses get less.</param>
    public void AddFace(Vector3 corner, Vector3 right, Vector3 up, Vector3 tint, float openLow = 1f, float openHigh = 1f)
    {
        IsUsed = true;
        if (!IsOn)
        {
            return;
        }

        Vector3 normal = Vector3.Normalize(Vector3.Cross(up, right));
        Vector3 u = Vector3.Normalize(right) * repeatsPerMetre, v = Vector3.Normalize(up) * repeatsPerMetre;
        int columns = Pieces(right), rows = Pieces(up), first = Mesh.Vertices.Count;
        for (int row = 0; row <= rows; row++)
        {
            float high = (float)row / rows;
            FourBytes color = FourBytes.Of(tint.X, tint.Y, tint.Z, openLow + (openHigh - openLow) * high);
            for (int column = 0; column <= columns; column++)
            {
                Vector3 place = corner + right * ((float)column / columns) + up * high;
                Mesh.Vertices.Add(new Vertex
                {
                    Position = place, Normal = normal, Tint = color, TexCoord = new Vector2(Vector3.Dot(place, u), -Vector3.Dot(place, v)),
                    Paint = new FourBytes(0, 0, 0, 255),
                });
            }
        }

        for (int row = 0; row < rows; row++)
        {
            for (int column = 0; column < columns; column++)
            {
                int low = first + row * (columns + 1) + column, above = low + columns + 1;
                Mesh.AddQuad(low, above, above + 1, low + 1);
            }
        }
    }

    /// <summary>Listed clockwise, as one sees it from outside: left, right, top.</summary>
    public void AddTriangle(Vector3 left, Vector3 right, Vector3 top, Vector3 tint)
    {
        IsUsed = true;
        if (!IsOn)
        {
            return;
        }

        Vector3 normal = Vector3.Normalize(Vector3.Cross(top - left, right - left)), across = Vector3.Normalize(right - left) * repeatsPerMetre;
        int first = Mesh.Vertices.Count;
        foreach (Vector3 place in (ReadOnlySpan<Vector3>)[left, top, right])
        {
            Mesh.Vertices.Add(new Vertex
            {
                Position = place, Normal = normal, Tint = FourBytes.Of(tint.X, tint.Y, tint.Z, 1f),
                TexCoord = new Vector2(Vector3.Dot(place, across), -place.Y * repeatsPerMetre), Paint = new FourBytes(0, 0, 0, 255),
            });
        }

        Mesh.AddTriangle(first, first + 1, first + 2);
    }

    /// <summary>A level floor from one corner to the other, with holes left open.</summary>
    public void AddFloor(Vector2 low, Vector2 high, float height, Vector3 tint, params ReadOnlySpan<Pit> pits)
    {
        foreach (Pit pit in pits)
        {
            Vector2 from = Vector2.Max(pit.Low, low), to = Vector2.Min(pit.High, high);
            if (to.X - from.X > 0.01f && to.Y - from.Y > 0.01f)
            {
                AddFloor(low, high with { Y = from.Y }, height, tint, pits);
                AddFloor(low with { Y = to.Y }, high, height, tint, pits);
                AddFloor(low with { Y = from.Y }, new Vector2(from.X, to.Y), height, tint, pits);
                AddFloor(new Vector2(to.X, from.Y), high with { Y = to.Y }, height, tint, pits);
                return;
            }
        }

        if (high.X - low.X > 0.005f && high.Y - low.Y > 0.005f)
        {
            AddFace(
                new Vector3(low.X, height, low.Y), new Vector3(high.X - low.X, 0f, 0f), new Vector3(0f, 0f, high.Y - low.Y), tint);
        }
    }

    /// <summary>A box whose size is given along its own axes.</summary>
    public void AddBox(Vector3 centre, Vector3 size, Vector3 tint, Quaternion? turn = null, float open = 1f)
    {
        Quaternion rotation = turn ?? Quaternion.Identity;
        Vector3 x = Vector3.Transform(Vector3.UnitX, rotation) * size.X;
        Vector3 y = Vector3.Transform(Vector3.UnitY, rotation) * size.Y;
        Vector3 z = Vector3.Transform(Vector3.UnitZ, rotation) * size.Z;
        Vector3 low = centre - (x + y + z) / 2f;
        AddFace(low, x, y, tint, open, open);
        AddFace(low + x + z, -x, y, tint, open, open);
        AddFace(low + x, z, y, tint, open, open);
        AddFace(low + z, -z, y, tint, open, open);
        AddFace(low + y, x, z, tint, open, open);
        AddFace(low + x, -x, z, tint, open * 0.6f, open * 0.6f);
    }

    /// <summary>A square bar from one point to another: beams, rails, cables.</summary>
    public void AddBar(Vector3 from, Vector3 to, float thickness, Vector3 tint, float height = 0f)
    {
        Vector3 way = to - from;
        float flat = MathF.Sqrt(way.X * way.X + way.Z * way.Z);
        Quaternion turn = Quaternion.CreateFromAxisAngle(Vector3.UnitY, MathF.Atan2(way.X, way.Z))
            * Quaternion.CreateFromAxisAngle(Vector3.UnitX, -MathF.Atan2(way.Y, flat));
        AddBox((from + to) / 2f, new Vector3(thickness, height > 0f ? height : thickness, way.Length()), tint, turn);
    }

    private int Pieces(Vector3 edge) => Math.Max(1, (int)MathF.Ceiling(edge.Length() / Piece - 0.25f));
}

/// <summary>A hole in a floor, in metres along x and z.</summary>
public readonly record struct Pit(Vector2 Low, Vector2 High)
{
    public static Pit Around(Vector2 centre, float width, float depth) =>
        new(centre - new Vector2(width, depth) / 2f, centre + new Vector2(width, depth) / 2f);
}
