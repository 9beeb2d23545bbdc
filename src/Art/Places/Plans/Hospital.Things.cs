/*
 * Fills the hospital with its forecourt vehicles and tents, blood stains, the fittings at each
 * post, and the lamps, signs and mist. Most methods place fixed pieces straight into the kit and
 * do not depend on one another. AddEntrances works from Posts instead, and hands the third post to
 * AddHangingCeiling, which hangs tiles between CeilingHeight and WardHeight. AddLights sets the
 * state of each lamp by its place in the row and leaves AddTube to turn that state into a model
 * and light.
 */
using System.Numerics;
using SableFen.Engine;
using SkiaSharp;

namespace SableFen.Art.Places;

public sealed partial class Hospital
{
    private static void AddAmbulances(PlaceKit kit)
    {
        kit.Add(Vans.Ambulance, new Vector3(-8.75f, 0f, 7.9f), 158f);
        kit.Add(Vans.OpenAmbulance, new Vector3(9.2f, 0f, 8.8f), 22f);
        kit.Add(Vans.Ambulance, new Vector3(16.4f, 0f, 10.8f), 168f);
        kit.Add(Vans.OpenAmbulance, new Vector3(-14.4f, 0f, 10.4f), 30f);
        kit.Barriers.Add(new Blockade(new Vector3(-10.5f, 0f, 12.5f), 119f));
        kit.Add(StreetProps.Sandbags, new Vector3(-3.3f, 0f, 1.9f), 24f);
        kit.Add(StreetProps.Sandbags, new Vector3(3.4f, 0f, 2.2f), 334f);
        kit.Add(StreetProps.RoadBlock, new Vector3(-6.6f, 0f, 4.4f), 84f);
        for (int i = 0; i < 6; i++)
        {
            // Bodies 1 and 4 use the other model, and the small shifts in z and yaw keep the row
            // from looking ruled.
            Prop body = i % 3 == 1 ? StreetProps.OtherCoveredBody : StreetProps.CoveredBody;
            kit.Add(body, new Vector3(8.2f + i * 1.15f, 0f, 18.8f + i % 2 * 0.15f), 176f + i * 3f);
        }

        Tent.Build(kit, new Vector3(-17.6f, 0f, -4.6f), 78f);
        Tent.Build(kit, new Vector3(-17.2f, 0f, 4.2f), 96f);
        Tent.Build(kit, new Vector3(19.4f, 0f, 1f), 268f);
        for (int i = 0; i < 4; i++)
        {
            // The two sides take opposite models for the same i, so trees facing each other across
            // the forecourt differ. The list needs at least two entries.
            kit.Add(DeadTree.All[i % 2], new Vector3(-22f, 0f, -9f + i * 8.6f), i * 130f);
            kit.Add(DeadTree.All[(i + 1) % 2], new Vector3(24.2f, 0f, -8f + i * 7.4f), 40f + i * 100f);
        }

        kit.Add(WardProps.Wheelchair, new Vector3(-4.4f, 0f, 10.2f), 200f);
        kit.Add(WardProps.SleptBed, new Vector3(4.9f, 0f, 11f), 196f);
        kit.Add(WardProps.Drip, new Vector3(5.6f, 0f, 10f), 0f);
    }

    /// <summary>Where they were carried in, and where they walked out.</summary>
    private static void AddStains(PlaceKit kit)
    {
        foreach (
            (float x, float z, float size) in ((float, float, float)[])
                [
                    (1.2f, 6.5f, 1.5f),
                    (0.7f, 8f, 0.9f),
                    (1.7f, 10.2f, 1.2f),
                    (2.2f, 12.4f, 0.8f),
                    (2.6f, 15.6f, 1.4f),
                    (3.2f, 18.2f, 1f),
                    (-4.1f, 9.6f, 1.1f),
                    (5.2f, 10.6f, 1.6f),
                ]
        )
        {
            kit.AddBloodStain(x, z, size);
        }

        foreach (
            (float x, float z, float size) in ((float, float, float)[])
                [
                    (3.4f, 23.6f, 1.3f),
                    (4.2f, 26.4f, 1f),
                    (2f, 33f, 1.7f),
                    (6.8f, 35f, 1.2f),
                    (8f, 38.4f, 1.9f),
                    (4f, 41f, 1.1f),
                    (-2.8f, 33.5f, 1.5f),
                    (9.9f, 46f, 1.6f),
                    (5f, 49f, 1.3f),
                ]
        )
        {
            // These lie in the ward, and are raised to the same 0.02 as its beds.
            kit.AddBloodStain(x, z, size, 0.02f);
        }
    }

