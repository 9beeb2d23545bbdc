/*
 * Shows what the player lacks, with packs to buy, a free video on the two boost pages, or the
 * free-gold links. ShowMe stores the page and the shortfall and then opens the dialog; Refresh
 * draws everything from those two values, so they must be set first. Build makes the parts for all
 * pages once, and Refresh switches them on or off. While a boost page is open, Step renews the
 * video card each second. Closing goes through BtnCancel, a granted purchase or the bank button,
 * and Closed then logs a boost page left without a video.
 */
using System.Numerics;
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.PlayerData;
using SableFen.Game.Services;
using SableFen.Game.Store;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Offers;

/// <summary>Opens by itself whenever a price cannot be paid: how much is missing, and the packs that cover it.</summary>
[Template("Prefab/UI/DialogNotEnough")]
public sealed partial class DialogNotEnough : GameScreen
{
    private const float CardScale = 0.76f,
        CardStep = 330f,
        FullHeight = 540f,
        SmallHeight = 230f;
    private const int TextNoVideo = 10278,
        TextVideoReady = 10279,
        TextFreeAidKit = 10280,
        TextFreeGrenade = 10281;

    /// <summary>
    /// An empty icon marks a page without a shortfall to show: Refresh then hides the "You still
    /// need" row, leaves out the bank button and makes the tall frame 60 lower.
    /// </summary>
    private static readonly Dictionary<eTypeMoney, (string Title, string Icon)> pages = new()
    {
        [eTypeMoney.GameMoney] = ("Not enough cash", "cash"),
        [eTypeMoney.PayMoney] = ("Not enough gold", "gold"),
        [eTypeMoney.PvPMedal] = ("Not enough medals", "medal"),
        [eTypeMoney.FreeGold] = ("FREE GOLD", ""),
        [eTypeMoney.Pumpkin] = ("Token", ""),
        [eTypeMoney.Ticket] = ("Tickets", ""),
        [eTypeMoney.BullseyeTicket] = ("Tickets", ""),
        [eTypeMoney.BoostOffer_Grenade] = ("Supplies", ""),
        [eTypeMoney.BoostOffer_AIDs] = ("Supplies", ""),
    };

    private DialogFrame frame = null!;
    private Sprite missing = null!,
        watchAdItem = null!;
    private FreeGoldController freeGold = null!;
    private WidgetList<PromoPackObject> cards = null!;
    private Button cancel = null!,
        bank = null!,
        btnWatchAds = null!;
    private bool clickWatchAds;
    private OncePerSecond everySecond;

    public bool isOpen => IsOpen;

    public eTypeMoney currentTypeMoney { get; private set; }

    /// <summary>What is missing: the price without what the player has.</summary>
    public int currentMoney { get; private set; }

    public IReadOnlyList<PromoPackObject> Cards => cards;

    public override ScreenLayer Layer => ScreenLayer.Alert;

    private static VSystem Game => VSystem.instance;

    private bool IsGrenadePage => currentTypeMoney == eTypeMoney.BoostOffer_Grenade;

    private bool IsBoostPage => IsGrenadePage || currentTypeMoney == eTypeMoney.BoostOffer_AIDs;

    /// <summary>
    /// Pages other than grenades give FREE_AID, so this and HasVideo mean something only where
    /// IsBoostPage holds.
    /// </summary>
    private SEGMENT_ID VideoPlace => IsGrenadePage ? SEGMENT_ID.FREE_GRENADE : SEGMENT_ID.FREE_AID;

    private bool HasVideo => Game.adsController.CanShowVideoAds(VideoPlace);

