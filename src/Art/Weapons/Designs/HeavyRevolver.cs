/*
 * Describes a revolver as data for its base class: poses, timings, sounds and the solids it is
 * built from. The bore lies on the z axis at x = 0, y = 0, with z growing towards the muzzle.
 * Body() gives the fixed frame, Slide() the cylinder and Shell() the loader, so the cylinder can
 * move apart from the frame. The cylinder and the window it sits in are written in separate
 * methods and must be kept in agreement. Nothing is stored between calls: parts and sounds are
 * built anew at each read.
 */
using System.Numerics;
using SableFen.Art.HardSurface;
using SableFen.Art.Sound.Guns;
using static SableFen.Art.HardSurface.Finish;
using static SableFen.Art.HardSurface.Parts;
using static SableFen.Art.Weapons.Fittings;

namespace SableFen.Art.Weapons;

/// <summary>A long bright barrel with a vented rib, a fat fluted cylinder and a wooden grip. Six shots, and each throws the hands up.</summary>
public sealed class HeavyRevolver() : GunDesign("Magnum")
{
    /// <summary>
    /// Height of the cylinder's axis, below the bore. Slide() makes a chamber at y = 0 and spreads
    /// six copies about this axis, so they lie on a circle of radius 13.5 and the top one lines up
    /// with the barrel. Shell() writes the same 13.5 as a plain number, so a new value here must be
    /// carried over there by hand.
    /// </summary>
    private const float Axis = -13.5f;

    private static readonly Finish Stainless = Steel with { Color = new(0.37f, 0.375f, 0.385f) };

    public override Vector3 Muzzle => new(0, 0, 204);

    /// <summary>Empty cases stay in the cylinder until it is opened; they fall from there.</summary>
    public override Vector3 Ejection => new(-30, -30, -14);

    public override Vector3 Held => new(0.110f, -0.064f, 0.40f);

    public override Vector3 HeldRotation => new(2, 12, 3);

    /// <summary>
    /// SupportHand is derived from this pose, and Shell() places the loader from
    /// SupportHand.Centre, so moving the grip here moves both of them too.
    /// </summary>
    public override HandPose FiringHand => HandPose.OnGrip(z: -52, y: -82, width: 31, depth: 42);

    public override HandPose SupportHand => HandPose.Cupping(FiringHand);

    /// <summary>Behind the opened cylinder.</summary>
    public override Vector3 MagazineGrasp => new(-34, -62, -52);

    public override float Kick => 2.3f;

    public override float ShotTime => 0.46f;

    public override float ReloadTime => 2.5f;

    public override GunAction Action => GunAction.Cylinder;

    /// <summary>
    /// ReloadTime is passed in, not repeated, so the reload sound follows a change to that
    /// property.
    /// </summary>
    public override GunSound[] Sounds =>
        [
            GunSound.Shoot(
                new Shot
                {
                    BlastMilliseconds = 0.80,
                    Crack = 0.55,
                    BodyHertz = 78,
                    BodyDecay = 0.26,
                    RoarDecay = 0.3,
                    RoarEndHertz = 600,
                    VoiceHertz = 1050,
                    Mechanism = [(0.110, 2900, 0.10), (0.150, 2200, 0.08)],
                    Loudness = -18.5,
                },
                Signatures.Cylinder
            ),
            GunSound.Reload(
                ReloadTime,
                (0.08, 0.9, Handling.Cylinder),
                (0.24, 0.6, Handling.Casings),
                (0.56, 1, Handling.MagazineIn),
                (0.775, 0.9, Handling.Cylinder)
            ),
        ];

