using System.Numerics;

namespace SableFen.Engine;

/// <summary>
/// Divides a mesh as wide as a street into cells of the ground plan, so that only those in view are drawn. They follow
/// each other on a Z-order curve: neighbours share a draw call. Narrow triangles come last, in cells of their own, which are
/// left out where they are narrower than a pixel. No cell holds triangles of two parts.
/// </summary>
internal sealed class MeshCells
{
    private const float CellSize = 10f,
        LeastSize = 30f;

    /// <summary>The parts of a mesh take turns within a block of four by four cells: whether all are drawn or one, few calls do.</summary>
    private const int BlockBits = 4;

    /// <summary>Metres, for the triangles of each kind.</summary>
    private static readonly float[] widths = [float.MaxValue, 0.08f, 0.04f, 0.02f];

    private MeshCells(MeshData data)
    {
        int count = data.Indices.Count / 3;
        ulong[] codes = new ulong[count];
        int[] order = new int[count];
        int[] owners = new int[count],
            kinds = new int[count];
        foreach ((int part, MeshPart own) in data.Parts.Index())
        {
            owners.AsSpan(own.FirstIndex / 3, own.IndexCount / 3).Fill(part);
        }

        Vector3 low = data.FindBounds().Min;
        for (int i = 0; i < count; i++)
        {
            Vector3 middle = (Corner(i, 0) + Corner(i, 1) + Corner(i, 2)) / 3f - low;
            ulong cell = Interleave((uint)(middle.X / CellSize)) | (Interleave((uint)(middle.Z / CellSize)) << 1);
            kinds[i] = KindOf(Corner(i, 0), Corner(i, 1), Corner(i, 2));
            codes[i] =
                ((ulong)kinds[i] << 48)
                | (cell >> BlockBits << 16)
                | ((ulong)owners[i] << BlockBits)
                | (cell & ((1u << BlockBits) - 1));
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
                Widths.Add(widths[kinds[order[i]]]);
                Owners.Add(owners[order[i]]);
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

    public List<int> Indices { get; } = [];

    public List<MeshPart> Parts { get; } = [];

    public List<Bounds> Bounds { get; } = [];

    /// <summary>No triangle of a cell is wider.</summary>
    public List<float> Widths { get; } = [];

    /// <summary>The mesh's part that each cell belongs to.</summary>
    public List<int> Owners { get; } = [];

    /// <summary>Null for a mesh that is small.</summary>
    public static MeshCells? Of(MeshData data)
    {
        Vector3 size = data.FindBounds().Size;
        return MathF.Max(size.X, size.Z) < LeastSize ? null : new MeshCells(data);
    }

    private static int KindOf(Vector3 a, Vector3 b, Vector3 c)
    {
        float longest = MathF.Max(Vector3.Distance(a, b), MathF.Max(Vector3.Distance(b, c), Vector3.Distance(c, a))),
            width = Vector3.Cross(b - a, c - a).Length() / MathF.Max(longest, 1e-6f);
        return Array.FindLastIndex(widths, least => width < least);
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
