using System.Numerics;

namespace SableFen.Engine;

/// <summary>A box along the axes.</summary>
public readonly record struct Bounds(Vector3 Low, Vector3 High)
{
    public static readonly Bounds Nothing = new(new Vector3(float.MaxValue), new Vector3(float.MinValue));

    public Vector3 Centre => (Low + High) / 2f;

    public Vector3 Size => High - Low;

    public bool IsEmpty => Low.X > High.X;

    /// <summary>Half its diagonal: the ball around it.</summary>
    public float Radius => IsEmpty ? 0f : Size.Length() / 2f;

    public static Bounds Around(IEnumerable<Vector3> points, float margin = 0f)
    {
        Bounds bounds = Nothing;
        foreach (Vector3 point in points)
        {
            bounds = bounds.With(point);
        }

        return new Bounds(bounds.Low - new Vector3(margin), bounds.High + new Vector3(margin));
    }

    public Bounds With(Vector3 point) => new(Vector3.Min(Low, point), Vector3.Max(High, point));

    public Bounds With(Bounds other) => new(Vector3.Min(Low, other.Low), Vector3.Max(High, other.High));

    public bool Contains(Vector3 p) =>
        p.X >= Low.X && p.Y >= Low.Y && p.Z >= Low.Z && p.X <= High.X && p.Y <= High.Y && p.Z <= High.Z;
}
