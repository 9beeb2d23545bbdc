using SableFen.Game.Config;
using SableFen.Game.Seasons;
using SableFen.Game.Seasons.Pvp;

namespace SableFen.Game.Core;

/// <summary>The season modes. All their state hangs here, so a restart of the game begins them anew.</summary>
public sealed partial class VSystem
{
    public WorldOpsManager worldOpsManager { get; } = new();

    public WorldOpsServerController WorldOpsServer { get; } = new();

    public PvPManager pvpManager { get; } = new();

    public PvPServerController PvpServer { get; } = new();

    public SeasonManager[] seasons => field ??= [worldOpsManager, pvpManager];

    /// <summary>The season that the current battle counts for.</summary>
    public SeasonManager? SeasonOfBattle => missiontype == MissionType.RegionMission ? SeasonOf(regionMissionType) : null;

    public bool IsWorldOpsBattle => missiontype == MissionType.RegionMission && regionMissionType == RegionMissionType.WorldOps;

    /// <summary>Nothing for the campaign's kinds of missions.</summary>
    public SeasonManager? SeasonOf(RegionMissionType kind) =>
        kind switch
        {
            RegionMissionType.WorldOps => worldOpsManager,
            RegionMissionType.PvP => pvpManager,
            _ => null,
        };

    private void RefreshSeasons()
    {
        if (worldOpsManager.isValidFromServer)
        {
            WorldOpsServer.Request_GetTimeAndConfigsUpdate();
        }
    }
}
