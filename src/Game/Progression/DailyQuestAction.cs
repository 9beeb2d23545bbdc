namespace SableFen.Game.Progression;

/// <summary>Where the "go" button of a daily quest leads. Three to five are a mission's difficulty plus two.</summary>
public enum DailyQuestAction
{
    NONE,
    ENTER_ANY_MISSION_SKIP_ACCEPT,
    ENTER_ANY_MISSION,
    ENTER_EASY_MISSION,
    ENTER_MEDIUM_MISSION,
    ENTER_HARD_MISSION,
    ENTER_BOSS_MISSION,
    OPEN_CASINO,
    OPEN_WEAPON,
    OPEN_STORE,
    OPEN_ACHIEVEMENT,
    OPEN_QUEST,
    OPEN_SETTING,
    INVITE_FRIEND,
    USE_FREE_GOLD,
}

/// <summary>The same for event quests; the numbers agree.</summary>
public enum EventQuestAction
{
    NONE,
    ENTER_ANY_MISSION_SKIP_ACCEPT,
    ENTER_ANY_MISSION,
    ENTER_EASY_MISSION,
    ENTER_MEDIUM_MISSION,
    ENTER_HARD_MISSION,
    ENTER_BOSS_MISSION,
    GOTO_CASINO,
}
