/*
 * Buys products through the local store and checks what the player holds afterwards. Arrive brings
 * up the game, a test sets the player's or the event's state, Buy clicks the product and answers
 * the sheet, and the balances are compared. An order that cannot be granted yet stays held by the
 * platform, so OrdersHeld shows whether a payment is still waiting. Event products have to be
 * inserted into the payment list before they can be bought. Some tests call Arrive again to see
 * what was saved.
 */
using System.Globalization;
using System.Text.RegularExpressions;
using SableFen.Engine;
using SableFen.Game.Arsenal;
using SableFen.Game.Bank;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Events;
using SableFen.Game.Events.BattlePass;
using SableFen.Game.Net;
using SableFen.Game.Offers;
using SableFen.Game.PlayerData;
using SableFen.Game.Store;
using SableFen.Game.Ui;
using SableFen.Screens;
using TYPE = SableFen.Game.Offers.RecommendPackMng.TYPE;

namespace SableFen.Game.Tests.Store;

public sealed class GrantTests : BuyingGame
{
    /// <summary>By the price in dollars.</summary>
    private static readonly Dictionary<string, int> stamps = new()
    {
        ["0.99"] = 2,
        ["1.99"] = 3,
        ["2.99"] = 3,
        ["4.99"] = 4,
        ["5.99"] = 5,
        ["6.99"] = 5,
        ["7.99"] = 6,
        ["9.99"] = 6,
        ["11.99"] = 7,
        ["14.99"] = 8,
        ["19.99"] = 9,
        ["27.99"] = 11,
        ["29.99"] = 11,
        ["34.99"] = 12,
        ["39.99"] = 13,
        ["49.99"] = 14,
        ["89.99"] = 19,
        ["99.99"] = 20,
    };

    private static UserData Player => Game.userData;

    [Theory]
    [InlineData(1)]
    [InlineData(6)]
    public void Every_product_with_a_card_gives_what_the_card_says(int region)
    {
        Arrive();
        // Regions are cleared one by one, because the cash in a pack grows with the region
        // reached. Region 6 thus checks that the card and the grant scale alike.
        while (Game.regionManager.curActiveRegion < region)
        {
            Game.regionManager.CheatCleanCurRegion();
        }

        Assert.Equal(region > 1, PackConfig.ScaleCash(100) > 100);

        // The plain gold and cash tables are passed as OTHER, and the remaining types get their
        // tables from the recommended packs.
        ConfigManager c = ConfigManager.instance;
        (TYPE Type, OfferTables Tables)[] families =
        [
            (TYPE.OTHER, new(c.configGold, c.configGoldPack, c.configGoldPackItem)),
            (TYPE.OTHER, new(c.configGameMoney, c.configGameMoneyPack, c.configGameMoneyPackItem)),
            .. Enum.GetValues<TYPE>()
                .Where(type =>
                    type
                        is TYPE.PVP_MEDAL
                            or TYPE.PERMANENT
                            or TYPE.ITEMOFFERS
                            or TYPE.PIGGYBANK
                            or TYPE.SPEICAL_CASH
                            or TYPE.STARTER
                            or TYPE.SPECIALOFFERSFORM2
                            or (>= TYPE.STARTER_PAYUSER and <= TYPE.SPECIALOFFERSPAID)
                )
                .Select(type => (type, Game.recommendPackManager.GetConfigRecommendSet(type))),
        ];
        // One card is enough, since InitInfo fills it anew for each pack.
        PromoPackObject card = PromoPackObject.Add(Gui.bigMap.Object);
        foreach ((TYPE type, OfferTables tables) in families)
        {
            // A purchase id is an index into the payment items, so packs with a negative one have
            // no product to buy.
            foreach (RecommendPackRecord pack in tables.Packs!.records.Where(pack => pack.purchaseId >= 0))
            {
                // A piggy bank that is too empty cannot be granted, so it is filled again before
                // each pack.
                Player.piggyBank_CurStep = 20;
                List<RecommendPackItemRecord> items = tables.ItemsOf(pack.index);
                card.InitInfo(pack, items, type);
                // Written without regard to the machine's culture, as the text is also the key of
                // the stamp table: 4.99 gives "4.99" and so "4 stamps".
                string price = pack.price.ToString(CultureInfo.InvariantCulture);
                Assert.Equal(
                    ($"{stamps[price]} stamps", price),
                    (
                        card.promoPackPrice.Text,
                        PaymentController.instance.GetLocalizedRealPrice(PaymentController.items[pack.purchaseId], "")
                    )
                );
                (string, int)[] promised = [.. items.Zip(card.Tiles, (item, tile) => (item.item, Expected(item, tile)))];
                // The promised totals are worked out before this purchase. Hiding the old message
                // makes sure that the thanks found below belong to this one.
                VMessageBox.instance.Hide();
                card.BtnBuyPack();
                Answer(StoreAnswer.Pay);
                AssertTold(Thanks);
                // Both sides are totals, not gains: with 300 gold in hand and 1,000 on the tile,
                // 1300 is promised and has to be there now.
                Assert.Equal(promised, items.Select(item => (item.item, Count(item))));
            }
        }

        Assert.Equal(0, OrdersHeld);
        // Permanent packs are sold once, so after the loop none may be left on offer.
        Assert.Empty(Game.recommendPackManager.GetPermanentPack());
        Assert.Equal(3, Player.piggyBank_PigLevel);
    }

