/*
 * Takes a press of a buy button through the network check, the refusals and the server's consent
 * to the store's purchase call. purchaseItemClick lets one press in at a time, purchaseItemClicked
 * decides whether the item can be sold, and BeginPayment asks the server before BuyProductID turns
 * to the store. If the store is not ready, WaitForStore keeps the press in curItemidx and curStep,
 * and TryResumeAutoPurchase later repeats it from the start. s_Intent marks the purchase in hand
 * and blocks further presses, so a path that gives up has to clear it. StepWaitBoxes must be
 * called regularly to end the waits.
 */
using System.Globalization;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Net;
using SableFen.Game.Ui;
using SableFen.Protocol;
using static SableFen.Game.Ui.UiScreen;
using static SableFen.Protocol.VKKeys;

namespace SableFen.Game.Store;

/// <summary>From a buy button to the store's dialog.</summary>
public sealed partial class PaymentController
{
    private const float WaitBoxSeconds = 3f,
        StorePatience = 20f;
    private const int TextNoInternet = 5230,
        TextStoreSilent = 5444,
        TextNotBegun = 5469,
        TextConnecting = 10655;

    /// <summary>
    /// Set by purchaseItemClicked ahead of the paths that lead to WaitForStore, so
    /// TryResumeAutoPurchase does not look up an item at -1.
    /// </summary>
    private int curItemidx = -1;
    private StarterStep? curStep;
    private bool isWaitingPurchasePopup,
        requestAutoProcessCrtIap,
        isCheckingNetwork;

    /// <summary>Game times.</summary>
    private float waitingPurchasePopupTimeout,
        timeoutSDKInit;

    /// <summary>
    /// False also when there is no store, which is what allows s_Store! after this test.
    /// </summary>
    private static bool IsStoreReadyToBuy => s_Store?.CanPurchase == true;

    public void purchaseItemClick(PurchaseItems item) => purchaseItemClick((int)item);

    /// <summary>The buy button. It does nothing more while a purchase is in hand.</summary>
    /// <param name="step">The card's, for a starter offer.</param>
    public void purchaseItemClick(int itemidx, StarterStep? step = null)
    {
        // isCheckingNetwork covers the time before BeginPayment starts the intent; without it a
        // second press during the check would start a second purchase.
        if (s_Intent.IsActive || isCheckingNetwork)
        {
            Game.ShowNotify("Please wait");
        }
        else if (Game.isNetworkAvailable || !Game.HasInternetStatus())
        {
            // With HasInternetStatus false the check is skipped and Checked gets false, so the
            // player is told at once.
            Checked(Game.isNetworkAvailable);
        }
        else
        {
            isCheckingNetwork = true;
            Game.QuickCheckNetworkShell(Checked);
        }

        void Checked(bool isOnline)
        {
            isCheckingNetwork = false;
            if (isOnline)
            {
                purchaseItemClicked(itemidx, step);
            }
            else
            {
                ShowResult(VUtil.GetString(TextNoInternet));
            }
        }
    }

    private static void ShowWaitBox(string title, string caption, bool spins) =>
        Box.Show(VMessageType.Blank, title, caption, isShowLoading: spins);

    /// <summary>Another message that has taken its place stays.</summary>
    private static void HideWaitBox()
    {
        if (Box.isIgnoredHide())
        {
            Box.Hide();
        }
    }

    /// <summary>
    /// Orders already granted, being verified or awaiting their confirm are left out, since
    /// adopting one of them would handle the same payment twice.
    /// </summary>
    private static StoreOrder? FindAdoptablePendingOrder(string productId) =>
        PendingOrders()
            .Find(order =>
                order is { TransactionId: not "" and var id, IsConsumable: true }
                && order.ProductId == productId
                && !s_Ledger.WasGranted(id)
                && !s_Ledger.IsVerifying(id)
                && !s_Ledger.IsConfirmPending(id)
            );

    private void purchaseItemClicked(int itemidx, StarterStep? step)
    {
        if (itemidx == (int)PurchaseItems.RestorePurchase)
        {
            RestorePurchases();
            return;
        }

        (curItemidx, curStep) = (itemidx, step);
        // Refused before any money moves. An index outside the catalogue gives null here instead
        // of throwing.
        if (items.ElementAtOrDefault(itemidx) is not { } productId || ProductGrant.Resolve(productId, step) == null)
        {
            Log.Warning($"[IAP] Item {itemidx} would give nothing and is not sold");
            ShowResult(VUtil.GetString(TextNotBegun));
        }
        else if (!Game.isDataLoadOK || !Preferences.Store.MayWrite)
        {
            Log.Warning($"[IAP] Item {itemidx} is not sold: the profile cannot be saved");
            ShowResult(VUtil.GetString(TextNotBegun));
        }
        else if (IsStoreReadyToBuy)
        {
            BeginPayment(productId);
        }
        else
        {
            WaitForStore(VUtil.GetString(TitleNotice), VUtil.ParseString(TextConnecting, [Say("Store")], forceFromCDNOnly: true));
        }
    }

