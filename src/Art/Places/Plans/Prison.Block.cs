/*
 * Builds block C, the indoor half of the prison: a hall with barred cells below and two tiers of
 * galleries above. AddBlock runs the work in a site centred on Middle, and its helpers place their
 * pieces in the local coordinates of the hall, a wall or a cell. On a side wall, x runs along the
 * hall and +z points into it. One seeded Random passes through cells and landings in turn, so an
 * added or dropped draw changes everything drawn after it. The grille, the open cells and the
 * bridges have to match the posts and entries set up in Prison.
 */
using System.Numerics;
using SableFen.Engine;
using SkiaSharp;

namespace SableFen.Art.Places;

public sealed partial class Prison
{
    /// <summary>
    /// Middle must stay the mean of BlockFront and BlockBack, (30 + 75) / 2 = 52.5, because the
    /// hall is centred on it and reaches 22.5 each way. The 15 cells of a side, at a pitch of 3,
    /// fill the same 45 units exactly.
    /// </summary>
    private const float BlockFront = 30f,
        BlockBack = 75f,
        Middle = 52.5f,
        BlockHeight = 13f,
        Tier = 3.7f,
        CellPitch = 3f;

    private static readonly Vector3 limewash = new(0.62f, 0.68f, 0.68f),
        dado = new(0.30f, 0.44f, 0.56f);

    private void AddBlock(PlaceKit kit, Pit[] hatches)
    {
        var hall = new Site(kit, new(0f, 0f, Middle), 0f);
        const float Half = (BlockBack - BlockFront) / 2f;
        kit[Surface.Cobble].AddFloor(new Vector2(-12f, BlockFront), new Vector2(12f, BlockBack), 0f, new Vector3(0.58f, 0.60f, 0.64f), hatches);
        // The two end walls name their corners in opposite order, which makes them face each other
        // across the hall. The south wall stands 0.6 behind the yard's facade, so its copy of the
        // arch is moved by the same 0.6 to keep the opening in line with the wall.
        var ends = new Enclosure(Surface.Brick, limewash, BlockHeight)
        {
            PlinthSurface = Surface.Brick,
            PlinthTint = dado,
            PlinthHeight = 1.4f,
            Doorways = [arch with { Z = BlockFront + 0.6f }],
        };
        Site south = ends.Build(kit, new(9f, BlockFront + 0.6f), new(-9f, BlockFront + 0.6f))[0].Wall,
            north = ends.Build(kit, new(-9f, BlockBack), new(9f, BlockBack))[0].Wall;
        AddGreatWindow(south, 8.2f, new Vector3(1f, 0.42f, 0.16f));
        AddGreatWindow(north, 4.6f, new Vector3(0.56f, 0.70f, 0.90f));
        north.Sign("SILENCE", new(0f, 2.6f, 0.05f), 1f, new SKColor(34, 44, 62));
        kit.AddBounceLight(south.At(0f, 3f, 2f), blaze * 0.5f);
        kit.AddBounceLight(north.At(0f, 6f, 3f), flood * 1.4f);

        var random = new Random(7);
        foreach (float side in (ReadOnlySpan<float>)[-1f, 1f])
        {
            // The turn is 90 degrees for the left wall and -90 for the right, which points local
            // +z at the middle of the hall on both sides.
            Site wall = hall.Within(side * 9f, 0f, 0f, side * -90f);
            for (int cell = -7; cell <= 7; cell++)
            {
                // Cells -1 and 1 stay open because the lanes of the block's posts begin in them:
                // their centres lie at Middle - 3 and Middle + 3, the z values that Block gives to
                // its lane entries.
                AddCell(wall.Within(cell * CellPitch, 0f, 0f), isOpen: Math.Abs(cell) == 1, random);
            }

            wall.Panel(Surface.Brick, -Half, Half, 2.6f, BlockHeight, 0f, limewash);
            wall.Collider((-Half, Half), (2.6f, BlockHeight), (-0.3f, 0f));
            for (int tier = 1; tier <= 2; tier++)
            {
                AddLanding(wall.Within(0f, tier * Tier, 0f), Half, random);
            }
        }

        AddRoof(hall, Half);
        AddGrille(hall);
        AddRiot(hall);
        // The posts from index 2 on are the ones in the block, so this slice depends on the order
        // of Posts.
        foreach (Post post in Posts[2..])
        {
            // The yaw is rounded to a half turn so that the bridge crosses the hall squarely: 184
            // / 180 rounds to 1 and gives 180, while 0 stays 0.
            var bridge = new Site(kit, new(0f, 0f, post.Z), MathF.Round(post.Yaw / 180f) * 180f);
            // The bridge ends at 7.4, where the landings do, as they reach 1.6 out from walls at
            // 9. Its underside, Tier - 0.2, is also the plan's CeilingHeight.
            bridge.Block(Surface.Plate, (-7.4f, 7.4f), (Tier - 0.2f, Tier), (-0.6f, 2.8f), iron * 1.6f, SolidKind.Ceiling);
            Railing.Build(kit, bridge.At(-7.4f, Tier, 2.75f), bridge.At(7.4f, Tier, 2.75f), dado, isSolid: false);
            Railing.Build(kit, bridge.At(-7.4f, Tier, -0.55f), bridge.At(7.4f, Tier, -0.55f), dado, isSolid: false);
            bridge.Add(PrisonProps.Table, 5.6f, 0f, 5.4f, 12f);
            kit.AddBounceLight(bridge.At(0f, 2.8f, 2f), flood * 0.3f);
        }

        hall.Add(PrisonProps.Bunk, -5.4f, 0f, 8.4f, 170f);
        hall.Add(StreetProps.CoveredBody, 3f, 0f, -14.6f, 30f);
        hall.Add(StreetProps.Barrel, 3f, 0f, -1f);
        kit.Fires.Add(hall.At(3f, 0.85f, -1f));
        Litter.Scatter(kit, new Vector2(-8f, 34f), new Vector2(8f, 72f), 160);
        // The stains wander down the hall from z = 40 to 65.6, at most 3.4 from its axis, with
        // sizes cycling through 1.1, 1.5 and 1.9.
        for (int i = 0; i < 9; i++)
        {
            kit.AddBloodStain(MathF.Sin(i * 2.2f) * 3.4f, 40f + i * 3.2f, 1.1f + i % 3 * 0.4f);
        }
    }

