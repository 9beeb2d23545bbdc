/*
 * Gives drawing a place off the screen whose colours and depth later shaders can sample. Two
 * framebuffers share one colour texture, but only the first has the depth attached, so a pass can
 * read the depth while it draws colours. Begin comes first, BeginWithoutDepth may follow, and End
 * returns to the window. The finaliser leaves the freeing to GpuResources, and the handles are
 * void once their window has closed.
 */
using System.Runtime.InteropServices;
using Raylib_cs;

namespace SableFen.Engine;

/// <summary>A framebuffer with a texture for its colours and one for its depth.</summary>
internal sealed partial class RenderTarget
{
    private const uint ReadFramebuffer = 0x8CA8,
        DrawFramebuffer = 0x8CA9;
    private const int DepthBuffer = 0x100;

    private readonly RenderTexture2D target;
    private readonly uint colorOnly;
    private readonly int generation = GpuResources.Generation;

    public unsafe RenderTarget(int width, int height)
    {
        // The depth is asked for as a texture and not as a renderbuffer, which shaders could not
        // sample.
        target = new RenderTexture2D
        {
            Id = Rlgl.LoadFramebuffer(),
            Texture = new Texture2D
            {
                Id = Rlgl.LoadTexture(null, width, height, PixelFormat.UncompressedR8G8B8A8, 1),
                Width = width,
                Height = height,
                Format = PixelFormat.UncompressedR8G8B8A8,
                Mipmaps = 1,
            },
            Depth = new Texture2D { Id = Rlgl.LoadTextureDepth(width, height, false) },
        };
        colorOnly = Rlgl.LoadFramebuffer();
        Attach(target.Id, target.Texture.Id, FramebufferAttachType.ColorChannel0);
        Attach(target.Id, target.Depth.Id, FramebufferAttachType.Depth);
        Attach(colorOnly, target.Texture.Id, FramebufferAttachType.ColorChannel0);
        Raylib.SetTextureFilter(target.Texture, TextureFilter.Bilinear);
        Raylib.SetTextureWrap(target.Texture, TextureWrap.Clamp);
    }

    ~RenderTarget()
    {
        (RenderTexture2D own, uint other) = (target, colorOnly);
        // The action uses the local copies, so that it does not keep this object alive.
        GpuResources.FreeLater(generation, () =>
        {
            Rlgl.UnloadFramebuffer(other);
            Raylib.UnloadRenderTexture(own);
        });
    }

    public bool IsValid => generation == GpuResources.Generation;

    public Texture2D Texture => target.Texture;

    public uint Depth => target.Depth.Id;

    public int Width => target.Texture.Width;

    public int Height => target.Texture.Height;

    public void Begin()
    {
        Rlgl.EnableFramebuffer(target.Id);
        // BeginWithoutDepth sets no viewport and relies on this one.
        Rlgl.Viewport(0, 0, Width, Height);
    }

    /// <summary>For shaders that read the depth, which must not be attached then. <see cref="Begin"/> puts it back.</summary>
    public void BeginWithoutDepth() => Rlgl.EnableFramebuffer(colorOnly);

    /// <summary>Copies another one's depth, scaled to this one's size. Both may be drawn to afterwards.</summary>
    public void TakeDepth(RenderTarget other)
    {
        Rlgl.BindFramebuffer(ReadFramebuffer, other.target.Id);
        Rlgl.BindFramebuffer(DrawFramebuffer, target.Id);
        Blit(0, 0, other.Width, other.Height, 0, 0, Width, Height, DepthBuffer);
        // Leaves this target bound for reading and drawing, with its own viewport, instead of the
        // split binding above.
        Begin();
    }

    /// <summary>Back to the window.</summary>
    public static void End()
    {
        Rlgl.DisableFramebuffer();
        // The size in pixels, which on a scaled display may differ from the window's nominal size.
        Rlgl.Viewport(0, 0, Raylib.GetRenderWidth(), Raylib.GetRenderHeight());
    }

    /// <summary>Bloom samples the mip chain.</summary>
    public void GenerateMipmaps()
    {
        // Generating the mipmaps updates the level count in this copy alone; target.Texture still
        // says 1. The filter must be given the copy, since raylib sets trilinear filtering only
        // for a count above 1.
        Texture2D texture = target.Texture;
        Raylib.GenTextureMipmaps(ref texture);
        Raylib.SetTextureFilter(texture, TextureFilter.Trilinear);
    }

    private static void Attach(uint framebuffer, uint texture, FramebufferAttachType place) =>
        Rlgl.FramebufferAttach(framebuffer, texture, place, FramebufferAttachTextureType.Texture2D, 0);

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
