/*
 * Builds the screen cases for the campaign map and for the mission briefing. The map helpers
 * change Sys and the player's data and then show the map. The briefing cases all go through Brief,
 * which sets the level and mission type that the panel reads; BriefDownloaded adds progress before
 * it and uncovers blocks after it.
 */
using SableFen.Game.Campaign;
using SableFen.Game.Campaign.Briefing;
using SableFen.Game.Core;
using SableFen.Game.PlayerData;

namespace SableFen.Screens;

public static partial class ScreenCatalogue
{
    /// <summary>
    /// Shared by the daily mission of the veteran map and by the trial briefing, so both speak of
    /// the same gun.
    /// </summary>
    private const int TrialGun = 7;

    private static ScreenCase[] Map =>
        [
            Case<ControlMap2D>("veteran", ShowVeteran),
            Case<ControlMap2D>("all held", ShowAllHeld),
            Case<ControlMap2D>("weather", ShowWeather),
            Case<ControlMission>("map mission", panel => Brief(panel, MissionType.Normal)),
            Case<ControlMission>("trial", panel =>
            {
                WearOutArmour();
                Brief(panel, MissionType.Trial);
            }),
            Case<ControlMission>("locked", panel => Brief(panel, MissionType.Endless, level: 1)),
            Case<ControlMission>("download", panel => Brief(panel, MissionType.Sniper)),
            Case<ControlMission>("sniper", panel => BriefDownloaded(panel, MissionType.Sniper, "Info/Reward", "Recommend")),
            Case<ControlMission>("endless", panel =>
                BriefDownloaded(panel, MissionType.Endless, "Info/EndlessReward", "HighScore")
            ),
            Case<NPCTextController>(guide => guide.Show()),
            Case<EnterBattleWarning>(warning => warning.Show(1)),
        ];

    private static void ShowWeather(ControlMap2D map)
    {
        // Turns on all four effects at once, before the map is shown, so that they appear
        // together.
        Sys.useMapEffect_Flame = Sys.useMapEffect_Snow = Sys.useMapEffect_Cloud = Sys.useMapEffect_Scanner = true;
        map.Show();
    }

    private static void ShowVeteran(ControlMap2D map)
    {
        Sys.userData.level = 12;
        Sys.userData.pvpMedal = 1250;
        Sys.userData.inventoryBoostItemTimeOfPlay[(int)BoostItems.NeverReload] = 3;
        Sys.guntrainManager.CreateRegionDailyMission(TrialGun);
        map.Show();
    }

    /// <summary>All regions open, and every chip below the balances.</summary>
    private static void ShowAllHeld(ControlMap2D map)
    {
        WinRegions(5);
        Sys.userData.level = 40;
        (Sys.userData.pvpMedal, Sys.userData.level_pvp) = (123456, 30);
        foreach (BoostItems boost in Enum.GetValues<BoostItems>())
        {
            // Gives every boost the same stock, using the numeric value of the enum member as the
            // key.
            Sys.userData.inventoryBoostItemTimeOfPlay[(int)boost] = 12;
        }

        map.Show();
    }

    /// <summary>There is no content host here, so the blocks that a download would uncover are switched on by hand.</summary>
    private static void BriefDownloaded(ControlMission panel, MissionType type, params string[] blocks)
    {
        UserData player = Sys.userData;
        (player.CurMissionSniper, player.FirstTimeEndlessMission) = (6, false);
        (player.CurrentEndlessWave, player.CurrentEndlessZombieKilled, player.CurrentBonusEndlessWave) = (11, 164, 10);
        player.EndlessGunUsed_v2 = new() { [1] = [2, 0], [9] = [1, 0] };
        Brief(panel, type);
        // Must come after Brief, since showing and refreshing the panel decides which blocks are
        // visible and could undo the change.
        panel.Object.Child("Info/MissionDownload")!.Active = false;
        // The start button is added to the blocks of every type, so "sniper" switches on three
        // objects. Child gives null for a path that does not exist, so a mistyped block fails here
        // at once.
        Array.ForEach([.. blocks, "Info/BtnStartMission"], block => panel.Object.Child(block)!.Active = true);
    }

    /// <summary>
    /// The default level of 8 serves most cases, while "locked" passes 1 to fall short of what the
    /// mission asks.
    /// </summary>
    private static void Brief(ControlMission panel, MissionType type, int level = 8)
    {
        Sys.userData.level = level;
        Sys.userData.MissionTrialId = TrialGun;
        Sys.missiontype = type;
        // The type and level are in place by now, as the panel reads them here. Any mission will
        // do, so the first key is taken; an empty dictionary would throw.
        panel.ShowMissionInfo(Sys.userData.dicMission.Keys.First());
        panel.Refresh(); // Ends the typing of the description.
    }
}
