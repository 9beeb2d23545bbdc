using SableFen.Engine;

namespace SableFen.Game.Seasons.Pvp;

/// <summary>An entry that is drawn with a chance in percent.</summary>
internal interface IPercent
{
    int percent { get; }
}

internal static class PercentWheel
{
    /// <summary>Nothing when the roll lies beyond the entries, which may leave a rest of the 100.</summary>
    public static T? Spin<T>(this IEnumerable<T> entries)
        where T : class, IPercent
    {
        int roll = Rng.Range(0, 100);
        foreach (T entry in entries)
        {
            roll -= entry.percent;
            if (roll < 0)
            {
                return entry;
            }
        }

        return null;
    }
}
