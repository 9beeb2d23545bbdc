/*
 * Plays World Ops seasons through the game's own windows against a running server, from
 * registering an alias to the prize after the season. EnterRegion starts the game anew and walks
 * to the region, so it also serves as a restart; Join builds on it to equip a gun and register.
 * Battles are either fought by the autoplay through Fight or merely paid for and reported through
 * Score. Click presses a named button once a touch can reach it, so a window that covers it makes
 * the test fail. Failures come from the server's fault switches, and seasons end by moving its
 * clock.
 */
using SableFen.Engine;
using SableFen.Game.Arsenal;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Battle.Hud;
using SableFen.Game.Campaign.RegionScreen;
using SableFen.Game.Campaign.Result;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Net;
using SableFen.Game.Offers;
using SableFen.Game.PlayerData;
using SableFen.Game.Seasons;
using SableFen.Game.Settings;
using SableFen.Game.Tests.Net;
using SableFen.Game.Tests.Services;
using SableFen.Game.Tutorial;
using SableFen.Game.Ui;
using SableFen.Protocol;
using SableFen.Server;
using Xunit.Abstractions;

namespace SableFen.Game.Tests.Seasons;

/// <summary>World Ops by pointer, against the real server.</summary>
public sealed class WorldOpsTests(ITestOutputHelper output) : DownloadingGame
{
    private static GuiManager Gui => GuiManager.instance;

    private static WorldOpsManager Season => Game.worldOpsManager;

    private static WorldOpsServerController Client => Game.WorldOpsServer;

    /// <summary>What the last battle at the easiest difficulty is worth without mods.</summary>
    private static int CountedScore =>
        ControlResult.zombieKilled * 10 + ControlResult.headShots * 5 + ControlResult.comboKillBonus * 10;

    /// <summary>
    /// Rival's 9000 points stay above what Ann can win here, so she ends second. Tiers are claimed
    /// before the season ends, which leaves the rank prize as the one thing owed.
    /// </summary>
    [Fact]
    public void A_season_is_fought_ranked_and_paid_once()
    {
        Join("Rival");
        Score(9000);
        // Without its local store the game offers to register again, while Rival's account and
        // score stay on the server.
        DeleteLocalStore();
        Join("Ann_Lee");

        int score = Fight();
        Assert.InRange(score, 550, 650);
        Assert.Equal(CountedScore, score);
        Assert.Equal(4, Game.worldOpsAp!.curAP);
        // One battle reports its start and its end once, in this order.
        Assert.Equal(
            ["sf_enter_battle", "sf_end_battle"],
            Attributed.Events("sf_").Where(sent => sent.Contains("_type=WorldOps ")).Select(sent => sent.Split(' ')[0])
        );
        // The chest won goes into the second slot; the first holds one from the start.
        Assert.NotNull(Game.userData.LootBoxSlots[1]);

        int cash = Game.gameMoney;
        Game.AddPayMoney(1000); // Nobody is offered a chest that he cannot pay.
        Click("BtnClaimReward");
        Until(() => Gui.Get<RecommendGunPopup>().IsOpen);
        Gui.Get<RecommendGunPopup>().Close();
        // The first tier pays 400 cash and the position becomes 9. Zero stands for a ladder on
        // which nothing is claimed.
        Assert.Equal((cash + 400, 9), (Game.gameMoney, Game.userData.curTierRanking));
        Assert.Equal(
            [("Rival", 9000), ("Ann_Lee", score)],
            Client.Leaderboard.RankingData_Top.Select(row => (row.PlayerName, row.Point))
        );
        Assert.NotNull(BundleUtil.worldOpsAtlas);

        // The chest that this battle won holds a mod, which raises the next one's score.
        ConfigManager.instance.configGLootboxItemRate.records.RemoveAll(row => row.itemid != (int)ModType.MoreTotalDNA);
        Game.AddPayMoney(300);
        Click("Slot_1");
        Click("BtnOpenNow");
        WatchOpening();
        Click("BtnMods");
        Click("Mod0");
        Click("BtnEquip");
        Gui.modInventoryControl.Close();
        Season.missionCounter = 2; // Past the battles that an offer follows.
        // A season's score adds its battles up, so the difference is the second battle alone.
        // CountedScore is read after Fight has returned and so counts that same battle without the
        // mod; at least one point more proves that the mod worked.
        Assert.InRange(Fight() - score, CountedScore + 1, 2 * CountedScore);
        // A tier left unclaimed would be paid at the season's end as well and spoil the sum of
        // gold below.
        while (Season.tierRanking.CanClaim)
        {
            Click("BtnClaimReward");
        }

        // The season ends while the game is paused.
        string ended = Season.curEventCode;
        Game.userData.dailyQuestData.Clear(); // The new day would pay those that are done.
        int gold = Game.payMoney;
        // The clock moves while the game is paused, so the client learns of the end on coming
        // back.
        Game.OnApplicationPause(true);
        Server.Clock.Advance(TimeSpan.FromDays(7));
        Game.OnApplicationPause(false);
        Dismiss(10264);
        Click("BtnCollect");
        // The second place pays 35 gold, and the ladder starts again from 0.
        Assert.Equal((gold + 35, 0), (Game.payMoney, Game.userData.curTierRanking));
        Assert.NotEqual(ended, Game.userData.worldOpsEventCode);
        Click("BtnGoToWOps");
        Until(() => Gui.worldOps.IsOpen);
        Assert.Equal(0, Season.curWorldOpsScore);

        (Game.userData.isGet3DayOffReward, Game.userData.isGet7DayOffReward) = (true, true);
        // The two marks for days off keep those rewards out of the gold, and the save carries
        // everything over the restart that follows.
        Game.SaveGameLocal(forceSave: true);
        EnterRegion();
        Assert.False(Season.IsClaimDue);
        Assert.Equal(gold + 35, Game.payMoney);
    }

