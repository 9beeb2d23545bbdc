using System.Numerics;
using SableFen.Engine;

namespace SableFen.Art.Places;

/// <summary>Collects flat faces that share one texture. The texture lies on them in world size, so neighbours fit.</summary>
public sealed class QuadBatch(float repeatsPerMetre)
{
    /// <summary>Light is baked per vertex, so large faces are subdivided into cells of about this size, in metres.</summary>
    public float CellSize { get; init; } = 0.95f;

    /// <summary>Metres across one board of its texture; 0 for what has no grain.</summary>
    public float Board { get; init; }

    public MeshData Mesh { get; } = new();

    /// <summary>Its bars that are thin enough to fall between pixels at a distance.</summary>
    public List<Wire> Wires { get; } = [];

    /// <summary>Where its faces are, also while it is off. Only kept for glass.</summary>
    public List<Glazing>? Panes { get; init; }

    /// <summary>Its larger faces, kept while it is off. Those of nets are not, unless <see cref="AddOutline"/> tells where one lies.</summary>
    public List<Glazing> Faces { get; } = [];

    /// <summary>Something was added, even if no geometry was generated.</summary>
    public bool IsUsed { get; private set; }

    /// <summary>Off while only the solids of a place are wanted.</summary>
    public bool IsOn { get; init; } = true;

    /// <summary>A rectangle, with right and up as one sees them who stands in front of it.</summary>
    /// <param name="openLow">How much sky light reaches the lower edge; corners and recesses get less.</param>
    /// <param name="highTint">What the tint changes to towards the upper edge.</param>
    public void AddFace(Vector3 origin, Vector3 right, Vector3 up, Vector3 tint, float openLow = 1f, float openHigh = 1f, Vector3? highTint = null)
    {
        IsUsed = true;
        Panes?.Add(new Glazing(origin, right, up));
        if (!IsOn)
        {
            Keep(new Glazing(origin, right, up));
            return;
        }

        Vector3 normal = Vector3.Normalize(Vector3.Cross(up, right));
        (Vector3 u, Vector3 v, float shift) = Lay(origin, right, up);
        // Thin bars need no fine light along them.
        bool isThin = MathF.Min(right.LengthSquared(), up.LengthSquared()) < 0.12f;
        int columns = Subdivisions(right, isThin),
            rows = Subdivisions(up, isThin),
            first = Mesh.Vertices.Count;
        for (int row = 0; row <= rows; row++)
        {
            float high = (float)row / rows;
            Vector3 own = Vector3.Lerp(tint, highTint ?? tint, high);
            Byte4 color = Byte4.Of(own.X, own.Y, own.Z, openLow + (openHigh - openLow) * high);
            for (int column = 0; column <= columns; column++)
            {
                Vector3 position = origin + right * ((float)column / columns) + up * high;
                Mesh.Vertices.Add(
                    new Vertex
                    {
                        Position = position,
                        Normal = normal,
                        Tint = color,
                        TexCoord = new Vector2(Vector3.Dot(position, u), shift - Vector3.Dot(position, v)),
                        Paint = new Byte4(0, 0, 0, 255),
                    }
                );
            }
        }

        Mesh.AddGrid(first, rows, columns);
    }

