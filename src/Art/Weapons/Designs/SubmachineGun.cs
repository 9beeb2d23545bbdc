using System.Numerics;
using SableFen.Art.HardSurface;
using SableFen.Art.Sound.Guns;
using static SableFen.Art.HardSurface.Finish;
using static SableFen.Art.HardSurface.Parts;
using static SableFen.Art.Weapons.Fittings;

namespace SableFen.Art.Weapons;

/// <summary>Short, round and black, with a slim curved magazine and a hood over its front sight. It hums rather than kicks.</summary>
public sealed class SubmachineGun() : GunDesign("MP5")
{
    public override string[] PictureNames => [Name, "Watch MP5"];

    public override Vector3 Muzzle => new(0, 0, 416);

    public override Vector3 Ejection => new(19, 6, 88);

    public override Vector3 Held => new(0.135f, -0.132f, 0.345f);

    public override HandPose FiringHand => HandPose.OnGrip(z: -52, y: -82, width: 30, depth: 46);

    public override HandPose SupportHand => HandPose.OnForend(z: 208, y: -9, width: 44, height: 48);

    public override Vector3 MagazineGrasp => new(0, -125, 104);

    public override float Kick => 0.55f;

    public override float ShotTime => 0.30f;

    public override float ReloadTime => 2.1f;

    public override GunSound[] Sounds =>
        [
            GunSound.Shoot(
                new Shot
                {
                    BlastMilliseconds = 0.34,
                    Crack = 0.20,
                    BodyHertz = 100,
                    BodyDecay = 0.11,
                    RoarDecay = 0.14,
                    RoarEndHertz = 1200,
                    VoiceHertz = 900,
                    Mechanism = [(0.024, 1400, 0.28), (0.052, 1750, 0.32)],
                    Loudness = -23.7,
                }
            ),
            GunSound.Reload(ReloadTime, (0.20, 0.8, Handling.MagazineOut), (0.57, 1, Handling.MagazineIn), (0.655, 1, Handling.Bolt)),
        ];

    public override Part[] Body() => [.. Receiver(), .. Front(), .. Lower()];

    public override Part[] Magazine() =>
        [
            Slab(Blued, 20, "76,-24 110,-24 114,-120r330 156,-204 125,-220 80,-128r360", 1.6f),
            Slab(Blued, 22.6f, "88,-66 99,-66 103,-124r330 141,-202 131,-207 92,-127r340", 1.2f),
            Slab(Phosphate, 23, "156,-200 159,-206 124,-224 121,-218", 1),
            Cartridge(4.8f, 29).Move(0, -21, 78),
        ];

    private static Part[] Receiver() =>
        [
            // The pressed shell: a round back, and a channel down each side for the stock's rods.
            Bar(
                    Blued,
                    (-98, 152),
                    "-15,-24 15,-24 15,-13 18,-11 18,-6 15.5,-4 15.5,4 18,6 18,11 13.5,14 12.5,35r12 -12.5,35r12 -13.5,14 -18,11 -18,6 -15.5,4 -15.5,-4 -18,-6 -18,-11 -15,-13",
                    0.8f
                )
                .Cut(Box(Soot, 14, (66, 112), (-3, 13), 0, 3).Move(18)),
            Box(Steel, 4, (68, 110), (-2, 11)).Move(11),
            Slab(Blued, 28, "68,-20 120,-20 118,-52 70,-60", 1.4f),
            Slab(Blued, 31, "67,-55 120,-47 120,-53 67,-62", 1),
            Slab(Phosphate, 12, "58,-36 67,-36 66,-58 62,-78 57,-77 60,-58"),
            Pin(Steel, 3.4f, 33, 58, -31),
            Pin(Steel, 3.4f, 38, -86, -26),
            Box(Blued, 22, (-28, -14), (26, 35.6f), 1).Repeat(2, z: 104),
            // The rear sight is a slanted drum with holes of several sizes.
            Slab(Blued, 20, "-86,28 -44,28 -48,38 -84,40", 1),
            Ring(Phosphate, "0,8.6 0,11.5 15,11.5 15,8.6").Cut(Rod(Phosphate, 2.6f, (-20, 20), bevel: 0).Pitch(90).Move(z: 9)).Pitch(78).Move(0, 39, -66),
            Slab(Blued, 2.6f, "-80,34 -52,34 -60,48r4 -74,48r4").Pair(13),
            Screw(29, -66, 39),
        ];

    private static Part[] Front() =>
        [
            Rod(Blued, 10.5f, (150, 312), 23).Cut(Box(Soot, 8, (186, 290), (22, 29), 0, 3).Move(-10)),
            Group(Pin(Steel, 3, 12, 278, 0).Move(-10), Lathe(Steel, "0,3.5 7,4.5 10,4", bevel: 1.2f).Yaw(-90).Move(-14, 0, 278)).Roll(24).Move(y: 24),
            Loft(Polymer, "152:-30,15,40 160:-35,16,47 200:-34,16,47 285:-25,15,38 304:-22,14,33", 3.2f),
            Slab(Stippled, 47.5f, "170,-20r4 268,-14r4 268,3r4 170,4r4", 1).Taper(195, 285, 0.83f),
            Pin(Steel, 3, 36, 295, -8),
            Slab(Blued, 21, "305,-13 324,-13 324,36 305,36", 4),
            Ring(Blued, "306,12 322,12 322,14.4 306,14.4", 47, 0.6f, 24),
            Slab(Blued, 2.2f, "310,34 318,34 315,48 312,48", 0.3f),
            // A flash hider that stands clear of the hand: the barrel itself would be hidden behind it.
            Lathe(Phosphate, "320,8 358,8 362,11.5 416,12").Cut(Rod(Soot, 7, (370, 420), bevel: 0), Box(Soot, 4, (374, 408), (6, 16), 0).Radial(6)),
            Box(Phosphate, 5, (332, 341), (6, 11)).Radial(3),
        ];

    private static Part[] Lower() =>
        [
            Slab(Polymer, 33, "-94,-20 56,-20 54,-44r5 -72,-46 -94,-36", 2.4f),
            Slab(Polymer, 30, "-76,-38 -20,-38 -26,-66r14 -34,-90r20 -33,-100r8 -50,-146r8 -98,-138r10 -80,-84r90 -66,-58r14", 10),
            Trigger(Polymer, top: -43, bottom: -74, front: 44),
            Pin(Phosphate, 6, 37, -30, -33),
            Slab(Phosphate, 39, "-32,-30 -6,-36r2 -7,-41r2 -32,-36", 0.9f),
            Pin(WhitePaint, 1.5f, 33.4f, -14, -25, 0),
            Pin(RedPaint, 1.5f, 33.4f, -3, -29, 0).Repeat(3, z: 4.5f),
            Bar(Polymer, (-122, -96), "-20,-32r5 20,-32r5 20,14 14,37r13 -14,37r13 -20,14", 2.5f),
            Box(Phosphate, 4, (-290, -30), (-4, 4), 1.2f).Pair(17.5f),
            Slab(Rubber, 42, "-286,14r6 -304,16r6 -298,-40r160 -306,-96r6 -290,-94r6 -282,-30", 6),
        ];
}
