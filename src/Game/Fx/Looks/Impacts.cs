/*
 * Ties hit effects to template paths. Each method gives EffectTemplates.Hit the name that ends its
 * path, a member of HitEffects for the look, and a number. The look follows from that member and
 * not from the path, so several paths can share one.
 */
using SableFen.Engine;

namespace SableFen.Game.Fx.Looks;

/// <summary>The same hits as copies, for things that are not part of the scene: shields, thrown stones, tanks.</summary>
internal static class Impacts
{
    /// <summary>
    /// The name is written twice, in the path and in the call, and the two must be changed
    /// together.
    /// </summary>
    [Template("Effects/EF_BeShoot_0001")]
    private static SceneObject Flesh() => EffectTemplates.Hit("EF_BeShoot_0001", HitEffects.Flesh, 1.5f);

    [Template("Effects/EF_GunHitWoodShield_0001")]
    private static SceneObject WoodenShield() =>
        EffectTemplates.Hit("EF_GunHitWoodShield_0001", HitEffects.WoodenShield, 2f, facesPlayer: true);

    /// <summary>
    /// Has the same look as the metal walls below, but only the two shields ask to face the player.
    /// </summary>
    [Template("Effects/EF_GunHitIronShield_0001")]
    private static SceneObject IronShield() =>
        EffectTemplates.Hit("EF_GunHitIronShield_0001", HitEffects.Shield, 2f, facesPlayer: true);

    /// <summary>
    /// Shares HitEffects.Wall01 with the Wall_01 and Wall_Far paths, so a change to that look shows
    /// in all three.
    /// </summary>
    [Template("Effects/Eff_BulletHitWall")]
    private static SceneObject Wall() => EffectTemplates.Hit("Eff_BulletHitWall", HitEffects.Wall01, 2f);

    [Template("Effects/Eff_BulletHitWall_01")]
    private static SceneObject Wall01() => EffectTemplates.Hit("Eff_BulletHitWall_01", HitEffects.Wall01, 2f);

    /// <summary>
    /// Metal near and far both take the shield's look, without facing the player.
    /// </summary>
    [Template("Effects/Eff_BulletHitWall_02")]
    private static SceneObject Metal() => EffectTemplates.Hit("Eff_BulletHitWall_02", HitEffects.Shield, 2f);

    [Template("Effects/Eff_BulletHitWall_Far")]
    private static SceneObject WallFar() => EffectTemplates.Hit("Eff_BulletHitWall_Far", HitEffects.Wall01, 2f);

    [Template("Effects/Eff_BulletHitWall_Metal_Far")]
    private static SceneObject MetalFar() => EffectTemplates.Hit("Eff_BulletHitWall_Metal_Far", HitEffects.Shield, 2f);

    [Template("Effects/Eff_BulletHitGround_01")]
    private static SceneObject Ground() => EffectTemplates.Hit("Eff_BulletHitGround_01", HitEffects.Ground, 2f);

    [Template("Effects/Eff_BulletHitGround_02")]
    private static SceneObject GroundFar() => EffectTemplates.Hit("Eff_BulletHitGround_02", HitEffects.GroundFar, 2f);
}