    /// <summary>
    /// The gift dialog only leads to the bank; the purchases themselves follow there. A new player
    /// has 15 gold, and the two products add 40 and 300.
    /// </summary>
    [Fact]
    public void The_first_purchase_brings_its_gift_and_the_pocket_its_gold()
    {
        Arrive();
        Gui.bigMap.TryOpenFirstPurchaseDialog(0.1f);
        Until(() => Gui.Get<DialogFirstPurchase>().IsOpen);
        Click(Gui.Get<DialogFirstPurchase>().Object.Child("Frame/BtnBuyNow"));
        Assert.True(Gui.guiPayment.IsOpen);
        Buy(PurchaseItems.StarterPack001USD);
        Buy(PurchaseItems.PocketOfGold);
        Assert.Equal(
            (15 + 40 + 300, true, true, 5f),
            (Game.payMoney, Game.CheckHaveGun(3), Player.boughtPocketOfGold, Player.purchasedmoney)
        );
        Assert.Equal([99, 499], Player.boughtMoneyCount);
    }

    [Fact]
    public void A_starter_pack_ends_the_step_on_show()
    {
        Arrive();
        (Player.curPromo, Player.lastTimeOpenPromoPack) = (2, Clock.Now.Ticks);
        // Checked before buying, because the purchase can only end the step if that step is really
        // the one on offer.
        Assert.Equal(new RecommendPackID(TYPE.STARTER, 2), Game.recommendPackManager.GetRecommendPack()[0]);
        Buy(PurchaseItems.StarterPack);
        // Negative ticks mean that the step's time is over. The gold is the 15 from the start and
        // 200 from the pack.
        Assert.Equal((215, true), (Game.payMoney, Game.recommendPackManager.StarterTicksLeft(2) < 0));
    }

    [Fact]
    public void A_special_offer_pays_and_is_not_offered_again()
    {
        const int Product = 80;
        Arrive();
        ServerConfigManager server = ServerConfigManager.instance;
        (server.hasSpecialOfferFromServer, server.beginSpecialOfferTimer) = (true, Clock.Now);
        // The offer runs for a minute from now, which leaves time to buy it while it is valid.
        server.specialOfferRemainTimeInMilliseconds = 60_000;
        Buy((PurchaseItems)Product);
        Assert.Equal((13, true), (Game.aidKitCount, Game.CheckHaveGun(Game.GetGunID("XM1014"))));
        // Exactly one special offer, number 0, may be on the list after the purchase; any further
        // one fails the test.
        Assert.Equal(
            [new(TYPE.SPECIALOFFERS, 0)],
            Game.recommendPackManager.GetRecommendPack().Where(offer => offer.type == TYPE.SPECIALOFFERS)
        );
    }

