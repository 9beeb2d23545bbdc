/*
 * Applies one hit to one target, with the damage, sounds, splashes, tallies and tracer that follow
 * from it. Parts of zombies go through BulletHitZombie; other things go through BulletFreeHit,
 * whose public forms end in one private method unless a fighter is hit. Shots that come without a
 * list of hits find their target with MeetsScene, whose mask leaves zombies out. BulletHitZombie
 * reports to ShotCounter before it deals damage, so the shot has to be the current one by then to
 * be credited.
 */
using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Battle.Gifts;
using SableFen.Game.Battle.Scenery;
using SableFen.Game.Core;
using SableFen.Game.Fx;
using SableFen.Game.Zombies;
using SableFen.Game.Zombies.Hits;

namespace SableFen.Game.Battle.Player;

/// <summary>What one bullet does to the one thing that it hits.</summary>
public sealed partial class ShotResolver
{
    private const int SceneMask =
        GlobalLayersMask.DynamicObjectMask | GlobalLayersMask.ObstacleMask | GlobalLayersMask.GroundMask;

    /// <summary>Hits that a zombie felt. The crosshair answers each.</summary>
    public int Hits { get; private set; }

    /// <summary>
    /// BulletHitZombie raises it only for a hit that was felt and left the zombie dead, and always
    /// together with Hits.
    /// </summary>
    public int Kills { get; private set; }

    /// <summary>
    /// The part struck by the killing bullet decides, and such a kill is counted in Kills too.
    /// </summary>
    public int HeadKills { get; private set; }

