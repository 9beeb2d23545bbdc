using System.Text;
using SableFen.Game.Core;

namespace SableFen.Game.PlayerData;

/// <summary>How a value is written as one text and read back. A reader throws at what it cannot read.</summary>
internal sealed record TextCodec<T>(Func<T, string> Write, Func<string, T> Read);

/// <summary>
/// The Codecs for the saved profile. Every item is followed by its separator, the last one too, so a list of
/// 1, 2 and 3 is 1|2|3| and an empty one is the empty text.
/// </summary>
internal static partial class TextCodecs
{
    public static readonly TextCodec<string> Plain = new(text => text, text => text);
    public static readonly TextCodec<byte[]> Bytes = new(Convert.ToBase64String, Convert.FromBase64String);
    public static readonly TextCodec<int> Int = new(number => number.ToString(), int.Parse);
    public static readonly TextCodec<long> Long = new(number => number.ToString(), long.Parse);
    public static readonly TextCodec<ProtectedInt> Money = new(
        balance => balance.ToString(),
        text => Math.Max(0, int.Parse(text))
    );

    /// <summary>A forgiving reader: pieces that are no numbers are left out.</summary>
    public static readonly TextCodec<List<int>> ListInt = new(
        list => Join(list, (text, item) => text.Append(item).Append('|')),
        text => [.. Filled(text, '|').Where(piece => int.TryParse(piece, out _)).Select(int.Parse)]
    );

    public static readonly TextCodec<List<string>> ListString = new(
        list => Join(list, (text, item) => text.Append(Clean(item)).Append('|')),
        text => [.. Filled(text, '|')]
    );

    public static readonly TextCodec<int[]> IntArrayData = ArrayOf(int.Parse);
    public static readonly TextCodec<long[]> LongArrayData = ArrayOf(long.Parse);
    public static readonly TextCodec<float[]> FloatArrayData = ArrayOf(VUtil.FloatParse);

    public static readonly TextCodec<Dictionary<int, int>> DictionaryIntInt = MapOf(int.Parse, int.Parse);
    public static readonly TextCodec<Dictionary<int, long>> DictionaryIntLong = MapOf(int.Parse, long.Parse);
    public static readonly TextCodec<Dictionary<int, string>> DictionaryIntString = MapOf(int.Parse, text => text);
    public static readonly TextCodec<Dictionary<string, int>> DictionaryStringInt = MapOf(text => text, int.Parse);
    public static readonly TextCodec<Dictionary<string, string>> DictionaryStringString = MapOf(text => text, text => text);

    /// <summary>Slots that hold something; the others are dropped when read.</summary>
    public static readonly TextCodec<Dictionary<int, int>> FilledSlots = new(DictionaryIntInt.Write, text =>
        DictionaryIntInt.Read(text).Where(slot => slot.Value > 0).ToDictionary()
    );

    public static readonly TextCodec<Dictionary<int, int>> Boosts = new(DictionaryIntInt.Write, text =>
        KeyedLast(Pieces(text), int.Parse, int.Parse)
    );

    public static readonly TextCodec<Dictionary<int, int[]>> DictionaryIntIntArray = new(map => Join(map, (text, entry) =>
            {
                text.Append(entry.Key).Append(':');
                Array.ForEach(entry.Value, item => text.Append(item).Append(':'));
                text.Append('|');
            }), text => Filled(text, '|').Select(entry => Filled(entry, ':').Select(int.Parse).ToArray()).ToDictionary(numbers => numbers[0], numbers => numbers[1..]));

    /// <summary>Pieces up to the last separator; an empty text has none.</summary>
    private static string[] Pieces(string text) => text.Split('|')[..^1];

    private static string[] Filled(string text, char separator) => text.Split(separator, StringSplitOptions.RemoveEmptyEntries);

    /// <summary>Nothing escapes a separator, so a text from outside must not bring one along.</summary>
    private static string Clean(string text) => text.Replace("|", "");

    private static string Join<T>(IEnumerable<T> items, Action<StringBuilder, T> append)
    {
        var text = new StringBuilder();
        foreach (T item in items)
        {
            append(text, item);
        }

        return text.ToString();
    }

    private static TextCodec<T[]> ArrayOf<T>(Func<string, T> read) =>
        new(
            array => Join(array, (text, item) => text.Append(item).Append('|')),
            text => Array.ConvertAll(Pieces(text), piece => read(piece))
        );

    /// <summary>Whole pairs, in order. A key that stands twice is damage.</summary>
    private static TextCodec<Dictionary<K, V>> MapOf<K, V>(Func<string, K> key, Func<string, V> value)
        where K : notnull =>
        new(
            map =>
                Join(map, (text, entry) =>
                    text.Append(Clean($"{entry.Key}")).Append('|').Append(Clean($"{entry.Value}")).Append('|')
                ),
            text => Groups(text, 2).ToDictionary(pair => key(pair[0]), pair => value(pair[1]))
        );

    private static IEnumerable<string[]> Groups(string text, int size) =>
        Pieces(text).Chunk(size).Where(group => group.Length == size);
}
