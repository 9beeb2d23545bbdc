using System.Globalization;
using SableFen.Engine;
using SableFen.Game.Net;
using SableFen.Protocol;

namespace SableFen.Game.Core;

/// <summary>
/// The one clock by which the player waits: the server's wall clock and, until the server has told it, the device's time in the
/// server's zone. Features ask a <see cref="Countdown"/> or a <see cref="GameDay"/>, which also mend what a wrong clock left behind.
/// </summary>
public static class GameClock
{
    /// <summary>The time at the last write of the profile, in ticks.</summary>
    internal const string Key = "clockHistory";

    public static DateTime Now => ServerConfigManager.instance.ServerNow;

    /// <summary>A clock that shows a date before the game's release has lost it, as after a flat battery.</summary>
    internal static bool IsLost(DateTime clock) => clock < Run.Current.Settings.ReleaseDate;

    /// <summary>No clock is more wrong than that, and the dates that follow from it would overflow.</summary>
    internal static bool IsPossible(DateTime clock) => clock.Year is >= 2000 and <= 8000;

    /// <summary>The device's time in the server's zone. One that is lost goes on from the last write of the profile.</summary>
    internal static DateTime AtStart()
    {
        DateTime device = ServerTime.WallClock(Clock.UtcNow);
        if (!IsLost(device))
        {
            return device;
        }

        // Earlier builds wrote further numbers behind the first.
        string written = Preferences.GetText(Key).Split(' ')[0];
        DateTime last = TimeForm.Ticks.Read(long.TryParse(written, CultureInfo.InvariantCulture, out long ticks) ? ticks : 0);
        return IsPossible(last) && !IsLost(last) ? last : Run.Current.Settings.ReleaseDate;
    }

    /// <summary>With each write of the profile.</summary>
    internal static void Save() => Preferences.SetText(Key, $"{Now.Ticks}");
}
