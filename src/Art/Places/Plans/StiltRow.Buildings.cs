/*
 * Builds the scenery of a marsh settlement in three stretches: AddVillage places huts, walkways
 * and boats, AddChapel the chapel, its stage and the graves, and AddCuttings the turf sheds and
 * the railway. They share small helpers for duckboards, washing, lantern poles, braziers and turf,
 * which work in the local frame of the site they are given. The variation comes from fixed seeds
 * or plain arithmetic, so a rebuild with the same numbers gives the same layout. The village and
 * the chapel also share the position of one punt, which the graves must keep clear of.
 */
using System.Numerics;
using SableFen.Engine;
using SkiaSharp;

namespace SableFen.Art.Places;

public sealed partial class StiltRow
{
    /// <summary>
    /// churchyardPunt is a position and not a tint. AddVillage puts the boat there and AddChapel
    /// leaves out the graves near it, so both have to read the same value.
    /// </summary>
    private static readonly Vector3 pile = new(0.36f, 0.32f, 0.25f),
        boards = new(0.80f, 0.76f, 0.66f),
        peat = new(0.44f, 0.33f, 0.24f),
        marshLight = new(0.8f, 2.2f, 1.4f),
        churchyardPunt = new(-10.7f, -0.12f, 68.8f);

    private static void AddVillage(Site site)
    {
        PlaceKit kit = site.Kit;
        (float X, float Z, float Yaw)[] huts =
        [
            (-11f, 5f, -70f),
            (13f, 6.5f, 75f),
            (-9f, 24.5f, -60f),
            (11f, 24f, 110f),
            (-19f, 20f, -45f),
            (20f, 19.5f, 50f),
            (-12f, 33f, -95f),
            (14f, 39.5f, 35f),
            (11.5f, 50f, 70f),
            (-10f, 46.5f, -75f),
            (27f, 37.5f, 65f),
            (23f, 44f, 40f),
            (-29f, 50f, -120f),
            (-25f, 75f, -45f),
            (-9f, 75f, -10f),
        ];
        // The place in the list is also the number given to the hut, so inserting or reordering
        // entries renumbers the huts after them.
        foreach ((int i, (float x, float z, float yaw)) in huts.Index())
        {
            new StiltHut(i).Build(site.Within(x, 0f, z, yaw));
        }

        AddDuckboards(site.Within(0f, 0f, 4.2f), 5.5f);
        AddDuckboards(site.Within(1.3f, 0f, 31f, 5f), 9f);
        AddDuckboards(site.Within(6f, 0f, 28.4f, 75f), 14f);
        AddWashing(site, new(-7.6f, 4.6f, 24f), new(9.6f, 4.9f, 24.6f));
        AddWashing(site, new(-8.6f, 4.4f, 46f), new(10.2f, 4.6f, 49f));
        foreach ((float x, float z) in (ReadOnlySpan<(float, float)>)[(4.9f, 8.6f), (-3.4f, 20f), (4.4f, 35f), (17f, 33.6f), (-16f, 62.6f), (-24f, 56.6f)])
        {
            // The arm of a pole points along local positive x, so poles on the right are turned by
            // 180 and all arms reach towards the middle. Only the pole at x 17 is beyond 5 and
            // gets the marsh light.
            AddLanternPole(site.Within(x, 0f, z, x > 0f ? 180f : 0f), x > 5f ? marshLight : new Vector3(3.4f, 2.1f, 0.8f));
        }

        kit.Add(FenProps.Punt, new(-7.4f, -0.12f, 4.6f), 28f, roll: 6f);
        kit.Add(FenProps.Punt, new(9.5f, -0.14f, 35.5f), 130f, tilt: 4f);
        kit.Add(FenProps.Punt, churchyardPunt, 128f, roll: -5f);
        site.Add(FenProps.EelTraps, 3.6f, 0f, 3.4f, 30f);
        site.Add(FenProps.EelTraps, -2.6f, 0f, 31.4f, 110f);
        site.Add(FenProps.Windpump, -38.4f, 0f, 64.4f, 105f);
        AddBrazier(site.Within(-4.9f, 0f, 6.6f));
        site.Add(StreetProps.CoveredBody, 5.2f, 0f, 30.2f, 75f);
        kit.OptionalProps.Add(new(new(FenProps.EelTraps, new(1.6f, 0.12f, 24.4f), Angles.ToRotation(0f, 80f)), HiddenFrom: [1]));
        (float, float)[] trees = [(-15f, 12f), (17f, 13f), (-8f, 37f), (20f, 27f), (-19f, 50f), (-30f, 70f), (44f, 6f), (40f, -22f)];
        // Alternates between the first two dead trees and turns each by a further 70 degrees, so
        // neighbours in the list do not look alike. The roots start 0.3 below the ground.
        foreach ((int i, (float x, float z)) in trees.Index())
        {
            site.Add(DeadTree.All[i % 2], x, -0.3f, z, i * 70f);
        }

        kit.AddBloodStain(1.8f, 11f, 1.6f);
        kit.AddBloodStain(-1f, 37f, 1.8f);
    }

