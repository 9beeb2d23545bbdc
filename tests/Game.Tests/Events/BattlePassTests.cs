/*
 * Follows the rules of the battle pass over time: earning tiers, claiming, the change from one
 * event to the next, failed start-up answers, restarts and kills. The tests act mostly on Live and
 * Game directly and move Server.Clock to reach another day or event. Calling Start again plays a
 * new launch on the stored data, and GoToMap and Fetch then bring the event back. A save before
 * such a restart matters where a test has changed fields by hand.
 */
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Events;
using SableFen.Game.Events.BattlePass;
using SableFen.Game.Events.LoginReward;
using SableFen.Game.Events.Notices;
using SableFen.Game.Net;
using SableFen.Game.PlayerData;
using SableFen.Game.Progression;
using SableFen.Game.Store;
using SableFen.Screens;
using SableFen.Server;

namespace SableFen.Game.Tests.Events;

public sealed class BattlePassTests : EventGame
{
    /// <summary>
    /// Names the other start-up request to Server.Faults, beside the bundle with the game's
    /// constants.
    /// </summary>
    private const string StartUpCommand = "101";

    [Fact]
    public void A_whole_pass_is_played_to_its_end_and_the_next_begins_with_nothing_of_it()
    {
        Arrive();
        Assert.Equal((true, "bp101", 0), (Live.IsValidBattlePass, Settings.currentEventCodeName, Live.NumOfRewardAvailable()));
        SpecialPopupSignal banner = Assert.Single(ServerConfigManager.instance.specialPopups);
        Assert.Equal((SPECIAL_POPUP_ACTION_CMD.GOTO_MAIN_EVENT, 101), (banner.popupActionCmd, banner.popupIndex));
        Assert.True(banner.popupImageAtlas != null && banner.popupImageRules?.titleStringID > 0);

        // Pictures of the event's skins are fetched ahead, but only those that the host has.
        Assert.DoesNotContain(TestLog.Warnings, line => line.Contains("Cannot download bundle", StringComparison.Ordinal));

        int tiers = Live.GetForm4Board().Count;
        // The price covers the tiers from the first to the last number, both included, so this
        // pays for exactly two.
        Game.AddLazyEventTokens(Live.GetForm4UpgradeTierPrice(1, 2));
        Assert.Equal(2, Live.NumOfRewardAvailable());
        // Paid rewards are refused without the pass, and a free one is given a single time.
        Assert.False(Live.ClaimTier(1, BattlePassRewardSlotEnum.Pass1));
        Assert.True(Live.ClaimTier(1, BattlePassRewardSlotEnum.Free));
        Assert.False(Live.ClaimTier(1, BattlePassRewardSlotEnum.Free));

        EventGrant.BuyBattlePass(0);
        // Goes two tiers past the end of the board, where the last one repeats, with 7 tokens to
        // spare.
        Game.AddLazyEventTokens(Live.GetForm4UpgradeTierPrice(3, tiers + 2) + 7);
        // A tier has a free and a paid reward, and one was claimed above. For a board of 101 tiers
        // that is 2 * 103 - 1 = 205.
        Assert.Equal(2 * (tiers + 2) - 1, Live.NumOfRewardAvailable());
        Assert.Equal((tiers + 2, 7), (Player.battlePassTier, Game.lazyEventTokens));

        (int cash, int gold) = (Game.gameMoney, Game.payMoney);
        List<EventReward> rewards = Live.CollectAll();
        Assert.Equal(2 * (tiers + 2) - 1, rewards.Count);
        // The returned list and the balance must tell the same story, for cash here and for gold
        // below.
        Assert.Equal(cash + rewards.Where(one => one.type == LazyEventRewardEnum.CASH).Sum(one => one.number), Game.gameMoney);
        Assert.Equal(gold + rewards.Where(one => one.type == LazyEventRewardEnum.GOLD).Sum(one => one.number), Game.payMoney);
        Assert.True(Game.CheckHaveGun(41));

        // The next pass pays the same gun: its owner gets something else.
        gold = Game.payMoney;
        Live.GiveEventReward(TradeFeature.EventBP, [new EventReward(14100, 1)], invi: true);
        // For a gun already owned, 15 gold are paid instead.
        Assert.Equal(gold + 15, Game.payMoney);
        (cash, gold) = (Game.gameMoney, Game.payMoney);

        // The game is killed, and started again.
        Start();
        GoToMap();
        Fetch();
        Assert.Equal(
            (cash, gold, tiers + 2, 0),
            (Game.gameMoney, Game.payMoney, Player.battlePassTier, Live.NumOfRewardAvailable())
        );

        (Player.isGet3DayOffReward, Player.isGet7DayOffReward, Player.isGet14DayOffReward) = (true, true, true);
        // The marks for gifts after days of absence have to be stored before the restart.
        // Otherwise 28 days away could add to the cash compared below.
        Game.SaveGameLocal(forceSave: true);
        Server.Clock.Advance(TimeSpan.FromDays(28));
        Start();
        GoToMap();
        Fetch();
        // Tokens, tier, paid flag and open rewards belong to the old pass and are gone, while the
        // cash won with it stays.
        Assert.Equal(("bp102", 0, 0), (Settings.currentEventCodeName, Live.NumOfRewardAvailable(), Player.battlePassTier));
        Assert.Equal((0, false, cash), (Game.lazyEventTokens, Player.isLazyEventPaidUser, Game.gameMoney));
        Assert.True(Live.IsValidBattlePass);
    }

