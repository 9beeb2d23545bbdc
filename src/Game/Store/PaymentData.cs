/*
 * Holds the fields of one payment and keeps them as JSON under a single preferences key.
 * PaymentController loads it when created; Load gives a blank record if nothing is saved or the
 * text is damaged. Save keeps only a complete payment and otherwise deletes the key, so saving a
 * blank record erases the old one.
 */
using System.Text.Json;
using SableFen.Engine;

namespace SableFen.Game.Store;

/// <summary>A payment that waits for the server, as the preferences keep it.</summary>
public sealed record PaymentData(
    string itemID = "",
    string itemReceipt = "",
    bool isNeedServerRetry = false,
    string sectionID = "",
    string payload = ""
)
{
    private const string Key = "paymentData";

    /// <summary>
    /// Being internal, this is left out of the JSON.
    /// </summary>
    internal bool IsComplete => isNeedServerRetry && !new[] { itemID, itemReceipt, sectionID, payload }.Any(string.IsNullOrEmpty);

    public static PaymentData Load()
    {
        try
        {
            return Preferences.GetText(Key) is { Length: > 0 } json
                ? JsonSerializer.Deserialize<PaymentData>(json) ?? new()
                : new();
        }
        catch (JsonException error)
        {
            Log.Warning($"The saved payment is damaged: {error.Message}");
            return new();
        }
    }

    public void Save()
    {
        if (IsComplete)
        {
            Preferences.SetText(Key, JsonSerializer.Serialize(this));
        }
        else
        {
            Preferences.Delete(Key);
        }
    }
}
