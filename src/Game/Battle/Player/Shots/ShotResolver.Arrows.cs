using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Zombies;
using SableFen.Game.Zombies.Hits;

namespace SableFen.Game.Battle.Player;

/// <summary>What an arrow meets on one segment of its path.</summary>
public sealed partial class ShotResolver
{
    /// <param name="struck">The bodies that it has passed already.</param>
    /// <returns>Whether it has ended: in the last body it can pierce, or in the scene.</returns>
    public bool FireDoneArrow(Vector3 fromPoint, Vector3 toPoint, Arrow arrow, List<SceneObject> struck, bool freezebyskin)
    {
        SetLastAction(LastAction.FireNormal);
        shooter.Weapon ??= VSystem.instance.GetDefaultGun();
        if (shooter.Weapon == null)
        {
            return true;
        }

        int limit = GetPenetrateLimit();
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
        foreach (BulletHit hit in bulletHits)
        {
            if (hit.hitObject.Get<ZombiePartDetectOnHit>() is not { } part)
            {
                BulletFreeHit(hit, GunType.Crossbow, 0f, Vector3.Distance(fromPoint, toPoint), 0);
                arrow.Stick(hit.hitPosition);
                return true;
            }

            int before = struck.Count;
            BulletHitZombie(GunType.Crossbow, part, hit.hitPosition, toPoint, fromPoint, struck, 0f, 0, freezebyskin);
            if (struck.Count > before && struck.Count >= limit)
            {
                arrow.Stick(hit.hitPosition);
                if (part.zombieRoot?.Get<ZombieBase>() is { } zombie && part.Object.ActiveInScene)
                {
                    zombie.CreateArrow(part, arrow, hit);
                }

                return true;
            }
        }

        return false;
    }
}
