namespace SableFen.Game.Services;

/// <summary>The kinds of reminder. The value is also the id under which the platform knows one.</summary>
public enum NotificationID
{
    FULL_AP = 1,
    FULL_AP_WORLDOPS,
    UPGRADE_GUN_COMPLETED,
    DAILY_MISSION,
    DAILY_REWARDS,
    DAILY_REWARDS_02,
    DAILY_REWARDS_03,
    FULL_AP_PVP,
}
