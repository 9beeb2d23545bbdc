using System.Numerics;

namespace SableFen.Art.HardSurface;

public static partial class Parts
{
    /// <summary>A skin over sections "z:bottom,top,width": handguards, stocks, hulls.</summary>
    /// <param name="squareness">2 is an ellipse, 6 nearly a box.</param>
    public static Part Loft(Finish finish, string sections, float squareness = 3) =>
        Loft(
            finish,
            Array.ConvertAll(Profile.Rows(sections), s => new Section(new(0, (s[1] + s[2]) / 2, s[0]), new(s[3] / 2, 0, 0), new(0, (s[2] - s[1]) / 2, 0))),
            squareness
        );

    /// <param name="relief">Raises the skin at a point by so much: folds.</param>
    public static Part Loft(Finish finish, IReadOnlyList<Section> sections, float squareness = 2, int sides = 20, Func<Vector3, float>? relief = null)
    {
        sides = Fineness.Sides(sides);
        Vector3 Point(Section section, int side)
        {
            Vector3 p = section.At((side + 0.5f) * MathF.Tau / sides, squareness);
            return relief == null ? p : p + Vector3.Normalize(p - section.Centre) * relief(p);
        }

        Vector3[][] rings = [.. sections.Select(section => Enumerable.Range(0, sides).Select(side => Point(section, side)).ToArray())];
        Vector3 Along(int i) => sections[Math.Min(i + 1, rings.Length - 1)].Centre - sections[Math.Max(i - 1, 0)].Centre;
        int middle = sections.Count / 2;
        float hand = MathF.Sign(Vector3.Dot(Vector3.Cross(sections[middle].Across, sections[middle].Up), Along(middle)));
        FaceVertex[][] contours =
        [
            .. rings.Select(
                (ring, i) =>
                    ring.Select(
                            (p, side) =>
                            {
                                Vector3 around = ring[(side + 1) % sides] - ring[(side + sides - 1) % sides];
                                Vector3 along = rings[Math.Min(i + 1, rings.Length - 1)][side] - rings[Math.Max(i - 1, 0)][side];
                                return new FaceVertex(p, Vector3.Normalize(Vector3.Cross(around, along)) * hand);
                            }
                        )
                        .ToArray()
            ),
        ];

        // Each end is closed by a bevel and a fan, except on threads too thin to look into.
        FaceVertex[] Cap(int i, int end, float share)
        {
            Vector3 outwards = Vector3.Normalize(Vector3.Cross(sections[i].Across, sections[i].Up)) * (hand * end),
                centre = sections[i].Centre;
            float bevel = MathF.Min(1, sections[i].Across.Length() / 4);
            return Array.ConvertAll(rings[i], p => new FaceVertex(
                Vector3.Lerp(centre, p - Vector3.Normalize(p - centre) * bevel, share) + outwards * bevel,
                outwards
            ));
        }

        List<Face> faces = [];
        Stitch(faces, finish, sides <= 3 ? contours : [Cap(0, -1, 0), Cap(0, -1, 1), .. contours, Cap(rings.Length - 1, 1, 1), Cap(rings.Length - 1, 1, 0)]);
        return new Part(faces);
    }

    /// <summary>A round wire through points "x,y,z": slings' loops, hoses, strings, rails.</summary>
    /// <param name="steps">More than 1 bends it smoothly through the points.</param>
    public static Part Wire(Finish finish, float radius, string points, int steps = 1) =>
        Wire(finish, radius, Array.ConvertAll(Profile.Rows(points), p => new Vector3(p)), steps);

    public static Part Wire(Finish finish, float radius, IReadOnlyList<Vector3> points, int steps = 1) =>
        Loft(
            finish,
            Section.Smooth(Sweep([.. points.Select(p => new Vector4(p, radius))]), steps),
            sides: radius < 1 ? 3
                : radius < 4 ? 6
                : 10
        );

    /// <summary>Round sections along a path whose W is the radius. Their frames are carried along by parallel transport.</summary>
    /// <param name="up">Where the first section's up should point.</param>
    public static Section[] Sweep(IReadOnlyList<Vector4> path, Vector3? up = null)
    {
        Vector3 normal = up ?? new Vector3(0.83f, 0.45f, 0.33f);
        var sections = new Section[path.Count];
        for (int i = 0; i < path.Count; i++)
        {
            Vector3 Step(int from) => from < 0 || from + 1 >= path.Count ? default : Vector3.Normalize((path[from + 1] - path[from]).AsVector3());
            Vector3 tangent = Vector3.Normalize(Step(i - 1) + Step(i));
            normal = Vector3.Normalize(normal - tangent * Vector3.Dot(normal, tangent));
            sections[i] = new Section(path[i].AsVector3(), Vector3.Cross(normal, tangent) * path[i].W, normal * path[i].W);
        }

        return sections;
    }
}
