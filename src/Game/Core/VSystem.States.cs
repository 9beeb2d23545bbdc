using SableFen.Engine;
using SableFen.Game.Config;

namespace SableFen.Game.Core;

/// <summary>
/// The state of the game. Everybody else only writes <see cref="gameNextState"/>; at most one change is applied a frame.
/// </summary>
public sealed partial class VSystem
{
    public GameState gameNextState;
    public GameState gameOldState;

    private GameState _gamecurstate;
    private SubMapState _submapstate;

    public GameState gameCurState
    {
        get => _gamecurstate;
        set
        {
            _gamecurstate = value;
            _autoPlay?.CheckNewAction();
        }
    }

    /// <summary>The screen open on the world map; each screen writes it when it shows and hides.</summary>
    public SubMapState subMapState
    {
        get => _submapstate;
        set
        {
            _submapstate = value;
            _autoPlay?.CheckNewAction();
        }
    }

    public void SwitchState(GameState nextState) => gameNextState = nextState;

    /// <summary>Game time stands still until <see cref="ResumeGame"/>. Battles against other players never stand still.</summary>
    public void PauseGame() => Clock.IsPaused |= gameCurState != GameState.GAME_STATE_NONE && !isInPvpBattle();

    /// <summary>For a dead player who may come back it stands still, whoever else lets it go on.</summary>
    public void ResumeGame() => Clock.IsPaused = isGameAskRevive;

    /// <summary>The battle is one against another player.</summary>
    public bool isInPvpBattle() => player.Exists() && regionMissionType == RegionMissionType.PvP;

    private void ApplyNextState()
    {
        if (gameNextState == gameCurState)
        {
            return;
        }

        gameOldState = gameCurState;
        gameCurState = gameNextState;
        Log.Info(gameCurState.ToString());
        UpdateBanner();
        EnterState(gameCurState);
    }

    private void EnterState(GameState state)
    {
        switch (state)
        {
            case GameState.GAME_STATE_SPLASH:
                break;
            case GameState.GAME_STATE_CHECK_REQUIREMENT:
                SwitchStateEnterGameNormal(hideAll: false);
                gameNextState = GameState.GAME_STATE_CHECK_SAVEGAME;
                break;
            case GameState.GAME_STATE_CHECK_SAVEGAME:
                ShowStartMenu();
                break;
            case GameState.GAME_STATE_LOADING_MAP:
                LeaveForMap();
                break;
            case GameState.GAME_STATE_MAP:
                subMapState = SubMapState.MAP_STATE_NONE;
                ConnectStore();
                CheckForShowingAd();
                break;
            case GameState.GAME_STATE_LOADING_SENCE:
                LoadBattleScene();
                break;
            case GameState.GAME_STATE_FASTLOGIN:
                EnterFastLogin();
                break;
            case GameState.GAME_STATE_ACTION_PHRASE:
                EnterBattle();
                break;
            case GameState.GAME_STATE_IGM:
                if (gameOldState == GameState.GAME_STATE_ACTION_PHRASE)
                {
                    PauseGame();
                    isGamePaused = true;
                }

                break;
            default:
                player?.UnLoad();
                break;
        }
    }

    private void LeaveForMap()
    {
        if (gameOldState == GameState.GAME_STATE_IGM)
        {
            ResumeGame();
            isGamePaused = false;
        }

        endBattle = true;
        LoadingManager.instance.LoadToScene(SceneID.Map);
    }

    private void EnterBattle()
    {
        endBattle = false;
        if (gameOldState is GameState.GAME_STATE_LOADING_SENCE or GameState.GAME_STATE_FASTLOGIN)
        {
            isGameStarted = false;
            player?.Init();
            PauseGame(); // The end of the battle's loading lets time go on.
        }
        else if (gameOldState == GameState.GAME_STATE_IGM)
        {
            ResumeGame();
            isGamePaused = false;
        }
    }
}
