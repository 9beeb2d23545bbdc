/*
 * Gives the offer dialogs and their controllers typed names, looked up by type through Get or
 * Controller at each access. WatchSpending also joins the game's SpendRefused event to
 * DialogNotEnough, so that a refused spend brings up the dialog for the missing currency.
 */
using SableFen.Game.Core;
using SableFen.Game.Offers;

namespace SableFen.Game.Ui;

public sealed partial class GuiManager
{
    public DialogNotEnough DialogNotEnough => Get<DialogNotEnough>();

    public DialogNotEnoughController dialogNotEnoughController => Controller<DialogNotEnoughController>();

    public DialogPromoPackController dialogPromoPackController => Controller<DialogPromoPackController>();

    public DialogSpecialOfferController dialogSpeicalOfferController => Controller<DialogSpecialOfferController>();

    public DialogSpecialOfferForm2Controller dialogSpeicalOfferForm2Controller => Controller<DialogSpecialOfferForm2Controller>();

    public DialogFirstPurchaseController dialogFirstPurchaseController => Controller<DialogFirstPurchaseController>();

    public SaleUIController saleUIController => Controller<SaleUIController>();

    public BoostSaleUIController boostSaleUIController => Controller<BoostSaleUIController>();

    public SaleoffEventController eventSaleoff => Get<SaleoffEventController>();

    public GuiRecommendPackController guiRecommendPackController => Controller<GuiRecommendPackController>();

    public RecommendGunController recommendGunController => Controller<RecommendGunController>();

    public SellingAPBox sellingAPBox => Get<SellingAPBox>();

    public PiggyBankUI piggyBankUI => Get<PiggyBankUI>();

    /// <summary>Refused spends explain themselves from now on.</summary>
    private void WatchSpending()
    {
        // Call this once, as each call adds another handler. The game must exist by then: with no
        // instance nothing is hooked up.
        if (VSystem.instance is { } game)
        {
            game.SpendRefused += (money, price, from) =>
            {
                // A repeat for the currency already on display is dropped; a refusal in another
                // currency shows the dialog anew.
                if (!DialogNotEnough.isOpen || DialogNotEnough.currentTypeMoney != money)
                {
                    DialogNotEnough.ShowMe(money, price, from);
                }
            };
        }
    }
}
