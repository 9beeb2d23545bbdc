/*
 * Moves battle pass quests forward when something happens in the game. Each public method goes
 * through Open, which builds the quests on demand and leaves out those that are full or not open
 * this week, then works out a new value and hands it to Reach. Reach caps and stores the value; on
 * meeting the objective it also marks the quest done, tells the player and asks for a save.
 */
using SableFen.Game.Core;

namespace SableFen.Game.Progression;

public sealed partial class BattlePassQuestManager
{
    private const int TitleDone = 5701;

    public void _Counter(QuestType type, int idObject, int counter)
    {
        foreach (BattlePassQuestData quest in Open(type))
        {
            if (quest.IsAbout(idObject))
            {
                Reach(quest, quest.curCounter + counter);
            }
        }
    }

    /// <summary>Quests of this type are at least this far.</summary>
    public void CheckProperty(QuestType type, int value)
    {
        // A report below the present progress changes nothing: 7 after 10 leaves 10.
        foreach (BattlePassQuestData quest in Open(type))
        {
            Reach(quest, Math.Max(quest.curCounter, value));
        }
    }

    /// <summary>Quests of this type about this thing are exactly this far.</summary>
    public void CheckProperty(QuestType type, int id, int value)
    {
        foreach (BattlePassQuestData quest in Open(type))
        {
            if (quest.objectId == id)
            {
                // The value replaces the progress, even downwards: 3 reported at 5 leaves 3.
                Reach(quest, value);
            }
        }
    }

    /// <summary>Quests that allow at most so much are done.</summary>
    public void CheckProperty2(QuestType type, int value)
    {
        foreach (BattlePassQuestData quest in Open(type))
        {
            // The objective is a ceiling here: with 30, a report of 25 finishes the quest at once,
            // while 31 leaves it as it was.
            if (quest.counterObjective >= value)
            {
                Reach(quest, quest.counterObjective);
            }
        }
    }

    /// <summary>The quests of a type that still count now.</summary>
    private IEnumerable<BattlePassQuestData> Open(QuestType type)
    {
        // As an iterator, this runs only when a caller's loop starts, so the quests are built just
        // before they are read.
        Init();
        int week = GetCurActiveWeek();
        foreach (BattlePassQuestData quest in battlePassQuestDatas)
        {
            if (quest.questType == type && quest.curCounter < quest.counterObjective && quest.IsOpen(week))
            {
                yield return quest;
            }
        }
    }

    private static void Reach(BattlePassQuestData quest, int value)
    {
        // 9 plus 5 towards 10 stores 10. Open then drops the quest, so it is not announced twice.
        quest.curCounter = Math.Min(value, quest.counterObjective);
        if (quest.curCounter == quest.counterObjective)
        {
            quest.status = DailyQuestStatus.DONE;
            VNofitication.instance.ShowEventQuest(VUtil.GetString(TitleDone), Describe(quest));
            Game.CallQuestComplete();
            Game.SaveChange();
        }
    }
}
