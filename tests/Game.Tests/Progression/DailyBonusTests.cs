/*
 * Runs the whole game against a test server and checks when the login calendar opens, which gift
 * it offers and what is paid. Start begins a run, or cuts off the one before and begins again from
 * its saved preferences; the server and its clock live on through all runs of a test. Tests then
 * move the server's clock, the device's date or the time told to the game, let frames pass with
 * ScreenCase.Pass and press buttons through Click. Most checks pair IsCalendarOpen with
 * CalendarDay, the place of the gift in the calendar. Start must come first, because there is no
 * run or game before it.
 */
using System.Globalization;
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Events.BattlePass;
using SableFen.Game.Net;
using SableFen.Game.Offers;
using SableFen.Game.PlayerData;
using SableFen.Game.Progression;
using SableFen.Game.Progression.Login;
using SableFen.Game.Services;
using SableFen.Game.Store;
using SableFen.Game.Tests.Net;
using SableFen.Game.Ui;
using SableFen.Protocol;
using SableFen.Screens;

namespace SableFen.Game.Tests.Progression;

/// <summary>The change of day and the login calendar, against the real server's clock.</summary>
public sealed class DailyBonusTests : IDisposable
{
    /// <summary>
    /// Outlives the single runs, so its clock keeps the time a test has set when Start begins the
    /// game again.
    /// </summary>
    private readonly TestServer server = new() { OffersDailyGift = true };
    private Run run = null!;

    /// <summary>
    /// Looked up on each use, because Start replaces the run and a kept reference would point to
    /// the game before.
    /// </summary>
    private static VSystem Game => VSystem.instance;

    /// <summary>
    /// The pattern is also false for null, so a calendar that does not exist yet counts as closed.
    /// </summary>
    private static bool IsCalendarOpen => GuiManager.instance.Existing<DailyBonusGui>() is { IsOpen: true };

    public void Dispose()
    {
        run.Dispose();
        server.Dispose();
    }

    [Fact]
    public void A_month_with_missed_days_pays_each_gift_in_turn_and_redraws_the_quests()
    {
        Start();
        DateTime date = Game.DailyClock!.realDateTime;
        // The loop's records follow those of the first month, so gifts[day - 1] runs on from one
        // table into the other. Together they must hold at least 31.
        DailyBonusConfig[] gifts =
        [
            .. ConfigManager.instance.configDailyBonus.records,
            .. ConfigManager.instance.configDailyBonusLoop.records,
        ];
        for (int day = 1; day <= 31; day++)
        {
            DailyBonusConfig gift = gifts[day - 1];
            int before = Held(gift);
            Assert.True(IsCalendarOpen, $"day {day}");
            // The pass before left a finished quest and no endless play, so 0 and 1 show that the
            // new day has redrawn the quests and refilled the plays.
            Assert.Equal((0, 1), (Game.dailyQuestManager.CountFinishedQuest(), Game.userData.RemainTimeOfPlayEndless));
            Click("BtnClaim");
            // For a gun num is its id and not an amount, so the holding goes from 0 to 1. Other
            // gifts grow by num.
            Assert.Equal(gift.type == DailyGifts.Gun ? 1 : gift.num, Held(gift) - before);

            Game.userData.dailyQuestData[0].status = DailyQuestStatus.DONE;
            Game.userData.RemainTimeOfPlayEndless = 0;
            // Five minutes later on the same day the calendar must stay shut.
            TellDate(date.AddMinutes(5));
            Assert.False(IsCalendarOpen);
            // After days 5, 10, 15 and so on the date jumps by four, otherwise by one. The gift
            // index still moves by one, so missed days delay gifts but skip none. The assignment
            // inside the call carries the date into the next pass.
            TellDate(date = date.AddDays(day % 5 == 0 ? 4 : 1));
            GuiManager.instance.Get<BattlePassCollectAll>().Close(); // The quest was paid.
            ScreenCase.Pass(1f);
        }
    }

