/*
 * Copies a bitmap into a GPU texture, lets parts of it be overwritten and gives it back once. A
 * texture belongs to the GPU generation it was made in, so holders ask IsAlive before using a kept
 * one. Dispose and the finalizer both end in Release, which hands the unloading to GpuResources.
 */
using Raylib_cs;
using SkiaSharp;

namespace SableFen.Engine;

/// <summary>A UI texture on the GPU: premultiplied, and drawn one to one.</summary>
internal sealed class PixelTexture : IDisposable
{
    private readonly int generation = GpuResources.Generation;
    private bool released;

    private PixelTexture(Texture2D texture) => Texture = texture;

    ~PixelTexture() => Release();

    public Texture2D Texture { get; }

    /// <summary>False once its window has closed.</summary>
    public bool IsAlive => !released && generation == GpuResources.Generation;

    /// <summary>
    /// The pixels are uploaded before this returns, so the caller may dispose the bitmap at once,
    /// as White does.
    /// </summary>
    public static unsafe PixelTexture Of(SKBitmap bitmap)
    {
        var image = new Image
        {
            Data = (void*)bitmap.GetPixels(),
            Width = bitmap.Width,
            Height = bitmap.Height,
            Mipmaps = 1,
            Format = PixelFormat.UncompressedR8G8B8A8,
        };
        Texture2D texture = Raylib.LoadTextureFromImage(image);
        Raylib.SetTextureFilter(texture, TextureFilter.Bilinear);
        Raylib.SetTextureWrap(texture, TextureWrap.Clamp);
        return new PixelTexture(texture);
    }

    public unsafe void Write(SKBitmap bitmap, int x, int y) =>
        Raylib.UpdateTextureRec(Texture, new Rectangle(x, y, bitmap.Width, bitmap.Height), (void*)bitmap.GetPixels());

    public void Dispose()
    {
        Release();
        GC.SuppressFinalize(this);
    }

    private void Release()
    {
        if (!released)
        {
            released = true;
            // The lambda captures this copy, not the object. The finalizer runs on a thread
            // without a graphics context, so the unloading is passed on rather than done here.
            Texture2D texture = Texture;
            GpuResources.FreeLater(generation, () => Raylib.UnloadTexture(texture));
        }
    }
}
