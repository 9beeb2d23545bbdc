/*
 * Assembles a small room with a hatch from boxes, in a frame with x along the front, y up from the
 * foot of the wall and z out of the opening, so that the room lies at negative z. Build puts up
 * the walls, fills the room through AddShelves or AddPapers, adds counter, collider and light, and
 * returns the frame. A house such as CandleShrine goes on building in that frame and can letter
 * its front with AddName. The random details are seeded from the position, so a booth looks the
 * same each time it is built there.
 */
using System.Numerics;
using SkiaSharp;

namespace SableFen.Art.Places;

/// <summary>
/// The room that all small houses with a serving hatch share: zombies climb out of it. What stands over and around it is the
/// house's own.
/// </summary>
internal static class Booth
{
    /// <summary>
    /// Half is measured from the middle, so the front is 3.6 wide. Houses place their own roofs and
    /// trim by these sizes.
    /// </summary>
    public const float Half = 1.8f,
        Deep = 2.6f,
        High = 2.7f;

    /// <summary>Of the opening, which zombies and their clip need.</summary>
    public const float HalfOpening = 1.05f,
        Sill = 0.85f,
        Lintel = 2.25f;

    /// <summary>How thick its walls are.</summary>
    public const float Wall = 0.1f;

    private static readonly Vector3 lamp = new(2.2f, 1.3f, 0.6f),
        board = new(0.40f, 0.29f, 0.20f);

    /// <param name="sill">Below the middle of the opening.</param>
    /// <param name="isShop">Goods stand on shelves behind the hatch; else an office's papers hang there.</param>
    /// <returns>A frame at the sill, whose z leads out of the opening.</returns>
    public static Site Build(
        PlaceKit kit,
        Vector3 sill,
        float facing,
        Surface walls,
        Vector3 tint,
        Vector3? counter = null,
        Vector3? light = null,
        bool isShop = false
    )
    {
        var house = new Site(kit, sill, facing);
        house.Box(walls, (-Half, Half), (0f, Sill), (-Wall, 0f), tint);
        house.Box(walls, (-Half, Half), (Lintel, High), (-Wall, 0f), tint);
        // Two piers close the front beside the opening, which stays 2.1 wide and 1.4 high. On the
        // left the x ranges run downwards, from -1.05 to -1.8, so Box has to take its bounds in
        // either order.
        foreach (float side in (ReadOnlySpan<float>)[-1f, 1f])
        {
            house.Box(walls, (side * HalfOpening, side * Half), (Sill, Lintel), (-Wall, 0f), tint);
            house.Box(walls, (side * Half, side * (Half - Wall)), (0f, High), (-Deep, -Wall), tint);
        }

        house.Box(walls, (-Half, Half), (0f, High), (-Deep, -Deep + Wall), tint * 0.9f);
        // A thin panel before the back wall, its face at z = -2.47. Shelves start on that face and
        // papers hang 0.01 in front of it, so all three depths have to change together.
        house.Box(Surface.Timber, (-Half + 0.1f, Half - 0.1f), (0f, High), (-Deep + 0.1f, -Deep + 0.13f), board);
        if (isShop)
        {
            AddShelves(house);
        }
        else
        {
            AddPapers(house);
        }

        // The board covers the wall's upper edge and stands out 0.35 in front. Its top lies at
        // Sill + 0.04 = 0.89, where CandleShrine sets its candles.
        house.Box(
            Surface.Timber,
            (-HalfOpening - 0.1f, HalfOpening + 0.1f),
            (Sill - 0.02f, Sill + 0.04f),
            (-0.15f, 0.35f),
            counter ?? new(0.74f, 0.70f, 0.58f)
        );
        // One solid block for the whole room, starting 0.2 behind the front face, so the hatch
        // wall and the counter are not part of it.
        house.Collider((-Half, Half), (0f, High), (-Deep, -0.2f));
        kit.AddLight(house.At(0f, 2.3f, -1.2f), light ?? lamp, halo: 0.8f);
        return house;
    }

