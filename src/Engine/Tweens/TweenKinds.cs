/*
 * Ties the timing of Tween to concrete properties: each class writes one property of its object,
 * or of the widget on it, blended between From and To. The base calls Show with the eased share on
 * a reset, on the first enabling and on each step past the delay. From and To are read anew each
 * time, so a change during play shows at the next call.
 */
using System.Numerics;

namespace SableFen.Engine;

/// <summary>Moves an object inside its parent.</summary>
public sealed class TweenPosition : Tween
{
    public Vector3 From { get; set; }

    public Vector3 To { get; set; }

    protected override void Show(float share) => Object.LocalPosition = Vector3.Lerp(From, To, share);
}

public sealed class TweenScale : Tween
{
    public Vector3 From { get; set; } = Vector3.One;

    public Vector3 To { get; set; } = Vector3.One;

    protected override void Show(float share) => Object.LocalScale = Vector3.Lerp(From, To, share);
}

/// <summary>Turns an object by degrees about x, y and z; more than a full turn is possible.</summary>
public sealed class TweenRotation : Tween
{
    public Vector3 From { get; set; }

    public Vector3 To { get; set; }

    /// <summary>
    /// Blends the three angles as plain numbers, not by the shortest way, so 0 to 720 makes two
    /// full turns.
    /// </summary>
    protected override void Show(float share) => Object.LocalAngles = Vector3.Lerp(From, To, share);
}

/// <summary>Fades a widget and everything below it.</summary>
public sealed class TweenAlpha : Tween
{
    public float From { get; set; } = 1f;

    public float To { get; set; } = 1f;

    protected override void Show(float share)
    {
        if (Object.Get<Widget>() is { } widget)
        {
            // A back or elastic ease or a custom curve can pass either end, so the result is held
            // within 0 to 1.
            widget.Alpha = Math.Clamp(From + (To - From) * share, 0f, 1f);
        }
    }
}

public sealed class TweenColor : Tween
{
    public Color From { get; set; } = Color.White;

    public Color To { get; set; } = Color.White;

    protected override void Show(float share)
    {
        if (Object.Get<Widget>() is { } widget)
        {
            widget.Color = Color.Lerp(From, To, share);
        }
    }
}

public sealed class TweenWidth : Tween
{
    public float From { get; set; }

    public float To { get; set; }

    protected override void Show(float share)
    {
        if (Object.Get<Widget>() is { } widget)
        {
            widget.Width = From + (To - From) * share;
        }
    }
}
