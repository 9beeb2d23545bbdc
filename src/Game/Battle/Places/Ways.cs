/*
 * Stand gives every post a crawl and a flight way on either side, all crawl ways below one manager
 * object and all flight ways below another. Add turns a list of points into such a way.
 */
using System.Numerics;
using SableFen.Art.Places;
using SableFen.Engine;
using SableFen.Game.Battle.Scenery;
using SableFen.Game.Zombies.Routes;

namespace SableFen.Game.Battle.Places;

/// <summary>The ways of the dead that do not walk: two over the ceiling and two through the air for each post.</summary>
internal static class Ways
{
    /// <summary>
    /// Degrees to either side of the post's middle.
    /// </summary>
    private const float Bearing = 25f;

    public static void Stand(PlacePlan plan)
    {
        var crawl = new SceneObject(nameof(CrawlRouteManager));
        var flight = new SceneObject(nameof(FlyRouteManager));
        foreach (Post post in plan.Posts)
        {
            foreach (float bearing in (ReadOnlySpan<float>)[-Bearing, Bearing])
            {
                Add(crawl, plan.CrawlWay(post, bearing));
                Add(flight, plan.FlightWay(post, bearing));
            }
        }

        // The managers join once their ways stand below them; keep them after the loop.
        crawl.Add<CrawlRouteManager>();
        flight.Add<FlyRouteManager>();
    }

    public static void Add(SceneObject manager, Vector3[] points)
    {
        // The count is read before the new child joins, so names start at 0.
        var way = new SceneObject($"Way {manager.Children.Count}", manager);
        way.Add<Spline>(spline => spline.Points = points);
        way.Add<VRoute>();
    }
}
