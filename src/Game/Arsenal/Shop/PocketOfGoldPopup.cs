/*
 * Builds a dialog that shows an amount of gold beside a picture, with one button to close it and
 * one that hands the product to the payment controller. Build makes the buy button with a blank
 * caption and Refresh has ProductPrice fill it, so Build has to run first. A click on the buy
 * button leaves the dialog open; it closes when VSystem reports a granted purchase.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Offers;
using SableFen.Game.Store;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Arsenal.Shop;

/// <summary>The weapon shop's offer of gold, which can be bought once.</summary>
[Template("Prefab/UI/PocketOfGold")]
public sealed class PocketOfGoldPopup : GameScreen
{
    private const int Item = (int)PurchaseItems.PocketOfGold;

    private Button buy = null!;

    public override ScreenLayer Layer => ScreenLayer.Dialog;

    /// <summary>
    /// The price is kept in cents: 199 is passed on as 1.99.
    /// </summary>
    public override void Refresh() => ProductPrice.Show(buy, Item, CardKit.Plain(Catalogue.CentsOf(Item) / 100f));

    protected override void Build()
    {
        DialogFrame frame = AddFrame(Say("Pocket of gold"), 540f, 350f);
        StampNote.AddBelow(frame);
        SceneObject box = frame.Object;
        box.AddLight("Rays", "rays", frame.Body.LeftPart(240f).Centre(280f, 250f), Palette.Signal, 0.3f);
        box.AddSprite("Picture", "pack.gold.2", frame.Body.LeftPart(240f).Centre(230f, 172f));
        // The picture keeps the left 240 units and the words start at 266, which leaves a gap of
        // 26.
        Area words = frame.Body.WithoutLeft(266f).WithoutTop(44f);
        box.AddLabel("Once", Say("ONE TIME OFFER!"), TypeScale.Heading, words.TopPart(32f));
        Area amount = words.WithoutTop(36f).TopPart(64f);
        box.AddIcon("Coin", "gold", amount.LeftPart(52f));
        box.AddLabel("Amount", $"{ProductGrant.PocketOfGold}", TypeScale.BigFigure, amount.WithoutLeft(64f), Palette.Signal);
        Area[] places = frame.ButtonPlaces(2);
        box.AddButton("BtnClose", Say("Close"), places[0], Close);
        buy = box.AddButton(
            "BtnGetIt",
            " ",
            places[1],
            () => PaymentController.instance.purchaseItemClick(Item),
            ButtonKind.Primary
        );
    }

    /// <summary>
    /// The granted product is not looked at: a grant of another one closes the dialog too.
    /// </summary>
    protected override void Subscribe() => Listen(VSystem.instance, nameof(VSystem.PurchaseGranted), (Product _) => Close());
}
