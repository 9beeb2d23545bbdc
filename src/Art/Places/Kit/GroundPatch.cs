using System.Numerics;
using SableFen.Engine;

namespace SableFen.Art.Places;

/// <summary>A level face with its corners in turn: u runs from A to D, v from A to B.</summary>
internal readonly record struct GroundPatch(Vertex A, Vertex B, Vertex C, Vertex D)
{
    public Vector3 Normal { get; } = Vector3.Normalize(A.Normal + C.Normal);

    public Vector3 Middle => (A.Position + B.Position + C.Position + D.Position) / 4f;

    /// <summary>Otherwise its two triangles are not where the points between its corners are.</summary>
    public bool IsFlat => MathF.Abs(A.Position.Y + C.Position.Y - B.Position.Y - D.Position.Y) < 0.001f;

    /// <summary>The narrower of its sides.</summary>
    public float Width => MathF.Min(Vector3.Distance(A.Position, B.Position), Vector3.Distance(A.Position, D.Position));

    public Vector3 Low => Vector3.Min(Vector3.Min(A.Position, B.Position), Vector3.Min(C.Position, D.Position));

    public Vector3 High => Vector3.Max(Vector3.Max(A.Position, B.Position), Vector3.Max(C.Position, D.Position));

    /// <summary>Of the corners, for bilinear interpolation.</summary>
    public static Vector4 WeightsAt(float u, float v) => new((1f - u) * (1f - v), (1f - u) * v, u * v, u * (1f - v));

    public Vector3 At(float u, float v)
    {
        Vector4 weights = WeightsAt(u, v);
        return A.Position * weights.X + B.Position * weights.Y + C.Position * weights.Z + D.Position * weights.W;
    }

    public Vector4 ForCorners(Func<Vertex, float> value) => new(value(A), value(B), value(C), value(D));

    /// <summary>The baked light of lamps and moon.</summary>
    public Vector4 PaintAt(Vector4 weights) =>
        (VectorOf(A.Paint) * weights.X + VectorOf(B.Paint) * weights.Y + VectorOf(C.Paint) * weights.Z + VectorOf(D.Paint) * weights.W) / 255f;

    /// <summary>How open it is to the sky.</summary>
    public float OpenAt(Vector4 weights) => Vector4.Dot(new Vector4(A.Tint.W, B.Tint.W, C.Tint.W, D.Tint.W), weights) / 255f;

    private static Vector4 VectorOf(Byte4 bytes) => new(bytes.X, bytes.Y, bytes.Z, bytes.W);
}
