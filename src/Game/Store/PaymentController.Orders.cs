/*
 * Brings each paid order from the store's list to its end: verified by the server, granted,
 * written to disk and confirmed, in that order. HandleOrder sorts the orders; VerifyOrder,
 * HandleVerifyAnswer and Deliver carry one through; ConfirmTracked and HandleConfirmResult finish
 * it. s_Ledger remembers how far a transaction has come, s_Intent which one the player is waiting
 * for, and Unsettled which ones to ask about again. An order that fails on the way stays
 * unconfirmed with the store, so the next drain of the pending list meets it again. That makes
 * repeats normal, and each step has to check the ledger first.
 */
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Net;
using SableFen.Protocol;
using static SableFen.Game.Ui.UiScreen;
using static SableFen.Protocol.VKKeys;

namespace SableFen.Game.Store;

/// <summary>What becomes of a paid order. None is granted unverified, and none is confirmed before its grant is on disk.</summary>
public sealed partial class PaymentController
{
    /// <summary>
    /// Counts across all parked orders, while the limit below counts for each one.
    /// </summary>
    public const float PARK_REFRESH_INTERVAL = 10f;
    public const int MAX_PARK_REFRESHES_PER_ORDER = 3;

    private const int TextFailed = 10657,
        TextNotVerified = 10659;

    /// <summary>The preference with the orders that the player knows to be waiting.</summary>
    private const string ToldKey = "IAP5_TOLD";

    private readonly Dictionary<string, int> m_ParkRefreshCounts = [];
    private double m_LastParkRefreshAt = -PARK_REFRESH_INTERVAL;

    /// <summary>Orders that the player has not just made wait for the map, so that no notice interrupts a battle.</summary>
    private bool isGrantGateOpen;

    /// <summary>Of orders that are not delivered yet.</summary>
    public static int StampsOfWaitingOrders =>
        Platform.GetPurchases().Sum(order => s_Ledger.WasGranted(order.TransactionId) ? 0 : order.Stamps);

    /// <summary>
    /// Transactions without a final answer, or with nothing to give for now. TakeUpOlderOrder
    /// leaves an order that the ledger calls unresolved alone unless it is also in here.
    /// </summary>
    private static HashSet<string> Unsettled => shared.Value.Unsettled;

    /// <summary>
    /// The result is a list of its own, so the store may change its purchases while the orders are
    /// being handled. Without a store it is empty.
    /// </summary>
    private static List<StoreOrder> PendingOrders() =>
        [.. s_Store?.GetPurchases().Where(order => order.Status == OrderStatus.Pending) ?? []];

    /// <summary>
    /// Has to be called repeatedly. Only the change from closed to open drains the orders, so
    /// staying on the map does not do it again each time.
    /// </summary>
    private void TryOpenGrantGate()
    {
        bool wasOpen = isGrantGateOpen;
        isGrantGateOpen = Game.OrNone()?.gameCurState == GameState.GAME_STATE_MAP;
        if (isGrantGateOpen && !wasOpen)
        {
            DrainPendingOrders();
        }
    }

    private void DrainPendingOrders() => PendingOrders().ForEach(HandleOrderSafe);

    private void AskAboutUnsettledAgain()
    {
        if (isGrantGateOpen && Unsettled.Count > 0)
        {
            DrainPendingOrders();
        }
    }

    private void HandleProductsAdded()
    {
        if (s_Ledger.HasParked)
        {
            // Cleared before the refresh, so that the new list is judged afresh: an order parked
            // because its product was unknown may now show up as consumable.
            s_Ledger.ClearParked();
            s_Store!.RefreshPurchases();
        }

        TryResumeAutoPurchase();
    }

    private void HandlePurchasesFetched()
    {
        DrainPendingOrders();
        DrainConfirmRetries(true);
    }

    /// <summary>
    /// An exception ends here, or one bad order would keep those behind it in the list from being
    /// handled.
    /// </summary>
    private void HandleOrderSafe(StoreOrder order)
    {
        try
        {
            HandleOrder(order);
        }
        catch (Exception error)
        {
            Log.Error($"[IAP] Handling pending order {order.TransactionId} failed: {error}");
        }
    }

