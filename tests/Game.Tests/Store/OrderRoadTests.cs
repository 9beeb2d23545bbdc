/*
 * Plays purchases from the tap on a price to the gold in the player's hands, and breaks them at
 * many points on the way: store, server, save file, battle and restart. Arrive starts the game
 * anew with a given store, Buy orders and answers the payment sheet, and Pass lets game time go
 * by. Most tests then compare the gold with OrdersHeld, since an order has to stay with the store
 * until its grant is made and saved. Orders lie as files in the store folder under Home and so
 * outlive a restart. The stores at the end each bend LocalStore in one respect.
 */
using System.Globalization;
using System.Text.Json;
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Arsenal;
using SableFen.Game.Core;
using SableFen.Game.Net;
using SableFen.Game.Store;
using SableFen.Game.Ui;
using SableFen.Protocol;
using SableFen.Screens;
using SableFen.Server;

namespace SableFen.Game.Tests.Store;

public sealed class OrderRoadTests : BuyingGame
{
    private const PurchaseItems Gold = PurchaseItems.PayMoneySmall;
    /// <summary>
    /// The player starts with 15 gold and the product brings 80, so 95 means granted once, 15 not
    /// at all and 175 twice.
    /// </summary>
    private const int Amount = 80,
        Owned = 15;

    /// <summary>
    /// The catalogue is indexed by the number of the purchase item, so the order of its entries
    /// must match the enum.
    /// </summary>
    private static string GoldId => Catalogue.All[(int)Gold].Id;

    [Fact]
    public void By_pointer_from_the_plus_sign_gold_is_bought_and_arrives_once()
    {
        Arrive();
        Click(Find.All<TopBar>().First(bar => bar.Object.ActiveInScene).PositionOf("gold"));
        var card = Gui.guiPayment.Cards.Single(one => one.purchaseIdOfBtn == (int)Gold);
        Assert.Equal("3 stamps", card.promoPackPrice.Text);
        // A rank of 3 gives three stamps, exactly the price on the card.
        Game.level = 3;
        Click(card.btnBuy.Object);
        // A second press right behind the click. The request counts below show that it starts no
        // second order.
        card.BtnBuyPack();
        Until(() => Sheet.IsOpen);
        Click(Find.Named("BtnPay"));
        Pass(40f);
        AssertTold(Thanks);
        Assert.Equal((Owned + Amount, 0, false, false), (Game.payMoney, OrdersHeld, Sheet.IsOpen, Game.IsFreeUser()));
        // Three command numbers in a row, from the beginning of a payment onward, must have been
        // sent once each, even after 40 seconds in which a repeat could have gone out.
        Assert.Equal([1, 1, 1], Enumerable.Range(VKCmd.VK_CMD_BEGIN_PAYMENT, 3).Select(Server.Faults.Requests));
        // The restart would grant the gold a second time if the order were still held or its grant
        // had not been saved.
        Arrive();
        Assert.Equal((Owned + Amount, 1), (Game.payMoney, Game.userData.lifeIAPCounter));
    }

    [Theory]
    [InlineData("GuiPayment-PayMoney", "BtnBuy")]
    [InlineData("BattlePassUpgrade", "BtnBuy")]
    [InlineData("PocketOfGoldPopup", "BtnGetIt")]
    [InlineData("PiggyBankUI", "BtnBuy")]
    [InlineData("SaleoffEventController", "BtnBuySaleoff")]
    [InlineData("ModSlotUnlockPopup-sold", "BtnUnlockPay")]
    [InlineData("LootBoxShopUI", "BtnCash", false)]
    public void A_price_in_stamps_stands_out_for_those_who_have_them(string screen, string name, bool isMain = true)
    {
        // For "3 stamps" the price read below is 3, so ranks 2 and 3 stand on either side of it.
        // Going from too few to enough and back shows that the look is also undone. The loot box
        // button never becomes the main one, yet its price still turns to the danger colour.
        Arrive();
        SceneObject page = ScreenCatalogue.Named(screen).Show().Object;
        Button buy = page.GetAllBelow<Button>().First(button => button.Object.Name == name);
        Label price = buy.Object.GetAllBelow<Label>().Single(label => label.Text.EndsWith(" stamps", StringComparison.Ordinal));
        int stamps = int.Parse(price.Text.Split(' ')[0], CultureInfo.InvariantCulture);
        foreach (bool canPay in (bool[])[false, true, false])
        {
            Game.level = canPay ? stamps : stamps - 1;
            Pass(0.1f);
            Assert.Equal((canPay && isMain, !canPay), (buy.Style!.IsMain, price.Color == Palette.Danger));
        }
    }

