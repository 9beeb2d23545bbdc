namespace SableFen.Engine;

/// <summary>A colour that fades away from the lower or the upper edge towards the other.</summary>
public sealed class Fade : Widget
{
    public bool IsFromBottom { get; set; }

    protected internal override void Draw(UiRenderer renderer) => renderer.Fade(LocalRect, Color, IsFromBottom);
}