    /// <summary>
    /// The order of the tests matters: the ledger is asked before the intent, so that a paid order
    /// is neither verified twice at once nor granted again. An order that nobody is waiting for
    /// falls through while the gate is closed and simply stays with the store.
    /// </summary>
    private void HandleOrder(StoreOrder order)
    {
        string tx = order.TransactionId;
        if (string.IsNullOrEmpty(tx) || string.IsNullOrEmpty(order.ProductId))
        {
            Log.Error(
                $"[IAP] Pending order without transaction or product id (tx '{tx}', product '{order.ProductId}'), left unconfirmed"
            );
        }
        else if (!order.IsConsumable && isGrantGateOpen && IsOfPastEvent(order))
        {
            GiveStampsBack(order);
        }
        else if (!order.IsConsumable)
        {
            ParkOrder(tx, order.ProductId);
        }
        else if (s_Ledger.IsVerifying(tx) || s_Ledger.IsConfirmPending(tx))
        {
            return;
        }
        else if (s_Ledger.WasGranted(tx))
        {
            // Granted, but the store still lists it, as when the game ended between the save and
            // the confirm. Only the confirm is repeated.
            ConfirmTracked(order);
        }
        else if (s_Intent.TryClaim(order) || (isGrantGateOpen && s_Intent.TryConsumeDeferred(tx)))
        {
            // The order of the purchase in hand passes even with the gate closed; a deferred one,
            // approved at some later time, waits for the map.
            VerifyOrder(order, isManual: true);
        }
        else if (isGrantGateOpen)
        {
            TakeUpOlderOrder(order);
        }
    }

    /// <summary>It was sold by an event, and none is on now that has it. The next may have it again, but nobody knows.</summary>
    private static bool IsOfPastEvent(StoreOrder order) =>
        order.Stamps > 0
        && Game.lazyEventController.IsAnnouncementKnown
        && Catalogue.All.ElementAtOrDefault(Catalogue.IndexOf(order.ProductId)) is null or { Family: ProductFamily.Event }
        && !s_Ledger.WasGranted(order.TransactionId)
        && !s_Ledger.IsVerifying(order.TransactionId)
        && GrantOf(order) == null;

    /// <summary>What the order holds is free again once it is settled.</summary>
    private void GiveStampsBack(StoreOrder order)
    {
        // Closes the order without asking the server and without a grant; what remains is to
        // confirm it, so that the store stops listing it.
        Unsettled.Remove(order.TransactionId);
        s_Ledger.MarkSettled(order.TransactionId);
        ConfirmTracked(order);
        ShowResult(Say("The event ended before your order arrived. You have your stamps back."));
    }

    private void TakeUpOlderOrder(StoreOrder order)
    {
        if (IsOfPastEvent(order))
        {
            GiveStampsBack(order);
            return;
        }

        // A first meeting is verified. After a lost answer the order is unresolved and in
        // Unsettled, so it is asked about again once it would give something. After a refusal it
        // is unresolved but no longer in Unsettled, and is not asked about from here.
        bool givesNothing = GrantOf(order) == null;
        if (givesNothing && !ServerConfigManager.instance.HaveServerTime)
        {
            Unsettled.Add(order.TransactionId); // The server has yet to tell which event is on.
        }
        else if (!s_Ledger.IsUnresolved(order.TransactionId) || (Unsettled.Contains(order.TransactionId) && !givesNothing))
        {
            VerifyOrder(order, isManual: false);
        }
    }

    private void VerifyOrder(StoreOrder order, bool isManual)
    {
        // Refuses an order that is being verified already. The mark is lifted by EndVerify, which
        // runs after a failed send and also after an answer whose handling threw.
        if (!s_Ledger.TryBeginVerify(order))
        {
            return;
        }

        // Until an answer says otherwise. Without one it is asked about again.
        Unsettled.Add(order.TransactionId);
        GameState askedIn = Game.gameCurState;
        try
        {
            HttpClient.instance!.SendCmd(VKCmd.VK_CMD_VERIFY_PAYMENT, VerifyRequest(order, isManual), Answered);
        }
        catch (Exception error)
        {
            Log.Error($"[IAP] Sending the verify of {order.TransactionId} failed: {error}");
            EndVerify(order.TransactionId);
        }

        void Answered(int code, byte[]? data)
        {
            if (!IsOwner)
            {
                Log.Warning($"[IAP] Verify answer for {order.TransactionId} arrived after a restart, ignored");
                return;
            }

            try
            {
                // Who has gone on into a battle is not waiting for it any more.
                bool isAwaited = isManual && Game.gameCurState == askedIn;
                // Any code but Ok becomes null, which HandleVerifyAnswer treats as no answer at
                // all, not as a refusal.
                HandleVerifyAnswer(order, code == HttpClient.Ok ? Reply.Decode(data) : null, isAwaited);
            }
            catch (Exception error)
            {
                Log.Error($"[IAP] Handling the verify answer of {order.TransactionId} failed: {error}");
            }

            EndVerify(order.TransactionId);
        }
    }

