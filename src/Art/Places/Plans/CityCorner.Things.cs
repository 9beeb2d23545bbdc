/*
 * Sets out what stands in the lane and the market and what hangs on their walls: tram cars,
 * stacks, stalls, barricade, shelters, lamps and signs. Populate calls AddTram, AddStacks,
 * AddBarricade, AddOverhead and AddLights once each, and they put their things straight into the
 * kit. What belongs to a post is placed from that post's entries and moves along with it; the rest
 * has fixed coordinates. AddLights passes its neon to three helpers, and the two that add ironwork
 * get their glow from AddNeon.
 */
using System.Numerics;
using SableFen.Engine;
using SkiaSharp;

namespace SableFen.Art.Places;

public sealed partial class CityCorner
{
    /// <summary>Two cars, jack-knifed. Zombies still come out of them.</summary>
    private void AddTram(PlaceKit kit)
    {
        // Only the first two posts have a tram car at their window. The third has the ticket
        // house, and the fourth gets nothing here.
        foreach (Post post in Posts[..2])
        {
            float facing = post.Facing(post.Entries.Window);
            Quaternion rotation = Angles.ToRotation(0f, facing - 90f);
            Vector3 sill = post.SillOf(post.Entries.Window);
            // The offset is the point of the car that has to meet the sill, half a width along its
            // X and -0.56 along its Z. Turned like the car and taken off the sill, it gives the
            // car's origin. The roll is not counted in.
            kit.Add(Tram.Car, sill - Vector3.Transform(new Vector3(Tram.Width / 2f, 0f, -0.56f), rotation), facing - 90f, roll: 1.2f);
        }

        // Where the third post sees a window stands the ferry's ticket house.
        Post last = Posts[2];
        DomedKiosk.Build(kit, last.SillOf(last.Entries.Window), last.Facing(last.Entries.Window), "FERRY TICKETS", new(0.30f, 0.46f, 0.44f));
    }

    /// <summary>The bins of the fish market, and crates behind them.</summary>
    private void AddStacks(PlaceKit kit)
    {
        // Goes through Advance and not Posts, because the fourth post stands on the third one's
        // spot, which would be furnished twice.
        foreach (Post post in Advance)
        {
            Container.Build(kit, post.RimOf(post.Entries.Stack), post.Facing(post.Entries.Stack), Surface.Timber, new Vector3(0.46f, 0.50f, 0.46f));
            // The last argument is the post's Z cut to a whole number, so it stays the same from
            // run to run.
            Crates.AddStack(kit, post.Behind(post.Entries.Stack, 3.5f), post.Facing(post.Entries.Stack), (int)post.Z);
        }

        Stall.Build(kit, new Vector3(-11.6f, 0f, 47.6f), 150f, new Vector3(0.52f, 0.20f, 0.17f));
        Stall.Build(kit, new Vector3(6.2f, 0f, 42.6f), 205f, new Vector3(0.18f, 0.32f, 0.38f));
        Stall.Build(kit, new Vector3(12.2f, 0f, 36.6f), 262f, new Vector3(0.52f, 0.20f, 0.17f));
        Stall.Build(kit, new Vector3(-17.6f, 0f, 30.4f), 96f, new Vector3(0.50f, 0.38f, 0.15f));
    }

