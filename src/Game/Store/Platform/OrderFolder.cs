using System.Text.Json;
using SableFen.Engine;

namespace SableFen.Game.Store;

/// <summary>The local store's unconfirmed orders, one file each, so that no crash and no second game can damage the others.</summary>
/// <param name="folder">None keeps nothing.</param>
internal sealed class OrderFolder(string? folder)
{
    public List<StoreOrder> ReadAll()
    {
        List<StoreOrder> orders = [];
        foreach (string file in Directory.Exists(folder) ? Directory.GetFiles(folder, "*.json").Order().ToArray() : [])
        {
            Try(() =>
            {
                if (JsonSerializer.Deserialize<StoreOrder>(File.ReadAllBytes(file)) is { } order && FileOf(order) == file)
                {
                    orders.Add(order);
                }
            });
        }

        return orders;
    }

    /// <summary>True once it is on disk.</summary>
    public bool Write(StoreOrder order) =>
        folder == null
        || Try(() =>
        {
            Directory.CreateDirectory(folder);
            string draft = FileOf(order) + ".tmp";
            using (FileStream stream = File.Create(draft))
            {
                JsonSerializer.Serialize(stream, order);
                stream.Flush(flushToDisk: true);
            }

            File.Move(draft, FileOf(order), overwrite: true);
        });

    public bool Delete(StoreOrder order) => folder == null || Try(() => File.Delete(FileOf(order)));

    private static bool Try(Action action)
    {
        try
        {
            action();
            return true;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or JsonException)
        {
            Log.Warning($"The store cannot use an order's file: {error.Message}");
            return false;
        }
    }

    private string FileOf(StoreOrder order) => Path.Combine(folder!, $"{order.TransactionId}.json");
}
