/*
 * Serves skull ranks, both those written in the table and those past its end. GetMissionRecord
 * tries the index first, then the rows made earlier, and only then derives a row from the last
 * written one and the growth row that loading set aside.
 */
namespace SableFen.Game.Config;

/// <summary>A skull rank: the skulls that finish it and the cash it pays. Rank 0 says how the ranks beyond the last one grow.</summary>
public sealed class QuestMissionRecord
{
    public int missionId;
    public byte numberOfSkull;
    public int totalReward;

    internal QuestMissionRecord Beyond(int rank, QuestMissionRecord? step)
    {
        var row = new QuestMissionRecord
        {
            missionId = rank,
            numberOfSkull = numberOfSkull,
            totalReward = totalReward,
        };
        if (step is not null)
        {
            var times = rank - missionId;
            // Computed as long so that a large product can't wrap before the next check caps it at
            // int.MaxValue. With a last rank 10 paying 500 and a step of 50, rank 12 pays 500 + 2
            // * 50 = 600.
            var reward = totalReward + (long)times * step.totalReward;
            row.numberOfSkull = (byte)(numberOfSkull + times * step.numberOfSkull);
            row.totalReward = reward is < 0 or > int.MaxValue ? int.MaxValue : (int)reward;
        }

        return row;
    }
}

public sealed class ConfigQuestMission() : GConfigDataTable<QuestMissionRecord>("ConfigQuestMission")
{
    private readonly Dictionary<int, QuestMissionRecord> dicConfigLoop = [];
    private QuestMissionRecord? configLoop;

    public QuestMissionRecord? GetMissionRecord(int missionId)
    {
        if (FindRecordByIndex(nameof(QuestMissionRecord.missionId), missionId) is { } written)
        {
            return written;
        }

        // Uses count as the id of the last row, so the highest written rank must equal the number
        // of rows.
        if (
            !dicConfigLoop.TryGetValue(missionId, out var made)
            && FindRecordByIndex(nameof(QuestMissionRecord.missionId), count) is { } last
        )
        {
            dicConfigLoop[missionId] = made = last.Beyond(missionId, configLoop);
        }

        return made;
    }

    protected override void OnDataLoaded()
    {
        configLoop = Extract(row => row.missionId == 0);
        RebuildIndexField<int>(nameof(QuestMissionRecord.missionId));
    }
}
