using SableFen.Engine;

namespace SableFen.Game.Zombies.Kinds;

/// <summary>
/// The scouts of those who walk: an agent that finds the way ahead of its zombie, and an obstacle for when the zombie
/// stands and others have to go round it.
/// </summary>
public static class Explorers
{
    public const string Walking = "Prefab/Zombie/Explorer";

    [Template(Walking)]
    private static SceneObject Build()
    {
        var scout = new SceneObject("Explorer");
        scout.Add<NavAgent>(agent => agent.On = false);
        scout.Add<NavObstacle>(obstacle => obstacle.On = false);
        return scout;
    }
}
