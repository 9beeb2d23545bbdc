using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Battle.Player;
using SableFen.Game.Config;
using SableFen.Game.Fx;
using SableFen.Game.Zombies;
using SableFen.Game.Zombies.Hits;

namespace SableFen.Game.Battle.Hud;

/// <summary>The way into shot resolution, which lives as long as the HUD. The work is <see cref="ShotResolver"/>'s.</summary>
public sealed partial class MainUIEvent
{
    private readonly TracerQueue tracers = new();
    private readonly HitEffects hitEffects;
    private readonly PlayerShots playerShots;
    private readonly ShotResolver otherShots;

    public MainUIEvent()
    {
        hitEffects = new HitEffects(this);
        playerShots = new PlayerShots(hitEffects, tracers);
        otherShots = ResolverFor(new Shooter());
    }

    /// <summary>The row of the player's gun.</summary>
    public UpgradeWeaponRecord? gunConfigCur
    {
        get => shots.Shooter.Weapon;
        set => shots.Shooter.Weapon = value;
    }

    /// <summary>Those that the next shot of a gun that aims by itself goes to.</summary>
    public List<FastCollider> listTarget => playerShots.AutoAim.listTarget;

    /// <summary>Percent of homing bullets that go to the head.</summary>
    public float percentAutoAimHitHead
    {
        set => playerShots.AutoAim.percentAutoAimHitHead = value;
    }

    /// <summary>Chance from 0 to 1 that a flame burns a bare head which it passes.</summary>
    public float percentFlameHitHead { get; set; } = Flame.HITSHOT_PERCENT;

    private ShotResolver shots => playerShots.Resolver;

    /// <summary>For somebody who fires with a gun of his own throughout the battle.</summary>
    public ShotResolver ResolverFor(Shooter shooter) => new(shooter, hitEffects, tracers);

    public void UpdateLenghtTest(int lenght) => playerShots.lenghtTest = lenght;

    public void SimulateFireBtnOnClick() => System.player?.SimulateFire();

    /// <summary>Works out what the player's bullet meets.</summary>
    public void FireDoneEvent()
    {
        if (System.player is not { } shooter)
        {
            return;
        }

        gunConfigCur = shooter.gun.gunConfig ?? System.GetDefaultGun();
        if (gunConfigCur == null)
        {
            return;
        }

        playerShots.Fire(shooter);
    }

    /// <summary>A shot from the muzzle <paramref name="tOther"/>, with its own damage and the reach of the player's gun.</summary>
    public void FireDoneEventByOther(SceneObject tOther, Vector3 pos, int dam, int type)
    {
        otherShots.Shooter.Weapon = gunConfigCur;
        otherShots.Shooter.Source = tOther;
        otherShots.Shooter.Damage = dam;
        FireDoneEventByOther(otherShots, tOther.Position, pos, type);
    }

    /// <summary>The same by somebody with a gun of his own.</summary>
    public static void FireDoneEventByOther(ShotResolver shooter, Vector3 fromPoint, Vector3 toPoint, int type)
    {
        shooter.Fire((GunType)type == GunType.ShotGun ? GunType.ShotGun : GunType.Normal, fromPoint, toPoint, false);
        Battle.IsShoted = true;
    }

    public bool FireDoneArrow(
        Vector3 fromPoint,
        Vector3 toPoint,
        ZombieBase entered,
        SceneObject? arrow,
        List<SceneObject> struck,
        bool freezebyskin
    ) => shots.FireDoneArrow(fromPoint, toPoint, entered, arrow, struck, freezebyskin);

    public bool BulletHitZombie(
        GunType gunType,
        ZombiePartDetectOnHit? zombiePartDetectOnHit,
        Vector3 pointHitFast,
        Vector3 toPoint,
        Vector3 fromPoint,
        List<SceneObject>? listZBOBHitted,
        float trailSize,
        int order,
        bool freezeBySkin
    ) =>
        shots.BulletHitZombie(
            gunType,
            zombiePartDetectOnHit,
            pointHitFast,
            toPoint,
            fromPoint,
            listZBOBHitted,
            trailSize,
            order,
            freezeBySkin
        );

    public void BulletFreeHit(BulletHit bulletHit, GunType gunType, float trailSize, float raycastLength, int order) =>
        shots.BulletFreeHit(bulletHit, gunType, trailSize, raycastLength, order);

    public void BulletFreeHit(Vector3 fromPoint, Vector3 tranDir, GunType gunType, float trailSize, int order) =>
        shots.BulletFreeHit(fromPoint, tranDir, gunType, trailSize, order);

    public void MiniGrenadesFreeHit(Vector3 fromPoint, Vector3 tranDir, GunType gunType, float trailSize, int order) =>
        shots.MiniGrenadesFreeHit(fromPoint, tranDir, gunType, trailSize, order);

    public void SimulateBulletFreeHit(Vector3 fromPoint, Vector3 tranDir, GunType gunType, float trailSize) =>
        shots.SimulateBulletFreeHit(fromPoint, tranDir, gunType, trailSize);

    public void DrawBullet(Vector3 pointB, float trailSize, int order) => tracers.Add(null, pointB, trailSize, order);

    /// <summary>No further streaks; those on their way fly on.</summary>
    public void StopNormalBulletTrail() => ParticleEffects.instance.effBulletTrail.Get<Eff_BulletTrail>()?.StopBulletTrail();

    private void UpdateAutoAim() => playerShots.AutoAim.Update(playerShots.lenghtTest);

    private void DrawTrails()
    {
        if (tracers.IsDue)
        {
            StartRoutine(DrawTracers());
        }

        ZombieEffect.instance.Update();
    }

    /// <summary>From where the muzzle is seen in this frame: only by its end have view, clips and recoil moved the gun.</summary>
    private IEnumerator<Wait> DrawTracers()
    {
        yield return Wait.EndOfFrame;
        tracers.Draw(gunConfigCur);
    }
}
