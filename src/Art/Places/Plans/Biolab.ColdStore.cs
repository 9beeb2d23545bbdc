/*
 * Builds the cold store and the lift that opens into it. AddColdStore raises the walls, then
 * places doors, pipes, props and lights in the room's own coordinates, and has AddDrawers line two
 * of the walls. AddLift builds the car separately; both read the field lift, so the hole in the
 * wall and the car behind it stay together when it moves.
 */
using System.Numerics;
using SableFen.Engine;
using SkiaSharp;

namespace SableFen.Art.Places;

public sealed partial class Biolab
{
    private static void AddColdStore(PlaceKit kit, Pit[] hatches)
    {
        var room = new Site(kit, new(31f, 0f, 38f), 270f);
        Vector3 frost = new(0.76f, 0.86f, 0.98f),
            cold = new(1.2f, 2.1f, 3.8f);
        // The corners below leave the outline open at x = 16, between z = 35 and 41. There the
        // culture room's 6 m doorway, centred on z = 38, leads in.
        var walls = new Enclosure(Surface.Plate, frost, Low)
        {
            PlinthSurface = Surface.Iron,
            PlinthTint = new Vector3(0.34f, 0.48f, 0.72f),
            Doorways = [blood, morgue, new Doorway(lift.X, lift.Z, lift.Facing) { Width = LiftCar.Width, Height = LiftCar.Height }],
        };
        (Site Wall, float Half)[] sides = walls.Build(
            kit,
            new(16f, 41f),
            new(22f, 41f),
            new(22f, 48f),
            new(40f, 48f),
            new(40f, 28f),
            new(22f, 28f),
            new(22f, 35f),
            new(16f, 35f)
        );
        kit.Concrete.AddFloor(new Vector2(16f, 28f), new Vector2(40f, 48f), 0f, new Vector3(0.62f, 0.70f, 0.80f), hatches);
        AddCeiling(kit, new Vector2(16f, 28f), new Vector2(44f, 48f), frost * 0.8f);
        blood.Build(kit, Surface.Tiles, frost, new Vector3(4.4f, 0.7f, 0.5f)).Sign("BLOOD BANK", new(0f, 3.15f, 0.04f), 0.5f, new SKColor(110, 30, 26));
        morgue.Build(kit, Surface.Tiles, frost, cold).Sign("MORTUARY", new(0f, 3.15f, 0.04f), 0.5f, new SKColor(30, 44, 80));
        room.Within(0f, 0f, 9f, 180f).Neon("DEEP COLD -80", new(0f, 3.4f, 0f), 0.6f, new SKColor(110, 190, 255));

        // The fixed seed gives the same room at every build. Drawers and icicles draw from it in
        // turn, so one more draw, or another order, changes all that follows.
        var random = new Random(9);
        // The two long walls, at z = 48 and z = 28. These numbers follow the order of the corners
        // above, so a corner put in before them shifts the drawers to other walls.
        foreach (int side in (ReadOnlySpan<int>)[2, 4])
        {
            AddPipes(sides[side].Wall, sides[side].Half, 3.3f);
            AddDrawers(sides[side].Wall, random);
        }

        foreach (float side in (ReadOnlySpan<float>)[-1f, 1f])
        {
            room.Add(LabProps.Dewar, side * 4.2f, 0f, 8.2f, side * 60f);
            room.Add(LabProps.Dewar, side * 8.4f, 0f, 7.6f, 200f);
            room.Add(side < 0f ? WardProps.SleptBed : WardProps.Bed, side * 5.6f, 0f, -5.2f, side * 24f);
            for (int i = 0; i < 3; i++)
            {
                // Of the six lamps just one fails, the middle one on the negative side.
                AddStripLight(room.Within(side * (3f + i % 2 * 3.6f), 0f, -5f + i * 5.6f), cold, fails: i == 1 && side < 0f);
            }

            kit.Mists.Add((room.At(side * 4f, 0.3f, 4f), 6f));
        }

        // Icicles, where the pipes in the ceiling sweat.
        for (int i = 0; i < 150; i++)
        {
            // Next gives -1 to 2, so the icicles hang in four rows, at x = -7.5, -2.5, 2.5 and
            // 7.5. Each is a single triangle, 0.15 to 0.65 m long.
            Vector3 root = room.At(random.Next(-1, 3) * 5f - 2.5f, Low - 0.15f, random.NextSingle() * 16f - 7f),
                across = Vector3.UnitZ * 0.05f;
            kit[Surface.LitGlass].AddTriangle(root + across, root - across, root - Vector3.UnitY * (0.15f + random.NextSingle() * 0.5f), frost * 0.6f);
        }

        AddStripLight(room.Within(0f, 0f, 12f), cold * 0.6f);
        room.Add(StreetProps.CoveredBody, 6.4f, 0f, -3.2f, 70f);
        for (int i = 0; i < 6; i++)
        {
            // The square bends the trail: from x = 38, z = 37.4 it runs to x = 25, z = 42.4.
            kit.AddBloodStain(38f - i * 2.6f, 37.4f + i * i * 0.2f, 1.3f);
        }

        kit.Motes.Add(
            new Motes(room.At(0f, Low, -1f), new Vector3(14f, 14f, 0.1f), new Vector3(0.04f, -0.5f, 0f), new Color(0.8f, 0.9f, 1f, 0.7f), 0.035f, 180)
            {
                Seconds = 8f,
            }
        );
    }

