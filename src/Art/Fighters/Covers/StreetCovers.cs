/*
 * Defines four street covers as static values whose shapes are built in code. A Cover takes an
 * intact Prop, then a broken one or null, then its width and depth in metres, while the parts are
 * laid out in centimetres: the counter top is 212 long and its Width is 2.1. A Prop takes two
 * functions that return parts, and these place what the private helpers below make. Broken props
 * call many of the same helpers again, with parts tilted, lowered or left out, and add loose
 * debris. Trough passes null for its broken prop.
 */
using SableFen.Art.HardSurface;
using SableFen.Art.Places;
using static SableFen.Art.Fighters.Joinery;
using static SableFen.Art.HardSurface.Parts;

namespace SableFen.Art.Fighters;

/// <summary>What the lantern quarter's traders left behind.</summary>
public static class StreetCovers
{
    /// <summary>
    /// Static field initialisers run from top to bottom, so these finishes are set before the
    /// covers below are constructed. The with expressions make changed copies, which leaves Sacking
    /// itself as it was for the rice sacks.
    /// </summary>
    private static readonly Finish tin = new(new(0.46f, 0.45f, 0.40f), 0.8f, 0.4f, 0.6f, GrainSize: 90),
        leaf = Enamel(0.30f, 0.42f, 0.22f) with { Gloss = 0.2f, Wear = 0 },
        orange = Enamel(0.72f, 0.38f, 0.10f) with { Gloss = 0.3f, Wear = 0 },
        cloth = Sacking with { Color = new(0.52f, 0.16f, 0.11f) };

    /// <summary>Tea for export, soldered in tin and nailed in wood.</summary>
    public static readonly Cover TeaChests = new(
        "tea-chests",
        new Prop(
            "cover-tea-chests",
            () => [Chest(-66, 0, 0, 4), Chest(-2, 0, 3, -3), Chest(63, 0, -2, 6), Chest(-38, 58, 0, -7), Chest(30, 58, 2, 5)],
            () => [Mark(-38, 58, -7), Mark(30, 58, 5), Mark(63, 0, 6), Mark(-66, 0, 4)],
            Worn
        ),
        new Prop(
            "cover-tea-chests-broken",
            () =>
                [
                    Chest(-66, 0, 0, 4),
                    Chest(-2, 0, 3, -3),
                    Chest(63, 0, -2, 6),
                    Chest(0, 0, 0, 0).Cut(Box(Splinters, 80, (-40, 40), (34, 80), 0).Roll(12)).Move(-30, 58, 2),
                ],
            () =>
                [
                    Loft(Enamel(0.13f, 0.10f, 0.07f) with { Gloss = 0.02f, Wear = 0 }, "0:0,2,20 14:0,12,60 44:0,10,54 60:0,2,16").Move(24, 0, 30),
                    Shard(44, 30, 58, 10, 10, 30, 60),
                    Shard(40, 60, 1, 48, 0, 70, 88),
                    Shard(46, -40, 1, 52, 0, 150, 88),
                    Mark(63, 0, 6),
                ],
            Worn
        ),
        Width: 2f,
        Depth: 0.66f
    )
    {
        // The kind belongs to the whole cover, so the intact and the broken prop share it,
        // whatever tin or lacquer their parts carry.
        Kind = SolidKind.Wood,
    };

