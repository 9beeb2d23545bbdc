using SableFen.Engine;

namespace SableFen.Game.Fx.Looks;

/// <summary>The same hits as copies, for things that are not part of the scene: shields, thrown stones, tanks.</summary>
internal static class Impacts
{
    [Template("Effects/EF_BeShoot_0001")]
    private static SceneObject Flesh() => Made.Hit("EF_BeShoot_0001", HitLooks.Flesh, 1.5f);

    [Template("Effects/EF_GunHitWoodShield_0001")]
    private static SceneObject WoodenShield() => Made.Hit("EF_GunHitWoodShield_0001", HitLooks.WoodenShield, 2f, facesPlayer: true);

    [Template("Effects/EF_GunHitIronShield_0001")]
    private static SceneObject IronShield() => Made.Hit("EF_GunHitIronShield_0001", HitLooks.Shield, 2f, facesPlayer: true);

    [Template("Effects/Eff_BulletHitWall")]
    private static SceneObject Wall() => Made.Hit("Eff_BulletHitWall", HitLooks.Wall01, 2f);

    [Template("Effects/Eff_BulletHitWall_01")]
    private static SceneObject Wall01() => Made.Hit("Eff_BulletHitWall_01", HitLooks.Wall01, 2f);

    [Template("Effects/Eff_BulletHitWall_02")]
    private static SceneObject Metal() => Made.Hit("Eff_BulletHitWall_02", HitLooks.Shield, 2f);

    [Template("Effects/Eff_BulletHitWall_Far")]
    private static SceneObject WallFar() => Made.Hit("Eff_BulletHitWall_Far", HitLooks.Wall01, 2f);

    [Template("Effects/Eff_BulletHitWall_Metal_Far")]
    private static SceneObject MetalFar() => Made.Hit("Eff_BulletHitWall_Metal_Far", HitLooks.Shield, 2f);

    [Template("Effects/Eff_BulletHitGround_01")]
    private static SceneObject Ground() => Made.Hit("Eff_BulletHitGround_01", HitLooks.Ground, 2f);

    [Template("Effects/Eff_BulletHitGround_02")]
    private static SceneObject GroundFar() => Made.Hit("Eff_BulletHitGround_02", HitLooks.GroundFar, 2f);
}
