using SableFen.Game.Config;
using SableFen.Game.Progression;
using SableFen.Game.Progression.Ranks;
using SableFen.Game.Services;

namespace SableFen.Game.Core;

/// <summary>A new rank is celebrated when the region screen next opens, and its gold is paid then.</summary>
public sealed partial class VSystem
{
    /// <summary>The player has risen, and has not been told yet.</summary>
    public bool requestShowLevelUpUI;

    /// <summary>They are being told.</summary>
    public bool showingLevelUpUI => Ui.GuiManager.instance.Existing<UnlockItemUI>() is { IsOpen: true };

    /// <summary>Guns that ranks have unlocked in this run. Each rank-up screen takes the next.</summary>
    public Queue<int> listIDGun { get; } = new();

    /// <summary>The rank whose gold is still owed; 0 for none.</summary>
    private int owedRank;

    public void RankUp()
    {
        owedRank = level;
        requestShowLevelUpUI = true;
        achievementManager.CheckProperty(AchievementType.ReachRank, level);
        dailyQuestManager.Counter(DailyQuestType.UpRank, level);
    }

    /// <summary>Pays what the new rank is worth, once. Returns how much.</summary>
    public int PayRank()
    {
        int gold = owedRank == 0 ? 0 : ConfigManager.instance.configLevelUp.GetConfigByLevel(owedRank)?.payMoney ?? 0;
        owedRank = 0;
        if (gold > 0)
        {
            AddPayMoney(gold);
            TrackingManager.LogReceiveGold(GoldReceivedSource.RANK_UP, gold, LogDashboard.FACEBOOK);
        }

        return gold;
    }
}
