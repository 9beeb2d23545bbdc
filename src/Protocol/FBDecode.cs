namespace SableFen.Protocol;

/// <summary>
/// Reads a tagged record into a map from key to value. The getters never fail: a missing key and a value of another
/// kind both give the default. What the record holds comes from outside, so <see cref="decode"/> trusts none of it.
/// </summary>
public sealed class FBDecode
{
    /// <summary>Where a malformed record is reported; the game points it at its log.</summary>
    public static Action<string>? ErrorLog { get; set; }

    private EntryTable map;
    private string? error;

    /// <summary>Why the last decoding failed; empty when it did not.</summary>
    public string Error => error ?? "";

    public void Clear() => map = default;

    /// <summary>
    /// Reads a whole record. A record that is cut off or malformed gives false; entries read before the fault stay,
    /// so whoever needs the record whole must look at the answer.
    /// </summary>
    public bool decode(byte[]? data)
    {
        if (data == null)
        {
            error = "There is no record";
            return false;
        }

        if (TryRead(data))
        {
            return true;
        }

        ErrorLog?.Invoke(Error);
        return false;
    }

    /// <summary>The same without a line in the log, for callers that report <see cref="Error"/> themselves.</summary>
    public bool TryRead(ReadOnlySpan<byte> data)
    {
        error = null;
        try
        {
            var reader = new RecordReader(data);
            reader.Read(ref map, nested: false);
            return true;
        }
        catch (MalformedRecordException fault)
        {
            error = fault.Message;
            return false;
        }
    }

    /// <summary>A sound record's entries under the wanted keys, as a record of their own.</summary>
    public static byte[] Select(ReadOnlySpan<byte> record, Predicate<int> isWanted) => new RecordReader(record).Select(isWanted);

    public bool containsKey(int key) => map.TryGetValue(key, out _);

    public bool getBoolean(int key, bool defaultValue) =>
        map.TryGetValue(key, out var e) && e.Type <= FBType.FBTYPE_BOOLEAN_FALSE
            ? e.Type == FBType.FBTYPE_BOOLEAN_TRUE
            : defaultValue;

    public int getInt(int key, int defaultValue) =>
        map.TryGetValue(key, out var e) && e.Type is FBType.FBTYPE_UINT32 or FBType.FBTYPE_SINT32 ? (int)e.Number : defaultValue;

    public long getLong(int key)
    {
        if (!map.TryGetValue(key, out var e))
            return -1;
        return e.Type switch
        {
            >= FBType.FBTYPE_UINT32 and <= FBType.FBTYPE_SINT64 => e.Number,
            FBType.FBTYPE_DOUBLE => (long)e.Real,
            _ => -1,
        };
    }

    public long getUnixTime(int key)
    {
        if (!map.TryGetValue(key, out var e))
            return -1;
        return e.Type switch
        {
            FBType.FBTYPE_UINT64 or FBType.FBTYPE_SINT64 => e.Number == 0 ? 0 : e.Number + FBType.FBTYPE_SHIFT_TIME,
            FBType.FBTYPE_DOUBLE => e.Real == 0 ? 0 : (long)(e.Real + FBType.FBTYPE_SHIFT_TIME),
            _ => -1,
        };
    }

    public float getFloat(int key, float defaultValue) =>
        map.TryGetValue(key, out var e) && e.Type == FBType.FBTYPE_FLOAT ? (float)e.Real : defaultValue;

    public double getDouble(int key) => map.TryGetValue(key, out var e) && e.Type == FBType.FBTYPE_DOUBLE ? e.Real : -1;

    public string? getString(int key, string? defaultValue) => GetReference<string>(key) ?? defaultValue;

    public byte[]? getBinary(int key) => GetReference<byte[]>(key);

    public FBDecode? getFBDecode(int key) => GetReference<FBDecode>(key);

    public FBDecode[]? getArrayFBDecode(int key) => GetReference<FBDecode[]>(key);

    public short[]? getArrayShort(int key) => GetReference<short[]>(key);

    public int[]? getArrayInt(int key) => GetReference<int[]>(key);

    public long[]? getArrayLong(int key) =>
        GetReference<long[]>(key) ?? (GetReference<double[]>(key) is { } reals ? Array.ConvertAll(reals, d => (long)d) : null);

    public float[]? getArrayFloat(int key) => GetReference<float[]>(key);

    public double[]? getArrayDouble(int key) => GetReference<double[]>(key);

    public string[]? getArrayString(int key) => GetReference<string[]>(key);

    public byte[]?[]? getArrayBinary(int key) => GetReference<byte[]?[]>(key);

    public T? getFBEncodeable<T>(int key, T returnObj)
        where T : FBEncodeable
    {
        if (getFBDecode(key) is not { } nested)
            return null;
        returnObj.decodeFrom(nested);
        return returnObj;
    }

    public static int decodeZigZag32(uint u) => (int)(u >> 1) ^ -(int)(u & 1);

    public static long decodeZigZag64(ulong u) => (long)(u >> 1) ^ -(long)(u & 1);

    private T? GetReference<T>(int key)
        where T : class => map.TryGetValue(key, out var e) ? map.ObjectOf(e) as T : null;

    internal static FBDecode Nested(ref RecordReader reader)
    {
        var nested = new FBDecode();
        reader.Read(ref nested.map, nested: true);
        return nested;
    }
}
