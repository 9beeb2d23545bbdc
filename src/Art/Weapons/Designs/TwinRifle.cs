using System.Numerics;
using SableFen.Art.HardSurface;
using SableFen.Art.Sound.Guns;
using static SableFen.Art.HardSurface.Finish;
using static SableFen.Art.HardSurface.Parts;
using static SableFen.Art.Weapons.Fittings;

namespace SableFen.Art.Weapons;

/// <summary>Two jacketed barrels side by side, taken from an aircraft's turret and fed from one pan.</summary>
public sealed class TwinRifle() : GunDesign("Sexton")
{
    private const float Apart = 21;

    public override Vector3 Muzzle => new(-Apart, 0, 590);

    public override Vector3 Ejection => new(36, -6, 70);

    public override Vector3 Held => new(0.165f, -0.160f, 0.42f);

    public override HandPose FiringHand => HandOnGrip(-42);

    public override HandPose SupportHand => HandPose.OnForend(z: 262, y: -32, width: 58, height: 36);

    public override Vector3 MagazineGrasp => new(-56, 44, 110);

    public override float MagazineLean => -10;

    public override Vector3 MagazineDirection => new(-0.150f, 0.060f, -0.010f);

    public override float Kick => 1.1f;

    public override float ShotTime => 0.30f;

    public override float ReloadTime => 3.2f;

    public override float SlideTravel => 44;

    public override Discharge Discharge => Discharge.Brake;

    public override Vector3? SecondMuzzle => new(Apart, 0, 590);

    public override GunSound[] Sounds =>
        [
            GunSound.Shoot(
                new Shot
                {
                    BlastMilliseconds = 0.72,
                    Crack = 0.65,
                    BodyHertz = 70,
                    BodyDecay = 0.18,
                    RoarDecay = 0.26,
                    RoarEndHertz = 640,
                    VoiceHertz = 720,
                    Mechanism = [(0.018, 880, 0.30), (0.046, 1320, 0.30)],
                    Loudness = -22.5,
                },
                Signatures.SecondBarrel
            ),
            GunSound.Reload(ReloadTime, (0.20, 1, Handling.MagazineOut), (0.62, 1, Handling.MagazineIn), (0.76, 1, Handling.Bolt)),
        ];

    public override Part[] Body() =>
        [
            Bar(Blued, (-84, 190), "-30,-42r5 30,-42r5 39,-14r6 39,18r16 -39,18r16 -39,-14r6", 2).Cut(Box(Soot, 10, (-50, 40), (-6, 2), 0, 3).Pair(39)),
            Lathe(Steel, "-104,8 -100,14 -82,15", bevel: 1.5f).Pair(Apart),
            Pin(Brass, 3, 74, -60, -22).Repeat(5, z: 56),
            Ring(Phosphate, "188,15 188,18.5 520,18.5 530,13 530,10")
                .Cut(Pin(Soot, 5, 50, 226, 0, 0).Repeat(8, z: 38), Post(Soot, 5, 245, (8, 24), 0).Repeat(7, z: 38))
                .Pair(Apart),
            Rod(Soot, 12, (190, 522), bevel: 0).Pair(Apart),
            Ring(Blued, "520,6 520,9.5 550,9.5 590,16 590,13.5 550,6").Pair(Apart),
            Bar(Brass, (496, 512), "-42,-21r20 42,-21r20 42,21r20 -42,21r20", 1).Repeat(2, z: -306),
            Group(
                    Ring(Blued, "0,19 3,19 3,21.5 0,21.5", bevel: 0),
                    Ring(Blued, "0,7 3,7 3,8.5 0,8.5", bevel: 0),
                    Box(Blued, 1.4f, (0, 3), (8, 20), 0).Radial(4)
                )
                .Move(0, 66, 502),
            Post(Blued, 3, 503, (18, 46)),
            Loft(Walnut, "204:-48,-12,54 220:-51,-10,60 340:-48,-10,58 360:-38,-12,48", 3.5f),
            Post(Steel, 9, 110, (16, 30)),
            Grip(Chequered, Blued, -42),
            Slab(Walnut, 38, "-82,-8 -150,-16r60 -330,-14 -334,-126 -150,-62r150 -82,-40", 11),
            Slab(Brass, 39, "-326,-13 -337,-13 -341,-128 -330,-127", 4),
        ];

    /// <summary>The pan.</summary>
    public override Part[] Magazine() =>
        [
            Group(
                    Lathe(Phosphate, "0,66 22,66r5 26,24", bevel: 1.2f),
                    Box(Blued, 5, (18, 27.5f), (24, 63), 1.2f).Radial(12),
                    Rod(Brass, 15, (20, 31), bevel: 1.5f),
                    Lathe(Brass, "3,4.5 15,4.5", 63.5f, 0, 6).Radial(30)
                )
                .Pitch(90)
                .Move(0, 22, 110),
        ];

    public override Part[] Slide() => [Pin(Steel, 3.5f, 100, 30, -2), Pin(Walnut, 8, 16, 30, -2, 4).Pair(54)];
}
