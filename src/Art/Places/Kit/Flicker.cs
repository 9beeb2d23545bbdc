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
            bool fails = wanted == 1f && Random.Shared.Next(2) == 0;
            wanted = fails ? 1f - Depth * Random.Shared.NextSingle() : 1f;
            change = fails ? 0.04f + 0.1f * Random.Shared.NextSingle() : Pause * Random.Shared.NextSingle();
        }

        if (Object.Get<PointLight>() is { } lamp)
        {
            lamp.Strength += (wanted - lamp.Strength) * MathF.Min(1f, Clock.Delta * 25f);
        }
    }
}
