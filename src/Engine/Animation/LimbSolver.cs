using System.Numerics;

namespace SableFen.Engine;

/// <summary>Bends a limb of two bones so that its end reaches a target.</summary>
public static class LimbSolver
{
    /// <summary>A limb is never quite straight: it gives the last share of its length reluctantly, so knees do not snap.</summary>
    public const float FreeReach = 0.985f;

    /// <param name="pole">Where the knee or elbow points.</param>
    /// <returns>The turns of both bones, seen from the root.</returns>
    public static (Quaternion Upper, Quaternion Lower) Solve(
        Vector3 start, Vector3 target, Vector3 pole, float upperLength, float lowerLength)
    {
        Vector3 way = target - start;
        Vector3 straight = Vector3.Normalize(way);
        float distance = Soften(way.Length(), upperLength + lowerLength);
        distance = MathF.Max(distance, MathF.Abs(upperLength - lowerLength) + 0.02f);
        Vector3 side = Vector3.Normalize(pole - straight * Vector3.Dot(pole, straight));

        float cosine = (upperLength * upperLength + distance * distance - lowerLength * lowerLength)
            / (2 * upperLength * distance);
        float sine = MathF.Sqrt(MathF.Max(0, 1 - cosine * cosine));
        Vector3 joint = (straight * cosine + side * sine) * upperLength;
        Vector3 end = straight * distance;

        // Both bones share the hinge that is square to the plane of the limb. So an elbow cannot break sideways.
        Vector3 hinge = Vector3.Cross(straight, -side);
        return (Aim(joint, hinge), Aim(end - joint, hinge));
    }

    private static Quaternion Aim(Vector3 along, Vector3 hinge) => Skeleton.Axes(along, Vector3.Cross(hinge, along));

    private static float Soften(float distance, float length)
    {
        float free = length * FreeReach, rest = length * 0.998f - free;
        return distance <= free ? distance : free + rest * (1 - MathF.Exp((free - distance) / rest));
    }
}
