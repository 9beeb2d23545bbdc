using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Battle.Player;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Zombies.Routes;

namespace SableFen.Game.Zombies.Kinds;

/// <summary>Where it goes, how the body follows the agent, and which way it looks.</summary>
public abstract partial class ZombieWalkingBase
{
    /// <summary>A body may hurry this much to catch up.</summary>
    private const float CatchUp = 1.5f;

    /// <summary>How near the navmesh must be to a randomly chosen point.</summary>
    private const float RandomPointRadius = 0.5f;

    private const float TurnSmoothing = 10f;

    /// <summary>Metres from a person's middle, less than a place is wide: else it would go for one behind those who strike.</summary>
    private const float OwnSide = 0.15f;

    /// <summary>Each kind sends its agent somewhere.</summary>
    public abstract void ChooseDestination();

    public Vector3 OriginalDestination() => TargetPositionZombie.instance.position;

    /// <summary>A place of its own before the player, as far round as he can turn: nobody shoots what he cannot face.</summary>
    public Vector3 ShuffledDestination()
    {
        PlayerController? player = VSystem.instance.player;
        if (player == null || !player.zombierandominradius)
        {
            return OriginalDestination();
        }

        bool isNear = VSystem.instance.missiontype is MissionType.Endless or MissionType.AR;
        float share = isNear ? VDefine.RATE_OF_RANGE_ZOMBIE_TARGET_ENDLESS : VDefine.RATE_OF_RANGE_ZOMBIE_TARGET_NORMAL;
        float nearness = share * TargetPositionZombie.instance.radius,
            angle = Rng.Range(player.minimumX, player.maximumX);
        return IsNearRow ? PlaceInCrowd(player) : Around(OriginalDestination(), nearness, angle);
    }

    /// <summary>Where its script sends it, or to whomever it is after: beside a person to the nearest free place, rather on its own side.</summary>
    protected Vector3 NextDestination() =>
        IsAfterVictim ? curVictim!.Object.Position + OwnSide * Vector3.Normalize(Object.Position - curVictim.Object.Position)
        : curBehavior == ZombieBehavior.Move ? ShuffledTarget()
        : ShuffledDestination();

    /// <summary>A place of its own around the target of its script.</summary>
    public Vector3 ShuffledTarget() => Around(CurTargetPos, Rng.Range(0f, curTargetPosRadius), Rng.Range(0, 360));

    /// <summary>Moves the body towards the agent, or puts it there.</summary>
    public virtual void UpdateNavigationPosition(bool forceUpdate, float deltaTime, bool useRigidbody)
    {
        if (forceUpdate && explorer.Exists())
        {
            Object.Position = Footing;
        }
        else if (HasMovingAgent)
        {
            Vector3 direction = Footing - Object.Position;
            float left = direction.Length(),
                step = CatchUp * navAgent!.Speed * deltaTime;
            if (left > 0f)
            {
                Object.Position = left <= step ? Footing : Object.Position + direction * (step / left);
            }
        }
    }

    public virtual void UpdateNavigation(bool forceUpdate, float deltaTime, bool useRigidbody)
    {
        UpdateNavigationPosition(forceUpdate, deltaTime, useRigidbody);
        if (explorer.Exists())
        {
            Object.Rotation = explorer.Rotation;
        }
    }

    public virtual void RotateTowardsVictim(float deltatime, bool userigidbody)
    {
        if (curVictim.Exists())
        {
            TurnTo(curVictim.Object.Position - Object.Position, deltatime, unless: 10f);
        }
    }

    public virtual void RotateTowardsPlayer(float deltaTime, bool useRigidbody) =>
        TurnTo(OriginalDestination() - Object.Position, deltaTime, unless: 15f);

    /// <summary>True while it still has to turn to where the way point faces.</summary>
    public bool CheckAndRotateToWayPoint(SceneObject dir, float deltaTime, bool useRigidbody) =>
        TurnTo(dir.Forward, deltaTime, unless: 30f);

    /// <summary>Turns upright: nobody leans back because the player stands higher.</summary>
    protected bool TurnTo(Vector3 direction, float seconds, float unless, float rate = TurnSmoothing)
    {
        direction.Y = 0f;
        Vector3 forward = Object.Forward with { Y = 0f };
        float lengths = MathF.Sqrt(direction.LengthSquared() * forward.LengthSquared());
        if (
            lengths < 1e-15f
            || MathF.Acos(Math.Clamp(Vector3.Dot(direction, forward) / lengths, -1f, 1f)) * (180f / MathF.PI) <= unless
        )
        {
            return false;
        }

        Object.Rotation = Quaternion.Slerp(Object.Rotation, Angles.LookRotation(direction), MathF.Min(seconds * rate, 1f));
        return true;
    }

    private static Vector3 Around(Vector3 middle, float distance, float degrees)
    {
        Vector3 place = middle + Vector3.Transform(Vector3.UnitZ * distance, Angles.ToRotation(0f, degrees));
        return Navigation.Nearest(place, RandomPointRadius, out Vector3 near) ? near : middle;
    }
}