    private void AddEntrances(PlaceKit kit)
    {
        // One name for each post, in order. More than three posts would run past the end, and
        // fewer would leave Posts[2] below without a post.
        string[] windows = ["TRIAGE", "ADMISSIONS", "WARD SIX"];
        for (int i = 0; i < Posts.Length; i++)
        {
            NurseStation.Build(
                kit,
                Posts[i].SillOf(Posts[i].Entries.Window),
                Posts[i].Facing(Posts[i].Entries.Window),
                windows[i],
                i == 0 ? new Vector3(0.95f, 0.42f, 0.30f) : new Vector3(0.50f, 0.92f, 0.78f)
            );
            Post post = Posts[i];
            Container.Build(kit, post.RimOf(post.Entries.Stack), post.Facing(post.Entries.Stack), Surface.Iron, new Vector3(0.66f, 0.70f, 0.50f));
            Crates.AddStack(kit, post.Behind(post.Entries.Stack, 3.4f), post.Facing(post.Entries.Stack), 20 + i);
        }

        AddHangingCeiling(kit, Posts[2]);
    }

    /// <summary>Someone had begun to put in a lower ceiling.</summary>
    private void AddHangingCeiling(PlaceKit kit, Post post)
    {
        float high = CeilingHeight;
        for (int column = -3; column <= 3; column++)
        {
            for (int row = -2; row <= 2; row++)
            {
                // Tiles of 0.98 on a pitch of 1.02 leave narrow joints. The rows are centred 0.1
                // beyond the post in z, as are the rails and the collider.
                var at = new Vector3(post.X + column * 1.02f, high + 0.05f, post.Z + 0.1f + row * 1.02f);
                // Leaves one gap in each row. The seven columns give seven different remainders,
                // so just one is 0: for rows -2 to 2 the gaps fall at columns 3, 1, -1, -3 and 2.
                // For example, column 2 in row 2 gives 10 + 6 + 40 = 56.
                if ((column * 5 + row * 3 + 40) % 7 != 0)
                {
                    kit.Concrete.AddBox(at, new Vector3(0.98f, 0.05f, 0.98f), new Vector3(0.72f, 0.76f, 0.74f));
                }
            }

            // Half a pitch to the side, so the rail lies under the joint between two columns.
            kit.Painted.AddBox(new Vector3(post.X + column * 1.02f + 0.51f, high, post.Z + 0.1f), new Vector3(0.05f, 0.06f, 5.2f), new Vector3(0.6f));
            // 2.3 either side of the centre at 0.1, near the ends of the 5.2-long rails.
            foreach (float z in (ReadOnlySpan<float>)[-2.2f, 2.4f])
            {
                // A rod from the lower ceiling up to the ward's roof, placed at the midpoint of
                // the two heights. WardHeight must be the greater, or its length turns negative.
                kit.Painted.AddBox(
                    new Vector3(post.X + column * 1.02f + 0.51f, (high + WardHeight) / 2f, post.Z + z),
                    new Vector3(0.02f, WardHeight - high, 0.02f),
                    new Vector3(0.4f)
                );
            }
        }

        // A single slab over the whole grid, so the gaps between tiles are open to the eye but
        // still solid.
        kit.AddCollider(new Vector3(post.X, high + 0.06f, post.Z + 0.1f), new Vector3(7.2f, 0.14f, 5.2f), kind: SolidKind.Ceiling);
    }

