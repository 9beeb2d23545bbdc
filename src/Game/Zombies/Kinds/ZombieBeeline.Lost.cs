using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Zombies.Routes;

namespace SableFen.Game.Zombies.Kinds;

/// <summary>
/// One that finds no way to the player would stand behind its wall for ever, and its wave with it. After a while it is given up.
/// </summary>
public abstract partial class ZombieBeeline
{
    /// <summary>Seconds without a way until it is told, and until it is over.</summary>
    private const float Told = 4f, GivenUp = 12f;

    private const float LookEvery = 1f;

    /// <summary>A way that ends so far from the player's reach is none.</summary>
    private const float Short = 1f;

    private readonly List<Vector3> way = [];

    /// <summary>Seconds for which it has had no way.</summary>
    private float lostFor;
    private float sinceLook, nearest;
    private bool isTold;

    private void ForgetWay()
    {
        (lostFor, sinceLook, nearest, isTold) = (0f, 0f, float.MaxValue, false);
    }

    private void LookForWay(float seconds)
    {
        sinceLook += seconds;
        if (sinceLook < LookEvery || isDeadAlready)
        {
            return;
        }

        float passed = sinceLook, away = DistanceToPlayer;
        sinceLook = 0f;
        if (away < nearest - Short)
        {
            // It gets nearer: no need to ask.
            (nearest, lostFor) = (away, 0f);
        }
        else if (isARBonus || IsHeld || IsPlayerReached || !IsSafeToChangeState() || HasWay() || IsBehindOthers(away))
        {
            lostFor = 0f;
        }
        else
        {
            lostFor += passed;
            TellAndGiveUp();
        }
    }

    private void TellAndGiveUp()
    {
        if (lostFor > Told && !isTold)
        {
            isTold = true;
            Log.Warning($"{zombieConfig.name} {zombieConfig.zombieId} finds no way from {Object.Position} to the player.");
        }

        if (lostFor > GivenUp)
        {
            Log.Warning($"{zombieConfig.name} {zombieConfig.zombieId} at {Object.Position} is given up: nobody would ever meet it.");
            ForgetWay();
            EndItself();
        }
    }

    private bool HasWay()
    {
        Vector3 target = TargetPositionZombie.instance.position;
        return Navigation.FindPath(Object.Position, target, way) != PathState.None && way.Count > 0
            && Vector3.Distance(way[^1], target) < Reach + Short;
    }

    /// <summary>Somebody nearer to the player may only be standing in its way.</summary>
    private bool IsBehindOthers(float own)
    {
        foreach (ZombieBase other in Core.VSystem.instance.zombilePool.zombiesSpawned)
        {
            if (other != this && other.livingState == ZombieLivingState.ZOMBIE_LIVING && other is not ZombieBeeline { lostFor: > 0f }
                && Vector3.Distance(other.Object.Position, TargetPositionZombie.instance.position) < own)
            {
                return true;
            }
        }

        return false;
    }
}
