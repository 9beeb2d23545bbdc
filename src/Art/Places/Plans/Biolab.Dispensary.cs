/*
 * Builds the first room of the biolab and the cabinets that line its walls. AddDispensary takes
 * the pits that Populate has already made, raises walls around eight corners, lays floor and
 * ceiling, then places the rest from the wall sites it got back or from a site at the map's
 * origin. AddShelves works in the frame of the wall it is handed. One random generator with a
 * fixed seed passes through the cabinets in turn, so the order of those calls decides which
 * bottles stand where.
 */
using System.Numerics;
using SableFen.Engine;
using SkiaSharp;

namespace SableFen.Art.Places;

public sealed partial class Biolab
{
    private static readonly Vector3 amber = new(4.6f, 3.0f, 1.35f);
    private static readonly Vector3[] bottles =
    [
        new(0.55f, 0.30f, 0.10f),
        new(0.86f, 0.84f, 0.76f),
        new(0.20f, 0.44f, 0.26f),
        new(0.20f, 0.30f, 0.66f),
        new(0.70f, 0.20f, 0.16f),
    ];

    private static void AddDispensary(PlaceKit kit, Pit[] hatches)
    {
        var room = new Site(kit);
        Vector3 tile = new(0.90f, 0.86f, 0.74f);
        // The two doorways named here are also built as gates below and read by Dispensary(post)
        // for its lanes, so moving one field moves opening, gate and lane together.
        var walls = new Enclosure(Surface.Tiles, tile, Low)
        {
            PlinthSurface = Surface.Tiles,
            PlinthTint = new Vector3(0.56f, 0.26f, 0.20f),
            PlinthHeight = 1.2f,
            Doorways = [wards, stores],
        };
        (Site Wall, float Half)[] sides = walls.Build(
            kit,
            new(4f, 22f),
            new(4f, 17f),
            new(13f, 17f),
            new(13f, -3f),
            new(-13f, -3f),
            new(-13f, 17f),
            new(-4f, 17f),
            new(-4f, 22f)
        );
        // One rectangle out to z 22, though the room narrows to x -4..4 beyond z 17; the surplus
        // lies behind the walls beside the neck.
        kit[Surface.WardFloor].AddFloor(new Vector2(-13f, -3f), new Vector2(13f, 22f), 0f, new Vector3(0.66f, 0.60f, 0.52f), hatches);
        AddCeiling(kit, new Vector2(-13f, -3f), new Vector2(13f, 22f), new Vector3(0.70f, 0.66f, 0.58f));

        var random = new Random(5);
        // Walls are picked by their index in the returned array, so adding or reordering corners
        // above puts pipes and cabinets elsewhere.
        foreach (int side in (ReadOnlySpan<int>)[2, 4])
        {
            AddPipes(sides[side].Wall, sides[side].Half, 3.3f);
            // Six cabinets, at -7.6, -4.6, -1.6, 1.4, 4.4 and 7.4. Each is 2.7 wide, so a step of
            // 3 leaves 0.3 between them.
            for (float x = -7.6f; x < 9f; x += 3f)
            {
                AddShelves(sides[side].Wall.Within(x, 0f, 0f), random);
            }
        }

        wards.Build(kit, Surface.Tiles, tile, new Vector3(4.4f, 0.7f, 0.5f)).Sign("WARDS", new(0f, 3.15f, 0.04f), 0.55f, new SKColor(110, 30, 26));
        stores.Build(kit, Surface.Tiles, tile, amber).Sign("STORES", new(0f, 3.15f, 0.04f), 0.55f, new SKColor(30, 58, 60));
        // Turned half round to face back into the room, so its x runs against the room's x.
        Site passage = room.Within(0f, 0f, 17f, 180f);
        passage.Box(Surface.Plate, (-4.4f, 4.4f), (3.25f, Low), (-0.3f, 0.12f), steel);
        passage.Stripes(-4.4f, 4.4f, 3.25f, 3.38f, 0.13f);
        passage.Neon("CULTURE ROOM", new(0f, 3.64f, 0.15f), 0.48f, new SKColor(120, 255, 90));
        foreach (float side in (ReadOnlySpan<float>)[-1f, 1f])
        {
            AddShelves(passage.Within(side * 6f, 0f, 0f), random);
            room.Add(LabProps.Bench, side * 3.9f, 0f, 3.3f, 180f + side * 30f);
            room.Add(LabProps.Bench, side * 10.6f, 0f, 6f, side * -90f);
            room.Block(Surface.Tiles, (side * 8.2f, side * 8.9f), (0f, Low), (4.2f, 4.9f), tile);
            // The centre line lies 0.03 under the floor, so only the top of the pipe shows.
            room.Bar(
                Surface.Painted,
                new(side * 1.2f, -0.03f, -3f),
                new(side * 1.2f, -0.03f, 22f),
                0.085f,
                side < 0f ? new Vector3(0.85f, 0.68f, 0.16f) : new Vector3(0.26f, 0.66f, 0.30f)
            );
            room.Box(Surface.Iron, (side * 6.2f, side * 7.1f), (3.35f, Low), (-3f, 17f), new Vector3(0.72f));
            for (int i = 0; i < 3; i++)
            {
                // Lamps stand at z 3.6, 8.8 and 14, the middle one further out, which keeps them
                // clear of the duct at x 6.2 to 7.1. Only the one at (4, 14) fails.
                AddStripLight(room.Within(side * (i == 1 ? 9.4f : 4f), 0f, 3.6f + i * 5.2f), amber, fails: i == 2 && side > 0f);
            }

            AddStripLight(room.Within(side * 9.5f, 0f, 15.4f), amber * 0.7f);
        }

        room.Add(LabProps.Bench, 7.6f, 0f, 9f, 40f);
        room.Add(WardProps.SleptBed, -6.6f, 0f, 8.6f, 50f);
        room.Add(WardProps.Wheelchair, -2.4f, 0f, 7.4f, 150f);
        room.Add(WardProps.Drip, -6.4f, 0f, 7.4f);
        room.Add(StreetProps.CoveredBody, 4f, 0f, 5.6f, 40f);
        Litter.Scatter(kit, new Vector2(-11f, 2f), new Vector2(11f, 21f), 110);
        for (int i = 0; i < 8; i++)
        {
            // A winding trail from the wheelchair into the neck: i = 0 gives (-2.4, 6) and i = 7
            // about (-0.1, 20.7), while the sizes repeat 0.8, 1.15, 1.5.
            kit.AddBloodStain(-2.4f + MathF.Sin(i * 1.3f) * 0.7f + i * 0.3f, 6f + i * 2.1f, 0.8f + i % 3 * 0.35f);
        }
    }

