using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.PlayerData;
using SableFen.Game.Ui;

namespace SableFen.Game.Campaign;

/// <summary>Sales that begin with a popup on the map, and last an hour.</summary>
public sealed partial class ControlMap2D
{
    private const int BattlesBetweenGunSales = 10,
        FirstGunForSale = 4;

    /// <summary>Who has spent the last trial of never reloading may keep it for less.</summary>
    public void CheckSaleOffBoost()
    {
        bool wasUsed = Game.boostUsedInBattle.Contains(BoostItems.NeverReload);
        Game.boostUsedInBattle.Clear(); // The next battle may have no loadout that would, and is not to offer it again.
        if (
            wasUsed
            && Game.GetTimeOfTrialBoost(BoostItems.NeverReload) == 0
            && !PopupController.Instance.HavePopup(DISPLAY_TYPE.WORLDMAP, POPUP_NAME.SALEOFFBOOST)
        )
        {
            PopupController.Instance.Push(
                _ =>
                {
                    GuiManager gui = GuiManager.instance;
                    gui.Show(gui.boostSaleUIController, BoostItems.NeverReload);
                    gui.boostSaleUIController.CorrectPosition();
                },
                POPUP_NAME.SALEOFFBOOST,
                POPUP_TYPE.CONTROLLER,
                DISPLAY_TYPE.WORLDMAP
            );
        }
    }

    /// <summary>Offers the weakest gun that the player lacks, from a place in the guns' order on.</summary>
    public void ShowSaleGun(int gunindex)
    {
        List<ItemConfig> guns = ConfigManager.instance.configItem.records;
        int first = Math.Max(gunindex, guns.FindIndex(gun => gun.idItem == FirstGunForSale));
        if (
            (guns.Skip(first).FirstOrDefault(IsForSale) ?? guns.Find(IsForSale)) is not { } chosen
            || PopupController.Instance.HavePopup(DISPLAY_TYPE.WORLDMAP, POPUP_NAME.SALEOFFGUN)
        )
        {
            return;
        }

        PopupController.Instance.Push(
            _ => GuiManager.instance.Show(GuiManager.instance.saleUIController, chosen.idItem, true),
            POPUP_NAME.SALEOFFGUN,
            POPUP_TYPE.CONTROLLER,
            DISPLAY_TYPE.WORLDMAP
        );
        Game.guntrainManager.CheckCreateMissionByGunSaleOff(chosen.idItem);

        // The sniper's rifle comes with its own missions.
        static bool IsForSale(ItemConfig gun) =>
            gun is { priceSale: > 0, idItem: not (17 or 18) } && !Game.CheckHaveGun(gun.idItem);
    }

    /// <summary>On the way back from a battle.</summary>
    private void CheckSales()
    {
        CheckSaleOffBoost();
        if (
            Game.previousBattleStatus is PreviousBattleStatus.WIN or PreviousBattleStatus.LOSE
            && Player.playBatleTime % BattlesBetweenGunSales == 0
            && !Game.IsGunSale(Game.idGunSale)
        )
        {
            ShowSaleGun(0);
        }
    }
}