    /// <summary>Its name over the opening.</summary>
    public static void AddName(this Site house, string name, SKColor ink, SKColor ground, float height = 0.36f, float y = 2.47f, float z = 0.04f)
    {
        var board = Signs.Painted(name, ink, ground);
        // A long name is held to 3.4, 0.1 short of the front at each end, while the height stays.
        // At height 0.36 this begins at an aspect of about 9.4.
        float width = MathF.Min(Half * 2f - 0.2f, height * Signs.AspectOf(name));
        house.Kit.Add(board, house.At(0f, y, z), house.Yaw, width, height);
    }

    private static void AddShelves(Site house)
    {
        var random = new Random((int)(house.Origin.X * 7f + house.Origin.Z));
        for (int i = 0; i < 22; i++)
        {
            // Even numbers go on the lower shelf and odd ones on the upper, in 11 columns: i = 5
            // gives shelf 1.70 and, as 5 / 2 is 2, x = -0.86. Goods are at most 0.22 wide in steps
            // of 0.27, so they never touch.
            float shelf = 1.15f + i % 2 * 0.55f,
                x = -1.4f + i / 2 * 0.27f;
            Vector3 tint = new(0.25f + random.NextSingle() * 0.6f, 0.25f + random.NextSingle() * 0.45f, 0.2f + random.NextSingle() * 0.3f);
            house.Box(
                Surface.Painted,
                (x, x + 0.12f + random.NextSingle() * 0.1f),
                (shelf, shelf + 0.16f + random.NextSingle() * 0.2f),
                (-Deep + 0.2f, -Deep + 0.4f),
                tint
            );
        }

        // These heights repeat the 1.15 and 1.15 + 0.55 used for the goods, which would float or
        // sink if only one place changed.
        foreach (float shelf in (ReadOnlySpan<float>)[1.15f, 1.7f])
        {
            house.Box(Surface.Timber, (-Half + 0.1f, Half - 0.1f), (shelf - 0.05f, shelf), (-Deep + 0.13f, -Deep + 0.45f), board * 1.4f);
        }
    }

    private static void AddPapers(Site house)
    {
        var random = new Random((int)(house.Origin.X * 5f + house.Origin.Z * 3f));
        for (int i = 0; i < 9; i++)
        {
            float high = 0.2f + random.NextSingle() * 0.22f;
            // A frame of its own at the sheet's lower edge. The sheet ends at 1.75 + 0.42 = 2.17
            // at most, below the lintel, so it can be seen through the hatch.
            Site sheet = house.Within(-1.25f + i * 0.31f, 1.3f + random.NextSingle() * 0.45f, -Deep + 0.14f);
            Vector3 paper = new Vector3(0.80f, 0.76f, 0.62f) * (0.7f + random.NextSingle() * 0.4f);
            sheet.Panel(Surface.Painted, -0.1f, 0.1f, 0f, high, 0f, paper);
            // Heading and lines lie 0.004 before the paper so that the surfaces do not flicker
            // through each other. Sheets 0, 3 and 6 get a red heading.
            sheet.Panel(Surface.Painted, -0.07f, 0.07f, high - 0.055f, high - 0.025f, 0.004f, i % 3 == 0 ? new(0.5f, 0.13f, 0.1f) : paper * 0.3f);
            // Taller sheets hold more lines: a height of 0.2 gives three, at 0.11, 0.075 and 0.04.
            // Each line draws a random number, so a changed count also alters the sheets after it.
            for (float line = high - 0.09f; line > 0.03f; line -= 0.035f)
            {
                sheet.Panel(Surface.Painted, -0.07f, 0.07f - random.NextSingle() * 0.05f, line, line + 0.016f, 0.004f, paper * 0.6f);
            }
        }

        // A desk lamp that nobody has switched off.
        house.Box(Surface.Painted, (0.5f, 0.74f), (0.9f, 0.94f), (-0.6f, -0.4f), new(0.14f, 0.30f, 0.24f));
        house.Bar(Surface.Painted, new(0.62f, 0.94f, -0.5f), new(0.62f, 1.22f, -0.5f), 0.03f, new(0.6f, 0.5f, 0.24f));
        house.Box(Surface.Glow, (0.44f, 0.8f), (1.22f, 1.33f), (-0.58f, -0.42f), new(0.50f, 0.86f, 0.56f));
    }
}
