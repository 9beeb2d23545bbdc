using SableFen.Game.Config;
using SableFen.Game.Seasons;
using SableFen.Game.Seasons.Pvp;

namespace SableFen.Game.Core;

/// <summary>The season modes. All their state hangs here, so a restart of the game begins them anew.</summary>
public sealed partial class VSystem
{
    public WorldOpsManager worldOpsManager { get; } = new();

    public WorldOpsServerController worldOpsServer { get; } = new();

    public PvPManager pvpManager { get; } = new();

    public PvPServerController pvpServer { get; } = new();

    public SeasonManager[] seasons => [worldOpsManager, pvpManager];

    public bool IsWorldOpsBattle => missiontype == MissionType.RegionMission && regionMissionType == RegionMissionType.WorldOps;

    private void RefreshSeasons()
    {
        if (worldOpsManager.isValidFromServer)
        {
            worldOpsServer.Request_GetTimeAndConfigsUpdate();
        }
    }
}
