/*
 * Defines the covers that CoverLayout places on its maps, many of them in several spots, so a
 * change to one shows wherever it is used. Each Cover joins a whole look, usually a broken one,
 * and the Width and Depth from which Cover makes its solids. Looks and solids are independent:
 * whoever reshapes a look must adjust the sizes by hand. The private methods build parts in
 * centimetres, while Width and Depth are in metres. The sandbags and the concrete are sculpted
 * instead, by Sandbag and Barrier, and the cars come from StreetProps.
 */
using System.Numerics;
using SableFen.Art.HardSurface;
using SableFen.Art.Places;
using static SableFen.Art.Fighters.Joinery;
using static SableFen.Art.HardSurface.Parts;

namespace SableFen.Art.Fighters;

/// <summary>What stands about on a quay.</summary>
public static class QuayCovers
{
    private static readonly Finish blue = Enamel(0.20f, 0.32f, 0.42f),
        rust = Enamel(0.46f, 0.25f, 0.15f);

    /// <summary>
    /// The left case spans -106 to 6 and the right one about 11 to 99, which gives the width of
    /// 2.05 m. Whole, they are 114 and 84 + 34 = 118 high, near the 1.15 m of Cover's solid;
    /// broken, the tallest case is 90, as is the solid.
    /// </summary>
    public static readonly Cover Cases = new(
        "cases",
        new Prop(
            "cover-cases",
            () =>
                [
                    Case(Planks, Dark, 112, 114, 92).Move(-50),
                    Case(Grey, Dark, 88, 84, 84).Yaw(7).Move(55, 0, 3),
                    Case(Planks, Dark, 66, 34, 50).Yaw(-11).Move(52, 84, 0),
                ],
            () => [Coil(18, 9, 3).Move(-62, 114, 4)],
            Worn
        ),
        new Prop(
            "cover-cases-broken",
            () => [Case(Planks, Dark, 112, 90, 92, 2, 3, 4).Roll(-3).Move(-50), Case(Grey, Dark, 88, 84, 84, 1, 2, 4).Yaw(12).Move(57, 0, 5)],
            () =>
                [
                    Shard(60, -30, 84, 20, 24, 80, 10),
                    Shard(48, -80, 80, -10, -20, 200, 30),
                    Shard(70, 10, 1, 62, 2, 60, 88),
                    Shard(52, 66, 1, 64, 0, 130, 88),
                    Shard(44, -58, 1, 66, 3, 20, 86),
                    Shard(40, 52, 82, 6, 30, 30, 12),
                ],
            Worn
        ),
        Width: 2.05f,
        Depth: 0.95f
    )
    {
        Kind = SolidKind.Wood,
    };

    /// <summary>
    /// The drums stand on the pallet, whose top is at 14. In the broken look they are dented before
    /// they are lifted, tipped or laid down, because Dented measures height from the drum's own
    /// foot.
    /// </summary>
    public static readonly Cover Drums = new(
        "drums",
        new Prop(
            "cover-drums",
            () =>
                [
                    Pallet(200, 74),
                    OilDrum(blue, -66, 0).Move(y: 15),
                    OilDrum(rust, -3, 4, 60).Move(y: 15),
                    OilDrum(blue, 62, -2, 140).Move(y: 15),
                    Roll(58, 20, 100, 112),
                ],
            () => [Lashing(64), Lashing(67.2f)],
            Worn
        ),
        new Prop(
            "cover-drums-broken",
            () =>
                [
                    Pallet(200, 74),
                    OilDrum(blue, -66, 0).Warp(Dented(-66)).Move(y: 14),
                    OilDrum(rust, -3, 4, 60).Warp(Dented(20)).Roll(6).Move(y: 16),
                    OilDrum(blue, 0, 0).Warp(Dented(0)).Pitch(90).Yaw(9).Move(64, 43, 44),
                ],
            () => [Holes(-66, 29), Holes(-3, 33)],
            Worn
        ),
        Width: 2f,
        Depth: 0.76f
    )
    {
        Kind = SolidKind.Iron,
    };

    /// <summary>
    /// The axles are 96 long and sit at -50 and 50, so the pair spans 1.96 m. The broken look takes
    /// two bites out of the left reel and replaces the right one by a smaller one, 92 high instead
    /// of 108.
    /// </summary>
    public static readonly Cover Reels = new(
        "reels",
        new Prop("cover-reels", () => [Reel(-50, 58, 0), Reel(50, 54, 5)], () => [], Worn),
        new Prop(
            "cover-reels-broken",
            () =>
                [
                    Reel(-50, 58, 0).Cut(Box(Splinters, 60, (-90, 90), (92, 140), 0).Roll(14).Move(-76), Box(Splinters, 20, (10, 90), (60, 140), 0).Move(-10)),
                    Reel(50, 46, 24),
                ],
            () => [Shard(66, -20, 1, 64, 0, 40, 88), Shard(50, 40, 1, 66, 0, 100, 88), Shard(54, -92, 1, 58, 4, 10, 84)],
            Worn
        ),
        Width: 1.95f,
        Depth: 1.1f
    )
    {
        Kind = SolidKind.Wood,
    };

