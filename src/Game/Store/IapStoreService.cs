/*
 * Runs the store connection as a small state machine and passes the store's order events on to its
 * own listeners. EnsureReady starts it, and Advance picks the next stage from what is there
 * already: connecting, fetching products, or fetching purchases, which ends in Ready. Store events
 * move it on, while Tick ends a stage that hangs and repeats a purchase refresh that is still
 * owed, so it has to be called regularly. Ready does not mean online: a connection lost later
 * leaves State as it is, which is why CanPurchase asks for both. State changes are raised
 * synchronously, so listeners run inside the transition.
 */
using SableFen.Engine;
using SableFen.Game.Core;

namespace SableFen.Game.Store;

public enum IapStoreState
{
    Idle,
    Connecting,
    FetchingProducts,
    FetchingPurchases,
    Ready,
    Failed,
}

/// <summary>
/// The game's one line to the store: connection, catalogue and the list of purchases, with their time-outs in real seconds.
/// What becomes of an order is <see cref="PaymentController"/>'s business.
/// </summary>
public sealed partial class IapStoreService : IDisposable
{
    public const int MAX_STORE_ATTEMPTS = 3,
        RETRY_BASE_DELAY_MS = 1000,
        RETRY_MAX_DELAY_MS = 8000;
    public const float CONNECT_TIMEOUT_SECONDS = 30f,
        FETCH_PRODUCTS_TIMEOUT_SECONDS = 30f,
        FIRST_PURCHASES_TIMEOUT_SECONDS = 8f,
        PURCHASES_FETCH_STALE_SECONDS = 30f,
        RECOVERY_THROTTLE_SECONDS = 30f,
        PURCHASES_REFRESH_RETRY_SECONDS = 10f;

    private readonly IStore m_Controller;
    private readonly RetryPolicy m_RetryPolicy = new(MAX_STORE_ATTEMPTS, RETRY_BASE_DELAY_MS, RETRY_MAX_DELAY_MS);
    /// <summary>
    /// m_LastRecoveryAt starts one throttle interval in the past, so a first recovery at time 0
    /// passes: 0 - (-30) is not below 30.
    /// </summary>
    private double m_StateEnteredAt,
        m_LastRecoveryAt = -RECOVERY_THROTTLE_SECONDS,
        m_PurchasesFetchStartedAt;
    /// <summary>
    /// m_RefreshPending means that a new purchase list is still owed. m_RefreshRequestedDuringFetch
    /// marks a request made while a fetch was running, whose answer may be older than the request;
    /// it becomes the next pending refresh when that fetch ends.
    /// </summary>
    private bool m_PurchasesFetchInFlight,
        m_RefreshPending,
        m_RefreshRequestedDuringFetch,
        m_Disposed;

    public IapStoreService(IStore store)
    {
        m_Controller = store;
        store.Connected += HandleStoreConnected;
        store.Disconnected += HandleStoreDisconnected;
        store.ProductsFetched += HandleProductsFetched;
        store.ProductsFetchFailed += HandleProductsFetchFailed;
        store.PurchasesFetched += HandlePurchasesFetched;
        store.PurchasesFetchFailed += HandlePurchasesFetchFailed;
        store.PurchasePending += HandlePurchasePending;
        store.PurchaseConfirmed += HandlePurchaseConfirmed;
        store.PurchaseFailed += HandlePurchaseFailed;
        store.PurchaseDeferred += HandlePurchaseDeferred;
    }

    public event Action? StateChanged;
    public event Action? ProductsAdded;
    public event Action<StoreOrder>? PurchasePending;
    /// <summary>
    /// Raised for each PurchaseConfirmed of the store without looking at the outcome; a listener
    /// has to read the order's Status and Reason.
    /// </summary>
    public event Action<StoreOrder>? ConfirmResult;
    public event Action<StoreOrder>? PurchaseFailed;
    public event Action<StoreOrder>? PurchaseDeferred;
    public event Action? PurchasesFetched;

    public IapStoreState State { get; private set; }

    public bool IsConnected => m_Controller.IsConnected;

    public bool CanPurchase => State == IapStoreState.Ready && IsConnected;

    private static double Now => Clock.RealTime;

