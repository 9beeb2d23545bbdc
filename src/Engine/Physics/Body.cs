using System.Numerics;

namespace SableFen.Engine;

/// <summary>
/// Carries the colliders here and below. A kinematic body goes where its object is put; a dynamic one falls, flies and
/// tumbles, and takes its object along. Triggers notice only what has a body on either side.
/// </summary>
public sealed partial class Body : Component
{
    private bool isKinematic;
    private float mass = 1f;
    private float drag;
    private float angularDrag = 0.05f;
    private float bounce;
    private float friction = 0.6f;
    private Vector3 velocity;
    private Vector3 angularVelocity;

    public bool IsKinematic
    {
        get => isKinematic;
        set
        {
            if (isKinematic != value)
            {
                isKinematic = value;
                if (IsActiveAndEnabled)
                {
                    SetFree(!value);
                }
            }
        }
    }

    public float Mass
    {
        get => mass;
        set
        {
            mass = MathF.Max(value, 1e-3f);
            ShapesChanged();
        }
    }

    /// <summary>The share of its speed that it loses in a second.</summary>
    public float Drag
    {
        get => drag;
        set
        {
            drag = value;
            ApplySettings();
        }
    }

    public float AngularDrag
    {
        get => angularDrag;
        set
        {
            angularDrag = value;
            ApplySettings();
        }
    }

    /// <summary>0 lands dead, 1 springs back at full speed.</summary>
    public float Bounce
    {
        get => bounce;
        set
        {
            bounce = value;
            ApplySettings();
        }
    }

    public float Friction
    {
        get => friction;
        set
        {
            friction = value;
            ApplySettings();
        }
    }

    /// <summary>Units a second.</summary>
    public Vector3 Velocity
    {
        get => rigid == null ? velocity : rigid.Velocity;
        set
        {
            velocity = value;
            if (rigid != null)
            {
                Wake();
                rigid.Velocity = value;
            }
        }
    }

    /// <summary>Degrees a second about each axis of the world.</summary>
    public Vector3 AngularVelocity
    {
        get => (rigid == null ? angularVelocity : (Vector3)rigid.AngularVelocity) * (180f / MathF.PI);
        set
        {
            angularVelocity = value * (MathF.PI / 180f);
            if (rigid != null)
            {
                Wake();
                rigid.AngularVelocity = angularVelocity;
            }
        }
    }

    /// <summary>In world space.</summary>
    public Vector3 CentreOfMass
    {
        get
        {
            MakeReady();
            return Centre();
        }
    }

    /// <summary>It is asleep and costs nothing until something touches it.</summary>
    public bool IsSleeping => rigid is { IsActive: false };

    /// <summary>A push that lasts one physics step.</summary>
    public void AddForce(Vector3 force) => AddImpulse(force * Clock.FixedDelta);

    /// <summary>A push at a point of the world: it also turns the body.</summary>
    public void AddForce(Vector3 force, Vector3 point) => AddImpulse(force * Clock.FixedDelta, point);

    /// <summary>Mass times velocity.</summary>
    public void AddImpulse(Vector3 impulse)
    {
        if (Wake())
        {
            rigid!.ApplyImpulse(impulse);
        }
    }

    public void AddImpulse(Vector3 impulse, Vector3 point)
    {
        if (Wake())
        {
            rigid!.ApplyImpulse(impulse, point);
        }
    }
}
