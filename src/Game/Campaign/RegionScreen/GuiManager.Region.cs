using SableFen.Game.Campaign.RegionScreen;

namespace SableFen.Game.Ui;

/// <summary>The region screen.</summary>
public sealed partial class GuiManager
{
    private FullyUpgradeGun? _fullUpgradeGunIntro;
    private HighlightNode? _highlightNode;
    private DailyMissionIntro? _dailyMissionIntro;

    /// <summary>Where missions are chosen. It outlives battles, and so remembers what was chosen.</summary>
    public RegionMapController guiRegionMapController =>
        Controller<RegionMapController>("RegionMap", made => made.autoDeactiveOnLoadMap = false);

    public FullyUpgradeGun fullUpgradeGunIntro =>
        Screen(ref _fullUpgradeGunIntro, "Prefab/UI/GuiManager/_UICamera/FullUpgradeGun");

    public DailyMissionIntro dailyMissionIntro =>
        Screen(ref _dailyMissionIntro, "Prefab/UI/GuiManager/_UICamera/DailyMissionIntro");

    /// <summary>Points at a control.</summary>
    public HighlightNode highlightNode => Screen(ref _highlightNode, "Prefab/UI/GuiManager/_UICamera/HighlightNode");
}
