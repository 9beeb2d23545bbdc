/*
 * Handles how a payment ends when it is not simply granted: the store's failure and deferral
 * events, the restoring of purchases, and the notices of success. The failure and deferral
 * handlers compare the order with s_Intent, which holds the product the player is buying.
 * Restoring sets waitingRestorePurchase and a deadline, which StepRestore checks at each Step of
 * the controller. Notices go through ShowResult, which also clears isWaitingPurchasePopup.
 */
using SableFen.Engine;
using SableFen.Game.Bank;
using SableFen.Game.Core;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Store;

/// <summary>Failures, deferrals, restoring, and the notice of success.</summary>
public sealed partial class PaymentController
{
    public const string PENDING_PAYMENT_TEXT =
        "Your payment is pending. Your item will be delivered once the payment is completed.";

    private const float RestoreSeconds = 29f;
    private const int FirstShotgun = 9;
    private const int TextNothingToRestore = 5575,
        TextCancelled = 10658,
        TextThanks = 10660;

    private bool waitingRestorePurchase;

    /// <summary>Game time.</summary>
    private float restoreEnds;

    public void ShowPopUpSuccessPurchase() => ShowResult(VUtil.GetString(TextThanks), () =>
        {
            // The flag must be read before it is cleared below. It is cleared when the player
            // presses OK, not when the notice appears.
            if (waitingRestorePurchase && Game.subMapState == SubMapState.MAP_STATE_BANK)
            {
                GuiManager.instance.guiPayment.ShowPayment(BankShopTab.Pack);
            }

            waitingRestorePurchase = false;
            Box.Hide();
            if (Game.IsOwnedTheFirstShotgun(FirstShotgun))
            {
                Game.QuickRemindSyncDataWhenShoppingSuccessful();
            }
        });

    public static IEnumerator<Wait> RevertNormalTimeScale(float delay)
    {
        yield return Wait.RealSeconds(delay);
        Clock.Normalize();
    }

    /// <summary>The notice of success for a game whose clock is stopped.</summary>
    public IEnumerator<Wait> ShowTooltipAfterDelay(float delay)
    {
        yield return Wait.RealSeconds(delay);
        ShowResult(VUtil.GetString(TextThanks));
        Log.Info("TimeScale Show Tooltip now.");
    }

    private void HandlePurchaseFailed(StoreOrder order)
    {
        string cause = $"reason: {order.Reason}, details: {order.Details}";
        if (!s_Intent.IsPurchasing)
        {
            Log.Warning($"[IAP] Purchase failed outside a user purchase - Product: '{order.ProductId}', {cause}");
            return;
        }

        string productId = s_Intent.ProductId!;
        // A failure for another product that the store has loaded leaves the current purchase
        // alone. An id that is not loaded is taken to concern the current purchase.
        if (order.ProductId != productId && Loaded(order.ProductId) != null)
        {
            Log.Warning($"[IAP] Purchase failure for {order.ProductId} while buying {productId} ignored - {cause}");
            return;
        }

        // Either reason means that the store already holds an order for this product. If
        // TryAdoptPendingOrder takes it over, no failure is shown; otherwise the purchases are
        // asked for again and the failure is reported like others.
        if (order.Reason is PurchaseFailureReason.DuplicateTransaction or PurchaseFailureReason.ExistingPurchasePending)
        {
            if (TryAdoptPendingOrder(productId))
            {
                return;
            }

            s_Store!.RefreshPurchases();
        }

        bool isCancelled = order.Reason == PurchaseFailureReason.UserCancelled;
        ShowResult(VUtil.GetString(isCancelled ? TextCancelled : TextFailed));
        paymentFlow.Append(isCancelled ? "GPC;" : "GPF;");
        if (isCancelled)
        {
            Log.Info($"[SF]Purchase canceled: {productId}");
        }

        ReportPaymentEnd(productId);
        s_Intent.Clear();
        LogFailure(productId, order.Reason.ToString());
    }

    private void HandlePurchaseDeferred(StoreOrder order)
    {
        if (s_Intent.IsPurchasing && order.ProductId == s_Intent.ProductId)
        {
            // The transaction is remembered before Clear ends the purchase.
            s_Intent.RememberDeferred(order.TransactionId);
            s_Intent.Clear();
            ShowResult(Say(PENDING_PAYMENT_TEXT));
        }
    }

    private void RestorePurchases()
    {
        (waitingRestorePurchase, restoreEnds) = (true, Clock.Time + RestoreSeconds);
        if (!IsStoreReadyToBuy)
        {
            s_Store?.EnsureReady(true);
            return;
        }

        ShowWaitBox(VUtil.GetString(TitleNotice), Say("Please wait"), spins: true);
        // The answer starts the 29 seconds anew: asked at 100 and answered at 105, the wait ends
        // at 134, not 129. A failed answer clears the flag, so StepRestore stays silent and only
        // the log tells of it.
        s_Store!.Restore(
            (ok, error) =>
            {
                (waitingRestorePurchase, restoreEnds) = (ok, Clock.Time + RestoreSeconds);
                HideWaitBox();
                if (!ok)
                {
                    Log.Warning($"[IAP] RestorePurchases failed: {error}");
                }
            }
        );
    }

    private void StepRestore()
    {
        if (waitingRestorePurchase && Clock.Time >= restoreEnds)
        {
            waitingRestorePurchase = false;
            ShowResult(VUtil.GetString(TextNothingToRestore));
        }
    }
}
