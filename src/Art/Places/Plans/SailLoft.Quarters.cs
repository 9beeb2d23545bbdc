/*
 * Furnishes the end of the loft along the wall at Back. Things by that wall take their z as a
 * distance from Back, and what hangs on something else gets a slightly larger one, so that it is
 * not buried. AddQuarters is the way in, and gives the door and the oars their x along the wall.
 */
using System.Numerics;
using SkiaSharp;

namespace SableFen.Art.Places;

public sealed partial class SailLoft
{
    /// <summary>Where the watch sleeps, under the gallery behind the player: bunks, a table, and the door to the stairs.</summary>
    private static void AddQuarters(PlaceKit kit)
    {
        foreach (float x in (ReadOnlySpan<float>)[-8.9f, -6.7f, 9.1f])
        {
            kit.Add(PrisonProps.Bunk, new Vector3(x, 0f, Back + 1.05f), 180f);
        }

        kit.Add(PrisonProps.Table, new Vector3(-8.4f, 0f, 0.9f), 0f);
        kit.Add(StreetProps.Barrel, new Vector3(3.1f, 0f, Back + 0.5f), 40f);
        Crates.AddStack(kit, new Vector3(5f, 0f, Back + 0.8f), 4f, 4);
        AddStairDoor(kit, 1.1f);
        AddOars(kit, -4.9f);

        // A board for what the watch must know.
        kit.Timber.AddBox(new Vector3(-2.2f, 1.65f, Back + 0.03f), new Vector3(2.3f, 1.3f, 0.06f), wood * 1.2f);
        // The papers hang at 0.08, clear of the board's face at 0.03 + 0.06 / 2 = 0.06. They are
        // 0.58 wide and 0.7 apart, which leaves 0.12 between them.
        foreach (
            (string text, float x, float askew) in (ReadOnlySpan<(string, float, float)>)[("TIDES", -2.9f, 2f), ("ROSTER", -2.2f, -1f), ("MISSING", -1.5f, 3f)]
        )
        {
            kit.Add(Signs.Notice(text, new SKColor(40, 50, 60)), new Vector3(x, 1.66f, Back + 0.08f), 0f, 0.58f, 0.82f, askew: askew);
        }
    }

    private static void AddStairDoor(PlaceKit kit, float x)
    {
        const float High = 2.2f,
            Wide = 1.1f;
        Vector3 sill = new(x, 0f, Back + 0.06f);
        kit.Timber.AddFace(sill - Vector3.UnitX * (Wide / 2f), Vector3.UnitY * High, Vector3.UnitX * Wide, new Vector3(0.30f, 0.46f, 0.42f));
        // The straps run from -0.53 to 0.33 across the door and so stop short of the handle at
        // 0.42. They are set out by half their depth, so their backs touch the door.
        foreach (float height in (ReadOnlySpan<float>)[0.35f, 1.85f])
        {
            kit.Painted.AddBox(sill + new Vector3(-0.1f, height, 0.015f), new Vector3(0.86f, 0.07f, 0.03f), new Vector3(0.13f));
        }

        kit.Painted.AddBox(sill + new Vector3(0.42f, 1.05f, 0.03f), new Vector3(0.05f, 0.16f, 0.06f), new Vector3(0.4f, 0.36f, 0.26f));
        foreach (float side in (ReadOnlySpan<float>)[-1f, 1f])
        {
            // Each post's middle is 0.55 + 0.09 = 0.64 from the door's, so its inner side meets
            // the door's edge. The extra 0.18 of height is the thickness of the lintel, which lies
            // between the posts and ends level with them at 2.38.
            kit.Timber.AddPost(sill + Vector3.UnitX * (side * (Wide / 2f + 0.09f)), High + 0.18f, 0.18f, wood);
        }

        Vector3 lintel = sill + Vector3.UnitY * (High + 0.09f);
        kit.Timber.AddBar(lintel - Vector3.UnitX * (Wide / 2f), lintel + Vector3.UnitX * (Wide / 2f), 0.18f, wood);
        kit.Add(Signs.Painted("STAIRS", new SKColor(226, 214, 184), new SKColor(30, 52, 54)), sill + new Vector3(0f, High + 0.42f, 0f), 0f, 0.95f, 0.26f);
    }

    /// <summary>Leaned against the wall, blades up.</summary>
    private static void AddOars(PlaceKit kit, float x)
    {
        for (int oar = 0; oar < 4; oar++)
        {
            // Feet are 0.26 apart and tips 0.3, so the row spreads a little towards the top. The
            // neck, 0.74 of the way up at a height of 2.11, is where the thin shaft gives way to
            // the flat blade.
            Vector3 foot = new(x + oar * 0.26f, 0f, Back + 0.72f),
                tip = new(x + oar * 0.3f - 0.1f, 2.85f, Back + 0.08f),
                neck = Vector3.Lerp(foot, tip, 0.74f);
            kit.Timber.AddBar(foot, neck, 0.05f, wood * 1.5f);
            kit.Painted.AddBar(neck, tip, 0.15f, oar % 2 == 0 ? canvas : tanned, 0.03f);
        }
    }
}
