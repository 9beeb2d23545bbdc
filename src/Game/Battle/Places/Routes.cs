using System.Numerics;
using SableFen.Art.Places;
using SableFen.Engine;
using SableFen.Game.Battle.Scenery;
using SableFen.Game.Zombies.Routes;

namespace SableFen.Game.Battle.Places;

/// <summary>The routes of zombies that do not walk: two over the ceiling and two through the air for each post.</summary>
public static class Routes
{
    public static void Build(BattlePlace.Ground ground)
    {
        var crawl = new SceneObject(nameof(CrawlRouteManager));
        var flight = new SceneObject(nameof(FlyRouteManager));
        foreach ((Vector3[] over, Vector3[] through) in ground.Model.Overhead)
        {
            Add(crawl, over);
            Add(flight, through);
        }

        crawl.Add<CrawlRouteManager>();
        flight.Add<FlyRouteManager>();
    }

    /// <summary>The post and bearing of the route with this number; no post when the place has no such route.</summary>
    public static (Post? Post, float Bearing) Of(PlacePlan plan, int route) =>
        plan
            .Posts.SelectMany(post => post.Entries.RouteBearings.Select(bearing => ((Post?)post, bearing)))
            .ElementAtOrDefault(route);

    public static void Add(SceneObject manager, Vector3[] points)
    {
        var route = new SceneObject($"Way {manager.Children.Count}", manager);
        route.Add<Spline>(spline => spline.Points = points);
        route.Add<VRoute>();
    }
}
