using SableFen.Engine;
using SableFen.Game.Net;
using SableFen.Game.Services;
using SableFen.Game.Ui;

namespace SableFen.Game.Core;

/// <summary>The world map's scene, which is also where the program begins.</summary>
[Scene((int)SceneID.Map, "Map")]
public sealed class MapScene : ScenePlan
{
    public override void Build() => new SceneObject("Map").Add<InitGame>();
}

/// <summary>Brings up the scene that holds the system, once in a run. Later visits to the map find the system running.</summary>
public sealed class InitGame : Component
{
    /// <summary>Begins the game in the run under way.</summary>
    public static void Begin() => Scenes.Load((int)SceneID.Map);

    protected override void Created()
    {
        if (!VSystem.after_initscene)
        {
            Scenes.LoadInBackground((int)SceneID.Splash);
        }
    }
}

/// <summary>Where everything that lives as long as the game comes to be: the system, its managers and the screens.</summary>
[Scene((int)SceneID.Splash, "Splash")]
public sealed class SplashScene : ScenePlan
{
    public override void Build()
    {
        var system = new SceneObject("System");
        system.Add<GlobalData>();
        system.Add<TransitionManager>();
        system.Add<LoadingManager>();
        system.Add<PopupController>();
        system.Add<HttpClient>();
        system.Add<VSystem>();
        system.Add<GPGSHelper>();

        var screens = new SceneObject("GuiManager");
        screens.Add<GlobalData>();
        screens.Add<GuiManager>();

        UILoadingController.Place();
    }
}
