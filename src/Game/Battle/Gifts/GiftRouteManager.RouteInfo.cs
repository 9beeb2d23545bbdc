/*
 * Keeps the clock of one route, with intervals and speeds scattered around the configured middle.
 * IsDue advances the clock as well as testing it, so it belongs once in each step, and UpdateSpawn
 * must follow a departure or the route stays due.
 */
using SableFen.Engine;
using SableFen.Game.Config;

namespace SableFen.Game.Battle.Gifts;

public sealed partial class GiftRouteManager
{
    /// <summary>When the next gift leaves on a route, and how fast. The first leaves at once.</summary>
    public sealed class RouteInfo(ConfigGiftRouteRecord row)
    {
        private float timeSpawn,
            currentTimeSpawn;

        public float speed { get; private set; } = Around(row.speed, row.alphaSpeed);

        public bool IsDue(float delta)
        {
            currentTimeSpawn += delta;
            return currentTimeSpawn >= timeSpawn;
        }

        public void UpdateSpawn()
        {
            currentTimeSpawn = 0f;
            speed = Around(row.speed, row.alphaSpeed);
            timeSpawn = Around(row.timeSpawn, row.alphaTimeSpawn);
        }

        /// <summary>
        /// A middle of 10 with an alpha of 2 gives values from 8 to 12.
        /// </summary>
        private static float Around(float middle, float alpha) => middle + Rng.Range(-alpha, alpha);
    }
}
