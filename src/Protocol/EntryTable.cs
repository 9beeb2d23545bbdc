using System.Runtime.CompilerServices;

namespace SableFen.Protocol;

/// <summary>
/// A decoded record's entries, in the order read. Most records are a handful of consecutive keys, which are found by
/// subtraction; a hash index is only built for a long record whose keys are not.
/// </summary>
internal struct EntryTable
{
    private const int LongestScan = 12;

    private Entry[]? entries;
    private List<object>? objects;
    private Dictionary<int, int>? index;
    private int count;

    /// <summary>The keys have a gap or are out of order.</summary>
    private bool scattered;

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public readonly bool TryGetValue(int key, out Entry entry)
    {
        int at = IndexOf(key);
        entry = at < 0 ? default : entries![at];
        return at >= 0;
    }

    public readonly object? ObjectOf(Entry entry) =>
        entry.Type >= FBType.FBTYPE_STRING_UTF8 && entry.Number >= 0 ? objects![(int)entry.Number] : null;

    /// <summary>Keeps a text, block, array or record, and gives the number by which its entry refers to it.</summary>
    public long Keep(object? value)
    {
        if (value == null)
        {
            return -1;
        }

        (objects ??= []).Add(value);
        return objects.Count - 1;
    }

    /// <summary>False when the key is there already and may not be replaced.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public bool Put(Entry entry, bool replace)
    {
        if (entries is { } all && !scattered && count < all.Length && entry.Key - all[0].Key == count)
        {
            all[count++] = entry;
            return true;
        }

        return PutSlowly(entry, replace);
    }

    private bool PutSlowly(Entry entry, bool replace)
    {
        if (IndexOf(entry.Key) is var at and >= 0)
        {
            entries![at] = replace ? entry : entries[at];
            return replace;
        }

        entries ??= new Entry[8];
        if (count == entries.Length)
        {
            Array.Resize(ref entries, count * 2);
        }

        entries[count] = entry;
        scattered |= entry.Key - entries[0].Key != count;
        count++;
        if (scattered && count > LongestScan)
        {
            index ??= new(ScatteredKeys.Comparer);
            for (int i = index.Count; i < count; i++)
            {
                index[entries[i].Key] = i;
            }
        }

        return true;
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private readonly int IndexOf(int key)
    {
        if (scattered)
        {
            return Search(key);
        }

        return count > 0 && (uint)(key - entries![0].Key) < (uint)count ? key - entries[0].Key : -1;
    }

    private readonly int Search(int key)
    {
        if (index != null)
        {
            return index.TryGetValue(key, out int at) ? at : -1;
        }

        int i = count - 1;
        while (i >= 0 && entries![i].Key != key)
        {
            i--;
        }

        return i;
    }
}

/// <summary>
/// Hashes with a seed that differs in each process. A table of plain numbers puts keys that were chosen for it into one bucket, and
/// then takes the square of their count.
/// </summary>
internal sealed class ScatteredKeys : IEqualityComparer<int>
{
    public static readonly ScatteredKeys Comparer = new();

    public bool Equals(int one, int other) => one == other;

    public int GetHashCode(int key) => HashCode.Combine(key);
}

/// <summary>One value. The number is a whole number, the bits of a real one, or refers to an object that the table keeps.</summary>
internal readonly record struct Entry(int Key, int Type, long Number)
{
    public double Real => BitConverter.Int64BitsToDouble(Number);
}
