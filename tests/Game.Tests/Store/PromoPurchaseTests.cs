/*
 * Follows timed offers through the whole path from start to payment, with a store and a server
 * that the test controls. Wait moves the date between two starts, Arrive starts the game, and
 * Answer settles the order that a click on a card has opened. OnSale then tells what the offer
 * manager still sells. Most restarts come after DoPreApplicationQuit, while one saves by
 * SaveGameLocal in the middle of an order.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Offers;
using SableFen.Game.PlayerData;
using SableFen.Game.Store;
using TYPE = SableFen.Game.Offers.RecommendPackMng.TYPE;

namespace SableFen.Game.Tests.Store;

/// <summary>Timed offers over several starts, and what comes of an order when its offer has gone.</summary>
public sealed class PromoPurchaseTests : BuyingGame
{
    private static UserData Player => Game.userData;

    private static DialogPromoPack Dialog => Gui.Get<DialogPromoPack>();

    /// <summary>
    /// Gives texts such as "STARTER 0" in the manager's own order, so the asserts on it check the
    /// order as well as the contents.
    /// </summary>
    private static string[] OnSale =>
        [.. Game.recommendPackManager.GetStarterAndSpeicalOffer().Select(offer => $"{offer.type} {offer.packID}")];

    [Fact]
    public void An_offer_s_time_runs_on_while_the_game_is_closed()
    {
        // The hours add up over the rounds: at 0 the 48 hours have just begun, at 30 just under 18
        // are left, and at 50 the offer is over and the note is empty.
        foreach ((int hours, string left) in ((int, string)[])[(0, "47 : 59"), (30, "17 : 59"), (20, "")])
        {
            Wait(hours);
            Arrive();
            string note = Gui.bigMap.DoorButton("RecommendPack")!.Part<Label>("Face/Note").Text;
            // Seven characters hold hours and minutes and leave out the seconds, which depend on
            // how long the start took; Math.Min keeps the empty note from failing the slice.
            Assert.Equal((left != "", left), (OnSale.Length > 0, note[..Math.Min(7, note.Length)]));
            Game.DoPreApplicationQuit();
        }
    }

    [Fact]
    public void A_week_away_is_counted_from_one_map_to_the_next()
    {
        Arrive();
        int gold = Game.payMoney;
        Game.DoPreApplicationQuit();
        // Eight days, so that a full week has passed whatever the hour of either visit.
        Wait(hours: 8 * 24);
        Arrive();
        Assert.Equal((gold + 9, true), (Game.payMoney, Player.isGet7DayOffReward));
    }

    /// <summary>All starter offers are one product.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_late_order_brings_the_offer_that_it_paid_for(bool isAfterRestart)
    {
        Arrive();
        Dialog.ShowMe(TYPE.STARTER, 0);
        Click(Dialog.Cards[0].btnBuy.Object);
        // The start goes back three days, which is more than the 48 hours of this offer.
        Player.lastTimeOpenPromoPack -= 3 * TimeSpan.TicksPerDay; // It ends while it is being paid for.
        Pass(0.5f);
        Assert.False(Dialog.IsOpen);
        Answer(StoreAnswer.PayLater);
        (Player.curPromo, Player.userType, Player.lastTimeOpenPromoPack) = (2, 1, Clock.Now.Ticks);
        int gold = Game.payMoney;
        if (isAfterRestart)
        {
            Game.SaveGameLocal(forceSave: true);
            Arrive();
        }

        // One second beyond the deferral, so that the postponed payment has gone through.
        Pass(LocalStore.DeferralSeconds + 1f);
        // The 60 gold and the P90 belong to offer 0. The product alone could not tell this, as
        // offer 2 runs by now, so the order must remember its own offer, also through a restart.
        Assert.Equal((gold + 60, true, 0), (Game.payMoney, Game.CheckHaveGun(Game.GetGunID("P90")), OrdersHeld));
        // The late order must not use up the offer that runs now.
        Assert.Equal(["STARTER 2"], OnSale);
    }

    [Fact]
    public void Prices_follow_when_the_store_answers_late()
    {
        // Filled by the function given to Arrive, so it may be used only after that call.
        LateStore store = null!;
        Arrive(() => store = new LateStore());
        Dialog.ShowMe(TYPE.STARTER, 0);
        Pass(2f);
        Assert.Equal("…", Dialog.Cards[0].promoPackPrice.Text);
        store.Answer();
        Pass(1f);
        Assert.Equal("3 stamps", Dialog.Cards[0].promoPackPrice.Text);
    }

    /// <summary>An operator writes the offer into a file; what is bought of it stays bought.</summary>
    [Fact]
    public void The_server_puts_special_offers_on()
    {
        Server.Write(
            "Server/startup.json",
            """
            {
              "specialOffer": { "start": "2026-05-01T00:00:00", "end": "2026-05-08T00:00:00", "code": 7, "packs": 3 },
              "secondSpecialOffer": { "start": "2026-05-01T00:00:00", "end": "2026-05-08T00:00:00", "code": 2 }
            }
            """
        );
        Arrive();
        // Both forms stand behind the starter offer, each with its packs in rising order.
        Assert.Equal(["STARTER 0", "SPECIALOFFERS 0", "SPECIALOFFERS 1", "SPECIALOFFERSFORM2 0", "SPECIALOFFERSFORM2 1"], OnSale);
        // Ten battles and enough stamps are needed for an offer to open by itself on entering the
        // region.
        Player.playBatleTime = 10;
        Player.level = 20;
        Gui.bigMap.EnterRegion();
        Until(() => Dialog.IsOpen);
        Assert.Equal((TYPE.SPECIALOFFERS, 88), (Dialog.curPackType, Dialog.Cards[0].purchaseIdOfBtn));
        Click(Dialog.Cards[0].btnBuy.Object);
        Answer(StoreAnswer.Pay);
        // Pack 0 has just been bought, so a late call for it must open nothing.
        Dialog.ShowMe(TYPE.SPECIALOFFERS, 0); // As from a queue in which it still waited.
        Assert.False(Dialog.IsOpen);
        Game.DoPreApplicationQuit();

        Arrive();
        Assert.Equal(["STARTER 0", "SPECIALOFFERS 1", "SPECIALOFFERSFORM2 0", "SPECIALOFFERSFORM2 1"], OnSale);
        Game.DoPreApplicationQuit();

        // Five days take the starter offer beyond its 48 hours and the special ones beyond their
        // end.
        Wait(hours: 120);
        Arrive();
        Assert.Empty(OnSale);
        Dialog.ShowMe(TYPE.SPECIALOFFERSFORM2, 0);
        Assert.False(Dialog.IsOpen);
        Game.DoPreApplicationQuit();

        // Only "first" has an entry, so only SPECIALOFFERS come back. Pack 0 is among them again,
        // although it was bought in the earlier run.
        Server.Write("Server/offers.json", """{ "begins": "2026-05-01", "first": [{ "days": 30, "rest": 0 }], "second": [] }""");
        Server.RunsOffers = true;
        Arrive();
        Assert.Equal(["SPECIALOFFERS 0", "SPECIALOFFERS 1"], OnSale);
    }

    private void Wait(int hours)
    {
        // The game's date and the server's clock have to move by the same amount, or the two would
        // disagree on what has ended. Each call here is followed by Arrive.
        Today = Today.AddHours(hours);
        Server.Clock.Advance(TimeSpan.FromHours(hours));
    }

    private sealed class LateStore : LocalStore
    {
        /// <summary>
        /// Does nothing, so the game starts without prices and the card shows "…" until Answer
        /// makes the real connection.
        /// </summary>
        public override void Connect(RetryPolicy reconnection) { }

        public void Answer() => base.Connect(new RetryPolicy(1, 0, 0));
    }
}
