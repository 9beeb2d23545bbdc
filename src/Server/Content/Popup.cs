using SableFen.Protocol;

namespace SableFen.Server.Content;

/// <summary>A banner, or the single special popup, shown until a moment of the server's wall clock.</summary>
internal sealed record Popup(DateTime End)
{
    public string Platform { get; init; } = "ALL";
    public string Countries { get; init; } = "ALL";
    public int? Index { get; init; }

    /// <summary>The special popup's file in Server/Pictures.</summary>
    public string Picture { get; init; } = "";

    public string Link { get; init; } = "";

    /// <summary>What a click does, such as "goto_special_link".</summary>
    public string Command { get; init; } = "";

    public int MissionsNeeded { get; init; }

    public void Write(FBEncode reply, int key, DateTime now)
    {
        if (now >= End)
        {
            return;
        }

        var popup = new FBEncode();
        popup.addString(VKKeys.VK_CHILD_RESP_PLATFORM, Platform);
        popup.addString(VKKeys.VK_CHILD_RESP_COUNTRIES, Countries);
        popup.addLong(VKKeys.VK_CHILD_RESP_REMAINTIME, (long)(End - now).TotalMilliseconds);
        popup.addInt(VKKeys.VK_CHILD_RESP_FORCEIDX, MissionsNeeded);
        if (Index is { } index)
        {
            popup.addInt(VKKeys.VK_CHILD_RESP_SPACKID, index);
        }

        popup.addString(VKKeys.VK_CHILD_RESP_IMGNAME, Picture);
        popup.addString(VKKeys.VK_CHILD_RESP_ACTIONLINK, Link);
        popup.addString(VKKeys.VK_CHILD_RESP_EVENTNAME, Command);
        reply.addBinary(key, popup);
    }
}
