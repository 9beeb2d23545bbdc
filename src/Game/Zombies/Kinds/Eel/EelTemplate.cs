/*
 * Assembles the Eel as one kinematic root that carries the shared life and a trigger box, with a
 * head object below it for each stance. Build adds ZombieGiantSnake before the heads, since
 * AddHead ties the hit capsules and the eye glints to it. At run time InitHeads finds the heads by
 * searching below the root, and in a fight each head collects the hit receivers below itself.
 */
using System.Numerics;
using SableFen.Art.Characters;
using SableFen.Art.Creatures;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Zombies.Hits;
using SableFen.Game.Zombies.Limbs;

namespace SableFen.Game.Zombies.Kinds;

/// <summary>Five burrows on an arc round the player, and a head in each.</summary>
internal static class EelTemplate
{
    [Template("Giant_Snake")]
    private static SceneObject Build()
    {
        var root = new SceneObject("Giant_Snake") { Tag = "Zombie", Layer = GlobalLayers.Zombie };
        root.Add<Body>(body => body.IsKinematic = true);
        // Spans the heights 0 to 5.4 and, along the facing, from 1 behind the root to 7 before it.
        root.Add<BoxCollider>(box =>
        {
            box.Centre = new Vector3(0f, 2.7f, 3f);
            box.Size = new Vector3(9f, 5.4f, 8f);
            box.IsTrigger = true;
        });
        ZombieGiantSnake zombie = root.Add<ZombieGiantSnake>();
        zombie.zombieSbApEffControl = root.Add<ZombieSbApEffControl>(effects => effects.zombie = zombie);
        foreach ((int head, EelStance stance) in EelStance.All.Index())
        {
            AddHead(zombie, head, Angles.ToRotation(0f, stance.Bearing));
        }

        return root;
    }

    /// <summary>
    /// A head stands at Reach from a point that lies Lair before the root, and faces that point.
    /// BurrowToPlayer puts the root Lair away from the player's post and turns it towards him, so
    /// the point falls on the post and every head has the same distance to bite. At bearing 0 the
    /// offset is Lair - Reach, 1 metre before the root.
    /// </summary>
    private static void AddHead(ZombieGiantSnake zombie, int number, Quaternion facing)
    {
        var head = new SceneObject("Head", zombie.Object)
        {
            Layer = GlobalLayers.Zombie,
            LocalRotation = facing,
            LocalPosition = Vector3.UnitZ * ZombieGiantSnake.Lair - Vector3.Transform(Vector3.UnitZ * EelClips.Reach, facing),
        };
        Armature armature = head.Add<Armature>(added => added.Skeleton = EelSkeleton.Shared);
        Animator animator = head.Add<Animator>(added => added.Plan = EelController.PlanOf(number));
        new SceneObject("Figure", head) { Layer = head.Layer }.Add<SkinnedRenderer>(renderer => Eels.Wear(renderer, armature));
        new SceneObject("Burrow", head) { Layer = head.Layer }.Add<MeshRenderer>(Eels.ShowBurrow);
        SceneObject mark = ThrownTemplates.AddMark(head, 0.3f);
        mark.Active = false;
        head.Add<ZombieGiantSnakeHead>(added =>
        {
            added.anim = animator;
            added.mark_point = mark;
        });

        new PartCapsules(zombie, armature, Bip.Head, ZombiePart.Head).Add(
            Bip.Head,
            new(0f, 0f, 0.15f),
            new(0f, -0.04f, 0.75f),
            0.28f
        );
        // Hits on these four vertebrae wear down the head's knockback. The order matters: AddNeck
        // builds the part on the first of the list, here vertebra 2. The head's Neck, which places
        // the mark and the death burst, is read from this part.
        AddNeck(zombie, armature, ZombiePart.BodyBelow, [2, 1, 3, 0]);
        // Vertebrae 4 to 15, as Range takes a start and a count.
        AddNeck(zombie, armature, ZombiePart.BodyUpper, [.. Enumerable.Range(4, 12)])
            .Collider.Object.Add<EffectSkillOnPart>(effects => effects.isCanEffIce = true);
        EyeGlints.AddTo(
            armature,
            zombie,
            side => EelBody.Eye(side) + Vector3.UnitZ * 0.05f,
            0.16f,
            new Color(0.85f, 1f, 0.4f, 0.7f)
        );
    }

    private static PartCapsules AddNeck(ZombieGiantSnake zombie, Armature armature, ZombiePart part, int[] vertebrae)
    {
        var capsules = new PartCapsules(zombie, armature, EelSkeleton.Vertebra(vertebrae[0]), part);
        // Half a spacing to either side of the joint, so the capsules of neighbours one spacing
        // apart meet without a gap.
        Vector3 half = Vector3.UnitZ * (EelSkeleton.Spacing / 2f);
        foreach (string bone in vertebrae.Select(EelSkeleton.Vertebra))
        {
            Vector3 joint = armature.Skeleton[bone].Position;
            capsules.Add(bone, joint + half, joint - half, 0.29f);
        }

        return capsules;
    }
}
