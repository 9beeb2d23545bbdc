using System.Security.Cryptography;

namespace SableFen.Protocol;

/// <summary>
/// Names a cloud copy by the profile that wrote it, and by its contents. So its writer knows it again though no answer to the upload
/// came, and so does whoever loaded it.
/// </summary>
public static class CopyRevision
{
    private const char Separator = ':';
    private const int Bytes = 8;

    public static string Of(byte[] record) =>
        WriterOf(record) + Separator + Convert.ToHexString(SHA256.HashData(record), 0, Bytes);

    /// <summary>Empty when the copy does not say.</summary>
    public static string WriterOf(byte[] record)
    {
        var profile = new FBDecode();
        return profile.TryRead(record) ? profile.getString(VKKeys.VK_USERDATA_KEY_COPY_WRITER, null) ?? "" : "";
    }

    /// <summary>Another profile has written it, and it is not the one that this may replace.</summary>
    public static bool IsForeign(string revision, string writer, string replaceable) =>
        revision != replaceable && revision.Split(Separator)[0] is not "" and var other && other != writer;
}
