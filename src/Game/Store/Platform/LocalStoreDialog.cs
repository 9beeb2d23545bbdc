/*
 * Puts a price in stamps before the player and passes the choice to a callback. Show keeps the
 * price and the listener, then opens the screen; Build lays out the sheet, and Refresh sets what
 * depends on the price, the purse and cheat mode. The buttons report through Answer, except
 * Cancel, which only closes and leaves the reply to Closed.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Store;

public enum StoreAnswer
{
    Cancel,
    Pay,
    PayLater,
    Decline,
}

/// <summary>The local store's payment sheet. However it closes, the store gets one answer.</summary>
[Template("Prefab/UI/LocalStore")]
public sealed class LocalStoreDialog : GameScreen
{
    private const float Height = 284f;

    private Label price = null!;
    private DialogFrame frame = null!;
    private SceneObject trials = null!;
    private Button pay = null!;
    private int stamps;
    private Action<StoreAnswer>? answered;

    public override ScreenLayer Layer => ScreenLayer.MessageBox;

    /// <param name="price">Stamps.</param>
    public void Show(int price, Action<StoreAnswer> onAnswer)
    {
        (stamps, answered) = (price, onAnswer);
        Open();
    }

    /// <summary>
    /// The listener is taken and cleared before Close, because closing leads to Closed, which calls
    /// this again with Cancel. After a click on Pay that inner call finds null and tells nobody,
    /// and the listener then hears Pay alone. It is called last, when the sheet is already closed.
    /// </summary>
    public void Answer(StoreAnswer answer)
    {
        Action<StoreAnswer>? listener = answered;
        answered = null;
        Close();
        listener?.Invoke(answer);
    }

    public override void Refresh()
    {
        price.Text = StampPurse.Write(stamps);
        // Stamps held by waiting orders are already subtracted. An exact match is enough: a price
        // of 6 needs 6 stamps, and 5 disable the button.
        pay.IsInteractable = StampPurse.Stamps >= stamps;
        trials.Active = VSystem.instance.isUseCheat;
        // Reads the visibility set just above, so the order matters; the sheet grows by one button
        // row.
        frame.Height = trials.Active ? Height + Metrics.TouchSize : Height;
    }

    protected override void Build()
    {
        frame = AddFrame(Say("Order"), 500f, Height);
        frame.Accent = Palette.Sea;
        SceneObject box = frame.Object;
        SceneObject well = box.AddPlate("Order", "well", frame.Body.TopPart(84f)).Object;
        well.AddSymbol("Sign", "bank", well.Room().LeftPart(84f).Centre(44f, 44f), Palette.Sea);
        well.AddLabel("Caption", Say("Total"), TypeScale.Caption, well.Room().WithoutLeft(84f).LeftPart(140f), Palette.Ash);
        Area figure = well.Room().WithoutLeft(230f).WithoutRight(Metrics.Margin);
        price = well.AddLabel("Price", "", TypeScale.Headline, figure, align: TextAlign.Right);
        // StampNote replaces the blank when it is created and whenever the number of stamps
        // changes, so Refresh leaves it alone.
        box.AddText("Purse", " ", frame.Body.WithoutTop(98f), Palette.Bone).Object.Add<StampNote>();

        // For developers: the answers of a real store that players never choose.
        trials = box.AddGroup("Trials", frame.Body.BottomPart(Metrics.TouchSize)).Object;
        Area[] others = trials.Room().Columns(2, Metrics.Gap);
        trials.AddButton("BtnDecline", Say("Decline"), others[0], () => Answer(StoreAnswer.Decline));
        trials.AddButton("BtnLater", Say("Pay later"), others[1], () => Answer(StoreAnswer.PayLater));
        Area[] places = frame.ButtonPlaces(2);
        box.AddButton("BtnCancel", Say("Cancel"), places[0], Close);
        pay = box.AddButton("BtnPay", Say("GET"), places[1], () => Answer(StoreAnswer.Pay), ButtonKind.Primary);
    }

    protected override void Closed() => Answer(StoreAnswer.Cancel);
}
