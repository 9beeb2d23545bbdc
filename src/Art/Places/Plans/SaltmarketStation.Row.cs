/*
 * Builds a vaulted hall of eight bays along z, with shops down both sides and an end wall that
 * opens towards the trains. AddRow is the way in: it lays the floor, vault and solids, calls
 * AddShop twice per bay, then adds the end wall, the meat rails and the loose props, among them
 * the block from AddButchersBlock. Shops and block are built in a frame of their own, which Within
 * has moved and turned, so their measures do not depend on where they stand. A shop's number alone
 * decides its kind and its sign.
 */
using System.Numerics;
using SkiaSharp;

namespace SableFen.Art.Places;

/// <summary>Butchers' Row: a vault with a shop under every arch.</summary>
public sealed partial class SaltmarketStation
{
    /// <summary>
    /// The loop and the vault in AddRow both count 8 bays as a plain number, which is RowEnd less
    /// RowStart over RowBay: 40 / 5. Change them together.
    /// </summary>
    private const float RowSide = 9f,
        RowStart = -6f,
        RowEnd = 34f,
        RowBay = 5f,
        RowSpringing = 5.6f;

    /// <summary>Metres from the middle. From the post, the rails are seen just above the shops' signs.</summary>
    private const float MeatRail = 4.9f;

    private static readonly string[] butchers = ["HOLT & SON", "TRIPE", "MARSH MUTTON", "COLD STORE", "SALT PORK", "GAME", "A. REEVE"];

