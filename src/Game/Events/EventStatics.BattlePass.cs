using SableFen.Game.Config;

namespace SableFen.Game.Events;

/// <summary>How the battle pass is laid out, and what its cards say.</summary>
public sealed partial class EventStatics
{
    /// <summary>The table of what its two cards in the shop show.</summary>
    public string BattlePassCards = ConfigManager.UsualPassCards;

    /// <summary>A table that has no more quests of the day than this gives them all.</summary>
    public int Event4_NumOfDailyQuest = 1;

    /// <summary>Gold for skipping a quest of the pass.</summary>
    public int Event4_QuestCardPrice = 25;

    /// <summary>The tiers of the two big rewards.</summary>
    public int battlePassBigReward1 = 60,
        battlePassBigReward2 = 100;

    /// <summary>Chooses the layout of the screen, and from 4 on another exchange and other offers.</summary>
    public int battlePassVersion;
    public int battlePassMaxBuyBP35;

    /// <summary>The exchange's scroll positions.</summary>
    public int RedempScrollFrom = 240,
        RedempScrollTo;

    /// <summary>The skill that the paid pass comes with; -1 for none.</summary>
    public int BPSkillCode = -1;
    public string BPSkillName = "BPSkillName",
        BPSkillDesc = "BPSkillDesc",
        BPSkillUrl = "url";

    /// <summary>What the cards of everybody's two battle passes list, and the picture name of the glove that his event pays.</summary>
    public string AnnouncedPackItems = "",
        AnnouncedPremiumPackItems = "",
        AnnouncedGlove = "HandHalloween";

    public string BPNormalPackItemDetail => Current.IsOwnPass ? "VECTOR" : AnnouncedPackItems;

    public string BPPremiumPackItemDetail => Current.IsOwnPass ? "SHADOW GHOST" : AnnouncedPremiumPackItems;

    public string eventGlove => Current.IsOwnPass ? "HandWatch" : AnnouncedGlove;

    private void ReadBattlePass(EventSettings settings)
    {
        Event4_NumOfDailyQuest = settings.Int("DATAEVT_EVENT4_DAILY_QUEST_NUM");
        battlePassVersion = settings.Int("DATAEVT_EVENT4_VERSION");
        battlePassMaxBuyBP35 = settings.Int("DATAEVT_EVENT4_MAX_BUY_BP35");
        if (settings.Has("DATAEVT_EVENT4_REDEMP_SCROLL_FROM"))
        {
            RedempScrollFrom = settings.Int("DATAEVT_EVENT4_REDEMP_SCROLL_FROM");
            RedempScrollTo = settings.Int("DATAEVT_EVENT4_REDEMP_SCROLL_TO");
        }

        battlePassBigReward1 = settings.Int("BATTLE_PASS_BIG_REWARD_1");
        battlePassBigReward2 = settings.Int("BATTLE_PASS_BIG_REWARD_2");
        AnnouncedGlove = settings.Text("EVENT_GLOVE");
        BattlePassCards = settings.Optional("BATTLE_PASS_CARDS") is { Length: > 0 } cards ? cards : ConfigManager.UsualPassCards;
        ConfigManager.instance.configRecommendPackItem_Event_BattlePass = null; // It may be another table now.
        BPSkillName = settings.Optional("BP_SKILL_NAME");
        BPSkillDesc = settings.Optional("BP_SKILL_DESC");
        BPSkillUrl = settings.Optional("BP_SKILL_URL");
        BPSkillCode = settings.Optional("BP_SKILL_CODE") == "" ? -1 : settings.Int("BP_SKILL_CODE");
        AnnouncedPackItems = settings.Optional("BP_NORMAL_PACK_ITEM_DETAIL");
        AnnouncedPremiumPackItems = settings.Optional("BP_PREMIUM_PACK_ITEM_DETAIL");
    }
}
