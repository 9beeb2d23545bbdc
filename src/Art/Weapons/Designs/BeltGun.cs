/*
 * Describes a belt-fed gun as handling values, sounds and parts in one frame, with x across, y up
 * and z towards the muzzle. Body holds what stays put, Slide holds the hinged feed cover that
 * belongs with SlidePivot, and Magazine holds the box together with the belt. Magazine calls Link
 * once for each round, and Link places that round on a curve between tray and box. The curve's
 * numbers depend on the tray in Body and on the lid in Magazine, so these three must be changed
 * together.
 */
using System.Numerics;
using SableFen.Art.HardSurface;
using SableFen.Art.Sound.Guns;
using static SableFen.Art.HardSurface.Finish;
using static SableFen.Art.HardSurface.Parts;
using static SableFen.Art.Weapons.Fittings;

namespace SableFen.Art.Weapons;

/// <summary>A square receiver under a hinged feed cover; the belt climbs into it from a canvas box, on the side that the player sees.</summary>
public sealed class BeltGun() : GunDesign("M249")
{
    private static readonly Finish Canvas = new(new(0.290f, 0.290f, 0.195f), 0, 0.08f, 0, Grain.Mesh, 80);

    /// <summary>
    /// The z value is the front end of the slotted flash hider in Body, which runs from 626 to 690.
    /// </summary>
    public override Vector3 Muzzle => new(0, 0, 690);

    public override Vector3 Ejection => new(26, -14, 96);

    public override Vector3 Held => new(0.170f, -0.165f, 0.42f);

    /// <summary>
    /// The same -52 goes to Grip in Body; change both, or the hand leaves the grip.
    /// </summary>
    public override HandPose FiringHand => HandOnGrip(-52);

    public override HandPose SupportHand => HandPose.OnForend(z: 270, y: -30, width: 56, height: 54);

    /// <summary>
    /// Lies on the left of the box, whose canvas side is at x -74: half its width of 124, shifted
    /// by -12.
    /// </summary>
    public override Vector3 MagazineGrasp => new(-66, -130, 110);

    public override float MagazineLean => -35;

    public override Vector3 MagazineDirection => new(-0.110f, -0.130f, -0.010f);

    public override float Kick => 0.9f;

    public override float ShotTime => 0.30f;

    public override float ReloadTime => 3.4f;

    public override GunAction Action => GunAction.Belt;

    /// <summary>
    /// Sits by the hinge pin that Body places at z 172, y 24. The cover in Slide ends at z 164,
    /// just behind it, so a turn about this point lifts the cover's rear.
    /// </summary>
    public override Vector3 SlidePivot => new(0, 26, 172);

    public override Discharge Discharge => Discharge.Brake;

    /// <summary>
    /// Handling.Lid comes twice in the reload, at 0.08 before the box is taken out and at 0.78
    /// after the new belt is laid in. The cues must keep this order to fit a cover that opens first
    /// and closes last.
    /// </summary>
    public override GunSound[] Sounds =>
        [
            GunSound.Shoot(
                new Shot
                {
                    BlastMilliseconds = 0.70,
                    Crack = 0.60,
                    BodyHertz = 64,
                    BodyDecay = 0.17,
                    RoarDecay = 0.3,
                    RoarEndHertz = 420,
                    VoiceHertz = 270,
                    Mechanism = [(0.022, 950, 0.30), (0.047, 3300, 0.14), (0.071, 1250, 0.34)],
                    Loudness = -23.7,
                },
                Signatures.Links
            ),
            GunSound.Reload(
                ReloadTime,
                (0.08, 1, Handling.Lid),
                (0.26, 0.7, Handling.MagazineOut),
                (0.54, 0.8, Handling.MagazineIn),
                (0.64, 0.9, Handling.Belt),
                (0.78, 1, Handling.Lid),
                (0.83, 1, Handling.Bolt)
            ),
        ];

