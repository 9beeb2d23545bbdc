using SableFen.Game.Config;

namespace SableFen.Game.Campaign;

/// <summary>The last few battle records asked for, by id. That a table has no such battle is remembered too.</summary>
internal sealed class BattleCache(Func<int, BattleConfig?> read)
{
    private const int Most = 10;

    private readonly Dictionary<int, BattleConfig?> battles = [];

    public BattleConfig? Get(int id)
    {
        if (battles.Count > Most)
        {
            Clear();
        }

        return battles.TryGetValue(id, out BattleConfig? battle) ? battle : battles[id] = read(id);
    }

    public void Clear() => battles.Clear();
}
