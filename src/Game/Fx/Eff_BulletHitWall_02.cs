/*
 * Shows a hit as one flash, two puffs of smoke, five spawn particles and a single spawn_wall.
 */
using SableFen.Engine;

namespace SableFen.Game.Fx;

public sealed class Eff_BulletHitWall_02 : EnvHitEff
{
    public ParticleSystem sflash = null!,
        smoke = null!,
        spawn = null!,
        spawn_wall = null!;

    public override void Emit()
    {
        Burst(sflash, 1);
        Burst(smoke, 2);
        Burst(spawn, 5);
        Burst(spawn_wall, 1);
    }
}
