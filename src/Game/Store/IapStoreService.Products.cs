/*
 * Moves product ids from a queue into one batch at a time and sorts out what the store answers.
 * AddProducts queues new ids, TickProducts drops a stale batch and starts the next, and the two
 * Handle methods end the batch on an answer. An id that does not arrive goes to the retry set or
 * is marked unavailable. A batch is open exactly while m_InFlight is not null, and no other starts
 * until then.
 */
using SableFen.Engine;
using SableFen.Game.Core;

namespace SableFen.Game.Store;

/// <summary>The catalogue is fetched in batches, one at a time, and only grows.</summary>
public sealed partial class IapStoreService
{
    public const float PRODUCT_BATCH_STALE_SECONDS = 45f,
        PRODUCT_RETRY_THROTTLE_SECONDS = 30f;
    public const int MAX_PRODUCT_BATCH_FAILURES = 2;
    public const string NO_PRODUCTS_RETRIEVED_REASON = "Retrieve Products failed, and could not retrieve any products.";

    private readonly HashSet<string> m_RequestedIds = [],
        m_RetryIds = [],
        m_UnavailableIds = [];
    private readonly List<string> m_Queue = [];
    private readonly Dictionary<string, int> m_ProductFailureCounts = [];
    private List<string>? m_InFlight;
    /// <summary>
    /// Starting at minus 30 lets the first retry pass the throttle even when the clock reads 0.
    /// </summary>
    private double m_InFlightStartedAt,
        m_LastProductRetryAt = -PRODUCT_RETRY_THROTTLE_SECONDS;
    /// <summary>
    /// Enqueue only sets this flag, and the fetch starts on a later tick, so ids queued in between
    /// travel in one batch.
    /// </summary>
    private bool m_PumpRequested;

    /// <summary>The store has returned at least one product.</summary>
    public bool ProductsLoaded { get; private set; }

    public StoreProduct? GetProduct(string productId) => ProductsLoaded ? m_Controller.GetProduct(productId) : null;

    /// <summary>The catalogue may still bring it.</summary>
    public bool IsProductPending(string productId) =>
        m_RequestedIds.Contains(productId) && !m_UnavailableIds.Contains(productId) && IsMissing(productId);

    public void AddProducts(IEnumerable<string> productIds)
    {
        if (m_Disposed)
        {
            Log.Error("IapStoreService.AddProducts: service already disposed");
            return;
        }

        // Adding to m_RequestedIds filters out repeats, both within the call and from earlier
        // calls. Ids asked for before can come back only through the retry set.
        List<string> fresh = [.. productIds.Where(id => !string.IsNullOrEmpty(id) && m_RequestedIds.Add(id))];
        if (fresh.Count > 0)
        {
            CDebug.Log($"IapStoreService: queued {fresh.Count} product(s)");
            Enqueue(fresh);
        }

        RequeueProductRetries(false);
        EnsureReady(false);
    }

    private static string JoinProductIds(IEnumerable<string> ids) => string.Join(", ", ids);

    private bool IsMissing(string productId) => m_Controller.GetProduct(productId) == null;

    private bool IsInFlight(string productId) => m_InFlight?.Contains(productId) == true;

    private void Enqueue(IEnumerable<string> productIds)
    {
        // Except drops ids that are queued already as well as repeats within productIds.
        m_Queue.AddRange([.. productIds.Except(m_Queue)]);
        m_PumpRequested = true;
    }

    private void TickProducts(double now)
    {
        // A batch without an answer for 45 seconds is given up, or it would block later ones for
        // good. Its ids wait in the retry set until RequeueProductRetries is called.
        if (m_InFlight != null && now - m_InFlightStartedAt >= PRODUCT_BATCH_STALE_SECONDS)
        {
            Log.Warning($"IapStoreService: product batch got no answer, will retry [{JoinProductIds(m_InFlight)}]");
            MoveInFlightToRetry();
        }

        if (m_PumpRequested)
        {
            PumpProducts();
        }
    }

