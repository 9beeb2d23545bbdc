/*
 * Assembles the scene object behind the hound's prefab name. Build puts the skeleton and the
 * ZombieDog component on a root, hangs the skinned figure below it, then lets AddCapsules fit the
 * hit capsules to the bones. The order matters: skin, capsules and eyes need the armature, the
 * effects and the sound need the zombie, and the head collider is looked up once the capsules are
 * laid.
 */
using System.Numerics;
using SableFen.Art.Characters;
using SableFen.Art.Creatures;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Zombies.Hits;
using SableFen.Game.Zombies.Limbs;

namespace SableFen.Game.Zombies.Kinds;

/// <summary>The body of a hound. Its variant is picked at random on each spawn.</summary>
internal static class HoundTemplate
{
    [Template("Prefab/Zombie/MaleZombieDog_NoMecanim")]
    private static SceneObject Build()
    {
        var root = new SceneObject("MaleZombieDog_NoMecanim") { Tag = "Zombie", Layer = GlobalLayers.Zombie };
        Armature armature = root.Add<Armature>(added => added.Skeleton = HoundSkeleton.Shared);
        root.Add<ClipPlayer>();
        root.Add<Body>(body => body.IsKinematic = true);
        // Along Z the box runs from 0.7 - 1.4 = -0.7 to 0.7 + 1.4 = 2.1, so most of it lies ahead
        // of the root; in height it goes from 0 to 1.4.
        root.Add<BoxCollider>(box =>
        {
            // It reaches as far as the leap: bullets only look for capsules within it.
            box.Centre = new Vector3(0f, 0.7f, 0.7f);
            box.Size = new Vector3(0.8f, 1.4f, 2.8f);
            box.IsTrigger = true;
        });
        ZombieDog zombie = root.Add<ZombieDog>();
        var figure = new SceneObject(ZombieModelData.GetMeshName(ZombieModel.Dog, ModelLOD.Hi, ModelStatus.Full), root)
        {
            Layer = root.Layer,
        };
        SkinnedRenderer skin = figure.Add<SkinnedRenderer>(renderer => Hounds.Wear(renderer, armature, 0, 0));
        // Wear has given the skin a first look already. This handler dresses the same renderer
        // again whenever OnZombieInit is raised.
        zombie.OnZombieInit += () => Hounds.WearNext(skin, armature);
        zombie.zombieSbApEffControl = root.Add<ZombieSbApEffControl>(effects => effects.zombie = zombie);
        root.Add<HitFlinch>(jolt => jolt.Weight = 0.8f);
        root.Add<ApproachSound>(heard =>
        {
            heard.zombie = zombie;
            heard.Sound = "Sound/Zombies/Hound/Run";
            heard.Every = 0.8f;
        });
        AddCapsules(root, armature);
        // Must follow AddCapsules, from which the colliders on the bones are expected.
        zombie.headCollider = armature.ObjectOn(Bip.Head).Get<FastCollider>();
        // The side's sign mirrors the offset in X, so the eyes sit at 0.0375 to either side of the
        // middle, 0.075 apart.
        EyeGlints.AddTo(
            armature,
            zombie,
            side => new Vector3(0.0375f * side.Sign(), 0.904f, 0.642f),
            0.052f,
            new Color(0.80f, 1f, 0.42f, 0.75f)
        );
        return root;
    }

    /// <summary>A man's capsules lie across a chest that a hound does not have; its neck has none yet.</summary>
    private static void AddCapsules(SceneObject root, Armature armature)
    {
        FastCollider.AddCapsules(root, sizes =>
        {
            sizes.radiusLeg = 0.060f;
            sizes.radiusArm = 0.055f;
            sizes.radiusHead = 0.100f;
        });
        foreach (string bone in (ReadOnlySpan<string>)[Bip.Pelvis, Bip.Spine, Bip.Spine1, Bip.Spine2])
        {
            // Only Z and the radius are replaced; X and Y of both ends stay as AddCapsules laid
            // them. In Z each capsule then spans 2 * (0.03 + 0.125) = 0.31. A trunk bone without a
            // FastCollider would throw here.
            foreach (FastColliderNode node in armature.ObjectOn(bone).Get<FastCollider>()!.colliderNodes)
            {
                node.firstPt.Z = 0.03f;
                node.lastPt.Z = -0.03f;
                node.radius = 0.125f;
            }
        }

        var neck = new FastColliderNode();
        neck.Init("Node neck", armature.ObjectOn(Bip.Neck));
        neck.firstPt = default;
        neck.lastPt = new Vector3(-0.26f, 0f, 0f);
        neck.radius = 0.085f;
        // The node follows the neck bone but is listed with the collider of Spine2. It is added
        // after the loop, which also visits Spine2 and would otherwise overwrite its ends in Z and
        // widen it from 0.085 to 0.125.
        armature.ObjectOn(Bip.Spine2).Get<FastCollider>()!.colliderNodes.Add(neck);
    }
}
