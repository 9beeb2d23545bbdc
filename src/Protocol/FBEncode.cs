/*
 * Builds a record in one growing byte array, where length marks the end of what is written. Each
 * add method calls Begin for the type byte and key, then writes its payload through WriteByte,
 * Take or the varint methods. Nested objects go into the same array and are closed by an end byte,
 * while strings, blocks and arrays state their length or count first. Keys are neither sorted nor
 * checked for repeats. The array and length are unguarded, so one writer belongs to one thread at
 * a time.
 */
using System.Buffers.Binary;
using System.Runtime.InteropServices;
using System.Text;

namespace SableFen.Protocol;

/// <summary>Writes a tagged record: type byte, key and value, one entry after the other.</summary>
public sealed class FBEncode(int buffer)
{
    public const int BUFFER_SIZE = 1024;

    /// <summary>
    /// The floor of 16 makes a zero or negative size harmless.
    /// </summary>
    private byte[] stream = new byte[Math.Max(buffer, 16)];
    private int length;

    public FBEncode()
        : this(BUFFER_SIZE) { }

    public byte[] toByteArray() => stream.AsSpan(0, length).ToArray();

    /// <summary>The writer's own bytes, without a copy: good until the next entry is added.</summary>
    public ReadOnlyMemory<byte> getByteArrayMemoryStream() => stream.AsMemory(0, length);

    /// <summary>
    /// The type byte itself holds the value, so no payload follows the key.
    /// </summary>
    public void addBoolean(int key, bool value) => Begin(value ? FBType.FBTYPE_BOOLEAN_TRUE : FBType.FBTYPE_BOOLEAN_FALSE, key);

    public void addInt(int key, int value)
    {
        // The sign picks the type, and the type tells the reader how to decode. 300 goes out
        // plainly as AC 02; -3 is zigzagged to 5 and takes one byte, where its plain bits would
        // take five.
        Begin(value >= 0 ? FBType.FBTYPE_UINT32 : FBType.FBTYPE_SINT32, key);
        writeVarInt(value >= 0 ? (uint)value : encodeZigZag32(value));
    }

    public void addLong(int key, long value)
    {
        Begin(value >= 0 ? FBType.FBTYPE_UINT64 : FBType.FBTYPE_SINT64, key);
        writeVarLong(value >= 0 ? (ulong)value : encodeZigZag64(value));
    }

    /// <summary>
    /// Zero stands for no time and is written unshifted, since getUnixTime gives 0 back without
    /// adding the shift.
    /// </summary>
    public void addUnixTime(int key, long value) => addLong(key, value > 0 ? value - FBType.FBTYPE_SHIFT_TIME : 0);

    public void addFloat(int key, float value)
    {
        Begin(FBType.FBTYPE_FLOAT, key);
        BinaryPrimitives.WriteSingleLittleEndian(Take(4), value);
    }

    public void addDouble(int key, double value)
    {
        Begin(FBType.FBTYPE_DOUBLE, key);
        BinaryPrimitives.WriteDoubleLittleEndian(Take(8), value);
    }

    public void addString(int key, string? value)
    {
        Begin(FBType.FBTYPE_STRING_UTF8, key);
        WriteString(value);
    }

    public void addBinary(int key, IReadOnlyList<byte>? value)
    {
        Begin(FBType.FBTYPE_BINARY, key);
        WriteBytes(Elements(value));
    }

    /// <summary>A record of its own inside a byte block, copied from its writer only once.</summary>
    public void addBinary(int key, FBEncode value)
    {
        Begin(FBType.FBTYPE_BINARY, key);
        WriteBytes(value.stream.AsSpan(0, value.length));
    }

    public void addArrayShort(int key, IReadOnlyList<short>? value)
    {
        foreach (var n in BeginArray(FBType.FBTYPE_ARRAY_SHORT, key, value))
            writeVarInt(encodeZigZag32(n));
    }

    public void addArrayInt(int key, IReadOnlyList<int>? value)
    {
        foreach (var n in BeginArray(FBType.FBTYPE_ARRAY_INT, key, value))
            writeVarInt(encodeZigZag32(n));
    }

    public void addArrayLong(int key, IReadOnlyList<long>? value)
    {
        foreach (var n in BeginArray(FBType.FBTYPE_ARRAY_LONG, key, value))
            writeVarLong(encodeZigZag64(n));
    }

    public void addArrayFloat(int key, IReadOnlyList<float>? value)
    {
        foreach (var n in BeginArray(FBType.FBTYPE_ARRAY_FLOAT, key, value))
            BinaryPrimitives.WriteSingleLittleEndian(Take(4), n);
    }

    public void addArrayDouble(int key, IReadOnlyList<double>? value)
    {
        foreach (var n in BeginArray(FBType.FBTYPE_ARRAY_DOUBLE, key, value))
            BinaryPrimitives.WriteDoubleLittleEndian(Take(8), n);
    }

