/*
 * Covers sales of guns and boosts, the dated gold sale, the small card of an event and the page of
 * offers. A sale is kept as an id in Game and an end time in the player's data or, for the dated
 * one, in SaleoffEventController. The tests move that end close and let time pass, then compare
 * the id, the price and the open windows. Purchases run through the store's sheet, which Answer
 * settles.
 */
using SableFen.Engine;
using SableFen.Game.Bank;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Offers;
using SableFen.Game.PlayerData;
using SableFen.Game.Store;

namespace SableFen.Game.Tests.Store;

/// <summary>Sales announce themselves, last their hour through a restart, and are kept to when somebody pays.</summary>
public sealed class SaleTests : BuyingGame
{
    private const int Magnum = 3;

    [Fact]
    public void A_sale_runs_on_through_a_restart_until_its_hour_is_over()
    {
        Arrive();
        // Showing the window is what starts the sale: id and end time are set from here on, and
        // the boost's window below does the same for boosts.
        Gui.Show(Gui.saleUIController, Magnum, true);
        Click(Find.Named("BtnShopSale"));
        Assert.True(Gui.controlShop.IsOpen);
        Gui.controlShop.Close();
        Gui.Show(Gui.boostSaleUIController, BoostItems.NeverReload);
        // Read before the restart, to prove afterwards that the hour went on and did not begin
        // again.
        long ends = Game.userData.timeSaleEnd;
        Click(Find.Named("BtnCloseBoostSale"));
        Game.SaveGame();

        Arrive();
        Assert.Equal((Magnum, ends, true), (Game.idGunSale, Game.userData.timeSaleEnd, Game.IsGunSale(Magnum)));
        Game.userData.level = VDefine.MIN_LEVEL_UNLOCK_ENLESS_MISSION;
        Gui.guiPayment.ShowPayment(BankShopTab.Extra);
        PromoPackObject card = Gui.guiPayment.Cards.Single(PackOnSale);
        // The sale takes 30 percent off 2,000, the price that returns below once it is over.
        Assert.Equal("1,400", card.promoPackPrice.Text);
        // Roughly an hour in seconds, with room for the time that the restart took.
        Assert.InRange(card.backupLifeTime, 3000, 3650);
        // Two seconds are left, and Refresh makes the cards take up the new end; 5 seconds later
        // the id is -1, which for boosts means no sale.
        Game.userData.timeSaleBoostEnd = VUtil.GetNumberOfSecondsFromMilestone() + 2;
        Gui.guiPayment.Refresh();
        Pass(5f);
        Assert.Equal((-1, "2,000"), (Game.idBoostSale, Gui.guiPayment.Cards.Single(PackOnSale).promoPackPrice.Text));

        // The same gun again would only begin its hour anew.
        Gui.guiPayment.Close();
        // An end that differs by a minute from the first shows whether the second call has written
        // a new one; it must not, and the window stays shut.
        Game.userData.timeSaleEnd = ends - 60;
        Gui.Show(Gui.saleUIController, Magnum, true);
        Assert.Equal((ends - 60, false), (Game.userData.timeSaleEnd, Gui.Get<SaleUI>().IsOpen));
        // For guns 0 means no sale, so now the same Magnum may be offered again.
        Game.idGunSale = 0;
        Gui.Show(Gui.saleUIController, Magnum, true);
        // Closing asks for confirmation first. "BtnNo" keeps both sale and window, so the second
        // round can close it again, and "BtnYes" ends both.
        foreach (string answer in (string[])["BtnNo", "BtnYes"])
        {
            Click(Find.Named("BtnCloseSale"));
            Click(Find.Named(answer));
            Pass(0.5f);
            Assert.Equal(answer == "BtnNo" ? (Magnum, true) : (0, false), (Game.idGunSale, Gui.Get<SaleUI>().IsOpen));
        }

        Gui.Show(Gui.saleUIController, Magnum, true);
        Pass(1f);
        Assert.True(Gui.Get<SaleUI>().IsOpen);
        // This time nobody closes the window; it has to go by itself when the sale runs out.
        Game.userData.timeSaleEnd = VUtil.GetNumberOfSecondsFromMilestone() + 2;
        Pass(4f);
        Assert.Equal((0, false), (Game.idGunSale, Gui.Get<SaleUI>().IsOpen));

        static bool PackOnSale(PromoPackObject card) => card.cofPack_temp.name == "No reload";
    }