    /// <summary>A market stall's counter, lacquered red, its baskets still full.</summary>
    public static readonly Cover Counter = new(
        "counter",
        new Prop(
            "cover-counter",
            () =>
                [
                    Table(Planks),
                    Box(Lacquer, 208, (33, 36), (12, 86), 0.8f),
                    Box(cloth, 150, (36, 38), (52, 88), 0.4f),
                    Basket(-66, orange, 5),
                    Basket(-12, leaf, 3),
                    Basket(44, orange, 7),
                    Box(tin, 26, (-12, 14), (89, 111), 1.5f).Yaw(9).Move(86),
                ],
            () => [Panels(0), Panels(-69), Panels(69), Box(Finish.Brass, 14, (38, 38.8f), (62, 76), 0.2f)],
            Worn
        ),
        new Prop(
            "cover-counter-broken",
            () =>
                [
                    Table(Grey).Roll(-2.4f).Move(0, -4),
                    Box(Lacquer, 80, (33, 36), (12, 80), 0.8f).Move(-62),
                    Box(Lacquer, 54, (33, 36), (12, 66), 0.8f).Roll(-8).Move(78),
                    Basket(-66, orange, 5).Move(y: -6),
                ],
            () =>
                [
                    Shard(56, 0, 30, 38, -60, 80, 8),
                    Shard(60, 20, 1, 56, 0, 30, 88),
                    Shard(48, -50, 1, 54, 0, 110, 88),
                    Shard(50, 24, 82, 4, 12, 60, 20),
                    .. Enumerable.Range(0, 9).Select(i => Lathe(orange, "-4,1 -2,4 2,4 4,1", sides: 7).Move(i * 47 % 150 - 70, 4, 46 + i * 29 % 26)),
                ],
            Worn
        ),
        Width: 2.1f,
        Depth: 0.75f
    )
    {
        Kind = SolidKind.Wood,
    };

    /// <summary>A porter's cart with sacks of rice.</summary>
    public static readonly Cover Cart = new(
        "cart",
        new Prop("cover-cart", () => [Barrow(0), .. Sacks(8)], () => [Spokes(-97), Spokes(97)], Worn),
        new Prop(
            "cover-cart-broken",
            () => [Barrow(0).Roll(-7).Move(0, -6), .. Sacks(5).Select(sack => sack.Move(-8, -9))],
            () =>
                [
                    Spokes(-97).Roll(-7).Move(0, -6),
                    Loft(Sacking with { Color = new(0.80f, 0.77f, 0.68f) }, "0:0,1,20 16:0,8,70 44:0,7,60 60:0,1,20").Move(46, 0, 24),
                    Shard(64, 60, 1, 62, 0, 50, 88),
                    Shard(46, -20, 1, 60, 0, 120, 88),
                ],
            Worn
        ),
        Width: 2f,
        Depth: 0.86f
    )
    {
        Kind = SolidKind.Wood,
    };

    /// <summary>A stone trough for carp, one of those along the whole street.</summary>
    public static readonly Cover Trough = new(
        "trough",
        new Prop(
            "cover-trough",
            () =>
                [
                    Bar(Granite, (-34, 34), "-104,0r3 104,0r3 100,18r3 96,22 96,84r3 102,92r3 102,104r4 -102,104r4 -102,92r3 -96,84 -96,22 -100,18r3", 2.5f)
                        .Cut(Box(Granite, 178, (-24, 24), (60, 120), 2)),
                    Box(Coachwork.Glass with { Color = new(0.10f, 0.19f, 0.17f) }, 178, (-24, 24), (60, 94), 0),
                ],
            () =>
                [
                    .. new (float, float, float)[] { (-58, 6, 15), (-20, -8, 19), (34, 5, 17), (66, -6, 13) }.Select(pad =>
                        Lathe(leaf, FormattableString.Invariant($"0,{pad.Item3} 1,{pad.Item3}"), sides: 12).Pitch(90).Move(pad.Item1, 94, pad.Item2)
                    ),
                    Lathe(Enamel(0.80f, 0.52f, 0.55f), "0,2 5,7 9,8 13,4", sides: 8).Pitch(90).Move(-18, 95, -6),
                    Loft(leaf, "0:-1,1,2 12:-2,2,7 22:-0.4,0.4,1").Pitch(70).Move(70, 95, -6).Repeat(3, x: -7, z: 5),
                    Relief(0),
                    Relief(-62),
                    Relief(62),
                ],
            Worn
        ),
        null,
        Width: 2.05f,
        Depth: 0.7f
    );

    /// <summary>
    /// This is a property, so it makes a new finish at each read and, unlike tin, does not depend
    /// on its place among the static fields.
    /// </summary>
    private static Finish Granite => new(new(0.44f, 0.44f, 0.43f), 0, 0.12f, 0.2f, Grain.Mottle, 70);

