using System.Numerics;
using SableFen.Engine;

namespace SableFen.Art.Creatures;

/// <summary>An arm or a leg that is modelled bent, and posed by IK.</summary>
public sealed record TwoBoneLimb(string Upper, string Lower, string End)
{
    /// <summary>Adds its bones. The hinge is normal to the plane of the three joints.</summary>
    public void AddTo(Skeleton skeleton, string parent, Vector3 start, Vector3 middle, Vector3 end)
    {
        Vector3 bend = (start + end) / 2 - middle;
        skeleton.Add(Upper, parent, start, Skeleton.Axes(middle - start, bend));
        skeleton.Add(Lower, Upper, middle, Skeleton.Axes(end - middle, bend));
        skeleton.Add(End, Lower, end, Skeleton.Axes(end - middle, bend));
    }

    /// <summary>Poses the upper and the lower bone; their parent must be posed already.</summary>
    /// <param name="pole">Where the elbow or the knee points.</param>
    public void Reach(PoseBuilder body, Vector3 target, Vector3 pole)
    {
        Skeleton bones = body.Pose.Skeleton;
        body.Rotate(Upper, Quaternion.Identity);
        (Quaternion upper, Quaternion lower) = TwoBoneIk.Solve(body[Upper], target, pole, bones[Lower].Offset.Length(), bones[End].Offset.Length());
        body.SetRotation(Upper, upper);
        body.SetRotation(Lower, lower);
    }
}
