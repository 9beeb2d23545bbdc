using SableFen.Game.Battle.Hud;

namespace SableFen.Game.Ui;

/// <summary>The HUD of a battle.</summary>
public sealed partial class GuiManager
{
    public MainUIController mainUIController => Controller<MainUIController>();
}
