using SableFen.Engine;
using SableFen.Game.Core;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Ui;

/// <summary>Giving up a battle from its menu.</summary>
public sealed partial class OptionController
{
    private const int LeaveMission = 5502;
    private const int EndRun = 5239;

    public void OnExitClick()
    {
        if (System.IsStoryPlaying)
        {
            VMessageBox.instance.Show(
                VMessageType.Information,
                Say("information"),
                Say("Can't exit. You must complete the tutorial first.")
            );
            return;
        }

        bool endless = System.missiontype is MissionType.Endless or MissionType.AR;
        VMessageBox.instance.Show(
            VMessageType.Question,
            Say("Confirm"),
            VUtil.GetString(endless ? EndRun : LeaveMission),
            endless ? EndEndless : LeaveBattle,
            VMessageBox.instance.Hide
        );
    }

    /// <summary>An endless run is over here and now, with its result.</summary>
    private void EndEndless()
    {
        VMessageBox.instance.Hide();
        Close();
        System.gameNextState = GameState.GAME_STATE_ACTION_PHRASE;
        System.CallMusicSettingChange(heard: true);
        System.CallBattleAbandoned(withResult: true);
        GuiManager.instance.Show(GuiManager.instance.uiResultControl);
    }

    private void LeaveBattle()
    {
        VMessageBox.instance.Hide();
        GuiManager.instance.autoShowQ = true;
        System.CallBattleAbandoned(withResult: false);
        System.curTimeScale = 1f;
        Clock.Scale = 1f;
        System.missiontype = MissionType.Normal;
        System.endBattle = true;
        System.SaveGameLocal(false);
        Close();
        System.gameNextState = GameState.GAME_STATE_LOADING_MAP;
    }
}
