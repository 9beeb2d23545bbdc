using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Events;
using SableFen.Game.Services;
using SableFen.Game.Ui;
using SableFen.Protocol;
using static SableFen.Protocol.VKKeys;

namespace SableFen.Game.Net;

/// <summary>Applying the start-up configuration. A part that is damaged, or meant for another platform, is skipped.</summary>
public sealed partial class ServerConfigManager
{
    private const int ForcedUpdate = 1;

    public List<AdsRule>? adsRewardRules;

    public bool IsEnableCrossPromotion;
    public string? CrossPromotionLink,
        CrossPromotionGameName,
        CrossPromotionGameIconLink;
    public string? CrossPromotionFilterCountries,
        CrossPromotionFilterUserSegment,
        CrossPromotionFilterPlatform;

    /// <summary>The start-up configuration has come and is applied.</summary>
    public bool IsHeard => HeardAt != default;

    /// <summary>Neither a day nor an event has ended since it came.</summary>
    public bool IsUpToDate =>
        IsHeard && HeardAt.Date == ServerNow.Date && !HasEndedSince(endSpecEvent) && !HasEndedSince(endBattlePassEvent);

    /// <summary>By the server's clock.</summary>
    public DateTime HeardAt { get; private set; }

    private static VSystem Game => VSystem.instance;

    /// <summary>
    /// Without a readable server time nothing is applied. Later steps rely on earlier ones. It may come again in the same run, and
    /// then takes the place of the last one.
    /// </summary>
    public void InitData(FBDecode de)
    {
        if (!GetServerTimeOnly(de.getString(VK_RESP_KEY_SERVERTIME, null), ServerTime.Format))
        {
            Log.Warning("The server's start-up configuration has no readable time and is not used.");
            return;
        }

        HeardAt = ServerNow;
        specialPopups.Clear();
        Game.InitWithServerTime(servertime.Trim('"') + "+07:00");
        ReadNewestBuild(de);
        divCash = de.containsKey(SF_DIV_CASH) ? de.getInt(SF_DIV_CASH, 1) : 10;
        divGold = de.containsKey(SF_DIV_GOLD) ? de.getInt(SF_DIV_GOLD, 1) : 10;
        ReadAdsRules(de);
        ReadEventWindows(de);
        ReadSpecialOffers(de);
        ReadSpecialPopup(de);

        // A new player's battle pass silences the first banner only.
        ReadBanner(de, VK_RESP_KEY_SPECIAL_POPUP1, POPUP_NAME.EVENTBANNER1, defaultIndex: 0);
        Game.userData.CheckBattlePassNewUser();
        BattlePassNewUserRecheck();
        ReadBanner(de, VK_RESP_KEY_SPECIAL_POPUP2, POPUP_NAME.EVENTBANNER2, defaultIndex: -1);
        ReadBanner(de, VK_RESP_KEY_SPECIAL_POPUP3_V2, POPUP_NAME.BANNEROTHER, defaultIndex: -1);

        AllowShowRating = de.getInt(VK_USERDATA_KEY_ALLOW_SHOW_RATING, -1) == 1;
        string[] testAccounts = de.getString(VK_RESP_KEY_IOS_ACCOUNT_ALLOW_CHEAT_SHOWALL_IAP, "")!
            .Split(';', StringSplitOptions.RemoveEmptyEntries);
        Game.isAccountAllowCheat |= testAccounts.Contains(Game.GetUserId());
        ReadCrossPromotion(de);

        // Nobody waits for the reply, so the player may be in the game already. Its filters hold all the same.
        if (hadFinalRound)
        {
            ValidateAllPackages();
            BeginDownloadEventBanner();
        }
    }

    private bool HasEndedSince(DateTime end) => HeardAt < end && end <= ServerNow;

