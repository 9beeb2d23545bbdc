namespace SableFen.Game.Zombies.Animation;

/// <summary>For those who lost a leg. It is the last manager of a life.</summary>
public class ZombieCrawlStateManager() : ZombiePlainStateManager(AnimationNames.Crawl)
{
    protected override AnimGlobalState? OwnSet => AnimGlobalState.Crawl;

    protected override StateManagerID Family => StateManagerID.Crawl;
}
