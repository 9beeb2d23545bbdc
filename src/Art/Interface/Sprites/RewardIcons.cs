/*
 * Describes each icon as SVG path strings handed to an IconPen, listed from the back layer to the
 * front, on a board whose middle is near 64, 64. The methods only fill the pen; putting the result
 * on a canvas is left to the caller. Stars are computed instead of typed out: StarPath and
 * StarFacet both take their points from StarCorner, so a change there also reshapes the medal, the
 * experience icon and the highest rank badge.
 */
namespace SableFen.Art.Interface;

/// <summary>Icons of what is earned, counted and spent.</summary>
public static class RewardIcons
{
    public static void Cash(IconPen pen)
    {
        // Turned before the first part is added, so that both notes and their band tilt as one
        // bundle.
        pen.Rotate(-14);
        pen.Part(IconPaint.Note, "M20 46H116V94H20Z");
        pen.Part(IconPaint.Note, "M12 36H108V84H12Z");
        pen.Mark(IconPaint.Note.Shade, 3, "M21 45H99V75H21Z", fine: true);
        // A circle needs two half arcs, because an SVG arc that ends where it starts draws
        // nothing. The other round shapes here are built the same way.
        pen.Spot(IconPaint.Note.Shade, "M60 47A13 13 0 1 0 60 73A13 13 0 1 0 60 47Z");
        pen.Part(IconPaint.Bone, "M76 36H92V84H76Z", edge: 3);
    }

    public static void Gold(IconPen pen)
    {
        pen.Part(IconPaint.Brass, "M6 108L18 72H52L64 108Z");
        pen.Part(IconPaint.Brass, "M64 108L76 72H110L122 108Z");
        pen.Part(IconPaint.Brass, "M35 70L47 34H81L93 70Z");
        pen.Mark(IconPaint.Brass.Light, 4, "M53 44H75", fine: true);
        pen.Mark(IconPaint.Brass.Light, 4, "M24 82H46M82 82H104", fine: true);
        pen.Mark(IconPaint.Brass.Shade, 3, "M56 55H72M28 94H42M86 94H100", fine: true);
    }

    public static void Medal(IconPen pen)
    {
        pen.Part(IconPaint.Sea, "M26 8H54L78 54L54 66Z");
        pen.Part(IconPaint.Bone, "M102 8H74L50 54L74 66Z");
        // The disc comes after the ribbons and hides their lower ends: it begins at y 46, while
        // they reach down to 66.
        pen.Part(IconPaint.Brass, "M64 46A37 37 0 1 0 64 120A37 37 0 1 0 64 46Z");
        pen.Mark(IconPaint.Brass.Shade, 3, "M64 56A27 27 0 1 0 64 110A27 27 0 1 0 64 56Z", fine: true);
        pen.Spot(IconPaint.Brass.Shade, StarPath(64, 84, 20));
    }

    public static void Experience(IconPen pen)
    {
        // Both chevrons have one shape, the second 30 units higher; move their points together to
        // keep them parallel.
        pen.Part(IconPaint.Sea, "M14 116V94L64 62L114 94V116L64 84Z");
        pen.Part(IconPaint.Sea, "M14 86V64L64 32L114 64V86L64 54Z");
        pen.Part(IconPaint.Bone, StarPath(64, 22, 19), edge: 3);
    }

    public static void Skull(IconPen pen)
    {
        pen.Part(IconPaint.Bone, "M64 8C32 8 12 29 12 57C12 73 19 83 31 89L34 116H94L97 89C109 83 116 73 116 57C116 29 96 8 64 8Z", edge: 6);
        pen.Spot(Palette.Ink, "M28 56C28 46 37 42 46 44C55 46 57 54 54 63C51 71 43 74 36 72C30 70 28 64 28 56Z");
        // The left eye mirrored about x 64: each x becomes 128 minus x, so 28 turns into 100.
        pen.Spot(Palette.Ink, "M100 56C100 46 91 42 82 44C73 46 71 54 74 63C77 71 85 74 92 72C98 70 100 64 100 56Z");
        pen.Spot(Palette.Ink, "M64 68L73 87H55Z");
        pen.Mark(Palette.Ink, 5, "M52 99V116M64 99V116M76 99V116");
        pen.Mark(IconPaint.Bone.Shade, 3, "M78 14L72 26L80 33L75 40", fine: true);
    }

