/*
 * Sets the draw order once, on creation, and only for a particle system on its own object.
 */
using SableFen.Engine;

namespace SableFen.Game.Fx.Sequences;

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
