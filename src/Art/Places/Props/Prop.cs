using System.Numerics;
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
        Mesh = new Mesh($"prop/{name}", () => SurfaceNets.Build(shape(), bounds, cell, paint));
        Material = Patterns.Painted(detail);
    }

    /// <summary>A hard thing, in centimetres. From far away, and for its shadow, the trim is left off.</summary>
    public Prop(string name, Func<Part[]> body, Func<Part[]> trim, Weathering weathering)
    {
        Name = name;
        Mesh = new Mesh($"prop/{name}", () => MeshBaker.Bake(Parts.Group([.. body(), .. trim()]), weathering))
        {
            HasLods = false,
            Distant = new Mesh($"prop/{name}-distant", () => MeshBaker.Bake(Parts.Group(body()), weathering with { Detail = 150 }))
            {
                HasLods = false,
                Distant = new Mesh($"prop/{name}-far", () => MeshBaker.Bake(Parts.Roughly(body), weathering with { Detail = 300 })) { HasLods = false },
            },
        };
        Material = HardMaterial.Outdoors;
    }

    public string Name { get; }

    public Mesh Mesh { get; }

    public Material Material { get; }

    /// <summary>In its own space.</summary>
    public Solid[] Solids { get; init; } = [];

    public PlaceLight[] Lights { get; init; } = [];

    internal static Solid Box(Vector3 centre, Vector3 size, SolidKind kind = SolidKind.Iron) => new(centre, size, Quaternion.Identity, kind);
}
