using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Services;
using SableFen.Game.Tutorial;

namespace SableFen.Game.Store;

/// <summary>The steps that every product's grant shares.</summary>
public sealed partial class PaymentController
{
    private const float RestoreNoticeDelay = 5f;

    private static ProductGrant? GrantOf(StoreOrder order) =>
        ProductGrant.Resolve(order.ProductId, StarterStep.Parse(order.Note));

    /// <summary>False leaves the order with the store.</summary>
    private bool GrantLocally(StoreOrder order)
    {
        if (!Game.isDataLoadOK || GrantOf(order) is not { } grant)
        {
            Log.Error($"[IAP] {order.ProductId} (tx {order.TransactionId}) cannot be granted, left unconfirmed");
            return false;
        }

        // What a failed grant goes back to.
        Game.SaveGameLocal(forceSave: true);
        try
        {
            // One write holds the profile and the ledger: no crash can store one without the other.
            Preferences.Store.Change(() =>
            {
                ApplyPurchaseItem(order.ProductId, grant);
                Game.userData.SpentStamps += order.Stamps;
                Game.SaveChange();
                if (Game.isGameResourceChanged)
                {
                    Game.SaveGameLocal(forceSave: true); // A tutorial forbids saving.
                }

                s_Ledger.MarkGranted(order.TransactionId);
                s_Ledger.PersistPending();
            });
            return true;
        }
        catch (Exception error)
        {
            Log.Error(
                $"[IAP] ApplyPurchaseItem failed for {order.ProductId} (tx {order.TransactionId}), left unconfirmed: {error}"
            );

            // The order will come again, so the part that was given must not reach the next save.
            Game.RevertToSavedProfile();
            return false;
        }
    }

    private void ApplyPurchaseItem(string productId, ProductGrant grant)
    {
        CDebug.Log($"ApplyPurchaseItem: {productId}");
        if (Game.isAccountAllowCheat)
        {
            ConfigManager.instance.LoadAppleReviewCheatConfig();
        }

        if (!Game.userData.isFirstPurchase && Game.firstPurchasePack is { } bonus)
        {
            OfferPackGrant.GiveGunsAndGoods(bonus, GoldReceivedSource.FIRST_PURCHASE_PACK);
            Game.userData.isFirstPurchase = true;
        }

        if (Platform.TakesMoney)
        {
            TutorialManager.instance.PurchaseForEndTutorial();
        }

        grant.Give();
        Game.userData.purchasedmoney += grant.Spend;
        Game.purchasedCount++;
        Game.prevPurchased += $"{productId};";
        Game.userData.boughtMoneyCount.Add(GetRealCurrencies(productId));
        Game.userData.lifeIAPCounter++;
        Game.isUsedRestoreNonConsumablePurchaseInThisDevice |= waitingRestorePurchase;
        LogFirstPurchase(VUtil.TrimAppleStorePurchaseId(productId), true, "");
        lastpackSameSession = lastpackPurchase = lastpackSameDay = productId;
        SaveValueForTracking();
        paymentFlow.Append("GRS;");
    }

    /// <summary>Screens hear of a grant only when it is safe, so that none of them can make it fail.</summary>
    private void AnnounceGrant(string productId)
    {
        Game.HideGamePausedBox();
        if (waitingRestorePurchase)
        {
            StartRoutine(VUtil.Delay(RestoreNoticeDelay, ShowPopUpSuccessPurchase));
        }
        else
        {
            ShowPopUpSuccessPurchase();
        }

        if (isGrantGateOpen)
        {
            Game.ResumeGame(); // In a battle, whoever has stopped the clock starts it again.
        }

        Game.CallPurchaseGranted(
            Catalogue.All.ElementAtOrDefault(Catalogue.IndexOf(productId)) ?? new(productId, ProductFamily.Event)
        );
    }
}