    /// <summary>Wet planks across two runners that have sunk into the mud, along z.</summary>
    private static void AddDuckboards(Site site, float length)
    {
        const float High = 0.07f,
            Wide = 2f;
        // Seeded by the whole metres of length, so two walks of 5.5 and 5.9 would share their
        // irregularities. Each plank draws its shift, turn and shade in that order; another draw
        // in between would change all the planks that follow.
        var random = new Random((int)length);
        // A plank is 0.25 deep on a pitch of 0.3, which leaves gaps of 0.05. The last one may pass
        // the end: with a length of 5.5 it starts at 5.4 and ends at 5.65.
        for (float z = 0f; z < length; z += 0.3f)
        {
            site.Within((random.NextSingle() - 0.5f) * 0.16f, 0f, z, random.Next(-3, 4))
                .Box(
                    Surface.Timber,
                    (-Wide / 2f, Wide / 2f),
                    (High - 0.05f, High),
                    (0f, 0.25f),
                    new Vector3(0.55f, 0.55f, 0.50f) * (0.75f + random.NextSingle() * 0.25f)
                );
        }

        // The runners stop at 0.02, exactly where the underside of the planks begins.
        site.Box(Surface.Painted, (-0.8f, -0.65f), (0f, High - 0.05f), (0f, length), pile);
        site.Box(Surface.Painted, (0.65f, 0.8f), (0f, High - 0.05f), (0f, length), pile);
        // The ground to walk on is one flat box over the full width and length, centred on the
        // walk, so the crooked planks do not affect footing.
        site.Kit.RaisedGround.Add(new Solid(site.At(0f, High / 2f, length / 2f), new(Wide, High, length), Angles.ToRotation(0f, site.Yaw), SolidKind.Ground));
    }

    private static void AddWashing(Site site, Vector3 from, Vector3 to)
    {
        const int Pieces = 16;
        var random = new Random((int)from.Z);
        // The sine is 0 at both ends and 1 in the middle, so the line meets from and to and sags
        // by 0.6 at peg 8.
        Vector3 Peg(int i) => Vector3.Lerp(from, to, (float)i / Pieces) - Vector3.UnitY * (MathF.Sin(i * MathF.PI / Pieces) * 0.6f);
        for (int i = 0; i < Pieces; i++)
        {
            site.Bar(Surface.Painted, Peg(i), Peg(i + 1), 0.02f, pile);
            // Leaves the five pieces from 6 to 10 bare, which keeps the middle of the line open,
            // and hangs something on about three in four of the others. Bare middle pieces draw no
            // random number.
            if (Math.Abs(i - Pieces / 2) > 2 && random.Next(4) > 0)
            {
                Vector3 drop = new(0.05f, 0.5f + random.NextSingle() * 0.7f, 0.1f);
                // Starts at the lower edge and rises by drop, so the top of the cloth lies on the
                // line. It covers 0.7 of the piece, which leaves a gap to the next.
                site.Sheet(
                    Surface.Plaster,
                    Peg(i) - drop,
                    (Peg(i + 1) - Peg(i)) * 0.7f,
                    drop,
                    Vector3.Lerp(new(0.9f, 0.88f, 0.78f), new(0.66f, 0.36f, 0.30f), random.NextSingle())
                );
            }
        }
    }

    private static void AddBrazier(Site site)
    {
        site.Add(StreetProps.Barrel, 0f, -0.05f, 0f);
        site.Kit.Fires.Add(site.At(0f, 0.77f, 0f));
    }

    private static void AddLanternPole(Site site, Vector3 light)
    {
        site.Pole(Surface.Painted, new(0f, -0.6f, 0f), new(0.15f, 3.3f, 0f), 0.12f, pile);
        site.Bar(Surface.Painted, new(0f, 3.05f, 0f), new(0.9f, 3.2f, 0f), 0.07f, pile);
        site.Lamp(0.8f, 2.8f, 0f, light, 0.4f);
    }

