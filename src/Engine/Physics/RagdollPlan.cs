using System.Numerics;

namespace SableFen.Engine;

/// <summary>A shape on a bone. Positions and rotations are those of the bind pose, seen from the figure's root.</summary>
public readonly record struct RagdollShape(Vector3 Centre, Quaternion Rotation, Vector3 HalfExtents, float Radius)
{
    internal RoundedBox Solid => new(Centre, Rotation, HalfExtents, Radius);

    public static RagdollShape Sphere(Vector3 centre, float radius) => new(centre, Quaternion.Identity, Vector3.Zero, radius);

    public static RagdollShape Box(Vector3 centre, Vector3 size) => new(centre, Quaternion.Identity, size * 0.5f, 0f);

    /// <summary>From tip to tip.</summary>
    public static RagdollShape Capsule(Vector3 from, Vector3 to, float radius)
    {
        Vector3 dir = to - from;
        float core = MathF.Max(0f, dir.Length() * 0.5f - radius);
        return new((from + to) * 0.5f, Angles.LookRotation(dir), new Vector3(0f, 0f, core), radius);
    }
}

/// <summary>One body of a ragdoll and the joint to the part that carries it.</summary>
/// <param name="Bone">The bone that it moves; the joint lies there.</param>
/// <param name="Parent">The bone of an earlier part; none for the root.</param>
/// <param name="Weight">Its share of the whole mass, against the other parts'.</param>
public sealed record RagdollPart(string Bone, string? Parent, float Weight)
{
    public IReadOnlyList<RagdollShape> Shapes { get; init; } = [];

    /// <summary>What no limb may hold up once the figure has fallen.</summary>
    public bool IsTrunk { get; init; }

    /// <summary>Axis of the large movement, in the bind pose: to the right for a knee.</summary>
    public Vector3 TwistAxis { get; init; } = Vector3.UnitX;

    public Vector3 SwingAxis { get; init; } = Vector3.UnitZ;

    /// <summary>
    /// Degrees about the twist axis, 0 in the bind pose, growing as the bone turns against the axis:
    /// a thigh lifted forward has come up to +70, a bent knee down to -80.
    /// </summary>
    public float LowTwist { get; init; }

    public float HighTwist { get; init; }

    /// <summary>Degrees that it may still be bent, to any side, in a body that lies. Without them it stays as it fell.</summary>
    public float? Slack { get; init; }

    /// <summary>It is also stretched where it then ends in the air: an arm is light, and falls over.</summary>
    public bool OpensUpwards { get; init; }

    /// <summary>Degrees to either side about the swing axis.</summary>
    public float Swing { get; init; }

    /// <summary>Degrees to either side about the axis perpendicular to both others.</summary>
    public float SecondSwing { get; init; }

    /// <summary>
    /// Away from the part that carries it, in the bind pose: the limb never points back into that part. The other limits allow it together
    /// what none of them would allow alone.
    /// </summary>
    public Vector3? Outwards { get; init; }
}

/// <summary>The table that ragdolls of one kind of figure are built from. Parents stand before children.</summary>
public sealed class RagdollPlan
{
    private readonly bool[,] apart;

    public RagdollPlan(Skeleton skeleton, float mass, IReadOnlyList<RagdollPart> parts)
    {
        Skeleton = skeleton;
        Parts = parts;
        Bones = new int[parts.Count];
        Parents = new int[parts.Count];
        Masses = new float[parts.Count];
        Shapes = new RoundedBox[parts.Count][];
        float weight = parts.Sum(static part => part.Weight);
        for (int i = 0; i < parts.Count; i++)
        {
            string? parent = parts[i].Parent;
            Bones[i] = skeleton.Index(parts[i].Bone);
            Parents[i] = parent == null ? -1 : Enumerable.Range(0, i).First(earlier => parts[earlier].Bone == parent);
            Masses[i] = mass * parts[i].Weight / weight;
            Shapes[i] = [.. parts[i].Shapes.Select(shape => OnBone(shape.Solid, skeleton.Bones[Bones[i]]))];
        }

        apart = new bool[parts.Count, parts.Count];
        for (int i = 0; i < parts.Count; i++)
        {
            for (int j = 0; j < parts.Count; j++)
            {
                apart[i, j] = Parents[i] != j && Parents[j] != i && !DoTouch(parts[i], parts[j]);
            }
        }
    }

    public Skeleton Skeleton { get; }

    public IReadOnlyList<RagdollPart> Parts { get; }

    internal int[] Bones { get; }

    internal int[] Parents { get; }

    internal float[] Masses { get; }

    /// <summary>Those of each part, in its bone's axes and seen from its joint.</summary>
    internal RoundedBox[][] Shapes { get; }

    internal bool AreApart(int one, int two) => apart[one, two];

    private static RoundedBox OnBone(in RoundedBox shape, SkeletonBone bone) =>
        shape.On(-bone.Position, Quaternion.Identity).On(Vector3.Zero, Quaternion.Conjugate(bone.Rotation));

    private static bool DoTouch(RagdollPart one, RagdollPart two)
    {
        foreach (RagdollShape shape in one.Shapes)
        {
            foreach (RagdollShape other in two.Shapes)
            {
                if (shape.Solid.Touches(other.Solid))
                {
                    return true;
                }
            }
        }

        return false;
    }
}
