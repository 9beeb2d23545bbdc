/*
 * Checks that the developer's cheats and panels are out of reach without their switch and change
 * the game with it. EnterMap sets the switch and goes from the menu to the map; EnterBattle builds
 * on it and jumps into a battle by the fast login state. From there the tests press buttons by
 * name, type into the inputs and compare the game's state.
 */
using SableFen.Engine;
using SableFen.Game.Campaign;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Developer;
using static SableFen.Screens.Moments;

namespace SableFen.Game.Tests.Ui;

/// <summary>
/// The fixture stops before the map, because EnterMap has to set the switch first.
/// </summary>
public sealed class DeveloperToolTests() : MapFixture(isBeforeMap: true)
{
    [Fact]
    public void Without_the_switch_nothing_is_in_reach()
    {
        EnterMap(isDeveloper: false);
        // The mission number and the achievement cheat are static, so they can be read, and must
        // be at rest, even though no panel exists.
        Assert.Equal((null, 0, false), (FastPlay.instance, FastPlay.missionID, FastPlay.isCheatAchievement));
        Assert.Null(Find.Named("BtnQuests") ?? Find.Named("BtnLogs"));
    }

    [Fact]
    public void The_panels_inputs_reach_the_game_and_the_log_box_keeps_the_newest_first()
    {
        EnterMap(isDeveloper: true);
        Click("BtnShowHideCheats");
        Click("cbAchievement");
        Find.Named("MissionId")!.Get<TextInput>()!.Text = "3";
        Game.missiontype = MissionType.Normal;
        // No mission was picked on the map: the number typed into the panel decides.
        Assert.Equal(3, Game.GetCurMissionSelect().battleInfoID);
        Assert.All(Game.achievementManager.ListCurrent(), row => Assert.True(Game.achievementManager.CanClaim(row)));

        Log.Info("first");
        // Written between the two others, so that its absence below shows that warnings are left
        // out, not merely late.
        Log.Warning("dropped");
        Log.Info("second");

        // The log is the process's: other tests' lines come in between.
        string[] kept = Find.All<BoxLogs>().Single().strConsoleLogs.Split('\n');
        Assert.Equal(["--> second", "--> first"], kept.Where(line => line is "--> first" or "--> dropped" or "--> second"));
    }

    [Fact]
    public void A_typed_gun_trial_is_played_in_place_of_a_map_mission()
    {
        // Serves as the typed number and as the expected gun, since a trial's number is the ID of
        // its gun.
        const int Trial = 7;
        EnterMap(isDeveloper: true);
        Click("BtnShowHideCheats");
        Click("cbTrial");
        Find.Named("MissionId")!.Get<TextInput>()!.Text = $"{Trial}";
        Game.missiontype = MissionType.Normal;
        // Picks an ordinary mission and presses start, where the typed trial has to take its
        // place.
        Gui.bigMap.Battle(Game.userData.dicMission.Keys.First());
        Gui.controlMission.OnStartClick();
        EnterBattle();
        Assert.Equal((MissionType.Trial, Trial), (Game.missiontype, Game.player!.gun.gunID));
    }

    [Fact]
    public void The_fast_login_reaches_a_battle_whose_panels_pause_and_change_it()
    {
        EnterBattle();

        DeveloperPanel.Open(Gui.uiPlayerSettingController);
        TextInput gold = Find.Named("payMoney")!.Get<TextInput>()!;
        // Not a number, so OK must neither close the panel nor end the pause. The same input is
        // then corrected and accepted.
        gold.Text = "many";
        Click("BtnOK");
        Assert.Equal(GameState.GAME_STATE_IGM, Game.gameCurState);
        gold.Text = "321";
        Click("BtnOK");
        Assert.Equal((321, GameState.GAME_STATE_ACTION_PHRASE), (Game.payMoney, Game.gameNextState));

        DeveloperPanel.Open(Gui.uiShowHideModelControl);
        Click("GunOKBtn");
        Click("OptionOKBtn");
        // Passes only if each skinned renderer below the player is off after the two OK buttons.
        Assert.DoesNotContain(Game.player!.Object.GetAllBelow<SkinnedRenderer>(), renderer => renderer.On);

        DeveloperPanel.Open(Gui.uiReplayControl);
        Click("OKBtn");
        Run.StepFor(3f);
        Assert.Equal(GameState.GAME_STATE_ACTION_PHRASE, Game.gameCurState);
    }

