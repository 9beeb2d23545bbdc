using System.Text.Json;
using SableFen.Engine;

namespace SableFen.Game.Core;

/// <summary>The envelope in which the purchasing service delivers a receipt.</summary>
public sealed record PaymentReceiptFormat(string? Store, string? TransactionID, string? Payload);

/// <summary>What the envelope holds: the purchase's data and the store's signature over it.</summary>
public sealed record DetailPayload(string? json, string? signature);

/// <summary>Product ids and receipts.</summary>
public static partial class VUtil
{
    private const string ProductPrefix = "com.qel.k4.a.zombie";
    private const string OtherStoreSuffix = ".appleappstore";

    /// <summary>The servers know three platforms; all others count as the first.</summary>
    public static string CurrentPlatformToString() => OperatingSystem.IsIOS() ? "IOS" : "ANDROID";

    /// <summary>Of ids joined by ";", the game's own without their prefix, each followed by ";".</summary>
    public static string makePurchaseSkuSimple(string sku) =>
        string.Concat(
            sku.Split(';')
                .Where(id => id.Length > ProductPrefix.Length && id.StartsWith(ProductPrefix, StringComparison.Ordinal))
                .Select(id => id[(ProductPrefix.Length + 1)..] + ";")
        );

    public static string TrimAppleStorePurchaseId(string purchaseId) =>
        purchaseId.Contains(OtherStoreSuffix, StringComparison.Ordinal) ? purchaseId[..^OtherStoreSuffix.Length] : purchaseId;

    /// <exception cref="JsonException">The receipt or its payload is malformed.</exception>
    public static DetailPayload? GetReceiptDetailFromReceipt(string receipt) =>
        GetReceiptDetailIOSFromReceipt(receipt)?.Payload is { Length: > 0 } payload
            ? JsonSerializer.Deserialize<DetailPayload>(payload)
            : null;

    /// <exception cref="JsonException">The receipt is malformed.</exception>
    public static PaymentReceiptFormat? GetReceiptDetailIOSFromReceipt(string receipt) =>
        JsonSerializer.Deserialize<PaymentReceiptFormat>(receipt);

    public static void SaveSingleKeyToLocal(string key, string value) => Preferences.SetText(key, value);
}
