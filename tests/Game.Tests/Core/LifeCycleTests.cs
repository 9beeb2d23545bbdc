/*
 * Drives a whole game through the window's events and checks its state, its clock and what reaches
 * the disk. Each test loads the map scene or begins the first play, steps the run until a wanted
 * game state comes, and then minimises, closes or drops the game. The saving tests dispose of the
 * first run and start a second one on the same data folder, so that only what was written to disk
 * can be found there. All of them share the run and the folder made for the test, and the VSystem
 * singleton of the run at hand.
 */
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.PlayerData;
using SableFen.Game.Settings;
using SableFen.Game.Tutorial;

namespace SableFen.Game.Tests.Core;

/// <summary>What a desktop does to a game: its window is minimised, loses focus, or is closed at any moment.</summary>
public sealed class LifeCycleTests : IDisposable
{
    /// <summary>
    /// Each test has a folder of its own, as xUnit makes a new instance of the class for every
    /// test.
    /// </summary>
    private readonly string folder = Directory.CreateTempSubdirectory("life").FullName;
    private readonly Run run;

    public LifeCycleTests() => run = new Run(new RunSettings { DataFolder = folder });

    private static VSystem Game => VSystem.instance;

    public void Dispose()
    {
        // Several tests have already disposed of the run by now, so a second Dispose must do no
        // harm. The folder goes last, when no run uses it.
        run.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void Time_stands_still_while_the_window_is_away_and_a_battle_comes_back_in_its_menu()
    {
        Scenes.Load((int)SceneID.Map);
        // The instance is null until the scene has made its system object, hence the question
        // mark.
        Assert.True(run.StepUntil(() => Game?.gameCurState == GameState.GAME_STATE_CHECK_SAVEGAME, 8f));
        MinimiseAndRestore();
        Assert.Equal((GameState.GAME_STATE_CHECK_SAVEGAME, 1f), (Game.gameCurState, Clock.Scale));

        // The touch prompt of a battle holds time whatever the window does.
        Game.EnterRegionBattle(1101);
        Assert.True(run.StepUntil(() => LoadingManager.instance.IsHolding, 60f));
        Assert.Equal(0f, Clock.Scale);
        MinimiseAndRestore();
        // Coming back must not set the scale to 1 blindly: the prompt had stopped time before the
        // window went away.
        Assert.Equal((GameState.GAME_STATE_ACTION_PHRASE, 0f), (Game.gameCurState, Clock.Scale));

        // Both calls are needed, in this order, to get past the touch prompt; the battle starts
        // some frames later.
        LoadingManager.instance.OnTouchToPlay();
        LoadingManager.instance.IsReadyPlay2();
        Assert.True(run.StepUntil(() => Game.isGameStarted, 10f));
        MinimiseAndRestore();
        // A running battle returns in its menu with time still stopped, unlike the start menu
        // above, which runs on at scale 1.
        Assert.Equal((GameState.GAME_STATE_IGM, 0f), (Game.gameCurState, Clock.Scale));
        Assert.Contains(Find.All<OptionController>(), menu => menu.Object.ActiveInScene);
    }

    [Fact]
    public void Only_played_minutes_count()
    {
        Scenes.Load((int)SceneID.Map);
        Assert.True(run.StepUntil(() => Game?.gameCurState == GameState.GAME_STATE_CHECK_SAVEGAME, 8f));
        // Brings the played time to about 89 seconds. The two seconds after the pause end near 91,
        // short of a second full minute, while the hour, if counted, would add sixty minutes.
        run.StepFor(89f - (float)(Clock.RealTime - Game.realTimeStartPlayingGame), 1f);
        long before = Game.playingTimeInMin;
        Game.OnApplicationPause(true);
        run.Post(() => Game.OnApplicationPause(false)); // as the window does: in the frame that lasted an hour
        run.Step(3600f);
        run.StepFor(2f, 1f);
        Assert.Equal(before, Game.playingTimeInMin);
    }

    /// <summary>The close button quits like the back key, without the confirmation.</summary>
    [Theory]
    [InlineData(GameState.GAME_STATE_CHECK_SAVEGAME)]
    [InlineData(GameState.GAME_STATE_LOADING_MAP)]
    [InlineData(GameState.GAME_STATE_MAP)]
    [InlineData(GameState.GAME_STATE_LOADING_SENCE)]
    [InlineData(GameState.GAME_STATE_ACTION_PHRASE)]
    [InlineData(GameState.GAME_STATE_IGM)]
    public void Closing_the_window_saves_in_every_state(GameState state)
    {
        Scenes.Load((int)SceneID.Map);
        Assert.True(run.StepUntil(() => Game?.gameCurState == GameState.GAME_STATE_CHECK_SAVEGAME, 8f));
        if (state is GameState.GAME_STATE_LOADING_MAP or GameState.GAME_STATE_MAP)
        {
            Game.SuperMenuPlay();
        }
        else if (state != GameState.GAME_STATE_CHECK_SAVEGAME)
        {
            // The loading, the action phase and the in-game menu all lie on the way into a battle,
            // so one call serves these three states.
            Game.EnterRegionBattle(1101);
        }

        Assert.True(
            run.StepUntil(
                () =>
                {
                    // The condition also acts: without the touch, the battle would hold at its
                    // prompt and never reach the menu state.
                    if (LoadingManager.instance.IsHolding)
                    {
                        LoadingManager.instance.OnTouchToPlay();
                        LoadingManager.instance.IsReadyPlay2();
                    }

                    if (state == GameState.GAME_STATE_IGM && Game.isGameStarted)
                    {
                        // Losing the focus in a started battle is what opens the menu. The other
                        // cases must not do it, or they could miss the state they wait for.
                        Game.OnApplicationFocus(false);
                    }

                    return Game.gameCurState == state;
                },
                60f
            )
        );
        // The sum is set after the last frame, so no save made while stepping can have caught it.
        Game.userData.payMoney = 4321;
        run.RaiseClosing();
        run.Dispose();

        using var next = new Run(new RunSettings { DataFolder = folder });
        // The system object has its user data as soon as it is added; no frame needs to be
        // stepped.
        Assert.Equal(4321, (int)new SceneObject("System").Add<VSystem>().userData.payMoney);
    }

    [Fact]
    public void Settings_changed_in_the_first_battle_outlast_it()
    {
        InitGame.Begin(isFirstPlay: true);
        Assert.True(run.StepUntil(() => Game?.gameCurState == GameState.GAME_STATE_CHECK_SAVEGAME, 8f));
        Game.userData.payMoney = 4321;
        Game.userData.isEnableSoundBG = false;
        // While the tutorial forbids saving, closing must still write the settings but leave out
        // the progress. The sound switch therefore survives and the money does not.
        TutorialManager.instance.isTutorialCanSave = false;
        run.RaiseClosing();
        run.Dispose();

        using var next = new Run(new RunSettings { DataFolder = folder });
        UserData player = new SceneObject("System").Add<VSystem>().userData;
        Assert.False(player.isEnableSoundBG);
        Assert.NotEqual(4321, (int)player.payMoney);
    }

    /// <summary>Without a word to the game: as when the computer goes out.</summary>
    [Fact]
    public void Settings_changed_in_a_battle_s_menu_outlast_a_killed_game()
    {
        Scenes.Load((int)SceneID.Map);
        Assert.True(run.StepUntil(() => Game?.gameCurState == GameState.GAME_STATE_CHECK_SAVEGAME, 8f));
        Game.EnterRegionBattle(1101);
        Assert.True(run.StepUntil(() => LoadingManager.instance.IsHolding, 60f));
        LoadingManager.instance.OnTouchToPlay();
        LoadingManager.instance.IsReadyPlay2();
        Assert.True(run.StepUntil(() => Game.isGameStarted, 10f));
        MinimiseAndRestore();
        Game.userData.isEnableSoundBG = false;
        // These few frames are the only chance to save, since no closing is raised afterwards.
        run.StepFor(0.2f);
        run.Dispose();

        using var next = new Run(new RunSettings { DataFolder = folder });
        Assert.False(new SceneObject("System").Add<VSystem>().userData.isEnableSoundBG);
    }

    /// <summary>
    /// Plays the events in the order focus lost, paused, resumed, focus gained. The resume is
    /// posted so that it runs within the frame of 600 seconds, and the frames at the end let the
    /// game settle before the caller looks at it.
    /// </summary>
    private void MinimiseAndRestore()
    {
        Game.OnApplicationFocus(false);
        Game.OnApplicationPause(true);
        Assert.Equal(0f, Clock.Scale);
        run.Post(() => Game.OnApplicationPause(false));
        run.Step(600f);
        Game.OnApplicationFocus(true);
        run.StepFor(0.2f);
    }
}
