using SableFen.Game.Net;

namespace SableFen.Game.Core;

/// <summary>
/// The one clock by which the player waits: the server's wall clock and, until the server has told it, the device's time in the
/// server's zone. Features ask a <see cref="Countdown"/> or a <see cref="GameDay"/>, which also mend what a wrong clock left behind.
/// </summary>
public static class GameClock
{
    public static DateTime Now => ServerConfigManager.instance.ServerNow;

    /// <summary>
    /// The time will not be corrected any more in this run. Before, a saved moment that seems to lie ahead may be right, and the
    /// device's clock behind.
    /// </summary>
    public static bool IsSure => !ServerConfigManager.instance.IsTimeAwaited;
}
