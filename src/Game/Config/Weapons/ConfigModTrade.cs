namespace SableFen.Game.Config;

/// <summary>What a copy of a mod is worth at the exchange.</summary>
public sealed class ModTradeRecord
{
    public int Level,
        Point;
}

public sealed class ConfigModTrade() : GConfigDataTable<ModTradeRecord>("ConfigModTrade")
{
    /// <summary>Levels beyond the table are worth as much as its last.</summary>
    public int GetPointTradeByModLevel(int level) =>
        FindRecordByIndex(nameof(ModTradeRecord.Level), level)?.Point ?? records.LastOrDefault()?.Point ?? 0;

    protected override void OnDataLoaded() => RebuildIndexField<int>(nameof(ModTradeRecord.Level));
}
