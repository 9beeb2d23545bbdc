using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Events.BossChallenge;
using SableFen.Game.Ui;

namespace SableFen.Game.Events;

/// <summary>The boss challenge: battles of the event's own, whose kills score, and a reward for each rank of the score.</summary>
public sealed partial class LazyEventController
{
    private const int Boss = 32609,
        BossScore = 10;

    /// <summary>The event whose challenge may be open while a gift code pays one of its rewards.</summary>
    private const int BossEvent = 17;

    /// <summary>Whoever carries no gun counts as carrying this one.</summary>
    private const int PlainGun = 1;

    private List<ConfigLazyEventBossChallengeRewardRecord> BossRanks => bossChallengeReward?.records ?? [];

    private List<BattleConfig> BossBattles => configBattleFrankenstein?.records ?? [];

    public static bool IsClaimFrankensteinAtRank(int rank) => Player.claimRewardFrankensteinEvent.Contains(rank);

    public static void SetClaimFrankensteinRewardRank(int rankid) => Player.claimRewardFrankensteinEvent.Add(rankid);

    /// <summary>The points of one kill.</summary>
    public static int GetFrankensteinScoreByKillZombie(int zombieid) => zombieid == Boss ? BossScore : 1;

    public IReadOnlyList<ConfigLazyEventBossChallengeRewardRecord> GetFrankensteinRewardList() => BossRanks;

    public ConfigLazyEventBossChallengeRewardRecord? GetFrankensteinRewardById(int rankid) =>
        bossChallengeReward?.GetConfigById(rankid);

    public int GetMaxRankRewardFrankensteinReward() => BossRanks.Count;

    /// <summary>The highest rank that a score reaches; 0 for none.</summary>
    public int GetCurRankReachedFrankensteinEvent(int curScore) =>
        BossRanks.TakeWhile(row => curScore >= row.Score).LastOrDefault()?.RankId ?? 0;

    /// <summary>The first rank that pays this reward; -1 for none.</summary>
    public int GetIndexFrankensteinRewardId(int reward) => BossRanks.Find(row => row.RewardId == reward)?.RankId ?? -1;

    /// <summary>Pays a rank and marks it, in one write.</summary>
    public void GetRewardFrankensteinEvent(int rankId) => PayBossRank(GetFrankensteinRewardById(rankId));

    /// <summary>A gift code's way to a reward of the challenge, which need not be on. It pays again what was claimed before.</summary>
    public void ForceGetRewardFromFrankEvent(int reward)
    {
        PayBossRank(InitHalloweenFrankRewards().records.Find(row => row.RewardId == reward));
        if (Settings.currentEventCodeNumer == BossEvent && isValidEventTimeAndDownloadDone())
        {
            GuiManager.instance.Existing<FrankensteinEvent>()?.UpdateFrankRewards();
        }
    }

    public int GetRandomBattleFrankenstein() =>
        BossBattles.Count == 0 ? 0 : BossBattles[Rng.Range(0, BossBattles.Count)].battleInfoID;

    /// <summary>The table's next battle, and after the last the first; 0 when it does not hold the given one.</summary>
    public int GetNextBattleFrankenstein(int battleid) => BattleBeside(battleid, 1);

    public int GetPreBattleFrankenstein(int battleid) => BattleBeside(battleid, -1);

    /// <summary>Zombies are as strong as the later of the two guns that the player carries.</summary>
    public int GetZombieBiasHealthBattleFrankenstein()
    {
        (int gun, int level) = (PlainGun, 1);
        if (Carried(DataPlayerDefault.Default_SlotEqui1) is { } first)
        {
            (gun, level) = (first.idItem, first.levelUnlock);
        }

        if (Carried(DataPlayerDefault.Default_SlotEqui2) is { } second && second.levelUnlock > level)
        {
            gun = second.idItem;
        }

        ConfigLazyEventBossChallengeBiasHealth? table = configBattleFrankensteinBiasHealth;
        return (table?.GetConfigById(gun) ?? table?.GetConfigById(PlainGun))?.BiasHealth ?? 1;
    }

    private static ItemConfig? Carried(int slot) =>
        Player.equipedItems.TryGetValue(slot, out int gun) ? ConfigManager.instance.configItem.GetConfigByID(gun) : null;

    private void PayBossRank(ConfigLazyEventBossChallengeRewardRecord? rank)
    {
        if (rank != null)
        {
            GiveRewardFrankenstein(rank);
            SetClaimFrankensteinRewardRank(rank.RankId);
            Game.SaveChange();
        }
    }

    private int BattleBeside(int battle, int step)
    {
        int place = BossBattles.FindIndex(row => row.battleInfoID == battle);
        return place < 0 ? 0 : BossBattles[(place + step + BossBattles.Count) % BossBattles.Count].battleInfoID;
    }
}
