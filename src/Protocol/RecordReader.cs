/*
 * Decodes the tagged record format in one forward pass. An entry is a type byte, a VarInt key and
 * a payload whose layout follows from the type. Read loops over entries and puts them in an
 * EntryTable, while Select uses the same ReadEntry only to find where entries end and copies their
 * raw bytes. Nested records go through FBDecode.Nested with this same reader by reference, so
 * position, depth and the record count carry on across levels. Structural damage ends the walk
 * with a MalformedRecordException.
 */
using System.Buffers.Binary;
using System.Runtime.CompilerServices;
using System.Text;

namespace SableFen.Protocol;

sealed class MalformedRecordException(string message) : Exception(message);

/// <summary>Walks over the bytes of a record. Every length is held against the bytes left before anything is made of it.</summary>
ref struct RecordReader(ReadOnlySpan<byte> data)
{
    /// <summary>
    /// Nesting recurses on the call stack, so it is capped: 32 open levels below the outermost
    /// record pass, the 33rd throws.
    /// </summary>
    private const int MaxDepth = 32;
    private const int MaxNestedRecords = 1 << 14;

    private readonly ReadOnlySpan<byte> data = data;
    /// <summary>
    /// Index of the next unread byte. Helpers take the reader by ref because a copy would advance
    /// its own position and leave this one behind.
    /// </summary>
    private int position;
    private int depth;
    private int nestedRecords;

    /// <summary>Reads entries up to the end of the record: the end of the data, or the closing byte that a nested one must have.</summary>
    public void Read(ref EntryTable map, bool nested)
    {
        while (position < data.Length)
        {
            int type = data[position++];
            if (type == FBType.FBTYPE_OBJECT_END)
            {
                return;
            }

            Entry entry = ReadEntry(type, ref map);
            // A repeated key is refused unless the later entry is a UINT32 or BINARY, which asks
            // the table to replace.
            if (!map.Put(entry, replace: type is FBType.FBTYPE_UINT32 or FBType.FBTYPE_BINARY))
            {
                throw Twice(entry.Key);
            }
        }

        if (nested)
        {
            throw CutOff();
        }
    }

    /// <summary>The bytes of the entries whose keys are wanted.</summary>
    public byte[] Select(Predicate<int> isWanted)
    {
        using var wanted = new MemoryStream();
        // A payload's length is known only by parsing it, so values are decoded into this
        // throwaway table.
        var passed = new EntryTable();
        while (position < data.Length && data[position] != FBType.FBTYPE_OBJECT_END)
        {
            int start = position++;
            if (isWanted(ReadEntry(data[start], ref passed).Key))
            {
                // The slice runs from the type byte to the end of the payload, so the copied
                // entries form readable record bytes again.
                wanted.Write(data[start..position]);
            }
        }

        return wanted.ToArray();
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private Entry ReadEntry(int type, ref EntryTable map)
    {
        var key = (int)ReadVarInt();
        // UINT32 must be tested first: ReadNumber has no case for it and would return 0 with the
        // payload unread. Bytes 02 05 07 give type 2, key 5, number 7. For reference types the
        // number is what Keep returns for the stored object.
        long number =
            type == FBType.FBTYPE_UINT32 ? (int)ReadVarInt()
            : type < FBType.FBTYPE_STRING_UTF8 ? ReadNumber(type)
            : map.Keep(ReadReference(type));
        return new Entry(key, type, number);
    }

    /// <summary>
    /// Floating values travel as the bits of a double, floats being widened first. Booleans fall to
    /// the default and consume nothing, since the type byte alone tells true from false.
    /// </summary>
    private long ReadNumber(int type) =>
        type switch
        {
            FBType.FBTYPE_SINT32 => FBDecode.decodeZigZag32(ReadVarInt()),
            FBType.FBTYPE_UINT64 => (long)ReadVarLong(),
            FBType.FBTYPE_SINT64 => FBDecode.decodeZigZag64(ReadVarLong()),
            FBType.FBTYPE_FLOAT => BitConverter.DoubleToInt64Bits(ReadFloat(ref this)),
            FBType.FBTYPE_DOUBLE => BitConverter.DoubleToInt64Bits(ReadDouble(ref this)),
            _ => 0,
        };

    /// <summary>
    /// A single object is read as an array of one, so it passes the same depth and count limits; a
    /// count of 1 never yields null.
    /// </summary>
    private object? ReadReference(int type) =>
        type switch
        {
            FBType.FBTYPE_STRING_UTF8 => ReadString(ref this),
            FBType.FBTYPE_BINARY => ReadBinary(ref this),
            FBType.FBTYPE_ARRAY_SHORT => ReadArray(1, static (ref RecordReader r) =>
                (short)FBDecode.decodeZigZag32(r.ReadVarInt())
            ),
            FBType.FBTYPE_ARRAY_INT => ReadArray(1, static (ref RecordReader r) => FBDecode.decodeZigZag32(r.ReadVarInt())),
            FBType.FBTYPE_ARRAY_LONG => ReadArray(1, static (ref RecordReader r) => FBDecode.decodeZigZag64(r.ReadVarLong())),
            FBType.FBTYPE_ARRAY_FLOAT => ReadArray(4, ReadFloat),
            FBType.FBTYPE_ARRAY_DOUBLE => ReadArray(8, ReadDouble),
            FBType.FBTYPE_ARRAY_STRING_UTF8 => ReadArray(1, ReadString),
            FBType.FBTYPE_ARRAY_BINARY => ReadArray(1, ReadBinary),
            FBType.FBTYPE_OBJECT_START => ReadObjects(1)![0],
            FBType.FBTYPE_ARRAY_OBJECT => ReadObjects((int)ReadVarInt()),
            _ => throw new MalformedRecordException($"Type code {type} is unknown"),
        };

    private delegate T ElementReader<T>(ref RecordReader reader);

    /// <summary>None for an empty array, as for one that is absent.</summary>
    private T[]? ReadArray<T>(int smallestElement, ElementReader<T> readElement)
    {
        var count = (int)ReadVarInt();
        if (count < 1)
            return null;
        // Checked before allocating, so a short record cannot demand a huge array. With 10 bytes
        // left and 4-byte floats, a count of 2 passes and 3 throws.
        if (count > (data.Length - position) / smallestElement)
            throw CutOff();
        var array = new T[count];
        for (var i = 0; i < count; i++)
            array[i] = readElement(ref this);
        return array;
    }

    /// <summary>Each level of nesting can claim the same remaining bytes anew, so the counts are held against one allowance.</summary>
    private FBDecode[]? ReadObjects(int count)
    {
        if (count < 1)
        {
            return null;
        }

        // Each nested record needs at least its closing byte, so there can't be more records than
        // bytes left.
        if (count > data.Length - position)
        {
            throw CutOff();
        }

        if (count > MaxNestedRecords - nestedRecords)
        {
            throw new MalformedRecordException($"The record holds more than {MaxNestedRecords} others");
        }

        if (++depth > MaxDepth)
        {
            throw new MalformedRecordException("Records are nested too deeply");
        }

        // Charged before the children are read, so they see the reduced allowance. Unlike depth,
        // it is never given back: 16000 records leave 384 for the rest of the walk.
        nestedRecords += count;
        var records = new FBDecode[count];
        for (var i = 0; i < count; i++)
        {
            records[i] = FBDecode.Nested(ref this);
        }

        depth--;
        return records;
    }

    private static float ReadFloat(ref RecordReader r) => BinaryPrimitives.ReadSingleLittleEndian(r.Take(4));

    private static double ReadDouble(ref RecordReader r) => BinaryPrimitives.ReadDoubleLittleEndian(r.Take(8));

    private static string ReadString(ref RecordReader r) => Encoding.UTF8.GetString(r.Take((int)r.ReadVarInt()));

    /// <summary>
    /// Size zero gives null here, whereas ReadString gives an empty string.
    /// </summary>
    private static byte[]? ReadBinary(ref RecordReader r)
    {
        var size = (int)r.ReadVarInt();
        return size < 1 ? null : r.Take(size).ToArray();
    }

    /// <summary>
    /// A byte below 0x80 is a whole value. Anything else, the end of the data included, goes to the
    /// slower loop, where ReadByte throws if nothing is left.
    /// </summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private uint ReadVarInt() =>
        (uint)position < (uint)data.Length && data[position] < 0x80 ? data[position++] : ReadLongerVarInt();

    /// <summary>
    /// Seven bits per byte, lowest group first, with the high bit meaning more follows: AC 02 is 44
    /// + (2 &lt;&lt; 7) = 300. A fifth byte that still has the high bit set throws.
    /// </summary>
    private uint ReadLongerVarInt()
    {
        var value = 0u;
        for (var shift = 0; shift < 35; shift += 7)
        {
            var b = ReadByte();
            value |= (uint)(b & 0x7F) << shift;
            if (b < 0x80)
                return value;
        }

        throw new MalformedRecordException("Malformed VarInt");
    }

    private ulong ReadVarLong()
    {
        var value = 0ul;
        for (var shift = 0; shift < 70; shift += 7)
        {
            var b = ReadByte();
            value |= (ulong)(b & 0x7F) << shift;
            if (b < 0x80)
                return value;
        }

        throw new MalformedRecordException("Malformed VarLong");
    }

    private byte ReadByte() => position < data.Length ? data[position++] : throw CutOff();

    private ReadOnlySpan<byte> Take(int count)
    {
        // Lengths cast from unsigned VarInts can be negative, hence the first test. Subtracting
        // instead of adding to position keeps the second from overflowing.
        if (count < 0 || count > data.Length - position)
            throw CutOff();
        position += count;
        return data.Slice(position - count, count);
    }

    private static MalformedRecordException Twice(int key) => new($"Key {key} stands twice in the record");

    private static MalformedRecordException CutOff() => new("The record is cut off inside an entry");
}
