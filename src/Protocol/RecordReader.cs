using System.Buffers.Binary;
using System.Text;

namespace SableFen.Protocol;

sealed class MalformedRecordException(string message) : Exception(message);

/// <summary>Walks over the bytes of a record. Every length is held against the bytes left before anything is made of it.</summary>
ref struct RecordReader(ReadOnlySpan<byte> data)
{
    private const int MaxDepth = 32;

    private readonly ReadOnlySpan<byte> data = data;
    private int position,
        depth;

    /// <summary>Reads entries up to the end of the record: the end of the data, or the closing byte that a nested one must have.</summary>
    public void Read(Dictionary<int, FBDecode.Entry> map, bool nested)
    {
        while (true)
        {
            if (position == data.Length)
            {
                if (nested)
                    throw CutOff();
                return;
            }

            int type = data[position++];
            if (type == FBType.FBTYPE_OBJECT_END)
                return;
            var key = (int)ReadVarInt();
            var entry = ReadEntry(type);
            if (type is FBType.FBTYPE_UINT32 or FBType.FBTYPE_BINARY)
                map[key] = entry;
            else if (!map.TryAdd(key, entry))
                throw new MalformedRecordException($"Key {key} stands twice in the record");
        }
    }

    private FBDecode.Entry ReadEntry(int type) =>
        type switch
        {
            FBType.FBTYPE_BOOLEAN_TRUE or FBType.FBTYPE_BOOLEAN_FALSE => new(type, 0, null),
            FBType.FBTYPE_UINT32 => new(type, (int)ReadVarInt(), null),
            FBType.FBTYPE_SINT32 => new(type, FBDecode.decodeZigZag32(ReadVarInt()), null),
            FBType.FBTYPE_UINT64 => new(type, (long)ReadVarLong(), null),
            FBType.FBTYPE_SINT64 => new(type, FBDecode.decodeZigZag64(ReadVarLong()), null),
            FBType.FBTYPE_FLOAT => new(type, BitConverter.DoubleToInt64Bits(ReadFloat(ref this)), null),
            FBType.FBTYPE_DOUBLE => new(type, BitConverter.DoubleToInt64Bits(ReadDouble(ref this)), null),
            FBType.FBTYPE_STRING_UTF8 => new(type, 0, ReadString(ref this)),
            FBType.FBTYPE_BINARY => new(type, 0, ReadBinary(ref this)),
            FBType.FBTYPE_ARRAY_SHORT => new(
                type,
                0,
                ReadArray(1, static (ref RecordReader r) => (short)FBDecode.decodeZigZag32(r.ReadVarInt()))
            ),
            FBType.FBTYPE_ARRAY_INT => new(
                type,
                0,
                ReadArray(1, static (ref RecordReader r) => FBDecode.decodeZigZag32(r.ReadVarInt()))
            ),
            FBType.FBTYPE_ARRAY_LONG => new(
                type,
                0,
                ReadArray(1, static (ref RecordReader r) => FBDecode.decodeZigZag64(r.ReadVarLong()))
            ),
            FBType.FBTYPE_ARRAY_FLOAT => new(type, 0, ReadArray(4, ReadFloat)),
            FBType.FBTYPE_ARRAY_DOUBLE => new(type, 0, ReadArray(8, ReadDouble)),
            FBType.FBTYPE_ARRAY_STRING_UTF8 => new(type, 0, ReadArray(1, ReadString)),
            FBType.FBTYPE_ARRAY_BINARY => new(type, 0, ReadArray(1, ReadBinary)),
            FBType.FBTYPE_OBJECT_START => new(type, 0, ReadObject(ref this)),
            FBType.FBTYPE_ARRAY_OBJECT => new(type, 0, ReadArray(1, ReadObject)),
            _ => throw new MalformedRecordException($"Type code {type} is unknown"),
        };

    private delegate T ElementReader<T>(ref RecordReader reader);

    /// <summary>None for an empty array, as for one that is absent.</summary>
    private T[]? ReadArray<T>(int smallestElement, ElementReader<T> readElement)
    {
        var count = (int)ReadVarInt();
        if (count < 1)
            return null;
        if (count > (data.Length - position) / smallestElement)
            throw CutOff();
        var array = new T[count];
        for (var i = 0; i < count; i++)
            array[i] = readElement(ref this);
        return array;
    }

    private static FBDecode ReadObject(ref RecordReader r)
    {
        if (++r.depth > MaxDepth)
            throw new MalformedRecordException("Records are nested too deeply");
        var nested = FBDecode.Nested(ref r);
        r.depth--;
        return nested;
    }

    private static float ReadFloat(ref RecordReader r) => BinaryPrimitives.ReadSingleLittleEndian(r.Take(4));

    private static double ReadDouble(ref RecordReader r) => BinaryPrimitives.ReadDoubleLittleEndian(r.Take(8));

    private static string ReadString(ref RecordReader r) => Encoding.UTF8.GetString(r.Take((int)r.ReadVarInt()));

    private static byte[]? ReadBinary(ref RecordReader r)
    {
        var size = (int)r.ReadVarInt();
        return size < 1 ? null : r.Take(size).ToArray();
    }

    private uint ReadVarInt()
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
        if (count < 0 || count > data.Length - position)
            throw CutOff();
        position += count;
        return data.Slice(position - count, count);
    }

    private static MalformedRecordException CutOff() => new("The record is cut off inside an entry");
}
