using SableFen.Art.Surfaces;
using SableFen.Engine;

namespace SableFen.Art.HardSurface;

/// <summary>The materials that draw what <see cref="MeshBaker"/> makes.</summary>
public static class HardMaterial
{
    /// <summary>Worn places show bright metal, or paler wood and plastic.</summary>
    public static Material Handled { get; } = new Material(ShaderKind.Hard) { Texture = HardGrain.Texture }.With("fill", 0.48f);

    /// <summary>Worn places rust.</summary>
    public static Material Outdoors { get; } = new Material(ShaderKind.Hard) { Texture = HardGrain.Texture }.With("rust", 1f);

    /// <summary>For twigs, spars and ropes that are seen from afar.</summary>
    public static Material OutdoorsSlender { get; } = Outdoors.Copy().With("slender", 0.2f);

    /// <summary>Like <see cref="Handled"/>, with all that is smooth under a coat of this metal.</summary>
    public static Material Plated(Color metal) =>
        new Material(ShaderKind.Hard) { Texture = HardGrain.Texture }
            .With("fill", 0.48f)
            .With("plating", metal);
}
