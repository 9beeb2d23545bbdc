/*
 * Gives the solver a rounded box as the shape of a body and remembers whose it is: a collider's,
 * or one part of a ragdoll. The form stays relative to the body, and the support mapping answers
 * in that frame; InWorld and the bounding box place it by the body's pose. SolidWorld's filter
 * reads Layer, Source and MayTouch to decide which pairs may meet.
 */
using System.Numerics;
using Jitter2.Collision.Shapes;
using Jitter2.LinearMath;

namespace SableFen.Engine;

/// <summary>A collider's form, or a bone's, as the solver knows it: relative to the body that carries it.</summary>
internal sealed class SolidShape : RigidBodyShape
{
    private readonly Ragdoll? ragdoll;
    private readonly int part;
    private RoundedBox form;

    public SolidShape(RoundedBox form, Collider source)
    {
        this.form = form;
        Source = source;
    }

    public SolidShape(RoundedBox form, Ragdoll ragdoll, int part)
    {
        this.form = form;
        this.ragdoll = ragdoll;
        this.part = part;
    }

    public Collider? Source { get; }

    /// <summary>
    /// Without a source the shape was built for a ragdoll, so one of the two is there.
    /// </summary>
    public int Layer => Source == null ? ragdoll!.Layer : Source.Object.Layer;

    public RoundedBox Form
    {
        get => form;
        set
        {
            form = value;
            // The solver keeps the world box, which would otherwise still fit the old form.
            UpdateWorldBoundingBox();
        }
    }

    /// <summary>
    /// Needs the shape to be attached to a body already.
    /// </summary>
    public RoundedBox InWorld => Placed(RigidBody!.Position, RigidBody.Orientation.FromSolver());

    /// <summary>Parts of one figure that lie in each other as modelled must not push each other away.</summary>
    public bool MayTouch(SolidShape other) =>
        ragdoll == null || ragdoll != other.ragdoll || ragdoll.Plan.AreApart(part, other.part);

    public override void SupportMap(in JVector direction, out JVector result) => form.SupportMap(direction, out result);

    public override void GetCenter(out JVector point) => point = form.Centre;

    public override void CalculateBoundingBox(in JQuaternion orientation, in JVector position, out JBoundingBox box)
    {
        RoundedBox placed = Placed(position, orientation.FromSolver());
        Vector3 reach = placed.Reach;
        box = new JBoundingBox(placed.Centre - reach, placed.Centre + reach);
    }

    /// <summary>
    /// The offset turns with the body: a centre at (1, 0, 0) on a body turned 90 degrees about Y
    /// lies at (0, 0, -1) from it.
    /// </summary>
    private RoundedBox Placed(Vector3 position, Quaternion turn) =>
        new(position + Vector3.Transform(form.Centre, turn), turn * form.Turn, form.Half, form.Round);
}
