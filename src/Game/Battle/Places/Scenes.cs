using SableFen.Art.Places;
using SableFen.Engine;
using SableFen.Game.Core;

namespace SableFen.Game.Battle.Places;

[Scene((int)SceneID.City_Corner, "City_Corner")]
public sealed class CityCornerScene() : BattlePlace(ground)
{
    private static readonly Ground ground = new(new CityCorner());
}
