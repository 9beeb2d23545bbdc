using System.Numerics;
using Jitter2.Dynamics;

namespace SableFen.Engine;

/// <summary>How it comes to rest: lying, wherever joints and friction would also let it kneel or lean on its hands.</summary>
public sealed partial class Ragdoll
{
    /// <summary>Hands and knees slip away under a trunk that they hold up, and feet from under bent knees.</summary>
    private const float Friction = 0.8f,
        LimbFriction = 0.1f;

    private const float SlowLimb = 0.8f;

    /// <summary>Metres from the middle of a trunk that lies, on either side, to what it lies on; for a man.</summary>
    private const float LyingHeight = 0.2f;

    /// <summary>Metres a second squared that push a trunk over which would stay up.</summary>
    private const float Toppling = 9f;

    /// <summary>Seconds of settling after which it may stay as it is: over a wall, or sitting against one.</summary>
    private const float LongestFall = 3f;

    /// <summary>Seconds without a fall: longer than at the top of a throw.</summary>
    private const float Caught = 0.2f;

    /// <summary>Seconds of damping after which it sleeps: solver and edges may never agree.</summary>
    private const float LongestRest = 1f;

    /// <summary>Seconds for which it has been settling: those in which it tumbles don't count.</summary>
    private float seconds;

    private float stillFor,
        restingFor;

    /// <summary>Slow motion takes its weight off: it neither balances nor falls.</summary>
    private bool isCarried;

    /// <summary>
    /// Limbs would jitter for long: once all are slow, they are damped until they sleep. That would hold a body in the middle of its fall,
    /// so first, one that balances is pushed over.
    /// </summary>
    private void Settle()
    {
        bool isStill = !isCarried && bodies[0].Velocity.LengthSquared() < SlowLimb * SlowLimb,
            isUp = !isCarried && seconds < LongestFall && IsTrunkUp(),
            areLimbsSlow =
                pace == 1f
                && !isCarried
                && Array.TrueForAll(bodies, static body => body.Velocity.LengthSquared() < SlowLimb * SlowLimb);
        isCarried = false;
        seconds += isStill ? Clock.FixedDelta : 0f;
        stillFor = isStill ? stillFor + Clock.FixedDelta : 0f;
        FlingLimbs();
        bool isFalling = Stretch(isDown: stillFor > Caught && seconds < LongestStretch) || isUp;
        if (isFalling)
        {
            // Else the solver takes whoever balances for one that lies.
            bodies[0].SetActivationState(true);
        }

        if (isUp && isStill)
        {
            PushOver();
        }

        bool rests = areLimbsSlow && !isFalling;
        restingFor = rests ? restingFor + Clock.FixedDelta : 0f;
        foreach (RigidBody body in bodies)
        {
            body.Damping = rests ? (0.1f, 0.2f) : (0.002f, 0.02f);
            if (restingFor > LongestRest)
            {
                body.SetActivationState(false);
            }
        }
    }

    private bool IsTrunkUp()
    {
        for (int i = 0; i < bodies.Length; i++)
        {
            if (plan.Parts[i].IsTrunk && !IsGroundBelow(bodies[i].Position))
            {
                return true;
            }
        }

        return false;
    }

    /// <summary>A hand under its own trunk is pressed into the ground, and a ray that starts in there finds none: a ball does.</summary>
    private bool IsGroundBelow(Vector3 place)
    {
        const float Ball = 0.01f;
        int solids = Physics.State.Layers.With(Layer);
        return Physics.SphereCast(place, Ball, -Vector3.UnitY, out _, LyingHeight * size - Ball, solids, triggers: false);
    }

    /// <summary>To the side on which its highest part already hangs over, since nothing bends there.</summary>
    private void PushOver()
    {
        Vector3 push = SideToFallTo() * (Toppling * Clock.FixedDelta);
        for (int i = 0; i < bodies.Length; i++)
        {
            if (plan.Parts[i].IsTrunk)
            {
                bodies[i].Velocity = (Vector3)bodies[i].Velocity + push;
            }
        }
    }

    private Vector3 SideToFallTo()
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

        return Vector3.Normalize(side) * (Vector3.Dot(lean, side) < 0f ? -1f : 1f);
    }
}
