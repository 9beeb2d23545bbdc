using SableFen.Game.Campaign.RegionScreen;
using SableFen.Game.Core;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Campaign;

/// <summary>What the buttons of the map open. A button whose screen does not exist yet is not shown.</summary>
public sealed partial class ControlMap2D
{
    /// <summary>Into the campaign.</summary>
    public void QuickPlay()
    {
        if (MayClick)
        {
            RegionMap.curRegionId = -1;
            EnterRegion();
        }
    }

    /// <summary>The region screen, as it was left. Other screens come back to it this way at any time.</summary>
    public void EnterRegion() => GuiManager.instance.Show(GuiManager.instance.guiRegionMapController);

    /// <summary>The weapon shop: on the gun that is on sale, or else on one whose part has arrived.</summary>
    public void WeaponBtnClick()
    {
        if (!MayClick)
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

    /// <summary>The settings.</summary>
    public void OptionBtnClick()
    {
        if (MayClick)
        {
            GuiManager.instance.Show(GuiManager.instance.optionControllerController);
        }
    }

    public void QuitBtnClick()
    {
        if (MayClick)
        {
            VSystem.instance.AskToExitGame();
        }
    }

    /// <summary>From the left. A feature adds its button here once there is something behind it.</summary>
    private IEnumerable<MapButton> AvailableMapButtons()
    {
        yield return new MapButton("Guns", "gun", WeaponBtnClick, GunNotice);
        yield return new MapButton("Settings", "settings", OptionBtnClick);
    }

    private static string GunNotice()
    {
        VSystem game = VSystem.instance;
        return game.IsGunSale(game.idGunSale) ? Say("SALE")
            : game.CheckUpgradesArrived() != -1 ? "!"
            : "";
    }
}
