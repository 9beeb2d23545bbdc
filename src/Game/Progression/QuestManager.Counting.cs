using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.PlayerData;

namespace SableFen.Game.Progression;

/// <summary>Main quests follow what was reached.</summary>
public sealed partial class QuestManager
{
    private const int TitleQuest = 1;

    /// <summary>They hear of everything too, while a battle pass is on.</summary>
    private static BattlePassQuestManager? Weekly =>
        Game.lazyEventController.IsValidBattlePass ? Game.BattlePassQuestManager : null;

    /// <summary>Mere counts matter to weekly quests alone.</summary>
    public void Counter(QuestType type, int idObject = -1, int counter = 1) => Weekly?._Counter(type, idObject, counter);

    /// <summary>Quests of this type are at least this far.</summary>
    public void CheckProperty(QuestType type, int value)
    {
        Weekly?.CheckProperty(type, value);
        Check(quest => quest.questType == type && quest.currCounter < value, value);
    }

    /// <summary>Quests of this type about this thing are exactly this far.</summary>
    public void CheckProperty(QuestType type, int id, int value)
    {
        Weekly?.CheckProperty(type, id, value);
        Check(quest => quest.questType == type && quest.idObject == id, value);
    }

    /// <summary>Quests that allow at most so much are done.</summary>
    public void CheckProperty2(QuestType type, int value)
    {
        Weekly?.CheckProperty2(type, value);
        Check(quest => quest.questType == type && quest.counterObjective >= value, int.MaxValue);
    }

    /// <summary>A battle is prepared: what must be done within one begins anew.</summary>
    public void ResetQuestBattle()
    {
        foreach (QuestData quest in Active())
        {
            if (quest.questType == QuestType.HeadshotPerBattle && quest.currCounter < quest.counterObjective)
            {
                quest.currCounter = 0;
            }
        }
    }

    /// <summary>A battle begins: offers that wait for a number of battles come nearer.</summary>
    public void ProcessOneTimeOffer()
    {
        foreach (QuestData quest in Active())
        {
            quest.oneTimeOffer++;
        }
    }

    private static IEnumerable<QuestData> Active() => Player.questMissionData?.Values ?? Enumerable.Empty<QuestData>();

    private static void Check(Func<QuestData, bool> concerns, int value)
    {
        if (Game.isMaxRank)
        {
            return;
        }

        foreach (QuestData quest in Active())
        {
            if (quest.currCounter < quest.counterObjective && concerns(quest))
            {
                quest.currCounter = Math.Min(value, quest.counterObjective);
                if (quest.currCounter == quest.counterObjective)
                {
                    Announce(quest.questId);
                }
            }
        }
    }

    private static void Announce(int questId)
    {
        if (Game.HasQuestScreen)
        {
            QuestRecord quest = Table.GetQuest(questId)!;
            VNofitication.instance.ShowQuest(
                VUtil.GetString(TitleQuest),
                QuestText.Describe(quest.descId, quest.counter, quest.idObjectName)
            );
        }

        Game.CallQuestComplete();
    }
}
