/*
 * Plays whole matches by pointer against a running server, with the faults, restarts and lost
 * connections that can fall between paying for a match and booking its score. Join registers a
 * player and ends in the lobby, Play leads from there into the running battle, and Click waits
 * until a button can be reached. EnterLobby starts the game again, so a test that calls it a
 * second time also checks what survived closing the game. A match costs one point of energy, and
 * its result brings medals at once and a score that the server must take.
 */
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Battle.Pvp;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.PlayerData;
using SableFen.Game.Seasons;
using SableFen.Game.Seasons.Pvp;
using SableFen.Game.Services;
using SableFen.Game.Settings;
using SableFen.Game.Tests.Net;
using SableFen.Game.Tests.Services;
using SableFen.Game.Ui;
using SableFen.Protocol;
using SableFen.Server;
using Xunit.Abstractions;

namespace SableFen.Game.Tests.Seasons;

/// <summary>Matches between players by pointer, against the real server: from the region screen to the lobby and back.</summary>
public sealed class PvpMatchTests(ITestOutputHelper output) : DownloadingGame
{
    private static GuiManager Gui => GuiManager.instance;

    private static PvPManager Season => Game.pvpManager;

    private static PvPServerController Client => Game.PvpServer;

    /// <summary>
    /// The medals are paid by the result, the score reaches the season and one of five energy
    /// points is gone. The same rank, score and reward must appear in the tracking data.
    /// </summary>
    [Fact]
    public void A_match_leads_from_the_lobby_to_the_result_and_back_and_is_booked_once()
    {
        Join("Ann");
        Assert.Equal(5, Game.pvpAp!.curAP);
        int medals = Game.pvpMedal;
        Play();
        // The match that was paid for in the lobby is used up by the time the battle runs.
        Assert.False(Client.HasPaidBattle);
        List<BattlePlayer> fighters = Gameplay.instance.playersInPvp;
        Assert.Equal(11, fighters.Count);

        BattlePlayer own = fighters.Single(one => one.IsYou);
        var hand = new AverageHand();
        // The hand decides after each tenth of a second until the match is decided, so the result
        // rests on real fighting and not on set scores.
        while (!Gameplay.instance.IsDecided)
        {
            Run.Current.StepFor(0.1f);
            hand.Play();
        }

        Assert.True(Gui.pvpResultUI.IsOpen);
        output.WriteLine(
            string.Join('\n', fighters.Select(one => $"{one.aliasName}: {one.killCount}/{one.DeadCount}, {one.Score} points"))
        );
        // Each death must be credited to some fighter, so both sums agree.
        Assert.Equal(fighters.Sum(one => one.DeadCount), fighters.Sum(one => one.killCount));
        Assert.True(fighters.Sum(one => one.killCount) > 5);
        Assert.InRange(own.killCount, 2, 20); // An average hand is neither prey nor alone.
        Click("BtnNext");
        Until(() => Gui.pvpUI.IsOpen);

        // Own score, prize for the place and prize for the level are added up here from the tables
        // and compared with what the game paid.
        int reward =
            own.Score
            + ConfigManager.instance.configPvPRankReward.GetConfigByRank(own.rank)!.reward
            + ConfigManager.instance.configLevelPvP.GetConfigByLevel(Game.level_pvp)!.levelReward;
        Assert.Equal((medals + reward, own.Score, 4), (Game.pvpMedal, Season.curPvPScore, Game.pvpAp.curAP));
        MissionContext reported = TrackingManager.Mission;
        Assert.Equal(
            (own.rank, own.Score, reward),
            (reported.pvpBattleRank, reported.pvpBattleScoreRank, reported.pvpTotalMedals)
        );
        Assert.Contains(
            "_type=PvP af_mission_id=2002",
            Assert.Single(Attributed.Events("sf_end_battle")),
            StringComparison.Ordinal
        );
    }

