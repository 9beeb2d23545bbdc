/*
 * Carries out one shot of the player's gun, from strayed aim to the handler that resolves it. Fire
 * records the gun and the ammo, asks Aim for a direction, and passes the line of flight to
 * Dispatch, which chooses between AutoAim, the gun's own moving effects and the Resolver. AutoAim
 * and Resolver share one Shooter, whose Weapon must be set before Fire is called.
 */
using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Arsenal;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Config;
using SableFen.Game.Core;

namespace SableFen.Game.Battle.Player;

/// <summary>The shots of the gun in the player's hands: where each goes, and who resolves it.</summary>
public sealed class PlayerShots
{
    private const float DecayOfOffset = 0.1f;

    private readonly HitEffects hitEffects;

    /// <summary>The next shot is off by at least this radius: the last one's offset, which decays quickly.</summary>
    private float minRandRadius;
    /// <summary>
    /// A time, despite its name: when the last shot was aimed.
    /// </summary>
    private double lastAimOffset;

    public PlayerShots(HitEffects hitEffects, TracerQueue tracers)
    {
        this.hitEffects = hitEffects;
        // The Resolver comes first because AutoAim is built on it. It gets the same hitEffects
        // that Dispatch clears, so clearing resets the budget it spends.
        Resolver = new ShotResolver(new Shooter(), hitEffects, tracers);
        AutoAim = new AutoAim(Resolver);
    }

    public ShotResolver Resolver { get; }

    public AutoAim AutoAim { get; }

    /// <summary>How far bullets fly.</summary>
    public float lenghtTest { get; set; } = VDefine.LENGHT_RAYCAST_NORMAL;

    /// <summary>Resolves the bullet that the gun spent in the frame before.</summary>
    public void Fire(PlayerController player)
    {
        Gameplay battle = Gameplay.instance;
        GunController gun = player.gun;
        if (!battle.listGunFireInBattle.Contains(weapon.idItem))
        {
            battle.listGunFireInBattle.Add(weapon.idItem);
        }

        battle.numberOfShootedAmmo++;
        Vector3 direction = Aim(player);
        Vector3 fromPoint =
            player.mainCamera.Object.Position + (VSystem.instance.missiontype == MissionType.AR ? -direction : direction);
        Vector3 toPoint = fromPoint + (direction * lenghtTest);
        // Set before Dispatch, which does not hand the point to ArrowEffectMove.
        gun.lastTargetPoint = toPoint;
        VSystem.instance.zombilePool.ZombieHearShot();
        bool freezes =
            VSystem.instance.random.Range(1, 101) / 100f <= gun.iceBulletPercent
            || ModManager.Instance.IsActiveMod(ModType.FreezeZombie, checkWQ: true);
        // The scope spans the whole dispatch, so hits resolved at once fall inside it, and it
        // closes even if a handler throws.
        using (ShotCounter.Begin())
        {
            Dispatch(gun, fromPoint, toPoint, freezes);
        }

        if (!VSystem.instance.isInPvpBattle())
        {
            gun.BulletBurstEffect(toPoint);
        }

        battle.IsShoted = true;
    }

    private UpgradeWeaponRecord weapon => Resolver.Shooter.Weapon!;

    private void Dispatch(GunController gun, Vector3 fromPoint, Vector3 toPoint, bool freezes)
    {
        var type = (GunType)weapon.gunType;
        // Auto-aim leaves before the accuracy loss and the clearing of hit effects below.
        if (type == GunType.AutoAim)
        {
            AutoAim.FireDoneAutoAim(fromPoint, toPoint, freezes);
            return;
        }

        gun.DescreaseAccuracy();
        // Must come before the shot is resolved: a zombie whose count reached 3 in the last shot
        // would otherwise show no more effects.
        hitEffects.Clear();
        switch (type)
        {
            case GunType.ShockWave:
                gun.ShockWaveEffectMove(toPoint, freezes);
                break;
            case GunType.Flame:
                gun.FlameEffectMove(toPoint, freezes);
                break;
            case GunType.Crossbow:
                gun.ArrowEffectMove(freezes);
                break;
            default:
                Resolver.Fire(type, fromPoint, toPoint, freezes);
                break;
        }
    }

    /// <summary>Where the player looks, offset by the gun's spread.</summary>
    private Vector3 Aim(PlayerController player)
    {
        // After an offset of 4, a shot 0.025 seconds later keeps three quarters of it, a floor of
        // 3; after 0.1 seconds the floor is 0.
        float decayed = minRandRadius * MathF.Max(0, 1 - ((float)(Clock.Time - lastAimOffset) / DecayOfOffset));
        float aimOffset = Rng.Range(decayed, MathF.Max(decayed, player.gun.curRadius)),
            angle = Rng.Range(0f, MathF.Tau);
        minRandRadius = aimOffset;
        lastAimOffset = Clock.Time;
        // The spread is a radius at 100 units ahead, so an offset of 5 turns the shot by about 2.9
        // degrees.
        var direction = Vector3.Normalize(new Vector3(aimOffset * MathF.Sin(angle), aimOffset * MathF.Cos(angle), 100));
        return Vector3.Transform(direction, player.Object.Rotation);
    }
}
