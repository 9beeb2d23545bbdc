/*
 * Binds each battle place to its scene number and to the two things that may differ: the caption
 * shown while the scene loads and the object switched off on weak devices. BattleLoading.For picks
 * the class from the SceneID, and the base class does the work in its marked steps, reading
 * LoadCaption in step 50 and LowDeviceObject in step 51. A place that overrides neither shows
 * "Load " plus the scene's name and hides nothing.
 */
namespace SableFen.Game.Core;

public sealed class HospitalLoading(LoadingManager manager, string name) : BattleLoading(manager, name, SceneID.Hospital);

public sealed class BridgeLoading(LoadingManager manager, string name) : BattleLoading(manager, name, SceneID.Bridge)
{
    /// <summary>
    /// Looked up by name once the scene is loaded and deactivated only at PerformanceLevel.Low; if
    /// nothing is found under the name, the step does nothing.
    /// </summary>
    protected override string LowDeviceObject => "EF";
}

public sealed class PrisonLoading(LoadingManager manager, string name) : BattleLoading(manager, name, SceneID.Prison);

public sealed class TrainStationLoading(LoadingManager manager, string name)
    : BattleLoading(manager, name, SceneID.Subway_Station)
{
    protected override string LoadCaption => "Load Subway";

    protected override string LowDeviceObject => "EF";
}

public sealed class CityCornerLoading(LoadingManager manager, string name) : BattleLoading(manager, name, SceneID.City_Corner)
{
    protected override string LoadCaption => "Load City Corner";
}

public sealed class SlumLoading(LoadingManager manager, string name) : BattleLoading(manager, name, SceneID.Slum)
{
    protected override string LoadCaption => "Load Slumdog";

    protected override string LowDeviceObject => "EF";
}

public sealed class ARLoading(LoadingManager manager, string name) : BattleLoading(manager, name, SceneID.ARMap01)
{
    protected override string LoadCaption => "Load Slumdog";

    protected override string LowDeviceObject => "EF";
}

/// <summary>The rail road, and the harbour, each under its own number.</summary>
public sealed class RailRoadLoading(LoadingManager manager, string name, SceneID scene) : BattleLoading(manager, name, scene)
{
    protected override string LoadCaption => "Load RailRoad";
}

/// <summary>China town from its two sides.</summary>
public sealed class ChinaTownLoading(LoadingManager manager, string name, SceneID scene) : BattleLoading(manager, name, scene)
{
    protected override string LoadCaption => "Load ChinaTown";

    protected override string LowDeviceObject => "EF";
}

public sealed class BiolabLoading(LoadingManager manager, string name) : BattleLoading(manager, name, SceneID.Biolab)
{
    protected override string LowDeviceObject => "EF";
}