    /// <summary>Mooring bitts with a ship's hawser still on them. No bullet moves those.</summary>
    public static readonly Cover Bollards = new(
        "bollards",
        new Prop(
            "cover-bollards",
            () =>
                [
                    Slab(Coachwork.Iron, 196, "-36,0r4 36,0r4 32,12r4 -32,12r4", 2),
                    Lathe(Coachwork.Iron, "8,25 22,20 92,20 98,31 106,33 114,29 118,12", sides: 20).Pitch(90).Pair(58),
                    Pin(Coachwork.Iron, 7, 60, 0, 84).Move(92).Pair(),
                ],
            () => [.. Enumerable.Range(0, 8).SelectMany(i => new[] { Hawser(16 + i * 9.2f, i % 2 == 0 ? 1 : -1) })],
            Worn
        ),
        null,
        Width: 1.9f,
        Depth: 0.74f
    )
    {
        // As there is no broken look, Cover.Build returns the whole one alone.
        Kind = SolidKind.Iron,
    };

    /// <summary>
    /// Both looks take the same bounds and paint and differ only in the flag passed to
    /// Sandbag.Wall.
    /// </summary>
    public static readonly Cover Sandbags = new(
        "sandbags",
        new Prop(
            "cover-sandbags",
            Sandbag.Bounds,
            0.026f,
            () => Sandbag.Wall(isWhole: true),
            new PropPainter { Main = new Vector3(0.40f, 0.36f, 0.28f) }.At,
            2f
        ),
        new Prop(
            "cover-sandbags-broken",
            Sandbag.Bounds,
            0.026f,
            () => Sandbag.Wall(isWhole: false),
            new PropPainter { Main = new Vector3(0.40f, 0.36f, 0.28f) }.At,
            2f
        ),
        Width: 2.2f,
        Depth: 0.7f
    )
    {
        // The kind stays at its default, Wall, which doesn't tell sacking from stone, so the
        // matter is named here.
        Matter = Matter.Sacking,
    };

    /// <summary>
    /// The depth is that of the foot, 2 * 0.28 m. The rubble of the broken look lies outside it and
    /// so stops nothing.
    /// </summary>
    public static readonly Cover Concrete = new(
        "concrete",
        new Prop("cover-concrete", Barrier.Bounds, 0.028f, () => Barrier.Make(isWhole: true), new PropPainter(0.2f).At, 1.5f),
        new Prop("cover-concrete-broken", Barrier.Bounds, 0.028f, () => Barrier.Make(isWhole: false), new PropPainter(0.2f).At, 1.5f),
        Width: 2.3f,
        Depth: 0.56f
    );

    /// <summary>Behind the boot of a car that was left across the way.</summary>
    public static readonly Cover Car = OfCar("car", StreetProps.Cars[1]),
        OtherCar = OfCar("other-car", StreetProps.Cars[0]);

    /// <summary>
    /// Both cars turn into the same wreck. The list is read while this class is being initialised,
    /// so with fewer than four cars no cover of this class could be used.
    /// </summary>
    private static Cover OfCar(string name, Prop car) => new(name, car, StreetProps.Cars[3], Width: 1.74f, Depth: 4.2f) { Kind = SolidKind.Iron };

    private static Part Pallet(float width, float depth)
    {
        const int Slats = 5;
        const float Slat = 11;
        // The slats are spread so that the last ends flush with the edge: for a depth of 74 they
        // start (74 - 11) / 4 = 15.75 apart, which leaves gaps of 4.75.
        return Group(
            Box(Grey, 9, (-depth / 2, depth / 2), (0, 10), 0.5f).Pair(width / 2 - 5),
            Box(Grey, 9, (-depth / 2, depth / 2), (0, 10), 0.5f),
            Box(Grey, width, (-depth / 2, -depth / 2 + Slat), (10, 14), 0.5f).Repeat(Slats, z: (depth - Slat) / (Slats - 1))
        );
    }

    /// <summary>A rope round all three drums. It lies close to them: what ran through their sides would end in mid-air.</summary>
    private static Part Lashing(float y)
    {
        // Comes to 30.2, just off the drum's side of 29. The ropes run between the drum's two
        // ribs, which reach equally far.
        const float Thick = 1.5f,
            Away = 29 + Thick * 0.8f;
        IEnumerable<Vector3> HalfRound(float x, float z, float from) =>
            Enumerable
                .Range(0, 9)
                .Select(i =>
                {
                    (float sin, float cos) = MathF.SinCos(float.DegreesToRadians(from + i * 22.5f));
                    return new Vector3(x + cos * Away, y, z + sin * Away);
                });
        // Goes round the left end from front to back, then round the right end from back to front.
        // The middle drum stands 4 further forward, to z = 33, and a straight rope would pass at
        // about 29, inside it; hence the extra point. At the back the straight line clears it. The
        // first point is repeated to close the loop.
        Vector3[] outer = [.. HalfRound(-66, 0, 90), .. HalfRound(62, -2, 270), new(-3, y, 4 + Away)];
        return Wire(Rope, Thick, [.. outer, outer[0]]);
    }