    [Fact]
    public void A_mod_from_a_chest_and_a_drone_fight_in_the_next_battle()
    {
        Join("Ann");
        // Leaves one kind of mod in the table, so the chest's content is known in advance.
        ConfigManager.instance.configGLootboxItemRate.records.RemoveAll(row => row.itemid != (int)ModType.MoreBullet);
        Click("Slot_0");
        WatchOpening();
        Click("BtnMods");
        Click("Mod0");
        Click("BtnEquip");
        // The second mod is handed over directly. With the first one equipped, Mod0 now stands for
        // this one.
        ModManager.Instance.ReceiveMod(11, 2);
        Click("Mod0");
        Click("BtnEquip");
        Gui.modInventoryControl.Close();
        Click("BtnPlay");
        Assert.True(
            Run.Current.StepUntil(
                () =>
                {
                    // The loading screen waits for a touch, so it is touched at every step until
                    // the battle runs.
                    LoadingManager.instance.OnTouchToPlay();
                    LoadingManager.instance.IsReadyPlay2();
                    return Game.gameCurState == GameState.GAME_STATE_ACTION_PHRASE && Game.isGameStarted;
                },
                200f
            )
        );

        var player = Game.player!;
        Assert.InRange(player.gun.clipSize - player.gun.gunConfig!.clipSize, 6, 20);
        // The drone does 24% of the gun's damage with the fraction cut off: 55 would give 13.
        Assert.Equal((int)(0.24f * player.gun.damage), player.drone!.damage);
        // Keeps the player alive through the waits below, which may take 90 seconds together.
        player.maxHP = player.curHP = 1_000_000;
        Assert.True(Run.Current.StepUntil(() => ControlResult.zombieKilled > 0, 60f));
        // The drone cools down after it has been at work, which shows that it took part.
        Assert.True(Run.Current.StepUntil(() => player.drone.IsCoolingDown, 30f));
    }

    [Fact]
    public void A_score_that_the_server_missed_arrives_after_the_next_login()
    {
        Join("Ann");
        Click("BtnPlay");
        // The energy is paid once the game is set to leave the map, and a score needs a battle
        // that was paid for.
        Until(() => Game.gameNextState != GameState.GAME_STATE_MAP);
        Server.Faults.Set(VKCmd.WO_CMD_PUSH_SCORE, Fault.ServerError);
        Client.WORequest_PushScore(120);
        // The message is queued for the region map, so its presence in the queue is enough here.
        Until(() => PopupController.Instance.HavePopup(DISPLAY_TYPE.REGIONMAP, POPUP_NAME.MESSAGEBOX));
        Server.Faults.Clear();

        for (int start = 0; start < 2; start++)
        {
            EnterRegion();
            Click("IconWorldOps");
            Pass(1f);
            // The first start delivers the score. Battles add up, so a second delivery on the next
            // start would show 240.
            Assert.Equal(120, Season.curWorldOpsScore);
        }
    }

    [Fact]
    public void A_season_that_ends_during_a_battle_is_announced_and_the_score_opens_the_next()
    {
        Join("Ann");
        // Cuts the time that the client believes is left, so that the season runs out under the
        // battle.
        Season.UpdateTime(15_000, Season.curEventCode);
        Click("BtnPlay");
        Until(() => Game.gameNextState != GameState.GAME_STATE_MAP);
        Server.Clock.Advance(TimeSpan.FromDays(7));
        FightToTheMap();
        Dismiss(10264);
        Click("BtnGoToWOps");
        Until(() => Gui.worldOps.IsOpen);
        // The whole battle counts for the new season, whose code is now the stored one, and
        // nothing of it for the old.
        Assert.Equal((CountedScore, Season.curEventCode), (Season.curWorldOpsScore, Game.userData.worldOpsEventCode));
    }

