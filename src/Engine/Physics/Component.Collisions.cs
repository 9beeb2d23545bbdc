namespace SableFen.Engine;

/// <summary>
/// Physics callbacks for the components of the two objects that touch, and of the bodies that carry them.
/// One of the two must have a <see cref="Body"/>.
/// </summary>
public abstract partial class Component
{
    /// <summary>Something came into a trigger here, or this came into another's trigger.</summary>
    protected internal virtual void TriggerEntered(Collider other) { }

    /// <summary>Every physics step while the two overlap.</summary>
    protected internal virtual void TriggerStays(Collider other) { }

    /// <summary>It went out, was switched off, or is gone: ask <c>other.Exists()</c>.</summary>
    protected internal virtual void TriggerLeft(Collider other) { }

    /// <summary>A dynamic body struck something solid.</summary>
    protected internal virtual void CollisionEntered(Collision collision) { }
}
