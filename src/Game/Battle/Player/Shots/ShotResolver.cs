/*
 * Takes a shot from its line to its consequences. Fire empties the shared lists and chooses a
 * method by the type of gun. Two searches follow: the first fills raycastHits with what lies near
 * the line, the second fills bulletHits with what is struck. Each hit then goes to BulletHitZombie
 * or BulletFreeHit, and AddTracer queues the streaks. The lists are reused from shot to shot, so
 * one resolver can work out only one shot at a time.
 */
using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Zombies;
using SableFen.Game.Zombies.Hits;

namespace SableFen.Game.Battle.Player;

/// <summary>Turns the shots of one shooter into hits: casts their segments, and applies what they meet.</summary>
public sealed partial class ShotResolver(Shooter shooter, HitEffects hitEffects, TracerQueue tracers)
{
    private const int EverythingPassed = int.MaxValue,
        PiercingModPasses = 100;

    private readonly List<BulletHit> bulletHits = [];
    private readonly List<RayHit> raycastHits = [];
    /// <summary>
    /// Bodies struck by the current bullet. It keeps its content after Fire, and NearestFallen
    /// relies on that to pass over them.
    /// </summary>
    private readonly List<SceneObject> listZBOBHitted = [];
    private readonly List<ZombieBase?> killed = [];

    public Shooter Shooter => shooter;

    /// <summary>
    /// Fire does not check for a missing weapon, so a shooter without one must not get that far.
    /// </summary>
    private UpgradeWeaponRecord weapon => shooter.Weapon!;

    /// <summary>One shot along a segment, by a gun that sends no projectile of its own.</summary>
    public void Fire(GunType type, Vector3 fromPoint, Vector3 toPoint, bool freezes)
    {
        listZBOBHitted.Clear();
        bulletHits.Clear();
        hitEffects.Clear();
        switch (type)
        {
            case GunType.ShotGun:
                FireDoneShotgun(fromPoint, toPoint, freezes);
                break;
            case GunType.MiniGrenades:
                FireDoneMiniGrenades(fromPoint, toPoint, freezes);
                break;
            case GunType.Lightning:
                FireDoneLighting(fromPoint, toPoint, freezes);
                break;
            default:
                FireDoneNormal(fromPoint, toPoint, type, freezes);
                break;
        }
    }

    /// <summary>A straight bullet.</summary>
    private void FireDoneNormal(Vector3 fromPoint, Vector3 toPoint, GunType gunType, bool freezebyskin)
    {
        SetLastAction(LastAction.FireNormal);
        if (!CollectHits(fromPoint, toPoint, weapon.radiusCast, weapon.radiusCast))
        {
            return;
        }

        Vector3 nearestKill = default;
        killed.Clear();
        float length = Vector3.Distance(toPoint, fromPoint);
        foreach (BulletHit hit in bulletHits)
        {
            if (hit.hitObject.Get<ZombiePartDetectOnHit>() is not { } part)
            {
                BulletFreeHit(hit, gunType, weapon.trailSize, length, 0);
                continue;
            }

            if (
                BulletHitZombie(
                    gunType,
                    part,
                    hit.hitPosition,
                    toPoint,
                    fromPoint,
                    listZBOBHitted,
                    weapon.trailSize,
                    0,
                    freezebyskin
                )
            )
            {
                // The hits run along the shot, so the first kill is the nearest. If bodies at 5, 8
                // and 12 metres are struck and only the first survives, this stays the point at 8,
                // while the zombie at 12 ends up last in the list.
                nearestKill = killed.Count == 0 ? hit.hitPosition : nearestKill;
                // The root is there, because BulletHitZombie returns true only after its own check
                // for one.
                killed.Add(part.zombieRoot!.Get<ZombieBase>());
            }
        }

        // Only for shots without a source. An empty list does not match the pattern, so the
        // question is asked only after at least one kill.
        if (
            shooter.Source == null
            && killed is [.., { } last]
            && Gameplay.instance.ShouldActionLastShotSniper(killed.Count, killed, nearestKill)
        )
        {
            VSystem.instance.player!.gun.SpawnSniperBullet(nearestKill, last);
        }
    }

    /// <summary>
    /// The near radius is for the search in the physics world, which becomes a sphere cast above
    /// 0.2; the other is for the test of the parts themselves.
    /// </summary>
    private bool CollectHits(Vector3 fromPoint, Vector3 toPoint, float nearRadius, float radius)
    {
        VUtil.GetZombieColForGun(fromPoint, toPoint, nearRadius, raycastHits);
        return VUtil.GetZombiePartColForGun(
            fromPoint,
            toPoint,
            raycastHits,
            radius,
            GetPenetrateLimit(),
            weapon.armorPiercing,
            bulletHits,
            shooter.Source
        );
    }

    /// <summary>Rage passes through everybody.</summary>
    private int GetPenetrateLimit() =>
        VSystem.instance.player is { pow: true } ? EverythingPassed
        : VSystem.instance.player is { gun.activePiercing: true } ? PiercingModPasses
        : weapon.penetrateLimit_;

    /// <summary>For the quests that ask what a kill was made with.</summary>
    public static void SetLastAction(LastAction action)
    {
        if (VSystem.instance.player is { } player)
        {
            player.lastAct = action;
        }
    }

    private void AddTracer(Vector3 point, float trailSize, int order)
    {
        // A size of 0 means no tracer, and lightning counts on that.
        if (trailSize != 0)
        {
            tracers.Add(shooter.Source, point, trailSize, order);
        }
    }
}