    /// <summary>The far half of the block, where the men rose: their banner, and the bedding that they set alight.</summary>
    private static void AddRiot(Site hall)
    {
        const string Demand = "LET US OUT";
        Texture sheet = Signs.Painted(Demand, new SKColor(120, 20, 14), new SKColor(190, 180, 160));
        // The same text yields both the texture and its aspect, so that a changed slogan keeps its
        // proportions.
        hall.Kit.Add(sheet, hall.At(0f, 5.6f, 3f), 0f, Signs.AspectOf(Demand), 1f, 0.1f, askew: 4f);
        foreach (float x in (ReadOnlySpan<float>)[-2.8f, 2.8f])
        {
            hall.Bar(Surface.Painted, new(x, 5.8f, 2.97f), new(x, 6.3f, 2.97f), 0.03f, iron);
        }

        hall.Bar(Surface.Painted, new(-7.5f, 6.3f, 3f), new(7.5f, 6.3f, 3f), 0.04f, iron);
        foreach ((float x, float z, float yaw) in (ReadOnlySpan<(float, float, float)>)[(-3.9f, 11f, 25f), (5.6f, 11.8f, -50f)])
        {
            // Bedding, scorch mark, fire and light all take their place from this site, so they
            // move together.
            Site heap = hall.Within(x, 0f, z, yaw);
            heap.Add(PrisonProps.Bedding, 0f, 0f, 0f);
            hall.Kit.AddStain(StainKind.Blast, heap.Origin.X, heap.Origin.Z, 3f);
            hall.Kit.Fires.Add(heap.At(0.1f, 0.3f, 0f));
            hall.Kit.AddLight(heap.At(0f, 0.9f, 0f), blaze * 0.4f, 2f);
        }
    }

    private static void AddGreatWindow(Site wall, float sill, Vector3 tint)
    {
        wall.Panel(Surface.LitGlass, -2.6f, 2.6f, sill, 12f, 0.03f, tint);
        // The bars stand at 0.12, in front of the glass at 0.03, and are darkened so that they
        // show against its light.
        wall.Grille(-2.6f, 2.6f, sill, 12f, 0.12f, 0.43f, iron * 0.6f);
        wall.Box(Surface.Concrete, (-3f, 3f), (sill - 0.35f, sill), (0f, 0.3f), granite);
        foreach (float x in (ReadOnlySpan<float>)[-2.7f, -0.9f, 0.9f, 2.7f])
        {
            wall.Box(Surface.Concrete, (x - 0.12f, x + 0.12f), (sill, 12f), (0f, 0.25f), granite * 0.7f);
        }
    }