    [Fact]
    public void Ranks_bring_the_stamps_that_the_store_takes()
    {
        Arrive();
        // One stamp short of the price of 3: paying must leave the sheet open and the gold
        // untouched.
        Game.level = 2;
        Payments.purchaseItemClick(Gold);
        Until(() => Sheet.IsOpen);
        Click(Find.Named("BtnPay"));
        AssertTold("Stamps: 2.");
        Assert.Equal((true, Owned), (Sheet.IsOpen, Game.payMoney));
        Click(Find.Named("BtnCancel"));
        // Rank 5 gives five stamps and the gold takes three, so the sheet has to show 2 again
        // after the restart. It would show 5 if the spending had been lost.
        Game.level = 5;
        Buy(Gold);
        Assert.Equal(Owned + Amount, Game.payMoney);

        // What was spent stays spent after a restart.
        Arrive();
        VMessageBox.instance.Hide();
        Payments.purchaseItemClick(Gold);
        Until(() => Sheet.IsOpen);
        AssertTold("Stamps: 2.");
    }

    /// <summary>Every player has stamps. Only who pays with money is taken for somebody who needs no teaching.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Stamps_end_no_stories(bool takesMoney)
    {
        Arrive(() => takesMoney ? new RealStore() : new LocalStore());
        // A step of -1 stands for a story that is over. The steps 0 and 203 are still open, and
        // they turn to -1 only when the store takes money.
        Game.userData.curStepStories = [-1, 0, 203, 0, -1];
        Buy(Gold);
        Assert.Equal((Owned + Amount, takesMoney), (Game.payMoney, Game.userData.curStepStories.TrueForAll(step => step == -1)));
    }

    [Theory]
    [InlineData(StoreAnswer.Cancel, 10658)]
    [InlineData(StoreAnswer.Decline, 10657)]
    public void What_is_not_paid_gives_nothing_and_can_be_tried_again(StoreAnswer answer, int text)
    {
        Arrive();
        Buy(Gold, answer);
        AssertTold(text);
        Assert.Equal((Owned, 0), (Game.payMoney, OrdersHeld));
        Buy(Gold);
        Assert.Equal(Owned + Amount, Game.payMoney);
        // The failed try already counts as the first purchase, with its price, and the successful
        // one after it must not report a first purchase again.
        Assert.Matches("af_success=fail.* af_price=1.99", Assert.Single(Services.Attributed.Events("af_purchase_first_time")));
        Assert.Single(Services.Attributed.Events("af_purchase_fail"));
    }

    [Fact]
    public void An_order_that_cannot_be_written_costs_nothing_and_the_player_is_told()
    {
        Arrive();
        // A plain file with the folder's name keeps the store from creating its folder, so the
        // order cannot be written. Once it is deleted the same purchase goes through.
        string inTheWay = Path.Combine(Home, "store");
        File.WriteAllText(inTheWay, "");
        Buy(Gold);
        AssertTold(10657);
        Assert.Equal((Owned, 0, 0), (Game.payMoney, OrdersHeld, Game.userData.SpentStamps));
        File.Delete(inTheWay);
        Buy(Gold);
        Assert.Equal(Owned + Amount, Game.payMoney);
    }

    [Theory]
    [InlineData("")]
    [InlineData("start")]
    [InlineData("restart in place")]
    public void A_deferred_payment_arrives_later(string after)
    {
        Arrive();
        Buy(Gold, StoreAnswer.PayLater);
        AssertTold(PaymentController.PENDING_PAYMENT_TEXT);
        Assert.Equal(Owned, Game.payMoney);
        // The payment is still open at this point, and the wait for it is crossed in three ways:
        // by playing on, by a fresh start, and by a restart within the running game.
        if (after == "start")
        {
            Arrive();
        }
        else if (after != "")
        {
            VSystem before = Game;
            Game.SaveGameLocal();
            Game.RestartGame();
            // RestartGame puts another VSystem in place of the old one, so the wait is for a
            // different object whose logo has gone.
            Until(() => Game != before && Game is { isGameLogoShowing: false });
            GoToMap();
        }

        Pass(LocalStore.DeferralSeconds + 1f);
        Assert.Equal((Owned + Amount, 0), (Game.payMoney, OrdersHeld));
    }