    /// <summary>The chapel with its bell cote, the graves, and the stage before it that is the third post.</summary>
    private static void AddChapel(Site site)
    {
        Site chapel = site.Within(5f, 0f, 60f, 5f);
        new StiltHut(2)
        {
            Half = 3.4f,
            Walls = 4f,
            Rise = 3.4f,
            Depth = 10f,
            Floor = 1.8f,
        }.Build(chapel);
        // The cote stands on the chapel's middle line with its centre at z 0.1, which is why the
        // spire turns about that point.
        chapel.Box(Surface.Timber, (-0.7f, 0.7f), (8.4f, 11f), (-0.6f, 0.8f), boards);
        // Reaches 0.05 beyond the cote at the front and at the back, so the lit opening shows on
        // both sides instead of being buried in the boards.
        chapel.LitRoom((-0.35f, 0.35f), (9.6f, 10.6f), (-0.65f, 0.85f), new(0.98f, 0.72f, 0.32f));
        // One triangle turned in quarters makes the four sides of the spire. Its base is 1 to each
        // side and the cote only 0.7, so the eaves stand out by 0.3.
        for (int side = 0; side < 4; side++)
        {
            Site spire = chapel.Within(0f, 11f, 0.1f, side * 90f);
            site.Kit[Surface.Slate].AddTriangle(spire.At(-1f, 0f, -1f), spire.At(1f, 0f, -1f), spire.At(0f, 3f, 0f), new(0.6f));
        }

        Site stage = new(site.Kit, chapelSteps.Position, chapelSteps.Yaw);
        // Local y 0 is the deck of the stage, so the ground lies at minus the height. Whatever
        // stands on the ground around the stage is placed at down, not at 0.
        float down = -chapelSteps.Height;
        stage.Block(Surface.Timber, (-3.2f, 3.2f), (down, 0f), (-2.6f, 2.8f), boards * 0.6f, SolidKind.Ground);
        foreach (Site flight in (ReadOnlySpan<Site>)[stage.Within(0f, 0f, 2.8f), stage.Within(-3.2f, 0f, 0f, -90f)])
        {
            const int Steps = 8;
            // The smooth slope is separate from the visible treads. A tread's top is the height of
            // the slope at the tread's middle: the first lies 1/16 of the drop below the deck and
            // the last 15/16.
            site.Kit.AddSlope(flight.At(0f, 0f, 0f), flight.At(0f, down, Steps * 0.45f), 4.6f);
            for (int step = 0; step < Steps; step++)
            {
                flight.Box(
                    Surface.Timber,
                    (-2.3f, 2.3f),
                    (down, down * (step + 0.5f) / Steps),
                    (step * 0.45f, step * 0.45f + 0.45f),
                    boards * (0.52f + step % 2 * 0.09f)
                );
            }
        }

        AddLanternPole(stage.Within(-5.6f, down, 7.4f), new Vector3(6.4f, 4f, 1.4f));
        AddBrazier(stage.Within(3.6f, down, 9f));
        var random = new Random(4);
        for (int i = 0; i < 22; i++)
        {
            // Sides alternate, since i % 2 * 2 - 1 gives -1 and 1, and the graves stand 3.6 to 7.6
            // from the middle line. The rows run from 5 to 28.1 ahead of the stage.
            Site grave = stage.Within((i % 2 * 2 - 1) * (3.6f + random.NextSingle() * 4f), down, 5f + i * 1.1f, random.Next(-25, 25));
            float lean = (random.NextSingle() - 0.5f) * 0.4f;
            // Tested after the draws for this grave, so leaving one out does not change the random
            // numbers of those behind it.
            if (Vector3.Distance(grave.Origin, churchyardPunt) < 3.2f)
            {
                continue;
            }

            grave.Pole(Surface.Painted, new(0f, -0.4f, 0f), new(lean, 0.95f, 0f), 0.09f, boards * 0.8f);
            // The crossbar tilts with its post. With a lean of 0.2 its centre moves to x 0.16 and
            // its ends lie at 0.68 and 0.60, lower on the side the post leans to.
            grave.Bar(
                Surface.Painted,
                new(lean * 0.8f - 0.28f, 0.64f + lean * 0.2f, 0f),
                new(lean * 0.8f + 0.28f, 0.64f - lean * 0.2f, 0f),
                0.085f,
                boards * 0.8f
            );
        }
    }

