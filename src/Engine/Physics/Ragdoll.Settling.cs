using System.Numerics;
using Jitter2.Dynamics;

namespace SableFen.Engine;

/// <summary>How it comes to rest: lying, wherever joints and friction would also let it kneel or lean on its hands.</summary>
public sealed partial class Ragdoll
{
    private const float SlowLimb = 0.8f;

    /// <summary>Metres from the middle of a trunk that lies, on either side, to what it lies on; for a man.</summary>
    private const float LyingHeight = 0.2f;

    /// <summary>Metres a second squared that push a trunk over which would stay up.</summary>
    private const float Toppling = 6f;

    /// <summary>Seconds of settling after which it may stay as it is: over a wall, or sitting against one.</summary>
    private const float LongestFall = 3f;

    /// <summary>Seconds after which it stays where it hangs.</summary>
    private const float LongestHang = 6f;

    /// <summary>Seconds without a fall: longer than at the top of a throw.</summary>
    private const float Caught = 0.2f;

    /// <summary>Seconds of pushing after which thin things let it through, and how long that takes them each time.</summary>
    private const float Wedged = 1f,
        Squeeze = 0.2f;

    /// <summary>Metres of free air under all of it that it needs for that; for a man.</summary>
    private const float Drop = 0.4f;

    /// <summary>Metres that a limb dangles below the trunk, and above the ground, of a body that something has caught; for a man.</summary>
    private const float Dangling = 0.3f,
        FarFromGround = 0.5f;

    /// <summary>Seconds of trembling in place, by so many metres, after which it sleeps: solver and edges may never agree.</summary>
    private const float LongestTremble = 3f,
        Trembling = 0.02f;

    /// <summary>Seconds for which it has been settling: those in which it tumbles don't count.</summary>
    private float seconds;

    private float stillFor,
        trembling,
        squeezing;

    private Vector3 place;

    private bool isSlow,
        isSlipping,
        isHanging;

    /// <summary>Seconds for which it was pushed in vain; and whither, since a body that is rocked goes nowhere.</summary>
    private float pushed;

    private Vector3 pushSide;

    /// <summary>Slow motion takes its weight off: it neither balances nor falls.</summary>
    private bool isCarried;

    /// <summary>
    /// Limbs would jitter for long: once all are slow, they are damped until they sleep. That would hold a body in the middle of its fall,
    /// so first, hands and knees slip away under a trunk that they hold up, and one that balances is pushed over.
    /// </summary>
    private void Settle()
    {
        bool isStill = !isCarried && bodies[0].Velocity.LengthSquared() < SlowLimb * SlowLimb;
        seconds += isStill ? Clock.FixedDelta : 0f;
        stillFor = isStill ? stillFor + Clock.FixedDelta : 0f;
        FlingLimbs();
        Calm();
        bool hangs = (isHanging || stillFor > Caught) && !isCarried && seconds < LongestHang && IsHanging();
        bool isDown = stillFor > Caught && !hangs && seconds < LongestStretch;
        bool isUp = !isCarried && !isLowered && !hangs && seconds < LongestFall && IsTrunkUp();
        bool isFalling = Stretch(isDown) || isUp || hangs;
        if (isFalling)
        {
            // Else the solver takes whoever balances for one that lies.
            bodies[0].SetActivationState(true);
        }

        bool isFree = !isCarried && !isLowered && !isUp && !hangs && pace == 1f;
        isCarried = isLowered = false;
        bool slow = pace == 1f && Array.TrueForAll(bodies, static body => body.Velocity.LengthSquared() < SlowLimb * SlowLimb);
        squeezing = MathF.Max(0f, squeezing - Clock.FixedDelta);
        if (hangs && isStill)
        {
            if (pushed > Wedged && squeezing <= 0f && IsAirBelow())
            {
                squeezing = Squeeze;
            }

            Push(trunkOnly: false);
        }
        else if (isUp && slow)
        {
            PushOver();
        }

        pushed = isUp || hangs ? pushed : 0f;
        Vector3 trunk = bodies[0].Position;
        bool isInPlace = slow && !isFalling && Vector3.DistanceSquared(trunk, place) < Trembling * Trembling;
        (place, trembling) = isInPlace ? (place, trembling + Clock.FixedDelta) : (trunk, 0f);
        if (trembling > LongestTremble || HasComeToRest(isFree))
        {
            trembling = motionless = 0f;
            Array.ForEach(bodies, static body => body.SetActivationState(false));
        }

        (isSlipping, isHanging) = (isFalling, hangs);
        SetFriction();

        if ((slow && !isFalling) != isSlow)
        {
            isSlow = !isSlow;
            foreach (RigidBody body in bodies)
            {
                body.Damping = isSlow ? (0.1f, 0.2f) : (0.002f, 0.02f);
            }
        }
    }

