/*
 * Plays the crossbow mini event screen by its handlers and checks what the week's data, the purse
 * and the cards in the scene hold afterwards. Open comes first in the tests of the screen: it
 * arrives in the game, puts a week on and shows it. They then write tokens, tickets or gold
 * straight into Week and Game, press Hub or an item found with Rank or Box, and compare. Since
 * such writes go past the screen, some tests refresh it before they press anything. The tests of
 * the reward tables need no screen: they replace a table with Write and read it through Tables.
 */
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Events;
using SableFen.Game.Events.Crates;
using SableFen.Game.Events.Crossbow;
using SableFen.Game.Net;
using SableFen.Game.PlayerData;
using SableFen.Game.Tests.Config;
using SableFen.Game.Ui;
using SableFen.Screens;
using static SableFen.Game.Events.MiniEventGachaOpenType;

namespace SableFen.Game.Tests.Events;

/// <summary>The rules of the crossbow mini events' four weeks, on their own screen.</summary>
public sealed class CrossbowWeekTests : GameTables
{
    private static VSystem Game => VSystem.instance;

    private static EventGunTrial Hub => GuiManager.instance.eventGunTrial;

    /// <summary>
    /// Follows the controller's current mini event, so once another week is put on, the same name
    /// reaches other data. A test that compares weeks goes through crossbowminieventdata instead.
    /// </summary>
    private static MiniEventStoreData Week => Game.lazyEventController.CurMiniEvent!;

    private static int Pieces => Game.userData.gunSkinData["Crossbow 001"].GetPart(0);

    [Fact]
    public void Ranks_of_the_first_week_pay_once_and_all_that_they_show()
    {
        Open(MiniEventWeek.Week1);
        Week.token = 450;
        // The tokens were set past the screen, so its ranks must be brought up to date before one
        // is claimed.
        Hub.UpdateData();
        int cash = Game.gameMoney,
            kits = Game.aidKitCount;
        Rank(4).OnClaimClick();
        // The second way to claim finds the rank taken: 3000 cash and 2 kits are the whole pay for
        // both calls.
        Rank(4).OnAutoClaim();
        Assert.Equal((cash + 3000, kits + 2), (Game.gameMoney, Game.aidKitCount));
        Rank(3).OnClaimClick();
        Assert.Equal(1, Pieces);
        // Claimed ranks are kept in the order of claiming, 4 before 3, and are not sorted.
        Assert.Equal([4, 3], Week.rankclaimed);
        LazyEventController.GiveRewardGunTrial(new() { RewardId = (int)EventGunTrialRewardEnum.UNBREAKABLE, Number = 2 });
        Assert.True(Game.userData.inventoryBoostItem.GetValueOrDefault((int)BoostItems.NeverRepair) > 0);
    }

    /// <summary>Each run's ranks are paid before the next run, and begin anew with it.</summary>
    [Fact]
    public void A_run_of_the_second_week_ends_with_the_next_one()
    {
        Open(MiniEventWeek.Week2);
        // 85 tokens reach at least one rank that nobody has claimed. StartGame must pay it before
        // it sets the tokens back to 0, or the reward would be lost.
        Week.token = 85;
        int worth = Worth();
        Hub.StartGame();
        Assert.True(Worth() > worth);
        Assert.Equal((0, 4, 0), (Week.token, Week.ticket, Week.rankclaimed.Count));
        Assert.Equal((MissionType.CrossbowEventTrialZombie, false), (Game.missiontype, Hub.IsOpen));
        // The run has begun and the hub is closed, so a second start takes no ticket: 4 stays 4.
        Hub.StartGame();
        Assert.Equal(4, Week.ticket);

        // Which reward a rank pays is drawn, so the kinds are summed and the test asks for a rise,
        // not for an amount.
        static int Worth() => Game.gameMoney + Game.payMoney + Game.grenadesCount + Game.aidKitCount + Pieces;
    }

    /// <summary>Another week's visit would else be a way to a better prize.</summary>
    [Fact]
    public void A_runs_rewards_stay_as_they_were_drawn()
    {
        Open(MiniEventWeek.Week2);
        int[] drawn = Drawn();
        // A new draw could by chance equal the old one, so one round trip would prove little;
        // eight make it unlikely to go unseen.
        for (int visit = 0; visit < 8; visit++)
        {
            Hub.MiniGameClick(MiniEventWeek.Week1);
            Hub.MiniGameClick(MiniEventWeek.Week2);
            Assert.Equal(drawn, Drawn());
        }

        static int[] Drawn() => [.. Hub.Object.GetAllBelow<EventGunTrialItem>().Select(rank => rank.elemRankRand)];
    }

