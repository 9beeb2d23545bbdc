using System.Numerics;
using Jitter2.Collision.Shapes;
using Jitter2.LinearMath;

namespace SableFen.Engine;

/// <summary>A collider's form, or a bone's, as the solver knows it: relative to the body that carries it.</summary>
internal sealed class SolidShape(RoundedBox form, Collider? source, int layer = 0) : RigidBodyShape
{
    private RoundedBox form = form;

    public Collider? Source => source;

    public int Layer => source == null ? layer : source.Object.Layer;

    public RoundedBox Form
    {
        get => form;
        set
        {
            form = value;
            UpdateWorldBoundingBox();
        }
    }

    public RoundedBox InWorld => Placed(RigidBody!.Position, RigidBody.Orientation.FromSolver());

    public override void SupportMap(in JVector direction, out JVector result) => form.SupportMap(direction, out result);

    public override void GetCenter(out JVector point) => point = form.Centre;

    public override void CalculateBoundingBox(in JQuaternion orientation, in JVector position, out JBoundingBox box)
    {
        RoundedBox placed = Placed(position, orientation.FromSolver());
        Vector3 reach = placed.Reach;
        box = new JBoundingBox(placed.Centre - reach, placed.Centre + reach);
    }

    private RoundedBox Placed(Vector3 position, Quaternion turn) =>
        new(position + Vector3.Transform(form.Centre, turn), turn * form.Turn, form.Half, form.Round);
}
