using System.Numerics;
using SableFen.Art.Sculpting;
using SableFen.Art.Surfaces;
using SableFen.Engine;

namespace SableFen.Art.Places;

/// <summary>A sculpted thing that stands in places. It faces +z and stands on the ground at its middle.</summary>
public sealed class Prop
{
    private const float Coarser = 1.7f, Coarsest = 2.8f;
    private static readonly string[] sources = ["Places/Props/", "Sculpting/"];

    /// <param name="cell">How fine it is: from 2 cm for what stands close to 6 cm for a tram.</param>
    public Prop(string name, Bounds bounds, float cell, Func<Sculpture> shape, Func<SurfacePoint, Paint> paint, float detail = 1f)
    {
        Name = name;
        MeshData Make(float size) => SurfaceNets.Build(new Swollen(shape(), (size - cell) * 0.5f), bounds, size, paint);
        Mesh = new Mesh(typeof(Prop), $"prop/{name}", sources, () => Make(cell))
        {
            Coarse = new Mesh(typeof(Prop), $"prop/{name}-coarse", sources, () => Make(cell * Coarser))
            {
                Coarse = new Mesh(typeof(Prop), $"prop/{name}-far", sources, () => Make(cell * Coarsest)),
            },
        };
        Material = Patterns.Painted(detail);
    }

    public string Name { get; }

    public Mesh Mesh { get; }

    public Material Material { get; }

    /// <summary>In its own space.</summary>
    public Solid[] Solids { get; init; } = [];

    public PlaceLamp[] Lamps { get; init; } = [];

    /// <summary>A little thicker, or thin rods would fall through a coarse grid.</summary>
    private sealed class Swollen(ISolid inner, float by) : ISolid
    {
        public float Distance(Vector3 p, out Matter matter) => inner.Distance(p, out matter) - by;

        public ISolid Near(Vector3 centre, float radius) => new Swollen(inner.Near(centre, radius + by), by);
    }

    internal static Solid Box(Vector3 centre, Vector3 size, SolidKind kind = SolidKind.Iron) => new(centre, size, Quaternion.Identity, kind);
}