    [Fact]
    public void The_settings_rename_the_account_once_and_delete_it_from_the_board()
    {
        Join("Ann");
        Score(100);
        // The fault holds for one request, so the first renaming fails and the next can pass.
        Server.Faults.Set(VKCmd.WO_CMD_CREATE_ALIAS_NAME, Fault.ServerError, times: 1);
        Gui.Get<OptionController>().Open();
        Click("Tab1");
        Gui.Get<OptionController>().OnAliasSet("Bea");
        Click("BtnYes");
        Dismiss(5171);
        // The field has gone back to the name that the server still holds.
        Assert.Equal("Ann", Find.Named("Alias")!.Get<TextInput>()!.Text);
        Pass(SeasonClient.DELAY_TIME_BETWEEN_2_CMD);

        // Bea is accepted after a question. Cy gets a message with a single button, and the board
        // keeps Bea.
        foreach (string alias in (string[])["Bea", "Cy"])
        {
            Gui.Get<OptionController>().Open();
            Gui.Get<OptionController>().OnAliasSet(alias);
            Click(alias == "Bea" ? "BtnYes" : "BtnOK");
            Assert.Equal(["Bea"], Board());
        }

        Assert.Equal("Bea", Game.userData.aliasName);
        Game.userData.isLoginGoogle = false;
        Game.DeleteAccountClick();
        // Deleting asks twice, and both questions need a yes.
        Click("BtnYes");
        Click("BtnYes");
        Pass(1f);
        DeleteLocalStore();
        Join("Dot");
        // Ann's row is gone, and Dot has no score yet that could put her there.
        Assert.Empty(Board());

        IEnumerable<string> Board()
        {
            Pass(SeasonClient.DELAY_TIME_BETWEEN_2_CMD);
            // The request returns whether it was sent, so one that came too soon after another
            // fails here and not as an old board below.
            Assert.True(Client.Request_GetLeaderBoard());
            Pass(0.5f);
            return Client.Leaderboard.RankingData_Top.Select(row => row.PlayerName);
        }
    }

    [Fact]
    public void A_build_that_the_server_refuses_is_told_so()
    {
        Join("Ann");
        string rules = File.ReadAllText(Path.Combine(Server.ContentFolder!, "Server/seasons.json"));
        // The replacement needs this exact spelling and spacing in seasons.json. If it finds
        // nothing, the rules stay as they are and the wait below runs out.
        Server.Write(
            "Server/seasons.json",
            rules.Replace("\"oldestBuild\": 0", "\"oldestBuild\": 999999999", StringComparison.Ordinal)
        );
        EnterRegion();
        Click("IconWorldOps");
        Until(() => IsShown(10671));
        // The refusal blocks the client just as a ban does, and the mode's window stays shut.
        Assert.Equal((true, false), (Client.IsTempBlock, Gui.worldOps.IsOpen));
    }

    [Fact]
    public void A_prize_survives_a_failed_question_and_an_unranked_player_keeps_his_new_tiers()
    {
        Join("Ann");
        Score(100);
        Server.Clock.Advance(TimeSpan.FromDays(7));
        Server.Faults.Set(VKCmd.WO_CMD_GET_CUSTOM_EVENT_GLOBAL_RANK, Fault.ServerError);
        Start();
        GoToMap();
        // With the question about the rank unanswered the mode is shut, and the prize stays owed.
        Assert.Equal(SeasonStatus.Offline, Season.status);
        Server.Faults.Clear();
        Pass(SeasonClient.DELAY_TIME_BETWEEN_2_CMD);
        Client.WORequest_GetEventConfigs(); // As on coming from the start menu again.
        Until(() => Season.lastEventRank == 1);
        EnterRegion();
        List<object> places = [];
        Game.trackingManager.Service = new RecordedAnalytics(
            (name, details) => places.AddRange(name == "earn_virtual_currency" ? [details["place"]] : [])
        );
        Click("BtnCollect");
        // Whatever the prize pays is reported under this one place, spelled as the game sends it.
        Assert.Equal(["WorldOpt"], places.Select(place => $"{place}").Distinct());

        Server.Clock.Advance(TimeSpan.FromDays(7));
        // Ann did not fight in the season that has just ended, so nothing is owed for it and the
        // new one begins at once.
        EnterRegion();
        Game.userData.curTierRanking = 8;
        Game.SaveGameLocal(true);
        EnterRegion();
        // A restart within the same season must not take the missing rank for a reason to empty
        // the ladder again.
        Assert.Equal(8, Game.userData.curTierRanking);
    }

    [Fact]
    public void Energy_is_bought_for_gold_which_comes_back_when_the_server_fails()
    {
        Join("Ann");
        Game.AddPayMoney(100);
        Gui.worldOps.Hide();
        Client.Request_DecreaseAP(5);
        Pass(1f);
        Client.BeginBattle();
        Click("IconWorldOps");
        int gold = Game.payMoney;
        Server.Faults.Set(VKCmd.WO_CMD_INCREASE_AP, Fault.ServerError);
        // The first round runs into the fault and gets its gold back. The fault is cleared at the
        // end of it, so the second pays 50 gold for five points.
        foreach (var expected in new[] { (gold, 0), (gold - 50, 5) })
        {
            Click("BtnPlay");
            Click("BtnRefill");
            Pass(0.5f);
            Assert.Equal(expected, (Game.payMoney, Game.worldOpsAp!.curAP));
            Assert.Equal(expected == (gold, 0), VMessageBox.instance.IsOpen); // He reads that it came back.
            VMessageBox.instance.Hide();
            Server.Faults.Clear();
        }
    }