    /// <summary>An edge, a beam or a cable has caught it: limbs dangle far above the ground.</summary>
    private bool IsHanging()
    {
        Vector3 trunk = bodies[0].Position,
            side = default;
        int dangling = 0;
        foreach (RigidBody body in bodies)
        {
            Vector3 middle = body.Position;
            if (middle.Y < trunk.Y - Dangling * size && !IsGroundBelow(middle, FarFromGround * size))
            {
                dangling++;
                side += (middle - trunk) with { Y = 0f };
            }
        }

        bool hangs = dangling > 1; // One hand or foot over a kerb holds nobody.
        if (hangs && !isHanging)
        {
            pushSide = side.LengthSquared() > 0.01f ? Vector3.Normalize(side) : Vector3.UnitX;
        }

        return hangs;
    }

    private bool IsAirBelow()
    {
        int solids = Physics.State.Layers.With(Layer);
        var below = new List<Collider>();
        return Array.TrueForAll(bodies, body =>
            Physics.OverlapSphere((Vector3)body.Position - Vector3.UnitY * (Drop * size), 0.05f, below, solids, triggers: false)
            == 0
        );
    }

    private bool IsTrunkUp()
    {
        for (int i = 0; i < bodies.Length; i++)
        {
            if (plan.Parts[i].IsTrunk && !IsGroundBelow(bodies[i].Position, LyingHeight * size))
            {
                return true;
            }
        }

        return false;
    }

    /// <summary>A hand under its own trunk is pressed into the ground, and a ray that starts in there finds none: a ball does.</summary>
    private bool IsGroundBelow(Vector3 place, float reach)
    {
        const float Ball = 0.01f;
        int solids = Physics.State.Layers.With(Layer);
        return Physics.SphereCast(place, Ball, -Vector3.UnitY, out _, reach - Ball, solids, triggers: false);
    }

    /// <summary>Off whoever it lies on, else to the side on which its highest part already hangs over, since nothing bends there.</summary>
    private void PushOver()
    {
        pushSide = underneath is { } other ? AwayFrom(other) : SideToFallTo();
        Push(trunkOnly: true);
    }

    private Vector3 AwayFrom(Vector3 other)
    {
        Vector3 away = ((Vector3)bodies[0].Position - other) with { Y = 0f };
        return away.LengthSquared() > 1e-4f ? Vector3.Normalize(away) : Vector3.UnitX;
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

    /// <summary>What doesn't give way is pushed harder and harder.</summary>
    private void Push(bool trunkOnly)
    {
        pushed += Clock.FixedDelta;
        float inVain = trunkOnly ? 0f : MathF.Min(2f, pushed);
        if (inVain > 0f)
        {
            bodies[0].SetActivationState(true);
        }

        for (int i = 0; i < bodies.Length; i++)
        {
            if (!trunkOnly || plan.Parts[i].IsTrunk)
            {
                bodies[i].Velocity = (Vector3)bodies[i].Velocity + pushSide * (Toppling * (1f + 2f * inVain) * Clock.FixedDelta);
            }
        }
    }
}
