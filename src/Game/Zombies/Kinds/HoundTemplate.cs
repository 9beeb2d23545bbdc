/*
 * Builds the hound's prefab: a kinematic root with armature, clip player, trigger box and
 * ZombieDog, and a child that carries the skin. LayCapsules then reshapes the human capsule layout
 * for a four-legged trunk. Components are created in the order in which they refer to each other,
 * so the armature comes before the skin, and the zombie before its effects, sound and eyes.
 */
using System.Numerics;
using SableFen.Art.Beasts;
using SableFen.Art.Characters;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Zombies.Hits;
using SableFen.Game.Zombies.Limbs;

namespace SableFen.Game.Zombies.Kinds;

/// <summary>The body of a hound. Which of the pack it is is dealt in each life.</summary>
internal static class HoundTemplate
{
    [Template("Prefab/Zombie/MaleZombieDog_NoMecanim")]
    private static SceneObject Build()
    {
        var root = new SceneObject("MaleZombieDog_NoMecanim") { Tag = "Zombie", Layer = GlobalLayers.Zombie };
        Armature armature = root.Add<Armature>(added => added.Skeleton = HoundSkeleton.Shared);
        root.Add<ClipPlayer>();
        root.Add<Body>(body => body.IsKinematic = true);
        // The box covers Z from -0.7 to 0.9 and Y from 0 to 1, so it starts at the ground and
        // reaches a little further forward than back.
        root.Add<BoxCollider>(box => (box.Centre, box.Size, box.IsTrigger) = (new Vector3(0f, 0.5f, 0.1f), new Vector3(0.7f, 1f, 1.6f), true));
        ZombieDog zombie = root.Add<ZombieDog>();
        var figure = new SceneObject(ZombieModelData.GetMeshName(ZombieModel.Dog, ModelLOD.Hi, ModelStatus.Full), root) { Layer = root.Layer };
        SkinnedDrawer skin = figure.Add<SkinnedDrawer>(drawer => Hounds.Wear(drawer, armature, 0, 0));
        // The lambda keeps hold of this skin and armature, so each OnZombieInit changes the look
        // of this one body and builds nothing new.
        zombie.OnZombieInit += () => Hounds.Deal(skin, armature);
        zombie.zombieSbApEffControl = root.Add<ZombieSbApEffControl>(effects => effects.zombie = zombie);
        root.Add<Jolt>(jolt => jolt.Weight = 0.8f);
        root.Add<HeardComing>(heard => (heard.zombie, heard.Sound, heard.Every) = (zombie, "Sound/Zombies/Dog/Run", 0.8f));
        LayCapsules(root, armature);
        // Read only now, because LayCapsules has to run before the head bone can be expected to
        // have its collider.
        zombie.headCollider = armature.ObjectOn(Bip.Head).Get<FastCollider>();
        Glints.AddTo(armature, zombie, side => new Vector3(0.0375f * side.Sign(), 0.904f, 0.642f), 0.052f, new Color(0.80f, 1f, 0.42f, 0.75f));
        return root;
    }

    /// <summary>A man's capsules lie across a chest that a hound does not have; its neck has none yet.</summary>
    private static void LayCapsules(SceneObject root, Armature armature)
    {
        // These radii apply to legs, arms and head; the trunk gets its own in the loop below.
        FastCollider.LayOn(root, sizes => (sizes.radiusLeg, sizes.radiusArm, sizes.radiusHead) = (0.060f, 0.055f, 0.100f));
        foreach (string bone in (ReadOnlySpan<string>)[Bip.Pelvis, Bip.Spine, Bip.Spine1, Bip.Spine2])
        {
            // Both ends are drawn in to 0.03 from the bone in Z, which with the radius makes 0.155
            // to each side. X and Y are left alone.
            foreach (FastColliderNode node in armature.ObjectOn(bone).Get<FastCollider>()!.colliderNodes)
            {
                (node.firstPt.Z, node.lastPt.Z, node.radius) = (0.03f, -0.03f, 0.125f);
            }
        }

        var neck = new FastColliderNode();
        neck.Init("Node neck", armature.ObjectOn(Bip.Neck));
        (neck.firstPt, neck.lastPt, neck.radius) = (default, new Vector3(-0.26f, 0f, 0f), 0.085f);
        // Adding the neck last keeps it out of the loop above, which goes through the same list on
        // Spine2 and would give it the trunk's measures.
        armature.ObjectOn(Bip.Spine2).Get<FastCollider>()!.colliderNodes.Add(neck);
    }
}
