/*
 * Ties GuiAchievementEvent to the shared GuiController and adds nothing itself.
 */
using SableFen.Game.Ui;

namespace SableFen.Game.Progression.Achievements;

public sealed class GuiAchievementEventController : GuiController<GuiAchievementEvent>;
