namespace SableFen.Engine;

/// <summary>A flat colour: lines, dimming, the ground of a bar.</summary>
public sealed class Fill : Widget
{
    protected internal override void Draw(Painter painter) => painter.Flat(Inside, Color);
}
