/*
 * Builds the large pieces of the harbour: the warehouse in the north-west corner, the crane, the
 * loose cargo, and the sea with a ship moored along the quay. Populate calls AddWarehouse,
 * AddCrane, AddCargo and AddSea in that order, handing each the kit or a Site to place things in.
 * AddFreight is the shared container builder: the crane's load, the yard stacks and the ship's
 * deck cargo go through it, coloured from paints. Several positions repeat numbers used in
 * AddQuay, such as the crane's rails and the bollards, so both places must change together.
 */
using System.Numerics;
using SableFen.Engine;
using SkiaSharp;

namespace SableFen.Art.Places;

public sealed partial class Harbour
{
    /// <summary>
    /// Callers use fixed indices up to 4, so the list cannot shrink below five entries; AddCargo
    /// wraps its index by the length instead.
    /// </summary>
    private static readonly Vector3[] paints =
    [
        new(0.86f, 0.34f, 0.22f),
        new(0.24f, 0.50f, 0.72f),
        new(0.92f, 0.68f, 0.24f),
        new(0.34f, 0.62f, 0.50f),
        new(0.84f, 0.84f, 0.80f),
    ];

    private static void AddWarehouse(PlaceKit kit)
    {
        const float Eaves = 7.4f,
            Ridge = 11f;
        Vector3 brick = new(0.92f, 0.62f, 0.50f);
        (Site Wall, float Half)[] walls = new Enclosure(Surface.Brick, brick, Eaves) { Doorways = [bond], PlinthTint = sandstone * 0.8f }.Build(
            kit,
            new(West, 19f),
            new(-10f, 19f),
            new(-10f, North)
        );
        // The corners run along z = 19 and then along x = -10, so the first wall is the 15-wide
        // gable end and the second the 25-long side. Reordering the corners would swap them.
        Site gable = walls[0].Wall,
            flank = walls[1].Wall;
        // The enclosure is only told of this doorway; the shutter itself is built here. Quay takes
        // its left lane from the same field, so opening, door and spawn move together.
        bond.Build(kit, Surface.Brick, brick, lamp * 1.4f).WallLamp(new(0f, 3.3f, 0f), lamp);
        gable.Gable(Surface.Brick, 7.5f, Eaves, Ridge, brick);
        // One slope, on the side towards the yard: it climbs from x = -9.6 at 7.2 to x = -17.5 at
        // 11, which is the ridge, midway between -25 and -10.
        kit[Surface.Slate]
            .AddFace(new Vector3(-9.6f, Eaves - 0.2f, 18.6f), Vector3.UnitZ * 25.6f, new Vector3(-7.9f, Ridge - Eaves + 0.2f, 0f), new Vector3(0.8f));
        gable.Sign("BONDED STORE 6", new(0f, 7.4f, 0.05f), 1f, new SKColor(30, 58, 80));
        foreach (float side in (ReadOnlySpan<float>)[-1f, 1f])
        {
            gable.Bar(Surface.Painted, new(side * 7.9f, Eaves - 0.2f, 0.2f), new(0f, Ridge, 0.2f), 0.35f, sandstone);
        }

        foreach ((Site wall, float half) in walls)
        {
            // Keeps the first window 2 in from the wall's end. With half 7.5 the centres are -5.5,
            // -1.9, 1.7 and 5.3; with 12.5 there are seven, from -10.5 to 11.1.
            for (float x = -half + 2f; x < half - 1f; x += 3.6f)
            {
                wall.Panel(Surface.Glass, x - 0.9f, x + 0.9f, 4.2f, 6.2f, 0.03f, new Vector3(0.3f, 0.36f, 0.42f));
                wall.Grille(x - 0.9f, x + 0.9f, 4.2f, 6.2f, 0.06f, 0.45f, new Vector3(0.8f));
                wall.Box(Surface.Concrete, (x - 1.05f, x + 1.05f), (4f, 4.2f), (0f, 0.18f), sandstone);
                // On the gable the piers start at 3.6, because one of them falls within half a
                // unit of the shutter's centre and would otherwise stand in the doorway.
                wall.Box(Surface.Brick, (x + 1.55f, x + 2.05f), (wall == gable ? 3.6f : 0f, Eaves - 0.8f), (0f, 0.2f), brick * 0.85f);
            }
        }

        flank.Box(Surface.Iron, (-9f, 9f), (3.4f, 3.5f), (0f, 1.6f), paints[3]);
        new House(new Vector2(West, 2f), 90f, 10f, 2, 21)
        {
            Ground = 0f,
            Surface = Surface.Plaster,
            Roof = Roof.Steps,
        }.Build(kit);
        new House(new Vector2(West, 13f), 90f, 12f, 1, 22) { Ground = 0f }.Build(kit);
    }

