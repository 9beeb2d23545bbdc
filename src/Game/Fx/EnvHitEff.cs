using SableFen.Engine;

namespace SableFen.Game.Fx;

/// <summary>
/// What a bullet does to the thing it ends in. The scene holds one of each kind, moved from hit to hit; each names the particles
/// it is made of and how many of each a hit shows.
/// </summary>
public abstract class EnvHitEff : Component
{
    /// <summary>The hole that stays; none in what moves or shatters.</summary>
    public ParticleSystem? Mark { get; set; }

    /// <summary>One burst where the object is now.</summary>
    public virtual void Emit() { }

    /// <summary>The colour of the pieces; none for the usual one.</summary>
    public virtual void BreakOut(Color? raw) { }

    /// <summary>Starts the parts that go on by themselves.</summary>
    public virtual void Play() { }

    protected static void Burst(ParticleSystem? particles, int number)
    {
        if (particles != null)
        {
            Wake(particles);
            particles.Emit(number);
        }
    }

    protected static void Run(ParticleSystem? particles)
    {
        if (particles != null)
        {
            Wake(particles);
            particles.Play();
        }
    }

    protected static void Dye(Color raw, params ReadOnlySpan<ParticleSystem> parts)
    {
        foreach (ParticleSystem part in parts)
        {
            if (part.IsAdditive)
            {
                continue; // Sparks glow alike out of everything.
            }

            part.StartColor = raw.WithAlpha(part.StartColor.A);
            part.OtherStartColor = raw.Times(0.75f).WithAlpha(part.OtherStartColor?.A ?? part.StartColor.A);
        }
    }

    private static void Wake(ParticleSystem particles)
    {
        if (ParticleActivatonController.instance is { } tracker)
        {
            tracker.Active(particles);
        }
        else
        {
            particles.Object.Active = true;
        }
    }
}
