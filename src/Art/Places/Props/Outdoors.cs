using System.Numerics;
using SableFen.Art.Sculpting;
using SableFen.Engine;

namespace SableFen.Art.Places;

/// <summary>Large things that stand far off and make the outline of a place.</summary>
public static class Outdoors
{
    public static readonly Prop[] DeadTrees = [MakeTree(3), MakeTree(8)];

    /// <summary>A two-masted ship at anchor, 17 metres long.</summary>
    public static readonly Prop Schooner = new(
        "schooner",
        new Bounds(new(-2.7f, -1.2f, -9.4f), new(2.7f, 17f, 12.4f)),
        0.13f,
        () =>
        {
            var ship = new Sculpture();
            ship.Add(new Ellipsoid(new(0, 0.8f, 0), new(2.3f, 1.9f, 9f)), MaterialId.CarPaint, 0.05f);
            ship.Carve(new RoundBox(new(0, 3.2f, 0), new(3f, 1.35f, 10f), 0.05f), MaterialId.Strap, 0.05f);
            ship.Add(new RoundBox(new(0, 2.1f, -4.6f), new(1.2f, 0.8f, 1.7f), 0.1f), MaterialId.CarPaint, 0.04f);
            foreach ((float z, float high) in ((float, float)[])[(2.8f, 16.2f), (-3f, 14.8f)])
            {
                ship.Add(new RoundCone(new(0, 1.4f, z), new(0, high, z - 0.5f), 0.19f, 0.09f), MaterialId.Strap, 0.04f);
                ship.Add(new RoundCone(new(0, 3.2f, z - 0.2f), new(0, 3.9f, z - 4.6f), 0.12f, 0.09f), MaterialId.Strap, 0.04f);
                ship.Add(new RoundCone(new(0, 3.6f, z - 0.3f), new(0, 3.95f, z - 4.2f), 0.20f, 0.16f), MaterialId.Coat, 0.05f);
                ship.Add(new RoundCone(new(-2.1f, high * 0.72f, z), new(2.1f, high * 0.72f + 0.3f, z), 0.09f, 0.09f), MaterialId.Strap, 0.04f);
            }

            ship.Add(new RoundCone(new(0, 1.9f, 7.8f), new(0, 3.3f, 12.2f), 0.17f, 0.08f), MaterialId.Strap, 0.05f);
            return ship;
        },
        new PropPainter(0.2f) { Main = new Vector3(0.15f, 0.17f, 0.18f) }.At,
        0.5f
    );

    private static Prop MakeTree(int seed) =>
        new(
            $"dead-tree-{seed}",
            new Bounds(new(-3.6f, -0.1f, -3.6f), new(3.6f, 8.6f, 3.6f)),
            0.06f,
            () =>
            {
                var tree = new Sculpture { Displacement = p => (Noise.Fbm(p * new Vector3(5f, 1.4f, 5f)) - 0.5f) * 0.06f };
                Grow(tree, new Random(seed), Vector3.Zero, new Vector3(0.06f, 1f, -0.04f), 2.6f, 0.27f, 5);
                return tree;
            },
            new PropPainter(0.1f) { Main = new Vector3(0.17f, 0.15f, 0.13f) }.At,
            1f
        )
        {
            Solids = [Prop.Box(new(0, 1.5f, 0), new(0.5f, 3f, 0.5f), SolidKind.Wall)],
        };

    /// <summary>Each branch forks into two or three thinner ones that strive up and outwards.</summary>
    private static void Grow(Sculpture tree, Random random, Vector3 from, Vector3 direction, float length, float thick, int forks)
    {
        Vector3 to = from + Vector3.Normalize(direction) * length;
        tree.Add(new RoundCone(from, to, thick, thick * 0.66f), MaterialId.Coat, thick * 0.8f);
        if (forks == 0)
        {
            return;
        }

        int count = forks > 3 ? 3 : 2;
        for (int i = 0; i < count; i++)
        {
            float angle = (i + random.NextSingle() * 0.7f) * MathF.Tau / count + forks;
            var aside = new Vector3(MathF.Cos(angle), 0.30f, MathF.Sin(angle));
            Grow(tree, random, to, Vector3.Normalize(direction) + aside * (0.65f + random.NextSingle() * 0.35f), length * 0.70f, thick * 0.62f, forks - 1);
        }
    }
}
