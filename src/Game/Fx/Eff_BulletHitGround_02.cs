/*
 * Marks a distant hit in the ground: the hole is a burst of one, while smoke and spawn go through
 * Run without a count.
 */
using SableFen.Engine;

namespace SableFen.Game.Fx;

/// <summary>A bullet in the ground, far away.</summary>
public sealed class Eff_BulletHitGround_02 : EnvHitEff
{
    public ParticleSystem bulletHole = null!,
        smoke = null!,
        smoke1 = null!,
        smoke2 = null!,
        spawn = null!;

    public override void Emit()
    {
        Burst(bulletHole, 1);
        Run(smoke);
        Run(smoke1);
        Run(smoke2);
        Run(spawn);
    }
}
