/*
 * Builds a tram car and a bus around one torn hull. Each prop hands over functions that return its
 * parts: Body stacks outlines into the hull and cuts the hole, Railway adds the tram's running and
 * roof gear, and Trim lays details on the finished surface. The bus passes wheel arches into Body
 * and brings road wheels instead of Railway. Part shapes are in centimetres with the length along
 * z, the solids in metres. Static fields are set in written order, so solids must stay above both
 * props.
 */
using SableFen.Art.HardSurface;
using static SableFen.Art.HardSurface.Parts;
using static SableFen.Art.Places.Coachwork;

namespace SableFen.Art.Places;

/// <summary>A tram car of the harbour line, 8.6 metres long, and a bus with the same body. The middle of the right side was torn open.</summary>
public static class Tram
{
    public const float Width = 2.3f;

    /// <summary>From one window pillar to the next, in centimetres.</summary>
    private const float Bay = 102;

    /// <summary>
    /// Corners as z,x pairs. The half-width 115 is half of Width in centimetres; past z 368 the
    /// sides narrow to 66 at the ends.
    /// </summary>
    private const string Floor = "-368,-115 368,-115 424,-66 424,66 368,115 -368,115 -424,66 -424,-66";

    private static readonly Solid[] solids = [Prop.Box(new(0, 1.5f, 0), new(Width, 3f, 8.5f))];
    private static readonly Finish Cream = Lacquer(new(0.52f, 0.49f, 0.40f)),
        Green = Lacquer(new(0.16f, 0.28f, 0.25f)),
        Maroon = Lacquer(new(0.40f, 0.12f, 0.10f));
    private static readonly Finish Roof = Iron with { Color = new(0.30f, 0.30f, 0.29f), GrainSize = 320 };

    public static readonly Prop Car = new("tram", () => [.. Body(Green), .. Railway()], () => Trim(Green), Abandoned(0.6f) with { Detail = 90 })
    {
        Solids = solids,
    };

    /// <summary>
    /// Arches and wheels share z -260 and a step of 520, which puts the second axle at 260. Change
    /// both together, or the wheels leave their openings.
    /// </summary>
    public static readonly Prop Bus = new(
        "bus",
        () => [.. Body(Maroon, Arches(54, 80, -260, 46).Repeat(2, z: 520)), Wheel(46, 113, -260, 46).Repeat(2, z: 520).Pair()],
        () => Trim(Maroon),
        Abandoned(0.55f) with
        {
            Detail = 90,
        }
    )
    {
        Solids = solids,
    };

    private static Part[] Body(Finish skirt, params Part[] arches)
    {
        // Spans x -10 to 160, being 170 wide around 75, so it breaks through the right wall at 115
        // and leaves the left one at -115 whole.
        Part tear = Slab(Shadow, 170, "-150,92 40,92 47,130 38,170 48,215 30,252 -60,246 -140,254 -160,205 -150,160 -161,120", 0).Move(75);
        Part pillar = Box(Cream, 8, (-8, 8), (130, 244), 1).Move(111.5f);
        Part endPillars = Box(Cream, 10, (416, 424), (130, 244), 1).Pair(62);
        // Pillars stand at (i - 3.5) * 102, so 2 and 3 fall at z -153 and -51, inside the tear,
        // and are put on the left side alone.
        return
        [
            Plan(skirt, (40, 112), Floor, 1.5f).Cut([tear, .. arches]),
            Plan(Cream, (113, 138), Floor, 1.5f).Cut(tear),
            Plan(Glass, (136, 242), Floor, 0).Scale(0.955f, 1, 0.988f).Cut(tear),
            Plan(Cream, (238, 268), Floor, 1.5f).Cut(tear),
            .. Enumerable.Range(0, 8).Select(i => pillar.Move(z: (i - 3.5f) * Bay)).Select((part, i) => i is 2 or 3 ? part.Scale(x: -1) : part.Pair()),
            pillar.Move(z: -166),
            endPillars,
            endPillars.Scale(z: -1),
            Loft(Roof, "-430:262,274,128 -410:256,286,170 -368:250,296,236 0:250,298,238 368:250,296,236 410:256,286,170 430:262,274,128", 3.5f),
            Box(Shadow, 150, (-380, 380), (24, 44), 0),
            .. ((float[])[1, -1]).Select(end =>
                Group(
                        Plan(Iron, (42, 58), "392,-104 434,-70 434,70 392,104", 1.5f),
                        Lathe(Chrome, "423,17 431,15", 92, 0, 12),
                        Lathe(Lens, "430,13 434,8", 92, 0, 12),
                        Plate(Shadow, 96, (244, 262), 424)
                    )
                    .Scale(z: end)
            ),
        ];
    }

    /// <summary>Bogies, the clerestory and a pantograph that has come down askew.</summary>
    private static Part[] Railway() =>
        [
            Lathe(Iron, "0,36 3,36 3,32 13,32 13,26 9,24", bevel: 0, sides: 14).Yaw(90).Move(0, 33, -260).Repeat(2, z: 110).Repeat(2, z: 410).Pair(72),
            Slab(Iron, 6, "-300,40 -110,40 -130,22 -280,22", 0).Repeat(2, z: 410).Pair(91),
            Box(Cream, 110, (-310, 310), (292, 314), 0),
            Box(Roof, 126, (-322, 322), (313, 321), 3),
            Box(Glass, 111, (-292, -236), (300, 310), 0).Repeat(8, z: 75.5f),
            Group(Wire(Iron, 2, "34,0,0 22,42,78 8,76,6").Pair(), Wire(Iron, 2.4f, "-70,66,6 -48,78,6 48,78,6 70,66,6")).Roll(9).Move(0, 321, 110),
        ];

    private static Part[] Trim(Finish skirt)
    {
        // The bar is 88 long and the gap between pillars 102 - 16 = 86, so its ends run 1 into
        // them. The seam at 51, half a bay out, falls on a pillar's middle.
        Part bay = Group(Box(Cream, 3, (-44, 44), (208, 212), 0).Move(111), Box(Shadow, 1, (50.4f, 51.6f), (42, 137), 0).Move(114.8f));
        // Bays -1 and 0 lie at the tear, so they too go to the left side alone.
        return
        [
            .. Enumerable.Range(-3, 7).Select(i => i is -1 or 0 ? bay.Move(z: i * Bay).Scale(x: -1) : bay.Move(z: i * Bay).Pair()),
            Slab(Shadow, 1, "170,146 200,160 226,142 240,176 228,200 196,188 174,204 182,176", 0).Move(110).Repeat(2, z: -510).Pair(),
            Cracks(34).Yaw(90).Move(110.2f, 176, 104),
            Cracks(40).Move(-14, 186, 419.2f),
            Box(Enamel, 1.5f, (130, 290), (70, 102), 0).Pair(115),
            Box(Maroon, 1.5f, (138, 170), (76, 96), 0).Pair(115.4f),
            Box(Black, 1.5f, (180, 280), (88, 94), 0).Pair(115.4f),
            Box(Black, 1.5f, (180, 250), (78, 82), 0).Pair(115.4f),
            Box(Iron, 16, (-140, -94), (96, 160), 3).Repeat(3, z: 62).Move(-4),
        ];
    }
}
