/*
 * Defines the props of a station and its market as static data: each Prop gets a name, two
 * functions that return its parts, and a weathering. Parts are measured in centimetres but Solids
 * and Lights in metres, so a change to one has to be carried over to the other by hand. The
 * carriage's parts come from CarriageBody and CarriageTrim, which have to agree on where the
 * windows and the doorway are. The meat comes from Side, which models half a beast along z and
 * then pitches it to hang; Carcasses turns and moves three of them.
 */
using SableFen.Art.HardSurface;
using static SableFen.Art.HardSurface.Parts;
using static SableFen.Art.Places.Coachwork;

namespace SableFen.Art.Places;

/// <summary>What stands in the station and hangs in its market, in centimetres.</summary>
public static class StationProps
{
    /// <summary>Metres from the middle of a carriage to its door, which is on its right side.</summary>
    public const float DoorOffset = 1.52f;

    /// <summary>Of a grown beast: whoever walks below would brush it.</summary>
    private const float Small = 0.78f;

    /// <summary>
    /// Cross-section of the carriage in x and y, the same on both sides of x = 0. Its sides run
    /// from 160 at y = 70 to 156 at y = 222, and what is fixed to them sits at 157 or 160, so a new
    /// width here has to be followed in CarriageBody and CarriageTrim.
    /// </summary>
    private const string Hull = "-150,-18 150,-18 160,70 156,222 132,272r30 0,298r200 -132,272r30 -156,222 -160,70";

    /// <summary>
    /// Static fields are set in the order in which they are written, so Flesh has to stay ahead of
    /// Fat and Bone, which copy it.
    /// </summary>
    private static readonly Finish Oxblood = Lacquer(new(0.44f, 0.11f, 0.09f)),
        Cream = Lacquer(new(0.62f, 0.56f, 0.42f)),
        Green = Lacquer(new(0.14f, 0.27f, 0.22f)),
        Slats = Finish.Walnut with { Color = new(0.42f, 0.29f, 0.18f), GrainSize = 200 },
        Flesh = new(new(0.33f, 0.09f, 0.075f), 0, 0.34f, 0, GrainSize: 45),
        Fat = Flesh with { Color = new(0.60f, 0.47f, 0.38f) },
        Bone = Flesh with { Color = new(0.62f, 0.54f, 0.42f) };

    /// <summary>Seventeen metres long. Its floor is at y = 0, level with the platform; the rails lie a metre below.</summary>
    public static readonly Prop Carriage = new("carriage", CarriageBody, CarriageTrim, Abandoned(0.35f) with { Detail = 120 })
    {
        // Only the middle 3 m can be entered. Two blocks from 1.5 to 8.6 m fill the ends, one wall
        // closes the left side, and two short pieces on the right, from 0.9 to 1.5 m, leave a gap
        // of 1.8 m, as wide as the doorway cut in CarriageBody. The ground's top is at -0.2 + 0.4
        // / 2 = 0.
        Solids =
        [
            Prop.Box(new(0f, -0.2f, 0f), new(3.6f, 0.4f, 3f), SolidKind.Ground),
            Prop.Box(new(0f, 1.3f, 5.05f), new(3.16f, 3.2f, 7.1f)),
            Prop.Box(new(0f, 1.3f, -5.05f), new(3.16f, 3.2f, 7.1f)),
            Prop.Box(new(-1.45f, 1.3f, 0f), new(0.2f, 3.2f, 3f)),
            Prop.Box(new(1.48f, 1.3f, 1.2f), new(0.2f, 3.2f, 0.6f)),
            Prop.Box(new(1.48f, 1.3f, -1.2f), new(0.2f, 3.2f, 0.6f)),
            Prop.Box(new(0f, 2.65f, 0f), new(3.1f, 0.6f, 3f)),
        ],
        Lights = [new(new(2.3f, 1.9f, 0f), new(2.2f, 1.7f, 0.9f), 0f, false, false)],
    };

    /// <summary>
    /// The seat's slats are 11 wide and 14 apart, which leaves gaps of 3. The slats of the back
    /// rise by 13 and recede by 3 at a time, which makes it lean.
    /// </summary>
    public static readonly Prop Bench = new(
        "platform-bench",
        () =>
            [
                Slab(Green, 6, "-26,0 -20,0 -14,38 16,38 22,0 28,0 24,46 -18,46 -28,92 -33,90 -24,42").Pair(84),
                Box(Slats, 190, (-16, -5), (46, 49)).Repeat(3, z: 14),
                Box(Slats, 190, (-21, -18), (56, 66)).Repeat(3, y: 13, z: -3),
            ],
        () => [Wire(Green, 2, "84,46,22 84,68,18 84,68,-22", 2).Pair()],
        Abandoned(0.4f)
    )
    {
        Solids = [Prop.Box(new(0f, 0.45f, 0f), new(1.9f, 0.9f, 0.6f), SolidKind.Wood)],
    };

