using System.Numerics;
using SableFen.Art.HardSurface;
using SableFen.Art.Sculpting;
using static SableFen.Art.HardSurface.Parts;

namespace SableFen.Art.Weapons;

/// <summary>A leather work glove and the sleeve of a jacket, lofted over the joints of a <see cref="HandPose"/>.</summary>
/// <param name="isCoarse">For low quality: what is round has fewer sides, and seams and stitches, a pixel wide there, are flat.</param>
public sealed class Glove(GloveStyle style, bool isCoarse = false)
{
    private static readonly Finish Knit = new(new(0.170f, 0.170f, 0.160f), 0, 0.05f, 0, Grain.Mesh, 130);

    public Part Make(HandPose pose)
    {
        Vector3 knuckles = (pose.Fingers[0][0] + pose.Fingers[3][0]) / 2,
            ahead = Vector3.Normalize(knuckles - pose.Wrist);
        Vector3 across = Vector3.Normalize(pose.Fingers[0][0] - pose.Fingers[3][0]),
            back = Vector3.Normalize(Vector3.Cross(across, ahead));
        back *= MathF.Sign(Vector3.Dot(back, knuckles - pose.Centre));
        Vector3 arm = Vector3.Normalize(pose.Elbow - pose.Wrist);
        Vector3 armAcross = Vector3.Normalize(across - arm * Vector3.Dot(across, arm)),
            armBack = Vector3.Cross(arm, armAcross);
        armBack *= MathF.Sign(Vector3.Dot(armBack, back));
        Section Arm(float from, float wide, float thick) => new(pose.Wrist + arm * from, armAcross * wide, armBack * thick);
        Section Palm(float share, float wide, float thick) => new(Vector3.Lerp(pose.Wrist, knuckles, share), across * wide, back * thick);

        Section[] palm = Section.Smooth([Arm(22, 30, 23), Arm(0, 29, 22), Palm(0.38f, 38, 20), Palm(0.75f, 42, 16), Palm(1, 41, 13), Palm(1.11f, 35, 7)], 3);
        Section Guard(int ring, float wide, float thick) => new(palm[ring].Centre + palm[ring].Up * 0.72f, across * wide, back * thick);
        int round = isCoarse ? 14 : 20;
        return Group([
            Loft(style.Leather, palm, 2.5f, round),
            Loft(style.Pad, Section.Smooth([Guard(8, 24, 4), Guard(9, 33, 7), Guard(11, 36, 8), Guard(13, 34, 5)], isCoarse ? 1 : 2), 3.5f, round),
            .. ((float[])[0.35f, 1.25f, 1.9f, 2.8f]).Select(angle => Stitched(palm[2..13], angle, 2.5f)),
            .. pose.Fingers.Select((joints, i) => Finger(joints, HandPose.FingerRadius * (i == 3 ? 0.9f : 1), back)),
            .. pose.Fingers.Select(joints => Bump(joints[0] + back * 12 - ahead * 3, ahead, back, 10, 8, 7)),
            Thumb(pose, palm[6].Centre),
            // The glove's cuff with its strap, then the sleeve's turned-up hem.
            Loft(Knit, [Arm(12, 31, 24), Arm(16, 32.5f, 25.5f), Arm(60, 35, 28)], sides: round),
            Loft(style.Pad, [Arm(18, 34, 27), Arm(20, 35.5f, 28.5f), Arm(36, 36.5f, 29.5f), Arm(38, 35, 28)], sides: round),
            Stitched([.. Enumerable.Range(0, 3).Select(i => Arm(20 + i * 8, 36, 29))], 1.2f),
            Loft(style.Cloth, [Arm(54, 37, 30), Arm(52, 41, 34), Arm(56, 44, 37), Arm(84, 46, 39), Arm(88, 43, 36)], sides: round, relief: p =>
                Folds(p, arm) * 0.3f
            ),
            Loft(
                style.Cloth,
                Section
                    .Smooth([Arm(80, 41, 35), Arm(130, 47, 42), Arm(220, 53, 49), Arm(330, 56, 53)], 6)
                    .Append(Arm(560, 60, 58))
                    .Append(Arm(1000, 66, 64))
                    .ToArray(),
                sides: round,
                relief: p => Folds(p, arm)
            ),
        ]);
    }

