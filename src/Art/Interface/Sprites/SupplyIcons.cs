/*
 * Draws each supply icon by calling an IconPen with SVG path text whose coordinates lie between 5
 * and 123. Order is the layering: what is drawn later covers what came before, so pieces run from
 * back to front, with loose ends tucked under the next piece. The boosts call BoostPlate first and
 * then lay ink on it, with details in the plate's own amber. The class keeps no state of its own,
 * so the methods can be called in any order.
 */
namespace SableFen.Art.Interface;

/// <summary>Icons of supplies. Boosts are ink stencils on one amber plate, so they read as a family.</summary>
public static class SupplyIcons
{
    public static void Grenade(IconPen pen)
    {
        // The neck runs down to 44 while the body starts at 40, so the body drawn next hides the
        // joint.
        pen.Part(IconPaint.Steel, "M44 24H76V44H44Z", edge: 3);
        pen.Part(IconPaint.Olive, "M60 40C34 40 22 58 22 80C22 104 38 120 60 120C82 120 98 104 98 80C98 58 86 40 60 40Z", edge: 6);
        pen.Mark(IconPaint.Olive.Shade, 5, "M26 66H94M24 90H96M48 43V117M73 43V117");
        pen.Part(IconPaint.Steel, "M48 10H84L106 38V74L95 78V44L78 24H48Z", edge: 3);
        // The ring is one path stroked twice: ink 13 wide, then brass 6 wide, which leaves (13 -
        // 6) / 2 = 3.5 units of ink on either side. The circle needs two half arcs, because an SVG
        // arc that ends where it starts draws nothing.
        pen.Mark(Palette.Ink, 13, "M30 14A13 13 0 1 0 30 40A13 13 0 1 0 30 14Z");
        pen.Mark(IconPaint.Brass.Base, 6, "M30 14A13 13 0 1 0 30 40A13 13 0 1 0 30 14Z");
    }

    public static void AidKit(IconPen pen)
    {
        // The handle's feet reach 34, four units below the top of the case at 30, so the case has
        // to follow and hide them.
        pen.Part(IconPaint.GunMetal, "M42 34V14H86V34H76V24H52V34Z", edge: 3);
        pen.Part(IconPaint.Sea, "M10 30H118V112H10Z", edge: 6);
        pen.Mark(IconPaint.Sea.Shade, 3, "M28 34V108M100 34V108", fine: true);
        // Centred on 64,71, the middle of the case, with arms 20 wide.
        pen.Part(IconPaint.Bone, "M54 42H74V61H93V81H74V100H54V81H35V61H54Z", edge: 3);
    }

    public static void DamageBoost(IconPen pen)
    {
        BoostPlate(pen);
        pen.Spot(Palette.Ink, "M64 22L71 45L90 31L82 53L106 56L85 68L100 87L77 82L75 106L62 86L46 103L47 80L24 82L42 66L24 50L47 51L43 29L58 44Z");
        pen.Spot(IconPaint.Signal.Base, "M64 54A11 11 0 1 0 64 76A11 11 0 1 0 64 54Z");
    }

    public static void FireRateBoost(IconPen pen)
    {
        BoostPlate(pen);
        // A cartridge is 20 wide and starts 24 after the last one, so the gaps are 4 and the row
        // spans 30 to 98, centred on 64. At x = 30 the tip lies at 40,28.
        foreach (var x in new[] { 30, 54, 78 })
        {
            pen.Spot(Palette.Ink, $"M{x} 92V54C{x} 42 {x + 4} 34 {x + 10} 28C{x + 16} 34 {x + 20} 42 {x + 20} 54V92Z");
            pen.Spot(Palette.Ink, $"M{x} 96H{x + 20}V104H{x}Z");
        }
    }

    public static void InfiniteBullets(IconPen pen)
    {
        BoostPlate(pen);
        // One closed stroke that passes twice through 64,64; both loops must keep that point to
        // stay joined.
        pen.Mark(Palette.Ink, 13, "M64 64C54 48 27 43 27 64C27 85 54 80 64 64C74 48 101 43 101 64C101 85 74 80 64 64Z");
        pen.Spot(Palette.Ink, "M52 24H70C76 25 80 27 83 31C80 35 76 37 70 38H52ZM44 24H49V38H44Z", fine: true);
    }

    public static void NoReload(IconPen pen)
    {
        BoostPlate(pen);
        pen.Spot(Palette.Ink, "M48 28H80V66C80 82 85 92 92 101L62 108C53 98 48 82 48 66Z");
        pen.Mark(IconPaint.Signal.Base, 4, "M56 44H72M56 58H72M58 72H74", fine: true);
        // The amber stroke is 19 wide against 9 for the ink one, so 5 units stay on both sides.
        // Without them the bar would melt into the ink magazine.
        pen.Mark(IconPaint.Signal.Base, 19, "M30 96L98 34");
        pen.Mark(Palette.Ink, 9, "M30 96L98 34");
    }

    public static void DoubleCash(IconPen pen)
    {
        BoostPlate(pen);
        // The signs on top are stroked in the plate's colour, so they look cut out of this ink.
        pen.Spot(Palette.Ink, "M20 36H108V92H20Z");
        pen.Mark(IconPaint.Signal.Base, 9, "M34 54L52 76M52 54L34 76");
        pen.Mark(IconPaint.Signal.Base, 9, "M66 56C68 46 76 44 82 45C91 47 93 56 87 63L67 82H94");
    }

