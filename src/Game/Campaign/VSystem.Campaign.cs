using SableFen.Game.Campaign;
using SableFen.Game.Campaign.Regions;
using SableFen.Game.Config;

namespace SableFen.Game.Core;

/// <summary>The campaign, and the missions on the world map.</summary>
public sealed partial class VSystem
{
    private RegionManager? _regionManager;

    public RegionManager regionManager
    {
        get
        {
            _regionManager ??= new RegionManager();
            _regionManager.Init();
            return _regionManager;
        }
    }

    /// <summary>Kind of the region mission chosen. Tables ask this while the campaign is still reading its own.</summary>
    public RegionMissionType regionMissionType => _regionManager?.curRegion?.curMissionType ?? RegionMissionType.Main;

    public GunTrainManager guntrainManager { get; } = new();

    /// <summary>The gun of the trial just won, to be offered for sale; 0 for none.</summary>
    public int SaleOffTrialGunId;

    /// <summary>The trial just won is followed by the starter pack's offer.</summary>
    public bool ShowStarterPackOffer;

    /// <summary>The player's own trial, kept while a developer plays another.</summary>
    public int BackupTrialMissionId;

    /// <summary>For analytics: the mission was started against the gun warning; a video's reward was taken at its end.</summary>
    public bool isStartBattleWithWarning,
        isEndBattleRewardClick;

    /// <summary>For analytics: the game time at which it was started.</summary>
    public float timeStartBattle;
}
