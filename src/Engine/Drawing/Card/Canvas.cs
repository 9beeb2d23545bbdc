using Raylib_cs;

namespace SableFen.Engine;

/// <summary>A picture on the graphics card that can be drawn into, with its own depth.</summary>
internal sealed class Canvas
{
    private readonly RenderTexture2D target;
    private readonly int generation = Graphics.Generation;

    public Canvas(int width, int height)
    {
        target = Raylib.LoadRenderTexture(width, height);
        Raylib.SetTextureFilter(target.Texture, TextureFilter.Bilinear);
        Raylib.SetTextureWrap(target.Texture, TextureWrap.Clamp);
    }

    ~Canvas()
    {
        RenderTexture2D own = target;
        Graphics.FreeLater(generation, () => Raylib.UnloadRenderTexture(own));
    }

    public bool IsValid => generation == Graphics.Generation;

    public Texture2D Texture => target.Texture;

    public int Width => target.Texture.Width;

    public int Height => target.Texture.Height;

    public void Begin()
    {
        Rlgl.EnableFramebuffer(target.Id);
        Rlgl.Viewport(0, 0, Width, Height);
    }

    /// <summary>Back to the window.</summary>
    public static void End()
    {
        Rlgl.DisableFramebuffer();
        Rlgl.Viewport(0, 0, Raylib.GetRenderWidth(), Raylib.GetRenderHeight());
    }

    /// <summary>Makes the smaller copies that soft effects read.</summary>
    public void Shrink()
    {
        Texture2D texture = target.Texture;
        Raylib.GenTextureMipmaps(ref texture);
        Raylib.SetTextureFilter(texture, TextureFilter.Trilinear);
    }
}