    private void AddRow(Site site, Pit[] hatches)
    {
        PlaceKit kit = site.Kit;
        // The floor reaches 13 to either side, which is RowSide plus the shops' depth of 4. The
        // hatches are cut from the drawn floor, while the solid under it runs on unbroken.
        kit[Surface.WardFloor].AddFloor(new(-13f, RowStart), new(13f, RowEnd + 0.6f), 0f, new Vector3(0.56f, 0.53f, 0.52f), hatches);
        site.Collider((-14f, 14f), (-1f, 0f), (RowStart, RowEnd + 1f), SolidKind.Ground);
        Vaulting.AddVault(site.Within(0f, 0f, RowStart), RowSide, RowSpringing, 6f, 8, RowBay, brick, cream * 0.7f);
        // The lid starts at 11.6, the springing of 5.6 plus the vault's 6.
        site.Collider((-RowSide, RowSide), (11.6f, 12f), (RowStart, RowEnd));
        site.Block(Surface.Brick, (-13f, 13f), (0f, 12f), (RowStart - 0.5f, RowStart), brick);
        for (int bay = 0; bay < 8; bay++)
        {
            float z = RowStart + (bay + 0.5f) * RowBay;
            // Turned so that a shop's own z grows away from the hall on both sides. The left
            // passage is at z 16.5 and the right one at 21.5, so they do not face each other.
            AddShop(site.Within(-RowSide, 0f, z, -90f), bay, isPassage: bay == 4);
            // Adding 3 leaves the remainder by three as it is, so facing bays are of the same
            // kind, but it moves the name on by three.
            AddShop(site.Within(RowSide, 0f, z, 90f), bay + 3, isPassage: bay == 5);
            if (bay % 2 == 0)
            {
                // One lamp per two bays, on the line between bays, right and left by turns: bays 0
                // and 4 on the right, 2 and 6 on the left.
                site.Lamp(bay % 4 == 0 ? 3.4f : -3.4f, 6.2f, z + 2.5f, sodium * 1.5f, 5f);
                kit.AddBounceLight(new(0f, 8f, z + 5f), new Vector3(1f, 1.2f, 1.6f));
            }
        }

        // The end wall, with the way to the trains under a half-round window.
        Site end = site.Within(0f, 0f, RowEnd);
        foreach (float side in (ReadOnlySpan<float>)[-1f, 1f])
        {
            // The two blocks leave 10 metres open in the middle, up to CeilingHeight, where the
            // brick above begins.
            end.Block(Surface.Tiles, (side * 5f, side * 13f), (0f, CeilingHeight), (0f, 0.6f), oxblood);
        }

        end.Block(Surface.Brick, (-RowSide, RowSide), (CeilingHeight, 12f), (0f, 0.6f), brick);
        end.Sign(Signs.Neon("BUTCHERS ROW", new SKColor(255, 50, 40)), 0f, 4.9f, -0.1f, 1.2f, 1.8f);
        kit.AddLight(end.At(0f, 4.6f, -1.5f), new Vector3(7f, 1f, 0.7f), halo: 0f);
        for (int i = -4; i <= 4; i++)
        {
            // The round top: pane 0 reaches about 10.3 and panes 4 and -4 about 8.3, still above
            // the crossbar at 7.7. Under the root, 21 has to exceed the square of the outermost i;
            // a fifth pane would give 21 - 25 and NaN.
            float top = 6.4f + MathF.Sqrt(21f - i * i) * 0.85f;
            end.Box(Surface.LitGlass, (i - 0.43f, i + 0.43f), (6.4f, top), (-0.05f, 0f), new Vector3(0.32f, 0.48f, 0.66f));
            end.Box(Surface.Painted, (i - 0.5f, i + 0.5f), (7.7f, 7.8f), (-0.1f, 0f), iron);
        }

        AddFootbridge(site, RowSide);
        foreach (
            (float x, float z) in (ReadOnlySpan<(float, float)>)
                [(-RailOffset, 22.5f), (RailOffset, 19f), (-MeatRail, 8.6f), (MeatRail, 6.9f), (-MeatRail, 14.2f)]
        )
        {
            // Hung at CeilingHeight, just under the rails. Those on the meat rails take their x
            // from MeatRail, so they follow if the rails are moved, and their z has to stay past
            // 2.9, where the rails begin.
            site.Add(StationProps.Carcasses, x, CeilingHeight, z);
        }

        foreach (float x in (ReadOnlySpan<float>)[-MeatRail, MeatRail])
        {
            site.Bar(Surface.Painted, new(x, CeilingHeight + 0.06f, 2.9f), new(x, CeilingHeight + 0.06f, RowEnd), 0.09f, iron * 1.6f, 0.12f);
        }

        AddButchersBlock(site.Within(-4.55f, 0f, 5.85f, 4f));
        // The last value repeats the block's Top, which puts this stain on the wood and not on the
        // floor. Move it along with the block.
        kit.AddBloodStain(-4.5f, 5.85f, 0.9f, 0.85f);
        site.Add(StationProps.Bench, 4.6f, 0f, 4.8f, 250f);

        site.Add(StreetProps.Sandbags, -3.3f, 0f, 2.2f, 25f);
        site.Add(StreetProps.Sandbags, -7.4f, 0f, 9f, 70f);
        site.Add(StreetProps.CoveredBody, 6.4f, 0f, 6f, 20f);
        site.Add(StreetProps.Barrel, 7.6f, 0f, 8.6f);
        Crates.AddStack(kit, new(6.6f, 0f, 28f), 200f, 4);
        Crates.AddStack(kit, new(-7.4f, 0f, 5f), 95f, 9);
        Litter.Scatter(kit, new(-8f, 2f), new(8f, 33f), 90);
        foreach (
            (float x, float z, float size) in (ReadOnlySpan<(float, float, float)>)
                [(-3.8f, 13.4f, 2.4f), (1f, 6.5f, 1.5f), (5.4f, 19f, 2.6f), (-1.6f, 9f, 1.2f), (0f, 22f, 2f)]
        )
        {
            kit.AddBloodStain(x, z, size);
        }
    }

    /// <summary>A thick top on stout legs, with rails between them.</summary>
    private static void AddButchersBlock(Site block)
    {
        const float Half = 0.65f,
            HalfDeep = 0.45f,
            Leg = 0.14f,
            Top = 0.85f,
            Under = 0.55f;
        Vector3 scrubbed = new(0.86f, 0.76f, 0.62f),
            stained = new(0.60f, 0.48f, 0.38f);
        block.Box(Surface.Timber, (-Half, Half), (Under, Top), (-HalfDeep, HalfDeep), scrubbed);
        foreach ((float x, float z) in (ReadOnlySpan<(float, float)>)[(-1f, -1f), (-1f, 1f), (1f, -1f), (1f, 1f)])
        {
            // The outer corner of a leg, 0.05 in from the edge of the top. The leg grows inwards
            // from there, so on the negative sides its range runs from the larger value to the
            // smaller.
            float outerX = x * (Half - 0.05f),
                outerZ = z * (HalfDeep - 0.05f);
            block.Box(Surface.Timber, (outerX - x * Leg, outerX), (0f, Under), (outerZ - z * Leg, outerZ), stained);
        }

        // At 0.33 the rails run through the middle of the legs, which span 0.26 to 0.40.
        foreach (float z in (ReadOnlySpan<float>)[-HalfDeep + 0.12f, HalfDeep - 0.12f])
        {
            block.Bar(Surface.Timber, new(-Half + Leg, 0.2f, z), new(Half - Leg, 0.2f, z), 0.05f, stained, 0.1f);
        }

        // An iron band holds the top, and a cleaver was left on it.
        block.Box(Surface.Painted, (-Half - 0.008f, Half + 0.008f), (Top - 0.09f, Top - 0.05f), (-HalfDeep - 0.008f, HalfDeep + 0.008f), iron);
        // This frame has its floor on the block's top, so the cleaver is measured from the wood
        // and turned as one piece.
        Site cleaver = block.Within(0.28f, Top, -0.1f, 35f);
        cleaver.Box(Surface.Plate, (0f, 0.22f), (0f, 0.008f), (-0.05f, 0.05f), new(0.8f));
        cleaver.Box(Surface.Painted, (-0.14f, 0f), (0f, 0.025f), (0.01f, 0.04f), stained * 0.6f);
        // One box down to the floor, so the space between the legs is solid as well.
        block.Collider((-Half, Half), (0f, Top), (-HalfDeep, HalfDeep), SolidKind.Wood);
    }