    /// <summary>
    /// The percents add up to bounds that belong to their reward: 30 for the first, 30 + 70 = 100
    /// for the second. A draw of 30 still falls to index 0, while 31 is past it and gets index 1.
    /// </summary>
    [Theory]
    [InlineData(0, 0)]
    [InlineData(30, 0)]
    [InlineData(31, 1)]
    [InlineData(99, 1)]
    public void A_run_draws_one_reward_for_each_rank(int draw, int chosen) =>
        Assert.Equal(chosen, EventGunTrialItem.Choose([new() { percent = 30 }, new() { percent = 70 }], draw));

    [Fact]
    public void Tickets_are_sold_so_often_a_day()
    {
        Open(MiniEventWeek.Week1);
        (Week.ticket, Game.payMoney) = (0, 75);
        // 75 gold pays for two purchases of 5 tickets. In round 3 the gold is short, so the
        // expected pair stays (10, 2) and does not become (15, 3).
        for (int bought = 1; bought <= 3; bought++)
        {
            Hub.ByTicketOnClick();
            VMessageBox.instance.OnBtnYes();
            Assert.Equal((Math.Min(bought, 2) * 5, Math.Min(bought, 2)), (Week.ticket, Week.buytime));
        }

        GuiManager.instance.DialogNotEnough.Close();
        (Week.ticket, Week.buytime) = (0, 3);
        // The result is the number of purchases left today: 3 less 3 made is 0. After the reset it
        // is 3 again, and the empty ticket store is back at 5.
        Assert.Equal(0, Hub.GetTicketInfo());
        LazyEventController.MonkeyEventResetDaily();
        Assert.Equal((5, 0, 3), (Week.ticket, Week.buytime, Hub.GetTicketInfo()));
    }

    /// <summary>Tickets: more than a day's stay; arrows pile up, but only in their week.</summary>
    [Fact]
    public void A_new_day_hands_out_tickets_and_forgets_the_days_openings()
    {
        Open(MiniEventWeek.Week4);
        List<MiniEventStoreData> all = Game.userData.crossbowminieventdata;
        (all[0].ticket, all[3].ticket) = (7, 3);
        // After the box and the way of opening come the openings so far, 5, and those of today, 3.
        // A new day clears the second count and keeps the first.
        all[2].SetTimeOpen(1, (int)PriceGold, 5, 3);
        LazyEventController.MonkeyEventResetDaily();
        // The first week holds 7, more than a day's 5, and keeps them. The fourth, which is on,
        // gets 10 on top of its 3.
        Assert.Equal((7, 13), (all[0].ticket, all[3].ticket));
        Assert.Equal((5, 0), (all[2].GetTimeOpen(1, (int)PriceGold), all[2].GetTimeOpenInDay(1, (int)PriceGold)));

        // Both counts stop at 99, so 100 is cut down.
        all[2].SetTimeOpen(1, (int)PriceGold, 100, 100);
        Assert.Equal((99, 99), (all[2].GetTimeOpen(1, (int)PriceGold), all[2].GetTimeOpenInDay(1, (int)PriceGold)));
        // With the first week on, the reset passes over the fourth, and its 13 arrows stay as they
        // are.
        LiveEvents.PutOnMiniEvents(MiniEventWeek.Week1);
        LazyEventController.MonkeyEventResetDaily();
        Assert.Equal(13, all[3].ticket);
    }

    /// <summary>The first box: a free opening every four hours, three at most.</summary>
    [Theory]
    [InlineData(-10.0, 3, 2, -4.0)]
    [InlineData(-2.0, 1, 0, 2.0)]
    public void Free_openings_are_saved_up(double dueInHours, int ready, int left, double thenDue)
    {
        Open(MiniEventWeek.Week3);
        long now = ServerConfigManager.instance.ServerNow.Ticks;
        // A time in the past means saved openings: one for that time and one for each 4 hours
        // since. Due 10 hours ago gives -10, -6 and -2, so 3; due 2 hours ago gives 1.
        Week.SetNextFreeByBoxId(1, now + TimeSpan.FromHours(dueInHours).Ticks);
        EventGunTrialGachaBox box = Box(1);
        box.Refresh();
        Assert.Equal((ready, FreeByTime), (box.totalfree, box.curopentype));
        box.OpenBoxClick();
        Assert.Equal(left, box.totalfree);
        // An opening moves the time on by 4 hours, so -2 becomes 2. With three saved, older
        // waiting is lost: -10 counts as -8, and the result is -4, which leaves 2 ready. The
        // margin of 0.01 hours is 36 seconds, for a clock that runs on.
        Assert.InRange((Week.timenextfree[1] - now) / (double)TimeSpan.TicksPerHour, thenDue - 0.01, thenDue + 0.01);
    }

