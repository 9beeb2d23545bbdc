/*
 * Uploads a mesh once and then draws those of its parts that are wanted, joining neighbours into
 * one call. The constructor takes the mesh's own parts, or the cells of a wide one, and fills a
 * single chunk or, through Split, several. Both Draw methods first mark the wanted parts in
 * isShown; DrawShown then walks the runs of each chunk. Building and drawing need the window's GL
 * context, while the finaliser only queues the freeing. Handles die with their window, which
 * IsValid tells.
 */
using System.Numerics;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace SableFen.Engine;

/// <summary>A mesh's GPU buffers, split into chunks that 16-bit indices can address.</summary>
internal sealed unsafe class GpuMesh
{
    private const int MaxVertices = 65535;
    private const int Floats = 0x1406;
    private const int Bytes = 0x1401;

    /// <summary>What is narrower than this share of a pixel is left out.</summary>
    private const float LeastPixels = 0.5f;

    /// <summary>Indices. To draw so many that nobody sees takes less time than another draw call.</summary>
    private const int WidestGap = 120;

    private readonly List<Chunk> chunks = [];
    private readonly int generation = GpuResources.Generation;

    /// <summary>Of a wide mesh's cells; null for any other.</summary>
    private readonly List<Bounds>? cells;

    /// <summary>In metres; no triangle of a cell is wider.</summary>
    private readonly List<float> widths = [];

    /// <summary>
    /// Has the same index as cells and widths where the mesh has cells, otherwise that of its
    /// parts.
    /// </summary>
    private readonly bool[] isShown;

    public GpuMesh(MeshData data)
    {
        List<MeshPart> parts = data.Parts.Count > 0 ? data.Parts : [new MeshPart("", 0, data.Indices.Count)];
        List<int> order = data.Indices;
        // Parts and indices are replaced together, since the cells count into the reordered
        // indices and not into data.Indices.
        if ((data.Cells ?? MeshCells.Of(data)) is { } divided)
        {
            (cells, widths) = (divided.Bounds, divided.Widths);
            (parts, order) = (divided.Parts, divided.Indices);
        }

        isShown = new bool[parts.Count];
        if (data.Vertices.Count <= MaxVertices)
        {
            ushort[] indices = new ushort[order.Count];
            for (int i = 0; i < indices.Length; i++)
            {
                // The cast loses nothing: with at most 65535 vertices the highest index is 65534.
                indices[i] = (ushort)order[i];
            }

            chunks.Add(
                new Chunk(
                    CollectionsMarshal.AsSpan(data.Vertices),
                    indices,
                    parts.Select((part, i) => (i, part.FirstIndex, part.IndexCount)).ToArray()
                )
            );
        }
        else
        {
            Split(data, order, parts);
        }
    }

    ~GpuMesh()
    {
        // The handles are copied, so that the queued action does not hold on to this dying object.
        uint[] arrays = chunks.ConvertAll(chunk => chunk.Array).ToArray();
        uint[] buffers = chunks.SelectMany(chunk => new[] { chunk.Vertices, chunk.Indices }).ToArray();
        GpuResources.FreeLater(generation, () =>
        {
            Array.ForEach(arrays, Rlgl.UnloadVertexArray);
            Array.ForEach(buffers, Rlgl.UnloadVertexBuffer);
        });
    }

    public bool IsValid => generation == GpuResources.Generation;

    /// <summary>Draws all parts that are not hidden and, where one is given, are of this part alone. Returns the number of draw calls.</summary>
    public int Draw(uint hidden = 0, int onlyPart = -1)
    {
        for (int part = 0; part < isShown.Length; part++)
        {
            // Bit n hides part n: a value of 5 hides parts 0 and 2. Parts from 32 on have no bit
            // and stay shown; without that test the shift would wrap round, and part 32 would obey
            // bit 0.
            isShown[part] = onlyPart < 0 ? part >= 32 || (hidden & (1u << part)) == 0 : part == onlyPart;
        }

        return DrawShown();
    }

    /// <summary>Draws what the camera may see of it. Returns the number of draw calls.</summary>
    /// <param name="pixelAngle">The width of a pixel one metre away.</param>
    public int Draw(in CameraView view, in Matrix4x4 place, float pixelAngle)
    {
        for (int part = 0; part < isShown.Length; part++)
        {
            isShown[part] =
                cells == null || (view.Sees(cells[part], place) && IsWide(cells[part], widths[part], view, place, pixelAngle));
        }

        return DrawShown(cells == null ? 0 : WidestGap);
    }

    private static bool IsWide(in Bounds cell, float width, in CameraView view, in Matrix4x4 place, float pixelAngle)
    {
        // Measured to the near side of the cell's sphere, and negative with the eye inside it, so
        // that nothing is left out there. With a pixelAngle of 0.001 and 100 m, a pixel spans 0.1
        // m: a cell of width 0.08 is drawn, one of 0.04 is not.
        float nearest = Vector3.Distance(view.Eye, Vector3.Transform(cell.Centre, place)) - cell.Radius;
        return width > nearest * pixelAngle * LeastPixels;
    }

