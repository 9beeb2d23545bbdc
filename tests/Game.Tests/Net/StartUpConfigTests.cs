/*
 * Checks how the game takes in the server's start-up configuration and time, and which prompts,
 * events and daily counts follow from them. Most tests write a configuration or set a fault, start
 * the game through the helpers of PromptedGame, and then read the ServerConfigManager, the message
 * box or the player's data. What is announced has to be written before the game asks for it.
 * Several tests start the game twice, because what one run leaves behind decides how the next
 * behaves. The server's clock is moved separately from game time, which shows which of the two a
 * value follows.
 */
using System.Text.Json;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Net;
using SableFen.Game.PlayerData;
using SableFen.Game.Progression;
using SableFen.Game.Services;
using SableFen.Game.Tests.Services;
using SableFen.Game.Ui;
using SableFen.Protocol;
using SableFen.Server;
using SkiaSharp;
using static SableFen.Protocol.VKCmd;

namespace SableFen.Game.Tests.Net;

/// <summary>What the server says at the start, its time, and the prompts that follow from them.</summary>
public sealed class StartUpConfigTests : PromptedGame
{
    /// <summary>
    /// Lies after the test server's starting time, so whatever ends then is still running during
    /// the tests.
    /// </summary>
    private const string End = "2026-05-20T00:00:00";

    /// <summary>
    /// Packed before any test starts the game. This file writes its times day first, while the
    /// server's configuration writes them year first.
    /// </summary>
    public StartUpConfigTests() =>
        Pack(
            "gameConst_v2",
            "eventConfigs.json",
            """{ "FORM": "4", "TIME_START": "01/05/2026 00:00:00", "TIME_END": "20/05/2026 00:00:00" }"""
        );

    private static ServerConfigManager Config => ServerConfigManager.instance;

    [Fact]
    public void All_that_the_server_announces_is_applied_and_filtered_on_entering()
    {
        // The first start only serves to learn the user's id, which then goes into the test
        // accounts of the configuration for the second.
        StartSignedIn();
        string id = Game.GetUserId();
        Game.DoPreApplicationQuit();
        using (var picture = new SKBitmap(8, 4))
        {
            Server.Write("Server/Pictures/sale.png", picture.Encode(SKEncodedImageFormat.Png, 100).ToArray());
        }

        Define("PopupImage", new { version = 1, art = new List<string> { $"dynamicPopup={Sprite.InterfaceAtlas}" } });
        // The gaps are deliberate test data: a description area with three numbers instead of four
        // is expected as null, and the missing description id as -1.
        Pack(
            "PopupImage",
            "staticconfigs.json",
            """{"BANNER_XYWH":"10;20;300;100","DES_STRING_XYWH":"1;2;3","TITLE_STRING_ID":7,"TITLE_STRING_COLOR":"#FF0000"}"""
        );
        // What is left out is tested too. Without divCash the value is 10, and "300", which has no
        // semicolon, becomes a rule with no times and coefficient 1. The second event banner is
        // for another platform and drops out of the list at once.
        Announce(
            new
            {
                divGold = 4,
                adsRule1 = "60,120;3",
                adsRule2 = "300",
                allowRating = true,
                testAccounts = new List<string> { "x", id },
                liveEvent = new
                {
                    start = "2026-05-01T00:00:00",
                    end = End,
                    id = 5,
                },
                battlePass = new
                {
                    start = "2026-05-02T00:00:00",
                    end = End,
                    id = 9,
                },
                specialPopup = new
                {
                    end = End,
                    picture = "sale.png",
                    command = "saleoffnewyear",
                    countries = "VN;TH",
                },
                eventBanner1 = new
                {
                    end = End,
                    command = "goto_store",
                    link = "file:///bin/sh",
                },
                eventBanner2 = new { end = End, platform = "IOS" },
                otherBanner = new
                {
                    end = "2026-05-04T13:00:00",
                    command = "saleoff_permanent",
                    missionsNeeded = 3,
                    link = "https://example.org",
                },
                crossPromotion = new
                {
                    link = "https://example.org",
                    game = "g",
                    icon = "i",
                    segment = "PAID",
                },
            }
        );
        StartSignedIn();

        // Read before the player enters the map, so conditions on country and segment have not
        // been applied yet.
        Assert.Equal(
            (10, 4, true, true, 5, "bp9"),
            (
                Config.divCash,
                Config.divGold,
                Config.AllowShowRating,
                Game.isAccountAllowCheat,
                Config.eventLoopId,
                Game.EventStatics.currentEventCodeName
            )
        );
        Assert.Equal(
            ["60,120x3", "x1"],
            Config.adsRewardRules!.Select(rule => $"{string.Join(',', rule.times)}x{rule.COEFFICIENT}")
        );
        Assert.Equal((new DateTime(2026, 5, 1), new DateTime(2026, 5, 2)), (Config.startSpecEvent, Config.startBattlePassEvent));
        // Both banners keep their place, but only the one with a web address counts as a web link.
        // The file address does not.
        Assert.Equal(
            [
                (POPUP_NAME.EVENTBANNER1, 0, SPECIAL_POPUP_ACTION_CMD.GOTO_STORE, 0, false),
                (POPUP_NAME.BANNEROTHER, -1, SPECIAL_POPUP_ACTION_CMD.GOTO_SHOP, 3, true),
            ],
            Config.specialPopups.Select(one =>
                (one.popupName, one.popupIndex, one.popupActionCmd, one.minimumMissionRequired, one.IsWWWSpecialLink())
            )
        );
        // The banner ends one hour after the server's starting time, so slightly less than 60
        // minutes remain.
        Assert.InRange(TimeSpan.FromTicks(Config.specialPopups[1].GetRemainTicksOfCurrentSpecialPopup()).TotalMinutes, 59, 60);
        Assert.Equal(
            (true, true, true),
            (Config.hasSpecialPopupAndReadyToShow(), Config.isPopupEventSaleOffNewYear, Config.IsEnableCrossPromotion)
        );

        GoToMap();
        // The rules come from the PopupImage bundle and arrive some frames after the map is
        // entered.
        Until(() => Config.specialPopups[1].popupImageRules != null);
        SpecialPopupRules rules = Config.specialPopups[1].popupImageRules!;
        Assert.Equal([10, 20, 300, 100], rules.bannerInfo!);
        Assert.Equal(
            (7, -1, null, new Color(1f, 0f, 0f)),
            (rules.titleStringID, rules.desStringID, rules.desStringInfo, rules.titleStringColor)
        );
        // Entering has now filtered: the live event names no countries and stays, while the popup
        // for two countries and the promotion for paying players are gone.
        Assert.Equal(
            (true, false, false),
            (Config.isSpecEventValid, Config.hasSpecialPopupFromServer, Config.IsEnableCrossPromotion)
        );
    }

