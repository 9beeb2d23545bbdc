/*
 * Builds the tiled passage between the market hall and the train shed: floors, walls, columns,
 * pipes, tube lights, signs, props and a stair on the north side. AddUnderpass drives it all in
 * station coordinates; it hands lines of corners to AddTiledWalls and a local site at the foot of
 * the stair to AddStreetStair. The floor takes the hatch pits as an argument, so the caller must
 * have made them first. The ceiling height and several of the tints are shared with the rest of
 * the class.
 */
using System.Numerics;
using SkiaSharp;

namespace SableFen.Art.Places;

/// <summary>The underpass from the market to the trains, with a stair to the street on its north side.</summary>
public sealed partial class SaltmarketStation
{
    private const float PassWest = -18f,
        PassSouth = 34.6f,
        PassNorth = 50f;

    private static readonly Vector3 seaGreen = new(0.26f, 0.56f, 0.48f),
        tubeLight = new(2.6f, 3.3f, 2.7f);

    private void AddUnderpass(Site site, Pit[] hatches)
    {
        PlaceKit kit = site.Kit;
        kit[Surface.WardFloor].AddFloor(new(PassWest, PassSouth), new(ShedWest, PassNorth), 0f, new Vector3(0.62f, 0.64f, 0.58f), hatches);
        kit[Surface.WardFloor].AddFloor(new(-11f, PassNorth), new(-4f, 63f), 0f, new Vector3(0.62f, 0.64f, 0.58f));
        // One slab carries both floors, the wide hall and the narrower passage to the stair. It
        // runs a metre past ShedWest, so it overlaps the edge of the shed.
        site.Collider((PassWest, ShedWest + 1f), (-1f, 0f), (PassSouth, 63f), SolidKind.Ground);
        AddRotunda(site);
        site.Face(Surface.Plaster, new(-11f, CeilingHeight, 63f), Vector3.UnitX * 7f, Vector3.UnitZ * (PassNorth - 63f), cream * 0.8f);
        // The three lines of walls are listed so that the room is on the right of every leg. What
        // they leave out are the openings: x -5 to 5 on the south side, and x -11 to -4 at z 63,
        // where the stair begins.
        Vector2[] walls = [new(-5f, PassSouth + 0.01f), new(PassWest, PassSouth + 0.01f), new(PassWest, PassNorth), new(-11f, PassNorth), new(-11f, 63f)];
        AddTiledWalls(kit, walls);
        AddTiledWalls(kit, [new(-4f, 63f), new(-4f, PassNorth), new(ShedWest, PassNorth)]);
        AddTiledWalls(kit, [new(ShedWest, PassSouth + 0.01f), new(5f, PassSouth + 0.01f)]);

        for (float x = -14f; x < ShedWest; x += 6f)
        {
            // The exact float tests in this loop work because x starts at -14 and grows by 6,
            // whole numbers that a float holds exactly. A fractional start or step could make them
            // miss without any error.
            bool isUnderDome = x is -2f or 4f;
            if (!isUnderDome)
            {
                site.Box(Surface.Painted, (x - 0.2f, x + 0.2f), (CeilingHeight - 0.16f, CeilingHeight), (PassSouth, PassNorth), iron * 1.3f);
            }

            foreach (float z in (ReadOnlySpan<float>)[36.8f, 47.6f])
            {
                if (x is not (-8f or 4f))
                {
                    site.Block(Surface.Tiles, (x - 0.35f, x + 0.35f), (0f, CeilingHeight), (z - 0.35f, z + 0.35f), cream);
                    site.Box(Surface.Tiles, (x - 0.4f, x + 0.4f), (0f, 1.2f), (z - 0.4f, z + 0.4f), seaGreen);
                    site.Box(Surface.Painted, (x - 0.5f, x + 0.5f), (3.5f, 3.75f), (z - 0.5f, z + 0.5f), iron * 1.3f);
                }
            }

            if (x == -2f)
            {
                continue;
            }

            // Puts the tubes on alternate sides. The remainder keeps the sign of x, so -2 and 10
            // are both needed: -14 gives -2 and 10 gives 10, which go to z 39.2, while -8 and 4
            // stay as they are and go to z 44.6.
            float tube = x % 12f is -2f or 10f ? 39.2f : 44.6f;
            site.Box(Surface.Glow, (x + 2.3f, x + 3.7f), (3.72f, 3.78f), (tube - 0.05f, tube + 0.05f), new(0.78f, 0.9f, 0.8f));
            site.Box(Surface.Painted, (x + 2.2f, x + 3.8f), (3.78f, 3.9f), (tube - 0.14f, tube + 0.14f), new(0.5f));
            kit.AddLight(new(x + 3f, 3.3f, tube), tubeLight, halo: 0f, flickers: x == 10f);
        }

        foreach ((float z, float thick) in (ReadOnlySpan<(float, float)>)[(35.3f, 0.26f), (35.8f, 0.14f), (49.2f, 0.2f)])
        {
            site.Bar(Surface.Painted, new(PassWest, 3.5f, z), new(ShedWest, 3.5f, z), thick, new(0.46f, 0.28f, 0.2f));
        }

        // The stair's side walls have their inner faces at local x -3.5 and 3.5, so an origin at
        // -7.5 lines them up with the passage walls at -11 and -4.
        AddStreetStair(site.Within(-7.5f, 0f, 63f));
        Site east = site.Within(0f, 0f, 42f, 90f);
        east.Sign(Enamel("TO THE TRAINS"), 0f, 3.3f, 9f, 0.62f, 0.9f);
        site.Sign(Enamel("WAY OUT"), -7.5f, 3.27f, PassNorth, 0.5f, 0.5f);
        site.Sign(Enamel("SALTMARKET"), -1.4f, 2.3f, PassNorth - 0.05f, 0.36f, 0.2f);
        site.Sign(Signs.Notice("QUARANTINE", new SKColor(150, 30, 26)), -12.4f, 1.9f, PassNorth - 0.05f, 1.1f);
        site.Sign(Signs.Notice("LAST TRAIN", new SKColor(30, 60, 110)), -3.2f, 1.9f, PassNorth - 0.05f, 1.1f);
        site.Add(StationProps.Turnstiles, 15f, 0f, 38f, 90f);
        site.Add(StationProps.Turnstiles, 15f, 0f, 46.4f, 90f);
        site.Add(StationProps.Generator, -6.4f, 0f, 36.4f, 70f);
        site.Add(StationProps.Bench, -2.6f, 0f, 49.3f, 180f);
        site.Add(StreetProps.Sandbags, -10.6f, 0f, 37.9f, 125f);
        site.Add(StreetProps.CoveredBody, -12.6f, 0f, 48.6f, 80f);
        site.Add(StreetProps.Rubble[0], -3.6f, 0f, 46.4f, 40f);
        Litter.Scatter(kit, new(-12f, 36f), new(20f, 49f), 110);
        kit.AddBloodStain(-6f, 42f, 1.8f);
        kit.AddBloodStain(-8.6f, 50f, 2.2f);
        kit.AddStain(StainKind.Blast, -6.4f, 36.6f, 3.4f);
    }

