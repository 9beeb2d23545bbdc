/*
 * Turns achievements and quests into text and back for the saved profile. Bars part the records,
 * while colons and semicolons part the values inside one, so no value may contain these signs.
 * Marked serves the simple maps of number and value, and WriteQuests and ReadQuests serve each
 * quest type that can list itself as numbers. An exception while reading reaches SavedKey, which
 * reports the value as damaged and fails the load.
 */
using SableFen.Game.Progression;

namespace SableFen.Game.PlayerData;

/// <summary>Codecs for achievements and of the four kinds of quests.</summary>
internal static partial class TextCodecs
{
    /// <summary>
    /// The enum is stored by its number, so members may be renamed but not renumbered.
    /// </summary>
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

    /// <summary>
    /// Form skips a null map before it calls the writer, which is why the writer can take the map
    /// as present.
    /// </summary>
    public static readonly TextCodec<Dictionary<int, QuestData>?> QuestMissionData = new(
        map => Join(map!, (text, entry) =>
            {
                QuestData q = entry.Value;
                // Nine values follow the key, and the reader finds them by place:
                // 7:7;2;10;3;0;5;100;False;0| is quest 7 with 3 of 10 done. A new value must go at
                // the end.
                text.Append($"{entry.Key}:{q.questId};{(int)q.questType};{q.counterObjective};{q.currCounter};{q.oldCounter};");
                text.Append($"{q.idObject};{q.rewardPaymentMoney};{q.rewarded};{q.oneTimeOffer}|");
            }),
        text =>
        {
            Dictionary<int, QuestData> map = [];
            foreach (string[] entry in Filled(text, '|').Select(piece => piece.Split(':')))
            {
                // A record with fewer than nine values throws here and is not skipped.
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

    public static readonly TextCodec<List<NewQuestData>> DailyBattlePassQuestData = new(WriteQuests, ReadQuests<NewQuestData>);

    /// <summary>In front stand the claimed big reward and the mark of the new feature: 1:0:...</summary>
    public static TextCodec<(bool bigReward, bool newFeature, List<T> quests)> FlaggedQuests<T>()
        where T : ISavedQuest<T> =>
        new(
            saved => $"{(saved.bigReward ? 1 : 0)}:{(saved.newFeature ? 1 : 0)}:{WriteQuests(saved.quests)}",
            text =>
            {
                // The colon is free for this split because the quests use only semicolons and
                // bars: 1:0:4;2| gives true, false and 4;2|.
                string[] parts = text.Split(':');
                return (parts[0] == "1", parts[1] == "1", ReadQuests<T>(parts[2]));
            }
        );

    private static string WriteQuests<T>(List<T> quests)
        where T : ISavedQuest<T> => Join(quests, (text, quest) => text.AppendJoin(';', quest.ToNumbers()).Append('|'));

    /// <summary>
    /// FromNumbers asks for each number by its place, so a record shorter than the type needs
    /// throws.
    /// </summary>
    private static List<T> ReadQuests<T>(string text)
        where T : ISavedQuest<T> =>
        [
            .. Filled(text, '|')
                .Select(entry => Array.ConvertAll(entry.Split(';'), int.Parse))
                .Select(numbers => T.FromNumbers(place => numbers[place])),
        ];

    /// <summary>Type and value, as in 3:True|. Pieces of another form are left out.</summary>
    private static TextCodec<Dictionary<K, V>> Marked<K, V>(Func<K, int> number, Func<int, K> key, Func<string, V> value)
        where K : notnull =>
        new(
            map => Join(map, (text, entry) => text.Append(number(entry.Key)).Append(':').Append(entry.Value).Append('|')),
            text =>
            {
                Dictionary<K, V> map = [];
                // A piece such as 3 or 3:True:1 is dropped, but 3:maybe has the right form and
                // throws when its value is parsed as a bool.
                foreach (string[] entry in Filled(text, '|').Select(piece => piece.Split(':')).Where(entry => entry.Length == 2))
                {
                    map[key(int.Parse(entry[0]))] = value(entry[1]);
                }

                return map;
            }
        );
}
