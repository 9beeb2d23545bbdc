/*
 * Describes one rifle as fixed points, a sound list and groups of solid parts. Body joins
 * Receiver, Barrel and Furniture, while Magazine and Slide stay separate arrays. They share one
 * frame: x runs across the gun, y up and z along the bore towards the muzzle, with the bore at x
 * 0, y 0. Points such as the muzzle and the hands are set by hand to fit the parts, so moving a
 * part means moving its point too. Each member builds its value anew when read, and no state is
 * kept.
 */
using System.Numerics;
using SableFen.Art.HardSurface;
using SableFen.Art.Sound.Guns;
using static SableFen.Art.HardSurface.Finish;
using static SableFen.Art.HardSurface.Parts;
using static SableFen.Art.Weapons.Fittings;

namespace SableFen.Art.Weapons;

/// <summary>Pressed steel and red laminate, a gas tube over the barrel, a magazine bent like a horn.</summary>
public sealed class AssaultRifle() : GunDesign("AK47")
{
    public override int GoldenSkin => 4;

    /// <summary>
    /// The z value is the front end of the last sleeve in Barrel, which runs from 522 to 548; a
    /// sleeve of another length needs the same change here.
    /// </summary>
    public override Vector3 Muzzle => new(0, 0, 548);

    /// <summary>
    /// Lies within the opening cut into the receiver cover, z 22 to 110 and y 3 to 20, and just
    /// outside the cover's side at x 17.5.
    /// </summary>
    public override Vector3 Ejection => new(20, 10, 75);

    /// <summary>
    /// The width repeats the thickness of the walnut slab in Furniture, and the point falls near
    /// the middle of that slab's outline.
    /// </summary>
    public override HandPose FiringHand => HandPose.OnGrip(z: -58, y: -78, width: 29, depth: 44);

    public override HandPose SupportHand => HandPose.OnForend(z: 238, y: -11, width: 40, height: 44);

    public override Vector3 MagazineGrasp => new(0, -125, 104);

    public override float SlideTravel => 75;

    /// <summary>
    /// The reload cues rise in order and stay below 1, with ReloadTime passed beside them. This
    /// class does not override ReloadTime, so the value comes from GunDesign.
    /// </summary>
    public override GunSound[] Sounds =>
        [
            GunSound.Shoot(
                new Shot
                {
                    BlastMilliseconds = 0.62,
                    Crack = 0.60,
                    BodyHertz = 84,
                    BodyDecay = 0.17,
                    RoarDecay = 0.26,
                    RoarEndHertz = 700,
                    VoiceHertz = 1250,
                    Mechanism = [(0.029, 1150, 0.30), (0.068, 1650, 0.36)],
                    Loudness = -22.8,
                }
            ),
            GunSound.Reload(ReloadTime, (0.20, 1, Handling.MagazineOut), (0.57, 1, Handling.MagazineIn), (0.665, 1, Handling.Bolt)),
        ];

    public override Part[] Body() => [.. Receiver(), .. Barrel(), .. Furniture()];

    /// <summary>
    /// The three ribs and the foot are wider than the 24 of the shell, so they stand proud of it: a
    /// rib of 27.5 shows 1.75 on each side. The round sits at y -27, above the lip at y -30, and
    /// its length of 56 from z 58 ends at 114, inside the mouth.
    /// </summary>
    public override Part[] Magazine() =>
        [
            Slab(Phosphate, 24, "54,-30 120,-30 126,-122r200 190,-196 140,-240 62,-150r250", 2),
            Slab(Phosphate, 27.5f, "68,-48 73,-48 80,-142r230 146,-224 142,-227 75,-144r235", 1.3f),
            Slab(Phosphate, 27.5f, "86,-48 91,-48 98,-134r215 160,-211 156,-214 93,-136r220", 1.3f),
            Slab(Phosphate, 27.5f, "104,-48 109,-48 114,-127r200 174,-199 170,-202 109,-129r205", 1.3f),
            Slab(Blued, 28, "189,-191 194,-197 140,-245 135,-239", 1),
            Cartridge(5.5f, 56).Move(0, -27, 58),
        ];

    /// <summary>
    /// The block spans x 6.5 to 15.5, which keeps it under the cover's side at 17.5 and visible
    /// through the opening; the handle reaches out from it to x 42.
    /// </summary>
    public override Part[] Slide() =>
        [Box(Steel, 9, (30, 108), (3, 18), 1).Move(11), Plan(Steel, (5, 13), "88,14 106,14 104,30r12 108,42 99,42 96,24r10", 1.5f)];

