/*
 * Grows two bare trees by recursion, each from its own fixed seed. The inner Grow adds one branch
 * to a shared list and calls itself for the thinner ones at its tip until no forks are left, which
 * gives 139 branches a tree. Branches are measured in centimetres, the collision box in metres.
 */
using System.Numerics;
using SableFen.Art.HardSurface;

namespace SableFen.Art.Places;

/// <summary>Bare trees, eight metres high. Their twigs are a few millimetres thick and still drawn from afar, so the material is a slender one.</summary>
public static class DeadTree
{
    private const int Forks = 5;

    private static readonly Finish bark = new(new(0.19f, 0.17f, 0.15f), 0, 0.08f, 0, Grain.Wood, 240);

    public static readonly Prop[] All = [Make(3), Make(8)];

    private static Prop Make(int seed) =>
        new($"dead-tree-{seed}", () => Grow(new Random(seed)), () => [], new Weathering(0.01f) { Detail = 150 })
        {
            Material = HardMaterial.OutdoorsSlender,
            Solids = [Prop.Box(new(0, 1.5f, 0), new(0.66f, 3f, 0.66f), SolidKind.Wood)],
        };

    private static Part[] Grow(Random random)
    {
        List<Part> branches = [];
        // Starts 20 below the ground, so the foot of the trunk is buried.
        Grow(branches, random, new(0, -20, 0), new(0.06f, 1, -0.04f), 280, 27, Forks);
        return [.. branches];
    }

    /// <summary>Each branch forks into two or three thinner ones that strive up and outwards.</summary>
    private static void Grow(List<Part> branches, Random random, Vector3 from, Vector3 direction, float length, float radius, int forks)
    {
        // The direction passed down is a sum of two vectors; without this, length would not be the
        // branch's real length.
        direction = Vector3.Normalize(direction);
        Vector3 to = from + direction * length,
            bend = new Vector3(random.NextSingle() - 0.5f, random.NextSingle() - 0.5f, random.NextSingle() - 0.5f) * (length * 0.16f);
        // A branch narrows to 0.66 of its radius and its children start at 0.62, so they fit
        // inside its tip.
        float end = forks == 0 ? 0.4f : radius * 0.66f;
        // Each branch but the trunk starts one radius back, inside its parent, to hide the joint.
        Vector4[] path =
        [
            new(from - direction * (forks == Forks ? 0 : radius), radius),
            new(Vector3.Lerp(from, to, 0.5f) + bend, (radius + end) / 2),
            new(to, end),
        ];
        branches.Add(
            Parts.Loft(
                bark,
                Section.Smooth(Parts.Sweep(path), forks > 2 ? 2 : 1),
                sides: forks > 3 ? 9
                    : forks > 1 ? 5
                    : 3
            )
        );
        int count =
            forks == 0 ? 0
            : forks > 3 ? 3
            : 2;
        for (int i = 0; i < count; i++)
        {
            // Each child keeps to its own sector and strays by at most 0.7 of it, so no two grow
            // the same way. Adding forks turns the pattern at each level.
            float angle = (i + random.NextSingle() * 0.7f) * MathF.Tau / count + forks;
            var aside = new Vector3(MathF.Cos(angle), 0.30f, MathF.Sin(angle));
            Grow(branches, random, to, direction + aside * (0.65f + random.NextSingle() * 0.35f), length * 0.70f, radius * 0.62f, forks - 1);
        }
    }
}
