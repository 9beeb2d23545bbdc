/*
 * Turns a press of the fire button into a shot, and the shot into hits on zombies and scenery.
 * FireBtnOnClick decides whether the gun fires, reloads or clicks empty. FireDoneEvent strays the
 * aim, counts the shot and lets Resolve pick the handler for the gun's type; FireDoneEventByOther
 * sends somebody else's bullet through the shotgun or straight-bullet handler. The straight-bullet
 * handler reads gunConfigCur and the hit lists are shared between shots, so the gun must be set
 * and the lists emptied before it runs.
 */
using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Arsenal;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Battle.Player;
using SableFen.Game.Core;
using SableFen.Game.Fx;
using SableFen.Game.Tutorial;
using SableFen.Game.Zombies.Hits;

namespace SableFen.Game.Battle.Hud;

/// <summary>From the trigger to the hits. The gun answers in the same frame; what its bullet meets is worked out in the next.</summary>
public sealed partial class MainUIEvent
{
    /// <summary>
    /// GetPenetrateLimit picks in a fixed order: pow beats activePiercing, which beats the gun's
    /// own penetrateLimit_. A gun with a limit of 3 gets 100 with the mod, and no practical limit
    /// in rage.
    /// </summary>
    private const int EverythingPassed = int.MaxValue,
        PiercingModPasses = 100;
    private const float DecayOfOffset = 0.1f;

    private readonly List<BulletHit> bulletHits = [];
    private readonly List<RayHit> raycastHits = [];
    private readonly List<SceneObject> listZBOBHitted = [];

    /// <summary>How far bullets fly.</summary>
    private float lenghtTest = VDefine.LENGHT_RAYCAST_NORMAL;

    /// <summary>The next shot strays at least so far: the last one's straying, soon forgotten.</summary>
    private float minRandRadius;
    /// <summary>
    /// Holds the time of the last shot, not its offset; Aim measures the decay of minRandRadius
    /// from it.
    /// </summary>
    private double lastAimOffset;

    /// <summary>The shooter, while it is not the player, and what his bullets do.</summary>
    public SceneObject? _source;
    public int other_damage;

    public void UpdateLenghtTest(int lenght) => lenghtTest = lenght;

    partial void SetUpShots() => UpdateLenghtTest(player.gun.ShotLength());

    public void SimulateFireBtnOnClick() => VSystem.instance.player?.SimulateFire();

    /// <summary>Works out what the player's bullet meets.</summary>
    public void FireDoneEvent()
    {
        if (VSystem.instance.player is not { } player)
        {
            return;
        }

        Gameplay battle = Gameplay.instance;
        GunController gun = player.gun;
        // Kept in the field because the handlers and the tracers read the gun from there. With
        // neither a gun nor a default one, nothing is fired or counted.
        gunConfigCur = gun.gunConfig ?? VSystem.instance.GetDefaultGun();
        if (gunConfigCur == null)
        {
            return;
        }

        var type = (GunType)gunConfigCur.gunType;
        // A shock wave leaves the per-shot kill and headshot counts as they are; every other type
        // starts them from zero.
        if (type != GunType.ShockWave)
        {
            countFrameCheckShot = Clock.Frame + 2;
            battle.CountZBDeadAtOneShot = battle.CountZBHeadShotAtOneShot = 0;
        }

        if (!battle.listGunFireInBattle.Contains(gunConfigCur.idItem))
        {
            battle.listGunFireInBattle.Add(gunConfigCur.idItem);
        }

        battle.numberOfShootedAmmo++;
        Vector3 direction = Aim(player);
        // The ray starts one unit ahead of the camera along the strayed direction, or one unit
        // behind it in AR missions.
        Vector3 fromPoint =
            player.mainCamera.Object.Position + (VSystem.instance.missiontype == MissionType.AR ? -direction : direction);
        Vector3 toPoint = fromPoint + (direction * lenghtTest);
        gun.lastTargetPoint = toPoint;
        listZBOBHitted.Clear();
        VSystem.instance.zombilePool.ZombieHearShot();
        // The roll starts at 0.01, so an iceBulletPercent of 0 never freezes by chance, while 0.25
        // freezes on rolls of 1 to 25. The mod is asked only when the roll fails.
        bool freezes =
            VSystem.instance.random.Range(1, 101) / 100f <= gun.iceBulletPercent
            || ModManager.Instance.IsActiveMod(ModType.FreezeZombie, checkWQ: true);
        // Auto-aim costs no accuracy here and keeps the effect counts and hit list of earlier
        // shots.
        if (type != GunType.AutoAim)
        {
            gun.DescreaseAccuracy();
            listPlayEff.Clear();
            bulletHits.Clear();
        }

        // Only a straight bullet that struck a zombie part returns true, so a shot adds one here
        // at most, however many bodies it pierces.
        if (Resolve(type, fromPoint, toPoint, freezes))
        {
            battle.numberOfShootedAmmoOnZombie++;
        }

        battle.IsShoted = true;
    }

    /// <summary>A shot of somebody else: a drone, or another player's fighter. <see cref="_source"/> is set meanwhile.</summary>
    public void FireDoneEventByOther(SceneObject tOther, Vector3 pos, int dam, int type)
    {
        other_damage = dam;
        listZBOBHitted.Clear();
        listPlayEff.Clear();
        bulletHits.Clear();
        // Every type but ShotGun flies as a plain straight bullet, and neither kind freezes.
        if ((GunType)type == GunType.ShotGun)
        {
            FireDoneShotgun(tOther.Position, pos, false);
        }
        else if (FireDoneNormal(tOther.Position, pos, GunType.Normal, false))
        {
            Gameplay.instance.numberOfShootedAmmoOnZombie++;
        }

        Gameplay.instance.IsShoted = true;
    }

