using System.Numerics;
using Jitter2.Dynamics;

namespace SableFen.Engine;

/// <summary>
/// A form in the scene that rays, triggers and bodies meet. It follows its object and its object's scale,
/// and everything about it may change at any time. Switched off with <see cref="Component.On"/>.
/// </summary>
public abstract class Collider : Component
{
    internal ColliderState Tracking;
    internal int Slot = -1;

    /// <summary>Its counterpart in the solver, unless a free body carries it.</summary>
    internal RigidBody? Twin;

    /// <summary>The free body that has taken it up.</summary>
    internal Body? Carrier;

    private RoundedBox form;
    private Vector3 centre;
    private bool isTrigger;

    /// <summary>Order of becoming part of the scene: decides between equals.</summary>
    internal int Number { get; private set; }

    /// <summary>In its object's own space.</summary>
    public Vector3 Centre
    {
        get => centre;
        set
        {
            centre = value;
            FormChanged();
        }
    }

    /// <summary>Lets everything through and only tells who is inside.</summary>
    public bool IsTrigger
    {
        get => isTrigger;
        set
        {
            if (isTrigger != value)
            {
                isTrigger = value;
                FormChanged();
            }
        }
    }

    /// <summary>The body that carries it, here or above.</summary>
    public Body? Body
    {
        get
        {
            for (SceneObject? place = Object; place != null; place = place.Parent)
            {
                if (place.Get<Body>() is { IsWorking: true } body)
                {
                    return body;
                }
            }

            return null;
        }
    }

    /// <summary>The middle of the form in the world.</summary>
    public Vector3 WorldCentre => Form.Centre;

    internal ref readonly RoundedBox Form
    {
        get
        {
            if (Slot < 0 || (Tracking & ColliderState.Moved) != 0)
            {
                form = MakeForm();
            }

            return ref form;
        }
    }

    /// <summary>Casts against this collider alone, whether it is switched on or not.</summary>
    public bool RayCast(Vector3 origin, Vector3 direction, out RayHit hit, float distance = float.PositiveInfinity) =>
        SphereCast(origin, 0f, direction, out hit, distance);

    public bool SphereCast(Vector3 origin, float radius, Vector3 direction, out RayHit hit, float distance = float.PositiveInfinity)
    {
        hit = default;
        float length = direction.Length();
        if (length < 1e-9f || !Form.Cast(origin, direction / length, radius, distance, out Vector3 point, out Vector3 normal, out float at))
        {
            return false;
        }

        hit = new RayHit(this, point, normal, at);
        return true;
    }

    /// <summary>The nearest point on it, or the point itself when it lies inside.</summary>
    public Vector3 NearestPoint(Vector3 point) => Form.Nearest(point);

    public bool Touches(Collider other) => Form.Touches(other.Form);

    protected internal override void Enabled()
    {
        Number = Physics.State.Add(this);
        Object.Watch(this);
        Physics.State.Solids.Changed(this);
    }

    protected internal override void Disabled()
    {
        Object.Unwatch(this);
        Physics.State.Solids.Changed(this);
        Physics.State.Remove(this);
    }

    /// <summary>Its object moved, turned, grew or changed its layer.</summary>
    internal void ObjectChanged()
    {
        if ((Tracking & ColliderState.Moved) == 0)
        {
            Tracking |= ColliderState.Moved;
            Physics.State.Moved.Add(this);
        }

        if ((Tracking & ColliderState.TwinStale) == 0)
        {
            Physics.State.Solids.Moved(this);
        }
    }

    /// <summary>The form in the world, from the object's pose and scale.</summary>
    private protected abstract RoundedBox MakeForm();

    /// <summary>Size, centre or kind changed.</summary>
    private protected void FormChanged()
    {
        if (IsWorking)
        {
            ObjectChanged();
            Physics.State.Solids.Changed(this);
        }
    }

    internal void Settle()
    {
        Tracking &= ~ColliderState.Moved;
        form = MakeForm();
    }
}

[Flags]
internal enum ColliderState : byte
{
    None = 0,

    /// <summary>Its place in the table of bounds is old.</summary>
    Moved = 1,

    /// <summary>Its counterpart among the solid bodies is old.</summary>
    TwinStale = 2,
}
