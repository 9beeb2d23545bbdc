/*
 * Builds the open half of the prison: the yard's floor, the wings and walls around it, the
 * gatehouse, the towers and the things lying about. AddYard runs first in the ground plan's corner
 * order and hands each finished wall, as a Site whose +z points into the yard, to a helper that
 * dresses it. Walls and doorways are built separately, so a doorway's position must lie on the
 * line of the wall that it opens. One seeded Random decides the lit windows of both wings, which
 * ties the pattern to the order of the calls.
 */
using System.Numerics;
using SableFen.Engine;
using SkiaSharp;

namespace SableFen.Art.Places;

public sealed partial class Prison
{
    private const float WingHeight = 10.5f,
        WallHeight = 6.4f;

    private static void AddYard(PlaceKit kit, Pit[] hatches)
    {
        var yard = new Site(kit);
        kit[Surface.Road].AddFloor(new Vector2(-20f, -27f), new Vector2(20f, BlockFront), 0f, new Vector3(0.66f, 0.66f, 0.68f), hatches);
        // This one description serves the wings, the gable and the outer wall. The doorways lie on
        // those lines: the gatehouse at (15, -22), for instance, is the midpoint of the slanting
        // wall from (20, -17) to (10, -27).
        var wings = new Enclosure(Surface.Stone, granite, WingHeight)
        {
            PlinthSurface = Surface.Stone,
            PlinthTint = granite * 0.7f,
            PlinthHeight = 1.4f,
            Doorways = [wingB, wingD, kennels, workshop, gatehouse, arch],
        };
        var random = new Random(4);
        // Three corners make two walls, the slanting one and the short one that meets the block.
        // The left wing has few fires, the right one many.
        foreach ((Site wall, float half) in wings.Build(kit, new(-20f, 11f), new(-9f, 22f), new(-9f, BlockFront)))
        {
            AddWing(wall, half, random, burning: 0.12f);
        }

        foreach ((Site wall, float half) in wings.Build(kit, new(9f, BlockFront), new(9f, 22f), new(20f, 11f)))
        {
            AddWing(wall, half, random, burning: 0.75f);
            kit.AddLight(wall.At(0f, 6.5f, 2.4f), blaze * 1.3f, 0f);
            kit.Motes.Add(
                new Motes(wall.At(0f, WingHeight, -1.5f), new Vector3(7f, 2f, 1f), new Vector3(-0.4f, 2f, 0f), new Color(1f, 0.36f, 0.06f, 0.4f), 4f, 12)
                {
                    Glows = true,
                    Seconds = 1.6f,
                }
            );
            // Like the flames above, these sparks start at the roof line and glow. The dark smoke
            // that follows does not, and it begins higher and farther behind the wall.
            kit.Motes.Add(
                new Motes(wall.At(0f, WingHeight, -1f), new Vector3(8f, 3f, 2f), new Vector3(-1f, 2.4f, -0.6f), new Color(1f, 0.5f, 0.14f), 0.16f, 70)
                {
                    Glows = true,
                    Seconds = 4f,
                }
            );
            kit.Motes.Add(
                new Motes(wall.At(0f, WingHeight + 1f, -3f), new Vector3(5f, 3f, 1f), new Vector3(-0.7f, 1.6f, 0f), new Color(0.07f, 0.04f, 0.04f, 0.7f), 9f, 7)
                {
                    Seconds = 10f,
                }
            );
        }

        // The with expressions copy the enclosure at another height and leave wings as it was. The
        // corners continue from one call to the next: left wing, gable, right wing, then the outer
        // wall from (20, 11) round to (-20, 11), where the left wing began. Keep that direction,
        // or a wall would face outwards.
        AddGable((wings with { Height = BlockHeight }).Build(kit, new(-9f, BlockFront), new(9f, BlockFront))[0].Wall);
        (Site Wall, float Half)[] curtain = (wings with { Height = WallHeight }).Build(
            kit,
            new(20f, 11f),
            new(20f, -17f),
            new(10f, -27f),
            new(-20f, -27f),
            new(-20f, 11f)
        );
        foreach ((Site wall, float half) in curtain)
        {
            AddWallTop(wall, half);
        }

        // Build returns a site at the doorway, on which the sign and the lamp are then placed.
        AddGatehouse(gatehouse.Build(kit, Surface.Stone, granite, flood));
        Label(wingB.Build(kit, Surface.Plaster, granite, flood * 0.6f), "B WING");
        Label(wingD.Build(kit, Surface.Plaster, granite, blaze), "D WING");
        Label(kennels.Build(kit, Surface.Brick, granite, blaze * 0.5f), "KENNELS");
        Label(workshop.Build(kit, Surface.Brick, granite, flood * 0.6f), "WORKSHOP");
        // The towers stand just outside the walls. Their position and turn are given in the yard,
        // but the second argument is a world position, since AddTower uses it untransformed.
        AddTower(yard.Within(-21.4f, 0f, 7f, 80f), new Vector3(-3f, 0f, 13f));
        AddTower(yard.Within(21.6f, 0f, -1f, 270f), new Vector3(10f, 0f, -12f));
        AddTower(yard.Within(-7f, 0f, -28.6f, 0f), new Vector3(3f, 0f, -19f));
        AddYardThings(yard);
    }