    /// <summary>Three gates side by side.</summary>
    public static readonly Prop Turnstiles = new(
        "turnstiles",
        () =>
            [
                Slab(Green, 24, "-55,0 55,0 55,84 38,104r10 -38,104r10 -55,84", 2).Move(-135).Repeat(4, x: 90),
                Box(Chrome, 26, (-40, 40), (102, 106), 1).Move(-135).Repeat(4, x: 90),
            ],
        () =>
            [
                Wire(Chrome, 2, "0,0,0 0,40,28").Radial(3).Pitch(-35).Yaw(90).Move(-122, 82).Repeat(3, x: 90),
                Plate(Finish.Lamp(0.9f, 0.12f, 0.08f), 10, (64, 74), -55.5f).Move(-135).Repeat(4, x: 90),
            ],
        Abandoned(0.4f)
    )
    {
        // One box over the three gates, so the 66 cm between the posts are closed as well. The
        // posts stand at x = -135, -45, 45 and 135; the arms are repeated only three times, since
        // the last post has no gate beyond it.
        Solids = [Prop.Box(new(0f, 0.5f, 0f), new(3f, 1f, 1.1f))],
    };

    /// <summary>
    /// On a base from -110 to 110 along z, the box ends at 10, where the lathed drum begins. The
    /// drum's five rings start at 26 and step by 13, so the last ends at 81, before the drum
    /// narrows at 88.
    /// </summary>
    public static readonly Prop Generator = new(
        "generator",
        () =>
            [
                Box(Iron, 100, (-110, 110), (0, 16), 2),
                Box(Lacquer(new(0.62f, 0.46f, 0.12f)), 84, (-100, 10), (16, 118), 4, 10),
                Lathe(Green, "10,30 18,44 88,44 100,24", 62),
                Wire(Iron, 6, "20,116,-70 20,190,-70 20,206,-92", 2),
            ],
        () =>
            [
                Box(Shadow, 86, (-88, -30), (44, 48), 0).Repeat(7, y: 9),
                Ring(Iron, "0,43 3,43 3,48 0,48", 62, 0).Move(z: 26).Repeat(5, z: 13),
                Plate(Finish.Lamp(0.2f, 0.9f, 0.3f), 8, (96, 104), -100.5f),
                Wire(Black, 2.5f, "30,40,96 60,4,130 150,3,110 260,3,170", 3),
            ],
        Abandoned(0.5f)
    )
    {
        // Has the footprint of the base. The upright pipe, up to 2.06 m, and the cable, out to x =
        // 2.6 m, reach beyond it.
        Solids = [Prop.Box(new(0f, 0.6f, 0f), new(1f, 1.2f, 2.2f))],
    };

    /// <summary>Three sides of meat and an empty hook, hanging down from the origin in a row along z.</summary>
    public static readonly Prop Carcasses = new(
        "carcasses",
        () => [Side().Yaw(20).Move(z: -105), Side().Scale(0.9f, 0.85f).Yaw(-50).Move(z: -30), Side().Yaw(170).Move(z: 115)],
        () => [Wire(Chrome, 1.3f, "0,0,0 0,-20,0 0,-34,7 0,-26,15", 2).Move(z: -105).Repeat(4, z: 73)],
        new Weathering(0.01f) { Detail = 30 }
    );

    /// <summary>Two faces, both stopped at nine.</summary>
    public static readonly Prop Clock = new(
        "station-clock",
        () =>
            [
                Ring(Green, "-16,62 -16,76 16,76 16,62", sides: 24),
                Lathe(Finish.Lamp(0.62f, 0.56f, 0.40f), "-12,63 12,63", bevel: 0, sides: 24),
                Post(Iron, 3, 0, (74, 420), 0).Pair(20),
            ],
        () => [Box(Shadow, 4, (-13, 13), (47, 58), 0).Radial(12), Box(Shadow, 4, (-14, 14), (-8, 52), 0), Box(Shadow, 6, (-14, 14), (-8, 36), 0).Roll(-90)],
        Abandoned(0.2f)
    );

