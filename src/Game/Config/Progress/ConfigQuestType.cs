/*
 * Holds the quest types, indexed by their questType byte on load, which GetQuest relies on to find
 * a type's row.
 */
namespace SableFen.Game.Config;

public sealed class QuestTypeRecord
{
    public byte questType;
    public string typeName = "",
        desc = "";
    public byte questHintIDString;
}

public sealed class ConfigQuestType() : GConfigDataTable<QuestTypeRecord>("ConfigQuestType")
{
    public QuestTypeRecord? GetQuest(byte questType) => FindRecordByIndex(nameof(QuestTypeRecord.questType), questType);

    protected override void OnDataLoaded() => RebuildIndexField<byte>(nameof(QuestTypeRecord.questType));
}
