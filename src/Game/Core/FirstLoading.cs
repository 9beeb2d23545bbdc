/*
 * Takes the player from the start menu to the world map in steps marked for this class and
 * numbered 2 to 98. The config is set up first, then the map's interface, then its scene, and the
 * state changes last, when there is a map to show.
 */
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Ui;

namespace SableFen.Game.Core;

/// <summary>From the start menu to the world map.</summary>
public sealed class FirstLoading(LoadingManager manager) : Loading(manager)
{
    [LoadingStep(typeof(FirstLoading), 2, "Config Init")]
    private static void EnterGame()
    {
        ConfigManager.instance.Init();
        VSystem.instance.CallEnterGameTrigger();
    }

    [LoadingStep(typeof(FirstLoading), 94)]
    private static void MakeMap() => GuiManager.instance.bigMap.Init();

    [LoadingStep(typeof(FirstLoading), 95, "Load Map", Weight = 4)]
    private static IEnumerator<Wait> LoadMap(Loading loading) => MapLoading.LoadScene(loading, (int)SceneID.Map);

    [LoadingStep(typeof(FirstLoading), 98, "SwitchState MAP")]
    private static void ShowMap() => VSystem.instance.gameNextState = GameState.GAME_STATE_MAP;
}
