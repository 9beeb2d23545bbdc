using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Battle.Player;
using SableFen.Game.Battle.Scenery;
using SableFen.Game.Core;
using SableFen.Game.Zombies.Animation;
using SableFen.Game.Zombies.Limbs;
using SableFen.Game.Zombies.Routes;

namespace SableFen.Game.Zombies.Kinds;

/// <summary>The Bell Bat. It flies in along a route, and from its end on keeps within biting distance of the player.</summary>
public sealed class ZombieDesmodus : ZombieBase
{
    /// <summary>Metres from the player's eyes: it bites between the first two, and backs away as far as the third.</summary>
    private const float TooNear = 2.5f,
        Reach = 3f,
        Retreat = 5f;

    private const float HoverSeconds = 3f,
        DeathPush = 6000f;

    /// <summary>Degrees round the player between bats that share a route: they would else end inside one another.</summary>
    private const float Fan = 6f;

    public VRoute? route;

    /// <summary>How far along the route it is, 0 to 1.</summary>
    public float routeFactor;
    public bool targetReached;

    /// <summary>Seconds it hovers before it follows again.</summary>
    public float idleDelayCounter;
    public MOVE_SUBSTATE moveSubstate;

    /// <summary>What moving means once the route is behind it.</summary>
    public enum MOVE_SUBSTATE
    {
        IDLE,
        FOLLOW,
        AVOID,
    }

    public override ZombieModel ZOMBIE_TYPE => ZombieModel.Desmodus;

    protected override bool UpdatesPerFrame => true;

    private static PlayerController? Player => VSystem.instance.player.OrNone();

    private Vector3 ToPlayer => (Player?.Object.Position ?? Object.Position) - Object.Position;

    public override void SetRoute(int index) => route = FlyRouteManager.instance.GetRoute(index);

    public override void CacheStateManager() => SetStateManager<ZombieDesmodusStateManager>();

    public override void CallOnMissPartChange()
    {
        base.CallOnMissPartChange();
        stateManager?.SetMoveSpeed(moveSpeed);
    }

    public void OnPlayerReached()
    {
        targetReached = true;
        if (!stateManager!.IsLock() && IsSafeToChangeState() && Player is { } player)
        {
            Attack(player, ZombieModel.Desmodus);
        }
    }

    /// <summary>For a player who has moved: it lets go of him, whatever it was doing.</summary>
    public void FllowPlayer()
    {
        targetReached = false;
        stateManager?.UnLockAll();
    }

    protected override void BeginLife()
    {
        base.BeginLife();
        targetReached = false;
        routeFactor = idleDelayCounter = 0f;
        moveSubstate = MOVE_SUBSTATE.IDLE;
        myRagdollState = RagdollState.All;
        if (Volume is BoxCollider box)
        {
            // It ends just before the snout: a shot that begins inside the box would not find the bat at biting distance.
            (box.Centre, box.Size) =
                Object.LocalScale.X <= 1f
                    ? (new Vector3(0f, 0.1f, 0f), new Vector3(1f, 0.8f, 1.2f))
                    : (new Vector3(0f, 0.25f, 0f), new Vector3(1f, 0.6f, 1.5f));
        }
    }

    protected override void Enter(AppearanceType appType)
    {
        PlaceOnRoute();
        Move();
        SetMoveSpeedFactor(1f);
        SetCollidersInAR(true);
    }

    protected override void ZombieUpdate(float deltaTime, bool useRigidbody)
    {
        switch (stateManager!.currentState)
        {
            case ZombieState.Idle when targetReached:
                OnPlayerReached();
                break;
            case ZombieState.Idle:
                Move();
                break;
            case ZombieState.Move when !isAnimPause:
                Fly(deltaTime);
                break;
            case ZombieState.Attack:
                KeepDistance();
                break;
            case ZombieState.Dead when stateManager.prevState != ZombieState.Dead:
                stateManager.prevState = ZombieState.Dead;
                Fall();
                break;
        }
    }

