using SableFen.Game.Config;
using SableFen.Game.Seasons;

namespace SableFen.Game.Core;

/// <summary>The season modes. All their state hangs here, so a restart of the game begins them anew.</summary>
public sealed partial class VSystem
{
    public WorldOpsManager worldOpsManager { get; } = new();

    public WorldOpsServerController worldOpsServer { get; } = new();

    public bool IsWorldOpsBattle => missiontype == MissionType.RegionMission && regionMissionType == RegionMissionType.WorldOps;

    private void RefreshSeasons()
    {
        if (WorldOpsManager.isValidFromServer)
        {
            worldOpsServer.WORequest_GetTimeAndConfigsUpdate();
        }
    }
}
