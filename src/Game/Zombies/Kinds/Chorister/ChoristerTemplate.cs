/*
 * Builds the Chorister's prefab: skeleton, animator, trigger box, zombie, skin and hit capsules
 * under one root. The armature comes first because skin, capsules and eye glints are fitted to its
 * bones. The zombie comes before the parts that keep a reference to it or listen to its events.
 */
using System.Numerics;
using SableFen.Art.Characters;
using SableFen.Art.Creatures;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Zombies.Hits;
using SableFen.Game.Zombies.Limbs;

namespace SableFen.Game.Zombies.Kinds;

/// <summary>The body of a Chorister.</summary>
internal static class ChoristerTemplate
{
    [Template("Z_Singer")]
    private static SceneObject Build()
    {
        var root = new SceneObject("Z_Singer") { Tag = "Zombie", Layer = GlobalLayers.Zombie };
        Armature armature = root.Add<Armature>(added => added.Skeleton = ChoristerSkeleton.Shared);
        root.Add<Animator>(animator => animator.Plan = ChoristerController.Plan);
        root.Add<Body>(body => body.IsKinematic = true);
        root.Add<BoxCollider>(box =>
        {
            // Half the height of 2.1, so the box stands on the ground.
            box.Centre = new Vector3(0f, 1.05f, 0f);
            box.Size = new Vector3(1f, 2.1f, 1f);
            box.IsTrigger = true;
        });
        ZombieSinger zombie = root.Add<ZombieSinger>();
        SkinnedRenderer skin = new SceneObject(
            ZombieModelData.GetMeshName(ZombieModel.Singer, ModelLOD.Hi, ModelStatus.Full),
            root
        )
        {
            Layer = root.Layer,
        }.Add<SkinnedRenderer>(renderer => Choristers.Wear(renderer, armature));
        // A fresh look is put on at each init of the zombie, on the same renderer.
        zombie.OnZombieInit += () => Choristers.WearNext(skin, armature);
        zombie.zombieSbApEffControl = root.Add<ZombieSbApEffControl>(effects => effects.zombie = zombie);
        root.Add<HitFlinch>();
        FastCollider.AddCapsules(root, sizes =>
        {
            sizes.radiusLeg = 0.14f;
            sizes.radiusArm = 0.075f;
            sizes.radiusHead = 0.13f;
            sizes.radiusBody = 0.12f;
        });
        // The neck gets an extra capsule: its ends are 0.13 apart and its radius is 0.1, so it
        // covers heights from 1.4 to 1.73.
        new PartCapsules(zombie, armature, Bip.Neck, ZombiePart.BodyBelow).Add(
            Bip.Neck,
            new(0f, 1.5f, 0f),
            new(0f, 1.63f, 0f),
            0.1f
        );
        // Looked up after AddCapsules, which lays the collider on the head bone.
        zombie.headCollider = armature.ObjectOn(Bip.Head).Get<FastCollider>();
        // Each glint sits 0.012 in front of the eye along Z, so that the eyeball does not swallow
        // it.
        EyeGlints.AddTo(
            armature,
            zombie,
            side => ChoristerBody.Eye(side) + Vector3.UnitZ * 0.012f,
            0.04f,
            new Color(0.75f, 0.88f, 1f, 0.7f)
        );
        return root;
    }
}
