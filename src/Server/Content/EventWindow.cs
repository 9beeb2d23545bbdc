using SableFen.Protocol;

namespace SableFen.Server.Content;

/// <summary>When an event runs, in the server's wall-clock time. The id is a live event's loop or a battle pass's event code.</summary>
internal sealed record EventWindow(DateTime Start, DateTime End, int Id = 0, string Platform = "ALL", string Countries = "ALL")
{
    /// <summary>The game takes any window that it is sent as valid, so one that is not open is left out.</summary>
    public void Write(FBEncode reply, int key, DateTime now)
    {
        if (now < Start || now >= End)
        {
            return;
        }

        var window = new FBEncode();
        window.addString(VKKeys.VK_RESP_KEY_EVENT_PLATFORM, Platform);
        window.addString(VKKeys.VK_RESP_KEY_START_SPEC_EVENT, ServerTime.ToText(Start));
        window.addString(VKKeys.VK_RESP_KEY_END_SPEC_EVENT, ServerTime.ToText(End));
        window.addInt(VKKeys.VK_RESP_KEY_EVENT_ID, Id);
        window.addString(VKKeys.VK_RESP_KEY_EVENT_COUNTRIES, Countries);
        reply.addBinary(key, window);
    }
}
