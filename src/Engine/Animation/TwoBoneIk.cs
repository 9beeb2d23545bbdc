using System.Numerics;

namespace SableFen.Engine;

/// <summary>Analytic two-bone IK: bends a limb so that its end reaches a target.</summary>
public static class TwoBoneIk
{
    /// <summary>Soft IK: beyond this fraction of its length the limb straightens asymptotically, so knees do not snap.</summary>
    public const float SoftLimit = 0.985f;

    /// <param name="pole">Where the knee or elbow points.</param>
    /// <returns>The rotations of both bones, seen from the root.</returns>
    public static (Quaternion Upper, Quaternion Lower) Solve(
        Vector3 start,
        Vector3 target,
        Vector3 pole,
        float upperLength,
        float lowerLength
    )
    {
        Vector3 toTarget = target - start;
        Vector3 straight = Vector3.Normalize(toTarget);
        float distance = Soften(toTarget.Length(), upperLength + lowerLength);
        distance = MathF.Max(distance, MathF.Abs(upperLength - lowerLength) + 0.02f);
        Vector3 side = Vector3.Normalize(pole - straight * Vector3.Dot(pole, straight));

        float cosine =
            (upperLength * upperLength + distance * distance - lowerLength * lowerLength) / (2 * upperLength * distance);
        float sine = MathF.Sqrt(MathF.Max(0, 1 - cosine * cosine));
        Vector3 joint = (straight * cosine + side * sine) * upperLength;
        Vector3 end = straight * distance;

        // Both bones share the hinge that is normal to the plane of the limb. So an elbow cannot break sideways.
        Vector3 hinge = Vector3.Cross(straight, -side);
        return (Aim(joint, hinge), Aim(end - joint, hinge));
    }

    private static Quaternion Aim(Vector3 along, Vector3 hinge) => Skeleton.Axes(along, Vector3.Cross(hinge, along));

    private static float Soften(float distance, float length)
    {
        float free = length * SoftLimit,
            rest = length * 0.998f - free;
        return distance <= free ? distance : free + rest * (1 - MathF.Exp((free - distance) / rest));
    }
}
