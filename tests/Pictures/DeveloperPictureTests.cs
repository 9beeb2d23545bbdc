/*
 * Photographs panels and tools that show in developer mode. Each test passes Shoot an action that
 * opens its panel; Shoot turns the mode on, arrives at the screen, runs the action, lets 0.3
 * seconds pass and fails if the layout check finds any fault.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Campaign.RegionScreen;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Developer;
using SableFen.Game.Progression.Ranks;
using SableFen.Game.Store;
using SableFen.Game.Ui;
using SableFen.Screens;

namespace SableFen.Pictures;

/// <summary>What only developers see, and so is not in the screen catalogue.</summary>
public sealed class DeveloperPictureTests
{
    [PictureFact]
    public void Map_panel() => Shoot("developer-map", () => FastPlay.instance!.ShowHide());

    [PictureFact]
    public void Battle_panel_payment_faults_and_season_badges() => Shoot("developer-battle", () =>
        {
            GuiManager gui = GuiManager.instance;
            gui.Show(gui.uiShowHideModelControl);
            SceneObject map = gui.bigMap.Object;
            map.AddPanel("Faults", map.Room()).Object.Add<HudController>().render = true;
            for (int i = 0; i < 5; i++)
            {
                // Five badges stand 150 apart from x = -300 to 300, and get the icon numbers 1,
                // 13, 25, 37 and 49.
                RankIconControl badge = RankIconControl.Add(map, $"Badge{i}", new Area(150f * i - 300f, -220f, 110f, 140f));
                badge.regionMissionType = RegionMissionType.PvP;
                badge.InitIcon(1 + 12 * i);
            }
        });

    [PictureFact]
    public void Region_screen_with_its_tool() => Shoot("developer-region", () =>
        {
            // The regions are unlocked and the progress is set before EnterRegion, so that the
            // screen opens on this state.
            VSystem.instance.regionManager.UnlockAllRegion();
            (VSystem.instance.userData.piggyBank_CurStep, VSystem.instance.userData.isPlayedMainMission5) = (20, true);
            RegionMap.curRegionId = 1;
            GuiManager.instance.bigMap.EnterRegion();
        });

    private static void Shoot(string name, Action open) => Studio.Shot(name, () =>
        {
            // The mode is set before arriving, so that the screen is already built with it on.
            DeveloperMode.IsOn = true;
            ScreenCase.Arrive(isBeforeMap: false);
            open();
            ScreenCase.Pass(0.3f);
            Assert.True(!LayoutCheck.Faults().Any(), string.Join('\n', LayoutCheck.Faults()));
        });
}