    [Fact]
    public void Event_products_give_what_the_settings_say()
    {
        Arrive();
        LiveEvents.PutOn();
        Until(() => EventButtonCtrl.state == EventButtonCtrl.EventState.Ready); // Its own settings come with it.
        EventStatics live = EventStatics.instance;
        (live.currentLiveEventCodeNumer_orginal, live.eventPayGun) = (7, "AK47");
        (live.monkeyEventGunName, live.monkeyEventSkinId) = ("Crossbow 001", 0);
        Player.listBPBoughtEventCode = [5, 6];
        live.iapInfos.AddRange([
            new(98, "sf.event.tokens", 4.99f, "TOKEN", 250),
            new(49, "event.double", 1.99f, "X2TOKEN", 0),
            new(50, "event.skin", 9.99f, "SKIN2", 0),
            new(47, "sf.event.form4.battlepassplus", 19.99f, "BATTLEPASS", 25),
        ]);
        live.monkeyEvtIapInfos.Add(new(51, "event.pieces", 0.99f, "GUN_PIECES", 6));
        live.dynamicIapInfos.Add(new(20, "event.kit"));
        // Has to come after the lists above are filled and before the first purchase, since Buy
        // finds a product by its index.
        Payments.InsertEventProducts();
        Array.ForEach([98, 49, 50, 47, 51, 20], index => Buy((PurchaseItems)index));
        Assert.Equal(
            (10, true, 25, 6), // 240 of 250 tokens are tiers already.
            (Game.lazyEventTokens, Player.havex2Token, Player.battlePassTier, Player.multiTokenInBattle)
        );
        // The gold rises from 15 to 215 over these purchases.
        Assert.Equal((true, 1, 215), (Game.CheckHaveGun(10), Player.skinPackListPurchased.Single(), Game.payMoney));
        // The amount is a float added up over several purchases, so it is rounded before the exact
        // comparison.
        Assert.Equal((6, 18f), (Game.GetCurrentSkinPiece("Crossbow 001", 0), MathF.Round(Player.purchasedmoney, 3)));
    }

    /// <summary>A new player's own pass has run out while he was paying for it. Everybody's is his only when its screen has closed.</summary>
    [Fact]
    public void A_pass_that_is_paid_between_two_events_belongs_to_the_next()
    {
        // Announced in advance, because the order is paid while no event can take it and the
        // refused grant is logged as an error.
        TestLog.ExpectError("cannot be granted");
        Arrive();
        LiveEvents.PutOn();
        EventStatics live = EventStatics.instance;
        live.iapInfos.Add(new(47, "sf.event.form4.battlepassplus", 19.99f, "BATTLEPASS", 25));
        Payments.InsertEventProducts();
        DateTime now = ServerConfigManager.instance.ServerNow;
        (Player.battlePassId, Player.battlePassNewUserEndTime) = (0, TimeForm.FileTicks.Of(now.AddSeconds(5)));
        // Takes up the pass id and end time just set, which leaves the player's own pass five
        // seconds to run.
        Game.lazyEventController.ReInitAllStaticVariables();
        Gui.Get<BattlePassEvent>().ShowEvent();
        // Buy would answer the sheet at once. Here the answer has to wait until the event has
        // ended with the sheet still open.
        Payments.purchaseItemClick((PurchaseItems)47);
        Until(() => Sheet.IsOpen && !Game.lazyEventController.current.IsOn);
        Sheet.Answer(StoreAnswer.Pay);
        Pass(1f);
        // The order is paid but held, and the old event's name stays for as long as its screen is
        // open.
        Assert.Equal((1, VDefine.BPN_CODE_NAME_1), (OrdersHeld, live.currentEventCodeName));

        Gui.Get<BattlePassEvent>().Close();
        // With the screen closed the next event takes over, and the held order is granted to it
        // without another payment.
        Until(() => OrdersHeld == 0);
        Assert.NotEqual(VDefine.BPN_CODE_NAME_1, live.currentEventCodeName);
        Assert.Equal((true, 25), (Player.isLazyEventPaidUser, Player.battlePassTier));
    }

