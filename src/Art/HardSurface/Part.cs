using System.Numerics;
using SableFen.Engine;

namespace SableFen.Art.HardSurface;

/// <summary>A closed solid that never changes: every operation gives a new one. <see cref="Parts"/> makes the first ones.</summary>
public sealed class Part
{
    internal Part(List<Face> faces) => Faces = faces;

    public Bounds Bounds => Faces.Aggregate(Bounds.Empty, (all, face) => all.With(face.Bounds));

    internal List<Face> Faces { get; }

    public Part Move(float x = 0, float y = 0, float z = 0) => Move(new Vector3(x, y, z));

    public Part Move(Vector3 offset) => Transform(Matrix4x4.CreateTranslation(offset));

    /// <summary>Raises its front by so many degrees, about a point of the side view.</summary>
    public Part Pitch(float degrees, float z = 0, float y = 0) => Transform(Matrix4x4.CreateRotationX(-float.DegreesToRadians(degrees), new(0, y, z)));

    /// <summary>Swings its front to the right, about a point of the top view.</summary>
    public Part Yaw(float degrees, float z = 0, float x = 0) => Transform(Matrix4x4.CreateRotationY(float.DegreesToRadians(degrees), new(x, 0, z)));

    /// <summary>Leans its top to the right, about a line along z at this height.</summary>
    public Part Roll(float degrees, float y = 0) => Transform(Matrix4x4.CreateRotationZ(-float.DegreesToRadians(degrees), new(0, y, 0)));

    public Part Scale(float x = 1, float y = 1, float z = 1) => Transform(Matrix4x4.CreateScale(x, y, z));

    /// <summary>One copy moved so far to the right, and its mirror image on the left.</summary>
    public Part Pair(float x = 0) => Parts.Group(Move(x), Move(x).Scale(x: -1));

    public Part Repeat(int count, float x = 0, float y = 0, float z = 0) => Parts.Group([.. Enumerable.Range(0, count).Select(i => Move(x * i, y * i, z * i))]);

    /// <summary>Copies evenly around a line along z at this height.</summary>
    public Part Radial(int count, float y = 0) => Parts.Group([.. Enumerable.Range(0, count).Select(i => Roll(360f * i / count, y))]);

    /// <summary>Takes the cutters away; the walls they leave have the cutter's finish. No face of theirs may lie in one of its own.</summary>
    public Part Cut(params Part[] cutters) =>
        cutters.Aggregate(this, (part, cutter) =>
            new Part([
                .. Csg.Keep(part.Faces, cutter.Faces, inside: false),
                .. Csg.Keep(cutter.Faces, part.Faces, inside: true).Select(face => face.Inverted()),
            ])
        );

    /// <summary>What it has in common with the other: a side view trimmed by a top view, say.</summary>
    public Part Trim(Part other) => new([.. Csg.Keep(Faces, other.Faces, inside: true), .. Csg.Keep(other.Faces, Faces, inside: true)]);

    /// <summary>Gives another finish to what of its surface lies in the stencil: the stencil's own. For stripes, panes and seams.</summary>
    public Part Paint(params Part[] stencils) => stencils.Aggregate(this, (part, stencil) =>
        {
            List<Face> faces = Csg.Keep(part.Faces, stencil.Faces, inside: false);
            Csg.Keep(part.Faces, stencil.Faces, inside: true).ForEach(face => Face.Add(faces, stencil.Faces[0].Finish, face.Vertices));
            return new Part(faces);
        });

    /// <summary>Its width changes evenly along z, from all of it at one place to a share at another.</summary>
    public Part Taper(float fromZ, float toZ, float share) => Warp(p => p with { X = p.X * float.Lerp(1, share, (p.Z - fromZ) / (toZ - fromZ)) });

    /// <summary>Moves every vertex; normals follow.</summary>
    public Part Warp(Func<Vector3, Vector3> move) => Map(vertex => Warped(vertex, move));

    public Part Transform(Matrix4x4 matrix)
    {
        Matrix4x4.Invert(matrix, out Matrix4x4 inverse);
        Matrix4x4 normals = Matrix4x4.Transpose(inverse);
        return Map(vertex => new(Vector3.Transform(vertex.Position, matrix), Vector3.Normalize(Vector3.TransformNormal(vertex.Normal, normals))));
    }

    /// <summary>The normal goes through the cofactors of the Jacobian, which is taken by differences.</summary>
    internal static FaceVertex Warped(FaceVertex vertex, Func<Vector3, Vector3> move)
    {
        (Vector3 p, Vector3 n) = vertex;
        Vector3 at = move(p),
            x = move(p + Vector3.UnitX) - at,
            y = move(p + Vector3.UnitY) - at,
            z = move(p + Vector3.UnitZ) - at;
        return new(at, Vector3.Normalize(Vector3.Cross(y, z) * n.X + Vector3.Cross(z, x) * n.Y + Vector3.Cross(x, y) * n.Z));
    }

    private Part Map(Converter<FaceVertex, FaceVertex> change)
    {
        List<Face> faces = new(Faces.Count);
        Faces.ForEach(face => Face.Add(faces, face.Finish, Array.ConvertAll(face.Vertices, change)));
        return new Part(faces);
    }
}