    /// <summary>
    /// The list has to mirror the constructor's, or the store would go on calling a disposed
    /// service. The store itself came from outside and is not disposed here.
    /// </summary>
    public void Dispose()
    {
        m_Disposed = true;
        m_Controller.Connected -= HandleStoreConnected;
        m_Controller.Disconnected -= HandleStoreDisconnected;
        m_Controller.ProductsFetched -= HandleProductsFetched;
        m_Controller.ProductsFetchFailed -= HandleProductsFetchFailed;
        m_Controller.PurchasesFetched -= HandlePurchasesFetched;
        m_Controller.PurchasesFetchFailed -= HandlePurchasesFetchFailed;
        m_Controller.PurchasePending -= HandlePurchasePending;
        m_Controller.PurchaseConfirmed -= HandlePurchaseConfirmed;
        m_Controller.PurchaseFailed -= HandlePurchaseFailed;
        m_Controller.PurchaseDeferred -= HandlePurchaseDeferred;
    }

    public IReadOnlyList<StoreOrder> GetPurchases() => m_Controller.GetPurchases();

    /// <summary>
    /// A fetch whose answer never comes stops counting after the stale time, or it would block all
    /// later ones. Started at 100, it is busy at 129 and no longer at 130.
    /// </summary>
    public bool IsPurchasesFetchBusy(double now) =>
        m_PurchasesFetchInFlight && now - m_PurchasesFetchStartedAt < PURCHASES_FETCH_STALE_SECONDS;

    public void Purchase(StoreProduct product, string note) => m_Controller.Purchase(product, note);

    public void Confirm(StoreOrder order) => m_Controller.Confirm(order);

    public void Restore(Action<bool, string> onDone) => m_Controller.Restore(onDone);

    /// <param name="userInitiated">A player waits for it: nothing is throttled.</param>
    public void EnsureReady(bool userInitiated)
    {
        if (m_Disposed)
        {
            Log.Error("IapStoreService.EnsureReady: service already disposed");
            return;
        }

        RequeueProductRetries(userInitiated);
        switch (State)
        {
            // Has to stand before the next case, which takes Failed without looking at the time.
            // Connecting and the two fetching states match no case: they are under way, and
            // TimeOut ends them.
            case IapStoreState.Failed when !userInitiated && Now - m_LastRecoveryAt < RECOVERY_THROTTLE_SECONDS:
                CDebug.Log("IapStoreService.EnsureReady: recovery throttled");
                break;
            case IapStoreState.Failed or IapStoreState.Idle:
                m_LastRecoveryAt = Now;
                Advance();
                break;
            // Products and purchases are loaded already, so only the connection is renewed and
            // State stays Ready.
            case IapStoreState.Ready when !IsConnected:
                CDebug.Log("IapStoreService.EnsureReady: reconnecting store");
                m_Controller.Connect(m_RetryPolicy);
                break;
        }
    }

    /// <summary>
    /// The request is remembered even when nothing can start now; Tick or HandleStoreConnected
    /// takes it up once the service is Ready. With a fetch started at 100, a request at 104 and the
    /// answer at 105, Tick fetches again from 110 on.
    /// </summary>
    public void RefreshPurchases()
    {
        EnsureReady(false);
        m_RefreshPending = true;
        if (IsPurchasesFetchBusy(Now))
        {
            m_RefreshRequestedDuringFetch = true;
        }
        else if (CanPurchase)
        {
            StartFetchPurchases();
        }
    }

    /// <summary>
    /// The caller's time must come from the same clock as Now, since it is compared with moments
    /// stored from there.
    /// </summary>
    public void Tick(double now)
    {
        if (m_Disposed)
        {
            return;
        }

        TimeOut(now - m_StateEnteredAt);
        TickProducts(now);
        if (m_RefreshPending && now - m_PurchasesFetchStartedAt >= PURCHASES_REFRESH_RETRY_SECONDS && CanPurchase)
        {
            StartFetchPurchases();
        }
    }

