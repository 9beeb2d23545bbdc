using System.Numerics;
using System.Runtime.InteropServices;
using SableFen.Art.HardSurface;
using SableFen.Art.Sculpting;
using SableFen.Art.Surfaces;
using SableFen.Engine;

namespace SableFen.Art.Places;

/// <summary>A thing that stands in places. It faces +z and stands on the ground at its middle.</summary>
public sealed class Prop
{
    /// <param name="cell">How fine it is: from 2 cm for what stands close to 6 cm for a tram.</param>
    public Prop(string name, Bounds bounds, float cell, Func<Sculpture> shape, Func<SurfacePoint, Paint> paint, float detail = 1f)
    {
        Name = name;
        Mesh = new Mesh($"prop/{name}", () => ShadeFoot(SurfaceNets.Build(shape(), bounds, cell, paint)))
        {
            FewestTriangles = FewestTriangles,
            Fullness = FullnessOf(bounds.Size),
        };
        Material = Patterns.Painted(detail);
    }

    /// <summary>What grows: tubes, and whatever else a field cannot hold.</summary>
    public Prop(string name, Func<MeshData> build, float detail)
    {
        Name = name;
        Mesh = new Mesh($"prop/{name}", build);
        Material = Patterns.Painted(detail);
    }

    /// <summary>A hard thing, in centimetres. From far away, and for its shadow, the trim is left off.</summary>
    public Prop(string name, Func<Part[]> body, Func<Part[]> trim, Weathering weathering)
    {
        Name = name;
        weathering = weathering with { IsOnGround = true };
        Mesh = new Mesh($"prop/{name}", () => MeshBaker.Bake(Parts.Group([.. body(), .. trim()]), weathering))
        {
            HasLods = false,
            Distant = new Mesh($"prop/{name}-distant", () => MeshBaker.Bake(Parts.Group(body()), weathering with { Detail = 150 }))
            {
                HasLods = false,
                Distant = new Mesh($"prop/{name}-far", () => MeshBaker.Bake(Parts.Roughly(body), weathering with { Detail = 300 }))
                {
                    FewestTriangles = FewestTriangles,
                    SimplifiedBelow = 700f,
                },
            },
        };
        Material = HardMaterial.Outdoors;
    }

    /// <summary>Down a street, a thing is a few pixels high.</summary>
    private const int FewestTriangles = 200;

    /// <summary>Metres from the ground to which a thing counts for the dark around its foot, and triangles that are enough for that.</summary>
    private const float FootHeight = 1.6f;
    private const int FootTriangles = 1500;

    /// <summary>Texels across the texture of that dark.</summary>
    private const int FootTexture = 64;

    private ContactShade? foot;

    public string Name { get; }

    public Mesh Mesh { get; }

    public Material Material { get; init; }

    /// <summary>What is too thin for its own mesh, such as spars and ropes: a prop of a slender material that goes wherever this one does.</summary>
    public Prop? Rig { get; init; }

    /// <summary>In its own space.</summary>
    public Solid[] Solids { get; init; } = [];

    public PlaceLight[] Lights { get; init; } = [];

    private ContactShade Foot => LazyInitializer.EnsureInitialized(ref foot, () => new ContactShade($"prop/{Name}-foot", FootTexture, BakeFoot));

    internal static Solid Box(Vector3 centre, Vector3 size, SolidKind kind = SolidKind.Iron) => new(centre, size, Quaternion.Identity, kind);

    /// <summary>Makes it, and the dark around its foot, ahead of <see cref="Show"/>. Safe on any thread.</summary>
    public void Prepare()
    {
        Mesh.Prepare();
        Foot.Prepare();
    }

    /// <summary>
    /// Gives these looks to a thing that a battle puts up, or may take away, and darkens the ground around it. Places bake that shade for what
    /// always stands there.
    /// </summary>
    public void Show(SceneObject thing)
    {
        thing.Add<MeshRenderer>(renderer => (renderer.Mesh, renderer.Material) = (Mesh, Material));
        Foot.Instantiate(thing);
    }

    /// <summary>Adds the lowest part of its mesh, once for each place where it stands.</summary>
    internal void AddFeet(MeshData feet, IEnumerable<PlacedProp> stands) =>
        Mesh.LodFor(FootTriangles)
            .Lend(data =>
            {
                foreach (PlacedProp placed in stands)
                {
                    Vector3[] points = [.. data.Vertices.Select(vertex => placed.Position + Vector3.Transform(vertex.Position, placed.Rotation))];
                    for (int i = 0; i < data.Indices.Count; i += 3)
                    {
                        ReadOnlySpan<Vector3> corners = [points[data.Indices[i]], points[data.Indices[i + 1]], points[data.Indices[i + 2]]];
                        if (MathF.Min(corners[0].Y, MathF.Min(corners[1].Y, corners[2].Y)) > placed.Position.Y + FootHeight)
                        {
                            continue;
                        }

                        int first = feet.Vertices.Count;
                        feet.AddTriangle(first, first + 1, first + 2);
                        foreach (Vector3 corner in corners)
                        {
                            feet.Vertices.Add(new Vertex { Position = corner });
                        }
                    }
                }
            });

    private static MeshData ShadeFoot(MeshData mesh)
    {
        if (mesh.Vertices.Count == 0 || !GroundOcclusion.StandsOnIt(mesh.Vertices.Min(vertex => vertex.Position.Y)))
        {
            return mesh;
        }

        foreach (ref Vertex vertex in CollectionsMarshal.AsSpan(mesh.Vertices))
        {
            float hidden = GroundOcclusion.HiddenAt(vertex.Position.Y, vertex.Normal);
            vertex.Tint = vertex.Tint with { W = (byte)(vertex.Tint.W * (1f - hidden)) };
        }

        return mesh;
    }

    /// <summary>Less than 1 only for posts and the like: what is a quarter as wide as long shows its details.</summary>
    private static float FullnessOf(Vector3 size)
    {
        float longest = MathF.Max(size.X, MathF.Max(size.Y, size.Z)),
            shortest = MathF.Min(size.X, MathF.Min(size.Y, size.Z)),
            width = size.X + size.Y + size.Z - longest - shortest,
            share = MathF.Min(1f, 4f * width / longest);
        return share * MathF.Sqrt(share);
    }

    private (MeshData Faces, byte[] Pixels) BakeFoot()
    {
        const int Cells = FootTexture / ContactBaker.PatchSize;
        Vector3 margin = new(ContactBaker.Reach, 0f, ContactBaker.Reach),
            low = Mesh.Bounds.Min - margin,
            size = Mesh.Bounds.Size + margin * 2f;
        var ground = new MeshData();
        for (int i = 0; i < (Cells + 1) * (Cells + 1); i++)
        {
            var place = new Vector3(low.X + size.X * (i % (Cells + 1)) / Cells, 0f, low.Z + size.Z * (i / (Cells + 1)) / Cells);
            ground.Vertices.Add(new Vertex { Position = place, Normal = Vector3.UnitY });
        }

        ground.AddGrid(0, Cells, Cells);
        var feet = new MeshData();
        AddFeet(feet, [new PlacedProp(this, default, Quaternion.Identity)]);
        return new ContactBaker(new NearThings(new RayTracer([feet]), props: 0, sheets: []), FootTexture).Bake([ground], [Vector3.UnitY]);
    }
}