    public void ShowMe(
        eTypeMoney money,
        int price = 0,
        ePopupNotEnoughResourceOpenFrom from = ePopupNotEnoughResourceOpenFrom.Default
    )
    {
        (currentTypeMoney, clickWatchAds) = (money, false);
        // With a price of 500 and 320 in cash, 180 is missing. The token, ticket, boost and
        // free-gold pages have no shortfall and use 0.
        currentMoney = money switch
        {
            eTypeMoney.GameMoney => price - Game.gameMoney,
            eTypeMoney.PayMoney => price - Game.payMoney,
            eTypeMoney.PvPMedal => price - Game.pvpMedal,
            _ => 0,
        };
        IsSpecialCashOpenning = money == eTypeMoney.GameMoney && from == ePopupNotEnoughResourceOpenFrom.UpgradeWeapon;
        if (IsSpecialCashOpenning)
        {
            OpenSpecialCashOffer();
        }

        // A boost page is worth showing only with a video ready or a pack that Purse.Covers
        // accepts. That is handed to SkipTurnUnless, and when it answers true the dialog stays
        // shut. The page must already be stored here, since HasVideo and BoostPacks both depend on
        // it.
        if (IsBoostPage && PopupController.Instance.SkipTurnUnless(HasVideo || BoostPacks.Any(Purse.Covers)))
        {
            return;
        }

        Open();
        if (IsBoostPage)
        {
            PlayWatchButton();
        }
    }

    public void BtnCancel()
    {
        // The close button, the back action and an expired cash offer all come this way, so a
        // message box with isIgnoredHide set keeps the dialog open for them. A granted purchase
        // and the bank button call Close directly.
        if (!VMessageBox.instance.isIgnoredHide())
        {
            Close();
        }
    }

    /// <summary>
    /// Once a video has been shown this stays true until the next ShowMe, even if a later press
    /// fails; Closed reads it to tell whether the offer was turned down.
    /// </summary>
    public void WatchAds() => clickWatchAds |= Game.adsController.ShowVideo(VideoPlace);

    public override void Refresh()
    {
        (string title, string icon) = pages.GetValueOrDefault(currentTypeMoney, ("Notice", ""));
        // Comes first because the frame's height below depends on the number of cards.
        ShowCards();
        frame.Title = Say(title);
        // Gives 540 for a page with cards and an icon, 480 for one with cards but no icon, and 230
        // when there is nothing to suggest. Boost pages count as filled even without a pack,
        // because of the video card.
        frame.Height = cards.Count > 0 || IsBoostPage ? FullHeight - (icon == "" ? 60f : 0f) : SmallHeight;
        missing.Object.Active = icon != "";
        missing.Part<Sprite>("Icon").SpriteName = icon == "" ? "" : Icons.SpriteName(icon);
        missing.Part<Label>("Amount").Text = VUtil.GetStringFormatNum(currentMoney);
        freeGold.Object.Active = currentTypeMoney == eTypeMoney.FreeGold;
        ShowVideoOffer();
        // The bank is offered only on the map, as BtnBuyMore hands over to the map's own shop
        // buttons.
        frame.Arrange((cancel, true), (bank, icon != "" && Game.gameCurState == GameState.GAME_STATE_MAP));
    }

    protected override void Build()
    {
        frame = AddFrame("", 560f, FullHeight);
        frame.Accent = Palette.Danger;
        StampNote.AddBelow(frame);
        missing = frame.Object.AddPlate("Missing", "well", frame.Body.TopPart(56f));
        Area line = missing.LocalRect.Inset(Metrics.Inset, 0f);
        missing.Object.AddLabel("Caption", Say("You still need"), TypeScale.Button, line.LeftPart(220f), Palette.Ash);
        missing.Object.AddIcon("Icon", "gold", line.RightPart(Metrics.IconMedium));
        missing.Object.AddLabel(
            "Amount",
            "",
            TypeScale.Headline,
            line.WithoutLeft(220f).WithoutRight(50f),
            align: TextAlign.Right
        );

        SceneObject items = frame.Object.AddGroup("SuggestItems", frame.Body.BottomPart(324f)).Object;
        // Cards are laid out at full size and shrunk as a group: a height of 388 comes to about
        // 295, which fits the 324 set aside here. The video card is a child of the same group, so
        // it shrinks with the packs.
        items.Shrink(CardScale);
        cards = new(_ => PromoPackObject.Add(items));
        AddVideoOffer(items);
        freeGold = frame
            .Object.AddGroup("FreeGold", frame.Body.TopPart(60f))
            .Object.Add<FreeGoldController>(made => made.Build());
        cancel = frame.WayOut = frame.Object.AddButton("BtnCancel", Say("Close"), frame.Foot, BtnCancel);
        bank = frame.Object.AddButton("BtnBuyMore", Say("Bank"), frame.Foot, BtnBuyMore);
    }

