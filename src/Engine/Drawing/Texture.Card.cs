/*
 * Puts the pixels on the graphics card at the first read of OnCard and keeps that copy in step
 * with them. Each read compares two numbers: another generation means a whole new upload, another
 * version only new pixels in the texture already there. Both paths call the graphics library, so
 * OnCard belongs on the thread that owns the graphics context.
 */
using Raylib_cs;

namespace SableFen.Engine;

public partial class Texture
{
    private Texture2D onCard;
    private int generation;
    private int shownVersion;

    ~Texture()
    {
        if (generation != 0 && onCard.Id != 0)
        {
            // The finalizer runs on a thread without that context, so unloading is queued. The
            // local keeps the queued action from holding this object.
            uint id = onCard.Id;
            Graphics.FreeLater(generation, () => Rlgl.UnloadTexture(id));
        }
    }

    internal bool IsOnCard => generation == Graphics.Generation;

    /// <summary>The library's own handle, uploaded on first use.</summary>
    internal virtual Texture2D OnCard
    {
        get
        {
            if (generation != Graphics.Generation)
            {
                onCard = Upload();
                generation = Graphics.Generation;
                shownVersion = version;
            }
            else if (shownVersion != version)
            {
                Raylib.UpdateTexture(onCard, Data().Pixels);
                shownVersion = version;
            }

            return onCard;
        }
    }

    private unsafe Texture2D Upload()
    {
        TextureData pixels = Data();
        fixed (byte* first = pixels.Pixels)
        {
            Texture2D texture = Raylib.LoadTextureFromImage(new Image
            {
                Data = first, Width = pixels.Width, Height = pixels.Height, Mipmaps = 1, Format = PixelFormat.UncompressedR8G8B8A8,
            });
            if (HasMipmaps)
            {
                // Comes before the filter: raylib refuses trilinear while the handle counts a
                // single level.
                Raylib.GenTextureMipmaps(ref texture);
            }

            // Blending two copies doubles the price of each look at it, which the processor can ill afford.
            bool blendsCopies = HasMipmaps && !GameWindow.IsDrawnInSoftware;
            Raylib.SetTextureFilter(texture, !IsSmooth ? TextureFilter.Point : blendsCopies ? TextureFilter.Trilinear : TextureFilter.Bilinear);
            Raylib.SetTextureWrap(texture, Repeats ? TextureWrap.Repeat : TextureWrap.Clamp);
            return texture;
        }
    }
}