    /// <summary>It is light: any shot throws it, and a shotgun from near by with all its force.</summary>
    protected override void PushByShot(Vector3 pointHit, Vector3 dir)
    {
        Vector3 direction = Direction(dir);
        var gun = Player?.gun?.gunConfig;
        if (gun != null && isSpecicalState())
        {
            PushWith(direction * (gun.ragdollForce / 100f), pointHit);
        }
        else if (gun != null && (GunType)gun.gunType == GunType.ShotGun && ToPlayer.Length() <= gun.ragdollDistance)
        {
            PushWith(direction * gun.ragdollForce, pointHit);
        }
        else
        {
            PushWith(direction * DeathPush, pointHit - direction);
        }
    }

    private void Fly(float seconds)
    {
        if (routeFactor < 1f)
        {
            routeFactor = Math.Clamp(routeFactor + seconds * originalSpeed * Haste / route!.GetLength(), 0f, 1f);
            PlaceOnRoute();
            if (routeFactor >= 1f)
            {
                OnPlayerReached();
            }

            return;
        }

        float step = originalSpeed * Haste * 0.5f * seconds;
        switch (moveSubstate)
        {
            case MOVE_SUBSTATE.AVOID:
                Avoid(step);
                break;
            case MOVE_SUBSTATE.FOLLOW when idleDelayCounter > 0f:
                idleDelayCounter -= seconds;
                break;
            case MOVE_SUBSTATE.FOLLOW:
                Follow(step);
                break;
            default:
                OnPlayerReached(); // Ice or slow motion refused it the bite at the route's end.
                break;
        }
    }

    private void Avoid(float step)
    {
        Face(-ToPlayer);
        if (ToPlayer.Length() < Retreat)
        {
            Object.Position -= Direction(ToPlayer with { Y = 0f }) * step;
            return;
        }

        idleDelayCounter = 0f;
        moveSubstate = MOVE_SUBSTATE.FOLLOW;
    }

    private void Follow(float step)
    {
        Face(ToPlayer);
        if (ToPlayer.Length() <= Reach)
        {
            OnPlayerReached();
            return;
        }

        Vector3 level = ToPlayer with { Y = 0f };
        Object.Position += Direction(level) * MathF.Min(step, level.Length());
    }

    private void KeepDistance()
    {
        Face(ToPlayer);
        float distance = ToPlayer.Length();
        if (distance is >= TooNear and <= Reach)
        {
            return;
        }

        targetReached = false;
        moveSubstate = distance > Reach ? MOVE_SUBSTATE.FOLLOW : MOVE_SUBSTATE.AVOID;
        idleDelayCounter = distance > Reach ? HoverSeconds : idleDelayCounter;
        Idle();
    }

    private void Fall()
    {
        if (myRagdollEff == null)
        {
            PushWith(default, Object.Position); // Whatever killed it, it does not stay in the air.
        }

        ApplyRagdoll(RagdollBoneType.Desmodus);
        SetCollidersInAR(false);
        EndBody();
    }

    private void PlaceOnRoute()
    {
        Quaternion aside = Angles.ToRotation(0f, (uuid * 2 % 5 - 2) * Fan * routeFactor * routeFactor);
        Vector3 post = TargetPositionZombie.instance.position;
        Object.SetPose(
            post + Vector3.Transform(route!.GetPositionOnRoute(routeFactor) - post, aside),
            aside * route.GetOrientationOnRoute(routeFactor)
        );
    }

    private void Face(Vector3 direction)
    {
        if (direction.LengthSquared() > 1e-8f)
        {
            Object.Rotation = Angles.LookRotation(direction);
        }
    }

    private void SetCollidersInAR(bool isOn)
    {
        if (VSystem.instance.missiontype == MissionType.AR)
        {
            Object.GetAllBelow<Collider>(hidden: true).ForEach(collider => collider.On = isOn);
        }
    }
}
