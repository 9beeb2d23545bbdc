/*
 * Shows a hit as one flash, four puffs of smoke, seven spawm particles and a single spawm_wall.
 */
using SableFen.Engine;

namespace SableFen.Game.Fx;

public sealed class Eff_BulletHitWall_Metal_Far : EnvHitEff
{
    public ParticleSystem sflash = null!,
        smoke = null!,
        spawm = null!,
        spawm_wall = null!;

    public override void Emit()
    {
        Burst(sflash, 1);
        Burst(smoke, 4);
        Burst(spawm, 7);
        Burst(spawm_wall, 1);
    }
}
