using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Zombies.Animation;
using SableFen.Game.Zombies.Limbs;
using SableFen.Game.Zombies.Routes;

namespace SableFen.Game.Zombies.Kinds;

/// <summary>
/// The apothecary. He walks until he sees the player within his range, and throws flasks from there. A hit in the wind-up makes him
/// drop the flask.
/// </summary>
public sealed partial class ZombieScientist : ZombieBeeline
{
    private const float SightInterval = 0.5f,
        SightRadius = 0.5f,
        AimTolerance = 5f,
        LongestReaction = 0.9f;

    /// <summary>He throws from no further than this.</summary>
    public float distance = 12f;

    /// <summary>Once set it stays: he knows where the player is.</summary>
    public bool isSeePlayer;

    /// <summary>Game time before which he does not look again.</summary>
    private float lastTimeCheckSeePlayer;

    /// <summary>Game time from which he throws. Those who come together see the player together, and would throw as one.</summary>
    private float aimsFrom;

    public override ZombieModel ZOMBIE_TYPE => ZombieModel.Scientist;

    public override float ThrowRange => distance;

    protected override float AGENT_RADIUS => 0.6f;
    protected override float AGENT_HEIGHT => 2f;
    protected override int AGENT_PRIORITY => 25;

    protected override float Rest => 1f;

    /// <summary>He stops at once, and takes aim for a moment.</summary>
    protected override bool WantsToThrow =>
        CanThrow() && (Clock.Time >= aimsFrom || stateManager!.currentState != ZombieState.Idle);

    protected override float DistanceToPlayer =>
        Vector3.Distance((explorer ?? Object).Position, TargetPositionZombie.instance.position);

    public override void CacheStateManager() => SetStateManager<ZombieScientistStateManager>();

    public override bool StartAction(AppearanceType appType, Vector3 pos, float zombieRotate) =>
        base.StartAction(appType == AppearanceType.ClimbUp ? appType : AppearanceType.Normal, pos, zombieRotate);

    public override bool CanThrow() =>
        attackAfterAppear
        || (
            isSeePlayer
            && VSystem.instance.player is { } player
            && Vector3.DistanceSquared(player.Object.Position, Object.Position) <= distance * distance
        );

    /// <summary>One who throws from where he appears may stand off the navmesh, on a roof: his agent stays off, at his feet.</summary>
    public override void InitNavigation()
    {
        base.InitNavigation();
        if (attackAfterAppear)
        {
            navAgent!.On = false;
            explorer!.Position = Object.Position;
        }
    }

    public override void ResumeNavigation()
    {
        if (!attackAfterAppear)
        {
            base.ResumeNavigation();
        }
    }

    public override void ChooseDestination()
    {
        if (navAgent.Exists() && !attackAfterAppear)
        {
            navAgent.Destination = OriginalDestination();
        }
    }

    public override void CallOnMissPartChange()
    {
        ResumeNavigation();
        base.CallOnMissPartChange();
    }

    public override void RotateTowardsPlayer(float deltaTime, bool useRigidbody)
    {
        if (TurnTo(OriginalDestination() - Object.Position, deltaTime, unless: AimTolerance) && explorer.Exists())
        {
            explorer.Rotation = Object.Rotation;
        }
    }

    public void CheckSeePlayer()
    {
        if (Clock.Time >= lastTimeCheckSeePlayer)
        {
            lastTimeCheckSeePlayer = Clock.Time + SightInterval;
            isSeePlayer = !isBehindWall(SightRadius);
            aimsFrom = isSeePlayer ? Clock.Time + Reaction() : 0f;
        }
    }

    /// <summary>No ball of this radius gets from the player's eyes to his head.</summary>
    public bool isBehindWall(float radius)
    {
        if ((Camera.Main?.Object ?? VSystem.instance.player?.Object) is not { } eye)
        {
            return true;
        }

        Vector3 line = headCollider!.Object.Position - eye.Position;
        return Physics.SphereCast(eye.Position, radius, line, out _, line.Length(), GlobalLayersMask.GroundMask);
    }

    /// <summary>Seconds, picked by where he stands: this leaves the battle's random numbers alone.</summary>
    private float Reaction() => MathF.Abs(Object.Position.X * 0.617f + Object.Position.Z * 0.373f) % 1f * LongestReaction;

    protected override void Enter(AppearanceType appType)
    {
        isSeePlayer = false;
        aimsFrom = 0f;
        PackPoisons();
        Appear(appType == AppearanceType.ClimbUp ? AnimAppearType.ClimbUp : AnimAppearType.None);
        InitNavigation();
        SetMoveSpeedFactor(1f);
    }

    /// <summary>He looks for the player also while he stands: held up in a crowd he would else never see him.</summary>
    protected override void ZombieUpdate(float deltaTime, bool useRigidbody)
    {
        if (!isSeePlayer && stateManager!.currentState is ZombieState.Idle or ZombieState.Move && DistanceToPlayer <= distance)
        {
            CheckSeePlayer();
        }

        base.ZombieUpdate(deltaTime, useRigidbody);
    }

    protected override void WhenDead()
    {
        HideAllPoisions();
        FallDown(RagdollBoneType.HumanBone);
        EndBody();
    }
}
