using SableFen.Engine;

namespace SableFen.Game.Config;

public enum QuestGroupV2
{
    Easy,
    Medium,
    Hard,
    Vip,
    WeekNormal,
    WeekVip,
}

/// <summary>A daily quest of the battle pass.</summary>
public sealed class NewQuestRecord
{
    public int id,
        questType,
        descId;

    [EmptyCell(-1)]
    public int objId = -1;

    [EmptyCell(0)]
    public int objName;
    public int counter;
    public float rate;

    /// <summary>-1 pays nothing.</summary>
    public int rewardId,
        rewardAmount;

    /// <summary>A <see cref="QuestGroupV2"/>.</summary>
    [EmptyCell(-1)]
    public int questGroup = -1;
}

public sealed class ConfigQuestNew() : GConfigDataTable<NewQuestRecord>("ConfigDailyQuestNew")
{
    /// <summary>How many quests of each group make up a day.</summary>
    private static readonly (QuestGroupV2 Group, int Count)[] Day =
    [
        (QuestGroupV2.Easy, 2),
        (QuestGroupV2.Medium, 3),
        (QuestGroupV2.Hard, 2),
        (QuestGroupV2.Vip, 1),
    ];

    public NewQuestRecord? GetQuest(int id) => FindRecordByIndex(nameof(NewQuestRecord.id), id);

    public List<NewQuestRecord> GetListByGroup(int group) => records.FindAll(row => row.questGroup == group);

    /// <summary>The quests of a day, group by group; all of them when the table holds no more than asked for.</summary>
    public List<NewQuestRecord> GetRandomQuestV2(int num) =>
        num >= count ? records : Day.SelectMany(part => Draw(GetListByGroup((int)part.Group), part.Count)).ToList();

    protected override void OnDataLoaded() => RebuildIndexField<int>(nameof(NewQuestRecord.id));

    private static List<NewQuestRecord> Draw(List<NewQuestRecord> group, int count)
    {
        var rolls = (int)MathF.Ceiling(group.Sum(row => row.rate));
        count = Math.Min(count, CountReachable(group, rolls));
        var drawn = new List<NewQuestRecord>(count);
        while (drawn.Count < count)
        {
            var total = 0f;
            foreach (var row in group)
            {
                var roll = Rng.Range(0, rolls);
                if (total <= roll && roll <= total + row.rate && !drawn.Contains(row))
                {
                    drawn.Add(row);
                    if (drawn.Count == count)
                    {
                        break;
                    }
                }

                total += row.rate;
            }
        }

        return drawn;
    }

    /// <summary>Rows that some whole roll can hit. Asking for more would never end.</summary>
    private static int CountReachable(List<NewQuestRecord> group, int rolls)
    {
        var total = 0f;
        return group.Count(row =>
        {
            var first = MathF.Ceiling(total);
            total += row.rate;
            return first <= Math.Min(total, Math.Max(0, rolls - 1));
        });
    }
}
