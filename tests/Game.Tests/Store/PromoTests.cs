/*
 * Tests how the map picks a starter offer, queues its dialog and moves on to the next, and the
 * same for special offers and golden skins. Time passes in two ways: Run.StepFor lets the game
 * run, while a shift of lastTimeOpenPromoPack makes an offer older at once. CheckNextPromo names
 * the next offer from the rule table, which WriteRules replaces, and from the guns that Own puts
 * into the inventory. Dialogs reach the screen through the queue of PopupController, so several
 * tests also check that an offer never blocks what waits behind it.
 */
using SableFen.Engine;
using SableFen.Game.Battle.Player;
using SableFen.Game.Campaign;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Net;
using SableFen.Game.Offers;
using SableFen.Game.PlayerData;
using SableFen.Game.Store;
using SableFen.Game.Tests.Ui;
using SableFen.Game.Ui;
using TYPE = SableFen.Game.Offers.RecommendPackMng.TYPE;

namespace SableFen.Game.Tests.Store;

/// <summary>Which starter offer comes when, and how its dialog ends.</summary>
public sealed class PromoTests : MapFixture
{
    private static UserData Player => Game.userData;

    private static ControlMap2D Map => Gui.bigMap;

    private static DialogPromoPack Dialog => Gui.Get<DialogPromoPack>();

    /// <summary>
    /// Looks up the first item of the pack on the first card in the starter table, so it needs a
    /// dialog that has a card.
    /// </summary>
    private static string GunOnShow =>
        Game.recommendPackManager.GetConfigRecommendSet(TYPE.STARTER).ItemsOf(Dialog.Cards[0].cofPack_temp.index)[0].item;

    /// <summary>Four missions a day, the last of every other day a special one. Who pays sees the guns for payers.</summary>
    [Theory]
    [InlineData(false, "2.4 P90, 3.2 XM1014, 4.4 XM1014, 9.4 AK47, 10.4 AK47")]
    [InlineData(true, "2.4 P90, 3.2 FlameThrower, 9.4 MGL")]
    public void A_fortnight_brings_its_offers_one_at_a_time(bool buys, string expected)
    {
        // Each entry reads day.mission and gun: "2.4 P90" is the offer that came after the fourth
        // mission of the second day.
        List<string> offers = [];
        for (int day = 1; day <= 14; day++)
        {
            (Game.countWinMissionCurSection, Game.showPromoPackCurSection) = (0, false); // A run a day.
            for (int mission = 1; mission <= 4; mission++)
            {
                // The fourth mission of days 2, 4, 6 and so on is the special one.
                WinMission(isSpecial: mission == 4 && day % 2 == 0);
                int shown = offers.Count;
                // Other tests here need up to 33 seconds until the map has replaced an offer, so
                // 40 leave it time to do so after each mission.
                for (int second = 0; second < 40; second++)
                {
                    Run.StepFor(1f);
                    if (Dialog.IsOpen)
                    {
                        // Whatever lies above the page is closed at the end of each second, so a
                        // dialog is listed once and not again for every second that it would stay.
                        offers.Add($"{day}.{mission} {GunOnShow}");
                        if (buys)
                        {
                            Buy();
                        }
                    }

                    // Levels bring news of their own.
                    Gui.Screens.Open.Where(screen => screen.Layer > ScreenLayer.Page).ToList().ForEach(screen => screen.Close());
                }

                // None may come in the first three missions of the first day, and at most one
                // after any later mission.
                Assert.InRange(offers.Count - shown, 0, day == 1 && mission <= 3 ? 0 : 1);
                Gui.HideAll();
            }

            // The day passes by making the running offer a day older; the clock itself moves only
            // by the seconds stepped above.
            Player.lastTimeOpenPromoPack -= TimeSpan.TicksPerDay;
        }

        Assert.Equal(expected, string.Join(", ", offers));
    }

    /// <summary>A gun of the second district is no use to who is in the third.</summary>
    [Theory]
    [InlineData(2, 0, 5, 0, true)]
    [InlineData(3, 0, 5, 0, false)]
    [InlineData(3, 0, 10, 2, true)]
    [InlineData(3, 1, 10, 2, true)]
    [InlineData(3, 1, 9, 1, false)]
    public void An_offer_whose_gun_is_outgrown_gives_way_at_once(int region, int running, int rank, int next, bool isOnSale)
    {
        (Player.curPromo, Player.lastTimeOpenPromoPack) = (running, Clock.Now.AddHours(-1).Ticks);
        // With offer 0 running in region 3, rank 5 finds no successor, so curPromo stays 0 and the
        // button goes. Rank 10 moves on to offer 2 and keeps the button. In region 2 the gun is
        // still of use and nothing changes.
        Game.level = rank;
        ReachRegion(region);
        Run.StepFor(33f);
        Assert.Equal((next, isOnSale), (Player.curPromo, Map.DoorButton("RecommendPack")!.Object.Active));
    }