    [Fact]
    public void A_box_opens_for_kills_then_for_gold_and_shows_what_it_has_given()
    {
        Open(MiniEventWeek.Week3);
        (Week.token, Game.payMoney) = (65, 70);
        EventGunTrialGachaBox box = Box(2);
        box.Refresh();
        // 65 kills cover the 60 asked for, so the box offers kills before gold.
        Assert.Equal((FreeByKillZombie, 60), (box.curopentype, box.GetRequiredZombies()));
        box.OpenBoxClick();
        Assert.True(Pieces >= 2);
        // 65 - 60 leaves 5 kills. The next opening asks for 90, so the box has turned to gold
        // without another Refresh.
        Assert.Equal((5, 1, PriceGold, 90), (Week.token, Week.GetTimeOpenInDay(2, 1), box.curopentype, box.GetRequiredZombies()));
        WatchAll();

        int cash = Game.gameMoney;
        box.OpenBoxClick();
        WatchAll();
        Assert.True(Game.payMoney is >= 10 and < 70);
        Assert.True(Game.gameMoney > cash || Pieces > 2);

        // 5 gold is too little, so the opening is refused: the gold stays and no opening screen
        // comes up.
        Game.payMoney = 5;
        box.Refresh();
        box.OpenBoxClick();
        Assert.Equal((5, false), (Game.payMoney, GuiManager.instance.openBoxScreen.IsOpen));
        // Closed here so that the dialog found open at the end must come from box 3, which asks
        // for more than 4 tickets.
        GuiManager.instance.DialogNotEnough.Close();
        Week.ticket = 4;
        Box(3).OpenBoxClick();
        Assert.Equal((4, true), (Week.ticket, GuiManager.instance.DialogNotEnough.IsOpen));
    }

    /// <summary>Without enough pieces the shop shows where there are more.</summary>
    [Fact]
    public void The_gun_shop_leads_to_the_weeks()
    {
        Open(MiniEventWeek.Week1);
        EventGunTrial.GoShopUpgrade();
        // The pieces do not suffice, so the click brings up a question. Its yes closes the shop
        // and puts the hub on the event panel.
        GuiManager.instance.controlShop.ctrInfoItemShop.UnlockClick();
        VMessageBox.instance.OnBtnYes();
        Assert.Equal((false, EventGunTrial.stateEvent.EventPanel), (GuiManager.instance.controlShop.IsOpen, Hub._stateEvent));
    }

    /// <summary>The rows of the asked opening win; every other reward falls back to its row of the latest opening.</summary>
    [Fact]
    public void A_box_holds_the_rows_of_its_opening()
    {
        Write(
            "ConfigForm3GachaReward",
            "id\tboxid\topentype\topentime\trewardid\tmin\tmax\trate",
            "1\t1\t0\t1\t400\t1\t1\t100",
            "2\t1\t0\t3\t400\t2\t9\t100",
            "3\t1\t0\t2\t0\t250\t1000\t100",
            "4\t1\t2\t1\t1\t5\t5\t0"
        );
        ConfigForm3GachaReward table = Tables.configForm3GachaReward;
        // Opening 2 has row 3 of its own, and reward 400, which has no row there, falls back to
        // row 2 of opening 3. For opening 1, row 1 wins and reward 0 falls back to row 3.
        Assert.Equal([3, 2], table.GetRewardList(1, 0, 2).Select(row => row.id));
        Assert.Equal([1, 3], table.GetRewardList(1, 0, 1).Select(row => row.id));
        // The bounds span the rows of reward 400: 1 comes from row 1 and 9 from row 2. The 250 to
        // 1000 of the cash row stay out.
        table.GetMinMaxPartReward(1, out int min, out int max);
        Assert.Equal((1, 9), (min, max));
        // Row 4 alone fits this way of opening, and its rate is 0, so the answer is an empty list
        // and not an error.
        Assert.Empty(LazyEventController.GetGachaRewardFrom3(table.GetRewardList(1, 2, 1)));
        // Cash comes in hundreds, so the lower bound of 250 turns into 200. The many draws are
        // there to meet both ends.
        int[] cash =
        [
            .. Enumerable.Range(0, 200).Select(_ => LazyEventController.GetGachaRewardFrom3([table.records[2]])[0].number),
        ];
        Assert.Equal((200, 1000, true), (cash.Min(), cash.Max(), cash.All(amount => amount % 100 == 0)));
    }

