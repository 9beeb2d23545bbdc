/*
 * Runs the world map's gift dialog in three forms: an offer to watch, a pick of three crates, and
 * a closing OK. WorldMapShow queues a popup whose callback, Offer, draws a gift and hands it to
 * the matching Show method; these go through ShowForm, which sets the form's state and opens the
 * screen. Refresh derives the view from curType, buttons, areBoxesShown, shownKind and curReward.
 * A picked crate leads through SetReward to the payment.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Services;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Offers;

/// <summary>The world map's random gift: three crates to pick from, and a video for another.</summary>
[Template("Prefab/UI/GuiWatchVideo2")]
public sealed partial class GuiWatchVideo2 : GameScreen
{
    private const int TextWatch = 5475,
        TitleOffer = 5476,
        TextOffer = 5477,
        TitlePick = 5478,
        TextWatchAgain = 5479;

    /// <summary>The view count that the map's offers draw with.</summary>
    private const int MapViews = 3;

    private DialogFrame frame = null!;
    private Label labelDis = null!;
    private Button yes = null!,
        no = null!,
        yesOnly = null!;
    private Button[] groupBox = null!;
    private GiftTile reward = null!;

    /// <summary>Which buttons show: watch and decline, or only OK. Neither while the crates wait.</summary>
    private GROUPBUTTON? buttons;
    /// <summary>
    /// True from the opening of the crate form until the first pick or the next form. SetReward
    /// relies on it to pay only once.
    /// </summary>
    private bool areBoxesShown;

    /// <summary>The kind that the tile shows.</summary>
    private Reward shownKind;

    public enum Type
    {
        Watch,
        ClaimAndWatch,
        Claim,
    }

    private enum GROUPBUTTON
    {
        YES,
        NO,
    }

    public Reward curRewardType { get; private set; }

    public int curReward { get; private set; }

    public Type curType { get; private set; }

    public bool isShowWorldMapOffer { get; set; }

    /// <summary>Times it was closed.</summary>
    public int numShowWorldMapOffer { get; private set; }

    /// <summary>Openings since the offer was last closed or claimed.</summary>
    public int curNumAds { get; set; }

    public override ScreenLayer Layer => ScreenLayer.Dialog;

    private static VSystem Game => VSystem.instance;

    private static bool HasVideo => Game.adsController.CanShowVideoAds(SEGMENT_ID.WORLDMAP);

    /// <summary>
    /// Without a video, a running offer ends in the claim form; if none is running, nothing
    /// happens.
    /// </summary>
    public void WorldMapShow(Type _type)
    {
        if (HasVideo)
        {
            PopupController.Instance.Push(
                _ => GuiManager.instance.Get<GuiWatchVideo2>().Offer(_type),
                POPUP_NAME.WATCHVIDEOADS,
                POPUP_TYPE.CONTROLLER,
                DISPLAY_TYPE.WORLDMAP
            );
        }
        else if (isShowWorldMapOffer)
        {
            EndWithClaim();
        }
    }

    /// <summary>
    /// The tile shows this gift at once, so shownKind is set along with it.
    /// </summary>
    public void ShowWatchVideoOffer(Reward type, int number)
    {
        (curRewardType, curReward, shownKind) = (type, number, type);
        ShowForm(Type.Watch, GROUPBUTTON.YES);
    }

    /// <summary>
    /// shownKind keeps its old value: Refresh hides the tile while the crates show, and SetReward
    /// sets the kind at the pick.
    /// </summary>
    public void ShowClaimAndWatchAgain(Reward newrewardtype, int newreward)
    {
        (curRewardType, curReward) = (newrewardtype, newreward);
        ShowForm(Type.ClaimAndWatch, null);
    }

    /// <summary>
    /// Stores no new gift, so the tile shows what the fields already hold.
    /// </summary>
    public void ShowClaim() => ShowForm(Type.Claim, GROUPBUTTON.NO);

    /// <summary>A crate was picked. All three hold the gift on offer, and only the first pick pays.</summary>
    public void SetReward(Reward rewardtype)
    {
        if (!areBoxesShown)
        {
            return;
        }

        // Cleared before the payment, so that a tap on a second crate returns above.
        areBoxesShown = false;
        shownKind = rewardtype;
        // Pays curRewardType and curReward; the argument only decides which kind the tile shows.
        GiveCurrentGift();
        buttons = HasVideo ? GROUPBUTTON.YES : GROUPBUTTON.NO;
        Refresh();
        reward.Object.PopIn();
    }

    public void Hide() => Close();

    /// <summary>
    /// Leaves the dialog open whatever the call returns.
    /// </summary>
    public void OnBtnYes() => Game.adsController.ShowVideoIfOnline(SEGMENT_ID.WORLDMAP);

    /// <summary>
    /// While the crates wait, buttons is null and declining does nothing.
    /// </summary>
    public void OnBtnNo()
    {
        if (buttons != null)
        {
            ClosePopup();
        }
    }

    public void ClosePopup()
    {
        isShowWorldMapOffer = false;
        curNumAds = 0;
        OnBtnYesOnly();
    }

    /// <summary>
    /// Leaves isShowWorldMapOffer and curNumAds alone: ClosePopup clears them before calling this,
    /// and EndWithClaim clears them for the claim form.
    /// </summary>
    public void OnBtnYesOnly()
    {
        numShowWorldMapOffer++;
        Close();
    }

    public override void Refresh()
    {
        bool isPicking = curType == Type.ClaimAndWatch;
        frame.Title = VUtil.GetString(isPicking ? TitlePick : TitleOffer);
        yes.SetText(VUtil.GetString(isPicking ? TextWatchAgain : TextWatch));
        labelDis.Object.Active = curType == Type.Watch;
        Array.ForEach(groupBox, box => box.Object.Active = areBoxesShown);
        // Null hides the tile, both while the crates wait and for a kind without a row in the gift
        // table.
        FreeGift? gift = areBoxesShown ? null : GiftOf(shownKind);
        reward.Object.Active = gift != null;
        reward.Show(gift?.Icon ?? "chest", curReward);
        // YES shows decline and watch together, NO shows OK alone, and null shows none of the
        // three.
        frame.Arrange((no, buttons == GROUPBUTTON.YES), (yes, buttons == GROUPBUTTON.YES), (yesOnly, buttons == GROUPBUTTON.NO));
    }

    protected override void OnBack() => ClosePopup();

    protected override void Build()
    {
        frame = AddFrame("", 500f, 330f);
        SceneObject box = frame.Object;
        frame.AddCloseButton(ClosePopup);
        Area stage = frame.Body.WithoutTop(Metrics.Small);
        reward = GiftTile.Add(box, "Reward", stage.TopPart(112f));
        labelDis = box.AddText(nameof(labelDis), VUtil.GetString(TextOffer), stage.WithoutTop(124f));
        groupBox = [.. frame.Content.WithoutTop(Metrics.Gap).Columns(3, Metrics.Gap).Select(AddBox)];
        no = box.AddButton("BtnNoVideo", Say("Close"), frame.Foot, OnBtnNo);
        yes = box.AddButton("BtnWatchVideo", VUtil.GetString(TextWatch), frame.Foot, OnBtnYes, ButtonKind.Primary);
        yesOnly = box.AddButton("BtnClaim", Say("OK"), frame.Foot, OnBtnYesOnly, ButtonKind.Primary);
    }

    /// <summary>
    /// The handler reads curRewardType when clicked, so crates built once serve later offers too.
    /// </summary>
    private Button AddBox(Area place, int index)
    {
        Button card = frame.Object.AddCard($"Box{index + 1}", place, () => SetReward(curRewardType));
        card.Object.AddLight("Glow", "light", card.Object.Room(), Palette.Signal, 0.25f);
        card.Object.AddIcon("Crate", "chest", card.Object.Room().Inset(Metrics.Inset));
        return card;
    }

    private void Offer(Type form)
    {
        isShowWorldMapOffer = true;
        curNumAds++;
        // A view count of 3 is past the first two, so this is the weighted draw of GiftAt.
        Reward kind = GetWorldMapGift(MapViews);
        switch (form)
        {
            case Type.Watch:
                ShowWatchVideoOffer(kind, AmountOf(kind));
                break;
            case Type.ClaimAndWatch:
                ShowClaimAndWatchAgain(kind, AmountOf(kind));
                break;
            default:
                EndWithClaim();
                break;
        }
    }

    private void EndWithClaim()
    {
        ShowClaim();
        isShowWorldMapOffer = false;
        curNumAds = 0;
    }

    /// <summary>
    /// The fields are set before Open, so that the form does not come up with the last one's
    /// buttons or crates.
    /// </summary>
    private void ShowForm(Type form, GROUPBUTTON? group)
    {
        (curType, buttons, areBoxesShown) = (form, group, form == Type.ClaimAndWatch);
        Open();
    }
}
