namespace SableFen.Game.Store;

/// <summary>The one purchase that the player has started. It tells his new order from older ones of the same product.</summary>
public sealed class IapManualIntent
{
    private readonly HashSet<string> m_PreExistingTransactions = [],
        m_DeferredTransactions = [];
    private string? m_ClaimedTransaction;

    public string? ProductId { get; private set; }

    public bool IsActive => !string.IsNullOrEmpty(ProductId);

    /// <summary>The store's dialog was opened, and no order is claimed yet.</summary>
    public bool IsPurchasing { get; private set; }

    public void Begin(string productId)
    {
        Clear();
        ProductId = productId;
    }

    /// <summary>Deferred transactions are not forgotten.</summary>
    public void Clear()
    {
        m_ClaimedTransaction = ProductId = null;
        IsPurchasing = false;
        m_PreExistingTransactions.Clear();
    }

    public void MarkPurchasing(IEnumerable<StoreOrder> purchasesSnapshot)
    {
        if (IsActive)
        {
            m_PreExistingTransactions.Clear();
            m_PreExistingTransactions.UnionWith(
                purchasesSnapshot
                    .Where(order => order.Status == OrderStatus.Pending && order.ProductId == ProductId)
                    .Select(order => order.TransactionId)
            );
            IsPurchasing = true;
        }
    }

    public bool TryClaim(StoreOrder order) =>
        IsPurchasing && !m_PreExistingTransactions.Contains(order.TransactionId) && TryAdopt(order);

    /// <summary>Takes an order that the store held already.</summary>
    public bool TryAdopt(StoreOrder order)
    {
        if (!IsActive || m_ClaimedTransaction != null || order.ProductId != ProductId || order.TransactionId == "")
        {
            return false;
        }

        (m_ClaimedTransaction, IsPurchasing) = (order.TransactionId, false);
        return true;
    }

    public bool IsClaimed(string transactionId) => transactionId == m_ClaimedTransaction;

    public void RememberDeferred(string transactionId) => m_DeferredTransactions.Add(transactionId);

    public bool TryConsumeDeferred(string transactionId) => m_DeferredTransactions.Remove(transactionId);
}