    /// <summary>Half a beast, hung by the shank: fat over its outer side, ribs in the inner one, and the stump of a foreleg.</summary>
    private static Part Side() =>
        Group(
                Loft(Fat, "0:-3,3,6 24:-5,5,9 46:-14,12,19 68:-22,17,24 92:-17,15,17 122:-23,18,20 150:-25,20,22 170:-20,16,19 184:-11,9,13 191:-5,5,6", 2.3f),
                Loft(Flesh, "52:-12,10,10 72:-18,13,13 92:-14,12,12 122:-20,15,14 150:-22,17,15 170:-16,13,12 182:-8,6,6", 2.6f).Move(x: -4.6f),
                Loft(Flesh, "30:-3,4,6 52:-9,2,10 74:-14,-4,10 90:-10,-5,4", 2).Move(x: 7.6f),
                Loft(Flesh, "126:-4,8,6 150:-6,12,8 176:-12,10,9 186:-6,7,8", 2).Move(x: 5.6f),
                Wire(Bone, 1.1f, "-7,16,0 -10.4,7,1 -11.4,-4,4 -9.6,-16,8", 2).Move(z: 106).Repeat(6, z: 9),
                Wire(Bone, 1.7f, "-7,13,66 -7,12,96 -7,15,126 -7,16,152 -5,11,172", 2),
                Loft(Fat, "0:-7,7,12 16:-5,5,9 26:-3.5,3.5,6", 2).Pitch(62).Move(2, -16, 156),
                Rod(Bone, 1.8f, (20, 30)).Pitch(62).Move(2, -16, 156)
            )
            .Pitch(-90)
            .Scale(Small, Small, Small)
            .Move(y: -26);

    /// <summary>
    /// The hull is one long bar, hollowed only in its middle; elsewhere the windows are panels set
    /// into its sides.
    /// </summary>
    private static Part[] CarriageBody()
    {
        // The vestibule is 284 wide and stays inside the hull. The doorway reaches from x = 120 to
        // 180, so it breaks through the right wall alone.
        Part vestibule = Box(Cream with { Color = new(0.30f, 0.27f, 0.2f) }, 284, (-148, 148), (1, 230), 0),
            doorway = Box(Iron, 60, (-90, 90), (2, 216), 0).Move(150);
        // The pane is 7 thick in a frame of 5, so it stands out 1 cm on either side instead of
        // vanishing in it.
        Part window = Group(Box(Cream, 5, (-62, 62), (104, 204), 0, 14), Box(Finish.Lamp(0.46f, 0.37f, 0.20f), 7, (-54, 54), (112, 196), 0, 10));
        Part dark = Group(Box(Cream, 5, (-62, 62), (104, 204), 0, 14), Box(Glass, 7, (-54, 54), (112, 196), 0, 10));
        // Windows stand at i * 148. The numbers -1 to 1 are left out because at i = 1 a window
        // would begin at 148 - 62 = 86, inside the doorway's 90. Each end is made for z = 850, and
        // the scale of -1 mirrors it to the other. Its glass lies at 851, 1 cm before its frame,
        // so that the two do not share a plane.
        return
        [
            Bar(Oxblood, (-850, 850), Hull, 5).Cut(vestibule, doorway),
            Loft(Iron with { Color = new(0.30f) }, "-846:250,290,220 -800:244,308,296 800:244,308,296 846:250,290,220", 2.6f),
            .. ((int[])[-5, -4, -3, -2, 2, 3, 4, 5]).Select(i => (i is -3 or 4 ? dark : window).Move(z: i * 148).Pair(157)),
            Box(Shadow, 250, (-800, 800), (-70, -18), 0),
            .. ((float[])[1, -1]).Select(end =>
                Group(
                        Plate(Cream, 92, (106, 208), 850).Pair(92),
                        Plate(Glass, 78, (114, 200), 851).Pair(92),
                        Plate(Cream, 68, (4, 214), 850),
                        Plate(Glass, 46, (120, 198), 851),
                        Plate(Finish.Lamp(0.55f, 0.45f, 0.22f), 96, (228, 250), 850),
                        Lathe(Chrome, "849,17 858,15", 56, 0, 12).Pair(104),
                        Lathe(Finish.Lamp(0.9f, 0.1f, 0.06f), "857,12 861,7", 56, 0, 12).Pair(104),
                        Box(Iron, 290, (846, 868), (-30, -6), 2)
                    )
                    .Scale(z: end)
            ),
        ];
    }

    /// <summary>
    /// The repeats are measured to land on what CarriageBody makes. The cream strip runs from 100
    /// to 846 and its copy from -846 to -100, which leaves the doorway free. The window bars start
    /// at 296, step by 148 and are copied by -1036, so they meet the same windows; at 8 thick they
    /// stand out before panes of 7. The wheels, at 490 and 680 either way, reach down to -52 - 42 =
    /// -94.
    /// </summary>
    private static Part[] CarriageTrim() =>
        [
            Box(Cream, 3, (100, 846), (74, 86), 0).Repeat(2, z: -946).Pair(160),
            Box(Shadow, 8, (-54, 54), (170, 173), 0).Move(z: 296).Repeat(4, z: 148).Repeat(2, z: -1036).Pair(157),
            Lathe(Iron, "0,42 10,42 10,36", bevel: 0, sides: 12).Yaw(90).Move(0, -52, -680).Repeat(2, z: 190).Repeat(2, z: 1170).Pair(72),
            Box(Iron, 50, (-30, 30), (304, 320), 3).Move(z: -660).Repeat(7, z: 220),
        ];
}
