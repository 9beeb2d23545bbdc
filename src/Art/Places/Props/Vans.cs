/*
 * Builds two ambulances and a lorry on one chassis. Cab supplies the front and all four wheels,
 * and Ward or Bed puts the body behind it; CabTrim holds the details of the front, which
 * AmbulanceTrim extends. Ward takes a flag that opens the rear doors and hollows the box, and
 * OpenAmbulance adds matching door solids. Part shapes are in centimetres with the front at +z,
 * solids and lights in metres, so a change to a shape has to be carried over to its solid by hand.
 */
using System.Numerics;
using SableFen.Art.HardSurface;
using SableFen.Engine;
using static SableFen.Art.HardSurface.Parts;
using static SableFen.Art.Places.Coachwork;

namespace SableFen.Art.Places;

/// <summary>Ambulances and lorries: the same cab in front, a body behind.</summary>
public static class Vans
{
    /// <summary>
    /// Positions along z. Wheels, arches and lips all read them, so an axle moves together with its
    /// opening.
    /// </summary>
    private const float FrontAxle = 205,
        RearAxle = -150;

    /// <summary>
    /// The two boxes meet at z 1.5: the taller covers -2.82 to 1.5 and reaches 2.4 high, the bonnet
    /// 1.5 to 2.98 and 1.5 high. The props below copy this reference while static fields are being
    /// set, so it must stay above them.
    /// </summary>
    private static readonly Solid[] solids = [Prop.Box(new(0, 1.25f, -0.66f), new(2.06f, 2.3f, 4.32f)), Prop.Box(new(0, 0.8f, 2.24f), new(1.92f, 1.4f, 1.48f))];
    private static readonly Finish White = Lacquer(new(0.56f, 0.57f, 0.55f)),
        Stripe = Lacquer(new(0.44f, 0.12f, 0.10f)),
        Drab = Lacquer(new(0.24f, 0.27f, 0.23f)) with { Gloss = 0.35f };
    private static readonly Finish Canvas = new(new(0.28f, 0.28f, 0.24f), 0, 0.08f, 0, GrainSize: 300);

    public static readonly Prop Ambulance = new(
        "ambulance",
        () => [.. Cab(White), .. Ward(isOpen: false)],
        AmbulanceTrim,
        Abandoned(0.5f, crash: new(-115, 110, 250))
    )
    {
        Solids = solids,
        Lights = [new PlaceLight(new Vector3(0f, 2.75f, 0.95f), new Vector3(0.5f, 1.1f, 4.2f), 1.6f, ShinesDown: false, Flickers: true)],
    };

    public static readonly Prop OpenAmbulance = new("open-ambulance", () => [.. Cab(White), .. Ward(isOpen: true)], AmbulanceTrim, Abandoned(0.6f))
    {
        Solids = [.. solids, OpenDoor(1f), OpenDoor(-1f)],
        Lights = [new PlaceLight(new Vector3(0f, 1.9f, -2.7f), new Vector3(2.4f, 2.2f, 1.7f), 0f, ShinesDown: false, Flickers: false)],
    };

    /// <summary>
    /// Bed lofts the canvas through 13 sections 29.8 apart. Sections 0, 3, 6, 9 and 12 are the
    /// hoops at 104 by 70; those between are 100 by 65, which makes the sag.
    /// </summary>
    public static readonly Prop Lorry = new("lorry", () => [.. Cab(Drab), .. Bed()], () => CabTrim(Drab), Abandoned(0.55f, crash: new(115, 110, 250)))
    {
        Solids = solids,
    };

    /// <summary>
    /// Follows the door that Ward swings by -118 degrees about its hinge at x 88, z -262. The
    /// door's middle lies 44 from the hinge and lands near x 108, z -301, hence 1.08 and -3.02. A
    /// flat box looks the same after half a turn, so 62 stands for -118.
    /// </summary>
    private static Solid OpenDoor(float side) =>
        new(new Vector3(1.08f * side, 1.46f, -3.02f), new Vector3(0.86f, 1.68f, 0.1f), Angles.ToRotation(0f, 62f * side), SolidKind.Iron);

    /// <summary>
    /// Cuts the front arches alone; Ward cuts the rear ones from its own box. Bed needs none, since
    /// its planks start at 84 and the wheels end at 38 + 38 = 76.
    /// </summary>
    private static Part[] Cab(Finish paint) =>
        [
            Box(Shadow, 120, (-250, 275), (28, 62), 0),
            Slab(paint, 186, "100,40 286,40 288,104r14 222,124 100,124", 4).Cut(Arches(45, 60, FrontAxle, 38)),
            Slab(Glass, 176, "100,122 218,122 178,196 100,196", 0),
            Slab(paint, 8, "100,121 224,121 180,200 100,200|116,130r4 205,130r4 172,189r4 116,189r4", 1).Pair(88),
            Slab(paint, 184, "100,192 186,192 176,207r16 100,209", 4),
            Wheel(38, 93, FrontAxle, 38).Pair(),
            Wheel(38, 99, RearAxle, 38).Pair(),
            Plate(Shadow, 96, (66, 98), 287.5f),
            Plate(Lens, 24, (78, 96), 288).Pair(66),
            Plan(Iron, (38, 58), "256,-96 298,-92r12 298,92r12 256,96", 2),
        ];

