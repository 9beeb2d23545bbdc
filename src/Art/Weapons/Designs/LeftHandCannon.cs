/*
 * Describes a magazine pistol for its base class, with the parts split by how they move: Body()
 * stays put, Slide() travels by SlideTravel, and Magazine() leaves along MagazineDirection. These
 * methods share one set of coordinates but no constants, so an edge that two of them meet at is
 * written twice. The hand poses form a chain, since SupportHand is worked out from FiringHand.
 */
using System.Numerics;
using SableFen.Art.HardSurface;
using SableFen.Art.Sound.Guns;
using static SableFen.Art.HardSurface.Finish;
using static SableFen.Art.HardSurface.Parts;
using static SableFen.Art.Weapons.Fittings;

namespace SableFen.Art.Weapons;

/// <summary>A slab of a pistol with a ported barrel and bone grips, built for a left hand.</summary>
public sealed class LeftHandCannon() : GunDesign("Southpaw")
{
    private static readonly Finish Bone = new(new(0.680f, 0.630f, 0.500f), 0, 0.5f, 0.2f, Grain.Wood, 90);

    public override bool IsLeftHanded => true;

    public override Vector3 Muzzle => new(0, 0, 196);

    /// <summary>
    /// A point in the slide's opening, which Slide() cuts on the +x side at x 3 to 23, z 2 to 40
    /// and from y = 2 up. If that cut moves, this must follow.
    /// </summary>
    public override Vector3 Ejection => new(14, 8, 20);

    public override Vector3 Held => new(0.110f, -0.070f, 0.40f);

    public override Vector3 HeldRotation => new(2, 12, 3);

    public override HandPose FiringHand => HandPose.OnGrip(z: -52, y: -78, width: 32, depth: 48);

    public override HandPose SupportHand => HandPose.Cupping(FiringHand);

    public override Vector3 MagazineGrasp => new(0, -160, -70);

    public override float MagazineLean => -20;

    /// <summary>
    /// Mostly down and a little back. The 0.045 back for 0.150 down is a slope of 0.3, near the
    /// rake of the front edge in Magazine(), which goes 22 back for 106 down, or about 0.21.
    /// </summary>
    public override Vector3 MagazineDirection => new(-0.010f, -0.150f, -0.045f);

    public override float Kick => 1.6f;

    public override float ShotTime => 0.38f;

    public override float ReloadTime => 1.9f;

    public override float SlideTravel => 42;

    public override Discharge Discharge => Discharge.Brake;

    public override GunSound[] Sounds =>
        [
            GunSound.Shoot(
                new Shot
                {
                    BlastMilliseconds = 0.85,
                    Crack = 0.6,
                    BodyHertz = 52,
                    BodyDecay = 0.27,
                    RoarDecay = 0.34,
                    RoarEndHertz = 560,
                    VoiceHertz = 3400,
                    Mechanism = [(0.030, 1500, 0.22), (0.085, 2100, 0.26)],
                    Loudness = -18.5,
                },
                Signatures.Compensator
            ),
            GunSound.Reload(ReloadTime, (0.20, 1, Handling.MagazineOut), (0.565, 1, Handling.MagazineIn), (0.74, 1, Handling.SlideHome)),
        ];

    /// <summary>
    /// The port cutters start at z 146, 158 and 170. They are 40 wide against a barrel of 28, so
    /// they open on both sides, and their floor at y = 3 stays above the corners at y = 2 where the
    /// sides begin to slope in. The last one breaks into the bore, which is cut from z = 170 with
    /// radius 6.4.
    /// </summary>
    public override Part[] Body() =>
        [
            Bar(Steel, (44, 196), "-14,-12 14,-12 14,2 7,16 -7,16 -14,2", 1.2f)
                .Cut(
                    Rod(Soot, 6.4f, (170, 200), bevel: 0),
                    Box(Soot, 40, (146, 152), (3, 20), 0).Repeat(3, z: 12),
                    Rod(Phosphate, 4, (60, 132), -4, 0).Pair(15.5f)
                ),
            Rod(Steel, 9, (-6, 46)),
            Slab(Blued, 3.4f, "180,15 194,15 194,24 189,24", 0.4f),
            Rod(Lamp(1, 0.5f, 0.15f), 1.3f, (186, 192), 22, 0),
            Slab(Blued, 27, "-98,-20r3 -80,-13 186,-13 186,-26 176,-34 44,-34 36,-40 -24,-40 -30,-64r12 -46,-138r3 -100,-130r4 -76,-44r16", 2.5f),
            Box(Soot, 27.6f, (70, 76), (-31, -22), 0).Repeat(7, z: 14),
            Slab(Bone, 34, "-70,-42r6 -34,-46r6 -52,-128r6 -92,-122r6", 4),
            Screw(34, -54, -56),
            Screw(34, -70, -114),
            Pin(Brass, 7, 35, -62, -85),
            Slab(Steel, 31, "-22,-16r2 14,-16r3 14,-23r3 -20,-21r2", 1),
            Trigger(Blued, top: -39, bottom: -69, front: 36),
            Slab(Steel, 8, "-78,-14 -82,2 -94,8r4 -98,2r3 -88,-14"),
        ];

    /// <summary>
    /// The steel body is 20 wide and hides inside the 27 wide frame. The brass foot carries on
    /// below the frame's lower edge, so it stays in view while the magazine is in.
    /// </summary>
    public override Part[] Magazine() => [Slab(Steel, 20, "-66,-30 -30,-32 -52,-138 -92,-132"), Slab(Brass, 28, "-44,-138 -101,-130 -102,-138 -45,-146", 2)];

    /// <summary>
    /// The main bar ends at z = 44, where the barrel block in Body() begins, so lengthening it
    /// would run the two into each other. The grooves at the rear reach in to x = 13.6 from a side
    /// at 15, which makes them 1.4 deep.
    /// </summary>
    public override Part[] Slide() =>
        [
            Bar(Blued, (-78, 44), "-15,-12.5 15,-12.5 15,4 8,17 -8,17 -15,4", 1.4f)
                .Cut(Box(Soot, 4, (-70, -67), (-10, 6), 0).Repeat(7, z: 6).Pair(15.6f), Box(Soot, 20, (2, 40), (2, 20), 0).Move(13)),
            Box(Blued, 3, (40, 140), (-12.5f, -7), 0.5f).Pair(14.5f),
            Box(Brass, 30.5f, (-22, -2), (-7, 0), 0, 3),
            Bar(Blued, (-74, -66), "-9,16 9,16 9,25r2 2.4,25 2.4,20 -2.4,20 -2.4,25 -9,25r2", 0.5f),
            Rod(WhitePaint, 1.2f, (-74.3f, -73), 22, 0).Pair(5.6f),
        ];
}
