/*
 * Gives access to the Gift overlay and sets autoDestroyOnLoad once created.
 */
using SableFen.Game.Ui;

namespace SableFen.Game.Battle.Gifts;

public sealed class GiftController() : OverlayController<Gift>("Gift")
{
    public Gift? gift => Part;

    protected override void Created() => autoDestroyOnLoad = true;
}
