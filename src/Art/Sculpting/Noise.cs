using System.Numerics;
using System.Runtime.Intrinsics;

namespace SableFen.Art.Sculpting;

/// <summary>Smooth value noise between 0 and 1: the source of every stain, fold and crack.</summary>
public static class Noise
{
    private const int FactorX = 374761393,
        FactorY = 668265263,
        FactorZ = 1274126177;
    private const uint Scatter = 1274126177;

    /// <summary>From a cell's nearest corner to the next ones along z, y and both.</summary>
    private static Vector128<uint> Steps => Vector128.Create(0u, FactorZ, FactorY, unchecked((uint)FactorY + (uint)FactorZ));

    public static float At(Vector3 p)
    {
        var cell = Vector128.Floor(p.AsVector128());
        Vector3 t = p - cell.AsVector3();
        t = t * t * (new Vector3(3) - 2 * t);
        Vector128<int> whole = Vector128.ConvertToInt32Native(cell);
        Vector128<uint> near = Vector128.Create((uint)(whole[0] * FactorX + whole[1] * FactorY + whole[2] * FactorZ)) + Steps;
        Vector128<float> low = Hash(near),
            across = low + (Hash(near + Vector128.Create((uint)FactorX)) - low) * t.X;
        return Mix(Mix(across[0], across[2], t.Y), Mix(across[1], across[3], t.Y), t.Z);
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

    /// <summary>The same random number from 0 to 1 for the same three.</summary>
    internal static float Hash(int x, int y, int z)
    {
        uint h = (uint)(x * FactorX + y * FactorY + z * FactorZ);
        h = (h ^ (h >> 13)) * Scatter;
        return ((h ^ (h >> 16)) & 0xffffff) / (float)0xffffff;
    }

    private static Vector128<float> Hash(Vector128<uint> h)
    {
        h = (h ^ (h >>> 13)) * Scatter;
        return Vector128.ConvertToSingle(((h ^ (h >>> 16)) & Vector128.Create(0xffffffu)).AsInt32()) / 0xffffff;
    }

    private static float Mix(float a, float b, float t) => a + (b - a) * t;

    private static float Ease(float t) => t * t * (3 - 2 * t);

    internal static int Wrap(int value, int count) => (value % count + count) % count;
}
