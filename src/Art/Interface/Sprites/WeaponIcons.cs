/*
 * Draws each gun lying along x, stock at low x and muzzle at high x, and leaves the slant to the
 * pen. Rotate therefore comes before the first part in each method. Parts follow from back to
 * front and overlap by a few units, so that a later one hides the joint.
 */
namespace SableFen.Art.Interface;

/// <summary>Icons of gun kinds: short, thick guns, muzzle to the upper right, told apart by silhouette.</summary>
public static class WeaponIcons
{
    /// <summary>
    /// Shared by rifle, shotgun and sniper, so that they lean alike. Negative values lift the
    /// muzzle.
    /// </summary>
    private const float Slant = -38;

    public static void Rifle(IconPen pen)
    {
        // The drawing is 150 units long, from x = -12 to 138, and needs shortening; the pistol,
        // 110 long, does without.
        pen.Rotate(Slant, shorten: 0.76f);
        pen.Part(IconPaint.GunMetal, "M96 52H138V61H96Z", edge: 3);
        pen.Part(IconPaint.GunMetal, "M126 42H132V54H126Z", edge: 2);
        pen.Part(IconPaint.GunMetal, "M58 76L76 76C77 92 83 102 91 111L74 117C64 106 58 92 58 76Z", edge: 4);
        pen.Part(IconPaint.Olive, "M32 74H46L40 102H25Z", edge: 3);
        pen.Part(IconPaint.Olive, "M-12 56L22 52V76L-12 88Z", edge: 4);
        // Comes after magazine, grip and stock because it covers their joints: its lower edge at
        // 78 hides the magazine's top at 76.
        pen.Part(IconPaint.GunMetal, "M16 48H84V78H16Z", edge: 4);
        pen.Part(IconPaint.Olive, "M80 48H110V70H80Z", edge: 4);
        pen.Mark(IconPaint.GunMetal.Light, 3, "M30 60H64", fine: true);
    }

    public static void Shotgun(IconPen pen)
    {
        pen.Rotate(Slant, shorten: 0.76f);
        pen.Part(IconPaint.GunMetal, "M50 44H142V55H50Z", edge: 3);
        pen.Part(IconPaint.GunMetal, "M50 57H134V68H50Z", edge: 3);
        // Lies across both tubes and bridges the gap between them, from 55 to 57.
        pen.Part(IconPaint.Wood, "M76 52H116V78H76Z", edge: 4);
        pen.Mark(IconPaint.Wood.Shade, 4, "M86 56V75M96 56V75M106 56V75");
        pen.Part(IconPaint.Wood, "M-14 66L20 52L34 78L10 82L-14 98Z", edge: 4);
        pen.Part(IconPaint.GunMetal, "M18 44H62V76H24Z", edge: 4);
        pen.Mark(Palette.Ink, 5, "M34 78C36 92 52 92 54 78");
    }

    public static void Pistol(IconPen pen)
    {
        pen.Rotate(-14);
        pen.Part(IconPaint.Wood, "M22 58H58L50 116H12Z", edge: 5);
        // Ink 12 wide under metal 5 wide leaves a rim of 3.5. The guard's ends at y = 62 vanish
        // under the frame, which reaches down to 68.
        pen.Mark(Palette.Ink, 12, "M58 62C62 88 84 88 84 62");
        pen.Mark(IconPaint.GunMetal.Base, 5, "M58 62C62 88 84 88 84 62");
        pen.Part(IconPaint.GunMetal, "M18 50H112V68H22Z", edge: 3);
        pen.Part(IconPaint.Steel, "M14 24H122V54H14Z", edge: 5);
        pen.Mark(IconPaint.Steel.Shade, 5, "M26 32V47M36 32V47M46 32V47");
        pen.Spot(Palette.Ink, "M72 30H96V40H72Z", fine: true);
        pen.Mark(IconPaint.Wood.Shade, 3, "M28 76L46 76M26 88L44 88M24 100L42 100", fine: true);
    }

    public static void Sniper(IconPen pen)
    {
        pen.Rotate(Slant, shorten: 0.76f);
        pen.Part(IconPaint.GunMetal, "M80 62H150V70H80Z", edge: 3);
        pen.Part(IconPaint.GunMetal, "M138 57H152V75H138Z", edge: 3);
        pen.Part(IconPaint.Canvas, "M-22 64L26 60L86 60V78H50L42 98H28L30 80L4 82L-22 96Z", edge: 4);
        pen.Part(IconPaint.GunMetal, "M40 48H46V62H40ZM66 48H72V62H66Z", edge: 1);
        // Follows its two rings and covers their tops, which begin at 48 while the tube's
        // underside is at 50.
        pen.Part(IconPaint.Steel, "M20 32H34L40 36H72L80 29H96V55H80L72 50H40L34 53H20Z", edge: 4);
        pen.Spot(IconPaint.Signal.Base, "M88 34H94V50H88Z");
    }

    public static void Crossbow(IconPen pen)
    {
        pen.Rotate(-45);
        // The string goes under limbs and stock. Like the limbs, it mirrors around y = 64.
        pen.Mark(Palette.Ink, 10, "M88 10L44 64L88 118");
        pen.Mark(IconPaint.Bone.Base, 4, "M88 10L44 64L88 118");
        pen.Part(IconPaint.GunMetal, "M84 4C112 22 122 44 122 64C122 84 112 106 84 124L80 114C98 100 106 82 106 64C106 46 98 28 80 14Z", edge: 4);
        pen.Part(IconPaint.Wood, "M-10 56H110V74H40L34 96H20L22 76L-10 82Z", edge: 4);
        pen.Part(IconPaint.Signal, "M38 58H128V66H38Z", edge: 1);
        // Starts 4 units before the shaft's end at 128, so no gap opens.
        pen.Part(IconPaint.Steel, "M124 48L148 62L124 76Z", edge: 3);
    }
}
