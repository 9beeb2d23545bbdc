/*
 * Sells one chest at a reduced price and opens it once it is paid for. Show stores the chest and
 * the percentage, Refresh writes the full and the reduced price, and Buy charges the reduced one.
 * Refresh runs again whenever PaymoneyChange is raised. Closing the popup, with or without a
 * purchase, withdraws the offer from LootBoxManager.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.PlayerData;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Arsenal;

/// <summary>A chest at a discount, for this once.</summary>
[Template("Prefab/UI/LootBoxShop/ChestOfferPopup")]
public sealed class ChestOfferPopup : GameScreen
{
    private DialogFrame frame = null!;
    private ChestPicture picture = null!;
    private Label discount = null!,
        contents = null!,
        fullPrice = null!;
    private PriceButton buy = null!;
    private GLootBox box = null!;
    private int percent;

    public override ScreenLayer Layer => ScreenLayer.Dialog;

    /// <summary>
    /// Worked out at each read from the same two fields, so the label, the button and the charge
    /// agree.
    /// </summary>
    private int Price => Seasons.WorldOpsOffers.Discounted(box.gold, percent);

    public void Show(GLootBox chest, int percentOff)
    {
        (box, percent) = (chest, percentOff);
        Open();
    }

    public override void Refresh()
    {
        frame.Title = box.Title;
        picture.Show(box);
        discount.Text = string.Format(Say("SALE {0}% OFF"), percent);
        contents.Text = $"{box.DropCount} {Say("MODS")}";
        fullPrice.Text = $"{Say("Gold")}: {VUtil.GetStringFormatNum(box.gold)} > {VUtil.GetStringFormatNum(Price)}";
        buy.Show(Say("BUY"), Price, PriceType.PriceTypePay, isMain: true);
    }

    protected override void Build()
    {
        frame = AddFrame("", 580f, 330f);
        frame.AddCloseButton(Close);
        Area text = frame.Body.WithoutLeft(216f);
        picture = ChestPicture.Add(frame.Object, frame.Body.LeftPart(190f));
        frame.Object.AddLabel("Once", Say("ONE TIME OFFER!"), TypeScale.Caption, text.TopPart(22f), Palette.Ash);
        discount = frame.Object.AddLabel("Discount", "", TypeScale.Headline, text.WithoutTop(22f).TopPart(50f), Palette.Signal);
        contents = frame.Object.AddText("Contents", "", text.WithoutTop(78f).TopPart(52f), Palette.Bone, TypeScale.Heading);
        fullPrice = frame.Object.AddLabel("FullPrice", "", TypeScale.Body, text.BottomPart(30f), Palette.Ash);
        buy = PriceButton.Add(frame.Object, "BtnBuy", frame.ButtonPlaces(1)[0], Buy);
    }

    protected override void Subscribe() => Listen(VSystem.instance, nameof(VSystem.PaymoneyChange), Refresh);

    /// <summary>
    /// The popup's own box field stays set, which lets Buy open the chest after Close has cleared
    /// the manager's reference.
    /// </summary>
    protected override void Closed() => LootBoxManager.instance.boxRecommandConfig = null;

    private void Buy()
    {
        // A refused payment leaves the popup open and the offer standing.
        if (ChestSales.Pay(Price, TradeFeature.GunRecommend))
        {
            Close();
            // No rewards are drawn here, so null goes where BattleChestUnlock passes its finished
            // list.
            GuiManager.instance.lootBoxOpeningUI.Show(box, null, false, false);
        }
    }
}