    private static void ReadNewestBuild(FBDecode de)
    {
        int newest = de.getInt(VK_RESP_KEY_ANDROID_CLIENTVERSION_CODE, -1),
            action = de.getInt(VK_RESP_KEY_ANDROID_CLIENTVERSION_ACTION, -1);
        Game.SaveLocalSignalRequestUpdateGame(newest, action); // One that was taken back, too.
        if (VersionInfo.BuildNumber < newest)
        {
            Game.SetAndCheckUpdateNewVerion(action == ForcedUpdate);
        }
    }

    private void ReadAdsRules(FBDecode de)
    {
        int[] keys = [VK_RESP_KEY_ADS_REWARDS_RULE_01, VK_RESP_KEY_ADS_REWARDS_RULE_02];
        adsRewardRules = [.. keys.Where(de.containsKey).Select(key => new AdsRule(de.getString(key, null)))];
    }

    private void ReadEventWindows(FBDecode de)
    {
        if (ReadWindow(de, VK_RESP_KEY_SPEC_EVENT_ID_ROOT, ref startSpecEvent, ref endSpecEvent) is { } liveEvent)
        {
            eventLoopId = liveEvent.getInt(VK_RESP_KEY_EVENT_ID, 0);
        }

        int ownKey = VK_RESP_KEY_SPEC_EVENT_BATTLEPASS_ID_ROOT + EventStatics.instance.currentLiveEventCodeNumer_orginal;
        if (de.containsKey(ownKey))
        {
            ReadWindow(de, ownKey, ref startBattlePassEvent, ref endBattlePassEvent);
        }
        else if (
            ReadWindow(de, VK_RESP_KEY_SPEC_EVENT_BATTLEPASS_AUTO_ROOT_ID, ref startBattlePassEvent, ref endBattlePassEvent) is
            { } named
        )
        {
            EventStatics.instance.LoadConfigFromServer(named.getInt(VK_RESP_KEY_EVENT_ID, -1));
        }
    }

    /// <summary>The window's record, when it was applied.</summary>
    private FBDecode? ReadWindow(FBDecode de, int key, ref DateTime start, ref DateTime end)
    {
        if (
            Nested(de, key, VK_RESP_KEY_EVENT_PLATFORM) is not { } window
            || !ServerTime.TryParse(window.getString(VK_RESP_KEY_START_SPEC_EVENT, null), out DateTime from)
            || !ServerTime.TryParse(window.getString(VK_RESP_KEY_END_SPEC_EVENT, null), out DateTime until)
        )
        {
            return null;
        }

        start = from;
        end = until;
        isSpecEventValid = true;
        lazyEventForCountries = window.getString(VK_RESP_KEY_EVENT_COUNTRIES, "")!;
        return window;
    }

    private void ReadCrossPromotion(FBDecode de)
    {
        IsEnableCrossPromotion = de.getInt(VK_RESP_KEY_IS_ENABLE_CROSSPROMOTION, -1) == 1;
        if (IsEnableCrossPromotion)
        {
            CrossPromotionLink = de.getString(VK_RESP_KEY_CROSSPROMOTION_LINK, null);
            CrossPromotionGameName = CRConst.GetGameNameFromCode(de.getString(VK_RESP_KEY_CROSSPROMOTION_TO_GAMECODENAME, null));
            CrossPromotionGameIconLink = CRConst.GetUrlGameIcon(de.getString(VK_RESP_KEY_CROSSPROMOTION_TO_GAMEICON, null));
            CrossPromotionFilterCountries = de.getString(VK_RESP_KEY_CROSSPROMOTION_FILTER_COUNTRIES, null);
            CrossPromotionFilterUserSegment = de.getString(VK_RESP_KEY_CROSSPROMOTION_FILTER_PAYMENT_SEGMENT, null);
            CrossPromotionFilterPlatform = de.getString(VK_RESP_KEY_CROSSPROMOTION_FILTER_PLATFORM, null);
        }
    }

    /// <summary>The record in a byte block, when it is whole and meant for this platform.</summary>
    private FBDecode? Nested(FBDecode de, int key, int platformKey) =>
        Reply.Decode(de.getBinary(key)) is { } record && IsValidPlatform(record.getString(platformKey, null)) ? record : null;
}