    [Fact]
    public void The_cheats_that_stay_on_the_map_do_what_they_say()
    {
        EnterMap(isDeveloper: true);
        // Values for the cheats to act on: spins to reset, and purchases in cents. The history
        // groups them by price, so 199 twice and 499 once become "1.99$ X 2" and "4.99$ X 1".
        Game.userData.playGoldSpinTime = 3;
        Game.userData.boughtMoneyCount.AddRange([199, 499, 199]);
        Click("BtnShowHideCheats");
        // The cast is needed because a collection expression has no type of its own to loop over.
        foreach (
            string cheat in (string[])
                [
                    "Resetcasinocost",
                    "Resetinvitations",
                    "Newdayofads",
                    "Nextloadingtip",
                    "Rankup",
                    "Freechestsoon",
                    "Paymenthistory",
                ]
        )
        {
            Click($"Cheat{cheat}");
        }

        Assert.Equal((0, 2), (Game.userData.playGoldSpinTime, (int)Game.XP));
        Assert.Contains("1.99$ X 2\n4.99$ X 1\n", Texts());
        // Starts from the language whose successor is US, so that the cheat's step is known.
        Game.ChangeLang(Country_Use_Lang.TUR);
        Click("CheatNextlanguage");
        Assert.Equal((int)Country_Use_Lang.US, Game.userData.langUse);
        Click("CheatSetusertype");
        // Setting the user type also empties the list of purchases, which held three entries until
        // now.
        Assert.Equal((4, 2, 0), (Game.level, Game.userData.inventory.Count, Game.userData.boughtMoneyCount.Count));
    }

    [Fact]
    public void The_pause_screen_resumes_and_leaves_without_reopening_the_region()
    {
        EnterBattle();
        Pause();
        Click("BtnResume");
        Run.StepFor(0.2f);
        Assert.Equal(GameState.GAME_STATE_ACTION_PHRASE, Game.gameCurState);
        Pause();
        Click("BtnExit");
        Click("BtnYes");
        Until(() => Game.gameCurState == GameState.GAME_STATE_MAP);
        // The extra second gives a region screen the time to open, if leaving the battle were to
        // bring one back.
        Run.StepFor(1f);
        Assert.Equal(SubMapState.MAP_STATE_NONE, Game.subMapState);

        // Opens the screen and asks for the paused state directly, without the battle's own button
        // or key.
        static void Pause()
        {
            Gui.Show(Gui.pauseGameUIController);
            Game.gameNextState = GameState.GAME_STATE_IGM;
        }
    }

    [Theory]
    [InlineData(false, 0)]
    [InlineData(true, 4)]
    public void The_explorer_gizmo_is_drawn_for_developers_only(bool isDeveloper, int lines)
    {
        // Set before the component is added and stepped, so that it meets the switch in its final
        // position.
        Game.isUseCheat = isDeveloper;
        var thing = new SceneObject("Marked");
        thing.Add<Developer.Probes.Explorer>();
        Run.Step();
        Assert.Equal(lines, thing.GetAllBelow<LineRenderer>().Count);
    }

    /// <summary>
    /// Waits for the start and for the controls to be unlocked, so that callers can click at once.
    /// It passes through EnterMap, and so always turns the developer switch on.
    /// </summary>
    private void EnterBattle()
    {
        EnterMap(isDeveloper: true);
        Game.gameNextState = GameState.GAME_STATE_FASTLOGIN;
        Until(() => Game.isGameStarted && !Gui.lockAllControl);
        Assert.Equal(((int)SceneID.Hospital, ""), (Scenes.Current, LoadingManager.instance.Caption));
    }

    private void EnterMap(bool isDeveloper)
    {
        Game.isUseCheat = isDeveloper;
        Game.SuperMenuPlay();
        // The map state alone is not enough: the transition must be over and the map must take
        // clicks, or the caller's next click could come too early.
        Until(() => Game.gameCurState == GameState.GAME_STATE_MAP && TransitionManager.instance!.IsIdle && ControlMap2D.MayClick);
    }
}