    /// <summary>
    /// The second outline in the first slab is the cylinder's window: z -13 to 36, y -36.5 to 9.
    /// With radius 21.5 about y = -13.5 the cylinder fills y -35 to 8, which leaves 1 above and 1.5
    /// below. Its case heads reach back to z = -12.9, just 0.1 short of the window's rear edge. The
    /// bore cut runs on to z = 210, past the barrel's end at 202, so that no skin is left over the
    /// mouth.
    /// </summary>
    public override Part[] Body() =>
        [
            Slab(Stainless, 17, "-24,14r4 52,14 52,-30 42,-44r10 -22,-46 -32,-66 -62,-60 -56,-32 -36,-20r22|-13,9 36,9 36,-36.5 -13,-36.5", 1.4f),
            Lathe(Stainless, "-23,8 -20,17r6 -14,19", Axis),
            Lathe(Stainless, "50,10.5 202,10", bevel: 1.2f).Cut(Rod(Soot, 5.6f, (180, 210), bevel: 0)),
            Slab(Stainless, 15, "50,-5 201,-5 201,-15 190,-25r8 50,-25", 5).Cut(Box(Soot, 8, (58, 108), (-18, -10), 0, 4).Move(-7)),
            Rod(Steel, 3, (52, 104), -14).Move(-3.5f),
            Slab(
                Stainless,
                8,
                "52,7 201,7 201,16 52,15|66,10.6 96,10.6 96,13.2 66,13.2|106,10.6 136,10.6 136,13.4 106,13.4|146,10.6 176,10.6 176,13.6 146,13.6",
                0.5f
            ),
            Slab(Blued, 3.4f, "176,15 199,15 199,25 192,25", 0.4f),
            Slab(RedPaint, 3.8f, "184,19.5 190,19.5 193,25.2 191.5,25.2", 0),
            Box(Blued, 9, (-22, 14), (13, 16.5f)),
            Bar(Blued, (-25, -21), "-9,14 9,14 9,23r2 2.2,23 2.2,18.5 -2.2,18.5 -2.2,23 -9,23r2", 0.5f),
            Slab(Blued, 7, "-26,-14 -26,5 -32,6 -37,-2r6 -52,3r1 -53,-1 -42,-10r8 -42,-24"),
            Box(Stippled, 10, (-54, -43), (-1, 2)).Pitch(-17, -48, 0),
            Slab(Blued, 5, "-42,-22r3 -25,-19r3 -25,-28r3 -40,-29r3", 1.2f).Move(-10),
            Screw(17.5f, 24, -41),
            Screw(17.5f, -26, -38),
            Trigger(Stainless, top: -44, bottom: -73, front: 30),
            Slab(Walnut, 32, "-60,-32r6 -38,-40r8 -24,-50r5 -30,-70r9 -38,-92r40 -38,-138r7 -92,-136r9 -82,-76r70", 11),
            Slab(Chequered, 33.4f, "-64,-66r6 -46,-70r6 -50,-124r6 -78,-123r6", 0.9f),
            Pin(Brass, 5, 33.6f, -52, -54),
        ];

    /// <summary>The cylinder on its crane.</summary>
    public override Part[] Slide() =>
        [
            Lathe(Stainless, "-11,21.5 34,21.5", Axis, 1.2f)
                .Cut(
                    Lathe(Phosphate, "6,1 11,5.4r5 40,5.4", Axis + 23.5f, 0).Roll(30, Axis).Radial(6, Axis),
                    Rod(Soot, 5.3f, (26, 40), bevel: 0).Radial(6, Axis)
                ),
            Group(Rod(Brass, 6, (-12.6f, -10), bevel: 0.4f), Rod(Copper, 2, (-12.9f, -11), bevel: 0)).Radial(6, Axis),
            Box(Soot, 3, (-5, 0), (Axis + 20, Axis + 21.6f), 0).Roll(30, Axis).Radial(6, Axis),
            Rod(Steel, 3, (-13, 50), Axis),
        ];

    /// <summary>Six rounds on a speed loader, pushed home together.</summary>
    public override Part[] Shell() =>
        [
            Group(Cartridge(5.4f, 40).Move(y: 13.5f).Radial(6), Rod(Polymer, 20.5f, (-10, 4), bevel: 2), Rod(Steel, 7, (-24, -9)))
                .Move(SupportHand.Centre + new Vector3(-3, 34, 16)),
        ];
}
