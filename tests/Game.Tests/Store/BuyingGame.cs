/*
 * Gives store tests a running game on the map and short ways to buy in it. Arrive comes first,
 * because it installs the payment platform that the sheet and the count of held orders depend on.
 * Buy then opens the sheet and answers it, and AssertTold looks for the resulting message among
 * the labels on show.
 */
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Store;
using SableFen.Game.Tests.Net;
using SableFen.Game.Ui;

namespace SableFen.Game.Tests.Store;

/// <summary>A game on the map, with its server and the local store.</summary>
public abstract class BuyingGame : DownloadingGame
{
    protected const int Thanks = 10660;

    protected static GuiManager Gui => GuiManager.instance;

    protected static PaymentController Payments => PaymentController.instance;

    protected static LocalStoreDialog Sheet => Gui.Get<LocalStoreDialog>();

    protected static int OrdersHeld => PaymentController.Platform.GetPurchases().Count;

    protected void Arrive(Func<IStore>? store = null)
    {
        Start();
        // Set after the start and before the map, so the map is entered with this store in place;
        // without a factory it is a new LocalStore.
        PaymentController.Platform = store?.Invoke() ?? new LocalStore();
        GoToMap();
    }

    protected void Buy(PurchaseItems item, StoreAnswer answer = StoreAnswer.Pay)
    {
        // A message left from an earlier purchase would otherwise still satisfy AssertTold.
        VMessageBox.instance.Hide();
        Payments.purchaseItemClick(item);
        Answer(answer);
    }

    protected void Answer(StoreAnswer answer)
    {
        Until(() => Sheet.IsOpen, 200);
        Sheet.Answer(answer);
        Pass(0.5f);
    }

    protected void Click(SceneObject? button)
    {
        Pass(0.5f);
        Assert.True(Touches.CanReach(button!), $"{button?.Name} cannot be reached.");
        ScriptedPointer.Take().Click(button!);
        ScriptedPointer.Take().Finish();
    }

    protected static void AssertTold(int text) => AssertTold(VUtil.GetString(text));

    protected static void AssertTold(string text) =>
        Assert.Contains(Find.All<Label>(), label =>
            label.Object.ActiveInScene && label.Text.Contains(text, StringComparison.Ordinal)
        );
}
