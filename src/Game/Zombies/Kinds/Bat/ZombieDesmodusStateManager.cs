using SableFen.Game.Zombies.Animation;

namespace SableFen.Game.Zombies.Kinds;

/// <summary>A bat hovers, flies, bites and dies.</summary>
public sealed class ZombieDesmodusStateManager() : ZombiePlainStateManager(AnimationNames.Desmodus)
{
    protected override StateManagerID Family => StateManagerID.Desmodus;
}
