/*
 * Fetches the zombie previewer's controller through Controller on each access.
 */
using SableFen.Game.Zombies.Preview;

namespace SableFen.Game.Ui;

public sealed partial class GuiManager
{
    public UiZombie3DController uiZombie3DController => Controller<UiZombie3DController>();
}