    /// <summary>One cell of the ground floor, three metres deep, barred from floor to lintel.</summary>
    private static void AddCell(Site cell, bool isOpen, Random random)
    {
        const float Half = CellPitch / 2f;
        // A cell builds only the partition at its +x edge, centred on the line between two cells;
        // the neighbour before it supplies the one at -x.
        cell.Block(Surface.Brick, (Half - 0.25f, Half + 0.25f), (0f, 2.6f), (-3f, 0.02f), dado * 1.25f);
        cell.Panel(Surface.Plaster, -Half, Half, 0f, 2.6f, -3f, limewash);
        cell.Collider((-Half, Half), (0f, 2.6f), (-3.3f, -3f));
        // AddFace takes a corner and two edge vectors. Subtracting the origin turns a local point
        // into a direction that keeps the cell's rotation.
        cell.Kit.Concrete.AddFace(cell.At(-Half, 2.6f, 0f), cell.At(CellPitch, 0f, 0f) - cell.Origin, cell.At(0f, 0f, -3f) - cell.Origin, limewash);
        // An open cell skips the draw, since the test stops at isOpen. Changing which cells are
        // open therefore shifts the later random results as well.
        if (isOpen || random.Next(4) == 0)
        {
            cell.Kit.AddBounceLight(cell.At(0f, 2f, -1.4f), isOpen ? new Vector3(4f, 0.6f, 0.4f) : new Vector3(2.6f, 1.7f, 0.7f));
        }

        // Only closed cells get bars and a solid front; with either one in an open cell, whoever
        // starts there would be shut in.
        if (!isOpen)
        {
            cell.Grille(-Half + 0.25f, Half - 0.25f, 0f, 2.6f, -0.05f, 0.2f, new Vector3(0.6f));
            cell.Collider((-Half, Half), (0f, 2.6f), (-0.15f, 0f), SolidKind.Iron);
            cell.Box(Surface.Painted, (-1.2f, -0.45f), (0.4f, 0.56f), (-2.8f, -0.8f), new Vector3(0.56f, 0.54f, 0.46f));
        }
    }

    /// <summary>An upper tier: the gallery on its brackets, iron doors, and a lamp for every fourth.</summary>
    private static void AddLanding(Site wall, float half, Random random)
    {
        wall.Box(Surface.Plate, (-half + 0.6f, half - 0.6f), (-0.2f, 0f), (0f, 1.6f), iron * 1.6f);
        Railing.Build(wall.Kit, wall.At(-half + 0.6f, 0f, 1.55f), wall.At(half - 0.6f, 0f, 1.55f), dado, isSolid: false);
        for (int cell = -7; cell <= 7; cell++)
        {
            float x = cell * CellPitch;
            bool isOpen = random.Next(4) == 0;
            wall.Bar(Surface.Painted, new(x + 1.5f, -1.1f, 0f), new(x + 1.5f, -0.2f, 1.4f), 0.1f, iron);
            wall.Panel(Surface.Painted, x - 0.62f, x + 0.62f, 0f, 2.35f, 0.02f, iron);
            wall.Panel(
                isOpen ? Surface.LitGlass : Surface.Plate,
                x - 0.5f,
                x + 0.5f,
                0f,
                2.22f,
                0.04f,
                isOpen ? new Vector3(0.62f, 0.30f, 0.12f) : dado * 1.2f
            );
            if (isOpen)
            {
                // The site sits on the door's right edge and the leaf reaches from -1 to 0, so the
                // 70 degree turn swings it about that edge like a hinge.
                wall.Within(x + 0.5f, 0f, 0f, 70f).Box(Surface.Plate, (-1f, 0f), (0f, 2.2f), (0f, 0.07f), dado * 1.2f);
            }

            if (random.Next(6) == 0)
            {
                // A sheet that somebody hung over the rail.
                wall.Box(Surface.Plaster, (x - 0.5f, x + 0.5f), (-0.9f, 1.15f), (1.6f, 1.63f), new Vector3(0.9f, 0.86f, 0.78f));
            }

            // The remainder is 0 for cells -4, 0 and 4. The height test passes for the first tier,
            // at 3.7, and fails for the second, at 7.4, because the limit is 5.55.
            if (cell % 4 == 0 && wall.Origin.Y < Tier * 1.5f)
            {
                wall.WallLamp(new(x + 1.5f, -0.55f, 1.45f), flood * 0.3f);
            }
        }
    }

