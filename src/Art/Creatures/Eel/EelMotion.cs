using System.Numerics;
using SableFen.Art.Characters;
using SableFen.Engine;

namespace SableFen.Art.Creatures;

/// <summary>A clip says where the head is. The neck is a cubic Bézier curve from there down into the burrow at the origin.</summary>
public sealed class EelMotion : CreatureMotion
{
    private const int Samples = 64;

    public EelMotion(string name, float seconds, Vector3 place, float lean, bool loops = false)
        : base(name, seconds, loops)
    {
        Place = Add(place.X, place.Y, place.Z);
        Head = Add(lean);
        Mouth = Add(14f);
        Writhe = Add(0.16f);
    }

    /// <summary>Right, up and forward from the burrow, in metres.</summary>
    public Curve Place { get; }

    /// <summary>Lean, turn and tilt. At a lean of -90 it points at the sky.</summary>
    public Curve Head { get; }

    /// <summary>X: degrees open.</summary>
    public Curve Mouth { get; }

    /// <summary>X: metres by which a wave moves the neck sideways.</summary>
    public Curve Writhe { get; }

    protected override SkeletonPose Pose(int frame, float time)
    {
        Quaternion head = FromEuler(Head[frame]);
        var body = new PoseBuilder(EelSkeleton.Shared);
        body.SetRotation(Bip.Root, Quaternion.Identity);
        body.Rotate(Bip.Head, head * FromEuler(-0.35f * Mouth[frame].X), Place[frame]);
        body.Rotate(EelSkeleton.Jaw, head * FromEuler(0.65f * Mouth[frame].X));

        Vector3[] path = Path(Place[frame], Vector3.Transform(Vector3.UnitZ, head), Writhe[frame].X, MathF.Tau * time / Seconds);
        Quaternion rotation = head;
        for (int i = 0; i < EelSkeleton.Vertebrae; i++)
        {
            float distance = EelSkeleton.Spacing * (i + 1);

            // Parallel transport: each vertebra turns no more than the curve makes it.
            Vector3 before = Vector3.Transform(Vector3.UnitZ, rotation),
                forward = Vector3.Normalize(Along(path, distance - 0.2f) - Along(path, distance + 0.2f));
            rotation = Quaternion.Normalize(new Quaternion(Vector3.Cross(before, forward), 1.0001f + Vector3.Dot(before, forward)) * rotation);
            body.Rotate(EelSkeleton.Vertebra(i), rotation, Along(path, distance) + Vector3.UnitZ * distance);
        }

        return body.Pose;
    }

    private static Vector3[] Path(Vector3 head, Vector3 forward, float writhe, float phase)
    {
        Vector3 burrow = new(0, MathF.Min(-0.2f, head.Y - 1.5f), 0);
        float span = Vector3.Distance(head, burrow);
        Vector3 nape = head - forward * (span * 0.5f),
            rise = burrow + Vector3.UnitY * (span * 0.45f);
        var path = new Vector3[Samples + 1];
        for (int i = 0; i <= Samples; i++)
        {
            float t = (float)i / Samples,
                u = 1 - t;
            path[i] = head * (u * u * u) + nape * (3 * u * u * t) + rise * (3 * u * t * t) + burrow * (t * t * t);
            path[i].X += writhe * 16 * u * u * t * t * MathF.Sin(t * 9 - phase);
        }

        return path;
    }

    /// <summary>The point so many metres behind the head. Beyond the burrow the neck goes straight down.</summary>
    private static Vector3 Along(Vector3[] path, float distance)
    {
        for (int i = 1; i < path.Length; i++)
        {
            float step = Vector3.Distance(path[i - 1], path[i]);
            if (distance < step)
            {
                return Vector3.Lerp(path[i - 1], path[i], distance / step);
            }

            distance -= step;
        }

        return path[^1] - Vector3.UnitY * distance;
    }
}
