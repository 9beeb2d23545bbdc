/*
 * Describes an arc weapon in millimetres, its barrel along positive z and y up, together with the
 * hands, timing, sounds and action that go with it. The shape comes as three lists of hard-surface
 * parts: Body for what stays put, Magazine for the cell and Slide for the rotor, so that each can
 * move by itself. All three share one origin, so a part keeps its place on the gun without further
 * offsets. Lengths along z in one list therefore have to agree with those in the others.
 */
using System.Numerics;
using SableFen.Art.HardSurface;
using SableFen.Art.Sound.Guns;
using static SableFen.Art.HardSurface.Finish;
using static SableFen.Art.HardSurface.Parts;
using static SableFen.Art.Weapons.Fittings;

namespace SableFen.Art.Weapons;

/// <summary>Laboratory enamel, a glowing tube inside copper coils, and two electrodes. A rotor at its back winds up as it fires.</summary>
public sealed class ArcRifle() : GunDesign("M73A2")
{
    private static readonly Finish Enamel = new(new(0.370f, 0.395f, 0.365f), 0.2f, 0.6f, 1.4f);
    private static readonly Finish Porcelain = new(new(0.340f, 0.190f, 0.120f), 0, 0.85f, 0);
    /// <summary>
    /// Only the colour differs from Copper; the other properties of that finish carry over.
    /// </summary>
    private static readonly Finish Winding = Copper with { Color = new(0.470f, 0.280f, 0.190f) };
    private static readonly Finish Plasma = Lamp(0.22f, 0.58f, 1);

    public override string[] PictureNames => ["Laser"];

    public override int GoldenSkin => 2;

    public override Vector3 Muzzle => new(0, 0, 560);

    /// <summary>
    /// The same point as the muzzle, so whatever is placed by either of them appears at the
    /// electrodes.
    /// </summary>
    public override Vector3 Ejection => Muzzle;

    public override Vector3 Held => new(0.165f, -0.150f, 0.42f);

    /// <summary>
    /// The -48 is also the position given to Grip in Body. Change both, or the hand closes beside
    /// the grip.
    /// </summary>
    public override HandPose FiringHand => HandOnGrip(-48);

    /// <summary>
    /// Fits the stippled pad in Body, which is 43 wide and runs from 200 to 350 along the barrel.
    /// </summary>
    public override HandPose SupportHand => HandPose.OnForend(z: 270, y: -56, width: 42, height: 36);

    /// <summary>
    /// On the cell's lower half: Magazine places it around z 92, from -158 up to -34.
    /// </summary>
    public override Vector3 MagazineGrasp => new(0, -112, 100);

    public override float Kick => 0.4f;

    public override float ShotTime => 0.30f;

    public override float ReloadTime => 3f;

    /// <summary>
    /// The rotor's parts are set round the barrel's axis, so it can spin in place: six windings,
    /// with six glowing bars turned 30 degrees to sit halfway between them. It surrounds the body's
    /// dark shaft, which is thinner (20 against 30) and longer at both ends.
    /// </summary>
    public override GunAction Action => GunAction.Rotary;

    public override Discharge Discharge => Discharge.Arc;

    /// <summary>
    /// The reload sound is built from ReloadTime, so the two stay in step. Firing has a start and
    /// an end sound besides the shot itself.
    /// </summary>
    public override GunSound[] Sounds =>
        [
            GunSound.Shoot(-21, SpecialGuns.Lightning),
            GunSound.Reload(ReloadTime, (0.18, 0.8, Handling.MagazineOut), (0.60, 1, Handling.Cell)),
            new("ShootStart", -29, 1, SpecialGuns.LightningStart),
            new("ShootEnd", -29, 1, SpecialGuns.LightningEnd),
        ];

    /// <summary>
    /// Repeated parts fit the spans around them. Five coils, 46 apart from 210, end at 406, inside
    /// the tube's 176 to 440; the collars close its two ends, and the three cage rods run between
    /// those. The glowing windows are 59 wide in a housing of 58, so they stand half a millimetre
    /// proud on each side. The side vents are centred on the enamel's faces at 28 and cut 5 deep.
    /// </summary>
    public override Part[] Body() =>
        [
            Slab(Enamel, 56, "-86,-10 -70,30r14 96,34r10 116,14 116,-52 50,-56 40,-48 -74,-48r8", 9)
                .Cut(Box(Soot, 10, (-50, -44), (-8, 18), 0, 2.5f).Repeat(5, z: 12).Pair(28)),
            Box(Polymer, 58, (22, 100), (-6, 18), 1.5f, 4),
            Box(Plasma, 59, (28, 37), (0, 12), 0).Repeat(5, z: 14),
            Screw(56, -58, -30).Repeat(3, z: 76),
            Gauge(15).Pitch(-30).Move(0, 40, -30),
            Lathe(Porcelain, "0,7 4,12 8,7 12,12 16,7 20,11 24,5").Pitch(90).Move(0, 32, 70),
            Wire(Copper, 2.4f, "0,54,70 0,66,92 0,58,160 0,36,190", 3),
            Rod(Phosphate, 20, (112, 178)),
            // The tube, its coils and their cage.
            Rod(Plasma, 18, (176, 440), bevel: 0),
            Ring(Winding, "0,14r1 12,14r1 12,23r4 0,23r4", bevel: 0, sides: 16).Move(z: 210).Repeat(5, z: 46),
            Ring(Phosphate, "172,18 188,18 188,38 172,38", bevel: 2).Repeat(2, z: 252),
            Rod(Steel, 3, (180, 430), 35).Roll(60).Radial(3),
            Slab(Enamel, 40, "110,-40 430,-34 430,-52 380,-72r10 170,-74r10 110,-54", 6),
            Box(Stippled, 43, (200, 350), (-76, -52), 4, 6),
            Lathe(Porcelain, "440,14 448,24 456,14 464,21 472,12 480,17 488,8"),
            Lathe(Steel, "486,5 540,3.5 556,1"),
            Plan(Steel, (-5, 5), "430,26 436,38 510,42r20 566,16 562,12 506,30r16", 1.5f).Pair(),
            Rod(Plasma, 3.5f, (558, 567), bevel: 1.5f).Pair(14),
            Wire(Rubber, 4, "-27,-28,96 -42,-34,130 -42,-30,160 -30,-18,180", 3),
            Grip(Polymer, Phosphate, -48),
            Wire(Steel, 7, "0,6,-76 0,4,-290 0,-14,-310 0,-96,-310 0,-100,-286 0,-40,-80", 1),
            Box(Rubber, 36, (-328, -304), (-112, 14), 7, 8),
        ];

    /// <summary>The cell.</summary>
    public override Part[] Magazine() =>
        [
            Post(Phosphate, 23, 92, (-150, -44), 3),
            Post(Plasma, 23.5f, 92, (-92, -84), 0).Repeat(3, y: -16),
            Post(Copper, 25, 92, (-158, -142), 2),
            Post(Copper, 8, 92, (-46, -34)),
        ];

    /// <summary>The rotor.</summary>
    public override Part[] Slide() =>
        [
            Rod(Steel, 30, (126, 162), bevel: 2),
            Box(Winding, 15, (122, 166), (24, 41), 2.5f).Radial(6),
            Box(Plasma, 3, (132, 156), (29, 32), 0).Roll(30).Radial(6),
        ];
}
