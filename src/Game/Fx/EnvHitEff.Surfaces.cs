/*
 * Shows bullets that end in ground, wall, metal or shield: each class names its particle systems,
 * and its Emit fires them together in one call. HitLooks makes the components and fills the
 * fields, so a field added here needs particles there too. Burst and Run pass over a null in
 * silence, so a forgotten field simply does not show. Burst hands over a number, while Run starts
 * a system that goes by its own settings. None of these classes overrides Play or BreakOut, so
 * both do nothing for them.
 */
using SableFen.Engine;

namespace SableFen.Game.Fx;

/// <summary>A bullet in the ground, near by: it throws earth up.</summary>
public sealed class Eff_BulletHitGround_01 : EnvHitEff
{
    public ParticleSystem bulletHole = null!, sflash = null!, smoke = null!, smoke1 = null!, smoke2 = null!, smoke3 = null!;
    public ParticleSystem smoke_v = null!, spawn = null!, spawn_b = null!, spawn_b2 = null!;

    public override void Emit()
    {
        // HitLooks puts chips of earth here, so this is debris; the hole that stays is Mark in the
        // base class.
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

/// <summary>A bullet in the ground, far away.</summary>
public sealed class Eff_BulletHitGround_02 : EnvHitEff
{
    public ParticleSystem bulletHole = null!, smoke = null!, smoke1 = null!, smoke2 = null!, spawn = null!;

    public override void Emit()
    {
        Burst(bulletHole, 1);
        // No number is given, because HitLooks makes these four with Dusty, which sets a burst of
        // 4 on the system itself.
        Run(smoke);
        Run(smoke1);
        Run(smoke2);
        Run(spawn);
    }
}

public sealed class Eff_BulletHitShield : EnvHitEff
{
    public ParticleSystem sflash = null!, smoke = null!, spawm = null!, spawm_b = null!;

    public override void Emit()
    {
        Burst(sflash, 1);
        Burst(smoke, 1);
        Burst(spawm, 5);
        Burst(spawm_b, 5);
    }
}

public sealed class Eff_BulletHitWall : EnvHitEff
{
    public ParticleSystem bulletHole = null!, sflash = null!, smoke = null!, spawn = null!, spawn_b = null!;

    public override void Emit()
    {
        Burst(bulletHole, 1);
        Burst(sflash, 1);
        Run(smoke);
        Burst(spawn, 5);
        Burst(spawn_b, 3);
    }
}

public sealed class Eff_BulletHitWall_01 : EnvHitEff
{
    public ParticleSystem sflash = null!, smoke = null!, spawn = null!, spawn_b = null!;

    public override void Emit()
    {
        Burst(sflash, 1);
        Burst(smoke, 2);
        Burst(spawn, 5);
        Burst(spawn_b, 5);
    }
}

/// <summary>
/// HitLooks.Metal builds this kind. Both spawn and spawn_wall are sparks there, so a hit shows 5 +
/// 1 of them and no chips.
/// </summary>
public sealed class Eff_BulletHitWall_02 : EnvHitEff
{
    public ParticleSystem sflash = null!, smoke = null!, spawn = null!, spawn_wall = null!;

    public override void Emit()
    {
        Burst(sflash, 1);
        Burst(smoke, 2);
        Burst(spawn, 5);
        Burst(spawn_wall, 1);
    }
}

public sealed class Eff_BulletHitWall_Far : EnvHitEff
{
    public ParticleSystem bulletHole = null!, sflash = null!, smoke = null!, spawm = null!, spawm_b = null!, spawm_c = null!;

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

public sealed class Eff_BulletHitWall_Metal_Far : EnvHitEff
{
    public ParticleSystem sflash = null!, smoke = null!, spawm = null!, spawm_wall = null!;

    public override void Emit()
    {
        Burst(sflash, 1);
        Burst(smoke, 4);
        Burst(spawm, 7);
        Burst(spawm_wall, 1);
    }
}
