/*
 * Gives callers the arrow offer's controller through the shared GuiManager.
 */
using SableFen.Game.Battle.Targets;

namespace SableFen.Game.Ui;

public sealed partial class GuiManager
{
    public BuyArrowUIController buyArrowUIController => Controller<BuyArrowUIController>();
}
