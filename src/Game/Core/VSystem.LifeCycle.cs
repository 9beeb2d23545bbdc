using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Config;
using SableFen.Game.Cutscenes;
using SableFen.Game.Net;
using SableFen.Game.Tutorial;
using SableFen.Game.Ui;

namespace SableFen.Game.Core;

/// <summary>Leaving the game for a while, for good, or to begin it anew in place.</summary>
public sealed partial class VSystem
{
    /// <summary>Minutes played in all.</summary>
    public long playingTimeInMin;

    /// <summary>Real time at which the present slice of playing began.</summary>
    public double realTimeStartPlayingGame;

    /// <summary>New players are told the tutorial's stories. Off, they count as told.</summary>
    public bool isShowFirstPlay = InitGame.IsFirstPlayShown;

    private bool isInFront = GameWindow.HasFocus;

    /// <summary>The player can see the game: its window is neither minimised nor behind another one.</summary>
    public bool IsSeen => isInFront && !isGamePaused;

    private const int TitleLeave = 3003;
    private const int TextLeave = 3004;

    private void WatchWindow()
    {
        GameWindow.MinimisedChanged += OnApplicationPause;
        GameWindow.FocusChanged += OnApplicationFocus;
        Run.Current.Closing += SaveBeforeQuit;
        Run.Current.Saving += JoinWrite;
    }

    private void UnwatchWindow()
    {
        GameWindow.MinimisedChanged -= OnApplicationPause;
        GameWindow.FocusChanged -= OnApplicationFocus;
        Run.Current.Closing -= SaveBeforeQuit;
        Run.Current.Saving -= JoinWrite;
    }

    /// <summary>The window was minimised, or is back.</summary>
    public void OnApplicationPause(bool pauseStatus)
    {
        isGamePaused = pauseStatus;
        firebaseMsgController.OnApplicationPause(pauseStatus);
        if (pauseStatus)
        {
            OpenMenuOfRunningBattle();
            CountPlayedMinutes();
            Preferences.SetText("playingTimeInMin", $"{playingTimeInMin}");
            Preferences.Save();
            PauseGame();
            trackingManager.LogFirebase_Session_Result();
            return;
        }

        realTimeStartPlayingGame = Clock.RealTime;
        if (ServerConfigManager.instance.HaveServerTime)
        {
            GetServerTimeOnly();
        }

        RefreshSeasons();
        CheckPendingLike();
        bool stands = gameCurState == GameState.GAME_STATE_IGM || gameNextState == GameState.GAME_STATE_IGM;
        if (!stands && !(LoadingManager.IsInstanceValid() && LoadingManager.instance.IsHolding))
        {
            ResumeGame();
        }
    }

    /// <summary>The window lost focus: a battle must not go on unseen.</summary>
    public void OnApplicationFocus(bool focus)
    {
        isInFront = focus;
        if (!focus)
        {
            PauseRunningBattle();
        }
    }

    /// <summary>Opens the menu at once, also where something lies over the HUD's button.</summary>
    public void PauseRunningBattle()
    {
        if (OpenMenuOfRunningBattle())
        {
            PauseGame();
            isGamePaused = true;
        }
    }

    /// <summary>The question behind the back key and the map's exit button.</summary>
    public void AskToExitGame() =>
        VMessageBox.instance.Show(
            VMessageType.ExitGame,
            VUtil.GetString(TitleLeave),
            VUtil.GetString(TextLeave),
            DoPreApplicationQuit,
            VMessageBox.instance.Hide,
            txtYes: "EXIT",
            txtNo: "STAY"
        );

    /// <summary>Saves what may be saved, then ends the game.</summary>
    public void DoPreApplicationQuit()
    {
        SaveBeforeQuit();
        Run.Current.Closing -= SaveBeforeQuit;
        StopAllRoutines();
        Run.Current.Quit();
    }

    /// <summary>Begins the game anew in place, as after a profile came from the cloud.</summary>
    public void RestartGame(float waitingTime = 0f) => StartRoutine(DestroyedGame(waitingTime));

    /// <summary>Adds a played minute about once a minute.</summary>
    private void CheckUpdateTimePlayingGame()
    {
        if (Clock.RealTime - realTimeStartPlayingGame >= 60.0)
        {
            CountPlayedMinutes();
        }
    }

    private void CountPlayedMinutes()
    {
        playingTimeInMin += (long)Math.Round((Clock.RealTime - realTimeStartPlayingGame) / 60.0);
        realTimeStartPlayingGame = Clock.RealTime;
    }

    private void SaveBeforeQuit()
    {
        if (gameCurState == GameState.GAME_STATE_MAP)
        {
            CheckReStoreBoostIfUnused();
        }

        CountPlayedMinutes();
        SettleBattle();
        bool tutorialUnfinished = isShowFirstPlay && userData.tutorialStep < ConfigManager.instance.configTutorial.GetEndTuto();
        if (!tutorialUnfinished && gameCurState >= GameState.GAME_STATE_CHECK_REQUIREMENT)
        {
            SaveGameLocal();
        }

        SaveSettings();
    }

    private IEnumerator<Wait> DestroyedGame(float waitingTime)
    {
        CDebug.Log("Restart GAME");
        yield return waitingTime > 0f ? Wait.Seconds(waitingTime) : Wait.Frame;
        UnloadContent();
        Run.Current.Restart(() =>
        {
            s_isRestartSession = true;
            Scenes.LoadInBackground((int)SceneID.Map);
        });
    }

    /// <summary>True when a battle was being fought and now shows its menu. A decided one only plays out its end.</summary>
    private bool OpenMenuOfRunningBattle()
    {
        if (
            gameCurState != GameState.GAME_STATE_ACTION_PHRASE
            || !isGameStarted
            || isGameEnded
            || isWin
            || Gameplay.instance.IsDecided
            || isGameAskRevive
            || CutSceneManager.isPlayingCutScene
        )
        {
            return false;
        }

        ShowBattleMenu();
        gameOldState = gameCurState;
        gameCurState = gameNextState = GameState.GAME_STATE_IGM;
        return true;
    }

    /// <summary>The first tutorial story is running: it may be paused, but not left.</summary>
    public bool IsStoryPlaying =>
        TutorialManager.instance.IsTutorialPlay(TutorialManager.STORIES.FIRSTSTORY, TutorialManager.SPECSTEP.NONE);
}
