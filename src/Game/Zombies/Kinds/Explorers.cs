using SableFen.Engine;

namespace SableFen.Game.Zombies.Kinds;

/// <summary>
/// The navigation helpers of walking zombies: an agent that finds the path ahead of its zombie, and an obstacle for when the zombie
/// stands and others have to go round it.
/// </summary>
public static class Explorers
{
    public const string Walking = "Prefab/Zombie/Explorer";

    [Template(Walking)]
    private static SceneObject Build()
    {
        var agent = new SceneObject("Explorer");
        agent.Add<NavAgent>(agent => agent.On = false);
        agent.Add<NavObstacle>(obstacle => obstacle.On = false);
        return agent;
    }
}
