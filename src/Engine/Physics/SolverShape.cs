using System.Numerics;
using Jitter2.Collision.Shapes;
using Jitter2.LinearMath;

namespace SableFen.Engine;

/// <summary>A collider's shape, or a bone's, as the solver knows it: relative to the body that carries it.</summary>
internal sealed class SolverShape : RigidBodyShape
{
    private readonly int part;
    private RoundedBox shape;

    public SolverShape(RoundedBox shape, Collider source)
    {
        this.shape = shape;
        Source = source;
    }

    public SolverShape(RoundedBox shape, Ragdoll ragdoll, int part)
    {
        this.shape = shape;
        Ragdoll = ragdoll;
        this.part = part;
    }

    public Collider? Source { get; }

    public Ragdoll? Ragdoll { get; }

    public int Layer => Source == null ? Ragdoll!.Layer : Source.Object.Layer;

    public RoundedBox Shape
    {
        get => shape;
        set
        {
            shape = value;
            UpdateWorldBoundingBox();
        }
    }

    public RoundedBox InWorld => shape.On(RigidBody!.Position, RigidBody.Orientation.FromSolver());

    /// <summary>Parts of one figure that lie in each other as modelled must not push each other away.</summary>
    public bool MayTouch(SolverShape other) =>
        Ragdoll?.IsSolidAt(part) != false
        && other.Ragdoll?.IsSolidAt(other.part) != false
        && (Ragdoll == null || Ragdoll != other.Ragdoll || Ragdoll.Plan.AreApart(part, other.part));

    public override void SupportMap(in JVector direction, out JVector result) => shape.SupportMap(direction, out result);

    public override void GetCenter(out JVector point) => point = shape.Centre;

    public override void CalculateBoundingBox(in JQuaternion orientation, in JVector position, out JBoundingBox box)
    {
        RoundedBox placed = shape.On(position, orientation.FromSolver());
        Vector3 reach = placed.BoundsExtents;
        box = new JBoundingBox(placed.Centre - reach, placed.Centre + reach);
    }
}
