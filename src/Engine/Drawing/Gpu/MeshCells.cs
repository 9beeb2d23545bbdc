using System.Numerics;

namespace SableFen.Engine;

/// <summary>
/// Divides a mesh as wide as a street into cells of the ground plan, so that only those in view are drawn. They follow
/// each other on a Z-order curve: neighbours share a draw call. Narrow triangles come last, in cells of their own, which are
/// left out where they are narrower than a pixel.
/// </summary>
internal sealed class MeshCells
{
    private const float CellSize = 10f,
        LeastSize = 30f;

    /// <summary>The upper bits of a code, above those of the cell.</summary>
    private const int WidthBits = 30;

    /// <summary>Metres, for the triangles of each kind.</summary>
    private static readonly float[] widths = [float.MaxValue, 0.08f, 0.04f, 0.02f];

    private MeshCells(MeshData data)
    {
        int count = data.Indices.Count / 3;
        uint[] codes = new uint[count];
        int[] order = new int[count];
        Vector3 low = data.FindBounds().Min;
        for (int i = 0; i < count; i++)
        {
            Vector3 middle = (Corner(i, 0) + Corner(i, 1) + Corner(i, 2)) / 3f - low;
            codes[i] =
                Interleave((uint)(middle.X / CellSize))
                | (Interleave((uint)(middle.Z / CellSize)) << 1)
                | (KindOf(Corner(i, 0), Corner(i, 1), Corner(i, 2)) << WidthBits);
            order[i] = i;
        }

        // The order within a cell stays, and with it the locality of the vertices.
        Array.Sort(order, (a, b) => codes[a] != codes[b] ? codes[a].CompareTo(codes[b]) : a.CompareTo(b));
        Indices.EnsureCapacity(data.Indices.Count);
        for (int i = 0; i < count; i++)
        {
            if (i == 0 || codes[order[i]] != codes[order[i - 1]])
            {
                Parts.Add(new MeshPart("", Indices.Count, 0));
                Bounds.Add(Engine.Bounds.Empty);
                Widths.Add(widths[codes[order[i]] >> WidthBits]);
            }

            Parts[^1] = Parts[^1] with { IndexCount = Parts[^1].IndexCount + 3 };
            for (int corner = 0; corner < 3; corner++)
            {
                Indices.Add(data.Indices[order[i] * 3 + corner]);
                Bounds[^1] = Bounds[^1].With(Corner(order[i], corner));
            }
        }

        Vector3 Corner(int triangle, int corner) => data.Vertices[data.Indices[triangle * 3 + corner]].Position;
    }

    public List<int> Indices { get; private set; } = [];

    public List<MeshPart> Parts { get; } = [];

    public List<Bounds> Bounds { get; } = [];

    /// <summary>No triangle of a cell is wider.</summary>
    public List<float> Widths { get; } = [];

    /// <summary>Null for a mesh that is small, or that has parts of its own.</summary>
    public static MeshCells? Of(MeshData data)
    {
        Vector3 size = data.Parts.Count == 0 ? data.FindBounds().Size : default;
        return MathF.Max(size.X, size.Z) < LeastSize ? null : new MeshCells(data);
    }

    /// <summary>With fewer triangles, but as large as before.</summary>
    /// <param name="indices">Of those that are left, in the same order.</param>
    public MeshCells Keep(bool[] triangles, List<int> indices)
    {
        int first = 0;
        for (int i = 0; i < Parts.Count; i++)
        {
            int count = triangles.AsSpan(Parts[i].FirstIndex / 3, Parts[i].IndexCount / 3).Count(true) * 3;
            Parts[i] = new MeshPart("", first, count);
            first += count;
        }

        Indices = indices;
        return this;
    }

    private static uint KindOf(Vector3 a, Vector3 b, Vector3 c)
    {
        float longest = MathF.Max(Vector3.Distance(a, b), MathF.Max(Vector3.Distance(b, c), Vector3.Distance(c, a))),
            width = Vector3.Cross(b - a, c - a).Length() / MathF.Max(longest, 1e-6f);
        return (uint)Array.FindLastIndex(widths, least => width < least);
    }

    /// <summary>Leaves room for another number's bits between its own.</summary>
    private static uint Interleave(uint value)
    {
        value = (value | (value << 8)) & 0x00FF00FF;
        value = (value | (value << 4)) & 0x0F0F0F0F;
        value = (value | (value << 2)) & 0x33333333;
        return (value | (value << 1)) & 0x55555555;
    }
}
