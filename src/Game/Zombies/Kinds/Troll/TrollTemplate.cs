/*
 * Builds the troll's scene object: animator, trigger box, weak-point mark, skin, hit capsules, eye
 * glints and the effects of his death. ZombieTroll is added early because the later parts are
 * handed to it or refer to it. Clip events set up in TrollController call methods on components of
 * this root, so those components must stay here. AddCapsules covers the trunk and limbs, while the
 * head is made in Build because ZombieTroll keeps its collider.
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

internal static class TrollTemplate
{
    [Template("Z_Troll")]
    private static SceneObject Build()
    {
        var root = new SceneObject("Z_Troll") { Tag = "Zombie", Layer = GlobalLayers.Zombie };
        Armature armature = root.Add<Armature>(added => added.Skeleton = TrollSkeleton.Shared);
        root.Add<Animator>(animator => animator.Plan = TrollController.Plan);
        root.Add<Body>(body => body.IsKinematic = true);
        root.Add<BoxCollider>(box =>
        {
            box.Centre = new Vector3(0f, 1.8f, 0.4f);
            box.Size = new Vector3(4.8f, 3.6f, 3.4f);
            box.IsTrigger = true;
        });
        // Hidden at first; ZombieTroll holds it as weak_indicator. The ring is thinned here,
        // before any troll shows it.
        SceneObject mark = ThrownTemplates.AddMark(root, 0.5f);
        mark.Active = false;
        LineRenderer ring = mark.Get<LineRenderer>()!;
        ring.StartWidth = ring.EndWidth = 0.05f;
        ZombieTroll zombie = root.Add<ZombieTroll>(troll =>
        {
            troll.weak_indicator = mark;
            // A child of the root, 2.4 ahead of him and just above the ground, so the point turns
            // and moves with him.
            troll.positionBossTrollAttack = new SceneObject("Impact", root) { LocalPosition = new Vector3(0f, 0.2f, 2.4f) };
        });
        var figure = new SceneObject(ZombieModelData.GetMeshName(ZombieModel.Troll, ModelLOD.Hi, ModelStatus.Full), root)
        {
            Layer = root.Layer,
        };
        zombie.skin = figure.Add<SkinnedRenderer>(renderer => Trolls.Wear(renderer, armature));
        zombie.zombieSbApEffControl = root.Add<ZombieSbApEffControl>(effects => effects.zombie = zombie);
        root.Add<HitFlinch>(jolt => jolt.Weight = 9f);
        // Receives EmitLeftFoot and EmitRightFoot from the Run and MoveBack clips; Footfalls below
        // receives FootDown from the others.
        root.Add<TrollRunStepEffect>();
        root.Add<Footfalls>(falls =>
        {
            falls.StepSound = "Sound/World/GiantStep";
            falls.BlowSound = "Sound/World/GiantBlow";
        });
        zombie.headCollider = armature.AddCapsule(Bip.Head, ZombiePart.Head, new(0f, 2.38f, 0.84f), new(0f, 2.2f, 0.9f), 0.29f);
        AddCapsules(armature);
        // Each glint is pushed 0.05 forward of the eye so that it does not sink into the head.
        EyeGlints.AddTo(
            armature,
            zombie,
            side => Trolls.Eye(side.Sign()) + new Vector3(0f, 0f, 0.05f),
            0.1f,
            new Color(1f, 0.62f, 0.16f, 0.8f)
        );
        // The blast starts at BlastAfter on the upper spine, and the figure is switched off only
        // CoveredAfter later, so that the body is seen until the blast hides it. Changing one
        // delay alone would show him vanish in the open or stand on after it.
        root.Add<SC_EF_LoadEF_01>(end =>
        {
            end.Effect1 = TrollEffects.End;
            end.DelayEffect1 = ZombieTroll.BlastAfter;
            end.PosEffect1 = armature.ObjectOn(Bip.Spine2);
            end.VanishesInEffect = false;
            end.LeaveRemains(root);
            end.DoiTuongDeactive = figure;
            end.DelayDeactive = ZombieTroll.BlastAfter + Blasts.CoveredAfter;
        });
        return root;
    }

    private static void AddCapsules(Armature armature)
    {
        // The trunk is two capsules, an upper one lying across the shoulders and a lower one
        // standing upright, each reporting its own body part.
        armature.AddCapsule(Bip.Spine2, ZombiePart.BodyUpper, new(-0.3f, 2.25f, -0.1f), new(0.35f, 2.25f, -0.1f), 0.58f);
        armature.AddCapsule(Bip.Spine, ZombiePart.BodyBelow, new(0f, 1.25f, -0.2f), new(0f, 1.65f, -0.12f), 0.56f);
        foreach (Side side in Sides.Both)
        {
            bool isRight = side == Side.Right;
            // His right arm is the great one, so its capsules are much thicker than those of the
            // left.
            float thick = isRight ? 0.38f : 0.22f;
            Vector3 elbow = armature.Skeleton[Bip.Forearm(side)].Position,
                wrist = armature.Skeleton[Bip.Hand(side)].Position;
            armature.AddCapsule(
                Bip.UpperArm(side),
                Bip.Forearm(side),
                isRight ? ZombiePart.RightArmUpper : ZombiePart.LeftArmUpper,
                thick
            );
            // A factor of 1.2 runs past the wrist by a fifth of the forearm, to take in the hand:
            // with 1.0 from elbow to wrist, the capsule's axis ends 0.2 beyond it.
            armature.AddCapsule(
                Bip.Forearm(side),
                isRight ? ZombiePart.RightArmBelow : ZombiePart.LeftArmBelow,
                elbow,
                Vector3.Lerp(elbow, wrist, 1.2f),
                thick
            );
            armature.AddCapsule(
                Bip.Thigh(side),
                Bip.Calf(side),
                isRight ? ZombiePart.RightLegUpper : ZombiePart.LeftLegUpper,
                0.28f
            );
            armature.AddCapsule(
                Bip.Calf(side),
                Bip.Foot(side),
                isRight ? ZombiePart.RightLegBelow : ZombiePart.LeftLegBelow,
                0.21f
            );
        }
    }
}
