namespace SableFen.Game.Config;

/// <summary>A quest of the day.</summary>
public sealed class DailyQuestRecord
{
    public int index,
        questType;
    public ushort descId;
    public int objId,
        counter;

    /// <summary>Chance in percent; in a loaded table the sum up to and with this row.</summary>
    public short rate;

    /// <summary>1 multiplies cash and gold by the player's level.</summary>
    public byte useRank;
    public int money;
    public short gold;
    public int moneyBonus;

    /// <summary>Event tokens.</summary>
    public short amount;
}

public sealed class ConfigDailyQuest() : GConfigDataTable<DailyQuestRecord>("ConfigDailyQuest")
{
    public DailyQuestRecord GetQuest(int index) => records[index];

    public DailyQuestRecord? GetQuestByType(int type) => records.Find(row => row.questType == type);

    public int CountAvailableQuest() => records.Count(row => row.rate > 0);

    protected override void OnDataLoaded()
    {
        RebuildIndexField<int>(nameof(DailyQuestRecord.index));
        short sum = 0;
        records.ForEach(row => row.rate = sum = (short)(sum + row.rate));
    }
}
