using System.Security.Cryptography;

namespace SableFen.Protocol;

/// <summary>
/// Names a cloud copy by its contents, so that whoever wrote or loaded it knows it again. Nobody has to store the name: copies from
/// before it was asked for have one too, and so has a copy whose upload was never answered.
/// </summary>
public static class CopyRevision
{
    private const int Bytes = 8;

    public static string Of(byte[] record) => Convert.ToHexString(SHA256.HashData(record), 0, Bytes);
}
