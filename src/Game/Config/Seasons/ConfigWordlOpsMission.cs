namespace SableFen.Game.Config;

public sealed class WorldOpsMissionRecord
{
    public int DiffId;

    /// <summary>A battle of the World Ops battle table.</summary>
    public int MissionId;

    /// <summary>The battle's length in seconds, despite the name.</summary>
    public int MinInBattle;
}

public sealed class ConfigWordlOpsMission : GConfigDataTable<WorldOpsMissionRecord>
{
    public List<WorldOpsMissionRecord> GetConfigById(int diffid) => records.FindAll(row => row.DiffId == diffid);
}
