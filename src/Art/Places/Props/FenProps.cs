/*
 * Builds the fixed props of the fen as static fields, each from a name, two lambdas that list its
 * parts, a weathering and, in an initialiser, the boxes that stand for it in collisions. Parts are
 * measured in centimetres but Solids in metres, so a change of shape has to be carried over by
 * hand, divided by 100. The finishes at the top are derived from one another and shared, so
 * recolouring one can alter several props. Trap is the one shape with its own method, as the pile
 * of eel traps needs it three times.
 */
using SableFen.Art.HardSurface;
using SableFen.Engine;
using static SableFen.Art.HardSurface.Parts;
using static SableFen.Art.Places.Coachwork;

namespace SableFen.Art.Places;

/// <summary>What the people of the fen left behind, in centimetres.</summary>
public static class FenProps
{
    /// <summary>Metres from where a zombie lands to the mouth of the pipe that he slid out of.</summary>
    public const float PipeMouth = 1.35f;

    /// <summary>
    /// Static fields are set in the order they are written: Tarred has to come before Planks, and
    /// Planks before Wicker, because each copies the one above. A new GrainSize on Tarred therefore
    /// reaches all three.
    /// </summary>
    private static readonly Finish Tarred = Finish.Walnut with { Color = new(0.25f, 0.23f, 0.19f), GrainSize = 260 },
        Planks = Tarred with { Color = new(0.42f, 0.36f, 0.27f) },
        Wicker = Planks with { Color = new(0.52f, 0.42f, 0.24f) },
        Rusty = Lacquer(new(0.36f, 0.22f, 0.14f));

    /// <summary>
    /// The well is cut from 4 up to 60, past the rim at 38, so it is open above and keeps a floor
    /// 12 thick over the underside at -8. Being 98 wide in a hull of 112, it leaves sides of 7.
    /// </summary>
    public static readonly Prop Punt = new(
        "punt",
        () =>
            [
                Slab(Lacquer(new(0.20f, 0.36f, 0.38f)), 112, "-270,38 -190,-8 190,-8 270,38", 2).Cut(Box(Planks, 98, (-196, 196), (4, 60), 0)),
                Box(Planks, 104, (-110, -84), (24, 28)).Repeat(2, z: 180),
            ],
        () =>
            [
                Box(Tarred, 6, (-268, 268), (36, 42)).Pair(56),
                Wire(Wicker, 2.5f, "-30,30,-200 40,66,250"),
                Box(Tarred, 98, (-160, -155), (4, 9), 0).Repeat(6, z: 62),
            ],
        Abandoned(0.4f)
    )
    {
        // From -0.12 to 0.42 m in height, which takes in the hull and the rails on top of it,
        // whose upper edge is at 42 cm.
        Solids = [Prop.Box(new(0f, 0.15f, 0f), new(1.2f, 0.54f, 5.4f), SolidKind.Wood)],
    };

    /// <summary>
    /// The lower two lie at a height of 26, the outer radius of their hoops, and so touch the
    /// ground. The third rests in the hollow between them: from (0, 70) to (27, 26) is about 52,
    /// twice that radius. The two solids follow the pile, meeting at 0.52 m.
    /// </summary>
    public static readonly Prop EelTraps = new(
        "eel-traps",
        () => [Trap().Move(-27, 26), Trap().Yaw(8).Move(27, 26, 10), Trap().Yaw(170).Move(0, 70)],
        () => [Wire(Wicker, 1.5f, "0,70,60 30,20,90 80,2,70 110,2,120", 3)],
        Abandoned(0.2f)
    )
    {
        Solids =
        [
            Prop.Box(new(0f, 0.26f, 0.1f), new(1.06f, 0.52f, 1.46f), SolidKind.Wood),
            Prop.Box(new(0f, 0.74f, -0.06f), new(0.68f, 0.44f, 1.36f), SolidKind.Wood),
        ],
    };