    private static void Label(Site door, string text)
    {
        door.Sign(text, new(0f, 3.15f, 0.05f), 0.6f, new SKColor(34, 44, 62));
        door.WallLamp(new(0f, 3.8f, 0f), flood * 0.6f);
    }

    /// <param name="burning">The share of its windows.</param>
    private static void AddWing(Site wall, float half, Random random, float burning)
    {
        // A column has two windows and uses two draws, lower one first. For a half of 4, the
        // columns stand at x = -2.5, 0 and 2.5. NextSingle is below 1 and never negative, so a
        // share of 0 lights none and a share of 1 lights all.
        for (float x = -half + 1.5f; x < half - 1f; x += 2.5f)
        {
            AddWindow(wall, x, 4.6f, random.NextSingle() < burning);
            AddWindow(wall, x, 7.5f, random.NextSingle() < burning);
        }

        wall.Box(Surface.Concrete, (-half, half), (4.05f, 4.25f), (0f, 0.14f), granite * 0.9f);
        wall.Pipe(Surface.Painted, new(half - 0.4f, 0f, 0.15f), new(half - 0.4f, WingHeight, 0.15f), 0.09f, iron);
        AddBattlements(wall, half, WingHeight);
    }

    private static void AddBattlements(Site wall, float half, float y)
    {
        // Here y is the top of the wall, and the band overlaps it from 0.4 below to 0.3 above.
        wall.Box(Surface.Stone, (-half, half), (y - 0.4f, y + 0.3f), (-0.6f, 0.35f), granite);
        // Merlons 0.85 wide at a step of 1.5 leave gaps of 0.65. The loop's limit lets the last
        // one pass the end of the wall by less than 0.05.
        for (float x = -half; x < half - 0.8f; x += 1.5f)
        {
            wall.Box(Surface.Stone, (x, x + 0.85f), (y + 0.3f, y + 1.05f), (-0.15f, 0.35f), granite);
            wall.Box(Surface.Concrete, (x + 0.25f, x + 0.6f), (y - 0.8f, y - 0.4f), (0f, 0.25f), granite * 0.8f);
        }
    }

    /// <summary>The face of block C: the arch between two turrets, and the great window over it.</summary>
    private static void AddGable(Site front)
    {
        arch.Build(front.Kit, Surface.Stone, granite, flood);
        front.Gable(Surface.Stone, 9f, BlockHeight, BlockHeight + 4.4f, granite);
        // The arch is 6.4 wide and 6 high, so these bars fill the top 1.1 of its opening and leave
        // the way below free.
        front.Grille(-3.2f, 3.2f, 4.9f, 6f, 0f, 0.3f, iron);
        front.Sign("BLOCK C", new(0f, 6.95f, 0.06f), 1.1f, new SKColor(110, 30, 26));
        front.Panel(Surface.LitGlass, -2.2f, 2.2f, 8.2f, 12.2f, 0.03f, new Vector3(0.50f, 0.62f, 0.72f));
        front.Grille(-2.2f, 2.2f, 8.2f, 12.2f, 0.1f, 0.44f, iron);
        front.Box(Surface.Concrete, (-2.6f, 2.6f), (7.9f, 8.2f), (0f, 0.3f), granite);
        front.Box(Surface.Concrete, (-2.6f, 2.6f), (12.2f, 12.6f), (0f, 0.3f), granite);
        foreach (float side in (ReadOnlySpan<float>)[-1f, 1f])
        {
            // With a radius of 1.6 around 6.4, a turret covers x = 4.8 to 8 and stays clear of the
            // arch, which ends at 3.2, and of the lamp at 4.
            AddTurret(front.Within(side * 6.4f, 0f, 0.2f), 1.6f, BlockHeight + 2.5f);
            front.WallLamp(new(side * 4f, 4.4f, 0f), flood);
            front.Kit.Painted.AddBar(front.At(side * 9f, BlockHeight, 0.1f), front.At(0f, BlockHeight + 4.5f, 0.1f), 0.45f, granite * 0.8f);
        }
    }

