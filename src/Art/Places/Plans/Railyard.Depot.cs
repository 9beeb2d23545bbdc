/*
 * Places the roundhouse and the dock in the local frame of the Site that Populate hands over, so
 * offsets are metres from that origin and turn with its yaw. The hole in the snow and the ground
 * colliders around the pit come from AddGround, which shares pit, PitRadius and PitWater with the
 * turntable. Points that go straight to the kit pass through site.At first, because the kit works
 * in yard coordinates.
 */
using System.Numerics;
using SkiaSharp;

namespace SableFen.Art.Places;

/// <summary>The turntable with its roundhouse, and the loading dock.</summary>
public sealed partial class Railyard
{
    /// <summary>The origin is the middle of the pit; the bridge lies along z.</summary>
    private static void AddTurntable(Site site)
    {
        // The slabs stand 12.86 degrees apart. At the outer radius of 7.1 neighbours meet when
        // they are 2 * 7.1 * tan(6.43) = 1.6 wide, which is the width given, so they overlap
        // further in. Tops and tints alternate for that reason, and Sides must stay even for the
        // alternation to close.
        const int Sides = 28;
        for (int i = 0; i < Sides; i++)
        {
            // The slabs go down to -1.4, the floor that AddGround gives the pit, and hide the
            // break in the terrain at radius 5.7.
            site.Within(0f, 0f, 0f, i * 360f / Sides)
                .Box(Surface.Concrete, (-0.8f, 0.8f), (-1.4f, 0.03f + i % 2 * 0.01f), (PitRadius - 0.5f, PitRadius + 1.1f), new Vector3(0.72f - i % 2 * 0.1f));
        }

        // A square will do for the round pit: its corners reach past the rim, but at -0.3 they lie
        // under the ground.
        site.Face(
            Surface.Water,
            new(-PitRadius, PitWater, -PitRadius),
            Vector3.UnitX * (PitRadius * 2f),
            Vector3.UnitZ * (PitRadius * 2f),
            new(0.10f, 0.12f, 0.14f)
        );
        // The deck is solid ground of its own, because AddGround leaves the pit without any.
        site.Block(Surface.Timber, (-1.6f, 1.6f), (-0.5f, 0.02f), (-PitRadius - 0.5f, PitRadius + 0.5f), new(0.7f), SolidKind.Ground);
        // The rails lie on the deck's top at 0.02 and end 7 from the middle, where the approach
        // track stops and the stall roads begin.
        Track.Build(site.Within(0f, 0.02f, 0f), -PitRadius - 1f, PitRadius + 1f);
        site.Box(Surface.Timber, (-2f, 2f), (-0.3f, -0.02f), (-5.5f, 5.5f), new(0.6f));
        foreach (float x in (ReadOnlySpan<float>)[-1.9f, 1.9f])
        {
            site.Lattice(new(x, 0f, -5.4f), new(x, 0f, 5.4f), Vector3.UnitY * 0.6f, new(0.60f, 0.24f, 0.16f));
        }

        Track.Build(site, -21f, -PitRadius - 1f, SnowAt);
        // Seven roads fan out from -51 to 51 degrees. At radius 21 they are 2 * 21 * tan(8.5) =
        // 6.28 apart, so stall fronts 6.3 wide just close up. The angle, that radius and the width
        // in AddStall go together.
        for (int stall = -3; stall <= 3; stall++)
        {
            Site road = site.Within(0f, 0f, 0f, stall * 17f);
            // A remainder keeps its sign, so odd roads shift by -0.004 or 0.004 and even ones by
            // 0. Neighbours thus differ in height where they crowd together near the pit.
            Track.Build(road.Within(0f, stall % 2 * 0.004f, 0f), PitRadius + 1f, 29f);
            AddStall(road.Within(0f, 0f, 21f), isOpen: stall is -2 or 0 or 1);
        }

        // 34 degrees is the road of stall 2 and -34 that of stall -2, so both vehicles stand on
        // rails.
        site.Within(0f, 0f, 0f, 34f).Add(RollingStock.Engine, 0f, 0f, 15.6f, 180f);
        site.Within(0f, 0f, 0f, -34f).Add(RollingStock.CoalWagon, 0f, 0f, 17f);
        site.Sign(Signs.Painted("RUNNING SHED", new SKColor(226, 216, 190), new SKColor(70, 26, 22)), 0f, 6.9f, 20.85f, 0.75f, 0.3f);
        for (int course = 0; course < 6; course++)
        {
            float half = 1.3f - course * 0.1f;
            site.Box(Surface.Brick, (-12f - half, -12f + half), (course * 4f, course * 4f + 4f), (29f - half, 29f + half), sooty * 0.8f);
        }

        site.Add(StreetProps.Barrel, 6.4f, 0f, -10.4f);
        site.Kit.Fires.Add(site.At(6.4f, 0.82f, -10.4f));
        site.Kit.Mists.Add((site.At(0f, 0.3f, 2f), 6f));
    }

