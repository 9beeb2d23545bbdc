/*
 * Defines railway props, each from one list of main parts, one of trim, a weathering and a few
 * collision boxes. Parts are measured in centimetres, but Solids and Lights are in metres, so a
 * change of size has to be made in both. The wagons stand on a common Underframe, while the engine
 * puts its own frame together from the same Wheels and Buffers. The part lists are functions that
 * run when called, but the props and their solids are made during static initialisation, in the
 * order in which the fields stand.
 */
using System.Numerics;
using SableFen.Art.HardSurface;
using static SableFen.Art.HardSurface.Parts;
using static SableFen.Art.Places.Coachwork;

namespace SableFen.Art.Places;

/// <summary>Wagons and an engine, in centimetres, with snow on whatever is level.</summary>
public static class RollingStock
{
    private static readonly Finish Snow = new(new(0.80f, 0.83f, 0.88f), 0, 0.1f, 0, GrainSize: 300),
        Coal = Iron with { Color = new(0.09f), Gloss = 0.6f, GrainSize = 40 },
        Signal = Lacquer(new(0.55f, 0.10f, 0.07f));

    /// <summary>From one end's buffers to the other's.</summary>
    private static readonly Solid buffers = Prop.Box(new(0f, 1.04f, 0f), new(2.2f, 0.44f, 9f));

    /// <summary>
    /// Must stay above Vans and below buffers: static fields are filled from top to bottom, and Van
    /// reads wagon[0] at once, which would fail on a null array. The tanker uses this very array,
    /// so a change to an element reaches it too.
    /// </summary>
    private static readonly Solid[] wagon = [Prop.Box(new(0f, 1.8f, 0f), new(2.7f, 3.6f, 8.4f)), buffers];

    public static readonly Prop[] Vans = [Van("red-van", new(0.42f, 0.17f, 0.12f)), Van("blue-van", new(0.20f, 0.28f, 0.36f))];

    /// <summary>
    /// The tank is 116 in radius round an axis at height 240, so its top is at 356. The snow starts
    /// lower, at 322 to 330, and so sinks into the iron without a gap. The thin rings at -265 and
    /// 255 are 10 wide, which centres them over the two saddles at -260 and 260.
    /// </summary>
    public static readonly Prop Tanker = new(
        "tank-wagon",
        () =>
            [
                Underframe(),
                Lathe(Lacquer(new(0.56f, 0.54f, 0.46f)), "-400,40 -384,92 -356,116 356,116 384,92 400,40", 240, sides: 20),
                Loft(Snow, "-360:330,352,70 -300:322,364,130 300:322,364,130 360:330,352,70", 2),
                Post(Iron, 38, 0, (340, 392), 3),
                Box(Iron, 190, (-280, -240), (118, 170), 2).Repeat(2, z: 520),
            ],
        () =>
            [
                Ring(Iron, "0,115 10,115 10,119 0,119", 240, 0, 20).Move(z: -265).Repeat(2, z: 520),
                Ring(Signal, "-60,115 60,115 60,117.5 -60,117.5", 240, 0, 20),
                Group(Wire(Iron, 2, "0,60,-22 0,350,-22").Repeat(2, z: 44), Wire(Iron, 1.6f, "0,90,-22 0,90,22").Repeat(8, y: 34)).Move(z: 110).Pair(124),
            ],
        Abandoned(0.7f) with
        {
            Detail = 90,
        }
    )
    {
        Solids = wagon,
    };

    /// <summary>
    /// The load lies in layers: coal starts below the rim at 250 and heaps up to 312, and the snow
    /// starts inside the coal. Seven ribs at steps of 130 run from -396 to 384, which spaces them
    /// evenly over the side.
    /// </summary>
    public static readonly Prop CoalWagon = new(
        "coal-wagon",
        () =>
            [
                Underframe(),
                Box(Lacquer(new(0.30f, 0.31f, 0.30f)), 260, (-400, 400), (118, 250), 2),
                Loft(Coal, "-390:236,256,230 -240:220,306,246 0:220,284,246 220:220,312,246 390:236,256,230", 2),
                Loft(Snow, "-330:262,278,70 -240:270,312,150 0:262,291,130 220:270,318,150 330:262,280,70", 2),
            ],
        () =>
            [
                Box(Iron, 8, (-396, -386), (112, 252), 0).Repeat(7, z: 130).Pair(132),
                Box(Snow, 12, (-402, 402), (249, 256), 2).Pair(127),
                Slab(Enamel, 2, "-120,124 -96,124 120,244 96,244", 0).Pair(130.5f),
            ],
        Abandoned(0.8f) with
        {
            Detail = 90,
        }
    )
    {
        Solids = [Prop.Box(new(0f, 1.4f, 0f), new(2.7f, 2.8f, 8.4f)), buffers],
    };

