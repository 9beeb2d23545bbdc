using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Events;
using SableFen.Game.Net;
using SableFen.Game.PlayerData;

namespace SableFen.Game.Progression;

/// <summary>Weekly quests of the battle pass. Each week opens its own; those of past weeks no longer count, but still pay.</summary>
public sealed partial class BattlePassQuestManager
{
    private const int DaysOfWeek = 7;

    private bool isInit;

    /// <summary>A developer's choice of the week.</summary>
    public int? CheatActiveWeek { get; set; }

    /// <summary>In the order of their table; none until a battle pass is on.</summary>
    public List<BattlePassQuestData> battlePassQuestDatas { get; private set; } = [];

    private static VSystem Game => VSystem.instance;

    private static UserData Player => Game.userData;

    private static LazyEventController Events => Game.lazyEventController;

    /// <summary>Builds the quests of the pass under way, once.</summary>
    public void Init()
    {
        if (!isInit && Events.isValidBattlePassTimeAndDownloadDone(true))
        {
            Build();
        }
    }

    /// <summary>Another event has begun.</summary>
    public void Reset()
    {
        isInit = false;
        battlePassQuestDatas = [];
    }

    /// <summary>Id, progress and status of each quest that was begun, one after another. Nothing while there are no quests.</summary>
    public List<int>? QuestStatusToSaveData() =>
        !isInit
            ? null
            :
            [
                .. battlePassQuestDatas
                    .Where(quest => quest.curCounter >= 1)
                    .SelectMany(quest => (int[])[quest.questId, quest.curCounter, (int)quest.status]),
            ];

    /// <summary>Notes how far the quests are, and saves it at once.</summary>
    public void SaveQuest() => Game.SaveChange();

    /// <summary>From 1 on, before the pass begins too; one more than there are once it is over.</summary>
    public int GetCurActiveWeek()
    {
        TimeSpan since = -Countdown.LeftUntil(GetStartEventTime());
        return CheatActiveWeek ?? Math.Clamp((int)Math.Floor(since.TotalDays / DaysOfWeek) + 1, 1, GetTotalWeek() + 1);
    }

    /// <summary>Until the next week begins.</summary>
    public TimeSpan GetRemainingTimeCurActiveWeek() =>
        Countdown.LeftUntil(GetStartEventTime().AddDays(DaysOfWeek * GetCurActiveWeek()));

    public int GetTotalWeek() => (Events.dataEventForm4QuestWeeklyReward?.count ?? 0) / 2;

    public List<BattlePassQuestData> GetQuests(int week) => battlePassQuestDatas.FindAll(quest => quest.week == week);

    public List<BattlePassQuestData> GetQuests(int week, BattlePassQuestType type) =>
        GetQuests(week).FindAll(quest => quest.questGroup == type);

    /// <summary>What can be claimed comes first, then what is furthest, then what was claimed.</summary>
    public static void SortQuest(List<BattlePassQuestData> quests) =>
        quests.Sort(
            (one, other) =>
                one.PriorityThan(other) ? -1
                : other.PriorityThan(one) ? 1
                : 0
        );

    private void Build()
    {
        if (Events.dataEventForm4Quest is not { } table)
        {
            return;
        }

        isInit = true;
        if (Player.firstTimeEvent)
        {
            Player.battlePassEventCodeNumberV2 = EventStatics.instance.currentEventCodeNumer;
        }

        ILookup<int, int[]> saved = Player
            .battlePassQuestStatus.Chunk(3)
            .Where(quest => quest.Length == 3)
            .ToLookup(quest => quest[0]);
        battlePassQuestDatas = table.records.ConvertAll(row =>
            saved[row.id].FirstOrDefault() is { } quest
                ? new BattlePassQuestData(row) { curCounter = quest[1], status = (DailyQuestStatus)quest[2] }
                : new BattlePassQuestData(row)
        );
    }

    private static DateTime GetStartEventTime() =>
        ServerConfigManager.instance.HaveServerTime ? Events.current.Begin : EventStatics.instance.s_mStartEventTime;
}
