using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Store;
using SableFen.Game.Ui;

namespace SableFen.Game.Offers;

/// <summary>
/// Keeps a button at what the store asks for a product. What the player has too few stamps for is red, and its button quiet, as on
/// a <see cref="PriceButton"/>.
/// </summary>
internal sealed class ProductPrice : Component
{
    private int purchaseId;
    private string dollars = "";
    private bool isMain;
    private (bool, int) shownFor;

    /// <summary>What a price depends on while it is shown: once this changes, show it anew.</summary>
    public static (bool IsStoreReady, int Stamps) State => (PaymentController.instance.IsInitialized(), StampPurse.Stamps);

    /// <param name="dollars">The price until a store that takes money has answered.</param>
    /// <param name="isMain">The primary button of its screen, as long as the price can be paid.</param>
    public static void Show(Button button, int purchaseId, string dollars, bool isMain = true)
    {
        ProductPrice price = button.Object.GetOrAdd<ProductPrice>();
        (price.purchaseId, price.dollars, price.isMain) = (purchaseId, dollars, isMain);
        price.Refresh();
    }

    /// <summary>Only the look, for a button that writes its price itself.</summary>
    /// <returns>Whether the player can pay.</returns>
    public static bool Mark(Button button, int purchaseId, bool isMain = true)
    {
        bool canPay = purchaseId == (int)PurchaseItems.RestorePurchase || Purse.CoversProduct(purchaseId);
        button.SetKind(isMain && canPay ? ButtonKind.Primary : ButtonKind.Second);
        if (!canPay)
        {
            button.Style = button.Style! with { ContentColor = Palette.Danger };
        }

        return canPay;
    }

    protected override void Step()
    {
        if (State != shownFor)
        {
            Refresh();
        }
    }

    private void Refresh()
    {
        shownFor = State;
        Button button = Object.Get<Button>()!;
        button.SetPrice(PaymentController.instance.GetLocalizedPrice(purchaseId, dollars));
        Mark(button, purchaseId, isMain);
    }
}
