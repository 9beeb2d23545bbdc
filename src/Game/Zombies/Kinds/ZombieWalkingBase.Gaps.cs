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

    /// <summary>Metres behind the first row in which one waits, and those to the place that one goes to for it.</summary>
    private const float Behind = 1.5f,
        SecondRow = 1f;

    /// <summary>
    /// Metres by which the way to a place may lead further from the player, and by which it may have grown on the way. Whoever goes further
    /// seems to have lost interest.
    /// </summary>
    private const float Detour = 1f;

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

    /// <summary>Somebody was quicker: it looks for another place at once, instead of walking round the whole row, or a wall, to the old one.</summary>
    protected void LeaveTakenPlace()
    {
        if (
            Clock.Time >= nextLook
            && navAgent.Exists()
            && navAgent is { PathPending: false }
            && SeesFirstRow
            && (navAgent.Path == PathState.Partial || (IsOnDetour(navAgent) && IsSomebodyStriking(straightAhead: true)))
        )
        {
            nextLook = Clock.Time + LookInterval;
            ChooseDestination();
        }
    }

    private static bool IsOnDetour(NavAgent agent) =>
        agent.RemainingDistance > Vector3.Distance(agent.Object.Position, agent.Destination) + Detour;

    /// <summary>A free place from which it can strike, or one behind those who do. It does not step back for that.</summary>
    private Vector3 PlaceInCrowd(PlayerController player, float nearness) =>
        NearestGap(player) is { } gap
            ? Around(OriginalDestination(), nearness, gap)
            : Around(OriginalDestination(), MathF.Min(DistanceToPlayer, Reach + SecondRow), BearingFrom(player));

    /// <summary>Of the place with the shortest way, of those that nobody holds or is about to take; null while there is none.</summary>
    private float? NearestGap(PlayerController player)
    {
        float own = BearingFrom(player),
            range = player.maximumX - player.minimumX,
            farthest = range >= 360f ? 180f : range,
            shortest = float.PositiveInfinity;
        bool maySeekDetour = !IsSomebodyStriking(straightAhead: true);
        float? best = null;
        for (float off = 0f; off <= farthest; off += GapStep)
        {
            foreach (float bearing in (ReadOnlySpan<float>)[own + off, own - off])
            {
                if (
                    (range >= 360f || (bearing >= player.minimumX && bearing <= player.maximumX))
                    && IsGap(bearing, shortest)
                    && (maySeekDetour || !LeadsAway(wayToGap))
                    && LengthOf(wayToGap) is var length
                    && length < shortest
                )
                {
                    shortest = length;
                    best = bearing;
                }
            }
        }

        return best;
    }

    private static float LengthOf(List<Vector3> way)
    {
        float length = 0f;
        for (int i = 1; i < way.Count; i++)
        {
            length += Vector3.Distance(way[i - 1], way[i]);
        }

        return length;
    }

    private bool LeadsAway(List<Vector3> way)
    {
        float most = DistanceToPlayer + Detour;
        for (int i = 0; i < way.Count; i++)
        {
            if (Vector3.DistanceSquared(way[i], OriginalDestination()) > most * most)
            {
                return true;
            }
        }

        return false;
    }

    /// <summary>Where it stands, as the player sees it and within the limits of his look.</summary>
    private float BearingFrom(PlayerController player)
    {
        Vector3 away = Object.Position - OriginalDestination();
        float middle = (player.minimumX + player.maximumX) / 2f,
            bearing = middle + Angles.Difference(middle, float.RadiansToDegrees(MathF.Atan2(away.X, away.Z)));
        return Math.Clamp(bearing, player.minimumX, player.maximumX);
    }

    /// <param name="straightAhead">Only others are in the way to him, and no wall that it has to go round.</param>
    private bool IsSomebodyStriking(bool straightAhead = false)
    {
        foreach (ZombieBase other in VSystem.instance.zombilePool.zombiesSpawned)
        {
            if (
                other != this
                && other is ZombieWalkingBase { isDeadAlready: false, IsPlayerReached: true }
                && (!straightAhead || Navigation.IsStraight(Object.Position, other.Object.Position))
            )
            {
                return true;
            }
        }

        return false;
    }

    /// <param name="within">Metres: others are of no interest.</param>
    private bool IsGap(float bearing, float within)
    {
        Vector3 place =
            OriginalDestination() + Vector3.Transform(Vector3.UnitZ * (Reach - GapReach), Angles.ToRotation(0f, bearing));
        float own = Vector3.DistanceSquared(Object.Position, place);
        if (
            own >= within * within
            || !Navigation.Nearest(place, RandomPointRadius, out Vector3 near, NavAreas.Floor)
            || ((near - place) with { Y = 0f }).Length() > GapReach
        )
        {
            return false;
        }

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
