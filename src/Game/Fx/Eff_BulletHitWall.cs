using SableFen.Engine;

namespace SableFen.Game.Fx;

public sealed class Eff_BulletHitWall : EnvHitEff
{
    public ParticleSystem bulletHole = null!,
        sflash = null!,
        smoke = null!,
        spawn = null!,
        spawn_b = null!;

    public override void Emit()
    {
        Burst(bulletHole, 1);
        Burst(sflash, 1);
        Run(smoke);
        Burst(spawn, 5);
        Burst(spawn_b, 3);
    }
}
