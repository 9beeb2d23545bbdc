using System.Runtime.InteropServices;
using Raylib_cs;

namespace SableFen.Engine;

/// <summary>A framebuffer with a colour texture and a depth buffer.</summary>
internal sealed partial class RenderTarget
{
    private const uint ReadFramebuffer = 0x8CA8,
        DrawFramebuffer = 0x8CA9;
    private const int DepthBuffer = 0x100;

    private readonly RenderTexture2D target;
    private readonly int generation = GpuResources.Generation;

    public RenderTarget(int width, int height)
    {
        target = Raylib.LoadRenderTexture(width, height);
        Raylib.SetTextureFilter(target.Texture, TextureFilter.Bilinear);
        Raylib.SetTextureWrap(target.Texture, TextureWrap.Clamp);
    }

    ~RenderTarget()
    {
        RenderTexture2D own = target;
        GpuResources.FreeLater(generation, () => Raylib.UnloadRenderTexture(own));
    }

    public bool IsValid => generation == GpuResources.Generation;

    public Texture2D Texture => target.Texture;

    public int Width => target.Texture.Width;

    public int Height => target.Texture.Height;

    public void Begin()
    {
        Rlgl.EnableFramebuffer(target.Id);
        Rlgl.Viewport(0, 0, Width, Height);
    }

    /// <summary>Copies another one's depth, scaled to this one's size. Both may be drawn to afterwards.</summary>
    public void TakeDepth(RenderTarget other)
    {
        Rlgl.BindFramebuffer(ReadFramebuffer, other.target.Id);
        Rlgl.BindFramebuffer(DrawFramebuffer, target.Id);
        Blit(0, 0, other.Width, other.Height, 0, 0, Width, Height, DepthBuffer);
        Begin();
    }

    /// <summary>Back to the window.</summary>
    public static void End()
    {
        Rlgl.DisableFramebuffer();
        Rlgl.Viewport(0, 0, Raylib.GetRenderWidth(), Raylib.GetRenderHeight());
    }

    /// <summary>Bloom samples the mip chain.</summary>
    public void GenerateMipmaps()
    {
        Texture2D texture = target.Texture;
        Raylib.GenTextureMipmaps(ref texture);
        Raylib.SetTextureFilter(texture, TextureFilter.Trilinear);
    }

    /// <summary>The binding has it without its parameters.</summary>
    [LibraryImport("raylib", EntryPoint = "rlBlitFramebuffer")]
    private static partial void Blit(
        int fromX,
        int fromY,
        int fromWidth,
        int fromHeight,
        int toX,
        int toY,
        int toWidth,
        int toHeight,
        int buffers
    );
}
