using SableFen.Engine;
using SableFen.Game.Arsenal;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Offers;
using SableFen.Game.Ui;
using static SableFen.Game.Campaign.MapZone;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Campaign.RegionScreen;

/// <summary>The buttons over the region's picture, between the list of kinds and the mission panel.</summary>
public sealed partial class RegionMap
{
    private MapDoorRows doors = null!;
    private double doorsDue;

    /// <summary>A feature adds its line once there is something behind it, as on the world map.</summary>
    private MapDoor[] Doors =>
        [
            // Side: the event, the starter pack, free cash, the piggy bank, the depot.
            PiggyBankDoor.In(MapZone.Side, () => !IsRegionLock() && CDNStatus == UI_CDNStatus.READY_TO_PLAY),
            TimingGiftBtn.In(MapZone.Side, () => !IsRegionLock() && CDNStatus == UI_CDNStatus.READY_TO_PLAY),
            new(
                MapZone.Side,
                "Drone",
                "Drone",
                "drone",
                () => GuiManager.instance.Get<PopupEquipDrone>().Show(),
                Badge: () => ModManager.Instance.GetDroneInNormalBattle() is { } drone ? ModItem.LevelText(drone.Level) : "",
                When: () => Campaign.IsWorldOpsUnlock() && !IsRegionLock()
            )
            {
                Picture = () =>
                    ModManager.Instance.GetDroneInNormalBattle() is { } drone
                        ? ConfigManager.instance.configMod.GetModConfigById(drone.Id)?.iconName
                        : null,
            },
            // Tools
            new(Tools, "CleanRegion", "Completed", "check", OnClickUnlockAllRegion, When: () =>
                VSystem.instance.isUseCheat && !IsRegionLock()
            ),
        ];

    /// <summary>For developers: finishes the region on display.</summary>
    public void OnClickUnlockAllRegion()
    {
        VMessageBox box = VMessageBox.instance;
        box.Show(VMessageType.Question, Say("Warning!"), Say("Do you want to clean this region?"), Clean, box.Hide);

        void Clean()
        {
            box.Hide();
            Campaign.CheatCleanCurRegion();
            ChangeRegion(GetLastestUnlockedRegionId(), true);
        }
    }

    private void RefreshDoors()
    {
        doorsDue = Clock.RealTime + 1.0;
        doors.Refresh();
    }
}
