using System.Numerics;
using SableFen.Art.HardSurface;
using SableFen.Art.Sound.Guns;
using static SableFen.Art.HardSurface.Finish;
using static SableFen.Art.HardSurface.Parts;
using static SableFen.Art.Weapons.Fittings;

namespace SableFen.Art.Weapons;

/// <summary>An old, flat pistol: blued slide, chequered walnut, a spur of a hammer. Light, and it jumps.</summary>
public sealed class ServicePistol() : GunDesign("M1911")
{
    public override Vector3 Muzzle => new(0, 0, 122);

    public override Vector3 Ejection => new(12, 8, 14);

    public override Vector3 Held => new(0.105f, -0.070f, 0.385f);

    public override Vector3 HeldRotation => new(3, 12, 3);

    public override HandPose FiringHand => HandPose.OnGrip(z: -45, y: -63, width: 30, depth: 50);

    public override HandPose SupportHand => HandPose.Cupping(FiringHand);

    public override Vector3 MagazineGrasp => new(4, -150, -62);

    public override float MagazineLean => -25;

    public override float Kick => 0.85f;

    public override float ShotTime => 0.30f;

    public override float ReloadTime => 1.5f;

    public override float SlideTravel => 42;

    public override GunSound[] Sounds =>
        [
            GunSound.Shoot(
                new Shot
                {
                    BlastMilliseconds = 0.46,
                    Crack = 0.12,
                    BodyHertz = 118,
                    BodyDecay = 0.14,
                    RoarDecay = 0.13,
                    RoarEndHertz = 800,
                    VoiceHertz = 860,
                    Mechanism = [(0.038, 2500, 0.50), (0.082, 1500, 0.48)],
                    Loudness = -20.5,
                }
            ),
            GunSound.Reload(ReloadTime, (0.20, 0.8, Handling.MagazineOut), (0.55, 1, Handling.MagazineIn), (0.73, 0.9, Handling.SlideHome)),
        ];

    public override Part[] Body() =>
        [
            Slab(Phosphate, 20, "-70,-11 78,-11 78,-24r5 34,-25 -12,-27 -17,-52r8 -38,-116 -88,-116r4 -80,-82r70 -60,-36r16 -86,-24r3 -84,-19 -72,-18r4", 2.2f),
            Slab(Phosphate, 9, "-20,-22 36,-22 33,-53r17 -22,-53|-13,-26r6 30,-26r6 28.5,-49.5r13 -14,-49.5r8", 1),
            Slab(Steel, 6, "-16,-26 3,-26 -2,-37r16 3,-48 -16,-48"),
            Slab(Chequered, 31, "-54,-22r5 -22,-22r7 -23,-52 -43,-113r3 -76,-113r3 -57,-50", 4.5f),
            Screw(31, -39, -33),
            Screw(31, -58, -103),
            Slab(Blued, 7, "-69,-16 -69,2 -75,4 -80,-1r5 -92,2r1 -92,-2 -80,-9r8 -78,-18"),
            Slab(Blued, 3, "-18,-12 -6,-12 0,-15 20,-14r4 21,-22r4 -16,-19").Move(-11.5f),
            Box(Stippled, 5, (-18, -7), (-16, -12)).Move(-13.5f),
            Slab(Blued, 3, "-72,-15r3 -54,-11 -48,-13 -50,-18 -68,-25r4").Move(-11.5f),
            Box(Stippled, 5, (-62, -49), (-15, -12)).Move(-13.5f),
            Pin(Blued, 4, 25, -16, -45),
            Pin(Steel, 2.2f, 22, 17, -18),
            Pin(Steel, 1.6f, 21, -81, -110),
            Lathe(Steel, "-6,8 32,8 33,7.2 121,7.2").Cut(Rod(Soot, 5.6f, (100, 130), bevel: 0)),
            Rod(Steel, 4, (70, 112), -16),
        ];

    public override Part[] Slide() =>
        [
            Bar(Blued, (-70, 118), "-11.5,-11.5 11.5,-11.5 11.5,11.5r9.5 -11.5,11.5r9.5", 0.9f).Cut(Box(Phosphate, 20, (-3, 32), (-1, 20), 0, 3).Move(8)),
            Bar(Blued, (79, 118), "-10,-10 10,-10 8,-24r8 -8,-24r8"),
            Slab(Blued, 24.4f, "-63,-10.5 -61,-10.5 -59,3 -61,3", 0.45f).Repeat(9, z: 3.4f),
            Ring(Phosphate, "117,7.3 120,7.3 120,9.8 117,9.8"),
            Rod(Phosphate, 5.5f, (116, 120), -16),
            Box(Steel, 9, (-70.6f, -69), (-9, 5), 0.3f),
            Rod(Soot, 1.4f, (-70.9f, -70), bevel: 0),
            Bar(Phosphate, (-63, -56), "-8,9 8,9 7,17.5r2 2,17.5 2,13.5 -2,13.5 -2,17.5 -7,17.5r2", 0.5f),
            Rod(WhitePaint, 1, (-63.3f, -62), 15, 0).Pair(4.6f),
            Slab(Phosphate, 3, "104,10 115,10 113,17r3 104,17", 0.5f),
            Rod(WhitePaint, 1.1f, (103.7f, 105), 15, 0),
        ];

    public override Part[] Magazine() =>
        [Slab(Steel, 14, "-50,-24 -17,-20 -44,-116 -78,-116", 1.5f), Box(Blued, 18, (-80, -36), (-120, -116.5f), 1), Cartridge(5.8f, 31).Move(0, -19, -49)];
}
