using SableFen.Engine;
using SableFen.Game.Fx;
using SableFen.Game.Tutorial;
using SableFen.Game.Ui;

namespace SableFen.Game.Core;

/// <summary>The start menu and what may be asked in it.</summary>
public sealed partial class VSystem
{
    /// <summary>The start menu, until the player leaves it for good.</summary>
    public SceneObject? goSuperMenu;

    /// <summary>The logos are still showing.</summary>
    public bool isGameLogoShowing = true;

    private void ShowStartMenu()
    {
        ResetCloudCheck();
        GuiManager.instance.lockAllControl = false;
        userData.isLoginGoogle = Preferences.GetInt("isLoginGoogle", userData.isLoginGoogle ? 1 : 0) == 1;
        userData.isSynchonized = Preferences.GetInt("isSynchonized", userData.isSynchonized ? 1 : 0) == 1;
    }

    /// <summary>The logos are over.</summary>
    public void OpenStartMenu()
    {
        isGameLogoShowing = false;
        GuiManager.instance.StartMenu.Open();
        goSuperMenu = GuiManager.instance.StartMenu.Object;
        ReportSaveProblems();
    }

    /// <summary>The start menu's buttons go while the cloud copy is being loaded.</summary>
    public void SwitchStateEnterGameNormal(bool hideAll) => goSuperMenu.OrNone()?.Get<StartMenu>()?.ShowButtons(!hideAll);

    /// <summary>For who makes the player wait on the start menu. The next change of its buttons takes the line away.</summary>
    public void OpenCheckingStatus() => goSuperMenu.OrNone()?.Get<StartMenu>()?.ShowChecking();

    /// <summary>A short notice that fades by itself.</summary>
    public void ShowNotify(string strText) => GuiManager.instance.Notify.Show(UiScreen.Say(strText));

    /// <summary>What the back key says while a story keeps the player where he is.</summary>
    public void RefuseToLeaveStory() => ShowNotify("In tutorial mode, can't exit.");

    /// <summary>The back key, when no open screen wants it.</summary>
    private void StepBackKey()
    {
        if (!Keyboard.WasPressed(Key.Escape))
        {
            return;
        }

        if (gameCurState == GameState.GAME_STATE_ACTION_PHRASE)
        {
            // The HUD takes the key unless a story has hidden it.
            if (TutorialManager.instance.isLockAllControlGamePlay)
            {
                PauseRunningBattle();
            }
        }
        else if (IsStoryPlaying || TutorialManager.instance.isTutorialActive)
        {
            RefuseToLeaveStory();
        }
        else if (!isGameLogoShowing && gameCurState is GameState.GAME_STATE_CHECK_SAVEGAME or GameState.GAME_STATE_MAP)
        {
            SoundManager.instance.BackKey();
            AskToExitGame();
        }
    }
}
