/*
 * Creates every part of the message box once and then fits them to the text and kind being shown.
 * Build adds the caption, the item's well, the waiting sign, the stars and all five buttons.
 * Refresh fills them from text and crtType, measures the caption, sets the frame's height and
 * places the parts below one another, then leaves the details to ShowItem, ShowButtons and
 * ShowStars. Step turns the waiting sign and runs the light along the stars. The back key is led
 * to the button handler that suits the kind.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Services;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Ui;

/// <summary>What the box looks like: a heading, what it says, perhaps a thing with its price, and the buttons of its kind.</summary>
public sealed partial class VMessageBox
{
    private const float BoxWidth = 480f;

    /// <summary>An item type: the caption holds two lines, parted by a colon.</summary>
    private const int TwoLines = 1;

    private const float ItemHeight = 80f;
    /// <summary>
    /// The kinds of price that ShowItem shows with a figure and a coin; any other kind hides both.
    /// The numbers are those of PriceType, to which the kind is cast for its icon.
    /// </summary>
    private const int PriceGold = 1,
        PriceCash = 2,
        PriceMedal = 5;

    /// <summary>
    /// Build fills these fields, so Refresh may run only after it.
    /// </summary>
    private DialogFrame frame = null!;
    private Label txtCaption = null!;
    private Sprite goItemShow = null!;
    private Sprite goLoading = null!;
    private Button btnYes = null!;
    private Button btnNo = null!;
    private Button btnOK = null!;
    private Button btnBack = null!;
    private Button btnTri = null!;

    /// <summary>The text decides how high the box is.</summary>
    public override void Refresh()
    {
        frame.Title = text.Title;
        frame.Accent = text.IsGrave ? Palette.Danger : Palette.Signal;
        // The height is opened before the new text is set and measured, so that the one left by
        // the last text does not stand. The rect below then closes it to the words.
        txtCaption.Height = 400f;
        txtCaption.Text = Words(text);
        goLoading.Object.Active = text.IsWaiting || crtType == VMessageType.Blank;
        goItemShow.Object.Active = text.Item != null || HasPrice(text) || text.RewardPicture != "";
        stars.Object.Active = crtType == VMessageType.CustomRateApp;
        // Each part that is shown brings its own gap, and a hidden one counts 0. A caption 60 high
        // above an item gives 60 + Gap and 80 + Gap, so the item begins right below the words'
        // gap. A Blank box has no buttons, and their height is taken off again.
        float words = txtCaption.Text == "" ? 0f : txtCaption.TextHeight + Metrics.Gap;
        float item = goItemShow.Object.Active ? ItemHeight + Metrics.Gap : 0f;
        float foot = crtType == VMessageType.Blank ? DialogFrame.ButtonHeight + Metrics.Small : 0f;
        frame.Height =
            DialogFrame.Chrome - Metrics.Hair + words + item + (stars.Object.Active ? StarHeight + Metrics.Gap : 0f) - foot;

        // The frame's height has to be set before this, since the places are cut from its Content.
        // Item and stars start at the sums measured above; an absent item adds 0, and the stars
        // move up.
        txtCaption.Rect = frame.Content.TopPart(words + 2f);
        goItemShow.Rect = frame.Content.WithoutTop(words).TopPart(ItemHeight);
        stars.Rect = frame.Content.WithoutTop(words + item).TopPart(StarHeight);
        ShowItem();
        ShowButtons();
        ShowStars();
    }

    protected override void Build()
    {
        // The height of 200 is only a beginning, as Refresh sets it from the text. The buttons
        // likewise start with a blank caption on one common place, until ShowButtons names and
        // arranges them.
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
        goLoading = box.AddSymbol(
            "goLoading",
            "repeat",
            box.Room().Inset(Metrics.Margin).TopPart(28f).RightPart(28f),
            Palette.Signal
        );
        AddStars();
        btnNo = box.AddButton("BtnNo", " ", frame.Foot, OnBtnNo);
        btnYes = box.AddButton("BtnYes", " ", frame.Foot, OnBtnYes);
        btnOK = box.AddButton("BtnOK", " ", frame.Foot, OnBtnOK, ButtonKind.Primary);
        btnBack = box.AddButton("BtnBack", " ", frame.Foot, OnBtnBack, ButtonKind.Primary);
        btnTri = box.AddButton("BtnTri", " ", frame.Foot, OnBtnTri, ButtonKind.Primary);
    }

    protected override void Step()
    {
        const float DegreesASecond = 240f;
        // One turn takes 1.5 seconds: at 2 seconds 480 degrees leave 120. The remainder is taken
        // in double before the cast, so a long running time does not make the turning coarse.
        goLoading.Object.LocalAngles = new(0f, 0f, -(float)(Clock.RealTime * DegreesASecond % 360.0));
        InviteToRate();
    }

    private void ShowButtons()
    {
        // The order in the list is the order handed to the frame, and ExitGame has Yes and No the
        // other way round than the default. A kind that is not named here gets No and Yes.
        Button[] wanted = crtType switch
        {
            VMessageType.Information => [btnBack],
            VMessageType.OKBtnOnly or VMessageType.GDPROKOnly or VMessageType.GetReward => [btnOK],
            VMessageType.ExitGame => [btnYes, btnNo],
            VMessageType.CustomOfferWall => [btnNo, btnTri],
            VMessageType.Blank => [],
            _ => [btnNo, btnYes],
        };
        // The union puts the wanted buttons first and adds the others once each, marked as not
        // wanted. The frame thus hears of all five, and a button of the last kind does not stay
        // behind.
        frame.Arrange([
            .. wanted.Union([btnYes, btnNo, btnOK, btnBack, btnTri]).Select(button => (button, wanted.Contains(button))),
        ]);
        // Only the offer wall ties this button to a video being available, and its caption follows
        // from the same test.
        btnTri.IsInteractable = crtType != VMessageType.CustomOfferWall || HasFreeGoldVideo;
        btnTri.SetText(btnTri.IsInteractable ? Say("Watch a video") : Say("No video available"));
        // In a grave question the emphasis changes sides: Yes looks dangerous and No becomes the
        // primary button.
        btnYes.SetKind(text.IsGrave ? ButtonKind.Danger : ButtonKind.Primary);
        btnNo.SetKind(text.IsGrave ? ButtonKind.Primary : ButtonKind.Second);
        btnYes.SetText(Say(text.Yes == "" ? "YES" : text.Yes));
        btnNo.SetText(Say(text.No == "" ? "NO" : text.No));
        btnOK.SetText(Say(text.Ok == "" ? "OK" : text.Ok));
        btnBack.SetText(Say(text.Back == "" ? "BACK" : text.Back));
    }

    /// <summary>The map's limits hold for the offer, and those of free gold for the video that it starts.</summary>
    private static bool HasFreeGoldVideo =>
        VSystem.instance.adsController is var ads
        && ads.CanShowVideoAds(SEGMENT_ID.WORLDMAP)
        && ads.CanShowVideoAds(SEGMENT_ID.FREE_GOLD);

    private static string Words(MessageBoxText text)
    {
        // "Name: Detail" becomes two trimmed lines. Only the first two pieces are taken, and a
        // caption without a colon stays one line.
        string caption = text.Item is { itemType: TwoLines }
            ? string.Join('\n', text.Caption.Split(':').Take(2).Select(line => line.Trim()))
            : text.Caption;
        return text.Warning == "" ? caption : $"{caption}\n[E24B30]{text.Warning}[-]";
    }

    /// <summary>
    /// The two kinds form one pattern, so the price must be above 0 for both.
    /// </summary>
    private bool HasPrice(MessageBoxText text) =>
        crtType is VMessageType.QuestionBuyWithPrice or VMessageType.QuestionBuyWithPrice_Simple && text.Price > 0;

    /// <summary>The thing that is offered, or the price that is asked.</summary>
    private void ShowItem()
    {
        // An item goes before the reward's picture, its name before the gun's, and its price, if
        // above 0, before the text's.
        ItemInfoShow? item = text.Item;
        string icon = item?.nameIcon ?? text.RewardPicture;
        Sprite picture = goItemShow.Part<Sprite>("Icon");
        ShowPicture(picture, icon);

        bool hasAmount = item is { isShowAmount: true, amount: > 0 };
        // The icon takes 88 at the left if there is one, and 120 at the right stay free for the
        // price. With an amount the name moves up by 10 to make room for the line below it.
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
        // The figure must be set before the coin is placed, because the coin stands left of it by
        // the width of its text.
        figure.Text = VUtil.GetStringFormatNum(price);
        coin.SpriteName = Icons.SpriteName(PriceButton.IconOf((PriceType)kind));
        coin.Rect = goItemShow
            .LocalRect.WithoutRight(figure.TextWidth + Metrics.Inset + Metrics.Small)
            .RightPart(40f)
            .Centre(40f, 40f);
    }

    /// <summary>An icon, a glove or a gun's skin; one that is not here yet is fetched and appears when it arrives.</summary>
    private void ShowPicture(Sprite picture, string name, bool mayFetch = true)
    {
        // The sprite is set first, since the checks below look at the picture itself. A name
        // unknown to Icons.Items is used as it is.
        picture.Show(Sprite.InterfaceAtlas, Icons.Items.ContainsKey(name) ? Icons.SpriteName(name) : name);
        bool isHere =
            name != ""
            && (text.RewardKind == "glove" ? VUtil.CheckAtlasGloveHaveSprite(picture) : VUtil.CheckAtlatHaveSprite(picture));
        picture.Object.Active = isHere;
        if (isHere)
        {
            // A reward has the well to itself.
            Area room =
                text.Item == null
                    ? goItemShow.LocalRect.Inset(Metrics.Hair)
                    : goItemShow.LocalRect.LeftPart(84f).Centre(58f, 58f);
            // The natural size must be taken before the scale is worked out from it. The smaller
            // ratio keeps the proportions and fits both sides: 116 by 58 in a room of 58 by 58
            // gives 0.5, so 58 by 29.
            picture.TakeNaturalSize();
            float scale = MathF.Min(room.Width / picture.Width, room.Height / picture.Height);
            picture.Rect = room.Centre(picture.Width * scale, picture.Height * scale);
        }
        else if (mayFetch && name != "" && name == text.RewardPicture)
        {
            // The box may show another text by the time the download ends. The callback therefore
            // draws only if the picture still exists and the text is the same object, and it
            // passes mayFetch as false so that a picture still not found is not requested again
            // and again.
            MessageBoxText asked = text;
            VSystem.instance.RequestDownloadSkinFromCDN(
                name,
                () =>
                {
                    if (picture.Exists() && ReferenceEquals(text, asked))
                    {
                        ShowPicture(picture, name, mayFetch: false);
                    }
                },
                null,
                silentDownload: true
            );
        }
    }

    /// <summary>
    /// A gun of 0 or below, or one without a record, gives an empty name.
    /// </summary>
    private static string GunName(int gun) =>
        gun > 0 && ConfigManager.instance.configItem.GetConfigByID(gun) is { } record ? VUtil.GetString(record.idName) : "";

    /// <summary>The back key takes the way that changes nothing.</summary>
    protected override void OnBack()
    {
        switch (crtType)
        {
            // A Blank box has no button, so the key does nothing.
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