    [Fact]
    public void What_was_paid_for_is_there_when_the_game_ends_before_the_answer()
    {
        Join("Ann");
        Game.AddPayMoney(100);
        Gui.worldOps.Hide();
        Client.Request_DecreaseAP(1);
        Until(() => Game.worldOpsAp!.curAP == 4);
        int gold = Game.payMoney;
        // IncreaseAP is told what was paid and does not take it, so the gold is taken here first.
        Game.AddPayMoney(-10);
        Client.IncreaseAP(isFull: true, goldPaid: 10);
        // A single step lets the request go out, and the restart comes before its answer has been
        // handled.
        Run.Current.Step();
        EnterRegion();
        Click("IconWorldOps");
        Until(() => Game.worldOpsAp?.curAP == 5);
        // The energy arrived, and the 10 gold was neither given back nor taken again.
        Assert.Equal(gold - 10, Game.payMoney);
    }

    [Fact]
    public void Every_tier_is_offered_in_turn_and_the_last_is_paid_once()
    {
        Join("Ann");
        Pass(1f); // Until the leaderboard has answered.
        // Enough for all ten tiers. It is set on the client alone, so a later answer from the
        // server would overwrite it.
        Season.curWorldOpsScore = 60_000;
        Gui.worldOps.Show(WorldOpsUI.RankingType.Personal);
        TierRankingRewardPopup.CheckHaveNewTierReach(Season);
        // A round pays two tiers, one by the button and the next by leaving its window, so five
        // rounds go through all ten.
        for (int tier = 0; tier < 10; tier += 2)
        {
            Click("BtnClaimReward");
            Until(() => Gui.Get<TierRankingRewardPopup>().IsOpen);
            Pass(0.5f);
            ScriptedPointer.Take().Tap(Key.Escape); // Who leaves it is paid as well.
            Pass(0.5f);
        }

        int gold = Game.payMoney;
        // Calls the handler directly after the last tier: no window may come up and no gold may
        // move.
        Gui.worldOps.personlTierRanking.OnClaimClick();
        Pass(1f);
        Assert.Equal(
            (true, gold, null),
            (Game.userData.isFinishPersonalTierRanking, Game.payMoney, PopupController.Instance.CurPopup)
        );
    }

    /// <summary>Two tiers are reached, and the player has not claimed them.</summary>
    [Theory]
    [InlineData("on the map")]
    [InlineData("in a region")]
    [InlineData("in the lobby")]
    [InlineData("in a battle")]
    [InlineData("away")]
    public void What_a_season_owes_is_paid_once_wherever_its_end_finds_the_player(string place)
    {
        Join("Ann");
        // 1300 points reach two tiers, which stay unclaimed until the season is over.
        Score(1300);
        (int Cash, int Gold, int Grenades, int AidKits) due = (400 + 800 + 8000, 40, 2, 1); // Cash for all three, gold for the first place.
        (Game.userData.isGet3DayOffReward, Game.userData.isGet7DayOffReward) = (true, true);
        (int cash, int gold, int grenades, int aidKits) = (Game.gameMoney, Game.payMoney, Game.grenadesCount, Game.aidKitCount);
        // The case of the absent player starts again from the disk, so the marks and the tiers
        // have to be there.
        Game.SaveGameLocal(true);
        // The region's window is open after Join, so "in a region" and "away" need no step here.
        if (place == "on the map")
        {
            Gui.Get<RegionMap>().Hide();
        }
        else if (place == "in the lobby")
        {
            Gui.worldOps.Show(WorldOpsUI.RankingType.Total);
            Until(() => Gui.Get<TierRankingRewardPopup>().IsOpen);
        }
        else if (place == "in a battle")
        {
            Game.regionManager.StartMission(1, RegionMissionType.Main);
            Until(() => Game.gameCurState == GameState.GAME_STATE_ACTION_PHRASE);
        }

        Game.OnApplicationPause(true);
        Server.Clock.Advance(TimeSpan.FromDays(7));
        if (place == "away")
        {
            // For a player who was away the game is started anew instead of resumed.
            EnterRegion();
        }
        else
        {
            Game.OnApplicationPause(false);
        }

        if (place == "in a battle")
        {
            // The battle has to be left first, since the news and the prizes wait for the map.
            Game.AskToLeaveBattle(Gui.Get<OptionController>().Close);
            VMessageBox.instance.OnBtnYes();
            Until(() => Game.gameCurState == GameState.GAME_STATE_MAP);
        }
        else if (place == "on the map")
        {
            Gui.bigMap.EnterRegion();
        }

        // Counts the payments already collected. Three are due, two tiers and the rank prize.
        int paid = 0;
        if (place == "in the lobby")
        {
            Click("BtnClaimReward"); // It stood there when the season ended.
            paid++;
        }

        // After a fresh start no message about the end comes up, and the prizes are offered
        // straight away.
        if (place != "away")
        {
            Dismiss(10264);
        }

        for (; paid < 3; paid++)
        {
            Click("BtnCollect");
        }

        for (int start = 0; start < 2; start++)
        {
            // Compares the gains with the sums due, first right after collecting and then after a
            // restart, which must add nothing.
            Assert.Equal(
                due,
                (Game.gameMoney - cash, Game.payMoney - gold, Game.grenadesCount - grenades, Game.aidKitCount - aidKits)
            );
            Assert.Equal((false, 0), (Season.IsClaimDue, Game.userData.curTierRanking));
            EnterRegion();
        }
    }

