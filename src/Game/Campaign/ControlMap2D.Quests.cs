/*
 * Opens the quest and achievement screens from the map and starts the recommendation that follows
 * an arrival. QuestTab is worked out anew at each reading from the MapBadges counts, with main
 * quests before event quests and those before daily ones. ShowRecommend is called from Shown;
 * after a delay, Recommend chooses between a daily and a main quest.
 */
using SableFen.Game.Core;
using SableFen.Game.Progression;
using SableFen.Game.Progression.Quests;
using SableFen.Game.Ui;

namespace SableFen.Game.Campaign;

/// <summary>The map's ways to quests and achievements.</summary>
public sealed partial class ControlMap2D
{
    private const float RecommendDelay = 1.5f;

    /// <summary>The tab on which something waits.</summary>
    public static QuestSubTab QuestTab =>
        MapBadges.MainQuestsToClaim() > 0 ? QuestSubTab.Main
        : MapBadges.EventQuestsToClaim() > 0 ? QuestSubTab.Event
        : MapBadges.DailyQuestsToClaim() > 0 ? QuestSubTab.Daily
        : QuestSubTab.Main;

    public void Quest()
    {
        if (MayEnter)
        {
            GuiManager.instance.guiQuest.ShowQuest(QuestTab);
        }
    }

    /// <summary>As <see cref="Quest"/>, but never the day's tab.</summary>
    public static void ShowQuest2() =>
        GuiManager.instance.guiQuest.ShowQuest(QuestTab == QuestSubTab.Event ? QuestSubTab.Event : QuestSubTab.Main);

    public void Achievement()
    {
        if (MayLeaveMap)
        {
            GuiManager.instance.Show(GuiManager.instance.guiAchievementEventController);
        }
    }

    public void ShowRecommend()
    {
        // These conditions are tested when the call is made, before the delay begins.
        if (Game.useNoticePanelForQuest && Game.level >= VDefine.MAX_DAILY_MISSION_SHOW && Object.ActiveInScene)
        {
            StartRoutine(VUtil.Delay(RecommendDelay, Recommend));
        }
    }

    private static void Recommend()
    {
        DailyQuestManager daily = Game.dailyQuestManager;
        // Daily quests are recommended while fewer are finished than the gold reward needs; on
        // reaching that number the main quests take over.
        if (daily.CountFinishedQuest() < daily.NUM_QUEST_TO_CLAIM_GOLD)
        {
            VRecommend.instance.ShowDailyRecommend(daily.GetIncompleteQuest());
        }
        else
        {
            // A profile without main quest data passes an empty collection instead of null.
            VRecommend.instance.ShowMainReCommend(Game.userData.questMissionData ?? []);
        }
    }

    /// <summary>For developers. Players come to the quest screen from a crate event: see <see cref="VSystem.HasQuestScreen"/>.</summary>
    private static void OpenQuestScreen() => GuiManager.instance.guiQuest.Show(QuestTab);
}
