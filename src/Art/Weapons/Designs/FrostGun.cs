/*
 * Describes a four-barrelled gun as handling values, sounds and parts in one frame, with x across,
 * y up and z towards the muzzle. Body holds the casing, barrels, jacket and coolant flask,
 * Magazine the box with a glowing strip, and Slide a handle on the left that runs in a slot of the
 * casing. Apart sets the barrels both in Barrels and in Body, so the points of fire and the
 * modelled tubes stay together.
 */
using System.Numerics;
using SableFen.Art.HardSurface;
using SableFen.Art.Sound.Guns;
using static SableFen.Art.HardSurface.Finish;
using static SableFen.Art.HardSurface.Parts;
using static SableFen.Art.Weapons.Fittings;

namespace SableFen.Art.Weapons;

/// <summary>Four barrels in a jacket white with rime, cooled from a flask out of the ice house.</summary>
public sealed class FrostGun() : GunDesign("Rime")
{
    /// <summary>
    /// Offset of each barrel from the centre line in x and in y, so neighbours are 26 apart. The
    /// tubes have radius 9.5, which leaves 7 between them.
    /// </summary>
    private const float Apart = 13;

    private static readonly Finish Frosted = new(new(0.500f, 0.570f, 0.610f), 0.1f, 0.28f, 0.2f, Grain.Mottle, 40);
    private static readonly Finish Casing = new(new(0.195f, 0.235f, 0.280f), 0.5f, 0.5f, 1.2f);
    private static readonly Finish Coolant = Lamp(0.25f, 0.68f, 0.90f);

    public override Vector3 Muzzle => new(0, 0, 520);

    /// <summary>
    /// One point for each tube, in the order upper left, upper right, lower left, lower right. The
    /// z of 520 is typed out here, in Muzzle and in the tube's profile in Body, and has to be
    /// changed in all of them.
    /// </summary>
    public override Vector3[] Barrels => [new(-Apart, Apart, 520), new(Apart, Apart, 520), new(-Apart, -Apart, 520), new(Apart, -Apart, 520)];

    public override Vector3 Ejection => new(26, 4, 60);

    public override Vector3 Held => new(0.160f, -0.152f, 0.41f);

    /// <summary>
    /// Grip in Body takes the same -46, and both must change together.
    /// </summary>
    public override HandPose FiringHand => HandOnGrip(-46);

    public override HandPose SupportHand => HandPose.OnForend(z: 246, y: -30, width: 50, height: 44);

    public override Vector3 MagazineGrasp => new(0, -122, 98);

    public override float Kick => 0.8f;

    public override float ShotTime => 0.30f;

    public override float ReloadTime => 2.6f;

    /// <summary>
    /// The handle sits at z 22 in a slot that runs from -44 to 30. A travel of 40 takes it back to
    /// -18, still inside the slot.
    /// </summary>
    public override float SlideTravel => 40;

    public override Discharge Discharge => Discharge.Frost;

    public override GunSound[] Sounds =>
        [
            GunSound.Shoot(
                new Shot
                {
                    BlastMilliseconds = 0.5,
                    Crack = 0.75,
                    BodyHertz = 104,
                    BodyDecay = 0.11,
                    RoarDecay = 0.2,
                    RoarEndHertz = 1500,
                    VoiceHertz = 5200,
                    Mechanism = [(0.020, 3900, 0.22), (0.052, 5200, 0.16)],
                    Loudness = -24,
                },
                Signatures.Ice
            ),
            GunSound.Reload(ReloadTime, (0.20, 1, Handling.MagazineOut), (0.58, 1, Handling.MagazineIn), (0.745, 1, Handling.GasIn)),
        ];

