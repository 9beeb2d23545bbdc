using SableFen.Game.Offers;

namespace SableFen.Game.Ui;

public sealed partial class GuiManager
{
    public GiftCodeController giftCodeController => Controller<GiftCodeController>();

    public GuiWatchVideo guiWatchVideo => Get<GuiWatchVideo>();
}
