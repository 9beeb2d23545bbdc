/*
 * Checks which tracking events leave the game, with what values, and on which service they land.
 * One side is a recorder that the constructor puts in place of the Facebook analytics, and its
 * calls pile up in a list. The other is the local attribution service, which keeps each event as
 * one line of text. Most tests call the static tracking methods directly and then compare the two
 * sides. Others open deep links and read back the preferences they leave, while the nested class
 * runs a real battle on the map fixture and reads the trail it produced.
 */
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Services;
using SableFen.Game.Tests.PlayerData;
using SableFen.Game.Tests.Ui;
using static SableFen.Game.Services.TrackingManager;
using static SableFen.Screens.Moments;

namespace SableFen.Game.Tests.Services;

public sealed class AnalyticsTests : IDisposable
{
    private readonly ProfileFixture run = new();
    /// <summary>
    /// Filled by the recorder's callback in the order of the calls, so tests may read it by index.
    /// xUnit builds a new instance for each test, which is why it starts empty.
    /// </summary>
    private readonly List<(string Name, Dictionary<string, object> Details)> social = [];

    public AnalyticsTests() =>
        Game.facebookEventManager.Analytics = new RecordedAnalytics((name, details) => social.Add((name, details)));

    private VSystem Game => run.Game;

    private LocalAttribution Attribution => (LocalAttribution)Game.appsflyerManager.Service;

    public void Dispose() => run.Dispose();

    /// <summary>
    /// NONE and DELTADNA reach neither of the two services watched here, and ALL reaches both. The
    /// resets and the cached mission details are expected in every row, even when no event goes
    /// out.
    /// </summary>
    [Theory]
    [InlineData(LogDashboard.NONE, 0, 0)]
    [InlineData(LogDashboard.DELTADNA, 0, 0)]
    [InlineData(LogDashboard.FACEBOOK, 1, 0)]
    [InlineData(LogDashboard.APPSFLYER, 0, 1)]
    [InlineData(LogDashboard.ALL, 1, 1)]
    public void A_start_goes_to_its_dashboards_and_always_sets_the_context(
        LogDashboard dashboard,
        int toSocial,
        int toAttribution
    )
    {
        Assert.Equal(["N/A", "N/A", "N/A", "N/A"], LoadMissionInfoFromCache());
        // This and the rank below dirty the mission state, so that the values 0 and -1 checked
        // later can only come from the reset at the start.
        GrenadeUsed();
        Mission.pvpBattleRank = 3;
        LogStartMission("Farm", 40, 2, dashboard);

        Assert.Equal((toSocial, toAttribution), (social.Count, Attribution.Events.Count));
        Assert.Equal((0, -1), (Mission.timesOfUsingGrenade, Mission.pvpBattleRank));
        Assert.Equal([Game.regionManager.curRegion.GetRegionName(), "Farm", "40", "2"], LoadMissionInfoFromCache());
    }

    /// <summary>
    /// The call passes the price 499 and the source Pack each time; the rest is derived.
    /// PriceCanNotBuy turns 499 into 4.99 with a dollar sign, and PriceTypeMedal is reported as
    /// Gold just like PriceTypePay. With the flag set, the source becomes GunTrial for PriceTypePay
    /// but stays Pack for PriceTypeGame and PriceTypeMedal.
    /// </summary>
    [Theory]
    [InlineData(PriceType.PriceCanNotBuy, false, "4.99", "$", "Pack")]
    [InlineData(PriceType.PriceTypePay, true, "499", "Gold", "GunTrial")]
    [InlineData(PriceType.PriceTypeGame, true, "499", "Cash", "Pack")]
    [InlineData(PriceType.PriceTypeMedal, true, "499", "Gold", "Pack")]
    public void Both_dashboards_hear_the_same_of_a_gun(PriceType type, bool onSale, string price, string currency, string source)
    {
        LogBuyGun("MP5", 499, type, "Pack", "p1", onSale, LogDashboard.ALL);
        Assert.Equal(
            $"sf_buy_gun af_gun_name=MP5 af_price={price} af_price_type={currency} af_gun_source={source} af_pack_id=p1",
            Assert.Single(Attribution.Events)
        );
        Dictionary<string, object> details = Assert.Single(social).Details;
        // Invariant formatting keeps the decimal point of 4.99 on a machine whose culture writes a
        // comma.
        Assert.Equal(
            $"{price} {currency} {source}",
            FormattableString.Invariant($"{details["Price"]} {details["PriceType"]} {details["From"]}")
        );
    }

