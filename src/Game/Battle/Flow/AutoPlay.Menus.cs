using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Ui;

namespace SableFen.Game.Battle.Flow;

/// <summary>Finds its way through the menus: from the map into a battle, and back.</summary>
public sealed partial class AutoPlay
{
    private const double Thinks = 1.5;

    private bool needchecknewaction;
    private double timenewaction;

    /// <summary>Something new is on the screen: it acts a moment later.</summary>
    public void CheckNewAction()
    {
        if (isAutoProcessMission)
        {
            needchecknewaction = true;
            timenewaction = Clock.RealTime + Thinks;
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

    // Written by the map and the screens around a battle.
    partial void PressOnMap();

    partial void LeaveResult();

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
                LeaveResult();
                break;
            case GameState.GAME_STATE_MAP:
                PressOnMap();
                break;
        }
    }
}