    /// <summary>Rules: what follows a step when it was bought, and when it was not.</summary>
    [Theory]
    [InlineData("0:2:1 1:3:3 2:3:-1 3:-1:-1", "", "", 1)]
    [InlineData("0:2:1 1:3:3 2:3:-1 3:-1:-1", "0", "", 2)]
    [InlineData("0:2:1 1:3:3 2:3:-1 3:-1:-1", "0", "AK47", 3)]
    [InlineData("0:2:1 1:3:3 2:3:-1 3:-1:-1", "", "XM1014 M249", -1)]
    [InlineData("0:1:1 1:0:0", "0", "XM1014", -1)]
    [InlineData("1:3:3 2:3:3", "", "", -1)]
    public void In_a_chain_each_offer_names_the_next(string rules, string bought, string owned, int next)
    {
        // Each rule is promoID, the next one if bought, and the next one if not: "0:2:1" leads
        // from 0 to 2 after a purchase and to 1 without.
        WriteRules([
            .. rules
                .Split(' ')
                .Select(rule => rule.Split(':').Select(int.Parse).ToArray())
                .Select(rule => new ConfigPromoRuleRecord
                {
                    promoID = (byte)rule[0],
                    nextID_Bought = rule[1],
                    nextID_Ignored = rule[2],
                }),
        ]);
        // The text serves only as a yes or no; the pack marked as bought is that of offer 0 in
        // either case.
        if (bought != "")
        {
            Game.SetBoughtAllPackInPromoType(0, TYPE.STARTER);
        }

        Own(owned);
        // An offer whose gun is owned is stepped over. Bought 0 leads to 2, and with the AK47 of
        // offer 2 in hand on to 3. Without a purchase, XM1014 rules out 1 and M249 rules out 3,
        // which ends at -1. The ring 0, 1, 0 must end at -1 too, and so must a table without a
        // rule for the running offer.
        Assert.Equal((RecommendSytem.TYPE1, next), (Game.recommendSystemType, ControlMap2D.CheckNextPromo()));
        Map.ActiveTriggerPromo();
        // Whichever offer was just named, the running one stays 0 and none is left waiting in
        // nextPromo_Temp.
        Assert.Equal((0, -1), (Player.curPromo, ControlMap2D.nextPromo_Temp));
    }

    [Theory]
    [InlineData(1, "", -1)]
    [InlineData(7, "", 1)]
    [InlineData(7, "XM1014", 4)]
    [InlineData(1, "FlameThrower", 2)]
    [InlineData(1, "M249", -1)]
    [InlineData(30, "", 3)]
    [InlineData(30, "M249", 5)]
    public void Otherwise_the_last_rule_decides_that_fits_gun_or_rank(int rank, string owned, int next)
    {
        // The first rule fits every rank used here, so the results show that a later fitting rule
        // wins. Rank 7 gives 1, or 4 when the gun of offer 1 is owned. FlameThrower gives 2 at
        // rank 1, by the gun alone, since a rankMin of 99 keeps the rank from fitting. Rank 30
        // gives 3, or 5 with M249, as nextID_Bought 0 is passed over there.
        WriteRules(
            new() { nextID_Bought = -1, rankMax = 99 },
            new()
            {
                promoID = 1,
                rankMin = 5,
                rankMax = 9,
                nextID_Bought = 4,
            },
            new()
            {
                promoID = 2,
                gunPicMin = "AK47;Minigun",
                gunPicMax = "P90;FlameThrower",
                rankMin = 99,
            },
            new()
            {
                promoID = 3,
                rankMin = 30,
                rankMax = 40,
                nextID_Bought = 0,
                nextID_Ignored = 5,
            }
        );
        Game.level = rank;
        Own(owned);
        Player.inventory[GUNID.Sniper_AWM] = 0; // It says nothing of the player.
        Assert.Equal(next, ControlMap2D.CheckNextPromo());
    }

