using SableFen.Game.Core;

namespace SableFen.Game.Seasons;

/// <summary>
/// What the player has taken in a season: his place on its ladder, and the prize for his rank. The profile keeps the latest seasons,
/// because a clock that was ahead comes back to one that he had left.
/// </summary>
internal readonly record struct SeasonLadder(int Position, bool IsFinished, bool IsRankPaid, bool IsCurrent)
{
    private const int Kept = 8;

    private static Dictionary<string, int> All => VSystem.instance.userData.SeasonLadders;

    public static SeasonLadder Of(string code)
    {
        int packed = All.GetValueOrDefault(code);
        return new(packed >> 3, (packed & 1) != 0, (packed & 2) != 0, (packed & 4) != 0);
    }

    /// <summary>The season whose ladder the profile holds; none for a profile that has known only one.</summary>
    public static string? CurrentOf(string mode) =>
        All.Keys.FirstOrDefault(code => code.StartsWith(mode, StringComparison.Ordinal) && Of(code).IsCurrent);

    public void Keep(string code)
    {
        All.Remove(code);
        while (All.Count >= Kept)
        {
            All.Remove(All.Keys.First());
        }

        All[code] = (Position << 3) | (IsFinished ? 1 : 0) | (IsRankPaid ? 2 : 0) | (IsCurrent ? 4 : 0);
    }
}
