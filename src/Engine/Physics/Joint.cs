using System.Numerics;
using Jitter2;
using Jitter2.Dynamics;
using Jitter2.Dynamics.Constraints;

namespace SableFen.Engine;

/// <summary>
/// A ball joint between this object's body and another one, or a fixed point of the world: a link of a rope or a chain. Either
/// body may be kinematic, and may change that at any time; a kinematic one drags the other along.
/// </summary>
public sealed class Joint : Component
{
    private Body? own;
    private BallSocket? socket;

    /// <summary>Stands in the solver for the end that is not dynamic.</summary>
    private RigidBody? pin;

    private (RigidBody? Own, RigidBody? Other) joined;

    /// <summary>The joint in the connected body's space, or in the world's; taken at the first physics step after connecting.</summary>
    private Vector3? connectedAnchor;

    /// <summary>None holds it where it is in the world.</summary>
    public Body? ConnectedBody
    {
        get;
        set
        {
            field = value;
            connectedAnchor = null;
            Release();
        }
    }

    /// <summary>The joint in this object's space.</summary>
    public Vector3 Anchor { get; set; }

    protected internal override void Enabled()
    {
        own = Object.Get<Body>();
        Physics.State.Simulation.Add(this);
    }

    protected internal override void Disabled()
    {
        Release();
        Physics.State.Simulation.Remove(this);
    }

    internal void BeforeStep(float seconds)
    {
        if (!own.Exists() || ConnectedBody is { IsActiveAndEnabled: false })
        {
            Release();
            return;
        }

        Vector3 here = Object.ToWorldPoint(Anchor);
        connectedAnchor ??= ConnectedBody?.Object.ToLocal(here) ?? here;
        Vector3 there = ConnectedBody?.Object.ToWorldPoint(connectedAnchor.Value) ?? connectedAnchor.Value;
        (RigidBody? Own, RigidBody? Other) ends = (own.Solver, ConnectedBody?.Solver);
        if (ends != joined)
        {
            Release();
            Join(ends, here, there);
        }

        if (pin != null)
        {
            Drag(pin, ends.Own == null ? here : there, seconds);
        }
    }

    private void Join((RigidBody? Own, RigidBody? Other) ends, Vector3 here, Vector3 there)
    {
        joined = ends;
        if (ends is (null, null))
        {
            return;
        }

        World world = Physics.State.Simulation.World;
        if (ends.Own == null || ends.Other == null)
        {
            pin = world.CreateRigidBody();
            pin.MotionType = MotionType.Kinematic;
            pin.Position = ends.Own == null ? here : there;
        }

        socket = world.CreateConstraint<BallSocket>(ends.Own ?? pin!, ends.Other ?? pin!);
        socket.Initialize(here);
        socket.Anchor2 = there;
        Physics.State.Simulation.Wake();
    }

    /// <summary>Moves it by velocity, so that the solver pulls what hangs on it within the same step.</summary>
    private void Drag(RigidBody anchor, Vector3 target, float seconds)
    {
        Vector3 gap = target - (Vector3)anchor.Position;
        bool moves = gap.LengthSquared() > 1e-10f;
        anchor.Velocity = moves ? gap / seconds : Vector3.Zero;
        if (moves)
        {
            anchor.SetActivationState(true);
            (joined.Own ?? joined.Other)!.SetActivationState(true);
            Physics.State.Simulation.Wake();
        }
    }

    private void Release()
    {
        if (socket == null)
        {
            return;
        }

        // A body that leaves the solver takes its constraints along.
        PhysicsWorld simulation = Physics.State.Simulation;
        if (socket.Body1.Constraints.Contains(socket) && socket.Body2.Constraints.Contains(socket))
        {
            simulation.World.Remove(socket);
        }

        if (pin != null)
        {
            simulation.World.Remove(pin);
        }

        simulation.Wake();
        socket = null;
        pin = null;
        joined = default;
    }
}
