/*
 * Scales its object between two factors, and lets a single call to Play set up and start that
 * movement.
 */
using System.Numerics;

namespace SableFen.Engine;

public sealed class TweenScale : Tween
{
    public Vector3 From { get; set; } = Vector3.One;

    public Vector3 To { get; set; } = Vector3.One;

    /// <summary>Grows or shrinks a flat thing, from one factor to another.</summary>
    public static TweenScale Play(
        SceneObject target,
        float from,
        float to,
        float seconds,
        Ease ease = Ease.Linear,
        float delay = 0f
    )
    {
        // Reuses the object's tween if it has one, so a new call replaces the running movement.
        // Style, Curve and Group keep their earlier values.
        TweenScale tween = Of<TweenScale>(target);
        (tween.From, tween.To) = (new Vector3(from, from, 1f), new Vector3(to, to, 1f));
        (tween.Duration, tween.Ease, tween.Delay) = (seconds, ease, delay);
        // Must follow the settings above, as it shows From at once, before any delay.
        tween.ResetToBeginning();
        tween.PlayForward();
        return tween;
    }

    protected override void Show(float t) => Object.LocalScale = Vector3.Lerp(From, To, t);
}
