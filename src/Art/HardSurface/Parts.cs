using System.Numerics;

namespace SableFen.Art.HardSurface;

/// <summary>
/// The solids that hard things are put together from; x is right, y up, z ahead. Work in a unit in which a small bevel is
/// about 1: millimetres for a gun, centimetres for a car. Outlines are text, as <see cref="Profile"/> describes.
/// </summary>
public static partial class Parts
{
    private const float Edge = 0.7f;

    [ThreadStatic]
    private static Fineness? fineness;

    internal static Fineness Fineness => fineness ?? Fineness.Full;

    /// <summary>The same parts for a view from afar: edges without their bevels, and what is round with fewer sides.</summary>
    public static Part Roughly(Func<Part[]> make) => Make(Fineness.FromAfar, () => Group(make()));

    /// <summary>The same parts for a small picture, even from close by: edges keep a bevel, and arcs have fewer steps.</summary>
    public static T Coarsely<T>(Func<T> make) => Make(Fineness.InFewPixels, make);

    private static T Make<T>(Fineness wanted, Func<T> make)
    {
        fineness = wanted;
        try
        {
            return make();
        }
        finally
        {
            fineness = null;
        }
    }

    public static Part Group(params Part[] parts) => new([.. parts.SelectMany(part => part.Faces)]);

    /// <summary>A side view of points "z,y", extruded to both sides. A bevel of half the width makes it fully round.</summary>
    public static Part Slab(Finish finish, float width, string outline, float bevel = Edge) =>
        Extrude(finish, Profile.Loops(outline, bevel), -width / 2, width / 2, bevel, (p, x) => new(x, p.Y, p.X));

    /// <summary>A cross-section of points "x,y", extruded along z.</summary>
    public static Part Bar(Finish finish, (float From, float To) z, string outline, float bevel = Edge) =>
        Extrude(finish, Profile.Loops(outline, bevel), z.From, z.To, bevel, (p, along) => new(p, along));

    /// <summary>A top view of points "z,x", extruded upwards.</summary>
    public static Part Plan(Finish finish, (float From, float To) y, string outline, float bevel = Edge) =>
        Extrude(finish, Profile.Loops(outline, bevel), y.From, y.To, bevel, (p, up) => new(p.Y, up, p.X));

    /// <param name="radius">Rounds its corners in the side view.</param>
    public static Part Box(Finish finish, float width, (float From, float To) z, (float From, float To) y, float bevel = Edge, float radius = 0)
    {
        List<Vector3> corners = [new(z.From, y.From, radius), new(z.To, y.From, radius), new(z.To, y.To, radius), new(z.From, y.To, radius)];
        return Extrude(finish, [Profile.Round(corners, bevel)], -width / 2, width / 2, bevel, (p, x) => new(x, p.Y, p.X));
    }

    /// <summary>Points "z,radius" turned about a line along z at height y, and closed at both ends.</summary>
    public static Part Lathe(Finish finish, string profile, float y = 0, float bevel = Edge, int sides = 0) =>
        Revolve(finish, Closed(Profile.Points(profile)), bevel, sides).Move(y: y);

    /// <summary>A closed outline of points "z,radius" turned about the same line: a pipe, a hoop, a tyre.</summary>
    public static Part Ring(Finish finish, string outline, float y = 0, float bevel = Edge, int sides = 0) =>
        Revolve(finish, Profile.Points(outline), bevel, sides).Move(y: y);

    /// <summary>A cylinder along z.</summary>
    public static Part Rod(Finish finish, float radius, (float From, float To) z, float y = 0, float bevel = Edge) =>
        Revolve(finish, Closed([new(z.From, radius, 0), new(z.To, radius, 0)]), bevel, 0).Move(y: y);

    /// <summary>A cylinder across, through a point of the side view.</summary>
    public static Part Pin(Finish finish, float radius, float width, float z, float y, float bevel = Edge) =>
        Rod(finish, radius, (-width / 2, width / 2), 0, bevel).Yaw(90).Move(0, y, z);

    /// <summary>An upright cylinder.</summary>
    public static Part Post(Finish finish, float radius, float z, (float From, float To) y, float bevel = Edge) =>
        Rod(finish, radius, y, 0, bevel).Pitch(90).Move(z: z);

    private static List<Vector3> Closed(List<Vector3> profile) => [new(profile[0].X, 0, Profile.Sharp), .. profile, new(profile[^1].X, 0, Profile.Sharp)];

    private static Part Extrude(Finish finish, List<ProfilePoint>[] loops, float from, float to, float bevel, Func<Vector2, float, Vector3> place)
    {
        (from, to) = (MathF.Min(from, to), MathF.Max(from, to));
        bevel = Fineness.Rounding(bevel);
        bevel = MathF.Min(bevel, (to - from) / 2);
        int steps = Fineness.BevelSteps(bevel);
        List<Face> faces = [];
        foreach (List<ProfilePoint> loop in loops)
        {
            // The bevel's normals run from the cap's to the wall's, so one narrow face shades like a rounded edge.
            FaceVertex[] Contour(int step, int end)
            {
                (float sin, float cos) = MathF.SinCos(steps == 0 ? 0 : step * MathF.PI / 2 / steps);
                float along = (end < 0 ? from : to) - end * bevel * (1 - sin);
                return [.. loop.Select(p => new FaceVertex(place(p.Position - p.Mitre * bevel * (1 - cos), along), place(p.Normal * cos, sin * end)))];
            }

            IEnumerable<int> outwards = Enumerable.Range(0, steps + 1);
            Stitch(faces, finish, [.. outwards.Reverse().Select(step => Contour(step, -1)), .. outwards.Select(step => Contour(step, 1))]);
        }

        foreach (Vector2[] triangle in Triangulator.Fill(loops.Select(loop => loop.ConvertAll(p => p.Position - p.Mitre * bevel))))
        {
            Face.Add(faces, finish, Array.ConvertAll(triangle, p => new FaceVertex(place(p, from), place(default, -1))));
            Face.Add(faces, finish, Array.ConvertAll(triangle, p => new FaceVertex(place(p, to), place(default, 1))));
        }

        return new Part(faces);
    }

    private static Part Revolve(Finish finish, List<Vector3> points, float bevel, int sides)
    {
        sides = Fineness.Sides(sides > 0 ? sides : Math.Max(6, 2 * (int)MathF.Round(MathF.Sqrt(points.Max(p => p.Y)) * 2.5f)));
        List<Face> faces = [];
        List<ProfilePoint> loop = Profile.Round(points, bevel);
        Stitch(
            faces,
            finish,
            [
                .. Enumerable
                    .Range(0, sides + 1)
                    .Select(side =>
                    {
                        (float sin, float cos) = MathF.SinCos((side % sides + 0.5f) * MathF.Tau / sides);
                        Vector3 Turned(Vector2 p) => new(p.Y * sin, p.Y * cos, p.X);
                        return loop.Select(p => new FaceVertex(Turned(p.Position), Turned(p.Normal))).ToArray();
                    }),
            ]
        );
        return new Part(faces);
    }

    /// <summary>Joins each closed contour to the next with quads.</summary>
    private static void Stitch(List<Face> faces, Finish finish, FaceVertex[][] contours)
    {
        foreach ((FaceVertex[] a, FaceVertex[] b) in contours.Zip(contours.Skip(1)))
        {
            for (int i = 0; i < a.Length; i++)
            {
                int next = (i + 1) % a.Length;
                Face.Add(faces, finish, a[i], a[next], b[next], b[i]);
            }
        }
    }
}
