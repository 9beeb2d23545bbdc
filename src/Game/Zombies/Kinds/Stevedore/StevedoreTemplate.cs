/*
 * Assembles the Z_Sailor template from the giant's rig, the kind and the animator plan. Build adds
 * colliders, lights and the weak mark, then the container and the anchor, and ties both to
 * ZombieSailor and StevedoreTackle. Parents come first: the load's root before AddContainer, the
 * tackle object before the anchor.
 */
using System.Numerics;
using SableFen.Art.Characters;
using SableFen.Art.Creatures;
using SableFen.Art.Thrown;
using SableFen.Engine;
using SableFen.Game.Zombies.Hits;
using Side = SableFen.Art.Characters.Side;

namespace SableFen.Game.Zombies.Kinds;

/// <summary>The Stevedore's body, his container and his anchor.</summary>
internal static class StevedoreTemplate
{
    [Template("Z_Sailor")]
    private static SceneObject Build()
    {
        GiantRig rig = StevedoreBody.Rig;
        // StateDead passes the same BlastAfter to Fall, so template and fall agree on the time.
        var made = new GiantTemplate<ZombieSailor>(
            StevedoreKind.Kind,
            StevedoreBody.Giant,
            StevedoreController.Make(),
            ZombieSailor.BlastAfter
        );
        ZombieSailor sailor = made.Zombie;
        made.AddCapsules(head: 0.125f, body: 0.18f, arm: 0.135f, leg: 0.11f);
        made.Widen(Bip.Spine2, new(-0.17f, 1.36f, -0.02f), new(0.17f, 1.36f, -0.02f), 0.2f);
        made.AddLight(Bip.Pelvis, StevedoreBody.Lantern + Vector3.UnitZ * 0.08f, new Color(1.5f, 1.05f, 0.5f), 0.7f);
        made.AddEyes(rig.Eye, new Color(0.5f, 1f, 0.85f, 0.8f));
        made.AddWeakMark("weak_indicator", 0.2f);
        // Hangs from the root and not from a hand, because StevedoreTackle sets it midway between
        // both fists in its late step.
        sailor.containerRoot = new SceneObject("Load", made.Root);
        sailor.obThrow = AddContainer(sailor.containerRoot);
        var tackle = new SceneObject("Tackle", made.Root);
        sailor.Seen.Add(tackle);
        sailor.obAnchor = ThrownTemplates.Heavy(
            "Anchor",
            tackle,
            Ironmongery.Anchor,
            0.85f,
            Vector3.UnitY * 0.4f,
            ObjectThrowType.Anchor
        );
        // LateStep reads these fields without a null check, so all of them must be filled here.
        tackle.Add<StevedoreTackle>(added =>
        {
            added.sailor = sailor;
            added.Left = rig.Grip(made.Armature, Side.Left);
            added.Right = rig.Grip(made.Armature, Side.Right);
            // The place on his spine where the anchor rests while it is neither held nor thrown.
            added.Back = rig.Socket(
                made.Armature,
                "Sling",
                Bip.Spine2,
                new(0.04f, 1.52f, -0.29f),
                Angles.ToRotation(0f, 0f, 160f)
            );
        });
        return made.Root;
    }

    private static OBThrowByZombie AddContainer(SceneObject parent)
    {
        // The collider takes the container's own size, so the two stay equal if that changes.
        Vector3 size = Ironmongery.ContainerSize;
        OBThrowByZombie thrown = ThrownTemplates.Heavy(
            "Container",
            parent,
            Ironmongery.Container,
            size.Y * 0.6f,
            Vector3.UnitX * 0.5f,
            ObjectThrowType.Container
        );
        thrown.speed = 8f;
        thrown.amountY = 5f;
        thrown.forceDrop = 2000f;
        thrown.forceDrop2 = 4500f;
        thrown.obThrow.Add<BoxCollider>(box => box.Size = size);
        thrown.obThrow.Add<Body>(body =>
        {
            // While kinematic it goes where its parent goes, and gravity does not pull it from his
            // hands.
            body.IsKinematic = true;
            body.Mass = 10f;
        });
        return thrown;
    }
}
