using SableFen.Engine;

namespace SableFen.Art.Places;

/// <summary>A light that is about to fail, or a flame.</summary>
public sealed class Flicker : Component
{
    private float change;
    private float wanted = 1f;

    /// <summary>How dark it gets, from 0 to 1.</summary>
    public float Depth { get; set; } = 0.75f;

    /// <summary>Seconds between two changes, at most.</summary>
    public float Pause { get; set; } = 1.4f;

    protected override void Step()
    {
        change -= Clock.Delta;
        if (change <= 0f)
        {
            Pcg32 rng = Rng.OfLooks;
            bool fails = wanted == 1f && rng.Range(0, 2) == 0;
            wanted = fails ? 1f - Depth * rng.Value() : 1f;
            change = fails ? rng.Range(0.04f, 0.14f) : Pause * rng.Value();
        }

        if (Object.Get<PointLight>() is { } lamp)
        {
            lamp.Strength += (wanted - lamp.Strength) * MathF.Min(1f, Clock.Delta * 25f);
        }
    }
}