    /// <summary>
    /// Walks from the gun list to the upgrade page and the shop, then reads the damage on the
    /// shotgun's card twice: first with modest gear, then with gear that lifts the minimum above
    /// the gun's own value.
    /// </summary>
    [Fact]
    public void Guns_for_matches_are_chosen_in_the_lobby_which_leads_to_their_upgrades_and_the_shop()
    {
        const int P90 = 4,
            M3S90 = 9;
        Join("Ann");
        Game.InventoryUpdate(P90, 0);
        Click("GunRifle");
        PVPGunItem card = Gui.Get<PVPGunList>().Object.GetAllBelow<PVPGunItem>().Single(one => one.gunID == P90);
        Click(card.Object.Name);
        Assert.Equal(
            (P90, false),
            (Game.userData.equipedPVPItems[DataPlayerDefault.Default_SlotEqui2], Gui.Get<PVPGunList>().IsOpen)
        );
        // Click searches by name alone, and BtnUpgrade is looked up here below the rifle's card; a
        // name of its own makes sure that the rifle's button is pressed.
        Find.Named("GunRifle")!.Below("BtnUpgrade")!.Name = "UpgradeRifle";
        Click("UpgradeRifle");
        Assert.Equal((true, P90), (Gui.controlShop.IsOpen, Gui.controlShop.ctrItmShopLastClick!.itemConfig.idItem));
        Gui.controlShop.Close();
        Click("GunShotGun");
        Click("BtnWeaponShop");
        Assert.Equal((true, (int)NewGunType.ShotGun), (Gui.controlShop.IsOpen, Gui.controlShop.curTabIndex));
        // Join has given this gun, so it must go before it can be bought.
        Game.userData.inventory.Remove(M3S90);
        Game.AddGameMoney(10_000, TradeFeature.Store);
        Gui.controlShop.ShowShop(M3S90);
        Click("A_ButtonBuyWithCash");
        Until(() => VMessageBox.instance.isMessageBoxShowing);
        Assert.DoesNotContain("one gun at a time", Texts(VMessageBox.instance.Object), StringComparison.Ordinal);
        Click("BtnYes");
        Until(() => Game.CheckHaveGun(M3S90));
        Gui.controlShop.Close();
        Assert.Matches("(?s)Pellet damage.* × 8", Texts(Find.Named("GunShotGun")!));

        // What a hit takes in a match, where gear sets the least.
        UpgradeWeaponRecord sold = ConfigManager.instance.configUpgradeItem.GetConfigByIdLevel(M3S90, 1)!;
        Assert.Contains($"\n{sold.damage_PvP}/", Texts(Find.Named("GunShotGun")!), StringComparison.Ordinal);
        // At level 20 the gear allows the limits of 900 points, whose minimum exceeds damage_PvP,
        // so after the refresh the card must show that minimum instead.
        foreach (int gear in Game.userData.gearInventory.Keys.ToArray())
        {
            Game.userData.gearInventory[gear] = 20;
        }

        Gui.pvpUI.Refresh();
        DamageLimitByGearRecord limits = ConfigManager.instance.configDamageLimitByGear.GetConfigByGearPoint(900)!;
        Assert.True(limits.MinDamage > sold.damage_PvP);
        Assert.Contains($"\n{limits.MinDamage}/", Texts(Find.Named("GunShotGun")!), StringComparison.Ordinal);

        static string Texts(SceneObject thing) => string.Join('\n', thing.GetAllBelow<Label>().Select(label => label.Text));
    }

    /// <summary>
    /// With no scores to show, the board must still have one row for each prize record of the
    /// season.
    /// </summary>
    [Fact]
    public void The_board_lists_all_prizes_while_nobody_has_played()
    {
        Join("Ann");
        int prizes = Season.PrizesOf(Season.CurId)!.records.Count;
        Until(() => Find.Named("RankingItemList") is { } list && list.GetAllBelow<GRankingItemUI>().Count == prizes);
    }

    /// <summary>It was the last point of energy.</summary>
    [Theory]
    [InlineData(false, false)]
    [InlineData(false, true)]
    [InlineData(true, false)]
    public void A_search_that_is_cut_short_keeps_the_match_that_was_paid(bool isGameClosed, bool isServerOlder)
    {
        // Spends four of the five points, so that the search below has to pay with the last. Play
        // at the end can succeed only if the payment outlives the broken search, because no energy
        // is left for a second one.
        Join("Ann");
        Gui.pvpUI.Hide();
        Client.Request_DecreaseAP(4);
        Until(() => Game.pvpAp!.curAP == 1);
        // Begins the match that the request above has paid for, so that it cannot serve the search
        // below.
        Client.BeginBattle();
        Pass(SeasonClient.DELAY_TIME_BETWEEN_2_CMD);
        Click("IconPvP");
        if (isServerOlder)
        {
            Preferences.SetText("askedBattlePVP", "unread"); // It draws the code itself.
        }

        Click("BtnPlay");
        Until(() => Gui.pvpUI.isMatchingPvP);
        Gui.pvpUI.Hide();
        // While opponents are sought, Hide must not close the lobby.
        Assert.True(Gui.pvpUI.IsOpen);
        // The search ends in one of two ways: the game is started again, or the network goes away
        // and a message closes the lobby.
        if (isGameClosed)
        {
            EnterLobby();
        }
        else
        {
            Game.isNetworkAvailable = false;
            Until(() => VMessageBox.instance.isMessageBoxShowing);
            VMessageBox.instance.OnBtnOK();
            Assert.False(Gui.pvpUI.IsOpen);
            Game.isNetworkAvailable = true;
            Click("IconPvP");
            // Another request for energy would now fail, which shows that the next match starts
            // from the earlier payment.
            Server.Faults.Set(VKCmd.PVP_CMD_DECREASE_AP, Fault.ServerError);
        }

        Play();
        Assert.Equal((false, 0), (Client.CanPayBattle, Game.pvpAp!.curAP));
    }

