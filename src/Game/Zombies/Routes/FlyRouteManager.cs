/*
 * Loading a battle runs Init, which collects and measures the routes below this object for the
 * getters.
 */
using SableFen.Game.Battle.Scenery;
using SableFen.Game.Core;

namespace SableFen.Game.Zombies.Routes;

/// <summary>The routes of those that fly.</summary>
public sealed class FlyRouteManager : SingletonMono<FlyRouteManager>
{
    public VRoute[] routes = [];

    public void Init() => routes = Measured.Below(Object);

    /// <summary>
    /// An index past the end gives route 0: with two routes, 5 does.
    /// </summary>
    public VRoute GetRoute(int index) => routes[index < routes.Length ? index : 0];

    public VRoute[] GetRoutes() => routes;

    [LoadingStep(typeof(BattleLoading), 98, "FlyRoute Init")]
    private static void FindRoutes() => instance.Init();
}
