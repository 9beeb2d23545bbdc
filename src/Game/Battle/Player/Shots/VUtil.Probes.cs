/*
 * Finds what a line or thick ray meets, for callers that want the bare hits. The capsule queries
 * hand over to GetFirstColForSkill or Struck, and the part query first gathers the FastColliders
 * below each given collider. The zombie query asks Physics instead, and its radius decides between
 * a ray and a sphere.
 */
using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Zombies.Hits;

namespace SableFen.Game.Core;

/// <summary>What a line would meet, unordered and without the rules of penetration.</summary>
public static partial class VUtil
{
    public static (FastCollider Capsule, Vector3 Point)? GetFirstCollider(
        Vector3 currentPos,
        Vector3 lineStart,
        Vector3 lineEnd,
        IEnumerable<FastCollider> fastColliders
    ) => GetFirstColForSkill(currentPos, lineStart, lineEnd, fastColliders, 0);

    public static List<(FastCollider Capsule, Vector3 Point)> SimulateGetColForGun(
        Vector3 lineStart,
        Vector3 lineEnd,
        IEnumerable<FastCollider> fastColliders,
        float radius
    ) => [.. Struck(lineStart, lineEnd, fastColliders, radius)];

    /// <summary>Zombies and what they wear. A thin line goes on beyond its end.</summary>
    public static List<RayHit> SimulateGetZombieColForGun(Vector3 lineStart, Vector3 lineEnd, float radius)
    {
        const int Mask = GlobalLayersMask.ZombieMask | GlobalLayersMask.EquipmentMask;
        List<RayHit> hits = [];
        // The two ends must differ: a zero vector normalises to NaN.
        Vector3 direction = Vector3.Normalize(lineEnd - lineStart);
        // The sphere's way ends at lineEnd, while the ray takes only its direction from there. Up
        // to and including WidestRay the radius plays no part.
        if (radius > WidestRay)
        {
            Physics.SphereCastAll(lineStart, radius, direction, hits, Vector3.Distance(lineStart, lineEnd), Mask);
        }
        else
        {
            Physics.RayCastAll(lineStart, direction, hits, float.PositiveInfinity, Mask);
        }

        return hits;
    }

    /// <summary>
    /// The capsules tested are those below each collider's object. A collider listed twice hands on
    /// its capsules twice.
    /// </summary>
    public static List<(FastCollider Capsule, Vector3 Point)> SimulateGetZombiePartColForGun(
        Vector3 lineStart,
        Vector3 lineEnd,
        IEnumerable<Collider> zombieColliders,
        float radius
    ) =>
        SimulateGetColForGun(
            lineStart,
            lineEnd,
            zombieColliders.SelectMany(collider => collider.Object.GetAllBelow<FastCollider>()),
            radius
        );

    /// <summary>How many objects hang below this one, at any depth.</summary>
    public static int count_children(SceneObject go) => go.Children.Sum(child => 1 + count_children(child));
}
