/*
 * Hands battle code the gift screen's part, null while there is none.
 */
using SableFen.Game.Ui;

namespace SableFen.Game.Battle.Flow;

public sealed class GiftController : GuiController<Gift>
{
    public Gift? gift => Part;
}
