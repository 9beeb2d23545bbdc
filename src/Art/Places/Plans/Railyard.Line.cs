/*
 * Lays the tracks and sets out what stands on and beside them, in yard coordinates, since the Site
 * from Populate has neither offset nor turn. Recurring pieces are built around a local origin,
 * with their fronts towards local -z, and are moved and turned into place by Within. Wagons are
 * placed by hand at x values taken from mainLine, so a track that moves must take its wagons with
 * it. The warehouse and gable builders also serve the dock and the roundhouse.
 */
using System.Numerics;
using SableFen.Engine;
using SkiaSharp;

namespace SableFen.Art.Places;

/// <summary>The main line and its sidings.</summary>
public sealed partial class Railyard
{
    /// <summary>Metres.</summary>
    private const float CrossingDepth = 1.8f;

    private static void AddMainLine(Site site)
    {
        PlaceKit kit = site.Kit;
        // The tracks end at -50 and 82, 1 short of the boundary walls at -51 and 83.
        foreach (float x in mainLine)
        {
            Track.Build(site.Within(x, 0f, 0f), -50f, 82f, SnowAt);
        }

        site.Add(RollingStock.Vans[0], -8.2f, 0f, 7f);
        site.Add(RollingStock.Tanker, -13f, 0f, 24f);
        site.Add(RollingStock.Vans[1], -8.2f, 0f, 27f);
        site.Add(RollingStock.CoalWagon, -8.2f, 0f, 36f);
        site.Add(RollingStock.Vans[0], -8.2f, 0f, 59f);
        site.Add(RollingStock.CoalWagon, 9.6f, 0f, 8f);
        site.Add(RollingStock.Vans[1], 9.6f, 0f, 25.5f);
        site.Add(RollingStock.Tanker, 9.6f, 0f, 56f);
        site.Add(RollingStock.Engine, 2.2f, 0f, 69f, 180f);
        site.Add(RollingStock.Tanker, -8.2f, 0f, -19f);
        site.Add(RollingStock.Tanker, -8.2f, 0f, -28f);
        site.Add(RollingStock.Vans[0], 9.6f, 0f, -14f);
        site.Add(RollingStock.CoalWagon, 9.6f, 0f, -23f);
        site.Add(RollingStock.WaterTower, 17f, 0f, -12f, 270f);
        site.Add(StreetProps.Barrel, -4.4f, 0f, 6.4f);
        // Plain coordinates match the barrel's only because this Site is the yard's own frame; a
        // turned one needs site.At, as in AddTurntable.
        kit.Fires.Add(new Vector3(-4.4f, 0.82f, 6.4f));
        site.Add(StreetProps.Sandbags, 4.2f, 0f, 3.4f, 330f);
        site.Add(StreetProps.CoveredBody, 6.2f, 0f, 35f, 10f);
        foreach (float z in crossings)
        {
            AddCrossing(site.Within(0f, 0f, z));
        }

        AddGantry(site.Within(0f, 0f, 22f));
        AddGantry(site.Within(0f, 0f, 58f));
        // Signals show their front to local -z. This gantry stands on the other side of the first
        // post, so it is turned half round to face that post as well.
        AddGantry(site.Within(0f, 0f, -24f, 180f));
        AddSignalBox(site.Within(-16.5f, 0f, 40f, -55f));
        foreach (
            (float x, float z) in (ReadOnlySpan<(float, float)>)
                [(6.4f, 27f), (-6.6f, 14f), (14f, 2f), (-12f, -3.6f), (6f, -16f), (6.4f, 53f), (25f, 40f), (41f, -8f)]
        )
        {
            AddMast(site.Within(x, 0f, z));
        }

        foreach (
            (float x, float z, float size) in (ReadOnlySpan<(float, float, float)>)
                [(0.6f, 5f, 1.3f), (-0.4f, 11.6f, 1.7f), (5f, 36f, 2f), (25f, 29f, 1.6f), (9f, -2.4f, 1.8f), (33f, -6f, 1.6f)]
        )
        {
            kit.AddBloodStain(x, z, size);
        }

        // Steps of 13 equal a warehouse's width, so the five stand wall to wall from z = -38.5 to
        // 26.5. The index also serves as the number that varies their looks.
        for (int i = 0; i < 5; i++)
        {
            AddWarehouse(site.Within(-22f, 0f, -32f + i * 13f, -90f), i);
        }

        AddWarehouse(site.Within(17f, 0f, 62f, 60f), 1);
        AddWarehouse(site.Within(29f, 0f, 56f, 20f), 4);
        AddWarehouse(site.Within(-20f, 0f, 64f, -60f), 2);
        Crates.AddStack(kit, new(14.6f, 0f, 39f), 250f, 3);
        site.Add(Vans.Lorry, 15.5f, 0f, 13f, 20f);
        site.Add(StreetProps.Rubble[1], 24f, 0f, 23.4f, 40f);
        site.Add(StreetProps.Sandbags, 21.6f, 0f, 33.6f, 60f);
        site.Within(-22f, 0f, -12.5f, -90f)
            .Sign(Signs.Painted("FEN & HARBOUR RAILWAY", new SKColor(226, 216, 190), new SKColor(70, 26, 22)), 0f, 6.4f, -0.15f, 0.9f, 0.2f);
    }