    /// <summary>
    /// The search must end with a message and a closed lobby and not hang, while the payment stays
    /// for a later match.
    /// </summary>
    [Fact]
    public void Faulty_rules_of_the_opponents_end_the_search()
    {
        // Packed before Join, since Join starts the game that loads it. Zero opponents lead to the
        // error announced below.
        Pack("FirstBundle", "pvpbots.json", """{ "num_bot_per_battle": 0, "bot_stronger": {}, "bot_weaker": {} }""");
        Join("Ann");
        TestLog.ExpectError("Sequence contains no elements");
        Click("BtnPlay");
        Until(() => VMessageBox.instance.isMessageBoxShowing);
        VMessageBox.instance.OnBtnOK();
        Assert.Equal((true, false), (Client.HasPaidBattle, Gui.pvpUI.IsOpen));
    }

    /// <summary>
    /// Covers the respawn overlay in three situations: under the menu, on a paid return, and when
    /// the match ends while the player is being asked whether to leave.
    /// </summary>
    [Fact]
    public void The_menu_covers_the_respawn_overlay_and_gold_ends_it()
    {
        Join("Ann");
        Play();
        BattlePlayer own = Game.player!.battlePlayer!;
        Assert.True(Run.Current.StepUntil(() => own.sm.IsCurrentState(BattlePlayer.STATE_HIDE), 5f));
        // Ends the protection after appearing, so that a hit of full health kills.
        own.timeEndProtected = 0f;
        own.TakeDamage(Gameplay.instance.playersInPvp.Find(one => one != own)!, own.MaxHP);
        Assert.True(Run.Current.StepUntil(() => PVPRespawnUI.isShow, 3f));
        // Exactly the price of coming back, so a balance of 0 afterwards proves one payment.
        Game.AddPayMoney(10 - Game.payMoney);
        Click("BtnMenu");
        Until(() => Game.gameCurState == GameState.GAME_STATE_IGM);
        Pass(1f);
        // An active respawn button would still take presses through the menu.
        Assert.False(Find.Named("BtnRespawn") is { ActiveInScene: true });
        Assert.DoesNotContain(Gui.Get<OptionController>().Object.GetAllBelow<Label>(), label =>
            label.Text.StartsWith("Pause", StringComparison.Ordinal)
        );
        Gui.Get<OptionController>().OnResumeClick();
        Click("BtnRespawn");
        // He must be back behind cover with full health, not merely rid of the overlay.
        Assert.True(Run.Current.StepUntil(() => own.sm.IsCurrentState(BattlePlayer.STATE_HIDE) && own.Hp == own.MaxHP, 2f));
        Assert.Equal((0, false), (Game.payMoney, PVPRespawnUI.isShow));

        // The match goes on behind the menu, and its end takes away the question whether to leave it.
        Game.ShowBattleMenu();
        Game.AskToLeaveBattle(Gui.Get<OptionController>().Close);
        // A count of zero ends the match at once. The result must then open by itself and close
        // both the question and the menu.
        Gameplay.instance.challengeChecker!._challenge!.count = 0;
        Until(() => Gui.pvpResultUI.IsOpen);
        Assert.Equal((false, false), (VMessageBox.instance.isMessageBoxShowing, Gui.optionControllerController.isShowing));
        Click("BtnNext");
        Until(() => Gui.pvpUI.IsOpen);
    }

