/*
 * Builds the bat's object tree: skeleton, kinematic body, trigger box, zombie logic, skin,
 * effects, wing sound, hit capsules and glinting eyes. The armature comes first because the slack
 * wings, the skin, the capsules and the eyes all hang on it. The zombie follows before the parts
 * that keep a reference to it or listen to its OnZombieInit.
 */
using System.Numerics;
using SableFen.Art.Characters;
using SableFen.Art.Creatures;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Zombies.Hits;
using SableFen.Game.Zombies.Limbs;

namespace SableFen.Game.Zombies.Kinds;

/// <summary>The body of a Bell Bat.</summary>
internal static class BatTemplate
{
    [Template("Prefab/Zombie/Z_Desmodus")]
    private static SceneObject Build()
    {
        var root = new SceneObject("Z_Desmodus") { Tag = "Zombie", Layer = GlobalLayers.Zombie };
        Armature armature = root.Add<Armature>(added =>
        {
            added.Skeleton = BatSkeleton.Shared;
            added.Slackness = new SlackWings(added);
        });
        root.Add<ClipPlayer>();
        root.Add<Body>(body => body.IsKinematic = true);
        // Gets no size here: ZombieDesmodus.BeginLife sets centre and size by the scale of the
        // bat.
        root.Add<BoxCollider>(box => box.IsTrigger = true);
        ZombieDesmodus zombie = root.Add<ZombieDesmodus>();
        SkinnedRenderer skin = new SceneObject(
            ZombieModelData.GetMeshName(ZombieModel.Desmodus, ModelLOD.Hi, ModelStatus.Full),
            root
        )
        {
            Layer = root.Layer,
        }.Add<SkinnedRenderer>(renderer => Bats.Wear(renderer, armature));
        // Wear dresses the skin once, at building; Change runs again at each OnZombieInit.
        zombie.OnZombieInit += () => Bats.Change(skin);
        zombie.zombieSbApEffControl = root.Add<ZombieSbApEffControl>(effects => effects.zombie = zombie);
        root.Add<ApproachSound>(heard =>
        {
            heard.zombie = zombie;
            heard.Sound = "Sound/Zombies/Bat/Wings";
            // ApproachSound stretches this by uuid: 0.8 s for a remainder of 0, up to 0.8 * 1.24 =
            // 0.992 s for 4.
            heard.Every = 0.8f;
        });
        AddCapsules(zombie, armature);
        EyeGlints.AddTo(
            armature,
            zombie,
            side => BatBody.Eye(side) + Vector3.UnitZ * 0.02f,
            0.06f,
            new Color(1f, 0.55f, 0.2f, 0.8f),
            bone: BatSkeleton.Head
        );
        return root;
    }

    /// <summary>The wings count as body: it has no limb that it could do without.</summary>
    private static void AddCapsules(ZombieDesmodus zombie, Armature armature)
    {
        zombie.headCollider = new PartCapsules(zombie, armature, BatSkeleton.Head, ZombiePart.Head)
            .Add(BatSkeleton.Head, new(0f, 0.06f, 0.25f), new(0f, 0.05f, 0.33f), 0.12f)
            .Collider;
        new PartCapsules(zombie, armature, BatSkeleton.Trunk, ZombiePart.BodyUpper)
            .Add(BatSkeleton.Trunk, new(0f, 0f, 0.06f), new(0f, 0f, -0.22f), 0.15f)
            .Collider.Object.Add<EffectSkillOnPart>(effects => effects.isCanEffIce = true);

        var wings = new PartCapsules(zombie, armature, BatSkeleton.Root, ZombiePart.BodyBelow);
        foreach (var side in Sides.Both)
        {
            // The sign mirrors x, so one set of numbers serves both wings: 0.25 on one side is
            // -0.25 on the other.
            float s = side.Sign();
            wings
                .Add(BatSkeleton.Arm(side), new(0.25f * s, 0f, 0f), new(0.28f * s, 0f, -0.22f), 0.16f)
                .Add(BatSkeleton.Finger(side, 1), new(0.56f * s, 0f, 0f), new(0.8f * s, 0f, -0.04f), 0.2f);
        }
    }
}
