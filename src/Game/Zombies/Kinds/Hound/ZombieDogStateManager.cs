using SableFen.Game.Zombies.Animation;

namespace SableFen.Game.Zombies.Kinds;

/// <summary>A hound runs, bites and dies.</summary>
public sealed class ZombieDogStateManager() : ZombiePlainStateManager(AnimationNames.Dog)
{
    protected override StateManagerID Family => StateManagerID.Dog;
}
