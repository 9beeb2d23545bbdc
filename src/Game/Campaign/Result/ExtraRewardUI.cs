/*
 * Offers a video that multiplies the battle's cash and gold, on a card that can close itself after
 * a countdown. Show stores the offer and the callback and opens the card, Refresh writes the
 * stored offer into the widgets made by Build, and Step runs the time down. The player leaves by
 * the video, the close button or the toggle that hides the offer for today. That last choice is
 * kept in the preferences, and CheckTimeDoNotShow has to read it before DoNotShowToday can answer
 * from it.
 */
using System.Globalization;
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Offers;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Campaign.Result;

/// <summary>
/// Says what the result's video would bring. It is a card over the video button and darkens nothing: the report stays in
/// sight, and the way on stays open.
/// </summary>
[Template("Prefab/UI/ExtraRewardUI")]
public sealed class ExtraRewardUI : GameScreen
{
    /// <summary>Local ticks of the midnight until which the player does not want to see it.</summary>
    private const string KeySuppressed = "ads_do_not_show_today_v2";

    private const float GiftsWidth = 290f,
        CashWidth = 176f;

    private SceneObject card = null!;
    private MultipliedSum CashReward = null!,
        goldObj = null!;
    private Label TimeLeft = null!,
        NPCText = null!,
        lbReward = null!;
    private Toggle checkedIcon = null!;
    private Action? ViewVideo;
    private (int Cash, int Gold, float Multiplier, string Text) offer = (0, 0, 1f, "");
    /// <summary>
    /// Seconds left; at 0 or below no countdown runs.
    /// </summary>
    private float time;
    private bool doNotShowToday;

    public override ScreenLayer Layer => ScreenLayer.Dialog;

    public override PopupHold HoldsPopups => PopupHold.None;

    /// <summary>
    /// The invariant culture keeps the decimal point whatever the device's language: 1.5 gives
    /// "x1.5" before the translated word.
    /// </summary>
    public static string MultiplierText(float multiplier) =>
        $"x{multiplier.ToString(CultureInfo.InvariantCulture)} {Say("REWARDS")}";

    public bool DoNotShowToday() => doNotShowToday;

    /// <summary>
    /// Brings doNotShowToday in line with the saved end of the suppression. Without a saved value
    /// the offer is allowed; text that is not a number leaves the flag as it was.
    /// </summary>
    public void CheckTimeDoNotShow()
    {
        if (!Preferences.HasKey(KeySuppressed))
        {
            doNotShowToday = false;
        }
        else if (long.TryParse(Preferences.GetText(KeySuppressed), CultureInfo.InvariantCulture, out long until))
        {
            // Until takes the end by reference and may change it, so the old value is kept to
            // notice that and save a new end.
            long saved = until;
            doNotShowToday = !Countdown.Until(ref until, TimeSpan.FromDays(1)).IsOver;
            if (until != saved)
            {
                SuppressToday(); // A clock that was ahead has chosen a later day.
            }
        }
    }

    /// <param name="timeLeft">Seconds until it closes by itself; with 0 it stays.</param>
    public void Show(float cash, float multiphy, int timeLeft, string npcText, Action viewVideo, float gold)
    {
        // The casts drop fractions, so 99.9 cash is offered as 99. The offer is stored before Open
        // so that the card has it when it is filled.
        offer = ((int)cash, (int)gold, multiphy, npcText);
        (time, ViewVideo) = (timeLeft, viewVideo);
        Open();
        card.PopIn();
    }

    public void Hide() => Close();

    public void WatchAds_OnClick()
    {
        ViewVideo?.Invoke();
        Close();
    }

    public void Close_OnClick() => Close();

    public void DoNotShowTodayClick()
    {
        doNotShowToday = !doNotShowToday;
        if (doNotShowToday)
        {
            SuppressToday();
            Close();
        }
    }

    /// <summary>
    /// Written as a plain number, since CheckTimeDoNotShow reads it back with long.TryParse.
    /// </summary>
    private static void SuppressToday() => Preferences.SetText(KeySuppressed, $"{Countdown.EndAfter(GameDay.LeftOfToday)}");

