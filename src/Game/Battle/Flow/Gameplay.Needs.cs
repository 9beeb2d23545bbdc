using SableFen.Engine;
using SableFen.Game.Battle.Places;
using SableFen.Game.Zombies;

namespace SableFen.Game.Battle.Flow;

/// <summary>What kinds need of the place, and what becomes of a battle in a place that lacks it.</summary>
public sealed partial class Gameplay
{
    /// <summary>The reason of a defeat for which the player is not to blame.</summary>
    public const string BossMissing = "BossMissing";

    private readonly HashSet<ZombieModel> furnished = [];

    /// <summary>None in a scene that was not built from a plan; it meets no need.</summary>
    public BattlePlace.Ground? ground;

    private void FurnishFor(ZombieSpawned slot)
    {
        if (
            ZombieKinds.Of((ZombieModel)slot.zombieType) is { Needs: { } need } kind
            && LackOf(slot) == null
            && furnished.Add(kind.Model)
        )
        {
            need.Furnish(ground!.Plan, slot.spawnPointIndex);
        }
    }

    private string? LackOf(ZombieSpawned slot) =>
        ZombieKinds.Of((ZombieModel)slot.zombieType)?.Needs is { } need
        && (ground == null || !need.IsMet(ground, slot.spawnPointIndex))
            ? $"the place has no {need.What}"
            : null;

    /// <summary>An ordinary zombie counts as fallen and holds nothing up. Without its boss a battle cannot be won.</summary>
    private void DoWithout(ZombieSpawned slot, string why)
    {
        var model = (ZombieModel)slot.zombieType;
        Log.Error($"Mission {missionID}: zombie {slot.zombieId} of model {model} cannot come: {why}.");
        if (ZombieBase.IsBossModel(model))
        {
            PauseAllZombie(ZombieHold.End);
            Lose(BossMissing);
        }
        else
        {
            totalZombie--;
            CheckWaveEnd();
        }
    }
}
