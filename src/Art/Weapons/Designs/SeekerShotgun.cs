/*
 * Describes a drum-fed shotgun with an electronic sight. Body() holds the fixed parts and takes in
 * those of the private Sight(), which is kept apart since its layers depend closely on one
 * another. Slide() is just the charging handle, which runs in a slot cut into the housing, and
 * Magazine() is the drum, laid out about an axis of its own. The slot, SlideTravel and the handle
 * are written in three places and have to agree.
 */
using System.Numerics;
using SableFen.Art.HardSurface;
using SableFen.Art.Sound.Guns;
using static SableFen.Art.HardSurface.Finish;
using static SableFen.Art.HardSurface.Parts;
using static SableFen.Art.Weapons.Fittings;

namespace SableFen.Art.Weapons;

/// <summary>A slab-sided automatic twelve-bore on a drum, under a sight whose green screen does the aiming.</summary>
public sealed class SeekerShotgun() : GunDesign("AS50")
{
    private static readonly Finish Housing = Polymer with { Color = new(0.215f, 0.228f, 0.238f), Metal = 0.3f, Wear = 1 };
    private static readonly Finish Screen = Lamp(0.06f, 0.22f, 0.13f);
    /// <summary>
    /// The same green as Screen but much brighter, so that the marks stand out from the glass they
    /// lie on.
    /// </summary>
    private static readonly Finish Trace = Lamp(0.45f, 1, 0.6f);

    public override string[] PictureNames => ["AC12"];

    public override Vector3 Muzzle => new(0, 0, 520);

    public override Vector3 Ejection => new(26, 2, 90);

    public override Vector3 Held => new(0.160f, -0.160f, 0.41f);

    /// <summary>
    /// Matches the -50 given to Grip in Body(); move them together.
    /// </summary>
    public override HandPose FiringHand => HandOnGrip(-50);

    public override HandPose SupportHand => HandPose.OnForend(z: 280, y: -16, width: 52, height: 56);

    public override Vector3 MagazineGrasp => new(-50, -150, 104);

    public override float MagazineLean => -35;

    public override float Kick => 1.3f;

    public override float ShotTime => 0.30f;

    public override float ReloadTime => 3.3f;

    /// <summary>
    /// The handle's pin stands at z = 206 in a slot from 60 to 220. Going back by 64 takes it to
    /// 142, still well inside. The pin's radius of 3 about y = 7.5 leaves 0.5 to the slot's edges
    /// at 4 and 11.
    /// </summary>
    public override float SlideTravel => 64;

    public override Discharge Discharge => Discharge.Seeker;

    public override GunSound[] Sounds =>
        [
            GunSound.Shoot(
                new Shot
                {
                    BlastMilliseconds = 0.90,
                    Crack = 0.20,
                    BodyHertz = 76,
                    BodyDecay = 0.16,
                    RoarDecay = 0.22,
                    RoarEndHertz = 620,
                    VoiceHertz = 460,
                    Mechanism = [(0.020, 700, 0.26), (0.055, 1900, 0.20)],
                    Loudness = -18.2,
                },
                Signatures.SeekerChirps
            ),
            GunSound.Reload(ReloadTime, (0.18, 1, Handling.MagazineOut), (0.59, 1, Handling.MagazineIn), (0.69, 1, Handling.Bolt), (0.76, 0.5, Handling.Cell)),
        ];