    public override void Refresh()
    {
        lbReward.Text = MultiplierText(offer.Multiplier);
        NPCText.Text = offer.Text;
        CashReward.Show(offer.Cash, offer.Multiplier);
        goldObj.Show(offer.Gold, offer.Multiplier);
        checkedIcon.IsChecked = false;
        ShowTime();
    }

    protected override void Step()
    {
        // A card shown with 0 seconds stops here on each step and so stays open. The time also
        // stands still while the piggy bank is in front.
        if (time <= 0f || PiggyBankUI.IsPopupShowing)
        {
            return;
        }

        time -= Clock.Delta;
        ShowTime();
        // Reached once per countdown, on the step that takes the time to 0 or below; after that
        // the check at the top returns first.
        if (time <= 0f)
        {
            Close();
        }
    }

    protected override void Build()
    {
        card = Object.AddPlate("Card", "panel", ControlResult.OfferPlace(Object)).Object;
        card.Add<TouchArea>();
        card.AddFill("Ground", card.Room().Inset(Metrics.Small), Palette.Plate);
        card.AddFill("Rim", card.Room().TopPart(3f), Palette.Signal);
        Area room = card.Room().Inset(Metrics.Gap, Metrics.Small),
            gifts = room.LeftPart(GiftsWidth),
            buttons = room.WithoutLeft(GiftsWidth + Metrics.Gap);
        Area tiles = gifts.WithoutTop(24f).TopPart(42f);
        // Title and time share one line: of the 290 width the title gets 290 - 60 = 230 and the
        // time 56, which leaves 4 between them.
        lbReward = card.AddLabel(nameof(lbReward), "", TypeScale.Button, gifts.TopPart(22f).WithoutRight(60f), Palette.Signal);
        TimeLeft = card.AddLabel(
            nameof(TimeLeft),
            "",
            TypeScale.Caption,
            gifts.TopPart(22f).RightPart(56f),
            Palette.Ash,
            TextAlign.Right
        );
        CashReward = AddSum(nameof(CashReward), "cash", tiles.LeftPart(CashWidth));
        goldObj = AddSum(nameof(goldObj), "gold", tiles.WithoutLeft(CashWidth + Metrics.Hair));
        NPCText = card.AddLabel(nameof(NPCText), "", TypeScale.Body, gifts.BottomPart(20f));
        Area line = buttons.TopPart(Metrics.TouchSize);
        card.AddButton(
            "BtnWatchAds",
            Say("Watch a video"),
            line.WithoutRight(Metrics.TouchSize + Metrics.Hair),
            WatchAds_OnClick,
            ButtonKind.Primary
        );
        card.AddButton("BtnCloseOffer", "", line.RightPart(Metrics.TouchSize), Close_OnClick, symbol: "close");
        line = buttons.BottomPart(Metrics.TouchSize - Metrics.Hair);
        // Only switching on counts as a choice; the callback ignores a change to off, such as the
        // reset in Refresh.
        checkedIcon = card.AddToggle("BtnDoNotShowToday", line.LeftPart(64f), false, isOn =>
        {
            if (isOn)
            {
                DoNotShowTodayClick();
            }
        });
        card.AddLabel(
            "donotshowlabel",
            Say("Do not show again today"),
            TypeScale.Body,
            line.WithoutLeft(72f),
            Palette.Ash
        ).MaxLines = 2;
    }

    private MultipliedSum AddSum(string name, string coin, Area place) =>
        MultipliedSum.Add(card.AddPlate(name, "well", place).Object, coin, TypeScale.Heading);

    /// <summary>
    /// Rounded up, so 2.1 seconds read as 3 and zero appears only when the time is over. Max hides
    /// the small negative rest of the last step.
    /// </summary>
    private void ShowTime() => TimeLeft.Text = VUtil.SecondToTimeString((int)MathF.Ceiling(Math.Max(0f, time)));
}
