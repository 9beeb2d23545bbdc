using SableFen.Game.PlayerData;
using SableFen.Game.Ui;

namespace SableFen.Game.Offers;

/// <summary>Parameters: the page, then optionally the price and where cash ran short.</summary>
public sealed class DialogNotEnoughController : GuiController<DialogNotEnough>
{
    public bool isShowing => Part?.IsOpen == true;

    protected override void Show(params object[] parameters) =>
        Part?.ShowMe(
            (eTypeMoney)parameters[0],
            parameters.ElementAtOrDefault(1) as int? ?? 0,
            parameters.ElementAtOrDefault(2) as ePopupNotEnoughResourceOpenFrom? ?? ePopupNotEnoughResourceOpenFrom.Default
        );
}
