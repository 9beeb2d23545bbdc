/*
 * Hands the boost, unpacked from the first parameter, to ShowSale if the part exists, and can move
 * the dialog to its parent's origin.
 */
using System.Numerics;
using SableFen.Game.PlayerData;
using SableFen.Game.Ui;

namespace SableFen.Game.Offers;

/// <summary>Parameter: the boost.</summary>
public sealed class BoostSaleUIController : GuiController<BoostSaleUI>
{
    protected override void Show(params object[] parameters) => Part?.ShowSale((BoostItems)parameters[0]);

    public void CorrectPosition() => guiObject?.LocalPosition = Vector3.Zero;
}
