/*
 * Holds the start-up settings and writes them into a reply. Write sends the plain values through
 * the two Add helpers, which skip what is unset, and then lets each event, offer, popup and
 * promotion write itself. The dated ones compare their times with the moment passed in, so that
 * must be the server's wall clock.
 */
using SableFen.Protocol;

namespace SableFen.Server.Content;

/// <summary>The file Server/startup.json: what every game is told at its start. What is left out is not sent.</summary>
internal sealed record StartUpConfig
{
    private const int AllowRatingKey = 214;

    public int? NewestBuild { get; init; }
    /// <summary>
    /// Counts only together with NewestBuild.
    /// </summary>
    public bool ForceUpdate { get; init; }
    public int? DivCash { get; init; }
    public int? DivGold { get; init; }

    /// <summary>Such as "60,120;3".</summary>
    public string? AdsRule1 { get; init; }

    public string? AdsRule2 { get; init; }
    public bool AllowRating { get; init; }
    public IReadOnlyList<string> TestAccounts { get; init; } = [];
    public EventWindow? LiveEvent { get; init; }
    public EventWindow? BattlePass { get; init; }
    public SpecialOffer? SpecialOffer { get; init; }
    public SpecialOffer? SecondSpecialOffer { get; init; }
    public Popup? SpecialPopup { get; init; }
    public Popup? EventBanner1 { get; init; }
    public Popup? EventBanner2 { get; init; }
    public Popup? OtherBanner { get; init; }
    public CrossPromotion? CrossPromotion { get; init; }

    public void Write(FBEncode reply, DateTime now)
    {
        Add(reply, VKKeys.VK_RESP_KEY_ANDROID_CLIENTVERSION_CODE, NewestBuild);
        // Null keeps the action out when no build is named. Build 120 without force sends 120 and
        // 0, with force 120 and 1.
        Add(
            reply,
            VKKeys.VK_RESP_KEY_ANDROID_CLIENTVERSION_ACTION,
            NewestBuild == null ? null
                : ForceUpdate ? 1
                : 0
        );
        Add(reply, VKKeys.SF_DIV_CASH, DivCash);
        Add(reply, VKKeys.SF_DIV_GOLD, DivGold);
        Add(reply, VKKeys.VK_RESP_KEY_ADS_REWARDS_RULE_01, AdsRule1);
        Add(reply, VKKeys.VK_RESP_KEY_ADS_REWARDS_RULE_02, AdsRule2);
        // This is never null, so a rating that is not allowed is sent as 0 and not left out.
        Add(reply, AllowRatingKey, AllowRating ? 1 : 0);
        // Two accounts "a" and "b" go out as "a;b". An empty list joins to an empty text, which
        // Add drops.
        Add(reply, VKKeys.VK_RESP_KEY_IOS_ACCOUNT_ALLOW_CHEAT_SHOWALL_IAP, string.Join(';', TestAccounts));
        // A configured entry may still send nothing: events and offers write only from their start
        // until just before their end, popups until their end.
        LiveEvent?.Write(reply, VKKeys.VK_RESP_KEY_SPEC_EVENT_ID_ROOT, now);
        BattlePass?.Write(reply, VKKeys.VK_RESP_KEY_SPEC_EVENT_BATTLEPASS_AUTO_ROOT_ID, now);
        SpecialOffer?.Write(reply, VKKeys.VK_RESP_KEY_SPECIAL_OFFER, now);
        SecondSpecialOffer?.Write(reply, VKKeys.VK_RESP_KEY_SPECIAL_OFFER2, now);
        SpecialPopup?.Write(reply, VKKeys.VK_RESP_KEY_SPECIAL_POPUP, now);
        EventBanner1?.Write(reply, VKKeys.VK_RESP_KEY_SPECIAL_POPUP1, now);
        EventBanner2?.Write(reply, VKKeys.VK_RESP_KEY_SPECIAL_POPUP2, now);
        OtherBanner?.Write(reply, VKKeys.VK_RESP_KEY_SPECIAL_POPUP3_V2, now);
        CrossPromotion?.Write(reply);
    }

    /// <summary>
    /// Null is skipped but 0 is sent, so a zero in the file reaches the game.
    /// </summary>
    private static void Add(FBEncode reply, int key, int? value)
    {
        if (value is { } number)
        {
            reply.addInt(key, number);
        }
    }

    /// <summary>
    /// Unlike a number's zero, an empty text counts as unset.
    /// </summary>
    private static void Add(FBEncode reply, int key, string? value)
    {
        if (!string.IsNullOrEmpty(value))
        {
            reply.addString(key, value);
        }
    }
}
