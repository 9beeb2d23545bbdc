using System.Globalization;
using SableFen.Art.Interface;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Net;
using SableFen.Game.Progression;
using SableFen.Game.Progression.Quests;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Events.BattlePass;

/// <summary>The battle pass's quests of one week. Those marked at the edge pay only owners of the pass.</summary>
public sealed class GuiBattlePassQuest() : TaskList("WeeklyTask")
{
    private const int TextEndsIn = 5273;

    private OncePerSecond countdown;

    /// <summary>The week on display, from 1.</summary>
    public int curWeek { get; private set; } = 1;

    private static BattlePassQuestManager Weekly => Game.BattlePassQuestManager;

    public void SetWeek(int week)
    {
        curWeek = Math.Clamp(week, 1, Math.Max(1, Weekly.GetTotalWeek()));
        Show();
        ExplainOnce();
    }

    /// <summary>What the quests are for.</summary>
    public void OnInfoClick() =>
        VMessageBox.instance.Show(
            VMessageType.Information,
            Say("Quests"),
            Say("Each week opens new quests. They pay tokens, and tokens raise your tier. Marked quests pay only with the pass.")
        );

    /// <summary>Claims all finished quests of the week.</summary>
    public void OnCollectAll()
    {
        if (Weekly.ClaimAll(curWeek).Count > 0)
        {
            RefreshTaskItem();
        }
    }

    protected override void Created()
    {
        base.Created();
        Head.AddButton("btnInfo", Say("Hint"), Head.Room().Inset(Metrics.Small).RightPart(120f), OnInfoClick);
    }

    protected override void Prepare()
    {
        Game.CheckQuestProperties();
        Game.userData.eventQuestNewFeature = false;
    }

    protected override void Step()
    {
        if (countdown.IsDue(Weekly.GetRemainingTimeCurActiveWeek().Ticks))
        {
            RefreshHead();
        }
    }

    protected override IEnumerable<TaskLine> Lines()
    {
        List<BattlePassQuestData> quests = Weekly.GetQuests(curWeek);
        BattlePassQuestManager.SortQuest(quests);
        return quests.Select(quest => new TaskLine(
            Game.isUseCheat
                ? $"{BattlePassQuestManager.Describe(quest)} ID: {quest.questId}"
                : BattlePassQuestManager.Describe(quest),
            quest.curCounter,
            quest.counterObjective,
            quest.status == DailyQuestStatus.CLAIMED,
            IconOf(quest.rewardId),
            VUtil.GetStringFormatNum(quest.rewardAmount),
            () => OnClaimClick(quest),
            IsSpecial: quest.questGroup == BattlePassQuestType.Elite
        ));
    }

    protected override void RefreshHead()
    {
        int active = Weekly.GetCurActiveWeek();
        HeadText.Text =
            active < curWeek ? Say("Locked")
            : active > curWeek ? Say("Ended")
            : VUtil.ParseString(TextEndsIn, [VUtil.TimeToStringFull(Weekly.GetRemainingTimeCurActiveWeek().Ticks)]);
    }

    /// <summary>A developer's button: the other week is the active one now.</summary>
    protected override void DrawAnew() => Weekly.CheatActiveWeek = Weekly.GetCurActiveWeek() == 1 ? 2 : 1;

    private void OnClaimClick(BattlePassQuestData quest)
    {
        if (Weekly.Claim(quest))
        {
            if (ServerConfigManager.instance.HaveServerTime && Game.lazyEventController.current is { IsAnnounced: true } pass)
            {
                Game.trackingManager.LogFirebase_BattlePass_QuestComplete(
                    "weekly",
                    quest.descriptionId.ToString(CultureInfo.InvariantCulture),
                    (int)-Countdown.LeftUntil(pass.Begin).TotalHours
                );
            }

            RefreshTaskItem();
        }
    }

    /// <summary>Once in each event.</summary>
    private void ExplainOnce()
    {
        int code = EventStatics.instance.currentEventCodeNumer;
        if (Game.userData.showBPQuestInEvent != code)
        {
            Game.userData.showBPQuestInEvent = code;
            Game.isGameResourceChanged = true;
            OnInfoClick();
        }
    }
}
