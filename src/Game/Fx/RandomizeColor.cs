/*
 * Gives the widget on its own object a new random colour about every tenth of a second, and does
 * nothing without one.
 */
using SableFen.Engine;

namespace SableFen.Game.Fx;

/// <summary>Makes the widget of its object flicker through random colours.</summary>
public sealed class RandomizeColor : Component
{
    private const float Seconds = 0.1f;

    private Widget? me;
    private float count;

    protected override void Created() => me = Object.Get<Widget>();

    protected override void Step()
    {
        if (me != null && (count += Clock.Delta) > Seconds)
        {
            count = 0f;
            me.Color = new Color(Channel(), Channel(), Channel());
        }
    }

    /// <summary>
    /// Keeps each channel between 0.1 and 0.9, away from the extremes.
    /// </summary>
    private static float Channel() => 0.1f + Rng.OfLooks.Value() * 0.8f;
}