    /// <summary>Brass, with the watch's lantern on it.</summary>
    /// <summary>The helmet of the boss hunt's big one.</summary>
    public static void Diver(IconPen pen)
    {
        pen.Part(IconPaint.Brass, "M24 92H104L116 118H12Z", edge: 4);
        pen.Part(IconPaint.Brass, "M64 8C34 8 16 30 16 58C16 84 34 100 64 100C94 100 112 84 112 58C112 30 94 8 64 8Z", edge: 6);
        pen.Part(IconPaint.GunMetal, "M64 30A27 27 0 1 0 64 84A27 27 0 1 0 64 30Z", edge: 4);
        pen.Spot(Palette.Ink, "M64 38A19 19 0 1 0 64 76A19 19 0 1 0 64 38Z");
        // The bars are as long as the glass is wide, so they meet the metal ring around it.
        pen.Mark(IconPaint.Brass.Light, 4, "M56 38V76M72 38V76M46 50H82M46 64H82");
        pen.Spot(IconPaint.Brass.Shade, "M22 48H34V68H22ZM94 48H106V68H94Z", fine: true);
    }

    public static void EventToken(IconPen pen)
    {
        pen.Part(IconPaint.Brass, "M64 8A56 56 0 1 1 64 120A56 56 0 1 1 64 8Z");
        pen.Mark(IconPaint.Brass.Shade, 4f, "M64 19A45 45 0 1 1 64 109A45 45 0 1 1 64 19Z");
        pen.Part(IconPaint.GunMetal, "M54 28H74L80 42H48Z", 2);
        pen.Part(IconPaint.Sea, "M47 42H81L76 84H52Z", 2);
        pen.Part(IconPaint.GunMetal, "M45 84H83V95H45Z", 2);
        pen.Spot(IconPaint.Bone.Light, "M64 50C73 60 73 69 64 77C55 69 55 60 64 50Z");
    }

    public static void Star(IconPen pen)
    {
        pen.Part(IconPaint.Brass, StarPath(64, 68, 58), edge: 2);
        // Five facets, one for each point, light one side of the star. Their radius of 49 against
        // 58 leaves a rim of the base brass around them.
        for (var point = 0; point < 5; point++)
        {
            pen.Spot(IconPaint.Brass.Light, StarFacet(64, 68, 49, point));
        }
    }

    public static void Clock(IconPen pen)
    {
        pen.Part(IconPaint.GunMetal, "M54 6H74V22H54Z");
        pen.Part(IconPaint.GunMetal, "M97 22L110 34L101 43L88 31Z", edge: 2);
        pen.Part(IconPaint.Steel, "M64 18A51 51 0 1 0 64 120A51 51 0 1 0 64 18Z");
        pen.Part(IconPaint.Bone, "M64 32A37 37 0 1 0 64 106A37 37 0 1 0 64 32Z", edge: 3);
        // A wedge from the hub at 64, 69 with radius 31, running from twelve to about two o'clock.
        pen.Spot(IconPaint.Signal.Base, "M64 69L64 38A31 31 0 0 1 91 54Z");
        pen.Mark(Palette.Ink, 7, "M64 46V69L82 80");
        // Ticks stand at nine, six and three only; the wedge and the upright hand already mark
        // twelve.
        pen.Mark(Palette.Ink, 4, "M34 69H39M64 99V94M94 69H89", fine: true);
    }

    public static void Energy(IconPen pen)
    {
        pen.Part(IconPaint.Steel, "M48 6H80V24H48Z", edge: 3);
        pen.Part(IconPaint.GunMetal, "M24 20H104V120H24Z");
        pen.Mark(IconPaint.GunMetal.Light, 3, "M34 31H94M34 109H94", fine: true);
        pen.Part(IconPaint.Signal, "M74 28L38 76H58L50 112L92 60H70Z", edge: 3);
    }

    /// <summary>
    /// Joins ten corners, tips and notches in turn, into one closed path around the given middle.
    /// The radius is measured to the tips.
    /// </summary>
    internal static string StarPath(float x, float y, float radius)
    {
        var corners = Enumerable.Range(0, 10).Select(i => StarCorner(x, y, radius, i));
        return $"M{string.Join("L", corners)}Z";
    }

    /// <summary>The lit half of one point of a star.</summary>
    private static string StarFacet(float x, float y, float radius, int point) =>
        $"M{x} {y}L{StarCorner(x, y, radius, point * 2)}L{StarCorner(x, y, radius, point * 2 + 9)}Z";

    /// <summary>
    /// Even indexes are tips and odd ones notches, 36 degrees apart and clockwise from the top.
    /// Indexes above 9 simply wrap round, which lets StarFacet add 9 to reach the notch just before
    /// a tip. For a middle of 64, 68 and radius 58, index 0 gives "64 10" and index 1 "79.68
    /// 46.42".
    /// </summary>
    private static string StarCorner(float x, float y, float radius, int index)
    {
        var reach = index % 2 == 0 ? radius : radius * 0.46f;
        // Half a turn is five steps; the -0.5 moves index 0 from the right to the top, since y
        // runs down.
        var angle = MathF.PI * (index / 5f - 0.5f);
        // Invariant formatting keeps the decimal point a point; a comma from the user's culture
        // would split one number into two in the path.
        return FormattableString.Invariant($"{x + reach * MathF.Cos(angle):0.##} {y + reach * MathF.Sin(angle):0.##}");
    }
}
