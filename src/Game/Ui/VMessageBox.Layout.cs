using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Ui;

/// <summary>What the box looks like: a heading, what it says, perhaps a thing with its price, and the buttons of its kind.</summary>
public sealed partial class VMessageBox
{
    private const float BoxWidth = 480f;
    private const float ButtonHeight = 50f;
    private const float ItemHeight = 80f;
    private const int PriceGold = 1,
        PriceCash = 2,
        PriceMedal = 5;

    private SceneObject? mainUI;

    private readonly record struct BoxButton(string Name, string Text, Action Pressed, ButtonKind Kind = ButtonKind.Second);

    [Template("Prefab/UI/GuiManager/_UICamera/220VMessageBox")]
    private static SceneObject Build()
    {
        SceneObject box = New("220VMessageBox");
        box.Get<Panel>()!.SortOrder = 50;
        box.Add<VMessageBox>();
        return box;
    }

    private void Clear()
    {
        mainUI.OrNone()?.DestroyNow();
        mainUI = null;
    }

    private void BuildLayout(MessageBoxText text)
    {
        Clear();
        mainUI = Object.AddGroup("MainUI", Object.Room()).Object;
        mainUI.AddCover("Cover");
        SceneObject frame = mainUI.AddPlate("Frame", "panel", mainUI.Room().Centre(BoxWidth, 200f)).Object;
        float inner = BoxWidth - 2f * Metrics.Margin;

        // The text decides how high the box is.
        Label caption = frame.AddText("Caption", Words(text), new Area(0f, 0f, inner, 400f));
        float words = caption.Text == "" ? 0f : caption.TextHeight + Metrics.Gap;
        float item = text.Item != null || HasPrice(text) || text.RewardPicture != "" ? ItemHeight + Metrics.Gap : 0f;
        BoxButton[] buttons = ButtonsOf(text);
        float stars = crtType == VMessageType.CustomRateApp ? StarHeight + Metrics.Gap : 0f;
        float foot = buttons.Length == 0 ? 0f : ButtonHeight + Metrics.Small;
        float height = 2f * Metrics.Margin + 28f + Metrics.Gap + words + item + stars + foot;
        frame.Get<Sprite>()!.Rect = mainUI.Room().Centre(BoxWidth, height);

        frame.AddFill("Rim", frame.Room().TopPart(3f), crtType == VMessageType.ExitGame ? Palette.Danger : Palette.Signal);
        Area column = frame.Room().Inset(Metrics.Margin);
        frame.AddLabel("Title", text.Title, TypeScale.Heading, column.TopPart(28f));
        column = column.WithoutTop(28f + Metrics.Gap);
        caption.Rect = column.TopPart(words + 2f);
        column = column.WithoutTop(words);
        if (item > 0f)
        {
            BuildItem(frame.AddPlate("Item", "well", column.TopPart(ItemHeight)).Object, text);
            column = column.WithoutTop(item);
        }

        if (stars > 0f)
        {
            BuildStars(frame.AddGroup("Stars", column.TopPart(StarHeight)).Object);
        }

        BuildButtons(frame, column.BottomPart(ButtonHeight), buttons);
        mainUI.OnBack(Escape);
        frame.PopIn();
    }

    private static string Words(MessageBoxText text) =>
        text.Warning == "" ? text.Caption : $"{text.Caption}\n[E24B30]{text.Warning}[-]";

    private bool HasPrice(MessageBoxText text) =>
        crtType is VMessageType.QuestionBuyWithPrice or VMessageType.QuestionBuyWithPrice_Simple && text.Price > 0;

