using System.Numerics;
using Jitter2.Dynamics;

namespace SableFen.Engine;

/// <summary>
/// A shape in the scene that rays, triggers and bodies meet. It follows its object and its object's scale,
/// and everything about it may change at any time. Switched off with <see cref="Component.On"/>.
/// </summary>
public abstract class Collider : Component
{
    internal ColliderState Tracking;
    internal int Slot = -1;

    /// <summary>It passes through some others, which the collision matrix remembers until it is destroyed.</summary>
    internal bool IsIgnored { get; set; }

    /// <summary>Its counterpart in the solver, unless a dynamic body carries it.</summary>
    internal RigidBody? StaticBody;

    /// <summary>The dynamic body that has taken it up.</summary>
    internal Body? AttachedBody;

    private RoundedBox shape;
    private Vector3 centre;
    private bool isTrigger;

    /// <summary>Registration order: the tie-breaker.</summary>
    internal int Number { get; private set; }

    /// <summary>In its object's own space.</summary>
    public Vector3 Centre
    {
        get => centre;
        set
        {
            centre = value;
            ShapeChanged();
        }
    }

    /// <summary>Lets everything through and only reports overlaps.</summary>
    public bool IsTrigger
    {
        get => isTrigger;
        set
        {
            if (isTrigger != value)
            {
                isTrigger = value;
                ShapeChanged();
            }
        }
    }

    /// <summary>The body that carries it, here or above.</summary>
    public Body? Body
    {
        get
        {
            for (SceneObject? node = Object; node != null; node = node.Parent)
            {
                if (node.Get<Body>() is { IsActiveAndEnabled: true } body)
                {
                    return body;
                }
            }

            return null;
        }
    }

    internal ref readonly RoundedBox Shape
    {
        get
        {
            if (Slot < 0 || (Tracking & ColliderState.Moved) != 0)
            {
                shape = MakeShape();
            }

            return ref shape;
        }
    }

    /// <summary>Casts against this collider alone, whether it is switched on or not.</summary>
    public bool SphereCast(
        Vector3 origin,
        float radius,
        Vector3 direction,
        out RayHit hit,
        float distance = float.PositiveInfinity
    )
    {
        hit = default;
        float length = direction.Length();
        if (
            length < 1e-9f
            || !Shape.Cast(origin, direction / length, radius, distance, out Vector3 point, out Vector3 normal, out float at)
        )
        {
            return false;
        }

        hit = new RayHit(this, point, normal, at);
        return true;
    }

    /// <summary>The nearest point on it, or the point itself when it lies inside.</summary>
    public Vector3 NearestPoint(Vector3 point) => Shape.Nearest(point);

    protected internal override void Enabled()
    {
        Number = Physics.State.Add(this);
        Object.Watch(this);
        Physics.State.Simulation.Changed(this);
    }

    protected internal override void Disabled()
    {
        Object.Unwatch(this);
        Physics.State.Simulation.Changed(this);
        Physics.State.Remove(this);
    }

    protected internal override void Destroyed()
    {
        if (IsIgnored)
        {
            Physics.State.Layers.Forget(this);
        }
    }

    /// <summary>Its object moved, turned, grew or changed its layer.</summary>
    internal void ObjectChanged()
    {
        if ((Tracking & ColliderState.Moved) == 0)
        {
            Tracking |= ColliderState.Moved;
            Physics.State.Moved.Add(this);
        }

        if ((Tracking & ColliderState.StaticBodyStale) == 0)
        {
            Physics.State.Simulation.Moved(this);
        }
    }

    /// <summary>What of it stops free bodies, seen from the middle of its shape.</summary>
    internal virtual IReadOnlyList<RoundedBox> Solids => [new(default, Quaternion.Identity, Shape.HalfExtents, Shape.Radius)];

    /// <summary>The shape in the world, from the object's pose and scale.</summary>
    private protected abstract RoundedBox MakeShape();

    /// <summary>Size, centre or kind changed.</summary>
    private protected void ShapeChanged()
    {
        if (IsActiveAndEnabled)
        {
            ObjectChanged();
            Physics.State.Simulation.Changed(this);
        }
    }

    internal void Sync()
    {
        Tracking &= ~ColliderState.Moved;
        shape = MakeShape();
    }
}

[Flags]
internal enum ColliderState : byte
{
    None = 0,

    /// <summary>Its entry in the bounds table is stale.</summary>
    Moved = 1,

    /// <summary>Its static body in the solver is stale.</summary>
    StaticBodyStale = 2,
}
