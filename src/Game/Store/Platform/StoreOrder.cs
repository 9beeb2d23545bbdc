namespace SableFen.Game.Store;

public enum OrderStatus
{
    /// <summary>Paid, and kept by the store until the game confirms it.</summary>
    Pending,

    /// <summary>Accepted; the payment completes later.</summary>
    Deferred,
    Confirmed,
    Failed,
}

public enum PurchaseFailureReason
{
    Unknown,
    PurchasingUnavailable,
    ExistingPurchasePending,
    UserCancelled,
    PaymentDeclined,
    DuplicateTransaction,
}

public sealed record StoreOrder(OrderStatus Status, string ProductId, string TransactionId = "", string Receipt = "")
{
    /// <summary>False while the store has not fetched the order's product.</summary>
    public bool IsConsumable { get; init; } = true;

    /// <summary>The stamps that it holds; 0 where a store takes money.</summary>
    public int Stamps { get; init; }

    /// <summary>What the game wrote on it when it was placed.</summary>
    public string Note { get; init; } = "";

    public PurchaseFailureReason Reason { get; init; }

    public string Details { get; init; } = "";

    public StoreOrder Fail(PurchaseFailureReason reason, string details = "") =>
        this with
        {
            Status = OrderStatus.Failed,
            Reason = reason,
            Details = details,
        };
}
