using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Battle.Player;
using SableFen.Game.Core;

namespace SableFen.Game.Zombies.Kinds;

/// <summary>
/// Those who strike close up when one of them falls, or has come too far round: the row shifts until it stands in the middle of the
/// player's picture. Nobody steps past another for that.
/// </summary>
public abstract partial class ZombieWalkingBase
{
    /// <summary>Seconds for which there has to be room, as those who wait behind the row may fill it first, and between two looks.</summary>
    private const float Patience = 0.7f,
        GlanceInterval = 0.3f;

    /// <summary>Seconds of its own time after which it strikes from wherever it has come to, and those for which it stays there.</summary>
    private const float LongestStep = 3f,
        Stay = 4f;

    /// <summary>Degrees for which nobody moves.</summary>
    private const float LeastStep = 8f;

    /// <summary>So many fill the picture, and so many of them at least stand beside the gun.</summary>
    private const int FullPicture = 3,
        BesideGun = 2;

    /// <summary>Metres between two who stand side by side.</summary>
    private const float BodyWidth = 0.62f;

    /// <summary>Metres from the player: nobody sets out to pass him nearer than that, and whoever has to come nearer stops.</summary>
    private const float ArmsLength = 1.2f,
        TooNear = 0.95f;

    /// <summary>Metres from its new place at which it has arrived.</summary>
    private const float StepEnd = 0.15f;

    /// <summary>How much longer than a straight way that to its place may be, and metres more: round a body, yet not round somebody who strikes.</summary>
    private const float Detour = 1.5f,
        RoundBody = 0.5f;

    /// <summary>Where it steps to.</summary>
    private Vector3? newPlace;

    /// <summary>The age at which it gives up the way there.</summary>
    private float stepUntil;

    /// <summary>Nobody stood in the way to its place in the row.</summary>
    private bool isStepWhole;

    /// <summary>Game time since which it has had a better place; infinite while it has none.</summary>
    private float betterSince = float.PositiveInfinity;

    /// <summary>It has come to strike, and is not on its way to a better place.</summary>
    protected bool IsInPlace => IsQuarryReached && newPlace == null;

    /// <summary>For each step in which it stands or walks: sets out to a better place, or ends its way there.</summary>
    protected void CloseUp()
    {
        if (newPlace is { } goal)
        {
            bool isWayGood = !navAgent.Exists() || navAgent.PathPending || KeepsAway(navAgent.Corners, TooNear),
                hasArrived = IsQuarryReached && ((goal - Object.Position) with { Y = 0f }).Length() <= StepEnd;
            if (!isWayGood || hasArrived || Age >= stepUntil)
            {
                StayInPlace();
                nextLook = Clock.Time + (IsQuarryReached && isWayGood && isStepWhole ? Stay : GlanceInterval);
            }
        }
        else if (IsQuarryReached && !isNavMoving && navObstacle.Exists() && Clock.Time >= nextLook)
        {
            nextLook = Clock.Time + GlanceInterval;
            SeekBetterPlace(VSystem.instance.player!);
        }
    }

    /// <summary>Whoever throws, or makes for the player himself, has no place in the row.</summary>
    private void SeekBetterPlace(PlayerController player)
    {
        if (!hasChosenPlace || WantsToThrow || !SeesFirstRow || BetterBearing(player) is not { } bearing)
        {
            betterSince = float.PositiveInfinity;
            return;
        }

        betterSince = MathF.Min(betterSince, Clock.Time);
        if (
            Clock.Time - betterSince >= Patience
            && IsSafeToChangeState()
            && stateManager is { } state
            && (state.IsPausing || !state.IsLock())
            && FindPlaceAt(bearing, player) is { } better
        )
        {
            state.EndPause();
            newPlace = better;
            stepUntil = Age + LongestStep;
        }
    }

    private void StayInPlace()
    {
        newPlace = null;
        betterSince = float.PositiveInfinity;
    }

    /// <summary>While others still stand too near to its place, one on the way there will do, if the player sees it.</summary>
    private Vector3? FindPlaceAt(float bearing, PlayerController player)
    {
        float view = player.Object.WorldAngles.Y,
            step = Angles.Difference(bearing, BearingFrom(player));
        bool wasInWay = navObstacle!.On;
        for (float back = 0f; back < MathF.Abs(step) - LeastStep; back += Place / StepsOfPlace)
        {
            float tried = bearing + MathF.CopySign(back, step);
            if ((back > 0f && !IsSeen(Angles.Difference(view, tried))) || IsTaken(PlaceAt(tried)))
            {
                continue;
            }

            navObstacle.On = false; // It would be in its own way.
            if (
                IsGap(tried, float.PositiveInfinity, out Vector3 place)
                && LengthOf(wayToGap) < Detour * Vector3.Distance(Object.Position, place) + RoundBody
                && KeepsAway(wayToGap, ArmsLength)
            )
            {
                isStepWhole = back == 0f;
                return place;
            }

            navObstacle.On = wasInWay;
        }

        return null;
    }

    /// <summary>Whether no corner of this way lies nearer to the player.</summary>
    private bool KeepsAway(IReadOnlyList<Vector3> way, float distance)
    {
        for (int i = 0; i < way.Count; i++)
        {
            if (Vector3.DistanceSquared(way[i], OriginalDestination()) <= distance * distance)
            {
                return false;
            }
        }

        return true;
    }

    /// <summary>Somebody stands there, or is on his way there.</summary>
    private bool IsTaken(Vector3 place)
    {
        foreach (ZombieBase other in VSystem.instance.zombilePool.zombiesSpawned)
        {
            if (
                other != this
                && other is ZombieWalkingBase { isDeadAlready: false } rival
                && (rival.newPlace != null || !rival.isNavMoving)
                && Vector3.DistanceSquared(rival.newPlace ?? rival.Object.Position, place) < BodyWidth * BodyWidth
            )
            {
                return true;
            }
        }

        return false;
    }

    /// <summary>Its place in a row in the middle of the picture; null while the row stands well, or it stands there already.</summary>
    private float? BetterBearing(PlayerController player)
    {
        float view = player.Object.WorldAngles.Y,
            own = Angles.Difference(view, BearingFrom(player)),
            sum = 0f;
        int count = 0,
            before = 0,
            inPicture = 0,
            seen = 0;
        foreach (ZombieBase other in VSystem.instance.zombilePool.zombiesSpawned)
        {
            if (other is not ZombieWalkingBase { isDeadAlready: false } striker)
            {
                continue;
            }

            if (striker == this || striker.newPlace != null || striker.IsPlayerReached)
            {
                float off = Angles.Difference(view, striker.BearingFrom(player));
                sum += off;
                count++;
                before += off < own ? 1 : 0;
                inPicture += MathF.Abs(off) < InPicture ? 1 : 0;
                seen += IsSeen(off) ? 1 : 0;
            }
            else if (striker.isNavMoving && striker.IsNearRow)
            {
                return null; // Whoever comes near fills its gaps.
            }
        }

        // One of them stands right in the middle: an even row is longer on the side where most already are.
        float middle = count % 2 == 0 ? MathF.CopySign(Place / 2f, sum) : 0f,
            better = middle + (before - (count - 1) / 2f) * Place;
        bool standsWell = inPicture >= Math.Min(count, FullPicture) && seen >= Math.Min(count, BesideGun);
        return !standsWell && MathF.Abs(better - own) > LeastStep ? view + better : null;
    }
}
