/*
 * Ties a dynamic body to its rigid body in the solver, which exists only while the body is enabled
 * and not kinematic. MakeReady creates it on demand and rebuilds stale shapes, so code that needs
 * the solver goes through it first. Around a physics step, BeforeStep carries the game's moves
 * into the solver and AfterStep brings the result back to the object; ShowBetweenSteps blends the
 * two poses in slow motion. The object's PoseVersion, kept in poseWritten, tells the game's moves
 * from the body's own.
 */
using System.Numerics;
using Jitter2.Dynamics;

namespace SableFen.Engine;

/// <summary>Its part in the solver.</summary>
public sealed partial class Body
{
    private RigidBody? rigid;
    /// <summary>
    /// From the object's position to the centre of mass, with the object's rotation taken out but
    /// its scale still in.
    /// </summary>
    private Vector3 localCentreOfMass;
    /// <summary>
    /// The PoseVersion at which object and solver last agreed; any other value means that something
    /// else has moved the object.
    /// </summary>
    private int poseWritten;

    /// <summary>Its pose before the last step, in slow motion only.</summary>
    private (Vector3 Place, Quaternion Turn)? before;
    private bool shapesStale;

    /// <summary>None while it is kinematic or switched off.</summary>
    internal RigidBody? Solver => MakeReady() ? rigid : null;

    protected internal override void Enabled()
    {
        if (!isKinematic)
        {
            SetFree(true);
        }
    }

    protected internal override void Disabled() => SetFree(false);

    /// <summary>
    /// Only sets a mark, so several changes in a row cost one rebuild, at the next MakeReady.
    /// </summary>
    internal void ShapesChanged() => shapesStale = true;

    /// <summary>Takes up what the game did to the object since the last step.</summary>
    internal void BeforeStep()
    {
        // The result is not looked at: the caller must pass only bodies that are enabled and not
        // kinematic, as rigid is used unchecked below.
        MakeReady();
        if (poseWritten != Object.PoseVersion)
        {
            poseWritten = Object.PoseVersion;
            rigid!.Position = Centre();
            rigid.Orientation = Object.Rotation.ToSolver();
            Wake();
        }

        rigid!.LimitSpin();
        before = Clock.Speed < 1f ? (rigid!.Position, rigid.Orientation.FromSolver()) : null;
    }

    internal void AfterStep()
    {
        if (rigid == null || (!rigid.IsActive && poseWritten == Object.PoseVersion))
        {
            return;
        }

        PutObject(rigid.Position, rigid.Orientation.FromSolver());
    }

    /// <summary>Unless the game has moved it since.</summary>
    internal void ShowBetweenSteps(float share)
    {
        if (before is var (place, turn) && rigid is { IsActive: true } && poseWritten == Object.PoseVersion)
        {
            // A share of 0 shows the pose before the step, 1 the pose after it. Only the object
            // moves; the solver keeps its own pose.
            PutObject(Vector3.Lerp(place, rigid.Position, share), Quaternion.Slerp(turn, rigid.Orientation.FromSolver(), share));
        }
    }

    private void PutObject(Vector3 centreOfMass, Quaternion rotation)
    {
        // The reverse of Centre: with an offset of (0, 1, 0), no turn and the centre at height 5,
        // the object goes to height 4.
        Object.SetPose(centreOfMass - Vector3.Transform(localCentreOfMass, rotation), rotation);
        // Read after SetPose, or the next BeforeStep would take this write for a move by the game.
        poseWritten = Object.PoseVersion;
    }

    private Vector3 Centre() => Object.Position + Vector3.Transform(localCentreOfMass, Object.Rotation);

    private void SetFree(bool free)
    {
        PhysicsWorld simulation = Physics.State.Simulation;
        foreach (Collider collider in Object.GetAllBelow<Collider>())
        {
            simulation.Moved(collider);
        }

        if (free)
        {
            simulation.Add(this);
            // No rigid body is made here; the next MakeReady does that.
            shapesStale = true;
            return;
        }

        simulation.Remove(this);
        if (rigid != null)
        {
            // MakeReady copies these fields into a new rigid body, so without the reset old speeds
            // would return when the body is freed again.
            velocity = default;
            angularVelocity = default;
            simulation.Wake();
            simulation.World.Remove(rigid);
            rigid = null;
        }
    }