    [Fact]
    public void A_gift_outlasts_a_crash_and_is_paid_once_whatever_the_device_clock_says()
    {
        Start();
        int cash = Game.gameMoney;
        // Nothing was claimed, so the run that is cut off here leaves its gift waiting.
        Start();
        Assert.True(IsCalendarOpen);
        DailyBonusGui calendar = GuiManager.instance.Get<DailyBonusGui>();
        // The tripled gift is taken first and pays 1500, as in the test with the video. The two
        // plain claims after it must add nothing.
        calendar.GiveAdsRewards();
        calendar.GiveGiftDailyReward();
        calendar.GiveGiftDailyReward();
        ScreenCase.Pass(2f);
        Assert.Equal(cash + 1500, Game.gameMoney);
        Assert.Contains(
            "af_loginrewards_reward_name=CASH",
            Services.Attributed.Events("af_login_rewards")[0],
            StringComparison.Ordinal
        );

        Game.userData.isGet3DayOffReward = Game.userData.isGet7DayOffReward = true; // Those do go by the device's clock.
        // Start keeps just what was saved, so without this the two flags would be lost with the
        // run.
        Game.SaveGameLocal();
        // Only the device's date moves, forwards and then back, while the server's stays. No new
        // gift may come of either.
        foreach (int days in (int[])[9, -9])
        {
            Start(deviceDays: days);
            Assert.Equal((false, cash + 1500), (IsCalendarOpen, Game.gameMoney));
        }

        // Opened by hand on a day already paid, the calendar closes on the claim and the cash
        // stays the same.
        Click("BtnDailyRewards");
        Click("BtnClaim");
        Assert.Equal((false, cash + 1500), (IsCalendarOpen, Game.gameMoney));

        server.Clock.Advance(TimeSpan.FromDays(1));
        Start();
        Assert.Equal((true, 2), (IsCalendarOpen, Game.CalendarDay));
    }

    [Fact]
    public void The_first_gift_after_a_battle_is_tripled_by_a_video_and_leads_on_to_the_region()
    {
        Start();
        var videos = HeldVideos.Install();
        // Start has already shown the calendar. It is closed and marked as not shown, so that the
        // return from battle has a reason to open it.
        GuiManager.instance.Get<DailyBonusGui>().Close();
        GuiManager.instance.bigMap.showedDailyRewards = false;
        Game.userData.regionStoreDatas[0].curmainmisson = 4;
        int cash = Game.gameMoney;
        GuiManager.instance.bigMap.ReturnFromBattle();
        ScreenCase.Pass(2f);
        Click("BtnClaimAds");
        videos.End(true);
        ScreenCase.Pass(3f);
        Assert.Equal((cash + 1500, SubMapState.MAP_STATE_REGION), (Game.gameMoney, Game.subMapState));
    }

    [Fact]
    public void The_offer_to_triple_the_gift_comes_with_the_first_video_that_has_loaded()
    {
        Start();
        GuiManager.instance.Get<DailyBonusGui>().Refresh();
        Assert.Null(Find.Named("BtnClaimAds"));
        HeldVideos.Install();
        // Refresh is not called again: the open calendar has to notice the loaded video by itself
        // within this time.
        ScreenCase.Pass(1.1f);
        Assert.NotNull(Find.Named("BtnClaimAds"));
    }

    [Fact]
    public void Videos_closed_early_use_up_the_offer_to_triple_the_gift()
    {
        Start();
        HeldVideos.Install();
        GuiManager.instance.Get<DailyBonusGui>().Refresh();
        // Kept in a variable, because the test has to read Active from the same object after it is
        // hidden.
        SceneObject offer = Find.Named("BtnClaimAds")!;
        Assert.True(offer.Active);
        Assert.Null(Find.Named("VideoHint")); // It speaks of the game's own videos.
        // Three views are noted without any reward being given. That uses up the offer, though the
        // gift itself is still unclaimed.
        for (int view = 0; view < 3; view++)
        {
            Game.adsController.UpdateVideoAdsStatus(SEGMENT_ID.LOGIN_REWARD);
        }

        ScreenCase.Pass(1.1f);
        Assert.False(offer.Active);
    }

