using System.Numerics;
using SableFen.Engine;

namespace SableFen.Pictures;

/// <summary>Which bone of a mesh is seen where, from the front and from the side, in the bind pose.</summary>
internal sealed class Silhouette
{
    private const int Size = 220;

    private readonly Vector3 corner;
    private readonly float scale;

    /// <summary>Bones by pixel, and -1 for the background. The side view stands above the front view.</summary>
    private readonly int[] bones = new int[2 * Size * Size];

    public Silhouette(MeshData mesh)
        : this(mesh, mesh.FindBounds()) { }

    private Silhouette(MeshData mesh, Bounds frame)
    {
        corner = frame.Min;
        scale = (Size - 1) / MathF.Max(frame.Size.X, MathF.Max(frame.Size.Y, frame.Size.Z));
        Array.Fill(bones, -1);
        for (int i = 0; i < mesh.Indices.Count; i += 3)
        {
            Vertex first = mesh.Vertices[mesh.Indices[i]];
            Vector3 a = At(first.Position),
                b = At(mesh.Vertices[mesh.Indices[i + 1]].Position),
                c = At(mesh.Vertices[mesh.Indices[i + 2]].Position);
            Fill(0, new(a.X, a.Y), new(b.X, b.Y), new(c.X, c.Y), first.Bones.X);
            Fill(Size, new(a.Z, a.Y), new(b.Z, b.Y), new(c.Z, c.Y), first.Bones.X);
        }
    }

    /// <summary>Of each limb's picture, the share that a simplified mesh still fills. What is hardly seen doesn't count.</summary>
    public IEnumerable<(int Bone, double Share)> Compare(MeshData simple)
    {
        var kept = new Silhouette(simple, new Bounds(corner, corner + new Vector3((Size - 1) / scale)));
        int seen = bones.Count(bone => bone >= 0);
        return bones
            .Index()
            .Where(pixel => pixel.Item >= 0)
            .GroupBy(pixel => pixel.Item, pixel => kept.bones[pixel.Index] >= 0 ? 1.0 : 0.0)
            .Where(limb => limb.Count() > 0.015f * seen)
            .Select(limb => (limb.Key, limb.Average()));
    }

    private Vector3 At(Vector3 position) => (position - corner) * scale;

    private void Fill(int row, Vector2 a, Vector2 b, Vector2 c, int bone)
    {
        float area = Cross(b - a, c - a);
        var from = Vector2.Max(Vector2.Min(a, Vector2.Min(b, c)), Vector2.Zero);
        var to = Vector2.Min(Vector2.Max(a, Vector2.Max(b, c)), new Vector2(Size - 1));
        for (int y = (int)MathF.Ceiling(from.Y); y <= to.Y && area != 0f; y++)
        {
            for (int x = (int)MathF.Ceiling(from.X); x <= to.X; x++)
            {
                var p = new Vector2(x, y);
                if (Cross(b - a, p - a) / area >= 0f && Cross(c - b, p - b) / area >= 0f && Cross(a - c, p - c) / area >= 0f)
                {
                    bones[(row + y) * Size + x] = bone;
                }
            }
        }
    }

    private static float Cross(Vector2 a, Vector2 b) => a.X * b.Y - a.Y * b.X;
}