    private static void AddTurret(Site at, float radius, float height)
    {
        at.Pipe(Surface.Stone, Vector3.Zero, new(0f, height, 0f), radius, granite);
        at.Pipe(Surface.Stone, new(0f, height - 0.6f, 0f), new(0f, height + 0.4f, 0f), radius + 0.35f, granite * 0.9f);
        at.Disc(Surface.Concrete, new(0f, height - 0.6f, 0f), radius + 0.35f, granite * 0.6f);
        // A square stands in for the round shaft. At 0.85 of the radius its sides lie a little
        // inside the curve and its corners a little outside.
        at.Collider((-radius * 0.85f, radius * 0.85f), (0f, height), (-radius * 0.85f, radius * 0.85f));
        for (int i = 0; i < 8; i++)
        {
            at.Within(0f, 0f, 0f, i * 45f).Box(Surface.Stone, (-0.38f, 0.38f), (height + 0.4f, height + 1.1f), (radius, radius + 0.35f), granite);
        }

        // The slits stop 2 below the top: a height of 15.5 gives three, at 3.5, 7.1 and 10.7, and
        // a height of 11 gives two.
        for (float y = 3.5f; y < height - 2f; y += 3.6f)
        {
            at.Panel(Surface.Painted, -0.13f, 0.13f, y, y + 1.3f, radius + 0.01f, new Vector3(0.08f));
        }
    }

    private static void AddGatehouse(Site gate)
    {
        gate.Box(Surface.Stone, (-3.4f, 3.4f), (4.7f, 9f), (-2f, 0.25f), granite);
        // The upper storey's front lies 0.25 ahead of the gate, so the battlements and the window
        // get a site moved forward by as much; otherwise they would sit inside the stone.
        AddBattlements(gate.Within(0f, 0f, 0.25f), 3.4f, 9f);
        AddWindow(gate.Within(0f, 0f, 0.25f), 0f, 6.4f, burns: true);
        gate.Grille(-2.3f, 2.3f, 3f, 4.4f, -0.2f, 0.28f, iron);
        gate.Sign("MAIN GATE", new(0f, 5.4f, 0.28f), 0.7f, new SKColor(110, 30, 26));
        AddTurret(gate.Within(-4.2f, 0f, -0.3f), 1.4f, 11f);
        AddTurret(gate.Within(4.2f, 0f, -0.3f), 1.4f, 11f);
    }

    /// <summary>Coping, buttresses and a coil of razor wire.</summary>
    private static void AddWallTop(Site wall, float half)
    {
        wall.Box(Surface.Concrete, (-half, half), (WallHeight, WallHeight + 0.3f), (-0.6f, 0.2f), granite);
        // A helix of radius 0.45 with seven straight pieces to a turn; at 0.09 per piece, one turn
        // advances 0.63 along the wall.
        Vector3 Coil(int i) => new(-half + i * 0.09f, WallHeight + 0.75f + MathF.Sin(i * MathF.Tau / 7f) * 0.45f, MathF.Cos(i * MathF.Tau / 7f) * 0.45f);
        for (int i = 0; i < half * 2f / 0.09f; i++)
        {
            // Each wire ends at the point where the next begins, so the coil has no breaks.
            wall.Kit.Painted.Wires.Add(new Wire(wall.At(Coil(i)), wall.At(Coil(i + 1)), 0.018f, new Color(0.10f, 0.08f, 0.08f)));
        }

        for (float x = -half + 2f; x < half; x += 4f)
        {
            wall.Bar(Surface.Painted, new(x, WallHeight, 0f), new(x, WallHeight + 1.5f, 0.5f), 0.07f, iron);
            wall.Box(Surface.Stone, (x - 0.35f, x + 0.35f), (4.3f, WallHeight), (0f, 0.22f), granite * 0.9f);
        }
    }

    /// <summary>A watchtower whose searchlight is stuck on a spot of the yard.</summary>
    private static void AddTower(Site at, Vector3 spot)
    {
        const float Deck = 8.2f;
        at.Pipe(Surface.Stone, Vector3.Zero, new(0f, Deck, 0f), 1.9f, granite);
        at.Collider((-1.7f, 1.7f), (0f, Deck), (-1.7f, 1.7f));
        at.Add(PrisonProps.Lookout, 0f, Deck, 0f);
        at.Kit.Beams.Add(new Beam(at.At(0f, Deck + 1.5f, 3f), spot, 0.5f, 4.4f, new Vector3(0.62f, 0.78f, 0.95f)));
        at.Kit.AddLight(at.At(0f, Deck + 1.5f, 3.2f), flood, 4f);
        // The first light sits by the lamp and this one hangs over the spot, so that the ground is
        // lit where the beam ends.
        at.Kit.AddLight(spot + Vector3.UnitY * 3.4f, flood * 1.3f, 0f, shinesDown: true);
    }