    [Fact]
    public void A_ring_draws_one_reward_of_each_group_and_adds_up_the_same()
    {
        // An ampersand parts the groups and a bar the choices within one, alike in Type, Rate and
        // Amount. Yellow draws 3 GOLD or 7 MONEY from its first group and 2 GOLD from its second.
        Write(
            "CrossbowBullseyeRewardInfo",
            "ColorId\tColor\tType\tRate\tAmount",
            "0\tYellow\tGOLD|MONEY&GOLD\t50|50&100\t3|7&2",
            "1\tRed\tGOLD\t1\t5",
            "2\tBlue\tGOLD&MONEY\t100&100\t5"
        );
        CrossbowBullseyeRewardInfo table = Tables.configCrossbowBullseyeRewardInfo;
        string[] drawn =
        [
            .. Enumerable
                .Range(0, 60)
                .Select(_ => string.Join(' ', table.GetItemsById(0).Select(item => $"{item.Type}{item.Amount}")))
                .Distinct()
                .Order(),
        ];
        // 3 GOLD and 2 GOLD are merged into GOLD5, while MONEY7 stays beside GOLD2.
        Assert.Equal(["GOLD2 MONEY7", "GOLD5"], drawn);
        // A lone choice is drawn whatever its rate, here 1.
        Assert.Equal([new("GOLD", 5)], table.GetItemsById(1));
        // Blue names two groups but one amount, so the whole row gives nothing, not even its GOLD.
        Assert.Empty(table.GetItemsById(2));
    }

    /// <summary>Days may lie between two weeks, and then none runs out that the next could follow.</summary>
    [Fact]
    public void A_week_begins_while_its_card_is_in_view()
    {
        Open(MiniEventWeek.Week1);
        ServerConfigManager server = ServerConfigManager.instance;
        (server.timeToEndMinigame1, server.timeToStartMinigame2) = (server.ServerNow, server.ServerNow.AddSeconds(3));
        LazyEventController.ActiveNextMiniEvent();
        Hub.ShowEvent();
        EventGunTrialMiniItem card = Hub
            .Object.GetAllBelow<EventGunTrialMiniItem>()
            .Find(one => one.eventWeek == MiniEventWeek.Week2)!;
        Assert.Equal(MiniEventStatus.Incoming, card.status);
        // A card that has gone over to another week ends the wait too, so the number of the
        // current week is checked afterwards.
        Assert.True(
            Run.Current.StepUntil(() => card.status == MiniEventStatus.Active || card.eventWeek != MiniEventWeek.Week2, 6f)
        );
        Assert.Equal(2, LazyEventController.GetCurMainMiniGame());
    }

    /// <summary>
    /// The time counts down to 23:59:59, not to the next 00:00:00. So 22:15:00 leaves 01:44:59, and
    /// the last second of the day leaves zero.
    /// </summary>
    [Theory]
    [InlineData(22, 15, 0, "01:44:59")]
    [InlineData(23, 59, 59, "00:00:00")]
    [InlineData(0, 0, 0, "23:59:59")]
    public void Tickets_come_at_midnight(int hour, int minute, int second, string left) =>
        Assert.Equal(left, EventGunTrial.UntilMidnight(new DateTime(2026, 5, 1, hour, minute, second)));

    private static void Open(MiniEventWeek week)
    {
        ScreenCase.Arrive(isBeforeMap: false);
        LiveEvents.PutOnMiniEvents(week);
        Hub.ShowEventWeek(week);
    }

    /// <summary>
    /// Found by the id in its record, not by its place in the scene. An id without a card gives
    /// null and fails at the caller's first use.
    /// </summary>
    private static EventGunTrialItem Rank(int id) =>
        Hub.Object.GetAllBelow<EventGunTrialItem>().Find(rank => rank.RankRecord.RandId == id)!;

    private static EventGunTrialGachaBox Box(int id) =>
        Hub.Object.GetAllBelow<EventGunTrialGachaBox>().Find(box => box.boxrecord.BoxType == id)!;

    private static void WatchAll()
    {
        OpenBoxScreen screen = GuiManager.instance.openBoxScreen;
        // A box may hand out several rewards in turn, so this claims until the screen closes. The
        // wait ends on closing as well, or it would run out after the last reward.
        while (screen.IsOpen)
        {
            Assert.True(Run.Current.StepUntil(() => screen.IsWaiting || !screen.IsOpen, 10f), "Nothing comes out of the box.");
            screen.OnBtnClaim();
            Run.Current.StepFor(0.5f);
        }
    }
}