    /// <summary>
    /// Builds the chest around its own origin with its base at 0, then turns it, then moves it.
    /// Turning after the move would swing it around the middle of the prop instead. The tin edges
    /// reach 28 where the planks end at 27, so they stand 1 proud at front and back. The upper and
    /// lower strips are one box repeated 51 higher: 0 to 5 becomes 51 to 56, level with the top. A
    /// Mark must be given the same x, y and yaw as its chest to sit squarely on the front.
    /// </summary>
    private static Part Chest(float x, float y, float z, float yaw) =>
        Group(
                Box(Planks, 58, (-27, 27), (0, 56), 1),
                Box(tin, 5, (25.5f, 28), (0, 56), 0.4f).Pair(27),
                Box(tin, 5, (-28, -25.5f), (0, 56), 0.4f).Pair(27),
                Box(tin, 59, (25.5f, 28), (0, 5), 0.4f).Repeat(2, y: 51),
                Box(tin, 59, (-28, -25.5f), (0, 5), 0.4f).Repeat(2, y: 51),
                Box(Dark, 58.6f, (-27.4f, 27.4f), (27, 28), 0)
            )
            .Yaw(yaw)
            .Move(x, y, z);

    /// <summary>The grower's stamp: a ring and three leaves.</summary>
    private static Part Mark(float x, float y, float yaw) =>
        Group(
                Ring(Lacquer, "27,13 27.4,13 27.4,15 27,15", bevel: 0, sides: 18).Move(y: 28),
                Slab(Lacquer, 0.4f, "0,-8 4,0 0,9 -4,0", 0).Yaw(90).Move(0, 28, 27.2f),
                Slab(Lacquer, 0.4f, "0,-8 4,0 0,9 -4,0", 0).Yaw(90).Roll(58).Move(0, 28, 27.2f),
                Slab(Lacquer, 0.4f, "0,-8 4,0 0,9 -4,0", 0).Yaw(90).Roll(-58).Move(0, 28, 27.2f)
            )
            .Yaw(yaw)
            .Move(x, y);

    /// <summary>
    /// The wares rely on these heights: the top ends at 89, where the baskets start, and the shelf
    /// ends at 33, where the two cases are set. Only the top and the shelf take the given wood, so
    /// the broken counter turns grey there while legs and cases keep their own finishes.
    /// </summary>
    private static Part Table(Finish wood) =>
        Group(
            Box(wood, 212, (-37, 37), (84, 89), 1),
            Box(Dark, 9, (-33, -24), (0, 84), 0.8f).Pair(98),
            Box(Dark, 9, (24, 33), (0, 84), 0.8f).Pair(98),
            Box(wood, 200, (-30, 32), (30, 33), 0.6f),
            Case(Planks, Dark, 52, 40, 44).Move(-56, 33),
            Case(Grey, Dark, 48, 38, 44).Yaw(5).Move(40, 33)
        );

    /// <summary>
    /// A frame laid on the lacquered front board, which ends at 36, where this begins. The lower
    /// rail spans 18 to 21 and its repeat 44 to 47, so together they match the uprights from 18 to
    /// 47. It reaches 29.5 to either side of x; with frames at 0 and 69 that leaves a gap of 10
    /// between them.
    /// </summary>
    private static Part Panels(float x) =>
        Group(Box(Dark, 58, (36, 37.4f), (18, 21), 0.3f).Repeat(2, y: 26), Box(Dark, 3, (36, 37.4f), (18, 47), 0.3f).Pair(28)).Move(x);

    /// <summary>
    /// The basket stands on the counter top at 89 and holds eleven fruits in a fixed heap. The seed
    /// is no random seed but an angle in radians added to all of them, so it turns the heap and the
    /// same number gives the same basket. Steps of 2.4 radians, about 137.5 degrees, keep
    /// neighbours in the count from lying side by side. With seed 5 the first fruit has sine -0.96
    /// and cosine 0.28, and lands 4.8 to the left and 1.4 forward of the centre.
    /// </summary>
    private static Part Basket(float x, Finish fruit, int seed) =>
        Group([
            Lathe(Rope, "0,15 2,18 14,22 16,22 16,19", sides: 14).Pitch(90).Move(x, 89, 2),
            .. Enumerable
                .Range(0, 11)
                .Select(i =>
                {
                    (float sin, float cos) = MathF.SinCos(i * 2.4f + seed);
                    // The first three fruits lie 5 from the middle at height 108, on top of the
                    // other eight, which lie 13 out at 104. The underscore is there because out is
                    // a C# keyword.
                    float out_ = i < 3 ? 5 : 13;
                    return Lathe(fruit, "-4.6,1.5 -2.6,4.6 2.6,4.6 4.6,1.5", sides: 7).Yaw(i * 50).Move(x + sin * out_, i < 3 ? 108 : 104, 2 + cos * out_);
                }),
        ]);

