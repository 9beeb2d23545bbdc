namespace SableFen.Game.Config;

/// <summary>A weekly quest of the battle pass.</summary>
public sealed class BattlePassQuestRecord
{
    public int id,
        week;

    /// <summary>1 for everybody, 2 for owners of the pass.</summary>
    public int pass;
    public int questType,
        descId;

    [EmptyCell(-1)]
    public int objId = -1;

    [EmptyCell(0)]
    public int objName;
    public int counter,
        rate,
        rewardId,
        rewardAmount,
        skipQuestCard;
}

public sealed class ConfigBattlePassQuest() : GConfigDataTable<BattlePassQuestRecord>("ConfigBattlePassQuest")
{
    protected override void OnDataLoaded() => RebuildIndexField<int>(nameof(BattlePassQuestRecord.id));
}
