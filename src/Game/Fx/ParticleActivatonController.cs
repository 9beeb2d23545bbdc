using SableFen.Engine;
using SableFen.Game.Core;

namespace SableFen.Game.Fx;

/// <summary>Switches the particles of hits off once the last particle has gone, so that idle ones cost nothing.</summary>
public sealed class ParticleActivatonController : ManualSingletonMono<ParticleActivatonController>
{
    private readonly List<ParticleSystem> particleSystem = new(50);

    /// <summary>Wakes a system that is about to emit.</summary>
    public void Active(ParticleSystem sys)
    {
        sys.Object.Active = true;
        if (!particleSystem.Contains(sys))
        {
            particleSystem.Add(sys);
        }
    }

    public static bool IsAlive(ParticleSystem sys)
    {
        foreach (ref readonly Particle particle in sys.Particles)
        {
            if (particle.Age < particle.Life)
            {
                return true;
            }
        }

        return false;
    }

    protected override void Step()
    {
        for (int i = particleSystem.Count - 1; i >= 0; i--)
        {
            ParticleSystem sys = particleSystem[i];
            bool isShown = sys is { IsDestroyed: false, Object.ActiveInScene: true };
            if (isShown && IsAlive(sys))
            {
                continue;
            }

            if (isShown)
            {
                sys.Object.Active = false;
            }

            particleSystem.RemoveAt(i);
        }
    }
}
