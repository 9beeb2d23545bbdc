namespace SableFen.Game.Config;

/// <summary>One target of a crossbow battle.</summary>
public sealed class ConfigCrossbowMissionRecord
{
    /// <summary>The battle's mission id.</summary>
    public int DesignId;
    public int ObjectId;

    /// <summary>It goes to and fro between these two places.</summary>
    public float PosX,
        PosY,
        PosZ,
        TargetX,
        TargetY,
        TargetZ;

    /// <summary>Degrees.</summary>
    public float RotX,
        RotY,
        RotZ;
    public float Scale;

    /// <summary>Arrows that it takes.</summary>
    public int HP;

    /// <summary>Seconds. A negative duration in the file is for ever.</summary>
    public float StartFrom,
        Duration;

    /// <summary>Metres a second.</summary>
    public float Speed;

    /// <summary>A small camera shows it from near by, from this place beside it.</summary>
    public bool MiniCamera;
    public float CPosX,
        CPosY,
        CPosZ,
        CRotX,
        CRotY,
        CRotZ;
}

public sealed class ConfigCrossbowMission() : GConfigDataTable<ConfigCrossbowMissionRecord>("ConfigTargetObjectOnMap")
{
    public List<ConfigCrossbowMissionRecord> GetRecordsByMission(int designid) =>
        records.FindAll(row => row.DesignId == designid);

    protected override void OnDataLoaded()
    {
        foreach (ConfigCrossbowMissionRecord row in records.Where(row => row.Duration < 0))
        {
            row.Duration = float.MaxValue;
        }
    }
}