    private void TimeOut(double waited)
    {
        switch (State)
        {
            case IapStoreState.Connecting when waited >= CONNECT_TIMEOUT_SECONDS:
                Log.Warning("IapStoreService: connect timed out");
                SetState(IapStoreState.Failed);
                break;
            case IapStoreState.FetchingProducts when waited >= FETCH_PRODUCTS_TIMEOUT_SECONDS:
                Log.Warning("IapStoreService: fetch products timed out");
                SetState(IapStoreState.Failed);
                break;
            case IapStoreState.FetchingPurchases when waited >= FIRST_PURCHASES_TIMEOUT_SECONDS:
                Log.Warning("IapStoreService: first fetch purchases timed out, continuing without purchase snapshot");
                // Purchases are not needed for selling, so this stage ends in Ready instead of
                // Failed. With a fetch started at 100, Ready comes at 108; Tick tries from 110,
                // but StartFetchPurchases lets a new fetch through only at 130, unless an answer
                // comes first.
                m_RefreshPending = true;
                SetState(IapStoreState.Ready);
                break;
        }
    }

    private void SetState(IapStoreState state)
    {
        CDebug.Log($"IapStoreService: {State} -> {state}");
        (State, m_StateEnteredAt) = (state, Now);
        StateChanged?.Invoke();
    }

    private void Advance()
    {
        // In each branch the state is set before the store is called, so that an answer arriving
        // within the call meets the new state.
        if (!IsConnected)
        {
            SetState(IapStoreState.Connecting);
            m_Controller.Connect(m_RetryPolicy);
        }
        else if (ProductsLoaded)
        {
            SetState(IapStoreState.FetchingPurchases);
            StartFetchPurchases();
        }
        else
        {
            SetState(IapStoreState.FetchingProducts);
            RequeueProductRetries(force: true);
            PumpProducts();
        }
    }

    private void StartFetchPurchases()
    {
        if (!IsPurchasesFetchBusy(Now))
        {
            (m_PurchasesFetchInFlight, m_PurchasesFetchStartedAt) = (true, Now);
            m_Controller.FetchPurchases();
        }
    }

    private void HandleStoreConnected()
    {
        CDebug.Log("IapStoreService: store connected");
        m_PumpRequested = true;
        RequeueProductRetries(false);
        // Failed is included so that a connection made after the time-out still carries the
        // start-up on. SetState within Advance raises StateChanged, hence the early return.
        if (State is IapStoreState.Connecting or IapStoreState.Failed)
        {
            Advance();
            return;
        }

        if (State == IapStoreState.Ready && m_RefreshPending)
        {
            StartFetchPurchases();
        }

        // State has not changed, but IsConnected may have, and CanPurchase with it.
        StateChanged?.Invoke();
    }

    private void HandleStoreDisconnected(string message)
    {
        Log.Warning($"IapStoreService: store disconnected - {message}");
        if (State == IapStoreState.Connecting)
        {
            SetState(IapStoreState.Failed);
        }
        else
        {
            StateChanged?.Invoke();
        }
    }

    private void HandlePurchasesFetched()
    {
        // The late request has to be read before the next line clears it. State turns Ready before
        // PurchasesFetched is raised, so listeners may act on CanPurchase.
        m_RefreshPending = m_RefreshRequestedDuringFetch;
        m_PurchasesFetchInFlight = m_RefreshRequestedDuringFetch = false;
        if (State == IapStoreState.FetchingPurchases)
        {
            SetState(IapStoreState.Ready);
        }

        PurchasesFetched?.Invoke();
    }

    private void HandlePurchasesFetchFailed(string reason)
    {
        // Unlike a success, a failure pays off no earlier request, so the flag is only ever added
        // to here.
        m_RefreshPending |= m_RefreshRequestedDuringFetch;
        m_PurchasesFetchInFlight = m_RefreshRequestedDuringFetch = false;
        Log.Warning($"IapStoreService: fetch purchases failed - {reason}");
        if (State == IapStoreState.FetchingPurchases)
        {
            m_RefreshPending = true;
            SetState(IapStoreState.Ready);
        }
    }

    private void HandlePurchasePending(StoreOrder order) => PurchasePending?.Invoke(order);

    private void HandlePurchaseConfirmed(StoreOrder order) => ConfirmResult?.Invoke(order);

    private void HandlePurchaseFailed(StoreOrder order) => PurchaseFailed?.Invoke(order);

    private void HandlePurchaseDeferred(StoreOrder order) => PurchaseDeferred?.Invoke(order);
}