    /// <summary>A portal crane that straddles the yard, its boom out over the berth and a container still on the hook.</summary>
    private static void AddCrane(Site crane)
    {
        const float Girder = 15f;
        Vector3 red = new(0.92f, 0.36f, 0.20f),
            dark = new(0.22f);
        foreach (float z in (ReadOnlySpan<float>)[-3f, 3f])
        {
            // The site stands at x = 2, so legs at -10 and 10 land at -8 and 12, on the rails laid
            // by AddQuay.
            foreach (float x in (ReadOnlySpan<float>)[-10f, 10f])
            {
                crane.Box(Surface.Plate, (x - 0.55f, x + 0.55f), (1f, Girder), (z - 0.5f, z + 0.5f), red);
                crane.Block(Surface.Painted, (x - 0.7f, x + 0.7f), (0f, 1.2f), (z - 1.4f, z + 1.4f), dark, SolidKind.Iron);
                crane.Within(x, 0f, z - 1.4f, 180f).Stripes(-0.7f, 0.7f, 0.2f, 1.1f, 0.01f);
                crane.Bar(Surface.Painted, new(x, 10.5f, z), new(x * 0.55f, Girder, z), 0.45f, red);
                // The far end uses -z, so the two passes of the z loop cross and form an X between
                // each pair of legs.
                crane.Bar(Surface.Painted, new(x, 3f, z), new(x, 11f, -z), 0.3f, red);
            }

            crane.Lattice(new(-15f, Girder, z), new(30f, Girder, z), Vector3.UnitY * 2.2f, red, 0.42f);
            // Both passes end at the same point, 25 up, which makes the mast an A-frame; the stays
            // below run from that peak to the top edge of the girders.
            crane.Bar(Surface.Painted, new(10f, Girder, z), new(9f, 25f, 0f), 0.4f, red);
            crane.Bar(Surface.Painted, new(9f, 25f, 0f), new(28f, Girder + 2.2f, z), 0.14f, dark);
            crane.Bar(Surface.Painted, new(9f, 25f, 0f), new(-13f, Girder + 2.2f, z), 0.14f, dark);
        }

        crane.Box(Surface.Iron, (-14.5f, -8f), (Girder + 0.2f, Girder + 3.8f), (-3.3f, 3.3f), paints[4]);
        crane.Box(Surface.Plate, (1.5f, 7.5f), (Girder - 0.5f, Girder + 0.3f), (-3.2f, 3.2f), dark * 1.5f);
        crane.Box(Surface.Plate, (-2.6f, 0.2f), (Girder - 3f, Girder - 0.2f), (-3.4f, -0.8f), paints[4]);
        // The half turn reverses x, so the window's 0 to 2.4 covers -2.4 to 0 on the crane, inside
        // the cab's -2.6 to 0.2.
        Site front = crane.Within(0f, 0f, -3.4f, 180f);
        front.Window((0f, 2.4f), (Girder - 2f, Girder - 0.7f), 0f, new(0.8f, 0.62f, 0.32f), dark);
        front.Sign("PRISON ROCK", new(0f, Girder + 1.1f, 0f), 1.5f, new SKColor(30, 58, 80));
        Site load = crane.Within(4.5f, 7.4f, 0f, 70f);
        AddFreight(load, paints[1]);
        foreach (float end in (ReadOnlySpan<float>)[-2.8f, 2.8f])
        {
            // The lower end is taken through the load's own site, so the ropes follow the
            // container's 70 degree turn. They start at its top, 2.6 up, and draw in from 2.8 to
            // 1.4 either side of the trolley's middle.
            crane.Kit.Painted.AddBar(load.At(0f, 2.6f, end), crane.At(4.5f + end * 0.5f, Girder, 0f), 0.07f, dark);
        }
    }

