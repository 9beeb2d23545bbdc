/*
 * Checks the solids that Parts builds and MeshBaker turns into triangles. The first test compares
 * the volume of the baked mesh with one worked out by hand, for outlines, holes, rounding and the
 * ways to combine parts. The second looks at single vertices of a block with a pocket, for their
 * normals, wear and darkness.
 */
using System.Numerics;
using SableFen.Art.HardSurface;
using static SableFen.Art.HardSurface.Finish;
using static SableFen.Art.HardSurface.Parts;

namespace SableFen.Engine.Tests.HardSurface;

public sealed class PartTests
{
    private static readonly Part Cube = Box(Blued, 40, (-20, 20), (-20, 20), 0);

    /// <summary>
    /// Each entry holds a function, so its part is made when its own case runs, and the volume
    /// expected of it. The L-shaped outline has 1,200 of area times 10 in depth. The rounding of 99
    /// can reach only 40 on a side of 80, which leaves a disc of radius 40. Cubes of 40 moved by 10
    /// each way share 30 * 30 * 30 = 27,000: that is what Trim keeps and what Cut takes from
    /// 64,000. Paint must not change the volume.
    /// </summary>
    private static readonly Dictionary<string, (Func<Part> Make, float Volume)> Solids = new()
    {
        ["hollow outline, clockwise"] = (() => Slab(Blued, 10, "0,0 0,40 20,40 20,20 40,20 40,0", 0), 12_000),
        ["two holes"] = (() => Slab(Blued, 10, "0,0 60,0 60,30 0,30|10,10 20,10 20,20 10,20|40,10 40,20 50,20 50,10", 0), 16_000),
        ["rounded to a disc"] = (() => Bar(Blued, (0, 10), "0,0r99 80,0r99 80,80r99 0,80r99", 0), MathF.PI * 16_000),
        ["bevelled to a ball"] = (() => Box(Blued, 80, (0, 80), (0, 80), 40), MathF.PI * 64_000 * 4 / 3),
        ["pipe"] = (() => Ring(Blued, "0,20 0,30 50,30 50,20", bevel: 0), MathF.PI * 25_000),
        ["loft"] = (() => Loft(Blued, "0:-20,20,20 100:-20,20,20", 2), MathF.PI * 20_000),
        ["mirrored"] = (() => Cube.Pair(50), 128_000),
        ["drilled"] = (() => Cube.Cut(Rod(Soot, 10, (-30, 30), bevel: 0)), 64_000 - MathF.PI * 4_000),
        ["corner cut off"] = (() => Cube.Cut(Cube.Move(10, 10, 10)), 37_000),
        ["trimmed"] = (() => Cube.Trim(Cube.Move(10, 10, 10)), 27_000),
        ["painted"] = (() => Cube.Paint(Pin(RedPaint, 10, 60, 0, 0)), 64_000),
    };

    public static TheoryData<string> Names => [.. Solids.Keys];

    /// <summary>A face that is missing, doubled or turned inside out changes the volume, the more so far from the origin.</summary>
    [Theory]
    [MemberData(nameof(Names))]
    public void A_solid_is_closed_and_holds_what_it_should(string name)
    {
        MeshData mesh = MeshBaker.Bake(Solids[name].Make().Move(300, -200, 100), new Weathering(1));
        // Each triangle forms a tetrahedron with the origin, counted as positive or negative by
        // the side it faces. For a closed surface the parts outside the solid cancel out and its
        // volume remains.
        float volume = mesh
            .Indices.Select(i => mesh.Vertices[i].Position)
            .Chunk(3)
            .Sum(t => Vector3.Dot(t[0], Vector3.Cross(t[1], t[2])) / 6);
        // Flat facets make a round solid slightly too small and a drilled hole too narrow, so the
        // volume may be off either way.
        Assert.InRange(volume / Solids[name].Volume, 0.95f, 1.03f);
    }

    [Fact]
    public void Flat_sides_stay_flat_bevels_wear_and_pockets_are_dark()
    {
        // The pocket is 8 wide and goes from Y 10 out to 40, past the top of the block at 30, so
        // that no two faces coincide there.
        Part block = Box(Blued, 60, (-30, 30), (-30, 30), 1).Cut(Box(Blued, 8, (-4, 4), (10, 40), 0));
        List<Vertex> vertices = MeshBaker.Bake(block, new Weathering(1)).Vertices;
        List<Vertex> side = vertices.FindAll(vertex => vertex.Position.X > 29.99f);
        Assert.All(side, vertex => Assert.Equal(1, vertex.Normal.X, 3));
        // Paint.W must be more than twice as high at the worn places of the side as at the least
        // worn. Max also throws on an empty list, which Assert.All would let pass.
        Assert.True(side.Max(vertex => vertex.Paint.W) > 2 * side.Min(vertex => vertex.Paint.W));
        Assert.All(side, vertex => Assert.Equal(255, vertex.Tint.W));
        // The floor of the pocket lies at Y 10. Taking the highest value there means that no
        // vertex of it may be lighter than 150.
        Assert.InRange(vertices.Where(vertex => MathF.Abs(vertex.Position.Y - 10) < 0.01f).Max(vertex => vertex.Tint.W), 0, 150);
    }
}
