using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Arsenal;
using SableFen.Game.Config;
using SableFen.Game.Core;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Ui;

/// <summary>What the box looks like: a heading, what it says, perhaps a thing with its price, and the buttons of its kind.</summary>
public sealed partial class VMessageBox
{
    private const float BoxWidth = 480f;

    private const float ItemHeight = 80f;
    private const int PriceGold = 1,
        PriceCash = 2,
        PriceMedal = 5;

    private DialogFrame frame = null!;
    private Label txtCaption = null!;
    private Sprite goItemShow = null!;
    private Button btnYes = null!;
    private Button btnNo = null!;
    private Button btnOK = null!;
    private Button btnBack = null!;
    private Button btnTri = null!;

    /// <summary>The text decides how high the box is.</summary>
    public override void Refresh()
    {
        frame.Title = text.Title;
        frame.Accent = crtType == VMessageType.ExitGame ? Palette.Danger : Palette.Signal;
        txtCaption.Height = 400f;
        txtCaption.Text = Words(text);
        goItemShow.Object.Active = text.Item != null || HasPrice(text) || text.RewardPicture != "";
        stars.Object.Active = crtType == VMessageType.CustomRateApp;
        float words = txtCaption.Text == "" ? 0f : txtCaption.TextHeight + Metrics.Gap;
        float item = goItemShow.Object.Active ? ItemHeight + Metrics.Gap : 0f;
        float foot = crtType == VMessageType.Blank ? DialogFrame.ButtonHeight + Metrics.Small : 0f;
        frame.Height =
            DialogFrame.Chrome - Metrics.Hair + words + item + (stars.Object.Active ? StarHeight + Metrics.Gap : 0f) - foot;

        txtCaption.Rect = frame.Content.TopPart(words + 2f);
        goItemShow.Rect = frame.Content.WithoutTop(words).TopPart(ItemHeight);
        stars.Rect = frame.Content.WithoutTop(words + item).TopPart(StarHeight);
        ShowItem();
        ShowButtons();
        ShowStars();
    }

    protected override void Build()
    {
        frame = AddFrame("", BoxWidth, 200f);
        SceneObject box = frame.Object;
        txtCaption = box.AddText("Caption", "", frame.Content);
        goItemShow = box.AddPlate("Item", "well", frame.Content.TopPart(ItemHeight));
        SceneObject well = goItemShow.Object;
        well.AddSprite("Icon", "", well.Room().LeftPart(84f).Centre(58f, 58f));
        well.AddLabel("Name", "", TypeScale.Strong, well.Room());
        well.AddLabel("Amount", "", TypeScale.Body, well.Room(), Palette.Ash);
        well.AddLabel("Price", "", TypeScale.Heading, well.Room().WithoutRight(Metrics.Inset), align: TextAlign.Right);
        well.AddIcon("Coin", "gold", well.Room());
        AddStars();
        btnNo = box.AddButton("BtnNo", " ", frame.Foot, OnBtnNo);
        btnYes = box.AddButton("BtnYes", " ", frame.Foot, OnBtnYes);
        btnOK = box.AddButton("BtnOK", " ", frame.Foot, OnBtnOK, ButtonKind.Primary);
        btnBack = box.AddButton("BtnBack", " ", frame.Foot, OnBtnBack);
        btnTri = box.AddButton("BtnTri", " ", frame.Foot, OnBtnTri, ButtonKind.Primary);
    }

    private void ShowButtons()
    {
        bool isExit = crtType == VMessageType.ExitGame;
        Button[] wanted = crtType switch
        {
            VMessageType.Information => [btnBack],
            VMessageType.OKBtnOnly or VMessageType.GDPROKOnly or VMessageType.GetReward => [btnOK],
            VMessageType.ExitGame => [btnYes, btnNo],
            VMessageType.CustomOfferWall => [btnNo, btnTri],
            VMessageType.Blank => [],
            _ => [btnNo, btnYes],
        };
        frame.Arrange([
            .. wanted.Union([btnYes, btnNo, btnOK, btnBack, btnTri]).Select(button => (button, wanted.Contains(button))),
        ]);
        btnTri.SetText(Say("Watch ads"));
        btnYes.SetKind(isExit ? ButtonKind.Danger : ButtonKind.Primary);
        btnNo.SetKind(isExit ? ButtonKind.Primary : ButtonKind.Second);
        btnYes.SetText(Say(text.Yes == "" ? "YES" : text.Yes));
        btnNo.SetText(Say(text.No == "" ? "NO" : text.No));
        btnOK.SetText(Say(text.Ok == "" ? "OK" : text.Ok));
        btnBack.SetText(Say(text.Back == "" ? "BACK" : text.Back));
    }

    private static string Words(MessageBoxText text) =>
        text.Warning == "" ? text.Caption : $"{text.Caption}\n[E24B30]{text.Warning}[-]";

    private bool HasPrice(MessageBoxText text) =>
        crtType is VMessageType.QuestionBuyWithPrice or VMessageType.QuestionBuyWithPrice_Simple && text.Price > 0;

    /// <summary>The thing that is offered, or the price that is asked.</summary>
    private void ShowItem()
    {
        ItemInfoShow? item = text.Item;
        string icon = item?.nameIcon ?? text.RewardPicture;
        Sprite picture = goItemShow.Part<Sprite>("Icon");
        picture.SpriteName = Icons.Items.ContainsKey(icon) ? Icons.SpriteName(icon) : icon;
        picture.Object.Active = icon != "" && !picture.IsMissing;

        bool hasAmount = item is { isShowAmount: true, amount: > 0 };
        Area room = goItemShow.LocalRect.WithoutLeft(icon != "" ? 88f : Metrics.Inset).WithoutRight(120f);
        Label name = goItemShow.Part<Label>("Name");
        name.Rect = room.Move(0f, hasAmount ? 10f : 0f);
        name.Text = item?.nameItem ?? GunName(text.Gun);
        Label amount = goItemShow.Part<Label>("Amount");
        amount.Rect = room.Move(0f, -10f);
        amount.Text = hasAmount ? $"{item!.strX}{VUtil.GetStringFormatNum(item.amount)}" : "";

        (int price, int kind) = item is { price: > 0 } ? (item.price, item.priceType) : (text.Price, text.PriceType);
        Label figure = goItemShow.Part<Label>("Price");
        Sprite coin = goItemShow.Part<Sprite>("Coin");
        figure.Object.Active = coin.Object.Active = price > 0 && kind is PriceGold or PriceCash or PriceMedal;
        figure.Text = VUtil.GetStringFormatNum(price);
        coin.SpriteName = Icons.SpriteName(PriceButton.IconOf((PriceType)kind));
        coin.Rect = goItemShow
            .LocalRect.WithoutRight(figure.TextWidth + Metrics.Inset + Metrics.Small)
            .RightPart(40f)
            .Centre(40f, 40f);
    }

    private static string GunName(int gun) =>
        gun > 0 && ConfigManager.instance.configItem.GetConfigByID(gun) is { } record ? VUtil.GetString(record.idName) : "";

    /// <summary>The back key takes the way that changes nothing.</summary>
    protected override void OnBack()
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
