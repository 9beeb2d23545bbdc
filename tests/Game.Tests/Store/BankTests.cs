/*
 * Plays through the bank on the map: buying supplies and boosts, the offers made when money runs
 * short, packs limited by time or number, the piggy bank, season energy, free gold and free spins.
 * Tests set balances and sale times on Game, act through clicks or card methods, and compare the
 * money and goods left. Many amounts build on the 15 gold that a fresh player holds. BuyCard
 * presses a card on the open shelf and confirms the question that follows.
 */
using SableFen.Engine;
using SableFen.Game.Bank;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Offers;
using SableFen.Game.PlayerData;
using SableFen.Game.Store;
using SableFen.Game.Tests.Ui;
using SableFen.Game.Ui;
using SableFen.Screens;
using static SableFen.Game.Store.PurchaseItems;

namespace SableFen.Game.Tests.Store;

public sealed class BankTests : MapFixture
{
    private static GuiPayment Bank => Gui.guiPayment;

    [Fact]
    public void Supplies_and_boosts_cost_their_gold_and_a_kept_boost_leaves_the_shelf()
    {
        Game.payMoney = 1450;
        Game.userData.timeSaleBoostEnd = VUtil.GetNumberOfSecondsFromMilestone() + 600;
        // While the sale runs this boost costs 1400 instead of 2000, so the 1440 left after the
        // grenades fall to 40.
        Game.idBoostSale = (int)BoostItems.NeverReload;
        Click("BtnBank");
        Click("TabItem");
        BuyCard(-20);
        Assert.Equal((1440, 8), (Game.payMoney, Game.grenadesCount));
        Click("TabExtra");
        Assert.Empty(Bank.Cards);
        Game.userData.level = VDefine.MIN_LEVEL_UNLOCK_ENLESS_MISSION; // Boosts serve only in battles that open at this rank.
        // The rank was set directly, so the open shelf has to be built again before the boost
        // cards appear.
        Bank.Refresh();
        BuyCard(-11);
        Assert.Equal((40, 1), (Game.payMoney, Game.userData.inventoryBoostItem[(int)BoostItems.NeverReload]));
        Assert.DoesNotContain(Bank.Cards, card => card.purchaseIdOfBtn == -11);

        BuyCard(-14);
        Assert.Equal((40, 1460), (Game.payMoney, Gui.DialogNotEnough.currentMoney));
        // The way out of the shortage leads to the gold shelf, and Escape from there returns to
        // the plain map, not to the shortage dialog.
        Click("BtnBuyMore");
        Assert.Equal(BankShopTab.PayMoney, Bank.curTagIndex);
        Press(Key.Escape);
        Assert.Equal(SubMapState.MAP_STATE_NONE, Game.subMapState);
    }

    /// <summary>Cash prices grow with the region, as its pay does.</summary>
    [Theory]
    [InlineData(1, 1000)]
    [InlineData(3, 2800)]
    public void Supplies_sell_for_cash_too(int region, int price)
    {
        // Each cheat call clears the current region and opens the next, which is what ends the
        // loop.
        while (Game.regionManager.curActiveRegion < region)
        {
            Game.regionManager.CheatCleanCurRegion();
        }

        (int gold, int grenades) = (Game.payMoney, Game.grenadesCount);
        // Exactly one coin more than the price: the first purchase leaves 1, and the second must
        // fail.
        Game.gameMoney = price + 1;
        Bank.ShowPayment(BankShopTab.Item);
        for (int purchase = 0; purchase < 2; purchase++) // The second one cannot be paid, and so is not asked about.
        {
            Click("BtnBuyForCash");
            Assert.Equal((purchase == 0, purchase == 1), (VMessageBox.instance.IsOpen, Gui.DialogNotEnough.isOpen));
            // In the second round no question is open, so this answer must change nothing; the
            // totals below are the same in both rounds.
            VMessageBox.instance.OnBtnYes();
            Assert.Equal((1, gold, grenades + 5), (Game.gameMoney, Game.payMoney, Game.grenadesCount));
        }

        Assert.Equal(2, Services.Attributed.Events("af_price ").Length);
    }

    [Fact]
    public void A_boost_that_the_loadout_sent_the_player_for_is_chosen_on_the_way_back()
    {
        Gui.battleEquip.ShowMe();
        Click("BoostDoubleFatalRate");
        BuyCard(-16);
        Press(Key.Escape);
        // The fresh player's 15 gold paid 12 for the boost.
        Assert.Equal((true, true, 3), (Gui.battleEquip.IsOpen, Game.IsBoostChosen(BoostItems.DoubleFatalRate), Game.payMoney));
    }

