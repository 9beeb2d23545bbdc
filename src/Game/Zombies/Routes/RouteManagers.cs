using SableFen.Engine;
using SableFen.Game.Battle.Scenery;
using SableFen.Game.Core;

namespace SableFen.Game.Zombies.Routes;

/// <summary>The ways of the dead that come over ceilings.</summary>
public sealed class CrawlRouteManager : SingletonMono<CrawlRouteManager>
{
    public VRoute[] routes = [];

    public void Init() => routes = Measured.Below(Object);

    /// <summary>The first where there is none of that number.</summary>
    public VRoute GetRoute(int index) => routes[index < routes.Length ? index : 0];

    [LoadingStep(typeof(BattleLoading), 97, "CrawlRoute Init")]
    private static void FindRoutes() => instance.Init();
}

/// <summary>The ways of those that fly.</summary>
public sealed class FlyRouteManager : SingletonMono<FlyRouteManager>
{
    public VRoute[] routes = [];

    public void Init() => routes = Measured.Below(Object);

    public VRoute GetRoute(int index) => routes[index < routes.Length ? index : 0];

    public VRoute[] GetRoutes() => routes;

    [LoadingStep(typeof(BattleLoading), 98, "FlyRoute Init")]
    private static void FindRoutes() => instance.Init();
}

/// <summary>The two ways of the troll. Only the places that he comes to prepare them.</summary>
public sealed class TrollRouteManager : SingletonMono<TrollRouteManager>
{
    public VRoute[]? routes;

    public void Init() => routes = Measured.Below(Object);

    public VRoute? GetRoute(int index) => routes?[index < routes.Length ? index : 0];

    [LoadingStep(typeof(PrisonLoading), 94, "TrollRoute Init")]
    [LoadingStep(typeof(HospitalLoading), 95, Order = 1)]
    private static void FindRoutes() => instance.Init();
}

internal static class Measured
{
    public static VRoute[] Below(SceneObject manager)
    {
        VRoute[] routes = [.. manager.GetAllBelow<VRoute>()];
        foreach (VRoute route in routes)
        {
            route.CalculateSegments();
        }

        return routes;
    }
}
