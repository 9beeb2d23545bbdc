/*
 * Gives typed access to the gift code controller and video offer.
 */
using SableFen.Game.Offers;

namespace SableFen.Game.Ui;

public sealed partial class GuiManager
{
    public GiftCodeController GiftCodeController => Controller<GiftCodeController>();

    public GuiWatchVideo guiWatchVideo => Get<GuiWatchVideo>();
}
