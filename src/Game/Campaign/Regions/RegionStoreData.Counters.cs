using SableFen.Game.Config;

namespace SableFen.Game.PlayerData;

public sealed partial class RegionStoreData
{
    /// <summary>The next mission to win; 0 for kinds that have no order.</summary>
    public int Next(RegionMissionType kind) =>
        kind switch
        {
            RegionMissionType.Main => curmainmisson,
            RegionMissionType.Special => curspecialmission,
            RegionMissionType.Farm => curfarmmission,
            _ => 0,
        };
}