    private static void AddStall(Site stall, bool isOpen)
    {
        Vaulting.AddArch(stall, 6.3f, 7.8f, 2.2f, 3.6f, sooty, new(0.62f), Surface.Brick);
        AddGable(stall, 3.2f, 7.8f, 1.6f, 9f, Surface.Brick, sooty);
        // At the back, radius 30, the fan has opened to 8.97 a stall, so this wall is wider than
        // the front and laps its neighbours.
        stall.Block(Surface.Brick, (-4.6f, 4.6f), (0f, 7.8f), (9f, 9.3f), sooty);
        stall.Box(Surface.Brick, (-3.3f, -3.1f), (0f, 7.8f), (0.6f, 9f), sooty);
        stall.Box(Surface.Brick, (3.1f, 3.3f), (0f, 7.8f), (0.6f, 9f), sooty);
        // An open stall gets a lamp inside and returns before the doors and their braces are
        // built.
        if (isOpen)
        {
            stall.Lamp(0f, 4.4f, 3.5f, new Vector3(12f, 4.4f, 1.2f), 3f);
            return;
        }

        stall.Block(Surface.Timber, (-2.2f, 2.2f), (0f, 5.9f), (0.35f, 0.5f), new(0.36f, 0.50f, 0.46f));
        stall.Bar(Surface.Painted, new(-2.1f, 0.3f, 0.3f), new(0f, 3.5f, 0.3f), 0.12f, steel);
        stall.Bar(Surface.Painted, new(2.1f, 0.3f, 0.3f), new(0f, 3.5f, 0.3f), 0.12f, steel);
    }

    /// <summary>The origin is on the ground under the post.</summary>
    private static void AddDock(Site site)
    {
        PlaceKit kit = site.Kit;
        float high = dock.Height;
        site.Block(Surface.Concrete, (-5f, 5f), (0f, high), (-3f, 3f), new(0.7f), SolidKind.Ground);
        // The second ramp is the first turned half round, so both fall away from the slab along
        // their own z.
        foreach (Site ramp in (ReadOnlySpan<Site>)[site.Within(0f, 0f, 3f), site.Within(0f, 0f, -3f, 180f)])
        {
            kit.AddSlope(ramp.At(0f, high, 0f), ramp.At(0f, 0f, 4f), 6f);
            // The bar is 0.2 thick and laid 0.1 low, which brings its top to about the slope given
            // to AddSlope.
            ramp.Bar(Surface.Timber, new(0f, high - 0.1f, 0f), new(0f, -0.1f, 4f), 6f, new(0.8f), 0.2f);
        }

        Crates.AddStack(kit, site.At(-7.6f, 0f, 5f), 60f, 5);
        Crates.AddStack(kit, site.At(7f, 0f, 26f), 10f, 8);
        Crates.Add(kit, site.At(4.2f, high + 0.4f, 2.2f), 0.8f, 20f, new Random(1));

        // The dock's own siding crosses the yard, with the load that was being brought in.
        Track.Build(site.Within(0f, 0f, 10.5f, 90f), -13f, 13f, SnowAt);
        site.Add(StreetProps.Barrel, -1.9f, 0f, 13.2f);
        kit.Fires.Add(site.At(-1.9f, 0.82f, 13.2f));
        kit.AddLight(site.At(-1.9f, 1.3f, 13.2f), new Vector3(5f, 2f, 0.5f), 0f);
        site.Add(StreetProps.CoveredBody, 3.9f, 0f, 8.2f, 70f);
        site.Add(HarbourProps.Forklift, 9.6f, 0f, 7.6f, -30f);
        site.Add(HarbourProps.CableDrum, -9.4f, 0f, 8.2f, 40f);
        for (int i = 0; i < 5; i++)
        {
            Vector3 drag = site.At(-3.6f + i * 0.5f, 0f, 7.6f + i * 1.7f);
            kit.AddBloodStain(drag.X, drag.Z, 1.2f - i * 0.12f);
        }

        // A portal crane, with a case still on its hook.
        foreach (float x in (ReadOnlySpan<float>)[-9.6f, 9.6f])
        {
            site.Lattice(new(x, 0f, 22f), new(x, 9f, 22f), Vector3.UnitX * 0.8f, new(0.74f, 0.56f, 0.16f));
            site.Collider((x, x + 0.8f), (0f, 9f), (21.9f, 22.1f), SolidKind.Iron);
        }

        site.Lattice(new(-11f, 9f, 22f), new(12f, 9f, 22f), Vector3.UnitY * 1.3f, new(0.74f, 0.56f, 0.16f));
        site.Box(Surface.Iron, (2f, 4f), (8.2f, 9f), (21.3f, 22.7f), steel * 2f);
        site.Bar(Surface.Painted, new(3f, 8.2f, 22f), new(3f, 6f, 22f), 0.04f, steel);
        // The case reaches 0.75 above its middle, to 6.05, and so meets the cable's end at 6.
        Crates.Add(kit, site.At(3f, 5.3f, 22f), 1.5f, 25f, new Random(2));
        site.Lamp(-2f, 8.6f, 21.6f, floodlight * 1.3f, 0.4f);
        Site siding = site.Within(0f, 0f, 35f, 90f);
        Track.Build(siding, -24f, 19f, SnowAt);
        siding.Add(RollingStock.Tanker, 0f, 0f, -9f);
        siding.Add(RollingStock.Vans[1], 0f, 0f, 8f);
        // A warehouse is 13 wide, so steps of 13 join the three into one row.
        for (int i = -1; i <= 1; i++)
        {
            AddWarehouse(site.Within(i * 13f, 0f, 40f), i + 1);
        }

        AddWarehouse(site.Within(-19f, 0f, 14f, -90f), 3);
        site.Lamp(0f, 6f, 39.4f, floodlight * 0.6f);
    }
}
