using SableFen.Game.Ui;

namespace SableFen.Game.Battle.Gifts;

public sealed class GiftController : GuiController<Gift>
{
    public Gift? gift => Part;
}
