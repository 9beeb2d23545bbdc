/*
 * Gives a table keyed lookups through one dictionary per indexed field. A load hook calls
 * RebuildIndexField once the rows are in, and the two lookup methods then ask the index by field
 * name. An index is a snapshot: rows added or taken out later do not change it until it is
 * rebuilt.
 */
using System.Reflection;

namespace SableFen.Game.Config;

public abstract partial class GConfigDataTable<T>
{
    private Dictionary<string, IndexField>? indices;

    public bool IsFieldIndexed(string fieldName) => indices?.ContainsKey(fieldName) == true;

    /// <summary>The first row with the key, or nothing.</summary>
    public T? FindRecordByIndex<K>(string indexName, K value)
        where K : notnull
    {
        // Find throws if the name has no index; the cast gives null if K is not the type the index
        // was built with, such as byte for an int index.
        var index =
            Find(indexName, "Index not found 1: ", "Index not found 1.") as IndexField<K>
            ?? throw new InvalidOperationException("Index type and search key mismatch");
        return index.TryGetValue(value, out var found) ? found.First : null;
    }

    /// <summary>Every row with the key in file order, or nothing. The list may be the index's own: read it only.</summary>
    public List<T>? FindRecordsByIndex<K>(string indexName, K value)
        where K : notnull
    {
        var index =
            Find(indexName, "Index not found 2", "Index not found 2.") as IndexField<K>
            ?? throw new InvalidOperationException("Index type mismatch");
        // A key with a single row has no stored list, so each call makes a new one.
        return index.TryGetValue(value, out var found) ? found.All ?? [found.First] : null;
    }

    /// <summary>Builds the index over a field whose type is K. A table without rows gets none.</summary>
    protected void RebuildIndexField<K>(string fieldName)
        where K : notnull
    {
        if (isEmpty)
        {
            return;
        }

        var field = typeof(T).GetField(fieldName, BindingFlags.Public | BindingFlags.Instance)
            ?? throw new InvalidOperationException($"Field [{fieldName}] not found");
        var index = new IndexField<K>(count);
        foreach (var row in records)
        {
            // Unboxing does not convert: K as int over a short field throws InvalidCastException.
            var key = (K)field.GetValue(row)!;
            if (!index.TryGetValue(key, out var found))
            {
                index[key] = (row, null);
            }
            else if (found.All is null)
            {
                // Only the second row with a key creates a list; First stays the earliest row.
                index[key] = (found.First, [found.First, row]);
            }
            else
            {
                found.All.Add(row);
            }
        }

        indices ??= [];
        indices[fieldName] = index;
    }

    private IndexField Find(string indexName, string missing, string unnamed)
    {
        if (indices is not null && indices.TryGetValue(indexName, out var index))
        {
            return index;
        }

        throw new InvalidOperationException(string.IsNullOrEmpty(indexName) ? unnamed : missing + indexName);
    }

    /// <summary>
    /// Has no members; it lets indexes with different key types share one dictionary.
    /// </summary>
    private interface IndexField;

    private sealed class IndexField<K>(int rows) : Dictionary<K, (T First, List<T>? All)>(rows), IndexField
        where K : notnull;
}
