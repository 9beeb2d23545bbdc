/*
 * Lists the quests of the live event and pays them through EventQuestManager. Each quest becomes a
 * line with its progress, its reward, a claim and, where the manager knows an action for its type,
 * a way to go and do it. After a claim the list is built again.
 */
using SableFen.Game.Core;
using SableFen.Game.PlayerData;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Progression.Quests;

/// <summary>The quests of the live event, which pay in its tokens.</summary>
public sealed class GuiEventTaskEvent() : TaskList("EventTask")
{
    private const int TextEnoughDone = 100098;

    private static EventQuestManager Quests => Game.eventQuestManager;

    protected override void Created()
    {
        base.Created();
        AddClaimAll(ClaimAllClick);
    }

    protected override void Prepare() => Game.userData.eventQuestNewFeature = false;

    /// <summary>The profile's list keeps its order: a newer table is matched with it by position.</summary>
    protected override IEnumerable<TaskLine> Lines() =>
        Game
            .userData.eventQuestData.OrderBy(quest =>
                SortKey((int)quest.status, quest.curCounter, quest.counterObjective, (int)quest.difficulty, (int)quest.questType)
            )
            .Select(LineOf);

    protected override void RefreshHead()
    {
        (int finished, int needed) = (Quests.CountFinishedQuest(), Quests.NUM_QUEST_TO_CLAIM_GOLD);
        ShowClaimAll(finished, needed, EventQuestManager.GOLD_FINISH_ALL_QUEST, Game.userData.eventQuestClaimedBigReward);
        // Written after ShowClaimAll, so that this text is the one that stays in the head.
        if (finished >= needed)
        {
            HeadText.Text = VUtil.GetString(TextEnoughDone);
        }
    }

    protected override void DrawAnew() => Quests.Init(force: true);

    private void ClaimAllClick()
    {
        Quests.ClaimBigReward();
        RefreshTaskItem();
    }

    private TaskLine LineOf(EventQuestData quest)
    {
        // On a tie the tokens win. With both at 0 the line keeps the token icon, but its amount is
        // left empty.
        bool paysGold = quest.rewardMoney < quest.rewardGold;
        // For casino gold the description names the amount kept in objectId, while the progress
        // still runs towards counterObjective.
        int amount = Math.Max(quest.rewardMoney, quest.rewardGold),
            figure = quest.questType == EventQuestType.GetGoldInCasino ? quest.objectId : quest.counterObjective;
        // The doubling is written out and not calculated: 10 tokens read "10x2" while havex2Token
        // is set, and 10 gold stay "10".
        return new TaskLine(
            QuestText.Describe(quest.descriptionId, figure, quest.objectId),
            quest.curCounter,
            quest.counterObjective,
            quest.status == EventQuestStatus.CLAIMED,
            paysGold ? "gold" : "EventToken",
            amount == 0 ? "" : $"{amount}{(!paysGold && Game.userData.havex2Token ? "x2" : "")}",
            () =>
            {
                Quests.Claim(quest);
                RefreshTaskItem();
            },
            Quests.GetQuestAction(quest.questType) == DailyQuestAction.NONE ? null : () => Quests.ExecuteQuest(quest)
        );
    }
}
