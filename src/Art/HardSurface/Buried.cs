using System.Numerics;
using System.Runtime.InteropServices;
using SableFen.Engine;

namespace SableFen.Art.HardSurface;

/// <summary>Leaves out what nobody can see of parts that overlap: the triangles that lie inside another solid.</summary>
internal sealed class Buried
{
    /// <summary>Model units from a surface, so that a solid does not count as inside itself.</summary>
    private const float Clearance = 0.3f;

    /// <summary>Model units between the points at which a triangle is looked at.</summary>
    private const float Spacing = 4f;

    /// <summary>Model units: the side of a cell.</summary>
    private const float Cell = 6f;

    /// <summary>For each axis, the faces that a ray along it may meet, by the cell in which it runs.</summary>
    private readonly Dictionary<(int U, int V), List<Face>>[] cells =
    [
        [],
        [],
        [],
    ];
    private readonly MeshData mesh;
    private readonly float unit;

    private Buried(MeshData mesh, Part model, float unit)
    {
        (this.mesh, this.unit) = (mesh, unit);
        for (int axis = 0; axis < 3; axis++)
        {
            foreach (Face face in model.Faces)
            {
                (int u, int v) low = CellOf(face.Bounds.Min, axis),
                    high = CellOf(face.Bounds.Max, axis);
                for (int u = low.u; u <= high.u; u++)
                for (int v = low.v; v <= high.v; v++)
                {
                    (CollectionsMarshal.GetValueRefOrAddDefault(cells[axis], (u, v), out _) ??= []).Add(face);
                }
            }
        }
    }

    /// <param name="model">What the mesh was baked from.</param>
    /// <param name="unit">Metres in one of the model's units.</param>
    public static MeshData Remove(MeshData mesh, Part model, float unit) => new Buried(mesh, model, unit).Remove();

    private MeshData Remove()
    {
        bool[] isInside = new bool[mesh.Vertices.Count];
        ArtWorkers.For(0, isInside.Length, i => isInside[i] = IsInside(mesh.Vertices[i].Position, mesh.Vertices[i].Normal));
        int[] newIndex = new int[isInside.Length];
        Array.Fill(newIndex, -1);
        var seen = new MeshData();
        for (int i = 0; i < mesh.Indices.Count; i += 3)
        {
            (int a, int b, int c) = (mesh.Indices[i], mesh.Indices[i + 1], mesh.Indices[i + 2]);
            if (isInside[a] && isInside[b] && isInside[c] && IsInside(mesh.Vertices[a], mesh.Vertices[b], mesh.Vertices[c]))
            {
                continue;
            }

            foreach (int old in (ReadOnlySpan<int>)[a, b, c])
            {
                if (newIndex[old] < 0)
                {
                    newIndex[old] = seen.Vertices.Count;
                    seen.Vertices.Add(mesh.Vertices[old]);
                }

                seen.Indices.Add(newIndex[old]);
            }
        }

        return seen;
    }

    private static (int U, int V) CellOf(Vector3 place, int axis) =>
        ((int)MathF.Floor(place[(axis + 1) % 3] / Cell), (int)MathF.Floor(place[(axis + 2) % 3] / Cell));

    private bool IsInside(in Vertex a, in Vertex b, in Vertex c)
    {
        (Vector3 ab, Vector3 ac) = (b.Position - a.Position, c.Position - a.Position);
        float longest = MathF.Sqrt(MathF.Max((ac - ab).LengthSquared(), MathF.Max(ab.LengthSquared(), ac.LengthSquared())));
        int steps = 3 + (int)(longest / unit / Spacing);
        Vector3 normal = Vector3.Normalize(a.Normal + b.Normal + c.Normal);
        for (int i = 0; i <= steps; i++)
        {
            for (int j = i == 0 ? 1 : 0; j <= steps - i; j++)
            {
                if (!IsInside(a.Position + (ab * i + ac * j) / steps, normal))
                {
                    return false;
                }
            }
        }

        return true;
    }

    /// <summary>Along each axis, a ray must leave more solids than it enters: one alone may slip through an edge, or the open end of a thread.</summary>
    private bool IsInside(Vector3 place, Vector3 normal)
    {
        Vector3 origin = place / unit + normal * Clearance;
        return Leaves(origin, 0) && Leaves(origin, 1) && Leaves(origin, 2);
    }

    private bool Leaves(Vector3 origin, int axis)
    {
        (int u, int v) = ((axis + 1) % 3, (axis + 2) % 3);
        Vector3 direction = default;
        direction[axis] = 1;
        int solids = 0;
        foreach (Face face in cells[axis].GetValueOrDefault(CellOf(origin, axis)) ?? [])
        {
            Bounds bounds = face.Bounds;
            if (
                bounds.Max[axis] >= origin[axis]
                && bounds.Min[u] <= origin[u]
                && bounds.Max[u] >= origin[u]
                && bounds.Min[v] <= origin[v]
                && bounds.Max[v] >= origin[v]
            )
            {
                solids += face.Crossing(origin, direction);
            }
        }

        return solids > 0;
    }
}
