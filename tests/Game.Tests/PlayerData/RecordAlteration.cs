/*
 * Damages a record in a way that still leaves it readable as a record, for testing how its readers
 * bear wrong contents. `Of` makes several rounds, each on the result of the last; `AlterOne` picks
 * one entry and either goes down into a nested record or has `Replace` write another value. Each
 * change is noted with its path, and `ToString` gives the list for a failure message. All choices
 * come from the given `Random`, so the same seed and record give the same changes.
 */
using System.Text.RegularExpressions;
using SableFen.Protocol;

namespace SableFen.Game.Tests.PlayerData;

/// <summary>Gives some entries of a tagged record, or of the records in it, values that the game did not write.</summary>
internal sealed partial class RecordAlteration(Random random)
{
    /// <summary>
    /// The search for keys ends just below this. Entries with higher keys are never chosen but are
    /// still copied.
    /// </summary>
    private const int HighestKey = 80_000;
    private static readonly int[] oddNumbers = [-1, 0, 1, 7, 99, 256, 70_000, int.MaxValue, int.MinValue];

    private readonly List<string> done = [];

    public byte[] Of(byte[] record)
    {
        for (int times = random.Next(1, 12); times > 0; times--)
        {
            record = AlterOne(record, "");
        }

        return record;
    }

    public override string ToString() => string.Join(", ", done);

    private byte[] AlterOne(byte[] record, string path)
    {
        var de = new FBDecode();
        Assert.True(de.TryRead(record), de.Error);
        // The decoder is asked for each possible key in turn.
        int[] keys = [.. Enumerable.Range(0, HighestKey).Where(de.containsKey)];
        if (keys.Length == 0)
        {
            return record;
        }

        // A collection's keys lie within one thousand. A long one is no likelier than a short one.
        int key = Any(Any([.. keys.GroupBy(one => one / 1000).Select(block => block.ToArray())]));
        var entry = new FBEncode();
        path += $"/{key}";
        // Binary data that reads as a record is entered seven times in eight, otherwise replaced
        // as a whole.
        if (de.getBinary(key) is { } inner && new FBDecode().TryRead(inner) && random.Next(8) > 0)
        {
            entry.addBinary(key, AlterOne(inner, path));
        }
        else
        {
            done.Add($"{path} {Replace(de, key, entry)}");
        }

        // The entry is cut out and its successor put at the end, so a key never occurs twice. If
        // `Replace` wrote nothing, the key is simply gone.
        return [.. FBDecode.Select(record, other => other != key), .. entry.toByteArray()];
    }

    private string Replace(FBDecode de, int key, FBEncode entry)
    {
        int number = Any(oddNumbers);
        // Four cases in ten ignore what the entry was. The other six fall through and mostly keep
        // its kind.
        switch (random.Next(10))
        {
            case 0:
                return "is missing";
            case 1:
                entry.addString(key, "x");
                return "is a text";
            case 2:
                entry.addFloat(key, float.NaN);
                return "is no number";
            case 3:
                entry.addLong(key, long.MaxValue / 2);
                return "is huge";
        }

        if (de.getString(key, null) is { } text)
        {
            // Empty, a bare separator, the first half, or the first number exchanged: with -1,
            // "12:5" becomes "-1:5".
            string altered = Any(["", "|", text[..(text.Length / 2)], Number().Replace(text, $"{number}", 1)]);
            entry.addString(key, altered);
            return $"= \"{altered}\"";
        }

        if (de.getArrayInt(key) is { } numbers)
        {
            entry.addArrayInt(key, random.Next(2) == 0 ? [] : [number, .. numbers.Skip(1)]);
        }
        else if (de.getArrayLong(key) != null)
        {
            entry.addArrayLong(key, random.Next(2) == 0 ? [] : [number]);
        }
        else if (de.getArrayFloat(key) != null)
        {
            entry.addArrayFloat(key, random.Next(2) == 0 ? [] : [number, float.PositiveInfinity]);
        }
        else if (de.getArrayString(key) != null)
        {
            // Two different defaults give the same answer only if the entry really holds a real
            // number.
            entry.addArrayString(key, ["|", "x|1"]);
        }
        else if (de.getFloat(key, 0f) == de.getFloat(key, 1f))
        {
            entry.addFloat(key, number);
        }
        else if (random.Next(3) == 0)
        {
            entry.addBoolean(key, number > 0);
        }
        else
        {
            entry.addInt(key, number);
        }

        return $"= {number}";
    }

    private T Any<T>(T[] values) => values[random.Next(values.Length)];

    [GeneratedRegex(@"-?\d+")]
    private static partial Regex Number();
}