    /// <summary>
    /// One answer of the start fails or comes late, on the day after. Nothing poses as another event, and the next loading of the map
    /// brings the pass, with the quests of the new day.
    /// </summary>
    [Theory]
    [InlineData("gameConst_v2.vkobj", Fault.ServerError)]
    [InlineData("gameConst_v2.vkobj", Fault.Delay)]
    [InlineData("gameConst_v2.vkobj", Fault.EmptyBody)]
    [InlineData(StartUpCommand, Fault.ServerError)]
    [InlineData(StartUpCommand, Fault.Delay)]
    public void A_pass_that_the_start_did_not_hear_of_is_asked_for_again(string request, Fault fault)
    {
        Arrive();
        Game.CheckNewDay();
        // One quest is left claimed on the first day, to show at the end that the new day has
        // replaced it.
        NewQuestData claimed = Game.dailyQuestManager.BattlePassQuests[0];
        (claimed.status, claimed.curCounter) = (DailyQuestStatus.CLAIMED, claimed.counterObjective);
        Game.AddLazyEventTokens(Live.GetForm4UpgradeTierPrice(1, 2));
        Game.SaveChange();
        Pass(0.2f);

        Server.Clock.Advance(TimeSpan.FromDays(1));
        Server.Faults.Delay = TimeSpan.FromSeconds(20);
        Server.Faults.Set(request, fault);
        Start();
        GoToMap();
        // One second longer than the delay, so the late answer has also arrived, and it must not
        // bring the event up halfway.
        Pass(21f);
        Game.CheckNewDay();
        Assert.Equal((false, false, false), (Live.IsKnown, Live.HasChests, Live.IsValidBattlePass));
        Assert.False(EventButtonCtrl.CheckShowBtnLazyEvent());

        // The server has to work again before the map is loaded, because that loading is what asks
        // a second time.
        Server.Faults.Clear();
        Game.SaveChange();
        Game.gameNextState = GameState.GAME_STATE_LOADING_MAP;
        Until(() => Live.IsKnown);
        Pass(2f);
        Fetch();
        Game.CheckNewDay();
        // The two tiers reached on the day before have outlived the failed start.
        Assert.Equal((true, true, 2), (Live.IsKnown, Live.IsValidBattlePass, Player.battlePassTier));
        Assert.All(Game.dailyQuestManager.BattlePassQuests, quest =>
            Assert.Equal((DailyQuestStatus.NEW, 0), (quest.status, quest.curCounter))
        );
    }