    /// <summary>Three phalanges that swell at the joints, a pad on the first, and a seam down each side.</summary>
    private Part Finger(Vector3[] joints, float radius, Vector3 back)
    {
        Section[] sections = Digit(joints, [radius * 1.2f, radius * 1.06f, radius * 0.97f, radius * 0.88f], back);
        return Group(
            Loft(style.Leather, isCoarse ? WithoutMiddles(sections) : sections, 2.3f, isCoarse ? 8 : 10),
            Piping(sections, 0.55f, 2.3f),
            Piping(sections, MathF.PI - 0.55f, 2.3f),
            Crease(sections[3]),
            Crease(sections[6]),
            Bump(
                (sections[1].At(MathF.PI / 2) + sections[2].At(MathF.PI / 2)) / 2,
                Vector3.Normalize(joints[1] - joints[0]),
                Vector3.Normalize(sections[1].Up),
                11,
                6.5f,
                2.8f
            )
        );
    }

    private Part Thumb(HandPose pose, Vector3 palm)
    {
        Vector3[] joints = pose.Thumb;
        Section[] sections = Digit(joints, [19, 13.2f, 11, 9.8f], joints[1] - pose.Centre);
        Vector3 web = Vector3.Lerp(palm, pose.Fingers[0][0], 0.6f);
        return Group(
            Loft(
                style.Leather,
                [sections[0].Scaled(0.7f) with { Centre = Vector3.Lerp(joints[0], pose.Wrist, 0.5f) - (joints[1] - joints[0]) * 0.3f }, .. sections],
                2.2f,
                isCoarse ? 10 : 14
            ),
            Loft(
                style.Leather,
                Section.Smooth(Sweep([new(Vector3.Lerp(joints[0], joints[1], 0.8f), 11), new((joints[0] + joints[1] + web * 2) / 4, 15), new(web, 12)]), 2),
                sides: isCoarse ? 8 : 10
            ),
            Stitched(sections[..^1], 0.6f, 2.2f),
            Stitched(sections[..^1], MathF.PI - 0.6f, 2.2f),
            Crease(sections[5]),
            Crease(sections[6]),
            Bump(
                (sections[4].At(MathF.PI / 2) + sections[3].At(MathF.PI / 2)) / 2,
                Vector3.Normalize(joints[2] - joints[1]),
                Vector3.Normalize(sections[4].Up),
                14,
                7.5f,
                3.4f
            )
        );
    }

    /// <summary>Three sections a phalanx, and a rounded tip.</summary>
    private static Section[] Digit(Vector3[] joints, float[] radii, Vector3 back)
    {
        List<Vector4> path = [];
        for (int i = 0; i < 3; i++)
        {
            Vector4 from = new(joints[i], radii[i]),
                to = new(joints[i + 1], radii[i + 1]),
                slimmer = new(0, 0, 0, 0.5f);
            path.AddRange([Vector4.Lerp(from, to, 0), Vector4.Lerp(from, to, 0.28f) - slimmer, Vector4.Lerp(from, to, 0.72f) - slimmer]);
        }

        // Joints are cut short a little, which rounds the bend.
        path[3] = Vector4.Lerp(path[3], (path[2] + path[4]) / 2, 0.25f);
        path[6] = Vector4.Lerp(path[6], (path[5] + path[7]) / 2, 0.25f);
        Vector3 tip = Vector3.Normalize(joints[3] - joints[2]) * radii[3];
        path.AddRange([new(joints[3], radii[3] * 0.9f), new(joints[3] + tip * 0.45f, radii[3] * 0.68f), new(joints[3] + tip * 0.7f, radii[3] * 0.3f)]);
        return Sweep(path, back);
    }

