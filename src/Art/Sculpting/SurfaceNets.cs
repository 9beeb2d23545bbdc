/*
 * Turns a solid into a mesh in passes whose order matters. Build first samples distances block by
 * block in parallel, then places vertices in parallel; cells at a block's border read samples of
 * the neighbouring blocks, so all sampling must be done by then. Numbering the vertices and
 * joining them into quads run on one thread, because both write to the shared mesh, and a quad may
 * need vertex numbers from several blocks. In the parallel passes each task writes only to its own
 * block, but the solid and the painter are called from several threads at once.
 */
using System.Numerics;
using SableFen.Engine;

namespace SableFen.Art.Sculpting;

/// <summary>
/// Meshes a signed distance field with surface nets: every grid cell that the surface passes through gets one vertex,
/// and every cell edge that crosses the surface gets one quad between its four cells. Only blocks of cells near the surface keep their
/// samples: a giant's whole grid takes 80 MB, and several are sculpted at a time.
/// </summary>
public sealed class SurfaceNets
{
    /// <summary>
    /// A power of two, so that shifts and masks can split a grid coordinate: 10 lies in block 10
    /// &gt;&gt; 3 = 1, at place 10 &amp; 7 = 2.
    /// </summary>
    private const int BlockBits = 3;
    private const int BlockSize = 1 << BlockBits;
    private const int InBlock = BlockSize - 1;
    private const int Half = BlockSize / 2;

    private readonly IDistanceField solid;
    private readonly Vector3 origin;
    private readonly float cell;
    private readonly int width,
        height,
        depth;
    private readonly int blocksAcross,
        blocksUp;
    private readonly List<Block> blocks;
    private readonly Func<SurfacePoint, Paint> painter;
    private readonly MeshData mesh = new();

    private SurfaceNets(IDistanceField solid, Bounds bounds, float cell, Func<SurfacePoint, Paint> painter)
    {
        this.solid = solid;
        this.cell = cell;
        this.painter = painter;
        origin = bounds.Min;
        Vector3 size = (bounds.Max - bounds.Min) / cell;
        // These count samples, which are one more than the cells along an axis. The cast rounds
        // down, so a side of 10.4 cells gets 12 samples and 11 cells, enough to cover it.
        width = (int)size.X + 2;
        height = (int)size.Y + 2;
        depth = (int)size.Z + 2;
        blocksAcross = (width + BlockSize - 1) / BlockSize;
        blocksUp = (height + BlockSize - 1) / BlockSize;
        blocks = FindBlocks();
    }

    public static MeshData Build(IDistanceField solid, Bounds bounds, float cell, Func<SurfacePoint, Paint> painter)
    {
        var nets = new SurfaceNets(solid, bounds, cell, painter);
        Parallel.ForEach(nets.blocks, nets.SampleBlock);
        List<Block> surface = nets.blocks.Where(block => block.Solid is not null).ToList();
        Parallel.ForEach(surface, nets.PlaceVertices);
        nets.CollectVertices(surface);
        surface.ForEach(nets.ConnectQuads);
        return nets.mesh;
    }

    /// <summary>
    /// BlockAt computes list positions from this order, so x must run fastest, then y, then z.
    /// </summary>
    private List<Block> FindBlocks()
    {
        var all = new List<Block>();
        for (int z = 0; z < depth; z += BlockSize)
        for (int y = 0; y < height; y += BlockSize)
        for (int x = 0; x < width; x += BlockSize)
        {
            all.Add(new Block(x, y, z));
        }

        return all;
    }

