/*
 * Puts the promotion into the start-up reply as plain keys, the enabling flag first. StartUpConfig
 * calls Write only when a promotion is configured, so without one the flag is not sent at all.
 */
using SableFen.Protocol;

namespace SableFen.Server.Content;

/// <summary>The partner game that is advertised, and to whom.</summary>
internal sealed record CrossPromotion(
    string Link,
    string Game,
    string Icon,
    string Countries = "ALL",
    string Segment = "ALL",
    string Platform = "ALL"
)
{
    /// <summary>
    /// No clock is asked, and the three filters are sent on without being applied here.
    /// </summary>
    public void Write(FBEncode reply)
    {
        reply.addInt(VKKeys.VK_RESP_KEY_IS_ENABLE_CROSSPROMOTION, 1);
        reply.addString(VKKeys.VK_RESP_KEY_CROSSPROMOTION_LINK, Link);
        reply.addString(VKKeys.VK_RESP_KEY_CROSSPROMOTION_TO_GAMECODENAME, Game);
        reply.addString(VKKeys.VK_RESP_KEY_CROSSPROMOTION_TO_GAMEICON, Icon);
        reply.addString(VKKeys.VK_RESP_KEY_CROSSPROMOTION_FILTER_COUNTRIES, Countries);
        reply.addString(VKKeys.VK_RESP_KEY_CROSSPROMOTION_FILTER_PAYMENT_SEGMENT, Segment);
        reply.addString(VKKeys.VK_RESP_KEY_CROSSPROMOTION_FILTER_PLATFORM, Platform);
    }
}
