/*
 * Met when the row's position resolves to a post and bearing whose flight path has at least two
 * points.
 */
using SableFen.Game.Battle.Places;

namespace SableFen.Game.Zombies.Needs;

internal sealed record FlightRouteNeed() : PlaceNeed("flight route")
{
    public override bool IsMet(BattlePlace.Ground place, int position) =>
        Battle.Places.Routes.Of(place.Plan, position) is ({ } post, float bearing)
        && place.Plan.FlightPath(post, bearing).Length >= 2;
}
