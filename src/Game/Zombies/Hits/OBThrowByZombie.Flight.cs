using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Zombies.Routes;

namespace SableFen.Game.Zombies.Hits;

/// <summary>From the hand to the player: the thing itself goes straight, what is seen of it rises, hangs and falls.</summary>
public sealed partial class OBThrowByZombie
{
    /// <summary>Height of the arc, and how far below the target it lands.</summary>
    public float amountY,
        amouttYDown;

    /// <summary>Units a second.</summary>
    public float speed = 1f;

    /// <summary>Things of this scale fly twice as fast.</summary>
    private const float HugeScale = 5f;

    /// <summary>Thrown from so far above the target, it need not rise first.</summary>
    private const float HighGround = 2.5f;

    /// <summary>Arcs that are tried under a roof, each lower than the last, and stretches of which each consists.</summary>
    private const int Arcs = 5,
        Stretches = 10;

    private Vector3 start,
        target;
    private float flown,
        timeThrow,
        timeUp,
        timeStill,
        archHeight,
        speedTweener = 1f;
    private bool isFlying;

    /// <summary>Lets it fly.</summary>
    public void ZombieThrow(Vector3 fromPoint, Vector3 toPoint)
    {
        ZombieThrow();
        cankill = true;
        Object.SetParent(VSystem.instance?.zombilePool?.Object);
        Object.Position = start = fromPoint;
        target = toPoint;
        PlanFlight(Vector3.Distance(fromPoint, toPoint));
        KeepUnderRoofs();
        isFlying = true;
        flown = 0f;
        MoveOn(0f);
        Wake?.Play();
    }

    /// <summary>The battle's slow motion: a share of the usual speed, also for what flies already.</summary>
    public void SlowMotion(float speed) => speedTweener = speed;

    /// <summary>Up to a metre beside and beyond a target, in half metres along the axes of the Butcher's aim.</summary>
    public static Vector3 RandomPos(Vector3 target) =>
        ButcherPositionManager.instance?.Target is { } aim
            ? target + 0.5f * (aim.Forward * Rng.Range(0, 3) + aim.Right * Rng.Range(-2, 3))
            : target;

    protected override void Step()
    {
        if (!isFlying)
        {
            return;
        }

        MoveOn(Clock.Delta * speedTweener);
        if (flown >= timeThrow)
        {
            isFlying = false;
            HurtPlayer();
            OBDead();
        }
    }

    private void PlanFlight(float distance)
    {
        timeThrow = distance / (Object.LocalScale.X >= HugeScale ? speed * 2f : speed);
        if (type is ObjectThrowType.Stone or ObjectThrowType.Container)
        {
            timeUp = timeStill = timeThrow * 0.25f;
            archHeight = distance * amountY / 50f;
            return;
        }

        timeStill = 0f;
        if (start.Y - target.Y < HighGround)
        {
            Vector3 direction = target - start;
            timeUp = timeThrow * 0.35f;
            archHeight = 0.1f * new Vector2(direction.X, direction.Z).Length() + direction.Y + amountY;
        }
        else
        {
            timeUp = timeThrow * 0.2f;
            archHeight = amountY;
        }
    }

    /// <summary>The highest of the arcs that meet least. What the player stands behind may be in the way of all of them.</summary>
    private void KeepUnderRoofs()
    {
        float full = archHeight,
            best = full;
        int fewest = int.MaxValue;
        for (int i = 0; i < Arcs && fewest > 0; i++)
        {
            archHeight = full * (1f - i / (Arcs - 1f));
            int met = CountWalls();
            (fewest, best) = met < fewest ? (met, archHeight) : (fewest, best);
        }

        archHeight = best;
    }

    private int CountWalls()
    {
        float radius = fast is { colliderNodes: [var middle, ..] } ? middle.radius * Object.LocalScale.X : 0f;
        Vector3 from = start;
        int met = 0;
        for (int i = 1; i <= Stretches; i++)
        {
            float share = (float)i / Stretches;
            Vector3 to = Vector3.Lerp(start, target, share) with { Y = HeightAt(timeThrow * share) },
                way = to - from;
            met += Physics.SphereCast(from, radius, way, out _, way.Length(), GlobalLayersMask.GroundMask) ? 1 : 0;
            from = to;
        }

        return met;
    }

    private void MoveOn(float seconds)
    {
        flown = MathF.Min(flown + seconds, timeThrow);
        float share = timeThrow > 0f ? flown / timeThrow : 1f;
        Object.Position = Vector3.Lerp(start, target, share);
        obThrow.Position = obThrow.Position with { Y = HeightAt(flown) };
        obThrow.LocalAngles = new Vector3(0f, 360f * share, 0f);
    }

    /// <summary>Up in a line, along with the thing itself, and down ever faster.</summary>
    private float HeightAt(float time)
    {
        if (time < timeUp)
        {
            return start.Y + archHeight * time / timeUp;
        }

        // While it hangs it keeps its distance from the straight line, and so sinks or climbs with it.
        float slope = timeThrow > 0f ? (target.Y - start.Y) / timeThrow : 0f;
        float hung = MathF.Min(time - timeUp, timeStill),
            top = start.Y + archHeight + slope * hung;
        float falling = time - timeUp - timeStill,
            timeDown = timeThrow - timeUp - timeStill;
        return falling <= 0f || timeDown <= 0f
            ? top
            : float.Lerp(top, target.Y - amouttYDown, 1f - MathF.Cos(MathF.Min(falling / timeDown, 1f) * MathfEx.HALF_PI));
    }
}