    /// <summary>
    /// The cutters in the housing are centred on or near its sides at x = 25 and -25, so they make
    /// shallow recesses and do not pass through; the long one, on the -x side alone, is the
    /// handle's slot. The muzzle slots differ: at 50 wide against a brake 38 across, they go
    /// through from side to side.
    /// </summary>
    public override Part[] Body() =>
        [
            Slab(Housing, 50, "-330,24r8 350,24r6 384,6 384,-30 360,-44r6 160,-44 146,-60 56,-60 46,-50 -90,-50 -150,-44r40 -300,-112r10 -330,-112", 6)
                .Cut(
                    Box(Soot, 10, (250, 258), (-2, 16), 0, 3).Repeat(6, z: 16).Pair(25),
                    Box(Soot, 10, (60, 220), (4, 11), 0, 3).Move(-25),
                    Box(Polymer, 8, (-270, -120), (-30, 8), 1.5f, 10).Pair(27)
                ),
            Box(Stippled, 53, (190, 350), (-40, -14), 2, 6),
            Box(RedPaint with { Color = new(0.72f, 0.36f, 0.10f), Wear = 1 }, 50.8f, (-84, 30), (-8, -2), 0),
            Box(Phosphate, 52, (-60, 44), (-42, -14), 1.5f, 5),
            Slab(Steel, 3, "-30,-24r3 2,-27r2 2,-32r2 -32,-33r3").Move(-27),
            Rail((-190, -70), 24),
            Screw(50, -70, -30).Repeat(3, z: 104),
            Box(Rubber, 52, (-348, -326), (-116, 26), 6, 8),
            Rod(Blued, 14, (380, 470)),
            Lathe(Phosphate, "452,15 460,19 520,19", bevel: 1.2f)
                .Cut(Rod(Soot, 10.5f, (464, 530), bevel: 0), Box(Soot, 50, (472, 480), (-7, 7), 0).Repeat(3, z: 15)),
            Rod(Blued, 7, (380, 436), -24),
            Slab(Housing, 14, "316,22 356,22 350,66 338,66|332,30r2 346,30r2 343,52r2 340,52r2", 2),
            Grip(Stippled, Housing, -50),
            Rail((-50, 130), 24),
            .. Sight(),
        ];

    /// <summary>
    /// The drum's axis is y = -146, and that number is repeated in each Radial and Roll. Eight ribs
    /// stand 45 degrees apart, and the case heads are first rolled by 22.5, half that step, so that
    /// they show between the ribs. They reach z = 58.5 against a rear face at 60, and so stand 1.5
    /// proud.
    /// </summary>
    public override Part[] Magazine() =>
        [
            Box(Polymer, 30, (62, 140), (-96, -40), 2),
            Lathe(Polymer, "60,60 66,72 138,72 144,60", -146, 2),
            Box(Polymer, 6, (56, 148), (-126, -80), 1.5f).Radial(8, -146),
            Rod(Steel, 17, (54, 150), -146, 2),
            Group(Rod(Brass, 9.5f, (58.5f, 62), -100, 0), Rod(Copper, 2.6f, (58, 60), -100, 0)).Roll(22.5f, -146).Radial(8, -146),
            Shotshell().Move(0, -36, 70),
        ];

    public override Part[] Slide() => [Pin(Steel, 3, 20, 206, 7.5f).Move(-26), Box(Polymer, 16, (198, 214), (0, 15), 3).Move(-38)];

    /// <summary>
    /// Builds the sight in thin layers along z, the lower z being nearer the eye. The frame's
    /// recess ends at z = 2, the screen fills 1 to 3, and the marks fill 0.2 to 1.2, so each is
    /// sunk a little into the one behind and no two faces coincide. The frame, screen, ring and
    /// lenses share the centre y = 66; the ticks run from 5 to 16 out from it and so cross the ring
    /// at 11 to 12.2.
    /// </summary>
    private static Part[] Sight() =>
        [
            Box(Phosphate, 26, (-10, 90), (29, 44), 1.5f),
            Bar(Polymer, (-6, 100), "-31,42r5 31,42r5 31,90r5 -31,90r5", 3).Cut(Bar(Soot, (-12, 2), "-26,47r3 26,47r3 26,85r3 -26,85r3", 0)),
            Box(Screen, 50, (1, 3), (48, 84), 0),
            Ring(Trace, "0.2,11 1.2,11 1.2,12.2 0.2,12.2", 66, 0),
            Box(Trace, 0.9f, (0.2f, 1.2f), (71, 82), 0).Radial(4, 66),
            Box(Trace, 3, (0.2f, 1.2f), (51, 53), 0).Move(-22).Repeat(3, x: 4.5f),
            Group(Rod(Phosphate, 13, (98, 122), 66), Rod(Glass, 10.5f, (120, 123), 66)).Pair(15),
            Pin(Steel, 8, 70, 40, 66, 1.5f),
            Wire(Rubber, 2.6f, "-30,54,76 -40,44,96 -32,26,130 -22,18,140", 3),
        ];
}
