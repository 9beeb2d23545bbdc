/*
 * Checks which offers the pack chooser puts on sale as events, guns owned, region, rank, pass
 * progress and loaded pictures change. Apart from the one on ads, the tests put their own rows
 * over the chooser's tables with Fill, then set the state of player and server by hand. What is on
 * sale comes back mostly through OnSale, as pack ids joined by spaces, so an expected empty string
 * means that nothing of that type is offered. The constructor opens the events on a fixed clock
 * before a test runs, and a test closes or narrows them from there.
 */
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Events;
using SableFen.Game.Net;
using SableFen.Game.Offers;
using SableFen.Game.Tests.Net;
using SableFen.Game.Tests.Ui;
using TYPE = SableFen.Game.Offers.RecommendPackMng.TYPE;

namespace SableFen.Game.Tests.Store;

/// <summary>The offers that come and go with events, on tables of the tests' own.</summary>
public sealed class OfferChooserTests : MapFixture
{
    /// <summary>
    /// The order counts: the end times are reckoned from ServerNow, so the clock is set before
    /// them, and the battle pass check is forced last, when the flags and end times are in place.
    /// </summary>
    public OfferChooserTests()
    {
        TestBundles.UseForEvent(TestBundles.Of([]));
        Server.GetServerTimeOnly("2024/06/11 12:00:00");
        EventStatics.instance.IsRead = Server.isSpecEventValid = Server.isMonkeyEventValid = true;
        Server.endSpecEvent = Server.endBattlePassEvent = Server.endMonkeyEvent = Server.ServerNow.AddHours(1);
        Game.lazyEventController.isValidBattlePassTimeAndDownloadDone(forced: true);
    }

    private static ServerConfigManager Server => ServerConfigManager.instance;

    private static RecommendPackMng Chooser => Game.recommendPackManager;

    [Fact]
    public void An_event_offers_what_the_player_lacks_until_it_ends()
    {
        // Promo 0 has no items and so nothing the player could own, which keeps it on sale as long
        // as the event runs. Promo 200 is in the table but is expected in neither list. Equipment
        // pack 5 shows up once the server names 5 as its pack.
        Fill(TYPE.EVENT_TOKEN, [0, 1, 200], (1, "X2TOKEN", "", ""));
        Fill(TYPE.EVENT_SKIN, [0, 1], (1, "GUN", "AK47", ""));
        Fill(TYPE.EVENT_EQUIPMENT, [5]);
        Assert.Equal(("0 1", "0 1", ""), Listed());

        (Game.userData.havex2Token, Server.eventEquipmentPackId) = (true, 5);
        // Puts into the inventory the very gun that skin pack 1 sells, so that pack must go while
        // pack 0 stays.
        Game.InventoryUpdate(Game.GetGunID("AK47"), 0);
        Assert.Equal(("0", "0", "5"), Listed());

        // One second in the past is enough to end the event, and the three types must then go
        // together, whatever the player lacks.
        Server.endSpecEvent = Server.ServerNow.AddSeconds(-1);
        Assert.Equal(("", "", ""), Listed());

        static (string, string, string) Listed() =>
            (OnSale(TYPE.EVENT_TOKEN), OnSale(TYPE.EVENT_SKIN), OnSale(TYPE.EVENT_EQUIPMENT));
    }

    /// <summary>Pack 0 holds a gun for region 3, pack 1 that and one for region 6, pack 2 an event's own gun, pack 3 gold.</summary>
    [Theory]
    [InlineData(TYPE.STARTER)]
    [InlineData(TYPE.PERMANENT)]
    [InlineData(TYPE.SPECIALOFFERS)]
    [InlineData(TYPE.SPECIALOFFERSFORM2)]
    [InlineData(TYPE.EVENT_SKIN)]
    public void No_offer_sells_guns_that_the_player_has_outgrown(TYPE type)
    {
        Fill(
            type,
            [0, 1, 2, 3],
            (0, "GUN", "FlameThrower", ""),
            (1, "GUN", "FlameThrower", ""),
            (1, "GUN", "Laser", ""),
            (2, "GUN", "Rime", ""),
            (3, "GOLD", "GOLD", "")
        );
        // The special offers depend on the server's flags and timers: 600,000 ms give both forms
        // ten minutes from the fixed clock, so they stay open during the test.
        Server.hasSpecialOfferFromServer = Server.hasSpecialOfferForm2FromServer = true;
        Server.beginSpecialOfferTimer = Server.beginSpecialOfferForm2Timer = Server.ServerNow;
        Server.specialOfferRemainTimeInMilliseconds = Server.specialOfferForm2RemainTimeInMilliseconds = 600_000;
        Assert.Equal(("0 1 2 3", "1 2 3"), (InRegion(3), InRegion(5)));

        // Regions can be asked for in rising order only, since the loop just moves forward. The
        // tuple above is evaluated from left to right, so region 3 is read before region 5. By
        // then pack 0 has lost its one gun, while pack 1 still has the Laser.
        string InRegion(int region)
        {
            while (Game.regionManager.curActiveRegion < region)
            {
                Game.regionManager.CheatCleanCurRegion();
            }

            // Starter packs are asked for promo by promo, and a promo counts if it yields
            // anything. The other types come from the common list, sorted as text, which equals
            // number order for single digits.
            return type == TYPE.STARTER
                ? string.Join(' ', Enumerable.Range(0, 4).Where(promo => Game.GetPromoRecommend(promo, type).Count > 0))
                : string.Join(' ', OnSale(type).Split(' ').Order()); // The permanent packs' second one stands first.
        }
    }

