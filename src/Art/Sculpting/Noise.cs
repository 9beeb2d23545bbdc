using System.Numerics;

namespace SableFen.Art.Sculpting;

/// <summary>Smooth value noise between 0 and 1: the source of every stain, fold and crack.</summary>
public static class Noise
{
    public static float At(Vector3 p)
    {
        var cell = new Vector3(MathF.Floor(p.X), MathF.Floor(p.Y), MathF.Floor(p.Z));
        Vector3 t = p - cell;
        t = t * t * (new Vector3(3) - 2 * t);
        int x = (int)cell.X,
            y = (int)cell.Y,
            z = (int)cell.Z;
        return Mix(Layer(x, y, z, t), Layer(x, y, z + 1, t), t.Z);
    }

    /// <summary>Fractal Brownian motion: three octaves, each half as strong as the one before.</summary>
    public static float Fbm(Vector3 p) => (At(p) * 4 + At(p * 2.03f) * 2 + At(p * 4.1f)) / 7;

    /// <summary>Noise over a texture that repeats at 1 in both directions.</summary>
    public static float Tiled(float u, float v, int cells, int seed)
    {
        float x = u * cells,
            y = v * cells;
        int column = (int)MathF.Floor(x),
            row = (int)MathF.Floor(y);
        float tx = Ease(x - column),
            ty = Ease(y - row);
        float Corner(int dx, int dy) => Hash(Wrap(column + dx, cells), Wrap(row + dy, cells), seed);
        return Mix(Mix(Corner(0, 0), Corner(1, 0), tx), Mix(Corner(0, 1), Corner(1, 1), tx), ty);
    }

    public static float TiledFbm(float u, float v, int cells, int seed) =>
        (Tiled(u, v, cells, seed) * 8 + Tiled(u, v, cells * 2, seed + 1) * 4 + Tiled(u, v, cells * 4, seed + 2) * 2 + Tiled(u, v, cells * 8, seed + 3)) / 15;

    /// <summary>Thin bright lines where the noise crosses its middle: veins and cracks.</summary>
    public static float Ridge(float noise, float thinness) => Math.Clamp(1 - MathF.Abs(noise - 0.5f) * thinness, 0, 1);

    private static float Layer(int x, int y, int z, Vector3 t) =>
        Mix(Mix(Hash(x, y, z), Hash(x + 1, y, z), t.X), Mix(Hash(x, y + 1, z), Hash(x + 1, y + 1, z), t.X), t.Y);

    /// <summary>The same random number from 0 to 1 for the same three.</summary>
    internal static float Hash(int x, int y, int z)
    {
        uint h = (uint)(x * 374761393 + y * 668265263 + z * 1274126177);
        h = (h ^ (h >> 13)) * 1274126177;
        return ((h ^ (h >> 16)) & 0xffffff) / (float)0xffffff;
    }

    private static float Mix(float a, float b, float t) => a + (b - a) * t;

    private static float Ease(float t) => t * t * (3 - 2 * t);

    internal static int Wrap(int value, int count) => (value % count + count) % count;
}
