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
        SceneObject trail = trails.Spawn(myTrail[myTrail.Count > 1 ? Rng.OfLooks.Range(0, myTrail.Count) : 0])!;
        trail.Position = MuzzleInScene(obFire);
        trail.Get<MyTrail>()!.Init(this, part, des, freezebyskin);
    }

    public void SmokeTrailEffectMove(Vector3 des)
    {
        SceneObject trail = trails.Spawn(SmokeTrail.Path)!;
        trail.Position = MuzzleInScene(obFire);
        trail.Get<SmokeTrail>()!.Init(this, des);
    }

    public void ShockWaveEffectMove(Vector3 des, bool freezebyskin)
    {
        Launch<ShockWave>(ShockWave.Path)?.Init(des, GetDamage(out bool isCrit), isCrit, freezebyskin);
        gunLoader?.gunModel?.GetBelow<EF_GunSoundRing_01>()?.Play();
    }

    public void FlameEffectMove(Vector3 des, bool freezebyskin) =>
        Launch<Flame>(Flame.Path)?.Init(des, GetDamage(out bool isCrit), isCrit, freezebyskin);

    /// <summary>An arrow goes where the player looks, not where the spread would send it.</summary>
    public void ArrowEffectMove(bool freezebyskin)
    {
        DirectionLine line = directionLineForCrossbow!.Get<DirectionLine>()!;
        line.Recompute();
        Launch<Arrow>(Arrow.Path)?.Init(line, gunConfig!, GetDamage(out bool isCrit), isCrit, freezebyskin);
    }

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
                EffectPoolManager.instance.InitOneTime(ArrowInEnv.Path, 10);
                break;
            case GunType.Sniper:
                EffectPoolManager.instance.InitOneTime(SniperBullet.Path, 1);
                break;
        }
    }

    private T? Launch<T>(string path)
        where T : Component => SpawnAt(path, MuzzleInScene(obFire))?.Get<T>();

    private static SceneObject? SpawnAt(string path, Vector3 position)
    {
        SceneObject? effect = EffectPoolManager.instance.SpawnEff(path);
        effect?.Position = position;
        return effect;
    }
}