    /// <summary>
    /// The cover is trimmed to a side profile that gives it a sloping rear end. Its three ribs step
    /// by 34 from z -58, so the last ends at z 16, short of the opening that starts at 22.
    /// </summary>
    private static Part[] Receiver() =>
        [
            Slab(Blued, 33, "-96,4 166,4 166,-30 126,-32 124,-39 -40,-39 -96,-33", 1.2f).Cut(Box(Blued, 6, (66, 112), (-27, -15), 1.5f, 6).Pair(18)),
            Bar(Blued, (-97, 112), "-17.5,2 17.5,2 17.5,28r16 -17.5,28r16", 1)
                .Trim(Slab(Blued, 50, "-95,-5 -95,9 -76,31r25 120,31 120,-5", 0))
                .Cut(Box(Soot, 20, (22, 110), (3, 20), 0).Move(19)),
            Bar(Blued, (-58, -52), "-18.4,4 18.4,4 18.4,29.4r16 -18.4,29.4r16", 1.4f).Repeat(3, z: 34),
            Box(Blued, 10, (-100, -88), (9, 17), 1),
            Bar(Blued, (-70, 30), "-18.6,-14 -16,-11 -16,-24 -18.6,-21"),
            Slab(Phosphate, 2, "-62,-6 -56,-14 30,-8 44,-16 48,-2 -20,2").Move(18),
            Pin(Steel, 2.6f, 35, -6, -29),
            Pin(Steel, 2.6f, 35, 22, -26),
            Pin(Blued, 3, 36, -82, -8, 1.2f),
            Pin(Blued, 3, 36, -68, -27, 1.2f),
            Pin(Blued, 3, 36, 134, -8, 1.2f).Repeat(2, z: 20),
            Pin(Blued, 3, 36, 140, -23, 1.2f),
            Trigger(Blued, top: -38, bottom: -68, front: 40),
            Slab(Blued, 12, "42,-38 52,-38 50,-60 53,-76 48,-76 44,-60"),
            // The tangent sight: block, leaf with its notch, slider.
            Slab(Blued, 25, "112,2 182,2 182,33 164,37 142,30 112,27", 1.2f),
            Slab(Blued, 13, "104,33 170,36 170,40 104,37"),
            Bar(Blued, (101, 105), "-10,33 10,33 10,43r2 2,43 1.4,39 -1.4,39 -2,43 -10,43r2", 0.5f),
            Box(Phosphate, 22, (122, 132), (31, 41), 1),
            Pin(Steel, 3.2f, 27, 127, 36),
        ];

    /// <summary>
    /// The bore cutter runs on to z 560, past the sleeve's end at 548, so the front is open. The
    /// wedge then slants the sleeve's mouth: its lower edge falls from y 13 at z 533 to y -6 at z
    /// 551, which leaves the sleeve standing only below about y -2.8 at its tip.
    /// </summary>
    private static Part[] Barrel() =>
        [
            Lathe(Blued, "160,10 330,9 420,8 528,7.5"),
            Rod(Blued, 9, (180, 382), 23),
            Slab(Blued, 20, "374,-11 408,-11 408,9 388,33 374,33", 3.5f),
            Slab(Blued, 17, "496,-20 514,-20 522,-10 522,10 516,38 504,38 496,10|504,14r3 515,14r3 512,29r3 507,29r3", 1.5f),
            Bar(Blued, (504, 516), "-8,34 8,34 12,46r8 7,58 5.5,57 9.5,46r6 6,39 -6,39 -9.5,46r6 -5.5,57 -7,58 -12,46r8", 0.5f),
            Post(Blued, 1.4f, 510, (38, 53), 0.3f),
            Lathe(Phosphate, "522,10.5 548,10.5").Cut(Rod(Soot, 5.5f, (526, 560), bevel: 0), Slab(Phosphate, 30, "533,13 551,13 551,-6", 0)),
            Rod(Steel, 2.8f, (320, 526), -16),
        ];

    /// <summary>
    /// Each Loft station reads as z, then bottom, top and width. The steel bands overlap or touch
    /// the laminate ends, as with 315 against 316 below and 196 or 306 above, so no gap shows
    /// between them.
    /// </summary>
    private static Part[] Furniture() =>
        [
            Loft(Laminate, "168:-33,8,38 180:-36,9,43 205:-33,9,42 290:-27,9,37 316:-26,8,34", 3.6f),
            Loft(Laminate, "196:11,36,28 210:11,38,31 290:11,37,30 306:11,35,27", 2.8f),
            Loft(Blued, "315:-27,10,36 325:-27,10,36", 3.6f),
            Loft(Blued, "188:9,37,30 196:9,37,30", 2.8f),
            Loft(Blued, "306:9,36,29 314:9,36,29", 2.8f),
            Slab(Walnut, 29, "-72,-34 -24,-36 -34,-62r20 -56,-140r8 -102,-134r10 -84,-82r90 -68,-54r16", 10),
            Slab(Laminate, 35, "-94,2 -150,-12r60 -176,-9r30 -330,-20 -332,-126 -150,-58r150 -94,-33", 11),
            Slab(Blued, 37, "-324,-19 -336,-19 -334,-70r200 -338,-128 -326,-126", 5),
        ];
}