    [Theory]
    [InlineData(Fault.Delay)]
    [InlineData(Fault.ServerError)]
    [InlineData(Fault.CutConnection)]
    public void An_unanswered_order_is_kept_and_asked_about_again(Fault fault)
    {
        Arrive();
        Server.Faults.Set(VKCmd.VK_CMD_VERIFY_PAYMENT, fault);
        Buy(Gold);
        // Long enough for the game to stop waiting, with each kind of fault, and to tell the
        // player. The order must still be held then, since it is paid and the server has not
        // answered for it.
        Pass(17f);
        AssertTold("Your purchase is safe");
        Assert.Equal((Owned, 1), (Game.payMoney, OrdersHeld));
        Server.Faults.Clear();
        // Nobody buys or restarts here: the game has to ask again by itself within this time.
        Pass(65f);
        Assert.Equal((Owned + Amount, 0), (Game.payMoney, OrdersHeld));
    }

    [Fact]
    public void An_order_that_was_paid_before_a_cloud_copy_was_loaded_arrives()
    {
        Arrive();
        // The copy is taken before the ids change. The order is then paid under the other ids, and
        // loading the copy brings the first ones back, so the grant must not depend on both being
        // the same.
        byte[] copy = Game.userData.ToBinayData();
        (Game.userData.udid, Game.userData._ggid) = ("another device", "another player");
        Server.Faults.Set(VKCmd.VK_CMD_VERIFY_PAYMENT, Fault.ServerError);
        Buy(Gold);
        Assert.True(Game.userData.ToThisByBinaryData(copy));
        Game.SaveGameLocal(forceSave: true);
        Server.Faults.Clear();
        Arrive();
        Pass(1f);
        Assert.Equal((Owned + Amount, 0), (Game.payMoney, OrdersHeld));
    }

    [Fact]
    public void Buying_again_takes_over_the_order_that_is_paid_already()
    {
        Arrive();
        Server.Faults.Set(VKCmd.VK_CMD_VERIFY_PAYMENT, Fault.ServerError, times: 1);
        Buy(Gold);
        // The fault was used up by the first purchase. This click must not open the sheet, which
        // would charge twice, but finish the order that is held.
        Payments.purchaseItemClick(Gold);
        Pass(1f);
        Assert.Equal((Owned + Amount, 0, false), (Game.payMoney, OrdersHeld, Sheet.IsOpen));
    }

    [Fact]
    public void Nothing_is_charged_when_the_server_will_not_begin_or_the_product_gives_nothing()
    {
        Arrive();
        Server.Faults.Set(VKCmd.VK_CMD_BEGIN_PAYMENT, Fault.ServerError, times: 1);
        // Gold comes first because the fault lasts for one request: it would be sold otherwise.
        // The numbers after it must be turned down with the server in order.
        foreach (int item in (int[])[(int)Gold, (int)PurchaseItems.BattlePass, 50, 999, -7])
        {
            // The same text is expected each time, so the last message is hidden to make sure that
            // a new one appears.
            VMessageBox.instance.Hide();
            Payments.purchaseItemClick(item);
            Pass(1f);
            AssertTold(5469);
            Assert.False(Sheet.IsOpen);
        }
    }

    /// <summary>Orders hold their stamps until they are delivered, so whatever becomes of one, nothing is spent for nothing.</summary>
    [Theory]
    [InlineData("another key's")]
    [InlineData("a cheaper product's")]
    [InlineData("cut short")]
    [InlineData("without a receipt")]
    public void An_order_without_a_genuine_receipt_is_dropped_and_its_stamps_are_free(string kind)
    {
        Arrive();
        Game.level = 3;
        // A single failed check leaves a paid order on disk, holding all three stamps of rank 3,
        // and its file can then be tampered with.
        Server.Faults.Set(VKCmd.VK_CMD_VERIFY_PAYMENT, Fault.ServerError, times: 1);
        Buy(Gold);
        Game.SaveGameLocal();
        Assert.Equal((3, 1), (PaymentController.StampsOfWaitingOrders, OrdersHeld));
        string file = Directory.GetFiles(Path.Combine(Home, "store")).Single(),
            text = File.ReadAllText(file);
        StoreOrder order = JsonSerializer.Deserialize<StoreOrder>(text)!;
        // The first case signs the same content with a foreign key. The second keeps a good
        // receipt but names another product than the receipt does. The third loses its last 20
        // characters and is no longer valid JSON, and the last can be read but holds nothing.
        File.WriteAllText(
            file,
            kind switch
            {
                "another key's" => JsonSerializer.Serialize(
                    order with
                    {
                        Receipt = StoreReceipt.Peek(order.Receipt)!.Sign("another"),
                    }
                ),
                "a cheaper product's" => JsonSerializer.Serialize(order with { ProductId = Catalogue.All[5].Id }),
                "cut short" => text[..^20],
                _ => "{}",
            }
        );
        Arrive();
        Pass(1f);
        // The message box must stay closed: such an order is dropped without a word, and its file
        // goes with it.
        Assert.Equal(
            (Owned, 0, 0, false),
            (Game.payMoney, PaymentController.StampsOfWaitingOrders, Game.userData.SpentStamps, VMessageBox.instance.IsOpen)
        );
        Assert.Empty(Directory.GetFiles(Path.Combine(Home, "store")));
        Buy(Gold);
        // Three stamps spent, not six: the dropped order's stamps were held but never booked.
        Assert.Equal((Owned + Amount, 3), (Game.payMoney, Game.userData.SpentStamps));
    }