    private static void AddLights(PlaceKit kit)
    {
        // Under the roof of the bay.
        for (int i = 0; i < 5; i++)
        {
            // The states are fixed by index, so changing the number of tubes or their spacing also
            // moves the dark ones. In this row the middle tube fails and the last, deepest in, is
            // off.
            AddTube(
                kit,
                new Vector3(-1.9f, 3.66f, -1f + i * 4.9f),
                0f,
                i switch
                {
                    2 => Light.Failing,
                    4 => Light.Off,
                    _ => Light.On,
                }
            );
            AddTube(
                kit,
                new Vector3(3.5f, 3.66f, -1f + i * 4.9f),
                0f,
                i switch
                {
                    1 => Light.Off,
                    _ => Light.On,
                }
            );
        }

        // In the ward, in two rows.
        for (int i = 0; i < 7; i++)
        {
            // The rows differ in which tubes are out, so their dark stretches do not line up
            // except at i = 3, where one fails and the other is off.
            AddTube(
                kit,
                new Vector3(-4.5f, 4.7f, 26f + i * 6f),
                0f,
                i switch
                {
                    1 or 4 => Light.Off,
                    3 => Light.Failing,
                    _ => Light.On,
                }
            );
            AddTube(
                kit,
                new Vector3(13.5f, 4.7f, 26f + i * 6f),
                0f,
                i switch
                {
                    0 or 3 or 5 => Light.Off,
                    2 => Light.Failing,
                    _ => Light.On,
                }
            );
        }

        kit.Add(Signs.Neon("EMERGENCY", new SKColor(255, 50, 44)), new Vector3(1.5f, 3.36f, Front - 1.2f), 180f, 4.1f, 0.74f, 1.7f, back: new(0.12f));
        // A light of the sign's own colour, 0.8 in front of it and a little lower, so that its
        // glow falls on the surroundings. The exit sign below is paired with a green one in the
        // same way.
        kit.AddLight(new Vector3(1.5f, 3.0f, Front - 2f), new Vector3(3.4f, 0.5f, 0.4f), 0f);
        kit.Add(Signs.Neon("EXIT", new SKColor(70, 255, 140)), new Vector3(4.5f, 3.5f, Back - 0.1f), 180f, 1.5f, 0.55f, 1.6f);
        kit.AddLight(new Vector3(4.5f, 3.1f, Back - 0.8f), new Vector3(0.5f, 2.6f, 1.2f), 0f);
        kit.Add(Signs.Notice("NO VISITORS", new SKColor(150, 30, 26)), new Vector3(-5.9f, 1.8f, Front - 0.02f), 180f, 0.55f, 0.76f);
        kit.Add(Signs.Notice("FEVER CASES", new SKColor(40, 60, 60)), new Vector3(9f, 1.75f, Front - 0.02f), 180f, 0.55f, 0.76f, askew: 4f);
        foreach ((float x, float z, float size) in ((float, float, float)[])[(-14f, 16f, 9f), (15f, 15f, 9f), (3f, 52f, 12f)])
        {
            kit.Mists.Add((new Vector3(x, 0.8f, z), size));
        }

        // Moonlight through the skylight.
        foreach (float z in (ReadOnlySpan<float>)[29f, 33f, 45f, 50f])
        {
            // Each beam leans 6 back in z on its way down: the one entering at 29 meets the floor
            // at 23.
            kit.Beams.Add(new Beam(new Vector3(3.6f, WardHeight, z), new Vector3(5f, 0f, z - 6f), 1.6f, 2.6f, new Vector3(0.35f, 0.52f, 0.66f)));
        }
    }

    /// <summary>
    /// On gives bright tubes and steady light, Off gives grey tubes and none. Failing lies between:
    /// its tubes are drawn grey like those that are off, yet it still casts light, which flickers.
    /// </summary>
    private enum Light
    {
        On,
        Off,
        Failing,
    }

    private static void AddTube(PlaceKit kit, Vector3 place, float yaw, Light light)
    {
        Quaternion rotation = Angles.ToRotation(0f, yaw);
        kit.Painted.AddBox(place + new Vector3(0f, 0.07f, 0f), new Vector3(0.34f, 0.07f, 1.9f), new Vector3(0.62f), rotation);
        foreach (float x in (ReadOnlySpan<float>)[-0.08f, 0.08f])
        {
            kit[light == Light.On ? Surface.Glow : Surface.Painted]
                .AddBox(
                    place + new Vector3(x, 0f, 0f),
                    new Vector3(0.05f, 0.05f, 1.75f),
                    light == Light.On ? new Vector3(0.80f, 0.97f, 1f) : new Vector3(0.7f),
                    rotation
                );
        }

        // The lamp hangs 0.15 below the tubes, clear of the fitting, with a weaker bounce light
        // lower down. The bounce light has no flicker of its own, so a failing tube keeps a steady
        // share of light.
        if (light != Light.Off)
        {
            kit.AddLight(place - new Vector3(0f, 0.15f, 0f), new Vector3(1.9f, 2.75f, 2.9f), halo: 0f, shinesDown: true, flickers: light == Light.Failing);
            kit.AddBounceLight(place - new Vector3(0f, 0.8f, 0f), new Vector3(0.42f, 0.62f, 0.66f));
        }
    }
}
