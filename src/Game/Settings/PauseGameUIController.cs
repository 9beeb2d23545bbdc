/*
 * Ties PauseGameUI to the generic GuiController and adds nothing of its own.
 */
using SableFen.Game.Ui;

namespace SableFen.Game.Settings;

public sealed class PauseGameUIController : GuiController<PauseGameUI>;
