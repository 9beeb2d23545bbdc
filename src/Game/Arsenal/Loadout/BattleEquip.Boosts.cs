using SableFen.Engine;
using SableFen.Game.Bank;
using SableFen.Game.Core;
using SableFen.Game.PlayerData;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Arsenal.Loadout;

/// <summary>Choosing boosts and giving them back. Both rows of controls are in the order of the kinds.</summary>
public sealed partial class BattleEquip
{
    private InventoryBoostControl[] arrIBoostCtrl = [];
    private EquippedBoostControl[] arrEBoostCtrl = [];
    private Label lbNameBoost = null!,
        lbDetailBoost = null!;

    /// <summary>The card that was clicked last.</summary>
    private InventoryBoostControl? curInvtBoostControl;

    /// <summary>The id under which the bank sells a boost; 0 for what is none.</summary>
    public static int GetIdItemByBoostID(BoostItems kind) =>
        kind is >= 0 and < BoostItems.Count ? VSystem.FirstBoostItemId + (int)kind : 0;

    /// <summary>The bank has closed after a purchase: the boost that the player went there for is chosen.</summary>
    public void AutoUseBoost(int idItem)
    {
        if (
            IsOpen
            && curInvtBoostControl is { } card
            && GetIdItemByBoostID(card.boostItem) == idItem
            && Game.GetRemainBoostItemValue(card.boostItem) > 0
        )
        {
            UpdateBoost(card);
        }
    }

    private void UpdateBoost(InventoryBoostControl card)
    {
        if (isLaunched)
        {
            return;
        }

        curInvtBoostControl = card;
        Game.ChooseBoost(card.boostItem);
        Describe(BoostLook.NameOf(card.boostItem), BoostLook.HintOf(card.boostItem));
        if (
            !VSystem.IsRetired(card.boostItem)
            && !Game.IsBoostChosen(card.boostItem)
            && !Game.CheckHaveBoostItems(card.boostItem)
        )
        {
            GuiManager.instance.guiPayment.ShowPayment(BankShopTab.Extra, GetIdItemByBoostID(card.boostItem));
        }
    }

    private void UpdateBoost(EquippedBoostControl cell)
    {
        if (!isLaunched)
        {
            Game.GiveBackBoost(cell.boostItem);
            Describe("", "");
        }
    }

    /// <summary>Boosts that are owned for good, or have trial plays, are chosen without a click.</summary>
    private void ChooseKeptBoosts()
    {
        Game.boostUsedInBattle = [];
        Game.DropLapsedBoosts();
        foreach (BoostItems boost in VSystem.BoostKinds.Where(VSystem.IsPermanent))
        {
            Game.GetValueBoostItemToTracker("A2", boost, Game.GetRemainBoostItemValue(boost));
            Game.ChooseBoost(boost);
        }

        bool hasAny = VSystem.BoostKinds.Any(boost => Game.IsBoostChosen(boost) || Game.CheckHaveBoostItems(boost));
        Describe(Say("Choose your boost(s)"), hasAny ? "" : Say("Click one to buy it in the bank."));
    }

    private void InventoryBoostItemChange()
    {
        Array.ForEach(arrIBoostCtrl, card => card.ResetBoost());
        Array.ForEach(arrEBoostCtrl, cell => cell.ResetBoost());
    }

    private void Describe(string name, string hint) => (lbNameBoost.Text, lbDetailBoost.Text) = (name, hint);
}
