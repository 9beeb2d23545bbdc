using System.Buffers.Binary;

namespace SableFen.Protocol;

/// <summary>The body of a command's HTTP request: command id and body hash, both big-endian, then a tagged record.</summary>
public static class CommandFrame
{
    public const int HeaderSize = 8;

    /// <summary>A command without a record carries zero in place of the hash.</summary>
    public static byte[] Write(int cmdId, byte[]? record, int hashKey = Fhash.HASH_KEY_COMMAND)
    {
        var frame = new byte[HeaderSize + (record?.Length ?? 0)];
        BinaryPrimitives.WriteInt32BigEndian(frame, cmdId);
        if (record != null)
        {
            BinaryPrimitives.WriteInt32BigEndian(frame.AsSpan(4), Fhash.hash(record, hashKey));
            record.CopyTo(frame, HeaderSize);
        }

        return frame;
    }

    /// <exception cref="InvalidDataException">The frame is cut off, its hash is wrong or its record is malformed.</exception>
    public static (int CmdId, FBDecode Record) Read(ReadOnlySpan<byte> frame, int hashKey = Fhash.HASH_KEY_COMMAND)
    {
        if (frame.Length < HeaderSize)
        {
            throw new InvalidDataException($"the frame is cut off after {frame.Length} bytes");
        }

        int cmdId = BinaryPrimitives.ReadInt32BigEndian(frame);
        int hash = BinaryPrimitives.ReadInt32BigEndian(frame[4..]);
        ReadOnlySpan<byte> body = frame[HeaderSize..];
        if (!(body.IsEmpty && hash == 0) && hash != Fhash.hash(body, hashKey))
        {
            throw new InvalidDataException($"command {cmdId} has a wrong hash");
        }

        var record = new FBDecode();
        return record.TryRead(body)
            ? (cmdId, record)
            : throw new InvalidDataException($"command {cmdId} has a malformed record: {record.Error}");
    }
}
