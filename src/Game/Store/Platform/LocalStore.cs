/*
 * Plays a platform store inside the game, with orders kept in a list and in a folder on disk.
 * Purchase opens a dialog, and Answered signs a receipt, writes the order and then either
 * completes it or defers it. Complete raises PurchasePending, at once or from StepDeferred when
 * the time has come. The order stays in the list until Confirm removes it, and FetchPurchases
 * delivers it again until then. Answers to calls are mostly posted through Later, so that they
 * come after the call has returned.
 */
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Net;
using SableFen.Game.Ui;
using SableFen.Protocol;

namespace SableFen.Game.Store;

/// <summary>
/// The desktop's stand-in for a platform store. It takes stamps for money, but keeps orders and signs receipts as a real one does.
/// </summary>
public class LocalStore : IStore
{
    public const float DeferralSeconds = 20f;

    private const string NothingFound = IapStoreService.NO_PRODUCTS_RETRIEVED_REASON;

    /// <summary>Its price lists: units to the dollar. Players see none of them, but receipts and records are made with them.</summary>
    private static readonly Dictionary<string, (decimal Rate, int Digits)> currencies = new()
    {
        ["USD"] = (1m, 2),
        ["EUR"] = (1m, 2),
        ["GBP"] = (0.8m, 2),
        ["JPY"] = (150m, 0),
        ["KWD"] = (0.3m, 3),
    };

    private readonly OrderFolder folder = new(Run.Current.Settings.DataFolder is { } home ? Path.Combine(home, "store") : null);
    /// <summary>
    /// Filled by FetchProducts alone. It decides what GetProduct finds and which orders
    /// GetPurchases marks as consumable.
    /// </summary>
    private readonly Dictionary<string, StoreProduct> products = [];
    /// <summary>
    /// Deferred and paid orders alike, until they are confirmed or their file cannot be written.
    /// </summary>
    private readonly List<StoreOrder> orders;

    /// <summary>By the real time at which they are paid. The store outlives a restart in place, and a tween would not.</summary>
    private readonly PriorityQueue<StoreOrder, double> deferred = new();

    /// <summary>What was deferred in an earlier run has been paid meanwhile.</summary>
    public LocalStore()
    {
        // Files are written while an order is still deferred, and Complete does not rewrite them.
        // The queue of deferred orders lives in memory only, so without this change an order from
        // disk would never be delivered.
        orders = folder.ReadAll().ConvertAll(order => order with { Status = OrderStatus.Pending });
        Run.Current.Join(FramePhase.Frame, StepDeferred);
    }

    public event Action? Connected;
    public event Action<string>? Disconnected;
    public event Action<IReadOnlyList<StoreProduct>>? ProductsFetched;
    public event Action<IReadOnlyList<string>, string>? ProductsFetchFailed;
    public event Action? PurchasesFetched;
    public event Action<string>? PurchasesFetchFailed;
    public event Action<StoreOrder>? PurchasePending;
    public event Action<StoreOrder>? PurchaseConfirmed;
    public event Action<StoreOrder>? PurchaseFailed;
    public event Action<StoreOrder>? PurchaseDeferred;

    public bool IsConnected { get; private set; }

    public bool TakesMoney => false;

    public bool CanPay(string productId) => StampPurse.Stamps >= StampsFor(productId);

    /// <summary>Without the key it could sign no receipt, so it sells nothing.</summary>
    public virtual void Connect(RetryPolicy reconnection) =>
        Later(() =>
        {
            IsConnected = NetworkInfos.Settings.StoreKey != "";
            // With neither a key nor a server, no event is raised at all.
            if (IsConnected)
            {
                Connected?.Invoke();
            }
            else if (NetworkInfos.Settings.HasServer)
            {
                Disconnected?.Invoke("SABLEFEN_STORE_KEY is not set");
            }
        });

    public void FetchProducts(IReadOnlyList<string> productIds, RetryPolicy retries) =>
        Later(() =>
        {
            // Ids without a price are dropped silently as long as one product is found: of three
            // ids with one unpriced, ProductsFetched brings two. Only when none is found does the
            // fetch fail, with all the ids.
            List<StoreProduct> found = [.. productIds.Select(ProductOf).OfType<StoreProduct>()];
            found.ForEach(product => products[product.Id] = product);
            if (found.Count > 0)
            {
                ProductsFetched?.Invoke(found);
            }
            else
            {
                ProductsFetchFailed?.Invoke(productIds, NothingFound);
            }
        });

    /// <summary>
    /// The stored product has an empty PriceText; the stamps are worked out at each call.
    /// </summary>
    public StoreProduct? GetProduct(string productId) =>
        products.GetValueOrDefault(productId) is { } product
            ? product with
            {
                PriceText = StampPurse.Write(StampsFor(product.Id)),
            }
            : null;

    public void FetchPurchases() =>
        Later(() =>
        {
            if (!IsConnected)
            {
                PurchasesFetchFailed?.Invoke("not connected");
                return;
            }

            // GetPurchases returns a new list, so a handler may confirm or add orders during this
            // loop. Deferred orders are passed over, as they are not paid yet.
            foreach (StoreOrder order in GetPurchases().Where(order => order.Status == OrderStatus.Pending))
            {
                PurchasePending?.Invoke(order);
            }

            PurchasesFetched?.Invoke();
        });

    public IReadOnlyList<StoreOrder> GetPurchases() =>
        orders.ConvertAll(order => order with { IsConsumable = products.ContainsKey(order.ProductId) });

