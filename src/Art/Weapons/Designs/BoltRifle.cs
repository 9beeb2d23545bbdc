/*
 * Describes a scoped bolt-action rifle as handling values, sounds and parts in one frame, with x
 * to the right, y up and z towards the muzzle. Body holds the receiver, barrel, stock and scope,
 * Magazine the box with its top round, and Slide the bolt with its handle. The bolt lies inside
 * the receiver and shows through the port that Body cuts, so the port, the bolt and Ejection have
 * to agree.
 */
using System.Numerics;
using SableFen.Art.HardSurface;
using SableFen.Art.Sound.Guns;
using static SableFen.Art.HardSurface.Finish;
using static SableFen.Art.HardSurface.Parts;
using static SableFen.Art.Weapons.Fittings;

namespace SableFen.Art.Weapons;

/// <summary>A green thumbhole stock, a long fluted barrel with a brake, and a scope as thick as a wrist.</summary>
public sealed class BoltRifle() : GunDesign("Sniper")
{
    /// <summary>
    /// Height of the scope above the bore at y 0; it must leave room over the rail, which Body sets
    /// at y 18.
    /// </summary>
    private const float Sight = 60;

    /// <summary>
    /// The copy changes the colour alone and keeps the other values of Olive, which itself stays as
    /// it was.
    /// </summary>
    private static readonly Finish Stock = Olive with { Color = new(0.245f, 0.285f, 0.200f) };

    public override Vector3 Muzzle => new(0, 0, 820);

    /// <summary>
    /// Lies in the port cut from z 22 to 104 and y -2 to 14, just outside the receiver's right side
    /// at x 17.
    /// </summary>
    public override Vector3 Ejection => new(18, 8, 50);

    public override Vector3 Held => new(0.150f, -0.150f, 0.43f);

    public override HandPose FiringHand => HandOnGrip(-52);

    /// <summary>
    /// The fore-end is 50 wide and at z 250 reaches from y -10 down to about -51, so y -30 is the
    /// middle of its height.
    /// </summary>
    public override HandPose SupportHand => HandPose.OnForend(z: 250, y: -30, width: 50, height: 46);

    public override Vector3 MagazineGrasp => new(0, -92, 92);

    public override float Kick => 1.6f;

    public override float ShotTime => 0.5f;

    public override float ReloadTime => 2.6f;

    public override GunAction Action => GunAction.Bolt;

    public override Discharge Discharge => Discharge.Brake;

    /// <summary>
    /// Two entries follow the shot and the reload, built with the plain constructor and so given
    /// their own names, Load and BulletFlight. Handling.TurnBolt serves both as the last reload cue
    /// and as the whole of Load, so a change to it is heard in both.
    /// </summary>
    public override GunSound[] Sounds =>
        [
            GunSound.Shoot(
                new Shot
                {
                    BlastMilliseconds = 1.00,
                    Crack = 1.00,
                    BodyHertz = 56,
                    BodyDecay = 0.35,
                    RoarDecay = 0.46,
                    RoarEndHertz = 480,
                    VoiceHertz = 1500,
                    Mechanism = [(0.090, 1700, 0.07)],
                    Loudness = -17.5,
                }
            ),
            GunSound.Reload(ReloadTime, (0.20, 0.9, Handling.MagazineOut), (0.55, 1, Handling.MagazineIn), (0.685, 1, Handling.TurnBolt)),
            new("Load", -28, 2, Handling.TurnBolt),
            new("BulletFlight", -24, 1, SpecialGuns.BulletFlight),
        ];

    /// <summary>
    /// The flutes come from six rods of radius 3 centred 12.6 from the axis, so they reach in to
    /// 9.6. The barrel tapers, which makes them about 2.2 deep at z 430 but only 1.1 at z 700; a
    /// thinner barrel would lose them towards the front. In the stock outline, the points after the
    /// bar mark the thumbhole.
    /// </summary>
    public override Part[] Body() =>
        [
            Bar(Blued, (-62, 150), "-17,-16 17,-16 17,8 9,18 -9,18 -17,8", 1).Cut(Box(Soot, 16, (22, 104), (-2, 14), 0).Move(15)),
            Rail((-40, 146), 18),
            Lathe(Blued, "148,15.5 200,15 240,12.5 760,10.5").Cut(Rod(Phosphate, 3, (430, 700), 12.6f, 0).Radial(6)),
            Box(Phosphate, 34, (756, 820), (-13, 13), 2.5f).Cut(Box(Soot, 40, (768, 780), (-8, 8), 0).Repeat(3, z: 16), Rod(Soot, 5.5f, (812, 830), bevel: 0)),
            Slab(Stock, 50, "-40,-10 400,-10 400,-34r8 380,-46 170,-54r40 140,-60 44,-60 36,-52 -40,-52", 6)
                .Cut(Box(Soot, 10, (290, 312), (-28, -20), 0, 4).Repeat(3, z: 32).Pair(25)),
            Slab(
                Stock,
                36,
                "-20,-10 -84,-10 -130,2r20 -350,2 -350,-132 -280,-132r14 -250,-104r30 -170,-150r30 -52,-156r10 -30,-78r16 -20,-50|-92,-54r18 -170,-44r24 -176,-104r24 -104,-118r14",
                10
            ),
            Box(Polymer, 40, (-296, -150), (-4, 22), 9, 10),
            Pin(Steel, 6, 44, -190, -18).Repeat(2, z: -66),
            Box(Rubber, 40, (-376, -346), (-136, 6), 7, 8),
            Trigger(Phosphate, top: -52, bottom: -82, front: 40),
            Screw(50, 10, -32).Repeat(2, z: 150),
            Screw(50, 250, -34),
            Screw(36, -110, -26),
            Bipod(392, -50, 210),
            Scope((-92, 250), Sight, 27),
        ];

    /// <summary>
    /// The round starts at z 52 and is 80 long, so it ends at 132 and fits the box of 48 to 136. At
    /// y -36 it shows above the box's top edge at -40.
    /// </summary>
    public override Part[] Magazine() =>
        [
            Box(Phosphate, 28, (48, 136), (-104, -40), 1.5f),
            Box(Phosphate, 30.5f, (66, 72), (-100, -62), 1.2f).Repeat(3, z: 23),
            Box(Polymer, 31, (45, 139), (-110, -103), 2),
            Cartridge(6.5f, 80).Move(0, -36, 52),
        ];

    /// <summary>The bolt, its handle out to the right.</summary>
    public override Part[] Slide() =>
        [
            Rod(Steel, 10.5f, (-66, 102), 1),
            Lathe(Blued, "-98,8 -90,13 -63,14", 1, 1.2f),
            Rod(RedPaint, 2.5f, (-102, -96), 1, 0.4f),
            Wire(Steel, 4.2f, "8,1,-48 30,0,-50 46,-12,-56", 2),
            Lathe(Polymer, "-11,1 -11,11r10 11,11r10 11,1").Move(50, -16, -58),
        ];
}