    [Fact]
    public void A_second_game_leaves_the_orders_of_the_first_alone()
    {
        Arrive();
        Server.Faults.Set(VKCmd.VK_CMD_VERIFY_PAYMENT, Fault.ServerError, times: 1);
        Buy(Gold);
        // Another store key makes this a second game on the same folder. It must neither list the
        // first game's order nor delete it, as the first game collects it below.
        Network = new NetworkSettings { StoreKey = "its own server's" };
        Launch();
        Preferences.Store.Lock();
        Assert.Empty(new LocalStore().GetPurchases());
        Network = new NetworkSettings();
        Arrive();
        Pass(1f);
        Assert.Equal(Owned + Amount, Game.payMoney);
    }

    /// <summary>The server refuses the receipt, or the event that sold the product is unknown.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void An_order_that_gives_nothing_stays_with_the_store_and_is_told_of_once(bool isRefused)
    {
        // The store signs with the key set here, so a wrong one makes the server refuse the
        // receipt. With the other case the receipt passes, but the product belongs to an event
        // that is not on.
        Network = new NetworkSettings { StoreKey = isRefused ? "not the server's" : "" };
        Arrive();
        Game.SaveGameLocal();
        string product = isRefused ? GoldId : "sf.event.form4.battlepass";
        if (!isRefused)
        {
            TestLog.ExpectError("cannot be granted");
        }

        Plant(product, "t1", "somebody");
        // Both starts must keep the order and grant nothing, but the message may come at the first
        // start only, so the second checks that the telling was remembered.
        foreach (bool isFirstStart in (bool[])[true, false])
        {
            Arrive();
            Pass(35f);
            Assert.Equal(isFirstStart, VMessageBox.instance.IsOpen);
            if (isFirstStart)
            {
                AssertTold("It is kept");
            }

            Assert.Equal((Owned, 1, 0), (Game.payMoney, OrdersHeld, Game.purchasedCount));
        }
    }

    [Theory]
    [InlineData("t1")]
    [InlineData("renamed")]
    public void A_receipt_that_is_shown_again_pays_nothing_more(string secondId)
    {
        Arrive();
        Game.SaveGameLocal();
        // Both rounds use transaction t1 inside the receipt. In the second case the order itself
        // is called "renamed", so comparing order ids would not be enough to see that the receipt
        // has been used.
        foreach (string id in (string[])["t1", secondId])
        {
            Plant(GoldId, "t1", Game.GetUserId(), id);
            Arrive();
            Pass(1f);
            Assert.Equal(Owned + Amount, Game.payMoney);
        }
    }

    [Fact]
    public void What_the_server_calls_delivered_is_confirmed_without_a_grant()
    {
        Arrive();
        // The server now answers that the goods were handed out before. The order must leave the
        // store, or it would be asked about for ever, but no gold may follow.
        Server.Faults.ReceiptsAreSpent = true;
        Buy(Gold);
        AssertTold(10659);
        Assert.Equal((Owned, 0), (Game.payMoney, OrdersHeld));
    }

    [Fact]
    public void A_grant_that_cannot_be_saved_is_not_confirmed()
    {
        Arrive();
        Payments.purchaseItemClick(Gold);
        Until(() => Sheet.IsOpen);
        // Locked only after the sheet has opened, because a game that cannot save refuses to begin
        // a purchase.
        Preferences.Store.Lock();
        Answer(StoreAnswer.Pay);
        // The gold is there in memory but not on disk, so the order has to stay. The restart loses
        // that gold and the order brings it back, which again makes 95.
        Assert.Equal((Owned + Amount, 1), (Game.payMoney, OrdersHeld));
        Arrive();
        Pass(1f);
        Assert.Equal((Owned + Amount, 0), (Game.payMoney, OrdersHeld));
    }