    [Fact]
    public void Gold_and_deletions_stay_off_the_attribution_service()
    {
        Game.playingTimeInMin = 10;
        // Puts the start of play 90.5 minutes back. With the 10 minutes stored above that makes
        // 100.5, reported as the whole number 100.
        Game.realTimeStartPlayingGame = Clock.RealTime - 90.5 * 60;
        LogReceiveGold(GoldReceivedSource.LOGIN_BONUS, 31, LogDashboard.ALL);
        LogDeleteAccount(false, LogDashboard.ALL);

        Assert.Empty(Attribution.Events);
        (Dictionary<string, object> gold, Dictionary<string, object> gone) = (social[0].Details, social[1].Details);
        Assert.Equal([31f, "LOGIN_BONUS", true], new[] { gold["valueToSum"], gold["ReceiveSource"], gold["MaybeCheatUser"] });
        Assert.Equal([1f, 100L, "LocalOnly"], new[] { gone["valueToSum"], gone["Playing Minutes"], gone["AccountLocation"] });
    }

    /// <summary>
    /// Flags and values may come as numbers or as text. A link yields all keys of the reward group
    /// or of the quest group, or nothing: a zero custom flag, a negative reward, a missing type, a
    /// non-numeric quest type, a repeated key, a lone surrogate and broken JSON each leave no key
    /// behind.
    /// </summary>
    [Theory]
    [InlineData("""{"iscustomlink":"1","islinkcallback":1,"gamename":"a","rewardtype":"gold","rewardvalue":"5"}""", "a gold 5")]
    [InlineData("""{"iscustomlink":1,"gamename":"a","icon":"i","callback":"c","questtype":2,"questvalue":3}""", "a i 2 3 -1 c")]
    [InlineData("""{"iscustomlink":0,"islinkcallback":1,"gamename":"a","rewardtype":"gold","rewardvalue":5}""", "")]
    [InlineData("""{"iscustomlink":1,"islinkcallback":1,"gamename":"a","rewardtype":"gold","rewardvalue":-1}""", "")]
    [InlineData("""{"iscustomlink":1,"islinkcallback":1,"gamename":"a","rewardvalue":5}""", "")]
    [InlineData("""{"iscustomlink":1,"gamename":"a","icon":"i","callback":"c","questtype":"x","questvalue":3}""", "")]
    [InlineData("""{"iscustomlink":1,"iscustomlink":1}""", "")]
    [InlineData("""{"iscustomlink":"\ud800"}""", "")]
    [InlineData("[1", "")]
    public void A_link_leaves_a_whole_group_of_keys_or_none(string link, string stored)
    {
        run.Pass(1f);
        Game.appsflyerManager.Init();
        Attribution.OpenLink(link);
        // An empty link after the real one must not wipe it: the assertion still expects the first
        // text in DeepLinkBonus.
        Attribution.OpenLink("");
        run.Pass(1f);

        // A leading # marks a key stored as an integer, which has to be read with GetInt. The
        // order here is the order of the expected text, so "a i 2 3 -1 c" shows -1 as the expiry
        // when the link gives none.
        string[] keys =
            "gamename rewardtype #rewardvalue quest_gamename quest_gameicon #quest_type #quest_value #quest_expired quest_callback".Split(
                ' '
            );
        // Keys that were not written drop out, so a half-stored group would show up as a shorter
        // text instead of passing as empty.
        IEnumerable<string> values =
            from name in keys
            let key = $"crosspromote_{name.TrimStart('#')}"
            where Preferences.HasKey(key)
            select name[0] == '#' ? $"{Preferences.GetInt(key)}" : Preferences.GetText(key);
        // The raw link is kept even when it is rejected and stores nothing.
        Assert.Equal((stored, link), (string.Join(' ', values), Game.DeepLinkBonus));
    }

    [Fact]
    public void The_service_starts_once_and_its_list_keeps_the_latest()
    {
        int heard = 0;
        Game.appsflyerManager.AppOpenAttributionHandler += _ => heard++;
        Game.appsflyerManager.Init();
        // The second Init must not subscribe again, or the one link below would be heard twice.
        Game.appsflyerManager.Init();
        Attribution.OpenLink("{}");
        run.Pass(1f);
        // Runs one step more than the capacity, numbered from 0. The list then holds steps 1 to
        // Capacity, and step 0 has been pushed out.
        for (int step = 0; step <= LocalAttribution.Capacity; step++)
        {
            LogTutorial($"{step}", LogDashboard.APPSFLYER);
        }

        Assert.Equal((1, "af_tutorial af_content_id=1"), (heard, Attribution.Events.First()));
        // A newly built service reports the same id, so the id does not belong to a single
        // instance.
        Assert.Equal(Game.appsflyerManager.GetAppsFlyerId(), new LocalAttribution().DeviceId);
    }

