using SableFen.Protocol;
using static SableFen.Game.PlayerData.CloudValue;

namespace SableFen.Game.PlayerData;

/// <summary>
/// Everything that the cloud record carries, in the order of its bytes. One entry serves writing and reading. An absent value
/// reads as -1, false or empty unless its entry says otherwise.
/// </summary>
internal static partial class CloudKeys
{
    /// <summary>Far more than fit between two collections' keys; a count comes from outside and must not drive a loop unchecked.</summary>
    private const int MostElements = 10_000;

    /// <summary>Some keys depend on the live event and the server's offers, so the list holds for the moment only.</summary>
    public static CloudKey[] Now()
    {
        LiveEventKeys live = LiveEventKeys.Now;
        CloudKey[] all = [.. Account(), .. Progress(live), .. Offers(live), .. Modes(live)];
        return [.. all.DistinctBy(key => key.Key)]; // An offer's number may lead to a key of the event's, which matters more.
    }

    private static CloudKey Value<T>(int key, CloudValue<T> type, Field<T> at, T absent) =>
        new(key, (u, en) => type.Add(en, key, at(u)), (u, de) => at(u) = type.Get(de, key, absent));

    private static CloudKey Int(int key, Field<int> at, int absent = -1) => Value(key, Number, at, absent);

    private static CloudKey Flag(int key, Field<bool> at, bool absent = false) => Value(key, Truth, at, absent);

    private static CloudKey Float(int key, Field<float> at) => Value(key, Real, at, -1f);

    private static CloudKey Long(int key, Field<long> at) => Value(key, Wide, at, -1);

    private static CloudKey Time(int key, Field<long> at) => Value(key, Ticks, at, -1);

    private static CloudKey Text(int key, Field<string> at) => Value(key, Name, at, "");

    private static CloudKey List<T>(int key, CloudValue<T[]> type, Field<List<T>> at) =>
        new(key, (u, en) => type.Add(en, key, [.. at(u)]), (u, de) => at(u) = [.. type.From(de, key)]);

    /// <summary>An array that the game indexes blindly: what is missing of it reads as 0.</summary>
    private static CloudKey Slots<T>(int key, CloudValue<T[]> type, Field<T[]> at, int slots) =>
        new(
            key,
            (u, en) => type.Add(en, key, at(u)),
            (u, de) =>
            {
                T[] values = [.. type.From(de, key)];
                Array.Resize(ref values, Math.Max(slots, values.Length));
                at(u) = values;
            }
        );

    /// <summary>A value in the text form of the local save. Without a text the field stays.</summary>
    private static CloudKey Form<T>(int key, TextCodec<T> form, Field<T> at) =>
        new(
            key,
            (u, en) => en.addString(key, form.Write(at(u))),
            (u, de) => at(u) = de.getString(key, null) is { Length: > 0 } text ? form.Read(text) : at(u)
        );

    private static CloudKey Map<K, V>(int countKey, CloudValue<K> keys, CloudValue<V> values, Field<Dictionary<K, V>> at)
        where K : notnull =>
        new(
            countKey,
            (u, en) => WriteMap(en, countKey, keys, values, at(u)),
            (u, de) => at(u) = ReadMap(de, countKey, keys, values)
        );

    private static void WriteMap<K, V>(
        FBEncode en,
        int countKey,
        CloudValue<K> keys,
        CloudValue<V> values,
        Dictionary<K, V> map,
        int gap = 1
    )
        where K : notnull =>
        WriteElements(
            en,
            countKey,
            map,
            (element, pair) =>
            {
                keys.Add(element, VKKeys.VK_KEY_GENERAL_KEY, pair.Key);
                values.Add(element, VKKeys.VK_KEY_GENERAL_VALUE, pair.Value);
            },
            gap
        );

    /// <summary>An element without a name is skipped.</summary>
    private static Dictionary<K, V> ReadMap<K, V>(
        FBDecode de,
        int countKey,
        CloudValue<K> keys,
        CloudValue<V> values,
        int gap = 1
    )
        where K : notnull =>
        LastOfEach(
            Elements(de, countKey, gap)
                .Select(element =>
                    (keys.From(element, VKKeys.VK_KEY_GENERAL_KEY), values.From(element, VKKeys.VK_KEY_GENERAL_VALUE))
                )
                .Where(pair => pair.Item1 is not "")
        );

    /// <summary>The count, then one record an element from <paramref name="gap"/> keys behind it.</summary>
    private static void WriteElements<T>(
        FBEncode en,
        int countKey,
        IReadOnlyCollection<T> items,
        Action<FBEncode, T> write,
        int gap = 1
    )
    {
        en.addInt(countKey, items.Count);
        foreach ((int i, T item) in items.Index())
        {
            var element = new FBEncode(64);
            write(element, item);
            en.addBinary(countKey + gap + i, element);
        }
    }

    private static IEnumerable<FBDecode> Elements(FBDecode de, int countKey, int gap = 1) =>
        Blocks(de, countKey, gap).Select(Decode);

    /// <summary>The elements' bytes. Absent ones are skipped.</summary>
    private static IEnumerable<byte[]> Blocks(FBDecode de, int countKey, int gap = 1)
    {
        int count = Math.Max(0, de.getInt(countKey, 0));
        return count <= MostElements
            ? Enumerable.Range(countKey + gap, count).Select(de.getBinary).OfType<byte[]>()
            : throw new InvalidDataException($"it counts {count} elements");
    }

    private static FBDecode Decode(byte[]? block)
    {
        var record = new FBDecode();
        return record.TryRead(block) ? record : throw new InvalidDataException(record.Error);
    }

    private static Dictionary<K, V> LastOfEach<K, V>(IEnumerable<(K Key, V Value)> pairs)
        where K : notnull
    {
        Dictionary<K, V> map = [];
        foreach ((K key, V value) in pairs)
        {
            map[key] = value;
        }

        return map;
    }

    /// <summary>Writes numbers under the keys 0, 1, 2 and on.</summary>
    private static void AddInts(FBEncode en, params ReadOnlySpan<int> numbers)
    {
        for (int key = 0; key < numbers.Length; key++)
        {
            en.addInt(key, numbers[key]);
        }
    }

    private static int At(this FBDecode element, int key) => element.getInt(key, -1);
}
