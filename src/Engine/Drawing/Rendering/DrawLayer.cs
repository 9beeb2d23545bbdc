namespace SableFen.Engine;

/// <summary>What one camera draws in a frame: the solid things come first in its list.</summary>
internal sealed class DrawLayer
{
    public DrawList List { get; } = new();

    public CameraView View { get; set; }

    public int SolidCount { get; set; }
}
