/*
 * Puts two sources of daily quests into one sorted list and pays them out. Battle pass quests and
 * regular ones are each turned into a TaskLine with a sort key; the sort is stable, so on equal
 * keys the battle pass quest comes first. A claim goes to DailyQuestManager, which holds the
 * rules, and then the list is built again to show the new status.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.PlayerData;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Progression.Quests;

/// <summary>All that counts towards the day's big reward: the battle pass's quests and the regular ones.</summary>
public sealed class GuiDailyTaskEvent() : TaskList("DailyTask")
{
    private static DailyQuestManager Daily => Game.dailyQuestManager;

    public void ClaimAllClick()
    {
        // The claim comes before the save, so that what it changed is part of what is written.
        Daily.ClaimBigReward();
        Game.IncreaseTrackingTotalCompletedDailyQuest(1);
        Game.SaveGame();
        RefreshTaskItem();
    }

    protected override void Created()
    {
        base.Created();
        AddClaimAll(ClaimAllClick);
    }

    /// <summary>
    /// Below the opening level nothing is touched: the quests are not drawn yet, and the mark for a
    /// new feature is kept until the player can use it.
    /// </summary>
    protected override void Prepare()
    {
        if (Game.level >= VDefine.MAX_DAILY_MISSION_SHOW)
        {
            Game.userData.dailyQuestNewFeature = false;
            // Looks at the regular quests alone. A list whose quests are all claimed is not empty
            // and stays as it is.
            if (Game.userData.dailyQuestData.Count == 0)
            {
                DrawAnew();
            }
        }
    }

    /// <summary>One list: the line above it counts them all.</summary>
    protected override IEnumerable<TaskLine> Lines() =>
        Daily
            .BattlePassQuests.Select(quest =>
                (
                    Key: SortKey(
                        (int)quest.status,
                        quest.curCounter,
                        quest.counterObjective,
                        quest.questGroup,
                        (int)quest.questType
                    ),
                    Line: LineOf(quest)
                )
            )
            .Concat(
                Game.userData.dailyQuestData.Select(quest =>
                    (
                        Key: SortKey(
                            (int)quest.status,
                            quest.curCounter,
                            quest.counterObjective,
                            (int)quest.difficulty,
                            (int)quest.questType
                        ),
                        Line: LineOf(quest)
                    )
                )
            )
            .OrderBy(quest => quest.Key)
            .Select(quest => quest.Line);

    protected override void RefreshHead() =>
        ShowClaimAll(
            Daily.CountFinishedQuest(),
            Daily.NUM_QUEST_TO_CLAIM_GOLD,
            Daily.GOLD_FINISH_ALL_QUEST,
            Game.userData.dailyQuestClaimedBigReward
        );

    protected override void DrawAnew() => Daily.Init(force: true);

    /// <summary>
    /// The click holds on to the quest itself and not to its place in the list, so sorting cannot
    /// make it claim another one.
    /// </summary>
    private TaskLine LineOf(NewQuestData quest) =>
        new(
            QuestText.Describe(quest.descriptionId, quest.counterObjective, quest.objectId),
            quest.curCounter,
            quest.counterObjective,
            quest.status == DailyQuestStatus.CLAIMED,
            IconOf(quest.rewardId),
            VUtil.GetStringFormatNum(quest.rewardAmount),
            () => ClaimReward(quest),
            IsSpecial: quest.questGroup == (int)QuestGroupV2.Vip
        );

    /// <summary>
    /// Fits a quest that pays in one currency, with the other at 0: gold 5 and money 0 give the
    /// gold icon and 5, gold 0 and money 300 give cash and 300.
    /// </summary>
    private TaskLine LineOf(DailyQuestData quest) =>
        new(
            QuestText.Describe(quest.descriptionId, quest.counterObjective, quest.objectId),
            quest.curCounter,
            quest.counterObjective,
            quest.status == DailyQuestStatus.CLAIMED,
            quest.rewardGold > 0 ? "gold" : "cash",
            VUtil.GetStringFormatNum(Math.Max(quest.rewardGold, quest.rewardMoney)),
            () => ClaimReward(quest)
        );

    /// <summary>
    /// Pays first, then saves, and redraws last so that the line shows the claimed status.
    /// </summary>
    private void ClaimReward(DailyQuestData quest)
    {
        Daily.Claim(quest);
        Game.SaveGame();
        RefreshTaskItem();
    }

    private void ClaimReward(NewQuestData quest)
    {
        Daily.Claim(quest);
        RefreshTaskItem();
    }
}
