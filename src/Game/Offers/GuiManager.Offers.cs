using SableFen.Game.Core;
using SableFen.Game.Offers;

namespace SableFen.Game.Ui;

public sealed partial class GuiManager
{
    public DialogNotEnough dialogNotEnough => Get<DialogNotEnough>();

    public DialogNotEnoughController dialogNotEnoughController => Controller<DialogNotEnoughController>();

    public SellingAPBox sellingAPBox => Get<SellingAPBox>();

    public PiggyBankUI piggyBankUI => Get<PiggyBankUI>();

    /// <summary>Refused spends explain themselves from now on.</summary>
    private void WatchSpending()
    {
        if (VSystem.instance is { } game)
        {
            game.SpendRefused += (money, price, from) =>
            {
                if (!dialogNotEnough.isOpen)
                {
                    dialogNotEnough.ShowMe(money, price, from);
                }
            };
        }
    }
}
