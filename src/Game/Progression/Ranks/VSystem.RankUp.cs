using SableFen.Game.Config;
using SableFen.Game.Progression;
using SableFen.Game.Progression.Ranks;
using SableFen.Game.Services;

namespace SableFen.Game.Core;

/// <summary>A new rank is celebrated when the region screen next opens, in this run or a later one, and its gold is paid then.</summary>
public sealed partial class VSystem
{
    /// <summary>The player has risen, and has not been told yet.</summary>
    public bool requestShowLevelUpUI => userData.OwedRank != 0;

    /// <summary>They are being told.</summary>
    public bool showingLevelUpUI => Ui.GuiManager.instance.Existing<UnlockItemUI>() is { IsOpen: true };

    /// <summary>Guns that ranks have unlocked in this run. Each rank-up screen takes the next.</summary>
    public Queue<int> listIDGun { get; } = new();

    public void RankUp()
    {
        userData.OwedRank = level; // Who rises again before being told is shown the last rank, and paid for that one.
        achievementManager.CheckProperty(AchievementType.ReachRank, level);
        dailyQuestManager.Counter(DailyQuestType.UpRank, level);
    }

    /// <summary>Pays what the new rank is worth, once. Returns how much.</summary>
    public int PayRank()
    {
        int rank = userData.OwedRank,
            gold = rank == 0 ? 0 : ConfigManager.instance.configLevelUp.GetConfigByLevel(rank)?.payMoney ?? 0;
        userData.OwedRank = 0;
        if (gold > 0)
        {
            AddPayMoney(gold);
            TrackingManager.LogReceiveGold(GoldReceivedSource.RANK_UP, gold, LogDashboard.FACEBOOK);
        }

        return gold;
    }
}