    [Theory]
    [InlineData(eTypeMoney.PayMoney, 15 + 80, new[] { PayMoneySmall, PayMoneyMedium })]
    [InlineData(eTypeMoney.PayMoney, 15 + 81, new[] { PayMoneyMedium, PayMoneyLarge })]
    [InlineData(eTypeMoney.PayMoney, 99_999, new[] { PayMoneyHuge })]
    [InlineData(eTypeMoney.GameMoney, 14_000, new[] { GameMoneyMedium, GameMoneyLarge })]
    [InlineData(eTypeMoney.PvPMedal, 160_000, new[] { PvPMedalHuge })]
    [InlineData(eTypeMoney.BoostOffer_AIDs, 0, new[] { ResupplyAIDKit })]
    public void A_shortfall_is_offered_the_packs_that_cover_it(eTypeMoney page, int price, PurchaseItems[] packs)
    {
        // The 15 gold in hand is taken off the price first. A gap of 80 is still covered by the
        // small pack, while 81 starts at the medium one. The next larger pack is shown beside the
        // first fit, and a gap beyond all packs gets just the largest.
        Gui.Show(Gui.dialogNotEnoughController, page, price);
        Assert.Equal(packs, Gui.DialogNotEnough.Cards.Select(card => (PurchaseItems)card.purchaseIdOfBtn));
    }

    [Fact]
    public void The_special_cash_pack_leads_the_shelf_until_its_time_is_over()
    {
        Game.InventoryUpdate(Game.GetGunID("M249"), 0);
        // Spending cash that is not there opens the shortage dialog, and this starts the special
        // offer. It has to be cancelled before the bank is opened.
        Game.AddGameMoney(-50_000, openNotEnoughPopupFrom: ePopupNotEnoughResourceOpenFrom.UpgradeWeapon);
        Gui.DialogNotEnough.BtnCancel();
        // Puts the start of the offer 3597 seconds back, so that packs 67 and 68 still lead the
        // shelf now but are gone after the five seconds below.
        Game.userData.lastTimeOpenSpecialCashPack -= 3597 * TimeSpan.TicksPerSecond;
        Bank.ShowPayment(BankShopTab.GameMoney);
        Assert.Equal([67, 68, (int)TinyCashPack], Bank.Cards.Take(3).Select(card => card.purchaseIdOfBtn));
        Run.StepFor(5f);
        Assert.Equal((int)TinyCashPack, Bank.Cards[0].purchaseIdOfBtn);
        Assert.Empty(Game.GetSpecialCashPackFromUserData());
    }

    [Fact]
    public void The_pig_counts_campaign_wins_and_is_sold_from_half_full()
    {
        Game.regionManager.CheatCleanCurRegion();
        List<int> popups = [];
        // A win adds 12 gold up to 240, which is reached at win 20; two more wins show that the
        // pig does not overflow.
        for (int win = 1; win <= 22; win++)
        {
            // A lost battle and a win outside the campaign both give null and add nothing, so only
            // the third call of each round counts.
            Game.isWin = false;
            Assert.Null(PiggyBank.CountVictory(isCampaign: true));
            Game.isWin = true;
            Assert.Null(PiggyBank.CountVictory(isCampaign: false));
            PiggyBankUI.Check(Gui.bigMap.Object, PiggyBank.CountVictory(isCampaign: true)!.Value);
            Assert.Equal((Math.Min(240, 12 * win), win >= 20), PiggyBankUI.GetPiggyBankGoldsOnWorldMap());
            if (PiggyBankUI.IsPopupShowing)
            {
                popups.Add(win);
                // Half full is 10 * 12 = 120 gold. After NotToday no popup is expected again, not
                // even when the pig is full at win 20.
                if (win == 10)
                {
                    Click("NotToday");
                }

                // A popup left open would be counted again in the next round.
                Gui.piggyBankUI.Close();
            }

            Bank.ShowPayment(BankShopTab.Pack);
            // The pack is on sale from win 10 on, whether or not the popup was turned down.
            Assert.Equal(win >= 10, Bank.Cards.Any(card => card.purchaseIdOfBtn == (int)PiggyBank1));
            Bank.Close();
        }

        Assert.Equal([1, 10], popups);
    }

    [Theory]
    [InlineData(3, 12, 3)]
    [InlineData(-1, 0, 15)]
    public void A_season_s_energy_is_sold_only_at_its_server_s_price(int pointPrice, int paid, int goldLeft)
    {
        var server = new Season(pointPrice);
        // The player has 1 of 5 points. At 3 gold each the missing four cost 12 and leave 3 of 15;
        // a price of -1 means that there is none, and nothing is sold.
        Game.pvpAp = new ActionPoint(101, 1, 5, 900);
        Game.SeasonEnergy[SellingAPType.PVP] = server;
        Gui.sellingAPBox.Show(SellingAPType.PVP);
        Gui.sellingAPBox.OnRefillByGoldClick();
        Assert.Equal((paid, goldLeft), (server.Paid, Game.payMoney));
    }

