/*
 * Takes in what the player did and moves the quests of the day. Counter first serves the ordinary
 * quests, if the player's rank opens them, and then passes the same report to the battle pass's
 * quests at any rank. Both lists use Advance to work out the new progress and Announce to save and
 * tell the player once a quest is finished.
 */
using SableFen.Game.PlayerData;

namespace SableFen.Game.Progression;

public sealed partial class DailyQuestManager
{
    public void Counter(DailyQuestType type, int counter = 1)
    {
        // A rank too low gives an empty loop rather than a return, because the battle pass must
        // still be served below.
        foreach (DailyQuestData quest in IsOpen ? Player.dailyQuestData : [])
        {
            if (quest.status == DailyQuestStatus.NEW && quest.questType == type)
            {
                // For PlayGame, 15 reported at 10 gives 15, not 25. For MakeGoldFromCasino, 101
                // gives 100. Other types such as KillZombies add up.
                quest.curCounter = Advance(type, quest.curCounter, counter);
                if (quest.curCounter >= quest.counterObjective)
                {
                    Finish(quest);
                }
            }
        }

        CountForBattlePass(type, counter);
    }

    /// <summary>Most events add up; some report an absolute value.</summary>
    private static int Advance(DailyQuestType type, int before, int reported) =>
        type switch
        {
            DailyQuestType.PlayGame or DailyQuestType.ContinuousWin or DailyQuestType.MultiHeadshot or DailyQuestType.UpRank =>
                reported,
            DailyQuestType.MakeGoldFromCasino => reported - 1,
            _ => before + reported,
        };

    private static void Finish(DailyQuestData quest)
    {
        quest.curCounter = quest.counterObjective;
        // A quest that pays neither money nor gold has nothing to claim and skips DONE; Init
        // treats stored quests by the same rule.
        quest.status = quest.rewardMoney != 0 || quest.rewardGold != 0 ? DailyQuestStatus.DONE : DailyQuestStatus.CLAIMED;
        Announce(
            Ui.UiScreen.Say("Daily quest"),
            quest.descriptionId,
            quest.counterObjective,
            quest.objectId,
            isShown: Game.HasQuestScreen || Game.lazyEventController.IsValidBattlePass
        );
    }

    /// <param name="isShown">Its list can be opened, so the player may hear of it.</param>
    private static void Announce(string title, int description, int objective, int subject, bool isShown = true)
    {
        // Done before the test below, so a finished quest is saved even when the notice is held
        // back, as during the tutorial.
        Game.CallQuestComplete();
        Game.SaveChange();
        if (isShown && !Tutorial.VTutorialManager.isTutorialPlay)
        {
            VNofitication.instance.ShowDailyQuest(title, QuestText.Describe(description, objective, subject));
        }
    }
}
