namespace SableFen.Game.Config;

/// <summary>A mission of a region. Its battle, what it asks of the gun, and what it pays.</summary>
public sealed class RegionMissionConfig
{
    public int Id,
        RegionId;

    /// <summary>Number within the region and kind.</summary>
    public int MissionId;

    /// <summary>"M" main, "S" special, "F" farm, "T" trial.</summary>
    public string Type = "";
    public int BattleId,
        Energy,
        DesId;

    /// <summary>"Rifle|Shotgun", on trials "Trial_Rifle" or "Trial_Shotgun"; "none" asks nothing.</summary>
    public string GunRequired = "";

    /// <summary>Two numbers joined by "|", or "none".</summary>
    public string DamageRequired = "",
        ClipsizeRequired = "",
        FirerateRequired = "",
        AccuracyRequired = "",
        StabilityRequired = "";

    /// <summary>"kind:amount" joined by "|".</summary>
    public string Reward = "";
    public int lightMapId;

    /// <summary>Played after a win.</summary>
    public string cutSceneName = "";

    public RegionMissionType Kind =>
        Type switch
        {
            "S" => RegionMissionType.Special,
            "F" => RegionMissionType.Farm,
            "T" => RegionMissionType.Trial,
            _ => RegionMissionType.Main,
        };
}

public sealed class ConfigRegionMission() : GConfigDataTable<RegionMissionConfig>("ConfigRegionMission")
{
    public RegionMissionConfig? GetConfigById(int id) => FindRecordByIndex(nameof(RegionMissionConfig.Id), id);

    public RegionMissionConfig? GetConfigById(int regionid, int missionid, RegionMissionType type)
    {
        var code = Code(type);
        return records.Find(row => row.RegionId == regionid && row.MissionId == missionid && row.Type == code);
    }

    public List<RegionMissionConfig> GetConfigByRegion(int regionid) => records.FindAll(row => row.RegionId == regionid);

    public List<RegionMissionConfig> GetConfigByRegion(int regionid, RegionMissionType type)
    {
        var code = Code(type);
        return records.FindAll(row => row.RegionId == regionid && row.Type == code);
    }

    public RegionMissionConfig? GetConfigTrialMission(string guntype, int region) =>
        records.Find(row => row.Type == "T" && row.GunRequired == guntype && row.RegionId == region);

    protected override void OnDataLoaded() => RebuildIndexField<int>(nameof(RegionMissionConfig.Id));

    private static string Code(RegionMissionType type) =>
        type switch
        {
            RegionMissionType.Special => "S",
            RegionMissionType.Farm => "F",
            RegionMissionType.Trial => "T",
            _ => "M",
        };
}
