using System.Text;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Ui;

namespace SableFen.Game.Store;

/// <summary>
/// The front of all purchases for real money. An order is verified by the game server, granted, saved together with its ledger
/// entry, and only then confirmed at the store; at whichever step the game ends, the store delivers the order again.
/// </summary>
public sealed partial class PaymentController : SingletonMono<PaymentController>
{
    public const string LEDGER_PREFS_KEY = "IAP5_GRANTED_TX";
    public const int LEDGER_CAPACITY = 64;

    /// <summary>Real seconds.</summary>
    public const float RESUME_REFRESH_INTERVAL = 30f,
        CONFIRM_RETRY_INTERVAL = 30f;

    private const int TitleNotice = 5178;

    private static readonly RunSlot<IStore> platform = new(() => new LocalStore(), SlotLife.Run);
    private static readonly RunSlot<Shared> shared = new(() => new Shared());

    private double m_LastResumeRefreshAt = -RESUME_REFRESH_INTERVAL,
        m_LastConfirmRetryAt;

    /// <summary>The platform's store. Set it before the map is reached.</summary>
    public static IStore Platform
    {
        get => platform.Value;
        set => platform.Value = value;
    }

    /// <summary>A tag for each step that payments have taken.</summary>
    public StringBuilder paymentFlow { get; } = new();

    private static IapStoreService? s_Store => shared.Value.Store;

    private static IapOrderLedger s_Ledger => shared.Value.Ledger;

    private static IapManualIntent s_Intent => shared.Value.Intent;

    private static VSystem Game => VSystem.instance;

    private static VMessageBox Box => VMessageBox.instance;

    private bool IsOwner => shared.Value.Owner == this;

    /// <summary>Local prices are known.</summary>
    public bool IsInitialized() => s_Store?.ProductsLoaded == true;

    public void InitializePurchasing()
    {
        BuildCatalogRequest();
        s_Store!.EnsureReady(true);
    }

    public void OnApplicationPause(bool pauseStatus)
    {
        if (pauseStatus || !IsOwner)
        {
            return;
        }

        s_Store!.EnsureReady(false);
        if (s_Store.State == IapStoreState.Ready && Clock.RealTime - m_LastResumeRefreshAt >= RESUME_REFRESH_INTERVAL)
        {
            m_LastResumeRefreshAt = Clock.RealTime;
            s_Store.RefreshPurchases();
        }
    }

    protected override void Created()
    {
        Object.Add<GlobalData>();
        LoadPayment();
        InitializePurchasing();
        GameWindow.MinimisedChanged += OnApplicationPause;
    }

    protected override void Step()
    {
        StepRestore();
        StepWaitBoxes();
        if (!IsOwner)
        {
            return;
        }

        s_Store!.Tick(Clock.RealTime);
        TryOpenGrantGate();
        if (Clock.RealTime - m_LastConfirmRetryAt >= CONFIRM_RETRY_INTERVAL)
        {
            m_LastConfirmRetryAt = Clock.RealTime;
            DrainConfirmRetries(false);
            AskAboutUnsettledAgain();
        }
    }

    protected override void Destroyed()
    {
        GameWindow.MinimisedChanged -= OnApplicationPause;
        if (shared.Existing is { } state && state.Owner == this)
        {
            state.Ledger.DiscardPendingGrants();
            state.Ledger.AbandonVerifying();
            state.Store!.Dispose();
            state.Intent.Clear();
            (state.Store, state.Owner) = (null, null);
        }
    }

    private static void Tell(string caption, Action? ok = null) =>
        Box.Show(VMessageType.OKBtnOnly, VUtil.GetString(TitleNotice), caption, ok ?? Box.Hide);

    private void ShowResult(string caption, Action? ok = null)
    {
        isWaitingPurchasePopup = false;
        Tell(caption, ok);
    }

    private void EnsureStoreCreated()
    {
        if (s_Store != null)
        {
            return;
        }

        var store = new IapStoreService(Platform);
        (shared.Value.Store, shared.Value.Owner) = (store, this);
        store.StateChanged += HandleStoreStateChanged;
        store.ProductsAdded += HandleProductsAdded;
        store.PurchasePending += HandleOrderSafe;
        store.ConfirmResult += HandleConfirmResult;
        store.PurchaseFailed += HandlePurchaseFailed;
        store.PurchaseDeferred += HandlePurchaseDeferred;
        store.PurchasesFetched += HandlePurchasesFetched;
    }

    private void HandleStoreStateChanged()
    {
        DrainConfirmRetries(false);
        TryResumeAutoPurchase();
    }

    /// <summary>One store, and what is known of its orders. A restart in place begins anew: the ledger is read, and the store asked.</summary>
    private sealed class Shared
    {
        public readonly List<string> Items = [.. Catalogue.All.Select(product => product.Id)];
        public readonly IapOrderLedger Ledger = new(LEDGER_PREFS_KEY, LEDGER_CAPACITY);
        public readonly IapManualIntent Intent = new();

        /// <summary>
        /// Transactions whose last verification got no answer, or whose product gave nothing then. Unlike refused ones they are
        /// asked about again.
        /// </summary>
        public readonly HashSet<string> Unsettled = [];
        public IapStoreService? Store;
        public PaymentController? Owner;
    }
}