    partial void FireBtnOnClick(bool isFirstTime)
    {
        VSystem game = VSystem.instance;
        if (game.isInPvpBattle() || game.player is not { } player)
        {
            return;
        }

        GunController gun = player.gun;
        if (game.isGameEnded || TutorialManager.instance.isStopShooting)
        {
            gun.StopShotting();
        }
        else if (gun.GunCanFire())
        {
            // Counting restarts before the player fires, so the wait is measured from this shot.
            countFireRate = 0;
            countFireRateState = eCountFireRate.Counting;
            player.Fire(isFirstTime);
        }
        else if (game.GetCurBulletGun(gun.gunID) > 0)
        {
            // The gun cannot fire although bullets are left, so it may need a reload. The empty
            // click sounds only when none are left and the hands are idle.
            gun.CheckAndReload();
        }
        else if (gun.handStatus == TwoHandStatus.Idle)
        {
            SoundManager.instance.GunBulletEmpty(gun.gunLoader?.configAnim);
        }
    }

    /// <summary>Where the player looks, strayed by the gun's spread.</summary>
    private Vector3 Aim(PlayerController player)
    {
        // The floor falls in a straight line to zero within DecayOfOffset. After an offset of 2, a
        // shot 0.05 seconds later strays by at least 1.
        float decayed = minRandRadius * MathF.Max(0, 1 - ((float)(Clock.Time - lastAimOffset) / DecayOfOffset));
        // The inner Max keeps the range from turning upside down when curRadius is below the
        // floor: with a floor of 1 and a curRadius of 0.5, the offset is simply 1.
        float aimOffset = Rng.Range(decayed, MathF.Max(decayed, player.gun.curRadius)),
            angle = Rng.Range(0f, MathF.Tau);
        minRandRadius = aimOffset;
        lastAimOffset = Clock.Time;
        // The offset is measured 100 units ahead, so an offset of 10 is about 5.7 degrees off the
        // centre. The direction is built in the player's own space and then turned by his
        // rotation.
        var direction = Vector3.Normalize(new Vector3(aimOffset * MathF.Sin(angle), aimOffset * MathF.Cos(angle), 100));
        return Vector3.Transform(direction, player.Object.Rotation);
    }

    private bool Resolve(GunType type, Vector3 fromPoint, Vector3 toPoint, bool freezes)
    {
        switch (type)
        {
            case GunType.AutoAim:
                FireDoneAutoAim(fromPoint, toPoint, freezes);
                return false;
            case GunType.ShotGun:
                FireDoneShotgun(fromPoint, toPoint, freezes);
                return false;
            case GunType.MiniGrenades:
                FireDoneMiniGrenades(fromPoint, toPoint, freezes);
                return false;
            case GunType.Lightning:
                FireDoneLighting(fromPoint, toPoint, freezes);
                return false;
            case GunType.ShockWave:
                // The player is certain to exist, since FireDoneEvent returns early without one.
                VSystem.instance.player!.gun.ShockWaveEffectMove(toPoint, freezes);
                return false;
            case GunType.Flame:
                VSystem.instance.player!.gun.FlameEffectMove(toPoint, freezes);
                return false;
            case GunType.Crossbow:
                VSystem.instance.player!.gun.ArrowEffectMove(toPoint, freezes);
                return false;
            default:
                return FireDoneNormal(fromPoint, toPoint, type, freezes);
        }
    }

    /// <summary>A straight bullet. True when it struck a zombie.</summary>
    private bool FireDoneNormal(Vector3 fromPoint, Vector3 toPoint, GunType gunType, bool freezebyskin)
    {
        SetLastAction(LastAction.FireNormal);
        if (!CollectHits(fromPoint, toPoint, gunConfigCur!.radiusCast, gunConfigCur.radiusCast))
        {
            return false;
        }

        bool hasHit = false;
        float length = Vector3.Distance(toPoint, fromPoint);
        foreach (BulletHit hit in bulletHits)
        {
            // Whatever carries no zombie part is struck as scenery and leaves hasHit alone, so
            // hitting only such things does not count as a hit on a zombie.
            if (hit.hitObject.Get<ZombiePartDetectOnHit>() is not { } part)
            {
                BulletFreeHit(hit, gunType, gunConfigCur.trailSize, length, 0);
                continue;
            }

            hasHit = true;
            BulletHitZombie(
                gunType,
                part,
                hit.hitPosition,
                toPoint,
                fromPoint,
                listZBOBHitted,
                gunConfigCur.trailSize,
                0,
                freezebyskin
            );
        }

        return hasHit;
    }

    private bool CollectHits(Vector3 fromPoint, Vector3 toPoint, float nearRadius, float radius)
    {
        // Two passes: the first fills raycastHits with what lies near the line, the second takes
        // that list and works out the parts struck in bulletHits. The order matters, because the
        // second would otherwise work on the list of an earlier shot.
        VUtil.GetZombieColForGun(fromPoint, toPoint, nearRadius, raycastHits);
        return VUtil.GetZombiePartColForGun(
            fromPoint,
            toPoint,
            raycastHits,
            radius,
            GetPenetrateLimit(),
            gunConfigCur!.armorPiercing,
            bulletHits,
            _source
        );
    }

    /// <summary>Rage passes through everybody.</summary>
    private int GetPenetrateLimit() =>
        VSystem.instance.player is { pow: true } ? EverythingPassed
        : VSystem.instance.player is { gun.activePiercing: true } ? PiercingModPasses
        : gunConfigCur!.penetrateLimit_;

    private static void SetLastAction(LastAction action)
    {
        if (VSystem.instance.player is { } player)
        {
            player.lastAct = action;
        }
    }
}