    /// <summary>
    /// Medals do not wait for the server, but the score does: it fails, the player is told, and
    /// after the next start it is sent again.
    /// </summary>
    [Fact]
    public void A_score_that_the_server_does_not_take_is_told_and_arrives_later()
    {
        Join("Ann");
        Play();
        // A number that is easy to recognise when it reaches the season at the end.
        Game.player!.battlePlayer!.Score = 77;
        Server.Faults.Set(VKCmd.PVP_CMD_PUSH_SCORE, Fault.ServerError);
        Gameplay.instance.challengeChecker!._challenge!.count = 0;
        Click("BtnNext");
        Until(() => Gui.pvpUI.IsOpen);
        Gui.pvpUI.Hide();
        string notSent = VUtil.GetString(10268);
        Until(() => Find.All<Label>().Any(label => label.Object.ActiveInScene && label.Text == notSent));
        VMessageBox.instance.OnBtnOK();
        // The reward includes the 77 and the prizes, so the medals exceed it although the server
        // has taken nothing yet.
        Assert.True(Game.pvpMedal > 77);

        // The fault has to go before the restart, or the score kept from the match would be
        // refused again.
        Server.Faults.Clear();
        EnterLobby();
        Until(() => Season.curPvPScore == 77);
    }

    /// <summary>
    /// Leaving books no score and gives no energy back: 5 becomes 4, and the next match makes it 3.
    /// </summary>
    [Fact]
    public void Who_leaves_a_match_comes_back_to_the_lobby_and_can_play_the_next()
    {
        Join("Ann");
        Play();
        ObjectPool signs = ObjectPool.Named("RunSpritePool");
        // Waits until a sign is in use, for otherwise the empty pool after leaving would prove
        // nothing.
        Until(() => signs.Busy.Count > 0);
        Game.ShowBattleMenu();
        Game.AskToLeaveBattle(Gui.Get<OptionController>().Close);
        VMessageBox.instance.OnBtnYes();
        Until(() => Gui.pvpUI.IsOpen);
        Assert.Empty(signs.Busy);
        Assert.Equal((0, 4), (Season.curPvPScore, Game.pvpAp!.curAP));
        Play();
        Assert.Equal(3, Game.pvpAp!.curAP);
    }

    /// <summary>
    /// Starts the game anew and presses the PvP button on the region screen. Campaign progress is
    /// written by hand between Start and GoToMap, so that no test has to play the missions first.
    /// It does not wait for the lobby to open, because a new player is asked for a name there.
    /// </summary>
    private void EnterLobby()
    {
        Start();
        Game.regionManager.curRegion.storeData.curmainmisson = Game.userData.playBatleTime = 11;
        Game.regionManager.curRegion.storeData.curspecialmission = 2;
        GoToMap();
        Gui.bigMap.EnterRegion();
        Pass(1f);
        Click("IconPvP");
    }

    /// <summary>
    /// Registers a new player and returns with the lobby open. The id is emptied before the wait,
    /// because the name field is expected only without one. Guns 1 and 9 are given and saved first,
    /// so a later restart finds them too.
    /// </summary>
    private void Join(string alias)
    {
        EnterLobby();
        Game.InventoryUpdate(1, 0);
        Game.InventoryUpdate(9, 0);
        Game.SaveGameLocal(true);
        Game.userData.woid = ""; // As without the games service, which lends its id and name.
        Until(() => Find.Named("InputAlias") is { ActiveInScene: true });
        Find.Named("InputAlias")!.Get<TextInput>()!.Text = alias;
        Click("BtnRegister");
        Until(() => Gui.pvpUI.IsOpen);
    }

    /// <summary>
    /// Needs the open lobby and returns once the battle accepts actions.
    /// </summary>
    private void Play()
    {
        Click("BtnPlay");
        // The condition also acts: on each check it touches the loading screen and reports ready,
        // since loading would otherwise wait for a person. It gives up after 200 seconds.
        Assert.True(
            Run.Current.StepUntil(
                () =>
                {
                    LoadingManager.instance.OnTouchToPlay();
                    LoadingManager.instance.IsReadyPlay2();
                    return Game.gameCurState == GameState.GAME_STATE_ACTION_PHRASE && Game.isGameStarted;
                },
                200f
            )
        );
    }

    /// <summary>
    /// Presses a button as a pointer would, so one that is hidden or covered counts as missing.
    /// After 20 seconds the test fails and names the screens then open. The condition looks the
    /// button up again on each check, so the object pressed is the last one found.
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
