/*
 * Leads from the map's buttons to the bank's tabs and to the energy offers. The bank doors differ
 * in their tab and in how strict their condition is: MayClick is the loosest, MayEnter also bars
 * step tutorials, and MayLeaveMap bars the second tutorial as well. OpenBank adds the test that
 * the game is at the map.
 */
using SableFen.Game.Bank;
using SableFen.Game.Core;
using SableFen.Game.Ui;

namespace SableFen.Game.Campaign;

/// <summary>The ways into the bank and to more energy.</summary>
public sealed partial class ControlMap2D
{
    public void Payment() => OpenBank(BankShopTab.Pack, MayEnter);

    public void PaymentGoldOpen() => OpenBank(BankShopTab.PayMoney, MayClick);

    public void PaymentCashOpen() => OpenBank(BankShopTab.GameMoney, MayClick);

    public void AddMoreClickGold() => OpenBank(BankShopTab.PayMoney, MayLeaveMap);

    public void AddMoreClickCash() => OpenBank(BankShopTab.GameMoney, MayLeaveMap);

    public void AddMoreClickMedal() => OpenBank(BankShopTab.PvPMedal, MayLeaveMap);

    /// <summary>For whichever energy the top bar shows.</summary>
    public void AddMoreClickAP()
    {
        if (!MayClick || VSystem.instance.EnergyOf(TopBar.Energy.Type) is not { } energy)
        {
            return;
        }

        // Full energy is ruled out first, so neither offer below appears at 10 of 10.
        if (energy.curAP >= energy.maxAP)
        {
            VSystem.instance.ShowNotify("Your energy is full. Each battle takes some, and it comes back with time.");
        }
        else if (VSystem.instance.SeasonEnergy.TryGetValue(TopBar.Energy.Type, out PlayerData.ISeasonEnergy? season))
        {
            // Season energies have their own way to ask for more; other types go to the selling
            // box.
            season.Request_AskingCrtAP();
        }
        else
        {
            GuiManager.instance.sellingAPBox.Show(TopBar.Energy.Type);
        }
    }

    private static void OpenBank(BankShopTab tab, bool isAllowed)
    {
        if (isAllowed && VSystem.instance.gameCurState == GameState.GAME_STATE_MAP)
        {
            GuiManager.instance.guiPayment.ShowPayment(tab);
        }
    }
}
