using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Battle.Player;
using SableFen.Game.Battle.Pvp;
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

    private static readonly RunSlot<List<Collider>> around = new(() => []);

    /// <summary>Everything near the line, the nearest first. It may begin within the box of a zombie, who stands at arm's length.</summary>
    public static bool GetZombieColForGun(Vector3 lineStart, Vector3 lineEnd, float radius, List<RayHit> raycastHits)
    {
        Vector3 direction = lineEnd - lineStart;
        float length = direction.Length();
        raycastHits.Clear();
        if (length <= 1e-5f)
        {
            return false;
        }

        if (radius > WidestRay)
        {
            return Physics.SphereCastAll(lineStart, radius, direction / length, raycastHits, length, BulletMask) > 0;
        }

        Physics.RayCastAll(lineStart, direction / length, raycastHits, length, BulletMask);
        Physics.OverlapSphere(lineStart, 0f, around.Value, GlobalLayersMask.ZombieMask);
        foreach (Collider box in around.Value)
        {
            raycastHits.Insert(0, new RayHit(box, lineStart, -direction / length, 0f));
        }

        return raycastHits.Count > 0;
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
        for (int i = 0; i < raycastHits.Count; i++)
        {
            RayHit near = raycastHits[i];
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
                if (!HasPassed(zombie, raycastHits, i))
                {
                    zombie.IsBulletHit(lineStart, lineEnd, radius, bulletHits, penetrateLimit, isArmorPiercing, ref passed);
                }

                continue;
            }

            if (near.Object.GetAbove<BattlePlayer>() is { } fighter)
            {
                // Nobody is in the way of his own bullets. The bare line decides between head and chest, the shot's width only over a miss.
                if (
                    fighter.Object != src
                    && !CalculateBulletHit(lineStart, lineEnd, 0f, bulletHits, ref passed, fighter.colliders, src)
                )
                {
                    CalculateBulletHit(lineStart, lineEnd, radius, bulletHits, ref passed, fighter.colliders, src);
                }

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

    /// <summary>Another collider of this zombie was among the first so many.</summary>
    private static bool HasPassed(ZombieBase zombie, List<RayHit> raycastHits, int count)
    {
        for (int i = 0; i < count; i++)
        {
            if (raycastHits[i].Collider.Exists() && raycastHits[i].Object.GetAbove<ZombieBase>() == zombie)
            {
                return true;
            }
        }

        return false;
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

    /// <summary>One hit at most on somebody who is nothing but these capsules: the first of them that the line touches.</summary>
    public static bool CalculateBulletHit(
        Vector3 fromPoint,
        Vector3 toPoint,
        float radius,
        List<BulletHit> bulletHits,
        ref int localPenetrate,
        IEnumerable<FastCollider> fastColliders,
        SceneObject? src
    )
    {
        foreach ((FastCollider capsule, Vector3 point) in Struck(fromPoint, toPoint, fastColliders, radius))
        {
            AddBulletHit(
                new BulletHit
                {
                    source = src,
                    hitObject = capsule.Object,
                    hitPosition = point,
                    distance = Vector3.Distance(fromPoint, point),
                },
                bulletHits
            );
            localPenetrate++;
            return true;
        }

        return false;
    }

    /// <summary>Up to so many capsules, drawn at random from those near the line and inside a cone of so many degrees.</summary>
    public static List<(FastCollider Capsule, Vector3 Point)> GetColForShotGun(
        Vector3 lineStart,
        Vector3 lineEnd,
        IEnumerable<FastCollider> fastColliders,
        float radius,
        float angle,
        int countBullet
    )
    {
        Vector3 axis = Vector3.Normalize(lineEnd - lineStart);
        float cos = MathF.Cos(float.DegreesToRadians(angle));
        bool IsInCone(Vector3 point) => point == lineStart || Vector3.Dot(Vector3.Normalize(point - lineStart), axis) > cos;
        return
        [
            .. Struck(lineStart, lineEnd, fastColliders, radius)
                .Where(hit => IsInCone(hit.Point))
                .OrderBy(_ => Rng.Value)
                .Take(countBullet),
        ];
    }

    /// <summary>Of the capsules that the line touches, the one hit nearest to <paramref name="currentPos"/>. A radius of 0 tests a bare line.</summary>
    public static (FastCollider Capsule, Vector3 Point)? GetFirstColForSkill(
        Vector3 currentPos,
        Vector3 lineStart,
        Vector3 lineEnd,
        IEnumerable<FastCollider> fastColliders,
        float radius
    ) =>
        Struck(lineStart, lineEnd, fastColliders, radius)
            .Cast<(FastCollider Capsule, Vector3 Point)?>()
            .MinBy(hit => Vector3.DistanceSquared(currentPos, hit!.Value.Point));

    private static IEnumerable<(FastCollider Capsule, Vector3 Point)> Struck(
        Vector3 lineStart,
        Vector3 lineEnd,
        IEnumerable<FastCollider> fastColliders,
        float radius
    )
    {
        foreach (FastCollider capsule in fastColliders)
        {
            if (capsule.Exists() && Touches(capsule, lineStart, lineEnd, radius, out Vector3 point))
            {
                yield return (capsule, point);
            }
        }
    }

    private static bool Touches(FastCollider capsule, Vector3 lineStart, Vector3 lineEnd, float radius, out Vector3 point) =>
        radius > 0
            ? capsule.IsCylindricalIntersect(lineStart, lineEnd, radius, out point, out _)
            : capsule.IsLineSegmentIntersect(lineStart, lineEnd, out point);
}
