using System.Numerics;
using Jitter2.Dynamics.Constraints;

namespace SableFen.Engine;

/// <summary>Where limbs fly as it falls. Left to themselves, arms end under the trunk, or hold it up.</summary>
public sealed partial class Ragdoll
{
    /// <summary>Newton metres for each kilogram of the whole: a little more than an arm's weight.</summary>
    private const float FlingStrength = 0.4f;

    /// <summary>Radians a second at most, and for each radian that is left.</summary>
    private const float FastestFling = 9f,
        FlingRate = 12f;

    /// <summary>The upright share of a direction above which a limb would end in the air: that of who falls on his side drops.</summary>
    private const float SteepFling = 0.5f;

    private readonly List<(int Part, Vector3 Way, float Strength, AngularMotor Motor)> flung = [];

    /// <summary>Seconds of its own time for which it has not fallen. In slow motion, too: arms that still fly would push it over the ground.</summary>
    private float lain;

    /// <summary>A limb flies out this way until the figure lies.</summary>
    /// <param name="way">In the bind pose.</param>
    /// <param name="strength">A share of the usual one.</param>
    public void Fling(string bone, Vector3 way, float strength = 1f)
    {
        int part = IsActive ? Array.IndexOf(plan.Bones, plan.Skeleton.Find(bone)) : -1;
        if (part > 0)
        {
            AngularMotor motor = Physics.State.Simulation.World.CreateConstraint<AngularMotor>(
                bodies[plan.Parents[part]],
                bodies[part]
            );
            motor.Initialize(Vector3.UnitX);
            motor.IsEnabled = false;
            flung.Add((part, Vector3.Normalize(way), strength, motor));
        }
    }

    private void FlingLimbs()
    {
        lain = bodies[0].Velocity.Length() < SlowLimb * pace ? lain + pace * Clock.FixedDelta : 0f;
        bool isSlowed = pace < 1f || Clock.Speed < 1f;
        bool isDown = lain > Caught || (isSlowed && bodies[0].Contacts.Count > 0);
        foreach ((int part, Vector3 way, float strength, AngularMotor motor) in flung)
        {
            Vector3 from = WayOf(part),
                to = Vector3.Transform(way, CarrierOf(part)),
                axis = Vector3.Cross(from, to);
            bool pulls = !isDown && to.Y < SteepFling && axis.LengthSquared() > 1e-6f;
            if (motor.IsEnabled != pulls)
            {
                motor.IsEnabled = pulls;
            }

            if (pulls)
            {
                float left = MathF.Atan2(axis.Length(), Vector3.Dot(from, to));
                motor.Initialize(Vector3.Normalize(axis));
                motor.MaximumForce = FlingStrength * strength * mass * pace * pace;
                motor.TargetVelocity = MathF.Min(left * FlingRate, FastestFling) * pace;
            }
        }

        if (isDown)
        {
            flung.Clear();
        }
    }
}
