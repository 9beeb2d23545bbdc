using System.Numerics;
using SableFen.Engine;

namespace SableFen.Game.Fx.Sequences;

/// <summary>Plays the particles of its object again and again, at uneven intervals.</summary>
public sealed class PlayParticle : Component
{
    public float delayFrom = 2.5f, delayTo = 7.5f;

    protected override void Enabled() => StartRoutine(PlayOften());

    private IEnumerator<Wait> PlayOften()
    {
        while (true)
        {
            yield return Wait.Seconds(Dice.Range(delayFrom, delayTo));
            if (Object.Get<ParticleSystem>() is { } particles)
            {
                particles.Stop();
                particles.Play();
            }
        }
    }
}

/// <summary>Puts another effect where it is, after a delay.</summary>
public sealed class playEF : Component
{
    public string Effect = "";
    public float DelayPlay, RandomFrom, RandlomTo;
    public bool RandomPlay;

    protected override void Created()
    {
        DelayPlay = RandomPlay ? Dice.Range(RandomFrom, RandlomTo) : DelayPlay;
        StartRoutine(Play());
    }

    private IEnumerator<Wait> Play()
    {
        yield return Wait.Seconds(DelayPlay);
        Templates.Create(Effect, Object);
    }
}

/// <summary>Spins, one way or the other.</summary>
public sealed class MyRotation : Component
{
    /// <summary>Degrees per second about its own axes.</summary>
    public Vector3 rot;

    protected override void Created() => rot = Dice.Range(0, 2) == 0 ? -rot : rot;

    protected override void Step() => Object.LocalRotation *= Angles.ToRotation(rot * Clock.Delta);
}

/// <summary>Draws its particles over others.</summary>
public sealed class UpParticleUI : Component
{
    public int sortingOther = 5;

    protected override void Created()
    {
        if (Object.Get<ParticleSystem>() is { } particles)
        {
            particles.DrawOrder = sortingOther;
        }
    }
}
