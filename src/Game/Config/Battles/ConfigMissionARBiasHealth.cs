/*
 * Gives the health factor for a mission, with the rows indexed by ID on load.
 */
namespace SableFen.Game.Config;

public sealed class ConfigMissionARBiasHealthRecord
{
    public ushort ID;

    [EmptyCell(0)]
    public int Mission;

    [EmptyCell(0)]
    public byte FromWave,
        ToWave;

    [EmptyCell(0)]
    public float BiasHealth;
}

public sealed class ConfigMissionARBiasHealth() : GConfigDataTable<ConfigMissionARBiasHealthRecord>("ConfigMissionARBiasHealth")
{
    /// <summary>
    /// Searches by Mission, not through the ID index; the first matching row wins, and 1 stands in
    /// when there is none.
    /// </summary>
    public float GetBiasHealhByMissionId(int missionid) => records.Find(row => row.Mission == missionid)?.BiasHealth ?? 1;

    protected override void OnDataLoaded() => RebuildIndexField<ushort>(nameof(ConfigMissionARBiasHealthRecord.ID));
}
