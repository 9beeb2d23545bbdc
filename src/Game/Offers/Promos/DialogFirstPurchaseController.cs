using SableFen.Game.Ui;

namespace SableFen.Game.Offers;

/// <summary>Parameter, optional: only OK is offered.</summary>
public sealed class DialogFirstPurchaseController : GuiController<DialogFirstPurchase>
{
    protected override void Show(params object[] parameters) => Part?.ShowMe(parameters.ElementAtOrDefault(0) is true);
}