    /// <summary>
    /// Zero and negative amounts are ignored, so 5, 0 and -3 leave 5. Adding 1 to int.MaxValue
    /// stays at the maximum instead of wrapping round to a negative total.
    /// </summary>
    [Fact]
    public void Lifetime_counters_only_rise()
    {
        Array.ForEach([5, 0, -3], Game.IncreaseTrackingTotalGoldsReceive);
        Array.ForEach([int.MaxValue, 1], Game.IncreaseTrackingTotalCashesReceive);
        Assert.Equal((5, int.MaxValue), (Game.trk_totalGolds, Game.trk_totalCashes));
    }

    public sealed class InPlay : MapFixture
    {
        [Fact]
        public void A_battle_beside_the_campaign_ends_under_its_own_name()
        {
            // NONE sends nothing but still caches Farm as the mission. The end event must take its
            // name from the AR battle and not from this older context.
            LogStartMission("Farm", 40, 2, LogDashboard.NONE);
            Game.missiontype = MissionType.AR;
            Assert.True(Gui.bigMap.startBattleNotification.ShowMe());
            Until(() => Game.gameCurState == GameState.GAME_STATE_LOADING_SENCE);
            LogEndMission(false, "", LogDashboard.APPSFLYER);
            // The trailing space makes the match cover the whole value and not just the beginning
            // of a longer one.
            Assert.Contains("af_mission_type=AR ", Assert.Single(Attributed.Events("sf_end_battle")), StringComparison.Ordinal);
        }

        [Fact]
        public void A_played_mission_leaves_its_events()
        {
            // Keyed by event name, so a later event of the same name replaces the earlier one.
            var ends = new Dictionary<string, Dictionary<string, object>>();
            Game.facebookEventManager.Analytics = Game.trackingManager.Service = new RecordedAnalytics(
                (name, details) => ends[name] = details
            );
            // The part shared by the enter and end lines. It says level 1 because both go out
            // before the experience added further down lifts the player to level 2.
            string battle =
                $"af_region={Game.regionManager.curRegion.GetRegionName()} af_mission_type=Main af_mission_id=1 af_mission_base_id=1 af_level=1";
            // Gives the player the one grenade that the G key uses up below; the end event and the
            // lifetime counter both expect 1.
            Game.grenadesCount = 1;
            Run.StepFor(4f, 0.1f);
            Click("BtnQuickPlay");
            Click("BtnStart");
            Until(() => LoadingManager.instance.IsHolding);
            LoadingManager.instance.OnTouchToPlay();
            // The loader holds once the battle is ready and goes on only after the touch and this
            // second call, so the wait for IsHolding has to come first.
            LoadingManager.instance.IsReadyPlay2();
            Until(() => Game.isGameStarted && Pointer.IsCaptured);
            Run.StepFor(2f);
            Press(Key.G);
            Run.StepFor(3f);
            Gameplay.instance.Win("CLEARED");
            // Adds the experience configured for level 1, which triggers the level event. Doing it
            // after the win puts that event last in the expected order.
            Game.XP += ConfigManager.instance.configLevelUp.GetConfigByLevel(1)!.exp;

            IReadOnlyCollection<string> sent = ((LocalAttribution)Game.appsflyerManager.Service).Events;
            Assert.Single(sent, "open app");
            Assert.Equal(
                [
                    "sf_enter_game af_level=1",
                    $"sf_enter_battle {battle}",
                    $"sf_end_battle af_battle_win=True {battle}",
                    "af_level_achieved af_level=2",
                ],
                sent.Where(line => line != "open app")
            );
            Dictionary<string, object> end = ends["SF_EndMission"];
            // The text given to Win arrives as failReason even though the battle was won.
            Assert.Equal(
                [true, "CLEARED", 1, 0],
                new[] { end["isWin"], end["failReason"], end["grenadeUsed"], end["aidkitUsed"] }
            );
            Assert.Equal(1, Game.trk_totalGrenadesUsed);
            Assert.Contains(NotificationID.DAILY_REWARDS, Game.notificationManager.mapIntervals.Keys);
        }
    }
}
