using SableFen.Game.Zombies.Animation;

namespace SableFen.Game.Zombies.Kinds;

/// <summary>The drowned wade on until they burst.</summary>
public sealed class ZombieBoomerStateManager() : ZombiePlainStateManager(AnimationNames.Boomer)
{
    protected override StateManagerID Family => StateManagerID.Boomer;
}
