using SableFen.Engine;

namespace SableFen.Game.Core;

/// <summary>Scenes by number, for what a scene's own controls call.</summary>
public sealed class SceneManager : Component
{
    /// <summary>A loading sign that the scene holds. It shows until the game is there.</summary>
    public SceneObject? uiLoading;

    /// <summary>At once, without a loading screen.</summary>
    public static void LoadScene(int scene) => Scenes.Load(scene);

    public static void LoadSceneWithLoading(int scene) => LoadingManager.instance.LoadToScene((SceneID)scene);

    public static int GetCurrentScene() => Scenes.Current;

    protected override void Started()
    {
        if (uiLoading.Exists())
        {
            uiLoading!.Active = false;
        }
    }
}