    private void BeginPayment(string productId)
    {
        ShowWaitBox(VUtil.GetString(TitleNotice), Say("Please wait"), spins: true);
        // Begun before the request is sent, so the button stays blocked while the server is
        // thinking, even after the box has closed.
        s_Intent.Begin(productId);
        (isWaitingPurchasePopup, waitingPurchasePopupTimeout) = (true, Clock.Time + WaitBoxSeconds);
        GameState pressedIn = Game.gameCurState;
        var request = new FBEncode();
        request.addString(VK_PROTOCOL_KEY_USER_ID, Game.GetUserId());
        request.addString(VK_PROTOCOL_KEY_PAYMENT_ID, productId);
        request.addString(VK_PROTOCOL_KEY_PLATFORM, VUtil.CurrentPlatformToString());
        AddDeviceIds(request);
        AddPrice(request, productId);
        HttpClient.instance!.SendCmd(VKCmd.VK_CMD_BEGIN_PAYMENT, request.toByteArray(), (code, data) =>
        {
            // s_Intent is static and may by now belong to another controller's purchase, so a
            // controller that is no longer the owner must not touch it.
            if (!IsOwner)
            {
                return;
            }

            if (Game.gameCurState != pressedIn)
            {
                s_Intent.Clear(); // So late that the player has gone into a battle.
            }
            else if (Reply.OfSuccess(code, data) != null)
            {
                BuyProductID(productId);
            }
            else
            {
                s_Intent.Clear();
                ShowResult(VUtil.GetString(TextNotBegun));
            }
        });
    }

    private static void AddDeviceIds(FBEncode request)
    {
        request.addString(VK_PROTOCOL_KEY_APPFLYER_ID, Game.appsflyerManager.GetAppsFlyerId());
        request.addString(VK_PROTOCAL_KEY_IDFA, Game.advertisingId);
    }

    private void AddPrice(FBEncode request, string productId)
    {
        int minorUnits = GetLocalPricingWithMinorUnit(productId, GetRealCurrencies(productId));
        request.addString(VK_PROTOCAL_KEY_PAYMENT_CURRENCY, GetLocalizedCurrency(productId, "USD"));
        // Formatted invariantly, so that the device's culture has no say in what the server reads.
        request.addString(VK_PROTOCAL_KEY_PAYMENT_VALUE, minorUnits.ToString(CultureInfo.InvariantCulture));
    }

    private void BuyProductID(string productId)
    {
        // Asked again, because the store may have dropped out while the server was answering. The
        // intent is cleared before the wait, or the resumed press would be turned away as a second
        // purchase.
        if (!IsStoreReadyToBuy || s_Store!.IsProductPending(productId))
        {
            s_Intent.Clear();
            WaitForStore(Say("Notice"), Say("Please wait a seconds to connect app store"));
        }
        else if (s_Store.GetProduct(productId) is not { IsAvailable: true } product)
        {
            s_Intent.Clear();
            LogFailure(
                productId,
                "Product not found",
                "Not purchasing product, either is not found or is not available for purchase"
            );
            ShowResult(VUtil.GetString(TextNotBegun));
        }
        else if (!TryAdoptPendingOrder(productId))
        {
            HideWaitBox();
            SavePointLastestPaymentId(productId);
            // Taken before Purchase, while the list cannot yet hold the order that is about to be
            // made.
            s_Intent.MarkPurchasing(s_Store.GetPurchases());
            // The step travels as a note, and GrantOf parses it back from the order to find what
            // was sold.
            s_Store.Purchase(product, $"{curStep}");
        }
    }

    /// <summary>What is paid already and handled by nobody is verified instead of bought again.</summary>
    private bool TryAdoptPendingOrder(string productId)
    {
        // TryAdopt runs only when an order was found, and its refusal sends the caller on to an
        // ordinary purchase.
        if (FindAdoptablePendingOrder(productId) is not { } order || !s_Intent.TryAdopt(order))
        {
            return false;
        }

        VerifyOrder(order, isManual: true);
        return true;
    }

    /// <summary>
    /// The short box timer is switched off, or StepWaitBoxes would close this box too early. After
    /// a press at 50 it would vanish at 53, although a wait begun at 52 lasts until 72.
    /// </summary>
    private void WaitForStore(string title, string caption)
    {
        InitializePurchasing();
        (isWaitingPurchasePopup, requestAutoProcessCrtIap, timeoutSDKInit) = (false, true, Clock.Time + StorePatience);
        ShowWaitBox(title, caption, spins: false);
    }

    private void TryResumeAutoPurchase()
    {
        if (requestAutoProcessCrtIap && IsStoreReadyToBuy && !s_Store!.IsProductPending(items[curItemidx]))
        {
            // Cleared before the press is repeated: that press may end in WaitForStore again,
            // which sets the flag anew.
            requestAutoProcessCrtIap = false;
            HideWaitBox();
            purchaseItemClick(curItemidx, curStep);
        }
    }

    private void StepWaitBoxes()
    {
        // Only the box goes. The server request and the intent live on, so a slow answer can still
        // open the store's dialog.
        if (isWaitingPurchasePopup && waitingPurchasePopupTimeout < Clock.Time)
        {
            isWaitingPurchasePopup = false;
            HideWaitBox();
        }

        if (requestAutoProcessCrtIap && Clock.Time > timeoutSDKInit)
        {
            // The press is dropped for good, so a store that comes up later does not start a
            // purchase nobody expects any more.
            requestAutoProcessCrtIap = false;
            ShowResult(VUtil.GetString(TextStoreSilent));
        }
    }
}
