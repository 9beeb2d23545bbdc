/*
 * Sells one of two gold packs in a dialog that lasts only until the sale's end. Refresh picks the
 * pack by whether the player has paid before and hands it to the EventPackObject, whose button
 * starts the purchase. Step counts down and calls Hide after the end; a granted purchase of either
 * product does so too. Hide shrinks the frame and leaves the actual Close to a delayed call, which
 * Show cancels if the dialog is wanted again meanwhile.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Store;
using SableFen.Game.Ui;

namespace SableFen.Game.Offers;

/// <summary>A dated sale of one gold pack, a larger one for players who have paid before. After its end it does not open.</summary>
[Template("Prefab/UI/GuiManager/_UICamera/221VEventDialogs")]
public sealed class SaleoffEventController : GameScreen
{
    public const int CURRENT_SALEOFF_EVENT_ID = 990;

    private const string FreeUserProduct = Catalogue.Prefix + "augustevent.fu",
        PaidUserProduct = Catalogue.Prefix + "augustevent.pu";
    private const int TextTitle = 5250,
        TextDescription = 5251,
        TextEndsIn = 5252,
        TextPercentOff = 5253;
    /// <summary>
    /// Close comes before the shrinking is over: 0.4 of 0.5 seconds is 80% of the way, where the
    /// cubic ease has already covered 1 - 0.2 cubed, about 99%.
    /// </summary>
    private const float OpeningTime = 0.3f,
        ClosingTime = 0.5f,
        GoneAfter = 0.4f;

    private static readonly RunSlot<Dates> dates = new(() => new Dates());
    private static readonly string[] effectCountries = ["ID", "TH", "SG", "MY"];

    private DialogFrame frame = null!;
    private Label eventEndDesc = null!;
    private EventPackObject packageInfo = null!;
    private Button btnBack = null!;

    /// <summary>The server's time.</summary>
    public static ref DateTime m_dStartEventTime => ref dates.Value.Start;

    /// <inheritdoc cref="m_dStartEventTime"/>
    public static ref DateTime m_dEndEventTime => ref dates.Value.End;

    public bool isShowed => IsOpen;

    public override ScreenLayer Layer => ScreenLayer.Dialog;

    public static bool isValidCountries() => effectCountries.Contains(VSystem.instance.countryAutoDetect);

    public static bool IsValidEventTime() => Countdown.IsPast(m_dStartEventTime) && !Countdown.IsPast(m_dEndEventTime);

    /// <summary>The parts come in one after the other.</summary>
    public void Show()
    {
        if (Countdown.IsPast(m_dEndEventTime))
        {
            return;
        }

        // Without this, opening again within the 0.4 seconds after Hide would be undone by the
        // Close still waiting.
        CancelCalls(nameof(Close));
        Open();
        TweenScale.Play(frame.Object, 0f, 1f, OpeningTime, Ease.OutCubic);
        packageInfo.Show(OpeningTime);
        TweenScale.Play(eventEndDesc.Object, 0f, 1f, OpeningTime, delay: 0.8f);
        TweenScale.Play(btnBack.Object, 0f, 1f, OpeningTime, delay: 0.9f);
    }

    public void Hide()
    {
        // Step calls this again and again once the sale is over; the check keeps the shrinking
        // from starting afresh and the Close from being booked twice.
        if (IsOpen && !IsCallWaiting(nameof(Close)))
        {
            TweenScale.Play(frame.Object, 1f, 0f, ClosingTime, Ease.OutCubic);
            CallLater(nameof(Close), GoneAfter);
        }
    }

    public void OnBtnBack() => Hide();

    public override void Refresh()
    {
        // A player who has paid sees 3000 for 9.99 at 50% off, another 600 for 0.99 at 80%.
        bool hasPaid = VSystem.instance.isPaidUser();
        (string product, float dollars, int percent) = hasPaid ? (PaidUserProduct, 9.99f, 50) : (FreeUserProduct, 0.99f, 80);
        packageInfo.InitPackage(
            Catalogue.IndexOf(product),
            dollars,
            hasPaid ? 3000 : 600,
            VUtil.ParseString(TextPercentOff, [percent])
        );
        ShowTimeLeft();
    }

    protected override void Build()
    {
        frame = AddFrame(Fonts.Capitals(VUtil.GetString(TextTitle)), 560f, 420f);
        StampNote.AddBelow(frame);
        frame.Accent = Palette.Danger;
        Area body = frame.Body;
        string cheaper = PaymentController.Platform.TakesMoney ? VUtil.GetString(TextDescription) : "";
        frame.Object.AddText("Description", cheaper, body.TopPart(30f));
        // Leaves 6 free below the 30 of the description and 6 above the 26 of the time.
        packageInfo = EventPackObject.Add(frame.Object, body.WithoutTop(36f).WithoutBottom(32f));
        eventEndDesc = frame.Object.AddLabel(
            "TimeLeft",
            "",
            TypeScale.Figure,
            body.BottomPart(26f),
            Palette.Signal,
            TextAlign.Centre
        );
        btnBack = frame.Object.AddButton("BtnBackSaleoff", UiScreen.Say("Close"), frame.Foot, OnBtnBack);
    }

    /// <summary>A purchase under way outlasts the dialog: the store grants it whenever it arrives.</summary>
    protected override void Step()
    {
        ShowTimeLeft();
        if (Countdown.IsPast(m_dEndEventTime))
        {
            Hide();
        }
    }

    protected override void Subscribe() => Listen(VSystem.instance, nameof(VSystem.PurchaseGranted), (Product product) =>
        {
            if (product.Id is FreeUserProduct or PaidUserProduct)
            {
                Hide();
            }
        });

    protected override void OnBack() => OnBtnBack();

    /// <summary>
    /// The dialog outlives the sale by the closing time, so what is left is held at 0 instead of
    /// going negative.
    /// </summary>
    private void ShowTimeLeft() =>
        eventEndDesc.Text = VUtil.ParseString(
            TextEndsIn,
            [VUtil.TimeToString(Math.Max(0, Countdown.LeftUntil(m_dEndEventTime).Ticks))]
        );

    /// <summary>
    /// The dates are fields of a class because the properties above return them by ref, so an
    /// assignment to a property changes the stored date itself.
    /// </summary>
    private sealed class Dates
    {
        public DateTime Start = new(2016, 8, 12),
            End = new(2016, 8, 20);
    }
}