    /// <summary>The mortuary's wall of drawers. Some are open from inside.</summary>
    private static void AddDrawers(Site wall, Random random)
    {
        wall.Block(Surface.Painted, (-8.2f, 8.2f), (0f, 2.9f), (0f, 0.4f), steel * 0.8f, SolidKind.Iron);
        // 16 columns by 3 rows, at heights 0.25, 1.11 and 1.97. Each of the 48 drawers takes one
        // draw, whether it opens or not.
        for (float x = -8f; x < 7.5f; x += 1f)
        {
            for (float y = 0.25f; y < 2.5f; y += 0.86f)
            {
                bool isOpen = random.Next(6) == 0;
                wall.Panel(Surface.Painted, x + 0.06f, x + 0.94f, y, y + 0.74f, 0.41f, isOpen ? new Vector3(0.08f) : new Vector3(0.84f, 0.90f, 0.96f));
                // One box serves for two things: on a closed drawer a handle 7 cm deep, on an open
                // one a tray that sticks out 0.8 m.
                wall.Box(
                    Surface.Painted,
                    (x + (isOpen ? 0.14f : 0.3f), x + (isOpen ? 0.86f : 0.7f)),
                    (y + 0.12f, y + 0.18f),
                    (0.4f, isOpen ? 1.2f : 0.47f),
                    isOpen ? new Vector3(0.8f) : steel * 0.6f
                );
            }
        }
    }

    private static void AddLift(PlaceKit kit)
    {
        const float Half = LiftCar.Width / 2f;
        var car = new Site(kit, new(lift.X, 0f, lift.Z), lift.Facing);
        kit.Lift = lift;
        // The floor's top lies 5 mm above zero, so that it does not share a plane with the floor
        // of the room.
        car.Box(Surface.Plate, (-Half, Half), (-0.1f, 0.005f), (-LiftCar.Depth, 0f), steel);
        car.Block(Surface.Plate, (-Half, Half), (0f, Low), (-LiftCar.Depth - 0.2f, -LiftCar.Depth), steel, SolidKind.Iron);
        foreach (float side in (ReadOnlySpan<float>)[-1f, 1f])
        {
            car.Block(Surface.Plate, (side * Half, side * (Half + 0.2f)), (0f, Low), (-LiftCar.Depth, -0.15f), steel * 1.3f, SolidKind.Iron);
            car.Bar(
                Surface.Painted,
                new(side * (Half - 0.1f), 1.05f, -LiftCar.Depth),
                new(side * (Half - 0.1f), 1.05f, -0.3f),
                0.05f,
                new Vector3(0.8f, 0.66f, 0.2f)
            );
        }

        Site buttons = car.Within(Half, 0f, -0.55f, 270f);
        buttons.Box(Surface.Painted, (-0.14f, 0.14f), (1.25f, 1.95f), (0f, 0.04f), new Vector3(0.2f));
        for (int i = 0; i < 4; i++)
        {
            // The lowest button glows. All lie 5 mm before their plate, or the two faces would
            // flicker.
            buttons.Panel(i == 0 ? Surface.Glow : Surface.Painted, -0.04f, 0.04f, 1.33f + i * 0.15f, 1.41f + i * 0.15f, 0.045f, new Vector3(0.9f, 0.5f, 0.2f));
        }

        AddStripLight(car.Within(0f, 0f, -1.6f), amber * 0.7f);
    }
}
