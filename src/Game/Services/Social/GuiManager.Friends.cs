using SableFen.Game.Services;

namespace SableFen.Game.Ui;

public sealed partial class GuiManager
{
    public GuiFBEvent guiFriendListEvent => Get<GuiFBEvent>();
}