    protected override void Subscribe() => Listen(Game, nameof(Game.PurchaseGranted), (Product _) => Close());

    protected override void OnBack() => BtnCancel();

    protected override void Step()
    {
        // A video can become ready or run out while the dialog is open. Only the video card is
        // renewed, so the packs are not rebuilt each second.
        if (IsBoostPage && everySecond.IsDue())
        {
            ShowVideoOffer();
        }
    }

    protected override void Closed()
    {
        // Ends the watch that FixedStep keeps on the special offer's time.
        IsSpecialCashOpenning = false;
        if (IsBoostPage && !clickWatchAds)
        {
            TrackingManager.LogImpressedByAds(
                IsGrenadePage ? IMPRESSADS_TYPE.SUPPLY_GRENADE : IMPRESSADS_TYPE.SUPPLY_AID,
                IMPRESSADS_RESULT.ABORT,
                LogDashboard.ALL
            );
        }
    }

    private void BtnBuyMore()
    {
        // Closes first, so that the shop does not open beneath this dialog. Closing leaves
        // currentTypeMoney as it was, so the choice below still works.
        Close();
        Campaign.ControlMap2D map = GuiManager.instance.bigMap;
        Action open = currentTypeMoney switch
        {
            eTypeMoney.GameMoney => map.AddMoreClickCash,
            eTypeMoney.PvPMedal => map.AddMoreClickMedal,
            _ => map.AddMoreClickGold,
        };
        open();
    }

    private void AddVideoOffer(SceneObject items)
    {
        // Half a step, 165, is the right-hand one of two places; ShowCards puts the single boost
        // pack at -165. Changing one without the other would make them overlap or drift apart.
        watchAdItem = items.AddSprite("WatchAdItem", "bg1.boost", CardKit.At(CardStep / 2f, 0f, 284f, 388f));
        SceneObject card = watchAdItem.Object;
        card.AddLabel("Title", "", TypeScale.Heading, CardKit.At(0f, 171f, 252f, 30f));
        card.AddIcon("Icon", "grenade", CardKit.At(0f, 46f, 140f, 140f));
        card.AddLabel("Amount", "+1", TypeScale.Headline, CardKit.At(0f, -66f, 252f, 48f), align: TextAlign.Centre);
        card.AddLabel("Status", "", TypeScale.Strong, CardKit.At(0f, -108f, 252f, 24f), Palette.Ash, TextAlign.Centre);
        btnWatchAds = card.AddButton("BtnWatchAds", Say("Watch a video"), CardKit.At(0f, -156f, 252f, 56f), WatchAds);
    }

    /// <summary>The free offer's button swings into place, so that it is not missed beside the paid one.</summary>
    private void PlayWatchButton()
    {
        const float Seconds = 0.5f;
        TweenScale.Play(btnWatchAds.Object, 0.8f, 1f, Seconds);
        TweenRotation swing = Tween.Of<TweenRotation>(btnWatchAds.Object);
        (swing.From, swing.To, swing.Duration) = (new Vector3(0f, 0f, 8f), Vector3.Zero, Seconds);
        // Rewinds to the 8 degree tilt, so that the swing plays in full on each opening.
        swing.ResetToBeginning();
        swing.PlayForward();
    }

    private void ShowVideoOffer()
    {
        watchAdItem.Object.Active = IsBoostPage;
        watchAdItem.Part<Label>("Title").Text = VUtil.GetString(IsGrenadePage ? TextFreeGrenade : TextFreeAidKit);
        watchAdItem.Part<Sprite>("Icon").SpriteName = Icons.SpriteName(IsGrenadePage ? "grenade" : "aidKit");
        watchAdItem.Part<Label>("Status").Text = VUtil.GetString(HasVideo ? TextVideoReady : TextNoVideo);
    }
}
