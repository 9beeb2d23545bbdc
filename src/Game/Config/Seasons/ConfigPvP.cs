/*
 * Looks up a PvP season by its id through an index built on loading; an unknown id gives null, but
 * a table without rows throws.
 */
namespace SableFen.Game.Config;

/// <summary>A season, in the columns of <see cref="WorldOpsRecord"/>.</summary>
public sealed class PvPRecord
{
    public int Id;
    public string Diff = "",
        TierRewardConfig = "",
        GlobalRankingConfig = "";
}

public sealed class ConfigPvP : GConfigDataTable<PvPRecord>
{
    public PvPRecord? GetConfigById(int pvpid) => FindRecordByIndex(nameof(PvPRecord.Id), pvpid);

    protected override void OnDataLoaded() => RebuildIndexField<int>(nameof(PvPRecord.Id));
}