    [Theory]
    [InlineData(2, false)]
    [InlineData(3, true)]
    public void An_offer_opens_by_itself_only_for_who_can_pay(int stamps, bool opens)
    {
        // Ten battles make the player no beginner, so that only the stamps decide. They are set
        // through the level: 2 fall short of the price of 3, and 3 just reach it.
        Player.playBatleTime = 10;
        Player.level = stamps;
        Map.EnterRegion();
        Map.TryOpenPromoPackDialog(0f, TYPE.STARTER, 0, -1);
        Run.StepFor(1f);
        // When the offer does not open, it must not stay as the current popup either, or the queue
        // would stand still.
        Assert.Equal((opens, opens), (Dialog.IsOpen, PopupController.Instance.CurPopup != null));
        Dialog.Close();
        Run.StepFor(1f);
        // Shown directly, the dialog opens for both players; the test of stamps concerns only the
        // way through the queue.
        Dialog.ShowMe(TYPE.STARTER, 0);
        Assert.True(Dialog.IsOpen);
    }

    [Theory]
    [InlineData("button")]
    [InlineData("Escape")]
    [InlineData("time")]
    [InlineData("language")]
    [InlineData("nothing left")]
    public void However_an_offer_ends_the_next_popup_has_its_turn(string end)
    {
        bool isNextOpen = false;
        Player.playBatleTime = 10;
        Player.level = 10;
        Map.EnterRegion();
        Map.TryOpenPromoPackDialog(0f, TYPE.STARTER, 0, -1);
        // Asked for twice, the same offer may take only one place in the queue.
        Map.TryOpenPromoPackDialog(0f, TYPE.STARTER, 0, -1);
        Assert.Equal(1, PopupController.Instance.GetTotalPopup());
        // Stands behind the offer; its callback runs only when its turn comes, and that is what
        // shows that the queue has moved on.
        PopupController.Instance.Push(_ => isNextOpen = true, POPUP_NAME.NEWFEATURE, POPUP_TYPE.FUNCTION, DISPLAY_TYPE.REGIONMAP);
        if (end == "nothing left")
        {
            // P90 is the gun of offer 0. Owned before the offer's turn, it leaves nothing to sell,
            // so the dialog must not open and the next popup follows within the same second.
            Own("P90");
        }

        Run.StepFor(1f);
        Assert.Equal((end == "nothing left", end == "nothing left"), (!Dialog.IsOpen, isNextOpen));
        switch (end)
        {
            case "button":
                Click("BtnLater");
                break;
            case "Escape":
                Press(Key.Escape);
                break;
            case "time":
                Player.lastTimeOpenPromoPack -= 3 * TimeSpan.TicksPerDay; // No other offer fits yet.
                break;
            case "language":
                // The rebuild ends the open dialog without any button. The region is entered again
                // because the waiting popup belongs to the region map.
                Gui.RebuildScreens();
                Map.EnterRegion();
                break;
        }

        Run.StepFor(1f);
        Assert.True(isNextOpen && !Dialog.IsOpen);
    }

    [Fact]
    public void An_offer_that_waited_for_its_turn_is_the_one_that_runs_by_then()
    {
        Map.TryOpenPromoPackDialog(0f, TYPE.STARTER, 0, -1); // Beginners are spared it.
        // Offer 0 runs out while its popup still waits, and rank 5 lets offer 1 follow.
        Player.lastTimeOpenPromoPack -= 3 * TimeSpan.TicksPerDay;
        Game.level = 5;
        Run.StepFor(32f);
        // The new offer takes over the place that is already in the queue, so the total stays 1.
        Assert.Equal((1, 1), (Player.curPromo, PopupController.Instance.GetTotalPopup()));
        Player.playBatleTime = 10;
        Map.EnterRegion();
        Run.StepFor(1f);
        // XM1014 is the gun of offer 1, although the popup was queued for offer 0.
        Assert.Equal((true, "XM1014"), (Dialog.IsOpen, GunOnShow));
    }

    [Fact]
    public void An_offer_of_a_chain_that_repeats_while_it_is_on_show_stays_there()
    {
        // Offer 1 lasts 24 hours and has 3 seconds left when it is opened. Nobody buys it, so it
        // begins again while on show: 5 seconds later curPromoRepeat is 1 and about 2 seconds of
        // the new day are gone, hence 23 : 59 and some fifty seconds.
        WriteRules(new ConfigPromoRuleRecord { promoID = 1, nextID_Bought = 2 });
        (Player.curPromo, Player.lastTimeOpenPromoPack) = (1, Clock.Now.AddDays(-1).AddSeconds(3).Ticks);
        Map.ShowPromoPackBtn(hasAlert: true);
        Click("BtnPromoPack");
        Run.StepFor(5f);
        PromoPackObject card = Dialog.Cards[0];
        // The card object is the one taken before, so the repeat must neither close the dialog nor
        // hide its card.
        Assert.Equal((true, 1, true), (Dialog.IsOpen, Player.curPromoRepeat, card.Object.Active));
        Assert.Contains(Texts(), text => text.StartsWith("Time left: 23 : 59 : 5", StringComparison.Ordinal));
    }

