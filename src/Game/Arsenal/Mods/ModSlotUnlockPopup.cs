/*
 * Offers the ways to open a locked mod slot and carries out the chosen one. The dialog has two
 * states kept in isConfirming: the offer, and the question whether to spend gold. Refresh draws
 * both from that flag and the slot's config row. Gold is paid and the slot unlocked here, a
 * purchase is only started here, and the PvP button leads to the map.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Offers;
using SableFen.Game.PlayerData;
using SableFen.Game.Seasons;
using SableFen.Game.Store;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Arsenal;

/// <summary>The ways to open a locked mod slot: gold, which is asked about twice, a purchase, or the gear worn in PvP.</summary>
[Template("Prefab/UI/Mod/ModSlotUnlockPopup")]
public sealed class ModSlotUnlockPopup : GameScreen
{
    private const int TextConfirm = 3005,
        TextPay = 10530,
        TextGold = 10531,
        TextTitle = 10532,
        TextSpend = 10533;

    private DialogFrame frame = null!;
    private Label unlockInfo = null!;
    private StampNote stamps = null!;
    private PriceButton btnUnlockGold = null!;
    private Button btnUnlockPay = null!,
        btnPVP = null!,
        btnCancel = null!;
    private ModSlot modslot = null!;
    private bool isConfirming;

    public override ScreenLayer Layer => ScreenLayer.Dialog;

    /// <summary>
    /// Looked up by slotId at each use, so modslot must be set and have a row in the config.
    /// </summary>
    private ModSlotRecord Row => ConfigManager.instance.configModSlot.GetModConfigById(modslot.slotId)!;

    /// <summary>
    /// Starts at the offer each time; OnBack uses this as well to leave the question.
    /// </summary>
    public void ShowPopupUnlockSlot(ModSlot slot)
    {
        (modslot, isConfirming) = (slot, false);
        Open();
    }

    /// <summary>
    /// The first click only turns the dialog into the question, the second one pays. Should the
    /// slot have been opened in the meantime, the first half of the condition is true and Pay is
    /// not called, so no gold is spent. A failed payment leaves the question open.
    /// </summary>
    public void OnClickUnlockGold()
    {
        if (!isConfirming)
        {
            isConfirming = true;
            Refresh();
        }
        else if (modslot.slotstatus != SlotStatus.Lock || ChestSales.Pay(Row.unlockbygold, TradeFeature.ModSlot))
        {
            ModManager.Instance.Unlock(modslot);
            Close();
        }
    }

    /// <summary>
    /// The dialog closes before the purchase starts, and nothing is bought if the slot is no longer
    /// locked. Unlocking is not done here.
    /// </summary>
    public void OnClickUnlockMoney()
    {
        Close();
        if (modslot.slotstatus == SlotStatus.Lock)
        {
            PaymentController.instance.purchaseItemClick(Row.unlockbypaying);
        }
    }

    public void OnClickPVP()
    {
        Close();
        // While PvP is locked, the player gets its Opening text and the screens below stay as they
        // are.
        if (!VSystem.instance.pvpManager.IsUnlocked)
        {
            VSystem.Tell(VSystem.instance.pvpManager.Opening);
            return;
        }

        GuiManager gui = GuiManager.instance;
        // The screens above the map are put away and the region is entered before the map is asked
        // to open PvP.
        gui.modInventoryControl.Close();
        gui.Existing<WorldOpsUI>()?.Hide();
        gui.bigMap.EnterRegion();
        gui.guiRegionMapController.regionMap?.CallOnClickPVP();
    }

    public override void Refresh()
    {
        ModSlotRecord row = Row;
        bool isSold = row.unlockbypaying >= 1;
        frame.Title = VUtil.GetString(isConfirming ? TextConfirm : TextTitle);
        // The question outranks the offer: while confirming, even a slot that is sold for money
        // shows the text about spending gold.
        unlockInfo.Text =
            isConfirming ? VUtil.GetString(TextSpend)
            : isSold ? VUtil.ParseString(TextPay, [VUtil.GetStringFormatNum(row.unlockbygear)])
            : VUtil.GetString(TextGold);
        stamps.Object.Active = isSold && !isConfirming;
        if (isSold)
        {
            ProductPrice.Show(btnUnlockPay, row.unlockbypaying, row.defaultPayPrice);
        }

        // Cancel stays in both states. PvP and the purchase leave during the question, so that
        // gold and Cancel are the only answers.
        frame.Arrange(
            (btnCancel, true),
            (btnPVP, isSold && !isConfirming),
            (btnUnlockGold.Button, row.unlockbygold > 0),
            (btnUnlockPay, isSold && !isConfirming)
        );
        if (row.unlockbygold > 0)
        {
            btnUnlockGold.Show(
                isConfirming ? Say("Confirm") : Say("UNLOCK"),
                row.unlockbygold,
                PriceType.PriceTypePay,
                isMain: true
            );
        }
    }

    protected override void Build()
    {
        frame = AddFrame("", 500f, 250f);
        stamps = StampNote.AddBelow(frame);
        frame.Object.AddSymbol("Lock", "lock", frame.Body.LeftPart(56f), Palette.Signal);
        unlockInfo = frame.Object.AddLabel("Info", "", TypeScale.Body, frame.Body.WithoutLeft(76f));
        unlockInfo.MaxLines = 3;
        Area[] places = frame.ButtonPlaces(2);
        btnCancel = frame.Object.AddButton("BtnCancel", Say("Cancel"), places[0], OnBack);
        btnPVP = frame.Object.AddButton("BtnPVP", Say("PvP"), places[1], OnClickPVP);
        btnUnlockGold = PriceButton.Add(frame.Object, "BtnUnlockGold", places[1], OnClickUnlockGold);
        btnUnlockPay = frame.Object.AddButton("BtnUnlockPay", " ", places[1], OnClickUnlockMoney, ButtonKind.Primary);
    }

    /// <summary>
    /// Serves the Cancel button too: from the question it returns to the offer, from the offer it
    /// closes.
    /// </summary>
    protected override void OnBack()
    {
        if (isConfirming)
        {
            ShowPopupUnlockSlot(modslot);
        }
        else
        {
            Close();
        }
    }

    protected override void Closed() => VSystem.instance.SaveGame();
}