    /// <summary>
    /// The packed event window contains the present in both cases, so the different results come
    /// from the server alone.
    /// </summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_event_is_on_while_the_server_has_its_window_open(bool isOpen)
    {
        Server.Faults.EventWindowOpen = isOpen;
        Start();
        Assert.Equal(isOpen, Game.lazyEventController.isValidEventTime());
    }

    [Fact]
    public void A_reply_that_comes_after_the_player_has_entered_is_filtered_too()
    {
        Announce(
            new
            {
                liveEvent = new
                {
                    start = "2026-05-01T00:00:00",
                    end = End,
                    countries = "TH",
                },
            }
        );
        // The reply takes 10 seconds and the player enters at once, so the filtering on entry has
        // already passed when the countries arrive.
        Server.Faults.Delay = TimeSpan.FromSeconds(10);
        Server.Faults.Set(VK_CMD_CHECK_SERVER_CONFIG, Fault.Delay);
        Start();
        Game.SuperMenuPlay();
        Until(() => Config.HaveServerTime);
        Assert.Equal(("TH", false), (Config.lazyEventForCountries, Config.isSpecEventValid));
    }

    /// <summary>
    /// The fields between the asterisks are countries, payment, player's age and suffix, and an
    /// empty field sets no condition. Countries match by exact case, so "th" fails against "TH". An
    /// empty country does not match the empty entry in "VN;", and three fields without a suffix
    /// give nothing.
    /// </summary>
    [Theory]
    [InlineData("ALL*PAID*NEW*_b", "", "_b")]
    [InlineData("VN;TH***_c", "TH", "_c")]
    [InlineData("VN;TH***_c", "th", null)]
    [InlineData("VN;***_c", "", null)]
    [InlineData("all*FREE**_d", "", null)]
    [InlineData("all**OLD*_d", "", null)]
    [InlineData("ALL*PAID*NEW", "", null)]
    public void A_segment_picks_its_players(string segment, string country, string? suffix)
    {
        using var fixture = new PlayerData.ProfileFixture();
        (Game.countryAutoDetect, Game.userData.purchasedmoney) = (country, 1f);
        (Config.isSpecEventValid, Config.lazyEventForCountries, Config.lazyEventSegmentInfos) = (true, "ALL", [segment]);
        // The player has bought something and is new, so PAID and NEW match here.
        Config.ValidateAllPackages();
        Assert.Equal(suffix, Game.userData.lazyEventCDNSuffix);
    }

