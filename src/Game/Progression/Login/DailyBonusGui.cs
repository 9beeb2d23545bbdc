/*
 * Shows the login calendar and hands out today's gift through DailyGifts. ShowMe opens it only for
 * a waiting gift and otherwise lets the map carry on, while ShowAsked opens it even when nothing
 * is left to take. Refresh fills the cards and buttons from the calendar day and the flags
 * isShowViewOnly and adsBonus, which both ways of opening set before Open. GiveAdsRewards pays the
 * larger gift after a video and, after a delay, calls GiveGiftDailyReward, the common way out that
 * closes the screen and resumes the map.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Campaign;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Services;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Progression.Login;

/// <summary>The login calendar: this week's seven gifts, and today's to take.</summary>
[Template("Prefab/UI/DailyBonus")]
public sealed class DailyBonusGui : GameScreen
{
    private const int TextComeBack = 320000;
    private const float ClaimDelay = 1f;

    private ItemDailyBonus[] listItemDaily = [];
    private ItemDailyBonus infoItem = null!;
    private DialogFrame frame = null!;
    private Label giftName = null!,
        videoHint = null!;
    private Button btnClaim = null!,
        btnClaimAds = null!;
    /// <summary>
    /// isShowViewOnly means there was no gift to take at opening; adsBonus means the video's reward
    /// has been granted since.
    /// </summary>
    private bool isShowViewOnly,
        adsBonus;
    private OncePerSecond everySecond;

    public override ScreenLayer Layer => ScreenLayer.Dialog;

    private bool MayTriple => !isShowViewOnly && !adsBonus && Game.adsController.CanShowVideoAds(SEGMENT_ID.LOGIN_REWARD);

    private static VSystem Game => VSystem.instance;

    private static ControlMap2D Map => GuiManager.instance.bigMap;

    /// <summary>Opens only when there is a gift to take.</summary>
    public void ShowMe()
    {
        if (!Game.IsStoryPlaying && Game.IsGiftWaiting)
        {
            Map.showedDailyRewards = true;
            isShowViewOnly = adsBonus = false;
            Open();
            return;
        }

        // The map is told to continue here as in GiveGiftDailyReward, since a screen that does not
        // open has no closing to do it.
        PopupController.Instance.Pop();
        Map.ContinueAfterDailyReward();
    }

    /// <summary>The player wants to see it.</summary>
    public void ShowAsked()
    {
        (isShowViewOnly, adsBonus) = (!Game.IsGiftWaiting, false);
        Map.showedDailyRewards |= Game.IsGiftWaiting;
        Open();
    }

    public void GiveGiftDailyReward()
    {
        // After a video the gift is already paid, and Claim then does nothing because no gift is
        // waiting.
        if (!isShowViewOnly)
        {
            DailyGifts.Claim(adsBonus);
        }

        Close();
        Map.ContinueAfterDailyReward();
    }

    public void WatchAdsForMoreRewards() => Game.adsController.ShowVideoIfOnline(SEGMENT_ID.LOGIN_REWARD);

    /// <summary>Paid at once, with the video that it was watched for; the tripled amount shows for a moment.</summary>
    public void GiveAdsRewards()
    {
        // A second report for the same opening, or one after closing, pays nothing.
        if (IsOpen && !adsBonus)
        {
            // Set before Refresh, which reads it to show the tripled amount and to withdraw the
            // offer of a video.
            adsBonus = true;
            Refresh();
            DailyGifts.Claim(afterVideo: true);
            StartRoutine(VUtil.Delay(ClaimDelay, GiveGiftDailyReward));
        }
    }

    public override void Refresh()
    {
        // The cards show the current run of seven days. On day 10 place is 9 % 7 = 2, so the cards
        // start at day 10 - 2 = 8 and today is the third. Raising today to at least 1 keeps place
        // from going negative.
        int today = Math.Max(1, Game.CalendarDay),
            place = (today - 1) % DailyGifts.MAXGIF;
        for (int i = 0; i < listItemDaily.Length; i++)
        {
            listItemDaily[i]
                .Show(DailyGifts.Of(today - place + i), isTaken: i < place || (i == place && isShowViewOnly), i == place);
        }

        DailyBonusConfig gift = DailyGifts.Of(today);
        bool isGun = gift.type == DailyGifts.Gun;
        string cash = string.Format(Say("+{0} cash"), VUtil.GetStringFormatNum(DailyGifts.CashWithGun));
        infoItem.Show(gift, isTaken: false, isToday: true, adsBonus ? DailyGifts.VideoFactor : 1);
        giftName.Text =
            isShowViewOnly ? Say("CLAIMED")
            : !isGun ? DailyGifts.NameOf(gift)
            : adsBonus ? cash
            : "";
        btnClaim.SetText(isShowViewOnly ? Say("OK") : Say("CLAIM"));
        // The label shows only what the video adds: a gift of 100 becomes 300, so it reads +200. A
        // gun's num is an item id and is not multiplied.
        string extra = isGun ? cash : $"+{VUtil.GetStringFormatNum(gift.num * (DailyGifts.VideoFactor - 1))}";
        btnClaimAds.SetText($"{Say("Watch a video")}  {extra}");
        bool offersVideo = MayTriple;
        videoHint.Object.Active = offersVideo && Game.adsController.mediationManager.Sdk is HouseAds;
        frame.Arrange((btnClaimAds, offersVideo), (btnClaim, true));
    }

    protected override void Build()
    {
        frame = AddFrame(Say("Daily rewards"), 760f, 482f);
        Area cards = frame.Body.WithoutBottom(52f);
        infoItem = ItemDailyBonus.Add(frame.Object, "infoItem", cards.LeftPart(220f), isLarge: true);
        Area line = infoItem.Object.Room().Inset(Metrics.Inset).BottomPart(20f);
        giftName = infoItem.Object.AddLabel("Name", "", TypeScale.Caption, line, Palette.Ash, TextAlign.Centre);

        // The last day is twice as wide: its gift is the week's best.
        Area[] rows = cards.WithoutLeft(220f + Metrics.Gap).Rows(2, Metrics.Small);
        Area[] halves = rows[1].Columns(2, Metrics.Small);
        // Four, two and one make seven places, in day order, as Refresh fills them by index.
        Area[] places = [.. rows[0].Columns(4, Metrics.Small), .. halves[0].Columns(2, Metrics.Small), halves[1]];
        listItemDaily = [.. places.Select((place, i) => ItemDailyBonus.Add(frame.Object, $"Day{i + 1}", place, isLarge: false))];
        frame.Object.AddLabel(
            "Hint",
            VUtil.GetString(TextComeBack),
            TypeScale.Body,
            frame.Body.BottomPart(44f).TopPart(22f),
            Palette.Ash
        );
        videoHint = frame.Object.AddLabel(
            "VideoHint",
            Say("Videos take a few seconds and are about this game."),
            TypeScale.Body,
            frame.Body.BottomPart(22f),
            Palette.Ash
        );
        btnClaimAds = frame.Object.AddButton("BtnClaimAds", " ", frame.Foot, WatchAdsForMoreRewards);
        VideoWatch.Add(btnClaimAds.Object, SEGMENT_ID.LOGIN_REWARD, Refresh);
        btnClaim = frame.Object.AddButton("BtnClaim", " ", frame.Foot, GiveGiftDailyReward, ButtonKind.Primary);
    }

    /// <summary>The game's start opens it before the first video has loaded.</summary>
    protected override void Step()
    {
        // Looks only while the button is hidden, to bring it up once a video is ready.
        if (everySecond.IsDue() && !btnClaimAds.Object.Active && MayTriple)
        {
            Refresh();
        }
    }

    /// <summary>Escape takes the gift too: nobody means to leave it.</summary>
    protected override void OnBack() => GiveGiftDailyReward();
}
