using SableFen.Game.Developer;

namespace SableFen.Game.Core;

/// <summary>What only the developers' tools ask of the system.</summary>
public sealed partial class VSystem
{
    public event Action? OnZombieQualityChanged;

    /// <summary>Setting it ends the battle: models are chosen while one loads.</summary>
    public ZombieQuality zombieQuality
    {
        get;
        set
        {
            field = value;
            OnZombieQualityChanged?.Invoke();
            gameNextState = GameState.GAME_STATE_LOADING_MAP;
        }
    } = ZombieQuality.High;

    internal static SceneID FastLoginScene => FastLogin.instance.Scene;

    private void EnterFastLogin()
    {
        isGameLogoShowing = false;
        curMissionSelect = 1;
        LoadingManager.instance.LoadToScene(FastLoginScene);
    }
}