    public void AddOutline(Glazing face)
    {
        if (!IsOn)
        {
            Keep(face);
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

        Vector3 normal = Vector3.Normalize(Vector3.Cross(top - left, right - left)),
            across = Vector3.Normalize(right - left) * repeatsPerMetre;
        int first = Mesh.Vertices.Count;
        foreach (Vector3 position in (ReadOnlySpan<Vector3>)[left, top, right])
        {
            Mesh.Vertices.Add(
                new Vertex
                {
                    Position = position,
                    Normal = normal,
                    Tint = Byte4.Of(tint.X, tint.Y, tint.Z, 1f),
                    TexCoord = new Vector2(Vector3.Dot(position, across), -position.Y * repeatsPerMetre),
                    Paint = new Byte4(0, 0, 0, 255),
                }
            );
        }

        Mesh.AddTriangle(first, first + 1, first + 2);
    }

    /// <summary>A three-sided stalk that ends in a point, with the normals of a round one. For slender materials.</summary>
    public void AddSpike(Vector3 root, Vector3 tip, float radius, Vector3 tint)
    {
        const int Sides = 3;
        IsUsed = true;
        if (!IsOn)
        {
            return;
        }

        Vector3 axis = Vector3.Normalize(tip - root),
            across = Vector3.Normalize(Vector3.Cross(axis, Vector3.UnitX)),
            other = Vector3.Cross(axis, across);
        int first = Mesh.Vertices.Count;
        for (int side = 0; side < Sides; side++)
        {
            (float sin, float cos) = MathF.SinCos(side * MathF.Tau / Sides);
            Vector3 outwards = across * cos + other * sin;
            foreach (Vector3 position in (ReadOnlySpan<Vector3>)[root + outwards * radius, tip])
            {
                Mesh.Vertices.Add(
                    new Vertex
                    {
                        Position = position,
                        Normal = outwards,
                        Tint = Byte4.Of(tint.X, tint.Y, tint.Z, 1f),
                        TexCoord = new Vector2(Vector3.Dot(root, Vector3.One), -position.Y) * repeatsPerMetre,
                        Paint = new Byte4(0, 0, 0, 255),
                    }
                );
            }

            int low = first + side * 2,
                next = first + (side + 1) % Sides * 2;
            Mesh.AddQuad(low, next, next + 1, low + 1);
        }
    }

    /// <summary>A level floor from one corner to the other, with holes left open. All floors share one grid, so light crosses their seams.</summary>
    public void AddFloor(Vector2 low, Vector2 high, float height, Vector3 tint, params ReadOnlySpan<Pit> pits)
    {
        IsUsed = true;
        if (!IsOn)
        {
            Keep(new Glazing(new Vector3(low.X, height, low.Y), Vector3.UnitX * (high.X - low.X), Vector3.UnitZ * (high.Y - low.Y)));
            return;
        }

        List<float> xs = Cuts(low.X, high.X, pits, pit => (pit.Low.X, pit.High.X)),
            zs = Cuts(low.Y, high.Y, pits, pit => (pit.Low.Y, pit.High.Y));
        int first = Mesh.Vertices.Count;
        foreach (float z in zs)
        {
            foreach (float x in xs)
            {
                Mesh.Vertices.Add(
                    new Vertex
                    {
                        Position = new Vector3(x, height, z),
                        Normal = Vector3.UnitY,
                        Tint = Byte4.Of(tint.X, tint.Y, tint.Z, 1f),
                        TexCoord = new Vector2(x, -z) * repeatsPerMetre,
                        Paint = new Byte4(0, 0, 0, 255),
                    }
                );
            }
        }

        for (int row = 0; row + 1 < zs.Count; row++)
        {
            for (int column = 0; column + 1 < xs.Count; column++)
            {
                var middle = new Vector2(xs[column] + xs[column + 1], zs[row] + zs[row + 1]);
                if (!IsOpen(middle / 2f, pits))
                {
                    int near = first + row * xs.Count + column,
                        far = near + xs.Count;
                    Mesh.AddQuad(near, far, far + 1, near + 1);
                }
            }
        }
    }

    /// <summary>How the texture lies on a face. What is about as narrow as a board is one: its grain runs along it, and no gap does.</summary>
    private (Vector3 U, Vector3 V, float Shift) Lay(Vector3 origin, Vector3 right, Vector3 up)
    {
        const float Widest = 1.5f,
            Clear = 0.96f; // of a board, between its gaps
        Vector3 u = Vector3.Normalize(right) * repeatsPerMetre,
            v = Vector3.Normalize(up) * repeatsPerMetre;
        float width = right.Length(),
            height = up.Length(),
            across = MathF.Min(width, height);
        if (across >= Board * Widest)
        {
            return (u, v, 0f);
        }

        if (width < height)
        {
            (u, v) = (v, -u);
        }

        v *= MathF.Min(1f, Board * Clear / across);
        float board = Board * repeatsPerMetre,
            middle = -Vector3.Dot(origin + (right + up) / 2f, v);
        return (u, v, (MathF.Floor(middle / board) + 0.5f) * board - middle);
    }

    private void Keep(Glazing face)
    {
        const float Least = 0.06f; // No bullet hole fits on less.
        if (MathF.Min(face.Right.LengthSquared(), face.Up.LengthSquared()) > Least * Least)
        {
            Faces.Add(face);
        }
    }

    private static bool IsOpen(Vector2 position, ReadOnlySpan<Pit> pits)
    {
        foreach (Pit pit in pits)
        {
            if (position.X > pit.Low.X && position.X < pit.High.X && position.Y > pit.Low.Y && position.Y < pit.High.Y)
            {
                return true;
            }
        }

        return false;
    }

    private List<float> Cuts(float from, float to, ReadOnlySpan<Pit> pits, Func<Pit, (float, float)> edgesOf)
    {
        var cuts = new SortedSet<float> { from, to };
        for (float at = MathF.Ceiling(from / CellSize) * CellSize; at < to; at += CellSize)
        {
            cuts.Add(at);
        }

        foreach (Pit pit in pits)
        {
            (float low, float high) = edgesOf(pit);
            cuts.Add(Math.Clamp(low, from, to));
            cuts.Add(Math.Clamp(high, from, to));
        }

        return [.. cuts];
    }

    /// <summary>A box whose size is given along its own axes.</summary>
    public void AddBox(Vector3 centre, Vector3 size, Vector3 tint, Quaternion? turn = null, float open = 1f, Vector3? highTint = null)
    {
        Quaternion rotation = turn ?? Quaternion.Identity;
        Vector3 x = Vector3.Transform(Vector3.UnitX, rotation) * size.X;
        Vector3 y = Vector3.Transform(Vector3.UnitY, rotation) * size.Y;
        Vector3 z = Vector3.Transform(Vector3.UnitZ, rotation) * size.Z;
        Vector3 low = centre - (x + y + z) / 2f;
        AddFace(low, x, y, tint, open, open, highTint);
        AddFace(low + x + z, -x, y, tint, open, open, highTint);
        AddFace(low + x, z, y, tint, open, open, highTint);
        AddFace(low + z, -z, y, tint, open, open, highTint);
        AddFace(low + y, x, z, highTint ?? tint, open, open);
        AddFace(low + x, -x, z, tint, open * 0.6f, open * 0.6f);
    }

    /// <summary>A box whose ends are hidden, those of its longest side: the frame of a crate.</summary>
    public void AddBeam(Vector3 centre, Vector3 size, Vector3 tint, Quaternion rotation)
    {
        Vector3 x = Vector3.Transform(Vector3.UnitX, rotation) * size.X,
            y = Vector3.Transform(Vector3.UnitY, rotation) * size.Y,
            z = Vector3.Transform(Vector3.UnitZ, rotation) * size.Z,
            low = centre - (x + y + z) / 2f;
        float longest = MathF.Max(size.X, MathF.Max(size.Y, size.Z));
        if (size.Z < longest)
        {
            AddFace(low, x, y, tint);
            AddFace(low + x + z, -x, y, tint);
        }

        if (size.X < longest)
        {
            AddFace(low + x, z, y, tint);
            AddFace(low + z, -z, y, tint);
        }

        if (size.Y < longest)
        {
            AddFace(low + y, x, z, tint);
            AddFace(low + x, -x, z, tint, 0.6f, 0.6f);
        }
    }

    /// <summary>A piece of trim on a wall, which hides its back. Nobody looks down on it, unless told otherwise.</summary>
    public void AddTrim(Vector3 centre, Vector3 size, Vector3 tint, Quaternion rotation, float open = 1f, TrimSides sides = TrimSides.AllButOver)
    {
        Vector3 x = Vector3.Transform(Vector3.UnitX, rotation) * size.X,
            y = Vector3.Transform(Vector3.UnitY, rotation) * size.Y;
        Vector3 z = Vector3.Transform(Vector3.UnitZ, rotation) * size.Z,
            low = centre - (x + y + z) / 2f;
        AddFace(low, x, y, tint, open, open);
        if (sides.HasFlag(TrimSides.Right))
        {
            AddFace(low + x, z, y, tint, open, open);
        }

        if (sides.HasFlag(TrimSides.Left))
        {
            AddFace(low + z, -z, y, tint, open, open);
        }

        if (sides.HasFlag(TrimSides.Under))
        {
            AddFace(low + x, -x, z, tint, open * 0.6f, open * 0.6f);
        }

        if (sides.HasFlag(TrimSides.Over))
        {
            AddFace(low + y, x, z, tint, open, open);
        }
    }

    /// <summary>A sheet of paper on the ground, of which only the upper side is ever seen.</summary>
    public void AddSheet(Vector3 centre, Vector2 size, Vector3 tint, Quaternion rotation)
    {
        Vector3 x = Vector3.Transform(Vector3.UnitX, rotation) * size.X,
            z = Vector3.Transform(Vector3.UnitZ, rotation) * size.Y;
        AddFace(centre - (x + z) / 2f, x, z, tint);
    }

    /// <summary>
    /// A bent sheet through a net of points, with smooth normals. Columns run to the right and rows upwards, as one sees them who stands in
    /// front of it.
    /// </summary>
    public void AddNet(int rows, int columns, Func<int, int, Vector3> point, Vector3 tint)
    {
        IsUsed = true;
        if (!IsOn)
        {
            return;
        }

        Vector3 right = Vector3.Normalize(point(0, columns) - point(0, 0)) * repeatsPerMetre,
            up = Vector3.Normalize(point(rows, columns / 2) - point(0, columns / 2)) * repeatsPerMetre;
        int first = Mesh.Vertices.Count;
        for (int row = 0; row <= rows; row++)
        {
            for (int column = 0; column <= columns; column++)
            {
                Vector3 position = point(row, column),
                    across = point(row, Math.Min(column + 1, columns)) - point(row, Math.Max(column - 1, 0)),
                    upwards = point(Math.Min(row + 1, rows), column) - point(Math.Max(row - 1, 0), column);
                Mesh.Vertices.Add(
                    new Vertex
                    {
                        Position = position,
                        Normal = Vector3.Normalize(Vector3.Cross(upwards, across)),
                        Tint = Byte4.Of(tint.X, tint.Y, tint.Z, 1f),
                        TexCoord = new Vector2(Vector3.Dot(position, right), -Vector3.Dot(position, up)),
                        Paint = new Byte4(0, 0, 0, 255),
                    }
                );
            }
        }

        Mesh.AddGrid(first, rows, columns);
    }

    /// <summary>A strip over the seam of a roof, along a line of points: two slopes that meet in a ridge. Its underside lies in the roof.</summary>
    public void AddSeam(ReadOnlySpan<Vector3> line, float thickness, Vector3 tint)
    {
        Vector3[] points = line.ToArray();
        for (int i = 1; i < points.Length; i++)
        {
            AddWire(points[i - 1], points[i], thickness, tint);
        }

        Vector3 aside = Vector3.Normalize(Vector3.Cross(Vector3.UnitY, points[^1] - points[0])) * (thickness / 2f);
        AddNet(points.Length - 1, 2, (row, column) => points[row] + (column == 1 ? Vector3.UnitY * (thickness / 2f) : aside * (column - 1)), tint);
    }

    /// <summary>A square bar from one point to another: beams, rails, cables.</summary>
    public void AddBar(Vector3 from, Vector3 to, float thickness, Vector3 tint, float height = 0f)
    {
        AddWire(from, to, MathF.Max(thickness, height), tint);
        Vector3 direction = to - from;
        float flat = MathF.Sqrt(direction.X * direction.X + direction.Z * direction.Z);
        Quaternion rotation =
            Quaternion.CreateFromAxisAngle(Vector3.UnitY, MathF.Atan2(direction.X, direction.Z))
            * Quaternion.CreateFromAxisAngle(Vector3.UnitX, -MathF.Atan2(direction.Y, flat));
        Vector3 x = Vector3.Transform(Vector3.UnitX, rotation) * thickness,
            y = Vector3.Transform(Vector3.UnitY, rotation) * (height > 0f ? height : thickness);
        Vector3 low = from - (x + y) / 2f;
        AddFace(low + x, direction, y, tint);
        AddFace(low + direction, -direction, y, tint);
        AddFace(low + y, x, direction, tint);
        AddFace(low + x, -x, direction, tint, 0.6f, 0.6f);
    }

    /// <summary>An upright beam. Its grain runs up it; that of a bar or a box would run across two of its sides.</summary>
    public void AddPost(Vector3 foot, float height, float thickness, Vector3 tint)
    {
        Vector3 up = Vector3.UnitY * height,
            x = Vector3.UnitX * thickness,
            z = Vector3.UnitZ * thickness,
            low = foot - (x + z) / 2f;
        AddFace(low + x, up, -x, tint);
        AddFace(low + z, up, x, tint);
        AddFace(low, up, z, tint);
        AddFace(low + x + z, up, -z, tint);
    }

    private void AddWire(Vector3 from, Vector3 to, float thickness, Vector3 tint)
    {
        const float ThickestWire = 0.08f;
        if (thickness <= ThickestWire)
        {
            Wires.Add(new Wire(from, to, thickness, Color.Of(tint * 0.8f)));
        }
    }

    private int Subdivisions(Vector3 edge, bool isThin) => Math.Max(1, (int)MathF.Ceiling(edge.Length() / (isThin ? CellSize * 3f : CellSize) - 0.25f));
}

/// <summary>A hole in a floor, in metres along x and z.</summary>
public readonly record struct Pit(Vector2 Low, Vector2 High)
{
    public static Pit Around(Vector2 centre, float width, float depth) => new(centre - new Vector2(width, depth) / 2f, centre + new Vector2(width, depth) / 2f);

    /// <summary>Whether the hole is nearer to a place than this, along x and along z.</summary>
    public bool IsWithin(Vector3 place, float reach) =>
        place.X > Low.X - reach && place.X < High.X + reach && place.Z > Low.Y - reach && place.Z < High.Y + reach;
}
