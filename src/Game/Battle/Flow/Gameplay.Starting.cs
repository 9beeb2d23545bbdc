using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Fx;
using SableFen.Game.Zombies;

namespace SableFen.Game.Battle.Flow;

/// <summary>How each kind of the dead comes into the place.</summary>
public sealed partial class Gameplay
{
    /// <summary>Speeds of the dead while the player rages, and while the tutorial explains something.</summary>
    private const float RageSpeed = 0.02f, TutorialSpeed = 0.01f;

    /// <summary>Spawn areas by the numbers that the tables use.</summary>
    public List<int> indexPositions = [];

    public void InitListIndex() => indexPositions = [.. Enumerable.Range(0, zombieSpawnPoints.Length)];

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
        var model = (ZombieModel)slot.zombieType;
        zombie.Object.Position = ZOMBIE_HIDDEN_PLACE;
        zombie.SetOriginalSpeed(slot.zombieMoveSpeed);
        if (!zombie.StartAction(AppearanceType.Normal, AreaOf(slot.spawnPointIndex)?.Position ?? Vector3.Zero, 180f))
        {
            return false;
        }

        zombie.SetHighlightColor(slot.highlightColor);
        zombie.SetBaseScore(slot.baseScore);
        zombie.SetARBonus(slot.isBonus);
        SoundManager.instance.ZombieAppear(model == ZombieModel.Desmodus ? model : ZombieModel.None);
        return true;
    }
}
