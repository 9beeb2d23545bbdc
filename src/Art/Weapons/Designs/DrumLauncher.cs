/*
 * Describes a six-chamber launcher as handling values, sounds and parts in one frame, with x
 * across, y up and z towards the muzzle. The bore is at y 0 and the drum turns about a lower line,
 * Axis, which ties together SlidePivot, the chambers in Slide and the loader in Shell. Body is the
 * fixed frame around the drum. Shell sets its grenades on a circle of the same radius as the
 * chambers, tilts the loader and only then moves it to SupportHand.Centre, so the loader follows
 * the hand.
 */
using System.Numerics;
using SableFen.Art.HardSurface;
using SableFen.Art.Sound.Guns;
using static SableFen.Art.HardSurface.Finish;
using static SableFen.Art.HardSurface.Parts;
using static SableFen.Art.Weapons.Fittings;

namespace SableFen.Art.Weapons;

/// <summary>Six fat chambers around an axle, a stub of a barrel, a ladder sight.</summary>
public sealed class DrumLauncher() : GunDesign("MGL")
{
    /// <summary>
    /// Height of the drum's axle. Slide models a chamber on the bore at y 0 and copies it round
    /// this line, so one chamber always lines up with the barrel and the others lie 47 from the
    /// axle.
    /// </summary>
    private const float Axis = -47;

    private static readonly Finish Khaki = new(new(0.370f, 0.345f, 0.235f), 0.2f, 0.38f, 1);

    public override Vector3 Muzzle => new(0, 0, 470);

    /// <summary>
    /// Taken from Muzzle, so a change of barrel length moves both points.
    /// </summary>
    public override Vector3 Ejection => Muzzle;

    public override Vector3 Held => new(0.175f, -0.140f, 0.44f);

    /// <summary>
    /// The same -62 is passed to Grip in Body, and the two must stay equal.
    /// </summary>
    public override HandPose FiringHand => HandOnGrip(-62);

    public override HandPose SupportHand => HandPose.OnForegrip(z: 300, y: -76, width: 32, depth: 32);

    public override Vector3 MagazineGrasp => new(-96, -110, -10);

    public override float Kick => 1.6f;

    public override float ShotTime => 0.62f;

    public override float ReloadTime => 4.2f;

    public override GunAction Action => GunAction.Drum;

    /// <summary>
    /// Uses Axis so that the drum turns about the line its chambers are arranged on; another height
    /// would make it wobble and miss the barrel.
    /// </summary>
    public override Vector3 SlidePivot => new(0, Axis, 0);

    public override Vector2 CylinderSwing => new(-0.096f, -0.010f);

    public override Discharge Discharge => Discharge.Launcher;

    public override GunSound[] Sounds =>
        [
            GunSound.Shoot(-17.3, SpecialGuns.GrenadeLauncher),
            GunSound.Reload(
                ReloadTime,
                (0.08, 1, Handling.Cylinder),
                (0.24, 0.7, Handling.Casings),
                (0.53, 0.9, Handling.ShellIn),
                (0.56, 1, Handling.MagazineIn),
                (0.80, 1, Handling.Lid)
            ),
        ];

    /// <summary>
    /// The frame bars at y 30 and y -125 leave room for the drum, whose bands reach 27.2 from each
    /// chamber's centre, that is up to y 27.2 and down to -121.2. The soot rod at z 400 to 420 has
    /// radius 20.5 against the tube's inner 20, so it plugs the tube and the bore looks dark
    /// instead of open.
    /// </summary>
    public override Part[] Body() =>
        [
            Slab(Phosphate, 34, "-76,-4r10 20,26r10 52,34 52,-128 42,-128 40,-62 -70,-62", 3),
            Lathe(Phosphate, "40,26 46,34 53,34", Axis, 1.5f),
            Box(Phosphate, 26, (44, 206), (30, 38), 1.5f),
            Box(Phosphate, 20, (44, 206), (-134, -125), 1.5f),
            Slab(Phosphate, 40, "192,36 210,36 210,-60 204,-132 192,-132", 2),
            Ring(Blued, "206,20 206,25 456,24 458,26.5 470,26.5 470,20"),
            Rod(Soot, 20.5f, (400, 420), bevel: 0),
            Bar(Khaki, (212, 390), "-13,-33 13,-33 31,-14 31,14 13,32 -13,32 -31,14 -31,-14", 1.5f)
                .Cut(Box(Soot, 8, (228, 254), (-6, 6), 0, 5).Repeat(4, z: 40).Pair(31)),
            Rail((60, 200), 38),
            Bar(Blued, (84, 90), "-15,44 15,44 15,112r4 -15,112r4|-10,52 10,52 10,106 -10,106", 0.6f),
            Box(WhitePaint, 21, (85, 88), (62, 63.4f), 0).Repeat(4, y: 11),
            Box(RedPaint, 34, (82, 92), (76, 82), 1),
            Box(Phosphate, 32, (76, 104), (42, 52), 1.5f),
            Slab(Blued, 4, "366,30 386,30 384,62 378,62", 0.5f),
            Box(Khaki, 37, (-56, 30), (-46, -12), 2, 6),
            Slab(Steel, 3, "-20,-22r3 12,-24r2 12,-30r2 -22,-32r3").Move(-20),
            Screw(37, -40, -30).Repeat(2, z: 56),
            Grip(Polymer, Phosphate, -62),
            Foregrip(Polymer, z: 312, top: -33),
            Rod(Blued, 15, (-250, -60), -22),
            Slab(Khaki, 40, "-160,0r6 -310,0 -314,-124 -286,-124r8 -240,-48r30 -160,-42r6", 8),
            Box(Rubber, 42, (-330, -308), (-128, 4), 6, 8),
        ];

    /// <summary>
    /// Neighbouring chambers are 47 apart, as in a regular hexagon of that radius. Walls of radius
    /// 26 therefore overlap and merge into one drum, while the bores of radius 20 stay 7 apart. The
    /// copper discs begin at z 53.4, just behind the brass at 54, so they remain visible.
    /// </summary>
    public override Part[] Slide() =>
        [
            Rod(Khaki, 26, (58, 188), bevel: 2).Cut(Rod(Soot, 20, (170, 200), bevel: 0)).Radial(6, Axis),
            Rod(Phosphate, 58, (70, 176), Axis),
            Rod(Phosphate, 27.2f, (108, 120), bevel: 0.8f).Radial(6, Axis),
            Group(Rod(Brass, 21, (54, 60)), Rod(Copper, 5, (53.4f, 56), bevel: 0)).Radial(6, Axis),
            Rod(Steel, 8, (52, 194), Axis),
        ];

    /// <summary>Six grenades on a loader.</summary>
    public override Part[] Shell() =>
        [
            Group(
                    Group(Lathe(Brass, "0,20 40,20", bevel: 0, sides: 10), Lathe(Olive, "40,19 70,19 90,8", bevel: 0, sides: 10)).Move(y: -Axis).Radial(6),
                    Rod(Polymer, 50, (-8, 2), bevel: 2)
                )
                .Move(0, 52, 44)
                .Pitch(-24)
                .Yaw(-6)
                .Move(SupportHand.Centre),
        ];
}
