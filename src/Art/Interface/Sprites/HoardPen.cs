/*
 * Builds reward pictures by queueing parts, spots and marks on an IconPen, which must be drawn
 * afterwards by the code that supplied it. Hoard picks one of six scenes by size, and Daily puts a
 * heap and a stack of coins before a calendar. The scenes share Coins, Heap and Lock, and Heap
 * sets each block through Piece. The currency decides the look: "gold", "cash", or medals for any
 * other value. Later parts cover earlier ones, so the order of calls decides what stands in front.
 */
using SkiaSharp;

namespace SableFen.Art.Interface;

/// <summary>Draws heaps of one currency and what holds them, on a board of about 240 x 180. Back and low things come first.</summary>
internal sealed class HoardPen(IconPen pen, string currency)
{
    private static readonly IconPaint goldFront = new(SKColor.Parse("E0A22E"), SKColor.Parse("FFE08A"), SKColor.Parse("A4661A"));
    private static readonly IconPaint goldTop = new(SKColor.Parse("FFD866"), SKColor.Parse("FFF6CF"), SKColor.Parse("F0B63E"));
    private static readonly IconPaint goldSide = new(SKColor.Parse("A86C18"), SKColor.Parse("CF9330"), SKColor.Parse("744510"));
    private static readonly IconPaint noteTop = new(SKColor.Parse("A5CC8B"), SKColor.Parse("DAEFC4"), SKColor.Parse("7FA46C"));
    private static readonly IconPaint noteSide = new(SKColor.Parse("55784A"), SKColor.Parse("7FA46C"), SKColor.Parse("3A5531"));
    /// <summary>
    /// Light is darker than Base and Shade is lighter, the reverse of the other paints, so the
    /// pen's edges make the shape look sunken. It lines the openings of the strongbox, trunk and
    /// vault.
    /// </summary>
    private static readonly IconPaint dark = new(SKColor.Parse("1A1712"), SKColor.Parse("0F0D0A"), SKColor.Parse("2B251B"));

    /// <summary>
    /// The front of an ingot or bundle is 44 wide and 18 high, so this leaves 2 units between
    /// neighbours and 1 between rows.
    /// </summary>
    private const int Step = 46,
        Rise = 19;

    /// <summary>
    /// Two half arcs, from the left end to the right and back, because a single SVG arc cannot end
    /// where it starts.
    /// </summary>
    public static string Disc(int x, int y, int rx, int ry) => $"M{x - rx} {y}a{rx} {ry} 0 1 0 {2 * rx} 0a{rx} {ry} 0 1 0 {-2 * rx} 0Z";

    public static string Box(int x, int y, int width, int height) => $"M{x} {y}h{width}v{height}h{-width}Z";

    /// <summary>From a handful (1) to a vault (6).</summary>
    public void Hoard(int size)
    {
        // Sizes outside 1 to 6 throw IndexOutOfRangeException.
        Action[] scenes = [Handful, Pouch, Strongbox, Trunk, Cartload, Vault];
        scenes[size - 1]();
    }

    /// <summary>A tear-off calendar behind so many rows.</summary>
    public void Daily(int rows)
    {
        pen.Part(IconPaint.Bone, Box(52, 6, 128, 128));
        pen.Part(IconPaint.Blood, Box(52, 6, 128, 30), 3);
        pen.Part(IconPaint.Steel, Box(74, -6, 10, 26), 2);
        pen.Part(IconPaint.Steel, Box(148, -6, 10, 26), 2);
        for (int day = 0; day < 15; day++)
        {
            // Five columns by three rows, the first seven days in Sea. Day 7 falls in column 2 of
            // row 1, at x 63 + 44 = 107 and y 47 + 24 = 71.
            pen.Spot(day < 7 ? IconPaint.Sea.Base : IconPaint.Bone.Shade, Box(63 + day % 5 * 22, 47 + day / 5 * 24, 17, 17));
        }

        // The argument is the heap's width, which also sets its height as each row is one piece
        // shorter: 3 gives 3 + 2 + 1 = 6 pieces.
        Heap(150, 160, rows);
        Coins(52, 160, 1 + rows);
    }