    [Theory]
    [InlineData(0, true)]
    [InlineData(1, false)]
    public void Freedom_from_ads_is_sold_to_who_sees_ads(int purchases, bool isSold)
    {
        // No table is filled here, so this id refers to the game's own permanent packs.
        const int NoAds = 3;
        Game.purchasedCount = purchases;
        Assert.Equal(isSold, Chooser.GetPermanentPack().Exists(offer => offer.packID == NoAds));
    }

    /// <summary>
    /// Unpaid players are offered packs 0 and 1 until tier 26 leaves pack 0 alone, and the upgrades
    /// drop from two to one between tiers 15 and 16. For paid players the multiplier decides: 1
    /// brings pack 201, 3 brings 202 and 6 nothing. The last row differs from the fourth in its
    /// version alone, and that empties the offer.
    /// </summary>
    [Theory]
    [InlineData(false, 15, 1, 4, "0 1", 2)]
    [InlineData(false, 16, 1, 4, "0 1", 1)]
    [InlineData(false, 26, 1, 4, "0", 1)]
    [InlineData(true, 0, 1, 4, "201", 2)]
    [InlineData(true, 0, 3, 4, "202", 2)]
    [InlineData(true, 0, 6, 4, "", 2)]
    [InlineData(true, 0, 1, 3, "", 2)]
    public void The_pass_on_sale_follows_the_player_s_progress(
        bool paid,
        int tier,
        int multiplier,
        int version,
        string offers,
        int upgrades
    )
    {
        Fill(TYPE.EVENT_BATTLE_PASS, [0, 1, 201, 202]);
        EventStatics.instance.Announced = LiveEvent.None with { Form = EventForm.FORM4 };
        EventStatics.instance.battlePassVersion = version;
        (Game.userData.isLazyEventPaidUser, Game.userData.battlePassTier, Game.userData.multiTokenInBattle) = (
            paid,
            tier,
            multiplier
        );
        Assert.Equal((offers, upgrades), (OnSale(TYPE.EVENT_BATTLE_PASS), Chooser.GetBattlePassPacks().Count));
    }

    [Fact]
    public void A_mini_event_sells_only_its_own_type()
    {
        // Three types are in the table and the server sells type 12, so 1 and 2 must be left out.
        Fill(TYPE.MONKEY_EVENT_TOKEN, [1, 2, 12]);
        (Server.isMiniGame1Visible, Server.miniGame1SellingType) = (true, 12);
        (BundleUtil.multiEventBundles, BundleUtil.requestLoadFromMultiEventBundles) = (TestBundles.Of([]), true);
        Assert.Equal("12", OnSale(TYPE.MONKEY_EVENT_TOKEN));
    }

    [Fact]
    public void A_challenge_pack_needs_the_rank_and_its_pictures_and_goes_with_its_last_skin()
    {
        WeaponSkinRecord skin = ConfigManager.instance.configItemSkin.records[^1];
        string icon = $"Here_{skin.index}";
        // Both packs sell the same skin and differ in their icon. Only the first icon is entered
        // among the loaded pictures below, so pack 1 stays hidden even at the right rank.
        Fill(TYPE.CHALLENGE, [0, 1], (0, "SKIN_ONLY", skin.picName, icon), (1, "SKIN_ONLY", skin.picName, "Absent_9"));
        BundleUtil.allSkinFromCDN[icon] = "";
        Assert.Equal("", OnSale(TYPE.CHALLENGE));
        Game.level = VDefine.LEVEL_UNLOCK_CHALLENGE_MODE;
        Assert.Equal("0", OnSale(TYPE.CHALLENGE));
        Game.UnlockGunSkinOnly(skin.picName, skin.index);
        Assert.Equal("", OnSale(TYPE.CHALLENGE));
    }

    /// <summary>
    /// Keeps the order in which the chooser returns the packs, which is why a caller that compares
    /// sets has to sort.
    /// </summary>
    private static string OnSale(TYPE type) =>
        string.Join(' ', Chooser.GetRecommendPack().Where(offer => offer.type == type).Select(offer => offer.packID));

    /// <summary>One pack for each promo, under the same number.</summary>
    private static void Fill(TYPE type, int[] promos, params (int Pack, string Type, string Item, string Icon)[] items)
    {
        // Overwrites the lists inside the chooser's own tables, so it sees the new rows without
        // loading anything. A promo whose number no item row names gets an empty pack: promos 0
        // and 1 with one item for pack 1 leave pack 0 bare.
        OfferTables tables = Chooser.GetConfigRecommendSet(type);
        Replace(tables.Promos!.records, promos.Select(id => new RecommendRecord { id = id }));
        Replace(tables.Packs!.records, promos.Select(id => new RecommendPackRecord { index = id, promoType = id }));
        Replace(
            tables.Items!.records,
            items.Select(row => new RecommendPackItemRecord
            {
                packID = row.Pack,
                type = row.Type,
                item = row.Item,
                icon = row.Icon,
            })
        );

        static void Replace<T>(List<T> records, IEnumerable<T> rows)
        {
            // The list is emptied before the rows are enumerated, so the rows must not be a query
            // over that same list.
            records.Clear();
            records.AddRange(rows);
        }
    }
}
