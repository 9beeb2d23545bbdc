using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Zombies;
using SableFen.Game.Zombies.Hits;

namespace SableFen.Game.Battle.Player;

/// <summary>What an arrow does when it enters a zombie's collider.</summary>
public sealed partial class ShotResolver
{
    /// <param name="arrow">Given when it is to stay in this body.</param>
    /// <param name="struck">The bodies that it has hurt already.</param>
    /// <returns>Whether it went through a part of <paramref name="entered"/>, and not merely past.</returns>
    public bool FireDoneArrow(
        Vector3 fromPoint,
        Vector3 toPoint,
        ZombieBase entered,
        SceneObject? arrow,
        List<SceneObject> struck,
        bool freezebyskin
    )
    {
        SetLastAction(LastAction.FireNormal);
        if (shooter.Weapon == null)
        {
            return false;
        }

        // The piercing mod is for bullets.
        int limit = VSystem.instance.player is { pow: true } ? EverythingPassed : weapon.penetrateLimit_;
        VUtil.GetZombieColForGun(fromPoint, toPoint, weapon.radiusCast, raycastHits);
        VUtil.GetZombiePartColForGun(
            fromPoint,
            toPoint,
            raycastHits,
            weapon.radiusCast,
            limit,
            weapon.armorPiercing,
            bulletHits,
            null
        );
        bool hasHit = false;
        foreach (BulletHit hit in bulletHits)
        {
            if (
                hit.hitObject.Get<ZombiePartDetectOnHit>() is not { zombieRoot: { } body } part
                || (struck.Count >= limit && !struck.Contains(body))
            )
            {
                continue;
            }

            BulletHitZombie(
                GunType.Crossbow,
                part,
                hit.hitPosition,
                toPoint,
                fromPoint,
                struck,
                weapon.trailSize,
                0,
                freezebyskin
            );
            if (hasHit || body != entered.Object)
            {
                continue;
            }

            hasHit = true;
            if (arrow != null && entered.isExplore(part.part))
            {
                entered.RemoveAllArrowOnPart(part.part);
            }
            else if (arrow != null)
            {
                part.CreateArrow(arrow, hit);
            }
        }

        return hasHit;
    }
}
