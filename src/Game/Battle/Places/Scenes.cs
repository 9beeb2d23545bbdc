/*
 * Declares six battle scenes, each tying a scene number and name to a BattlePlace over its own
 * ground. The grounds are static because a base constructor cannot be passed an instance field, so
 * every visit to a scene uses the same one.
 */
using SableFen.Art.Places;
using SableFen.Engine;
using SableFen.Game.Core;

namespace SableFen.Game.Battle.Places;

[Scene((int)SceneID.City_Corner, "City_Corner")]
public sealed class CityCornerScene() : BattlePlace(ground)
{
    private static readonly Ground ground = new(new CityCorner());
}

[Scene((int)SceneID.Subway_Station, "Subway_Station")]
public sealed class SubwayStationScene() : BattlePlace(ground)
{
    /// <summary>
    /// The model's name need not match the scene's; this field is what joins them.
    /// </summary>
    private static readonly Ground ground = new(new SaltmarketStation());
}

[Scene((int)SceneID.Slum, "Slum")]
public sealed class SlumScene() : BattlePlace(ground)
{
    private static readonly Ground ground = new(new StiltRow());
}

[Scene((int)SceneID.RailRoad, "RailRoad")]
public sealed class RailRoadScene() : BattlePlace(ground)
{
    private static readonly Ground ground = new(new Railyard());

    /// <summary>
    /// Snow is added to the furnished place, not to the shared ground.
    /// </summary>
    protected override void Furnish(SceneObject place) => Snowfall.Build(place);
}

[Scene((int)SceneID.Bridge, "Bridge")]
public sealed class BridgeScene() : BattlePlace(ground)
{
    private static readonly Ground ground = new(new CausewayBridge());
}

[Scene((int)SceneID.Hospital, "Hospital")]
public sealed class HospitalScene() : BattlePlace(ground)
{
    private static readonly Ground ground = new(new Hospital());
}
