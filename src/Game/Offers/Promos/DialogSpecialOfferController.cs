/*
 * Opens the first form's dialog; any parameters passed are ignored.
 */
using SableFen.Game.Ui;

namespace SableFen.Game.Offers;

public sealed class DialogSpecialOfferController : GuiController<DialogSpecialOffer>
{
    protected override void Show(params object[] parameters) => Part?.ShowMe();
}