    /// <summary>A part of a zombie, a thing that they threw, or a tank. True when it has killed.</summary>
    /// <param name="listZBOBHitted">Those whom this bullet has struck already; none for bullets that may strike again.</param>
    /// <param name="order">Number of the pellet.</param>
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
    )
    {
        if (zombiePartDetectOnHit is not { } part)
        {
            return false;
        }

        // A stone whose parent is no such thrown thing falls through to the checks for bodies
        // below, and so does any stone while there is no player.
        if (
            part.part == ZombiePart.Stone
            && part.Object.Parent?.Get<OBThrowByZombie>() is { } thrown
            && VSystem.instance.player is { } thrower
        )
        {
            ShotCounter.MeetTarget();
            int damage = thrower.gun.GetDamage(out bool isCrit);
            thrown.Behit(pointHitFast, damage, isCrit);
            AddTracer(pointHitFast, trailSize, order);
            return false;
        }

        if (part.part == ZombiePart.Enviroment && part.Object.Get<ControlDynamicObject>() is { } tank)
        {
            ShotCounter.MeetTarget();
            tank.BeHit(pointHitFast, gunType);
            AddTracer(pointHitFast, gunType == GunType.AutoAim ? 0 : trailSize, order);
            return false;
        }

        // One bullet hurts a body once: if it goes through an arm and then the chest, the arm puts
        // the root in the list and the chest returns here, without damage or tracer. With no list,
        // every call may hurt the body again.
        if (part.zombieRoot is not { } root || listZBOBHitted?.Contains(root) == true)
        {
            return false;
        }

        listZBOBHitted?.Add(root);
        ShotCounter.Strike();
        bool isKilled = false;
        // A body that is dead already takes no damage and gives false, so its death is not counted
        // twice. It still gets the hit effect and the tracer below.
        if (root.Get<ZombieBase>() is { isDeadAlready: false } zombie)
        {
            // The impact of a grenade hurts only kinds that feel it, and is also passed on to the
            // invulnerable. Others skip damage and tallies here, but not the sounds and the
            // effect.
            if (gunType != GunType.MiniGrenades || zombie.Kind.FeelsGrenadeImpact || zombie.IsInvulnerable)
            {
                // Asked before BeHit, so that the answer holds for the moment of impact, whatever
                // the hit does to the protection.
                bool isArmoured = zombie.protector?.IsProtected() == true;
                bool isFelt = part.BeHit(pointHitFast, toPoint - fromPoint, freezeBySkin, shooter.Damage);
                isKilled = zombie.isDead();
                // A hit that was not felt leaves a tracer and nothing else: it returns before the
                // tallies, the sounds and the effect.
                if (!isFelt)
                {
                    AddTracer(pointHitFast, trailSize, order);
                    return isKilled;
                }

                Hits++;
                Kills += isKilled ? 1 : 0;
                HeadKills += isKilled && part.part == ZombiePart.Head ? 1 : 0;

                if (isArmoured)
                {
                    // Iron does not bleed.
                    EffectPoolManager.instance.SpawnEff(EffectID.GunHitIronShield, pointHitFast);
                    SoundManager.instance.BulletFreeHit(EffectType.Iron, pointHitFast);
                    AddTracer(pointHitFast, trailSize, order);
                    return isKilled;
                }
            }

            SoundManager.instance.ZombieBeHit(part.part, zombie.GetZombieType(), zombie);
            SoundManager.instance.BulletStopped(part.part, zombie.zombieEquipment?.ShieldId ?? 0, pointHitFast);
        }

        hitEffects.Show(gunType, root, part, pointHitFast);
        AddTracer(pointHitFast, trailSize, order);
        return isKilled;
    }

    /// <summary>Anything on a bullet's path that is no body.</summary>
    /// <param name="raycastLength">Of the whole ray: it decides how fine the splash looks.</param>
    public void BulletFreeHit(BulletHit bulletHit, GunType gunType, float trailSize, float raycastLength, int order)
    {
        if (bulletHit.hitObject.Get<FastCollider>() is { } fighter)
        {
            fighter.BeHit(bulletHit);
            // The weapon's own trail size goes before the given one, which counts only when the
            // shooter has no weapon.
            AddTracer(bulletHit.hitPosition, shooter.Weapon?.trailSize ?? trailSize, 0);
            return;
        }

        BulletFreeHit(bulletHit.hitObject, bulletHit.hitPosition, gunType, trailSize, raycastLength, order);
    }

    /// <summary>A bullet without a list of hits: what it meets first in the scene.</summary>
    public void BulletFreeHit(Vector3 fromPoint, Vector3 tranDir, GunType gunType, float trailSize, int order)
    {
        if (MeetsScene(fromPoint, tranDir, out RayHit hit))
        {
            BulletFreeHit(hit.Object, hit.Point, gunType, trailSize, hit.Distance, order);
        }
    }

    /// <summary>A grenade from a launcher without a list of hits: it bursts where it meets the scene.</summary>
    public void MiniGrenadesFreeHit(Vector3 fromPoint, Vector3 tranDir, GunType gunType, float trailSize, int order)
    {
        if (!MeetsScene(fromPoint, tranDir, out RayHit hit))
        {
            return;
        }

        // It bursts before the thing is looked at, so anything in the scene sets it off. What is
        // neither a tank nor a surface merely gets no tracer.
        VSystem.instance.player?.UseMiniGrenades(hit.Point, freezeBySkin: false);
        if (hit.Object.Get<ControlDynamicObject>() is { } tank)
        {
            tank.BeHit(hit.Point, gunType);
        }
        else if (hit.Object.Get<ControlEffectObject>() is { } surface)
        {
            surface.BeHit(hit.Point, (int)gunType, 0);
        }
        else
        {
            return;
        }

        AddTracer(hit.Point, trailSize, order);
    }

    /// <summary>The tracer and the splash of such a bullet, which does nothing else.</summary>
    public void SimulateBulletFreeHit(Vector3 fromPoint, Vector3 tranDir, GunType gunType, float trailSize)
    {
        if (MeetsScene(fromPoint, tranDir, out RayHit hit) && hit.Object.Get<ControlEffectObject>() is { } surface)
        {
            surface.SimulateBeHit(hit.Point, (int)gunType);
            // This order is never below the number of queued tracers, so the streak is appended
            // and replaces none.
            AddTracer(hit.Point, trailSize, TracerQueue.OfItsOwn);
        }
    }

    private static bool MeetsScene(Vector3 from, Vector3 direction, out RayHit hit)
    {
        hit = default;
        // A direction without length cannot be normalized: its parts would be NaN. The squared
        // length is compared, so anything up to about 0.0001 long counts as no direction, and no
        // ray is cast.
        return direction.LengthSquared() > 1e-8f
            && Physics.RayCast(from, Vector3.Normalize(direction), out hit, layers: SceneMask);
    }

    private void BulletFreeHit(SceneObject thing, Vector3 point, GunType gunType, float trailSize, float length, int order)
    {
        if (thing.Get<ControlDynamicObject>() is { } tank)
        {
            tank.BeHit(point, gunType);
        }
        else if (thing.Get<LuckyGiftController>() is { } gift)
        {
            gift.BeHit(point, gunType);
        }
        else if (thing.Get<ControlEffectObject>() is { } surface)
        {
            surface.BeHit(point, (int)gunType, length);
            thing.Send("OnBulletHit", new BulletHitEvent(point));
        }
        else
        {
            return;
        }

        if (gunType == GunType.AutoAim && VSystem.instance.player is { } player)
        {
            // Auto-aim shows these effects in place of a tracer. Without a weapon the count is
            // null, the comparison is false, and the loop does not run.
            for (int i = 0; i < shooter.Weapon?.bulletCount; i++)
            {
                player.gun.AutoAimEffectMove(null, point, freezebyskin: false);
            }
        }
        else
        {
            AddTracer(point, trailSize, order);
        }
    }
}