    private static void AddCargo(Site yard)
    {
        (float X, float Z, float Yaw, int High)[] stacks =
        [
            (17.6f, 17f, 4f, 2),
            (17.4f, 24f, 0f, 1),
            (9.4f, 26f, 82f, 1),
            (16.6f, 11f, 84f, 1),
            (-6.6f, 28.5f, 3f, 2),
            (16.6f, -25f, 20f, 2),
            (8f, -31f, 95f, 3),
            (1f, -32f, 88f, 2),
            (15f, -32f, 80f, 1),
            (-6f, -33f, 92f, 1),
        ];
        foreach ((int index, (float x, float z, float yaw, int high)) in stacks.Index())
        {
            for (int level = 0; level < high; level++)
            {
                // Each level rises by a container's height, 2.6, and turns 3 degrees more. Stack 6
                // at level 2 gives (12 + 6) % 5 = 3. With five paints, neighbouring levels always
                // differ; with three, a whole stack would be one colour.
                AddFreight(yard.Within(x, level * 2.6f, z, yaw + level * 3f), paints[(index * 2 + level * 3) % paints.Length]);
            }
        }

        yard.Add(HarbourProps.Forklift, -9.6f, 0f, 9.6f, 120f);
        yard.Add(HarbourProps.CableDrum, 6.6f, 0f, 7.4f, 30f);
        yard.Add(HarbourProps.Buoy, -0.6f, 0f, -22.4f, 20f);
        yard.Add(HarbourProps.CableDrum, 18f, 0f, -15f, 80f);
        yard.Add(StreetProps.Sandbags, 3.2f, 0f, 2.8f, 335f);
        yard.Add(StreetProps.Barrel, -9.2f, 0f, 25f);
        yard.Add(StreetProps.RoadBlock, -3.6f, 0f, 3.6f, 205f);
        yard.Add(HarbourProps.Forklift, 4.6f, 0f, -24.6f, 60f);
        foreach (
            (float x, float z, float yaw) in (ReadOnlySpan<(float, float, float)>)
                [(-4.6f, 8f, 20f), (3.6f, 5.6f, 70f), (4.4f, -12f, 10f), (7.5f, -3.4f, 50f), (9f, -15.6f, 80f)]
        )
        {
            AddPallet(yard.Within(x, 0f, z, yaw));
        }

        yard.Add(StreetProps.CoveredBody, 5.2f, 0f, 0.4f, 20f);
        yard.Add(StreetProps.LampPost, -9.2f, 0f, 23f, 90f);
        yard.Add(StreetProps.LampPost, 19.4f, 0f, 2f, 270f);
        Crates.AddStack(yard.Kit, new Vector3(-18.5f, 0f, 17.6f), 180f, 3);
        Crates.AddStack(yard.Kit, new Vector3(3.4f, 0f, 41.5f), 170f, 8);
    }

    private static void AddPallet(Site at)
    {
        for (int i = -1; i <= 1; i++)
        {
            at.Box(Surface.Painted, (i * 0.5f - 0.05f, i * 0.5f + 0.05f), (0f, 0.1f), (-0.5f, 0.5f), sandstone * 0.5f);
        }

        // Five boards, starting at -0.5, -0.28, -0.06, 0.16 and 0.38, each 0.13 wide with a 0.09
        // gap, resting on the runners' tops at 0.1.
        for (float z = -0.5f; z < 0.45f; z += 0.22f)
        {
            at.Box(Surface.Timber, (-0.6f, 0.6f), (0.1f, 0.13f), (z, z + 0.13f), sandstone);
        }

        at.Lying((-0.6f, 0.6f), (0f, 0.13f), (-0.5f, 0.5f));
    }

    /// <summary>A twenty-foot container, its doors towards -z.</summary>
    private static void AddFreight(Site at, Vector3 paint)
    {
        // Half width, full height and half length. The origin is at the middle of the floor, so a
        // container is placed by its underside.
        const float X = 1.22f,
            Y = 2.6f,
            Z = 3.03f;
        // Set in from the frame, so the posts and rails stand proud of the walls.
        at.Block(Surface.Iron, (-X + 0.05f, X - 0.05f), (0.18f, Y - 0.18f), (-Z + 0.05f, Z - 0.05f), paint, SolidKind.Iron);
        foreach (float side in (ReadOnlySpan<float>)[-1f, 1f])
        {
            foreach (float end in (ReadOnlySpan<float>)[-1f, 1f])
            {
                // Here end picks the bottom or top rail, 0.08 or 2.52; the other bars use it for
                // front or back and for the spacing of the door rods. The four passes thus give
                // all twelve edges.
                float y = Y / 2f + end * (Y / 2f - 0.08f);
                at.Bar(Surface.Painted, new(side * (X - 0.07f), 0f, end * (Z - 0.07f)), new(side * (X - 0.07f), Y, end * (Z - 0.07f)), 0.17f, paint * 0.8f);
                at.Bar(Surface.Painted, new(side * (X - 0.07f), y, -Z), new(side * (X - 0.07f), y, Z), 0.2f, paint * 0.8f);
                at.Bar(Surface.Painted, new(-X, y, side * (Z - 0.07f)), new(X, y, side * (Z - 0.07f)), 0.2f, paint * 0.8f);
                // The rods stand 0.27 and 0.83 from the middle on either side, four in all.
                at.Bar(
                    Surface.Painted,
                    new(side * (0.55f + end * 0.28f), 0.1f, -Z),
                    new(side * (0.55f + end * 0.28f), Y - 0.1f, -Z),
                    0.045f,
                    new Vector3(0.75f)
                );
            }

            // The wall lies 0.05 inside the frame, so a depth of -0.04 leaves the panel just 0.01
            // in front of it.
            at.Within(side * X, 0f, 0f, side * 90f).Panel(Surface.Iron, 0.8f, 2.5f, 1.7f, 2.2f, -0.04f, new Vector3(1f));
        }
    }