    /// <summary>
    /// The bed ends at 49 when y is 0, which is the height of the lowest sacks. The y value lifts
    /// the bed and its two rails alone; to shift the whole barrow, move the returned group, as the
    /// broken cart does.
    /// </summary>
    private static Part Barrow(float y) =>
        Group(
            Box(Planks, 184, (-34, 34), (44 + y, 49 + y), 0.8f),
            Box(Dark, 188, (30, 35), (46 + y, 62 + y), 0.8f),
            Box(Dark, 188, (-35, -30), (46 + y, 62 + y), 0.8f),
            Case(Grey, Dark, 84, 42, 50).Yaw(3).Move(-30),
            Case(Planks, Dark, 62, 38, 50).Yaw(-6).Move(48),
            Pin(Coachwork.Iron, 3, 200, 0, 36),
            Wire(Dark, 3.2f, "-60,46,-30 -60,60,-62 -60,78,-80").Pair(),
            Box(Dark, 7, (22, 30), (0, 46), 0.6f).Pair(70)
        );

    /// <summary>
    /// The wheel is modelled around the z axis, then yawed so that its axle runs along x. Its tyre
    /// has radius 37 and its centre is set at 37, so it just touches the ground. Spokes run from 6
    /// to 32, which sinks them 1 into the hub of radius 7 and 1 into the rim that starts at 31. In
    /// the broken cart the remaining wheel repeats the barrow's roll and move, or it would leave
    /// the axle.
    /// </summary>
    private static Part Spokes(float x) =>
        Group(
                Ring(Dark, "-2.5,31 2.5,31 2.5,36 -2.5,36", sides: 20),
                Ring(Coachwork.Iron, "-2.8,35.6 2.8,35.6 2.8,37 -2.8,37", bevel: 0, sides: 20),
                Lathe(Dark, "-6,5 -4,7 4,7 6,5", sides: 10),
                Box(Dark, 3, (-1.4f, 1.4f), (6, 32), 0.3f).Radial(10)
            )
            .Yaw(90)
            .Move(x, 37);

    /// <summary>
    /// The order of the list is the order of stacking: three sacks on the bed, three on those, two
    /// on top. Taking from the front therefore removes the upper sacks first, and a count of 5
    /// leaves the full bottom row and two above it. A count over 8 still gives 8, and 0 gives none.
    /// Colours alternate by index.
    /// </summary>
    private static Part[] Sacks(int count) =>
        [
            .. new (float X, float Y, float Yaw)[]
            {
                (-58, 49, 86),
                (0, 49, 94),
                (57, 49, 88),
                (-56, 70, 92),
                (2, 71, 85),
                (58, 70, 95),
                (-30, 91, 91),
                (28, 91, 84),
            }
                .Take(count)
                .Select((at, i) => Sack(Sacking with { Color = i % 2 == 0 ? new(0.58f, 0.52f, 0.40f) : new(0.52f, 0.45f, 0.33f) }, 62, at.X, at.Y, 0, at.Yaw)),
        ];

    /// <summary>
    /// The trough's front face is at 34. The plate starts at 33.4, slightly inside the stone, so no
    /// gap can show behind it, and stands out to 35.4. The ring and the bar across it reach 37, so
    /// they rise above the plate.
    /// </summary>
    private static Part Relief(float x) =>
        Group(
                Box(Granite, 50, (33.4f, 35.4f), (34, 76), 1),
                Ring(Granite, "34,9 37,9 37,12 34,12", bevel: 0.6f, sides: 14).Move(y: 55),
                Slab(Granite, 30, "34,52 37,54 37,57 34,59", 1)
            )
            .Move(x);
}
