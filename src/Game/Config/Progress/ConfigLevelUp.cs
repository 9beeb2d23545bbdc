namespace SableFen.Game.Config;

/// <summary>A player level: what it takes to pass it and what reaching it pays. Level 0 says how the levels beyond the last grow.</summary>
public sealed class LevelUpConfig
{
    public int level;

    /// <summary>Text id of the rank's name.</summary>
    public int idNameRank;
    public int exp,
        maxAPReward;

    /// <summary>Cash and gold.</summary>
    public int gameMoney,
        payMoney;
    public int boostID;
    public string iconName = "";
    public int boostNum;

    /// <summary>Which badge goes with the rank: ranks' names are numbered from 200400 on.</summary>
    public int Badge => idNameRank - 200400;

    public LevelUpConfig CloneMe() => (LevelUpConfig)MemberwiseClone();
}

public sealed class ConfigLevelUp() : GConfigDataTable<LevelUpConfig>("ConfigLevelUp")
{
    private readonly Dictionary<int, LevelUpConfig> dicConfigLoop = [];
    private LevelUpConfig? configLoop;

    public int maxLevelConfig => count;

    public LevelUpConfig? GetConfigByLevel(int level)
    {
        if (FindRecordByIndex(nameof(LevelUpConfig.level), level) is { } written)
        {
            return written;
        }

        if (
            !dicConfigLoop.TryGetValue(level, out var made)
            && FindRecordByIndex(nameof(LevelUpConfig.level), maxLevelConfig) is { } last
        )
        {
            dicConfigLoop[level] = made = Beyond(last, level);
        }

        return made;
    }

    protected override void OnDataLoaded()
    {
        configLoop = Extract(row => row.level == 0);
        RebuildIndexField<int>(nameof(LevelUpConfig.level));
    }

    private LevelUpConfig Beyond(LevelUpConfig last, int level)
    {
        var row = last.CloneMe();
        row.level = level;
        if (configLoop is not null)
        {
            var times = level - maxLevelConfig;
            row.gameMoney = Math.Max(0, last.gameMoney + times * configLoop.gameMoney);
            row.exp = last.exp + times * configLoop.exp;
        }

        return row;
    }
}