    private static void AddRoof(Site hall, float half)
    {
        // Each pass lays a strip from x = 2 to 9, and the half turn mirrors it. That leaves a gap
        // 4 wide along the ridge, which the last loop crosses with thin bars.
        foreach (float turn in (ReadOnlySpan<float>)[0f, 180f])
        {
            Site side = hall.Within(0f, 0f, 0f, turn);
            hall.Kit.Timber.AddFace(
                side.At(2f, BlockHeight, half),
                side.At(7f, 0f, 0f) - side.Origin,
                side.At(0f, 0f, -half * 2f) - side.Origin,
                new Vector3(0.5f)
            );
        }

        // With a half of 22.5 the trusses stand at z = -19.5, -13.5 and so on to 16.5, seven in
        // all, each carrying a hanging lamp.
        for (float z = -half + 3f; z < half; z += 6f)
        {
            hall.Lattice(new(-9f, BlockHeight - 1.3f, z), new(9f, BlockHeight - 1.3f, z), Vector3.UnitY * 1.2f, iron * 1.3f, 0.14f);
            hall.Bar(Surface.Painted, new(0f, 8.2f, z), new(0f, BlockHeight - 1.3f, z), 0.03f, iron);
            hall.Pipe(Surface.Painted, new(0f, 8f, z), new(0f, 8.25f, z), 0.42f, iron);
            hall.Disc(Surface.Glow, new(0f, 8.02f, z), 0.3f, new Vector3(0.8f, 0.9f, 1f));
            hall.Kit.AddLight(hall.At(0f, 7.7f, z), flood * 0.6f, 2f);
        }

        for (float z = -half; z < half; z += 1.5f)
        {
            hall.Bar(Surface.Painted, new(-2f, BlockHeight, z), new(2f, BlockHeight, z), 0.09f, iron);
        }
    }

    /// <summary>Bars across the hall, with a gate to each side and a gap in the middle. Only its kerb and its lintel are solid: bullets pass.</summary>
    private static void AddGrille(Site hall)
    {
        foreach (float side in (ReadOnlySpan<float>)[-1f, 1f])
        {
            // The gate fills the gap between the two stretches of bars below, 4.3 to 6.9, whose
            // centre is 5.6; change these numbers together. Gates take world coordinates, hence
            // Middle here and not the hall's own z of 0.
            hall.Kit.Gates.Add(new Doorway(side * 5.6f, Middle, 90f + side * 90f, GateKind.Bars));
            foreach ((float from, float to) in (ReadOnlySpan<(float, float)>)[(2.2f, 4.3f), (6.9f, 9f)])
            {
                hall.Block(Surface.Concrete, (side * from, side * to), (0f, 0.6f), (-0.1f, 0.1f), dado);
                // On the left side the mirroring turns 2.2 and 4.3 into -2.2 and -4.3, so Min and
                // Max put the ends back in rising order.
                hall.Grille(MathF.Min(side * from, side * to), MathF.Max(side * from, side * to), 0.6f, 2.7f, 0f, 0.22f, iron * 1.6f);
                hall.Screen((side * from, side * to), (0.6f, 2.7f), (-0.06f, 0.06f));
                hall.Bar(Surface.Painted, new(side * from, 0f, 0f), new(side * from, 2.7f, 0f), 0.12f, iron);
                hall.Bar(Surface.Painted, new(side * to, 0f, 0f), new(side * to, 2.7f, 0f), 0.12f, iron);
            }

            // The yaw is 0 in one pass and 180 in the other, so both faces of the lintel get
            // stripes and a red lamp.
            Site face = hall.Within(0f, 0f, 0f, 90f + side * 90f);
            face.Stripes(-2.2f, 2.2f, 2.62f, 2.9f, 0.13f);
            face.WallLamp(new(0f, 3.05f, 0f), new Vector3(4f, 0.4f, 0.3f));
        }

        hall.Block(Surface.Painted, (-9f, 9f), (2.6f, 2.92f), (-0.12f, 0.12f), iron * 1.4f, SolidKind.Iron);
    }
}
