using System.Numerics;
using SableFen.Art.Places;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Zombies.Routes;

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

    /// <summary>The Old Troll charges down the bay, on the one side and the other. He strikes when he has gone four fifths of the way.</summary>
    protected override void Furnish(SceneObject place)
    {
        var routes = new SceneObject(nameof(TrollRouteManager));
        Routes.Add(
            routes,
            [new Vector3(0f, 0f, 32f), new Vector3(-1.5f, 0f, 20f), new Vector3(-1.2f, 0f, 9f), new Vector3(0f, 0f, -2.4f)]
        );
        Routes.Add(
            routes,
            [new Vector3(4f, 0f, 32f), new Vector3(4.2f, 0f, 20f), new Vector3(2.2f, 0f, 9f), new Vector3(0f, 0f, -2.4f)]
        );
        routes.Add<TrollRouteManager>();
    }
}