    /// <summary>The clock was a week ahead for one run, in which the prize for the season before was paid.</summary>
    [Fact]
    public void Only_a_later_season_begins_a_new_ladder_and_owes_a_prize()
    {
        // The middle number rises from season to season while the last goes 1, 2, 1, so the last
        // says nothing about which is later.
        const string Now = "WO_105_1",
            Next = "WO_106_2",
            Last = "WO_107_1";
        Join("Ann");
        Season.GetInfoFromServer(Now, 900_000);
        Pass(1f);
        Game.userData.curTierRanking = 7;

        Season.GetInfoFromServer(Next, 900_000);
        // Hearing of the next season changes nothing yet: tiers and code stay with the old one
        // until it is closed.
        Assert.Equal((7, Now), (Game.userData.curTierRanking, Game.userData.worldOpsEventCode));
        (Season.lastEventRank, Season.lastTotalRank) = (3, 10);
        Season.CloseLastSeason();
        // Closing empties the ladder and takes over the new code in one go.
        Assert.Equal((0, Next), (Game.userData.curTierRanking, Game.userData.worldOpsEventCode));
        Game.userData.curTierRanking = 9;
        Pass(SeasonClient.DELAY_TIME_BETWEEN_2_CMD);

        foreach (string code in (string[])[Now, Next, Last])
        {
            Season.GetInfoFromServer(code, 900_000);
            // The older code and the current one leave everything alone. The later one makes a
            // claim due, but the position 9 and the stored code stay until it is paid.
            Assert.Equal(
                (9, Next, code == Last),
                (Game.userData.curTierRanking, Game.userData.worldOpsEventCode, Season.IsClaimDue)
            );
        }
    }

    [Fact]
    public void A_wrong_or_weak_gun_is_stopped_before_energy_is_spent()
    {
        Join("Ann");
        // The stored code is set to the same value that the client is told, so that no season
        // counts as ended.
        Season.GetInfoFromServer(Game.userData.worldOpsEventCode = "WO_0_2", 900_000);
        Game.InventoryUpdate(9, 0);
        Click("BtnLocker");
        Assert.True(Gui.controlShop.IsOpen);
        Gui.controlShop.HideShop();
        Pass(0.5f);
        // Two steps up reach a difficulty for which the equipped gun will not do.
        Click("BtnDiffNext");
        Click("BtnDiffNext");
        Click("BtnPlay");
        Click("BtnWeaponShop");
        Assert.True(Gui.controlShop.IsOpen);
        Gui.controlShop.Close();
        // Gun 9 is owned but not equipped, so the next window offers to equip it.
        Click("BtnPlay");
        Click("BtnEquipGun");
        Assert.Equal(9, Game.userData.equipedItems[0]);
        // Equipped now but still at its lowest level, it is sent to be upgraded, and the shop
        // opens at that very gun.
        Click("BtnPlay");
        Click("BtnUpgradeGun");
        Assert.Equal((true, 9), (Gui.controlShop.IsOpen, Gui.controlShop.ctrItmShopLastClick!.itemConfig.idItem));
        // Three refused starts have left all five points of energy.
        Assert.Equal((5, 0.95f), (Game.worldOpsAp!.curAP, Season.GetCurBiasHealth()));
    }