    /// <summary>The outfall of a drain, its mouth at the origin and facing +z, on a trestle.</summary>
    public static readonly Prop Outfall = new(
        "outfall",
        () =>
            [
                Ring(Rusty, "-420,50 -420,56 -10,56 -10,66 0,66 0,50", 146, sides: 18),
                Lathe(Shadow, "-260,51 -250,51", 146, 0, 12),
                Wire(Rusty, 55, "0,146,-410 0,130,-490 0,60,-540 0,-50,-550", 2),
                Bar(Tarred, (-70, -52), "-86,-30 -70,-30 -50,88 50,88 70,-30 86,-30 64,104 -64,104").Repeat(2, z: -270),
            ],
        () => [Ring(Iron, "0,55 8,55 8,63 0,63", 146, 0, 18).Move(z: -140).Repeat(3, z: -130), Rod(Iron, 2.5f, (0, 4), 60, 0).Radial(12).Move(y: 146)],
        Abandoned(0.9f)
    )
    {
        // Reaches from the mouth at z = 0 back to z = -6 m, so it also covers the bend where the
        // pipe turns down, and from the ground to 2 m, trestle included.
        Solids = [Prop.Box(new(0f, 1f, -3f), new(1.3f, 2f, 6f))],
    };

    /// <summary>A tipping tub of the peat railway, still loaded.</summary>
    public static readonly Prop PeatTub = new(
        "peat-tub",
        () =>
            [
                Bar(Rusty, (-80, 80), "-70,122 -22,48r12 22,48r12 70,122", 2),
                Box(Iron, 110, (-100, 100), (32, 44)),
                Pin(Iron, 20, 150, -55, 28, 0).Repeat(2, z: 110),
                Loft(Tarred with { Grain = Grain.Mottle }, "-76:112,124,110 -40:106,150,128 30:106,144,128 76:112,124,110", 2),
            ],
        () => [Box(Iron, 6, (-84, 84), (118, 126)).Pair(70), Bar(Iron, (80, 86), "-40,44 40,44 6,96 -6,96").Repeat(2, z: -166)],
        Abandoned(0.9f)
    )
    {
        // As long as the iron underframe, which runs from -100 to 100, and 1.3 m high, just above
        // the rim of the tub at 122.
        Solids = [Prop.Box(new(0f, 0.65f, 0f), new(1.4f, 1.3f, 2f))],
    };

    /// <summary>The mill that kept the fen dry. Its sails face +z; one has lost its slats.</summary>
    public static readonly Prop Windpump = new(
        "windpump",
        () =>
            [
                Lathe(Tarred, "-60,330 300,280 1050,180", sides: 8).Pitch(90),
                Loft(Enamel, "-230:1050,1130,120 -150:1030,1270,350 120:1030,1290,370 220:1050,1180,160", 2.4f),
                Ring(Planks, "400,260 400,400 412,400 412,260", sides: 8).Pitch(90),
                Box(Finish.Lamp(0.7f, 0.5f, 0.2f), 50, (180, 236), (640, 720), 0),
                Group(
                        Box(Planks, 22, (0, 20), (0, 860), 0).Radial(4),
                        Group([
                            .. ((float[])[0, 90, 270]).Select(turn =>
                                Group(Box(Enamel, 170, (4, 10), (200, 222), 0).Move(80).Repeat(12, y: 56), Box(Planks, 10, (2, 12), (200, 840), 0).Move(165))
                                    .Roll(turn)
                            ),
                        ])
                    )
                    .Roll(32)
                    .Move(0, 1150, 290),
                Rod(Iron, 30, (200, 330), 1150),
            ],
        () => [Box(Shadow, 110, (270, 312), (0, 210), 0)],
        Abandoned(0.4f) with
        {
            Detail = 200,
        }
    )
    {
        // Two equal boxes, one turned by 45 degrees, come closer to the eight-sided tower than one
        // could. They do not taper as it does, so they fit best near the foot.
        Solids =
        [
            Prop.Box(new(0f, 5f, 0f), new(5.8f, 10f, 5.8f), SolidKind.Wall),
            new(new(0f, 5f, 0f), new(5.8f, 10f, 5.8f), Angles.ToRotation(0f, 45f), SolidKind.Wall),
        ],
    };

    /// <summary>
    /// Lies along z with its axis through the origin, so the caller has to lift it by its radius of
    /// 26. The four hoops start at -60, -38, -16 and 6, all on the straight part, which begins to
    /// narrow at 10.
    /// </summary>
    private static Part Trap() =>
        Group(
            Lathe(Tarred, "-60,22 10,22 70,6", bevel: 0, sides: 8),
            Ring(Wicker, "0,21 5,21 5,26 0,26", bevel: 0, sides: 10).Move(z: -60).Repeat(4, z: 22),
            Wire(Wicker, 1.2f, "0,24,-60 0,24,10 0,8,72").Radial(9)
        );
}
