/*
 * Builds one tile for each configured gift row and, from the same rows, a PromoPack that it puts
 * in VSystem.instance.firstPurchasePack, so that what is shown and what is stored agree. ShowMe
 * picks the mode before opening, and Refresh turns that mode into a choice of buttons: OK alone,
 * or Cancel and the way to the bank. The purchase itself is not made here.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Bank;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Offers;

/// <summary>Shows the gift that comes with the first purchase. From its first showing on, that purchase brings the gift.</summary>
[Template("Prefab/UI/DialogFirstPurchase")]
public sealed class DialogFirstPurchase : GameScreen
{
    private const int FontSize = 18;

    private DialogFrame frame = null!;
    private Button btnOK = null!,
        btnBuyNow = null!,
        btnCancel = null!;
    private bool isNotice;

    public override ScreenLayer Layer => ScreenLayer.Dialog;

    /// <param name="isOnlyNotice">Nothing is to be bought here: only OK is offered.</param>
    public void ShowMe(bool isOnlyNotice = false)
    {
        // Set before Open, so that Refresh arranges the buttons by this showing's mode and not by
        // the last one's.
        isNotice = isOnlyNotice;
        Open();
    }

    public void BtnBuyNowClick()
    {
        Close();
        GuiManager.instance.guiPayment.ShowPayment(BankShopTab.PayMoney);
    }

    public override void Refresh() => frame.Arrange((btnOK, isNotice), (btnCancel, !isNotice), (btnBuyNow, !isNotice));

    protected override void Build()
    {
        // Rows of type NONE get neither a tile nor a place in the gift.
        List<FirstPurchaseItemRecord> rows = ConfigManager
            .instance.configFirstPurchaseItem.GetListItem()
            .FindAll(row => row.type != "NONE");
        frame = AddFrame(Say("First purchase gift"), 640f, 330f);
        SceneObject box = frame.Object;
        box.AddLight("Glow", "light", frame.Body.Centre(640f, 240f), Palette.Signal, 0.2f);
        var gift = new PromoPack();
        // Each row takes one column. Math.Max keeps the division at one column when no row is
        // left, and Zip then yields nothing, so the gift stays empty.
        foreach ((FirstPurchaseItemRecord row, Area place) in rows.Zip(frame.Body.Columns(Math.Max(1, rows.Count), Metrics.Gap)))
        {
            gift.Add(row.type, row.item, row.icon, row.amount);
            SceneObject card = box.AddPlate($"Item{row.index}", "well", place).Object;
            card.AddGroup("Tile", card.Room().Move(0f, 14f))
                .Object.Add<PromoPackItem>(made => made.Build())
                .InitInfo(TileOf(row));
        }

        VSystem.instance.firstPurchasePack = gift;
        // All three share the foot; Refresh decides which of them are there.
        btnOK = box.AddButton("BtnOK", Say("OK"), frame.Foot, Close);
        btnCancel = box.AddButton("BtnCancel", Say("Cancel"), frame.Foot, Close);
        btnBuyNow = box.AddButton("BtnBuyNow", Say("Bank"), frame.Foot, BtnBuyNowClick, ButtonKind.Primary);
    }

    private static RecommendPackItemRecord TileOf(FirstPurchaseItemRecord row) =>
        new()
        {
            type = row.type,
            item = row.item,
            icon = row.icon,
            amount = row.amount,
            scale = row.scale,
            posY1 = -70f,
            size1 = FontSize,
            color1 = row.type == "BOOST" ? "FFEB04" : "",
            exScale = 1f,
            desScale = 1f,
            label1FontStyle = -1,
            label2FontStyle = -1,
        };
}
