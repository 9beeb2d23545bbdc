/*
 * Works out what one shot strikes on this zombie and how far it gets through. IsBulletHit gathers
 * candidates from shield, head and body into bulletHits, then advances penetrateCount over those
 * the shot really passes and cuts off the rest. The list and the count belong to the caller and go
 * together: after a call that gets past the limit check, the list holds no more than
 * penetrateCount entries.
 */
using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Battle.Player;
using SableFen.Game.Core;
using SableFen.Game.Zombies.Hits;

namespace SableFen.Game.Zombies;

/// <summary>What lies in the way of a shot: shield, hat, head, body. Hits are kept ordered along the shot.</summary>
public abstract partial class ZombieBase
{
    /// <summary>Adds what the shot hits here, as far as it still goes through.</summary>
    public bool IsBulletHit(
        Vector3 fromPoint,
        Vector3 toPoint,
        float radius,
        List<BulletHit> bulletHits,
        int penetrateLimit,
        bool isArmorPiercing,
        ref int penetrateCount
    )
    {
        // A spent shot leaves the list and isHeadshot as they were.
        if (penetrateCount >= penetrateLimit)
        {
            return false;
        }

        // Hits added by this zombie alone; it bounds how far the count may advance below.
        int localPenetrate = 0;
        bool isHit = zombieEquipment?.ShieldEquip?.IsBulletHit(fromPoint, toPoint, radius, bulletHits) == true;
        localPenetrate += isHit ? 1 : 0;
        // No short circuit: head and body are tested even behind a struck shield, since only the
        // ordered list tells what comes first. Without a head collider, the body pieces marked as
        // head stand in.
        isHit |= headCollider.Exists()
            ? CheckHeadShot(fromPoint, toPoint, radius, bulletHits, isArmorPiercing, ref localPenetrate)
            : CheckBodyShot(fromPoint, toPoint, radius, bulletHits, isArmorPiercing, ref localPenetrate, ZombiePart.Head);
        isHit |= CheckBodyShot(fromPoint, toPoint, radius, bulletHits, isArmorPiercing, ref localPenetrate, ZombiePart.None);
        // With a shield at 5 m, a body at 6 m and a count of 0, the shield makes the count 1 and
        // ends the loop, so the body is trimmed below; an armour-piercing shot reaches 2, limit
        // permitting.
        if (isArmorPiercing)
        {
            penetrateCount += localPenetrate;
        }
        else
        {
            // Hats and shields stop it.
            for (bool isStopped = false; localPenetrate > 0 && !isStopped && penetrateCount < bulletHits.Count; localPenetrate--)
            {
                isStopped = bulletHits[penetrateCount++].hitObject.Layer == GlobalLayers.Equipment;
            }
        }

        penetrateCount = Math.Min(penetrateCount, penetrateLimit);
        if (penetrateCount < bulletHits.Count)
        {
            bulletHits.RemoveRange(penetrateCount, bulletHits.Count - penetrateCount);
        }

        return isHit;
    }

    public bool CheckHeadShot(
        Vector3 fromPoint,
        Vector3 toPoint,
        float radius,
        List<BulletHit> bulletHits,
        bool isArmorPiercing,
        ref int localPenetrate
    )
    {
        isHeadshot = Touches(headCollider!, fromPoint, toPoint, radius, out Vector3 point);
        if (!isHeadshot)
        {
            return false;
        }

        // The hat is not tested itself: it shares the head's point and distance, and counts as a
        // hit of its own.
        if (zombieEquipment?.HatObject.OrNone()?.GetBelow<FastCollider>() is { } hat)
        {
            AddHit(hat.Object, fromPoint, point, bulletHits, ref localPenetrate);
        }

        AddHit(headCollider!.Object, fromPoint, point, bulletHits, ref localPenetrate);
        return true;
    }

    /// <param name="part">Only this part, or any.</param>
    public bool CheckBodyShot(
        Vector3 fromPoint,
        Vector3 toPoint,
        float radius,
        List<BulletHit> bulletHits,
        bool isArmorPiercing,
        ref int localPenetrate,
        ZombiePart part
    )
    {
        // Ends at the first piece touched in array order, so a call adds one hit at most.
        foreach (FastCollider piece in fastColliders)
        {
            if (
                piece.Exists()
                && (part == ZombiePart.None || piece.Object.Get<ZombiePartDetectOnHit>()?.part == part)
                && Touches(piece, fromPoint, toPoint, radius, out Vector3 point)
            )
            {
                AddHit(piece.Object, fromPoint, point, bulletHits, ref localPenetrate);
                return true;
            }
        }

        return false;
    }

    private static bool Touches(FastCollider piece, Vector3 fromPoint, Vector3 toPoint, float radius, out Vector3 point) =>
        radius > 0f
            ? piece.IsCylindricalIntersect(fromPoint, toPoint, radius, out point, out _)
            : piece.IsLineSegmentIntersect(fromPoint, toPoint, out point);

    private static void AddHit(
        SceneObject thing,
        Vector3 fromPoint,
        Vector3 point,
        List<BulletHit> bulletHits,
        ref int localPenetrate
    )
    {
        VUtil.AddBulletHit(
            new BulletHit
            {
                hitObject = thing,
                hitPosition = point,
                distance = Vector3.Distance(fromPoint, point),
            },
            bulletHits
        );
        localPenetrate++;
    }
}