    /// <summary>An arch, and four metres of shop behind it.</summary>
    private static void AddShop(Site shop, int number, bool isPassage)
    {
        const float Half = RowBay / 2f;
        Vaulting.AddArch(shop, RowBay, RowSpringing, 1.9f, 2.3f, brick, cream * 0.8f, pierTint: oxblood);
        // Back wall, ceiling and side walls come before the choice of kind, so passages and
        // shuttered shops have them too.
        shop.Face(Surface.Tiles, new(-Half, 0f, 4f), Vector3.UnitX * RowBay, Vector3.UnitY * 4.5f, cream);
        shop.Collider((-Half, Half), (0f, 4.5f), (4f, 4.4f));
        shop.Face(Surface.Plaster, new(-Half, 4.5f, 4f), Vector3.UnitX * RowBay, Vector3.UnitZ * -3.5f, cream * 0.6f);
        shop.Block(Surface.Tiles, (-Half, -Half + 0.15f), (0f, 4.5f), (0.6f, 4f), cream);
        shop.Block(Surface.Tiles, (Half - 0.15f, Half), (0f, 4.5f), (0.6f, 4f), cream);
        if (isPassage)
        {
            shop.Lamp(0f, 3.6f, 2f, new Vector3(1.6f, 3.2f, 4.6f), 0.9f);
            return;
        }

        if (number % 3 == 0)
        {
            // Shutter for numbers 0, 3, 6 and 9. The odd ones stop 0.3 above the floor, the even
            // ones reach it. Returning here leaves out counter, awning and sign.
            shop.Block(Surface.Iron, (-1.9f, 1.9f), (0.3f * (number % 2), 4.3f), (0.45f, 0.5f), new Vector3(0.52f, 0.62f, 0.58f), SolidKind.Iron);
            return;
        }

        shop.Block(Surface.Tiles, (-1.9f, 1.9f), (0f, 0.95f), (0.1f, 0.9f), cream);
        shop.Box(Surface.Concrete, (-1.9f, 1.9f), (0.95f, 1.03f), (-0.1f, 1f), new(0.9f));
        for (int i = 0; i < 10; i++)
        {
            // Ten stripes of 0.4 make an awning from -2 to 2, which slopes from 2.6 out in the row
            // up to 3.2 at the arch. The flap below hangs from the same edge, and the same test on
            // i keeps its colours in line.
            shop.Sheet(Surface.Painted, new(-2f + i * 0.4f, 2.6f, -1.3f), Vector3.UnitX * 0.4f, new(0f, 0.6f, 1.3f), i % 2 == 0 ? oxblood : cream * 0.8f);
            shop.Sheet(Surface.Painted, new(-2f + i * 0.4f, 2.38f, -1.3f), Vector3.UnitX * 0.4f, Vector3.UnitY * 0.22f, i % 2 == 0 ? oxblood : cream * 0.8f);
        }

        // The remainder wraps the names: right-hand numbers go up to 10, and number 7 is HOLT &
        // SON again.
        shop.Sign(Signs.Painted(butchers[number % butchers.Length], new SKColor(226, 196, 120), new SKColor(40, 20, 18)), 0f, 4.95f, -0.06f, 0.56f, 0.15f);
        if (number % 3 == 1)
        {
            shop.Add(StationProps.Carcasses, 0f, 3.2f, 0.4f, 90f);
            shop.Lamp(0.9f, 2.3f, -0.7f, new Vector3(3.6f, 1.1f, 0.6f), 0.5f);
        }
    }
}