    public void Coins(int x, int y, int count)
    {
        bool isGold = currency == "gold";
        // Runs from the bottom up, so that each coin covers the face of the one below. The term
        // coin * 7 % 3 cycles through 0, 1 and 2, which shifts the coins by -1, 0 or 1 and makes
        // the stack uneven.
        for (int coin = 0; coin < count; coin++)
        {
            (int left, int top) = (x - 15 + coin * 7 % 3 - 1, y - 6 - coin * 7);
            pen.Part(isGold ? goldFront : IconPaint.Steel, $"M{left} {top}v6a15 6 0 0 0 30 0v-6Z", 2);
            pen.Part(isGold ? goldTop : IconPaint.Bone, Disc(left + 15, top, 15, 6), 1.5f);
        }
    }

    /// <summary>A pyramid standing on this point.</summary>
    public void Heap(int x, int y, int width, int rows = 9)
    {
        for (int row = 0; row < Math.Min(width, rows); row++)
        {
            for (int i = 0; i < width - row; i++)
            {
                // Each row starts half a Step further right than the one below, so pieces sit over
                // the joints. The 6 is about half of the 13 units of depth that an ingot or bundle
                // shows on its right, which centres the row. Heap(116, 146, 2) sets its base at x
                // 64 and 110 and its top at x 87, y 127.
                Piece(x - (width - row) * Step / 2 + i * Step - 6, y - row * Rise);
            }
        }
    }

    /// <summary>An ingot, a bundle of notes or a medal, by its lower left corner.</summary>
    private void Piece(int x, int y)
    {
        switch (currency)
        {
            case "gold":
                pen.Part(goldSide, $"M{x + 44} {y}l-5 -18l13 -11l5 17Z", 2);
                pen.Part(goldTop, $"M{x + 5} {y - 18}l13 -11h34l-13 11Z", 2);
                pen.Part(goldFront, $"M{x} {y}l5 -18h34l5 18Z", 3);
                pen.Mark(goldFront.Shade, 2, $"M{x + 15} {y - 9}h14", fine: true);
                break;
            case "cash":
                pen.Part(noteSide, $"M{x + 44} {y}v-18l13 -11v18Z", 2);
                pen.Part(noteTop, $"M{x} {y - 18}l13 -11h44l-13 11Z", 2);
                pen.Part(IconPaint.Note, Box(x, y - 18, 44, 18), 2);
                pen.Mark(IconPaint.Note.Shade, 1.2f, $"M{x + 3} {y - 12}h38M{x + 3} {y - 7}h38", fine: true);
                pen.Spot(IconPaint.Bone.Base, $"M{x + 16} {y - 2}v-16l11 -9h12l-11 9v16Z");
                break;
            default:
                // Neighbours are one Step apart, so for positive x the ribbons alternate: x 64
                // gives 1 and Blood, x 110 gives 2 and Sea.
                pen.Part(x / Step % 2 == 0 ? IconPaint.Sea : IconPaint.Blood, $"M{x + 24} {y - 24}l-9 -24h26l-7 24Z", 2);
                pen.Part(goldFront, Disc(x + 28, y - 17, 20, 20), 3);
                pen.Spot(goldSide.Shade, RewardIcons.StarPath(x + 28, y - 16, 13));
                break;
        }
    }

    private void Handful()
    {
        Coins(172, 140, 4);
        Heap(116, 146, 2);
        Coins(56, 152, 2);
        Coins(186, 156, 1);
    }

    private void Pouch()
    {
        pen.Part(IconPaint.Canvas, "M84 44C44 70 30 112 44 138C56 156 144 156 156 138C170 112 156 70 116 44Z", 7);
        pen.Part(IconPaint.Canvas, "M84 44L66 12L88 18L100 6L114 18L136 12L116 44Z", 4);
        pen.Mark(IconPaint.Canvas.Shade, 3, "M86 56C72 70 64 84 62 98M114 56C122 64 128 72 132 82", fine: true);
        pen.Part(IconPaint.Wood, "M79 38H121V50H79Z", 2);
        pen.Mark(IconPaint.Canvas.Shade, 5, "M98 80V128M86 92H110M78 112C82 132 114 132 118 112");
        Heap(168, 160, 2);
        Coins(36, 162, 3);
    }

