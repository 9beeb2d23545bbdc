using System.Numerics;
using SableFen.Art.HardSurface;
using SableFen.Art.Sound.Guns;
using static SableFen.Art.HardSurface.Finish;
using static SableFen.Art.HardSurface.Parts;
using static SableFen.Art.Weapons.Fittings;

namespace SableFen.Art.Weapons;

/// <summary>Under a perforated shield the barrel, below it a tube as long; green handguard, a skeleton stock, a ring to aim through.</summary>
public sealed class SelfLoadingShotgun() : GunDesign("XM1014")
{
    private const float Tube = -28;

    public override int GoldenSkin => 4;

    public override Vector3 Muzzle => new(0, 0, 620);

    public override Vector3 Ejection => new(19, -2, 95);

    public override HandPose FiringHand => HandPose.OnGrip(z: -54, y: -88, width: 31, depth: 46);

    public override HandPose SupportHand => HandPose.OnForend(z: 276, y: -24, width: 48, height: 52);

    public override Vector3 MagazineGrasp => new(0, -66, 96);

    public override float Kick => 1.7f;

    public override float ShotTime => 0.42f;

    public override float ReloadTime => 3.1f;

    public override float SlideTravel => 62;

    public override GunAction Action => GunAction.Tube;

    public override GunSound[] Sounds =>
        [
            GunSound.Shoot(
                new Shot
                {
                    BlastMilliseconds = 1.05,
                    Crack = 0.14,
                    BodyHertz = 68,
                    BodyDecay = 0.24,
                    RoarDecay = 0.4,
                    RoarEndHertz = 380,
                    VoiceHertz = 210,
                    Mechanism = [(0.050, 620, 0.30), (0.115, 1150, 0.40)],
                    Loudness = -18.8,
                }
            ),
            GunSound.Reload(
                ReloadTime,
                (0.10, 0.8, Handling.ShellIn),
                (0.25, 0.8, Handling.ShellIn),
                (0.40, 0.8, Handling.ShellIn),
                (0.55, 0.8, Handling.ShellIn),
                (0.70, 0.8, Handling.ShellIn),
                (0.775, 1, Handling.Bolt)
            ),
        ];

    public override Part[] Body() =>
        [
            Bar(Phosphate, (-66, 165), "-16,-44 16,-44 18,-22 18,6 9,18 -9,18 -18,6 -18,-22", 1.1f)
                .Cut(
                    Box(Soot, 14, (58, 134), (-13, 5), 0, 5).Move(18),
                    Box(Soot, 24, (52, 146), (-50, -36), 0),
                    Box(Blued, 4, (-40, 146), (-15, -5), 1.4f, 5).Move(-18.6f)
                ),
            Pin(Steel, 2.8f, 35.5f, -34, -33),
            Pin(Steel, 2.4f, 35, 22, -36),
            Rail((4, 150), 18),
            Slab(Blued, 3, "-50,16 -6,16 -18,42r6 -38,42r6").Pair(11),
            Box(Blued, 20, (-48, -8), (17, 25), 1),
            Screw(26, -28, 23),
            Ring(Blued, "-31,4.2 -26,4.2 -26,6.8 -31,6.8", 32, 0.5f, 18),
            Box(Polymer, 25, (-52, 50), (-51, -42), 2),
            Trigger(Polymer, top: -49, bottom: -79, front: 40),
            Lathe(Blued, "160,13 240,11.5 620,11").Cut(Rod(Soot, 9.2f, (580, 630), bevel: 0)),
            Bar(Blued, (168, 420), "-16,-4 -16,16r15 16,16r15 16,-4 14,-4 14,14r13 -14,14r13 -14,-4", 0.5f)
                .Paint(Pin(Soot, 4, 60, 190, 0, 0).Roll(-38).Repeat(11, z: 21).Pair()),
            Lathe(Phosphate, "160,12.5 560,12.5 560,14.5 590,14.5 596,8", Tube),
            Bar(Blued, (470, 490), "-13.5,13r13 13.5,13r13 15,-43r14 -15,-43r14", 1),
            Screw(29.5f, 480, -14),
            Slab(Blued, 12, "566,9 604,9 600,19 574,19", 1),
            Slab(Blued, 2, "574,17 600,17 594,36r4 582,36r4", 0.5f).Pair(6.5f),
            Box(Blued, 2.6f, (584, 592), (18, 33), 0.4f),
            Rod(WhitePaint, 1.1f, (583.7f, 585), 31, 0),
            Loft(Olive, "166:-46,0,40 176:-51,1,49 340:-49,1,48 400:-45,-1,42 412:-42,-4,34", 4),
            Slab(Olive, 50.5f, "196,-38 201,-38 207,-12 202,-12", 1).Repeat(11, z: 14),
            Slab(Stippled, 31, "-72,-40 -22,-46 -28,-72r14 -36,-96r20 -35,-106r8 -50,-150r9 -98,-142r10 -82,-92r90 -68,-62r14", 10.5f),
            Slab(Polymer, 33, "-62,12 -92,2r8 -92,-36 -62,-50", 5),
            Rod(Blued, 14, (-300, -88), -14),
            Slab(Olive, 36, "-190,10r10 -322,10 -326,-122 -298,-118r8 -262,-44r30 -190,-32r8|-304,-40r6 -284,-40r6 -305,-86r4", 7),
            Slab(Rubber, 40, "-318,12 -342,12r6 -338,-56r250 -346,-126r6 -322,-124", 6),
        ];

    /// <summary>The bolt with its handle: it flies back by itself at every shot.</summary>
    public override Part[] Slide() => [Box(Steel, 5, (60, 132), (-11, 4), 1).Move(13), Lathe(Steel, "0,3.4 14,3.4 15,5.5 26,5.5").Yaw(90).Move(15, -4, 122)];

    public override Part[] Shell() => [Shotshell().Move(SupportHand.Centre + new Vector3(-4, -12, -20))];
}
