using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Ui;

namespace SableFen.Game.Battle.Flow;

/// <summary>Finds its way through the menus: from the map into a battle, and back.</summary>
public sealed partial class AutoPlay
{
    private const double ThinkSeconds = 1.5;

    private bool needchecknewaction;
    private double timenewaction;

    /// <summary>Something new is on the screen: it acts a moment later.</summary>
    public void CheckNewAction()
    {
        if (isAutoProcessMission)
        {
            needchecknewaction = true;
            timenewaction = Clock.RealTime + ThinkSeconds;
        }
    }

    /// <summary>Every frame, whatever the game does.</summary>
    public void Update()
    {
        if (isAutoProcessMission && needchecknewaction && Clock.RealTime > timenewaction)
        {
            needchecknewaction = false;
            Act();
        }
    }

    /// <summary>From the map to the region, and into the mission that it shows.</summary>
    private void PressOnMap()
    {
        if (GuiManager.instance.Existing<Arsenal.Loadout.BattleEquip>() is { IsOpen: true } loadout)
        {
            loadout.OnPlayClick();
        }
        else if (
            game.subMapState == SubMapState.MAP_STATE_REGION
            && GuiManager.instance.guiRegionMapController.regionMap is { } region
        )
        {
            region.StartMissionOk();
        }
        else
        {
            GuiManager.instance.bigMap.QuickPlay();
            CheckNewAction();
        }
    }

    private void Act()
    {
        if (VMessageBox.instance.isMessageBoxShowing)
        {
            VMessageBox.instance.Hide();
            CheckNewAction();
            return;
        }

        switch (game.gameCurState)
        {
            case GameState.GAME_STATE_LOADING_SENCE or GameState.GAME_STATE_ACTION_PHRASE when LoadingManager.instance.IsHolding:
                LoadingManager.instance.OnTouchToPlay();
                LoadingManager.instance.IsReadyPlay2();
                break;
            case GameState.GAME_STATE_ACTION_PHRASE when game.isGameEnded:
                GuiManager.instance.uiResultControl.GetControlResult()?.Close();
                break;
            case GameState.GAME_STATE_MAP:
                PressOnMap();
                break;
        }
    }
}
