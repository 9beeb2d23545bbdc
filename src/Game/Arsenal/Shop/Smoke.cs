using System.Numerics;
using SableFen.Art.Interface;
using SableFen.Engine;

namespace SableFen.Game.Arsenal.Shop;

/// <summary>UI smoke: soft puffs that rise, swell and thin out.</summary>
internal sealed class Smoke : Component
{
    private const int Puffs = 12;

    /// <summary>Seconds that a puff lasts.</summary>
    private const float Life = 1.1f;

    private readonly Sprite[] puffs = new Sprite[Puffs];
    private float time,
        density;

    public bool IsPlaying { get; set; }

    protected override void Created()
    {
        for (int i = 0; i < Puffs; i++)
        {
            puffs[i] = Object.AddSprite($"Puff{i}", "light", new Area(0f, 0f, 120f, 100f));
            (puffs[i].Color, puffs[i].Alpha) = (Palette.Ash, 0f);
        }
    }

    protected override void Step()
    {
        time += Clock.RealDelta;
        density = Math.Clamp(density + Clock.RealDelta * (IsPlaying ? 4f : -2f), 0f, 1f);
        for (int i = 0; i < Puffs; i++)
        {
            // The golden ratio spreads their ages evenly without a visible wave.
            float age = (time / Life + i * 0.618f) % 1f;
            puffs[i].Object.LocalPosition = new Vector3((i - Puffs / 2f) * 32f + age * 24f, age * 110f, 0f);
            puffs[i].Object.LocalScale = new Vector3(0.5f + age);
            puffs[i].Alpha = density * 0.4f * MathF.Sin(age * MathF.PI);
        }
    }
}
