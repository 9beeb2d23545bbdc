/*
 * Defines the props of the quay as static fields, each made from lists of parts with a weathering,
 * and most with solids as well. Two scales are in use: the freighter and the lighthouse are in
 * decimetres and share the salted weathering, while the rest are in centimetres and use Abandoned.
 * Solids are in metres throughout, so the factor between a part and its box is 10 or 100 depending
 * on the prop. The freighter also carries a second prop, its rig, and gets its hull from a helper
 * that stacks bands of paint.
 */
using SableFen.Art.HardSurface;
using static SableFen.Art.HardSurface.Parts;
using static SableFen.Art.Places.Coachwork;

namespace SableFen.Art.Places;

/// <summary>What belongs to a working quay.</summary>
public static class HarbourProps
{
    /// <summary>
    /// Both colours are shared by the freighter, the lighthouse and the buoy, so a change shows on
    /// all three.
    /// </summary>
    private static readonly Finish white = Lacquer(new(0.80f, 0.79f, 0.74f)),
        red = Lacquer(new(0.60f, 0.16f, 0.11f));
    /// <summary>
    /// The navy is the freighter's alone, but the yellow is on its cranes and on the forklift too.
    /// </summary>
    private static readonly Finish navy = Lacquer(new(0.14f, 0.23f, 0.34f)),
        yellow = Lacquer(new(0.80f, 0.58f, 0.12f));
    /// <summary>
    /// Stands in for more than boards: the bollard's ring and the anchor's stock use it as well as
    /// the forklift's load and the cable drum.
    /// </summary>
    private static readonly Finish planks = Finish.Walnut with { Color = new(0.48f, 0.38f, 0.27f), Gloss = 0.15f };

    /// <summary>Large things are modelled in decimetres, so that a bevel is still about 1.</summary>
    private static readonly Weathering salted = new(0.1f) { Detail = 16, Wear = p => 0.22f + 0.3f * Math.Clamp((40 - p.Y) / 40, 0, 1) };

    /// <summary>A coaster of 56 metres, from its waterline, the bow towards +z.</summary>
    public static readonly Prop Freighter = new(
        "freighter",
        () =>
            [
                Hull(red, (-6, 30)),
                Hull(navy, (30, 60)),
                Hull(white, (60, 64)),
                Plan(navy, (64, 84), "180,-52 235,-34 292,0 235,34 180,52"),
                Box(white, 96, (-230, -110), (64, 92)),
                Box(white, 84, (-215, -118), (92, 118)),
                Box(white, 104, (-170, -122), (118, 143)),
                Box(navy, 110, (-174, -116), (143, 146)),
                Box(navy, 104, (-234, -106), (91, 93)),
                Box(Glass, 105, (-166, -121), (129, 138), 0),
                Loft(yellow, "0:-17,17,26 62:-14,14,22").Pitch(96).Move(0, 118, -192),
                Loft(Black, "52:-15.5,15.5,24 66:-15,15,23").Pitch(96).Move(0, 118, -192),
                Post(yellow, 3, -70, (64, 200)).Repeat(2, z: 230),
                Wire(yellow, 2, "0,80,-70 -30,150,20"),
                Wire(yellow, 2, "0,90,160 10,150,80"),
                Pin(yellow, 1.4f, 50, -70, 176).Repeat(2, z: 230),
                Pin(Finish.Lamp(0.80f, 0.62f, 0.30f), 3, 97, -215, 79, 0).Repeat(6, z: 18),
                Pin(Glass, 3, 85, -202, 106, 0).Repeat(5, z: 18),
                Box(white, 106, (-166, -164), (128, 139), 0).Repeat(5, z: 10.5f),
                Loft(Lacquer(new(0.82f, 0.36f, 0.10f)), "-208:104,108,3 -198:96,110,15 -160:96,110,15 -148:104,108,3").Move(-52),
            ],
        () => [Pin(Shadow, 2.2f, 112.6f, -180, 50, 0).Repeat(11, z: 24), Ring(Black, "-2,3 2,3 2,6.5 -2,6.5").Yaw(90).Move(-58, 34, -150).Repeat(5, z: 66)],
        salted
    )
    {
        // The first box covers the hull from z = -24 to 20 m, short of the pointed bow, where its
        // width of 11 m would stick out on both sides. The second covers the deckhouse, from 6 to
        // 14 m high, and overlaps the first by 0.3 m so that no gap is left.
        Solids = [Prop.Box(new(0, 3f, -2f), new(11f, 6.6f, 44f)), Prop.Box(new(0, 10f, -16.5f), new(9f, 8f, 10f))],
        Rig = new(
            "freighter-rig",
            () =>
                [
                    Wire(Black, 0.35f, "0,146,-140 0,198,-70 0,198,160 0,86,288"),
                    Wire(Black, 0.3f, "0,198,-70 -30,150,20 -30,112,20"),
                    Wire(Black, 0.3f, "0,198,160 10,150,80 10,112,80"),
                    Post(Finish.WhitePaint, 0.15f, -100, (64, 75), 0).Repeat(19, z: 15).Pair(54),
                    Rod(Finish.WhitePaint, 0.15f, (-100, 178), 75, 0).Repeat(2, y: -5).Pair(54),
                ],
            () => [],
            salted
        )
        {
            // The rig is a prop of its own so that wires and rails only 0.15 to 0.35 units thick
            // can have another material than the hull.
            Material = HardMaterial.OutdoorsSlender,
        },
    };

