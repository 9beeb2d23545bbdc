namespace SableFen.Game.Config;

/// <summary>Goals that come again with a higher target.</summary>
internal static class Repeats
{
    public static int Target(int written, int step, Dictionary<int, int>? repeats, int id) =>
        step == 0 ? written : Math.Max(1, written + step * (repeats?.GetValueOrDefault(id) ?? 0));
}