    public void Purchase(StoreProduct product, string note)
    {
        // A product can have only one unconfirmed order. A paid one gives DuplicateTransaction and
        // a deferred one ExistingPurchasePending, the two reasons for which PaymentController
        // tries to adopt the order.
        if (orders.Find(order => order.ProductId == product.Id) is { } held)
        {
            bool isPaid = held.Status == OrderStatus.Pending;
            Fail(product, isPaid ? PurchaseFailureReason.DuplicateTransaction : PurchaseFailureReason.ExistingPurchasePending);
            return;
        }

        GuiManager.instance.Get<LocalStoreDialog>().Show(StampsFor(product.Id), answer => Answered(product, answer, note));
    }

    public virtual void Confirm(StoreOrder order)
    {
        // Matched by transaction, because the copies from GetPurchases may differ from the list in
        // IsConsumable.
        StoreOrder? held = orders.Find(one => one.TransactionId == order.TransactionId);
        // The file goes first, and the order leaves the list only if that worked. If it did not,
        // the order stays in both places and is delivered again by the next fetch.
        StoreOrder result =
            held == null ? order.Fail(PurchaseFailureReason.DuplicateTransaction)
            : folder.Delete(held) && orders.Remove(held) ? order with { Status = OrderStatus.Confirmed }
            : order.Fail(PurchaseFailureReason.Unknown, "its file cannot be deleted");
        AnswerConfirmation(result);
    }

    public void Restore(Action<bool, string> onDone)
    {
        FetchPurchases();
        // Tells only whether the store is connected, not whether anything was restored; the orders
        // themselves come through PurchasePending.
        Later(() => onDone(IsConnected, IsConnected ? "" : "not connected"));
    }

    protected void AnswerConfirmation(StoreOrder result) => Later(() => PurchaseConfirmed?.Invoke(result));

    /// <summary>
    /// Putting the action off keeps the promise of IStore that no event comes inside the call that
    /// caused it.
    /// </summary>
    private static void Later(Action action) => Run.Current.Post(action);

    private static int StampsFor(string productId) => StampPurse.PriceOf(PaymentController.ListPrice(productId) / 100f);

    private static StoreProduct? ProductOf(string id)
    {
        // The pattern sets cents only for a price above zero; otherwise the product does not exist
        // for this store.
        if (PaymentController.ListPrice(id) is not (> 0 and var cents))
        {
            return null;
        }

        string currency = currencies.ContainsKey(NetworkInfos.Settings.Currency) ? NetworkInfos.Settings.Currency : "USD";
        (decimal rate, int digits) = currencies[currency];
        // For 499 cents, JPY gives 4.99 * 150 = 748.5, rounded to the even 748, and KWD gives
        // 1.497. A currency missing from the table is replaced by USD.
        return new StoreProduct(id, "", decimal.Round(cents / 100m * rate, digits), currency);
    }

    private void Answered(StoreProduct product, StoreAnswer answer, string note)
    {
        if (answer is StoreAnswer.Cancel or StoreAnswer.Decline)
        {
            Fail(
                product,
                answer == StoreAnswer.Cancel ? PurchaseFailureReason.UserCancelled : PurchaseFailureReason.PaymentDeclined
            );
            return;
        }

        string transaction = Guid.NewGuid().ToString("N");
        string receipt = new StoreReceipt(transaction, product.Id, VSystem.instance.GetUserId()).Sign(
            NetworkInfos.Settings.StoreKey
        );

        // It holds its stamps from now on, but nobody delivers it before it is on disk.
        var order = new StoreOrder(OrderStatus.Deferred, product.Id, transaction, receipt)
        {
            Note = note,
            Stamps = StampsFor(product.Id),
        };
        // Added before the file is written, so that Purchase already refuses a second order for
        // the same product. Its status keeps FetchPurchases from delivering it.
        orders.Add(order);
        folder.Write(order, isOnDisk =>
        {
            if (!isOnDisk)
            {
                // Taking the order out again gives back its stamps and lets the product be bought
                // anew.
                orders.Remove(order);
                Fail(product, PurchaseFailureReason.PurchasingUnavailable);
            }
            else if (answer == StoreAnswer.Pay)
            {
                Complete(order);
            }
            else
            {
                PurchaseDeferred?.Invoke(order);
                // If the run ends before this is due, the constructor turns the order into a paid
                // one in the next run.
                deferred.Enqueue(order, Clock.RealTime + DeferralSeconds);
            }
        });
    }

    private void StepDeferred()
    {
        // The queue gives the earliest due time first, so the loop can stop at the first order
        // that is not due. Several that are due complete in the same frame.
        while (deferred.TryPeek(out StoreOrder? order, out double due) && Clock.RealTime >= due)
        {
            deferred.Dequeue();
            Complete(order);
        }
    }

    private void Complete(StoreOrder order)
    {
        StoreOrder paid = order with { Status = OrderStatus.Pending };
        // The paid order takes the place of the deferred one, so that later fetches deliver it.
        // The deferred one must still be in the list unchanged, since an index of -1 would throw.
        orders[orders.IndexOf(order)] = paid;
        PurchasePending?.Invoke(paid);
    }

    private void Fail(StoreProduct product, PurchaseFailureReason reason) =>
        Later(() => PurchaseFailed?.Invoke(new StoreOrder(OrderStatus.Failed, product.Id).Fail(reason)));
}