    /// <summary>
    /// The tower is a stack of turned pieces along one axis, stood up together at the end. Each
    /// begins at the height and radius where the one below stops, such as 60 and 26, so a joint has
    /// to be changed in both. The dark openings step inwards by 2.2 for every 38 upwards, which
    /// roughly follows the taper: from 26 to 21 over 80 is about 2.4 in 38.
    /// </summary>
    public static readonly Prop Lighthouse = new(
        "lighthouse",
        () =>
            [
                Group(
                        Lathe(white, "0,34 14,34 16,29 60,26", sides: 16),
                        Lathe(red, "60,26 100,23.5", sides: 16),
                        Lathe(white, "100,23.5 140,21", sides: 16),
                        Lathe(red, "140,21 172,19 180,29 184,29", sides: 16),
                        Lathe(Finish.Lamp(1f, 0.92f, 0.66f), "184,14 210,14", sides: 10),
                        Lathe(Iron, "210,19 213,19 230,3 244,1", sides: 10),
                        Rod(Iron, 1, (184, 210), 15, 0).Radial(8),
                        Ring(Iron, "194,27 195.5,27 195.5,28.5 194,28.5", bevel: 0, sides: 16)
                    )
                    .Pitch(90),
            ],
        () => [Box(Shadow, 5, (-27, 0), (70, 80), 0).Repeat(3, y: 38, z: 2.2f)],
        salted with
        {
            Detail = 60,
        }
    );

    /// <summary>
    /// The forks, the load and the mast all lie towards +z, the seat and the counterweight end
    /// towards -z. The load rests with its underside at 37, just above the forks, whose upper face
    /// is at about 32 to 36.
    /// </summary>
    public static readonly Prop Forklift = new(
        "forklift",
        () =>
            [
                Slab(yellow, 112, "-125,28r12 70,28 70,84 40,92 24,62 -20,62 -30,108 -125,112r26", 3),
                Wheel(32, 64, 42, 32).Pair(),
                Wheel(26, 62, -84, 26).Pair(),
                Slab(Iron, 6, "52,84 30,208 -84,208 -96,108 -88,108 -77,200 24,200 44,84").Pair(50),
                Box(Iron, 100, (-80, -72), (202, 208)).Repeat(5, z: 25),
                Box(Iron, 10, (82, 96), (12, 236)).Pair(34),
                Box(Iron, 78, (84, 94), (120, 130)).Repeat(2, y: 104),
                Slab(Iron, 11, "97,90 97,30 205,30 205,32 103,36 103,90").Pair(28),
                Slab(Black, 48, "-70,108 -22,108 -22,118 -58,120 -62,160 -74,160", 4),
                Box(planks, 110, (106, 210), (37, 48)),
                Box(planks, 92, (112, 200), (48, 104), 2),
            ],
        () =>
            [
                Ring(Black, "0,14 3,14 3,17 0,17").Pitch(55).Move(0, 124, 14),
                Wire(Black, 2.5f, "0,90,42 0,124,14"),
                Post(Chrome, 4, 88, (20, 190)),
                Rod(Lens, 7, (34, 44), 186).Pair(56),
                Post(Amber, 6, -76, (208, 222)),
                Box(Black, 113, (-112, -50), (70, 74), 0).Repeat(3, y: 9),
                Box(Iron, 94, (130, 134), (47, 105), 0).Repeat(2, z: 46),
            ],
        Abandoned(0.5f)
    )
    {
        // Covers the length from -1.25 to 2.05 m, body and forks together, but only up to 1.1 m;
        // the mast and the roof rise above it.
        Solids = [Prop.Box(new(0, 0.55f, 0.4f), new(1.2f, 1.1f, 3.3f))],
    };

