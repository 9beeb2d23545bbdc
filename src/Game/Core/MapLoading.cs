using SableFen.Engine;

namespace SableFen.Game.Core;

/// <summary>From anywhere else back to the world map. The game was saved before it begins.</summary>
public sealed class MapLoading(LoadingManager manager) : Loading(manager)
{
    /// <summary>Loads a scene while the loading shows its progress. The next step finds the new scene's objects.</summary>
    public static IEnumerator<Wait> LoadScene(Loading loading, int number)
    {
        SceneLoading scene = Scenes.LoadInBackground(number);
        while (!scene.IsDone)
        {
            loading.Part = scene.Progress;
            yield return Wait.Frame;
        }
    }

    [LoadingStep(typeof(MapLoading), 8, "Mesh Pool clear")]
    private static void EnterGame() => VSystem.instance.CallEnterGameTrigger();

    [LoadingStep(typeof(MapLoading), 16)]
    private static void CollectGarbage() => SoundOutput.PlayThrough(GC.Collect);

    [LoadingStep(typeof(MapLoading), 50, "Load Map", Weight = 10)]
    private static IEnumerator<Wait> LoadMap(Loading loading) => LoadScene(loading, (int)SceneID.Map);

    [LoadingStep(typeof(MapLoading), 99, "SwitchState Map")]
    private static void ShowMap() => VSystem.instance.gameNextState = GameState.GAME_STATE_MAP;
}
