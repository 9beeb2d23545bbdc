/*
 * Builds the practice targets from flat outlines, turned discs and plank stands, and wraps each in
 * a Mesh by way of Bake. Painted areas are thin solids and not textures, so what is seen depends
 * on which one reaches furthest towards +z; the thickness and front arguments set that order. The
 * finishes and Rings are static fields that the builders read, and static initialisers run from
 * top to bottom, so they must stay above the meshes.
 */
using SableFen.Art.HardSurface;
using SableFen.Art.Loot;
using SableFen.Engine;
using static SableFen.Art.HardSurface.Parts;

namespace SableFen.Art.Targets;

/// <summary>
/// Boards for target practice, in centimetres, their faces towards +z. A standing one turns about its foot, and so its origin is
/// there; a hanging one's is in its middle.
/// </summary>
public static class TargetModel
{
    /// <summary>Outer radii of the bull's-eye's inner four rings, and of the whole board.</summary>
    public static readonly float[] Rings = [9, 20, 32, 45, 58];

    /// <summary>
    /// Shared by all the targets, so a new colour here changes each one that uses the finish.
    /// </summary>
    private static readonly Finish straw = LootMesh.Paint(new(0.62f, 0.47f, 0.22f)),
        plank = Finish.Laminate with { Color = new(0.36f, 0.23f, 0.13f), GrainSize = 50 },
        chalk = LootMesh.Paint(new(0.86f, 0.83f, 0.74f)),
        red = LootMesh.Paint(new(0.66f, 0.07f, 0.05f)),
        blue = LootMesh.Paint(new(0.03f, 0.36f, 0.62f)),
        green = LootMesh.Paint(new(0.05f, 0.42f, 0.1f)),
        yellow = LootMesh.Paint(new(0.95f, 0.7f, 0.08f)),
        dead = LootMesh.Paint(new(0.31f, 0.38f, 0.27f)),
        rag = LootMesh.Paint(new(0.2f, 0.21f, 0.26f)),
        ink = LootMesh.Paint(new(0.05f, 0.05f, 0.06f)),
        tin = LootMesh.Paint(new(0.8f, 0.8f, 0.77f));

    /// <summary>
    /// The legs get the height of the disc's centre, 92, so both numbers have to change together.
    /// The circles go from large to small, as Disc needs them.
    /// </summary>
    public static Mesh Butt { get; } = Bake("butt", () => Group(Legs(92), Disc(0, 92, 34, [(chalk, 34), (red, 24), (chalk, 15), (red, 7)])));

    /// <summary>One of the dead, sawn out of plywood, with his weak spots painted on.</summary>
    public static Mesh Drifter { get; } =
        Bake("drifter", () =>
            Group(
                Foot(),
                Board(rag, "-17,0 -4,0 -2,70 3,70 6,0 19,0 17,84 -16,84"),
                Board(dead, "-20,78r4 19,78r4 25,136r8 10,146 -10,146 -25,136r8"),
                Board(dead, "-24,138 -58,128r5 -64,158r4 -56,160 -50,140 -22,124"),
                Board(dead, "23,138 52,118r5 70,142r4 63,148 51,132 21,122"),
                Board(rag, "-21,76 20,76 23,120 8,108 -2,124 -12,106 -24,122", 2.8f),
                Disc(0, 162, 17, [(dead, 17)]),
                Disc(-6, 166, 3.4f, [(ink, 3.4f)], 3.2f),
                Disc(7, 165, 4.2f, [(ink, 4.2f)], 3.2f),
                Front(ink, "-8,153 9,155 7,151 -6,150", 3.2f),
                Disc(0, 134, 10, [(chalk, 10), (red, 6)], 3.2f)
            )
        );

    /// <summary>
    /// Body, legs, tail and ear are separate outlines that overlap in one plane and share one
    /// finish, so they read as a single silhouette. The eye and the weak spot have a front of 3.2
    /// to stand clear of the boards, whose faces are at 1.
    /// </summary>
    public static Mesh Hound { get; } =
        Bake("hound", () =>
            Group(
                Foot(),
                Board(rag, "-46,34r8 -40,58r8 24,60r6 44,76 58,74r4 66,60r4 48,48 34,36r6 -10,38"),
                Board(rag, "-44,42 -62,22 -54,4 -48,6 -52,22 -32,38"),
                Board(rag, "-32,42 -30,14 -16,2 -12,6 -22,18 -18,42"),
                Board(rag, "22,42 38,18 34,2 40,2 48,18 36,44"),
                Board(rag, "12,42 16,18 4,4 9,1 24,16 26,42"),
                Board(rag, "-42,52 -66,72 -62,76 -36,60"),
                Board(rag, "42,72 40,88 50,76"),
                Disc(53, 67, 2.6f, [(yellow, 2.6f)], 3.2f),
                Disc(-4, 49, 9, [(chalk, 9), (red, 5)], 3.2f)
            )
        );

