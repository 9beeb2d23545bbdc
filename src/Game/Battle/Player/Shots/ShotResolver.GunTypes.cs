/*
 * Works out the shots of shotguns, grenade launchers and lightning, which Fire hands over once the
 * shared lists are empty. The shotgun collects hits anew for each pellet, while the other two take
 * a single target from FirstHit. Parts of zombies then go to BulletHitZombie and other things to
 * BulletFreeHit, except that lightning deals its own damage to bodies as it leaps. The launcher
 * ends with a burst, whatever the direct hit did.
 */
using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Fx;
using SableFen.Game.Zombies;
using SableFen.Game.Zombies.Hits;

namespace SableFen.Game.Battle.Player;

/// <summary>Guns whose shots are no single straight bullet.</summary>
public sealed partial class ShotResolver
{
    private const float LightningLeap = 4;

    /// <summary>A point near <paramref name="toPoint"/>, inside a cone of so many degrees.</summary>
    public static Vector3 RandomPoint(Vector3 fromPoint, Vector3 toPoint, float angle)
    {
        // The cone is as wide at the target as the distance times the tangent of the angle: at 10
        // metres and 5 degrees the radius is drawn between 0 and about 0.87.
        float radius = Rng.Range(0f, Vector3.Distance(fromPoint, toPoint) * MathF.Tan(angle * MathF.PI / 180)),
            rotation = Rng.Range(0f, MathF.Tau);
        float across = radius * MathF.Cos(rotation);
        return toPoint + new Vector3(across, radius * MathF.Sin(rotation), across);
    }

    /// <summary>Every pellet finds its own way. Several may strike the same body, but each strikes it once.</summary>
    private void FireDoneShotgun(Vector3 fromPoint, Vector3 toPoint, bool freezeBySkin)
    {
        SetLastAction(LastAction.FireShotGun);
        for (int pellet = 0; pellet < weapon.bulletCount; pellet++)
        {
            hitEffects.Clear();
            // Emptied for each pellet, because BulletHitZombie passes over bodies that are in the
            // list. Otherwise a second pellet could not hurt a body that the first one had struck.
            listZBOBHitted.Clear();
            Vector3 end = RandomPoint(fromPoint, toPoint, weapon.angle);
            // With a near radius of 0 the first search is a bare ray, however wide the weapon
            // shoots; the width counts only when the parts are tested.
            if (!CollectHits(fromPoint, end, 0, weapon.radiusCast))
            {
                continue;
            }

            float length = Vector3.Distance(end, fromPoint);
            foreach (BulletHit hit in bulletHits)
            {
                if (hit.hitObject.Get<ZombiePartDetectOnHit>() is { } part)
                {
                    // The pellet's number is its place among the tracers: when pellet 0 goes
                    // through two bodies, the second hit replaces the first, and one streak is
                    // drawn.
                    BulletHitZombie(
                        GunType.ShotGun,
                        part,
                        hit.hitPosition,
                        end,
                        fromPoint,
                        listZBOBHitted,
                        weapon.trailSize,
                        pellet,
                        freezeBySkin
                    );
                }
                else
                {
                    BulletFreeHit(hit, GunType.ShotGun, weapon.trailSize, length, pellet);
                }
            }
        }
    }

    /// <summary>The first thing on the way, if there is one.</summary>
    private BulletHit? FirstHit(Vector3 fromPoint, Vector3 toPoint)
    {
        VUtil.GetZombieColForGun(fromPoint, toPoint, weapon.radiusCast, raycastHits);
        // The limit of 1 ends the search at the first thing passed, so neither rage, the piercing
        // mod nor the weapon's own limit takes the shot further.
        return
            VUtil.GetZombiePartColForGun(fromPoint, toPoint, raycastHits, weapon.radiusCast, 1, false, bulletHits, null)
            && bulletHits.Count > 0
            ? bulletHits[0]
            : null;
    }

    private void FireDoneMiniGrenades(Vector3 fromPoint, Vector3 toPoint, bool freezeBySkin)
    {
        SetLastAction(LastAction.FireMGL);
        if (FirstHit(fromPoint, toPoint) is not { } hit || VSystem.instance.player is not { } player)
        {
            return;
        }

        // Queued first, so that there is a streak even where the hit methods return early. One
        // that they add under the same number 0 takes its place.
        AddTracer(hit.hitPosition, weapon.trailSize, 0);
        if (hit.hitObject.Get<ZombiePartDetectOnHit>() is { } part)
        {
            BulletHitZombie(
                GunType.MiniGrenades,
                part,
                hit.hitPosition,
                toPoint,
                fromPoint,
                listZBOBHitted,
                weapon.trailSize,
                0,
                freezeBySkin
            );
        }
        else
        {
            BulletFreeHit(hit, GunType.MiniGrenades, weapon.trailSize, Vector3.Distance(fromPoint, toPoint), 0);
        }

        player.UseMiniGrenades(hit.hitPosition - player.Object.Forward, freezeBySkin);
    }

    /// <summary>Leaps from the first body to others near it.</summary>
    private void FireDoneLighting(Vector3 fromPoint, Vector3 toPoint, bool freezebyskin)
    {
        SetLastAction(LastAction.FireLighting);
        if (FirstHit(fromPoint, toPoint) is not { } hit || VSystem.instance.player is not { } player)
        {
            return;
        }

        Vector3 from = player.gun.MuzzleInScene(player.gun.obFire);
        if (hit.hitObject.Get<ZombiePartDetectOnHit>() is not { } first)
        {
            // Gifts, lanterns and roots feel the bolt as they feel bullets. It draws no tracer.
            player.gun.ShowBolt(from, hit.hitPosition);
            BulletFreeHit(hit, GunType.Lightning, 0, Vector3.Distance(fromPoint, toPoint), 0);
            return;
        }

        foreach (
            ZombiePartDetectOnHit part in VSystem.instance.zombilePool.GetListColliderLighting(
                first,
                weapon.bulletCount,
                LightningLeap
            )
        )
        {
            Vector3 place = part.Object.Position;
            player.gun.ShowBolt(from, place);
            player.gun.ShowBolt(from, place);
            // The next bolt starts where this one ended, which makes a chain and not a fan from
            // the muzzle.
            from = place;
            if (part.part is ZombiePart.Stone or ZombiePart.Enviroment)
            {
                BulletHitZombie(GunType.Lightning, part, place, place, from, null, 0, 0, freezebyskin);
            }
            else
            {
                // These bodies do not go through BulletHitZombie, which reports strikes for the
                // other guns, so it is done here.
                ShotCounter.Strike();
                if (
                    part.BeHit(part == first ? hit.hitPosition : place, Vector3.Zero, freezebyskin, shooter.Damage)
                    && part.zombieRoot.OrNone()?.Get<ZombieBase>() is { } zombie
                )
                {
                    SoundManager.instance.ZombieSuffers(zombie);
                }
            }
        }
    }
}
