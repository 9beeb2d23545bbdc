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
    /// Neither will the time be corrected in this run, nor is it before a time that the clock has shown already. Else a saved moment
    /// that seems to lie ahead may be right.
    /// </summary>
    public static bool IsSure => !ServerConfigManager.instance.IsTimeAwaited && !History.IsInDoubt;

    internal static ClockHistory History => ServerConfigManager.instance.History;

    /// <summary>In every write of the profile, whose moments it explains.</summary>
    internal static void Save() => History.Save(Now);
}
