using SableFen.Game.Ui;

namespace SableFen.Game.Offers;

public sealed class DialogSpecialOfferController : GuiController<DialogSpecialOffer>
{
    public override void Show(params object[] parameters) => Part?.ShowMe();
}
