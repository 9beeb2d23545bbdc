/*
 * Passes its parameters on to the popup's Show, or does nothing without Part.
 */
using SableFen.Game.Ui;

namespace SableFen.Game.Offers;

/// <summary>Parameters: see <see cref="SaleOffGunType"/>.</summary>
public sealed class RecommendGunController : GuiController<RecommendGunPopup>
{
    protected override void Show(params object[] parameters) => Part?.Show(parameters);
}
