/*
 * Supplies finishes, weathering and parts that vehicles share, so that they look alike. Wheel is
 * drawn for a radius of 32 and scaled to the one asked for, then turned to face sideways; Arches
 * and Lips go around it and are mirrored to both sides by Pair. Abandoned sets wear and grime by
 * height, with rust strongest at 25 and below, and hands its crash point to Crumpled, which moves
 * the surface around it. Without a crash point there are no dents.
 */
using System.Numerics;
using SableFen.Art.HardSurface;
using SableFen.Art.Sculpting;
using static SableFen.Art.HardSurface.Parts;

namespace SableFen.Art.Places;

/// <summary>What vehicles have alike, in centimetres.</summary>
internal static class Coachwork
{
    public static readonly Finish Glass = Finish.Glass with { GrainSize = 400 };
    public static readonly Finish Chrome = new(new(0.50f, 0.51f, 0.52f), 1, 0.7f, 0.6f, GrainSize: 160);
    public static readonly Finish Iron = new(new(0.17f, 0.17f, 0.17f), 0.3f, 0.3f, 1, GrainSize: 200);
    public static readonly Finish Black = Finish.Rubber;
    public static readonly Finish Shadow = Finish.Soot;
    public static readonly Finish Lens = new(new(0.80f, 0.78f, 0.68f), 0.4f, 0.9f, 0, Grain.Mesh, 200);
    /// <summary>
    /// Amber and Red are copies of Lens, so they must stay below it: static fields are set in the
    /// order written.
    /// </summary>
    public static readonly Finish Amber = Lens with { Color = new(0.75f, 0.40f, 0.08f) };
    public static readonly Finish Red = Lens with { Color = new(0.52f, 0.07f, 0.06f) };
    public static readonly Finish Enamel = Lacquer(new(0.60f, 0.58f, 0.50f));

    public static Finish Lacquer(Vector3 color) => new(color, 0.2f, 0.7f, 1, GrainSize: 260);

    /// <summary>Rust from the sills up, spray from the road, and creases around where it hit something.</summary>
    public static Weathering Abandoned(float rust, Vector3? crash = null) =>
        new(0.01f)
        {
            Detail = 42,
            Dirt = new(0.15f, 0.13f, 0.10f),
            Wear = p => 0.14f + rust * (0.32f + 0.5f * Math.Clamp((95 - p.Y) / 70, 0, 1)),
            Grime = p => Math.Clamp((110 - p.Y) / 90, 0, 1),
            Dents = crash is { } at ? p => Crumpled(p, at) : null,
        };

    /// <summary>A road wheel on the right side, its outer face at x.</summary>
    public static Part Wheel(float radius, float x, float z, float y) =>
        Group(
                Ring(Black, "-22,20 -22,32 -4,32 0,28.5 0.5,24 -1,20", bevel: 0, sides: 18),
                Lathe(Iron with { Color = new(0.36f) }, "-6,20.5 0,20.5 -0.5,18.5 -4,17", bevel: 0, sides: 12),
                Lathe(Chrome, "-4,10 0.5,8", bevel: 0, sides: 8),
                Box(Shadow, 5, (-4, -3.7f), (12, 15), 0).Radial(5)
            )
            .Scale(radius / 32, radius / 32)
            .Yaw(90)
            .Move(x, y, z);

    /// <summary>The hollows for both wheels of an axle, from so far out.</summary>
    public static Part Arches(float radius, float from, float z, float y) =>
        Lathe(Shadow, "0,1 80,1", bevel: 0, sides: 16).Scale(radius, radius).Yaw(90).Move(0, y, z).Pair(from);

    /// <summary>The flared lips around those hollows.</summary>
    public static Part Lips(Finish paint, float radius, float x, float z, float y) =>
        Loft(
                paint,
                [
                    .. Enumerable
                        .Range(0, 9)
                        .Select(i =>
                        {
                            (float sin, float cos) = MathF.SinCos(-0.1f + i * (MathF.PI + 0.2f) / 8);
                            // Nine sections follow the wheel over its top, from 0.1 radians below
                            // the axle at one end to the same at the other. The fifth, at a
                            // quarter turn, sits straight above the axle.
                            return new Section(new(0, y + sin * radius, z + cos * radius), new(4, 0, 0), new Vector3(0, sin, cos) * 3.4f);
                        }),
                ],
                sides: 4
            )
            .Pair(x);

    /// <summary>A flat thing facing ahead or behind: a lamp's glass, a plate, a grille.</summary>
    public static Part Plate(Finish finish, float width, (float From, float To) y, float z) => Box(finish, width, (z - 1, z + 1), y, 0);

    /// <summary>A star of cracks in a pane that faces +z, about the origin.</summary>
    public static Part Cracks(float size) =>
        Group([
            .. Enumerable
                .Range(0, 9)
                .Select(i =>
                {
                    // Spokes are 0.7 radians apart, so nine of them make one full turn. The factor
                    // of 1.4 stretches the star sideways.
                    Vector3 Ray(float turn, float length) => new Vector3(MathF.Cos(i * 0.7f + turn) * 1.4f, MathF.Sin(i * 0.7f + turn), 0) * (length * size);
                    // Evaluated as (i * 7) % 5, which scatters the lengths between 0.6 and 1.0
                    // without random numbers: spoke 3 gives 21 % 5 = 1, so 0.7.
                    float length = 0.6f + i * 7 % 5 * 0.1f;
                    // Starts near the next spoke's inner point, so the short first pieces together
                    // form a ring around the hit, and then runs outwards with a slight bend.
                    return Wire(Lens with { Color = new(0.5f, 0.55f, 0.58f) }, 0.4f, [Ray(0.7f, 0.25f), Ray(0, 0.28f), Ray(0.14f, length)]);
                }),
        ]);

    /// <summary>
    /// Pushes the surface level towards the vehicle's upright axis and crinkles it. The crash point
    /// must lie off that axis, because its level direction is normalized.
    /// </summary>
    private static Vector3 Crumpled(Vector3 p, Vector3 crash)
    {
        float near = Math.Clamp(1 - Vector3.Distance(p, crash) / 115, 0, 1);
        if (near == 0)
        {
            return p;
        }

        float crease = MathF.Abs(Noise.At(p / new Vector3(45, 45, 26)) - 0.5f) * 2;
        // The push grows with the square of nearness: 24 at the crash point, but 6 at half the
        // reach of 115, where near is 0.5. Creases fade only in proportion, so they spread wider
        // than the dent.
        return p
            - Vector3.Normalize(crash with { Y = 0 }) * (near * near * 24)
            + new Vector3(-MathF.Sign(crash.X) * 0.8f, 1, 0) * (near * (crease - 0.3f) * 15);
    }
}