    /// <summary>A tank engine that still has its fire.</summary>
    public static readonly Prop Engine = new("tank-engine", EngineBody, EngineTrim, Abandoned(0.35f) with { Detail = 80 })
    {
        // The engine's buffers end at 460 + 40 = 500 cm, so its buffer box is 10 m long instead of
        // 9. The with expressions make a changed copy and leave the shared box alone.
        Solids = [Prop.Box(new(0f, 1.8f, 0f), new(2.8f, 3.6f, 9.6f)), buffers with { Size = buffers.Size with { Z = 10f } }],
        Lights = [new(new(0f, 3.3f, 5f), new(7f, 5.6f, 3.2f), 2f, false, false), new(new(0f, 0.5f, -2.4f), new(5f, 1.4f, 0.3f), 0f, false, false)],
    };

    /// <summary>
    /// Lathed and radial parts are drawn lying along Z and then pitched upright, so the first
    /// number of their profiles ends up as height: the tank reaches from 700 to 1120. The middle
    /// pipe and the spout are already given upright and must not be pitched.
    /// </summary>
    public static readonly Prop WaterTower = new(
        "water-tower",
        () =>
            [
                Lathe(Lacquer(new(0.40f, 0.20f, 0.14f)), "700,120 760,270 1120,270", sides: 18).Pitch(90),
                Lathe(Snow, "1118,292 1130,292 1240,14", sides: 18).Pitch(90),
                Group(Wire(Iron, 11, "0,290,0 0,230,770"), Wire(Iron, 3.5f, "0,273,215 250,0,490 0,232,740"), Wire(Iron, 5, "0,250,490 250,0,490"))
                    .Radial(4)
                    .Pitch(90),
                Wire(Iron, 16, "0,0,0 0,720,0"),
                Wire(Iron, 13, "0,640,0 0,600,360 0,520,400", 2),
            ],
        () =>
            [
                Ring(Iron, "0,269 9,269 9,275 0,275", bevel: 0, sides: 18).Move(z: 800).Repeat(4, z: 90).Pitch(90),
                Lathe(Snow, "380,1 520,12", bevel: 0, sides: 6).Pitch(90).Move(z: 400),
            ],
        Abandoned(0.6f) with
        {
            Detail = 160,
        }
    )
    {
        // One box for the tank, one for the middle pipe and four for the lowest 3 m of the legs.
        // The legs lean inward from 290 cm at the foot, so 2.84 m suits their lower part.
        Solids =
        [
            Prop.Box(new(0f, 9.4f, 0f), new(4.8f, 4f, 4.8f)),
            Prop.Box(new(0f, 3.6f, 0f), new(0.4f, 7.2f, 0.4f)),
            .. (((float, float)[])[(1f, 0f), (-1f, 0f), (0f, 1f), (0f, -1f)]).Select(leg =>
                Prop.Box(new(leg.Item1 * 2.84f, 1.5f, leg.Item2 * 2.84f), new(0.32f, 3f, 0.32f))
            ),
        ],
    };

    /// <summary>
    /// Makes a van in the given colour. The dark strips are 261 wide on a body of 260, so they
    /// stand out by half a centimetre and read as the joints between boards. The two Repeat calls
    /// on the iron posts multiply: -398 and -128, then both again 516 further on, at 118 and 388.
    /// </summary>
    private static Prop Van(string name, Vector3 color)
    {
        Finish boards = Lacquer(color) with { Gloss = 0.3f };
        return new(
            name,
            () =>
                [
                    Underframe(),
                    Bar(boards, (-400, 400), "-130,118 130,118 130,326 0,362r300 -130,326", 2),
                    Bar(Snow, (-412, 412), "-140,322 0,356r300 140,322 136,338 0,380r300 -136,338", 4),
                    Box(boards with { Color = color * 0.75f }, 8, (-90, 90), (122, 312), 1).Pair(132),
                ],
            () =>
                [
                    Box(Shadow, 261, (-400.5f, 400.5f), (142, 143.5f), 0).Repeat(8, y: 23),
                    Box(Iron, 7, (-398, -388), (116, 324), 0).Repeat(2, z: 270).Repeat(2, z: 516).Pair(132),
                    Box(Iron, 9, (-404, 404), (116, 338), 0).Pair(48),
                    Slab(Iron, 4, "-388,120 -376,120 -128,320 -140,320", 0).Pair(132),
                    Slab(Iron, 4, "388,120 376,120 128,320 140,320", 0).Pair(132),
                    Box(Iron, 6, (-100, 270), (312, 319), 0).Pair(136),
                    Box(Enamel, 2, (-370, -300), (260, 296), 0).Pair(131),
                ],
            Abandoned(0.55f) with
            {
                Detail = 110,
            }
        )
        {
            // Copies the shared box with wood as its matter, so the tanker's stays as it is.
            Solids = [wagon[0] with { Matter = Matter.Wood }, buffers],
        };
    }