    private void Strongbox()
    {
        pen.Part(IconPaint.GunMetal, "M48 86L58 14H192L186 86Z");
        pen.Part(dark, "M60 80L68 26H180L176 80Z", 2);
        // Comes between the dark inside and the front: the steel rim at y 90 to 102 then hides the
        // heap's feet at y 98, and it seems to stand in the box.
        Heap(114, 98, 3);
        pen.Part(IconPaint.GunMetal, "M178 92L194 78V136L178 152Z", 2);
        pen.Part(IconPaint.Olive, Box(38, 92, 140, 60));
        pen.Part(IconPaint.Steel, Box(35, 90, 146, 12), 2);
        Lock(108, 114);
        Coins(210, 160, 4);
        Coins(26, 164, 2);
    }

    private void Trunk()
    {
        pen.Part(IconPaint.Wood, "M26 84L32 22C60 -8 180 -8 208 22L214 84Z", 6);
        pen.Part(dark, "M40 82L44 28C70 6 170 6 196 28L200 82Z", 2);
        Heap(118, 100, 4);
        pen.Part(IconPaint.Wood, "M20 92H220L212 164H28Z", 6);
        pen.Mark(IconPaint.Wood.Shade, 2.5f, "M25 118H215M28 141H212");
        foreach (int x in (int[])[44, 180])
        {
            pen.Part(IconPaint.Brass, Box(x, 92, 16, 72), 2);
            pen.Spot(IconPaint.Brass.Shade, Disc(x + 8, 116, 3, 3) + Disc(x + 8, 150, 3, 3));
        }

        pen.Part(IconPaint.Brass, Box(16, 88, 208, 12), 2);
        Lock(120, 114);
        Coins(12, 176, 5);
        Heap(206, 178, 1);
    }

    private void Cartload()
    {
        Heap(118, 96, 5);
        pen.Part(IconPaint.GunMetal, "M2 90H238L218 156H22Z", 6);
        pen.Part(IconPaint.Steel, Box(-4, 86, 248, 13), 3);
        pen.Part(IconPaint.Signal, "M12 114H228L223 132H17Z", 2);
        // Eight slanted bars in one path, 25 apart from x 22 to 197, as high as the Signal band
        // from y 114 to 132.
        pen.Spot(Palette.Ink, string.Concat(Enumerable.Range(0, 8).Select(i => $"M{22 + i * 25} 132l10 -18h12l-10 18Z")));
        foreach (int x in (int[])[62, 178])
        {
            pen.Part(IconPaint.Steel, Disc(x, 160, 22, 22), 4);
            pen.Part(IconPaint.GunMetal, Disc(x, 160, 9, 9), 2);
        }

        Coins(122, 184, 3);
        Coins(232, 184, 5);
    }

    private void Vault()
    {
        // Negative coordinates are fine, because the pen measures the extent of its paths and fits
        // that to the room.
        pen.Part(IconPaint.GunMetal, Box(6, -30, 200, 196), 6);
        pen.Part(IconPaint.Steel, Disc(106, 66, 88, 86), 5);
        pen.Part(dark, Disc(106, 66, 74, 72), 2);
        Heap(104, 84, 3);
        // The door is as tall as the round frame but only 34 wide to either side of its middle, so
        // it looks swung open.
        pen.Part(IconPaint.Steel, Disc(222, 66, 34, 86), 6);
        pen.Part(IconPaint.GunMetal, Disc(230, 66, 22, 62), 3);
        pen.Mark(IconPaint.Brass.Base, 6, "M234 34V98M222 48L246 84M246 48L222 84");
        pen.Part(IconPaint.Brass, Disc(234, 66, 6, 11), 2);
        Heap(112, 178, 5);
        Coins(-10, 184, 7);
        Coins(246, 186, 5);
    }

    private void Lock(int x, int y)
    {
        // The plate runs from y - 16 to its point at y + 22, and the keyhole, from y - 8 to y +
        // 11, stays within it.
        pen.Part(IconPaint.Brass, $"M{x - 15} {y - 16}h30v26l-15 12l-15 -12Z", 3);
        pen.Spot(Palette.Ink, Disc(x, y - 3, 5, 5) + Box(x - 2, y, 4, 11));
    }
}
