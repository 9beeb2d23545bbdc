using SableFen.Game.Ui;

namespace SableFen.Game.Offers;

public sealed class DialogSpecialOfferForm2Controller : GuiController<DialogSpecialOfferForm2>
{
    public override void Show(params object[] parameters) => Part?.ShowMe();
}
