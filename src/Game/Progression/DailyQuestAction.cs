namespace SableFen.Game.Progression;

/// <summary>Where the "go" button of a quest leads.</summary>
public enum DailyQuestAction
{
    NONE,
    ENTER_ANY_MISSION,
    OPEN_CASINO,
    OPEN_WEAPON,
    OPEN_STORE,
    OPEN_ACHIEVEMENT,
    OPEN_QUEST,
    OPEN_SETTING,
    INVITE_FRIEND,
    USE_FREE_GOLD,
}
