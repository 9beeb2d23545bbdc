using System.Numerics;
using Jitter2.Dynamics;

namespace SableFen.Engine;

/// <summary>The ground takes it away. Whoever lies on it comes down with it, instead of staying arched over nothing.</summary>
public sealed partial class Ragdoll
{
    /// <summary>Metres by which its bodies are below those that are drawn: none while nobody lies on it.</summary>
    private float sunk;

    /// <summary>It lies on somebody who sinks away.</summary>
    private bool isLowered;

    /// <summary>Its armature shows it. So many metres so far.</summary>
    public void SinkTo(float depth)
    {
        if (!IsActive || depth <= sunk || !LowerOthers())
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
    internal bool IsSolidAt(int part) => IsSolid && (sunk <= 0f || plan.Parts[part].IsTrunk);

    /// <summary>Whether there are any. They come down as they are: nothing pushes them off.</summary>
    private bool LowerOthers()
    {
        bool carries = false;
        foreach (RigidBody body in bodies)
        {
            foreach (Arbiter contact in body.Contacts)
            {
                if (RagdollOf(Other(contact, body)) is { } other && other != this)
                {
                    (other.isLowered, other.seconds) = (true, 0f);
                    carries = true;
                }
            }
        }

        return carries;
    }
}