    [Fact]
    public void The_bank_sells_an_event_s_goods_and_what_is_owned_leaves_it()
    {
        Arrive();
        LiveEvents.PutOn("Crates");
        Game.regionManager.curRegion.storeData.curmainmisson = 11;
        Game.AddPayMoney(1000);
        int gold = Game.payMoney;
        // A price of 0 marks goods paid through the store's sheet; the chest costs 400 gold and is
        // confirmed in a message box instead.
        foreach (
            (string name, int price) in ((string, int)[])
                [("Tokens", 0), ("Double tokens", 0), ("Exclusive", 0), ("TIDE CHEST", 400)]
        )
        {
            // Opened again for each article, so the card is looked up among those shown after the
            // previous purchase.
            Gui.guiPayment.ShowPayment(BankShopTab.Pack);
            PromoPackObject card = Gui.guiPayment.Cards.First(one => one.cofPack_temp.name == name);
            VMessageBox.instance.Hide();
            card.BtnBuyPack();
            if (price > 0)
            {
                Assert.Equal("400", card.promoPackPrice.Text);
                VMessageBox.instance.OnBtnYes();
            }
            else
            {
                Answer(StoreAnswer.Pay);
            }
        }

        Assert.Equal((150, true, true), (Game.lazyEventTokens, Player.havex2Token, Game.CheckHaveGun(Game.GetGunID("XM1014"))));
        Assert.Equal((4, 0), (Player.gunSkinData["XM1014"].CurrentIndex, Player.skinPackListPurchased.Single()));
        // These two can be owned only once, so their cards must be gone.
        Assert.DoesNotContain(Gui.guiPayment.Cards, card => card.cofPack_temp.name is "Double tokens" or "Exclusive");
        // The chest's contents are not known beforehand, so they are kept as text and compared
        // after the restart.
        string mods = ModManager.Instance.ModInventoryToString();
        Assert.NotEmpty(mods);
        Assert.True(Gui.lootBoxOpeningUI.IsOpen);
        Game.AddLazyEventTokens(-150); // The event's end would open crates with them.
        // The second Arrive loads this save, and both the 400 gold spent and the chest's contents
        // must still be there.
        Game.SaveGameLocal(forceSave: true);
        Arrive();
        Assert.Equal((gold - 400, mods), (Game.payMoney, ModManager.Instance.ModInventoryToString()));
    }

    [Theory]
    [InlineData("EVT_POINT", 1, 5, 0)]
    [InlineData("EVT_TOKEN", 2, 0, 5)]
    [InlineData("GACHA_TICKETS", 3, 0, 5)]
    [InlineData("BULLSEYE_TICKETS", 4, 0, 5)]
    public void A_mini_event_s_product_is_sold_only_while_that_event_can_take_it(string reward, int form, int points, int tickets)
    {
        Arrive();
        EventStatics live = EventStatics.instance;
        live.monkeyEvtIapInfos.Add(new(48, "event.mini", 0.99f, reward, 5));
        Payments.InsertEventProducts();
        Player.crossbowminieventdata = [new MiniEventStoreData()];
        live.miniEventInfos.Clear();
        live.miniEventInfos.Add(new(MiniEventWeek.Week1, (MiniEventForm)form, MiniEventGameplay.ShotTarget));
        // The event is set up but not visible yet, so its product must not resolve to a grant.
        Assert.Null(ProductGrant.Resolve("event.mini"));
        ServerConfigManager.instance.isMiniGame1Visible = true;
        Buy((PurchaseItems)48);
        // EVT_POINT is booked as token, while the other three rewards, EVT_TOKEN among them, are
        // booked as ticket.
        Assert.Equal((points, tickets), (Player.crossbowminieventdata[0].token, Player.crossbowminieventdata[0].ticket));
    }