    /// <summary>
    /// The outline gives height and radius in pairs, and an r after a point rounds that corner. It
    /// is turned about a lying axis, so both the iron and the ring around its neck need the same
    /// pitch to stand up.
    /// </summary>
    public static readonly Prop Bollard = new(
        "bollard",
        () => [Lathe(Iron, "0,34 6,34 10,22 44,18r8 52,32r5 62,26 66,8", sides: 12).Pitch(90)],
        () => [Ring(planks, "16,20r3 30,20r3 30,27r3 16,27r3", sides: 12).Pitch(90)],
        Abandoned(0.7f)
    )
    {
        Solids = [Prop.Box(new(0f, 0.33f, 0f), new(0.6f, 0.66f, 0.6f))],
    };

    /// <summary>
    /// The discs have a radius of 72 and their centre at a height of 72, so the drum stands on the
    /// ground. The eight turns of cable are laid out along z from -35 to 35 and then yawed onto the
    /// drum's axis, which is x; the repeat has to come before the yaw.
    /// </summary>
    public static readonly Prop CableDrum = new(
        "cable-drum",
        () => [Pin(planks, 72, 8, 0, 72).Pair(44), Pin(Black, 48, 80, 0, 72), Pin(Iron, 13, 100, 0, 72)],
        () =>
            [
                Ring(Black, "-4,46 4,46 4,53r4 -4,53r4", bevel: 0, sides: 18).Move(z: -35).Repeat(8, z: 10).Yaw(90).Move(y: 72),
                Rod(Iron, 3, (-50, 50), 36, 0).Radial(6).Yaw(90).Move(y: 72),
            ],
        Abandoned(0.3f)
    )
    {
        // The box is 1.3 m long where the discs measure 1.44 m, so their curved edges stand out a
        // little at front and back.
        Solids = [Prop.Box(new(0, 0.7f, 0), new(1f, 1.4f, 1.3f), SolidKind.Wood)],
    };

    /// <summary>A channel buoy, hauled out for painting.</summary>
    public static readonly Prop Buoy = new(
        "buoy",
        () =>
            [
                Group(
                        Lathe(red, "0,50 22,92 74,92 90,60", sides: 18),
                        Wire(red, 4, "0,58,86 0,18,260").Radial(4),
                        Lathe(white, "170,42 206,34", sides: 4),
                        Lathe(red, "256,28 264,28", sides: 10),
                        Lathe(Amber, "264,12 294,12 300,4")
                    )
                    .Pitch(90),
            ],
        () => [Ring(Black, "42,90 56,90 56,98 42,98", sides: 18).Pitch(90)],
        Abandoned(0.7f)
    )
    {
        // A wide box for the float up to 0.9 m, and on it a narrower one for the cage up to 2.5 m,
        // which ends below the lamp at 2.64 m.
        Solids = [Prop.Box(new(0, 0.45f, 0), new(1.8f, 0.9f, 1.8f)), Prop.Box(new(0, 1.7f, 0), new(0.9f, 1.6f, 0.9f))],
    };

    /// <summary>The memorial to the drowned, on its plinth.</summary>
    public static readonly Prop Anchor = new(
        "anchor",
        () =>
            [
                Box(Enamel, 120, (-40, 40), (0, 36), 3),
                Bar(
                    Iron,
                    (-6, 6),
                    "-7,190 -7,62 -44,72r20 -62,104 -50,106 -80,132 -86,92 -76,100 -56,54r30 0,36 56,54r30 76,100 86,92 80,132 50,106 62,104 44,72r20 7,62 7,190",
                    2
                ),
                Pin(planks, 7, 110, 0, 172),
                Ring(Iron, "-3,11 3,11 3,17 -3,17", 202),
            ],
        () => [Plate(Finish.Brass, 60, (10, 28), 40.5f)],
        Abandoned(0.7f)
    )
    {
        // The first box is the plinth exactly. The second is as wide as the flukes, from -86 to 86
        // cm, but only 16 cm deep, so one can pass close before and behind the anchor.
        Solids = [Prop.Box(new(0, 0.18f, 0), new(1.2f, 0.36f, 0.8f)), Prop.Box(new(0, 1.1f, 0), new(1.72f, 1.5f, 0.16f))],
    };

    /// <summary>
    /// One outline for all the bands of paint keeps their sides flush. The caller has to make the
    /// heights meet, as -6 to 30, 30 to 60 and 60 to 64 do, or a gap shows in the hull.
    /// </summary>
    private static Part Hull(Finish paint, (float From, float To) y) =>
        Plan(paint, y, "-270,-40r30 -200,-56 150,-56r200 280,0 150,56r200 -200,56 -270,40r30", 0);
}
