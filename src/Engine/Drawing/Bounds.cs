/*
 * Grows a box from points or other boxes by taking the smaller and larger corner on each axis;
 * every operation returns a new value, so callers must keep the result.
 */
using System.Numerics;

namespace SableFen.Engine;

/// <summary>An axis-aligned bounding box.</summary>
public readonly record struct Bounds(Vector3 Min, Vector3 Max)
{
    /// <summary>
    /// Its corners are swapped, so the first point added becomes both Min and Max.
    /// </summary>
    public static readonly Bounds Empty = new(new Vector3(float.MaxValue), new Vector3(float.MinValue));

    public Vector3 Centre => (Min + Max) / 2f;

    /// <summary>
    /// Overflows to minus infinity for Empty, hence the test in Radius.
    /// </summary>
    public Vector3 Size => Max - Min;

    public bool IsEmpty => Min.X > Max.X;

    /// <summary>Radius of the bounding sphere.</summary>
    public float Radius => IsEmpty ? 0f : Size.Length() / 2f;

    public static Bounds Around(IEnumerable<Vector3> points, float margin = 0f)
    {
        Bounds bounds = Empty;
        foreach (Vector3 point in points)
        {
            bounds = bounds.With(point);
        }

        return new Bounds(bounds.Min - new Vector3(margin), bounds.Max + new Vector3(margin));
    }

    public Bounds With(Vector3 point) => new(Vector3.Min(Min, point), Vector3.Max(Max, point));

    public Bounds With(Bounds other) => new(Vector3.Min(Min, other.Min), Vector3.Max(Max, other.Max));

    public bool Contains(Vector3 p) =>
        p.X >= Min.X && p.Y >= Min.Y && p.Z >= Min.Z && p.X <= Max.X && p.Y <= Max.Y && p.Z <= Max.Z;
}
