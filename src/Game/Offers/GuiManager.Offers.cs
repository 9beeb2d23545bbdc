using SableFen.Game.Core;
using SableFen.Game.Offers;

namespace SableFen.Game.Ui;

public sealed partial class GuiManager
{
    private DialogNotEnough? _dialogNotEnough;
    private SellingAPBox? _sellingAPBox;

    public DialogNotEnough dialogNotEnough =>
        Screen(ref _dialogNotEnough, "Prefab/UI/DialogNotEnough", dialog => dialog.BtnCancel());

    public SellingAPBox sellingAPBox =>
        Screen(ref _sellingAPBox, "Prefab/UI/GuiManager/_UICamera/SellingAPPopup", box => box.Hide());

    /// <summary>Refused spends explain themselves from now on.</summary>
    private void WatchSpending()
    {
        if (VSystem.instance is { } game)
        {
            game.SpendRefused += (money, price, _) =>
            {
                if (!dialogNotEnough.isOpen)
                {
                    dialogNotEnough.ShowMe(money, price);
                }
            };
        }
    }
}