    /// <summary>A rolled tarpaulin on top, which makes drums chest high.</summary>
    private static Part Roll(float half, float radius, float low, float high)
    {
        // The arguments are not the final sizes: the roll is 3 * half long and has half the given
        // radius. With 58, 20, 100 and 112 it is 174 long, 10 in radius and centred at 108.
        float y = (low + high) / 2 + 2;
        return Group(
            Pin(Sacking with { Color = new(0.25f, 0.29f, 0.24f) }, radius * 0.5f, half * 3, 2, y, 3),
            Pin(Rope, radius * 0.5f + 1, 3, 2, y).Pair(half * 0.9f),
            Pin(Rope, radius * 0.5f + 1, 3, 2, y)
        );
    }

    private static Func<Vector3, Vector3> Dented(float at) =>
        p =>
        {
            // Is 1 at height 52 and fades both ways, to 0.37 at 30 and 74, so that the ends of the
            // drum keep their shape.
            float near = MathF.Exp(-MathF.Pow((p.Y - 52) / 22, 2));
            // Only the front half is pushed in: at height 52 a point at z = 29 goes back to 16.8.
            // Sideways, points are drawn 7 percent of the way towards at + 16.
            return p + new Vector3((at + 16 - p.X) * 0.07f * near, 0, -MathF.Max(p.Z, 0) * 0.42f * near);
        };

    private static Part Holes(float x, float z)
    {
        // Seeded by position, so a drum keeps its holes from one build to the next while the two
        // drums differ. Random ignores the sign of a seed, so -66 and 66 would give the same
        // holes.
        var random = new Random((int)(x * 7));
        return Group([
            .. Enumerable
                .Range(0, 13)
                .Select(_ =>
                    Rod(Finish.Soot, 1.1f + random.NextSingle() * 1.2f, (z - 12, z - 0.6f), bevel: 0)
                        .Move(x + random.NextSingle() * 30 - 15, 16 + random.NextSingle() * 66)
                ),
        ]);
    }

    /// <summary>
    /// Stacks flat rings rather than winding a spiral. A ring is 0.6 ropes high and the step is
    /// 0.55, so they overlap slightly; odd ones are 1 cm narrower inside, which breaks up the
    /// stack.
    /// </summary>
    private static Part Coil(float radius, float rope, int turns) =>
        Group([
            .. Enumerable
                .Range(0, turns)
                .Select(i =>
                    Ring(
                            Rope,
                            FormattableString.Invariant($"0,{radius - i % 2} {rope * 0.6f},{radius} {rope * 0.6f},{radius + rope} 0,{radius + rope}"),
                            bevel: 2,
                            sides: 14
                        )
                        .Pitch(90)
                        .Move(y: i * rope * 0.55f)
                ),
        ]);

    /// <summary>A cable drum on its rims, seen from the side.</summary>
    private static Part Reel(float x, float radius, float yaw) =>
        Group(
                Pin(Planks, radius, 8, 0, radius).Pair(40),
                Pin(Dark, radius * 0.94f, 3, 0, radius).Pair(45),
                Pin(Coachwork.Black, radius * 0.76f, 76, 0, radius, 4),
                Pin(Coachwork.Iron, 9, 96, 0, radius),
                Ring(
                        Coachwork.Black,
                        FormattableString.Invariant($"-4,{radius * 0.74f} 4,{radius * 0.74f} 4,{radius * 0.82f}r3 -4,{radius * 0.82f}r3"),
                        bevel: 0,
                        sides: 16
                    )
                    .Move(z: -32)
                    .Repeat(9, z: 8)
                    .Yaw(90)
                    .Move(y: radius)
            )
            .Yaw(yaw)
            .Move(x);

    /// <summary>One turn of the hawser, round both posts.</summary>
    private static Part Hawser(float y, float side)
    {
        // The invariant culture matters, since a decimal comma would be taken for the comma
        // between coordinates.
        string F(float x, float up, float z) => FormattableString.Invariant($"{x},{y + up},{z}");
        // With side 1 the rope runs along the back and returns along the front. With -1 it crosses
        // between the posts on both ways, making a figure of eight with an extra swap. The 1.5 up
        // or down keeps the two strands apart where they cross, and the last point repeats the
        // first to close the turn.
        return Wire(
            Rope,
            4.8f,
            string.Join(
                ' ',
                F(-58, 0, 25),
                F(-78, 0, 17),
                F(-84, 0, 0),
                F(-78, 0, -17),
                F(-58, 0, -25),
                F(0, 1.5f * side, -21 * side),
                F(58, 0, -25),
                F(78, 0, -17),
                F(84, 0, 0),
                F(78, 0, 17),
                F(58, 0, 25),
                F(0, -1.5f * side, 21 * side),
                F(-58, 0, 25)
            )
        );
    }
}
