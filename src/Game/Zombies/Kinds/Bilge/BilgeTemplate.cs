/*
 * Builds the bilge's object tree on the shared human skeleton, with a second skinned mesh, the
 * sack, below his figure. The zombie is added before the components that refer to it, and both
 * renderers before the BilgePoseModifier that dresses them. The capsules come next, since the
 * belly and the head collider are looked up among them.
 */
using System.Numerics;
using SableFen.Art.Characters;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Zombies.Hits;
using SableFen.Game.Zombies.Limbs;

namespace SableFen.Game.Zombies.Kinds;

/// <summary>The body of a bilge: everybody's bones, his own skin, and a target that is hard to miss.</summary>
internal static class BilgeTemplate
{
    private const float SpitsFrom = 11f,
        BellyRadius = 0.24f;

    /// <summary>
    /// In the space of the whole model in its bind pose; Within turns it into the space of the head
    /// bone.
    /// </summary>
    private static readonly Vector3 mouth = new(0f, 1.615f, 0.13f);

    [Template("Prefab/Zombie/MaleZombieVenom_NoMecanim")]
    private static SceneObject Build()
    {
        var root = new SceneObject("MaleZombieVenom_NoMecanim") { Tag = "Zombie", Layer = GlobalLayers.Zombie };
        Armature armature = root.Add<Armature>(added => added.Skeleton = HumanSkeleton.Shared);
        root.Add<ClipPlayer>();
        root.Add<Body>(body => body.IsKinematic = true);
        root.Add<BoxCollider>(box =>
        {
            box.Centre = new Vector3(0f, 1.05f, 0f);
            box.Size = new Vector3(1f, 2f, 1f);
            box.IsTrigger = true;
        });
        ZombieVenom zombie = root.Add<ZombieVenom>(venom => venom.distance = SpitsFrom);
        var figure = new SceneObject(ZombieModelData.GetMeshName(ZombieModel.Venom, ModelLOD.Hi, ModelStatus.Full), root)
        {
            Layer = root.Layer,
        };
        SkinnedRenderer skin = figure.Add<SkinnedRenderer>();
        SkinnedRenderer sack = new SceneObject("Sack", figure) { Layer = root.Layer }.Add<SkinnedRenderer>();
        zombie.zombieSbApEffControl = root.Add<ZombieSbApEffControl>(effects => effects.zombie = zombie);
        root.Add<WalkerPoseModifier>(habits =>
        {
            habits.zombie = zombie;
            habits.Bias = new BodyBias(Stoop: -17, HeadTilt: -9, ArmsOut: 17, Lurch: 7, Limp: 0.03f);
        });
        root.Add<HitFlinch>(jolt => jolt.Weight = 1.5f);
        // The fields are set in the callback because Created already uses all three.
        root.Add<BilgePoseModifier>(habits =>
        {
            habits.zombie = zombie;
            habits.Skin = skin;
            habits.Sack = sack;
        });
        root.Add<ApproachSound>(heard =>
        {
            heard.zombie = zombie;
            heard.Sound = "Sound/Zombies/Bilge/Slop";
            heard.Every = 1.1f;
        });
        FastCollider.AddCapsules(root, sizes =>
        {
            sizes.radiusLeg = 0.095f;
            sizes.radiusArm = 0.065f;
            sizes.radiusHead = 0.115f;
            sizes.radiusBody = 0.11f;
        });
        // Needs the FastCollider that AddCapsules has put on the trunk, so it cannot move above
        // that call.
        AddBelly(armature);
        SceneObject head = armature.ObjectOn(Bip.Head);
        zombie.headCollider = head.Get<FastCollider>();
        // Hangs on the head bone, so the mouth moves with every nod.
        zombie.mouth = new SceneObject("Mouth", head) { LocalPosition = Within(Bip.Head, mouth) };
        return root;
    }

    /// <summary>Whoever aims at the middle of him has hit him.</summary>
    private static void AddBelly(Armature armature)
    {
        SceneObject trunk = armature.ObjectOn(Bip.Spine1);
        var node = new FastColliderNode();
        node.Init("Node belly", trunk);
        // Equal end points make the capsule a ball, here of radius 0.24 against 0.11 for the
        // body's other capsules.
        node.firstPt = node.lastPt = Within(Bip.Spine1, new Vector3(0f, 1.02f, 0.13f));
        node.radius = BellyRadius;
        trunk.Get<FastCollider>()!.colliderNodes.Add(node);
    }

    /// <summary>
    /// Takes a place in the bind pose into a bone's own space: subtract the bone's position, then
    /// undo its rotation. The conjugate is the inverse only for a unit quaternion.
    /// </summary>
    private static Vector3 Within(string bone, Vector3 place) =>
        Vector3.Transform(place - HumanSkeleton.Shared[bone].Position, Quaternion.Conjugate(HumanSkeleton.Shared[bone].Rotation));
}
