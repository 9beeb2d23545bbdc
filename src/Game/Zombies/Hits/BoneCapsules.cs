using System.Numerics;
using SableFen.Engine;

namespace SableFen.Game.Zombies.Hits;

/// <summary>Hit geometry for bodies that the humanoid capsules do not fit.</summary>
internal static class BoneCapsules
{
    /// <summary>Adds a capsule that moves with a bone, and the bone's hit receiver. Its ends are given in the bind pose, seen from the root.</summary>
    public static FastCollider AddCapsule(
        this Armature armature,
        string bone,
        ZombiePart part,
        Vector3 from,
        Vector3 to,
        float radius
    )
    {
        SkeletonBone bound = armature.Skeleton[bone];
        SceneObject carrier = armature.ObjectOn(bone);
        Vector3 Local(Vector3 point) => Vector3.Transform(point - bound.Position, Quaternion.Conjugate(bound.Rotation));
        FastCollider geometry = carrier.GetOrAdd<FastCollider>();
        geometry.colliderNodes.Add(
            new FastColliderNode
            {
                name = bone,
                transform = carrier,
                firstPt = Local(from),
                lastPt = Local(to),
                radius = radius,
            }
        );
        if (carrier.Get<ZombiePartDetectOnHit>() == null)
        {
            carrier.Add<ZombiePartDetectOnHit>(receiver =>
            {
                receiver.part = part;
                receiver.zombieRoot = armature.Object;
            });
        }

        return geometry;
    }

    /// <summary>A capsule from a bone's joint to that of another.</summary>
    public static void AddCapsule(this Armature armature, string bone, string next, ZombiePart part, float radius) =>
        armature.AddCapsule(bone, part, armature.Skeleton[bone].Position, armature.Skeleton[next].Position, radius);
}
