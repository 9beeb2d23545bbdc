using SableFen.Art.HardSurface;
using static SableFen.Art.HardSurface.Finish;
using static SableFen.Art.HardSurface.Parts;

namespace SableFen.Art.Weapons;

/// <summary>What many guns have alike, in millimetres.</summary>
public static class Fittings
{
    /// <summary>The blade, with its face at z = 0, and the guard around it from under the frame.</summary>
    public static Part Trigger(Finish guard, float top, float bottom, float front) =>
        Group(
            Slab(Blued, 6, "-9,2 1,2 -2,-13r14 7,-24 4,-25 -8,-15r16").Move(y: top),
            Slab(
                guard,
                11,
                FormattableString.Invariant(
                    $"{front},{top + 2} {front},{bottom}r14 -26,{bottom}r10 -30,{top} -26,{top} -23,{bottom + 3}r7 {front - 3},{bottom + 3}r11 {front - 3},{top + 2}"
                )
            )
        );

    /// <summary>A pistol grip with its trigger, under a frame that ends at height <paramref name="top"/>.</summary>
    public static Part Grip(Finish finish, Finish guard, float top) =>
        Group(
            Slab(finish, 31, "-72,9 -22,3 -30,-25r16 -50,-101r9 -98,-93r10 -82,-43r90 -68,-13r14", 10.5f).Move(y: top),
            Trigger(guard, top, top - 30, front: 38)
        );

    public static HandPose HandOnGrip(float top) => HandPose.OnGrip(z: -54, y: top - 39, width: 31, depth: 46);

    /// <summary>An upright handle, raked like a pistol grip. A hand holds it 42 lower and 12 further back.</summary>
    public static Part Foregrip(Finish finish, float z, float top) =>
        Lathe(finish, "-104,18 -96,18 -92,15 -50,16.5 -14,14 -8,18 4,18", bevel: 2).Pitch(90 - 16).Move(0, top, z);

    /// <summary>Two legs folded forward from their hinge, up against the barrel: apart from it they would seem to stick in whoever stands there.</summary>
    public static Part Bipod(float z, float y, float length) =>
        Group(
            Box(Phosphate, 40, (z - 14, z + 10), (y - 10, y + 8), 2),
            Group(Rod(Phosphate, 6, (0, length * 0.6f)), Rod(Steel, 4, (0, length)), Rod(Rubber, 7.5f, (length - 16, length), bevel: 2))
                .Pitch(float.RadiansToDegrees(MathF.Atan2(-17 - y, length)))
                .Yaw(float.RadiansToDegrees(MathF.Atan2(-11, length)))
                .Move(0, y - 3, z)
                .Pair(19)
        );

    /// <summary>A telescopic sight on two rings, which reach down to a rail some 35 below its axis.</summary>
    /// <param name="bell">Radius of the objective.</param>
    public static Part Scope((float From, float To) z, float y, float bell)
    {
        float length = z.To - z.From,
            turret = length * 0.46f;
        Part dial = Group(
            Rod(Phosphate, 11, (12, 24)),
            Rod(Polymer, 13, (24, 36), bevel: 1.2f),
            Box(WhitePaint, 0.9f, (25.5f, 30), (12.4f, 13.2f), 0).Radial(12)
        );
        Part mount = Group(Rod(Phosphate, 18, (-7, 7)), Box(Phosphate, 22, (-7, 7), (-36, -12), 1), Pin(Steel, 4.5f, 32, 0, -30));
        string tube = FormattableString.Invariant(
            $"0,17 0,20.5 {length * 0.17f},20.5 {length * 0.24f},15 {length * 0.68f},15 {length * 0.82f},{bell} {length},{bell} {length},{bell - 2.5f}"
        );
        return Group(
                Ring(Blued, tube, sides: 24),
                Ring(Rubber, "-6,17.5 -6,21.5 10,22 10,17.5", sides: 24),
                Lathe(Glass, "2,1 3,10 6,17.5", bevel: 0, sides: 24),
                Rod(Glass, bell - 2, (length - 12, length - 8), bevel: 0),
                Box(Polymer, 2.4f, (length * 0.1f, length * 0.16f), (19, 22), 0).Radial(16),
                Rod(Blued, 18.5f, (turret - 17, turret + 17), bevel: 4),
                dial.Pitch(90).Move(z: turret),
                dial.Yaw(-90).Move(z: turret),
                mount.Move(z: length * 0.3f),
                mount.Move(z: length * 0.63f)
            )
            .Move(0, y, z.From);
    }

    /// <summary>A pressure gauge at the origin that faces back, at the shooter.</summary>
    public static Part Gauge(float radius) =>
        Group(
                Ring(Brass, "-2,17.5 -2,20 10,20 12,1 2,1 2,17.5", bevel: 0.6f, sides: 20),
                Rod(WhitePaint, 17.8f, (0.6f, 3), bevel: 0),
                Group([.. Enumerable.Range(-4, 9).Select(i => Box(i > 2 ? RedPaint : Soot, i > 2 ? 4 : 1.1f, (0.2f, 1), (12, 16), 0).Roll(i * 30))]),
                Box(Soot, 1.3f, (-0.4f, 0.4f), (-4, 14), 0).Roll(38),
                Rod(Brass, 2.2f, (-1, 1), bevel: 0)
            )
            .Scale(radius / 20, radius / 20);

    /// <summary>The wheel of a valve, around the z axis.</summary>
    public static Part Handwheel(Finish finish, float radius) =>
        Group(
                Ring(finish, "-3,16r3 3,16r3 3,22r3 -3,22r3", bevel: 0, sides: 18),
                Box(finish, 4, (-1.5f, 2), (2, 17)).Radial(5),
                Lathe(Brass, "-5,4.5 8,4.5", sides: 6)
            )
            .Scale(radius / 22, radius / 22);

    /// <summary>A slotted head on both sides of something so wide.</summary>
    public static Part Screw(float width, float z, float y) =>
        Group(Pin(Steel, 3, width + 1.2f, z, y, 0.5f), Box(Soot, width + 1.4f, (z - 2.4f, z + 2.4f), (y - 0.45f, y + 0.45f), 0).Pitch(z * 7, z, y));

    /// <summary>A toothed rail for sights, standing on height y.</summary>
    public static Part Rail((float From, float To) z, float y) =>
        Group(
                Box(Phosphate, 16, z, (-1, 4)),
                Bar(Phosphate, (z.From, z.From + 5.2f), "-8,2 8,2 10.6,4.4 8,7.2 -8,7.2 -10.6,4.4", 0.5f).Repeat((int)((z.To - z.From + 4.8f) / 10), z: 10)
            )
            .Move(y: y);

    /// <summary>A round with its base at the origin, pointing ahead.</summary>
    public static Part Cartridge(float radius, float length) =>
        Group(Lathe(Brass, "0,1 0.66,0.97", bevel: 0, sides: 8), Lathe(Copper, "0.66,0.9 0.84,0.76 1,0.25", bevel: 0, sides: 8)).Scale(radius, radius, length);

    /// <summary>Brass behind, red ahead; its base at the origin.</summary>
    public static Part Shotshell() =>
        Group(Lathe(Brass, "0,11 1.6,11 1.6,10.3 15,10.3", bevel: 0.4f), Rod(Copper, 2.8f, (-0.3f, 1), bevel: 0), Rod(RedPaint, 10, (15, 60), bevel: 1.6f));
}
