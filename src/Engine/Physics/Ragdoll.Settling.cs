using System.Numerics;
using Jitter2.Dynamics;

namespace SableFen.Engine;

/// <summary>How it comes to rest: lying, wherever joints and friction would also let it kneel or lean on its hands.</summary>
public sealed partial class Ragdoll
{
    private const float SlowLimb = 0.8f;

    private const float Friction = 0.8f,
        SlippingFriction = 0.1f;

    /// <summary>Metres from the middle of a trunk that lies, on either side, to what it lies on; for a man.</summary>
    private const float LyingHeight = 0.2f;

    /// <summary>Metres a second squared that push a trunk over which would stay up.</summary>
    private const float Toppling = 6f;

    /// <summary>Seconds after which it may stay as it is: over a wall, or sitting against one.</summary>
    private const float LongestFall = 3f;

    private float seconds;

    private bool isSlow,
        isSlipping;

    /// <summary>Slow motion takes its weight off: it neither balances nor falls.</summary>
    private bool isCarried;

    /// <summary>
    /// Limbs would jitter for long: once all are slow, they are damped until they sleep. That would hold a body in the middle of its fall,
    /// so first, hands and knees slip away under a trunk that they hold up, and one that balances is pushed over.
    /// </summary>
    private void Settle()
    {
        seconds += isCarried ? 0f : Clock.FixedDelta;
        bool isFalling = !isCarried && seconds < LongestFall && IsTrunkUp();
        isCarried = false;
        bool slow = Array.TrueForAll(bodies, static body => body.Velocity.LengthSquared() < SlowLimb * SlowLimb);
        if (isFalling && slow)
        {
            PushOver();
        }

        if (isFalling != isSlipping)
        {
            isSlipping = isFalling;
            for (int i = 0; i < bodies.Length; i++)
            {
                bodies[i].Friction = isFalling && !plan.Parts[i].IsTrunk ? SlippingFriction : Friction;
            }
        }

        if ((slow && !isFalling) != isSlow)
        {
            isSlow = !isSlow;
            foreach (RigidBody body in bodies)
            {
                body.Damping = isSlow ? (0.1f, 0.2f) : (0.002f, 0.02f);
            }
        }
    }

    private bool IsTrunkUp()
    {
        int solids = Physics.State.Layers.With(Layer);
        for (int i = 0; i < bodies.Length; i++)
        {
            if (
                plan.Parts[i].IsTrunk
                && !Physics.RayCast(bodies[i].Position, -Vector3.UnitY, out _, LyingHeight * size, solids, triggers: false)
            )
            {
                return true;
            }
        }

        return false;
    }

    /// <summary>To the side on which its highest part already hangs over, since nothing bends there.</summary>
    private void PushOver()
    {
        Vector3 low = bodies[0].Position,
            high = low,
            end = low;
        for (int i = 0; i < bodies.Length; i++)
        {
            Vector3 middle = bodies[i].Position;
            low = middle.Y < low.Y ? middle : low;
            high = middle.Y > high.Y ? middle : high;
            end = plan.Parts[i].IsTrunk ? middle : end;
        }

        Vector3 lean = (high - low) with { Y = 0f },
            spine = end - (Vector3)bodies[0].Position,
            side = new(spine.Z, 0f, -spine.X);
        if (side.LengthSquared() < 0.01f)
        {
            side = lean.LengthSquared() > 1e-4f ? lean : Vector3.UnitX; // it sits upright
        }

        side = Vector3.Normalize(side) * (Vector3.Dot(lean, side) < 0f ? -1f : 1f);
        for (int i = 0; i < bodies.Length; i++)
        {
            if (plan.Parts[i].IsTrunk)
            {
                bodies[i].Velocity = (Vector3)bodies[i].Velocity + side * (Toppling * Clock.FixedDelta);
            }
        }
    }
}