    /// <summary>Leaves out the first section after each joint of a finger: it differs from the next one by its place only.</summary>
    private static Section[] WithoutMiddles(Section[] digit) => [.. digit.Where((_, i) => i % 3 != 1 || i > 9)];

    private Part Piping(Section[] sections, float angle, float squareness) =>
        Line(style.Seam, 0.75f, Array.ConvertAll(sections, s => Spot.On(s, angle, squareness)));

    /// <summary>A seam with a row of stitches beside it.</summary>
    private Part Stitched(Section[] sections, float angle, float squareness = 2)
    {
        Spot[] row = Array.ConvertAll(sections, s => Spot.On(s, angle + 2.2f / s.Across.Length(), squareness));
        return Group([
            Piping(sections, angle, squareness),
            .. row.Zip(row.Skip(1))
                .SelectMany(pair =>
                {
                    int count = Math.Max(1, (int)(Vector3.Distance(pair.First.Place, pair.Second.Place) / 5));
                    Spot Along(float stitches) => Spot.Between(pair.First, pair.Second, stitches / count);
                    return Enumerable.Range(0, count).Select(i => Line(style.Thread, 0.5f, [Along(i), Along(i + 0.55f)]));
                }),
        ]);
    }

    private Part Crease(Section joint) => Line(style.Seam, 0.55f, [.. Enumerable.Range(0, 6).Select(i => Spot.On(joint, 0.6f + i * 0.39f, 2.3f))]);

    /// <summary>A thread or a seam that lies on the leather.</summary>
    private Part Line(Finish finish, float radius, Spot[] spots)
    {
        if (!isCoarse)
        {
            return Wire(finish, radius, Array.ConvertAll(spots, spot => spot.Place));
        }

        // A stitch is flat. A seam is a ridge, so that it does not vanish where it runs along the outline.
        float height = spots.Length > 2 ? 0.9f : 0;
        List<Face> faces = [];
        FaceVertex At(int i, float side)
        {
            (Vector3 place, Vector3 outwards) = spots[i];
            Vector3 along = spots[Math.Min(i + 1, spots.Length - 1)].Place - spots[Math.Max(i - 1, 0)].Place,
                across = Vector3.Normalize(Vector3.Cross(along, outwards));
            return new FaceVertex(place + (across * (side * 0.8f) + outwards * (0.4f + height * (1 - MathF.Abs(side)))) * radius, outwards);
        }

        for (int i = 1; i < spots.Length; i++)
        {
            foreach ((float left, float right) in height > 0 ? [(-1f, 0f), (0f, 1f)] : ((float, float)[])[(-1, 1)])
            {
                Face.Add(faces, finish, At(i - 1, left), At(i, left), At(i, right), At(i - 1, right));
            }
        }

        return new Part(faces);
    }

    private Part Bump(Vector3 centre, Vector3 along, Vector3 up, float length, float width, float height)
    {
        Vector3 side = Vector3.Normalize(Vector3.Cross(along, up));
        Section At(float place, float size) => new(centre + along * (length * place), side * (width * size), up * (height * size));
        return Loft(style.Pad, [At(-1, 0.45f), At(-0.6f, 0.95f), At(0.6f, 0.95f), At(1, 0.45f)], 2.6f, isCoarse ? 6 : 8);
    }

    /// <summary>Ridged noise, squeezed along the arm so that the folds run around it.</summary>
    private static float Folds(Vector3 p, Vector3 arm) => (0.25f - MathF.Abs(Noise.At((p + arm * (Vector3.Dot(p, arm) * 1.8f)) / 70) - 0.5f)) * 22;

    private readonly record struct Spot(Vector3 Place, Vector3 Outwards)
    {
        public static Spot On(Section section, float angle, float squareness)
        {
            Vector3 place = section.At(angle, squareness);
            return new Spot(place, Vector3.Normalize(place - section.Centre));
        }

        public static Spot Between(Spot a, Spot b, float share) =>
            new(Vector3.Lerp(a.Place, b.Place, share), Vector3.Normalize(Vector3.Lerp(a.Outwards, b.Outwards, share)));
    }
}
