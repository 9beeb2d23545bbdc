/*
 * Gives the GUI manager typed access to the zombie preview's controller.
 */
using SableFen.Game.Battle.Preview;

namespace SableFen.Game.Ui;

public sealed partial class GuiManager
{
    public UiZombie3DController uiZombie3DController => Controller<UiZombie3DController>();
}
