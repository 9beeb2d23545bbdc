using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Fx;
using SableFen.Game.Zombies.Hits;

namespace SableFen.Game.Battle.Player;

/// <summary>What leaves the muzzle and can be seen on its way: homing bullets, flames, waves, arrows.</summary>
public sealed partial class GunController
{
    private static ObjectPool trails => ObjectPool.Named("TrailEffect");

    /// <summary>A bullet that finds its target. It strikes when it arrives.</summary>
    /// <param name="part">None for a bullet that only flies.</param>
    public void AutoAimEffectMove(ZombiePartDetectOnHit? part, Vector3 des, bool freezebyskin)
    {
        SceneObject trail = trails.Spawn(MyTrail.Path)!;
        trail.Position = MuzzleInScene(obFire);
        trail.Get<MyTrail>()!.Init(this, part, des, freezebyskin);
    }

    public void SmokeTrailEffectMove(Vector3 des)
    {
        SceneObject trail = trails.Spawn(SmokeTrail.Path)!;
        trail.Position = MuzzleInScene(obFire);
        trail.Get<SmokeTrail>()!.Init(this, des);
    }

    public void ShockWaveEffectMove(Vector3 des, bool freezebyskin) =>
        Launch<ShockWave>(ShockWave.Path)?.Init(des, GetDamage(out bool isCrit), isCrit, freezebyskin);

    public void FlameEffectMove(Vector3 des, bool freezebyskin) =>
        Launch<Flame>(Flame.Path)?.Init(des, GetDamage(out bool isCrit), isCrit, freezebyskin);

    public void ArrowEffectMove(Vector3 des, bool freezebyskin) => Launch<Arrow>(Arrow.Path)?.Init(des, freezebyskin);

    /// <summary>A trail gives itself back.</summary>
    public void Despawn(SceneObject trail) => trails.Despawn(trail);

    /// <summary>Makes what the gun will shoot before the battle begins, so that no shot has to.</summary>
    private void ReadyProjectiles(UpgradeWeaponRecord gun)
    {
        if (gun.idItem == GUNID.SmokingRifle)
        {
            trails.Prepare(SmokeTrail.Path, 10);
        }

        switch ((GunType)gun.gunType)
        {
            case GunType.AutoAim:
                trails.Prepare(MyTrail.Path, 20);
                break;
            case GunType.Lightning:
                EffectPoolManager.instance.InitOneTime(Bolt, 35);
                break;
            case GunType.ShockWave:
                EffectPoolManager.instance.InitOneTime(ShockWave.Path, 10);
                break;
            case GunType.Flame:
                EffectPoolManager.instance.InitOneTime(Flame.Path, 10);
                break;
            case GunType.Crossbow:
                EffectPoolManager.instance.InitOneTime(Arrow.Path, 10);
                break;
        }
    }

    private T? Launch<T>(string path)
        where T : Component
    {
        SceneObject? shot = EffectPoolManager.instance.SpawnEff(path);
        if (shot != null)
        {
            shot.Position = MuzzleInScene(obFire);
        }

        return shot?.Get<T>();
    }
}
