/*
 * Describes a compact gun with its magazine lying along the top, as handling values, sounds and
 * parts in one frame with x to the right, y up and z towards the muzzle. Body carries the shell,
 * the short barrel and a sight bridge, and Magazine fills the space under that bridge. The two are
 * built apart but fit closely, so widths and heights in one limit the other. Slide is not
 * overridden here.
 */
using System.Numerics;
using SableFen.Art.HardSurface;
using SableFen.Art.Sound.Guns;
using static SableFen.Art.HardSurface.Finish;
using static SableFen.Art.HardSurface.Parts;
using static SableFen.Art.Weapons.Fittings;

namespace SableFen.Art.Weapons;

/// <summary>All of it behind the trigger: a smooth shell like a tool's, and on top a long amber magazine full of brass.</summary>
public sealed class CompactGun() : GunDesign("P90")
{
    private static readonly Finish Amber = Polymer with { Color = new(0.19f, 0.13f, 0.08f), Gloss = 0.75f };

    public override Vector3 Muzzle => new(0, 0, 172);

    /// <summary>It throws its cases down, behind the grip.</summary>
    public override Vector3 Ejection => new(6, -90, -170);

    public override Vector3 Held => new(0.142f, -0.158f, 0.47f);

    /// <summary>
    /// Falls in the solid part of the lower shell between its two openings, the trigger opening in
    /// front and the thumbhole behind.
    /// </summary>
    public override HandPose FiringHand => HandPose.OnGrip(z: -46, y: -70, width: 34, depth: 46);

    /// <summary>
    /// Falls in the solid strip in front of the trigger opening, which ends at about z 46.
    /// </summary>
    public override HandPose SupportHand => HandPose.OnForegrip(z: 66, y: -66, width: 34, depth: 44);

    /// <summary>
    /// Towards the rear and left of the magazine, which spans z -150 to 90, y 14 to 35 and x -21.5
    /// to 21.5.
    /// </summary>
    public override Vector3 MagazineGrasp => new(-16, 22, -90);

    public override float MagazineLean => -8;

    /// <summary>Up and off to the left: the magazine lies on top.</summary>
    public override Vector3 MagazineDirection => new(-0.110f, 0.036f, -0.010f);

    public override float Kick => 0.42f;

    public override float ShotTime => 0.28f;

    public override float ReloadTime => 2.4f;

    public override GunSound[] Sounds =>
        [
            GunSound.Shoot(
                new Shot
                {
                    BlastMilliseconds = 0.28,
                    Crack = 0.55,
                    BodyHertz = 110,
                    BodyDecay = 0.09,
                    RoarDecay = 0.08,
                    RoarEndHertz = 1000,
                    VoiceHertz = 1500,
                    Mechanism = [(0.017, 2700, 0.20), (0.040, 3400, 0.24)],
                    Loudness = -23.8,
                }
            ),
            GunSound.Reload(
                ReloadTime,
                (0.18, 0.7, Handling.MagazineOut),
                (0.52, 0.8, Handling.Lid),
                (0.60, 0.7, Handling.MagazineIn),
                (0.70, 0.8, Handling.Bolt)
            ),
        ];

    /// <summary>
    /// The first slab's outline is followed by two more after the bars, the openings for trigger
    /// and thumb. The bridge plates stand at x 24.5 and are 5 thick, so their inner faces are at
    /// 22, exactly half the width of the magazine's widest end block of 44; a wider one would cut
    /// into them. In the sight, the red dot starts at z 15.7, just behind the glass at 16, so that
    /// the glass does not hide it.
    /// </summary>
    public override Part[] Body() =>
        [
            Slab(
                Olive,
                36,
                "-320,-10 116,-10 118,-66r8 104,-68r5 100,-42r8 88,-44r8 82,-112r26 30,-112r26 8,-88r22 -18,-92r14 -34,-124r24 -120,-122r50 -170,-98r60 -320,-104"
                    + "|-8,-28r9 46,-28r16 44,-82r18 -8,-66r14|-130,-36r26 -60,-32r18 -78,-96r24 -136,-84r26",
                8
            ),
            Slab(Olive, 50, "-322,36r6 -186,36r4 -178,13 112,13 118,-22r6 -130,-24r30 -176,-86r40 -322,-100r6", 5)
                .Cut(Box(Soot, 6, (18, 100), (-6, 2), 0, 4).Pair(25)),
            Slab(Rubber, 52, "-318,38 -334,36r6 -330,-30r300 -334,-102r6 -318,-103", 4),
            Slab(Stippled, 51.2f, "-300,-18r6 -190,-18r6 -206,-68r10 -300,-78r6", 0.8f),
            Screw(50.5f, -296, 14),
            Screw(50.5f, -200, 4),
            Screw(50.5f, -110, -8),
            Screw(50.5f, -20, -8),
            Screw(36.5f, -76, -110),
            Screw(36.5f, 58, -98),
            Slab(Polymer, 13, "-12,-28 6,-28 0,-44r20 6,-60 -12,-60", 2),
            Post(Polymer, 13, -4, (-70, -63), 1),
            Plan(Polymer, (-7, 3), "80,20 98,20 96,36r4 86,36r4", 1.5f).Pair(),
            Lathe(Blued, "110,13 128,13 128,8 142,8 142,11 172,11").Cut(Rod(Soot, 6, (146, 180), bevel: 0), Box(Soot, 30, (150, 165), (-2, 2), 0, 2)),
            // A bridge over the magazine carries the sight.
            Slab(Phosphate, 5, "-34,10 -6,10 8,46 72,46 84,10 116,10 104,60r6 -14,60r6", 1.2f).Pair(24.5f),
            Box(Phosphate, 50, (-12, 104), (52, 60), 1.5f),
            Box(Phosphate, 46, (96, 114), (10, 50), 2),
            Rail((-8, 100), 60),
            Box(Polymer, 26, (18, 66), (63, 73), 1.5f),
            Ring(Blued, "10,13 10,16.5 20,16.5 22,15 62,15 64,16.5 74,16.5 74,13", 86, sides: 24),
            Pin(Phosphate, 6, 40, 42, 86, 1),
            Post(Phosphate, 6, 42, (98, 106), 1),
            Rod(Glass, 13.5f, (16, 68), 86, 0),
            Rod(RedPaint, 1, (15.7f, 17), 86, 0),
        ];

    /// <summary>
    /// The trough is cut from y 31 to 40, past the top at 35, so it is open above. Each round is
    /// turned crosswise first and moved by half its length of 29 afterwards, which centres it; the
    /// other order would swing the offset round as well. With 23 rounds at a step of 9.2 the
    /// centres run from z -127 to 75.4, inside the trough of -132 to 80, and a 24th would not fit.
    /// The brass pins share this spacing and stand 0.3 out of each side, so the rounds show there
    /// too.
    /// </summary>
    public override Part[] Magazine() =>
        [
            Box(Amber, 43, (-150, 90), (14, 35), 3).Cut(Box(Amber, 30, (-132, 80), (31, 40), 0, 0)),
            Post(Polymer, 23.5f, -156, (13.5f, 36), 2),
            Box(Polymer, 44, (84, 95), (13.5f, 36), 1.5f),
            Cartridge(3.7f, 29).Yaw(90).Move(-14.5f, 31, -127).Repeat(23, z: 9.2f),
            Pin(Brass, 3.6f, 43.6f, -127, 24, 0).Repeat(23, z: 9.2f),
        ];
}