    [Fact]
    public void A_grant_that_fails_halfway_is_taken_back_and_made_once_at_the_next_start()
    {
        Arrive();
        // Throws in the middle of the grant, after part of it has been made. What was added must
        // be taken back, or the retry after the restart would add to it.
        Game.Earned += (_, _) => throw new InvalidOperationException("A listener's fault");
        TestLog.ExpectError("ApplyPurchaseItem failed");
        Buy(PurchaseItems.PermanentSupportingPack);
        AssertTold(10657);
        Assert.Equal((Owned, 1), (Game.payMoney, OrdersHeld));
        // Saves the state after the rollback. Had any gold been left behind, it would be on disk
        // now and the sum after the restart would exceed 15 + 200.
        Game.SaveGameLocal();
        Arrive();
        Pass(1f);
        Assert.Equal((Owned + 200, 0), (Game.payMoney, OrdersHeld));
    }

    [Fact]
    public void A_chest_whose_grant_fails_leaves_no_mod_behind()
    {
        Arrive();
        ModManager.Instance.Changed += () => throw new InvalidOperationException("A listener's fault");
        TestLog.ExpectError("ApplyPurchaseItem failed");
        Buy(PurchaseItems.LootBoxSilver);
        // Neither mods nor an opening waiting to be shown may remain, while the order is kept. The
        // restart is rid of the faulty listener, and the same order then yields the chest's four
        // rewards.
        Assert.Equal((0, 0, 1), (ModManager.Instance.modInventoryData.Count, Game.userData.UnseenOpening.Count, OrdersHeld));
        Arrive();
        Until(() => Gui.lootBoxOpeningUI.IsOpen);
        Assert.Equal((4, 0), (LootBoxManager.UnseenOpening()!.Value.Rewards.Count, OrdersHeld));
    }

    /// <summary>As after a start on a slow line: the map is open before the server has told of the event.</summary>
    [Fact]
    public void A_battle_pass_that_is_paid_for_waits_until_its_event_is_known()
    {
        Arrive();
        // The event has to be on while buying, since the pass is not sold without it. Its flag and
        // settings are taken away before the deferred payment arrives.
        LiveEvents.PutOn();
        Buy(PurchaseItems.BattlePassPlus, StoreAnswer.PayLater);
        ServerConfigManager server = ServerConfigManager.instance;
        AssetBundle? settings = Game.binaryController;
        (server.isSpecEventValid, Game.binaryController) = (false, null);
        TestLog.ExpectError("cannot be granted");
        Pass(LocalStore.DeferralSeconds + 1f);
        AssertTold(10657);
        VMessageBox.instance.Hide();
        // The order is tried again in this time, but the player has been told once and must not be
        // disturbed again.
        Pass(35f);
        Assert.Equal((false, 0, 1), (VMessageBox.instance.IsOpen, Game.userData.battlePassTier, OrdersHeld));
        (server.isSpecEventValid, Game.binaryController) = (true, settings);
        Pass(35f);
        // Nothing is lost by the wait: as soon as the event is known, a later try grants the 25
        // tiers and the order is closed.
        Assert.Equal((25, 0), (Game.userData.battlePassTier, OrdersHeld));
    }

    [Fact]
    public void An_order_whose_event_is_over_gives_its_stamps_back()
    {
        const int Tokens = 98;
        Arrive();
        LiveEvents.PutOn("Crates");
        Buy((PurchaseItems)Tokens, StoreAnswer.PayLater);
        // The stamps are already held while the payment is deferred, though none has been spent
        // yet.
        Assert.InRange(PaymentController.StampsOfWaitingOrders, 1, 99);
        // The new start does not put the event on again, so the order finds its event over. It is
        // closed without goods, and the held stamps are freed instead of booked as spent.
        Arrive();
        Pass(5f);
        AssertTold("You have your stamps back.");
        Assert.Equal((0, 0, 0), (OrdersHeld, PaymentController.StampsOfWaitingOrders, Game.userData.SpentStamps));
    }

