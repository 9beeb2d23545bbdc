namespace SableFen.Game.Zombies.Animation;

/// <summary>A hound runs, bites and dies.</summary>
public sealed class ZombieDogStateManager() : ZombiePlainStateManager(AnimationNames.Dog)
{
    protected override StateManagerID Family => StateManagerID.Dog;
}
