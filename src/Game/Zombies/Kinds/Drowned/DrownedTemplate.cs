/*
 * Builds the prefab of the drowned and sets the reach of its burst. Build lays out skeleton,
 * trigger box, zombie, skin with clothes, sounds and hit capsules under one root. The belly bone
 * is fetched early because both the leak effect and an extra capsule sit on it. Skin and glow
 * share one material, which the init handler puts back for each new life.
 */
using System.Numerics;
using SableFen.Art.Characters;
using SableFen.Art.Creatures;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Fx.Looks;
using SableFen.Game.Zombies.Hits;
using SableFen.Game.Zombies.Limbs;

namespace SableFen.Game.Zombies.Kinds;

/// <summary>The body of one of the drowned, and how far its end reaches.</summary>
internal static class DrownedTemplate
{
    /// <summary>
    /// The player is hurt at exactly this distance too, and at any distance once selfExplore is
    /// set.
    /// </summary>
    private const float BlastRange = 3.2f,
        BellyRadius = 0.36f;

    [Template("Prefab/Zombie/Z_Bombmer")]
    private static SceneObject Build()
    {
        var root = new SceneObject("Z_Bombmer") { Tag = "Zombie", Layer = GlobalLayers.Zombie };
        Armature armature = root.Add<Armature>(added => added.Skeleton = DrownedSkeleton.Shared);
        root.Add<ClipPlayer>();
        root.Add<Body>(body => body.IsKinematic = true);
        root.Add<BoxCollider>(box =>
        {
            box.Centre = new Vector3(0f, 0.9f, 0.05f);
            box.Size = new Vector3(1f, 1.8f, 1f);
            box.IsTrigger = true;
        });
        SceneObject belly = armature.ObjectOn(DrownedSkeleton.Belly);
        ZombieBoomer zombie = root.Add<ZombieBoomer>(boomer =>
        {
            boomer.alphaDistance = 0.4f;
            boomer.rangeExplore = BlastRange;
            boomer.boomExplore = DrownedEffects.Burst;
            boomer.EffBeginDead = DrownedEffects.Leak(belly);
        });
        var figure = new SceneObject(ZombieModelData.GetMeshName(ZombieModel.Boomer, ModelLOD.Hi, ModelStatus.Full), root)
        {
            Layer = root.Layer,
        };
        SkinnedRenderer skin = figure.Add<SkinnedRenderer>(),
            clothes = new SceneObject("Clothes", figure) { Layer = root.Layer }.Add<SkinnedRenderer>();
        // The first outfit has to be on before the material is read below, since Wear is what
        // gives the skin one.
        Drowned.Wear(skin, clothes, armature, 0);
        Material own = skin.Material!;
        zombie.OnZombieInit += () =>
        {
            // SwollenSkin holds this very material. Were another left on the renderer, the glow
            // would change something nobody sees.
            skin.Material = own;
            Drowned.WearNext(skin, clothes, armature);
        };
        root.Add<SwollenSkin>(shown => (shown.zombie, shown.Skin, shown.Gas) = (zombie, own, new Color(0.42f, 0.75f, 0.22f)));
        zombie.zombieSbApEffControl = root.Add<ZombieSbApEffControl>(effects => effects.zombie = zombie);
        root.Add<HitFlinch>(jolt => jolt.Weight = 1.5f);
        root.Add<ApproachSound>(heard =>
        {
            heard.zombie = zombie;
            heard.Sound = "Sound/Zombies/Drowned/Wade";
            heard.Every = 0.6f;
        });
        FastCollider.AddCapsules(root, sizes =>
        {
            sizes.radiusLeg = 0.11f;
            sizes.radiusArm = 0.085f;
            sizes.radiusHead = 0.125f;
            sizes.radiusBody = 0.21f;
        });
        AddBellyCapsule(belly, root);
        // Looked up after AddCapsules, which lays the collider on the head bone.
        zombie.headCollider = armature.ObjectOn(Bip.Head).Get<FastCollider>();
        return root;
    }

    /// <summary>
    /// Gives the swollen belly a hit shape of its own, wider than the 0.21 of the body capsules.
    /// Its hits count for the lower body.
    /// </summary>
    private static void AddBellyCapsule(SceneObject belly, SceneObject root)
    {
        var node = new FastColliderNode();
        node.Init("Node belly", belly);
        // Both ends lie on the bone's origin, so the capsule shrinks to a ball of radius 0.36.
        node.firstPt = default;
        node.lastPt = default;
        node.radius = BellyRadius;
        belly.Add<FastCollider>(geometry => geometry.colliderNodes.Add(node));
        belly.Add<ZombiePartDetectOnHit>(receiver =>
        {
            receiver.part = ZombiePart.BodyBelow;
            receiver.zombieRoot = root;
        });
        belly.Add<EffectSkillOnPart>(effects => effects.isCanEffIce = true);
    }
}
