/*
 * Opens the second form's dialog, if Part exists, ignoring any parameters.
 */
using SableFen.Game.Ui;

namespace SableFen.Game.Offers;

public sealed class DialogSpecialOfferForm2Controller : GuiController<DialogSpecialOfferForm2>
{
    protected override void Show(params object[] parameters) => Part?.ShowMe();
}
