namespace SableFen.Game.Config;

/// <summary>A goal of the main quests.</summary>
public sealed class QuestRecord
{
    public int questId;

    [EmptyCell(0)]
    public ushort descId;
    public byte questType;
    public int _counter;

    /// <summary>The zombie kind, gun or other thing that counts; -1 is none.</summary>
    [EmptyCell(-1)]
    public short idObject = -1;

    [EmptyCell(0)]
    public ushort idObjectName;

    /// <summary>Skulls that it gives.</summary>
    [EmptyCell(1)]
    public byte skull = 1;

    /// <summary>0 comes once; otherwise each repeat asks for so much more.</summary>
    [EmptyCell(0)]
    public int loop;
    public int battleSkip;
    public ushort costSkip;

    [EmptyCell(0)]
    public byte idBoost;
    public string iconBoost = "";

    [EmptyCell(0)]
    public ushort numBoost;

    /// <summary>The target as the player's repeats have raised it.</summary>
    public int counter => Repeats.Target(_counter, loop, ConfigManager.instance.game.player.questLoopCount, questId);
}

public sealed class ConfigQuest() : GConfigDataTable<QuestRecord>("ConfigQuest")
{
    public QuestRecord? GetQuest(int questId) => FindRecordByIndex(nameof(QuestRecord.questId), questId);

    protected override void OnDataLoaded() => RebuildIndexField<int>(nameof(QuestRecord.questId));
}
