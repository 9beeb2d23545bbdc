using System.Numerics;
using SableFen.Engine;

namespace SableFen.Game.Zombies.Hits;

/// <summary>For templates of bodies unlike a man's: the receiver of one part, with capsules that may ride on several bones.</summary>
internal sealed class PartCapsules
{
    private readonly Armature armature;

    public PartCapsules(ZombieBase zombie, Armature armature, string bone, ZombiePart part)
    {
        this.armature = armature;
        SceneObject holder = armature.ObjectOn(bone);
        Collider = holder.Add<FastCollider>();
        holder.Add<ZombiePartDetectOnHit>(receiver =>
        {
            receiver.part = part;
            receiver.zombieRoot = zombie.Object;
        });
    }

    public FastCollider Collider { get; }

    /// <summary>The ends are points of the bind pose. The first capsule is the one that is aimed at.</summary>
    public PartCapsules Add(string bone, Vector3 from, Vector3 to, float radius)
    {
        SkeletonBone joint = armature.Skeleton[bone];
        Quaternion toBone = Quaternion.Conjugate(joint.Rotation);
        var node = new FastColliderNode();
        node.Init($"Node {bone}", armature.ObjectOn(bone));
        node.firstPt = Vector3.Transform(from - joint.Position, toBone);
        node.lastPt = Vector3.Transform(to - joint.Position, toBone);
        node.radius = radius;
        Collider.colliderNodes.Add(node);
        return this;
    }
}
