using System.Numerics;
using SableFen.Art.Characters;
using SableFen.Engine;

namespace SableFen.Art.Motion;

/// <summary>Turns a head towards a point, as far as a neck allows. Tilt and stoop stay the body's own.</summary>
public static class LookAt
{
    /// <summary>Degrees that a neck gives; who stands behind is not looked for.</summary>
    private const float Most = 58f,
        Behind = 115f;

    private static readonly Skeleton Human = HumanSkeleton.Shared;
    private static readonly int Head = Human.Index(Bip.Head),
        Neck = Human.Index(Bip.Neck);

    /// <param name="target">Seen from the figure's root.</param>
    /// <param name="share">0 leaves the head to the clip, 1 looks straight at the point.</param>
    public static void Look(SkeletonPose pose, Vector3 target, float share)
    {
        Quaternion rotation = pose.RotationOf(Head);
        Vector3 face = Vector3.Transform(Vector3.UnitZ, rotation * Quaternion.Conjugate(Human.Bones[Head].Rotation));
        Vector3 wanted = Vector3.Normalize(target - pose.PositionOf(Head));
        Vector3 axis = Vector3.Cross(face, wanted);
        float angle = MathF.Acos(Math.Clamp(Vector3.Dot(face, wanted), -1f, 1f)) * (180f / MathF.PI);
        if (angle is < 0.5f or > Behind || axis.LengthSquared() < 1e-6f)
        {
            return;
        }

        // Towards the back the neck gives up little by little, or heads would snap round.
        float reach = MathF.Min(angle, Most) * Math.Clamp((Behind - angle) / 30f, 0f, 1f) * share;
        Quaternion towards = Quaternion.CreateFromAxisAngle(Vector3.Normalize(axis), reach * (MathF.PI / 180f));
        pose.Rotations[Head] = Quaternion.Normalize(Quaternion.Conjugate(pose.RotationOf(Neck)) * towards * rotation);
    }
}
