using System.Security.Cryptography;
using System.Text;
using System.Text.Json;

namespace SableFen.Protocol;

/// <summary>
/// What a store's receipt attests. It travels in the purchasing service's envelope, signed with HMAC-SHA256 under a key that
/// the store and the game server share.
/// </summary>
public sealed record StoreReceipt(string TransactionId, string ProductId, string BuyerId)
{
    public string Sign(string key)
    {
        string json = JsonSerializer.Serialize(this);
        string payload = JsonSerializer.Serialize(new Signed(json, SignatureOf(json, key)));
        return JsonSerializer.Serialize(new Envelope("Local", TransactionId, payload));
    }

    /// <summary>Nothing for a malformed or forged receipt.</summary>
    public static StoreReceipt? Verify(string receipt, string key) =>
        Parse<Signed>(Parse<Envelope>(receipt)?.Payload) is { json: { } json, signature: { } signature }
        && CryptographicOperations.FixedTimeEquals(
            Encoding.UTF8.GetBytes(signature),
            Encoding.UTF8.GetBytes(SignatureOf(json, key))
        )
            ? Parse<StoreReceipt>(json)
            : null;

    /// <summary>What a receipt claims, unchecked.</summary>
    public static StoreReceipt? Peek(string receipt) =>
        Parse<StoreReceipt>(Parse<Signed>(Parse<Envelope>(receipt)?.Payload)?.json);

    private static string SignatureOf(string json, string key) =>
        Convert.ToHexString(HMACSHA256.HashData(Encoding.UTF8.GetBytes(key), Encoding.UTF8.GetBytes(json)));

    private static T? Parse<T>(string? json)
        where T : class
    {
        try
        {
            return json == null ? null : JsonSerializer.Deserialize<T>(json);
        }
        catch (JsonException)
        {
            return null;
        }
    }

    private sealed record Envelope(string? Store, string? TransactionID, string? Payload);

    private sealed record Signed(string? json, string? signature);
}
