/*
 * Keeps the names of the event's data tables: each has a built-in default, and ReadTableFiles
 * replaces those of the pass from the downloaded settings. Read calls it after the event's form,
 * days and number are set and before the battles, the pass and the products. The board is the
 * exception among the names, since it is stored in the LiveEvent record and read back through the
 * event that is on for the player.
 */
namespace SableFen.Game.Events;

/// <summary>The files of the event's tables, by name. The controller adds their folder.</summary>
public sealed partial class EventStatics
{
    /// <summary>
    /// ReadTableFiles leaves these as they are, so another file for this form needs a change here,
    /// not in the settings.
    /// </summary>
    public string currentFileNameDataEvent_Controller = "EventForm1_Controller",
        currentFileNameDataEvent_PercentRewardsNormal = "EventForm1_PercentRewardsNormal",
        currentFileNameDataEvent_PercentRewardsEpic = "EventForm1_PercentRewardsEpic",
        currentFileNameDataEvent_PercentRewardsValueNormal = "EventForm1_PercentRewardsValueNormal",
        currentFileNameDataEvent_PercentRewardsValueEpic = "EventForm1_PercentRewardsValueEpic",
        currentFileNameDataEvent_EventObjectOnMap = "ConfigEventObjectPosition";

    public string currentFileNameDataEvent2_Rank = "EventForm2_Rank",
        currentFileNameDataEvent2_Rewards = "EventForm2_Rewards";

    /// <summary>
    /// Reads from the controller's current event, while ReadTableFiles writes to Announced. The two
    /// can differ, so a board just read need not be the one returned here.
    /// </summary>
    public string currentFileNameDataEvent4_Board => Current.Board;

    /// <summary>
    /// These are the defaults until settings arrive. ReadTableFiles does not assign the two drop
    /// rate names or the big reward collection, which keep these values through it.
    /// </summary>
    public string currentFileNameDataEvent4_Packs = "EventForm4_Packs",
        currentFileNameDataEvent4_Gachas = "EventForm4_Gachas",
        currentFileNameDataEvent4_Quest = "EventForm4_Quest",
        currentFileNameDataEvent4_QuestV2 = "EventForm4_QuestV2",
        currentFileNameDataEvent4_DailyQuest = "EventForm4_DailyQuest",
        currentFileNameDataEvent4_QuestWeeklyReward = "EventForm4_Quest_Weekly_Reward",
        currentFileNameDataItemDropRate = "EventForm4_ItemDropRate",
        currentFileNameDataItemDropBossChallengeRate = "EventForm4_ItemDropRate_BossChallenge",
        currentFileNameDataEvent4_Redeem = "EventForm4_Redeem",
        currentFileNameDataEvent4_RedeemBigReward = "EventForm4_Redemp_BigReward",
        currentFileNameDataEvent4_RedeemBigRewardCollection = "EventForm4_Redemp_BigRewardCollection";

    public string currentFileNameDataEvent_ZombieEquip = "EventEquip",
        currentFileNameDataEvent_ZombieEquipDetail = "EventEquipDetail",
        currentFileNameDataEvent_ZombieSkin = "EventSkin";

    public string currentFileNameDataEvent_BossChallengeReward = "SubEvent_Reward",
        currentFileNameDataEvent_BossChallengeConfigBattle = "SubEvent_ConfigBattle",
        currentFileNameDataEvent_BossChallengeConfigMission = "SubEvent_ConfigMission",
        currentFileNameDataEvent_BossChallengeConfigZombie = "SubEvent_ConfigZombie",
        currentFileNameDataEvent_BossChallengeConfigBattleBiasHealth = "SubEvent_ConfigBattleBiasHealth",
        currentFileNameDataEvent_BossChallengeConfigSkin = "SubEvent_Skin";

    /// <summary>The settings name every table of the pass; only the quests' keeps its name without.</summary>
    private void ReadTableFiles(EventSettings settings)
    {
        // The copy changes the board alone and keeps the form that Read has just set, and the name
        // and number.
        Announced = Announced with { Board = settings.Text("DATAEVT_EVENT4_BOARD") };
        // Each name is assigned as soon as it is read, so a fault further down leaves the names
        // above it new and those below it as they were.
        currentFileNameDataEvent4_Packs = settings.Text("DATAEVT_EVENT4_PACKS");
        currentFileNameDataEvent4_Gachas = settings.Text("DATAEVT_EVENT4_GACHAS");
        currentFileNameDataEvent4_Quest = settings.Text("DATAEVT_EVENT4_QUEST");
        // The fallback is the field's present value, so a settings text without this key keeps the
        // name from an earlier load, if there was one, and not necessarily the built-in one.
        currentFileNameDataEvent4_QuestV2 = settings.TextOr("DATAEVT_EVENT4_QUESTV2", currentFileNameDataEvent4_QuestV2);
        currentFileNameDataEvent4_DailyQuest = settings.Text("DATAEVT_EVENT4_DAILY_QUEST");
        currentFileNameDataEvent4_QuestWeeklyReward = settings.Text("DATAEVT_EVENT4_QUEST_WEEKLY_REWARD");
        currentFileNameDataEvent4_Redeem = settings.Text("DATAEVT_EVENT4_REDEEM");
        currentFileNameDataEvent4_RedeemBigReward = settings.Text("DATAEVT_EVENT4_REDEEM_BIGREWARD");
    }
}
