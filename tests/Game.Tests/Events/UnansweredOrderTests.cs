/*
 * Follows an order that was paid but not confirmed by the server into the next event. The test
 * buys an item while verification fails, saves, moves the server's clock on, starts the game again
 * and reads the message box. The item arrives if the new event has a use for it; otherwise the
 * stamps are returned.
 */
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Store;
using SableFen.Game.Ui;
using SableFen.Protocol;
using SableFen.Server;

namespace SableFen.Game.Tests.Events;

public sealed class UnansweredOrderTests : EventGame
{
    private const PurchaseItems Tokens = (PurchaseItems)98;

    /// <summary>The player comes back on the eighth day, when the next event has begun. All events' settings list the passes.</summary>
    [Theory]
    [InlineData("Crates", Tokens, "Crates", true)]
    [InlineData("Crates", Tokens, "BattlePass", false)]
    [InlineData("BattlePass", PurchaseItems.BattlePassPlus, "BattlePass", true)]
    [InlineData("BattlePass", PurchaseItems.BattlePassPlus, "Crates", false)]
    [InlineData("BattlePass", PurchaseItems.BattlePassPlus, "Milestones", false)]
    public void What_an_event_sold_arrives_in_one_that_has_it_or_gives_the_stamps_back(
        string settings,
        PurchaseItems item,
        string next,
        bool arrives
    )
    {
        Arrive(settings, days: 7);
        // The first event takes 7 days and the next one the 21 after it, so eight days later the
        // player lands in the second.
        Server.Write(
            "Server/events.json",
            $$"""
            {
              "begins": "{{new RunSettings().StartDate:yyyy-MM-dd}}",
              "turns": [{ "settings": "{{settings}}", "days": 7 }, { "settings": "{{next}}", "days": 21 }]
            }
            """
        );
        Game.level = 40;
        // Makes the server fail just at verifying, so the order is paid but stays open, with its
        // stamps on hold.
        Server.Faults.Set(VKCmd.VK_CMD_VERIFY_PAYMENT, Fault.ServerError);
        VMessageBox.instance.Hide();
        PaymentController.instance.purchaseItemClick(item);
        Until(() => Gui.Get<LocalStoreDialog>().IsOpen);
        Gui.Get<LocalStoreDialog>().Answer(StoreAnswer.Pay);
        Pass(3f);
        // The waiting order has to be saved, because the restart below begins from the stored
        // data.
        Game.SaveChange();
        Pass(0.1f);
        Assert.InRange(PaymentController.StampsOfWaitingOrders, 1, 40);

        Server.Faults.Clear();
        Server.Clock.Advance(TimeSpan.FromDays(8));
        Start();
        GoToMap();
        Pass(5f);
        string told = VMessageBox.instance.Object.Below("Caption")!.Get<Label>()!.Text;
        Assert.Equal(arrives, told == VUtil.GetString(10660));
        Assert.Equal(!arrives, told.Contains("You have your stamps back.", StringComparison.Ordinal));
        // Either way the order is closed: no purchase is pending and no stamps are held. Stamps
        // count as spent, and tiers or tokens appear, only if the item arrived.
        Assert.Equal(
            (0, 0, arrives, arrives),
            (
                PaymentController.Platform.GetPurchases().Count,
                PaymentController.StampsOfWaitingOrders,
                Player.SpentStamps > 0,
                Player.battlePassTier + Game.lazyEventTokens > 0
            )
        );
    }
}
