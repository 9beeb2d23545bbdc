using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Battle.Player;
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

    /// <summary>Of a way round the player, in degrees and as a share of its reach.</summary>
    private const float WidestArc = 30f,
        Inwards = 10f,
        RingShare = 0.9f;

    private const float TurnSmoothing = 10f;

    /// <summary>How far from the player they take their places.</summary>
    private static float Spread =>
        TargetPositionZombie.instance.radius
        * (
            VSystem.instance.missiontype is MissionType.Endless or MissionType.AR
                ? VDefine.RATE_OF_RANGE_ZOMBIE_TARGET_ENDLESS
                : VDefine.RATE_OF_RANGE_ZOMBIE_TARGET_NORMAL
        );

    /// <summary>A throng pushes some round the player, to where he cannot turn and nobody can be shot.</summary>
    protected bool IsFaced =>
        VSystem.instance.player is not { zombierandominradius: true } player || player.ClampRotate(SideOfPlayer) == SideOfPlayer;

    /// <summary>Where it stands as seen by the player, in degrees from north.</summary>
    private float SideOfPlayer
    {
        get
        {
            Vector3 way = Object.Position - OriginalDestination();
            return (float.RadiansToDegrees(MathF.Atan2(way.X, way.Z)) + 360f) % 360f;
        }
    }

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

        Vector3 middle = OriginalDestination();
        if (DistanceToPlayer >= Reach || IsFaced)
        {
            return Around(middle, Spread, Rng.Range(player.minimumX, player.maximumX));
        }

        // Back along the circle, arc by arc: straight on would lead under the muzzle.
        float outside = MathF.IEEERemainder(player.ClampRotate(SideOfPlayer) - SideOfPlayer, 360f),
            arc = MathF.CopySign(MathF.Min(MathF.Abs(outside) + Inwards, WidestArc), outside);
        Vector3 next = Beside(middle, RingShare * Reach, SideOfPlayer + arc);
        return Navigation.Nearest(next, RandomPointRadius, out Vector3 free) ? free : next;
    }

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

    private static Vector3 Around(Vector3 middle, float distance, float degrees) =>
        Navigation.Nearest(Beside(middle, distance, degrees), RandomPointRadius, out Vector3 near) ? near : middle;

    private static Vector3 Beside(Vector3 middle, float distance, float degrees) =>
        middle + Vector3.Transform(Vector3.UnitZ * distance, Angles.ToRotation(0f, degrees));
}
