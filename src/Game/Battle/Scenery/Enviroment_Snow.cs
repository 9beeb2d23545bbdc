using System.Numerics;
using SableFen.Engine;

namespace SableFen.Game.Battle.Scenery;

/// <summary>Falling snow that takes turns between calm spells and gusts from one side.</summary>
public sealed class Enviroment_Snow : Component
{
    public ParticleSystem SnowParticles = null!;

    /// <summary>The least and the most seconds of a calm spell; the most is never drawn.</summary>
    public Vector2 sleepTime = new(5f, 10f);

    /// <summary>A gust is blowing.</summary>
    public bool IsRandom;

    /// <summary>The wind over a gust, from 0 to 1 of its length.</summary>
    public Func<float, float> CurverParAnim = share => MathF.Sin(Math.Clamp(share, 0f, 1f) * MathF.PI);

    /// <summary>Seconds of a gust, and what its curve is divided by.</summary>
    public float Duration = 3f,
        StrengtWind = 5f;
    public bool StartNow;

    /// <summary>Seconds into the gust, and into the calm.</summary>
    public float timeCount,
        timeCountFrequence;

    /// <summary>It is calm.</summary>
    public bool TurnFrequence = true;

    /// <summary>Seconds of this calm spell, and the wind's sign along x.</summary>
    public int durationFrequence = 5,
        directionPar;

    protected override void FixedStep()
    {
        if (StartNow)
        {
            BeginGust();
        }

        if (IsRandom)
        {
            Blow();
        }

        if (TurnFrequence && (timeCountFrequence += Clock.FixedDelta) > durationFrequence)
        {
            StartNow = true;
            TurnFrequence = false;
        }
    }

    private void BeginGust()
    {
        SnowParticles.Rate = Rng.OfLooks.Range(30, 50);
        StartNow = false;
        IsRandom = true;
        timeCount = 0f;
        foreach (SceneObject flurry in SnowParticles.Object.Children)
        {
            flurry.Active = true;
        }

        directionPar = Rng.OfLooks.Range(0, 100) < 51 ? -1 : 1;
    }

    private void Blow()
    {
        timeCount += Clock.FixedDelta;
        var wind = new Vector3(CurverParAnim(timeCount / Duration) / StrengtWind * directionPar, 0f, 0f);
        foreach (ref Particle flake in SnowParticles.Particles)
        {
            flake.Velocity = wind;
        }

        if (timeCount > Duration)
        {
            SnowParticles.Rate = Rng.OfLooks.Range(10, 15);
            IsRandom = false;
            TurnFrequence = true;
            durationFrequence = Rng.OfLooks.Range((int)sleepTime.X, (int)sleepTime.Y);
            timeCountFrequence = 0f;
        }
    }
}