    /// <summary>A tin gull on a wire.</summary>
    public static Mesh Gull { get; } =
        Bake("gull", () =>
            Group(
                Board(tin, "-28,-4 -10,-11r5 14,-8r5 26,2 17,9r4 6,3 -10,4"),
                Board(tin, "-12,2 -34,32r3 -20,27 -4,34r3 8,4", 1.2f),
                Board(ink, "-34,32 -27,21 -16,25 -20,28", 1.8f),
                Board(yellow, "25,4 36,1 25,-1", 1.2f),
                Disc(19, 4, 1.7f, [(ink, 1.7f)], 2.4f),
                Disc(-2, -2, 5.5f, [(red, 5.5f)], 2.4f),
                Rod(Finish.Steel, 0.5f, (0, 160), bevel: 0).Pitch(-90)
            )
        );

    /// <summary>Its rings have the colours of their rewards, from the centre.</summary>
    public static Mesh Bullseye { get; } =
        Bake("bullseye", () =>
            Group(
                Disc(0, 0, Rings[4], [(chalk, Rings[4]), (green, Rings[3]), (blue, Rings[2]), (red, Rings[1]), (yellow, Rings[0])]),
                Box(plank, 7, (-14, -9), (-118, 64), 1).Move(x: -30).Repeat(2, x: 60),
                Box(plank, 78, (-13, -10), (-46, -39), 1),
                Box(plank, 78, (-13, -10), (36, 43), 1),
                Box(plank, 6, (-52, -10), (-118, -113), 1).Move(x: -30).Repeat(2, x: 60)
            )
        );

    /// <summary>
    /// Every read makes a new array around the same meshes, so a caller may reorder its copy. A new
    /// target has to be added here by hand.
    /// </summary>
    public static Mesh[] All => [Butt, Drifter, Hound, Gull, Bullseye];

    /// <summary>
    /// The parts are put together inside the function that Mesh receives, not by Bake itself. The
    /// name is what tells the meshes apart, so it must be unique under "target/".
    /// </summary>
    private static Mesh Bake(string name, Func<Part> make) => new($"target/{name}", () => LootMesh.Bake(make())) { HasLods = false };

    /// <summary>A straw mat with circles painted on it, each a little in front of the larger one.</summary>
    private static Part Disc(float x, float y, float radius, (Finish Paint, float Radius)[] circles, float front = 0) =>
        Group([
                .. front == 0 && circles.Length > 1 ? [Lathe(straw, Span(-9, -0.5f, radius + 3))] : Array.Empty<Part>(),
                .. circles.Select((circle, i) => Lathe(circle.Paint, Span(-1.5f, front + 0.4f + 0.35f * i, circle.Radius), bevel: 0)),
            ])
            .Move(x, y);

    /// <summary>
    /// The invariant culture matters, because commas separate the coordinates: Span(-1.5f, 0.4f,
    /// 34) gives "-1.5,34 0.4,34", while a culture with decimal commas would write 0,4 and spoil
    /// the pairs.
    /// </summary>
    private static string Span(float from, float to, float radius) => FormattableString.Invariant($"{from},{radius} {to},{radius}");

    /// <summary>
    /// The thickness is centred on z = 0, so half of it is the face's position. The drifter's coat
    /// at 2.8 reaches 1.4 and covers the torso, which ends at 1; the gull's wing at 1.2 stays
    /// behind the face of its body.
    /// </summary>
    private static Part Board(Finish paint, string outline, float thick = 2) => Bar(paint, (-thick / 2, thick / 2), outline, 0.3f);

    /// <summary>
    /// Starts at z = 0 and not at -z, and has no bevel, so only its front end at z shows before a
    /// board that is thinner than twice z.
    /// </summary>
    private static Part Front(Finish paint, string outline, float z) => Bar(paint, (0, z), outline, 0);

    /// <summary>
    /// Posts and feet are made once at x = -18 and repeated 36 further on, which keeps the pair
    /// even about the middle. The posts begin at z = -9, just where the straw mat of a Disc ends,
    /// and go 30 above its centre to hold it from behind.
    /// </summary>
    private static Part Legs(float height) =>
        Group(
            Box(plank, 5, (-13, -9), (0, height + 30), 0.6f).Move(x: -18).Repeat(2, x: 36),
            Box(plank, 48, (-13, -9.5f), (14, 20), 0.6f),
            Box(plank, 5, (-46, -9), (0, 4), 0.6f).Move(x: -18).Repeat(2, x: 36)
        );

    /// <summary>
    /// The base rests on y = 0, the height about which a standing target turns. The post starts at
    /// 2, inside the base, so no gap shows between them, and its front at z = -4 stays behind the
    /// boards.
    /// </summary>
    private static Part Foot() => Group(Box(plank, 62, (-16, 14), (0, 4), 0.8f), Box(plank, 5, (-9, -4), (2, 70), 0.6f).Move(x: -2));
}
