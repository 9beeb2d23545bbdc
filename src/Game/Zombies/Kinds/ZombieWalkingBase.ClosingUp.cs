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
    /// <summary>Seconds for which there has to be room, as those who wait behind the row may fill it first.</summary>
    private const float Patience = 1.5f;

    /// <summary>Seconds after which it strikes from wherever it has come to, and those for which it stays there.</summary>
    private const float LongestStep = 3f,
        Stay = 4f;

    /// <summary>Degrees by which somebody may stand too far round, and those for which nobody moves.</summary>
    private const float Slack = 6f,
        LeastStep = 8f;

    /// <summary>So many in it are enough when there is no room for all.</summary>
    private const int FullPicture = 3;

    /// <summary>Metres from its new place at which it has arrived.</summary>
    private const float StepEnd = 0.15f;

    /// <summary>How much longer than a straight way that to its place may be, and metres more: round a body, yet not round somebody who strikes.</summary>
    private const float Detour = 1.5f,
        RoundBody = 0.5f;

    /// <summary>Where it steps to.</summary>
    private Vector3? newPlace;
    private float stepUntil;

    /// <summary>Game time since which it has had a better place; infinite while it has none.</summary>
    private float betterSince = float.PositiveInfinity;

    /// <summary>It has come to strike, and does not close up first.</summary>
    protected bool IsInPlace => IsQuarryReached && !IsClosingUp();

    private bool IsClosingUp()
    {
        if (newPlace is { } goal)
        {
            if (Clock.Time < stepUntil && ((goal - Object.Position) with { Y = 0f }).Length() > StepEnd)
            {
                return true;
            }

            StayInPlace();
            nextLook = Clock.Time + Stay;
        }
        else if (!isNavMoving && navObstacle.Exists())
        {
            if (Clock.Time >= nextLook)
            {
                nextLook = Clock.Time + LookInterval;
                betterSince =
                    SeesFirstRow && BetterBearing(VSystem.instance.player!) != null
                        ? MathF.Min(betterSince, Clock.Time)
                        : float.PositiveInfinity;
            }

            // It steps instead of a blow: between two of them its legs are locked.
            if (Clock.Time - betterSince >= Patience && IsSafeToChangeState() && stateManager?.IsLock() == false)
            {
                newPlace = FindBetterPlace(VSystem.instance.player!);
                stepUntil = Clock.Time + LongestStep;
            }
        }

        return newPlace != null;
    }

    private void StayInPlace()
    {
        newPlace = null;
        betterSince = float.PositiveInfinity;
    }

    /// <summary>While others still stand too near to its place, one on the way there will do, if the player sees it.</summary>
    private Vector3? FindBetterPlace(PlayerController player)
    {
        if (!SeesFirstRow || BetterBearing(player) is not { } bearing)
        {
            return null;
        }

        float view = player.Object.WorldAngles.Y,
            step = Angles.Difference(bearing, BearingFrom(player));
        bool wasInWay = navObstacle!.On;
        navObstacle.On = false; // It would be in its own way.
        for (float back = 0f; back < MathF.Abs(step) - LeastStep; back += Place / StepsOfPlace)
        {
            float tried = bearing + MathF.CopySign(back, step);
            if (
                (back == 0f || MathF.Abs(Angles.Difference(view, tried)) < InPicture)
                && IsGap(tried, float.PositiveInfinity, out Vector3 place)
                && LengthOf(wayToGap) < Detour * Vector3.Distance(Object.Position, place) + RoundBody
            )
            {
                return place;
            }
        }

        navObstacle.On = wasInWay;
        return null;
    }

    /// <summary>Its place in a row in the middle of the picture; null while the row stands well, or it stands there already.</summary>
    private float? BetterBearing(PlayerController player)
    {
        float view = player.Object.WorldAngles.Y,
            own = Angles.Difference(view, BearingFrom(player)),
            farthest = MathF.Abs(own);
        int count = 1,
            before = 0,
            seen = farthest < InPicture ? 1 : 0;
        foreach (ZombieBase other in VSystem.instance.zombilePool.zombiesSpawned)
        {
            if (other == this || other is not ZombieWalkingBase { isDeadAlready: false } striker)
            {
                continue;
            }

            if (striker.IsPlayerReached)
            {
                float off = Angles.Difference(view, striker.BearingFrom(player));
                farthest = MathF.Max(farthest, MathF.Abs(off));
                count++;
                before += off < own ? 1 : 0;
                seen += MathF.Abs(off) < InPicture ? 1 : 0;
            }
            else if (striker.DistanceToPlayer < striker.Reach + Behind)
            {
                return null; // Whoever waits behind the row fills its gaps.
            }
        }

        float half = (count - 1) * Place / 2f,
            better = before * Place - half;
        bool isFull = half > InPicture && seen >= FullPicture;
        return !isFull && farthest > MathF.Max(InPicture, half) + Slack && MathF.Abs(better - own) > LeastStep
            ? view + better
            : null;
    }
}
