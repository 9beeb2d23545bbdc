/*
 * Creates the moving layers over the chart once, then turns each on or off by the system object's
 * flags. AddEffects needs the chart, and UpdateEnvironment needs the fields that AddEffects fills.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Tutorial;

namespace SableFen.Game.Campaign;

/// <summary>What may move over the chart, each behind a switch of the system object.</summary>
public sealed partial class ControlMap2D
{
    private SceneObject Enviroments_Flame = null!,
        Enviroments_Snow = null!,
        Enviroments_Cloud = null!;

    public MapScanner scanner { get; private set; } = null!;

    private void AddEffects()
    {
        Enviroments_Flame = MapWeather.Add(chart.Air, "Flame", 24, 8f, Palette.Signal, new(0.02f, 0.06f));
        Enviroments_Snow = MapWeather.Add(chart.Air, "Snow", 48, 9f, Palette.Bone, new(-0.015f, -0.05f));
        // The clouds belong to the chart already, so they are only borrowed here to be switched.
        Enviroments_Cloud = chart.Clouds;
        scanner = chart.Air.AddGroup("Scanner", chart.Air.Room()).Object.Add<MapScanner>();
        // Stays off until UpdateEnvironment first finds it allowed, which it is not during a
        // tutorial.
        scanner.Object.Active = false;
    }

    private void UpdateEnvironment()
    {
        Enviroments_Flame.Active = Game.useMapEffect_Flame;
        Enviroments_Snow.Active = Game.useMapEffect_Snow;
        Enviroments_Cloud.Active = Game.useMapEffect_Cloud;
        scanner.Object.Active = Game.useMapEffect_Scanner && !VTutorialManager.isTutorialPlay;
    }
}