    /// <summary>Boards between the rails, for barrows.</summary>
    private static void AddCrossing(Site site)
    {
        const float High = 0.11f;
        site.Box(Surface.Timber, (-4f, 4f), (0f, High), (0f, CrossingDepth), new(0.8f));
        // The solid is given by its middle and full size: 0.9 is half of CrossingDepth, and 1.6
        // leaves 0.1 free at either edge of the boards. At moves only the middle, so the yaw has
        // to be passed separately.
        site.Kit.RaisedGround.Add(new Solid(site.At(0f, High / 2f, 0.9f), new(8f, High, 1.6f), Angles.ToRotation(0f, site.Yaw), SolidKind.Ground));
    }

    private static void AddGantry(Site site)
    {
        const float Deck = 6.4f;
        // A leg is 0.6 wide from its x onwards, so legs at -5.9 and 4.9 have their middles at -5.6
        // and 5.2, just where the girder ends.
        site.Lattice(new(-5.6f, Deck, 0f), new(5.2f, Deck, 0f), Vector3.UnitY * 0.9f, steel);
        site.Bar(Surface.Snow, new(-5.6f, Deck + 1f, 0f), new(5.2f, Deck + 1f, 0f), 0.3f, Vector3.One, 0.09f);
        foreach (float x in (ReadOnlySpan<float>)[-5.9f, 4.9f])
        {
            site.Lattice(new(x, 0f, 0f), new(x, Deck + 0.9f, 0f), Vector3.UnitX * 0.6f, steel);
            site.Collider((x, x + 0.6f), (0f, Deck), (-0.1f, 0.1f), SolidKind.Iron);
        }

        for (int i = 0; i < 4; i++)
        {
            // The signal posts stand at -3.6, -1.3, 1 and 3.3, the second and fourth 0.8 taller
            // than the others.
            float x = -3.6f + i * 2.3f,
                top = Deck + 2.6f + i % 2 * 0.8f;
            // The third signal alone is clear: its arm's tip rises 0.8 over a reach of 1.2 and its
            // lamp is green, while the others lie level with red lamps. Arm and lamp read the same
            // flag, so they cannot disagree.
            bool isClear = i == 2;
            site.Bar(Surface.Painted, new(x, Deck, 0f), new(x, top + 0.5f, 0f), 0.14f, new(0.8f));
            site.Bar(Surface.Painted, new(x, top, -0.12f), new(x - 1.2f, top + (isClear ? 0.8f : 0f), -0.12f), 0.09f, new(0.9f, 0.18f, 0.12f), 0.26f);
            site.Lamp(x + 0.25f, top - 0.1f, -0.2f, isClear ? new(0.2f, 2.6f, 1f) : new Vector3(3.4f, 0.25f, 0.15f));
        }
    }

    /// <summary>
    /// The arm reaches towards local -z and AddMainLine does not turn its masts, so their lamps
    /// hang on the yard's -z side.
    /// </summary>
    private static void AddMast(Site site)
    {
        site.Lattice(new(-0.2f, 0f, 0f), new(-0.2f, 7.6f, 0f), Vector3.UnitX * 0.4f, steel);
        site.Collider((-0.25f, 0.25f), (0f, 7.6f), (-0.1f, 0.1f), SolidKind.Iron);
        site.Bar(Surface.Painted, new(0f, 7.6f, -1f), new(0f, 7.6f, 0.3f), 0.1f, steel);
        site.Lamp(0f, 7.3f, -0.9f, floodlight, 0.3f);
    }

