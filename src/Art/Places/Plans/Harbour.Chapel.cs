/*
 * Builds the chapel on its terrace: the retaining wall with two doorways, the steps with their
 * candles, then the nave and its bell tower. AddChapel works from the foot of the steps and hands
 * AddNave a site at the chapel's front; AddNave uses AddLancet for door, windows and belfry. In
 * each site Z grows towards the onlooker, so what lies further in has a negative Z.
 */
using System.Numerics;

namespace SableFen.Art.Places;

public sealed partial class Harbour
{
    /// <summary>
    /// Half the width of the steps and their depth. The gap in the wall, the treads, the slope and
    /// the start of the terrace all follow from these two.
    /// </summary>
    private const float StepsHalf = 5f,
        StepsRun = 7f;

    /// <param name="foot">At the foot of the steps, looking down them.</param>
    private static void AddChapel(Site foot)
    {
        PlaceKit kit = foot.Kit;
        // Stands 0.9 above the terrace and so serves as its parapet. It is built in two runs that
        // leave a gap from Z -25 to -15 and turn inwards there to flank the steps.
        var retaining = new Enclosure(Surface.Stone, sandstone * 0.72f, Terrace + 0.9f)
        {
            PlinthSurface = Surface.Stone,
            PlinthTint = sandstone * 0.55f,
            Doorways = [crypt, vestry],
        };
        (Site Wall, float Half)[] walls =
        [
            .. retaining.Build(kit, new(East, South), new(West, South), new(West, -20f - StepsHalf), new(West - StepsRun, -20f - StepsHalf)),
            .. retaining.Build(kit, new(West - StepsRun, -20f + StepsHalf), new(West, -20f + StepsHalf), new(West, -3f)),
        ];
        // Lays a coping 0.2 thick on each stretch of wall.
        foreach ((Site wall, float half) in walls)
        {
            wall.Box(Surface.Concrete, (-half, half), (Terrace + 0.9f, Terrace + 1.1f), (-0.6f, 0.12f), sandstone);
        }

        // The same doorways were given to the enclosure, which leaves the openings that these two
        // builds fill.
        crypt.Build(kit, Surface.Stone, sandstone, lamp * 1.3f).WallLamp(new(0f, 3.2f, 0f), lamp);
        vestry.Build(kit, Surface.Stone, sandstone, lamp * 1.3f).WallLamp(new(0f, 3.2f, 0f), lamp);

        const int Count = 18;
        var random = new Random(2);
        for (int step = 0; step < Count; step++)
        {
            // The first tread lies one rise above the foot at Z 0; the last, step 17, reaches
            // Terrace.
            float y = (step + 1) * Terrace / Count,
                z = -step * StepsRun / Count;
            foot.Panel(Surface.Concrete, -StepsHalf, StepsHalf, y - Terrace / Count, y, z - 0.2f, sandstone * 0.8f);
            // The tread juts 0.05 over its riser and runs back to z - 0.62. The next riser is at
            // about z - 0.59, so no gap shows.
            foot.Box(Surface.Concrete, (-StepsHalf, StepsHalf), (y - 0.05f, y), (z - 0.62f, z - 0.15f), sandstone * 1.1f);
            // The sign goes -1, 1, -1, 1: two candles on each side, 3.6 to 4.8 from the middle,
            // which keeps them on the tread and the way up free.
            for (int i = 0; i < 4; i++)
            {
                // Candles for the lost, down both sides.
                Vector3 candle = new((i % 2 * 2 - 1) * (3.6f + random.NextSingle() * 1.2f), y, z - 0.35f),
                    wick = candle + Vector3.UnitY * (0.12f + random.NextSingle() * 0.2f);
                kit.Painted.AddBox(foot.At((candle + wick) / 2f), new Vector3(0.07f, wick.Y - y, 0.07f), new Vector3(1f, 0.96f, 0.84f));
                kit[Surface.Glow].AddBox(foot.At(wick + Vector3.UnitY * 0.04f), new Vector3(0.04f, 0.08f, 0.04f), new Vector3(1f, 0.7f, 0.3f));
            }
        }

        // One even slope for the whole flight. It crosses each riser about halfway up.
        kit.AddSlope(foot.Origin, foot.At(0f, Terrace, -StepsRun), StepsHalf * 2f);
        // Ends at -10.4, where the nave's front begins; change both together.
        foot.Block(Surface.Concrete, (-9f, 9f), (Terrace - 0.3f, Terrace), (-10.4f, -StepsRun), sandstone, SolidKind.Ground);
        AddNave(foot.Within(0f, Terrace, -10.4f));
        foreach (float side in (ReadOnlySpan<float>)[-1f, 1f])
        {
            foot.Add(BridgeProps.Lantern, side * 5.6f, 0f, 0.6f);
            foot.Add(DeadTree.All[side < 0f ? 0 : 1], side * 12f, Terrace, -6f, side * 50f);
            kit.AddBounceLight(foot.At(side * 3.8f, 2.4f, -3.4f), lamp * 0.3f);
            foot.Add(Crags.Cliff, side * 22f, 0f, -36f, 40f + side * 70f);
        }

        foot.Add(HarbourProps.Anchor, 3.1f, 0f, 6.4f, 30f);
        foot.Add(StreetProps.CoveredBody, -5.5f, 0f, 11.4f, 100f);
        foot.Add(StreetProps.OtherCoveredBody, -5.7f, 0f, 12.6f, 86f);
        // Placed in the kit's coordinates and not from the foot, so these two stay put if the
        // steps move.
        kit.Add(Crags.Cliff, new Vector3(-12f, -2f, -54f), 10f);
        kit.Add(Crags.Cliff, new Vector3(12f, -5f, -55f), 200f);
    }

