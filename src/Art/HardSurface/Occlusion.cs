/*
 * Marks the voxels that a model's triangles pass through, then estimates how open a spot is by
 * marching rays from it until they meet a marked voxel. The constructor sizes the grid and fills
 * it; afterwards Openness only reads it. Both go through IndexOf, in model units.
 */
using System.Numerics;
using SableFen.Engine;

namespace SableFen.Art.HardSurface;

/// <summary>Ambient occlusion by short rays through a voxel grid of a model's surface.</summary>
internal sealed class Occlusion
{
    private const float Cell = 1.5f;
    private const int Rays = 20,
        Steps = 16;

    /// <summary>A Fibonacci spiral over the hemisphere about +z, weighted by the cosine.</summary>
    private static readonly Vector3[] Directions =
    [
        .. Enumerable
            .Range(0, Rays)
            .Select(i =>
            {
                // The square root spreads points evenly over a disc, which weights directions by
                // the cosine. The factor 0.95 keeps rays off the horizon: z stays above 0.34.
                float spread = MathF.Sqrt((i + 0.5f) / Rays) * 0.95f;
                return new Vector3(spread * MathF.Cos(i * 2.39996f), spread * MathF.Sin(i * 2.39996f), MathF.Sqrt(1 - spread * spread));
            }),
    ];

    private readonly System.Collections.BitArray filled;
    private readonly Vector3 origin;
    private readonly int width,
        height,
        depth;

    public Occlusion(Part model)
    {
        Bounds bounds = model.Bounds;
        origin = bounds.Min - new Vector3(Cell);
        // Leaves a margin of a cell around the model, so that Fill never gets index -1. A size of
        // 10 gives 9 cells, and its far side falls in cell 7.
        Vector3 size = bounds.Size / Cell + new Vector3(3);
        width = (int)size.X;
        height = (int)size.Y;
        depth = (int)size.Z;
        filled = new System.Collections.BitArray(width * height * depth);
        foreach (Face face in model.Faces)
        {
            for (int i = 2; i < face.Vertices.Length; i++)
            {
                Fill(face.Vertices[0].Position, face.Vertices[i - 1].Position, face.Vertices[i].Position);
            }
        }
    }

    /// <summary>1 in the open, towards 0 in a crevice.</summary>
    public float Openness(FaceVertex vertex)
    {
        Vector3 n = vertex.Normal;
        // The helper axis changes near z, where the cross product would vanish.
        Vector3 u = Vector3.Normalize(Vector3.Cross(n, MathF.Abs(n.Z) < 0.9f ? Vector3.UnitZ : Vector3.UnitX)),
            v = Vector3.Cross(n, u);

        // Rays start clear of the voxels that the surface itself fills.
        Vector3 start = vertex.Position + n * (Cell * (MathF.Abs(n.X) + MathF.Abs(n.Y) + MathF.Abs(n.Z)));
        float blocked = 0;
        foreach (Vector3 direction in Directions)
        {
            Vector3 step = (u * direction.X + v * direction.Y + n * direction.Z) * Cell;
            for (int i = 1; i <= Steps; i++)
            {
                if (IndexOf(start + step * i) is >= 0 and int index && filled[index])
                {
                    // Near hits count more: 0.9625 at the first step, 0.4 at the sixteenth, 24
                    // units away.
                    blocked += 1 - 0.6f * i / Steps;
                    break;
                }
            }
        }

        return 1 - blocked / Rays;
    }

    private void Fill(Vector3 a, Vector3 b, Vector3 c)
    {
        const float Spacing = Cell * 0.7f;
        // Keeps samples less than a cell apart: a side of 10 gets 10 rows. Adding 1 also prevents
        // division by zero on degenerate triangles.
        int rows = 1 + (int)(MathF.Max(Vector3.Distance(a, b), Vector3.Distance(a, c)) / Spacing);
        for (int row = 0; row <= rows; row++)
        {
            Vector3 from = Vector3.Lerp(a, b, (float)row / rows),
                to = Vector3.Lerp(a, c, (float)row / rows);
            int points = 1 + (int)(Vector3.Distance(from, to) / Spacing);
            for (int i = 0; i <= points; i++)
            {
                filled[IndexOf(Vector3.Lerp(from, to, (float)i / points))] = true;
            }
        }
    }

    private int IndexOf(Vector3 point)
    {
        Vector3 p = (point - origin) / Cell;
        // The range is checked before the casts, as truncation would turn -0.5 into cell 0.
        return p.X < 0 || p.Y < 0 || p.Z < 0 || p.X >= width || p.Y >= height || p.Z >= depth ? -1 : ((int)p.Z * height + (int)p.Y) * width + (int)p.X;
    }
}
