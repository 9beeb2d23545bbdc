/*
 * Builds one plate for an event pack and fills it from a config record. Add creates the plate and
 * lays out the icon, labels and button once; UpdateInfo must then run to give them content, and
 * can run again to show another pack. The purchase ID it stores is what a press on the button
 * sends to the payment controller.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Store;

namespace SableFen.Game.Offers;

/// <summary>A live event's pack as one line: name, amount and price.</summary>
public sealed class PromoPackPumpkinItem : Component
{
    private Label packName = null!,
        number = null!;
    private Sprite icon = null!;
    private Button price = null!;
    private int purchaseIdOfBtn;

    public static PromoPackPumpkinItem Add(SceneObject parent, string name, Area place) =>
        parent.AddPlate(name, "card", place).Object.Add<PromoPackPumpkinItem>(made => made.Build());

    public void UpdateInfo(RecommendPackRecord cofPack)
    {
        // Only the first listed item is shown. A pack without items leaves the amount blank, since
        // a null amount formats as empty text, and asks for the sprite of an empty name.
        RecommendPackItemRecord? item = ConfigManager
            .instance.configRecommendPackItem_Event.GetListItemByPackID(cofPack.index)
            .FirstOrDefault();
        purchaseIdOfBtn = cofPack.purchaseId;
        packName.Text = CardKit.Word(cofPack.name);
        number.Text = $"{item?.amount}";
        icon.SpriteName = CardKit.SpriteOf(item?.icon ?? "");
        VUtil.CheckAtlatHaveSprite(icon);
        ProductPrice.Show(price, purchaseIdOfBtn, CardKit.Plain(cofPack.price));
    }

    public void BtnBuyPack() => PaymentController.instance.purchaseItemClick(purchaseIdOfBtn);

    private void Build()
    {
        Area row = Object.Room().Inset(Metrics.Small);
        Area[] lines = row.WithoutLeft(56f).WithoutRight(128f).Rows(2, 0f);
        icon = Object.AddSprite("Icon", "", row.LeftPart(48f).Centre(Metrics.IconMedium, Metrics.IconMedium));
        packName = Object.AddLabel("Name", "", TypeScale.Caption, lines[0], Palette.Ash);
        number = Object.AddLabel("Amount", "", TypeScale.Figure, lines[1]);
        price = Object.AddButton("BtnBuy", " ", row.RightPart(120f), BtnBuyPack, ButtonKind.Primary);
    }
}