    private BoxButton[] ButtonsOf(MessageBoxText text)
    {
        string Or(string given, string usual) => given == "" ? Say(usual) : Say(given);
        var yes = new BoxButton("BtnYes", Or(text.Yes, "YES"), OnBtnYes, ButtonKind.Primary);
        var no = new BoxButton("BtnNo", Or(text.No, "NO"), OnBtnNo);
        var ok = new BoxButton("BtnOK", Or(text.Ok, "OK"), OnBtnOK, ButtonKind.Primary);
        return crtType switch
        {
            VMessageType.Information => [new BoxButton("BtnBack", Or(text.Back, "BACK"), OnBtnBack)],
            VMessageType.OKBtnOnly or VMessageType.GDPROKOnly or VMessageType.GetReward => [ok],
            VMessageType.ExitGame => [yes with { Kind = ButtonKind.Danger }, no with { Kind = ButtonKind.Primary }],
            VMessageType.CustomOfferWall => [no, new BoxButton("BtnTri", Say("Watch ads"), OnBtnTri, ButtonKind.Primary)],
            VMessageType.Blank => [],
            _ => [no, yes],
        };
    }

    private static void BuildButtons(SceneObject frame, Area row, BoxButton[] buttons)
    {
        if (buttons.Length == 0)
        {
            return;
        }

        Area[] places = buttons.Length == 1 ? [row.RightPart(row.Width / 2f)] : row.Columns(buttons.Length, Metrics.Gap);
        for (int i = 0; i < buttons.Length; i++)
        {
            frame.AddButton(buttons[i].Name, buttons[i].Text, places[i], buttons[i].Pressed, buttons[i].Kind);
        }
    }

    /// <summary>The thing that is offered, or the price that is asked.</summary>
    private static void BuildItem(SceneObject well, MessageBoxText text)
    {
        Area room = well.Room();
        ItemInfoShow? item = text.Item;
        string name = item?.nameItem ?? GunName(text.Gun);
        string icon = item?.nameIcon ?? text.RewardPicture;
        if (icon != "")
        {
            Sprite picture = well.AddSprite(
                "Icon",
                Icons.Items.ContainsKey(icon) ? Icons.SpriteName(icon) : icon,
                room.LeftPart(84f).Centre(58f, 58f)
            );
            picture.On = !picture.IsMissing;
            room = room.WithoutLeft(88f);
        }
        else
        {
            room = room.WithoutLeft(Metrics.Inset);
        }

        bool amount = item is { isShowAmount: true, amount: > 0 };
        well.AddLabel("Name", name, TypeScale.Strong, room.Move(0f, amount ? 10f : 0f).WithoutRight(120f));
        if (amount)
        {
            well.AddLabel(
                "Amount",
                $"{item!.strX}{VUtil.GetStringFormatNum(item.amount)}",
                TypeScale.Body,
                room.Move(0f, -10f),
                Palette.Ash
            );
        }

        (int price, int kind) = item is { price: > 0 } ? (item.price, item.priceType) : (text.Price, text.PriceType);
        string coin = kind switch
        {
            PriceGold => "gold",
            PriceCash => "cash",
            PriceMedal => "medal",
            _ => "",
        };
        if (price > 0 && coin != "")
        {
            Label figure = well.AddLabel(
                "Price",
                VUtil.GetStringFormatNum(price),
                TypeScale.Heading,
                well.Room().WithoutRight(Metrics.Inset),
                align: TextAlign.Right
            );
            well.AddIcon(
                "Coin",
                coin,
                well.Room().RightPart(figure.TextWidth + Metrics.Inset + Metrics.Small + 40f).LeftPart(40f)
            );
        }
    }

    private static string GunName(int gun) =>
        gun > 0 && ConfigManager.instance.configItem.GetConfigByID(gun) is { } record ? VUtil.GetString(record.idName) : "";

    /// <summary>The back key takes the way that changes nothing.</summary>
    private void Escape()
    {
        switch (crtType)
        {
            case VMessageType.Blank:
                break;
            case VMessageType.Information:
                OnBtnBack();
                break;
            case VMessageType.OKBtnOnly or VMessageType.GDPROKOnly or VMessageType.GetReward:
                OnBtnOK();
                break;
            default:
                OnBtnNo();
                break;
        }
    }
}