    [Fact]
    public void A_game_that_cannot_save_takes_no_payment()
    {
        Arrive();
        // Locked before the click, so the refusal must come before the sheet opens and anything
        // can be paid.
        Preferences.Store.Lock();
        Payments.purchaseItemClick(Gold);
        Pass(1f);
        AssertTold(5469);
        Assert.False(Sheet.IsOpen);
    }

    [Fact]
    public void An_answer_that_finds_the_player_in_a_battle_waits_for_the_map()
    {
        Arrive();
        Server.Faults.Delay = TimeSpan.FromSeconds(5);
        Server.Faults.Set(VKCmd.VK_CMD_VERIFY_PAYMENT, Fault.Delay, times: 1);
        Buy(Gold);
        // Both the current and the next state are set, so that no pending change of state leads
        // the game out of the battle.
        Game.gameCurState = Game.gameNextState = GameState.GAME_STATE_ACTION_PHRASE;
        // The answer takes 5 seconds and so has come by now, yet the gold must wait and the order
        // stay held until the map is back.
        Pass(8f);
        Assert.Equal((Owned, 1), (Game.payMoney, OrdersHeld));
        Game.gameCurState = Game.gameNextState = GameState.GAME_STATE_MAP;
        Pass(1f);
        Assert.Equal((Owned + Amount, 0), (Game.payMoney, OrdersHeld));
    }

    [Fact]
    public void A_purchase_waits_for_a_slow_store_but_not_for_ever()
    {
        SleepyStore store = null!;
        // The factory keeps hold of the store that the game gets, so that the test can wake it
        // later.
        Arrive(() => store = new SleepyStore());
        Payments.purchaseItemClick(Gold);
        // The ellipsis stands in for a price as long as the store has not delivered any, and the
        // "1.99" passed in is not shown.
        Assert.Equal("…", Payments.GetLocalizedPrice((int)Gold, "1.99"));
        Pass(32f);
        AssertTold(5444);
        AssertWarned("connect timed out");
        // Waking alone does nothing, since Connect has already returned. The purchase below has to
        // connect again.
        store.IsAwake = true;
        Buy(Gold);
        Assert.Equal(Owned + Amount, Game.payMoney);
    }

    [Fact]
    public void A_store_that_loses_its_line_is_connected_again_by_the_next_purchase()
    {
        PatchyStore store = null!;
        Arrive(() => store = new PatchyStore());
        Pass(1f);
        // The line is lost while nothing is being bought, so the next purchase must find this out
        // and connect before it can go on.
        store.Cut();
        Buy(Gold);
        Assert.Equal((Owned + Amount, 0), (Game.payMoney, OrdersHeld));
    }

    /// <summary>
    /// Yen have no smaller unit, so 298 stays 298. Kuwaiti dinars have three decimals, so 0.597
    /// becomes 597. A fixed factor of 100 would fail in both cases.
    /// </summary>
    [Theory]
    [InlineData("JPY", "298", 298)]
    [InlineData("KWD", "0.597", 597)]
    public void Prices_are_the_store_s_own(string currency, string price, int minorUnits)
    {
        Network = new NetworkSettings { Currency = currency };
        Arrive();
        Assert.Equal(minorUnits, Payments.GetLocalPricingWithMinorUnit(GoldId + ".appleappstore", 0));
        Assert.Equal(price, Payments.GetLocalizedRealPrice(GoldId, ""));
        Assert.Equal("3 stamps", Payments.GetLocalizedPrice((int)Gold, ""));
        // Looks a product up by its dollar price and answers with that product's stamps. No
        // product costs 5.5, which leaves the ellipsis.
        Assert.Equal("6 stamps", Payments.GetLocalizedPriceBySearchingTemplate("$9.99"));
        Assert.Equal("…", Payments.GetLocalizedPriceBySearchingTemplate("5.5"));
    }