    /// <summary>Most blocks are far from the surface: one look at their centre settles them.</summary>
    private void SampleBlock(Block block)
    {
        Vector3 centre = At(block.X + BlockSize / 2f, block.Y + BlockSize / 2f, block.Z + BlockSize / 2f);
        // A block's corners lie 4 * √3 = 6.93 cells from its centre, so a radius of 7.2 cells
        // reaches them. The test for far adds a margin to that.
        float radius = cell * BlockSize * 0.9f;
        float middle = solid.Distance(centre, out _);
        bool far = MathF.Abs(middle) > radius * 1.4f + 0.02f;
        block.Middle = middle;
        if (far)
        {
            return;
        }

        block.Solid = solid.Near(centre, radius);
        block.Distances = new float[BlockSize * BlockSize * BlockSize];

        // A second, closer look at each eighth of the block settles half of what is left.
        for (int part = 0; part < 8; part++)
        {
            SampleOctant(block, block.X + (part & 1) * Half, block.Y + ((part >> 1) & 1) * Half, block.Z + (part >> 2) * Half);
        }
    }

    /// <summary>
    /// Repeats the test of SampleBlock at half the size: corners are 3.46 cells from the centre,
    /// and 3.6 are allowed for before the margin. A far octant stores its middle distance for every
    /// sample, which keeps the sign right where the distance is only rough. The loops stop at the
    /// end of the grid.
    /// </summary>
    private void SampleOctant(Block block, int left, int low, int front)
    {
        Vector3 centre = At(left + Half / 2f, low + Half / 2f, front + Half / 2f);
        float middle = block.Solid!.Distance(centre, out _);
        bool far = MathF.Abs(middle) > cell * Half * 0.9f * 1.4f + 0.02f;
        for (int z = front; z < Math.Min(front + Half, depth); z++)
        for (int y = low; y < Math.Min(low + Half, height); y++)
        for (int x = left; x < Math.Min(left + Half, width); x++)
        {
            block.Distances![IndexInBlock(x, y, z)] = far ? middle : block.Solid.Distance(At(x, y, z), out _);
        }
    }

    private void PlaceVertices(Block block)
    {
        foreach ((int x, int y, int z) in Cells(block))
        {
            if (TryFindCrossing(x, y, z, out Vector3 crossing))
            {
                // Stored with the cell's place in its block, because its number in the mesh is
                // known only when CollectVertices runs.
                block.Vertices.Add((IndexInBlock(x, y, z), MakeVertex(block.Solid!, At(x, y, z) + crossing * cell)));
            }
        }
    }

    /// <summary>The mean of all points where the surface cuts the twelve edges of a cell.</summary>
    private bool TryFindCrossing(int x, int y, int z, out Vector3 crossing)
    {
        Span<float> corners = stackalloc float[8];
        int inside = 0;
        for (int corner = 0; corner < corners.Length; corner++)
        {
            corners[corner] = DistanceAt(x + (corner & 1), y + ((corner >> 1) & 1), z + (corner >> 2));
            inside += corners[corner] < 0 ? 1 : 0;
        }

        // Zero counts as outside. With one to seven corners inside, at least one edge joins an
        // inside corner to an outside one, so the division by count below is never by zero.
        if (inside is 0 or 8)
        {
            crossing = default;
            return false;
        }

        Vector3 sum = default;
        int count = 0;
        foreach ((Vector3 from, Vector3 to) in CellEdges)
        {
            float a = corners[CornerAt(from)];
            float b = corners[CornerAt(to)];
            if (a < 0 != b < 0)
            {
                // Where a straight line between both distances reaches zero: -0.01 and 0.03 give
                // -0.01 / -0.04 = 0.25 of the way. The signs differ, so a - b is not zero.
                sum += Vector3.Lerp(from, to, a / (a - b));
                count++;
            }
        }

        crossing = sum / count;
        return true;
    }

    /// <summary>
    /// The mean of the crossings is only close to the surface, so the vertex slides along the
    /// normal by the distance that is left, at most half a cell either way. The material is read
    /// after that move, while the normal stays the one from before it.
    /// </summary>
    private Vertex MakeVertex(IDistanceField near, Vector3 position)
    {
        Vector3 normal = Gradient(near, position);
        float error = near.Distance(position, out _);
        position -= normal * Math.Clamp(error, -cell / 2, cell / 2);
        near.Distance(position, out MaterialId materialId);
        var point = new SurfacePoint(position, normal, materialId, AmbientOcclusion(near, position, normal), Convexity(near, position, normal));
        return painter(point).ToVertex(point);
    }