    /// <summary>Open sheds full of drying turf, and the little railway that served them.</summary>
    private static void AddCuttings(Site site)
    {
        foreach ((float x, float z, float yaw) in (ReadOnlySpan<(float, float, float)>)[(-10.5f, 24f, -20f), (10f, 25f, 15f), (-1f, 38f, 80f), (14f, 5f, 40f)])
        {
            Site shed = site.Within(x, 0f, z, yaw);
            for (int bay = 0; bay < 4; bay++)
            {
                float along = bay * 2.6f;
                foreach (float side in (ReadOnlySpan<float>)[-1f, 1f])
                {
                    shed.Pole(Surface.Painted, new(side * 2.2f, -0.6f, along), new(side * 2.2f, 3.1f, along), 0.18f, pile);
                    shed.Bar(Surface.Painted, new(side * 2.8f, 2.8f, along), new(0f, 4.4f, along), 0.12f, pile);
                    // The two sheets of a bay mirror each other and meet at the ridge, 4.5 up.
                    // They are as long as the bay pitch of 2.6, so they join those of the next bay
                    // without a gap.
                    shed.Sheet(
                        Surface.Iron,
                        new(side * 2.9f, 2.85f, along - 0.4f),
                        Vector3.UnitZ * 2.6f,
                        new(-side * 2.9f, 1.65f, 0f),
                        new Vector3(0.72f, 0.48f + bay % 2 * 0.12f, 0.36f)
                    );
                }

                shed.Bar(Surface.Painted, new(-2.2f, 3.05f, along), new(2.2f, 3.05f, along), 0.12f, pile);
                // The four bays get 4, 5, 6 and 4 courses. Six courses end at 2.14, well below the
                // crossbeams at 3.05.
                AddTurf(shed.Within(0f, 0f, along + 1.2f), 4 + bay % 3);
            }

            shed.Lamp(0f, 2.7f, -0.2f, new Vector3(5.4f, 3f, 0.9f), 0.4f);
        }

        AddLanternPole(site.Within(5.6f, 0f, 8.4f, 180f), new Vector3(7f, 4.4f, 1.5f));
        AddBrazier(site.Within(-5.2f, 0f, 8.4f));
        AddTurf(site.Within(-7.8f, 0f, 9.4f, -20f), 4);
        AddTurf(site.Within(-5.6f, 0f, 4.6f, 30f), 3);
        AddTurf(site.Within(-6.4f, 0f, 31f, 70f), 5);
        Site line = site.Within(3.2f, 0f, 0f, 3f);
        Track.Build(line, -4f, 34f);
        line.Add(FenProps.PeatTub, 0f, 0.05f, 21f);
        line.Add(FenProps.PeatTub, 0f, 0.05f, 23.3f);
        site.Add(FenProps.PeatTub, 6.4f, -0.2f, 4.6f, 50f);
        site.Add(FenProps.Windpump, 12f, 0f, 42f, 200f);

        // Above a stack of turf, where nobody walks through it.
        site.Sign(Signs.Painted("SOFT GROUND", new SKColor(30, 28, 26), new SKColor(196, 158, 50)), -7.8f, 1.75f, 9.3f, 0.26f);
        // The stake starts at 1.3, inside the stack below, whose four courses end at 1.42. With
        // three courses the top would be at 1.06 and the stake would hang in the air.
        site.Bar(Surface.Painted, new(-7.8f, 1.3f, 9.4f), new(-7.8f, 1.95f, 9.4f), 0.09f, pile);
        AddLanternPole(site.Within(-3.6f, 0f, 17f), marshLight);
    }

    /// <summary>Courses of cut turf, each narrower than the one below.</summary>
    private static void AddTurf(Site site, int courses)
    {
        for (int course = 0; course < courses; course++)
        {
            // Shrinks by 0.17 a course and would turn negative at the eleventh, so stacks have to
            // stay lower than that. The calls here ask for 3 to 6.
            float half = 1.6f - course * 0.17f;
            for (int sod = 0; sod < 5; sod++)
            {
                // Irregularity without a random source. Within a course the five sods take 0, 0.2,
                // 0.4, 0.6 and 0.8 once each, and the course number shifts the order. It drives
                // the forward shift, a turn from -4 to 4 degrees and the shade.
                float own = (sod * 7 + course * 3) % 5 / 5f;
                site.Within((sod - 2) * half * 0.4f, 0f, own * 0.12f, own * 10f - 4f)
                    .Box(
                        Surface.Concrete,
                        (-half * 0.18f, half * 0.18f),
                        (course == 0 ? -0.5f : course * 0.36f, course * 0.36f + 0.34f),
                        (-half * 0.6f, half * 0.6f),
                        peat * (0.75f + own * 0.4f)
                    );
            }
        }

        // One box stands for the whole stack. It is a little narrower than the lowest course,
        // which reaches about 1.57 to each side, and wider than the upper ones.
        site.Collider((-1.3f, 1.3f), (0f, courses * 0.36f), (-0.8f, 0.8f));
    }
}
