using Raylib_cs;

namespace SableFen.Engine;

/// <summary>A picture that a camera draws into, to be shown on a mesh or in the interface.</summary>
public sealed class CameraPicture(int width, int height) : Texture
{
    private Canvas? canvas;

    internal Canvas Canvas => canvas is { IsValid: true } ? canvas : canvas = new Canvas(width, height);

    internal override Texture2D OnCard => Canvas.Texture;

    internal override bool IsReady() => true;

    private protected override (int Width, int Height) SizeKnown() => (width, height);
}
