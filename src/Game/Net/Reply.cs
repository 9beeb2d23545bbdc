using SableFen.Engine;
using SableFen.Protocol;

namespace SableFen.Game.Net;

/// <summary>Reading what a server answered: the whole record, or nothing.</summary>
public static class Reply
{
    public static FBDecode? Decode(byte[]? data)
    {
        if (data == null)
        {
            return null;
        }

        var record = new FBDecode();
        if (record.TryRead(data))
        {
            return record;
        }

        Log.Warning($"A record from the server is damaged and is not used: {record.Error}");
        return null;
    }

    /// <summary>The record of a command that arrived and succeeded.</summary>
    public static FBDecode? OfSuccess(int code, byte[]? data) =>
        code == HttpClient.Ok && Decode(data) is { } record && IsSuccess(record) ? record : null;

    /// <summary>The answer to whether there is a cloud copy, when it says plainly yes or no.</summary>
    public static FBDecode? OfSummary(int code, byte[]? data) =>
        code == HttpClient.Ok && Decode(data) is { } record && record.getInt(VKKeys.VK_RESP_KEY_SUCCESS, -1) is 0 or 1
            ? record
            : null;

    public static bool IsSuccess(FBDecode? record) => record?.getInt(VKKeys.VK_RESP_KEY_SUCCESS, -1) == 1;
}
