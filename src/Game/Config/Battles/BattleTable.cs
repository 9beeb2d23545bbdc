using SableFen.Game.Core;

namespace SableFen.Game.Config;

/// <summary>
/// Battles by id. Past the last one, battles are extrapolated from the templates with negative ids: each step pays more and
/// has stronger zombies. An extrapolated battle is cached while the table lives.
/// </summary>
public abstract partial class BattleTable(string name) : GConfigDataTable<BattleConfig>(name)
{
    private readonly Dictionary<int, BattleConfig> dicBattleInfoIDConfigEx = [];
    private List<BattleConfig> listRanBattleInfinity = [];
    private int tempCountMap;
    private int maxDifficuleByLevel;

    public BattleConfig? GetConfigByID(int battleInfoID)
    {
        if (FindRecordByIndex(nameof(BattleConfig.battleInfoID), battleInfoID) is { } written)
        {
            return written;
        }

        if (tempCountMap == 0)
        {
            tempCountMap = records.Count(row => row.battleInfoID >= 0);
        }

        if (dicBattleInfoIDConfigEx.TryGetValue(battleInfoID, out var made))
        {
            return made;
        }

        return GetAutoInitBattle() is { } template
            ? dicBattleInfoIDConfigEx[battleInfoID] = Extrapolate(template, battleInfoID, battleInfoID - tempCountMap)
            : null;
    }

    /// <summary>A template, or nothing when the table has none.</summary>
    public BattleConfig? GetAutoInitBattle()
    {
        if (listRanBattleInfinity.Count == 0)
        {
            listRanBattleInfinity = records.FindAll(row => row.battleInfoID < 0);
        }

        return listRanBattleInfinity.Count == 0
            ? null
            : listRanBattleInfinity[ConfigManager.instance.game.random.Range(0, listRanBattleInfinity.Count)];
    }

    public int GetMaxDifficultByLevel() => maxDifficuleByLevel;

    protected override void OnDataLoaded()
    {
        RebuildIndexField<int>(nameof(BattleConfig.battleInfoID));
        foreach (var row in records)
        {
            row.ParseData();
            maxDifficuleByLevel = Math.Max(maxDifficuleByLevel, row.difficultByLevel);
        }
    }

    private static BattleConfig Extrapolate(BattleConfig template, int id, int steps)
    {
        var battle = template.Clone();
        battle.battleInfoID = id;
        battle.gamemoney = Capped(template.gamemoney + DataPlayerDefault.GOLD_BATTLE_LOOP * steps);
        battle.biasHealthZombie = template.biasHealthZombie + steps;
        if (!(battle.biasHealthZombie > 0))
        {
            battle.biasHealthZombie = 2147483648f;
        }

        return battle;
    }

    /// <summary>The player's profile remembers how much one battle may pay at most.</summary>
    private static int Capped(int cash)
    {
        var player = ConfigManager.instance.game.player;
        var limit = player.moneyGameRewardLimit == 0 ? cash : player.moneyGameRewardLimit;
        player.moneyGameRewardLimit = Math.Max(limit, DataPlayerDefault.MAX_GOLD_REWARD_IN_BATTLE);
        return Math.Min(cash, player.moneyGameRewardLimit);
    }
}