    /// <summary>A pack of two guns is on sale until the player has both.</summary>
    [Fact]
    public void A_pack_says_which_of_its_guns_the_player_has()
    {
        Game.UnlockGunByEvent("Laser");
        OfferTables tables = Game.recommendPackManager.GetConfigRecommendSet(TYPE.SPECIALOFFERSFORM2);
        PromoPackObject card = PromoPackObject.Add(Map.Object);
        card.InitInfo(tables.PacksOf(1)[0], TYPE.SPECIALOFFERSFORM2);
        // Lists the tiles marked "Owned", so it fails both when Laser lacks the mark and when the
        // pack's other gun has it.
        Assert.Equal(
            ["Laser"],
            card.Tiles.Where(tile => tile.promoItemLablel2.Text == "Owned").Select(tile => tile.promoItemLablel1.Text)
        );
    }

    [Fact]
    public void A_dialog_and_its_card_show_the_time_once()
    {
        (Player.curPromo, Player.lastTimeOpenPromoPack) = (1, Clock.Now.AddHours(-1).Ticks);
        Map.ShowPromoPackBtn(hasAlert: true);
        Click("BtnPromoPack");
        Run.StepFor(1f);
        // Single throws unless exactly one visible label of that name exists, which is the real
        // check here. The time is 24 hours less the one that has passed.
        Assert.StartsWith(
            "Time left: 22 : 59 : 5",
            Dialog.Object.GetAllBelow<Label>().Single(label => label.Object.ActiveInScene && label.Object.Name == "TimeLeft").Text
        );
    }

    /// <summary>Each form's own dialog shows its offers in turn.</summary>
    [Fact]
    public void Special_offers_follow_one_another_until_their_time_ends()
    {
        ServerConfigManager server = ServerConfigManager.instance;
        Player.playBatleTime = 10;
        Player.level = 20;
        Map.TryToOpenSpecialOfferForm2Dialog(0f); // Nothing is on: it must not hold the queue up.
        Run.StepFor(1f);
        // Set by hand as the server's answer would set it, with 20 seconds to run.
        server.hasSpecialOfferForm2FromServer = true;
        (server.beginSpecialOfferForm2Timer, server.specialOfferForm2RemainTimeInMilliseconds) = (Clock.Now, 20_000);
        Own("FlameThrower"); // The first offer's gun.
        // Has to come before the dialog is queued: it passes over the first offer, whose gun is
        // owned, so the card shown carries purchase 82.
        Map.CheckValidSpecialOfferForm2();
        Map.TryToOpenSpecialOfferForm2Dialog(0f);
        Run.StepFor(1f);
        DialogSpecialOfferForm2 dialog = Gui.Get<DialogSpecialOfferForm2>();
        Assert.Equal((true, 82), (dialog.IsOpen, dialog.Cards.Single().purchaseIdOfBtn));
        // The 20 seconds are used up with the dialog open. It must close, clear the server's flag
        // and move the current number on to 2.
        Run.StepFor(20f);
        Assert.Equal((false, false, 2), (dialog.IsOpen, server.hasSpecialOfferForm2FromServer, Game.specialOfferForm2CurrentId));
        // Once the time is over, even a direct call opens nothing.
        dialog.ShowMe();
        Assert.False(dialog.IsOpen);
    }

    /// <summary>The map does not wait for the server.</summary>
    [Fact]
    public void Special_offers_of_which_the_server_tells_late_are_queued_once()
    {
        // Lets the map get through its opening before the server speaks, so that the count before
        // holds whatever the map queues by itself.
        Run.StepFor(2f);
        int before = PopupController.Instance.GetTotalPopup();
        ServerConfigManager server = ServerConfigManager.instance;
        server.hasSpecialOfferFromServer = server.HaveServerTime = true;
        (server.beginSpecialOfferTimer, server.specialOfferRemainTimeInMilliseconds) = (Clock.Now, 600_000);
        Run.StepFor(3f);
        // Two popups are added, and the map's further checks during these 3 seconds must not add
        // them again.
        Assert.Equal(before + 2, PopupController.Instance.GetTotalPopup());
    }

