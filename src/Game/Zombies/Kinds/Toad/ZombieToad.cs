using System.Numerics;
using SableFen.Art.Creatures;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Fx;
using SableFen.Game.Zombies.Animation;

namespace SableFen.Game.Zombies.Kinds;

/// <summary>
/// The fen toad. It comes in high hops and never flinches, so it has to be led, or caught as it lands. It bursts at the player's
/// feet; only a barrier makes it strike.
/// </summary>
public sealed class ZombieToad : ZombieBurster
{
    private const float AgentAcceleration = 1010f;

    /// <summary>Metres a second at which it comes down when a hop is cut short.</summary>
    private const float Sinking = 5f;

    /// <summary>Its height over the seconds of one hop, from 0 to 1 and back.</summary>
    public Engine.Curve curve = new();

    /// <summary>Seconds since this hop began.</summary>
    public float timeJump;

    /// <summary>Metres at the top of a hop; drawn anew whenever it sets off.</summary>
    public float height;

    /// <summary>Metres above the ground.</summary>
    private float lift;

    public override ZombieModel ZOMBIE_TYPE => ZombieModel.Toad;

    protected override string BurstSound => ToadSounds.Burst;

    public override void CacheStateManager() => SetStateManager<ZombieToadStateManager>();

    public override void Move()
    {
        base.Move();
        timeJump = 0f;
        height = Rng.Range(0.5f, 1.5f);
    }

    /// <summary>It is at full speed with its first hop.</summary>
    public override bool SetNavigationMaxSpeed(float maxSpeed)
    {
        bool isChanged = base.SetNavigationMaxSpeed(maxSpeed);
        if (navAgent.Exists())
        {
            navAgent.Acceleration = AgentAcceleration;
        }

        return isChanged;
    }

    /// <summary>It does not finish its blow.</summary>
    public override void ObstacleDown()
    {
        if (!isDeadAlready)
        {
            stateManager?.UnLockAll();
            stopbyobstacle = false;
            base.ObstacleDown();
        }
    }

    /// <summary>The blow of a clip that fades out after its barrier fell is meant for nobody else.</summary>
    public override void AttackDone()
    {
        if (curObs.Exists())
        {
            base.AttackDone();
        }
    }

    /// <summary>It has come to the player: the battle counts it, and nobody is paid.</summary>
    public void BoomExplore()
    {
        SoundManager.instance.ZombieAttack(VSystem.instance.player, ZOMBIE_TYPE, this);
        EndItself();
    }

    protected override void BeginLife()
    {
        base.BeginLife();
        timeJump = lift = 0f;
    }

    protected override void StrikePlayer() => BoomExplore();

    protected override void PlayFuse(float seconds) =>
        SoundManager.instance.PlayAt(Object.Position, ToadSounds.Fuse, size: Hearing.Person);

    /// <summary>A barrier at the player's feet saves nobody from its burst.</summary>
    protected override void WhileHeld(float seconds)
    {
        if (IsPlayerReached)
        {
            OnPlayerReached(seconds, useRigidbody: true);
        }
        else
        {
            base.WhileHeld(seconds);
        }
    }

    /// <summary>It never halts by itself.</summary>
    protected override void WhileMoving(float seconds, bool useRigidbody)
    {
        SetNavigationMaxSpeed(isAnimPause ? 0f : moveSpeed);
        if (IsPlayerReached)
        {
            OnPlayerReached(seconds, useRigidbody);
        }
    }

    protected override void Step()
    {
        base.Step();
        if (!IsRunning)
        {
            return;
        }

        float before = lift;
        Object.Position -= Vector3.UnitY * before;
        if (stateManager!.currentState == ZombieState.Move)
        {
            Hop();
        }
        else
        {
            lift = MathF.Max(0f, before - Sinking * Clock.Delta * TimeScale);
        }

        Object.Position += Vector3.UnitY * lift;
    }

    /// <summary>The clip is the hop's clock, so ice and slow motion hold it in the air. It gains ground only while it flies.</summary>
    private void Hop()
    {
        float earlier = timeJump;
        timeJump = animManager!.GetCurrentAnimationState() is { Name: "Hop" } hop ? hop.Time % hop.Length : 0f;
        lift = height * curve.At(timeJump);
        if (timeJump is > ToadClips.TakeOff and < ToadClips.Landing && DistanceToPlayer > Reach * 0.8f)
        {
            UpdateNavigation(false, Clock.Delta, false);
        }
        else if (earlier < ToadClips.Landing && timeJump >= ToadClips.Landing)
        {
            SoundManager.instance.PlayFrom(this, ToadSounds.Hop);
        }
    }
}
