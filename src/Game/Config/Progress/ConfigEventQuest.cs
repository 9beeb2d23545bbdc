namespace SableFen.Game.Config;

/// <summary>A quest of the live event.</summary>
public sealed class EventQuestRecord
{
    public int index,
        questType,
        descId,
        objId,
        counter;

    /// <summary>Chance in percent; in a loaded table the sum up to and with this row.</summary>
    public short rate;
    public byte useRank;
    public int money;
    public short gold;
    public int moneyBonus;
    public short goldBonus;
}

public sealed class ConfigEventQuest() : GConfigDataTable<EventQuestRecord>("ConfigEventQuest")
{
    public EventQuestRecord GetQuest(int index) => records[index];

    public bool HaveQuestType(int type, int objectid) => records.Exists(row => row.questType == type && row.objId == objectid);

    protected override void OnDataLoaded()
    {
        RebuildIndexField<int>(nameof(EventQuestRecord.index));
        short sum = 0;
        records.ForEach(row => row.rate = sum = (short)(sum + row.rate));
    }
}
