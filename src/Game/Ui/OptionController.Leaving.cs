/*
 * Handles the request to leave a battle: it is refused during a tutorial or story, and otherwise
 * put to the player as a question whose text and action depend on the mission type.
 */
using SableFen.Game.Core;
using SableFen.Game.Tutorial;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Ui;

/// <summary>Giving up a battle from its menu.</summary>
public sealed partial class OptionController
{
    private const int LeaveMission = 5502;
    private const int EndRun = 5239;

    /// <summary>
    /// The tutorial and story check comes first, so it holds for endless missions too.
    /// </summary>
    public void OnExitClick()
    {
        if (VTutorialManager.isTutorialPlay || System.IsStoryPlaying)
        {
            VMessageBox.instance.Show(
                VMessageType.Information,
                Say("information"),
                Say("Can't exit. You must complete the tutorial first.")
            );
        }
        else if (System.missiontype is MissionType.Endless or MissionType.AR)
        {
            OnExitEndless();
        }
        else
        {
            Confirm(LeaveMission, System.LeaveBattle);
        }
    }

    public void OnExitEndless() => Confirm(EndRun, System.EndEndlessRun);

    private void Confirm(int question, Action leave)
    {
        VMessageBox box = VMessageBox.instance;
        box.Show(VMessageType.Question, Say("Confirm"), VUtil.GetString(question), Yes, box.Hide);

        // The box and the menu are closed before the leaving starts. Declining hides only the box.
        void Yes()
        {
            box.Hide();
            Close();
            leave();
        }
    }
}
