using System.Numerics;
using SableFen.Art.Sculpting;
using SableFen.Engine;

namespace SableFen.Art.Surfaces;

/// <summary>Ground that nobody paved. Heights serve for relief; hollows in the mud hold puddles.</summary>
public static class Soil
{
    private const int Size = 1024;

    /// <summary>Wet earth, and grass on what is higher.</summary>
    public static readonly Texture Mud = TextureRecipe.Make("mud", Size, Size, (u, v) =>
    {
        float hollow = Patterns.Stretch(Noise.TiledFbm(u, v, 3, 21), 2f),
            clods = Noise.TiledFbm(u, v, 22, 22);
        float green = Math.Clamp((hollow + clods * 0.6f - 0.62f) * 2.6f, 0f, 1f);
        float grain = Noise.TiledFbm(u, v, 72, 33);
        Vector3 earth = new Vector3(0.30f, 0.26f, 0.23f) * (0.28f + clods * 0.62f + grain * 0.56f);
        (float cover, float tone) = Sward.At(u, v, 62, green, 41);
        Vector3 moss = Vector3.Lerp(earth, new Vector3(0.20f, 0.22f, 0.15f) * (0.4f + clods * 0.5f + grain * 0.4f), green * 0.85f);
        Vector3 blade = Vector3.Lerp(new Vector3(0.17f, 0.20f, 0.12f), new Vector3(0.37f, 0.39f, 0.25f), tone);
        return new Texel(Vector3.Lerp(moss, blade, cover), 0.02f + hollow * 0.5f + clods * 0.32f + grain * 0.08f + cover * tone * 0.12f);
    });

    /// <summary>Old snow with soot on it.</summary>
    public static readonly Texture Snow = TextureRecipe.Make("snow", Size, Size, (u, v) =>
    {
        float drift = Noise.TiledFbm(u, v, 5, 41),
            crust = Noise.TiledFbm(u, v, 30, 42);

        Cell cinder = Cell.At(u, v, 120, 120, 43);
        float many = Math.Clamp((Noise.TiledFbm(u, v, 6, 46) - drift * 0.4f - 0.27f) * 2.2f, 0f, 0.6f);
        return new Texel(SnowAt(crust, cinder, many), drift * 0.7f + crust * 0.25f);
    });

    /// <summary>Drifts show by their relief only, so that snow of different textures can meet.</summary>
    /// <param name="cinder">Some four centimetres wide.</param>
    /// <param name="many">The share of them that holds a flake of soot: of all sizes, but most are small.</param>
    internal static Vector3 SnowAt(float crust, Cell cinder, float many)
    {
        Vector3 white = new Vector3(0.68f, 0.70f, 0.75f) * (0.94f + crust * 0.1f);
        if (cinder.Own(44) >= many)
        {
            return white;
        }

        float size = cinder.Own(45),
            away = cinder.Off.Length() * (1f + cinder.Facet(47) * 1.8f) + MathF.Abs(cinder.Facet(48)) * 0.9f;
        return Vector3.Lerp(white, new Vector3(0.30f, 0.28f, 0.27f), Math.Clamp((0.05f + size * size * size * 0.42f - away) * 8f, 0f, 1f) * 0.9f);
    }
}
