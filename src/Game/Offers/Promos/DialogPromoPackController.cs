using SableFen.Game.Ui;

namespace SableFen.Game.Offers;

/// <summary>Parameters: the offer type, the promo's id, and optionally the position of the pack to show.</summary>
public sealed class DialogPromoPackController : GuiController<DialogPromoPack>
{
    protected override void Show(params object[] parameters) =>
        Part?.ShowMe((RecommendPackMng.TYPE)parameters[0], (int)parameters[1], parameters.ElementAtOrDefault(2) as int? ?? -1);
}
