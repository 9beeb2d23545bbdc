using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Battle.Player;
using SableFen.Game.Config;
using SableFen.Game.Core;

namespace SableFen.Game.Zombies.Kinds;

/// <summary>How those who have come near share the ground from which the player can be struck.</summary>
public abstract partial class ZombieWalkingBase
{
    /// <summary>Degrees between two bearings that are tried.</summary>
    private const float GapStep = 8f;

    /// <summary>Metres behind the first row in which one waits.</summary>
    private const float Behind = 1.5f;

    /// <summary>In seconds.</summary>
    private const float LookInterval = 1f;

    /// <summary>Metres by which a place may be off the open ground, and from which two are after the same one.</summary>
    private const float GapReach = 0.15f,
        SamePlace = 0.6f;

    private readonly List<Vector3> wayToGap = [];

    /// <summary>Game time before which it does not look for another place.</summary>
    private float nextLook;

    /// <summary>It shares the places before the player with others, and is near enough to see which are taken.</summary>
    private bool SeesFirstRow =>
        !IsAfterVictim
        && curBehavior == ZombieBehavior.None
        && !curWayPoint.Exists()
        && VSystem.instance.player is { zombierandominradius: true }
        && DistanceToPlayer < Queue;

    /// <summary>Right behind those who strike, and no place among them is free: it stands until somebody falls.</summary>
    protected bool IsRowFull =>
        SeesFirstRow && DistanceToPlayer < Reach + Behind && IsSomebodyStriking() && NearestGap(VSystem.instance.player!) == null;

    /// <summary>Somebody was quicker: it looks for another place at once, instead of walking round the whole row to the old one.</summary>
    protected void LeaveTakenPlace()
    {
        if (
            Clock.Time >= nextLook
            && navAgent.Exists()
            && navAgent is { PathPending: false, Path: PathState.Partial }
            && SeesFirstRow
        )
        {
            nextLook = Clock.Time + LookInterval;
            ChooseDestination();
        }
    }

    /// <summary>Of the nearest place that nobody holds or is about to take; null while there is none.</summary>
    private float? NearestGap(PlayerController player)
    {
        float own = BearingFrom(player),
            range = player.maximumX - player.minimumX,
            farthest = range >= 360f ? 180f : range;
        for (float off = 0f; off <= farthest; off += GapStep)
        {
            foreach (float bearing in (ReadOnlySpan<float>)[own + off, own - off])
            {
                if ((range >= 360f || (bearing >= player.minimumX && bearing <= player.maximumX)) && IsGap(bearing))
                {
                    return bearing;
                }
            }
        }

        return null;
    }

    /// <summary>Where it stands, as the player sees it and within the limits of his look.</summary>
    private float BearingFrom(PlayerController player)
    {
        Vector3 away = Object.Position - OriginalDestination();
        float middle = (player.minimumX + player.maximumX) / 2f,
            bearing = middle + Angles.Difference(middle, float.RadiansToDegrees(MathF.Atan2(away.X, away.Z)));
        return Math.Clamp(bearing, player.minimumX, player.maximumX);
    }

    private bool IsSomebodyStriking()
    {
        foreach (ZombieBase other in VSystem.instance.zombilePool.zombiesSpawned)
        {
            if (other != this && other is ZombieWalkingBase { isDeadAlready: false, IsPlayerReached: true })
            {
                return true;
            }
        }

        return false;
    }

    private bool IsGap(float bearing)
    {
        Vector3 place =
            OriginalDestination() + Vector3.Transform(Vector3.UnitZ * (Reach - GapReach), Angles.ToRotation(0f, bearing));
        if (
            !Navigation.Nearest(place, RandomPointRadius, out Vector3 near, NavAreas.Floor)
            || ((near - place) with { Y = 0f }).Length() > GapReach
        )
        {
            return false;
        }

        float own = Vector3.DistanceSquared(Object.Position, place);
        foreach (ZombieBase other in VSystem.instance.zombilePool.zombiesSpawned)
        {
            if (
                other != this
                && other is ZombieWalkingBase { isNavMoving: true, isDeadAlready: false } rival
                && Vector3.DistanceSquared(rival.Object.Position, place) < own
                && Vector3.DistanceSquared(rival.navAgent!.Destination, place) < SamePlace * SamePlace
            )
            {
                return false;
            }
        }

        return Navigation.FindPath(explorer.OrNone()?.Position ?? Object.Position, near, wayToGap) == PathState.Complete;
    }
}
