using System.Runtime.CompilerServices;
using SableFen.Engine;
using SableFen.Game.Net;
using SableFen.Game.Services;
using SableFen.Game.Tutorial;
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
    private static readonly RunSlot<StrongBox<bool>> firstPlay = new(() => new StrongBox<bool>(), SlotLife.Run);

    /// <summary>Holds for the whole run, also after a restart in place.</summary>
    public static bool IsFirstPlayShown => firstPlay.Value.Value;

    /// <summary>Begins the game in the run under way.</summary>
    /// <param name="isFirstPlay">A new player is led through the tutorial. Without it, the stories count as told.</param>
    public static void Begin(bool isFirstPlay = false)
    {
        firstPlay.Value.Value = isFirstPlay;
        Scenes.Load((int)SceneID.Map);
    }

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
        screens.Add<VTutorialManager>();
        new SceneObject(nameof(VCutsceneManager), screens).Add<VCutsceneManager>();

        UILoadingController.Place();
    }
}
