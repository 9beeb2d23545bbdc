namespace SableFen.Game.Store;

/// <summary>A platform's purchasing service. Its events come on the game's thread, never inside the call that caused them.</summary>
public interface IStore
{
    event Action? Connected;
    event Action<string>? Disconnected;
    event Action<IReadOnlyList<StoreProduct>>? ProductsFetched;

    /// <summary>The ids that failed, and the reason.</summary>
    event Action<IReadOnlyList<string>, string>? ProductsFetchFailed;
    event Action? PurchasesFetched;
    event Action<string>? PurchasesFetchFailed;
    event Action<StoreOrder>? PurchasePending;

    /// <summary>The outcome of a confirmation: a confirmed or a failed order.</summary>
    event Action<StoreOrder>? PurchaseConfirmed;
    event Action<StoreOrder>? PurchaseFailed;
    event Action<StoreOrder>? PurchaseDeferred;

    bool IsConnected { get; }

    /// <summary>Where nothing costs money, nothing is cheaper than before, or the best buy.</summary>
    bool TakesMoney { get; }

    /// <summary>Whether the player has enough to pay with, as far as the store knows.</summary>
    bool CanPay(string productId);

    void Connect(RetryPolicy reconnection);

    /// <summary>All products are consumables.</summary>
    void FetchProducts(IReadOnlyList<string> productIds, RetryPolicy retries);

    StoreProduct? GetProduct(string productId);

    /// <summary>Unconfirmed orders are delivered again as pending.</summary>
    void FetchPurchases();

    IReadOnlyList<StoreOrder> GetPurchases();

    /// <param name="note">Comes back with the order, as its <see cref="StoreOrder.Note"/>.</param>
    void Purchase(StoreProduct product, string note);

    void Confirm(StoreOrder order);

    void Restore(Action<bool, string> onDone);
}

/// <summary>Exponential back-off with factor 2.</summary>
public sealed record RetryPolicy(int MaxAttempts, int BaseDelayMs, int MaxDelayMs);

public sealed record StoreProduct(string Id, string PriceText, decimal Price, string Currency, bool IsAvailable = true);
