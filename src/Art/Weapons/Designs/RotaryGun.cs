/*
 * Describes a rotary gun split at z = 236: the housing, motor and handles behind it are the fixed
 * Body(), and the barrels and clamps ahead of it are the Slide(), centred on x = 0, y = 0 so that
 * they can turn as one. Magazine() returns the ammunition box together with the hanging belt that
 * feeds the chute in Body(). Barrels lists the muzzle points and has to match the ring of barrels
 * that Slide() draws. The motor's start and stop are sounds of their own, beside the shot.
 */
using System.Numerics;
using SableFen.Art.HardSurface;
using SableFen.Art.Sound.Guns;
using static SableFen.Art.HardSurface.Finish;
using static SableFen.Art.HardSurface.Parts;
using static SableFen.Art.Weapons.Fittings;

namespace SableFen.Art.Weapons;

/// <summary>Six barrels in three clamps, a motor on its flank and a chute full of brass. It is carried low, like a pail.</summary>
public sealed class RotaryGun() : GunDesign("Minigun")
{
    /// <summary>
    /// Radius of the ring of barrels, shared by Muzzle, Barrels and Slide(). Six on a circle stand
    /// as far apart as its radius, 27, so barrels 21 thick at the root leave gaps of 6. The clamps'
    /// radii are plain numbers and must stay above 27 plus the barrel's own radius to enclose them.
    /// </summary>
    private const float Circle = 27;

    private static readonly Finish Navy = new(new(0.255f, 0.295f, 0.320f), 0.2f, 0.4f, 1);
    private static readonly Finish Warning = RedPaint with { Color = new(0.720f, 0.560f, 0.130f), Wear = 1 };

    public override Vector3 Muzzle => new(0, Circle, 740);

    /// <summary>
    /// Sine gives x and cosine gives y, so the count starts at the top: index 0 is (0, 27), the
    /// same point as Muzzle, index 1 is about (23.4, 13.5) and index 3 is (0, -27). The 740 is also
    /// the barrels' front end in Slide(), and must change with it.
    /// </summary>
    public override Vector3[] Barrels =>
        [.. Enumerable.Range(0, 6).Select(i => new Vector3(Circle * MathF.Sin(i * MathF.Tau / 6), Circle * MathF.Cos(i * MathF.Tau / 6), 740))];

    public override Vector3 Ejection => new(52, -10, 110);

    public override Vector3 Held => new(0.215f, -0.200f, 0.42f);

    public override Vector3 HeldRotation => new(6, 11, 2);

    public override HandPose FiringHand => HandOnGrip(-56);

    /// <summary>
    /// Shifted by the same -104 that moves the Foregrip in Body(), which keeps the hand on the side
    /// handle.
    /// </summary>
    public override HandPose SupportHand => HandPose.OnForegrip(z: 232, y: -58, width: 32, depth: 32).Moved(new(-104, 0, 0));

    public override Vector3 MagazineGrasp => new(-84, -130, 90);

    public override float MagazineLean => -30;

    public override Vector3 MagazineDirection => new(-0.120f, -0.120f, -0.010f);

    public override float Kick => 0.7f;

    public override float ShotTime => 0.42f;

    public override float ReloadTime => 3.2f;

    public override GunAction Action => GunAction.Rotary;

    public override Discharge Discharge => Discharge.Brake;

    public override GunSound[] Sounds =>
        [
            GunSound.Shoot(
                new Shot
                {
                    BlastMilliseconds = 0.50,
                    Crack = 0.80,
                    BodyHertz = 96,
                    BodyDecay = 0.07,
                    RoarDecay = 0.10,
                    RoarEndHertz = 950,
                    VoiceHertz = 520,
                    Mechanism = [(0.012, 620, 0.16), (0.034, 740, 0.14)],
                    Loudness = -22,
                },
                Signatures.Motor
            ),
            GunSound.Reload(
                ReloadTime,
                (0.20, 0.8, Handling.MagazineOut),
                (0.30, 0.9, Handling.Belt),
                (0.54, 0.9, Handling.Belt),
                (0.64, 1, Handling.Lid),
                (0.76, 0.7, Handling.Cell)
            ),
            new("ShootStart", -29, 1, SpecialGuns.MotorStart),
            new("ShootEnd", -29, 1, SpecialGuns.MotorEnd),
        ];

