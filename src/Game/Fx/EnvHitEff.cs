using SableFen.Engine;

namespace SableFen.Game.Fx;

/// <summary>
/// What a bullet does to the thing it ends in. The scene holds one of each kind, moved from hit to hit; each names the particles
/// it is made of and how many of each a hit shows.
/// </summary>
public abstract class EnvHitEff : Component
{
    /// <summary>One burst where the object is now.</summary>
    public virtual void Emit() { }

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
