/*
 * Builds and fills the card of the sale's gold pack and starts its purchase. The dialog adds it
 * while building, calls InitPackage with the player's product at each refresh, and Show when it
 * opens. The button keeps no product of its own: it buys what InitPackage last stored.
 */
using System.Globalization;
using System.Numerics;
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Store;

namespace SableFen.Game.Offers;

/// <summary>The pack of the dated sale: what it holds, by how much it is cheaper, and its price as the button.</summary>
public sealed class EventPackObject : Component
{
    private Label lblResourceAmount = null!,
        lblSaleoffInfo = null!;
    private Button btnBuy = null!;

    public int m_purchaseItem { get; private set; }

    public static EventPackObject Add(SceneObject parent, Area place) =>
        parent.AddPlate("Package", "well", place).Object.Add<EventPackObject>(made => made.Build());

    public void InitPackage(int itemInfo, float usdPrice, int amount, string saleoffinfo)
    {
        m_purchaseItem = itemInfo;
        lblResourceAmount.Text = amount.ToString(CultureInfo.InvariantCulture);
        // Where the platform takes no money, the percentage is left blank, as the dialog does with
        // its description.
        lblSaleoffInfo.Text = PaymentController.Platform.TakesMoney ? saleoffinfo : "";
        ProductPrice.Show(btnBuy, itemInfo, CardKit.Plain(usdPrice));
    }

    /// <summary>Swings into place.</summary>
    public void Show(float delay)
    {
        const float Seconds = 0.3f;
        TweenScale.Play(Object, 0f, 1f, Seconds, delay: delay);
        TweenRotation swing = Tween.Of<TweenRotation>(Object);
        (swing.From, swing.To, swing.Duration, swing.Delay) = (new Vector3(0f, 0f, -90f), Vector3.Zero, Seconds, delay);
        // The card may have swung before, so the tween goes back to its start at -90 degrees
        // before playing. With the dialog's delay of 0.3 seconds, scale and swing both end at 0.6.
        swing.ResetToBeginning();
        swing.PlayForward();
    }

    public void BtnBuyPack() => PaymentController.instance.purchaseItemClick(m_purchaseItem);

    private void Build()
    {
        Area room = Object.Room().Inset(Metrics.Inset),
            text = room.WithoutLeft(190f);
        Object.AddSprite("Picture", "pack.gold.4", room.LeftPart(180f).Centre(180f, 135f));
        lblResourceAmount = Object.AddLabel("Amount", "", TypeScale.Headline, text.TopPart(44f));
        lblSaleoffInfo = Object.AddLabel("SaleOff", "", TypeScale.Heading, text.WithoutTop(46f).TopPart(30f), Palette.Signal);
        btnBuy = Object.AddButton("BtnBuySaleoff", " ", text.BottomPart(50f), BtnBuyPack, ButtonKind.Primary);
    }
}
