/*
 * Lists the buttons over the picture and keeps them up to date. The Doors list is read when the
 * screen is built and handed to MapDoorRows. Its conditions, notes, badges and pictures are
 * delegates, so they look at the player's state when they are called and not when the list is
 * made. RefreshDoors has the rows look again, and ShowRegion calls it at the end because several
 * conditions depend on whether the region on display is locked.
 */
using SableFen.Engine;
using SableFen.Game.Arsenal;
using SableFen.Game.Arsenal.Gloves;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Events;
using SableFen.Game.Events.BattlePass;
using SableFen.Game.Offers;
using SableFen.Game.Tutorial;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Campaign.RegionScreen;

/// <summary>The buttons over the region's picture, between the list of kinds and the mission panel.</summary>
public sealed partial class RegionMap
{
    /// <summary>
    /// Set in Build; RefreshDoors, and with it ChangeRegion, must not run before that.
    /// </summary>
    private MapDoorRows doors = null!;
    /// <summary>
    /// The real time, not game time, at which the rows are next due for a refresh.
    /// </summary>
    private double doorsDue;

    /// <summary>A feature adds its line once there is something behind it, as on the world map.</summary>
    private MapDoor[] Doors =>
        [
            // Side: the event, the starter pack, free cash, the piggy bank, the depot; then what the player takes along.
            EventButtonCtrl.In(MapZone.Side, () => CanShowBtn() && EventStatics.instance.Form == EventForm.FORM4),
            new(
                MapZone.Side,
                "PromoPack",
                "PACKAGES",
                "tag",
                GuiManager.instance.bigMap.Payment,
                When: () => CanShowBtn() && StarterPackTicksLeft() > 0,
                Note: () => VUtil.TimeToString(StarterPackTicksLeft())
            ),
            new(MapZone.Side, "FreeCash", "FREE GOLD", "video", GuiManager.instance.bigMap.FreeCashOpen, When: () =>
                CanShowBtn() && TutorialManager.instance.IsTutorialEnd() && ControlMap2D.OffersFreeGold()
            ),
            PiggyBankDoor.In(MapZone.Side, CanShowBtn),
            TimingGiftBtn.In(MapZone.Side, CanShowBtn),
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
                // Gives null when no drone is equipped or its id has no configuration; the badge
                // makes the same test and falls back to an empty text.
                Picture = () =>
                    ModManager.Instance.GetDroneInNormalBattle() is { } drone
                        ? ConfigManager.instance.configMod.GetModConfigById(drone.Id)?.iconName
                        : null,
            },
            new(
                MapZone.Side,
                "Glove",
                "Gloves",
                "shield",
                () => GuiManager.instance.Get<GuiHandSkinInfo>().Show(Game.userData.ActiveHandSkin),
                When: () => Game.userData.ActiveHandSkin > 0 && !IsRegionLock()
            )
            {
                Picture = () => ConfigManager.instance.configHandSkin.GetIDSkinRecords(Game.userData.ActiveHandSkin)?.picName,
            },
            new(MapZone.Side, "CleanRegion", "Completed", "check", OnClickUnlockAllRegion, When: () =>
                VSystem.instance.isUseCheat && !IsRegionLock()
            ),
        ];

    /// <summary>For developers: finishes the region on display.</summary>
    public void OnClickUnlockAllRegion()
    {
        // Nothing changes until the question is confirmed; the other answer merely hides the box.
        VMessageBox box = VMessageBox.instance;
        box.Show(VMessageType.Question, Say("Warning!"), Say("Do you want to clean this region?"), Clean, box.Hide);

        void Clean()
        {
            box.Hide();
            Campaign.CheatCleanCurRegion();
            // Forced, because the latest unlocked region can be the one already on display, and an
            // unforced call would then leave the old icons and progress standing.
            ChangeRegion(GetLastestUnlockedRegionId(), true);
        }
    }

    private void RefreshDoors()
    {
        // Every refresh moves the due time to one second from now, whoever asked for it, so
        // turning a page also puts off the next one.
        doorsDue = Clock.RealTime + 1.0;
        doors.Refresh();
    }
}
