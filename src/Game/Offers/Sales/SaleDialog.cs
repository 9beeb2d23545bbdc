/*
 * Holds the layout and price display that the boost and gun sales share. Build makes the frame
 * with an icon on the left and the percentage, time and two prices on the right, all without
 * content. A subclass calls base.Build first, adds its buttons to Frame.Foot, and fills the rest
 * in its Refresh, where ShowPrices sets both prices.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Ui;

namespace SableFen.Game.Offers;

/// <summary>Announces that one thing is cheaper for an hour. The locker and the bank then sell it at that price.</summary>
public abstract class SaleDialog : GameScreen
{
    private const float WindowWidth = 260f,
        PriceWidth = 165f;

    private Label price = null!,
        priceOld = null!;
    private Sprite coin = null!,
        coinOld = null!;

    public override ScreenLayer Layer => ScreenLayer.Dialog;

    protected DialogFrame Frame { get; private set; } = null!;

    protected Sprite iconGun { get; private set; } = null!;

    protected Label remainTime { get; private set; } = null!;

    protected Label percent { get; private set; } = null!;

    protected static VSystem Game => VSystem.instance;

    /// <summary>
    /// The fraction is cut off, not rounded: from 600 to 400 is 33.3 and gives 33. The old price
    /// must not be 0, as it is the divisor.
    /// </summary>
    protected static int PercentOff(float before, int now) => (int)((before - now) / before * 100f);

    protected override void Build()
    {
        Frame = AddFrame("", 640f, 340f);
        Frame.Accent = Palette.Danger;
        SceneObject box = Frame.Object;
        SceneObject window = box.AddPlate("Window", "well", Frame.Body.LeftPart(WindowWidth)).Object;
        iconGun = window.AddSprite("Icon", "", window.Room().Inset(Metrics.Gap));
        Area text = Frame.Body.WithoutLeft(WindowWidth + Metrics.Margin);
        percent = box.AddLabel("Percent", "", TypeScale.Headline, text.TopPart(44f), Palette.Signal);
        remainTime = box.AddLabel("TimeLeft", "", TypeScale.Strong, text.WithoutTop(50f).TopPart(24f), Palette.Ash);
        Area prices = text.BottomPart(40f);
        (coin, price) = AddPrice("Price", prices.LeftPart(PriceWidth), TypeScale.Headline, Palette.Bone);
        (coinOld, priceOld) = AddPrice("PriceOld", prices.WithoutLeft(PriceWidth), TypeScale.Heading, Palette.Ash);

        (Sprite, Label) AddPrice(string name, Area place, TextStyle style, Color color) =>
            (
                box.AddIcon(name + "Coin", "gold", place.LeftPart(32f).Centre(28f, 28f)),
                box.AddLabel(name, "", style, place.WithoutLeft(36f), color)
            );
    }

    protected void ShowPrices(int now, int before, PriceType currency = PriceType.PriceTypePay)
    {
        coin.SpriteName = Icons.SpriteName("gold");
        coinOld.SpriteName = Icons.SpriteName(PriceButton.IconOf(currency));
        price.Text = VUtil.GetStringFormatNum(now);
        priceOld.Text = VUtil.GetStringFormatNum(before);
        // The strike-through is made at the first call and reused afterwards, so refreshing adds
        // no second line.
        Fill line = priceOld.Object.Child("Line")?.Get<Fill>() ?? priceOld.Object.AddFill("Line", default, Palette.Danger);
        // Measured after the text is set, since its width follows the digits: a price 50 wide gets
        // a line of 56, 3 beyond each end.
        line.Rect = priceOld.LocalRect.LeftPart(priceOld.TextWidth).Centre(priceOld.TextWidth + 6f, 2f);
    }
}
