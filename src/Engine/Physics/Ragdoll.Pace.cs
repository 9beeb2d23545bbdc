using System.Numerics;
using Jitter2.Dynamics;
using Jitter2.LinearMath;

namespace SableFen.Engine;

/// <summary>Slow motion and standstill of one figure, while time goes on for the others.</summary>
public sealed partial class Ragdoll
{
    private readonly Motion[] held = new Motion[plan.Parts.Count];

    /// <summary>The last that was not 0: velocities are those at this pace.</summary>
    private float pace = 1f;

    private bool isStopped,
        isHeld;

    /// <summary>
    /// How fast time runs for it, from its start on. Its speed and its weight follow, so it flies on the same way. At 0 it stays as
    /// it is, in mid-air too, and keeps its speed for later.
    /// </summary>
    public float Pace
    {
        set
        {
            isStopped = value <= 0f;
            if (isStopped || value == pace || !IsActive)
            {
                return;
            }

            float share = IsSleeping ? 0f : value / pace; // Any speed would wake it.
            foreach (RigidBody body in bodies)
            {
                body.Velocity *= share;
                body.AngularVelocity *= share;
            }

            pace = value;
        }
    }

    /// <summary>The solver knows one time for all: it is given a figure without speed, and what it does to that is undone.</summary>
    private void Hold()
    {
        isHeld = sunk > 0f || (isStopped && bodies[0].IsActive);
        for (int i = 0; i < bodies.Length && isHeld; i++)
        {
            RigidBody body = bodies[i];
            held[i] = new Motion(body.Position, body.Orientation, body.Velocity, body.AngularVelocity);
            body.Velocity = body.AngularVelocity = default;
        }
    }

    private void LetGo()
    {
        if (!bodies[0].IsActive)
        {
            return;
        }

        for (int i = 0; i < bodies.Length; i++)
        {
            (bodies[i].Position, bodies[i].Orientation, bodies[i].Velocity, bodies[i].AngularVelocity) = held[i];
        }

        if (isStopped)
        {
            // Without speed, the solver takes it for one that lies.
            bodies[0].SetActivationState(true);
        }
    }

    /// <summary>Half as fast, the same arc takes a quarter of the weight.</summary>
    private void Lighten()
    {
        if (pace < 1f && !isStopped && bodies[0].IsActive)
        {
            Accelerate(-Physics.Gravity * (1f - pace * pace));
            bodies[0].SetActivationState(true);
        }
    }

    private readonly record struct Motion(JVector Place, JQuaternion Turn, JVector Velocity, JVector Spin);
}