    private static void AddYardThings(Site yard)
    {
        PlaceKit kit = yard.Kit;

        // The circle that they were made to walk.
        for (int i = 0; i < 60; i++)
        {
            // Integer division gives two neighbouring values of i the same angle, and the
            // remainder picks the ring: i = 5 gives 24 degrees and radius 6.9, i = 4 the same
            // angle and 5.4. The 30 angles of 12 degrees close the circle. The lift of 0.006 keeps
            // the paint from flickering against the floor.
            Site spoke = yard.Within(0f, 0.006f, 11f, i / 2 * 12f);
            Vector3 corner = spoke.At(-0.4f, 0f, 5.4f + i % 2 * 1.5f);
            // Dashes that would hang over an open hatch are left out.
            if (!kit.HasPitAt(corner, 0.5f))
            {
                kit.Painted.AddFace(corner, spoke.At(0.8f, 0f, 0f) - spoke.Origin, spoke.At(0f, 0f, 0.16f) - spoke.Origin, new Vector3(0.92f, 0.86f, 0.62f));
            }
        }

        // The yard's site has no offset or turn, so local and world coordinates are the same.
        // Fires and stains go straight to the kit with numbers of their own: whoever moves the car
        // or the barrel below must move its fire, and the car's scorch mark, by hand.
        yard.Add(Vans.Lorry, 6.6f, 0f, 24.4f, 188f);
        yard.Add(StreetProps.Cars[3], -3.4f, 0f, -17.4f, 60f);
        kit.AddStain(StainKind.Blast, -3.4f, -17.4f, 6f);
        kit.Fires.Add(new Vector3(-2.2f, 0.9f, -16.7f));
        yard.Add(StreetProps.RoadBlock, -3.6f, 0f, 3.4f, 200f);
        yard.Add(StreetProps.Sandbags, 3.8f, 0f, 3.2f, 330f);
        yard.Add(StreetProps.Rubble[0], 5.6f, 0f, 5.2f);
        yard.Add(StreetProps.Rubble[1], 17.6f, 0f, -12.4f);
        yard.Add(StreetProps.CoveredBody, -5.6f, 0f, 5.6f, 70f);
        yard.Add(PrisonProps.Bunk, 7.6f, 0f, 9f, 60f);
        yard.Add(PrisonProps.Table, -7.4f, 0f, 8.6f, 20f);
        yard.Add(PrisonProps.Table, 6.6f, 0f, -6.6f, 70f);
        yard.Add(PrisonProps.Hoop, 8.4f, 0f, 19.4f, 220f);
        yard.Add(Vans.Lorry, -7.6f, 0f, -23.6f, 96f);
        yard.Add(StreetProps.RoadBlock, 5.4f, 0f, -14.6f, 300f);
        yard.Add(StreetProps.CoveredBody, 2.6f, 0f, -16.4f, 20f);
        Crates.AddStack(kit, new Vector3(-2.8f, 0f, -26.2f), 0f, 11);
        // The turn of 270 makes the sign face -x, into the yard, from the wall at x = 20.
        yard.Within(20f, 0f, -13.6f, 270f).Sign("STAY BEHIND THE LINE", new(0f, 2.6f, 0.05f), 0.4f, new SKColor(110, 30, 26));
        yard.Add(StreetProps.Barrel, -6.4f, 0f, 26f);
        kit.Fires.Add(new Vector3(-6.4f, 0.85f, 26f));
        Litter.Scatter(kit, new Vector2(-14f, -24f), new Vector2(18f, 24f), 220);
        foreach (
            (float x, float z) in (ReadOnlySpan<(float, float)>)[(-1f, 6f), (2f, 9f), (-3f, 14f), (1f, 20f), (6f, -11f), (9f, -15f), (12f, -10f), (2f, -18f)]
        )
        {
            kit.AddBloodStain(x, z, 1.6f);
        }

        kit.Motes.Add(
            new Motes(new Vector3(6f, 7f, 0f), new Vector3(26f, 30f, 1f), new Vector3(-0.35f, -0.9f, -0.1f), new Color(0.78f, 0.70f, 0.66f, 0.8f), 0.06f, 420)
            {
                Seconds = 9f,
            }
        );
    }
}
