using SableFen.Game.Progression;

namespace SableFen.Game.PlayerData;

/// <summary>Codecs for achievements and of the four kinds of quests.</summary>
internal static partial class TextCodecs
{
    public static readonly TextCodec<Dictionary<AchievementType, int>> AchievementData = Marked(
        type => (int)type,
        type => (AchievementType)type,
        int.Parse
    );

    public static readonly TextCodec<Dictionary<AchievementType, bool>> AchievementActive = Marked(
        type => (int)type,
        type => (AchievementType)type,
        bool.Parse
    );

    public static readonly TextCodec<Dictionary<int, bool>> QuestReceivedStatus = Marked(id => id, id => id, bool.Parse);

    public static readonly TextCodec<Dictionary<int, QuestData>?> QuestMissionData = new(
        map => Join(map!, (text, entry) =>
            {
                QuestData q = entry.Value;
                text.Append($"{entry.Key}:{q.questId};{(int)q.questType};{q.counterObjective};{q.currCounter};{q.oldCounter};");
                text.Append($"{q.idObject};{q.rewardPaymentMoney};{q.rewarded};{q.oneTimeOffer}|");
            }),
        text =>
        {
            Dictionary<int, QuestData> map = [];
            foreach (string[] entry in Filled(text, '|').Select(piece => piece.Split(':')))
            {
                string[] q = entry[1].Split(';');
                map[int.Parse(entry[0])] = new QuestData
                {
                    questId = int.Parse(q[0]),
                    questType = (QuestType)int.Parse(q[1]),
                    counterObjective = int.Parse(q[2]),
                    currCounter = int.Parse(q[3]),
                    oldCounter = int.Parse(q[4]),
                    idObject = int.Parse(q[5]),
                    rewardPaymentMoney = int.Parse(q[6]),
                    rewarded = bool.Parse(q[7]),
                    oneTimeOffer = int.Parse(q[8]),
                };
            }

            return map;
        }
    );

    /// <summary>In front stand the claimed big reward and the mark of the new feature: 1:0:...</summary>
    public static readonly TextCodec<(bool bigReward, bool newFeature, List<DailyQuestData> quests)> DailyQuestData = new(
        saved =>
            Flags(saved.bigReward, saved.newFeature)
            + Join(saved.quests, (text, q) =>
                text.Append(
                        $"{(int)q.questType};{q.descriptionId};{q.objectId};{q.counterObjective};{q.curCounter};{q.oldCounter};"
                    )
                    .Append($"{q.rewardMoney};{q.rewardGold};{(int)q.difficulty};{(int)q.status}|")
            ),
        text => ReadFlagged(text, q => new DailyQuestData
            {
                questType = (DailyQuestType)q[0],
                descriptionId = q[1],
                objectId = q[2],
                counterObjective = q[3],
                curCounter = q[4],
                oldCounter = q[5],
                rewardMoney = q[6],
                rewardGold = q[7],
                difficulty = (DailyQuestDifficulty)q[8],
                status = (DailyQuestStatus)q[9],
            })
    );

    public static readonly TextCodec<(bool bigReward, bool newFeature, List<EventQuestData> quests)> EventQuestData = new(
        saved =>
            Flags(saved.bigReward, saved.newFeature)
            + Join(saved.quests, (text, q) =>
                text.Append(
                        $"{(int)q.questType};{q.descriptionId};{q.objectId};{q.counterObjective};{q.curCounter};{q.oldCounter};"
                    )
                    .Append($"{q.rewardMoney};{q.rewardGold};{(int)q.difficulty};{(int)q.status}|")
            ),
        text => ReadFlagged(text, q => new EventQuestData
            {
                questType = (EventQuestType)q[0],
                descriptionId = q[1],
                objectId = q[2],
                counterObjective = q[3],
                curCounter = q[4],
                oldCounter = q[5],
                rewardMoney = q[6],
                rewardGold = q[7],
                difficulty = (EventQuestDifficulty)q[8],
                status = (EventQuestStatus)q[9],
            })
    );

    public static readonly TextCodec<List<NewQuestData>> DailyBattlePassQuestData = new(
        quests =>
            Join(quests, (text, q) =>
                text.Append($"{(int)q.questType};{q.descriptionId};{q.objectId};{q.counterObjective};{q.curCounter};")
                    .Append($"{q.rewardId};{q.rewardAmount};{(int)q.status};{q.questGroup}|")
            ),
        text => ReadQuests(text, q => new NewQuestData
            {
                questType = (DailyQuestType)q[0],
                descriptionId = q[1],
                objectId = q[2],
                counterObjective = q[3],
                curCounter = q[4],
                rewardId = q[5],
                rewardAmount = q[6],
                status = (DailyQuestStatus)q[7],
                questGroup = q[8],
            })
    );

    private static string Flags(bool first, bool second) => $"{(first ? 1 : 0)}:{(second ? 1 : 0)}:";

    private static (bool, bool, List<T>) ReadFlagged<T>(string text, Func<int[], T> quest)
    {
        string[] parts = text.Split(':');
        return (parts[0] == "1", parts[1] == "1", ReadQuests(parts[2], quest));
    }

    private static List<T> ReadQuests<T>(string text, Func<int[], T> quest) =>
        [.. Filled(text, '|').Select(entry => quest(Array.ConvertAll(entry.Split(';'), int.Parse)))];

    /// <summary>Type and value, as in 3:True|. Pieces of another form are left out.</summary>
    private static TextCodec<Dictionary<K, V>> Marked<K, V>(Func<K, int> number, Func<int, K> key, Func<string, V> value)
        where K : notnull =>
        new(
            map => Join(map, (text, entry) => text.Append(number(entry.Key)).Append(':').Append(entry.Value).Append('|')),
            text =>
            {
                Dictionary<K, V> map = [];
                foreach (string[] entry in Filled(text, '|').Select(piece => piece.Split(':')).Where(entry => entry.Length == 2))
                {
                    map[key(int.Parse(entry[0]))] = value(entry[1]);
                }

                return map;
            }
        );
}