    [Fact]
    public void The_ledger_keeps_its_newest_ids_and_gives_a_confirmation_up_at_the_fifth_failure()
    {
        using var run = new Run();
        // Blank lines and repeats are skipped in reading, and an id keeps its first place: this
        // text gives a, then b. With c added and room for two, a is the oldest and leaves the
        // text. It would have outlived b if its second place had counted.
        Preferences.SetText("ledger", "a\n\nb\na");
        var ledger = new IapOrderLedger("ledger", 2);
        ledger.MarkGranted("lost");
        // Forgets what has been marked since the last save, as is needed when a grant is taken
        // back. The stored text changes with PersistPending and not before.
        ledger.DiscardPendingGrants();
        ledger.MarkGranted("c");
        Assert.Equal("a\n\nb\na", Preferences.GetText("ledger"));
        ledger.PersistPending();
        // The limit applies to the stored text: "a" is no longer written but is still known to the
        // running ledger.
        Assert.Equal(("b\nc", true, false), (Preferences.GetText("ledger"), ledger.WasGranted("a"), ledger.WasGranted("lost")));

        TestLog.ExpectError("failed 5 times");
        // Each round marks the same order, lets it fail and takes the retries out. The count stays
        // at 1 because taking empties the list, and the fifth failure leaves nothing to retry.
        int[] retries =
        [
            .. Enumerable
                .Range(0, 5)
                .Select(attempt =>
                {
                    ledger.MarkConfirmPending(new StoreOrder(OrderStatus.Pending, "p", "c"));
                    ledger.MarkConfirmFailed("c");
                    return ledger.TakeConfirmRetries().Count;
                }),
        ];
        Assert.Equal([1, 1, 1, 1, 0], retries);
    }

    [Fact]
    public void A_failed_confirmation_is_repeated_and_grants_nothing_more()
    {
        Arrive(() => new ForgetfulStore());
        Buy(Gold);
        Assert.Equal(1, OrdersHeld);
        // By now the failed confirmation has been sent again. The order goes, and the gold shows
        // that the repeat did not run the grant a second time.
        Pass(31f);
        Assert.Equal((Owned + Amount, 0), (Game.payMoney, OrdersHeld));
    }

    [Fact]
    public void A_product_is_given_up_at_once_beside_others_and_after_two_batches_alone()
    {
        Arrive();
        using var service = new IapStoreService(new LocalStore());
        // The catalogue lacks "beside", but the gold in the same batch is found, which proves that
        // the store answers. The missing product is therefore given up straight away.
        service.AddProducts([GoldId, "beside"]);
        Pass(0.5f);
        Assert.Equal((true, false), (service.CanPurchase, service.IsProductPending("beside")));
        service.AddProducts(["alone"]);
        // With nothing else found in its batch, a missing product could also mean a store that
        // fails, so the first batch leaves it pending and the second gives it up. Each round
        // forces one batch through.
        foreach (bool isPending in (bool[])[true, false])
        {
            service.EnsureReady(true);
            service.Tick(Clock.RealTime);
            Pass(0.5f);
            Assert.Equal(isPending, service.IsProductPending("alone"));
        }
    }

    [Fact]
    public void Orders_that_the_store_could_not_list_arrive_once_it_can_and_a_return_to_the_window_asks_again()
    {
        Arrive();
        Game.SaveGameLocal();
        Plant(GoldId, "t1", Game.GetUserId());
        ForgetfulList store = null!;
        Arrive(() => store = new ForgetfulList());
        Pass(15f);
        Assert.Equal(Owned, Game.payMoney);
        AssertWarned("fetch purchases failed");
        store.IsAnswering = true;
        // The game asks for the list again by itself, without a restart or a purchase.
        Pass(11f);
        Assert.Equal((Owned + Amount, 0), (Game.payMoney, OrdersHeld));

        int asked = store.Asked;
        // Leaves and returns twice in quick succession. The two returns must lead to one request
        // for the list, not two.
        foreach (bool isLeaving in (bool[])[true, false, true, false])
        {
            Payments.OnApplicationPause(isLeaving);
        }

        Pass(1f);
        Assert.Equal(asked + 1, store.Asked);
    }

    [Fact]
    public void An_order_of_a_product_that_the_store_does_not_know_waits_until_it_does()
    {
        Arrive();
        Game.SaveGameLocal();
        Plant(GoldId, "t1", Game.GetUserId());
        // The order is listed but its product is unknown, so it cannot be judged yet. It is set
        // aside and not dropped, and a start with the full catalogue delivers it.
        Arrive(() => new ShortCatalogue(GoldId));
        Pass(40f);
        Assert.Equal((Owned, 1), (Game.payMoney, OrdersHeld));
        AssertWarned("parked until the product is fetched");
        Arrive();
        Pass(1f);
        Assert.Equal((Owned + Amount, 0), (Game.payMoney, OrdersHeld));
    }

    [Fact]
    public void Without_the_store_s_key_nothing_is_sold_and_the_player_is_told()
    {
        // The key is taken away inside the factory, just before the store is built, so the store
        // starts without one.
        Arrive(() =>
        {
            NetworkInfos.Use(NetworkInfos.Settings with { StoreKey = "" });
            return new LocalStore();
        });
        AssertWarned("SABLEFEN_STORE_KEY is not set");
        Payments.purchaseItemClick(Gold);
        Pass(32f);
        AssertTold(5444);
        Assert.False(Sheet.IsOpen);
    }