    [Fact]
    public void A_basic_card_shows_a_limited_pack_as_sold_out()
    {
        PackConfig row = ConfigManager.instance.configBasicGamePack.GetConfigByPaymentIdx((int)TinyGoldPack)!;
        GuiPaymentItem card = GuiPaymentItem.Add(Gui.bigMap.Object, Area.Whole(220f, 330f), row);
        Assert.Equal(("Left to buy: 1", "…"), (card.lbSpecNote.Text, card.lbPrice.Text));
        Game.userData.boughtLimitedPacks[row.paymentIdx] = 1;
        // The count was changed behind the card's back, so the card has to look again before it is
        // clicked.
        card.CheckBoughtStatus();
        card.OnClick();
        Assert.Contains("This pack is sold out.", Texts());
    }

    [Theory]
    [InlineData(true, "1400", 600)]
    [InlineData(false, "2000", 0)]
    public void A_basic_card_asks_the_sales_price_only_while_the_sale_runs(bool isInTime, string price, int goldLeft)
    {
        PackConfig row = ConfigManager.instance.configBasicGamePack.records.Find(one => one.icon == "noReload")!;
        (Game.idBoostSale, Game.payMoney) = ((int)BoostItems.NeverReload, 2000);
        // The sale ends in 5 seconds, and the card is made before that in both cases. After 7
        // seconds the same card must have gone from 1400 back to 2000, so 2000 gold leaves 600 or
        // nothing.
        Game.userData.timeSaleBoostEnd = VUtil.GetNumberOfSecondsFromMilestone() + 5;
        GuiPaymentItem card = GuiPaymentItem.Add(Gui.bigMap.Object, Area.Whole(220f, 330f), row);
        Run.StepFor(isInTime ? 1f : 7f);
        Assert.Equal(price, card.lbPrice.Text);
        card.OnClick();
        VMessageBox.instance.OnBtnYes();
        Assert.Equal((goldLeft, true), (Game.payMoney, Game.CheckHaveBoostItems(BoostItems.NeverReload)));
    }

    [Fact]
    public void Free_gold_comes_for_a_watched_video_and_a_silent_offer_wall_says_so()
    {
        // Holds the video back until End is called, so the test decides when it is over and that
        // it was watched.
        var ads = HeldVideos.Install();
        int gold = Game.payMoney;
        Gui.bigMap.FreeCashOpen();
        Click("BtnTri");
        Run.StepFor(1f);
        ads.End(isWatched: true);
        Run.StepFor(1f);
        Assert.Equal(gold + GuiWatchVideo.GiftGold, Game.payMoney);

        Gui.bigMap.AskOfferWall(0);
        // The wall gets a little time to answer: no message after 9 seconds, but one after 11.
        Run.StepFor(9f);
        Assert.DoesNotContain(VUtil.GetString(5179), Texts());
        Run.StepFor(2f);
        Assert.Contains(VUtil.GetString(5179), Texts());
    }

    [Fact]
    public void A_free_spin_comes_back_when_its_time_has_passed()
    {
        Game.userData.numOfFreeSpin = [0, 0, 1];
        Game.userData.remainFreeSpinTime = [2, 600, 0];
        // Counts the waiting time from now on. Only the first spin, with 2 seconds to go, returns
        // by the third second; the last has nothing to wait for and must stay at 1, not grow to 2.
        Array.Fill(Game.lastRealTimeFreeSpin, (float)Clock.RealTime);
        Run.StepFor(1f);
        Assert.Equal([0, 0, 1], Game.userData.numOfFreeSpin);
        Run.StepFor(2f);
        Assert.Equal([1, 0, 1], Game.userData.numOfFreeSpin);
    }

    private static void BuyCard(int purchaseId)
    {
        // Throws if the card is not on the shelf that is open, so the right tab has to be chosen
        // first. When the money is short there is no question, and the answer does nothing.
        Bank.Cards.First(card => card.purchaseIdOfBtn == purchaseId).BtnBuyPack();
        VMessageBox.instance.OnBtnYes();
    }

    private sealed class Season(int price) : ISeasonEnergy
    {
        public int Paid { get; private set; }

        public int oneAPPrice => price;

        public void Request_AskingCrtAP() { }

        /// <summary>
        /// Adds up the gold that the game reports as paid; the energy itself is left as it was.
        /// </summary>
        public void IncreaseAP(bool isFull, int goldPaid) => Paid += goldPaid;
    }
}
