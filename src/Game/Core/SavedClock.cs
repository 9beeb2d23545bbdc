using System.Globalization;
using SableFen.Engine;
using SableFen.Game.Services;

namespace SableFen.Game.Core;

/// <summary>What the clock showed when the profile was last written, and for how long this computer had been on.</summary>
/// <param name="Latest">The clock's own time.</param>
/// <param name="Gap">How far the count was before it; see <see cref="ClockHistory"/>, also for the next two.</param>
/// <param name="Computer">0 when nobody knows.</param>
internal readonly record struct SavedClock(
    DateTime Latest,
    TimeSpan Gap,
    DateTime Since,
    DateTime First,
    TimeSpan Uptime,
    uint Computer
)
{
    private const string Key = ClockHistory.Key;

    /// <summary>No computer's counter runs faster than the time by more than one part in so many.</summary>
    private const int Drift = 10_000;

    /// <summary>No clock is more wrong than that, and any saved date can go back by the time between the two.</summary>
    private static readonly DateTime earliest = new(2000, 1, 1),
        end = new(3000, 1, 1);

    /// <summary>
    /// For how long the player has been away at least, whatever the clock says: all that time if the computer stayed on or slept, else
    /// the time since it started. That both uptimes belong to one start need not be certain: if they don't, their difference is too short.
    /// </summary>
    public TimeSpan Away
    {
        get
        {
            TimeSpan now = Clock.Uptime,
                away = Computer == 0 || Computer != MachineId.Number ? TimeSpan.Zero
                : now >= Uptime ? now - Uptime
                : now;
            return away - away / Drift;
        }
    }

    /// <summary>None at all when the text cannot be right.</summary>
    public static SavedClock Read()
    {
        long[] cells = Array.ConvertAll(Preferences.GetText(Key).Split(' '), number =>
            long.TryParse(number, NumberStyles.None, CultureInfo.InvariantCulture, out long value) ? value : -1
        );
        if (cells is [_, var oldGap, var found])
        {
            cells = [.. cells, oldGap > 0 ? found : long.MaxValue, 0, 0]; // An earlier build's.
        }

        return
            cells is [var latest, >= 0 and var gap, var since, var first, >= 0 and var uptime, var computer]
            && IsTime(latest)
            && IsTime(latest + gap)
            ? new(new(latest), new(gap), Before(since), Before(first), new(uptime), (uint)computer)
            : default;

        DateTime Before(long ticks) => new(Math.Clamp(ticks, earliest.Ticks, latest));
    }

    public void Write() =>
        Preferences.SetText(Key, $"{Latest.Ticks} {Gap.Ticks} {Since.Ticks} {First.Ticks} {Uptime.Ticks} {Computer}");

    private static bool IsTime(long ticks) => ticks > earliest.Ticks && ticks < end.Ticks;
}
