/*
 * Pairs a position with a unit normal, compared by value so that equal corners share dictionary
 * entries.
 */
using System.Numerics;

namespace SableFen.Art.HardSurface;

internal readonly record struct FaceVertex(Vector3 Position, Vector3 Normal)
{
    public static FaceVertex Lerp(FaceVertex a, FaceVertex b, float t) =>
        new(Vector3.Lerp(a.Position, b.Position, t), Vector3.Normalize(Vector3.Lerp(a.Normal, b.Normal, t)));
}
