/*
 * Opens the revive offer by having GuiManager show its controller.
 */
using SableFen.Game.Ui;

namespace SableFen.Game.Battle.Player;

public sealed partial class PlayerController
{
    partial void OfferRevive() => GuiManager.instance.Show(GuiManager.instance.reviveUIController);
}
