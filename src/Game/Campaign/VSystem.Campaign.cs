using SableFen.Game.Campaign;
using SableFen.Game.Campaign.Regions;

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

    public GunTrainManager guntrainManager { get; } = new();
}
