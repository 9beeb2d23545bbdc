using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Core;
using SableFen.Game.Zombies.Animation;
using SableFen.Game.Zombies.Routes;

namespace SableFen.Game.Zombies.Kinds;

/// <summary>
/// Whoever walks over the ground. A nav agent moves ahead on the navmesh and the body follows it; when the zombie stands still, the
/// agent becomes an obstacle that others go round.
/// </summary>
public abstract partial class ZombieWalkingBase : ZombieBase
{
    /// <summary>How far from the navmesh a zombie may appear.</summary>
    private const float StartReach = 1f;

    /// <summary>An agent this near to the navmesh stands on it.</summary>
    private const float MeshReach = 0.1f;

    /// <summary>Metres that whoever stands and strikes needs on each side beyond those of one who walks.</summary>
    private const float Elbows = 0.1f;

    private ZombieHieghtController? raised;

    public SceneObject? explorer;
    public NavAgent? navAgent;
    public NavObstacle? navObstacle;

    /// <summary>The agent has been sent on and not been halted since.</summary>
    public bool isNavMoving;

    /// <summary>Where it has to go first.</summary>
    public SceneObject? curWayPoint;

    /// <summary>A barrier holds it.</summary>
    public bool stopbyobstacle;

    /// <summary>The body has caught up with its agent when nearer than this.</summary>
    protected virtual float STOPPING_DISTANCE => 0.01f;

    /// <summary>Degrees a second.</summary>
    protected virtual float ANGULARSPEED => 120f;

    protected abstract float AGENT_HEIGHT { get; }

    protected abstract float AGENT_RADIUS { get; }

    /// <summary>The lower goes first.</summary>
    protected abstract int AGENT_PRIORITY { get; }

    /// <summary>Where the body belongs: at the agent, or above it on raised ground.</summary>
    private Vector3 Footing => explorer!.Position + Vector3.UnitY * raised!.Lift;

    private bool HasAgent => explorer.Exists() && explorer.Active;

    private bool HasMovingAgent => HasAgent && navAgent!.On;

    public void SetWayPoint(SceneObject? t) => curWayPoint = t;

    public SceneObject? GetCurWayPoint() => curWayPoint.OrNone();

    /// <summary>Lends it an agent, which knows where to go and stands still.</summary>
    public virtual void InitNavigation()
    {
        ReturnAgent();
        raised ??= Object.Add<ZombieHieghtController>();
        raised.Drop();
        Vector3 start = Navigation.Nearest(Object.Position, StartReach, out Vector3 near) ? near : Object.Position;
        VSystem system = VSystem.instance;
        explorer = system.explorerPool.Spawn(system.explorerPrefab)!;
        navAgent = explorer.Get<NavAgent>()!;
        navObstacle = explorer.Get<NavObstacle>()!;
        navObstacle.On = false;
        explorer.SetPose(start, Object.Rotation);
        navAgent.Area = NavAreas.Floor;
        navAgent.Radius = AGENT_RADIUS;
        navObstacle.Radius = AGENT_RADIUS + Elbows;
        navAgent.Height = navObstacle.Height = AGENT_HEIGHT;
        navAgent.Priority = AGENT_PRIORITY;
        navAgent.AngularSpeed = ANGULARSPEED;
        navAgent.ResetPath();
        navAgent.Velocity = Vector3.Zero;
        navAgent.On = true;
        ChooseDestination();
        navAgent.IsStopped = true;
        isNavMoving = false;
    }

    /// <summary>True when that changed the agent's speed.</summary>
    public virtual bool SetNavigationMaxSpeed(float maxSpeed)
    {
        if (!navAgent.Exists() || MathF.Abs(navAgent.Speed - maxSpeed) < 0.001f)
        {
            return false;
        }

        navAgent.Speed = maxSpeed;
        navAgent.Acceleration = 2f * maxSpeed;
        if (navAgent.Velocity.LengthSquared() > maxSpeed * maxSpeed)
        {
            navAgent.Velocity = Vector3.Normalize(navAgent.Velocity) * maxSpeed;
        }

        navAgent.Radius = AGENT_RADIUS;
        return true;
    }

    protected override void SetMoveSpeed(float newSpeed)
    {
        base.SetMoveSpeed(newSpeed);
        SetNavigationMaxSpeed(newSpeed);
    }

    public virtual void PauseNavigation()
    {
        if (isNavMoving && HasMovingAgent && IsOnNavMesh())
        {
            navAgent!.IsStopped = true;
            navAgent.Velocity = Vector3.Zero;
            isNavMoving = false;
        }
    }

    public bool IsOnNavMesh() => explorer.Exists() && Navigation.Nearest(explorer.Position, MeshReach, out _);

    public virtual void ResumeNavigation()
    {
        if (isNavMoving || !explorer.Exists())
        {
            return;
        }

        navObstacle!.On = false;
        if (!HasAgent)
        {
            return;
        }

        navAgent!.On |= IsOnNavMesh();
        if (navAgent.On)
        {
            navAgent.IsStopped = false;
            isNavMoving = true;
            ChooseDestination();
        }
    }

    /// <summary>It stands, and is in the way of all others unless it is dead.</summary>
    public void StopNavigation()
    {
        isNavMoving = false;
        if (explorer.Exists())
        {
            navAgent!.On = false;
            navObstacle!.On = !isDeadAlready;
        }
    }

    /// <summary>The agent is ahead of the body.</summary>
    public bool IsMovable() =>
        HasMovingAgent && Vector3.DistanceSquared(Object.Position, Footing) > STOPPING_DISTANCE * STOPPING_DISTANCE;

    public override void DropPart(ZombiePart part, Vector3 dir)
    {
        base.DropPart(part, dir);
        PauseNavigation();
    }

    public override void Dead(ZombiePart part, AnimSkill skill, AnimStrength strength)
    {
        if (!isDeadAlready)
        {
            if (explorer.Exists())
            {
                explorer.Active = false;
            }

            base.Dead(part, skill, strength);
        }
    }

    public override void Despawn(bool force)
    {
        ReturnAgent();
        base.Despawn(force);
    }

    private void ReturnAgent()
    {
        if (explorer.Exists())
        {
            navAgent!.On = navObstacle!.On = false;
            explorer.Active = true;
            VSystem.instance.explorerPool.Despawn(explorer);
            explorer.Position = Gameplay.ZOMBIE_HIDDEN_PLACE;
        }

        explorer = null;
        navAgent = null;
        navObstacle = null;
        isNavMoving = false;
    }
}