    /// <param name="gap">So many indices between two shown parts may be drawn as well.</param>
    private int DrawShown(int gap = 0)
    {
        int calls = 0;
        foreach (Chunk chunk in chunks)
        {
            int first = 0,
                count = 0;
            Rlgl.EnableVertexArray(chunk.Array);
            foreach ((int part, int start, int length) in chunk.Runs)
            {
                if (!isShown[part])
                {
                    continue;
                }

                // A part that starts within the gap joins the pending run, along with the hidden
                // indices between them. With a gap of 120, a run of 300 from index 0 takes in a
                // part at 390, but one at 450 begins a new run. This needs runs in ascending
                // order.
                if (count == 0 || start - first - count > gap)
                {
                    calls += DrawRun(first, count);
                    first = start;
                }

                count = start + length - first;
            }

            // The last run is still pending when the loop ends.
            calls += DrawRun(first, count);
        }

        Rlgl.DisableVertexArray();
        return calls;
    }

    private static int DrawRun(int first, int count)
    {
        if (count == 0)
        {
            return 0;
        }

        // Null means the index buffer that the bound vertex array remembers; first counts indices,
        // not bytes.
        Rlgl.DrawVertexArrayElements(first, count, null);
        return 1;
    }

    private void Split(MeshData data, List<int> order, List<MeshPart> parts)
    {
        // Leads from a vertex of the mesh to its place in the current chunk, or to -1 while the
        // chunk lacks it. A vertex that two chunks use is stored in both.
        int[] newIndex = new int[data.Vertices.Count];
        var vertices = new List<Vertex>();
        var indices = new List<ushort>();
        var runs = new List<(int Part, int First, int Count)>();
        Array.Fill(newIndex, -1);
        void Finish()
        {
            // The chunk uploads both lists before they are cleared, but it keeps the runs, which
            // therefore need an array of their own.
            chunks.Add(new Chunk(CollectionsMarshal.AsSpan(vertices), CollectionsMarshal.AsSpan(indices), runs.ToArray()));
            Array.Fill(newIndex, -1);
            vertices.Clear();
            indices.Clear();
            runs.Clear();
        }

        for (int part = 0; part < parts.Count; part++)
        {
            int start = indices.Count;
            for (int i = parts[part].FirstIndex; i < parts[part].FirstIndex + parts[part].IndexCount; i++)
            {
                // A chunk ends only before a triangle's first corner, so none is torn apart; this
                // relies on parts that begin at multiples of 3. At 65532 vertices three more still
                // fit, at 65533 they might not.
                if (i % 3 == 0 && vertices.Count > MaxVertices - 3)
                {
                    // The part goes on in the next chunk under the same number, so one flag
                    // governs both pieces.
                    runs.Add((part, start, indices.Count - start));
                    Finish();
                    start = 0;
                }

                int old = order[i];
                if (newIndex[old] < 0)
                {
                    newIndex[old] = vertices.Count;
                    vertices.Add(data.Vertices[old]);
                }

                indices.Add((ushort)newIndex[old]);
            }

            runs.Add((part, start, indices.Count - start));
        }

        Finish();
    }

    private sealed class Chunk
    {
        public Chunk(ReadOnlySpan<Vertex> vertices, ReadOnlySpan<ushort> indices, (int Part, int First, int Count)[] runs)
        {
            Runs = runs;
            Array = Rlgl.LoadVertexArray();
            // The vertex array records the index buffer and the attributes only while it is bound,
            // so they must all be set before it is disabled.
            Rlgl.EnableVertexArray(Array);
            fixed (Vertex* first = vertices)
            {
                Vertices = Rlgl.LoadVertexBuffer(first, vertices.Length * sizeof(Vertex), false);
            }

            fixed (ushort* first = indices)
            {
                Indices = Rlgl.LoadVertexBufferElement(first, indices.Length * sizeof(ushort), false);
            }

            // Each offset is the sum of the sizes before it and must match the layout of Vertex:
            // four bytes at 24 put the next attribute at 28. Normalised bytes reach the shader as
            // 0 to 1, those at 40 as 0 to 255.
            AddAttribute(0, 3, Floats, false, 0);
            AddAttribute(1, 3, Floats, false, 12);
            AddAttribute(2, 4, Bytes, true, 24);
            AddAttribute(3, 2, Floats, false, 28);
            AddAttribute(4, 4, Bytes, true, 36);
            AddAttribute(5, 4, Bytes, false, 40);
            AddAttribute(6, 4, Bytes, true, 44);
            Rlgl.DisableVertexArray();
        }

        public uint Array { get; }
        public uint Vertices { get; }
        public uint Indices { get; }
        public (int Part, int First, int Count)[] Runs { get; }

        private static void AddAttribute(uint location, int count, int type, bool normalized, int offset)
        {
            Rlgl.SetVertexAttribute(location, count, type, normalized, sizeof(Vertex), offset);
            Rlgl.EnableVertexAttribute(location);
        }
    }
}
