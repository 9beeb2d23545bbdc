using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Services;

namespace SableFen.Game.Campaign;

/// <summary>Whoever adds experience raises its event; here it turns into levels, wherever the player is.</summary>
public sealed partial class ControlMap2D
{
    private bool isLevelingUp;

    private void XPChange()
    {
        VSystem system = VSystem.instance;
        if (isLevelingUp || !IsLevelFull(system))
        {
            return;
        }

        isLevelingUp = true;
        try
        {
            RaiseLevel(system); // The rank and what it is worth.
            system.SaveChange();
        }
        finally
        {
            isLevelingUp = false;
        }

        TrackingManager.LogLevelUp(LogDashboard.ALL);
    }

    private static void RaiseLevel(VSystem system)
    {
        while (IsLevelFull(system))
        {
            system.XP -= Needed(system);
            system.level++;
        }

        system.crosspromotionController.MonitorLevelUp();
        system.IncreaseFullAP();
        system.RankUp();
    }

    /// <summary>Once for each level gained, so that no step that waits for an exact level is skipped.</summary>
    private void LevelChange()
    {
        Refresh();
        Endlesshandler(Game.level, false);
        if (Game.level == VDefine.MAX_DAILY_MISSION_SHOW)
        {
            Game.CallUnlockDailyQuest();
        }

        if (Game.level >= VDefine.LEVEL_UNLOCK_CHALLENGE_MODE)
        {
            Game.CreateChallengeMission();
        }

        if (Game.CM_IsActive())
        {
            AddDefaultIconOnMap(ChallengeIcon);
        }

        ActiveTriggerPromo();
    }

    private static bool IsLevelFull(VSystem system) => Needed(system) is > 0 and int needed && system.XP >= needed;

    /// <summary>Experience that the present level takes.</summary>
    private static int Needed(VSystem system) => ConfigManager.instance.configLevelUp.GetConfigByLevel(system.level)?.exp ?? 0;
}