    private static void AddBarricade(PlaceKit kit)
    {
        // The blast stain further down has this car's X and Z; move the two together.
        kit.Add(StreetProps.Cars[3], new Vector3(-4.1f, 0f, 27.2f), 74f);
        kit.Add(StreetProps.Cars[1], new Vector3(5.7f, 0f, 20.5f), 205f);
        kit.Add(StreetProps.Cars[2], new Vector3(-8.2f, 0f, 43.2f), 60f);
        kit.Add(StreetProps.Cars[0], new Vector3(11.6f, 0f, 27f), 182f);
        kit.Add(StreetProps.RoadBlock, new Vector3(-4.05f, 0f, 4.4f), 82f);
        kit.Add(StreetProps.RoadBlock, new Vector3(4.05f, 0f, 4.8f), 276f);
        kit.Add(StreetProps.Sandbags, new Vector3(-3.2f, 0f, 1.9f), 25f);
        kit.Add(StreetProps.Sandbags, new Vector3(3.4f, 0f, 2.2f), 332f);
        kit.Add(StreetProps.Barrel, new Vector3(-5.3f, 0f, 10.2f), 40f);
        // A fire is not tied to its barrel. It repeats the barrel's X and Z, 0.82 above the
        // ground, so both must move together, and with this one the soot stain too.
        kit.Fires.Add(new Vector3(-5.3f, 0.82f, 10.2f));
        kit.Add(StreetProps.Barrel, new Vector3(8.8f, 0f, 36.2f), 10f);
        kit.Fires.Add(new Vector3(8.8f, 0.82f, 36.2f));
        kit.Add(StreetProps.Rubble[0], new Vector3(4.5f, 0f, 10.8f), 54f);
        kit.Add(StreetProps.Rubble[1], new Vector3(-4.5f, 0f, 11.5f), 146f);
        kit.Add(StreetProps.Rubble[1], new Vector3(12.4f, 0f, 21f), 20f);
        // 0.14 is the height of the pavement, which spans X 4.4 to 7.6 and ends at Z 8.6. Both
        // bodies lie on it.
        kit.Add(StreetProps.CoveredBody, new Vector3(6.6f, 0.14f, 3.2f), 14f);
        kit.Add(StreetProps.CoveredBody, new Vector3(6.9f, 0.14f, 5.3f), 6f);
        kit.AddStain(StainKind.Blast, -4.1f, 27.2f, 7f);
        kit.AddStain(StainKind.Soot, -5.3f, 10.2f, 1.8f);
        foreach (
            (float x, float z, float size) in ((float, float, float)[])
                [(1.4f, 6f, 1.2f), (-1.8f, 9.4f, 1.6f), (2.8f, 12f, 1.1f), (-3.4f, 17f, 1.8f), (3f, 18.6f, 1.4f), (-1f, 30f, 1.6f)]
        )
        {
            kit.AddBloodStain(x, z, size);
        }
    }

    /// <summary>A roof over each post: the ceiling that crawl routes end at.</summary>
    private void AddOverhead(PlaceKit kit)
    {
        foreach (Post post in Advance)
        {
            Shelter.Build(kit, post, CeilingHeight);
        }
    }

    private static void AddLights(PlaceKit kit)
    {
        // The first two lamps stand on the pavements, hence 0.14; the others stand on the market's
        // cobbles at 0.
        kit.Add(StreetProps.LampPost, new Vector3(-5f, 0.14f, 4.6f), 90f);
        kit.Add(StreetProps.DarkLampPost, new Vector3(5f, 0.14f, 3.6f), 270f);
        kit.Add(StreetProps.LampPost, new Vector3(12.2f, 0f, 19.4f), 270f);
        kit.Add(StreetProps.LampPost, new Vector3(-13.6f, 0f, 33f), 90f);
        kit.Add(StreetProps.LampPost, new Vector3(6f, 0f, 46f), 200f);
        AddHangingNeon(kit, ["OYSTERS"], new SKColor(255, 60, 70), new Vector3(-LaneSide, 4.2f, 8.45f));
        AddHangingNeon(kit, ["PILOT", "INN"], new SKColor(60, 190, 255), new Vector3(LaneSide, 4.6f, 8.45f));
        AddNeon(kit, "CHEMIST", new SKColor(70, 255, 140), new Vector3(13.9f, 3.85f, 28.5f), 200f, 0.5f);
        // The way to the wall has to fit the house fronts: -18.5 - 1.32 = -19.82 meets those at X
        // -19.8, and for the next sign 50.9 + 0.62 = 51.52 meets those at Z 51.5.
        AddNeonOnStays(kit, "HOTEL", new SKColor(255, 90, 170), new Vector3(-18.5f, 5.55f, 24.4f), 130f, 1.1f, wall: Vector3.UnitX * -1.32f);
        AddNeonOnStays(kit, "NETS", new SKColor(255, 170, 60), new Vector3(-8.4f, 4.4f, 50.9f), 180f, 0.9f, wall: Vector3.UnitZ * 0.62f);
        // Hangs 0.06 in front of the wall at -LaneSide. The X is written out, so it does not
        // follow a change of LaneSide.
        kit.Add(Signs.Notice("QUARANTINE", new SKColor(150, 30, 26)), new Vector3(-7.54f, 1.75f, 6.9f), 90f, 0.5f, 0.7f, askew: 2f);
        kit.Add(Signs.Notice("CURFEW", new SKColor(40, 50, 60)), new Vector3(-7.54f, 1.7f, 7.6f), 90f, 0.5f, 0.7f, askew: -3f);
        kit.Add(
            Signs.Painted("KEEP BEHIND THE LINE", new SKColor(30, 28, 26), new SKColor(196, 158, 50)),
            new Vector3(-7.52f, 2.55f, 7.3f),
            90f,
            2.0f,
            0.30f,
            askew: 3f
        );
    }

