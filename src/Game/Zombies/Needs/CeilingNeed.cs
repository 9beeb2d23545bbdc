using System.Numerics;
using SableFen.Art.Places;
using SableFen.Game.Battle.Places;

namespace SableFen.Game.Zombies.Needs;

/// <summary>A crawl route that ends at a ceiling.</summary>
internal sealed record CeilingNeed() : PlaceNeed("crawl route to a ceiling")
{
    /// <summary>Metres from the route's end within which a crawler finds the ceiling.</summary>
    private const float Reach = 3f;

    public override bool IsMet(BattlePlace.Ground place, int position) =>
        Battle.Places.Routes.Of(place.Plan, position) is ({ } post, float bearing)
        && place.Plan.CrawlPath(post, bearing) is [_, .., Vector3 end]
        && place.Model.Layout.Solids.Any(solid => solid.Kind == SolidKind.Ceiling && Distance(solid, end) <= Reach);
}