    [Fact]
    public void The_map_counts_played_minutes_and_knows_a_new_day()
    {
        Start();
        (Game.userData.skipEventPopupToday, Game.lastplayinglocaltime) = (true, Clock.Now.Ticks);
        // The last play was today, so entering the map leaves the flag alone. Once that time is
        // set back by a day, showing the map clears it.
        GoToMap();
        Assert.True(Game.userData.skipEventPopupToday);
        Game.lastplayinglocaltime = Clock.Now.AddDays(-1).Ticks;
        GuiManager.instance.bigMap.Show();
        Assert.False(Game.userData.skipEventPopupToday);

        Game.userData.dailyQuestData =
        [
            new()
            {
                questType = DailyQuestType.PlayGame,
                counterObjective = 10,
                status = DailyQuestStatus.NEW,
            },
        ];
        // 150 seconds make 2 full minutes. After the sleep, 60 more make 210 seconds and thus 3,
        // whereas counting the hour would have added 60.
        Run.Current.StepFor(150f, 1f);
        Assert.Equal(2, Game.userData.dailyQuestData[0].curCounter);
        GameWindow.WakeAfter(TimeSpan.FromHours(1).TotalSeconds); // Nobody plays while the computer sleeps.
        Run.Current.StepFor(60f, 1f);
        Assert.Equal(3, Game.userData.dailyQuestData[0].curCounter);
    }

    [Fact]
    public void Days_and_the_clock_follow_the_server_and_not_the_device()
    {
        Start();
        Game.DoPreApplicationQuit();
        // From noon, 2.5 days lead to midnight three dates later, but only 2 whole days count as
        // played.
        Server.Clock.Advance(TimeSpan.FromDays(2.5));
        Start();
        Assert.Equal((2, new DateTime(2026, 5, 7)), (Game.playingTimeInDay, Game.DailyClock!.realDateTime.Date));
        // A time that cannot be read leaves the count as it was.
        Game.InitWithServerTime("never");
        Assert.Equal(2, Game.playingTimeInDay);

        // Coming back from the pause asks the server again. Its clock stood at midnight and is now
        // 5 hours further, which the device could not know.
        Game.OnApplicationPause(true);
        Server.Clock.Advance(TimeSpan.FromHours(5));
        Game.OnApplicationPause(false);
        Pass(0.2f);
        Assert.Equal(5, Config.ServerNow.Hour);
    }

    /// <summary>Also behind a window that was not minimised, and until the network is back.</summary>
    [Theory]
    [InlineData(true, 30)]
    [InlineData(false, 0)]
    public void The_servers_clock_goes_on_while_the_computer_sleeps_and_is_asked_again(bool answers, int minutes)
    {
        Start();
        GoToMap();
        (long played, DateTime before) = (Game.playingTimeInMin, Config.ServerNow);
        Server.Clock.Advance(TimeSpan.FromMinutes(30)); // The clocks ran apart.
        // In the second case the time command, the configuration and the time service all fail, so
        // the game can only carry its own clock forward.
        Server.Faults.Set(VK_CMD_GET_SERVER_TIME, answers ? default : Fault.ServerError, times: answers ? 0 : 1);
        Server.Faults.Set(VK_CMD_CHECK_SERVER_CONFIG, answers ? default : Fault.ServerError);
        Server.Faults.Set("get-time-zone", answers ? default : Fault.Missing);
        GameWindow.WakeAfter(TimeSpan.FromHours(14).TotalSeconds);
        Pass(2f);
        TimeSpan passed = Config.ServerNow - before;
        // With an answer the 30 minutes of drift are added to the 14 hours, without one they are
        // not. The tolerance of 0.1 minutes covers the 2 seconds just passed.
        Assert.InRange(passed.TotalMinutes, 14 * 60 + minutes, 14 * 60 + minutes + 0.1);
        // Fourteen hours after noon is the next date, yet the sleep adds no played minutes.
        Assert.Equal(
            (before.Date.AddDays(1), played, 1f),
            (Game.DailyClock!.realDateTime.Date, Game.playingTimeInMin, Clock.Scale)
        );
    }

    /// <summary>
    /// A null report means that the time service was not asked, an empty one that it answered, and
    /// a text names its failure. Status errors count as silence, but an empty or damaged body
    /// counts as an answer, although it brings no time.
    /// </summary>
    [Theory]
    [InlineData(Fault.ServerError, null, "")]
    [InlineData(Fault.Delay, null, "")]
    [InlineData(Fault.CutConnection, Fault.SignInPage, "ResponseInvalidFormat")]
    [InlineData(Fault.Missing, Fault.Delay, "Timeout")]
    [InlineData(Fault.EmptyBody, null, null)]
    [InlineData(Fault.CutBody, null, null)]
    [InlineData(Fault.ResultTwo, null, null)]
    public void Only_silence_brings_in_the_time_service(Fault ofServer, Fault? ofService, string? reported)
    {
        string? error = null;
        // Longer than the 65 seconds that pass below, so a delayed reply never arrives within the
        // test.
        Server.Faults.Delay = TimeSpan.FromSeconds(100);
        Server.Faults.Set(VK_CMD_CHECK_SERVER_CONFIG, ofServer);
        Server.Faults.Set("get-time-zone", ofService ?? default, times: ofService == null ? 0 : 1);
        Launch();
        Until(() => Game != null);
        // Put in as soon as the game exists, since the report may be sent during the wait that
        // follows.
        Game.facebookEventManager.Analytics = new RecordedAnalytics(
            (name, details) => error = name == "SF_AskGameTimeFrom3rd" ? (string)details["ErrorMsg"] : error
        );
        Pass(65f);
        Assert.Equal(
            (reported, reported == "", reported == "", false),
            (error, Config.HaveServerTime, Game.DailyClock != null, Config.AllowShowRating)
        );
    }

