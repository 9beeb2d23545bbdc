using System.Runtime.InteropServices;
using Raylib_cs;

namespace SableFen.Engine;

/// <summary>
/// Raylib sends all levels of a texture before it sets a filter that uses them. Mesa makes room for the first alone then, and again for
/// all of them when the second comes, which takes twice the time and the memory. Here the filter comes first.
/// </summary>
internal static unsafe class TextureUpload
{
    /// <summary>OpenGL's names.</summary>
    private const int Texture2DTarget = 0x0DE1,
        MinFilter = 0x2801,
        LinearMipmapLinear = 0x2703,
        Rgba8 = 0x8058,
        Rgba = 0x1908,
        UnsignedByte = 0x1401;

    /// <summary>As Raylib has loaded it; null where its library does not show that.</summary>
    private static readonly delegate* unmanaged<int, int, int, int, int, int, int, int, byte*, void> texImage2D =
        FindTexImage2D();

    /// <param name="image">RGBA, each of its levels behind the one before.</param>
    public static Texture2D Load(Image image)
    {
        if (image.Mipmaps == 1 || texImage2D == null)
        {
            return Raylib.LoadTextureFromImage(image);
        }

        uint id = Rlgl.LoadTexture(image.Data, 1, 1, image.Format, 1);
        Rlgl.TextureParameters(id, MinFilter, LinearMipmapLinear);
        Rlgl.EnableTexture(id);
        byte* pixels = (byte*)image.Data;
        for (int level = 0; level < image.Mipmaps; level++)
        {
            (int width, int height) = (Math.Max(1, image.Width >> level), Math.Max(1, image.Height >> level));
            texImage2D(Texture2DTarget, level, Rgba8, width, height, 0, Rgba, UnsignedByte, pixels);
            pixels += width * height * sizeof(uint);
        }

        Rlgl.DisableTexture();
        return new Texture2D
        {
            Id = id,
            Width = image.Width,
            Height = image.Height,
            Mipmaps = image.Mipmaps,
            Format = image.Format,
        };
    }

    private static delegate* unmanaged<int, int, int, int, int, int, int, int, byte*, void> FindTexImage2D() =>
        NativeLibrary.TryLoad("raylib", typeof(Raylib).Assembly, null, out nint raylib)
        && NativeLibrary.TryGetExport(raylib, "glad_glTexImage2D", out nint variable)
            ? *(delegate* unmanaged<int, int, int, int, int, int, int, int, byte*, void>*)variable
            : null;
}
