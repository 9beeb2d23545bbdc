namespace SableFen.Game.Config;

/// <summary>A group of zombies of one kind in one wave of a mission.</summary>
public sealed class ConfigMissionRecord
{
    public ushort ID;

    [EmptyCell(0)]
    public int Mission;

    [EmptyCell(0)]
    public byte Wave;

    /// <summary>1 announces the wave.</summary>
    [EmptyCell(0)]
    public byte Alert;

    [EmptyCell(0)]
    public ushort IDZombie;

    [EmptyCell(0)]
    public byte Number;

    /// <summary>Spawn area, or the route of a kind that flies or crawls overhead.</summary>
    [EmptyCell(0)]
    public byte Position;

    [EmptyCell(0)]
    public float Speed;

    /// <summary>Seconds before the first of the group.</summary>
    [EmptyCell(0)]
    public float timeWaitingSpawn;

    /// <summary>How many zombies the wave allows at once.</summary>
    [EmptyCell(0)]
    public byte maxZombies;

    /// <summary>Seconds between two of the group.</summary>
    [EmptyCell(0)]
    public float timeDelay;
    public string strAction = "";

    [EmptyCell(0)]
    public byte spawnImmediately;
    public string highlightColor = "";

    [EmptyCell(0)]
    public int baseScore;

    [EmptyCell(0)]
    public byte bonusForAR;

    public ConfigMissionRecord CloneConfig() => (ConfigMissionRecord)MemberwiseClone();
}

public sealed partial class ConfigMission() : GConfigDataTable<ConfigMissionRecord>("ConfigMission")
{
    /// <summary>The mission's rows in file order, or nothing. They are the table's own: read them only.</summary>
    public List<ConfigMissionRecord>? GetConfigByMission(int missionID)
    {
        var rows = records.FindAll(row => row.Mission == missionID);
        return rows.Count == 0 ? null : rows;
    }

    public int GetNumberWaveByMission(int missionID) => records.FindLast(row => row.Mission == missionID)?.Wave ?? 0;

    /// <summary>Missions that have waves in the range, each once.</summary>
    public List<int> GetMissionId(int fromwave, int towave) =>
        records.Where(row => row.Wave >= fromwave && row.Wave <= towave).Select(row => row.Mission).Distinct().ToList();

    public List<ConfigMissionRecord> CloneMission(List<ConfigMissionRecord> listconfig) =>
        listconfig.ConvertAll(row => row.CloneConfig());

    public bool IsBonusWave(int wave) => records.Exists(row => row.Wave == wave && row.bonusForAR == 1);

    protected override void OnDataLoaded() => RebuildIndexField<ushort>(nameof(ConfigMissionRecord.ID));
}
