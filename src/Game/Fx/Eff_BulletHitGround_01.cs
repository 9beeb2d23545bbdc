/*
 * Throws up earth from ten particle systems at once, in counts fixed here: one hole, two flashes,
 * three of each smoke and five of each spawn.
 */
using SableFen.Engine;

namespace SableFen.Game.Fx;

/// <summary>A bullet in the ground, near by: it throws earth up.</summary>
public sealed class Eff_BulletHitGround_01 : EnvHitEff
{
    /// <summary>
    /// Null until the effect's builder assigns them: null! only quiets the compiler.
    /// </summary>
    public ParticleSystem bulletHole = null!,
        sflash = null!,
        smoke = null!,
        smoke1 = null!,
        smoke2 = null!,
        smoke3 = null!;
    public ParticleSystem smoke_v = null!,
        spawn = null!,
        spawn_b = null!,
        spawn_b2 = null!;

    public override void Emit()
    {
        Burst(bulletHole, 1);
        Burst(sflash, 2);
        Burst(smoke, 3);
        Burst(smoke1, 3);
        Burst(smoke2, 3);
        Burst(smoke3, 3);
        Burst(smoke_v, 3);
        Burst(spawn, 5);
        Burst(spawn_b, 5);
        Burst(spawn_b2, 5);
    }
}
