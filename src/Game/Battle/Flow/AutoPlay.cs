using SableFen.Engine;

namespace SableFen.Game.Battle.Flow;

/// <summary>Plays the game by itself, for tests: through the same buttons as a player.</summary>
public sealed partial class AutoPlay
{
    public bool isAutoPlayBattle, isAutoProcessMission;

    /// <summary>The view is already led: only shoots, and only when it points at somebody.</summary>
    public void AutoShotWhenRage(ZombieSpawned? zombie, SceneObject? stone)
    {
    }

    public void UpdateAutoInBattle()
    {
    }
}