    /// <summary>An apothecary's cabinet against a wall: drawers below, bottles above, and gaps where somebody helped himself.</summary>
    private static void AddShelves(Site wall, Random random)
    {
        Vector3 wood = new(0.56f, 0.38f, 0.25f);
        wall.Block(Surface.Timber, (-1.35f, 1.35f), (0f, 0.9f), (0f, 0.6f), wood);
        wall.Panel(Surface.Timber, -1.35f, 1.35f, 0.9f, 2.9f, 0.07f, wood * 0.7f);
        foreach (float x in (ReadOnlySpan<float>)[-1.35f, 1.29f])
        {
            wall.Box(Surface.Painted, (x, x + 0.06f), (0.9f, 2.9f), (0f, 0.42f), wood);
        }

        for (int row = 0; row < 4; row++)
        {
            // Rows start at 0.9, 1.4, 1.9 and 2.4. Each board's top is the next row's floor, and
            // the last ends at 2.9 with the back panel.
            float y = 0.9f + row * 0.5f;
            wall.Box(Surface.Painted, (-1.35f, 1.35f), (y + 0.46f, y + 0.5f), (0f, 0.42f), wood);
            for (float x = -1.2f; x < 1.15f; x += 0.26f)
            {
                // At most 0.32 high, and 0.39 with the stopper, which fits under the board at
                // 0.46. Height and colour are drawn even for a gap, and the glass only for a
                // bottle, so a changed draw shifts all that follow.
                float high = 0.16f + random.NextSingle() * 0.16f;
                Vector3 colour = bottles[random.Next(bottles.Length)];
                if (random.Next(4) > 0)
                {
                    Surface glass = random.Next(7) == 0 ? Surface.LitGlass : Surface.Painted;
                    wall.Kit[glass].AddTrim(wall.At(x, y + high / 2f, 0.28f), new Vector3(0.14f, high, 0.14f), colour, Angles.ToRotation(0f, wall.Yaw + 180f));
                    wall.Panel(Surface.Painted, x - 0.03f, x + 0.03f, y + high, y + high + 0.07f, 0.28f, colour * 0.7f);
                    // The bottle's front is at 0.28 + 0.07 = 0.35; the label sits 0.005 before it
                    // so that the two don't flicker.
                    wall.Panel(Surface.Painted, x - 0.05f, x + 0.05f, y + 0.04f, y + 0.11f, 0.355f, new Vector3(0.95f, 0.92f, 0.80f));
                }
            }
        }
    }
}