    /// <summary>Box Nine: a glazed cabin on a brick base, with the bell that the bats nest in.</summary>
    private static void AddSignalBox(Site site)
    {
        Vector3 cream = new(0.86f, 0.80f, 0.62f);
        site.Block(Surface.Brick, (-3.4f, 3.4f), (0f, 5f), (0f, 4f), sooty);
        site.Block(Surface.Timber, (-3.6f, 3.6f), (5f, 6f), (-0.2f, 4.2f), cream);
        site.LitRoom((-3.5f, 3.5f), (6f, 7.6f), (-0.1f, 4.1f), new(0.98f, 0.74f, 0.38f));
        // Nine bars go each way, and each runs right through the room, so that one box shows on
        // two opposite faces. Steps of 0.885 bring the last upright to 3.48 to 3.6, flush with the
        // timber below.
        for (int i = 0; i <= 8; i++)
        {
            site.Box(Surface.Painted, (-3.6f + i * 0.885f, -3.48f + i * 0.885f), (6f, 7.6f), (-0.16f, 4.16f), steel);
            site.Box(Surface.Painted, (-3.56f, 3.56f), (6f, 7.6f), (i * 0.5f, i * 0.5f + 0.06f), steel);
        }

        // The quarter turn lays the ridge along x. From -3.9, a length of 7.8 ends at 3.9, so the
        // roof overhangs the timber walls by 0.3 at both ends.
        AddGable(site.Within(-3.9f, 0f, 2f, 90f), 2.7f, 7.6f, 1.5f, 7.8f, Surface.Timber, cream);
        // The belfry starts at 8.8, below the ridge at 7.6 + 1.5 = 9.1, so no gap shows under it.
        site.Box(Surface.Timber, (-0.5f, 0.5f), (8.8f, 10.2f), (1.5f, 2.5f), cream);
        // This dark box sticks out 0.05 in front and behind, and so looks like an opening through
        // the belfry.
        site.Box(Surface.Painted, (-0.3f, 0.3f), (9.3f, 10f), (1.45f, 2.55f), new(0.05f));
        AddGable(site.Within(0f, 0f, 1.3f), 0.7f, 10.2f, 0.7f, 1.4f, Surface.Timber, cream);
        site.Sign(Signs.Painted("BOX NINE", new SKColor(236, 226, 196), new SKColor(70, 26, 22)), 0f, 5.5f, -0.25f, 0.8f, 0.4f);
        site.Kit.AddLight(site.At(0f, 6.6f, -1.6f), new Vector3(5f, 3.2f, 1.2f), halo: 0f);
    }

    /// <summary>
    /// The number changes looks only: its parity picks the colour of the doors, and its remainder
    /// by 3 decides which window is lit.
    /// </summary>
    private static void AddWarehouse(Site site, int number)
    {
        Vaulting.AddArch(site, 13f, 7.4f, 2.2f, 3f, sooty, new(0.6f), Surface.Brick);
        site.Block(Surface.Timber, (-2.3f, 2.3f), (0f, 5.4f), (0.4f, 0.6f), number % 2 == 0 ? new(0.36f, 0.50f, 0.46f) : new Vector3(0.62f, 0.32f, 0.26f));
        site.Box(Surface.Brick, (-6.5f, 6.5f), (0f, 7.4f), (0.6f, 11f), sooty);
        AddGable(site, 6.5f, 7.4f, 3.2f, 11f, Surface.Brick, sooty);
        foreach (float x in (ReadOnlySpan<float>)[-4.4f, 4.4f])
        {
            // The cast cuts towards zero, giving -4 and 4. Number 1 makes -3 and 5, which lights
            // the window at -4.4; number 2 makes -2 and 6, which lights the other; 0 and 3 light
            // neither. Negative remainders do not matter, since the test is for zero.
            bool isLit = (number + (int)x) % 3 == 0;
            site.Box(
                isLit ? Surface.LitGlass : Surface.Glass,
                (x - 0.7f, x + 0.7f),
                (3.6f, 5.6f),
                (-0.04f, 0f),
                isLit ? new(0.95f, 0.62f, 0.3f) : new Vector3(0.2f, 0.24f, 0.32f)
            );
            // Bars stand out 0.08 and the snow on the sill 0.2, both further than the pane's 0.04,
            // so the pane does not bury them.
            site.Box(Surface.Painted, (x - 0.04f, x + 0.04f), (3.6f, 5.6f), (-0.08f, 0f), steel);
            site.Box(Surface.Painted, (x - 0.7f, x + 0.7f), (4.8f, 4.88f), (-0.08f, 0f), steel);
            site.Box(Surface.Snow, (x - 0.85f, x + 0.85f), (3.45f, 3.62f), (-0.2f, 0f), Vector3.One);
        }
    }

    /// <summary>A snowed-on roof whose ridge runs along z from the origin.</summary>
    private static void AddGable(Site site, float half, float eaves, float rise, float length, Surface wall, Vector3 tint)
    {
        // The two end walls list their corners in opposite order, so that each faces outwards.
        site.Kit[wall].AddTriangle(site.At(-half, eaves, 0f), site.At(half, eaves, 0f), site.At(0f, eaves + rise, 0f), tint);
        site.Kit[wall].AddTriangle(site.At(half, eaves, length), site.At(-half, eaves, length), site.At(0f, eaves + rise, length), tint);
        foreach (float side in (ReadOnlySpan<float>)[-1f, 1f])
        {
            // Foot plus slope comes to x = 0 on either side, so both halves meet in the ridge,
            // 0.05 above the walls' tip. The sheet starts 0.3 before the front wall and, being 0.5
            // longer than the walls, ends 0.2 behind the back one.
            Vector3 foot = new(side * half, eaves + 0.05f, -0.3f),
                slope = new(-side * half, rise, 0f);
            site.Sheet(Surface.Snow, foot, Vector3.UnitZ * (length + 0.5f), slope, Vector3.One);
            site.Bar(Surface.Snow, foot, foot + slope, 0.2f, Vector3.One);
        }
    }
}
