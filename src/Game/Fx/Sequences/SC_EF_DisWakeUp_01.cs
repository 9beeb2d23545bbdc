using SableFen.Engine;

namespace SableFen.Game.Fx.Sequences;

/// <summary>Draws the particles of its object over everything else in the scene.</summary>
public sealed class SC_EF_DisWakeUp_01 : Component
{
    /// <summary>Above all that effects use among themselves.</summary>
    internal const int OverOthers = 20;

    protected override void Created()
    {
        foreach (ParticleSystem particles in Object.GetAllBelow<ParticleSystem>(hidden: true))
        {
            particles.DrawOrder = OverOthers;
        }
    }
}
