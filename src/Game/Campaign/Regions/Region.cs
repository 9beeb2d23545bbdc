using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.PlayerData;

namespace SableFen.Game.Campaign.Regions;

public enum RegionStatus
{
    Lock,
    Active,
    Done,
}

/// <summary>One region as the player finds it: its missions, and how far they have come.</summary>
public sealed partial class Region(RegionManager campaign)
{
    public RegionConfig regionConfig { get; private set; } = new();

    /// <summary>The profile's own record: a change here is progress.</summary>
    public RegionStoreData storeData { get; private set; } = new(1);

    /// <summary>Mission number n is entry n - 1.</summary>
    public List<RegionMissionConfig> listMainMission { get; private set; } = [];

    public List<RegionMissionConfig> listSpecialMission { get; private set; } = [];

    public List<RegionMissionConfig> listFarmMission { get; private set; } = [];

    /// <summary>The mission being played.</summary>
    public RegionMissionType curMissionType { get; set; }

    /// <summary>Its kind, remembered past its end.</summary>
    public RegionMissionType curMissionTypeManual4Log { get; set; }

    public int curMissionId { get; set; }

    public int RegionId => regionConfig.Id;

    public string GetRegionName() => regionConfig.RegionName;

    public int GetLoopFarmMission() => regionConfig.LoopFarmMission;

    /// <summary>A locked region shows no missions of its own; those of the region before stay.</summary>
    public void Init(int regionid)
    {
        regionConfig = ConfigManager.instance.configRegion.GetConfigById(regionid) ?? regionConfig;
        if (GetRegionStatus() == RegionStatus.Lock)
        {
            return;
        }

        ConfigRegionMission missions = ConfigManager.instance.configRegionMission;
        listMainMission = missions.GetConfigByRegion(regionid, RegionMissionType.Main);
        listSpecialMission = missions.GetConfigByRegion(regionid, RegionMissionType.Special);
        listFarmMission = missions.GetConfigByRegion(regionid, RegionMissionType.Farm);
        storeData = VSystem.instance.userData.regionStoreDatas.Find(one => one.region == regionid) ?? storeData;
    }

    public RegionStatus GetRegionStatus() =>
        RegionId < campaign.curActiveRegion ? RegionStatus.Done
        : RegionId == campaign.curActiveRegion ? RegionStatus.Active
        : RegionStatus.Lock;

    public bool CanNextRegion() => RegionId < campaign.MaxRegion;

    public bool CanPrevertRegion() => RegionId > 1;

    public int GetMaxMission(RegionMissionType kind) => ListOf(kind).Count;

    public int GetCurPassedMission(RegionMissionType kind) => storeData.Next(kind);

    /// <summary>
    /// The mission to offer next. After the last one it is offered again; farm missions then go round by chance.
    /// A trial answers the row of the day, or -1.
    /// </summary>
    public int GetCurActiveMission(RegionMissionType kind)
    {
        int count = GetMaxMission(kind);
        switch (kind)
        {
            case RegionMissionType.Main or RegionMissionType.Special:
                return Math.Min(storeData.Next(kind), count);
            case RegionMissionType.Farm:
                int[] round = FarmRound;
                return round[Rng.Range(0, round.Length)];
            case RegionMissionType.Trial:
                VSystem.instance.guntrainManager.Renew();
                return GetCurDailyMissionId();
            default:
                return 1;
        }
    }

    public bool CanNextMission(int missionid, RegionMissionType kind) =>
        kind is not (RegionMissionType.Farm or RegionMissionType.Trial) && missionid < GetCurActiveMission(kind);

    public bool CanPreMission(int missionid) => missionid > 1;

    public int GetCurDailyMissionId() => TrialOf(RegionId)?.Id ?? -1;

    /// <summary>Today's trial is won already, or waits and has a row in this region.</summary>
    public bool HasTrialToday() =>
        VSystem.instance.userData is { HaveTrialMissionInDay: not 0 } player
        && (player.MissionTrialId == 0 || GetCurActiveMission(RegionMissionType.Trial) != -1);

    public int GetMissionEnergy(int missionid, RegionMissionType kind) => Find(missionid, kind)?.Energy ?? 1;

    public int GetBattleId(int missionid, RegionMissionType kind) => Find(missionid, kind)?.BattleId ?? 1;

    /// <summary>The story before the battle; empty for most.</summary>
    public string GetCutSceneName(int missionid, RegionMissionType kind) =>
        kind == RegionMissionType.Trial ? "" : Find(missionid, kind)?.cutSceneName ?? "";

    public int GetLightMap(int missionid, RegionMissionType kind) =>
        kind == RegionMissionType.Trial ? 0 : Find(missionid, kind)?.lightMapId ?? 0;

    /// <summary>The mission's own words, or else its battle's goal.</summary>
    public string GetMissionDes(int missionid, RegionMissionType kind)
    {
        if (Find(missionid, kind) is not { } mission)
        {
            return "";
        }

        return mission.DesId != 0 ? VUtil.GetString(mission.DesId) : GetMissionGoal(missionid, kind);
    }

    /// <summary>What has to be done, without its story.</summary>
    public string GetMissionGoal(int missionid, RegionMissionType kind)
    {
        ConfigManager tables = ConfigManager.instance;
        int battle = Find(missionid, kind)?.BattleId ?? 0,
            goal = tables.configBattleRegion(kind).GetConfigByID(battle)?.ChallengeId ?? 0;
        return tables.configChallengeMission.GetConfigByID(goal)?.ToDesString() ?? "";
    }

    /// <summary>The mission's row; for a trial the row of the day, whatever the number.</summary>
    public RegionMissionConfig? Find(int missionid, RegionMissionType kind) =>
        kind switch
        {
            RegionMissionType.Trial => TrialOf(RegionId),
            RegionMissionType.Main or RegionMissionType.Special or RegionMissionType.Farm => ListOf(kind)
                .ElementAtOrDefault(missionid - 1),
            _ => null,
        };

    /// <summary>
    /// The farm missions that one is drawn from. Until all have been won, that is the next alone; mission 0, which there is not,
    /// when the table has none.
    /// </summary>
    private int[] FarmRound
    {
        get
        {
            int count = listFarmMission.Count;
            if (count == 0)
            {
                return [0];
            }

            int first = Math.Clamp(GetLoopFarmMission(), 1, count);
            return storeData.curfarmmission <= count
                ? [storeData.curfarmmission]
                : [.. Enumerable.Range(first, count - first + 1)];
        }
    }

    private List<RegionMissionConfig> ListOf(RegionMissionType kind) =>
        kind switch
        {
            RegionMissionType.Farm => listFarmMission,
            RegionMissionType.Special => listSpecialMission,
            _ => listMainMission,
        };

    /// <summary>The trial of a region for the kind of gun that is lent today.</summary>
    private static RegionMissionConfig? TrialOf(int region)
    {
        int gun = VSystem.instance.userData.MissionTrialId;
        return gun == 0 || ConfigManager.instance.configItem.GetConfigByID(gun) is not { } lent
            ? null
            : ConfigManager.instance.configRegionMission.GetConfigTrialMission(
                lent.gunType == 2 ? "Trial_Shotgun" : "Trial_Rifle",
                region
            );
    }
}
