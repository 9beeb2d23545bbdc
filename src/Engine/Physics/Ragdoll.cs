using System.Numerics;
using Jitter2.Dynamics;

namespace SableFen.Engine;

/// <summary>
/// Lets a figure fall: bodies and joints take its bones over from the clips. Keep it and start it again for the next
/// life; between lives it weighs nothing.
/// </summary>
public sealed partial class Ragdoll(RagdollPlan plan)
{
    public RagdollPlan Plan => plan;

    /// <summary>The figure that it moves; none while it is taken down.</summary>
    public Armature? Armature { get; private set; }

    public bool IsActive => Armature != null;

    /// <summary>It touches what its layer collides with. Otherwise only its joints hold it.</summary>
    public bool IsSolid
    {
        get => isSolid;
        set
        {
            isSolid = value;
            if (IsActive)
            {
                bodies[0].SetActivationState(true);
                Physics.State.Simulation.Wake();
            }
        }
    }

    /// <summary>Its collision layer.</summary>
    public int Layer { get; private set; }

    /// <summary>It is asleep and costs nothing until something pushes it.</summary>
    public bool IsSleeping => IsActive && !bodies[0].IsActive;

    /// <summary>Takes the figure over in the pose it has now, moving as it did.</summary>
    public void Start(Armature armature, int layer, Vector3 velocity = default)
    {
        Stop();
        Armature = armature;
        Layer = layer;
        Build(velocity);
        Physics.State.Simulation.Add(this);
        Physics.State.Simulation.Wake();
    }

    /// <summary>Gives the bones back to the clips and takes the bodies down.</summary>
    public void Stop()
    {
        if (Armature == null)
        {
            return;
        }

        Physics.State.Simulation.Remove(this);
        Physics.State.Simulation.Wake();
        foreach (RigidBody body in bodies)
        {
            Physics.State.Simulation.World.Remove(body);
        }

        if (Armature.Exists())
        {
            foreach (int bone in plan.Bones)
            {
                Armature.FreeBone(bone);
            }
        }

        Armature = null;
    }

    /// <summary>A push that lasts one physics step of its own time, at a point of the world, on the root or a part by its bone.</summary>
    public void AddForce(Vector3 force, Vector3 point, string? bone = null) =>
        Push(bone)?.ApplyImpulse(force * (pace * Clock.FixedDelta), point);

    /// <summary>Pushes the root, or a part by its bone, away from a point; less towards the radius.</summary>
    public void AddExplosion(float force, Vector3 centre, float radius, string? bone = null) =>
        Push(bone)?.ApplyExplosion(force * (pace * Clock.FixedDelta), centre, radius);

    /// <summary>The same acceleration for all parts, for one physics step.</summary>
    public void Accelerate(Vector3 acceleration)
    {
        if (IsActive)
        {
            isCarried = true;
            Physics.State.Simulation.Wake();
            foreach (RigidBody body in bodies)
            {
                // A force acts during the whole step, as gravity does: an impulse before it would lift what should float.
                body.AddForce(acceleration * body.Mass);
            }
        }
    }

    /// <summary>Sets the whole figure turning about its root, in radians a second.</summary>
    public void AddSpin(Vector3 angularVelocity)
    {
        if (IsActive)
        {
            Physics.State.Simulation.Wake();
            angularVelocity *= pace;
            foreach (RigidBody body in bodies)
            {
                Vector3 arm = body.Position - bodies[0].Position;
                body.Velocity = (Vector3)body.Velocity + Vector3.Cross(angularVelocity, arm);
                body.AngularVelocity = (Vector3)body.AngularVelocity + angularVelocity;
            }
        }
    }

    /// <summary>The speed of the root, or of a part by its bone.</summary>
    public Vector3 VelocityOf(string? bone = null) => Find(bone)?.Velocity ?? default;

    private RigidBody? Push(string? bone)
    {
        Physics.State.Simulation.Wake();
        return Find(bone);
    }

    private RigidBody? Find(string? bone)
    {
        if (!IsActive)
        {
            return null;
        }

        for (int i = 0; i < bodies.Length; i++)
        {
            if (bone == null || plan.Parts[i].Bone == bone)
            {
                return bodies[i];
            }
        }

        return null;
    }
}
