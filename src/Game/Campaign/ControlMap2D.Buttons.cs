using SableFen.Game.Campaign.RegionScreen;
using SableFen.Game.Core;
using SableFen.Game.Net;
using SableFen.Game.Tutorial;
using SableFen.Game.Ui;

namespace SableFen.Game.Campaign;

/// <summary>What the buttons of the map open. A button whose screen does not exist yet is not shown.</summary>
public sealed partial class ControlMap2D
{
    /// <summary>What most doors ask: they respond, and no step tutorial is pointing elsewhere.</summary>
    public static bool MayEnter => MayClick && !VTutorialManager.isTutorialPlay;

    private static bool MayLeaveMap => MayEnter && !VTutorialManager.isActiveTutorial2;

    /// <summary>The step tutorials send the player to the shop at these steps.</summary>
    private static bool IsShopStep => VSystem.instance.userData is { tutorialStep: 12 or 35 } or { tutorialStep2: 3 };

    /// <summary>The step tutorial sends the player to the depot at this one.</summary>
    private const int DepotStep = 29;

    /// <summary>Into the campaign.</summary>
    public void QuickPlay()
    {
        if (MayEnter)
        {
            RegionMap.curRegionId = -1;
            EnterRegion();
        }
    }

    /// <summary>The region screen, as it was left. Other screens come back to it this way at any time.</summary>
    public void EnterRegion()
    {
        if (BundleUtil.droneAtlas == null && VSystem.instance is { isNetworkAvailable: true, IsDroneAtlasComing: false })
        {
            VSystem.instance.StartDownloadDroneAtlasBundle(null);
        }

        GuiManager.instance.Show(GuiManager.instance.guiRegionMapController);
    }

    /// <summary>The weapon shop: on the gun that is on sale, or else on one whose part has arrived.</summary>
    public void OpenShop()
    {
        if (!MayEnter && !(MayClick && IsShopStep))
        {
            return;
        }

        VSystem game = VSystem.instance;
        int gun = game.IsGunSale(game.idGunSale) ? game.idGunSale : game.CheckUpgradesArrived();
        if (gun > 0)
        {
            GuiManager.instance.controlShop.ShowShop(gun);
        }
        else
        {
            GuiManager.instance.controlShop.ShowShop();
        }
    }

    /// <summary>Points of the map name this.</summary>
    public void Shop() => OpenShop();

    public void OpenCasino() => TimingGift();

    /// <summary>The supply depot. Points of the map name this.</summary>
    public void TimingGift()
    {
        if (MayEnter || (MayClick && VSystem.instance.userData.tutorialStep == DepotStep))
        {
            GuiManager.instance.Show(GuiManager.instance.timingGiftController);
        }
    }

    /// <summary>The settings.</summary>
    public void OptionBtnClick()
    {
        if (MayLeaveMap)
        {
            GuiManager.instance.Show(GuiManager.instance.optionControllerController);
        }
    }

    public void GiftCode()
    {
        if (MayEnter)
        {
            GuiManager.instance.Show(GuiManager.instance.GiftCodeController);
        }
    }

    public static void LikeClick()
    {
        if (MayEnter)
        {
            VSystem.instance.FBLikeClick();
        }
    }

    /// <summary>Without a login the like cannot be checked, so the promised gold would never come.</summary>
    private static bool CanLikePage() =>
        VSystem.instance.IsIconLikeFBShown && VSystem.instance.facebookEventManager.facebookManager.IsLoggedIn();

    public void QuitBtnClick()
    {
        if (MayLeaveMap)
        {
            VSystem.instance.AskToExitGame();
        }
    }

    /// <summary>Signs in first when needed.</summary>
    public void LeaderBoard()
    {
        if (MayClick)
        {
            VSystem.instance.OpenWithGamesService(VSystem.instance.gPGSManager.ShowAllLeaderboardUI);
        }
    }
}
