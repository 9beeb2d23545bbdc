/*
 * Describes a pump shotgun in which Magazine() returns the sliding pump, not a store of rounds;
 * the tube that lies under the barrel belongs to Body(). Shell() is the loose round held at the
 * support hand. The working of the pump is heard both inside the shot and at the end of the
 * reload, so the sounds, the timings and the pump action have to be changed with one another in
 * mind.
 */
using System.Numerics;
using SableFen.Art.HardSurface;
using SableFen.Art.Sound.Guns;
using SableFen.Art.Sound.Synthesis;
using static SableFen.Art.HardSurface.Finish;
using static SableFen.Art.HardSurface.Parts;
using static SableFen.Art.Weapons.Fittings;

namespace SableFen.Art.Weapons;

/// <summary>A long barrel over a long tube, a ribbed wooden pump, and five red shells on its flank. Slow, loud, heavy.</summary>
public sealed class PumpShotgun() : GunDesign("M3S90")
{
    /// <summary>
    /// Axis of the tube under the barrel. With radius 12 its top is at y = -15, while the barrel's
    /// underside is at -14 at its thickest, so the two run 1 apart there. The clamp near the muzzle
    /// encloses both and has its own plain numbers, so it does not follow a change here.
    /// </summary>
    private const float Tube = -27;

    public override Vector3 Muzzle => new(0, 0, 640);

    /// <summary>
    /// The middle of the opening that Body() cuts at z 58 to 132, y -12 to 8. The x of 19 is 2
    /// outside the receiver's side at 17, so cases start clear of the metal.
    /// </summary>
    public override Vector3 Ejection => new(19, -2, 95);

    public override HandPose FiringHand => HandPose.OnGrip(z: -54, y: -88, width: 31, depth: 46);

    /// <summary>
    /// Set on the pump, which runs from z 244 to 408 in Magazine(); the width of 48 is that of its
    /// ribs. Shell() takes its place from this pose as well.
    /// </summary>
    public override HandPose SupportHand => HandPose.OnForend(z: 318, y: -26, width: 48, height: 48);

    public override Vector3 MagazineGrasp => new(0, -66, 96);

    public override float Kick => 2.1f;

    public override float ShotTime => 0.88f;

    public override float ReloadTime => 2.8f;

    public override GunAction Action => GunAction.Pump;

    /// <summary>
    /// The pump is mixed into the bang at about 0.36, varied a little each time, and so falls well
    /// inside the ShotTime of 0.88. A much shorter ShotTime would let the next shot come before the
    /// racking is heard.
    /// </summary>
    public override GunSound[] Sounds =>
        [
            // Racking the grip belongs to the shot: nobody fires a pump gun without it.
            GunSound.Shoot(
                new Shot
                {
                    BlastMilliseconds = 1.25,
                    Crack = 0.08,
                    BodyHertz = 58,
                    BodyDecay = 0.30,
                    RoarDecay = 0.43,
                    RoarEndHertz = 400,
                    VoiceHertz = 150,
                    Loudness = -17.6,
                },
                (bang, random) => bang.Add(Handling.Pump(random).Normalize(), random.Vary(0.36, 0.04), 0.5)
            ),
            GunSound.Reload(
                ReloadTime,
                (0.10, 0.8, Handling.ShellIn),
                (0.27, 0.8, Handling.ShellIn),
                (0.44, 0.8, Handling.ShellIn),
                (0.61, 0.8, Handling.ShellIn),
                (0.82, 1, Handling.Pump)
            ),
        ];

    /// <summary>
    /// Trim keeps what lies inside the side profile, and so slopes the receiver's rear top edge.
    /// That profile is 50 wide against 34, and passes the receiver's top and front, so those faces
    /// stay as they were. The steel block at x 9 to 13 sits in the opening, 4 below the outer face.
    /// Along the barrel, eleven small posts rise from inside the metal at y = 10 to 16, which sinks
    /// them 0.5 into the rib that they carry.
    /// </summary>
    public override Part[] Body() =>
        [
            Bar(Blued, (-70, 165), "-17,-44r3 17,-44r3 17,17r12 -17,17r12", 1.2f)
                .Trim(Slab(Blued, 50, "-68,-50 -68,2 -30,19r120 170,19 170,-50", 0))
                .Cut(Box(Soot, 14, (58, 132), (-12, 8), 0, 6).Move(17), Box(Soot, 24, (52, 146), (-50, -36), 0)),
            Box(Steel, 4, (60, 130), (-10, 7)).Move(11),
            Box(Phosphate, 11, (-12, 164), (15, 18.2f)),
            Bar(Phosphate, (-6, 2), "-9,14 9,14 8,27r2 2.4,27 2,22 -2,22 -2.4,27 -8,27r2", 0.6f),
            Pin(Steel, 2.8f, 35, -36, -34),
            Pin(Steel, 2.4f, 35, 14, -37),
            Box(Phosphate, 24, (-50, 48), (-51, -42), 2),
            Trigger(Phosphate, top: -49, bottom: -79, front: 38),
            Lathe(Blued, "160,14 230,12 640,11").Cut(Rod(Soot, 9.2f, (600, 650), bevel: 0)),
            Lathe(Phosphate, "160,12 548,12 548,14.5 578,14.5 584,9", Tube),
            Bar(Blued, (520, 538), "-13.5,13r13 13.5,13r13 14.5,-42r14 -14.5,-42r14", 1),
            Screw(29, 529, -14),
            Box(Blued, 7, (165, 636), (15.5f, 17.8f), 0.5f),
            Box(Blued, 4, (190, 200), (10, 16), 0).Repeat(11, z: 43.5f),
            Lathe(Brass, "624,0.5 624,2.6r2.5 630,2.6r2.5 630,0.5", 20),
            Slab(Walnut, 31, "-72,-40 -22,-46 -30,-74r16 -50,-150r9 -98,-142r10 -82,-92r90 -68,-62r14", 10.5f),
            Slab(Walnut, 36, "-66,3 -130,-14r70 -160,-8r30 -330,-16 -334,-132 -140,-62r150 -66,-46", 12),
            Slab(Rubber, 39, "-324,-14 -350,-14r6 -346,-72r250 -354,-138r6 -328,-133", 7),
            // Spare shells in a rack on the side that the player sees.
            Box(Polymer, 4, (8, 134), (-36, -2), 1.2f, 4).Move(-18.5f),
            Group(Shotshell().Pitch(-90).Move(y: 12), Post(Polymer, 11.6f, 0, (-33, -13), 1)).Move(-30, 0, 24).Repeat(5, z: 23.6f),
        ];

    /// <summary>The pump: it moves with the left hand.</summary>
    public override Part[] Magazine() =>
        [
            Loft(Walnut, "244:-44,-6,38 252:-48,-4,45 396:-47,-4,44 408:-42,-7,36", 2.8f),
            Loft(Walnut, "266:-50,-4,48 272:-50,-4,48", 2.8f).Repeat(10, z: 12.4f),
            Box(Steel, 2, (150, 250), (-26, -18), 0.5f).Pair(13.5f),
        ];

    public override Part[] Shell() => [Shotshell().Move(SupportHand.Centre + new Vector3(-4, -12, -20))];
}