    [Theory]
    [InlineData(true, null, 5099, "BtnOK")]
    [InlineData(true, "https://shop.example/fen", 5099, "BtnOK")]
    [InlineData(false, null, 5519, "BtnYes")]
    public void A_newer_build_is_offered_once_a_run_and_also_offline(bool forceUpdate, string? page, int text, string button)
    {
        const int GameCloses = 5631;
        // A forced update without a store page has nowhere to lead, so the game says that it
        // closes and quits.
        bool isEnd = forceUpdate && page == null;
        Network = new NetworkSettings { StorePage = page ?? "" };
        Announce(new { newestBuild = BuildInfo.BuildNumber + 1, forceUpdate });
        // The second round is offline only when no page is given, and there the offer must come
        // from what the first round left behind.
        foreach (bool online in new[] { true, page != null })
        {
            Start(online);
            var apps = new RecordedApps();
            Game.Apps = apps;
            Answer(text, button);
            // Asking again in the same run must not reopen an optional offer. A forced one is
            // still open from before.
            Game.SetAndCheckUpdateNewVerion(false);
            Pass(1f);
            Assert.Equal(isEnd ? [] : [page ?? NetworkInfos.STORE_URL], apps.Opened);
            Assert.Equal(
                (forceUpdate, isEnd, isEnd),
                (Box.IsOpen, BoxText.Contains(VUtil.GetString(GameCloses)), Run.Current.QuitRequested)
            );
        }

        Announce(new { newestBuild = 0 }); // The order is taken back.
        Start();
        // The online start has removed the stored order, so the offline one finds nothing to
        // offer.
        Start(online: false);
        Assert.Equal((false, false), (Box.IsOpen, Preferences.HasKey("requpdate")));
    }

    [Theory]
    [InlineData("Star4", "market://")]
    [InlineData("Star3", "mailto:?subject=Feedback%20Sable%20Fen&body=Write%20your%20thoughts%20here%20...%0A%0A%0A%0A---")]
    public void The_rating_leads_to_the_store_or_to_a_mail(string star, string address)
    {
        Start();
        GoToMap();
        // Set before the clicks, so that addresses are recorded instead of opened.
        var apps = new RecordedApps();
        (Game.Apps, Game.isShowRate) = (apps, true);
        Click("BtnQuickPlay");
        Click(star);
        Answer(5339, "BtnYes");
        Assert.StartsWith(address, Assert.Single(apps.Opened), StringComparison.Ordinal);
        // Both ratings end the asking for good, whether they lead to the store or to a mail.
        Assert.Equal(
            (true, false, false),
            (Game.userData.isRate5OK, Game.isShowRate, GuiManager.instance.bigMap.isOpenningRateAppDialog)
        );
        // The parts are the text, the progress, the device, the user's id and "na". The name
        // passed as second argument does not appear.
        Assert.Matches(
            $"^Fine#Level: 1;Golds: 15;Cashes: 2500#.+; RAM:\\d+#{Game.GetUserId()}#na$",
            Game.RawStrToServerStr("Fine", "nobody")
        );
    }

    [Fact]
    public void The_invitation_tutorial_waits_until_the_map_is_free()
    {
        Start();
        // Called before the map is there, so the request has to be kept until the map is entered.
        Game.ActiveTutorialInviteFriends();
        Pass(1f);
        Assert.False(Game.userData.tutorialStep2Active);
        GoToMap();
        Assert.True(Game.userData.tutorialStep2Active);
    }

    /// <summary>
    /// The game reads this when it asks for its configuration, so a call must come before that
    /// reply is made.
    /// </summary>
    private void Announce(object configuration) => Server.Write("Server/startup.json", JsonSerializer.Serialize(configuration));

    private sealed class RecordedApps : IApps
    {
        public List<string> Opened { get; } = [];

        /// <summary>
        /// Never calls failed, so an address always counts as opened.
        /// </summary>
        public void Open(string address, Action failed) => Opened.Add(address);

        public bool IsInstalled(string package) => false;
    }
}
