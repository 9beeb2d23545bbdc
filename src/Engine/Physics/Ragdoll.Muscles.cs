using System.Numerics;
using Jitter2.Dynamics.Constraints;

namespace SableFen.Engine;

/// <summary>
/// What unfolds it. Whoever kneels, sits or lies with his knees up is bent at spine, hips or knees, and joints and friction may hold
/// him so: once he has come down, weak motors stretch those joints, and he settles flat. Elbows open, too: a folded arm looks cut off.
/// </summary>
public sealed partial class Ragdoll
{
    /// <summary>Newton metres for each kilogram of the whole: enough for a leg on the ground, too little to rise on.</summary>
    private const float Strength = 0.8f;

    /// <summary>Share by which that grows with each second of settling: a leg may lie under its own trunk, or under somebody else.</summary>
    private const float Straining = 2f;

    /// <summary>Seconds of settling after which it stays bent.</summary>
    private const float LongestStretch = 3.5f;

    /// <summary>Radians a second at most, and for each radian that is left.</summary>
    private const float FastestStretch = 1f,
        StretchRate = 3f;

    /// <summary>The upright share of a direction above which a leg would end in the air: that of who is caught with his head down stays bent.</summary>
    private const float Rising = 0.4f;

    /// <summary>Radians that may be left.</summary>
    private const float NearlyStretched = 0.06f;

    private readonly List<(int Part, AngularMotor Motor)> muscles = [];

    /// <summary>Whether a joint is still bent further than a body that lies would have it.</summary>
    private bool Stretch(bool isDown)
    {
        bool isBent = false;
        foreach ((int part, AngularMotor motor) in muscles)
        {
            (Vector3 way, Vector3 straight) = WaysOf(part);
            Vector3 axis = Vector3.Cross(way, straight);
            float left = MathF.Atan2(axis.Length(), Vector3.Dot(way, straight)) - plan.Parts[part].Slack!.Value * MathF.PI / 180f;
            bool rises = !plan.Parts[part].IsTrunk && !plan.Parts[part].OpensUpwards && straight.Y > Rising;
            bool pulls = isDown && !rises && left > NearlyStretched && axis.LengthSquared() > 1e-6f;
            if (motor.IsEnabled != pulls)
            {
                motor.IsEnabled = pulls;
            }

            if (pulls)
            {
                isBent = true;
                motor.Initialize(Vector3.Normalize(axis));
                motor.MaximumForce = Strength * mass * (1f + Straining * seconds);
                motor.TargetVelocity = MathF.Min(left * StretchRate, FastestStretch);
            }
        }

        return isBent;
    }

    /// <summary>Where a limb points from its joint, and where it would in the bind pose of the part that carries it.</summary>
    private (Vector3 Way, Vector3 Straight) WaysOf(int part)
    {
        Vector3 limb = Vector3.Normalize(centresOfMass[part]);
        return (WayOf(part), Vector3.Transform(limb, CarrierOf(part) * plan.Skeleton.Bones[plan.Bones[part]].Rotation));
    }

    private Vector3 WayOf(int part) =>
        Vector3.Transform(Vector3.Normalize(centresOfMass[part]), bodies[part].Orientation.FromSolver());

    /// <summary>How the part that carries a limb is turned from where it is in the bind pose.</summary>
    private Quaternion CarrierOf(int part)
    {
        int parent = plan.Parents[part];
        return bodies[parent].Orientation.FromSolver() * Quaternion.Conjugate(plan.Skeleton.Bones[plan.Bones[parent]].Rotation);
    }
}
