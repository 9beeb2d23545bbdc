/*
 * Blends the colour of the widget on its object from From to To; without a widget it does nothing.
 */
namespace SableFen.Engine;

public sealed class TweenColor : Tween
{
    public Color From { get; set; } = Color.White;

    public Color To { get; set; } = Color.White;

    protected override void Show(float t)
    {
        if (Object.Get<Widget>() is { } widget)
        {
            widget.Color = Color.Lerp(From, To, t);
        }
    }
}