    /// <summary>
    /// The housing ends at z = 236, just where the barrels start. The motor is built about its own
    /// axis and then moved as a group to x 50, y 44, so its fins and end cap stay true to it; the
    /// cable after it begins at those same coordinates and must be moved by hand.
    /// </summary>
    public override Part[] Body() =>
        [
            Lathe(Navy, "-30,30 -20,46 20,50 170,50 190,47 236,47", bevel: 2),
            Rod(Phosphate, 53, (22, 36), bevel: 1.5f).Repeat(2, z: 136),
            Rod(Warning, 47.6f, (198, 214), bevel: 0),
            Lathe(Steel, "-26,4.5 -18,4.5", 37, 0.6f, 6).Radial(8),
            Lathe(Phosphate, "-48,14 -44,22 -28,24", bevel: 1.5f),
            Rod(Steel, 7, (-54, -44)),
            Slab(Phosphate, 34, "-84,-30 -60,-18 60,-30 60,-56 -78,-56", 3),
            Grip(Polymer, Phosphate, -56),
            // The motor with its cooling fins and cable.
            Group(Rod(Blued, 23, (10, 150), bevel: 3), Rod(Blued, 27, (34, 39)).Repeat(7, z: 13), Rod(Copper, 12, (2, 12), bevel: 1.5f)).Move(50, 44),
            Wire(Rubber, 5, "50,44,6 54,42,-30 60,0,-70 50,-80,-90 40,-200,-120", 3),
            Wire(Phosphate, 7, "0,46,20 0,84,34 0,92,60 0,92,150 0,84,176 0,46,190", 2),
            Rod(Stippled, 12.5f, (58, 152), 92, 4),
            Group(Box(Navy, 30, (-6, 20), (0, 24), 2), Rod(Lamp(1, 0.25f, 0.12f), 4, (-8, 0), 13).Move(-7), Rod(Steel, 2, (-16, 0), 13).Move(7))
                .Move(-24, 40)
                .Roll(-8),
            // The side handle.
            Plan(Phosphate, (-18, -6), "196,-40 228,-40 262,-96r8 262,-124r10 226,-124r10", 3),
            Foregrip(Stippled, z: 244, top: -16).Move(-104),
            Box(Phosphate, 26, (64, 140), (-8, 24), 2).Move(-52),
        ];

    /// <summary>
    /// The belt is ten linked rounds whose positions come from the index: the sine bows them out to
    /// the side, and the square term makes them drop faster the further they go. Index 0 is at x
    /// -58, y 16, inside the chute in Body(). Index 9 is at about x -86, y -68, just under the top
    /// of the box's lid at -66, so the belt seems to run into it. A change to the count or the
    /// factors has to keep both ends there.
    /// </summary>
    public override Part[] Magazine() =>
        [
            Box(Olive, 130, (50, 170), (-196, -70), 5, 6).Move(-26),
            Box(Olive, 135, (47, 173), (-84, -66), 2.5f, 3).Move(-26),
            Box(Warning, 131, (76, 144), (-140, -124), 0).Move(-26),
            .. Enumerable
                .Range(0, 10)
                .Select(i =>
                    Group(Cartridge(5.6f, 68).Move(z: 68), Box(Phosphate, 13, (64, 70), (-6, 6), 0), Box(Phosphate, 13, (132, 140), (-6, 6), 0))
                        .Move(-58 - (34 * MathF.Sin(i * 0.24f)), 16 - (i * i * 0.42f) - (i * 5.6f))
                ),
        ];

    /// <summary>The barrels.</summary>
    public override Part[] Slide() =>
        [
            Ring(Blued, "236,5 236,10.5 420,9 740,8.5 740,5", Circle, 0.7f, 10).Radial(6),
            Rod(Soot, 5.2f, (700, 730), Circle, 0).Radial(6),
            Rod(Phosphate, 7, (236, 700)),
            Rod(Steel, 43, (237, 262), bevel: 2),
            Rod(Phosphate, 40, (430, 444), bevel: 2),
            Rod(Phosphate, 40, (560, 572), bevel: 2),
            Rod(Phosphate, 40, (676, 716), bevel: 2),
            Box(Steel, 9, (684, 708), (38, 41.5f)).Roll(30).Radial(3),
        ];
}