    [Fact]
    public void Gold_that_is_paid_for_as_the_sale_ends_is_given()
    {
        Arrive();
        int gold = Game.payMoney;
        SaleoffEventController.m_dEndEventTime = Clock.Now.AddSeconds(4);
        Gui.eventSaleoff.Show();
        Pass(1.5f);
        Click(Find.Named("BtnBuySaleoff"));
        Until(() => Sheet.IsOpen, 200);
        // The order of the waits is the point: the sheet opens while the sale lasts, then the sale
        // ends beneath it, and only then is it paid.
        Until(() => !Gui.eventSaleoff.isShowed, 400);
        Answer(StoreAnswer.Pay);
        AssertTold(Thanks);
        Assert.Equal((gold + 600, 0, true), (Game.payMoney, OrdersHeld, Game.isPaidUser()));

        // The end has passed, so Show must do nothing until a new end is set.
        Gui.eventSaleoff.Show();
        Assert.False(Gui.eventSaleoff.isShowed);
        SaleoffEventController.m_dEndEventTime = Clock.Now.AddMinutes(1);
        Gui.eventSaleoff.Show();
        AssertTold("3000");
        // The code must match exactly: "SG" is valid and "sg" is not.
        Assert.Equal([true, false, false], new[] { "SG", "sg", "US" }.Select(IsForCountry));

        static bool IsForCountry(string code)
        {
            Game.countryAutoDetect = code;
            return SaleoffEventController.isValidCountries();
        }
    }

    [Fact]
    public void A_dated_sale_opens_by_itself_once_the_player_is_free_and_its_button_goes_with_it()
    {
        Arrive();
        SaleoffEventController.m_dEndEventTime = Clock.Now.AddSeconds(20);
        Gui.guiPayment.ShowPayment(BankShopTab.Item);
        Gui.bigMap.ShowButtonSaleoffEvent();
        // For 8 of its 20 seconds the sale waits behind the payment page. It opens within 2
        // seconds after that page is closed, and 12 more bring the total to 22, past the end.
        Pass(8f);
        Assert.False(Gui.eventSaleoff.isShowed);
        Gui.guiPayment.Close();
        Pass(2f);
        Assert.Equal((true, true), (Gui.eventSaleoff.isShowed, Gui.bigMap.DoorButton("SaleoffEvent")!.Object.Active));
        Pass(12f);
        Assert.Equal((false, false), (Gui.eventSaleoff.isShowed, Gui.bigMap.DoorButton("SaleoffEvent")!.Object.Active));
    }

    [Fact]
    public void The_small_card_of_an_event_s_pack_sells_what_it_shows()
    {
        Arrive();
        int gold = Game.payMoney;
        PromoPackPumpkinItem card = PromoPackPumpkinItem.Add(Gui.bigMap.Object, "Card", new Area(0f, 0f, 360f, 80f));
        // The card finds its contents by number: packID 900 here matches the index 900 of the pack
        // given to UpdateInfo.
        ConfigManager.instance.configRecommendPackItem_Event.records.Add(
            new()
            {
                packID = 900,
                amount = 80,
                icon = "gold",
            }
        );
        card.UpdateInfo(new RecommendPackRecord { index = 900, purchaseId = (short)PurchaseItems.PayMoneySmall });
        AssertTold("3 stamps");
        Assert.False(card.Object.Below("BtnBuy")!.Get<Button>()!.Style!.IsMain); // He has one.
        Click(card.Object.Below("BtnBuy"));
        Answer(StoreAnswer.Pay);
        // What is given is the 80 that the card's own record names, as shown.
        Assert.Equal(gold + 80, Game.payMoney);
    }

    [Fact]
    public void The_page_of_offers_closes_with_the_last_of_them()
    {
        Arrive();
        Gui.Show(Gui.guiRecommendPackController);
        Assert.Equal(SubMapState.MAP_STATE_RECOMMENDPACK, Game.subMapState);
        Assert.NotEmpty(Gui.Get<GuiRecommendPackEvent>().Cards);
        // Takes away the permanent offers, and curPromo -1 the starter one. The page is still open
        // then; the purchase makes it look again and close.
        ConfigManager.instance.configRecommend_Permanent.records.Clear();
        Game.userData.curPromo = -1;
        Buy(PurchaseItems.PayMoneySmall);
        Assert.Equal((false, SubMapState.MAP_STATE_NONE), (Gui.Get<GuiRecommendPackEvent>().IsOpen, Game.subMapState));
        // With nothing to sell, the page must not open, and the map's state must not stay at the
        // page it failed to show.
        Gui.Show(Gui.guiRecommendPackController);
        Assert.Equal((false, SubMapState.MAP_STATE_NONE), (Gui.Get<GuiRecommendPackEvent>().IsOpen, Game.subMapState));
    }
}
