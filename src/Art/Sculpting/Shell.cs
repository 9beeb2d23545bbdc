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

    /// <summary>The edge is darkened over this share of the outermost cells. That outline lifts the sheet off what is beneath.</summary>
    private const float Border = 0.3f;

    private readonly MaterialId materialId;
    private readonly Vector3[,] points;

    /// <param name="surface">The point at u (along the columns) and v (along the rows), both from 0 to 1. Asked at once.</param>
    public Shell(MaterialId materialId, int columns, int rows, Func<float, float, Vector3> surface)
    {
        this.materialId = materialId;
        points = new Vector3[columns + 3, rows + 3];
        for (int column = 0; column < columns + 3; column++)
        for (int row = 0; row < rows + 3; row++)
        {
            points[column, row] = surface(Parameter(column, columns), Parameter(row, rows));
        }
    }

    /// <summary>Multiplies the painter's colour.</summary>
    public float Shade { get; init; } = 1;

    public float EdgeShade { get; init; } = 0.55f;

    /// <summary>A band along a curve.</summary>
    /// <param name="halfWidth">From the curve to the band's edge, at each share of the way.</param>
    public static Shell Strip(MaterialId materialId, int segments, Func<float, Vector3> curve, Func<float, Vector3> halfWidth, float shade = 1) =>
        new(materialId, 1, segments, (u, v) => curve(v) + halfWidth(v) * (u * 2 - 1)) { Shade = shade, EdgeShade = 0.7f };

    public MeshData Build(Func<SurfacePoint, Paint> painter)
    {
        var mesh = new MeshData();
        AddSide(mesh, painter, 1);
        AddSide(mesh, painter, -1);
        return mesh;
    }

    private static float Parameter(int index, int cells) =>
        index == 0 ? 0
        : index == cells + 2 ? 1
        : Math.Clamp(index - 1, Border, cells - Border) / cells;

    private void AddSide(MeshData mesh, Func<SurfacePoint, Paint> painter, float side)
    {
        int columns = points.GetLength(0),
            rows = points.GetLength(1),
            first = mesh.Vertices.Count;
        for (int column = 0; column < columns; column++)
        for (int row = 0; row < rows; row++)
        {
            bool isEdge = column == 0 || row == 0 || column == columns - 1 || row == rows - 1;
            Vector3 normal = NormalAt(Math.Clamp(column, 1, columns - 2), Math.Clamp(row, 1, rows - 2)) * side;
            var point = new SurfacePoint(points[column, row] + normal * (isEdge ? 0 : HalfThickness), normal, materialId, 1, 0);
            Paint paint = painter(point);
            mesh.Vertices.Add((paint with { Color = paint.Color * Shade * (isEdge ? EdgeShade : 1) }).ToVertex(point));
            if (column > 0 && row > 0)
            {
                int here = first + column * rows + row,
                    left = here - rows;
                mesh.AddQuad(left - 1, side > 0 ? here - 1 : left, here, side > 0 ? left : here - 1);
            }
        }
    }

    private Vector3 NormalAt(int column, int row)
    {
        Vector3 cross = Vector3.Cross(points[column + 1, row] - points[column - 1, row], points[column, row + 1] - points[column, row - 1]);
        return cross.LengthSquared() > 1e-20f ? Vector3.Normalize(cross) : Vector3.UnitY;
    }
}