    /// <summary>
    /// The cracks must lie along the windscreen, which leans back 40 over a rise of 74: atan(40 /
    /// 74) is 28.4 degrees. At height 160 the glass is at z 197.5, so 198 puts them just in front.
    /// </summary>
    private static Part[] CabTrim(Finish paint) =>
        [
            Lips(paint, 46, 93, FrontAxle, 38),
            Plate(Chrome, 92, (69, 71), 289).Repeat(5, y: 6),
            Plate(Amber, 24, (68, 75), 288).Pair(66),
            Plate(Enamel, 46, (42, 54), 298),
            Wire(Shadow, 0.9f, "0,44,108 0,120,108").Pair(93),
            Wire(Shadow, 0.9f, "0,44,152 0,84,158 0,96,204 0,120,206").Pair(93),
            Box(Black, 3, (114, 130), (110, 114), 0).Pair(94),
            Box(Iron, 14, (104, 156), (34, 39), 0).Pair(92),
            Box(Black, 15, (196, 201), (134, 162), 1.5f).Pair(110),
            Wire(Black, 1.2f, "90,126,204 110,136,200").Pair(),
            Wire(Black, 0.9f, "-62,125,219 -22,140,210").Repeat(2, x: 72),
            Cracks(28).Pitch(28.4f).Move(-34, 160, 198),
        ];

    private static Part[] Ward(bool isOpen)
    {
        // The arches reach 38 + 46 = 84 high, which keeps them under the open ward's floor at 88.
        Part box = Box(White, 204, (-260, 100), (44, 246), 5).Cut(Arches(46, 66, RearAxle, 38));
        Part door = Group(
            Box(White, 86, (-3, 3), (62, 230), 1.5f),
            Box(Glass, 56, (-3.6f, 3.6f), (156, 208), 0),
            Box(Stripe, 84, (-3.4f, 3.4f), (102, 122), 0),
            Box(Black, 4, (-6, 0), (128, 146), 0).Move(-34)
        );
        // Three bars at 0, 60 and 120 degrees give six arms. Each is 0.2 wider than the last, so
        // their overlapping faces do not share a plane.
        Part star = Group([.. Enumerable.Range(0, 3).Select(i => Box(Lacquer(new(0.13f, 0.22f, 0.38f)), 205 + i * 0.2f, (-8, 8), (-32, 32), 0).Pitch(i * 60))]);
        // Stripe and star are wider than the 204 box, so they show on both sides. Cutting a 200
        // wide core out of them leaves thin skins, which keeps them from crossing the hollow ward.
        return
        [
            isOpen ? box.Cut(Box(Enamel with { Color = new(0.36f, 0.40f, 0.38f) }, 172, (-280, 10), (88, 228), 0)) : box,
            door.Move(44, 0, -262).Yaw(isOpen ? -118 : 0, -262, 88).Pair(),
            Box(Stripe, 205, (-254, 95), (102, 122), 0).Cut(Box(Stripe, 200, (-300, 200), (0, 200), 0)),
            Box(Stripe, 187, (110, 230), (102, 118), 0),
            star.Move(0, 180, -170).Cut(Box(White, 200, (-300, 200), (0, 300), 0)),
            Box(Black, 2, (-70, 40), (156, 208), 0, 7).Pair(102),
            Box(Glass, 2, (-66, 36), (160, 204), 0).Pair(102.6f),
            Box(Lens with { Color = new(0.16f, 0.32f, 0.80f) }, 120, (74, 96), (246, 260), 2),
            Box(Iron, 190, (-282, -256), (40, 48), 1),
            .. isOpen ? (Part[])[Box(Canvas, 58, (-290, -80), (104, 114), 3).Yaw(5, -180), Box(Chrome, 52, (-270, -90), (88, 104), 0).Yaw(5, -180)] : [],
        ];
    }

    private static Part[] AmbulanceTrim() =>
        [
            .. CabTrim(White),
            Lips(Black, 47, 102, RearAxle, 38),
            Plate(Red, 9, (70, 98), -260).Pair(93),
            Box(Amber, 2, (-246, -228), (222, 232), 0).Repeat(2, z: 314).Pair(102.4f),
            Wire(Shadow, 0.8f, "0,52,-88 0,238,-88").Repeat(2, z: 146).Pair(102.4f),
            Box(Chrome, 2, (-254, 95), (214, 216.5f), 0).Pair(102.2f),
            Box(White, 50, (-120, -60), (245, 255), 2),
        ];

    /// <summary>Planks around the bed, and canvas that sags between its hoops.</summary>
    private static Part[] Bed() =>
        [
            Box(Drab with { Grain = Grain.Wood }, 206, (-268, 94), (84, 99), 1).Repeat(3, y: 16),
            Box(Iron, 211, (-266, -259), (78, 132), 0).Repeat(5, z: 87.5f),
            Loft(
                Canvas,
                [
                    .. Enumerable
                        .Range(0, 13)
                        .Select(i => new Section(new(0, 172, -266 + i * 29.8f), new(i % 3 == 0 ? 104 : 100, 0, 0), new(0, i % 3 == 0 ? 70 : 65, 0))),
                ],
                6,
                24
            ),
            Plate(Shadow, 130, (132, 216), -267),
            Box(Iron, 130, (-260, 90), (60, 84), 0),
            Rod(Iron, 20, (-60, 40), 56).Pair(76),
            Box(Black, 34, (-202, -200), (22, 84), 0).Pair(86),
            Plate(Red, 16, (68, 78), -264).Pair(84),
        ];
}