    [Fact]
    public void Who_asks_for_a_video_while_the_network_has_none_is_told_so()
    {
        Start();
        HeldVideos.Install();
        GuiManager.instance.Get<DailyBonusGui>().Refresh();
        // The network is exchanged after the button has appeared, so the player can press it while
        // there is no video to show.
        MediationManager networks = Game.adsController.mediationManager;
        networks.Sdk = networks.Object.Add<HouseAds>(); // It has loaded nothing yet.
        Click("BtnClaimAds");
        Assert.True(VMessageBox.instance.isMessageBoxShowing);
    }

    [Fact]
    public void A_gift_that_a_crash_left_unpaid_comes_again_on_a_later_day()
    {
        Start();
        // Two days pass, but CalendarDay follows the gifts paid and not the days gone by, so it is
        // still 1.
        server.Clock.Advance(TimeSpan.FromDays(2));
        Start();
        Assert.Equal((true, 1), (IsCalendarOpen, Game.CalendarDay));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_gift_can_be_taken_once_also_when_the_player_goes_on_at_another_computer(bool isTaken)
    {
        Start();
        if (isTaken)
        {
            Click("BtnClaim");
        }

        // Taken before the run ends, this copy stands for the profile that the player brings
        // along, with or without the gift taken.
        byte[] copy = Game.userData.ToBinayData();
        run.Dispose();
        // With run at null, Start does not carry the old preferences over, so the second computer
        // begins with nothing saved.
        run = null!;
        Start();
        Assert.True(Game.userData.ToThisByBinaryData(copy));
        // The new computer has worked out its own day at the start. The check is repeated so that
        // the answer comes from the loaded profile.
        Game.CheckNewDay();
        Assert.Equal((!isTaken, 1), (Game.IsGiftWaiting, Game.CalendarDay));
    }

    [Fact]
    public void A_window_that_comes_back_after_midnight_brings_the_next_gift_and_a_daily_packs_share()
    {
        const int Pack = (int)PurchaseItems.DailyGoldPack;
        Start();
        Click("BtnClaim");
        Game.userData.serverTimeStartDailyPacks[Pack] = Countdown.Begin(TimeForm.FileTicks);
        Game.userData.localTimeStartDailyPacks[Pack] = 6;
        // Today's share is gone, so the pack's dialog at the end can only be about the next day's.
        Game.userData.TakeShareOf(Pack);
        // The first pass comes back on the same day and must change nothing: closed, day 1. The
        // second comes back a day later: open, day 2.
        foreach (int days in (int[])[0, 1])
        {
            Game.OnApplicationPause(true);
            server.Clock.Advance(TimeSpan.FromDays(days));
            Game.OnApplicationPause(false);
            ScreenCase.Pass(1f);
            Assert.Equal((days == 1, 1 + days), (IsCalendarOpen, Game.CalendarDay));
        }

        Click("BtnClaim");
        ScreenCase.Pass(2f);
        Assert.True(GuiManager.instance.Existing<DialogDailyPack>() is { IsOpen: true });
    }

    [Fact]
    public void A_clock_that_was_ahead_and_is_set_right_while_the_game_is_open_brings_no_gift_again()
    {
        const int DaysAhead = 9;
        Start();
        Click("BtnClaim");
        Game.userData.isGet3DayOffReward = Game.userData.isGet7DayOffReward = true;
        Game.SaveGameLocal(forceSave: true);
        ScreenCase.Pass(1f);
        DateTimeOffset today = server.Clock.GetUtcNow();
        // Server and device are both nine days ahead in this run, so a second gift is honestly due
        // and is claimed.
        server.Clock.AdjustTime(today.AddDays(DaysAhead));
        Start(deviceDays: DaysAhead);
        Click("BtnClaim");
        ScreenCase.Pass(1f);
        int gifts = Game.CalendarDay;
        // With two gifts taken, setting the clock back to today gives (false, 2), and the day
        // after gives (true, 3). The game must not wait until the nine days have caught up.
        foreach (int days in (int[])[0, 1])
        {
            Game.OnApplicationPause(true);
            server.Clock.AdjustTime(today.AddDays(days));
            Game.OnApplicationPause(false);
            ScreenCase.Pass(2f);
            Assert.Equal((days == 1, gifts + days), (IsCalendarOpen, Game.CalendarDay));
        }
    }

    [Fact]
    public void Midnight_brings_the_next_gift_and_videos_to_a_game_that_was_left_open()
    {
        Start();
        Click("BtnClaim");
        AdsController ads = Game.adsController;
        ads.InitSdk();
        // Views are put on record first, since the zero expected after midnight would otherwise
        // prove nothing.
        for (int view = 0; view < 4; view++)
        {
            ads.UpdateVideoAdsStatus(SEGMENT_ID.REVIVE);
        }

        ServerConfigManager clock = ServerConfigManager.instance;
        DateTime midnight = clock.ServerNow.Date.AddDays(1);
        // Five seconds are left and seven are played, so midnight passes while the shop is open.
        clock.GetServerTimeOnly(midnight.AddSeconds(-5).ToString("s", CultureInfo.InvariantCulture));
        GuiManager.instance.controlShop.ShowShop(); // The day begins; the calendar waits for the map.
        ScreenCase.Pass(7f);
        // The new day has already cleared the count of videos, although the calendar is still held
        // back.
        Assert.Equal((false, 0), (IsCalendarOpen, ads.GetVideoAdsWatchPerDay(SEGMENT_ID.REVIVE)));
        GuiManager.instance.controlShop.HideShop();
        ScreenCase.Pass(2f);
        Assert.Equal((true, 2, 0), (IsCalendarOpen, Game.CalendarDay, ads.GetVideoAdsWatchPerDay(SEGMENT_ID.REVIVE)));
    }

    [Fact]
    public void Who_plays_on_from_the_region_screen_over_midnight_works_for_the_new_day_and_finds_its_gift_on_the_map()
    {
        Start();
        Click("BtnClaim");
        GuiManager.instance.bigMap.EnterRegion();
        ServerConfigManager clock = ServerConfigManager.instance;
        clock.GetServerTimeOnly(clock.ServerNow.Date.AddDays(1).AddSeconds(-5).ToString("s", CultureInfo.InvariantCulture));
        ScreenCase.Pass(7f);
        DailyQuestData quest = Game.userData.dailyQuestData[0];
        // Progress made after midnight but before the calendar is seen. It must survive the way
        // back to the map.
        Game.dailyQuestManager.Counter(quest.questType);
        int done = quest.curCounter;
        GuiManager.instance.HideAll();
        ScreenCase.Pass(2f);
        Assert.Equal((true, 2), (IsCalendarOpen, Game.CalendarDay));
        // The same quest with the same count shows that opening the calendar does not draw the
        // day's quests a second time.
        Assert.Equal((quest, done), (Game.userData.dailyQuestData[0], quest.curCounter));
        Click("BtnClaim");
        ScreenCase.Pass(2f);
        Assert.False(IsCalendarOpen);
    }

    [Fact]
    public void Without_the_servers_time_no_day_begins()
    {
        // No server is connected, so pressing the button brings a message instead of the calendar,
        // and no gift day is recorded.
        Start(isOnline: false);
        Click("BtnDailyRewards");
        ScreenCase.Pass(1f);
        Assert.Equal((false, 0, true), (IsCalendarOpen, Game.countLastDayGift, VMessageBox.instance.IsOpen));
    }

    [Theory]
    [InlineData(103)]
    [InlineData(90)]
    public void A_server_date_that_goes_back_pays_nothing_and_leaves_the_calendar_where_it_is(int today)
    {
        // Offline, so that only TellDate gives the time. First gift on day 101 and last on day 110
        // make calendar day 110 - 101 + 1 = 10. Day 103 lies between the two and day 90 before
        // both.
        Start(isOnline: false);
        (Game.dayFirstGetGift, Game.countLastDayGift) = (101, 110);
        TellDate(new DateTime(2011, 1, 1).AddDays(today));
        Game.CheckNewDay();
        Assert.Equal((10, false), (Game.CalendarDay, Game.IsGiftWaiting));
        // One day on is 104 or 91, both still below 110, yet the next gift is due. The game
        // therefore has to count on from the corrected date and not from the old one.
        TellDate(new DateTime(2011, 1, 1).AddDays(today + 1));
        Game.CheckNewDay();
        Assert.Equal((11, true), (Game.CalendarDay, Game.IsGiftWaiting));
    }

    /// <summary>
    /// Reads how much the player has of the gift's kind, for comparison before and after a claim.
    /// Types without an arm of their own are boosts, stored under type - 10: type 13 reads boost 3,
    /// and a boost not yet held gives 0.
    /// </summary>
    private static int Held(DailyBonusConfig gift) =>
        gift.type switch
        {
            DailyGifts.Gold => Game.payMoney,
            DailyGifts.Cash => Game.gameMoney,
            DailyGifts.Grenades => Game.userData.grenadesCount,
            DailyGifts.AidKits => Game.userData.aidKitCount,
            DailyGifts.Gun => Game.userData.inventory.ContainsKey(gift.num) ? 1 : 0,
            _ => Game.userData.inventoryBoostItem.GetValueOrDefault(gift.type - 10),
        };

    /// <summary>
    /// The server's clock and the game's idea of the time are set to the same moment, then the game
    /// works out the day as it does on hearing from the server.
    /// </summary>
    private void TellDate(DateTime date)
    {
        // Built from the ticks, so the date is read as local time in the server's zone and its
        // Kind plays no part.
        server.Clock.AdjustTime(new DateTimeOffset(date.Ticks, ServerTime.Zone));
        ServerConfigManager.instance.GetServerTimeOnly(date.ToString("s", CultureInfo.InvariantCulture));
        Game.InitWithServerTime(ServerConfigManager.instance.servertime);
        ScreenCase.Pass(1f);
    }

    /// <summary>
    /// Presses a button as a player would. The check before the press fails with the button's name
    /// if the pointer cannot reach it, for instance under another window.
    /// </summary>
    private static void Click(string name)
    {
        ScreenCase.Pass(0.6f);
        SceneObject button = Find.Named(name)!;
        Assert.True(Touches.CanReach(button), name);
        ScriptedPointer.Take().Click(button);
        ScriptedPointer.Take().Finish();
    }

    /// <summary>The run before is cut off: only what it had saved is there.</summary>
    private void Start(bool isOnline = true, int deviceDays = 0)
    {
        // Must be fetched before the new Run is made, which brings its own store. On the first
        // Start there is no run, so this is null and the new store is kept.
        PreferenceStore? stored = run == null ? null : Preferences.Store;
        run?.Dispose();
        // deviceDays shifts only the date of the device; the server's clock is not touched.
        run = new Run(new RunSettings { StartDate = new RunSettings().StartDate.AddDays(deviceDays) });
        // The old store has to be back before the game arrives at its screen and reads what was
        // saved.
        Preferences.Store = stored ?? Preferences.Store;
        if (isOnline)
        {
            server.Connect(run);
        }

        ScreenCase.Arrive(isBeforeMap: false);
        ScreenCase.Pass(1f);
    }
}