    /// <summary>
    /// Whatever was not granted is noted as unresolved. The intent is cleared only if it belongs to
    /// this transaction, so the answer for an older order does not release a purchase in hand.
    /// </summary>
    private static void EndVerify(string transactionId)
    {
        if (!s_Ledger.WasGranted(transactionId))
        {
            s_Ledger.MarkUnresolved(transactionId);
        }

        s_Ledger.EndVerify(transactionId);
        if (s_Intent.IsClaimed(transactionId))
        {
            s_Intent.Clear();
        }
    }

    private byte[] VerifyRequest(StoreOrder order, bool isManual)
    {
        // A sign-in or a cloud copy may have brought another id since the player has paid.
        var request = new FBEncode();
        // A receipt that cannot be read, or names no buyer, falls back to the present user.
        request.addString(VK_PROTOCOL_KEY_USER_ID, StoreReceipt.Peek(order.Receipt)?.BuyerId ?? Game.GetUserId());
        request.addString(VK_PROTOCOL_KEY_PLATFORM, VUtil.CurrentPlatformToString());
        request.addString(VK_PROTOCOL_KEY_PAYMENT_ID, order.ProductId);
        request.addString(VK_PROTOCOL_KEY_PAYMENT_RECEIPT, order.Receipt);
        AddDeviceIds(request);
        request.addString(VK_PROTOCAL_KEY_BUNDLE_VERSION, Game.buildVersionStr);
        AddPrice(request, order.ProductId);
        request.addInt(VK_PROTOCAL_KEY_CURRENT_RANK, Game.level);
        request.addInt(VK_PROTOCAL_KEY_CURRENT_GOLD, Game.payMoney);
        request.addInt(VK_PROTOCAL_KEY_TIMELIFE_PURCHASE_SUCCESS_COUNTER, Game.userData.lifeIAPCounter);
        request.addBoolean(VK_PROTOCAL_KEY_IS_MANUAL_BUY_ITEM, isManual);
        return request.toByteArray();
    }

    /// <summary>
    /// No answer leaves the order in Unsettled. Success delivers it, and a refusal leaves it with
    /// the store unless the server reports it as delivered.
    /// </summary>
    private void HandleVerifyAnswer(StoreOrder order, FBDecode? answer, bool isAwaited)
    {
        if (answer == null)
        {
            LogFailure(order.ProductId, "Network error", "Can't connect to VUZevedi");
            paymentFlow.Append("VRF;");
            if (isAwaited)
            {
                ShowResult(Say("The server does not answer. Your purchase is safe and will arrive as soon as it does."));
            }

            return;
        }

        // Even a success is dropped here, before Unsettled is touched, so the order is asked about
        // again when the gate opens.
        if (!isAwaited && !isGrantGateOpen)
        {
            return; // It is asked again on the map.
        }

        Unsettled.Remove(order.TransactionId);
        if (Reply.IsSuccess(answer))
        {
            Deliver(order, isAwaited);
            return;
        }

        LogFailure(order.ProductId, "Verify purchase fail");
        // Result 1 is taken as delivered earlier: the order is settled and confirmed without
        // another grant, and only a player who is waiting for it hears of it.
        bool wasDelivered = answer.getInt(VK_RESP_KEY_INT_RESULT, -1) == 1;
        if (wasDelivered)
        {
            s_Ledger.MarkSettled(order.TransactionId);
            ConfirmTracked(order);
        }

        if (isAwaited || !wasDelivered)
        {
            TellUndelivered(order, isAwaited, TextNotVerified);
        }
    }

    /// <summary>Who has just bought hears what went wrong. Who waits is told once that his order is kept.</summary>
    private void TellUndelivered(StoreOrder order, bool isAwaited, int text)
    {
        if (isAwaited)
        {
            ShowResult(VUtil.GetString(text));
            return;
        }

        // Keeping only ids that are still pending stops the list from growing. With A and B
        // stored, B and C pending and C undelivered, B and C are written and the notice appears;
        // the next failure of C is silent.
        string[] told =
        [
            .. Preferences.GetText(ToldKey).Split('\n').Intersect(PendingOrders().Select(pending => pending.TransactionId)),
        ];
        if (!told.Contains(order.TransactionId))
        {
            Preferences.SetText(ToldKey, string.Join('\n', [.. told, order.TransactionId]));
            Preferences.Save();
            ShowResult(Say("A purchase of yours could not be delivered yet. It is kept, and will be tried again."));
        }
    }

