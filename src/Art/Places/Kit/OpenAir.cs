using System.Numerics;
using SableFen.Engine;

namespace SableFen.Art.Places;

/// <summary>
/// Where a camera can fly around the posts of a place: far enough from everything that is drawn, which colliders do not tell. A grid with
/// one bit for each cell, cached on disk.
/// </summary>
public sealed class OpenAir
{
    /// <summary>Metres across a cell, around the lens that stay free, and from the ground to the lowest cells.</summary>
    private const float Cell = 0.25f,
        Clearance = 0.3f,
        Lowest = 0.5f;

    /// <summary>Cells to each side of a post, and upwards.</summary>
    private const int Reach = 64,
        Across = 2 * Reach,
        High = 28,
        Count = Across * Across * High;

    private readonly Vector3[] corners;
    private readonly byte[] taken;

    public OpenAir(PlacePlan plan)
    {
        corners = [.. plan.Posts.Select(CornerOf)];
        taken = RecipeCache.Get($"place/{plan.Name}-air", () => Bake(plan));
    }

    /// <summary>False as well for points too far from any post.</summary>
    public bool IsFree(Vector3 point)
    {
        for (int i = 0; i < corners.Length; i++)
        {
            Vector3 cell = (point - corners[i]) / Cell;
            if (Vector3.GreaterThanOrEqualAll(cell, Vector3.Zero) && Vector3.LessThanAll(cell, new Vector3(Across, High, Across)))
            {
                int bit = i * Count + IndexOf((int)cell.X, (int)cell.Y, (int)cell.Z);
                return (taken[bit / 8] & (1 << (bit % 8))) == 0;
            }
        }

        return false;
    }

    private static Vector3 CornerOf(Post post) => post.Position + new Vector3(-Reach * Cell, Lowest, -Reach * Cell);

    private static int IndexOf(int x, int y, int z) => (y * Across + z) * Across + x;

    private static byte[] Bake(PlacePlan plan)
    {
        MeshData[] meshes = PlaceObjects.AllFaces(plan);
        return [.. plan.Posts.AsParallel().AsOrdered().SelectMany(post => Mark(meshes, CornerOf(post)))];
    }

    private static byte[] Mark(MeshData[] meshes, Vector3 corner)
    {
        const float Half = Cell / 2f + Clearance;
        byte[] bits = new byte[Count / 8];
        var most = new Vector3(Across - 1, High - 1, Across - 1);
        foreach (MeshData mesh in meshes)
        {
            for (int i = 0; i < mesh.Indices.Count; i += 3)
            {
                Vector3 a = mesh.Vertices[mesh.Indices[i]].Position - corner,
                    b = mesh.Vertices[mesh.Indices[i + 1]].Position - corner,
                    c = mesh.Vertices[mesh.Indices[i + 2]].Position - corner,
                    low = Vector3.Max((Vector3.Min(a, Vector3.Min(b, c)) - new Vector3(Clearance)) / Cell, Vector3.Zero),
                    high = Vector3.Min((Vector3.Max(a, Vector3.Max(b, c)) + new Vector3(Clearance)) / Cell, most);
                for (int y = (int)low.Y; y <= high.Y; y++)
                {
                    for (int z = (int)low.Z; z <= high.Z; z++)
                    {
                        for (int x = (int)low.X; x <= high.X; x++)
                        {
                            int bit = IndexOf(x, y, z);
                            Vector3 middle = new Vector3(x + 0.5f, y + 0.5f, z + 0.5f) * Cell;
                            if ((bits[bit / 8] & (1 << (bit % 8))) == 0 && Touches(a - middle, b - middle, c - middle, Half))
                            {
                                bits[bit / 8] |= (byte)(1 << (bit % 8));
                            }
                        }
                    }
                }
            }
        }

        return bits;
    }

    /// <summary>Separating axis test of a triangle against a cube around the origin. Their bounds overlap already.</summary>
    private static bool Touches(Vector3 a, Vector3 b, Vector3 c, float half)
    {
        ReadOnlySpan<Vector3> edges = [b - a, c - b, a - c];
        if (IsApart(Vector3.Cross(edges[0], edges[1])))
        {
            return false;
        }

        foreach (Vector3 edge in edges)
        {
            if (IsApart(new(0f, -edge.Z, edge.Y)) || IsApart(new(edge.Z, 0f, -edge.X)) || IsApart(new(-edge.Y, edge.X, 0f)))
            {
                return false;
            }
        }

        return true;

        bool IsApart(Vector3 axis)
        {
            float one = Vector3.Dot(a, axis),
                two = Vector3.Dot(b, axis),
                three = Vector3.Dot(c, axis),
                reach = half * Vector3.Dot(Vector3.Abs(axis), Vector3.One);
            return MathF.Min(one, MathF.Min(two, three)) > reach || MathF.Max(one, MathF.Max(two, three)) < -reach;
        }
    }
}
