/*
 * Adds a coin, a price and a caption to an ordinary button, and colours them by what the player
 * owns. Add makes the button and has Build create the labels and the icon; Show then fills them
 * and may be called again for another offer. The balance is compared only during Show, so a change
 * of money needs a new call.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;

namespace SableFen.Game.Ui;

/// <summary>A button that names its price. It warns before it is pressed: what the player cannot pay is red, and the button quiet.</summary>
public sealed class PriceButton : Component
{
    public const float Height = 52f;

    private Label caption = null!;
    private Label figure = null!;
    private Sprite icon = null!;

    public Button Button { get; private set; } = null!;

    /// <summary>As it shows it: this much its press may take.</summary>
    public int Price { get; private set; }

    public static PriceButton Add(SceneObject parent, string name, Area place, Action pressed)
    {
        Button button = parent.AddButton(name, "", place, pressed);
        return button.Object.Add<PriceButton>(made => made.Build(button));
    }

    public static string IconOf(PriceType coin) =>
        coin switch
        {
            PriceType.PriceTypeGame => "cash",
            PriceType.PriceTypeMedal or PriceType.PricePVPMedal => "medal",
            _ => "gold",
        };

    /// <summary>
    /// The cases have to match those of IconOf, or the coin shown would differ from the balance
    /// compared. Any type not listed counts as gold and is compared with payMoney.
    /// </summary>
    public static int Balance(PriceType coin) =>
        coin switch
        {
            PriceType.PriceTypeGame => VSystem.instance.gameMoney,
            PriceType.PriceTypeMedal or PriceType.PricePVPMedal => VSystem.instance.pvpMedal,
            _ => VSystem.instance.payMoney,
        };

    /// <param name="isMain">The primary button of its screen, as long as the price can be paid.</param>
    public void Show(string text, int price, PriceType coin, bool isMain)
    {
        // An exact balance suffices: 500 against a price of 500 is affordable, 499 is not.
        bool affordable = Balance(coin) >= price;
        Price = price;
        Button.HasPrice = price > 0;
        Object.Active = true;
        Button.SetKind(isMain && affordable ? ButtonKind.Primary : ButtonKind.Second);
        caption.Text = text;
        icon.SpriteName = Icons.SpriteName(IconOf(coin));

        // Coin and figure are centred together.
        Area line = Button.Face!.Room().WithoutTop(20f).WithoutBottom(3f);
        figure.Rect = line;
        // Set before TextWidth is read below, because the centring depends on the width of the new
        // figure.
        figure.Text = VUtil.GetStringFormatNum(price);
        figure.Color = affordable ? Button.Style!.ContentColor : Palette.Danger;
        // As wide as the figure, the icon and the gap together: a figure 40 wide gives 40 +
        // IconSmall + Hair. The figure then skips the icon and gap at the left, and the icon takes
        // that left part.
        Area middle = line.Centre(figure.TextWidth + Metrics.IconSmall + Metrics.Hair, line.Height);
        figure.Rect = middle.WithoutLeft(Metrics.IconSmall + Metrics.Hair);
        // On a line lower than the icon, the icon shrinks to the line's height and stays square.
        float size = MathF.Min(Metrics.IconSmall, line.Height);
        icon.Rect = middle.LeftPart(Metrics.IconSmall).Centre(size, size);
    }

    private void Build(Button button)
    {
        Button = button;
        SceneObject face = button.Face!;
        Area top = face.Room().TopPart(22f).Inset(Metrics.Small, 0f).Move(0f, -3f);
        caption = face.AddLabel("Text", "", TypeScale.Caption, top, align: TextAlign.Centre);
        // Only the caption is handed to the button for tinting; Show colours the figure itself,
        // since it may have to be red.
        button.AddTinted(caption);
        figure = face.AddLabel("Price", "", TypeScale.Figure, face.Room());
        icon = face.AddIcon("Coin", "gold", face.Room());
    }
}
