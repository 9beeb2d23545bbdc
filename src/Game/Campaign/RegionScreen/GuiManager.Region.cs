using SableFen.Game.Campaign.RegionScreen;

namespace SableFen.Game.Ui;

/// <summary>The region screen.</summary>
public sealed partial class GuiManager
{
    /// <summary>Where missions are chosen. It outlives battles, and so remembers what was chosen.</summary>
    public RegionMapController guiRegionMapController =>
        Controller<RegionMapController>("RegionMap", made => made.autoDeactiveOnLoadMap = false);

    partial void ReopenRegion() => bigMap.EnterRegion();
}
