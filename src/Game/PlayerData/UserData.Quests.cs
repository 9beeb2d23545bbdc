using SableFen.Game.Progression;

namespace SableFen.Game.PlayerData;

public sealed partial class UserData
{
    /// <summary>Achievements done.</summary>
    public List<int> listAchievedId = [];

    /// <summary>Progress per achievement type.</summary>
    public Dictionary<AchievementType, int> currAchievementData = [];

    /// <summary>Active flag per achievement type.</summary>
    public Dictionary<AchievementType, bool> currAchievementActive = [];

    /// <summary>Main-quest level.</summary>
    public int levelQuestMission;

    /// <summary>Main quests by quest id; nothing until the first quests were handed out.</summary>
    public Dictionary<int, QuestData>? questMissionData;

    /// <summary>Skipped main quests.</summary>
    public List<int> skippedQuest = [];

    /// <summary>Skull rank points.</summary>
    public int currSkull;

    /// <summary>Quest id to received flag.</summary>
    public Dictionary<int, bool> questReceivedStatus = [];

    /// <summary>Quest id to loop count.</summary>
    public Dictionary<int, int> questLoopCount = [];

    /// <summary>Achievement id to loop count.</summary>
    public Dictionary<int, int> achievementLoopCount = [];

    /// <summary>There was a million in cash once, whatever is left of it.</summary>
    public bool hasOwnedFortune;

    /// <summary>Daily quests.</summary>
    public List<DailyQuestData> dailyQuestData = [];

    /// <summary>Daily battle-pass quests.</summary>
    public List<NewQuestData> dailyBattlePassQuest = [];

    /// <summary>The calendar's day for which they were drawn; 0 in profiles from before it was kept.</summary>
    public int DailyBattlePassQuestDay;

    /// <summary>Daily big reward claimed.</summary>
    public bool dailyQuestClaimedBigReward;

    /// <summary>Daily quests not yet opened.</summary>
    public bool dailyQuestNewFeature = true;

    /// <summary>Event quests.</summary>
    public List<EventQuestData> eventQuestData = [];

    /// <summary>Event big reward claimed.</summary>
    public bool eventQuestClaimedBigReward;

    /// <summary>Event quests not yet opened.</summary>
    public bool eventQuestNewFeature = true;
}
