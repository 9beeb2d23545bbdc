using System.Numerics;
using SableFen.Engine;

namespace SableFen.Art.Surfaces;

/// <summary>One point of a surface: colour from 0 to 1 and the height used for relief.</summary>
public readonly record struct Texel(Vector3 Color, float Height);

/// <summary>Grows textures from functions and keeps them on disk.</summary>
public static class TextureRecipe
{
    /// <param name="texelAt">Asked for every point, across and down from 0 to 1. It must repeat at 1 where the texture does.</param>
    public static Texture Make(string name, int width, int height, Func<float, float, Texel> texelAt, bool repeats = true) =>
        new($"texture/{name}", width, height, () => Paint(width, height, texelAt)) { Repeats = repeats, HasMipmaps = true };

    private static byte[] Paint(int width, int height, Func<float, float, Texel> texelAt)
    {
        byte[] pixels = new byte[width * height * 4];
        Parallel.For(0, height, y =>
        {
            for (int x = 0; x < width; x++)
            {
                Texel texel = texelAt((x + 0.5f) / width, (y + 0.5f) / height);
                Vector3 color = Vector3.Clamp(texel.Color, Vector3.Zero, Vector3.One) * 255f;
                int place = (y * width + x) * 4;
                pixels[place] = (byte)color.X;
                pixels[place + 1] = (byte)color.Y;
                pixels[place + 2] = (byte)color.Z;
                pixels[place + 3] = (byte)(Math.Clamp(texel.Height, 0f, 1f) * 255f);
            }
        });
        return pixels;
    }
}