    private void PumpProducts()
    {
        // The request is spent even if no batch can start now; HandleProductsFetched sets it again
        // when it closes a batch.
        m_PumpRequested = false;
        if (m_InFlight == null && m_Queue.Count > 0 && IsConnected)
        {
            (m_InFlight, m_InFlightStartedAt) = ([.. m_Queue], Now);
            // The batch is a copy, so emptying the queue leaves it whole.
            m_Queue.Clear();
            CDebug.Log($"IapStoreService: fetching {m_InFlight.Count} product(s)");
            m_Controller.FetchProducts(m_InFlight, m_RetryPolicy);
        }
    }

    private void RequeueProductRetries(bool force)
    {
        if (m_RetryIds.Count > 0 && (force || Now - m_LastProductRetryAt >= PRODUCT_RETRY_THROTTLE_SECONDS))
        {
            m_LastProductRetryAt = Now;
            // Must come before the Clear: the query is lazy and reads m_RetryIds only inside
            // Enqueue.
            Enqueue(m_RetryIds.Where(IsMissing));
            m_RetryIds.Clear();
        }
    }

    private void MoveInFlightToRetry()
    {
        // Needs an open batch. Ids that have arrived meanwhile or are marked unavailable are left
        // out.
        m_RetryIds.UnionWith(m_InFlight!.Where(IsProductPending));
        m_InFlight = null;
    }

    private void CountBatchFailures()
    {
        foreach (string id in m_InFlight!.Where(IsMissing))
        {
            // An id still missing after one counted failure has 1 and may be retried; the second
            // brings it to 2 and marks it unavailable.
            int count = m_ProductFailureCounts[id] = m_ProductFailureCounts.GetValueOrDefault(id) + 1;
            if (count >= MAX_PRODUCT_BATCH_FAILURES && m_UnavailableIds.Add(id))
            {
                Log.Warning($"IapStoreService: product {id} not returned by the store after {count} batches, unavailable");
            }
        }
    }

    private void HandleProductsFetched(IReadOnlyList<StoreProduct> products)
    {
        CDebug.Log($"IapStoreService: products fetched {products.Count}");
        // An empty answer leaves the batch open, to be closed by a failure or by the stale limit.
        if (products.Count == 0)
        {
            return;
        }

        ProductsLoaded = true;
        m_RetryIds.ExceptWith(products.Select(product => product.Id));
        // One returned id of the open batch is enough to take this as its answer; a late answer
        // with none of its ids leaves the batch alone.
        if (products.Any(product => IsInFlight(product.Id)))
        {
            // Ids that the store left out of a successful answer are given up at once, without a
            // retry: if A, B and C were asked for and only A and B are known, C becomes
            // unavailable.
            List<string> leftOut = m_InFlight!.FindAll(id => IsMissing(id) && m_UnavailableIds.Add(id));
            if (leftOut.Count > 0)
            {
                Log.Warning($"IapStoreService: products unavailable on this store [{JoinProductIds(leftOut)}]");
            }

            (m_InFlight, m_PumpRequested) = (null, true);
        }

        if (State is IapStoreState.Failed or IapStoreState.FetchingProducts)
        {
            Advance();
        }

        ProductsAdded?.Invoke();
    }

    private void HandleProductsFetchFailed(IReadOnlyList<string> failed, string reason)
    {
        // No failed id belongs to the open batch, so this is not its answer, and it must not be
        // closed.
        if (!failed.Any(IsInFlight))
        {
            CDebug.Log($"IapStoreService: products not returned [{JoinProductIds(failed)}] - {reason}");
            return;
        }

        Log.Warning($"IapStoreService: fetch products failed [{JoinProductIds(m_InFlight!)}] - {reason}");
        // Counts only when the store is connected, has delivered products before and gives exactly
        // this reason. Other failures, such as a lost connection, do not bring an id nearer to
        // being unavailable.
        if (reason == NO_PRODUCTS_RETRIEVED_REASON && ProductsLoaded && IsConnected)
        {
            CountBatchFailures();
        }

        // Must follow the count, which reads m_InFlight and may mark ids unavailable that would
        // otherwise be retried.
        MoveInFlightToRetry();
        // Once any product has loaded, a failed batch leaves the state as it is, and the loaded
        // products can still be looked up.
        if (!ProductsLoaded && State == IapStoreState.FetchingProducts)
        {
            SetState(IapStoreState.Failed);
        }
    }
}
