using SableFen.Art.Places;
using SableFen.Engine;
using SableFen.Game.Core;

namespace SableFen.Game.Battle.Places;

[Scene((int)SceneID.City_Corner, "City_Corner")]
public sealed class CityCornerScene() : BattlePlace(ground)
{
    private static readonly Ground ground = new(new CityCorner());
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