    [Fact]
    public void Restoring_ends_with_a_notice()
    {
        Arrive();
        // Restoring takes the same way as a purchase. There is nothing to restore here, and still
        // the player has to get an answer.
        Payments.purchaseItemClick(PurchaseItems.RestorePurchase);
        Pass(30f);
        AssertTold(5575);
    }

    /// <summary>
    /// Writes an order file as if it had been paid earlier, and callers follow it with Arrive so
    /// that a new start finds it. The receipt is signed with the key in the current settings, and
    /// the file takes its name from the order's id, which may differ from the transaction in the
    /// receipt.
    /// </summary>
    private void Plant(string product, string transaction, string buyer, string? id = null)
    {
        string receipt = new StoreReceipt(transaction, product, buyer).Sign(NetworkInfos.Settings.StoreKey);
        var order = new StoreOrder(OrderStatus.Pending, product, id ?? transaction, receipt);
        string folder = Directory.CreateDirectory(Path.Combine(Home, "store")).FullName;
        File.WriteAllText(Path.Combine(folder, $"{order.TransactionId}.json"), JsonSerializer.Serialize(order));
    }

    /// <summary>Its first confirmation fails.</summary>
    private sealed class ForgetfulStore : LocalStore
    {
        private int asked;

        public override void Confirm(StoreOrder order)
        {
            // Compares before counting up, so the first call alone fails. The base class is not
            // told of that call and therefore keeps the order.
            if (asked++ == 0)
            {
                AnswerConfirmation(order.Fail(PurchaseFailureReason.Unknown));
            }
            else
            {
                base.Confirm(order);
            }
        }
    }

    /// <summary>It lists no orders until it answers.</summary>
    private sealed class ForgetfulList : LocalStore, IStore
    {
        /// <summary>
        /// Naming IStore again on the class makes calls through the interface reach the members
        /// declared new here. Without it they would go to LocalStore's, as these are not overrides.
        /// RealStore, ShortCatalogue and PatchyStore rely on the same rule.
        /// </summary>
        public new event Action<string>? PurchasesFetchFailed;

        public bool IsAnswering { get; set; }

        public int Asked { get; private set; }

        public new IReadOnlyList<StoreOrder> GetPurchases() => IsAnswering ? base.GetPurchases() : [];

        public new void FetchPurchases()
        {
            // Counts failed requests too, so a test has to compare with the count taken before its
            // own step.
            Asked++;
            if (IsAnswering)
            {
                base.FetchPurchases();
            }
            else
            {
                // Posted to the run instead of raised within the call, so the failure reaches the
                // caller as a later answer.
                Run.Current.Post(() => PurchasesFetchFailed?.Invoke("no line"));
            }
        }
    }

    private sealed class RealStore : LocalStore, IStore
    {
        public new bool TakesMoney => true;
    }

    private sealed class ShortCatalogue(string missing) : LocalStore, IStore
    {
        /// <summary>
        /// The missing product is removed from the request itself, so the base class never hears of
        /// it and cannot return it.
        /// </summary>
        public new void FetchProducts(IReadOnlyList<string> productIds, RetryPolicy retries) =>
            base.FetchProducts([.. productIds.Where(id => id != missing)], retries);
    }

    private sealed class PatchyStore : LocalStore, IStore
    {
        private bool isCut;

        public new event Action<string>? Disconnected;

        /// <summary>
        /// The cut lies over the base class's own state, which still counts as connected, so both
        /// have to be asked.
        /// </summary>
        public new bool IsConnected => !isCut && base.IsConnected;

        public override void Connect(RetryPolicy reconnection)
        {
            isCut = false;
            base.Connect(reconnection);
        }

        public void Cut()
        {
            // Set before the event is raised, so a listener that reads IsConnected already finds
            // the line gone.
            isCut = true;
            Disconnected?.Invoke("cut");
        }
    }

    private sealed class SleepyStore : LocalStore
    {
        public bool IsAwake { get; set; }

        public override void Connect(RetryPolicy reconnection)
        {
            // Asleep, it returns with neither success nor failure, so nothing but the caller's own
            // time limit ends the wait.
            if (IsAwake)
            {
                base.Connect(reconnection);
            }
        }
    }
}
