using SableFen.Engine;
using SableFen.Game.Core;

namespace SableFen.Game.Services;

/// <summary>The mission that events are about, and what was used in it.</summary>
public sealed partial class TrackingManager
{
    private static readonly RunSlot<MissionContext> context = new(() => new MissionContext());
    private static readonly string[] cacheKeys = ["sk_regionName", "sk_missionType", "sk_missionId", "sk_missionBaseId"];

    public static MissionContext Mission => context.Value;

    internal static string RegionName => VSystem.instance.regionManager.curRegion.GetRegionName();

    public static void GrenadeUsed() => Mission.timesOfUsingGrenade++;

    public static void AidKitUsed() => Mission.timesOfUsingAidKit++;

    public static void ReviveIncrease() => Mission.timesOfRevive++;

    /// <summary>Before each battle.</summary>
    public static void ResetTrackingVariable() =>
        Mission.timesOfUsingGrenade = Mission.timesOfUsingAidKit = Mission.timesOfRevive = 0;

    /// <summary>For the end event of a battle that has no start event, unlike those of the regions and the seasons.</summary>
    public static void BeginBattle(string type, int battle) =>
        (Mission.missionType, Mission.missionID, Mission.missionBaseID) = (type, battle, battle);

    public static void LogStartMission(
        string startMissionType,
        int startMissionID,
        int startMissionBaseID,
        LogDashboard dashboard
    )
    {
        ResetTrackingVariable();
        (Mission.missionType, Mission.missionID, Mission.missionBaseID) = (startMissionType, startMissionID, startMissionBaseID);
        SaveMissionInfoToCache(RegionName, startMissionType, startMissionID, startMissionBaseID);
        Mission.pvpBattleScoreRank = Mission.pvpTotalMedals = Mission.pvpBattleExp = 0;
        Mission.pvpBattleRank = -1;
        Route(dashboard, FacebookLogger.LogFBMissionStart, AppsflyerEventTracking.TrackEventStartBattle);
    }

    public static void LogEndMission(bool isWin, string endReason, LogDashboard dashboard) =>
        Route(
            dashboard,
            () => FacebookLogger.LogFBMissionEnd(isWin, endReason),
            () => AppsflyerEventTracking.TrackEventEndBattle(isWin)
        );

    public static void SaveMissionInfoToCache(string regionName, string missionType, int missionId, int missionBaseId)
    {
        foreach ((string key, string value) in cacheKeys.Zip([regionName, missionType, $"{missionId}", $"{missionBaseId}"]))
        {
            Preferences.SetText(key, value);
        }
    }

    /// <summary>Region name, type, id and base id of the last mission started on this device, in whichever run.</summary>
    public static string[] LoadMissionInfoFromCache() => [.. cacheKeys.Select(key => Preferences.GetText(key, "N/A"))];
}