    private static void AddSea(Site yard)
    {
        PlaceKit kit = yard.Kit;
        kit[Surface.Water].AddFace(new Vector3(-200f, Sea, -200f), Vector3.UnitX * 480f, Vector3.UnitZ * 500f, new Vector3(0.30f, 0.62f, 0.76f));
        // The test accepts whatever it is given, so the water level is not limited to an area.
        kit.Water = (Sea, static _ => true);
        Site ship = yard.Within(East + 6.6f, Sea, -3f);
        ship.Add(HarbourProps.Freighter, 0f, 0f, 0f);
        ship.Within(-5.62f, 5.3f, 9f, 270f).Sign("MARY ELLEN", Vector3.Zero, 0.8f, new SKColor(26, 40, 58));
        AddFreight(ship.Within(-2f, 6.4f, 2f), paints[0]);
        AddFreight(ship.Within(-2f, 6.4f, 9f), paints[3]);
        // Sits at 6.4 + 2.6 = 9 and spans z from about 1 to 7, so it bridges the gap between the
        // two containers below.
        AddFreight(ship.Within(-1.8f, 9f, 4f, 2f), paints[2]);
        // The quay ends, 24, -31 and 13, are positions from AddQuay's bollard loop; a change to
        // its start or step would leave the ropes tied to nothing.
        foreach ((float deck, float quay) in (ReadOnlySpan<(float, float)>)[(14f, 24f), (-22f, -31f), (9f, 13f)])
        {
            yard.Bar(Surface.Painted, new(East + 1.6f, 4f, deck), new(East - 0.9f, 0.45f, quay), 0.08f, new Vector3(0.7f, 0.62f, 0.46f));
        }

        // The gangway, along the ship's side.
        Vector3 foot = new(East - 0.4f, 0.1f, -4f),
            head = new(East + 0.4f, 4.1f, -13f);
        kit.Timber.AddBar(foot, head, 1.1f, sandstone, 0.14f);
        // Shifted by 0.5 towards the yard, so the rail follows the open edge of the 1.1-wide
        // plank.
        Railing.Build(kit, foot - Vector3.UnitX * 0.5f, head - Vector3.UnitX * 0.5f, paints[4], isSolid: false);

        yard.Add(HarbourProps.Lighthouse, -1f, Sea + 2.6f, 92f);
        kit.AddLight(new Vector3(-1f, 20f, 90f), new Vector3(7f, 6f, 4f), 12f);
        kit.Beams.Add(new Beam(new Vector3(-1f, 20f, 92f), new Vector3(-50f, 23f, 80f), 1f, 9f, new Vector3(1f, 0.92f, 0.7f)));
        // Its top, Sea + 2.6, is the height at which the lighthouse stands.
        yard.Box(Surface.Stone, (-6f, 60f), (Sea, Sea + 2.6f), (88f, 96f), sandstone * 0.7f);
        yard.Add(Ships.Schooner, 15f, Sea, 80f, 70f);
        yard.Add(Ships.Boat, -2f, Sea + 0.2f, 62f, 110f);
        kit.Motes.Add(
            new Motes(new Vector3(22f, 1f, 14f), new Vector3(40f, 4f, 6f), new Vector3(-3.4f, 0.3f, -1f), new Color(1f, 0.92f, 0.82f, 0.55f), 0.04f, 120)
        );
        kit.Mists.Add((new Vector3(0f, 0f, 54f), 14f));
    }
}
