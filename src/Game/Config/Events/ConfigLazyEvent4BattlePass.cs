namespace SableFen.Game.Config;

/// <summary>A tier of the battle pass. A reward id of -1 means none.</summary>
public sealed class ConfigLazyEvent4BattlePassRecord
{
    private const int LastPlainReward = 9999;

    /// <summary>The tiers that a combined claim past the board's end stands for.</summary>
    [NotInFile]
    public List<int> LoopTier = [];

    /// <summary>The tier's number, from 1.</summary>
    public ushort RandId;

    /// <summary>Event tokens from the tier below to this one.</summary>
    public int ItemRequired;
    public int PassPrice;
    public int RewardFreeId,
        RewardFreeNum;
    public int RewardPass1Id,
        RewardPass1Num;
    public int RewardPass2Id,
        RewardPass2Num;

    /// <summary>It pays a skin, a glove or the like.</summary>
    public bool HasBigReward() => Math.Max(RewardFreeId, Math.Max(RewardPass1Id, RewardPass2Id)) > LastPlainReward;
}

/// <summary>The tiers in ascending order. The last one repeats for ever.</summary>
public sealed class ConfigLazyEvent4BattlePass()
    : GConfigDataTable<ConfigLazyEvent4BattlePassRecord>("ConfigLazyEvent4BattlePass")
{
    public ConfigLazyEvent4BattlePassRecord? GetRecordByIndex(int RandId) =>
        isEmpty || RandId is < 0 or > ushort.MaxValue
            ? null
            : FindRecordByIndex(nameof(ConfigLazyEvent4BattlePassRecord.RandId), (ushort)RandId);

    public List<ConfigLazyEvent4BattlePassRecord> GetBoard() => records;

    protected override void OnDataLoaded()
    {
        records.Sort((one, other) => one.RandId.CompareTo(other.RandId));
        RebuildIndexField<ushort>(nameof(ConfigLazyEvent4BattlePassRecord.RandId));
    }
}
