/*
 * Describes a flame thrower whose moving parts are a valve wheel and a bottle. Body() holds the
 * fixed pipework, Slide() holds just the wheel, which turns about SlidePivot, and Magazine() holds
 * the bottle with its straps and feed pipe, so these come away together. Firing is spread over
 * separate sounds for the start, the held flame and the end, in place of one bang for each shot.
 */
using System.Numerics;
using SableFen.Art.HardSurface;
using SableFen.Art.Sound.Guns;
using static SableFen.Art.HardSurface.Finish;
using static SableFen.Art.HardSurface.Parts;
using static SableFen.Art.Weapons.Fittings;

namespace SableFen.Art.Weapons;

/// <summary>Plumbing from the pump house: a sooty perforated shroud, a pilot jet, a gauge, and a red bottle slung below.</summary>
public sealed class PeatBurner() : GunDesign("FlameThrower")
{
    private static readonly Finish Scorched = Steel with { Color = new(0.345f, 0.290f, 0.245f), Gloss = 0.45f };
    /// <summary>
    /// Shared by the bottle in Magazine() and the wheel in Slide(), so a change of paint here shows
    /// on both.
    /// </summary>
    private static readonly Finish Bottle = RedPaint with { Color = new(0.400f, 0.130f, 0.100f), Wear = 1, Metal = 0.15f };

    public override int GoldenSkin => 5;

    public override Vector3 Muzzle => new(0, 0, 610);

    public override Vector3 Ejection => Muzzle;

    public override Vector3 Held => new(0.160f, -0.150f, 0.41f);

    /// <summary>
    /// Body() places the Grip with the same -34, and the two must change together.
    /// </summary>
    public override HandPose FiringHand => HandOnGrip(-34);

    public override HandPose SupportHand => HandPose.OnForegrip(z: 286, y: -66, width: 32, depth: 32);

    public override Vector3 MagazineGrasp => new(-34, -104, 140);

    public override float MagazineLean => -20;

    public override float Kick => 0.3f;

    public override float ShotTime => 0.30f;

    public override float ReloadTime => 3.4f;

    public override GunAction Action => GunAction.Valve;

    /// <summary>
    /// Has the x and y of the wheel's hub in Slide(), -44 and 6, so the wheel spins in place. If
    /// one is moved without the other, the wheel swings round a point outside its hub.
    /// </summary>
    public override Vector3 SlidePivot => new(-44, 6, 0);

    public override Discharge Discharge => Discharge.Flame;

    public override GunSound[] Sounds =>
        [
            new("Shoot", -18, 1, SpecialGuns.Flame) { IsHeld = true, IsInFront = true },
            GunSound.Reload(ReloadTime, (0.20, 0.8, Handling.Bottle), (0.62, 1, Handling.Bottle), (0.84, 0.8, Handling.DryClick)),
            new("ShootStart", -23, 2, SpecialGuns.FlameStart),
            new("ShootEnd", -26, 2, SpecialGuns.FlameEnd),
        ];

    /// <summary>
    /// The shroud is a wall from radius 28 to 31, and its hole cutters reach from 22 to 40, so they
    /// go right through. Five rows of eight start at z = 376 and step by 38; the last row, at 528
    /// with radius 6.5, ends at 534.5, before the flare begins at 560. The dark rod of radius 20
    /// inside is what shows through the holes.
    /// </summary>
    public override Part[] Body() =>
        [
            Rod(Steel, 13, (-110, 560)),
            Slab(Phosphate, 38, "-84,20r8 70,20r8 84,-4 70,-34 -74,-34 -84,-20", 4),
            Box(Blued, 41, (-44, 34), (-18, 10), 1.2f, 4).Cut(Box(Soot, 6, (-34, -29), (-12, 4), 0).Repeat(6, z: 11).Pair(21)),
            Wire(Copper, 3.5f, "-8,18,-70 -10,28,-56 -10,28,10 -4,24,40", 2),
            Screw(38, -60, 4).Repeat(2, z: 110),
            Lathe(Brass, "84,21 106,21", bevel: 2, sides: 6).Repeat(2, z: 110),
            Lathe(Scorched, "-124,12 -112,19 -88,19", bevel: 2, sides: 6),
            Rod(Scorched, 17, (106, 194)),
            Rod(Rubber, 17, (230, 330), bevel: 2),
            Ring(Scorched, "350,28 350,31 560,31 604,39 604,36 560,28").Cut(Post(Soot, 6.5f, 376, (22, 40), 0).Repeat(5, z: 38).Radial(8)),
            Lathe(Phosphate, "332,17 346,32 356,32", bevel: 1.5f),
            Rod(Soot, 20, (356, 556), bevel: 0),
            Lathe(Brass, "556,15 590,11 608,6"),
            // The pilot jet and its thin line.
            Wire(Copper, 3, "-20,-14,70 -30,-22,130 -24,-26,330 -22,-34,360 -10,-42,560 0,-42,600 0,-26,622", 2),
            Rod(Brass, 6.5f, (572, 600), -42),
            Wire(Rubber, 8, "0,0,-120 0,-8,-160 10,-60,-210 30,-200,-240", 3),
            Post(Brass, 5, 44, (16, 40)),
            Gauge(23).Pitch(-18).Move(0, 58, 40),
            // The valve's body; its wheel turns.
            Wire(Brass, 9, "-10,6,110 -36,6,104 -44,6,84 -44,6,62", 2),
            Grip(Walnut, Phosphate, -34),
            Foregrip(Walnut, z: 298, top: -24),
            Box(Phosphate, 22, (96, 200), (-36, -12), 2),
        ];

    /// <summary>
    /// The bottle lies about y = -80. Its label has radius 43.4 over a wall of 43, so it stands 0.4
    /// proud and does not fight with the surface beneath. The straps, at radius 44.5, reach up to y
    /// = -35.5 and so overlap by 0.5 the block in Body() whose underside is at -36.
    /// </summary>
    public override Part[] Magazine() =>
        [
            Lathe(Bottle, "58,8 58,43r26 226,43r34 238,12", -80),
            Rod(WhitePaint with { Color = new(0.52f, 0.50f, 0.43f) }, 43.4f, (124, 160), -80, 0),
            Rod(Steel, 44.5f, (98, 108), -80).Repeat(2, z: 78),
            Rod(Brass, 10, (234, 254), -80),
            Wire(Copper, 4, "0,-80,250 0,-70,262 0,-40,250 0,-24,204", 2),
        ];

    public override Part[] Slide() => [Handwheel(Bottle, 21).Move(-44, 6, 56)];
}