    [Fact]
    public void A_gun_whose_model_has_not_come_is_fetched_before_one_battle_is_paid_for()
    {
        const string Model = "GunAnimData_MP5";
        Define(Model, new { version = 1, templates = (string[])["Prefab/Guns/MP5"] });
        Join("Ann");
        // The model's file cannot be had, so the start is refused before energy is asked for.
        Server.Faults.Set(BundleUtil.FileOf(Model), Fault.Missing);
        Click("BtnPlay");
        Dismiss(5769);
        Assert.Equal(5, Game.worldOpsAp!.curAP);

        Server.Faults.Clear();
        Server.Faults.Set(BundleUtil.FileOf(Model), Fault.Delay);
        Click("BtnPlay");
        Pass(12f); // The sign that it waits has gone.
        Click("BtnPlay");
        Until(() => Game.gameNextState != GameState.GAME_STATE_MAP);
        Pass(1f);
        // Two clicks during the download lead to one payment and one battle.
        Assert.Equal((4, 1), (Game.worldOpsAp.curAP, Server.Faults.Requests(VKCmd.WO_CMD_DECREASE_AP)));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_lost_answer_shuts_the_mode_until_a_click_or_for_a_while(bool isClicked)
    {
        Join("Ann");
        Gui.worldOps.Hide();
        // Both questions that could open the mode are made to fail, so that coming back from a
        // pause shuts it.
        Server.Faults.Set(VKCmd.WO_CMD_UPDATE_CONFIG_AND_TIME, Fault.ServerError);
        Server.Faults.Set(VKCmd.WO_CMD_GET_CONFIGS, Fault.ServerError);
        Game.OnApplicationPause(true);
        Game.OnApplicationPause(false);
        Until(() => Season.status == SeasonStatus.Offline);
        // The mode stays shut for longer than the gap between two commands, although nothing has
        // been clicked.
        Pass(SeasonClient.DELAY_TIME_BETWEEN_2_CMD + 1f);
        Server.Faults.Clear();
        Assert.Equal(SeasonStatus.Offline, Season.status);
        if (isClicked)
        {
            Click("IconWorldOps");
        }

        // A click asks again at once; without one the client asks by itself within the next 11
        // seconds.
        Pass(isClicked ? 1f : 11f);
        Assert.Equal(SeasonStatus.Active, Season.status);
        Season.status = SeasonStatus.CheckingStatus; // The answer was a portal's page.
        // A check that is stuck without a usable answer is given up and repeated within 31
        // seconds.
        Pass(31f);
        Assert.Equal(SeasonStatus.Active, Season.status);
    }

    [Fact]
    public void The_drones_window_leads_there_as_soon_as_the_mode_is_open()
    {
        EnterRegion(mission: 5);
        Game.userData.curStepStories[(int)TutorialManager.STORIES.SPPECIAL_MISSION] = 101;
        Gui.bigMap.EnterRegion();
        Gui.Get<PopupEquipDrone>().Show();
        Click("BtnWorldOps");
        // At mission 5 the mode is still closed, so the button explains when it opens and logs
        // nobody in.
        Assert.Equal((false, Season.Opening), (Season.IsLogin, VMessageBox.instance.Object.Below("Caption")!.Get<Label>()!.Text));
        VMessageBox.instance.OnBtnOK();

        // The mission is read at the click, so the same window leads on without a restart.
        Game.regionManager.curRegion.storeData.curmainmisson = 11;
        Gui.Get<PopupEquipDrone>().Show();
        Click("BtnWorldOps");
        Until(() => Season.IsLogin);
    }

    [Fact]
    public void A_server_that_fails_a_video_or_a_click_is_not_passed_over_in_silence()
    {
        Join("Ann");
        Server.Faults.Set(VKCmd.WO_CMD_INCREASE_AP, Fault.ServerError);
        Server.Faults.Set(VKCmd.WO_CMD_LOGIN, Fault.ServerError);
        SableFen.Game.Services.AdsCallbacks.OnRewardedVideoAdsCompleted(SableFen.Game.Services.SEGMENT_ID.WOPS_AP);
        AssertTold("so the video could not pay");
        EnterRegion();
        Click("IconWorldOps");
        AssertTold("The server does not answer. Try again later.");

        void AssertTold(string text)
        {
            Pass(1f);
            Assert.True(VMessageBox.instance.IsOpen);
            // Looks for a part of the label, as the sentence may stand within a longer message.
            Assert.Contains(Find.All<Label>(), label => label.Object.ActiveInScene && label.Text.Contains(text));
            VMessageBox.instance.Hide();
            Pass(0.5f);
        }
    }

    [Fact]
    public void What_the_server_answers_late_opens_nothing_over_or_after_another_screen()
    {
        Join("Ann");
        EnterRegion();
        Server.Faults.Delay = TimeSpan.FromSeconds(12);
        Server.Faults.Set(VKCmd.WO_CMD_LOGIN, Fault.Delay);
        Click("IconWorldOps");
        // The answer takes 12 seconds and the other window opens after about 11.2, so the answer
        // finds the player elsewhere.
        GoElsewhere(Gui.Get<PopupEquipDrone>());
        // The login itself counts; it just may not bring up the mode's window any more.
        Assert.Equal((true, false), (Season.IsLogin, Gui.worldOps.IsOpen));

        Click("IconWorldOps");
        Server.Faults.Set(VKCmd.WO_CMD_DECREASE_AP, Fault.Delay);
        Click("BtnPlay");
        GoElsewhere(Gui.Get<PopupEquipDrone>());
        // The energy is paid, yet the battle does not start from under another window.
        Assert.Equal((4, GameState.GAME_STATE_MAP), (Game.worldOpsAp!.curAP, Game.gameNextState));

        Server.Faults.Set(VKCmd.WO_CMD_ASKING_CURRENT_AP, Fault.Delay);
        Client.Request_AskingCrtAP();
        GoElsewhere(Gui.controlShop);
        Assert.False(Gui.sellingAPBox.IsOpen);

        void GoElsewhere(GameScreen other)
        {
            Pass(11.2f); // The sign that it waits has gone.
            other.Open();
            Pass(0.1f);
            // A page is closed before the answer comes and any other window after it, which covers
            // both "after" and "over".
            if (other.Layer == ScreenLayer.Page)
            {
                other.Close();
            }

            Pass(2f);
            other.Close();
            Pass(0.5f);
        }
    }

    [Fact]
    public void A_refused_leaderboard_shows_what_is_known()
    {
        Join("Ann");
        Score(100);
        Server.Faults.Set(VKCmd.WO_CMD_GET_LEADERBOARD, Fault.ResultTwo);
        Pass(SeasonClient.DELAY_TIME_BETWEEN_2_CMD);
        Gui.worldOps.Show(WorldOpsUI.RankingType.Global);
        Pass(1f);
        // The sign that it connects may be hidden or missing altogether; the pattern accepts both.
        Assert.False(Find.Named("Connecting") is { ActiveInScene: true });
    }

    [Fact]
    public void No_chest_of_an_event_is_offered_without_one()
    {
        Join("Ann");
        foreach (GLootBox box in ConfigManager.instance.configGLootBox_Event.records)
        {
            // Sets the gold instead of adding to it, to one below a fifth of the price: for a
            // chest of 500 that is 99.
            Game.AddPayMoney(box.gold / 5 - 1 - Game.payMoney);
            // Some chest has to be offered, as reading Value would throw on null, but not the one
            // that belongs to an event.
            Assert.NotSame(box, WorldOpsOffers.ChooseChest()!.Value.Box);
        }
    }

    [Fact]
    public void A_gun_for_the_next_difficulty_is_offered_once_to_who_cannot_pay_yet()
    {
        Join("Ann");
        Season.missionCounter = 2;
        Game.userData.playBatleTime++; // The season was introduced before it.
        // Join left no gold, and it is in this state that the offer is made.
        Gui.worldOps.Refresh();
        RecommendGunInfo offer = Season.recommendGunWOInfo!;
        // Gives exactly the price, so that 0 remains after the purchase.
        Game.AddPayMoney(offer.offerPrice - Game.payMoney);
        Click("BtnBuyOffer");
        VMessageBox.instance.OnBtnYes();
        Click("BtnEquipOffer");
        // A second look at the window must not bring a new offer.
        Gui.worldOps.Refresh();
        Assert.Equal((offer.gunId, 0, null), (Game.userData.equipedItems[0], Game.payMoney, Season.recommendGunWOInfo));
    }

    [Theory]
    [InlineData(1, 1, 4)]
    [InlineData(1, 2, 10)]
    [InlineData(1, 3, 8)]
    [InlineData(1, 4, 14)]
    [InlineData(2, 2, 7)]
    [InlineData(2, 3, 11)]
    public void The_harder_difficulties_are_won_with_their_districts_gun(int season, int difficulty, int gun)
    {
        Join("Ann");
        // The stored code matches the one announced, so the district changes without an old season
        // to close.
        Season.GetInfoFromServer(Game.userData.worldOpsEventCode = $"WO_0_{season}", 900_000);
        Season.curDiffIndex = difficulty;
        Game.InventoryUpdate(gun, 0);
        Game.userData.guns[gun] = new InfoGun { gun_id = gun, part_levels = [3, 3, 3, 3, 3, 3] };
        Game.EquipedItems(0, gun);
        Game.AddGameMoney(500_000);
        // It is the first battle of this account, so the season's score is that battle's. It has
        // to reach the difficulty's maximum and may not exceed twice that.
        Assert.InRange(Fight(), Season.GetCurMaxScore(), 2 * Season.GetCurMaxScore());
    }

    /// <summary>
    /// Starts from the saved game and sets the progress between Start and GoToMap, so that the map
    /// is built with it. Mission 11 has the mode open, mission 5 does not.
    /// </summary>
    private void EnterRegion(int mission = 11)
    {
        Server.IntroducesSeasons = true;
        Start();
        Game.regionManager.curRegion.storeData.curmainmisson = Game.userData.playBatleTime = mission;
        GoToMap();
        Gui.bigMap.EnterRegion();
        Pass(1f);
    }

    /// <summary>
    /// Needs a store without an account, or the register button does not come up. A second player
    /// therefore takes DeleteLocalStore first. It leaves gun 1 at level 2 equipped, with no gold.
    /// </summary>
    private void Join(string alias)
    {
        EnterRegion();
        Game.InventoryUpdate(1, 0);
        Game.userData.guns[1] = new InfoGun { gun_id = 1, part_levels = [2, 2, 2, 2, 2, 2] };
        Game.EquipedItems(0, 1);
        Game.AddGameMoney(5000);
        Game.AddPayMoney(-Game.payMoney);
        Game.userData.woid = ""; // As without the games service, which lends its id and name.
        Click("BtnGoToWOps");
        // Registering without a name is tried first and must not create an account.
        Click("BtnRegister");
        Assert.True(Game.userData.IsWOIDNull());
        Find.Named("InputAlias")!.Get<TextInput>()!.Text = alias;
        Click("BtnRegister");
        Until(() => Gui.worldOps.IsOpen);
    }

    /// <summary>Pays for a battle and reports it without fighting.</summary>
    private void Score(int points)
    {
        Gui.worldOps.Hide();
        Client.Request_DecreaseAP(1);
        Pass(0.5f);
        Client.WORequest_PushScore(points);
        // Waits for the season's total, so it suits an account that has no points yet.
        Until(() => Season.curWorldOpsScore == points);
    }

    /// <summary>
    /// Needs the mode's window open and returns the season's total, not the battle's points. A
    /// battle worth nothing would never end the last wait.
    /// </summary>
    private int Fight()
    {
        int before = Season.curWorldOpsScore;
        Click("BtnPlay");
        Until(() => Game.gameCurState == GameState.GAME_STATE_LOADING_SENCE);
        FightToTheMap();
        Until(() => Gui.worldOps.IsOpen);
        Until(() => Season.curWorldOpsScore != before); // It is sent once the battle is on disk.
        return Season.curWorldOpsScore;
    }

    private void FightToTheMap()
    {
        Game.autoPlay.isAutoPlayBattle = Game.autoPlay.isAutoProcessMission = true;
        Assert.True(Run.Current.StepUntil(() => Game.gameCurState == GameState.GAME_STATE_ACTION_PHRASE, 200f));
        Assert.True(Run.Current.StepUntil(() => Gameplay.IsInstanceValid() && Gameplay.instance.IsDecided, 400f));
        output.WriteLine(
            $"{MainUIEvent.Instance!.worldOpsScore} points with {MainUIEvent.Instance.worldOpsTimeRemaining} s left"
        );
        // Holds the result screen, which would otherwise be passed before its labels could be
        // read.
        Game.autoPlay.isAutoProcessMission = false;
        // The label shows the kills at the difficulty's rate plus what mods added: 50 kills at 10
        // with a bonus of 30 read 530.
        string kills = VUtil.GetStringFormatNum(
            ControlResult.zombieKilled * Season.GetCurKillZombieScore() + ControlResult.bonusZombieKilledByMod
        );
        // With no kills the comparison of the label would prove little.
        Assert.NotEqual(0, ControlResult.zombieKilled);
        Until(() => Find.All<Label>().Exists(label => label.Object.Name == "lbWO_Kill" && label.Text == kills));
        Game.autoPlay.isAutoProcessMission = true;
        Assert.True(Run.Current.StepUntil(() => Game.gameCurState == GameState.GAME_STATE_LOADING_MAP, 60f));
        // Both switches go off again, so later steps are left to the test's own clicks.
        Game.autoPlay.isAutoPlayBattle = Game.autoPlay.isAutoProcessMission = false;
        Until(() => Game.gameCurState == GameState.GAME_STATE_MAP);
    }

    private void WatchOpening()
    {
        Pass(2.5f);
        // Touches go on until the window closes, and 40 of them bound the loop if it does not.
        for (int touch = 0; touch < 40 && Gui.lootBoxOpeningUI.IsOpen; touch++)
        {
            Gui.lootBoxOpeningUI.Screen_OnClick();
            Pass(1.1f);
        }
    }

    private static bool IsShown(int text) =>
        Find.All<Label>().Any(label => label.Object.ActiveInScene && label.Text == VUtil.GetString(text));

    /// <summary>
    /// Waits for the message before pressing OK, which would otherwise go to a box that is not open
    /// yet.
    /// </summary>
    private void Dismiss(int text)
    {
        Until(() => IsShown(text));
        VMessageBox.instance.OnBtnOK();
    }

    /// <summary>
    /// The button is looked up afresh at every step, because windows may still be opening or
    /// sliding. It has to be active and reachable by a touch; after 20 seconds the failure names
    /// the open screens, which tells what was in the way.
    /// </summary>
    private void Click(string name)
    {
        SceneObject? button = null;
        Pass(0.5f);
        Assert.True(
            Run.Current.StepUntil(() => (button = Find.Named(name)) is { ActiveInScene: true } && Touches.CanReach(button), 20f),
            $"{name} cannot be reached; open: {string.Join(", ", Gui.Screens.Open.Select(screen => screen.GetType().Name))}"
        );
        Pass(0.3f);
        ScriptedPointer.Take().Click(button!);
        ScriptedPointer.Take().Finish();
    }
}
