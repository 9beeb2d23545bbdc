using System.Text.Json;
using SableFen.Engine;
using SableFen.Game.Net;
using SableFen.Protocol;

namespace SableFen.Game.Store;

/// <summary>The local store's unconfirmed orders, a file each, so that no crash and no second game can damage the others.</summary>
/// <param name="folder">None keeps nothing.</param>
internal sealed class OrderFolder(string? folder)
{
    /// <summary>
    /// One without a genuine receipt is dropped: it was never written whole, is damaged, or was paid under another key. What it held
    /// is free again. Without the key nobody can tell, and all are kept.
    /// </summary>
    public List<StoreOrder> ReadAll()
    {
        List<StoreOrder> orders = [];
        foreach (string file in Directory.Exists(folder) ? Directory.GetFiles(folder) : [])
        {
            Try(() =>
            {
                if (Read(file) is { } order && file == FileOf(order))
                {
                    orders.Add(order);
                }
                else if (Preferences.Store.MayWrite) // A second game saves nothing, and its server has another key.
                {
                    File.Delete(file);
                    Log.Warning(
                        $"The order {Path.GetFileName(file)} has no genuine receipt and is dropped; its stamps are free again."
                    );
                }
            });
        }

        return orders;
    }

    /// <summary>
    /// Tells in a later frame that it is on disk. When it is not, nothing of it stays there: what was refused must not be delivered
    /// later.
    /// </summary>
    public void Write(StoreOrder order, Action<bool> told)
    {
        if (folder == null)
        {
            Run.Current.Post(() => told(true));
        }
        else
        {
            DiskWrites.Do(
                () =>
                {
                    bool isWritten = Try(() =>
                    {
                        Directory.CreateDirectory(folder);
                        using FileStream stream = File.Create(FileOf(order));
                        JsonSerializer.Serialize(stream, order);
                        stream.Flush(flushToDisk: true);
                    });
                    if (!isWritten)
                    {
                        Delete(order);
                    }

                    return isWritten;
                },
                told
            );
        }
    }

    public bool Delete(StoreOrder order) => folder == null || Try(() => File.Delete(FileOf(order)));

    private static StoreOrder? Read(string file)
    {
        try
        {
            string key = NetworkInfos.Settings.StoreKey;
            return
                JsonSerializer.Deserialize<StoreOrder>(File.ReadAllBytes(file)) is { } order
                && (
                    key == ""
                    || (
                        StoreReceipt.Verify(order.Receipt, key) is { } receipt
                        && (receipt.TransactionId, receipt.ProductId) == (order.TransactionId, order.ProductId)
                    )
                )
                ? order
                : null;
        }
        catch (JsonException)
        {
            return null;
        }
    }

    private static bool Try(Action action)
    {
        try
        {
            action();
            return true;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"The store cannot use an order's file: {error.Message}");
            return false;
        }
    }

    private string FileOf(StoreOrder order) => Path.Combine(folder!, order.TransactionId + ".json");
}