    /// <summary>
    /// The wheel is drawn with a tread of radius 48 and a flange of 52, then scaled to the wanted
    /// tread. Scaling comes before the yaw, while the axle still lies along Z, so that the width of
    /// the rim is kept. The axle ends up at radius + 12, which leaves 12 cm below the tread for the
    /// rail: radius 66 gives an axle at 78.
    /// </summary>
    private static Part Wheels(Finish finish, float radius, float z) =>
        Group(
                Ring(Iron, "0,42 0,52 3,52 3,49 12,48 12,42", bevel: 0, sides: 16),
                Box(finish, 6, (4, 10), (0, 44), 0).Radial(10),
                Lathe(finish, "2,12 15,10", bevel: 0, sides: 8)
            )
            .Scale(radius / 48, radius / 48)
            .Yaw(90)
            .Move(0, radius + 12, z)
            .Pair(68);

    /// <summary>
    /// The plates end 40 beyond z, so Buffers(410) reaches 450, the end of the 9 m buffer box.
    /// </summary>
    private static Part Buffers(float z) => Lathe(Iron, "0,11 34,8 34,21 40,19", 104, 0, 10).Move(z: z).Pair(88);

    private static Part Underframe() =>
        Group(
            Box(Iron, 244, (-410, 410), (90, 119), 1),
            Wheels(Iron, 46, -250).Repeat(2, z: 500),
            Slab(Iron, 8, "-310,92 -270,44 -230,44 -190,92", 0).Repeat(2, z: 500).Pair(98),
            Buffers(410),
            Buffers(410).Scale(z: -1)
        );

    /// <summary>
    /// The lamp-coloured box inside the cab is 236 wide against 262, and larger than the window
    /// holes, so it glows through them from 13 cm within and hides its own edges. The wheels stand
    /// at -190, -14 and 162.
    /// </summary>
    private static Part[] EngineBody()
    {
        Finish green = Lacquer(new(0.12f, 0.30f, 0.20f));
        return
        [
            Box(Iron, 270, (-460, 450), (126, 136), 1),
            Box(Shadow, 120, (-440, 440), (50, 128), 0),
            Box(Signal, 270, (448, 460), (84, 136), 1).Repeat(2, z: -918),
            Rod(green, 82, (-170, 290), 232),
            Lathe(Iron, "290,88 410,88 414,74 430,40 434,8", 232, sides: 20),
            Lathe(Iron, "310,34 330,24 396,24 404,33 414,31", sides: 14).Pitch(90).Move(z: 350),
            Lathe(Finish.Brass, "304,44 320,34 356,32 374,14", sides: 14).Pitch(90).Move(z: 90),
            Box(green, 52, (-170, 220), (136, 258), 4, 12).Pair(108),
            Box(Snow, 46, (-166, 212), (257, 265), 3).Pair(108),
            Slab(green, 262, "-350,136 -170,136 -170,350 -350,350 | -320,250r10 -206,250r10 -206,326r10 -320,326r10", 2),
            Box(Finish.Lamp(0.8f, 0.34f, 0.10f), 236, (-330, -196), (244, 330), 0),
            Bar(Snow, (-368, -152), "-140,346 140,346 130,362 0,388r300 -130,362", 3),
            Box(green, 256, (-456, -350), (136, 268), 3),
            Loft(Coal, "-450:256,272,200 -400:240,300,236 -352:250,296,220", 2),
            Wheels(Signal, 66, -190).Repeat(3, z: 176),
            Rod(Iron, 32, (270, 380), 86).Pair(104),
            Buffers(460),
            Lathe(Iron, "404,15 438,19", 336, 0, 10),
            Lathe(Finish.Lamp(1f, 0.9f, 0.6f), "438,16 442,9", 336, 0, 10),
        ];
    }

    /// <summary>
    /// The coupling rods run from -196 to 170 and so span all three axles. The brass bands go from
    /// radius 81 to 84 on a boiler of 82, so they start inside it and leave no gap.
    /// </summary>
    private static Part[] EngineTrim() =>
        [
            Box(Chrome, 5, (-196, 170), (50, 62), 0).Pair(90),
            Wire(Chrome, 4, "98,56,-14 102,86,272").Pair(),
            Ring(Finish.Brass, "0,81 6,81 6,84 0,84", 232, 0).Move(z: -100).Repeat(4, z: 126),
            Wire(Chrome, 2, "70,296,-168 70,296,400").Pair(),
            Lathe(Finish.Lamp(0.7f, 0.3f, 0.1f), "-170,19 -168,19", 312, 0, 12).Pair(88),
            Box(Finish.Brass, 2, (-10, 70), (188, 216), 0).Pair(134.5f),
            Box(Chrome, 44, (434, 438), (230, 234), 0),
        ];
}
