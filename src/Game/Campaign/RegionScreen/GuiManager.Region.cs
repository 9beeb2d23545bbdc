using SableFen.Game.Campaign.RegionScreen;

namespace SableFen.Game.Ui;

/// <summary>The region screen.</summary>
public sealed partial class GuiManager
{
    /// <summary>Where missions are chosen. It outlives battles, and so remembers what was chosen.</summary>
    public RegionMapController guiRegionMapController => Controller<RegionMapController>();

    public FullyUpgradeGun fullUpgradeGunIntro => Get<FullyUpgradeGun>();

    public DailyMissionIntro dailyMissionIntro => Get<DailyMissionIntro>();

    public SpecOpsIntro specOpsIntro => Get<SpecOpsIntro>();

    /// <summary>Points at a control.</summary>
    public HighlightNode highlightNode => Get<HighlightNode>();
}