    /// <summary>Walls along a line, with the room on its right.</summary>
    private void AddTiledWalls(PlaceKit kit, Vector2[] corners)
    {
        // Pairs each corner with the next, so five corners make four walls and a single corner
        // makes none. The line is not closed.
        foreach ((Vector2 from, Vector2 to) in corners.Zip(corners.Skip(1)))
        {
            float length = Vector2.Distance(from, to);
            // Turns local z along the leg. Going from (-5, 34.61) to (-18, 34.61) gives -90
            // degrees, and local positive x then points north, into the room.
            var wall = new Site(kit, new(from.X, 0f, from.Y), float.RadiansToDegrees(MathF.Atan2(to.X - from.X, to.Y - from.Y)));
            // Each band starts where the one below ends. The last takes what is left, 0.78 under a
            // ceiling of 3.9, so the ceiling must stay above 3.12.
            foreach (
                (float low, float high, Vector3 tint) in (ReadOnlySpan<(float, float, Vector3)>)
                    [(0f, 1.25f, seaGreen), (1.25f, 2.9f, cream), (2.9f, 3.12f, oxblood), (3.12f, CeilingHeight, cream)]
            )
            {
                wall.Face(Surface.Tiles, Vector3.UnitY * low, Vector3.UnitZ * length, Vector3.UnitY * (high - low), tint);
            }

            // Lies behind the tiles, on the negative x side. Corners listed in reverse would put
            // this thickness inside the room.
            wall.Collider((-0.4f, 0f), (0f, CeilingHeight), (0f, length));
        }
    }

    /// <summary>Steps that climb into the moonlight.</summary>
    private static void AddStreetStair(Site stair)
    {
        // 22 steps of 0.2 reach 4.4, where the lit pane begins. A step is 0.4 deep but the next
        // starts 0.32 further on, so the overlap of 0.08 leaves no slit.
        for (int step = 0; step < 22; step++)
        {
            stair.Box(
                Surface.Concrete,
                (-3.5f, 3.5f),
                (step * 0.2f, step * 0.2f + 0.2f),
                (step * 0.32f, step * 0.32f + 0.4f),
                new Vector3(0.8f - step % 2 * 0.1f)
            );
        }

        foreach (float x in (ReadOnlySpan<float>)[-3.6f, 3.6f])
        {
            stair.Box(Surface.Tiles, (x - 0.1f, x + 0.1f), (0f, 8f), (0f, 7.2f), cream);
            stair.Bar(Surface.Painted, new(x * 0.3f, 1f, 0f), new(x * 0.3f, 5.3f, 7f), 0.06f, new(0.7f, 0.56f, 0.3f));
            stair.Bar(Surface.Painted, new(x * 0.3f, 0f, 0.1f), new(x * 0.3f, 1.05f, 0.1f), 0.06f, new(0.7f, 0.56f, 0.3f));
        }

        stair.Box(Surface.LitGlass, (-3.5f, 3.5f), (4.4f, 8f), (7.1f, 7.2f), new(0.4f, 0.6f, 0.9f));
        // A single upright box fills the flight from just behind its front edge, so the stair is
        // scenery and not a way out.
        stair.Collider((-3.5f, 3.5f), (0f, 4f), (0.3f, 7f));
        stair.Kit.AddLight(stair.At(0f, 4.6f, 1.6f), new Vector3(3.5f, 7f, 12f), halo: 0f);
        stair.Lamp(0f, 3.5f, -7f, tubeLight * 0.7f, 0.4f);
    }
}
