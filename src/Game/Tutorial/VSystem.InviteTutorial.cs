using SableFen.Engine;
using SableFen.Game.Tutorial;
using SableFen.Game.Ui;

namespace SableFen.Game.Core;

public sealed partial class VSystem
{
    /// <summary>Arms the tutorial on inviting friends as soon as the map is free.</summary>
    public void ActiveTutorialInviteFriends() => StartRoutine(ArmInviteTutorial());

    /// <summary>For a routine that must outlast the object that starts it.</summary>
    public void StartCoroutine_Temp(IEnumerator<Wait> routine) => StartRoutine(routine);

    private IEnumerator<Wait> ArmInviteTutorial()
    {
        GuiManager gui = GuiManager.instance;
        do
        {
            yield return Wait.Seconds(0.25f);
        } while (gameCurState != GameState.GAME_STATE_MAP || subMapState != SubMapState.MAP_STATE_NONE || gui.IsReopeningPending);

        VTutorialManager.isActiveTutorial2 = userData.tutorialStep2Active = isGameResourceChanged = true;
    }
}
