/*
 * Blends the alpha of the widget on its object, clamped because an ease may overshoot; without a
 * widget it does nothing.
 */
namespace SableFen.Engine;

/// <summary>Fades a widget and everything below it.</summary>
public sealed class TweenAlpha : Tween
{
    public float From { get; set; } = 1f;

    public float To { get; set; } = 1f;

    protected override void Show(float t)
    {
        if (Object.Get<Widget>() is { } widget)
        {
            widget.Alpha = Math.Clamp(From + (To - From) * t, 0f, 1f);
        }
    }
}