    /// <summary>The whitewashed front with its open door, a rose window and the bell tower.</summary>
    private static void AddNave(Site front)
    {
        Vector3 white = new(1f, 0.97f, 0.90f),
            slate = new(0.5f, 0.56f, 0.66f);
        front.Block(Surface.Plaster, (-6f, 6f), (0f, 6.4f), (-12f, 0f), white);
        front.Gable(Surface.Plaster, 6f, 6.4f, 11f, white);
        // The doorway is a lancet with its sill on the ground, and its amber glass stands for the
        // light inside.
        AddLancet(front, 0f, 0f, 1.3f, 2.9f, new Vector3(0.86f, 0.52f, 0.20f));
        front.Kit.AddLight(front.At(0f, 2f, 1.2f), lamp, 0f);
        foreach (float side in (ReadOnlySpan<float>)[-1f, 1f])
        {
            AddLancet(front, side * 3.7f, 1.8f, 0.55f, 2.4f, new Vector3(0.30f, 0.44f, 0.80f));
            // Covers the same opening as the glass, 1.8 + 2.4 = 4.2 at the top, and lies 0.04 in
            // front of it.
            front.Grille(side * 3.7f - 0.55f, side * 3.7f + 0.55f, 1.8f, 4.2f, 0.08f, 0.36f, new Vector3(0.2f));
            front.Box(Surface.Stone, (side * 5.5f, side * 6.4f), (0f, 6.2f), (-0.6f, 0.5f), sandstone);
            front.Bar(Surface.Painted, new(side * 6.7f, 5.9f, 0.1f), new(0f, 11.1f, 0.1f), 0.45f, slate);
            // A door leaf, hinged at the edge of the 1.3 half opening and swung outwards, away
            // from the middle.
            front.Within(side * 1.3f, 0f, 0f, side * 60f).Box(Surface.Timber, (-0.05f, 0.05f), (0f, 2.9f), (0f, 1.25f), new Vector3(0.62f, 0.30f, 0.22f));
        }

        const int Petals = 12;
        // A point on the rose window, counted from the top: petal 0 at radius 1.4 is at Y 8.3,
        // petal 3 is level with the centre. Radius 0 gives the centre, and petal 12 falls on petal
        // 0 and closes the ring.
        Vector3 Rose(float petal, float radius, float z) =>
            new(MathF.Sin(petal * MathF.Tau / Petals) * radius, 6.9f + MathF.Cos(petal * MathF.Tau / Petals) * radius, z);
        for (int i = 0; i < Petals; i++)
        {
            // Three colours go evenly into twelve petals, so no two neighbours match, even where
            // the ring closes.
            front
                .Kit[Surface.LitGlass]
                .AddTriangle(front.At(Rose(i, 1.4f, 0.05f)), front.At(Rose(i + 1, 1.4f, 0.05f)), front.At(Rose(0, 0f, 0.05f)), paints[i % 3]);
            front.Bar(Surface.Painted, Rose(i, 1.45f, 0.06f), Rose(i + 1, 1.45f, 0.06f), 0.2f, sandstone * 0.8f);
            front.Bar(Surface.Painted, Rose(i, 1.4f, 0.08f), Rose(0, 0f, 0.08f), 0.07f, new Vector3(0.2f));
        }

        Site tower = front.Within(-8.4f, 0f, -2.4f);
        tower.Block(Surface.Stone, (-2f, 2f), (0f, 11.4f), (-2f, 2f), sandstone);
        tower.Box(Surface.Concrete, (-2.25f, 2.25f), (11.4f, 11.8f), (-2.25f, 2.25f), sandstone);
        for (int i = 0; i < 4; i++)
        {
            // Turned about the tower's axis, so the lancet is moved out by 2 to reach the wall.
            // The roof's corners at 2.2 meet those of the next face.
            Site face = tower.Within(0f, 0f, 0f, i * 90f);
            AddLancet(face.Within(0f, 0f, 2f), 0f, 8f, 0.65f, 1.8f, new Vector3(0.08f));
            front.Kit[Surface.Slate].AddTriangle(face.At(2.2f, 11.8f, 2.2f), face.At(-2.2f, 11.8f, 2.2f), face.At(0f, 17f, 0f), slate * 1.3f);
        }
    }

    /// <summary>A pointed opening in a stone surround.</summary>
    private static void AddLancet(Site wall, float x, float sill, float half, float height, Vector3 tint)
    {
        // The sides end at sill + height and the point rises 1.1 half widths more: for the door,
        // 2.9 + 1.43 = 4.33.
        Vector3 left = new(x - half, sill + height, 0.04f),
            right = left with { X = x + half },
            point = new(x, sill + height + half * 1.1f, 0.04f);
        wall.Panel(Surface.LitGlass, x - half, x + half, sill, sill + height, 0.04f, tint);
        // The order of the corners decides which way the triangle faces; swapping two would turn
        // it round.
        wall.Kit[Surface.LitGlass].AddTriangle(wall.At(right), wall.At(left), wall.At(point), tint);
        Vector3[] surround = [left with { Y = sill }, left, point, right, right with { Y = sill }];
        // Pairs each point with the next, so five points give four bars. The sill gets none, which
        // leaves the door's threshold clear.
        foreach ((Vector3 from, Vector3 to) in surround.Zip(surround.Skip(1)))
        {
            wall.Bar(Surface.Painted, from, to, 0.22f, sandstone * 0.8f);
        }
    }
}
