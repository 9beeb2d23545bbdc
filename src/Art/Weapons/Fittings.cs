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
