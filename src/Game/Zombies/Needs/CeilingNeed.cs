using System.Collections.Concurrent;
using System.Numerics;
using SableFen.Art.Creatures;
using SableFen.Art.Places;
using SableFen.Engine;
using SableFen.Game.Battle.Places;
using SableFen.Game.Battle.Scenery;
using SableFen.Game.Zombies.Routes;

namespace SableFen.Game.Zombies.Needs;

/// <summary>A crawl route that ends at a ceiling.</summary>
internal sealed record CeilingNeed() : PlaceNeed("crawl route to a ceiling")
{
    /// <summary>Metres from the route's end within which a crawler finds the ceiling.</summary>
    private const float Reach = 3f;

    /// <summary>One mesh for each route of a place: piece by piece the ladders cost two hundred draw calls.</summary>
    private static readonly ConcurrentDictionary<(string Place, string Route), Mesh> ladders = new();

    public override bool IsMet(BattlePlace.Ground place, int position) =>
        Battle.Places.Routes.Of(place.Plan, position) is ({ } post, float bearing)
        && place.Plan.CrawlPath(post, bearing) is [_, .., Vector3 end]
        && place.Model.Layout.Solids.Any(solid => solid.Kind == SolidKind.Ceiling && Distance(solid, end) <= Reach);

    /// <summary>Whatever the place, there is something to hold on to: a rope ladder along each route, on poles at its far end.</summary>
    public override void Furnish(PlacePlan plan, int position)
    {
        foreach (VRoute route in Measured.Below(CrawlRouteManager.instance.Object))
        {
            Mesh ladder = ladders.GetOrAdd((plan.Name, route.Object.Name), _ =>
            {
                float spans = MathF.Ceiling(route.GetLength());
                return RopeLadder.Along([
                    .. Enumerable.Range(0, (int)spans + 1).Select(i => route.GetPositionOnRoute(i / spans)),
                ]);
            });
            new SceneObject("Rope ladder").Add<MeshRenderer>(renderer =>
                (renderer.Mesh, renderer.Material) = (ladder, RopeLadder.Material)
            );
        }
    }
}
