namespace SableFen.Game.PlayerData;

public sealed partial class UserData
{
    /// <summary>Aim sensitivity.</summary>
    public float sensitivity = 1f;

    /// <summary>Music on.</summary>
    public bool isEnableSoundBG = true;

    /// <summary>Sound effects on.</summary>
    public bool isEnableSoundEffect = true;

    /// <summary>Buy ammunition automatically.</summary>
    public bool isAutoBuyAmmo = true;

    /// <summary>Damage numbers: 0 critical only, 1 never, 2 always.</summary>
    public int showDamageType;

    /// <summary>Notifications on.</summary>
    public bool isUseNotification = true;

    /// <summary>Notify when a gun upgrade is done.</summary>
    public bool isNotifyGunRepaired = true;

    /// <summary>Notify promotions.</summary>
    public bool isNotifyPromoPack = true;

    /// <summary>Notify daily quests.</summary>
    public bool isNotifyDailyQuest = true;

    /// <summary>Notify daily rewards.</summary>
    public bool isNotifyDaily = true;

    /// <summary>Notify events.</summary>
    public bool isNotifyEvent = true;

    /// <summary>Level of the recall reward.</summary>
    public int DailyRecallRewardLevel = -1;

    /// <summary>Recall reward after 3 days away taken.</summary>
    public bool isGet3DayOffReward;

    /// <summary>After 7 days taken.</summary>
    public bool isGet7DayOffReward;

    /// <summary>After 14 days taken.</summary>
    public bool isGet14DayOffReward;

    /// <summary>Local time last played.</summary>
    public long lastLocalTimePlaying;

    /// <summary>The first daily reward has shown.</summary>
    public bool firstTimeDailyReward;

    /// <summary>The bonus day whose gift is still to be taken; 0 for none.</summary>
    public int DayOfWaitingGift;

    /// <summary>The rank whose gold is still to be paid; 0 for none.</summary>
    public int OwedRank;

    /// <summary>Rewarded-video counters per placement.</summary>
    public VideoAdsInfo dicVideoAdsInfo = new();

    /// <summary>The map's video offer is new.</summary>
    public bool isNewAdsWordMap = true;

    /// <summary>Interstitials shown in the day.</summary>
    public int intersAmountOfDay;

    /// <summary>Time mark used by the ad-reward coefficient.</summary>
    public long TimeDetectUserViewAds;

    /// <summary>Free videos watched.</summary>
    public int watchedVideoCount;

    /// <summary>The start-of-game interstitial has been triggered.</summary>
    public bool isTriggerBannerAdsStart;

    /// <summary>Analytics skipped.</summary>
    public bool skipTracking;

    /// <summary>User id of an A/B-testing service.</summary>
    public string abTesting_ddsdk_user_id = "";

    /// <summary>Remote-config campaign to the player's group; picks table variants.</summary>
    public Dictionary<string, string> firebaseAbTestingInfo = [];

    /// <summary>Quests of the cross promotion, in the form that its service reads and writes.</summary>
    public string CrossPromotionQuests = "";

    /// <summary>Social friends and whom the player invited.</summary>
    public FacebookFriendList friendlist = new();

    /// <summary>Reward for five friends taken.</summary>
    public bool IsGetRewards5FriendsFB;

    /// <summary>Reward for ten friends taken.</summary>
    public bool IsGetRewards10FriendsFB;

    /// <summary>Friend-reward claims.</summary>
    public int[] getRewardsFriendsInfo = [0, 0, 0, 0];

    /// <summary>Friends invited by other means.</summary>
    public int numOfOtherFriend;

    /// <summary>Players who invited this one.</summary>
    public List<string> otherInviterList = [];

    /// <summary>Gold for liking the page taken.</summary>
    public bool isReceiveGoldLiked;

    /// <summary>First invitation sent.</summary>
    public bool isFirstInvited;

    /// <summary>Gold for inviting taken.</summary>
    public bool isReceiveGoldInvited;

    /// <summary>People invited.</summary>
    public int numPeopleInvited;

    /// <summary>Day of the last free social gold.</summary>
    public int dayGetFreeFB;

    /// <summary>Gift codes already used.</summary>
    public List<string> usedGiftCode = [];

    /// <summary>First day counted for the daily gift.</summary>
    public int dayFirstGetGift;

    /// <summary>Days counted since.</summary>
    public int countLastDayGift;
}
