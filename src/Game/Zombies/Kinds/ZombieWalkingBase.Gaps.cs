using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Battle.Player;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Zombies.Routes;

namespace SableFen.Game.Zombies.Kinds;

/// <summary>
/// Those who have come near strike from a row before the player's post. Whoever finds no place in it waits behind the others.
/// </summary>
public abstract partial class ZombieWalkingBase
{
    /// <summary>Degrees to either side of the post's middle to which the row reaches, in steps that are tried.</summary>
    private const float RowHalf = 27f,
        RowStep = 9f;

    /// <summary>Metres behind the row in which one waits.</summary>
    private const float SecondRow = 1f;

    /// <summary>In seconds.</summary>
    private const float LookInterval = 1f;

    /// <summary>As many times as the straight line a way may be: longer ones lead round the whole row, and who takes one turns his back.</summary>
    private const float Detour = 2.5f;

    /// <summary>
    /// Degrees between which the player's gun hides who stands before him, and the metres that one walks further rather than strike from there.
    /// </summary>
    private const float GunFrom = 9f,
        GunTo = 27f,
        RoundTheGun = 0.6f;

    /// <summary>Metres by which a place may be off the open ground, and from which two are after the same one.</summary>
    private const float GapReach = 0.15f,
        SamePlace = 0.8f;

    private readonly List<Vector3> wayToGap = [];

    /// <summary>Game time before which it does not look for another place.</summary>
    private float nextLook;

    /// <summary>A hound's row is further away: it springs.</summary>
    private bool IsNearRow => DistanceToPlayer < Queue + Reach - TargetPositionZombie.instance.radius;

    /// <summary>It shares the places before the player with others, and is near enough to see which are taken.</summary>
    private bool SeesRow =>
        IsNearRow
        && !IsAfterVictim
        && curBehavior is ZombieBehavior.None or ZombieBehavior.Attack
        && !curWayPoint.Exists()
        && VSystem.instance.player is { zombierandominradius: true };

    /// <summary>It looks for a place as it comes near, and again on its way there: others fill the row meanwhile.</summary>
    protected void KeepToFreePlace()
    {
        if (Clock.Time < nextLook || !navAgent.Exists() || navAgent.PathPending || !SeesRow)
        {
            return;
        }

        nextLook = Clock.Time + LookInterval;
        ChooseDestination();
    }

    /// <summary>A free place in the row, or one behind those who strike. It does not step back for that.</summary>
    private Vector3 PlaceInCrowd(PlayerController player)
    {
        if (FindGap(player) is { } gap)
        {
            return gap;
        }

        Vector3 way = Object.Position - OriginalDestination();
        return Around(
            OriginalDestination(),
            MathF.Min(DistanceToPlayer, Reach + SecondRow),
            float.RadiansToDegrees(MathF.Atan2(way.X, way.Z))
        );
    }

    /// <summary>The free place with the shortest way; null while there is none.</summary>
    private Vector3? FindGap(PlayerController player)
    {
        Vector3? best = null;
        float least = float.PositiveInfinity;
        for (float off = -RowHalf; off <= RowHalf; off += RowStep)
        {
            if (
                IsGap(player.PlayerRotationDefaltY + off, out Vector3 place)
                && LengthOf(wayToGap) is var length
                && length < Detour * Vector3.Distance(Object.Position, place)
                && length + (off is >= GunFrom and <= GunTo ? RoundTheGun : 0f) is var cost
                && cost < least
            )
            {
                (best, least) = (place, cost);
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

    private bool IsGap(float bearing, out Vector3 place)
    {
        place = OriginalDestination() + Vector3.Transform(Vector3.UnitZ * (Reach - GapReach), Angles.ToRotation(0f, bearing));
        if (
            !Navigation.Nearest(place, RandomPointRadius, out Vector3 near, NavAreas.Floor)
            || ((near - place) with { Y = 0f }).Length() > GapReach
            || Vector3.Distance(near, OriginalDestination()) > Reach - 0.05f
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

        place = near;
        return Navigation.FindPath(explorer.OrNone()?.Position ?? Object.Position, near, wayToGap) == PathState.Complete;
    }
}