    private void Deliver(StoreOrder order, bool isAwaited)
    {
        // Nothing below may run for a failed grant: a confirm would tell the store that the goods
        // have been delivered.
        if (!GrantLocally(order))
        {
            if (GrantOf(order) == null)
            {
                Unsettled.Add(order.TransactionId); // An event may begin that sells it, or a pig fill up.
            }

            TellUndelivered(order, isAwaited, TextFailed);
            return;
        }

        DeleteSavePointLastestPaymentId();
        ConfirmTracked(order);
        paymentFlow.Append("GPS;");
        ReportPaymentEnd(order.ProductId);
        // Comes last, so that a screen which throws cannot hold up the confirm or the report.
        AnnounceGrant(order.ProductId);
    }

    private static void ReportPaymentEnd(string productId)
    {
        var report = new FBEncode();
        report.addString(VK_PROTOCOL_KEY_PAYMENT_ID, productId);
        report.addString(VK_PROTOCOL_KEY_USER_ID, Game.GetUserId());
        // The answer is ignored, since the grant does not depend on it.
        HttpClient.instance!.SendCmd(VKCmd.VK_CMD_COMPLETE_PAYMENT, report.toByteArray(), (_, _) => { });
    }

    /// <summary>
    /// Marked as pending first, so that HandleOrder passes over the order while the save is
    /// running. The store is looked up only when the save has ended, as it may be gone by then; the
    /// confirm then waits for DrainConfirmRetries.
    /// </summary>
    private static void ConfirmTracked(StoreOrder order)
    {
        s_Ledger.MarkConfirmPending(order);
        Preferences.SaveThen(isOnDisk =>
        {
            if (isOnDisk && s_Store is { } store)
            {
                store.Confirm(order);
            }
            else
            {
                Log.Warning($"[IAP] The grant is not on disk or the store is gone, confirm of {order.TransactionId} postponed");
                s_Ledger.MarkConfirmFailed(order.TransactionId);
            }
        });
    }

    /// <summary>
    /// A duplicate counts as done, because the store has that transaction finished already.
    /// ExistingPurchasePending changes nothing, so the order stays marked as pending; any other
    /// reason queues a retry.
    /// </summary>
    private static void HandleConfirmResult(StoreOrder order)
    {
        if (order.Status == OrderStatus.Confirmed || order.Reason == PurchaseFailureReason.DuplicateTransaction)
        {
            s_Ledger.MarkConfirmDone(order.TransactionId);
        }
        else if (order.Reason != PurchaseFailureReason.ExistingPurchasePending)
        {
            Log.Warning($"[IAP] Confirm failed for tx '{order.TransactionId}': {order.Reason} {order.Details}");
            s_Ledger.MarkConfirmFailed(order.TransactionId);
        }
    }

    /// <param name="purchasesFresh">The store's list has just been fetched: what is not on it needs no confirmation.</param>
    private static void DrainConfirmRetries(bool purchasesFresh)
    {
        // Retries are taken from the ledger only while the store can act on them. With A and B
        // waiting and only B on a fresh list, A is marked done and B is confirmed again.
        foreach (StoreOrder order in s_Ledger.HasConfirmRetries && IsStoreReadyToBuy ? s_Ledger.TakeConfirmRetries() : [])
        {
            if (!purchasesFresh || PendingOrders().Exists(held => held.TransactionId == order.TransactionId))
            {
                ConfirmTracked(order);
            }
            else
            {
                s_Ledger.MarkConfirmDone(order.TransactionId);
            }
        }
    }

    /// <summary>
    /// Asks for a new list only if the product is loaded and the order still came as not
    /// consumable; before that, HandleProductsAdded does the refresh. Each fetch leads back here
    /// through HandlePurchasesFetched, so the two limits keep it from going round for ever. If A
    /// and B are parked at 100, A's refresh goes out and B's has to wait until 110.
    /// </summary>
    private void ParkOrder(string transactionId, string productId)
    {
        s_Ledger.MarkParked(transactionId);
        Log.Warning($"[IAP] Order {transactionId} of {productId} parked until the product is fetched");
        int refreshes = m_ParkRefreshCounts.GetValueOrDefault(transactionId);
        if (
            Loaded(productId) != null
            && refreshes < MAX_PARK_REFRESHES_PER_ORDER
            && Clock.RealTime - m_LastParkRefreshAt >= PARK_REFRESH_INTERVAL
        )
        {
            (m_ParkRefreshCounts[transactionId], m_LastParkRefreshAt) = (refreshes + 1, Clock.RealTime);
            s_Store!.RefreshPurchases();
        }
    }
}
