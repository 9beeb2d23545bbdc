/*
 * Builds a standing human figure for the physics tests. One table, `bones`, feeds both halves of
 * it: `MakeSkeleton` turns each row into a bone, and `MakePart` turns it into a ragdoll part with
 * a weight, shapes and joint limits. The static initialisers use one another and run in textual
 * order, so `bones` must stay before `Skeleton`, and both before `Plan`. `Stand` puts an armature
 * with the shared skeleton into the scene.
 */
using System.Numerics;

namespace SableFen.Engine.Tests;

/// <summary>A grown man of fifteen parts, for falling.</summary>
internal static class Dummy
{
    /// <summary>
    /// Places are those of the bind pose, measured from the ground between the feet. `Thick` is a
    /// fraction of the bone's length, and 0 means that no capsule is made. Each row comes after its
    /// parent's.
    /// </summary>
    private static readonly (string Name, string? Parent, Vector3 Place, float Weight, float Thick)[] bones =
    [
        ("Root", null, new(0, 1, 0), 2.5f, 0),
        ("Spine", "Root", new(0, 1.2f, 0), 2.5f, 0),
        ("Head", "Spine", new(0, 1.55f, 0), 1, 0),
        .. Pair("Hip", "Root", new(0.1f, 0.95f, 0), 1.5f, 0.3f),
        .. Pair("Knee", "Hip", new(0.1f, 0.5f, 0), 1.5f, 0.25f),
        .. Pair("Foot", "Knee", new(0.1f, 0.1f, 0), 1.5f, 0),
        .. Pair("Arm", "Spine", new(0.2f, 1.45f, 0), 1, 0.25f),
        .. Pair("Elbow", "Arm", new(0.48f, 1.45f, 0), 1, 0.2f),
        .. Pair("Hand", "Elbow", new(0.74f, 1.45f, 0), 1.5f, 0),
    ];

    public static readonly Skeleton Skeleton = MakeSkeleton();

    public static RagdollPlan Plan { get; } = new(Skeleton, 20, [.. bones.Select(MakePart)]);

    public static Armature Stand(Vector3 place) =>
        new SceneObject("dummy") { LocalPosition = place }.Add<Armature>(armature => armature.Skeleton = Skeleton);

    private static IEnumerable<(string, string?, Vector3, float, float)> Pair(
        string name,
        string parent,
        Vector3 place,
        float weight,
        float thick
    )
    {
        foreach ((string side, float sign) in ((string, float)[])[("Left ", -1f), ("Right ", 1f)])
        {
            // Root and Spine are single, while other parents lie on the same side: "Knee" under
            // "Hip" yields "Left Knee" under "Left Hip" at X = -0.1.
            string above = parent is "Root" or "Spine" ? parent : side + parent;
            yield return (side + name, above, place with { X = place.X * sign }, weight, thick);
        }
    }

    private static Skeleton MakeSkeleton()
    {
        var skeleton = new Skeleton();
        foreach (var bone in bones)
        {
            // Any axes will do: the plan speaks in those of the bind pose.
            skeleton.Add(bone.Name, bone.Parent, bone.Place, Angles.ToRotation(20, bone.Place.X * 400, 90));
        }

        return skeleton;
    }

    private static RagdollPart MakePart((string Name, string? Parent, Vector3 Place, float Weight, float Thick) bone)
    {
        var part = new RagdollPart(bone.Name, bone.Parent, bone.Weight);
        if (bone.Thick > 0)
        {
            // The capsule runs to the place of the first child, so a row with a thickness needs a
            // child, or `First` throws. A thigh is 0.45 long, which gives 0.3 × 0.45 = 0.135.
            Vector3 end = bones.First(other => other.Parent == bone.Name).Place;
            part = part with { Shapes = [RagdollShape.Capsule(bone.Place, end, bone.Thick * Vector3.Distance(bone.Place, end))] };
        }

        // Dropping the side lets both limbs share one case: "Left Knee" becomes "Knee". Foot and
        // Hand fall to the last case.
        return bone.Name.Split(' ')[^1] switch
        {
            "Root" => part with { Shapes = [RagdollShape.Box(new(0, 1.07f, 0), new(0.4f, 0.25f, 0.2f))] },
            "Spine" => part with
            {
                Shapes = [RagdollShape.Box(new(0, 1.32f, 0), new(0.4f, 0.25f, 0.2f))],
                LowTwist = -20,
                HighTwist = 20,
                Swing = 10,
            },
            "Head" => part with
            {
                Shapes = [RagdollShape.Sphere(new(0, 1.65f, 0), 0.1f)],
                LowTwist = -40,
                HighTwist = 25,
                Swing = 25,
            },
            "Hip" => part with { LowTwist = -20, HighTwist = 70, Swing = 30 },
            "Knee" => part with { LowTwist = -80, HighTwist = 0 },
            "Arm" => part with { TwistAxis = Vector3.UnitY, LowTwist = -70, HighTwist = 10, Swing = 50 },
            "Elbow" => part with { TwistAxis = Vector3.UnitZ, SwingAxis = Vector3.UnitY, LowTwist = -90 },
            _ => part with { LowTwist = -90 },
        };
    }
}
