using SableFen.Engine;
using SableFen.Game.Cutscenes;
using SableFen.Game.Net;

namespace SableFen.Game.Core;

/// <summary>
/// From the map into a battle. The steps that every battle needs are marked for this kind, those of one place for the
/// place's own kind.
/// </summary>
public class BattleLoading : Loading
{
    /// <summary>An sRGB grey.</summary>
    private const float LowAmbient = 0.68f;

    public BattleLoading(LoadingManager manager, string sceneName, SceneID scene)
        : base(manager)
    {
        Scene = BundleUtil.LoadScene(scene, sceneName) ?? (int)scene;
        manager.OnLoadedBattle += StartBattle;
    }

    /// <summary>The number of the scene that it loads.</summary>
    public int Scene { get; }

    /// <summary>Shown while the scene loads.</summary>
    protected virtual string LoadCaption => "Load " + Scenes.NameOf(Scene);

    /// <summary>An object of the scene that weak devices do without.</summary>
    protected virtual string? LowDeviceObject => null;

    public static BattleLoading For(LoadingManager manager, SceneID scene, string name) =>
        scene switch
        {
            SceneID.Hospital => new HospitalLoading(manager, name),
            SceneID.Bridge => new BridgeLoading(manager, name),
            SceneID.Prison => new PrisonLoading(manager, name),
            SceneID.Subway_Station => new TrainStationLoading(manager, name),
            SceneID.City_Corner => new CityCornerLoading(manager, name),
            SceneID.Slum => new SlumLoading(manager, name),
            SceneID.ARMap01 => new ARLoading(manager, name),
            SceneID.RailRoad or SceneID.Harbour => new RailRoadLoading(manager, name, scene),
            SceneID.ChinaTown or SceneID.ChinaTownView_2 => new ChinaTownLoading(manager, name, scene),
            SceneID.Biolab => new BiolabLoading(manager, name),
            _ => new BattleLoading(manager, name, scene),
        };

    [LoadingStep(typeof(BattleLoading), 1)]
    private static void NotStarted() => VSystem.instance.isGameStarted = VSystem.instance.isGameEnded = false;

    [LoadingStep(typeof(BattleLoading), 50, Weight = 15)]
    private static IEnumerator<Wait> LoadPlace(Loading loading)
    {
        var battle = (BattleLoading)loading;
        loading.manager.Caption = battle.LoadCaption;
        return MapLoading.LoadScene(loading, battle.Scene);
    }

    [LoadingStep(typeof(BattleLoading), 51)]
    private static void ApplyLowQuality(Loading loading)
    {
        if (
            DeviceInfo.instance.performanceLevel == PerformanceLevel.Low
            && ((BattleLoading)loading).LowDeviceObject is { } name
            && Find.Named(name) is { } detail
        )
        {
            detail.Active = false;
        }
    }

    /// <summary>Weak devices light the figures by a flat ambient alone; the scenery keeps what is baked into it.</summary>
    [LoadingStep(typeof(BattleLoading), 59, "Scene optimization")]
    private static void SimplifyLighting()
    {
        if (
            DeviceInfo.instance.performanceLevel == PerformanceLevel.Low
            && Find.Named("Directional light")?.Get<MainLight>() is { } moon
        )
        {
            float grey = MathF.Pow(LowAmbient, 2.2f);
            Atmosphere.Current.FlatAmbient = new Color(grey, grey, grey);
            Atmosphere.Current.BakedLight = (moon.Object.Forward, moon.Color);
            moon.Object.Active = false;
        }
    }

    /// <summary>Avoids a hitch at the start of the battle.</summary>
    [LoadingStep(typeof(BattleLoading), 99, Weight = 25)]
    private static IEnumerator<Wait> AwaitPicture(Loading loading)
    {
        const float Hidden = 0.7f; // The rest is for whole frames under the cover, and for clearing up.
        Renderer.Rehearse();
        yield return Wait.Frame;
        while (!Renderer.IsSceneReady)
        {
            loading.Part = Renderer.RehearsedPart * Hidden;
            yield return Wait.Frame;
        }
    }

    [LoadingStep(typeof(BattleLoading), 99, "SwitchState ACTION PHRASE", Order = 100)]
    private static void EnterBattle() => VSystem.instance.gameNextState = GameState.GAME_STATE_ACTION_PHRASE;

    private static void StartBattle()
    {
        VSystem.instance.ResumeGame();
        VSystem.instance.isGameStarted = true;
        VSystem.instance.isGameEnded = false;
        CutSceneManager.HandOver();
    }
}
