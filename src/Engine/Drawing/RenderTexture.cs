using Raylib_cs;

namespace SableFen.Engine;

/// <summary>A texture that a camera renders into, to be shown on a mesh or in the UI.</summary>
public sealed class RenderTexture(int width, int height) : Texture
{
    private RenderTarget? renderTarget;

    internal RenderTarget RenderTarget =>
        renderTarget is { IsValid: true } ? renderTarget : renderTarget = new RenderTarget(width, height);

    internal override Texture2D Gpu => RenderTarget.Texture;

    public override void Prepare() { }

    internal override bool IsReady() => true;

    private protected override (int Width, int Height) SizeKnown() => (width, height);
}
