/*
 * Resumes a battle from its menu, or asks whether to leave it and then does so. Leaving is refused
 * while the tutorial or a story is playing, and the same test decides how the exit button looks.
 * The menu passes in its own closing action, so this code does not depend on which menu is open.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Fx;
using SableFen.Game.Tutorial;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Core;

/// <summary>The two ways out of a battle's menu.</summary>
public sealed partial class VSystem
{
    private const int TextLeaveMission = 5502;
    private const int TextEndRun = 5239;

    /// <summary>Of the menu and its question together.</summary>
    private const float MenuDarkness = 0.92f;

    public void ResumeFromMenu()
    {
        SoundManager.instance.SetEnableSoundBG();
        BattleResumed();
        gameNextState = GameState.GAME_STATE_ACTION_PHRASE;
    }

    /// <summary>The first story must be played to its end.</summary>
    private static bool MayLeaveBattle => !VTutorialManager.isTutorialPlay && !instance.IsStoryPlaying;

    /// <summary>The button says why when it is pressed, so it only looks locked.</summary>
    public static void ShowWayOut(Button button) =>
        button.Style = MayLeaveBattle ? Kit.LookOf(ButtonKind.Second) : Kit.ButtonLocked;

    public void AskToLeaveBattle(Action closeMenu, bool reopensRegion = true)
    {
        VMessageBox box = VMessageBox.instance;
        if (!MayLeaveBattle)
        {
            box.Show(VMessageType.Information, Say("information"), Say("Can't exit. You must complete the tutorial first."));
            return;
        }

        // Fixed before the question is shown, so a yes ends the same kind of mission that the text
        // described. Only a run's text carries the percentage of reward lost.
        bool isRun = missiontype is MissionType.Endless or MissionType.AR;
        string question = isRun ? VUtil.ParseString(TextEndRun, [percentLoseReward]) : VUtil.GetString(TextLeaveMission);
        box.Show(VMessageType.Question, VUtil.GetString(ConfirmTitle), question, Yes, box.Hide);

        // Runs only on a yes; a no hides the question and leaves the menu open.
        void Yes()
        {
            box.Hide();
            closeMenu();
            FadingShade.Leave(MenuDarkness);
            if (isRun)
            {
                EndEndlessRun();
            }
            else
            {
                LeaveBattle();
                // The operator can only clear the flag: true keeps whatever value it had, false
                // forces it off.
                GuiManager.instance.autoShowQ &= reopensRegion;
            }
        }
    }
}
