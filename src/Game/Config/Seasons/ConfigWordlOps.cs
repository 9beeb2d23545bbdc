namespace SableFen.Game.Config;

/// <summary>A season.</summary>
public sealed class WorldOpsRecord
{
    public int Id;

    /// <summary>Ids of its difficulties, joined by "|".</summary>
    public string Diff = "";

    /// <summary>File names, in the folder of the season table.</summary>
    public string TierRewardConfig = "",
        GlobalRankingConfig = "";
}

public sealed class ConfigWordlOps : GConfigDataTable<WorldOpsRecord>
{
    public WorldOpsRecord? GetConfigById(int worldopsid) => FindRecordByIndex(nameof(WorldOpsRecord.Id), worldopsid);

    protected override void OnDataLoaded() => RebuildIndexField<int>(nameof(WorldOpsRecord.Id));
}