    private bool Wake()
    {
        // Callers rely on the result: after true, rigid is not null.
        if (!MakeReady())
        {
            return false;
        }

        Physics.State.Simulation.Wake();
        rigid!.SetActivationState(true);
        return true;
    }

    /// <summary>False for a body that cannot be pushed: switched off, or kinematic.</summary>
    private bool MakeReady()
    {
        if (isKinematic || !IsActiveAndEnabled)
        {
            return false;
        }

        if (rigid == null)
        {
            rigid = Physics.State.Simulation.World.CreateRigidBody();
            rigid.BeginCollide += Physics.State.Simulation.RecordContact;
            rigid.EnableSpeculativeContacts = true;
            // Speeds set while there was no rigid body have waited in the fields, the spin already
            // in radians.
            rigid.Velocity = velocity;
            rigid.AngularVelocity = angularVelocity;
            // A new rigid body has no shapes, mass, pose or settings yet; RebuildShapes supplies
            // them all.
            shapesStale = true;
        }

        if (shapesStale)
        {
            RebuildShapes();
        }

        return true;
    }

    private void RebuildShapes()
    {
        shapesStale = false;
        Physics.State.Simulation.Wake();
        // Kept and put back at the end, so a change of colliders in flight does not stop the body.
        Vector3 speed = rigid!.Velocity;
        Vector3 spin = rigid.AngularVelocity;
        var colliders = new List<Collider>();
        foreach (Collider collider in Object.GetAllBelow<Collider>())
        {
            // Leaves out colliders further down that belong to another body.
            if (collider is { IsActiveAndEnabled: true, IsTrigger: false } && collider.Body == this)
            {
                collider.AttachedBody = this;
                colliders.Add(collider);
            }
        }

        Quaternion back = Quaternion.Conjugate(Object.Rotation);
        var shapes = new RoundedBox[colliders.Count];
        for (int i = 0; i < shapes.Length; i++)
        {
            RoundedBox shape = colliders[i].Shape;
            shapes[i] = new RoundedBox(
                Vector3.Transform(shape.Centre - Object.Position, back),
                back * shape.Rotation,
                shape.HalfExtents,
                shape.Radius
            );
        }

        // Positions in the solver are those of the centre of mass, so the shapes are shifted to
        // lie around it. If it is at x = 1, shapes at 0 and 2 go to -1 and 1, and Centre adds the
        // offset again.
        localCentreOfMass = Inertia.CentreOfMass(shapes);
        rigid.ClearShapes(MassInertiaUpdateMode.Preserve);
        for (int i = 0; i < shapes.Length; i++)
        {
            shapes[i] = new RoundedBox(
                shapes[i].Centre - localCentreOfMass,
                shapes[i].Rotation,
                shapes[i].HalfExtents,
                shapes[i].Radius
            );
            rigid.AddShape(new SolverShape(shapes[i], colliders[i]), MassInertiaUpdateMode.Preserve);
        }

        // Mass is set once here, for all shapes together; Preserve kept the calls above from
        // working it out each time.
        Inertia.Apply(rigid, shapes, mass);
        rigid.Position = Centre();
        rigid.Orientation = Object.Rotation.ToSolver();
        rigid.Velocity = speed;
        rigid.AngularVelocity = spin;
        poseWritten = Object.PoseVersion;
        ApplySettings();
    }

    private void ApplySettings()
    {
        // Without a rigid body the values stay in their fields, and RebuildShapes ends by applying
        // them.
        if (rigid != null)
        {
            Physics.State.Simulation.Wake();
            rigid.Restitution = bounce;
            rigid.Friction = friction;
            // Turns a rate per second into a share per step, at most 1: a drag of 2 with steps of
            // 0.02 s gives 0.04.
            rigid.Damping = (MathF.Min(drag * Clock.FixedDelta, 1f), MathF.Min(angularDrag * Clock.FixedDelta, 1f));
        }
    }
}
