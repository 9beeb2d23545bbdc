/*
 * Shows a hit as one flash, one puff of smoke and five particles from each spawm system.
 */
using SableFen.Engine;

namespace SableFen.Game.Fx;

public sealed class Eff_BulletHitShield : EnvHitEff
{
    public ParticleSystem sflash = null!,
        smoke = null!,
        spawm = null!,
        spawm_b = null!;

    public override void Emit()
    {
        Burst(sflash, 1);
        Burst(smoke, 1);
        Burst(spawm, 5);
        Burst(spawm_b, 5);
    }
}
