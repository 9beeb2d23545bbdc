using SableFen.Game.Battle.Scenery;
using SableFen.Game.Core;

namespace SableFen.Game.Zombies.Routes;

/// <summary>The routes of zombies that come over ceilings.</summary>
public sealed class CrawlRouteManager : SingletonMono<CrawlRouteManager>
{
    public VRoute[] routes = [];

    public void Init() => routes = Measured.Below(Object);

    /// <summary>The first where there is none of that number.</summary>
    public VRoute GetRoute(int index) => routes[index < routes.Length ? index : 0];

    [LoadingStep(typeof(BattleLoading), 97, "CrawlRoute Init")]
    private static void FindRoutes() => instance.Init();
}
