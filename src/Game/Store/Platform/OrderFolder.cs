using System.Text.Json;
using SableFen.Engine;
using SableFen.Game.Net;
using SableFen.Protocol;

namespace SableFen.Game.Store;

/// <summary>
/// The local store's unconfirmed orders. Each has a file of its own, so that no crash and no second game can damage the others, and
/// a copy beside it: what is paid must not hang on one file.
/// </summary>
/// <param name="folder">None keeps nothing.</param>
internal sealed class OrderFolder(string? folder)
{
    private const string Form = ".json",
        CopyForm = ".copy",
        DraftForm = ".tmp";

    public List<StoreOrder> ReadAll() =>
        Directory.Exists(folder)
            ?
            [
                .. Directory
                    .GetFiles(folder)
                    .Where(file => Path.GetExtension(file) is Form or CopyForm)
                    .Select(Path.GetFileNameWithoutExtension)
                    .Distinct()
                    .Order()
                    .Select(id => Read(id!))
                    .OfType<StoreOrder>(),
            ]
            : [];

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
                    bool isWritten = WriteBoth(order);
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

    public bool Delete(StoreOrder order) =>
        folder == null
        || Try(() =>
        {
            foreach (string form in (string[])[Form, CopyForm])
            {
                File.Delete(FileOf(order.TransactionId, form));
                File.Delete(FileOf(order.TransactionId, form) + DraftForm); // Of a write that was cut short.
            }
        });

    private bool WriteBoth(StoreOrder order) =>
        Try(() =>
        {
            Directory.CreateDirectory(folder!);
            foreach (string form in (string[])[CopyForm, Form])
            {
                string file = FileOf(order.TransactionId, form),
                    draft = file + DraftForm;
                using (FileStream stream = File.Create(draft))
                {
                    JsonSerializer.Serialize(stream, order);
                    stream.Flush(flushToDisk: true);
                }

                File.Move(draft, file, overwrite: true);
            }
        });

    /// <summary>The receipt's signature tells which of the two is whole.</summary>
    private StoreOrder? Read(string id)
    {
        List<StoreOrder> found = [];
        foreach (string file in ((string[])[FileOf(id, Form), FileOf(id, CopyForm)]).Where(File.Exists))
        {
            Try(() =>
            {
                if (JsonSerializer.Deserialize<StoreOrder>(File.ReadAllBytes(file)) is { } order && order.TransactionId == id)
                {
                    found.Add(order);
                }
            });
        }

        return found.Find(IsGenuine) ?? found.FirstOrDefault();
    }

    private static bool IsGenuine(StoreOrder order) =>
        StoreReceipt.Verify(order.Receipt, NetworkInfos.Settings.StoreKey) is { } receipt
        && (receipt.TransactionId, receipt.ProductId) == (order.TransactionId, order.ProductId);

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

    private string FileOf(string id, string form) => Path.Combine(folder!, id + form);
}