    /// <summary>A special offer that ends sooner stands further back on the shelf.</summary>
    [Fact]
    public void The_map_s_button_tells_the_time_of_the_first_card_that_it_opens()
    {
        ServerConfigManager server = ServerConfigManager.instance;
        // The special offer has ten minutes left and starter offer 1 has 23 hours, so a button
        // that showed the shortest time would differ clearly from the expected 22 : 59.
        server.hasSpecialOfferFromServer = server.HaveServerTime = true;
        (server.beginSpecialOfferTimer, server.specialOfferRemainTimeInMilliseconds) = (Clock.Now, 600_000);
        (Player.curPromo, Player.lastTimeOpenPromoPack) = (1, Clock.Now.AddHours(-1).Ticks);
        Map.CheckRecommendPackBtn();
        Run.StepFor(1f);
        string onMap = Map.DoorButton("RecommendPack")!.Object.Below("Note")!.Get<Label>()!.Text;
        GuiRecommendPackEvent shelf = Gui.Get<GuiRecommendPackEvent>();
        shelf.Show();
        Run.Step();
        // Hours and minutes are compared with the expected text, and one character more with the
        // first card of the shelf; the seconds stay out, as the two labels are read at different
        // steps.
        Assert.Equal(("22 : 59", onMap[..8]), (onMap[..7], shelf.Cards[0].Object.Below("TimeLeft")!.Get<Label>()!.Text[..8]));
    }

    /// <summary>Their pictures must have been fetched.</summary>
    [Fact]
    public void Golden_skins_are_on_sale_until_all_are_owned()
    {
        Game.level = VDefine.LEVEL_UNLOCK_CHALLENGE_MODE;
        RecommendPackMng chooser = Game.recommendPackManager;
        List<RecommendPackItemRecord> skins = chooser.GetConfigRecommendSet(TYPE.CHALLENGE).ItemsOf(0);
        // The level is reached, yet nothing is sold before the pictures of the skins are known.
        Assert.Empty(chooser.GetChallengePack());
        foreach (RecommendPackItemRecord skin in skins)
        {
            // Each skin needs both entries: its icon among the fetched pictures and its record in
            // the skin table.
            BundleUtil.allSkinFromCDN[skin.icon] = "atlas";
            ConfigManager.instance.configItemSkin.records.Add(
                new()
                {
                    picName = skin.item,
                    index = 1,
                    numOfPart = 20,
                }
            );
        }

        Assert.Single(chooser.GetChallengePack());
        // One product brings all the skins of the pack, so a single grant ends the sale.
        ProductGrant.Resolve(Catalogue.All[83].Id)!.Give();
        Assert.Empty(chooser.GetChallengePack());
    }

    private static void WinMission(bool isSpecial)
    {
        // Sets by hand what a won mission changes, then hides and shows the map and enters the
        // region, since it is on coming back that the map looks for an offer. The counters must be
        // set before that.
        Game.countWinMissionCurSection++;
        Player.playBatleTime++;
        Player.isPlayedSpecOps1 = isSpecial;
        Game.XP += 110;
        Map.Hide();
        Map.Show();
        Map.EnterRegion();
    }

    private static void ReachRegion(int region)
    {
        // Clears one region after another until the wanted one is active; a region already reached
        // changes nothing.
        while (Game.regionManager.curActiveRegion < region)
        {
            Game.regionManager.CheatCleanCurRegion();
        }
    }

    private static void WriteRules(params ConfigPromoRuleRecord[] rules)
    {
        // Empties and fills the list that ConfigManager itself holds, so CheckNextPromo sees the
        // new rules at once. Their order matters where the last fitting rule decides.
        List<ConfigPromoRuleRecord> table = ConfigManager.instance.configPromoRule.records;
        table.Clear();
        table.AddRange(rules);
    }

    /// <summary>
    /// A gun counts as owned by its key in the inventory, even with the value 0. Empty pieces are
    /// dropped, so "" adds no gun.
    /// </summary>
    private static void Own(string guns) =>
        Array.ForEach(guns.Split(' ', StringSplitOptions.RemoveEmptyEntries), gun => Player.inventory[Game.GetGunID(gun)] = 0);

    private static void Buy()
    {
        PromoPackObject card = Dialog.Cards[0];
        // Makes the player one who pays, which leads to the other row of guns in the fortnight's
        // test.
        Player.purchasedmoney += card.cofPack_temp.price;
        string product = Catalogue.All[card.purchaseIdOfBtn].Id;
        // All starter offers share one product, so the step made from the card has to tell Resolve
        // which of them is given.
        ProductGrant.Resolve(product, StarterStep.Of(card.cofPack_temp, card.crtType))!.Give();
        Map.ActiveTriggerPromo(); // As the map does on the store's notice.
    }
}