    /// <summary>
    /// The four directions add up to zero, so the distance they share cancels out and the sum
    /// points where the distance grows, which is outwards. This takes four samples where
    /// differences along each axis would take six.
    /// </summary>
    private Vector3 Gradient(IDistanceField near, Vector3 p)
    {
        Vector3 sum = default;
        foreach (Vector3 corner in Tetrahedron)
        {
            sum += corner * near.Distance(p + corner * cell * 0.4f, out _);
        }

        return Vector3.Normalize(sum);
    }

    /// <summary>
    /// Over open, flat ground the distance at each step equals the step, and nothing is blocked. A
    /// distance of 0.015 at step 0.03 counts as half blocked. The result runs from 1 in the open to
    /// 0.1 when all three steps are blocked.
    /// </summary>
    private static float AmbientOcclusion(IDistanceField near, Vector3 p, Vector3 normal)
    {
        float blocked = 0;
        foreach (float step in (ReadOnlySpan<float>)[0.012f, 0.03f, 0.07f])
        {
            blocked += Math.Clamp((step - near.Distance(p + normal * step, out _)) / step, 0, 1);
        }

        return 1 - blocked / 3 * 0.9f;
    }

    /// <summary>Estimates convexity: a step inwards from a flat side is as deep as it is long, from an edge it is shallower.</summary>
    private float Convexity(IDistanceField near, Vector3 p, Vector3 normal)
    {
        // On a flat side the distance is -step, which gives 0. Behind a right-angled edge it is
        // about -0.71 * step, which gives 0.29 * 2.2 = 0.64.
        float step = cell * 1.3f;
        return Math.Clamp((near.Distance(p - normal * step, out _) + step) / step * 2.2f, 0, 1);
    }

    /// <summary>
    /// Gives each vertex its final number, in all blocks before the first quad is made. Cells
    /// without a vertex keep 0 in VertexOfCell.
    /// </summary>
    private void CollectVertices(List<Block> surface)
    {
        foreach (Block block in surface.Where(block => block.Vertices.Count > 0))
        {
            block.VertexOfCell = new int[BlockSize * BlockSize * BlockSize];
            foreach ((int cellInBlock, Vertex vertex) in block.Vertices)
            {
                block.VertexOfCell[cellInBlock] = mesh.Vertices.Count;
                mesh.Vertices.Add(vertex);
            }
        }
    }

    /// <summary>A cell without a vertex has no edge that crosses the surface.</summary>
    private void ConnectQuads(Block block)
    {
        foreach ((int index, _) in block.Vertices)
        {
            int x = block.X + (index & InBlock),
                y = block.Y + ((index >> BlockBits) & InBlock),
                z = block.Z + (index >> (BlockBits * 2));
            // Quads reach back to the cells before this one, which the first layer lacks. The
            // surface therefore has to stay clear of the low sides of the bounds for the mesh to
            // close there.
            if (x == 0 || y == 0 || z == 0)
            {
                continue;
            }

            // Each cell handles only the three edges that leave its lowest corner, so no edge gets
            // two quads. The four cells around a crossed edge all share it, which is why each of
            // them has a crossing of its own.
            bool inside = DistanceAt(x, y, z) < 0;
            int Cell(int dx, int dy, int dz) => VertexAt(x - dx, y - dy, z - dz);
            if (inside != DistanceAt(x + 1, y, z) < 0)
            {
                AddQuad(inside, Cell(0, 1, 1), Cell(0, 0, 1), Cell(0, 0, 0), Cell(0, 1, 0));
            }

            if (inside != DistanceAt(x, y + 1, z) < 0)
            {
                AddQuad(inside, Cell(1, 0, 1), Cell(1, 0, 0), Cell(0, 0, 0), Cell(0, 0, 1));
            }

            if (inside != DistanceAt(x, y, z + 1) < 0)
            {
                AddQuad(inside, Cell(1, 1, 0), Cell(0, 1, 0), Cell(0, 0, 0), Cell(1, 0, 0));
            }
        }
    }

