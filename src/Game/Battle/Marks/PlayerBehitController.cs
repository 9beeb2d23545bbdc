/*
 * Ties the blow marks to the overlay named PlayerBehit, and on Show centres them through ShowMe.
 */
using SableFen.Game.Ui;

namespace SableFen.Game.Battle.Marks;

public sealed class PlayerBehitController() : OverlayController<PlayerBehit>("PlayerBehit")
{
    public PlayerBehit? playerBehit => Part;

    protected override void Show(params object[] parameters) => Part?.ShowMe();
}
