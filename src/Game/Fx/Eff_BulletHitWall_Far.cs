/*
 * Shows a hit in a wall with a hole, a flash, smoke and three sprays of particles, part of which
 * BreakOut dyes before Emit.
 */
using SableFen.Engine;

namespace SableFen.Game.Fx;

public sealed class Eff_BulletHitWall_Far : EnvHitEff
{
    public ParticleSystem bulletHole = null!,
        sflash = null!,
        smoke = null!,
        spawm = null!,
        spawm_b = null!,
        spawm_c = null!;

    /// <summary>The colour of stone where the surface doesn't tell its own.</summary>
    public Color Raw { get; set; }

    /// <summary>
    /// The surface's own colour wins over Raw; hole, flash and spawm_c are not dyed.
    /// </summary>
    public override void BreakOut(Color? raw) => Dye(raw ?? Raw, smoke, spawm, spawm_b);

    public override void Emit()
    {
        Burst(bulletHole, 1);
        Burst(sflash, 1);
        Run(smoke);
        Burst(spawm, 5);
        Burst(spawm_b, 5);
        Burst(spawm_c, 7);
    }
}
