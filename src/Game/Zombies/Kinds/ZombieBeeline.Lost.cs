using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Zombies.Routes;

namespace SableFen.Game.Zombies.Kinds;

/// <summary>
/// One that finds no path to the player would stand behind its wall for ever, and its wave with it. After a while it is given up.
/// </summary>
public abstract partial class ZombieBeeline
{
    /// <summary>Seconds without a path until it is reported, and until it is over.</summary>
    private const float Told = 4f,
        GivenUp = 12f;

    private const float CheckInterval = 1f;

    /// <summary>A path that ends so far from the player's reach is none.</summary>
    private const float Short = 1f;

    private readonly List<Vector3> path = [];

    /// <summary>Seconds for which it has had no path.</summary>
    private float lostFor;
    private float sinceCheck,
        nearest;
    private bool isReported;

    private void ResetPathCheck()
    {
        lostFor = 0f;
        sinceCheck = 0f;
        nearest = float.MaxValue;
        isReported = false;
    }

    private void CheckPath(float seconds)
    {
        sinceCheck += seconds;
        if (sinceCheck < CheckInterval || isDeadAlready)
        {
            return;
        }

        float passed = sinceCheck,
            away = DistanceToPlayer;
        sinceCheck = 0f;
        if (away < nearest - Short)
        {
            // It gets nearer: no need to ask.
            nearest = away;
            lostFor = 0f;
        }
        else if (
            isARBonus
            || IsHeld
            || IsPlayerReached
            || WantsToThrow
            || !IsSafeToChangeState()
            || HasPath()
            || IsBehindOthers(away)
        )
        {
            lostFor = 0f;
        }
        else
        {
            lostFor += passed;
            ReportAndGiveUp();
        }
    }

    private void ReportAndGiveUp()
    {
        if (lostFor > Told && !isReported)
        {
            isReported = true;
            Log.Warning($"{zombieConfig.name} {zombieConfig.zombieId} finds no way from {Object.Position} to the player.");
        }

        if (lostFor > GivenUp)
        {
            Log.Warning(
                $"{zombieConfig.name} {zombieConfig.zombieId} at {Object.Position} is given up: nobody would ever meet it."
            );
            ResetPathCheck();
            EndItself();
        }
    }

    private bool HasPath()
    {
        Vector3 target = TargetPositionZombie.instance.position;
        return Navigation.FindPath(Object.Position, target, path) != PathState.None
            && path.Count > 0
            && Vector3.Distance(path[^1], target) < Reach + Short;
    }

    /// <summary>Somebody nearer to the player may only be standing in its way.</summary>
    private bool IsBehindOthers(float own)
    {
        foreach (ZombieBase other in Core.VSystem.instance.zombilePool.zombiesSpawned)
        {
            if (
                other != this
                && other.livingState == ZombieLivingState.ZOMBIE_LIVING
                && other is not ZombieBeeline { lostFor: > 0f }
                && Vector3.Distance(other.Object.Position, TargetPositionZombie.instance.position) < own
            )
            {
                return true;
            }
        }

        return false;
    }
}
