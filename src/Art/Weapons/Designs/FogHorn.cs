/*
 * Describes a horn-shaped gun as handling values, sounds and parts in one frame, with x across, y
 * up and z towards the muzzle. Body holds the pressure chamber, the horn and the grips, Magazine
 * the air bottle slung beneath, and Slide the piston rod at the rear. The piston moves through a
 * collar in Body, so SlideTravel, the rod's length and the collar depend on one another.
 */
using System.Numerics;
using SableFen.Art.HardSurface;
using SableFen.Art.Sound.Guns;
using static SableFen.Art.HardSurface.Finish;
using static SableFen.Art.HardSurface.Parts;
using static SableFen.Art.Weapons.Fittings;

namespace SableFen.Art.Weapons;

/// <summary>A ship's brass horn on a riveted pressure chamber. A piston slams back at each blast.</summary>
public sealed class FogHorn() : GunDesign("SoundBreaker")
{
    private static readonly Finish Hull = new(new(0.175f, 0.245f, 0.240f), 0.15f, 0.42f, 1);
    private static readonly Finish Tarnished = Brass with { Color = new(0.450f, 0.365f, 0.210f), Gloss = 0.55f, Wear = 0.6f };

    /// <summary>
    /// Differs from the design's own name by a space, so the two strings are not interchangeable.
    /// </summary>
    public override string[] PictureNames => ["Sound Breaker"];

    /// <summary>
    /// Lies inside the bell, near the tip of the centre cone at z 424 and well behind the rim at
    /// 496.
    /// </summary>
    public override Vector3 Muzzle => new(0, 0, 420);

    public override Vector3 Ejection => Muzzle;

    public override Vector3 Held => new(0.190f, -0.185f, 0.44f);

    /// <summary>
    /// Grip in Body gets the same -58; keep them equal.
    /// </summary>
    public override HandPose FiringHand => HandOnGrip(-58);

    public override HandPose SupportHand => HandPose.OnForegrip(z: 246, y: -82, width: 32, depth: 32);

    /// <summary>
    /// Just outside the bottle's lower left side: the bottle has radius 32 about y -94, and this
    /// point is about 36 from that line.
    /// </summary>
    public override Vector3 MagazineGrasp => new(-20, -124, 116);

    public override float MagazineLean => -30;

    public override float Kick => 1.7f;

    public override float ShotTime => 0.7f;

    public override float ReloadTime => 3.6f;

    /// <summary>
    /// The piston rod ends at z 0. Moved back by 36 its end is at -36, still covered by the brass
    /// collar of -48 to -36, so no gap opens; a longer travel needs a longer rod.
    /// </summary>
    public override float SlideTravel => 36;

    public override Discharge Discharge => Discharge.Rings;

    public override GunSound[] Sounds =>
        [
            GunSound.Shoot(-17.5, SpecialGuns.FogHorn),
            GunSound.Reload(ReloadTime, (0.20, 0.9, Handling.Lid), (0.62, 0.9, Handling.Bottle), (0.74, 1, Handling.Cell)),
        ];

    /// <summary>
    /// Radial comes before Repeat for the bolts, so the whole ring of ten is copied 118 further on,
    /// the same step as the two bands they pass through. The stays are rolled by 60 before being
    /// copied three times, which puts them at 60, 180 and 300 degrees and keeps the line along the
    /// top free.
    /// </summary>
    public override Part[] Body() =>
        [
            Lathe(Hull, "-40,20 -40,48r22 150,48r14 164,26"),
            Rod(Phosphate, 52, (-8, 8), bevel: 1.5f).Repeat(2, z: 118),
            Lathe(Brass, "-12,3.8 12,3.8", 47, 0.8f, 6).Radial(10).Repeat(2, z: 118),
            Rod(WhitePaint with { Color = new(0.52f, 0.50f, 0.43f), Wear = 1 }, 48.4f, (44, 72), bevel: 0),
            Rod(Brass, 22, (-48, -36), bevel: 2),
            Ring(Tarnished, "160,16 160,22 300,28r200 420,48r120 490,96 496,96 496,90 424,43r120 300,23r200", bevel: 0.8f, sides: 32),
            Ring(Copper, "488,92r4 500,92r4 500,102r4 488,102r4", bevel: 0, sides: 32),
            Lathe(Phosphate, "300,22 380,12 424,3"),
            Rod(Phosphate, 31, (240, 274), bevel: 2),
            Wire(Steel, 3, "0,50,122 0,52,300 0,66,452").Roll(60).Radial(3),
            Ring(Lamp(0.5f, 0.8f, 1), "0,22 6,22 6,29 0,29", bevel: 1).Move(z: 176).Repeat(3, z: 18),
            Wire(Copper, 5, "-30,34,26 -46,52,40 -54,44,96 -52,10,150 -34,0,206 -22,-4,226", 3),
            Post(Brass, 5, 30, (44, 62)),
            Gauge(21).Pitch(-18).Move(0, 78, 26),
            Lathe(Brass, "0,6 16,6 18,10 40,10 46,3").Pitch(90).Move(0, 46, 96),
            Slab(Phosphate, 32, "-78,-36 150,-36 150,-58 -74,-58", 3),
            Grip(Walnut, Phosphate, -58),
            Box(Phosphate, 22, (244, 272), (-44, -26), 2),
            Foregrip(Walnut, z: 258, top: -40),
        ];

    /// <summary>The air bottle.</summary>
    public override Part[] Magazine() =>
        [
            Lathe(Steel, "56,6 56,32r20 186,32r26 198,9", -94),
            Rod(RedPaint, 32.4f, (142, 160), -94, 0),
            Box(Brass, 16, (108, 128), (-66, -52), 2),
            Rod(Brass, 8, (194, 210), -94),
        ];

    /// <summary>
    /// The knob's front at z -62 overlaps the rod, which starts at -66, so the two read as one
    /// piece as they move.
    /// </summary>
    public override Part[] Slide() => [Rod(Steel, 8, (-66, 0)), Lathe(Phosphate, "-78,12 -74,19 -62,19", bevel: 1.5f)];
}
