/*
 * Checks what a finished battle pays and moves on, and how the result screen reports it. The
 * constructor puts fixed sums, counts and ids on top of BattleFixture, so that each expected
 * figure can be traced. Prepare sets the kind of battle, its outcome and 25 cash found; End does
 * the same and then shows the result screen, which settles the battle. Some tests settle through
 * BattleSettlement or by quitting the game instead. After that they step Run.Current to let time
 * pass, and compare the player's data, the saved preferences or the labels on the screen.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Campaign.Result;
using SableFen.Game.Campaign.Settlement;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Offers;
using SableFen.Game.PlayerData;
using SableFen.Game.Progression;
using SableFen.Game.Services;
using SableFen.Game.Tests.Battle;
using SableFen.Game.Tests.PlayerData;
using SableFen.Game.Ui;

namespace SableFen.Game.Tests.Campaign;

/// <summary>What a battle changes when it is over, and when it is told.</summary>
public sealed class ResultTests : BattleFixture
{
    /// <summary>
    /// A mission of MissionType.Normal. Winning it takes its entry out of dicMission, which the
    /// rows below see as old 1 turning into old 0.
    /// </summary>
    private const int OldMission = 12;

    public ResultTests()
    {
        Write("ConfigLuckyMissionGift", "ID\tType\tvalue\tnumber\tpercent"); // Luck has no place in sums.
        // This is the fixture's Prepare, not the private one at the end of the class. It comes
        // before the lines that fill Gameplay.instance and the counters.
        Prepare(areas: 0);
        Gameplay.instance.totalZombie = ControlResult.zombieKilled = 20;
        BattleTally.Current.Deaths = 21; // One burst by himself: he counts, and nobody is paid for him.
        // Together with the 20 for combos this makes 70 cash, which a victory pays on top of the
        // mission's own reward and of what was found.
        ControlResult.headShots = 50;
        ControlResult.comboKillBonus = 20;
        UserData player = System.userData;
        // Won subtracts these 1000 cash and 10 gold again, so the two places have to change
        // together.
        player.gameMoney = 1000;
        player.payMoney = 10;
        player.XP = 0;
        player.level = 1;
        player.MissionTrialId = 4;
        player.frankensteinBattelId = 3;
        player.dicMission[OldMission] = new MisssionInfo { battleInfoID = 2, idPosition = OldMission };
        System.curMissionSelect = OldMission;
        // One victory in a row already, so that a further one shows as 2 and a defeat as 0.
        System.consWin = 1;
        // Tests that need a battle's row set one themselves.
        Gameplay.instance.currBattle = null;
    }

    /// <summary>
    /// Asks the GuiManager anew at each use, so it is only good once the screen has been shown.
    /// </summary>
    private static ControlResult Result => GuiManager.instance.uiResultControl.GetControlResult()!;

    /// <summary>Cash, gold and experience won; the player's place in the campaign and in everything else that moves on.</summary>
    [Theory]
    [InlineData(
        MissionType.RegionMission,
        RegionMissionType.Main,
        true,
        "cash 315 gold 0 xp 60; main 2 special 1 farm 1; trial 4 sniper 1 boss 3 old 1; in a row 2; now Normal"
    )]
    [InlineData(
        MissionType.RegionMission,
        RegionMissionType.Main,
        false,
        "cash 7 gold 0 xp 0; main 1 special 1 farm 1; trial 4 sniper 1 boss 3 old 1; in a row 0; now Normal"
    )]
    [InlineData(
        MissionType.RegionMission,
        RegionMissionType.Special,
        true,
        "cash 805 gold 4 xp 150; main 1 special 2 farm 1; trial 4 sniper 1 boss 3 old 1; in a row 2; now Normal"
    )]
    [InlineData(
        MissionType.RegionMission,
        RegionMissionType.Farm,
        true,
        "cash 275 gold 0 xp 30; main 1 special 1 farm 2; trial 4 sniper 1 boss 3 old 1; in a row 2; now Normal"
    )]
    [InlineData(
        MissionType.RegionMission,
        RegionMissionType.Trial,
        true,
        "cash 675 gold 2 xp 100; main 1 special 1 farm 1; trial 0 sniper 1 boss 3 old 1; in a row 2; now Normal"
    )]
    [InlineData(
        MissionType.Normal,
        RegionMissionType.Main,
        true,
        "cash 275 gold 0 xp 0; main 1 special 1 farm 1; trial 4 sniper 1 boss 3 old 0; in a row 2; now Normal"
    )]
    [InlineData(
        MissionType.Normal,
        RegionMissionType.Main,
        false,
        "cash 7 gold 0 xp 0; main 1 special 1 farm 1; trial 4 sniper 1 boss 3 old 1; in a row 0; now Normal"
    )]
    [InlineData(
        MissionType.Trial,
        RegionMissionType.Main,
        true,
        "cash 675 gold 2 xp 100; main 1 special 1 farm 1; trial 0 sniper 1 boss 3 old 1; in a row 2; now Normal"
    )]
    [InlineData(
        MissionType.Sniper,
        RegionMissionType.Main,
        true,
        "cash 625 gold 1 xp 0; main 1 special 1 farm 1; trial 4 sniper 2 boss 3 old 1; in a row 2; now Normal"
    )]
    [InlineData(
        MissionType.Endless,
        RegionMissionType.Main,
        false,
        "cash 7 gold 0 xp 0; main 1 special 1 farm 1; trial 4 sniper 1 boss 3 old 1; in a row 0; now Normal"
    )]
    public void Each_kind_of_battle_moves_its_own_things_on(MissionType type, RegionMissionType kind, bool won, string moved)
    {
        // The sums can be traced: a won supply run brings 275, which is 50 for headshots, 20 for
        // combos and 205 from the mission and the 25 found. A daily trial pays and moves the same,
        // whether it is started as a region mission or as a MissionType.Trial.
        End(type, kind, won);
        Run.Current.StepFor(12f);
        UserData player = System.userData;
        RegionStoreData region = System.regionManager.curRegion.storeData;
        // Everything goes into one text, so a row also fails when something moves that should have
        // stayed. The kind of battle must be back at Normal afterwards.
        Assert.Equal(
            moved,
            $"{Won()}; main {region.curmainmisson} special {region.curspecialmission} farm {region.curfarmmission}; "
                + $"trial {player.MissionTrialId} sniper {player.CurMissionSniper} boss {player.frankensteinBattelId} old {player.dicMission.Count}; "
                + $"in a row {System.consWin}; now {System.missiontype}"
        );
    }

    /// <summary>From the last shot to the map.</summary>
    [Theory]
    [InlineData(MissionType.RegionMission, RegionMissionType.Main, true)]
    [InlineData(MissionType.RegionMission, RegionMissionType.Main, false)]
    [InlineData(MissionType.RegionMission, RegionMissionType.Special, true)]
    [InlineData(MissionType.RegionMission, RegionMissionType.Farm, true)]
    [InlineData(MissionType.RegionMission, RegionMissionType.Trial, true)]
    [InlineData(MissionType.RegionMission, RegionMissionType.WorldOps, true)]
    [InlineData(MissionType.Normal, RegionMissionType.Main, true)]
    [InlineData(MissionType.Trial, RegionMissionType.Main, true)]
    [InlineData(MissionType.Sniper, RegionMissionType.Main, true)]
    [InlineData(MissionType.Challenge, RegionMissionType.Main, true)]
    [InlineData(MissionType.Frankenstein, RegionMissionType.Main, true)]
    [InlineData(MissionType.Endless, RegionMissionType.Main, false)]
    [InlineData(MissionType.AR, RegionMissionType.Main, false)]
    [InlineData(MissionType.CrossbowEventTrialTarget, RegionMissionType.Main, true)]
    [InlineData(MissionType.CrossbowEventTrialZombie, RegionMissionType.Main, false)]
    public void A_battle_and_its_pay_are_one_write(MissionType type, RegionMissionType kind, bool won)
    {
        System.gameCurState = System.gameNextState = GameState.GAME_STATE_ACTION_PHRASE;
        // Challenge 21 is both the one selected and the one the player holds, so that the row for
        // MissionType.Challenge has a battle to finish.
        System.curChallengeSelect = System.userData.challengeMode_missions[2] = 21;
        Prepare(type, kind, won);
        // Must follow Prepare, because the current battle depends on the kind that is set there.
        // Kinds without a row of their own get an empty one.
        Gameplay.instance.currBattle = System.GetCurBattle() ?? new BattleConfig();
        // Starts after the setup, so that only what the result writes is judged. Closing the
        // screen still belongs to that.
        using var writes = new KeptWrites();
        GuiManager.instance.Show(GuiManager.instance.uiResultControl);
        Run.Current.StepFor(12f);
        Result.Close();
        writes.AssertWhole();
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_video_pays_at_once_also_when_its_result_has_closed(bool isOpen)
    {
        System.gameCurState = System.gameNextState = GameState.GAME_STATE_ACTION_PHRASE;
        End(MissionType.RegionMission, RegionMissionType.Main, won: true);
        Run.Current.StepFor(6f);
        // The video neither ends nor pays until the test calls End on this network.
        var network = Screens.HeldVideos.Install();
        // The factor must be known before the video is shown. Threefold pay turns cash 315 into
        // 945; experience stays at 60.
        System.adsController.ComputeRewardConefficient(3);
        System.adsController.ShowRewardedVideoAds(SEGMENT_ID.WIN_GAME);
        if (!isOpen)
        {
            // The screen that asked for the video is gone before it ends, so the pay may not
            // depend on it. The step lets the removal take effect.
            Result.Object.Destroy();
            Run.Current.Step();
        }

        // Only the writes caused by the video count from here on. The battle itself was paid
        // earlier.
        using var writes = new KeptWrites();
        network.End(isWatched: true);
        Run.Current.StepFor(1f);
        Assert.Equal("cash 945 gold 0 xp 60", Won());
        writes.AssertWhole();
    }

    [Fact]
    public void The_games_service_hears_how_many_were_killed_and_how()
    {
        var heard = new List<(string, int)>();
        System.achievementManager.Submitted += (id, steps) => heard.Add((id, steps));
        // The totals already stored, 15 and 60, are what the service has to hear: neither this
        // battle's 5 and 20, nor the sums 20 and 80.
        Gameplay.instance.CounterHeadShotPerBattle = 5;
        System.userData.currAchievementData[AchievementType.Headshot] = 15;
        System.userData.currAchievementData[AchievementType.KillZombie] = 60;
        End(MissionType.RegionMission, RegionMissionType.Main, won: true);
        Result.Close();
        Assert.Equal([("headshots1", 15), ("kills1", 60)], heard);
    }

    /// <summary>Pieces go only to a skin of the gun that the challenge is for.</summary>
    [Theory]
    [InlineData(true, "M1911", 4)]
    [InlineData(true, "MP5", 0)]
    [InlineData(false, "M1911", 0)]
    public void A_won_challenge_pays_pieces_and_draws_another(bool won, string skinOf, int pieces)
    {
        const int Pistol = 2,
            Challenge = 21;
        // The challenge is held in the place for pistols, so pieces are due only when the chosen
        // skin is for M1911.
        System.curChallengeSelect = System.userData.challengeMode_missions[Pistol] = Challenge;
        System.curChallengeDiffSelect = ChallengeDif.Hard;
        System.currentSkinRecord = new WeaponSkinRecord { picName = skinOf, index = 1 };
        End(MissionType.Challenge, RegionMissionType.Main, won);
        Result.Close();
        // Skin index 1 is read back with GetPart(1), and a gun without any data counts as 0. The
        // number shown on the screen has to agree with what was given.
        Assert.Equal(
            (pieces, pieces),
            (System.userData.gunSkinData.GetValueOrDefault(skinOf)?.GetPart(1) ?? 0, ControlResult.gunpiece)
        );
        // A victory puts another challenge in the place of 21, while a defeat leaves it there to
        // be tried again. The mark of the first time goes in both cases.
        Assert.Equal(
            (won, false),
            (System.userData.challengeMode_missions[Pistol] != Challenge, System.userData.FirstTimeChallengeMission)
        );
    }

    [Theory]
    [InlineData(12, 12, 20)]
    [InlineData(3, 7, 90)]
    public void An_endless_run_is_kept_when_it_is_the_best_and_its_waves_stay_paid(int cleared, int best, int kills)
    {
        // The earlier best: wave 7, bonuses paid up to wave 7, and 90 kills.
        UserData player = System.userData;
        (
            player.FirstTimeEndlessMission,
            player.CurrentEndlessWave,
            player.CurrentBonusEndlessWave,
            player.CurrentEndlessZombieKilled
        ) = (false, 7, 7, 90);
        Gameplay.instance.currWaveBattle = cleared;
        End(MissionType.Endless, RegionMissionType.Main, won: false);
        Result.Close();
        // Kills belong to the best run and have no record of their own. Wave 12 beats 7, so the 20
        // kills of this run replace 90. Wave 3 does not, and all three values stay.
        Assert.Equal(
            (best, best, kills),
            (player.CurrentEndlessWave, player.CurrentBonusEndlessWave, player.CurrentEndlessZombieKilled)
        );
    }

    [Fact]
    public void A_crossbow_trial_pays_its_pieces_and_leads_back_to_its_event()
    {
        (System.EventStatics.monkeyEventGunName, System.EventStatics.monkeyEventSkinId) = ("Crossbow 001", 2);
        // An empty row takes the place of the null from the constructor.
        Gameplay.instance.currBattle = new BattleConfig();
        Gameplay.instance.AddTotalReward(
            new ConfigLuckyMissionGiftRecord { typeGift = eTypeLuckyGift.CrossbowPiece, number = 3 }
        );
        // The trial counts as lost, and its three pieces are paid in full all the same.
        End(MissionType.CrossbowEventTrialZombie, RegionMissionType.Main, won: false);
        Result.Close();
        // The pieces go to the gun and skin index named by the event. Of the two marks for what
        // opens next, only the event's may be set.
        Assert.Equal(
            (3, true, false),
            (
                System.userData.gunSkinData["Crossbow 001"].GetPart(2),
                GuiManager.instance.autoShowMonkeyEvent,
                GuiManager.instance.autoShowQ
            )
        );
    }

    /// <summary>Battles beside the campaign are chosen on the map, and lead back to it. A run that is over is no victory.</summary>
    [Theory]
    [InlineData(MissionType.RegionMission, true, true, "MISSION COMPLETE")]
    [InlineData(MissionType.RegionMission, false, true, "MISSION FAILED")]
    [InlineData(MissionType.Sniper, true, false, "MISSION COMPLETE")]
    [InlineData(MissionType.Trial, false, false, "MISSION FAILED")]
    [InlineData(MissionType.Endless, false, false, "RUN ENDED")]
    [InlineData(MissionType.AR, false, false, "RUN ENDED")]
    public void Each_result_has_its_looks_and_its_way_back(MissionType type, bool won, bool leadsToRegion, string heading)
    {
        Gameplay.instance.currBattle = new BattleConfig();
        End(type, RegionMissionType.Main, won);
        var title = (StencilTitle)Result.Object.Below("Title")!.Get<Picture>()!.Painting!;
        // The title is a painting and not a label. It is therefore compared by its width at the
        // same height with one made from the expected words.
        Assert.Equal(new StencilTitle(heading, default).WidthAt(100f), title.WidthAt(100f));
        Assert.Equal(heading == "MISSION COMPLETE", Result.Object.Below("Rays") != null);
        Result.Close();
        // Whether the way leads to the region depends on the kind of battle and not on its
        // outcome: a lost region mission goes there too.
        Assert.Equal(leadsToRegion, GuiManager.instance.autoShowQ);
    }

    [Fact]
    public void Who_ends_a_run_is_told_the_share_that_he_keeps()
    {
        System.missiontype = MissionType.Endless;
        System.AskToLeaveBattle(() => { });
        string question = string.Concat(VMessageBox.instance.Object.GetAllBelow<Label>().Select(label => label.Text));
        // The share kept of 100 is the percentage itself, so the question must quote the same rule
        // that the payment uses.
        Assert.Contains($"keep {System.LossShareOf(100)}% of its cash and gold", question);
    }

    [Fact]
    public void Enter_leads_from_a_defeat_to_its_report()
    {
        End(MissionType.RegionMission, RegionMissionType.Main, won: false);
        Run.Current.StepFor(1f);
        ScriptedPointer.Take().Tap(Key.Enter);
        Run.Current.StepFor(0.2f);
        // One press goes as far as the report. The 5 seconds that follow show that it neither
        // closes the screen nor leads any further.
        Assert.Equal(1, Result.idShow);
        Run.Current.StepFor(5f);
        Assert.Equal(1, Result.idShow);
    }

    /// <summary>Seconds after the content has opened.</summary>
    [Theory]
    [InlineData(true, 99f, "kills 0.5, heads 1, rows 1.5, found 2, total 3, way on 3.5")]
    [InlineData(false, 99f, "kills 0.5, heads 1, rows 1.5, found 2, total 2, way on 2.5")]
    [InlineData(true, 0.7f, "kills 0.5, heads 0.7, found 0.7, total 0.7, way on 0.7, rows 0.7")]
    [InlineData(true, 0.2f, "kills 0.5, heads 1, rows 1.5, found 2, total 3, way on 3.5")] // It was still meant for the trigger.
    public void Results_are_revealed_in_order_or_at_once_on_a_tap(bool won, float touchedAfter, string told)
    {
        End(MissionType.RegionMission, RegionMissionType.Main, won);
        Assert.True(Run.Current.StepUntil(() => Result.idShow == 1, 6f));
        // All times are counted from the moment the report page opens, not from the end of the
        // battle.
        double opened = Clock.RealTime;
        SceneObject page = Result.Object.Child("goMain/Content")!;
        // Tells for each part of the report how to see that it is there: a label that has left 0,
        // an object that now exists, or a button that is active.
        var news = new Dictionary<string, Func<bool>>
        {
            ["kills"] = () => page.Child("usualDetail/lbZBKill")!.Get<Label>()!.Text != "0",
            ["heads"] = () => page.Child("usualDetail/lbHS")!.Get<Label>()!.Text != "0",
            ["rows"] = () => page.Child("usualDetail/lbCKB")!.Get<Label>()!.Text != "0",
            ["found"] = () => Find.Named("EndBattle_Item(Clone)") != null,
            ["total"] = () => Find.Named("EndBattle_ItemTotal(Clone)") != null,
            ["way on"] = () => page.Child("goBtnQuit/BtnContinue")!.ActiveInScene,
        };
        var seen = new List<string>();
        while (Clock.RealTime - opened < 5.0)
        {
            // Taps once only, since the limit is then put out of reach. The rows with 99 never
            // tap, as the loop ends after 5 seconds.
            if (touchedAfter < Clock.RealTime - opened)
            {
                touchedAfter = float.MaxValue;
                Result.OnCloseClick();
            }

            Run.Current.Step();
            // The copy lets an entry be removed while the loop runs. Each part is thus noted once,
            // with the time it was first seen. In the row tapped at 0.7 the combo row comes last,
            // because it turns up a step later and still rounds to 0.7.
            foreach ((string what, Func<bool> isSeen) in news.ToArray())
            {
                if (isSeen())
                {
                    news.Remove(what);
                    seen.Add($"{what} {Math.Round(Clock.RealTime - opened, 1)}");
                }
            }
        }

        Assert.Equal(told, string.Join(", ", seen));
        // The report shows all 21 deaths, including the one nobody is paid for, while zombieKilled
        // stays at 20.
        Assert.Equal("21", page.Child("usualDetail/lbZBKill")!.Get<Label>()!.Text);
        // The tap that hurries the report must not close it as well.
        Assert.False(Result.isClosing);
    }

    /// <summary>The seventh victory opens it, the eighth is the first to fill it. A daily trial is none of the story's.</summary>
    [Theory]
    [InlineData(RegionMissionType.Main, 7, 0)]
    [InlineData(RegionMissionType.Main, 8, 1)]
    [InlineData(RegionMissionType.Special, 8, 1)]
    [InlineData(RegionMissionType.Farm, 8, 1)]
    [InlineData(RegionMissionType.Trial, 8, 0)]
    public void Victories_of_the_campaign_fill_the_piggy_bank(RegionMissionType kind, int reached, int steps)
    {
        System.regionManager.curRegion.storeData.curmainmisson = reached;
        Prepare(MissionType.RegionMission, kind, won: true);
        // Prepare has just set mission 1, so the mission reached is put in afterwards. For the
        // other kinds mission 1 will do, while the main count still decides if the bank is open.
        System.regionManager.curRegion.curMissionId = kind == RegionMissionType.Main ? reached : 1;
        // Settles without a screen: the bank is filled by the settlement and not by the report.
        new BattleSettlement(Gameplay.instance).Settle();
        Assert.Equal(steps, System.userData.piggyBank_CurStep);
    }

    [Fact]
    public void The_piggy_bank_opens_once_the_report_is_told()
    {
        // Past the mission that opens the bank. The battle itself is mission 1, which was won
        // before, and the popup still has to come.
        System.regionManager.curRegion.storeData.curmainmisson = 9;
        End(MissionType.RegionMission, RegionMissionType.Main, won: true);
        Assert.True(Run.Current.StepUntil(() => PiggyBankUI.IsPopupShowing, 9f));
        // The button to go on is already there when the popup shows, so the report has been told
        // to its end.
        Assert.True(Find.Named("BtnContinue") is { ActiveInScene: true });
    }

    /// <summary>Closed by the player, or together with the game.</summary>
    [Theory]
    [InlineData(0.1f, false)]
    [InlineData(2.1f, false)]
    [InlineData(4.2f, false)]
    [InlineData(9f, false)]
    [InlineData(0.1f, true)]
    [InlineData(4.2f, true)]
    public void Leaving_early_loses_nothing_and_pays_nothing_twice(float after, bool leavesTheGame)
    {
        System.gameCurState = System.gameNextState = GameState.GAME_STATE_ACTION_PHRASE;
        End(MissionType.RegionMission, RegionMissionType.Main, won: true);
        Run.Current.StepFor(after);
        // The moments range from just after the screen has opened to long after the report is
        // complete. Both ways out must find the same sums.
        Action leave = leavesTheGame ? System.DoPreApplicationQuit : Result.Close;
        leave();
        // Asked without a step in between, so everything has to be paid by the time the call
        // returns.
        Assert.Equal("cash 315 gold 0 xp 60", Won());
        Run.Current.StepFor(0.5f);
        // Half a second later the sums are the same: nothing that was still under way may pay
        // again.
        Assert.Equal("cash 315 gold 0 xp 60", Won());
        // The mission also counts only once, from 1 to 2.
        Assert.Equal(2, System.regionManager.curRegion.storeData.curmainmisson);
    }

    /// <summary>The last shot, or the fall of whom the player should have protected.</summary>
    [Theory]
    [InlineData(Gameplay.Outcome.Won, "cash 315 gold 0 xp 60", "1315", 1)]
    [InlineData(Gameplay.Outcome.Lost, "cash 7 gold 0 xp 0", "1007", 0)]
    public void Closing_the_game_while_the_end_is_shown_pays_and_counts_without_a_screen(
        Gameplay.Outcome end,
        string won,
        string saved,
        int missionsWon
    )
    {
        // Starts from a known 0, so that the saved text must read 1 after a victory and 0 after a
        // defeat.
        System.userData.currAchievementData[AchievementType.FinishMission] = 0;
        Prepare(MissionType.RegionMission, RegionMissionType.Main, won: end == Gameplay.Outcome.Won);
        System.gameCurState = System.gameNextState = GameState.GAME_STATE_ACTION_PHRASE;
        // The outcome is decided, but no result has been shown yet. Quitting now has to do the
        // whole settlement by itself.
        Gameplay.instance.Decide(end);
        System.DoPreApplicationQuit();
        Assert.Equal(won, Won());
        // The preferences are read and not just the player in memory, because only what was saved
        // outlives the game: 1000 + 315 = 1315.
        Assert.Equal(saved, Preferences.GetText("gameMoney"));
        Assert.Contains($"{(int)AchievementType.FinishMission}:{missionsWon}|", Preferences.GetText("currAchievementData"));
        // Existing looks for the screen without creating one, so null shows that none was made on
        // the way out.
        Assert.Null(GuiManager.instance.Existing<ControlResult>());
    }

    [Theory]
    [InlineData(MissionType.Endless)]
    [InlineData(MissionType.AR)]
    public void Closing_the_game_in_a_run_pays_as_leaving_it_does(MissionType run)
    {
        Prepare(run, RegionMissionType.Main, won: false);
        // Together with the 25 from Prepare this makes 1025 cash found, enough for the share to
        // show clearly.
        Gameplay.instance.AddTotalReward(new ConfigLuckyMissionGiftRecord { typeGift = eTypeLuckyGift.GameMoney, number = 1000 });
        System.gameCurState = System.gameNextState = GameState.GAME_STATE_ACTION_PHRASE;
        System.isGameStarted = true;
        System.DoPreApplicationQuit();
        // The player keeps a part but not all of it: full pay would bring him to 2025 or more, and
        // no pay would leave him at 1000.
        Assert.InRange(System.gameMoney, 1300, 1999);
        // What was paid must also have reached the save.
        Assert.Equal($"{System.gameMoney}", Preferences.GetText("gameMoney"));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_cash_rows_add_up_to_what_is_paid(bool won)
    {
        Gameplay.instance.AddTotalReward(
            new ConfigLuckyMissionGiftRecord { typeGift = eTypeLuckyGift.GameMoney, number = 50 + 20 }
        );
        End(MissionType.RegionMission, RegionMissionType.Main, won);
        Run.Current.StepFor(10f);
        // A label that is not on the screen counts as 0, so the sum works with rows that are left
        // out.
        int Row(string name) => int.Parse(Result.Object.Below(name)?.Get<Label>()!.Text ?? "0");
        // The cut for a defeat is added like the others, so its row has to carry its own sign. It
        // is 0 after a victory and only then.
        Assert.Equal(System.gameMoney - 1000, Row("lbHS") + Row("lbCKB") + Row("lbOtherCash") + Row("lbLossCut"));
        Assert.Equal(won, Row("lbLossCut") == 0);
        if (won)
        {
            SceneObject card = Result
                .Object.Below("listBonusItem")!
                .Children.Single(one => one.Child("name")!.Get<Label>()!.Text == "Cash");
            // The card shows the cash of the mission and of what was found, not the whole sum.
            // Headshots and combos have rows of their own.
            Assert.Equal($"{Row("lbOtherCash")}", card.Child("value")!.Get<Label>()!.Text);
        }
    }

    [Theory]
    [InlineData(MissionType.RegionMission, 205, "XP 30, Grenade 1, Aid kits 2, Cash 205, Lucky find 1, Lucky find 50")]
    [InlineData(MissionType.Sniper, 555, "Gold 1, Cash 555, Lucky find 50")]
    public void What_luck_adds_is_told_apart_from_what_the_mission_promised(MissionType type, int promised, string told)
    {
        // Replaces the empty table from the constructor and must be written before the battle is
        // settled. At 100 percent both gifts are sure to come, so the cards are the same on each
        // run.
        Write("ConfigLuckyMissionGift", "ID\tType\tvalue\tnumber\tpercent\n1\t0\t0\t50\t100\n2\t2\t1\t1\t100");
        End(type, RegionMissionType.Farm, won: true);
        Run.Current.StepFor(10f);
        IEnumerable<string> cards = Result
            .Object.Below("listBonusItem")!
            .Children.Select(card => $"{TextOf(card, "name").Trim()} {TextOf(card, "value")}");
        // The order of the cards counts too: what was promised stands before what luck added. The
        // sniper mission shows only the cash gift.
        Assert.Equal(told, string.Join(", ", cards));
        // The 205 hold the 25 found in battle, but not the 50 from luck, which have a label of
        // their own.
        Assert.Equal(($"{promised}", "50"), (TextOf(Result.Object, "lbOtherCash"), TextOf(Result.Object, "lbFoundCash")));

        static string TextOf(SceneObject place, string label) => place.Below(label)!.Get<Label>()!.Text;
    }

    [Theory]
    [InlineData(RegionMissionType.Farm, true, 1, 2)]
    [InlineData(RegionMissionType.Farm, false, 0, 0)]
    [InlineData(RegionMissionType.Trial, true, 1, 0)]
    public void Supplies_among_a_mission_s_rewards_are_shown_and_granted(RegionMissionType kind, bool won, int grenades, int kits)
    {
        // Emptied first, so that the counts afterwards are exactly what was granted.
        System.grenadesCount = System.aidKitCount = 0;
        End(MissionType.RegionMission, kind, won);
        Run.Current.StepFor(12f);
        string[] cards =
        [
            .. Result.Object.Below("listBonusItem")!.Children.Select(card => card.Child("name")!.Get<Label>()!.Text),
        ];
        Assert.Equal((grenades, kits), (System.grenadesCount, System.aidKitCount));
        // A card may appear only for supplies that were really given. The lost run has neither the
        // one nor the other.
        Assert.Equal((grenades > 0, kits > 0), (cards.Contains("Grenade"), cards.Contains("Aid kits")));
    }

    /// <summary>Three kinds are kept until they are used; two are lent for so many battles.</summary>
    [Fact]
    public void Boosts_of_the_waves_reach_the_inventory()
    {
        // Each kind gets a different number, 1 to 5, so that a boost booked under the wrong name
        // is noticed.
        for (byte kind = 0; kind < 5; kind++)
        {
            Gameplay.instance.AddTotalReward(
                new ConfigLuckyMissionGiftRecord
                {
                    typeGift = eTypeLuckyGift.Boost,
                    value = kind,
                    number = kind + 1,
                }
            );
        }

        // A defeat, yet the boosts arrive in full. Only cash and gold are cut.
        End(MissionType.Endless, RegionMissionType.Main, won: false);
        Result.Close();
        Assert.Equal(
            [1, 2, 3],
            ((BoostItems[])[BoostItems.IncreaseDamage50, BoostItems.DoubleFatalRate, BoostItems.IncreaseFireSpeed30]).Select(
                System.GetRemainBoostItemValue
            )
        );
        // Kinds 3 and 4 came with 4 and 5, which are counted here as battles and not as items in
        // store.
        Assert.Equal(
            (4, 5),
            (System.GetTimeOfTrialBoost(BoostItems.NeverReload), System.GetTimeOfTrialBoost(BoostItems.NoLimitBullet))
        );
    }

    [Theory]
    [InlineData(MissionType.RegionMission, RegionMissionType.Main, true, "Old Quay  ·  Mission 1")]
    [InlineData(MissionType.RegionMission, RegionMissionType.Special, true, "Old Quay  ·  Special ops #1")]
    [InlineData(MissionType.RegionMission, RegionMissionType.Farm, true, "Old Quay  ·  Supply run #1")]
    [InlineData(MissionType.RegionMission, RegionMissionType.Farm, false, "Old Quay  ·  Supply run #1")]
    [InlineData(MissionType.Trial, RegionMissionType.Main, true, "GUN TRIAL")]
    [InlineData(MissionType.Endless, RegionMissionType.Main, false, "Endless  ·  Wave 4")]
    public void The_report_names_its_own_battle_and_has_cards_for_its_pay(
        MissionType type,
        RegionMissionType kind,
        bool won,
        string heading
    )
    {
        // Three waves are cleared, so the endless report speaks of wave 4. The other kinds do not
        // use it.
        Gameplay.instance.currWaveBattle = 3;
        End(type, kind, won);
        Run.Current.StepFor(12f);
        // By now a victory has moved the region on to mission 2. The heading must still name
        // number 1, the one that was fought.
        Assert.Equal(heading, Result.Object.Below("lbMission")!.Get<Label>()!.Text);
        Assert.Contains(Result.Object.Below("listBonusItem")!.Children, card => card.Child("name")!.Get<Label>()!.Text == "Cash");
    }

    /// <summary>No heading stands over nothing.</summary>
    [Theory]
    [InlineData(MissionType.RegionMission, "listLuckyItem")]
    [InlineData(MissionType.Endless, "listLuckyItem", "listBonusItem")]
    [InlineData(MissionType.AR, "listLuckyItem", "listBonusItem")]
    public void Who_earned_nothing_is_told_0(MissionType type, params string[] lists)
    {
        Prepare(type, RegionMissionType.Special, won: false);
        // Takes away the 25 cash that Prepare adds. That is why the screen is shown by hand here:
        // End would leave no moment to do it.
        Gameplay.instance.totalReward.Clear();
        GuiManager.instance.Show(GuiManager.instance.uiResultControl);
        Run.Current.StepFor(12f);
        foreach (string list in lists)
        {
            // Exactly one card may stand in each list, and it says 0.
            SceneObject sum = Assert.Single(Result.Object.Below(list)!.Children);
            Assert.Equal("0", sum.Child("value")!.Get<Label>()!.Text);
        }
    }

    /// <summary>The gun that the starter pack shows off. Its own sale steps in as soon as the pack cannot be had any more.</summary>
    [Theory]
    [InlineData("on offer", true)]
    [InlineData("over", false)]
    [InlineData("another runs", false)]
    [InlineData("owned", false)]
    public void A_trial_always_ends_in_an_offer(string pack, bool offersPack)
    {
        UserData player = System.userData;
        // Lends the very gun of the starter pack, which is the only one the pack can be offered
        // for.
        int gun = player.MissionTrialId = player.GunTrialSkin = System.guntrainManager.TrialGunIDOnStarterPack;
        player.curPromo = pack == "another runs" ? 1 : 0;
        // The pack runs from the moment it was last opened. Now means that it has only begun, and
        // 0 that it ran out long ago.
        player.lastTimeOpenPromoPack = pack == "over" ? 0 : Clock.Now.Ticks;
        if (pack == "owned")
        {
            System.UnlockGunByEvent(gun, System.guntrainManager.TrialSkinIndexOnStarterPack);
        }

        End(MissionType.Trial, RegionMissionType.Main, won: true);
        Result.Close();
        // One of the two offers and never both: when the pack is offered the sale id is 0,
        // otherwise it is the lent gun.
        Assert.Equal((offersPack, offersPack ? 0 : gun), (System.ShowStarterPackOffer, System.SaleOffTrialGunId));
    }

    [Fact]
    public void Guns_that_were_all_lent_before_are_lent_in_turn()
    {
        var trials = System.guntrainManager;
        // Marks each gun in the table as lent before, so that none is left that is new.
        System.userData.MissionTriggerTrial = ConfigManager.instance.configItem.records.ConvertAll(gun => (int)gun.idItem);
        int gun = trials.GetTrialGunPosible();
        trials.CreateRegionDailyMission(gun);
        End(MissionType.Trial, RegionMissionType.Main, won: true);
        Run.Current.Step();
        // The victory ends the loan, and the next choice must move on although nothing new can be
        // found.
        Assert.Equal(0, System.userData.MissionTrialId);
        Assert.NotEqual(gun, trials.GetTrialGunPosible());
    }

    [Fact]
    public void A_click_beside_the_offered_video_does_not_turn_it_down()
    {
        End(MissionType.RegionMission, RegionMissionType.Main, won: true);
        Assert.True(Run.Current.StepUntil(() => Result.idShow == 1, 6f));
        SceneObject prompt = Result.Object.Child("goMain/Content/goBtnQuit")!;
        Assert.True(Run.Current.StepUntil(() => prompt.Child("BtnContinue")!.ActiveInScene, 12f));
        // Switched on by hand, so the test needs no video network.
        prompt.Child("BtnVideo")!.Active = true;
        // The click goes to the area around the buttons. While a video is offered it is ignored,
        // as it may be a miss; without the video button the same click closes the result.
        prompt.Send("OnClick");
        Assert.False(Result.isClosing);
        prompt.Child("BtnVideo")!.Active = false;
        prompt.Send("OnClick");
        Assert.True(Result.isClosing);
    }

    [Fact]
    public void An_offered_video_that_is_closed_early_takes_its_button_along()
    {
        // Gives the game a video to offer, without which the button would not come up.
        Screens.HeldVideos.Install();
        End(MissionType.RegionMission, RegionMissionType.Main, won: true);
        Assert.True(Run.Current.StepUntil(() => Result.idShow == 1, 6f));
        SceneObject prompt = Result.Object.Child("goMain/Content/goBtnQuit")!;
        Assert.True(Run.Current.StepUntil(() => prompt.Child("BtnVideo")!.ActiveInScene, 20f));
        System.adsController.UpdateVideoAdsStatus(SEGMENT_ID.WIN_GAME); // Closed early.
        // The button may take a moment to go, but not longer than this.
        Run.Current.StepFor(1.1f);
        Assert.False(prompt.Child("BtnVideo")!.Active);
    }

    [Fact]
    public void The_video_s_button_waits_until_the_offer_above_it_is_closed()
    {
        Screens.HeldVideos.Install();
        End(MissionType.RegionMission, RegionMissionType.Main, won: true);
        // The other offer opens by itself during the report, and the video's button lies beneath
        // it.
        Assert.True(Run.Current.StepUntil(() => GuiManager.instance.IsExtraRewardUIActiveSelf, 20f));
        Widget button = Result.Object.Child("goMain/Content/goBtnQuit/BtnVideo")!.Get<Widget>()!;
        Run.Current.StepFor(0.5f);
        // The button is switched on but fully transparent. After half a second it would have begun
        // to show if it did not wait.
        Assert.Equal((true, 0f), (button.Object.Active, button.Alpha));
        GuiManager.instance.extraRewardUI.Hide();
        Run.Current.StepFor(0.5f);
        Assert.Equal((true, 1f), (button.Object.Active, button.Alpha));
    }

    [Fact]
    public void A_total_that_grows_keeps_its_size()
    {
        End(MissionType.RegionMission, RegionMissionType.Main, won: true);
        // Made apart from the screen, so that nothing else changes its text between the
        // measurements.
        var chip = Templates.Create("Prefab/UI/EndBattle_ItemTotal")!.Get<EndBattleItemAlignment>()!;
        chip.number.Text = "12";
        float width = chip.Align();
        chip.number.Text = "4";
        // A shorter number must give a narrower chip, by at least 1, and never an empty one.
        Assert.InRange(chip.Align(), 1f, width - 1f);
        chip.number.Text = "12";
        // Back at 12 the first width has to return. If Align built on its own last result, the
        // chip would drift with each new number.
        Assert.Equal(width, chip.Align(), 0.01f);
    }

    /// <summary>Three missions are won. The leaderboard hears of the next, and so does who has no cloud copy; farms have no end.</summary>
    [Theory]
    [InlineData(RegionMissionType.Main, 3, true, "4", true)]
    [InlineData(RegionMissionType.Special, 2, true, "4", true)]
    [InlineData(RegionMissionType.Main, 1, true, "3", false)]
    [InlineData(RegionMissionType.Farm, 1, true, "3", false)]
    [InlineData(RegionMissionType.Main, 3, false, "", false)]
    public void Only_a_new_mission_brings_the_campaign_on(
        RegionMissionType kind,
        int mission,
        bool won,
        string score,
        bool isReminded
    )
    {
        // Scores are sent only for a player who is signed in, and the steps give the sign-in time
        // to finish.
        System.gPGSManager.SignIn(_ => { });
        Run.Current.StepFor(0.1f);
        // Main mission 3 and special mission 2 are next, so 2 + 1 = 3 missions are won. A new one
        // of either kind makes the score 4; repeating mission 1 or a supply run leaves it at 3.
        RegionStoreData progress = System.regionManager.curRegion.storeData;
        (progress.curmainmisson, progress.curspecialmission) = (3, 2);
        Prepare(MissionType.RegionMission, kind, won);
        // Prepare sets mission 1, so the mission of the row must be put in after it and before the
        // screen settles the battle.
        System.regionManager.curRegion.curMissionId = mission;
        GuiManager.instance.Show(GuiManager.instance.uiResultControl);
        Result.Close();
        Run.Current.StepFor(0.05f); // Scores follow the save.
        // A defeat sends no score at all, hence the empty text and not a 3.
        Assert.Equal((score, isReminded), (Preferences.GetText("standin_games_score_campaign"), System.isAskToSyncCloud));
    }

    [Fact]
    public void Each_supply_run_that_is_won_makes_way_for_another()
    {
        var region = System.regionManager.curRegion;
        // One past the last row: all supply runs have been won once, and the region now picks them
        // from its loop.
        region.storeData.curfarmmission = region.listFarmMission.Count + 1;
        // Repeated because the next run is drawn from several, and the answer must hold for each
        // draw.
        for (int run = 0; run < 10; run++)
        {
            Prepare(MissionType.RegionMission, RegionMissionType.Farm, won: true);
            region.curMissionId = region.listFarmMission.Count;
            BattleSettlement settlement = System.BeginSettlement();
            settlement.Settle();
            // Opened names the region and the kind that has something new, even though the row
            // just won was already won before.
            Assert.Equal((region.RegionId, RegionMissionType.Farm), settlement.Opened);
        }
    }

    /// <summary>
    /// What was gained since the constructor's 1000 cash and 10 gold. Experience starts at 0 and
    /// needs no subtraction.
    /// </summary>
    private static string Won() => $"cash {System.gameMoney - 1000} gold {System.payMoney - 10} xp {System.XP}";

    private static void End(MissionType type, RegionMissionType kind, bool won)
    {
        Prepare(type, kind, won);
        // Showing the screen starts the settlement, so all that it reads has to be set before.
        GuiManager.instance.Show(GuiManager.instance.uiResultControl);
    }

    /// <summary>
    /// Sets mission 1 on each call, so a test that wants another must choose it afterwards. Each
    /// call also adds another 25 cash to what was found.
    /// </summary>
    private static void Prepare(MissionType type, RegionMissionType kind, bool won)
    {
        System.missiontype = type;
        System.isWin = won;
        System.regionManager.curRegion.curMissionType = kind;
        System.regionManager.curRegion.curMissionId = 1;
        Gameplay.instance.AddTotalReward(new ConfigLuckyMissionGiftRecord { typeGift = eTypeLuckyGift.GameMoney, number = 25 });
    }
}
