/*
 * Gives access to the daily bonus, achievement event and skip-quest controllers and to the quest
 * event screen, each looked up by type whenever its property is read.
 */
using SableFen.Game.Progression.Achievements;
using SableFen.Game.Progression.Login;
using SableFen.Game.Progression.Quests;

namespace SableFen.Game.Ui;

public sealed partial class GuiManager
{
    public DailyBonusGuiController dailyBonusGuiController => Controller<DailyBonusGuiController>();

    public GuiAchievementEventController guiAchievementEventController => Controller<GuiAchievementEventController>();

    public GuiSkipQuestController guiSkipQuest => Controller<GuiSkipQuestController>();

    public GuiQuestEvent guiQuest => Get<GuiQuestEvent>();
}