    /// <summary>It is lost with the event's end, so a player who has claimed all quests has to be told of it.</summary>
    [Fact]
    public void The_door_of_a_crate_event_counts_the_gold_for_enough_quests()
    {
        Arrive("Crates");
        Game.CheckNewDay();
        // With the quests claimed, only the big reward is left for the badge to count.
        Player.eventQuestData.ForEach(quest => quest.status = EventQuestStatus.CLAIMED);
        Label badge = Find.Named("BtnBattlePass")!.Below("Count")!.Get<Label>()!;
        // The badge follows the state with some delay, so time must pass before it is read.
        Pass(1.5f);
        Assert.Equal("1", badge.Text);
        Game.eventQuestManager.ClaimBigReward();
        Pass(1.5f);
        Assert.Equal("", badge.Text);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_map_shows_the_next_event_as_soon_as_the_last_one_is_over_and_its_page_closed(bool isPageOpen)
    {
        Arrive();
        if (isPageOpen)
        {
            Gui.battlePassEvent.ShowEvent();
        }

        Server.Clock.Advance(TimeSpan.FromDays(28));
        Game.OnApplicationPause(true);
        // Going to the background and back lets the running game learn that the server's clock has
        // moved.
        Game.OnApplicationPause(false);
        Pass(3f);
        // An open page is not taken from the player. The change to the next event waits until it
        // is closed.
        Assert.Equal(isPageOpen, Gui.battlePassEvent.IsOpen);
        Gui.battlePassEvent.Close();
        Until(() => Settings.currentEventCodeName == "bp102");
        Assert.True(Live.current.IsOn);
    }

    [Fact]
    public void A_new_players_pass_comes_first_and_hands_over_to_everybodys()
    {
        ArriveInOwnPass();
        Assert.Equal((true, "bpn_1"), (Live.IsValidBattlePass, Settings.currentEventCodeName));
        Assert.Equal(31, Live.GetForm4Board().Count);
        Game.AddLazyEventTokens(100);
        Assert.NotEqual(0, Live.NumOfRewardAvailable());
        Live.CollectAll();

        // Eight days are more than the week that the player's own pass lasts.
        Server.Clock.Advance(TimeSpan.FromDays(8));
        Start();
        GoToMap();
        Fetch();
        Assert.Equal((true, "bp101", 101), (Live.IsValidBattlePass, Settings.currentEventCodeName, Live.GetForm4Board().Count));
        // Tiers and tokens of the own pass do not carry over to everybody's.
        Assert.Equal((0, 0), (Player.battlePassTier, Game.lazyEventTokens));
    }

    /// <summary>The device slept over the end of the week, and the player looks at the map.</summary>
    [Theory]
    [InlineData("BattlePass", "BATTLE PASS")]
    [InlineData("Crates", "High Water")]
    public void Everybodys_event_shows_as_soon_as_a_new_players_pass_ends(string settings, string door)
    {
        PutOn(settings, days: 28);
        Start();
        LiveEvents.OpenPasses();
        Player.battlePassId = -1;
        GoToMap();
        Click(Find.Named("BtnBattlePass"));
        Until(() => EventButtonCtrl.state == EventButtonCtrl.EventState.Ready);
        Game.AddLazyEventTokens(100);
        Gui.battlePassEvent.ShowEvent();
        Assert.Equal(("bpn_1", 31), (Settings.currentEventCodeName, Live.GetForm4Board().Count));
        Assert.NotEqual(0, Player.battlePassTier);

        // What was reached can be claimed for as long as the screen stays open.
        Server.Clock.Advance(TimeSpan.FromDays(8));
        // The game asks for the time while it runs, so it learns of the end without a restart.
        Game.GetServerTimeOnly();
        Pass(3f);
        // The ended pass stays current under its open screen, and its rewards can still be
        // collected.
        Assert.Equal((true, "bpn_1"), (Gui.battlePassEvent.IsOpen, Settings.currentEventCodeName));
        Assert.NotEmpty(Live.CollectAll());
        Gui.battlePassEvent.Hide();
        Pass(3f);

        Assert.Equal(("bp101", 0, 0), (Settings.currentEventCodeName, Live.NumOfRewardAvailable(), Game.lazyEventTokens));
        Gui.HideAll();
        // The door needs a moment to take on the name of the new event.
        Pass(1.5f);
        SceneObject button = Find.Named("BtnBattlePass")!;
        Assert.Equal(door, button.Below("Name")!.Get<Label>()!.Text);
        Click(button);
        Assert.Equal(settings == "BattlePass", Gui.battlePassEvent.IsOpen);
        Assert.Equal(settings == "Crates", Gui.halloweenEvent.IsOpen);
        // Crates have no board and no weekly quests, so nothing of the player's own pass may be
        // left there.
        Assert.Equal(settings == "BattlePass" ? 101 : 0, Live.GetForm4Board().Count);
        Assert.Equal(settings == "BattlePass", Game.BattlePassQuestManager.battlePassQuestDatas.Count > 0);
    }

    /// <summary>The computer sleeps over the end, or the player fights, or the game is closed.</summary>
    [Theory]
    [InlineData("BattlePass")]
    [InlineData("BattlePass", true)]
    [InlineData("BattlePass", false, true)]
    [InlineData("Crates")]
    [InlineData("Crates", false, true)]
    [InlineData("Milestones", true)]
    public void The_door_counts_what_waits_and_when_the_event_has_ended_a_box_tells_what_came_of_it(
        string settings,
        bool inBattle = false,
        bool isClosed = false
    )
    {
        Arrive(settings, days: 7);
        Game.AddLazyEventTokens(200);
        // Gifts for days of absence are marked as received, so that they do not mix with what the
        // event's box pays.
        Player.isGet3DayOffReward = Player.isGet7DayOffReward = true;
        Game.SaveGameLocal(forceSave: true);
        Assert.NotEqual("", Find.Named("BtnBattlePass")!.Below("Count")!.Get<Label>()!.Text);
        string ended = Settings.currentEventCodeName;
        int cash = Game.gameMoney;
        double week = TimeSpan.FromDays(7).TotalSeconds;
        if (isClosed)
        {
            // Closed game: only the server's clock moves, and the end is found at the next start.
            Server.Clock.Advance(TimeSpan.FromDays(7));
            Start();
            GoToMap();
        }
        else if (inBattle)
        {
            // The week goes by in one long frame in the middle of a mission, so the end is told
            // after the return to the map.
            WinMission(() => Run.Current.Step((float)week));
        }
        else
        {
            GameWindow.WakeAfter(week);
        }

        Pass(6f);
        // The box must be open and the cash already higher, so the rewards are paid without a
        // click.
        Assert.True(Gui.Existing<BattlePassCollectAll>() is { IsOpen: true } && Game.gameMoney > cash);
        Assert.NotEqual(ended, Settings.currentEventCodeName);
        Assert.True(Find.Named("BtnBattlePass") is { ActiveInScene: true });
        Assert.Equal(0, Game.lazyEventTokens);
    }

    [Fact]
    public void Missions_won_in_a_row_are_counted_over_a_restart_until_one_is_lost()
    {
        // Arrive starts the game again in the second round. The count then reaches 2 only if the
        // first win was stored.
        for (int won = 1; won <= 2; won++)
        {
            Arrive();
            WinMission();
            Assert.Equal(won, InARow());
        }

        Game.CountLoss(MissionType.RegionMission);
        Assert.Equal(0, InARow());

        // The row of wins is read from the counter of the ConsWin quest in week 1.
        static int InARow() =>
            Game.BattlePassQuestManager.GetQuests(week: 1).Find(quest => quest.questType == QuestType.ConsWin)!.curCounter;
    }

    [Fact]
    public void The_event_and_its_notice_come_again_after_a_restart_in_place()
    {
        Server.AnnouncesEvents = true;
        Arrive();
        Until(() => EventButtonCtrl.state == EventButtonCtrl.EventState.Ready && Gui.Get<EventNotiPopup>().IsOpen);
        // The restart builds a new VSystem. Comparing with the old one tells when it has taken
        // over.
        VSystem before = Game;
        Server.Faults.Delay = TimeSpan.FromSeconds(15);
        Server.Faults.Set("BM.data", Fault.Delay, times: 1); // The player is faster than the list of bundles.
        Game.RestartGame();
        Until(() => Game != before && Game is { isGameLogoShowing: false });
        GoToMap();
        // Clicked while the list of bundles is still held back, so the door has to get ready later
        // without another click.
        EventButtonCtrl.OnClick();
        Until(() => EventButtonCtrl.state == EventButtonCtrl.EventState.Ready);
        Until(() => Gui.Get<DialogLoginReward>().IsOpen);
        // In spite of its name, this opens whatever event is on, here the battle pass.
        Gui.bigMap.OpenHalloweenEvent();
        Assert.True(Gui.battlePassEvent.IsOpen);
    }

    [Fact]
    public void A_kill_while_all_is_collected_neither_loses_nor_doubles_a_reward()
    {
        Arrive();
        EventGrant.BuyBattlePass(0);
        Game.AddLazyEventTokens(Live.GetForm4UpgradeTierPrice(1, 12));
        // Twelve tiers with a free and a paid reward each.
        Assert.Equal(24, Live.NumOfRewardAvailable());
        Game.SaveGameLocal();
        // Writes the state before the grant to disk, so that the copy below has a sound starting
        // point.
        Preferences.SaveNow();
        string disk = Path.Combine(Home, "..", Path.GetFileName(Home) + ".killed");
        Game.PaymoneyChangeInvi += () => Game.SaveGameLocal(); // The grant is under way, and something else saves.
        (int cash, int gold) = (Game.gameMoney, Game.payMoney);
        Live.CollectAll();
        Copy(Home, disk); // This is what a kill would leave.
        (cash, gold) = (Game.gameMoney - cash, Game.payMoney - gold);

        // From here on, cash and gold hold what collecting gave, no longer the balances. The store
        // is emptied first so that nothing written after the snapshot is left among the restored
        // files.
        DeleteLocalStore();
        Copy(disk, Home);
        Directory.Delete(disk, recursive: true);
        Start();
        GoToMap();
        Fetch();
        (int cashBefore, int goldBefore) = (Game.gameMoney, Game.payMoney);
        // The save in the middle of the grant must not have recorded a part of it: either nothing
        // is claimed on disk or everything is, and here it is nothing.
        Assert.Equal(24, Live.NumOfRewardAvailable());
        Live.CollectAll();
        Assert.Equal((cash, gold), (Game.gameMoney - cashBefore, Game.payMoney - goldBefore));
        Assert.Equal(0, Live.NumOfRewardAvailable());

        // Copies the whole tree of folders and overwrites what is there.
        static void Copy(string from, string to)
        {
            foreach (string file in Directory.EnumerateFiles(from, "*", SearchOption.AllDirectories))
            {
                string copy = Path.Combine(to, Path.GetRelativePath(from, file));
                Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
                File.Copy(file, copy, overwrite: true);
            }
        }
    }

    [Fact]
    public void A_board_with_unknown_rewards_and_free_tiers_goes_on()
    {
        // Tiers 1 and 2 cost 10 tokens each and pay ids that the game does not know. Tier 3 costs
        // nothing. The table has to be packed before Arrive fetches it.
        Pack(
            "gameConst_v2",
            "EventForm4_BoardV2.txt",
            "RandId\tItemRequired\tPassPrice\tRewardFreeId\tRewardFreeNum\tRewardPass1Id\tRewardPass1Num\tRewardPass2Id\tRewardPass2Num\n"
                + "1\t10\t0\t5555\t70\t999\t1\t-1\t0\n2\t10\t0\t14200\t1\t30999\t1\t-1\t0\n3\t0\t0\t1\t5\t1\t5\t-1\t0\n"
        );
        Arrive();
        EventGrant.BuyBattlePass(0);
        Game.AddLazyEventTokens(500);
        (int cash, int gold) = (Game.gameMoney, Game.payMoney);
        // Of 500 tokens two tiers take 10 each, which leaves 480. The tier without a price is not
        // entered, so 2 tiers with 2 rewards make 4.
        Assert.Equal((4, 2), (Live.NumOfRewardAvailable(), Player.battlePassTier));
        Live.CollectAll();

        // An id that says nothing pays its number in cash; a gun or glove that nobody knows pays nothing.
        Assert.Equal((cash + 70, gold, 480), (Game.gameMoney, Game.payMoney, Game.lazyEventTokens));
    }

    /// <summary>A new player's own pass comes before everybody's.</summary>
    private void ArriveInOwnPass()
    {
        // The first start creates the player whose mission is then set and saved. The second reads
        // it back, and on that launch the map gives him his own pass.
        PutOn("BattlePass", days: 28);
        Start();
        Game.regionManager.curRegion.storeData.curmainmisson = 7;
        Game.SaveGameLocal(forceSave: true);
        Start();
        GoToMap();
        Fetch();
    }
}
