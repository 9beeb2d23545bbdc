/*
 * Adds a button with a caption above and a coin with its price below. The balance is read once,
 * while the button is made, and decides both its kind and the colour of the price, so a button
 * that outlives a change of balance keeps its old look. Nothing here disables the button when the
 * player is short of money; the handler passed in has to deal with that press.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Core;

namespace SableFen.Game.Arsenal.Shop;

/// <summary>A button that names its price. It warns before it is pressed: what the player cannot pay is red, and the button quiet.</summary>
internal static class PriceButton
{
    public const float Height = 52f;

    public static Button AddPriceButton(
        this SceneObject parent,
        string name,
        string text,
        int price,
        PriceType coin,
        Area place,
        Action pressed,
        bool isMain
    )
    {
        // An exact balance is enough: 500 pays a price of 500, 499 does not.
        bool affordable = Balance(coin) >= price;
        ButtonKind kind = isMain && affordable ? ButtonKind.Primary : ButtonKind.Second;
        Button button = parent.AddButton(name, "", place, pressed, kind);
        SceneObject face = button.Face!;
        Area room = face.Room();
        button.AddTinted(
            face.AddLabel(
                "Text",
                text,
                TypeScale.Caption,
                room.TopPart(22f).Inset(Metrics.Small, 0f).Move(0f, -3f),
                align: TextAlign.Centre
            )
        );
        Area line = room.WithoutTop(20f).WithoutBottom(3f);
        Label figure = face.AddLabel("Price", VUtil.GetStringFormatNum(price), TypeScale.Figure, line, align: TextAlign.Centre);
        // The label is made first because its measured width is needed to centre coin and figure
        // as one group.
        float wide = figure.TextWidth + Metrics.IconSmall + Metrics.Hair;
        Area middle = line.Centre(wide, line.Height);
        figure.Rect = middle.WithoutLeft(Metrics.IconSmall + Metrics.Hair);
        figure.Align = TextAlign.Left;
        face.AddIcon("Coin", IconOf(coin), middle.LeftPart(Metrics.IconSmall));
        // A red price stays out of the button's tinted parts, which the caption joins in either
        // case.
        if (affordable)
        {
            button.AddTinted(figure);
        }
        else
        {
            figure.Color = Palette.Danger;
        }

        return button;
    }

    /// <summary>
    /// A coin type without a case counts as gold here and as payMoney in Balance, so a new type
    /// needs a case in both.
    /// </summary>
    public static string IconOf(PriceType coin) =>
        coin switch
        {
            PriceType.PriceTypeGame => "cash",
            PriceType.PriceTypeMedal or PriceType.PricePVPMedal => "medal",
            _ => "gold",
        };

    public static int Balance(PriceType coin) =>
        coin switch
        {
            PriceType.PriceTypeGame => VSystem.instance.gameMoney,
            PriceType.PriceTypeMedal or PriceType.PricePVPMedal => VSystem.instance.pvpMedal,
            _ => VSystem.instance.payMoney,
        };
}