    /// <summary>
    /// The bore cutter reaches z 700, beyond the muzzle at 690, so the flash hider is open in
    /// front. Repeated details are counted to fit their carrier: eight holes at a step of 27 from z
    /// 230 put the last at 419, inside the heat shield that ends at 440.
    /// </summary>
    public override Part[] Body() =>
        [
            Slab(Phosphate, 48, "-110,14 196,14 196,-52 -96,-52 -110,-36", 1.5f).Cut(Box(Soot, 8, (-60, 50), (-20, -13), 0, 3).Pair(24)),
            Box(Blued, 52, (-104, 44), (-46, -32), 1.5f),
            Pin(Steel, 3.2f, 54, -88, -39).Repeat(4, z: 38),
            Pin(Blued, 5, 53, -96, -4),
            // The feed tray, seen while the cover stands open.
            Box(Blued, 74, (66, 146), (10, 15.5f), 1).Move(-6),
            Box(Soot, 14, (-50, 60), (12, 14.6f), 0),
            Pin(Blued, 7, 46, 172, 24),
            Lathe(Blued, "190,14 420,11.5 630,10"),
            Lathe(Phosphate, "626,12 690,12").Cut(Rod(Soot, 7, (640, 700), bevel: 0), Box(Soot, 4, (648, 684), (6, 16), 0).Radial(6)),
            Rod(Blued, 10, (190, 500), -30),
            Slab(Blued, 22, "480,-42 510,-42 510,14 504,44 492,44 480,14", 2),
            Bar(Blued, (492, 504), "-11,42r6 11,42r6 11,64r10 -11,64r10|-8,46r4 8,46r4 8,61r7 -8,61r7", 0.5f),
            Post(Blued, 1.4f, 498, (44, 55), 0.3f),
            Loft(Polymer, "198:-58,-6,54 214:-59,-4,58 360:-54,-4,54 378:-46,-8,44", 4),
            Loft(Polymer, "226:-61,-14,61 232:-61,-14,61", 4).Repeat(7, z: 20),
            Bar(Phosphate, (206, 440), "-21,-2 21,-2 21,24r16 -21,24r16", 1).Cut(Pin(Soot, 4.6f, 50, 230, 9, 0).Repeat(8, z: 27)),
            Wire(Blued, 4, "12,16,222 34,44,226 44,62,214 44,64,190", 2),
            Rod(Polymer, 11, (96, 196), 64, 4).Move(44),
            Bipod(470, -46, 190),
            Grip(Polymer, Phosphate, -52),
            Slab(Polymer, 42, "-108,10 -190,4r30 -220,16r20 -350,14 -354,-116 -300,-112r20 -200,-50r60 -108,-40", 10),
        ];

    /// <summary>
    /// The shift of -12 centres the box under the lower end of the belt's ellipse. The lid is 128
    /// wide over a body of 124 and so overhangs by 2 on each side, and the brass tag at x -76 lies
    /// against the left face at -74. The range yields indices 0 to 10 for Link.
    /// </summary>
    public override Part[] Magazine() =>
        [
            Box(Canvas, 124, (58, 156), (-186, -58), 12, 14).Move(-12),
            Box(Olive, 128, (55, 159), (-72, -54), 3, 4).Move(-12),
            Box(Rubber, 127, (98, 116), (-188, -70), 2, 3).Move(-12),
            Box(Brass, 4, (95, 119), (-112, -98), 1).Move(-76),
            .. Enumerable.Range(0, 11).Select(Link),
        ];

    /// <summary>The feed cover with the rear sight.</summary>
    public override Part[] Slide() =>
        [
            Bar(Blued, (-78, 62), "-22,14.5 22,14.5 22,34r8 -22,34r8", 1.5f),
            Bar(Blued, (58, 164), "-31,27 -24,27 -24,16 28,16 28,38r7 -31,38r7", 1.5f),
            Rail((40, 150), 38),
            Box(Phosphate, 47, (-84, -68), (17, 29), 2),
            Bar(Phosphate, (-56, -34), "-15,32 15,32 15,56r4 11,56 11,40 -11,40 -11,56 -15,56r4"),
            Ring(Blued, "-48,2.2 -44,2.2 -44,6.5 -48,6.5", 49, 0.4f),
            Pin(Steel, 6, 8, -45, 44, 1).Move(-19),
        ];

    /// <summary>A round in its link, on a quarter of an ellipse from the tray down to the box.</summary>
    private static Part Link(int index)
    {
        (float sin, float cos) = MathF.SinCos(index * 0.165f);
        // The ellipse is centred on x -12, y -46, with half axes of 56 and 67. Index 0 gives x
        // -12, y 21, so a round of radius 5 rests just over the tray's top at 15.5. Index 10 gives
        // an angle of 1.65, slightly past a quarter turn, and lands near x -68, y -51, at the
        // lid's top of -54. More links or a larger step would push the belt's end down into the
        // box.
        return Group(Cartridge(5, 66), Lathe(Phosphate, "14,5.9 34,5.9", bevel: 0, sides: 8)).Move(-12 - (56 * sin), -46 + (67 * cos), 74);
    }
}
