/*
 * Builds the Foreman's object tree: body, iron, lamp, hit capsules and the effects of his end.
 * Build makes the armature and the ZombieChief first, because the components added later are
 * handed references to them. AddLamp and AddCapsules then work on objects that the armature gives
 * for its bones, and Build returns the finished root.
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

/// <summary>The Foreman's body, his armour, and the lamp that is seen before he is.</summary>
internal static class ForemanTemplate
{
    private const float WeakRing = 0.26f;

    private static readonly Color lampLight = new(1f, 0.86f, 0.60f);

    [Template("Prefab/Zombie/Zombie_Chief")]
    private static SceneObject Build()
    {
        var root = new SceneObject("Zombie_Chief") { Tag = "Zombie", Layer = GlobalLayers.Zombie };
        Armature armature = root.Add<Armature>(added => added.Skeleton = ForemanSkeleton.Shared);
        root.Add<ClipPlayer>();
        root.Add<Body>(body => body.IsKinematic = true);
        root.Add<BoxCollider>(box =>
        {
            box.Centre = new Vector3(0f, 1.4f, 0.1f);
            box.Size = new Vector3(2f, 2.8f, 1.8f);
            box.IsTrigger = true;
        });
        SceneObject mark = ThrownTemplates.AddMark(root, WeakRing);
        // The mark starts hidden, and the zombie holds the reference through which it can be
        // shown.
        mark.Name = "weak_indicator";
        mark.Active = false;
        ZombieChief zombie = root.Add<ZombieChief>(chief => chief.weak_indicator = mark);
        var figure = new SceneObject(ZombieModelData.GetMeshName(ZombieModel.Chief, ModelLOD.Hi, ModelStatus.Full), root)
        {
            Layer = root.Layer,
        };
        figure.Add<SkinnedRenderer>(renderer => Foremen.WearBody(renderer, armature));
        // The iron hangs below the figure, so switching the figure off at the end hides it too.
        // Both renderers share one armature and so move together.
        SkinnedRenderer iron = new SceneObject("Armour", figure) { Layer = root.Layer }.Add<SkinnedRenderer>(renderer =>
            Foremen.WearArmour(renderer, armature)
        );
        root.Add<HitFlinch>(jolt => jolt.Weight = 6f);
        root.Add<Footfalls>(falls =>
        {
            falls.StepSound = "Sound/Bosses/ForemanStep";
            falls.BlowSound = "Sound/Bosses/ForemanBlow";
        });
        // ForemanArmour uses zombie as soon as it is created and Armature as soon as it is
        // enabled, so both are handed over here and not after Add.
        root.Add<ForemanArmour>(armour =>
        {
            armour.zombie = zombie;
            armour.Iron = iron;
            armour.Armature = armature;
        });
        zombie.zombieSbApEffControl = root.Add<ZombieSbApEffControl>(effects => effects.zombie = zombie);
        AddLamp(armature, zombie);
        AddCapsules(root);
        // Read only after AddCapsules, so that the head's collider is there to be found.
        zombie.headCollider = armature.ObjectOn(Bip.Head).Get<FastCollider>();
        root.Add<SC_EF_LoadEF_01>(end =>
        {
            end.Effect1 = ForemanEffects.End;
            end.DelayEffect1 = ZombieChief.BlastAfter;
            end.PosEffect1 = armature.ObjectOn(Bip.Spine2);
            end.VanishesInEffect = false;
            end.LeaveRemains(root);
            end.DoiTuongDeactive = figure;
            // The figure goes a little after the blast begins, by Blasts.CoveredAfter. ZombieChief
            // sheds the iron 0.05 seconds before the blast, while the figure still shows.
            end.DelayDeactive = ZombieChief.BlastAfter + Blasts.CoveredAfter;
        });
        return root;
    }

    private static void AddLamp(Armature armature, ZombieChief zombie)
    {
        SceneObject hat = armature.ObjectOn(ForemanSkeleton.Lamp);
        PointLight light = hat.Add<PointLight>(lamp =>
        {
            lamp.Color = lampLight;
            lamp.Halo = 0.55f;
        });
        hat.Add<HatLamp>(lamp =>
        {
            lamp.zombie = zombie;
            lamp.Light = light;
        });
    }

    /// <summary>As broad as he is. His chest is no man's chest.</summary>
    private static void AddCapsules(SceneObject root)
    {
        // Radii are given for a body of size 1 and scaled by S, so they follow a change of
        // ForemanSkeleton.Size.
        const float S = ForemanSkeleton.Size;
        FastCollider.AddCapsules(root, sizes =>
        {
            sizes.radiusLeg = 0.115f * S;
            sizes.radiusArm = 0.105f * S;
            sizes.radiusHead = 0.125f * S;
            sizes.radiusBody = 0.235f * S;
        });
        foreach (Side side in Sides.Both)
        {
            SceneObject shoulder = root.Get<Armature>()!.ObjectOn(Bip.Clavicle(side));
            var node = new FastColliderNode();
            node.Init($"Node {side} shoulder", shoulder);
            // The ends lie 0.14 * S apart along the bone's X axis; with a radius of 0.16 * S at
            // both, the capsule is 0.46 * S long in all.
            node.firstPt = new Vector3(-0.08f * S, 0f, 0f);
            node.lastPt = new Vector3(-0.22f * S, 0f, 0f);
            node.radius = 0.16f * S;
            shoulder.Add<FastCollider>(geometry => geometry.colliderNodes.Add(node));
            // Hits on the shoulder are reported to the root as hits on the upper body.
            shoulder.Add<ZombiePartDetectOnHit>(receiver =>
            {
                receiver.part = ZombiePart.BodyUpper;
                receiver.zombieRoot = root;
            });
        }
    }
}