    [Fact]
    public void A_paid_pig_that_finds_an_emptier_one_waits_until_it_is_worth_its_price()
    {
        Arrive();
        Player.piggyBank_CurStep = 10;
        // Paid later, so the piggy bank can change between the order and the payment.
        Buy(PurchaseItems.PiggyBank1, StoreAnswer.PayLater);
        Player.piggyBank_CurStep = 0; // As after an older cloud copy was loaded.
        TestLog.ExpectError("cannot be granted");
        // One second past the deferral the payment has arrived, but the empty piggy bank blocks
        // the grant: the gold stays at 15 and the order is held.
        Pass(LocalStore.DeferralSeconds + 1f);
        Assert.Equal((15, 1), (Game.payMoney, OrdersHeld));
        Player.piggyBank_CurStep = 10;
        // Clicking the product again settles the held order. No sheet is answered here, so the 120
        // gold come from the first payment.
        Payments.purchaseItemClick(PurchaseItems.PiggyBank1);
        Pass(1f);
        Assert.Equal((15 + 120, 0), (Game.payMoney, OrdersHeld));
    }

    [Fact]
    public void A_daily_pack_leaves_the_shelf_and_pays_once_a_day_until_it_is_used_up()
    {
        const int Product = (int)PurchaseItems.DailyGoldPack;
        Arrive();
        Buy(PurchaseItems.DailyGoldPack);
        Buy(PurchaseItems.TinyGoldPack);
        Gui.guiPayment.ShowPayment(BankShopTab.PayMoney);
        // Both daily packs were bought, so neither may be on sale while it runs.
        Assert.DoesNotContain(Gui.guiPayment.Cards, card => card.purchaseIdOfBtn is Product or (int)PurchaseItems.TinyGoldPack);
        int gold = Game.payMoney;
        // Puts the start far in the past, so the next payment is the last one, shown as 7/7.
        Player.localTimeStartDailyPacks[Product] = 1;
        foreach (bool isOwed in (bool[])[true, false])
        {
            // Yesterday as the last payment makes a new one due in both rounds. In the second
            // round the pack is used up, and nothing more may come.
            Player.localTimeLastDailyPacks[Product] = TimeForm.FileTicks.Of(Clock.Now.Date.AddDays(-1));
            Game.SaveGameLocal();
            Arrive();
            Assert.Equal(isOwed, Game.isSubscriptionPackOnGoing(Product));
            if (isOwed)
            {
                // The reminder may still be queued or already on screen, depending on how far the
                // map has got.
                Assert.True(PopupController.Instance.GetTotalPopup() > 0 || Gui.Get<DialogDailyPack>().IsOpen);
                Gui.Get<DialogDailyPack>().ShowMe(Product);
                AssertTold("7/7");
                Gui.Get<DialogDailyPack>().BtnAcceptClick();
                // A second click on the same day must not pay again.
                Gui.Get<DialogDailyPack>().BtnAcceptClick();
            }

            // The same total holds in both rounds: 16 gold once from the last payment, and nothing
            // after it.
            Assert.Equal(gold + 16, Game.payMoney);
        }
    }

    /// <summary>The figures on the tile, added up, and what the player has; of a gun or a kept boost he has one.</summary>
    private static int Expected(RecommendPackItemRecord item, PromoPackItem tile) =>
        item.type == "GUN" || Game.recommendPackManager.GetBoostIDFromPack(item) >= 0
            ? 1
            : Count(item)
                + Regex
                    .Matches($"{tile.promoItemLablel1.Text} {tile.promoItemLablel2.Text}".Replace(",", ""), @"\d+")
                    .Sum(figure => int.Parse(figure.Value, CultureInfo.InvariantCulture));

    /// <summary>
    /// Reads what the player holds of an item; a gun counts as 1 or 0, and a boost he never had as
    /// 0. A type not listed gives 0 before and after, so a pack that promises a figure of it fails
    /// the comparison instead of passing unnoticed.
    /// </summary>
    private static int Count(RecommendPackItemRecord item) =>
        item.type switch
        {
            "GOLD" => Game.payMoney,
            "CASH" => Game.gameMoney,
            "MEDAL" => Game.pvpMedal,
            "GRENADE" => Game.grenadesCount,
            "AIDKID" => Game.aidKitCount,
            "GUN" => Game.CheckHaveGun(Game.GetGunID(item.item)) ? 1 : 0,
            "BOOST" => Player.inventoryBoostItem.GetValueOrDefault((int)PromoBoost.KindOf(item.item)),
            _ => 0,
        };
}
