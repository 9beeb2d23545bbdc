using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Zombies.Animation;
using SableFen.Game.Zombies.Routes;

namespace SableFen.Game.Zombies.Kinds;

/// <summary>The frame and the physics step of all who walk. What each state means is up to the kind.</summary>
public abstract partial class ZombieWalkingBase
{
    /// <summary>Metres from whomever it is after within which others may be in the way for long.</summary>
    protected const float Queue = 5f;

    protected const float MOVE_DELAY_PERIOD = 0.5f;
    private const float STOP_DELAY_PERIOD = 0.5f;

    /// <summary>Seconds in the throng, and metres in that time that are no way forward; the slowest walker makes twice as much.</summary>
    private const float ThrongDelay = 1f,
        Tremble = 0.2f;

    /// <summary>Seconds until it may start to walk again.</summary>
    public float moveDelay;

    /// <summary>Below -100 the test whether it should stop is not under way.</summary>
    public float stopDelay = float.MinValue;

    public Vector3 stopMarker;

    /// <summary>The body goes after its agent with every frame: physics steps alone would make it stutter.</summary>
    protected bool isFollowing;

    protected virtual float DistanceToPlayer => Vector3.Distance(Object.Position, TargetPositionZombie.instance.position);

    /// <summary>How far its blow reaches.</summary>
    protected virtual float Reach => TargetPositionZombie.instance.radius;

    protected bool IsPlayerReached => DistanceToPlayer < Reach;

    /// <summary>Its script has sent it for the person who is to be protected: the player is nothing to it.</summary>
    protected bool IsAfterVictim => curBehavior == ZombieBehavior.Attack && curVictim.Exists();

    /// <summary>To whomever it is after.</summary>
    protected float DistanceToQuarry => IsAfterVictim ? DistanceToVictim : DistanceToPlayer;

    protected bool IsQuarryReached => IsAfterVictim ? DistanceToVictim < Victim.BlowReach : IsPlayerReached;

    private float DistanceToVictim => ((curVictim!.Object.Position - Object.Position) with { Y = 0f }).Length();

    /// <summary>It is near enough to throw, and has something to throw.</summary>
    protected virtual bool WantsToThrow => false;

    /// <summary>Seconds that it stands before it goes on, once it has stopped.</summary>
    protected virtual float Rest => MOVE_DELAY_PERIOD;

    /// <summary>Its agent has stood still for a while: nobody gets further here for now.</summary>
    public bool IsStopable(float deltaTime, bool useRigidbody)
    {
        if (!navAgent.Exists() || !navAgent.On)
        {
            stopDelay = -0.1f;
            return false;
        }

        // In the throng before the player an agent sways without getting anywhere, as two who want through one gap push each other back.
        // Elsewhere it squeezes through.
        bool isWatched = stopDelay > 0f,
            isInThrong = DistanceToQuarry < Queue;
        float still = isInThrong ? Tremble : STOPPING_DISTANCE;
        if (Vector3.Distance(isWatched ? stopMarker : Object.Position, Footing) >= still)
        {
            stopDelay = float.MinValue;
            return false;
        }

        if (stopDelay < -100f)
        {
            stopDelay = isInThrong ? ThrongDelay : STOP_DELAY_PERIOD;
            stopMarker = Object.Position;
            return false;
        }

        if (stopDelay > 0f)
        {
            stopDelay -= deltaTime;
            return false;
        }

        stopDelay = float.MinValue;
        return true;
    }

    /// <summary>True once its agent goes ahead. Until then it chooses again every second or so: somebody may have fallen.</summary>
    protected bool FindsWay(float seconds)
    {
        ResumeNavigation();
        if (IsMovable())
        {
            stopDelay = float.MinValue;
            return true;
        }

        if (IsStopable(seconds, false))
        {
            ChooseDestination();
        }

        return false;
    }

    /// <summary>It stands before the player, turns to him and does what it came for.</summary>
    public void OnPlayerReached(float deltaTime, bool useRigidbody) => OnQuarryReached(deltaTime);

    /// <summary>It takes the place where it stands: others go round it, and find places of their own.</summary>
    protected void OnQuarryReached(float deltaTime)
    {
        if (stateManager?.IsLock() == true)
        {
            PauseNavigation(); // Its agent must not walk on alone, under the muzzle of the gun.
            return;
        }

        StopNavigation();
        if (IsSafeToChangeState())
        {
            TurnToQuarry(deltaTime);

            // The agent comes back to the body. The other way round it would leap under the muzzle, where no shot reaches it.
            explorer.OrNone()?.SetPose(Object.Position, Object.Rotation);

            StrikePlayer();
        }
    }

    protected void TurnToQuarry(float seconds)
    {
        if (IsAfterVictim)
        {
            RotateTowardsVictim(seconds, false);
        }
        else
        {
            RotateTowardsPlayer(seconds, false);
        }
    }

    /// <summary>Who waits behind others does not turn his back, whichever way he came. His agent turns too, or he would spin as he goes on.</summary>
    protected void WatchQuarry(float seconds)
    {
        if (curBehavior is ZombieBehavior.None or ZombieBehavior.Attack && DistanceToQuarry < Queue && explorer.Exists())
        {
            TurnToQuarry(seconds);
            explorer.Rotation = Object.Rotation;
        }
    }

    protected virtual void StrikePlayer() => Attack(VSystem.instance.player, ZombieModel.None);

    protected override void Step()
    {
        if (isFollowing && IsRunning)
        {
            Follow();
        }

        base.Step();
    }

    protected override void FixedStep()
    {
        isFollowing = false;
        base.FixedStep();
    }

    protected override void BeginLife()
    {
        base.BeginLife();
        fallsAs = null;
        stopbyobstacle = false;
        stopDelay = float.MinValue;
    }

    /// <summary>In a throng it gets on slower than it would like to; its legs know it too.</summary>
    private void Follow()
    {
        Vector3 before = Object.Position;
        UpdateNavigation(false, Clock.Delta, false);
        if (moveSpeed > 0.05f && Clock.Delta > 0f)
        {
            float speed = (Object.Position - before).Length() / Clock.Delta;
            animManager?.SetGroundShare(speed / moveSpeed);
        }
    }
}
