namespace SableFen.Engine;

/// <summary>A flat colour: lines, dimming, the background of a bar.</summary>
public sealed class Fill : Widget
{
    protected internal override void Draw(UiRenderer renderer) => renderer.Flat(LocalRect, Color);
}
