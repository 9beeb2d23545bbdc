/*
 * Blends the width of the widget on its object, unclamped; without a widget it does nothing.
 */
namespace SableFen.Engine;

public sealed class TweenWidth : Tween
{
    public float From { get; set; }

    public float To { get; set; }

    protected override void Show(float t)
    {
        if (Object.Get<Widget>() is { } widget)
        {
            widget.Width = From + (To - From) * t;
        }
    }
}