    /// <summary>
    /// Body models one tube at Apart, Apart and gets the others by quarter turns, which match
    /// Barrels. The icicles are pitched to hang down and start at y -26, 2 inside the jacket's
    /// underside at -28, so they look frozen on. The cage bars run 16 from the flask's axis with
    /// radius 2.4, so their inner side is at 13.6 and just clears the flask's 13; a thicker flask
    /// would swallow them.
    /// </summary>
    public override Part[] Body() =>
        [
            Slab(Casing, 50, "-92,-20 -76,24r10 150,28 176,32 176,-50 50,-54 40,-46 -78,-46", 6).Cut(Box(Soot, 10, (-44, 30), (4, 11), 0, 3).Move(-25)),
            Box(Phosphate, 51, (48, 160), (-14, 18), 1.5f, 5).Cut(Box(Soot, 8, (60, 66), (-8, 12), 0).Repeat(7, z: 14).Pair(26)),
            Gauge(14).Pitch(-20).Move(0, 36, -44),
            Screw(50, -58, -26).Repeat(3, z: 104),
            Box(WhitePaint with { Wear = 1 }, 50.7f, (-40, 30), (-16, -10), 0),
            Ring(Steel, "176,5 176,9.5 500,9 504,11 520,11 520,5", bevel: 0.6f, sides: 10).Move(Apart, Apart).Radial(4),
            Bar(Soot, (180, 490), "-12,-12 12,-12 12,12 -12,12", 0),
            Bar(Steel, (184, 188), "-31,-30r14 31,-30r14 31,31r14 -31,31r14", 0.8f).Repeat(9, z: 13),
            Bar(Frosted, (310, 470), "-28,-28r14 28,-28r14 28,28r14 -28,28r14", 4).Cut(Box(Coolant, 8, (330, 450), (-4, 4), 0, 3).Move(-28).Radial(4)),
            Lathe(Frosted, "0,4 22,0.4", bevel: 0, sides: 5).Pitch(-90).Move(-14, -26, 334).Repeat(4, x: 8, z: 36),
            Loft(Stippled, "180:-52,-22,46 196:-54,-20,52 300:-50,-20,50 316:-42,-22,42", 4),
            // The flask on top, in a cage.
            Rod(Coolant, 13, (10, 130), 48, 0),
            Lathe(Steel, "-8,10 -2,19 14,19", 48, 1.5f),
            Lathe(Steel, "126,19 142,19 150,7", 48, 1.5f),
            Rod(Steel, 2.4f, (10, 130), 64, 0).Roll(30, 48).Radial(6, 48),
            Box(Phosphate, 22, (0, 12), (24, 36)).Repeat(2, z: 128),
            Wire(Frosted, 4.5f, "0,48,148 -6,52,190 -22,44,270 -18,24,322", 3),
            Grip(Stippled, Phosphate, -46),
            Slab(Casing, 32, "-84,8 -310,4 -314,-112 -284,-112r10 -200,-46r40 -84,-38|-220,-14r6 -292,-14r6 -292,-84r6", 6),
            Box(Rubber, 36, (-330, -308), (-116, 8), 6, 8),
        ];

    /// <summary>
    /// The strip is 36.8 wide in a box of 36, so it shows 0.4 on each side instead of vanishing
    /// inside; the frosted foot overlaps the bottom of the box and is wider still.
    /// </summary>
    public override Part[] Magazine() =>
        [
            Slab(Phosphate, 36, "58,-40 134,-40 142,-164 66,-170", 3),
            Slab(Coolant, 36.8f, "92,-70 102,-70 108,-150 98,-151", 0),
            Slab(Frosted, 40, "62,-160 146,-154 147,-170 63,-177", 4),
        ];

    /// <summary>
    /// Both pins share the slot's middle height of 7.5. The steel one, of radius 3, fits the slot's
    /// height of 7, and the knob overlaps its outer end by 3 so that they join.
    /// </summary>
    public override Part[] Slide() => [Pin(Steel, 3, 18, 22, 7.5f).Move(-26), Pin(Polymer, 7.5f, 12, 22, 7.5f, 3).Move(-38)];
}
