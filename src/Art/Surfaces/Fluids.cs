using System.Numerics;
using SableFen.Art.Sculpting;
using SableFen.Engine;

namespace SableFen.Art.Surfaces;

/// <summary>What stands in tanks and harbours.</summary>
public static class Fluids
{
    /// <summary>Clouds that have not settled, without an edge anywhere.</summary>
    public static readonly Texture Murk = TextureRecipe.Make("murk", 256, 256, (u, v) =>
    {
        float clouds = Noise.Tiled(u, v, 3, 51) * 0.6f + Noise.Tiled(u, v, 7, 52) * 0.3f + Noise.Tiled(u, v, 15, 53) * 0.1f;
        return new Texel(new Vector3(0.34f + clouds * 0.36f), 0.5f);
    });

    /// <summary>Open water is known by what it mirrors; this is only the silt in it.</summary>
    public static readonly Texture Water = TextureRecipe.Make("water", 256, 256, (u, v) =>
        new Texel(new Vector3(0.98f, 1f, 1.04f) * (0.27f + Noise.TiledFbm(u, v, 4, 54) * 0.14f), 0.5f)
    );
}
