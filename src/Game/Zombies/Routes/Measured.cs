/*
 * Collects the routes below an object and has each calculate its segments before they are handed
 * out.
 */
using SableFen.Engine;
using SableFen.Game.Battle.Scenery;

namespace SableFen.Game.Zombies.Routes;

internal static class Measured
{
    public static VRoute[] Below(SceneObject manager)
    {
        VRoute[] routes = [.. manager.GetAllBelow<VRoute>()];
        foreach (VRoute route in routes)
        {
            route.CalculateSegments();
        }

        return routes;
    }
}
