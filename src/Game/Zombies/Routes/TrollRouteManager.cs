using SableFen.Game.Battle.Scenery;
using SableFen.Game.Core;

namespace SableFen.Game.Zombies.Routes;

/// <summary>The two routes of the troll. Only the places that he comes to prepare them.</summary>
public sealed class TrollRouteManager : SingletonMono<TrollRouteManager>
{
    public VRoute[]? routes;

    public void Init() => routes = Measured.Below(Object);

    public VRoute? GetRoute(int index) => routes?[index < routes.Length ? index : 0];

    [LoadingStep(typeof(PrisonLoading), 94, "TrollRoute Init")]
    [LoadingStep(typeof(HospitalLoading), 95, Order = 1)]
    private static void FindRoutes() => instance.Init();
}
