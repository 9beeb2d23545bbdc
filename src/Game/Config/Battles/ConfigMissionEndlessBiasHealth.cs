/*
 * Looks up a health factor by endless mission; the rows are indexed by ID, but the lookup scans
 * them by Mission.
 */
namespace SableFen.Game.Config;

public sealed class ConfigMissionEndlessBiasHealthRecord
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

/// <summary>How much health zombies of each endless mission have.</summary>
public sealed class ConfigMissionEndlessBiasHealth()
    : GConfigDataTable<ConfigMissionEndlessBiasHealthRecord>("ConfigMissionEndlessBiasHealth")
{
    /// <summary>
    /// Only the first row of a mission counts. Without a row the factor is 1, which leaves a
    /// multiplied value unchanged.
    /// </summary>
    public float GetBiasHealhByMissionId(int missionid) => records.Find(row => row.Mission == missionid)?.BiasHealth ?? 1;

    protected override void OnDataLoaded() => RebuildIndexField<ushort>(nameof(ConfigMissionEndlessBiasHealthRecord.ID));
}
