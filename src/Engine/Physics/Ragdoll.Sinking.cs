using System.Numerics;
using Jitter2.Dynamics;

namespace SableFen.Engine;

/// <summary>The ground takes it away. Whoever lies on it comes down with it, instead of staying arched over nothing.</summary>
public sealed partial class Ragdoll
{
    /// <summary>How deep it is in the ground by now, in metres.</summary>
    private float sunk;

    public void SinkTo(float depth)
    {
        if (!IsActive || depth <= sunk)
        {
            return;
        }

        Physics.State.Simulation.Wake();
        foreach (RigidBody body in bodies)
        {
            body.Position = (Vector3)body.Position - (depth - sunk) * Vector3.UnitY;
        }

        sunk = depth;
    }

    /// <summary>As it sinks away, its limbs let others through: they may lie under an arm, and would be pressed into the ground.</summary>
    internal bool IsSolidAt(int part) => isSolid && (sunk <= 0f || plan.Parts[part].IsTrunk);
}
