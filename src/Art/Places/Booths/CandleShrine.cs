/*
 * Turns a shop booth into a stone shrine with a steep slate roof, a bell and 34 candles. Build
 * lets Booth.Build make the room and then works in the frame it returns, where z = 0 is the front
 * face and y = 0 the foot of the wall. AddBellcote sets a dark niche with a stone frame on the
 * gable and passes AddBell a point in world coordinates, because the bell goes straight into the
 * kit's mesh.
 */
using System.Numerics;
using SkiaSharp;

namespace SableFen.Art.Places;

/// <summary>A seamen's shrine: a steep gable of stone with a bell in it, and all the candles that nobody came back for.</summary>
internal static class CandleShrine
{
    private static readonly Vector3 stone = new(0.78f, 0.70f, 0.58f);

    public static void Build(PlaceKit kit, Vector3 sill, float facing, string name)
    {
        const float Ridge = 5.4f;
        Site house = Booth.Build(kit, sill, facing, Surface.Stone, stone, light: new(5f, 2.8f, 1f), isShop: true);
        // The gable stands 0.02 before the wall and starts 0.05 below its top, which hides the
        // joint. It ends 0.3 under the ridge so that the slates cover it.
        house.Within(0f, 0f, 0.02f).Gable(Surface.Stone, Booth.Half + 0.1f, Booth.High - 0.05f, Ridge - 0.3f, stone); // Over the wall's upper edge.
        // Booth's own collider ends at High; this block continues it up to the ridge, but only
        // over the middle 2 units.
        house.Collider((-1f, 1f), (Booth.High, Ridge), (-Booth.Deep, 0f));
        foreach (float side in (ReadOnlySpan<float>)[-1f, 1f])
        {
            // One flat patch for each slope: row 0 is the eave at x = 2.2 and y = 2.4, row 1 the
            // ridge at 5.4, and the columns run from front to back.
            house.Skin(
                Surface.Slate,
                1,
                1,
                (row, column) => new(row == 0 ? side * 2.2f : 0f, row == 0 ? Booth.High - 0.3f : Ridge, column == 0 ? 0.35f : -Booth.Deep - 0.2f),
                _ => new(0.42f, 0.40f, 0.42f)
            );
            house.Box(Surface.Stone, (side * 1.75f, side * 2.25f), (0f, 1.9f), (-0.3f, 0.35f), stone * 0.9f);
            house.Box(Surface.Stone, (side * 1.85f, side * 2.15f), (1.9f, 2.2f), (-0.2f, 0.25f), stone);
        }

        AddBellcote(house);
        // A fixed seed gives every shrine the same candles, unlike the goods inside, which depend
        // on the place.
        var random = new Random(5);
        for (int i = 0; i < 34; i++)
        {
            bool isOnSill = i < 12;
            // The first 12 stand evenly on the counter, from x = -1 to 0.98, and draw only their
            // height. The other 22 stand on the ground before it and draw x, height and z, so
            // changing the 12 moves them all.
            float x = isOnSill ? -1f + i * 0.18f : -2.1f + random.NextSingle() * 4.2f,
                foot = isOnSill ? 0.89f : 0f,
                high = 0.08f + random.NextSingle() * (isOnSill ? 0.14f : 0.26f),
                z = isOnSill ? 0.26f : 0.4f + random.NextSingle() * 0.5f;
            house.Box(Surface.Painted, (x - 0.03f, x + 0.03f), (foot, foot + high), (z - 0.03f, z + 0.03f), new(0.9f, 0.84f, 0.66f));
            house.Box(Surface.Glow, (x - 0.015f, x + 0.015f), (foot + high, foot + high + 0.06f), (z - 0.015f, z + 0.015f), new(1f, 0.72f, 0.3f));
        }

        // One light for all the flames, since the loop adds none; it joins the one that
        // Booth.Build hung in the room.
        kit.AddLight(house.At(0f, 0.7f, 0.9f), new(3.6f, 1.9f, 0.6f), halo: 0.8f);
        house.AddName(name, new SKColor(238, 222, 180), new SKColor(58, 40, 34), 0.34f);
    }

    /// <summary>A frame of stone that stands out from the gable, with the dark in it.</summary>
    private static void AddBellcote(Site house)
    {
        const float Half = 0.42f,
            Low = 3.35f,
            High = 4.25f,
            Front = 0.32f;
        house.Box(Surface.Stone, (-Half, Half), (Low, High), (0.02f, 0.04f), new(0.03f));
        house.Box(Surface.Stone, (-Half - 0.2f, Half + 0.2f), (Low - 0.14f, Low), (0f, Front + 0.08f), stone * 0.9f);
        house.Box(Surface.Stone, (-Half - 0.2f, Half + 0.2f), (High, High + 0.14f), (0f, Front + 0.02f), stone * 0.9f);
        foreach (float side in (ReadOnlySpan<float>)[-1f, 1f])
        {
            house.Box(Surface.Stone, (side * Half, side * (Half + 0.13f)), (Low, High), (0f, Front), stone * 0.95f);
        }

        // The rim hangs 0.23 above the lower slab, and the bell's top, at 3.58 + 0.38 + 0.14 =
        // 4.10, stays under the upper one at 4.25.
        AddBell(house.Kit, house.At(0f, 3.58f, 0.05f));
    }

    /// <param name="mouth">The middle of its rim.</param>
    private static void AddBell(PlaceKit kit, Vector3 mouth)
    {
        Vector3 brass = new(0.7f, 0.5f, 0.2f);
        Drum.AddCone(kit.Painted, mouth, 0.27f, 0.34f, brass, 10);
        // The body starts inside the flared rim and ends at 0.1 + 0.28 = 0.38, exactly where the
        // cap begins with the same radius.
        Drum.Add(kit.Painted, mouth + Vector3.UnitY * 0.1f, 0.17f, 0.28f, brass, 10);
        Drum.AddCone(kit.Painted, mouth + Vector3.UnitY * 0.38f, 0.17f, 0.14f, brass, 10);
    }
}
