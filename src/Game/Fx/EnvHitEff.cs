using SableFen.Engine;

namespace SableFen.Game.Fx;

/// <summary>
/// What a bullet does to the thing it ends in. The scene holds one of each kind, moved from hit to hit; each names the particles
/// it is made of and how many of each a hit shows.
/// </summary>
public abstract class EnvHitEff : Component
{
    /// <summary>One burst where the object is now.</summary>
    public virtual void Emit()
    {
    }

    /// <summary>Starts the parts that go on by themselves.</summary>
    public virtual void Play()
    {
    }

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

/// <summary>Flesh, near by.</summary>
public class Eff_BeShot_01 : EnvHitEff
{
    public ParticleSystem? bloodSplatPlacer, splashyBloodDrops, splash;
    public int bl01 = 1, bl02 = 5, bl03 = 1;

    public override void Emit()
    {
        Burst(bloodSplatPlacer, bl01);
        Burst(splashyBloodDrops, bl02);
        Burst(splash, bl03);
    }

    public override void Play()
    {
        Run(bloodSplatPlacer);
        Run(splashyBloodDrops);
    }
}

/// <summary>Flesh, far away.</summary>
public sealed class Eff_BeShot_02 : Eff_BeShot_01;

/// <summary>A window or another thing that bursts into pieces of up to four kinds.</summary>
public sealed class Eff_WindowBroken : EnvHitEff
{
    public ParticleSystem? WindowBroken1, WindowBroken2, WindowBroken3, WindowBroken4;
    public int wb1 = 1, wb2 = 1, wb3 = 1, wb4 = 1;

    public override void Emit()
    {
        Burst(WindowBroken1, wb1);
        Burst(WindowBroken2, wb2);
        Burst(WindowBroken3, wb3);
        Burst(WindowBroken4, wb4);
    }

    public override void Play()
    {
        Run(WindowBroken1);
        Run(WindowBroken2);
        Run(WindowBroken3);
        Run(WindowBroken4);
    }
}
