/*
 * Builds the Foreman's prefab and runs the lamp on his hat. Build starts with the armature,
 * because the meshes, the lamp, the shoulder capsules and the end effect all find their bones
 * through it. The zombie component follows, since the armour, the effect control and the lamp are
 * handed a reference to it. LayCapsules has to run before the head collider is looked up. Once he
 * is in play, HatLamp reads the zombie's state in every step and sets the light's switch and
 * strength from it.
 */
using System.Numerics;
using SableFen.Art.Characters;
using SableFen.Art.Foreman;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Fx.Looks;
using SableFen.Game.Fx.Sequences;
using SableFen.Game.Zombies.Hits;
using SableFen.Game.Zombies.Limbs;
using Side = SableFen.Art.Characters.Side;

namespace SableFen.Game.Zombies.Kinds;

/// <summary>The Foreman's body, his armour, and the lamp that is seen before he is.</summary>
internal static class ChiefTemplate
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
        root.Add<BoxCollider>(box => (box.Centre, box.Size, box.IsTrigger) = (new Vector3(0f, 1.4f, 0.1f), new Vector3(2f, 2.8f, 1.8f), true));
        // The ring is made before the zombie, which takes it as its weak_indicator, and it starts
        // out inactive.
        SceneObject mark = ThrownTemplates.AddMark(root, WeakRing);
        (mark.Name, mark.Active) = ("weak_indicator", false);
        ZombieChief zombie = root.Add<ZombieChief>(chief => chief.weak_indicator = mark);
        var figure = new SceneObject(ZombieModelData.GetMeshName(ZombieModel.Chief, ModelLOD.Hi, ModelStatus.Full), root) { Layer = root.Layer };
        figure.Add<SkinnedDrawer>(drawer => Foremen.WearBody(drawer, armature));
        // The armour has a drawer of its own for ChiefArmour to work on, yet it hangs under the
        // figure, so hiding the figure hides the iron too.
        SkinnedDrawer iron = new SceneObject("Armour", figure) { Layer = root.Layer }.Add<SkinnedDrawer>(drawer => Foremen.WearArmour(drawer, armature));
        root.Add<Jolt>(jolt => jolt.Weight = 6f);
        root.Add<ChiefArmour>(armour => (armour.zombie, armour.Iron, armour.Armature) = (zombie, iron, armature));
        zombie.zombieSbApEffControl = root.Add<ZombieSbApEffControl>(effects => effects.zombie = zombie);
        AddLamp(armature, zombie);
        LayCapsules(root);
        zombie.headCollider = armature.ObjectOn(Bip.Head).Get<FastCollider>();
        // The figure goes 0.04 after the blast is due, so the effect already covers the spot when
        // the body vanishes.
        root.Add<SC_EF_LoadEF_01>(end =>
        {
            (end.Effect1, end.DelayEffect1, end.PosEffect1, end.VanishesInEffect) = (ForemanLooks.End, ZombieChief.BlastAfter, armature.ObjectOn(Bip.Spine2), false);
            (end.DoiTuongDeactive, end.DelayDeactive) = (figure, ZombieChief.BlastAfter + 0.04f);
        });
        return root;
    }

    private static void AddLamp(Armature armature, ZombieChief zombie)
    {
        SceneObject hat = armature.ObjectOn(ForemanSkeleton.Lamp);
        Lamp light = hat.Add<Lamp>(lamp => (lamp.Color, lamp.Halo) = (lampLight, 0.55f));
        hat.Add<HatLamp>(lamp => (lamp.zombie, lamp.Light) = (zombie, light));
    }

    /// <summary>As broad as he is. His chest is no man's chest.</summary>
    private static void LayCapsules(SceneObject root)
    {
        const float S = ForemanSkeleton.Size;
        FastCollider.LayOn(root, sizes =>
            (sizes.radiusLeg, sizes.radiusArm, sizes.radiusHead, sizes.radiusBody) = (0.115f * S, 0.105f * S, 0.125f * S, 0.235f * S));
        // The shoulders get capsules besides those of LayOn. Each runs from 0.08 to 0.22 of his
        // size along the collar bone's negative X, and its hits count for the upper body.
        foreach (Side side in Sides.Both)
        {
            SceneObject shoulder = root.Get<Armature>()!.ObjectOn(Bip.Clavicle(side));
            var node = new FastColliderNode();
            node.Init($"Node {side} shoulder", shoulder);
            (node.firstPt, node.lastPt, node.radius) = (new Vector3(-0.08f * S, 0f, 0f), new Vector3(-0.22f * S, 0f, 0f), 0.16f * S);
            shoulder.Add<FastCollider>(geometry => geometry.colliderNodes.Add(node));
            shoulder.Add<ZombiePartDetectOnHit>(receiver => (receiver.part, receiver.zombieRoot) = (ZombiePart.BodyUpper, root));
        }
    }
}

/// <summary>Nobody has put it out. It goes with him.</summary>
public sealed class HatLamp : Component
{
    private const float Burning = 2.6f, GoesOutIn = 2.3f;

    public ZombieBase zombie = null!;
    public Lamp Light = null!;

    protected override void Step()
    {
        // Full while he lives, then falling in a straight line: 1.15 s after death it is 0.5, and
        // from 2.3 s on it is zero or less, which switches the light off below.
        float left = zombie.isDeadAlready ? 1f - (Clock.Time - zombie.timeDead) / GoesOutIn : 1f;
        // The product of two sines of unlike speed stays within -1 and 1 and shows no plain
        // rhythm.
        float flicker = MathF.Sin(Clock.Time * 31f) * MathF.Sin(Clock.Time * 13.7f);
        Light.On = zombie.isStartedAction && left > 0f;
        // Alive, the light wavers by 5 percent at most. Dying, it drops to a fifth whenever the
        // flicker passes 0.25: at half life that is 0.26 instead of about 1.3.
        Light.Strength = Burning * left * (left < 1f && flicker > 0.25f ? 0.2f : 1f + 0.05f * flicker);
    }
}