    public void addArrayString(int key, IReadOnlyList<string>? value)
    {
        foreach (var text in BeginArray(FBType.FBTYPE_ARRAY_STRING_UTF8, key, value))
            WriteString(text);
    }

    public void addArrayBinary(int key, IReadOnlyList<byte[]?>? value)
    {
        foreach (var bytes in BeginArray(FBType.FBTYPE_ARRAY_BINARY, key, value))
            WriteBytes(bytes);
    }

    public void addFBEncodeable(int key, FBEncodeable value)
    {
        Begin(FBType.FBTYPE_OBJECT_START, key);
        // The value writes its entries straight into this writer, so its size is not known
        // beforehand and the end byte has to mark where it stops.
        value.encodeTo(this);
        EndObject();
    }

    public void addFBEncode(int key, FBEncode value)
    {
        Begin(FBType.FBTYPE_OBJECT_START, key);
        Append(value.stream.AsSpan(0, value.length));
        EndObject();
    }

    public void addArrayFBEncodeable(int key, IReadOnlyList<FBEncodeable>? value)
    {
        // Elements have no start byte of their own: the count says how many follow, and each is
        // closed by an end byte.
        foreach (var item in BeginArray(FBType.FBTYPE_ARRAY_OBJECT, key, value))
        {
            item.encodeTo(this);
            EndObject();
        }
    }

    public void addArrayFBEncode(int key, IReadOnlyList<FBEncode>? value)
    {
        foreach (var item in BeginArray(FBType.FBTYPE_ARRAY_OBJECT, key, value))
        {
            Append(item.stream.AsSpan(0, item.length));
            EndObject();
        }
    }

    /// <summary>
    /// Moves the sign into the lowest bit so that small negatives stay short: for -3, -6 ^ -1 gives
    /// 5, and 2 gives 4.
    /// </summary>
    public static uint encodeZigZag32(int n) => (uint)((n << 1) ^ (n >> 31));

    public static ulong encodeZigZag64(long n) => (ulong)((n << 1) ^ (n >> 63));

    public void writeVarInt(uint value)
    {
        // Seven bits go out at a time, lowest first; the high bit says that more follow.
        for (; value > 127; value >>= 7)
            WriteByte((byte)(value | 0x80));
        WriteByte((byte)value);
    }

    public void writeVarLong(ulong value)
    {
        for (; value > 127; value >>= 7)
            WriteByte((byte)(value | 0x80));
        WriteByte((byte)value);
    }

    private void Begin(int type, int key)
    {
        WriteByte((byte)type);
        // A negative key is kept through the cast, but takes five bytes.
        writeVarInt((uint)key);
    }

    private ReadOnlySpan<T> BeginArray<T>(int type, int key, IReadOnlyList<T>? value)
    {
        Begin(type, key);
        // A null array becomes an empty span, and is written like an empty one with count zero.
        var elements = Elements(value);
        writeVarInt((uint)elements.Length);
        return elements;
    }

    private void EndObject() => WriteByte(FBType.FBTYPE_OBJECT_END);

    /// <summary>
    /// Arrays and lists are viewed in place, without a copy, so the collection must not change
    /// while it is being written.
    /// </summary>
    private static ReadOnlySpan<T> Elements<T>(IReadOnlyList<T>? value) =>
        value switch
        {
            null => default,
            T[] array => array,
            List<T> list => CollectionsMarshal.AsSpan(list),
            _ => value.ToArray(),
        };

    private void WriteString(string? text)
    {
        text ??= "";
        // The size in bytes goes before the text, so it is counted first; it exceeds the number of
        // characters once the text leaves ASCII.
        var size = Encoding.UTF8.GetByteCount(text);
        writeVarInt((uint)size);
        Encoding.UTF8.GetBytes(text, Take(size));
    }

    private void WriteBytes(ReadOnlySpan<byte> bytes)
    {
        writeVarInt((uint)bytes.Length);
        Append(bytes);
    }

    private void Append(ReadOnlySpan<byte> bytes) => bytes.CopyTo(Take(bytes.Length));

    private void WriteByte(byte value)
    {
        if (length == stream.Length)
            Grow(1);
        stream[length++] = value;
    }

    /// <summary>
    /// Reserves the next bytes and counts them as written, so the caller must fill them all. The
    /// span points into the present array: fill it before anything else is added, as growing swaps
    /// the array.
    /// </summary>
    private Span<byte> Take(int count)
    {
        if (stream.Length - length < count)
            Grow(count);
        length += count;
        return stream.AsSpan(length - count, count);
    }

    /// <summary>
    /// Doubling keeps repeated small writes cheap; the other bound serves large ones. With 1000 of
    /// 1024 bytes used, a block of 3000 grows the array to 4000, not 2048. A sum beyond int throws
    /// OverflowException instead of wrapping.
    /// </summary>
    private void Grow(int count) => Array.Resize(ref stream, Math.Max(stream.Length * 2, checked(length + count)));
}
