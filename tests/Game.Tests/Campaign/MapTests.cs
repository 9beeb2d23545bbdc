/*
 * Drives the campaign map of a running game and checks what the player sees there and may start:
 * missions, locked modes, gun trials, badges, zoom and the warnings before a launch. Tests write
 * straight into the user data, region data or config tables, then act through the map's methods or
 * click objects found by name. Much of the map follows only after a refresh or a step of game
 * time, so the refreshes, StepFor and Until calls between a write and its check belong to the
 * test. Tests that go on into a fight use EnterBattle, which takes over once a launch is under
 * way.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Battle.Player;
using SableFen.Game.Campaign;
using SableFen.Game.Campaign.Briefing;
using SableFen.Game.Campaign.Regions;
using SableFen.Game.Campaign.RegionScreen;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Net;
using SableFen.Game.PlayerData;
using SableFen.Game.Progression;
using SableFen.Game.Seasons.Pvp;
using SableFen.Game.Tests.Ui;
using SableFen.Game.Tutorial;
using SableFen.Game.Ui;
using static SableFen.Screens.Moments;

namespace SableFen.Game.Tests.Campaign;

/// <summary>The world map: its missions, doors, badges and levels.</summary>
public sealed class MapTests : MapFixture
{
    /// <summary>
    /// Looked up at each use, like Map below, so no test holds on to an object that the game has
    /// since replaced.
    /// </summary>
    private static UserData Player => Game.userData;

    private static ControlMap2D Map => Gui.bigMap;

    /// <summary>
    /// A snapshot built at each read. The keys of dicMission are map positions, and this gives the
    /// battle numbers that stand on them.
    /// </summary>
    private static int[] Battles => [.. Player.dicMission.Values.Select(mission => mission.battleInfoID)];

    [Fact]
    public void Missions_are_topped_up_one_an_area_and_those_that_waited_come_first()
    {
        // The game begins with battle 1 alone on the map, which leaves the other areas free for
        // the refresh below.
        Assert.Equal([1], Battles);
        Player.countBattleInit = 50; // More than there are areas.
        Map.Refresh();
        (int drawn, int waiting, int next) = (
            Player.curIndexMission,
            Player.listBattleWaitInit.Count,
            Player.listBattleWaitInit[0]
        );
        // The tens of a position are its area: 11, 21 and 31 give 1, 2 and 3. Distinct results
        // mean that no area holds two missions, although 50 were asked for.
        Assert.Distinct(Player.dicMission.Keys.Select(position => position / 10));
        // With no area freed in between, a second refresh must neither draw further missions nor
        // touch the waiting list.
        Map.Refresh();
        Assert.Equal((drawn, waiting), (Player.curIndexMission, Player.listBattleWaitInit.Count));

        // This frees one area. The mission that fills it must be the head of the waiting list,
        // noted above, and must leave that list as it goes onto the map.
        Game.RemoveMission(Player.dicMission.Keys.First());
        Map.Refresh();
        Assert.Contains(next, Battles);
        Assert.DoesNotContain(next, Player.listBattleWaitInit);
    }

    /// <summary>
    /// Both rows select the position of battle 1 and give a bonus to battle 1 and to the trial.
    /// Only the launched type differs, so the result shows that the type decides what is used up,
    /// and not the selected position.
    /// </summary>
    [Theory]
    [InlineData(MissionType.Normal, false)]
    [InlineData(MissionType.Trial, true)]
    public void A_bonus_mission_is_used_up_by_its_own_launch_only(MissionType launched, bool stays)
    {
        Game.GetMainMissionBattleConfigById(1)!.biasReward = 2;
        Player.MissionTrialId = 7;
        Game.GetConfigByID(0, MissionType.Trial)!.biasReward = 2;
        (Game.missiontype, Game.curMissionSelect) = (launched, Player.dicMission.Keys.Single());
        // The first call launches and the second is refused, since a launch is already under way.
        Assert.True(Map.startBattleNotification.ShowMe());
        Assert.False(Map.startBattleNotification.ShowMe());
        EnterBattle();
        Map.Refresh();
        // After a normal launch battle 1 is gone from the map. After a trial it still stands
        // there, although curMissionSelect named its position.
        Assert.Equal(stays, Battles.Contains(1));
    }

    /// <summary>
    /// The ids 7, 3 and 22 all differ, so a type that read another type's field would find the
    /// wrong row or none.
    /// </summary>
    [Fact]
    public void Each_mission_type_finds_its_own_battle()
    {
        ConfigManager tables = ConfigManager.instance;
        (Player.MissionTrialId, Player.CurMissionSniper, Game.curChallengeSelect) = (7, 3, 22);
        foreach (
            (MissionType type, BattleConfig? row) in ((MissionType, BattleConfig?)[])
                [
                    (MissionType.Trial, tables.configGunTrainBattle.GetConfigByID(7)),
                    (MissionType.Sniper, tables.configBattleSniper.GetConfigByID(3)),
                    (MissionType.Challenge, tables.configBattleChallengeMode.GetConfigByID(22)),
                    (MissionType.Endless, tables.configBattle.GetConfigByID(1)),
                    (MissionType.Frankenstein, null), // No such event runs.
                ]
        )
        {
            Game.missiontype = type;
            // Same asks for the very row object of the table, so an equal copy would fail here.
            Assert.Same(row, Game.GetCurBattle());
            // Without a battle the expected position is 0, and GetCurMissionSelect must still
            // return an object to read it from.
            Assert.Equal(row?.idPosition ?? 0, Game.GetCurMissionSelect().idPosition);
        }
    }

    [Fact]
    public void A_trial_is_launched_once_lends_its_gun_and_ends_in_its_sale()
    {
        const int Gun = 7; // The P90's trial ends in the starter pack.
        (Player.playBatleTime, Player.level) = (10, 10); // Beginners, and players who cannot pay, get no offers.
        Assert.False(Find.Named("PointTrial") is { ActiveInScene: true });
        Game.guntrainManager.CreateRegionDailyMission(Gun);
        // The new trial gets its point on the map as time passes, so the click has to wait a
        // little over a second.
        Run.StepFor(1.1f);
        Click("PointTrial");
        Gui.controlMission.OnStartClick();
        // The second start, the close and the jump to the endless mission all come during the
        // launch. None of them may change the mission type or stop the trial.
        Gui.controlMission.OnStartClick();
        Gui.controlMission.OnCloseClick();
        Map.GotoEndlessMission();
        Assert.Equal(MissionType.Trial, Game.missiontype);
        EnterBattle();
        Assert.Equal(Gun, Game.player!.gun.gunID);
        // The battle plays itself for at most 300 seconds of game time. Autoplay is switched off
        // again before the result screen is handled.
        Game.autoPlay.isAutoPlayBattle = true;
        Assert.True(Run.StepUntil(() => Game.isGameEnded, 300f));
        Assert.True(Game.isWin);
        Game.autoPlay.isAutoPlayBattle = false;
        Gui.uiResultControl.GetControlResult()!.Close();
        Until(() => Find.Named("BtnBuyOffer") is { ActiveInScene: true });
        // The gun was only lent: the battle was fought with it, yet the player does not own it
        // when the offer appears.
        Assert.False(Game.CheckHaveGun(Gun));

        int price = ConfigManager.instance.configItem.GetConfigByID(Gun)!.priceUnlock;
        // The discount is a percentage that depends on the money held, so the offer is worked out
        // before payMoney is changed. With a price of 1000 and a discount of 70 it is 1000 * 30 /
        // 100 = 300.
        int offer = price * (100 - Offers.SaleOffer.TrialDiscount(price, Game.payMoney)) / 100;
        // The full price is enough for the offer and makes the remainder easy to foretell: price
        // less offer.
        Game.payMoney = price;
        Click("BtnBuyOffer");
        Click("BtnYes");
        Click("BtnEquipOffer");
        // Buying and equipping must also end the trial, so both stored ids are back at 0.
        Assert.Equal(
            (price - offer, Gun, 0, 0),
            (Game.payMoney, Player.equipedItems[0], Game.SaleOffTrialGunId, Player.MissionTrialId)
        );
    }

    /// <summary>Two digits each, also in the last seconds of a minute.</summary>
    [Fact]
    public void A_trials_countdown_keeps_its_width()
    {
        Game.guntrainManager.CreateRegionDailyMission(GUNID.P90);
        // Sixty steps of one second take the seconds through a whole minute, so the values below
        // ten, which need a leading zero, come up too.
        for (int second = 0; second < 60; second++)
        {
            Run.StepFor(1f);
            Assert.Matches(@"^\d\d : \d\d : \d\d$", Find.Named("PointTrial")!.Get<ControlPointMap2D>()!.Part<Label>("Text").Text);
        }
    }

    /// <summary>Also when the player buys it in the locker meanwhile.</summary>
    [Fact]
    public void A_trial_is_fought_with_the_gun_that_its_briefing_showed()
    {
        const int Gun = GUNID.P90;
        (Player.level, Game.payMoney, Game.gameMoney) = (50, 100_000, 1_000_000);
        Game.guntrainManager.CreateRegionDailyMission(Gun);
        Run.StepFor(1.1f);
        Click("PointTrial");
        // The shop opens over the briefing of the trial, and the gun is bought there with the
        // money set above.
        Gui.controlShop.ShowShop(Gun);
        Click("BtnUnlock");
        Click("BtnYes");
        Assert.True(Game.CheckHaveGun(Gun));
        Press(Key.Escape);
        Until(() => !Gui.controlShop.IsOpen);
        // This is the start button of the briefing opened before the purchase. The launch must
        // still be a trial with the same gun, although the player owns it by now.
        Click("BtnStartMission");
        EnterBattle();
        Assert.Equal((MissionType.Trial, Gun), (Game.missiontype, Game.player!.gun.gunID));
    }

    /// <summary>
    /// The test creates no trial itself. A visit to the region screen does so once the next main
    /// mission is 13, and after the return the map shows the point; at 12 there is none.
    /// </summary>
    [Theory]
    [InlineData(12, false)]
    [InlineData(13, true)]
    public void The_trial_gets_its_point_when_the_region_screen_offers_one(int nextMission, bool hasPoint)
    {
        Game.regionManager.curRegion.storeData.curmainmisson = nextMission;
        Click("BtnQuickPlay");
        Press(Key.Escape);
        Run.StepFor(1.1f);
        Assert.Equal(hasPoint, Find.Named("PointTrial") is { ActiveInScene: true });
    }

    /// <summary>The stored trial skin is a number that the gun has no skin for.</summary>
    [Fact]
    public void The_starter_pack_s_skin_is_lent_for_the_battle_only()
    {
        GunTrainManager trials = Game.guntrainManager;
        RecommendPackItemRecord item = ConfigManager.instance.configRecommendPackItem_Starter.records[0];
        (item.type, item.icon) = ("SKIN", "P90_6");
        // The order counts: the record is changed first, then the values taken from it are reset,
        // and only then is the trial's gun read.
        ConfigManager.ResetStarterPackConst();
        int gun = trials.TrialGunIDOnStarterPack;
        string model = ConfigManager.instance.configItem.GetPicNameFromID(gun)!;
        SkinData skins = Player.gunSkinData[model] = new SkinData(gun);
        trials.CreateRegionDailyMission(gun);
        (Player.curPromo, Player.GunTrialSkin, Game.missiontype) = (0, 99, MissionType.Trial);
        Player.lastTimeOpenPromoPack = Clock.Now.Ticks;
        Assert.True(trials.ShouldTrialSkinOnStarterPack());
        trials.OnPlayClick();
        // The 6 comes from the item's icon, P90_6. The stored 99 must not get through as an index.
        Assert.Equal(6, skins.CurrentIndex);
        EnterBattle();
        // The index is back at 0 once the battle has started, so the lent skin does not stay in
        // the player's data.
        Assert.Equal(0, skins.CurrentIndex);
    }

    /// <summary>
    /// Both answers to the warning are tried. Staying leads to the shop and launches nothing, and
    /// entering launches the mission.
    /// </summary>
    [Fact]
    public void Before_a_map_mission_a_weak_gun_is_warned_of()
    {
        Game.GetMainMissionBattleConfigById(1)!.suggestGun = GUNID.SoundBreaker;
        (Game.missiontype, Game.curMissionSelect) = (MissionType.Normal, Player.dicMission.Keys.Single());
        Gui.battleEquip.ShowMe();
        Gui.battleEquip.OnPlayClick();
        Click("BtnStay");
        Assert.True(Gui.controlShop.IsOpen);
        Gui.controlShop.HideShop();
        Gui.battleEquip.OnPlayClick();
        // The warning is open again at this point and nothing has been launched. Only the click on
        // BtnEnter takes CanLaunch to false.
        Assert.True(StartBattleNotification.CanLaunch);
        Click("BtnEnter");
        Assert.False(StartBattleNotification.CanLaunch);
    }

    /// <summary>
    /// A stored mission keeps its battle number and takes its position from the table. After the
    /// reload, battle 1 must stand at 41 in the dictionary and in the list of positions, with
    /// nothing left at the old place.
    /// </summary>
    [Fact]
    public void Missions_follow_their_battles_when_the_table_moves_them()
    {
        Game.GetMainMissionBattleConfigById(1)!.idPosition = 41;
        Game.ReloadConfigMissions();
        Assert.Equal((41, 41, 1), (Player.dicMission.Keys.Single(), Game.listCurPosMission.Single(), Battles[0]));
    }

    [Fact]
    public void The_tutorial_takes_the_easiest_mission_without_a_boss()
    {
        ConfigIconOnMapUI icons = ConfigManager.instance.configIconOnMapUI;
        Player.dicMission.Clear();
        // With no mission on the map the answer is 0, and the call must not fail.
        Assert.Equal(0, Game.GetIDBattleTutorial());
        // Battle 1 would be the easiest but gets a boss, battle 2 is hard and battle 3 is medium,
        // so battle 3 is chosen. The result is its position, 31, and not its battle number.
        Game.GetMainMissionBattleConfigById(1)!.bossID = 9;
        Player.dicMission[11] = new MisssionInfo(1, (byte)icons.GetRandomIDEasy(), 11);
        Player.dicMission[21] = new MisssionInfo(2, (byte)icons.GetRandomIDHard(), 21);
        Player.dicMission[31] = new MisssionInfo(3, (byte)icons.GetRandomIDMedium(), 31);
        Assert.Equal(31, Game.GetIDBattleTutorial());
    }

    [Fact]
    public void The_map_is_as_close_as_before_when_the_window_has_its_old_shape_again()
    {
        float zoom = Map.PinchZoom.Magnification;
        // The window becomes much wider and then returns to the shape it had. A zoom worked out
        // from the last value instead of the shape would drift on the way.
        foreach ((int width, int height) in ((int, int)[])[(2400, 1000), (1280, 720)])
        {
            Display.Resize(width, height);
            Run.StepFor(1f);
        }

        Assert.Equal(zoom, Map.PinchZoom.Magnification, 3);
    }

    /// <summary>When all supply runs are won, chance draws the next. Here the gun is good enough for one of those only.</summary>
    [Fact]
    public void Quick_play_names_one_kind_of_mission_until_the_gun_changes()
    {
        const string Impossible = "9999|9999";
        Region region = Game.regionManager.curRegion;
        // One more than the number of supply runs means that all of them are won, which brings in
        // the draw by chance.
        region.storeData.curfarmmission = region.listFarmMission.Count + 1;
        // The equipped gun is no shotgun, so the main mission is out of reach and quick play has
        // to fall back on a supply run.
        region.listMainMission[0].GunRequired = "Shotgun";
        region.listFarmMission.ForEach(mission => mission.DamageRequired = Impossible);
        region.listFarmMission[^1].DamageRequired = "none";
        Label label = Find.Named("BtnQuickPlay")!.Below("Where")!.Get<Label>()!;
        Map.Refresh();
        // A label that followed each new draw would change sooner or later. Twenty refreshes give
        // it the chance to do so.
        for (int second = 0; second < 20; second++)
        {
            Map.Refresh();
            Assert.Equal("Supply run", label.Text);
        }

        // A shotgun meets the main mission's demand. The label must change with the equipping
        // itself, as no refresh follows.
        int shotgun = ConfigManager.instance.configItem.records.First(gun => gun.gunType == 2).idItem;
        Game.EquipedItems(DataPlayerDefault.Default_SlotEqui1, shotgun);
        Assert.Equal("Old Quay · Mission 1", label.Text);
        // Now the shotgun is too weak as well. The news of an upgrade makes quick play judge the
        // gun again, and it returns to the supply run.
        region.listMainMission[0].DamageRequired = Impossible;
        Game.CallGunUpgradesArrived();
        Assert.Equal("Supply run", label.Text);
    }

    /// <summary>
    /// An offer opened just now still runs and gives the badge. One opened at tick 0 is long over
    /// and gives an empty text.
    /// </summary>
    [Theory]
    [InlineData(false, "!")]
    [InlineData(true, "")]
    public void The_bank_calls_as_long_as_its_offer_runs(bool isOver, string badge)
    {
        Assert.Equal(0, Player.curPromo);
        Player.lastTimeOpenPromoPack = isOver ? 0 : Clock.Now.Ticks;
        Assert.Equal(badge, MapBadges.Store());
    }

    /// <summary>
    /// Both seasons get different numbers, so the bar cannot pass with the wrong one. The text is
    /// the energy left, then its maximum.
    /// </summary>
    [Theory]
    [InlineData(SellingAPType.WORLDOPS, "3 / 7")]
    [InlineData(SellingAPType.PVP, "2 / 9")]
    public void The_top_bar_shows_the_energy_of_the_open_season(SellingAPType type, string shown)
    {
        Game.worldOpsAp = new ActionPoint { maxAP = 7, curAP = 3 };
        Game.pvpAp = new ActionPoint { maxAP = 9, curAP = 2 };
        Map.ActiveAPBar(type);
        Run.StepFor(0.1f);
        Assert.Contains(shown, Texts());
    }

    [Fact]
    public void The_PvP_rank_on_the_map_leads_to_all_ranks()
    {
        Game.level_pvp = 3;
        Map.Refresh();
        Run.StepFor(0.5f);
        Click("Chip1");
        Assert.True(Gui.pvpRankInfo.IsOpen);
    }

    /// <summary>
    /// The price is 1000. With 250 in hand the discount of 70 asks for 300, just above what the
    /// player has; with 50 it is 80 and asks for 200; with 5000 it stays at 10 and asks for 900.
    /// </summary>
    [Theory]
    [InlineData(50, 80)]
    [InlineData(250, 70)]
    [InlineData(5000, 10)]
    public void The_sale_asks_for_a_little_more_than_the_player_has(int gold, int discount) =>
        Assert.Equal(discount, Offers.SaleOffer.TrialDiscount(1000, gold));

    /// <summary>
    /// The first two rows are one level short of the mode's rank. In the third the rank is reached
    /// and only the download is missing, so the briefing names that instead.
    /// </summary>
    [Theory]
    [InlineData("PointEndless", 5, "Opens at rank 6")]
    [InlineData("PointSniper", 6, "Opens at rank 7")]
    [InlineData("PointSniper", 7, "This place has to be downloaded first.")]
    public void A_mode_cannot_be_started_before_its_rank_and_its_place_are_there(string point, int level, string told)
    {
        Player.level = level;
        Click(point);
        Assert.Contains(told, Texts());
        // The click on start must be without effect, so a launch is still possible afterwards.
        // Closing the briefing then puts the mission type and the map's state back.
        Gui.controlMission.OnStartClick();
        Assert.True(StartBattleNotification.CanLaunch);
        Press(Key.Escape);
        Assert.Equal((MissionType.Normal, SubMapState.MAP_STATE_NONE), (Game.missiontype, Game.subMapState));
    }

    /// <param name="region">Whose street the battle is fought in; 0 for the lantern quarter, which no region has.</param>
    [Theory]
    [InlineData("PointEndless", 4)]
    [InlineData("PointSniper", 0)]
    public void A_briefing_shows_the_place_of_its_battle(string point, int region)
    {
        Player.level = 20;
        Click(point);
        IPainting? shown = Gui.controlMission.Object.Child("Scene")!.Get<Picture>()!.Painting;
        // The picture is compared with the backgrounds of regions 1 to 6. FirstOrDefault gives 0
        // when none is the same object, which is what the lantern quarter expects.
        Assert.Equal(
            region,
            Enumerable.Range(1, 6).FirstOrDefault(one => shown == BundleUtil.LoadRegionBG(one, $"RegionBG_{one}"))
        );
        Assert.IsType<Painting>(shown);
        Assert.NotSame(Gui.Get<PvPUI>().Object.Child("Backdrop")!.Get<Picture>()!.Painting, shown); // What stands for unknown places.
    }

    /// <summary>
    /// The same button does three things in turn: a gun not owned is shown in the shop, an owned
    /// one is equipped, and an equipped one below the suggested level leads to its upgrade.
    /// </summary>
    [Fact]
    public void The_recommended_gun_is_shown_in_the_shop_then_equipped_then_upgraded()
    {
        // A suggested level of 3 leaves something to recommend after the gun is equipped; without
        // it the third click would have no upgrade to lead to.
        Game.GetMainMissionBattleConfigById(1)!.suggestGunLevel = 3;
        int gun = Game.GetMainMissionBattleConfigById(1)!.suggestGun;
        Map.Battle(Player.dicMission.Keys.Single());
        Assert.Contains("CHECK IT", Texts());
        Click("BtnRecommended");
        Assert.Equal(gun, Gui.controlShop.ctrInfoItemShop.itemConfig!.idItem);
        Game.UnlockGunByEvent(gun);
        Press(Key.Escape);
        Click("BtnRecommended");
        Assert.Contains(gun, Player.equipedItems.Values);
        Click("BtnRecommended");
        Assert.True(Gui.controlShop.ctrItemUpgrade.Object.ActiveInScene);
    }

    /// <summary>
    /// This takes the player's whole way through briefing and equipment screen, with the gun
    /// suggestion as the table has it.
    /// </summary>
    [Fact]
    public void A_weak_gun_is_warned_of_before_a_map_mission()
    {
        Map.Battle(Player.dicMission.Keys.Single());
        Click("BtnStartMission");
        Gui.battleEquip.OnPlayClick();
        Assert.True(StartBattleNotification.CanLaunch);
        Click("BtnEnter");
        EnterBattle();
        Assert.Equal((1, false), (Game.GetCurBattle()!.battleInfoID, Gui.controlMission.IsOpen));
    }

    /// <summary>
    /// The names are joined in the order in which AllOf yields them, so the order is checked too.
    /// An empty text means that nothing new is in the battle.
    /// </summary>
    [Theory]
    [InlineData(1, "")]
    [InlineData(3, "Hat")]
    [InlineData(4, "Marsh Hound")]
    [InlineData(6, "Hat And Shield")]
    public void A_briefing_warns_of_what_is_new(int mission, string warnings) =>
        Assert.Equal(
            warnings,
            string.Join(
                ", ",
                ZombieWarning
                    .AllOf(ConfigManager.instance.configBattleSniper.GetConfigByID(mission)!, MissionType.Sniper)
                    .Select(one => one.Name)
            )
        );

    [Fact]
    public void A_gain_of_many_levels_skips_none_of_their_steps()
    {
        (Player.CurrentBonusEndlessWave, Player.RemainTimeOfPlayEndless) = (10, 0);
        // The sum is the experience for levels 1 to 7, which lifts the player from 1 to 8 in one
        // assignment. What is given at a level in between would be missed if only the last one
        // were handled.
        Game.XP += Enumerable.Range(1, 7).Sum(level => ConfigManager.instance.configLevelUp.GetConfigByLevel(level)!.exp);
        Assert.Equal((8, 0, 1), (Game.level, Player.CurrentBonusEndlessWave, Player.RemainTimeOfPlayEndless));
        Assert.Equal(VDefine.GunChallengModeUnlocked.Length, Player.challengeMode_missions.Count);
        Assert.True(Find.Named("PointAR")!.ActiveInScene);
    }

    [Fact]
    public void The_guide_speaks_three_times_and_then_seldom()
    {
        Player.countClickAR = -1;
        var spoke = new List<bool>();
        for (int visit = 0; visit < 6; visit++)
        {
            Map.ARPortal();
            spoke.Add(Gui.goNpc_AR.IsOpen);
            // When the guide speaks, the equipment screen comes after the click on him. On a
            // silent visit it must be open at once.
            if (Gui.goNpc_AR.IsOpen)
            {
                Gui.goNpc_AR.NPC_OnClick();
            }

            Assert.Equal((true, MissionType.AR), (Gui.battleEquip.IsOpen, Game.missiontype));
            Gui.battleEquip.Close();
        }

        // Counted from -1, the first four visits bring the guide and the next two do not.
        Assert.Equal([true, true, true, true, false, false], spoke);
    }

    /// <summary>
    /// Quick play, sniper and options are blocked at both steps, which the unchanged map state
    /// shows. The shop opens at step 12 only.
    /// </summary>
    [Theory]
    [InlineData(5, false)]
    [InlineData(12, true)]
    public void The_step_tutorial_lets_the_player_only_where_it_points(int step, bool shopOpens)
    {
        (VTutorialManager.isTutorialPlay, Player.tutorialStep) = (true, step);
        Map.QuickPlay();
        Map.Sniper();
        Map.OptionBtnClick();
        Assert.Equal(SubMapState.MAP_STATE_NONE, Game.subMapState);
        Map.OpenShop();
        Assert.Equal(shopOpens, Gui.controlShop.IsOpen);
    }

    [Fact]
    public void Badges_count_what_waits_and_the_boost_sale_ends_by_itself()
    {
        AchievementRecord first = ConfigManager.instance.configAchievement.records[0];
        string before = MapBadges.Achievement();
        // The progress is set to exactly the goal of the achievement, which must already count as
        // reached.
        Player.currAchievementData[(AchievementType)first.objectiveType] = first.counter;
        Assert.Equal(("", "1"), (before, MapBadges.Achievement()));
        Assert.Equal("New", MapBadges.Quest());

        // The sale has three seconds left. It still shows after 1.1 seconds, and after 5.1 it has
        // been cleared to -1 by the passing of time alone.
        Player.timeSaleBoostEnd = VUtil.GetNumberOfSecondsFromMilestone() + 3;
        Game.idBoostSale = (int)BoostItems.NeverReload;
        Run.StepFor(1.1f);
        Assert.Equal("SALE", MapBadges.Store());
        Run.StepFor(4f);
        Assert.Equal(-1, Game.idBoostSale);
    }

    [Fact]
    public void A_lent_boost_has_its_point_on_the_map_until_its_time_is_up()
    {
        Game.AddBoostItemTrial(BoostItems.NeverReload, 0, 0, 1, 1);
        Map.Refresh();
        Run.StepFor(1.1f);
        // The boost is lent for about a minute. A little over a second later the countdown stands
        // in the fifties, and the 60 seconds below take it past its end.
        Assert.Contains(Texts(), text => text.StartsWith("00 : 00 : 5", StringComparison.Ordinal));
        Click("PointNoReload");
        Assert.True(VMessageBox.instance.isMessageBoxShowing);
        Press(Key.Escape);
        Run.StepFor(60f);
        Assert.Equal(
            (false, false),
            (Find.Named("PointNoReload") is { ActiveInScene: true }, Game.CheckHaveBoostItems(BoostItems.NeverReload))
        );
    }

    [Fact]
    public void A_gun_of_World_Quests_leads_there()
    {
        const int Sexton = 39;
        Gui.controlShop.ShowShop(Sexton);
        Click("E_ButtonWorldOPS");
        Assert.Equal((false, true), (Gui.controlShop.IsOpen, Gui.Get<RegionMap>().IsOpen));
        Assert.Contains("WORLD QUESTS cannot be reached. Check your connection.", Texts());
    }

    /// <summary>
    /// The story step of the special missions is set back to 0, so World Quests are still closed.
    /// The locker states the condition beforehand, and the click brings a message and leaves the
    /// shop open.
    /// </summary>
    [Fact]
    public void The_locker_says_when_World_Quests_open_before_anybody_asks()
    {
        const int Sexton = 39;
        const string Opening = "World Quests open with the special ops, at the latest after mission 10 of region 1.";
        Game.userData.curStepStories[(int)TutorialManager.STORIES.SPPECIAL_MISSION] = 0;
        Gui.controlShop.ShowShop(Sexton);
        Assert.Contains(Opening, Texts());
        Click("E_ButtonWorldOPS");
        Assert.Equal((true, true), (Gui.controlShop.IsOpen, VMessageBox.instance.isMessageBoxShowing));
    }

    [Fact]
    public void A_press_on_a_region_of_the_map_opens_it()
    {
        Click("Region1");
        Assert.Equal((true, 1), (Gui.Get<RegionMap>().IsOpen, RegionMap.curRegionId));
    }

    [Fact]
    public void The_zoom_stops_at_its_bound_and_springs_back()
    {
        // Ninety-nine factors of 1.01 come to about 2.7 together, far more than the bound lets
        // through. The zoom may overshoot its resting value of 0.8 to about 0.76 and has to be
        // back after a second.
        for (int notch = 0; notch < 99; notch++)
        {
            Map.PinchZoom.Zoom(1.01f);
        }

        Assert.InRange(Map.PinchZoom.zoomFactor, 0.76f, 0.771f);
        Run.StepFor(1f);
        Assert.Equal(0.8f, Map.PinchZoom.zoomFactor, 3);
    }

    [Fact]
    public void The_scanner_lights_the_points_up_once_it_is_switched_on()
    {
        SceneObject highlight = Find.Named("PointSniper")!.Child("Highlight")!;
        // StepUntil returns false when its time runs out, so this shows four seconds without a
        // highlight. The same span must be enough once the effects are on.
        Assert.False(Run.StepUntil(() => highlight.Active, 4f));
        Game.useMapEffect_Scanner = Game.useMapEffect_Snow = Game.useMapEffect_Cloud = Game.useMapEffect_Flame = true;
        Assert.True(Run.StepUntil(() => highlight.Active, 4f));
    }

    /// <summary>
    /// Takes a launch that is under way to the running battle. The loading screen has to hold
    /// before the touch is given, so the first wait comes before the two calls, and the second
    /// lasts until the game reports its start.
    /// </summary>
    private void EnterBattle()
    {
        Until(() => LoadingManager.instance.IsHolding);
        LoadingManager.instance.OnTouchToPlay();
        LoadingManager.instance.IsReadyPlay2();
        Until(() => Game.isGameStarted);
    }

    [Fact]
    public void Charts_of_earlier_progress_leave_the_disk()
    {
        ChartView chart = Map.Object.GetBelow<ChartView>(hidden: true)!;
        Picture sheet = chart.Object.GetBelow<Picture>(hidden: true)!;
        for (int cleared = 0; cleared < 4; cleared++)
        {
            RegionState[] states = new RegionState[6];
            // The first entries keep the enum's zero value and the rest are locked: with cleared
            // at 2, indexes 0 and 1 stay as they are and 2 to 5 are filled. Each round thus asks
            // for a different chart.
            Array.Fill(states, RegionState.Locked, cleared, 6 - cleared);
            chart.Show(states);
            // Preparing the painting writes its file. Four charts are prepared, so at most three
            // files on the disk means that older ones were removed.
            sheet.Painting!.At(64, 36).Prepare();
        }

        Assert.InRange(Directory.GetFiles(RecipeCache.Folder, "chart-*.art").Length, 1, 3); // Another test may be painting one.
    }
}