    public static void DoubleExperience(IconPen pen)
    {
        BoostPlate(pen);
        pen.Spot(Palette.Ink, "M32 72V52L64 26L96 52V72L64 46Z");
        // The same chevron 30 units lower, which leaves 10 units of plate between the two. Change
        // both paths together.
        pen.Spot(Palette.Ink, "M32 102V82L64 56L96 82V102L64 76Z");
    }

    public static void DoubleCritical(IconPen pen)
    {
        BoostPlate(pen);
        pen.Mark(Palette.Ink, 9, "M64 36A28 28 0 1 0 64 92A28 28 0 1 0 64 36Z");
        // The ticks cross the ring and stop 18 from the centre, 9 short of the dot.
        pen.Mark(Palette.Ink, 9, "M64 22V46M64 82V106M22 64H46M82 64H106");
        pen.Spot(Palette.Ink, "M64 55A9 9 0 1 0 64 73A9 9 0 1 0 64 55Z");
    }

    public static void Unbreakable(IconPen pen)
    {
        BoostPlate(pen);
        pen.Spot(Palette.Ink, "M20 40H104V56C92 58 82 62 80 72V82L94 92V100H38V92L52 82V70C50 62 30 58 20 40Z");
        pen.Mark(IconPaint.Signal.Base, 3, "M44 48H96", fine: true);
    }

    public static void Chest(IconPen pen)
    {
        pen.Part(IconPaint.Olive, "M8 56H120V114H8Z", edge: 6);
        pen.Part(IconPaint.Olive, "M8 56L18 20H110L120 56Z", edge: 5);
        pen.Part(IconPaint.GunMetal, "M22 56H36V114H22ZM92 56H106V114H92Z", edge: 2);
        // Comes after body and lid because it spans their seam at 56.
        pen.Part(IconPaint.Signal, "M50 46H78V76L64 84L50 76Z", edge: 3);
        pen.Spot(Palette.Ink, "M64 54A6 6 0 0 1 67 65V73H61V65A6 6 0 0 1 64 54Z");
        pen.Mark(IconPaint.Olive.Light, 3, "M44 100H84", fine: true);
    }

    public static void ModChip(IconPen pen)
    {
        // The pins run right across; the chip covers them from 26 to 102 and leaves 12 units
        // showing at each end.
        pen.Mark(Palette.Ink, 14, "M14 42H114M14 64H114M14 86H114M42 14V114M64 14V114M86 14V114");
        pen.Mark(IconPaint.Brass.Base, 7, "M14 42H114M14 64H114M14 86H114M42 14V114M64 14V114M86 14V114");
        pen.Part(IconPaint.Sea, "M26 26H102V90L90 102H26Z", edge: 5);
        pen.Part(IconPaint.GunMetal, "M42 42H86V86H42Z", edge: 3);
        pen.Spot(IconPaint.Signal.Base, "M67 47L50 68H62L60 81L78 60H66Z");
    }

    public static void Drone(IconPen pen)
    {
        // Arms first, so that the rotors cover their ends and the hull covers their crossing.
        pen.Part(IconPaint.GunMetal, "M30 22L106 98L98 106L22 30ZM98 22L106 30L30 106L22 98Z", edge: 2);
        // Each pair is the centre of a rotor. For 28,28 the outer circle of radius 23 starts at
        // 28,5 and the inner one of radius 15 at 28,13, which leaves a rim of 8.
        foreach (var (x, y) in new[] { (28, 28), (100, 28), (28, 100), (100, 100) })
        {
            pen.Part(IconPaint.Steel, $"M{x} {y - 23}A23 23 0 1 0 {x} {y + 23}A23 23 0 1 0 {x} {y - 23}Z", edge: 4);
            pen.Spot(IconPaint.GunMetal.Shade, $"M{x} {y - 15}A15 15 0 1 0 {x} {y + 15}A15 15 0 1 0 {x} {y - 15}Z");
            pen.Mark(IconPaint.Steel.Light, 4, $"M{x - 11} {y + 6}L{x + 11} {y - 6}", fine: true);
        }

        pen.Part(IconPaint.Olive, "M50 32H78L88 50V82L76 98H52L40 82V50Z", edge: 5);
        pen.Part(IconPaint.Signal, "M64 44A12 12 0 1 0 64 68A12 12 0 1 0 64 44Z", edge: 3);
        pen.Mark(IconPaint.Olive.Shade, 4, "M54 80H74M56 88H72", fine: true);
    }

    public static void Armour(IconPen pen)
    {
        pen.Part(IconPaint.Olive, "M26 10H46C48 26 80 26 82 10H102V38C104 50 110 56 116 60V114H12V60C18 56 24 50 26 38Z", edge: 6);
        pen.Part(IconPaint.GunMetal, "M34 42H94V74H34Z", edge: 4);
        // Three pouches 26 wide with gaps of 5. The flap lines below follow their x positions and
        // must move with them.
        pen.Part(IconPaint.Olive, "M20 82H46V108H20ZM51 82H77V108H51ZM82 82H108V108H82Z", edge: 3);
        pen.Mark(IconPaint.Olive.Shade, 3, "M22 90H44M53 90H75M84 90H106", fine: true);
    }

    /// <summary>
    /// Has to be the first drawing of a boost, or it would cover the stencil. A change here reaches
    /// each boost.
    /// </summary>
    private static void BoostPlate(IconPen pen)
    {
        pen.Part(IconPaint.Signal, "M34 8H94L122 64L94 120H34L6 64Z", edge: 5);
    }
}
