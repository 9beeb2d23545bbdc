/*
 * Lists the tutorial screens as cases, each holding an action that opens one screen in the state
 * to be checked. The catalogue finds this property by reflection through its type, ScreenCase[],
 * and its private static access, so changing either would drop the cases without an error. Where
 * the overlay points at a control, the action first opens the page that holds it, lets 0.3 pass,
 * then hands over the control's TouchArea and a story step. The lambdas run only when a case is
 * opened, so they look up live objects at that moment.
 */
using SableFen.Engine;
using SableFen.Game.Arsenal.Shop;
using SableFen.Game.Battle.Player;
using SableFen.Game.Campaign;
using SableFen.Game.Campaign.RegionScreen;
using SableFen.Game.Config;
using SableFen.Game.Tutorial;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Screens;

public static partial class ScreenCatalogue
{
    private static ScreenCase[] Tutorial =>
        [
            Case<NPCGirl>(panel =>
            {
                panel.Show(318002);
                panel.tweenTextMatrix.CompleteEff();
            }) with
            {
                IgnoresEscape = true,
                ProperNames = ["Lucy"],
            },
            Case<TutorialDarkNode>(overlay =>
                overlay.Show(
                    Gui.bigMap.DoorButton("Guns")!.Object.Get<TouchArea>(),
                    ConfigManager.instance.configStoryLine.GetConfigByStep(19)!
                )
            ) with
            {
                IgnoresEscape = true,
            },
            Case<TutorialDarkNode>("start", overlay =>
            {
                // The page's longest hint stands beside the tip.
                Sys.userData.curStepStories[(int)TutorialManager.STORIES.FARM_MISSION] = 0;
                // The complement keeps the rest of the mask, so only what RG_FARM_MISSION stands
                // for is cleared. The player's data is changed before the region is entered, so
                // that the page is built from it.
                Sys.userData.curDataUnlockObj &= ~(long)UnlockManager.UNLOCKINDEX.RG_FARM_MISSION;
                RegionMap page = EnterRegion(main: 2, hasSpecialOps: false);
                // The pass comes between opening the page and looking up its button, so that the
                // overlay gets its target from a page that has already run for a while.
                ScreenCase.Pass(0.3f);
                overlay.Show(
                    page.Object.Below("BtnStart")!.Get<TouchArea>(),
                    ConfigManager.instance.configStoryLine.GetConfigByStep(29)!
                );
            }) with
            {
                IgnoresEscape = true,
                Settles = 1f,
            },
            Case<TutorialDarkNode>("upgrade", overlay =>
            {
                // The action is handed only the overlay, so it has to fetch the shop behind it
                // itself.
                ControlShop shop = Gui.Get<ControlShop>();
                shop.ShowShop();
                ScreenCase.Pass(0.3f);
                overlay.Show(
                    shop.Object.Below("D_ButtonUpgrade")!.Get<TouchArea>(),
                    ConfigManager.instance.configStoryLine.GetConfigByStep(37)!
                );
            }) with
            {
                IgnoresEscape = true,
                Settles = 1f,
            },
            Case<TutorialDarkNode>("part in cash", overlay =>
            {
                ControlShop shop = Gui.Get<ControlShop>();
                // The bench is opened before upgradeCashBtn is looked up, as that is the control
                // this tip points at.
                OpenBench(shop);
                ScreenCase.Pass(0.3f);
                overlay.Show(
                    shop.Object.Below("upgradeCashBtn")!.Get<TouchArea>(),
                    ConfigManager.instance.configStoryLine.GetConfigByStep(39)!
                );
            }) with
            {
                IgnoresEscape = true,
                Settles = 1f,
            },
            Case<TutorialDarkNode>("first rifle", overlay =>
            {
                ControlShop shop = Gui.Get<ControlShop>();
                // This case names the gun to open the shop with, since the tip points at that
                // gun's cash button; the upgrade case leaves the choice to ShowShop.
                shop.ShowShop(GUNID.MP5);
                ScreenCase.Pass(0.3f);
                overlay.Show(
                    shop.Object.Below("A_ButtonBuyWithCash")!.Get<TouchArea>(),
                    ConfigManager.instance.configStoryLine.GetConfigByStep(22)!
                );
            }) with
            {
                IgnoresEscape = true,
                Settles = 1f,
                ProperNames = ["Mc Milan CS5"],
            },
            Case<VTouchAction>(prompt => prompt.Show(Say("Click, or press Enter or Space"), () => { })),
            Case<NewFeaturePopup>("trial", popup => popup.Show(NewFeaturePopup.NewFeature.GunTrial)),
            Case<NewFeaturePopup>("endless", popup => popup.Show(NewFeaturePopup.NewFeature.Endless)),
        ];
}
