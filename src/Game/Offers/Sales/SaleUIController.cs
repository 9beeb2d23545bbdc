using SableFen.Game.Ui;

namespace SableFen.Game.Offers;

/// <summary>Parameters: the gun, and whether it may be tried first.</summary>
public sealed class SaleUIController : GuiController<SaleUI>
{
    protected override void Show(params object[] parameters) => Part?.ShowSale((int)parameters[0], (bool)parameters[1]);
}
