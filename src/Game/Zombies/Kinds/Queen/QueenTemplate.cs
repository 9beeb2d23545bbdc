/*
 * Assembles the queen's prefab under one root: skeleton, animator, trigger box, ZombieQueen
 * itself, skin, hit capsules, lights and death effect. The armature is added first because the
 * skin, the capsules, the eye glints and the heart light are bound to it. ZombieQueen receives the
 * parts it works with as fields: the particles of the howl, the effect control and the head
 * collider, from which her bolt starts.
 */
using System.Numerics;
using SableFen.Art.Characters;
using SableFen.Art.Creatures;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Fx.Looks;
using SableFen.Game.Fx.Sequences;
using SableFen.Game.Zombies.Hits;
using SableFen.Game.Zombies.Limbs;
using Side = SableFen.Art.Characters.Side;

namespace SableFen.Game.Zombies.Kinds;

internal static class QueenTemplate
{
    /// <summary>Of her eyes, her heart and her call, and of the lantern and the shield.</summary>
    public static readonly Color MarshLight = new(0.35f, 1f, 0.72f);

    [Template("Prefab/Zombie/Zombie_Queen")]
    private static SceneObject Build()
    {
        var root = new SceneObject("Zombie_Queen") { Tag = "Zombie", Layer = GlobalLayers.Zombie };
        Armature armature = root.Add<Armature>(added => added.Skeleton = QueenSkeleton.Shared);
        // The plan's state and trigger names have to agree with StateFor and TriggerOf in
        // ZombieQueen, which know her states by name alone.
        root.Add<Animator>(animator => animator.Plan = QueenController.Plan);
        // Kinematic, since ZombieQueen sets her position itself in flight and in falling, and
        // physics must not add to it.
        root.Add<Body>(body => body.IsKinematic = true);
        root.Add<BoxCollider>(box =>
        {
            box.Centre = new Vector3(0f, 2f, 0.3f);
            box.Size = new Vector3(3.2f, 4f, 2.4f);
            box.IsTrigger = true;
        });
        ZombieQueen zombie = root.Add<ZombieQueen>(queen => queen.howlEff = AddCall(root));
        var figure = new SceneObject(ZombieModelData.GetMeshName(ZombieModel.Queen, ModelLOD.Hi, ModelStatus.Full), root)
        {
            Layer = root.Layer,
        };
        figure.Add<SkinnedRenderer>(renderer => Queens.Wear(renderer, armature));
        zombie.zombieSbApEffControl = root.Add<ZombieSbApEffControl>(effects => effects.zombie = zombie);
        root.Add<HitFlinch>(jolt => jolt.Weight = 4f);
        zombie.headCollider = armature.AddCapsule(Bip.Head, ZombiePart.Head, new(0f, 3.05f, 0.04f), new(0f, 3.24f, 0.03f), 0.2f);
        // With their radii added, the capsules of the trunk overlap in height and leave no gap
        // between them: pelvis 0.52 to 2.13, chest 1.96 to 2.87, head 2.85 to 3.44.
        armature.AddCapsule(Bip.Spine2, ZombiePart.BodyUpper, new(0f, 2.25f, 0f), new(0f, 2.58f, 0f), 0.29f);
        armature.AddCapsule(Bip.Pelvis, ZombiePart.BodyBelow, new(0f, 1.55f, 0f), new(0f, 1.1f, 0f), 0.58f);
        foreach (Side side in Sides.Both)
        {
            bool isRight = side == Side.Right;
            armature.AddCapsule(
                Bip.UpperArm(side),
                Bip.Forearm(side),
                isRight ? ZombiePart.RightArmUpper : ZombiePart.LeftArmUpper,
                0.1f
            );
            armature.AddCapsule(
                Bip.Forearm(side),
                Bip.Hand(side),
                isRight ? ZombiePart.RightArmBelow : ZombiePart.LeftArmBelow,
                0.1f
            );
        }

        EyeGlints.AddTo(armature, zombie, side => Queens.Eye(side.Sign()) + new Vector3(0f, 0f, 0.05f), 0.1f, MarshLight);
        AddHeartLight(figure, armature);
        // The effect waits for BlastAfter, the same delay that StateDead hands to Perish, so the
        // two stay in time if it is changed. The figure is hidden later by CoveredAfter, and the
        // heart light goes with it as its child.
        root.Add<SC_EF_LoadEF_01>(end =>
        {
            end.Effect1 = QueenEffects.End;
            end.DelayEffect1 = ZombieQueen.BlastAfter;
            end.PosEffect1 = armature.ObjectOn(Bip.Pelvis);
            end.VanishesInEffect = false;
            end.LeaveRemains(root, QueenEffects.Remains);
            end.DoiTuongDeactive = figure;
            end.DelayDeactive = ZombieQueen.BlastAfter + Blasts.CoveredAfter;
        });
        return root;
    }

    /// <summary>It lights her face from below: no street lamp reaches where she flies.</summary>
    private static void AddHeartLight(SceneObject figure, Armature armature)
    {
        SkeletonBone chest = armature.Skeleton[Bip.Spine2];
        var heart = new SceneObject("Heart", figure);
        heart.Add<BoneFollower>(follower =>
        {
            follower.Bone = armature[Bip.Spine2];
            // Queens.Heart is in the skeleton's space, but the follower needs an offset in the
            // bone's own. Subtracting the bone's position and turning by the conjugate, which is
            // the inverse of a unit quaternion, converts it. Without the turn the light would be
            // misplaced for a bone whose rest rotation is not the identity.
            follower.Offset = Vector3.Transform(
                Queens.Heart + Vector3.UnitZ * 0.12f - chest.Position,
                Quaternion.Conjugate(chest.Rotation)
            );
        });
        heart.Add<PointLight>(light =>
        {
            light.Color = MarshLight;
            light.Strength = 1.2f;
            light.ClampDistance = 1f;
            light.Halo = 0.3f;
        });
    }

    /// <summary>Will-o'-the-wisps that stream away from her while she calls.</summary>
    private static ParticleSystem AddCall(SceneObject root)
    {
        // Inactive until StateHowlLoop switches the object on; PlaysOnEnable then starts the
        // particles without a further call.
        var call = new SceneObject("Howl", root) { LocalPosition = new Vector3(0f, 2.8f, 0f), Active = false };
        return call.Add<ParticleSystem>(wisps =>
        {
            wisps.IsAdditive = wisps.Loops = wisps.PlaysOnEnable = true;
            wisps.Rate = 60f;
            wisps.Cone = 180f;
            wisps.Radius = 0.9f;
            wisps.StartSpeed = (2f, 5f);
            wisps.StartLife = (0.8f, 1.6f);
            wisps.StartSize = (0.1f, 0.3f);
            wisps.Drag = 0.8f;
            wisps.StartColor = MarshLight;
            wisps.EndColor = MarshLight.WithAlpha(0f);
        });
    }
}
