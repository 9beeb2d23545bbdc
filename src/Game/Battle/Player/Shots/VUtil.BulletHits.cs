using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Battle.Player;
using SableFen.Game.Zombies;
using SableFen.Game.Zombies.Hits;

namespace SableFen.Game.Core;

/// <summary>
/// What lies on the path of a shot. The physics world is the broad phase; the capsules on the bones of zombies
/// tell what is really hit.
/// </summary>
public static partial class VUtil
{
    private const int BulletMask =
        GlobalLayersMask.DynamicObjectMask
        | GlobalLayersMask.ZombieMask
        | GlobalLayersMask.GroundMask
        | GlobalLayersMask.EquipmentMask;

    /// <summary>Wider shots are sphere casts, so that they find whom they only graze.</summary>
    private const float WidestRay = 0.2f;

    /// <summary>Everything near the line, the nearest first.</summary>
    public static bool GetZombieColForGun(Vector3 lineStart, Vector3 lineEnd, float radius, List<RayHit> raycastHits)
    {
        Vector3 direction = lineEnd - lineStart;
        float length = direction.Length();
        raycastHits.Clear();
        if (length <= 1e-5f)
        {
            return false;
        }

        return radius > WidestRay
            ? Physics.SphereCastAll(lineStart, radius, direction / length, raycastHits, length, BulletMask) > 0
            : Physics.RayCastAll(lineStart, direction / length, raycastHits, length, BulletMask) > 0;
    }

    /// <summary>The hits of a bullet that passes through so many things. Ground and walls end its path, unless it pierces them.</summary>
    public static bool GetZombiePartColForGun(
        Vector3 lineStart,
        Vector3 lineEnd,
        List<RayHit> raycastHits,
        float radius,
        int penetrateLimit,
        bool isArmorPiercing,
        List<BulletHit> bulletHits,
        SceneObject? src
    )
    {
        bulletHits.Clear();
        int passed = 0;
        foreach (RayHit near in raycastHits)
        {
            if (passed >= penetrateLimit)
            {
                break;
            }

            if (!near.Collider.Exists())
            {
                continue;
            }

            if (near.Object.GetAbove<ZombieBase>() is { } zombie)
            {
                zombie.IsBulletHit(lineStart, lineEnd, radius, bulletHits, penetrateLimit, isArmorPiercing, ref passed);
                continue;
            }

            AddBulletHit(
                new BulletHit
                {
                    source = src,
                    hitObject = near.Object,
                    hitPosition = near.Point,
                    distance = near.Distance,
                },
                bulletHits
            );
            passed++;
            if (!isArmorPiercing && near.Object.Layer == GlobalLayers.Ground)
            {
                break;
            }
        }

        return passed > 0;
    }

    /// <summary>Keeps the list ordered along the shot; of two at one distance the earlier stays first.</summary>
    public static void AddBulletHit(BulletHit hit, List<BulletHit> list)
    {
        int place = list.Count;
        while (place > 0 && list[place - 1].distance > hit.distance)
        {
            place--;
        }

        list.Insert(place, hit);
    }

    /// <summary>Adds every capsule that the line touches, and where.</summary>
    public static bool GetColForGun(
        Vector3 lineStart,
        Vector3 lineEnd,
        List<FastCollider> fastColliders,
        float radius,
        List<Vector3> intersectPt,
        List<FastCollider> behitFastCollider
    )
    {
        foreach (FastCollider capsule in fastColliders)
        {
            if (capsule.Exists() && Touches(capsule, lineStart, lineEnd, radius, out Vector3 point))
            {
                intersectPt.Add(point);
                behitFastCollider.Add(capsule);
            }
        }

        return behitFastCollider.Count > 0;
    }

    private static bool Touches(FastCollider capsule, Vector3 lineStart, Vector3 lineEnd, float radius, out Vector3 point) =>
        radius > 0
            ? capsule.IsCylindricalIntersect(lineStart, lineEnd, radius, out point, out _)
            : capsule.IsLineSegmentIntersect(lineStart, lineEnd, out point);
}
