/*
 * Builds a car in any colour from body panels, trim and two collision boxes. Make hands the same
 * colour to Body and Trim, which are run when the prop's parts are asked for. Both work in
 * centimetres with the front towards +Z, and Nose and Leaning bend straight-drawn parts into the
 * car's shape.
 */
using System.Numerics;
using SableFen.Art.HardSurface;
using static SableFen.Art.HardSurface.Parts;
using static SableFen.Art.Places.Coachwork;

namespace SableFen.Art.Places;

/// <summary>A crashed saloon car: separate panels over a dark core, so that the gaps between them are its seams.</summary>
internal static class Saloon
{
    /// <summary>
    /// Wheels, arches and the lips round them share these two numbers, so that they move together.
    /// </summary>
    private const float FrontAxle = 132,
        RearAxle = -128;

    /// <summary>The body's cross-section: sill, swage line, shoulder.</summary>
    private const string Waist = "-78,24 78,24 84,44 85,68 83,72 80,88r7 -80,88r7 -83,72 -85,68 -84,44";

    public static Prop Make(string name, Vector3 color) =>
        new($"car-{name}", () => Body(Lacquer(color)), () => Trim(Lacquer(color)), Abandoned(0.5f, crash: new(78, 70, 205)))
        {
            // In metres: the body, and a shorter cabin set 0.35 back to sit under the roof.
            Solids = [Prop.Box(new(0, 0.48f, 0), new(1.7f, 0.9f, 4.3f)), Prop.Box(new(0, 1.1f, -0.35f), new(1.35f, 0.6f, 2f))],
        };

    /// <summary>
    /// The side panels leave gaps of 1 cm, as between 76 and 77, through which the narrower dark
    /// boxes show. The arches are cut after the nose is bent, so the bending does not distort them.
    /// The front wheels are turned by different angles and one is squashed to 0.9 of its height, as
    /// after a crash.
    /// </summary>
    private static Part[] Body(Finish paint) =>
        [
            Box(Shadow, 112, (-200, 196), (17, 60), 0),
            Box(Shadow, 156, (-86, 86), (26, 85), 0),
            Nose(Bar(paint, (77, 208), Waist)).Cut(Arches(39, 54, FrontAxle, 32)),
            Bar(paint, (-27, 76), Waist),
            Bar(paint, (-87, -28), Waist),
            Bar(paint, (-208, -88), Waist).Taper(-88, -208, 0.95f).Cut(Arches(39, 54, RearAxle, 32)),
            // The bonnet has sprung, and is bent in the middle.
            Slab(paint, 136, "80,87 140,86 205,79 206,84r3 140,97r40 80,91", 1.5f).Roll(-1.5f, 88),
            Slab(paint, 136, "-142,87 -209,84 -208,91r3 -142,92", 1.5f),
            // Glass all round, and the pillars and roof outside it.
            Leaning(Slab(Glass, 150, "74,87 24,134 -98,134 -138,87", 0)),
            Leaning(Slab(paint, 7, "80,86 26,137 -100,137 -146,86|62,92 21,131 -25,131 -25,92|-34,92 -34,131 -82,131 -106,92", 0.8f).Pair(74.5f)),
            Slab(paint, 128, "30,132 22,139r20 -40,141 -96,139r20 -104,132", 3),
            Wheel(32, 83, RearAxle, 32).Pair(),
            Wheel(32, 83, FrontAxle, 32).Yaw(-16, FrontAxle, 72).Scale(x: -1),
            Wheel(32, 83, FrontAxle, 32).Scale(y: 0.9f).Yaw(14, FrontAxle, 72),
            Plate(Shadow, 148, (54, 74), 208),
            Plate(Lens, 27, (57, 71), 209.5f).Move(-54),
            Plate(Red, 36, (64, 77), -208).Pair(54),
            Plan(Chrome, (38, 49), "176,-86 217,-82r10 217,82r10 176,86", 1.5f).Roll(3, 44),
            Plan(Chrome, (39, 50), "-172,-86 -216,-82r10 -216,82r10 -172,86", 1.5f),
        ];

    /// <summary>
    /// Only the lamp at -54 has a lens, set in Body; the one at 54 gets a bare chrome plate. The
    /// glass shards are moved to 75.2, just outside the window's face at 75, before they lean with
    /// it.
    /// </summary>
    private static Part[] Trim(Finish paint) =>
        [
            Lips(paint, 40, 82, FrontAxle, 32),
            Lips(paint, 40, 82.5f, RearAxle, 32),
            Plate(Chrome, 74, (56, 57.6f), 209.5f).Repeat(4, y: 4.8f),
            Plate(Chrome, 27, (57, 71), 208.6f).Move(54),
            Plate(Amber, 7, (57, 71), 209.5f).Pair(72),
            Plate(Amber, 11, (64, 77), -208.3f).Pair(67),
            Plate(Enamel, 44, (34, 45), 217.5f).Roll(-7, 40),
            Plate(Enamel, 44, (62, 74), -208.2f),
            Plate(Black, 3.4f, (65, 71), -208.6f).Move(-15).Repeat(6, x: 6),
            Box(Black, 2, (-84, 88), (52, 56), 0).Pair(84.6f),
            Box(Chrome, 3, (-20, -6), (76, 79), 0).Repeat(2, z: -60).Pair(82.6f),
            Box(Black, 17, (56, 62), (92, 103), 1.5f).Pair(88),
            Wire(Black, 0.9f, "-50,90,74 -14,97,66").Repeat(2, x: 56),
            Cracks(22).Pitch(46.8f).Move(26, 111, 49),
            // A side window is gone but for its shards.
            Leaning(Slab(Shadow, 1, "54,93 42,106 32,103 22,126 6,121 -20,128 -15,110 -22,96 4,101 18,93", 0).Move(75.2f)),
        ];

    /// <summary>Lower and narrower towards the front.</summary>
    private static Part Nose(Part part) => part.Taper(77, 208, 0.95f).Warp(p => p with { Y = p.Y - (p.Y - 24) * (p.Z - 77) / 1100 });

    /// <summary>
    /// Leans both sides inward by 0.27 per centimetre above 86: x 75 at height 126 becomes 75 -
    /// 10.8 = 64.2. At 86 nothing moves, so the glass still meets the body. Parts must be in their
    /// place at the side first, because the sign of X decides which way they lean.
    /// </summary>
    private static Part Leaning(Part part) => part.Warp(p => p with { X = p.X - MathF.Sign(p.X) * (p.Y - 86) * 0.27f });
}