    /// <summary>Lines of neon on an iron bracket that reaches from a wall into the lane, clear of cornices and awnings.</summary>
    private static void AddHangingNeon(PlaceKit kit, string[] lines, SKColor color, Vector3 wall)
    {
        const float Height = 0.5f,
            Clearance = 0.6f;
        // Points from the wall to the middle of the lane: X -7.6 gives +X, 7.6 gives -X. An X of 0
        // would leave the bracket without a direction.
        Vector3 outwards = Vector3.UnitX * -MathF.Sign(wall.X),
            iron = new(0.16f);
        // The first line alone sets the bracket's length, so it should be the longest, and there
        // must be at least one.
        float width = Height * Signs.AspectOf(lines[0]);
        Vector3 middle = wall + outwards * (Clearance + width / 2f),
            end = wall + outwards * (Clearance + width + 0.1f);
        kit.Painted.AddBar(wall, end, 0.06f, iron);
        kit.Painted.AddBar(wall + Vector3.UnitY * 0.7f, middle, 0.04f, iron);
        foreach (float side in (ReadOnlySpan<float>)[-0.25f, 0.25f])
        {
            // The signs face -Z, so 0.03 along +Z keeps the hooks behind the letters.
            Vector3 hook = middle + outwards * (side * width) + Vector3.UnitZ * 0.03f;
            // Long enough to end behind the last line: one line gives 0.35, and its sign spans
            // 0.14 to 0.64 below the bar; two give 0.90, and the second spans 0.69 to 1.19.
            kit.Painted.AddBar(hook, hook - Vector3.UnitY * (lines.Length * (Height + 0.05f) - 0.2f), 0.04f, iron);
        }

        AddNeon(kit, lines[0], color, middle - Vector3.UnitY * (0.14f + Height / 2f), 180f, Height);
        for (int i = 1; i < lines.Length; i++)
        {
            Vector3 centre = middle - Vector3.UnitY * (0.14f + Height / 2f + i * (Height + 0.05f));
            // Added without AddNeon, so that a sign of several lines still has a single light.
            kit.Add(Signs.Neon(lines[i], color), centre, 180f, Height * Signs.AspectOf(lines[i]), Height, 1.6f, back: new(0.12f));
        }
    }

    /// <param name="wall">The way from the sign's middle straight to the wall that holds it.</param>
    private static void AddNeonOnStays(PlaceKit kit, string text, SKColor color, Vector3 centre, float yaw, float height, Vector3 wall)
    {
        AddNeon(kit, text, color, centre, yaw, height);
        Vector3 iron = new(0.16f),
            top = centre + Vector3.UnitY * (height / 2f + 0.02f),
            half = Vector3.Transform(Vector3.UnitX, Angles.ToRotation(0f, yaw)) * (height * Signs.AspectOf(text) / 2f),
            inwards = Vector3.Normalize(wall);
        kit.Painted.AddBar(top - half, top + half, 0.06f, iron);
        foreach (float side in (ReadOnlySpan<float>)[-0.94f, 0.94f])
        {
            Vector3 end = top + half * side;
            // Distance from this end of the sign to the wall, which differs when the sign stands
            // at an angle. With yaw 130, a half width of 1 and a wall 1.32 away, the ends are
            // about 0.72 and 1.92 from it. At yaw 180 before a wall along Z both are equal.
            float away = wall.Length() - Vector3.Dot(half * side, inwards);
            Vector3 foot = end + inwards * away;
            kit.Painted.AddBar(foot, end, 0.06f, iron);
            // The rise is a fixed share of the length, so long and short stays slope alike.
            kit.Painted.AddBar(foot + Vector3.UnitY * (away * 0.45f), end, 0.04f, iron);
        }
    }

    /// <summary>A sign that stands out from the wall, and its light.</summary>
    private static void AddNeon(PlaceKit kit, string text, SKColor color, Vector3 centre, float yaw, float height)
    {
        kit.Add(Signs.Neon(text, color), centre, yaw, height * Signs.AspectOf(text), height, 1.6f, back: new(0.12f));
        Vector3 ahead = Vector3.Transform(Vector3.UnitZ, Angles.ToRotation(0f, yaw)) * 0.5f;
        // Half a unit in front of the sign and a little below it, so the light falls on what is
        // before the letters. Colour bytes become 0 to 1 and then grow by 2.4: a full 255 gives
        // 2.4.
        kit.AddLight(centre + ahead - new Vector3(0f, 0.3f, 0f), new Vector3(color.Red, color.Green, color.Blue) / 255f * 2.4f, halo: 0f);
    }
}