    /// <summary>
    /// The callers list the cells counter-clockwise as seen from the far end of the edge. That is
    /// the outside if the edge starts inside; otherwise the order is reversed, so that all faces
    /// look outwards.
    /// </summary>
    private void AddQuad(bool inside, int a, int b, int c, int d)
    {
        if (inside)
        {
            mesh.AddQuad(a, b, c, d);
        }
        else
        {
            mesh.AddQuad(a, d, c, b);
        }
    }

    /// <summary>Those with a sample at each corner.</summary>
    private IEnumerable<(int X, int Y, int Z)> Cells(Block block)
    {
        for (int z = block.Z; z < Math.Min(block.Z + BlockSize, depth - 1); z++)
        for (int y = block.Y; y < Math.Min(block.Y + BlockSize, height - 1); y++)
        for (int x = block.X; x < Math.Min(block.X + BlockSize, width - 1); x++)
        {
            yield return (x, y, z);
        }
    }

    private Vector3 At(float x, float y, float z) => origin + new Vector3(x, y, z) * cell;

    private Block BlockAt(int x, int y, int z) => blocks[((z >> BlockBits) * blocksUp + (y >> BlockBits)) * blocksAcross + (x >> BlockBits)];

    /// <summary>
    /// Works across block borders. In a far block the middle distance stands for every sample, so
    /// its sign can be relied on but not its size.
    /// </summary>
    private float DistanceAt(int x, int y, int z)
    {
        Block block = BlockAt(x, y, z);
        return block.Distances is { } distances ? distances[IndexInBlock(x, y, z)] : block.Middle;
    }

    /// <summary>
    /// The 0 for a missing vertex is also the number of a real one, so ask only for cells around a
    /// crossed edge.
    /// </summary>
    private int VertexAt(int x, int y, int z) => BlockAt(x, y, z).VertexOfCell is { } vertices ? vertices[IndexInBlock(x, y, z)] : 0;

    /// <summary>
    /// Three bits for each axis, x lowest: (10, 3, 8) becomes 0 &lt;&lt; 6 | 3 &lt;&lt; 3 | 2 = 26.
    /// ConnectQuads takes the index apart again in the same layout.
    /// </summary>
    private static int IndexInBlock(int x, int y, int z) => ((z & InBlock) << (BlockBits * 2)) | ((y & InBlock) << BlockBits) | (x & InBlock);

    /// <summary>Of a cell's eight: one bit for each axis.</summary>
    private static int CornerAt(Vector3 offset) => (int)offset.X + (int)offset.Y * 2 + (int)offset.Z * 4;

    private static readonly Vector3[] Tetrahedron = [new(1, -1, -1), new(-1, -1, 1), new(-1, 1, -1), new(1, 1, 1)];

    private static readonly (Vector3 From, Vector3 To)[] CellEdges = MakeCellEdges().ToArray();

    /// <summary>
    /// Four positions times three axes make the twelve edges. The offsets are all 0 or 1, as
    /// CornerAt needs.
    /// </summary>
    private static IEnumerable<(Vector3, Vector3)> MakeCellEdges()
    {
        foreach ((float u, float v) in new[] { (0f, 0f), (1f, 0f), (0f, 1f), (1f, 1f) })
        {
            yield return (new Vector3(0, u, v), new Vector3(1, u, v));
            yield return (new Vector3(u, 0, v), new Vector3(u, 1, v));
            yield return (new Vector3(u, v, 0), new Vector3(u, v, 1));
        }
    }

    private sealed record Block(int X, int Y, int Z)
    {
        /// <summary>Set only where the surface may pass through.</summary>
        public IDistanceField? Solid { get; set; }

        /// <summary>The distance in its middle, and everywhere in it if the surface is far.</summary>
        public float Middle { get; set; }

        /// <summary>Those of each cell; null where the surface is far.</summary>
        public float[]? Distances { get; set; }

        public List<(int Cell, Vertex Vertex)> Vertices { get; } = [];

        /// <summary>Null where no cell has a vertex.</summary>
        public int[]? VertexOfCell { get; set; }
    }
}
