using System.Numerics;
using SableFen.Engine;

namespace SableFen.Art.Sculpting;

/// <summary>
/// A thin two-sided sheet with a crisp edge, which a distance field cannot give at any affordable cell size:
/// collars, hems, torn flaps, strips of hair, membranes. It is painted like a sculpture.
/// </summary>
public sealed class Shell
{
    private const float HalfThickness = 0.0014f;

    /// <summary>
    /// A dark seam just inside the edge lifts the sheet off what is beneath; these are its middle and its end, as shares of a
    /// cell. The edge itself keeps its colour, because it is all that a coarse LOD retains.
    /// </summary>
    private const float SeamMiddle = 0.07f,
        SeamEnd = 0.3f;

    private readonly MaterialId materialId;
    private readonly Vector3[,] points;
    private readonly bool isPrint,
        isStrand,
        isRound;

    /// <param name="surface">The point at u (along the columns) and v (along the rows), both from 0 to 1. Asked at once.</param>
    /// <param name="isRound">Its first column is its last: a skirt has no seam that could open.</param>
    public Shell(MaterialId materialId, int columns, int rows, Func<float, float, Vector3> surface, bool isRound = false)
    {
        this.materialId = materialId;
        this.isRound = isRound;
        points = new Vector3[isRound ? columns : columns + 5, rows + 5];
        for (int column = 0; column < points.GetLength(0); column++)
        for (int row = 0; row < rows + 5; row++)
        {
            points[column, row] = surface(isRound ? (float)column / columns : Parameter(column, columns), Parameter(row, rows));
        }
    }

    private Shell(MaterialId materialId, Vector3[,] points, bool isStrand)
    {
        this.materialId = materialId;
        this.points = points;
        this.isStrand = isStrand;
        isPrint = !isStrand;
        IsOneSided = isPrint;
    }

    /// <summary>Multiplies the painter's colour.</summary>
    public float Shade { get; init; } = 1;

    public float SeamShade { get; init; } = 0.55f;

    /// <summary>
    /// The share of the light that gets to the inner side of what goes round a body, such as skirts and cuffs. Seen from outside,
    /// its columns run to the left and its rows downwards. The shadow map is too coarse to keep the moon out of there.
    /// </summary>
    public float InnerLight { get; init; } = 1;

    private bool IsOneSided { get; init; }

    /// <summary>Of hair, at u and v: see <see cref="Paint.Thinness"/>.</summary>
    public Func<float, float, float>? Thinness { get; init; }

    /// <summary>A band along a curve.</summary>
    /// <param name="halfWidth">From the curve to the band's edge, at each share of the way.</param>
    public static Shell Strip(MaterialId materialId, int segments, Func<float, Vector3> curve, Func<float, Vector3> halfWidth, float shade = 1) =>
        new(materialId, 1, segments, (u, v) => curve(v) + halfWidth(v) * (u * 2 - 1)) { Shade = shade, SeamShade = 0.7f };

    /// <summary>A band without a seam, thicker in its middle: one of many that lie side by side. It takes a quarter of the triangles.</summary>
    /// <param name="isOneSided">It lies on something.</param>
    public static Shell Strand(
        MaterialId materialId,
        int segments,
        Func<float, Vector3> curve,
        Func<float, Vector3> halfWidth,
        float shade,
        Func<float, float, float>? thinness = null,
        bool isOneSided = false
    ) =>
        new(materialId, Grid(2, segments, (u, v) => curve(v) + halfWidth(v) * (u * 2 - 1)), isStrand: true)
        {
            Shade = shade,
            Thinness = thinness,
            IsOneSided = isOneSided,
        };

    /// <summary>
    /// Seen from the front alone, and without a seam. It is nearly all outline, which LODs keep: they would tear the same
    /// thing apart if it were sculpted.
    /// </summary>
    public static Shell Print(MaterialId materialId, int columns, int rows, Func<float, float, Vector3> surface) =>
        new(materialId, Grid(columns, rows, surface), isStrand: false);

    public MeshData Build(Func<SurfacePoint, Paint> painter)
    {
        var mesh = new MeshData();
        AddSide(mesh, painter, 1);
        if (!IsOneSided)
        {
            AddSide(mesh, painter, -1);
        }

        return mesh;
    }

    private static Vector3[,] Grid(int columns, int rows, Func<float, float, Vector3> surface)
    {
        var points = new Vector3[columns + 1, rows + 1];
        for (int column = 0; column <= columns; column++)
        for (int row = 0; row <= rows; row++)
        {
            points[column, row] = surface((float)column / columns, (float)row / rows);
        }

        return points;
    }

    private static float Parameter(int index, int cells) =>
        index == 0 ? 0
        : index == 1 ? SeamMiddle / cells
        : index == cells + 3 ? 1 - SeamMiddle / cells
        : index == cells + 4 ? 1
        : Math.Clamp(index - 2, SeamEnd, cells - SeamEnd) / cells;

    private void AddSide(MeshData mesh, Func<SurfacePoint, Paint> painter, float side)
    {
        int columns = points.GetLength(0),
            rows = points.GetLength(1),
            first = mesh.Vertices.Count,
            rim = isPrint || isStrand ? 0 : 1;
        float light = side > 0 ? InnerLight : 1;
        for (int column = 0; column < columns; column++)
        for (int row = 0; row < rows; row++)
        {
            int aside = isRound ? int.MaxValue : Math.Min(column, columns - 1 - column),
                ring = isPrint ? int.MaxValue : Math.Min(aside, Math.Min(row, rows - 1 - row));
            Vector3 normal = NormalAt(isRound ? column : Math.Clamp(column, rim, columns - 1 - rim), Math.Clamp(row, rim, rows - 1 - rim)) * side;
            var point = new SurfacePoint(points[column, row] + normal * (ring == 0 ? 0 : HalfThickness), normal, materialId, light, 0);
            Paint paint = painter(point);
            Paint shaded = paint with
            {
                Color = paint.Color * Shade * MathF.Sqrt(light) * (ring == 1 && !isStrand ? SeamShade : 1),
                Blood = paint.Blood * light, // It stays bright in the dark, and would line sleeves with red.
                Thinness = Thinness?.Invoke((float)column / (columns - 1), (float)row / (rows - 1)) ?? 0,
            };
            // A strand that stands off is lit through: its other side would be black against the sky.
            mesh.Vertices.Add(shaded.ToVertex(isStrand ? point with { Normal = normal * side } : point));
            if ((column > 0 || isRound) && row > 0)
            {
                int here = first + column * rows + row,
                    left = first + (column + columns - 1) % columns * rows + row;
                mesh.AddQuad(left - 1, side > 0 ? here - 1 : left, here, side > 0 ? left : here - 1);
            }
        }
    }

    private Vector3 NormalAt(int column, int row)
    {
        int last = points.GetLength(0) - 1,
            left = column > 0 ? column - 1
            : isRound ? last
            : 0,
            right = column < last ? column + 1
            : isRound ? 0
            : last,
            before = Math.Max(row - 1, 0),
            after = Math.Min(row + 1, points.GetLength(1) - 1);
        Vector3 cross = Vector3.Cross(points[right, row] - points[left, row], points[column, after] - points[column, before]);
        return cross.LengthSquared() > 1e-20f ? Vector3.Normalize(cross) : Vector3.UnitY;
    }
}
