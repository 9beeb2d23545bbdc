using SableFen.Game.Zombies.Animation;

namespace SableFen.Game.Zombies.Kinds;

/// <summary>A rafter crawls, strikes, flinches, burns and lets go.</summary>
public sealed class ZombieCeilingStateManager() : ZombiePlainStateManager(AnimationNames.CrawlCeiling)
{
    protected override StateManagerID Family => StateManagerID.CrawlCeiling;
}
