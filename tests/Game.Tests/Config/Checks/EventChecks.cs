using SableFen.Game.Config;
using SableFen.Game.Progression;

namespace SableFen.Game.Tests.Config;

public sealed class WeeklyQuestsCanBeDone : ContentCheck
{
    public override IEnumerable<string> Faults() =>
        Of("DataEvents/Configs/EventForm4_QuestV2").Concat(Of("Config/Events/BPNU/EventForm4_Quest_NU1"));

    private static IEnumerable<string> Of(string file)
    {
        ConfigLazyEvent4QuestWeeklyReward weeks = ConfigLoader.LoadDataConfigWithoutTryCatch<ConfigLazyEvent4QuestWeeklyReward>(
            "DataEvents/Configs/EventForm4_Quest_Weekly_Reward"
        );
        return Rows(ConfigLoader.LoadDataConfigWithoutTryCatch<ConfigBattlePassQuest>(file), quest => quest.week < 1
            || quest.week > weeks.count / 2
                ? $"the pass has no week {quest.week}"
            : !Enum.IsDefined((QuestType)quest.questType) ? $"nothing counts as {quest.questType}"
            : quest.counter < 1 ? "it is done before it begins"
            : Text(quest.descId));
    }
}

public sealed class EventsHaveQuestsOfTheDay : ContentCheck
{
    public override IEnumerable<string> Faults()
    {
        ConfigQuestNew table = ConfigLoader.LoadDataConfigWithoutTryCatch<ConfigQuestNew>(
            "DataEvents/Configs/EventForm4_DailyQuest"
        );
        return Rows(table, quest =>
                !Enum.IsDefined((DailyQuestType)quest.questType) ? $"nothing counts as {quest.questType}" : Text(quest.descId)
            )
            .Concat(Rows(Tables.configEventQuest, quest => Text(quest.descId)))
            .Concat(
                table.GetRandomQuestV2(1).Count == 8
                    ? []
                    : ["A day of the battle pass has eight quests, and there are not enough."]
            );
    }
}
