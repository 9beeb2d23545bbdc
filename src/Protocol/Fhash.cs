using System.Buffers.Binary;
using System.Text;

namespace SableFen.Protocol;

/// <summary>
/// The hash of a command's body: SuperFastHash with a keyed start value, arithmetic right shifts and unsigned tail bytes.
/// It catches damage and a peer of another build; it is no signature.
/// </summary>
public static class Fhash
{
    /// <summary>The key that both sides use unless <see cref="NetworkSettings.HashKey"/> names another.</summary>
    public const int HASH_KEY_COMMAND = 0;

    public static int hash(ReadOnlySpan<byte> bytes, int key = HASH_KEY_COMMAND)
    {
        int h = bytes.Length + key;
        for (; bytes.Length >= 4; bytes = bytes[4..])
        {
            h += Word(bytes);
            h ^= (h << 16) ^ (Word(bytes[2..]) << 11);
            h += h >> 11;
        }

        switch (bytes.Length)
        {
            case 3:
                h += Word(bytes);
                h ^= h << 16;
                h ^= bytes[2] << 18;
                h += h >> 11;
                break;
            case 2:
                h += Word(bytes);
                h ^= h << 11;
                h += h >> 17;
                break;
            case 1:
                h += bytes[0];
                h ^= h << 10;
                h += h >> 1;
                break;
        }

        h ^= h << 3;
        h += h >> 5;
        h ^= h << 4;
        h += h >> 17;
        h ^= h << 25;
        return h + (h >> 6);
    }

    public static int hashString(string s, int key = HASH_KEY_COMMAND) => hash(Encoding.ASCII.GetBytes(s), key);

    private static int Word(ReadOnlySpan<byte> bytes) => BinaryPrimitives.ReadUInt16LittleEndian(bytes);
}
