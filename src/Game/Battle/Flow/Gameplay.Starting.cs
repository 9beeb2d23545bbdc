using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Fx;
using SableFen.Game.Ui;
using SableFen.Game.Zombies;
using SableFen.Game.Zombies.Kinds;
using SableFen.Game.Zombies.Routes;

namespace SableFen.Game.Battle.Flow;

/// <summary>How each kind of zombie comes into the place.</summary>
public sealed partial class Gameplay
{
    /// <summary>In metres: shoulders and bottles don't run into each other.</summary>
    private const float ThrowersApart = 0.7f;

    /// <summary>Spawn areas by the numbers that the tables use.</summary>
    public List<int> indexPositions = [];

    public void InitListIndex() => indexPositions = [.. Enumerable.Range(0, zombieSpawnPoints.Length)];

    /// <summary>Where and how somebody comes out of an area. False when the place has no areas at all.</summary>
    public bool getPositionComing(int index, bool isBonus, SceneObject? plane, bool randomPos, out SpawnPoint arrival)
    {
        arrival = default;
        if (AreaOf(index) is not { } area || area.Get<ZombiePlacement>() is not { } appearance)
        {
            return false;
        }

        AppearanceType appears = appearance.appearanceType;
        if (appears == AppearanceType.Jump_Window_1 && Rng.Range(0, 100) <= 49)
        {
            appears = AppearanceType.Jump_Window_4;
        }

        bool onPlane = isBonus && plane.Exists();
        Vector3 position = onPlane ? plane!.Position : area.Position;
        float heading = onPlane ? HeadingToPlayer(position) : appearance.zombieRotate;
        if (randomPos)
        {
            position += area.Right * Rng.Range(-appearance.GetHalfWidth(), appearance.GetHalfWidth());
            position += area.Forward * Rng.Range(-appearance.GetHalfLength(), appearance.GetHalfLength());
            if (appearance.longRangeAttack && !onPlane)
            {
                position = FreeCorner(area, appearance, position);
            }
        }

        arrival = new SpawnPoint(
            appears,
            position,
            heading,
            onPlane ? null : appearance.GetTargetShouldBeGo(),
            appearance.longRangeAttack
        );
        return true;
    }

    /// <summary>Who throws from where he appears never steps aside, so each gets a corner of the area while there is one.</summary>
    private static Vector3 FreeCorner(SceneObject area, ZombiePlacement placement, Vector3 drawn)
    {
        Vector3 across = area.Right * placement.GetHalfWidth();
        Vector3 along = area.Forward * placement.GetHalfLength();
        Vector3[] corners = [across + along, across - along, along - across, -across - along];
        foreach (Vector3 corner in corners.Select(side => area.Position + side).OrderBy(spot => Vector3.Distance(spot, drawn)))
        {
            if (!game.zombilePool.IsZombieNearThisPos(corner, ThrowersApart))
            {
                return corner;
            }
        }

        return drawn;
    }

    private static float HeadingToPlayer(Vector3 from)
    {
        Vector3 there = (game.player?.Object.Position ?? from + Vector3.UnitZ) - from;
        return (MathF.Atan2(there.X, there.Z) * 180f / MathF.PI + 360f) % 360f;
    }

    private SceneObject? AreaOf(int index)
    {
        if (indexPositions.Count == 0)
        {
            InitListIndex();
        }

        return indexPositions.Count == 0 ? null : zombieSpawnPoints[indexPositions[index < indexPositions.Count ? index : 0]];
    }

    /// <summary>False when the model has no way to come.</summary>
    private bool StartZombieType(ZombieSpawned slot, SceneObject? plane)
    {
        ZombieBase zombie = slot.zombieBase!;

        zombie.Object.Position = ZOMBIE_HIDDEN_PLACE;
        zombie.SetOriginalSpeed(zombie.Kind.Speed ?? slot.zombieMoveSpeed);
        if (!Enters(zombie, slot, plane))
        {
            return false;
        }

        zombie.SetHighlightColor(slot.highlightColor);
        zombie.SetBaseScore(slot.baseScore);
        zombie.SetARBonus(slot.isBonus);
        StartRoutine(Announce(zombie));
        GuiManager.instance.radaController.rada?.CreateRadaEffect(zombie.Object, 0f);
        HoldLikeTheOthers(zombie);
        return true;
    }

    /// <summary>It is heard from where it stands, and is taken there only once it is set up.</summary>
    private static IEnumerator<Wait> Announce(ZombieBase zombie)
    {
        int life = zombie.uuid;
        while (zombie.Exists() && zombie.uuid == life && !zombie.isDespawned)
        {
            if (zombie.Object.Position != ZOMBIE_HIDDEN_PLACE)
            {
                SoundManager.instance.ZombieAppear(zombie.ZOMBIE_TYPE, zombie);
                yield break;
            }

            yield return Wait.Frame;
        }
    }

    private bool Enters(ZombieBase zombie, ZombieSpawned slot, SceneObject? plane)
    {
        if (zombie.Kind.IsOverhead)
        {
            zombie.SetRoute(slot.spawnPointIndex);
            zombie.SetAction(slot.zombieAction);
        }

        if (zombie.Kind.IsOverhead || zombie.Kind.Entrance == Entrance.OwnRoute)
        {
            return Starts(zombie, AppearanceType.Normal, Vector3.Zero, 0f);
        }

        return zombie.Kind.OwnSpawnPoint?.Invoke() is { } own
            ? Starts(zombie, own.Appearance, own.Position, own.Heading)
            : SpawnFromArea(zombie, slot, plane);
    }

    /// <summary>At once, or as soon as it is set up.</summary>
    private static bool Starts(ZombieBase zombie, AppearanceType appearance, Vector3 place, float heading) =>
        zombie.StartAction(appearance, place, heading) || zombie.willStartAction;

    private bool SpawnFromArea(ZombieBase zombie, ZombieSpawned slot, SceneObject? plane)
    {
        if (
            !getPositionComing(
                slot.spawnPointIndex,
                slot.isBonus,
                plane,
                game.missiontype != MissionType.AR,
                out SpawnPoint arrival
            )
        )
        {
            return false;
        }

        AppearanceType appearance = zombie.Kind.Entrance == Entrance.OpenArea ? AppearanceType.Normal : arrival.Appearance;

        zombie.attackAfterAppear = arrival.Throws;
        if (zombie is ZombieWalkingBase walker && zombie.Kind.Entrance == Entrance.ScriptedArea)
        {
            walker.curWayPoint = arrival.WayPoint;
            walker.SetAction(slot.zombieAction);
        }

        return Starts(zombie, appearance, arrival.Position, arrival.Heading);
    }
}

/// <summary>How a zombie comes: his way in, his place, the way he faces, his first goal, and whether he throws from there.</summary>
public readonly record struct SpawnPoint(
    AppearanceType Appearance,
    Vector3 Position,
    float Heading,
    SceneObject? WayPoint,
    bool Throws
);
