namespace SableFen.Game.PlayerData;

public sealed partial class UserData
{
    /// <summary>State text of the older map event.</summary>
    public string dataEvent = "";

    /// <summary>Items of the older map event.</summary>
    public Dictionary<string, int> eventItems = [];

    /// <summary>Tokens of the current live event.</summary>
    public int lazyEventTokens;

    /// <summary>Silver boxes opened in a crate event.</summary>
    public int SilverBoxOpened;

    /// <summary>Golden boxes opened in a crate event.</summary>
    public int GoldenBoxOpened;

    /// <summary>The event's paid pass is bought.</summary>
    public bool isLazyEventPaidUser;

    /// <summary>Double tokens are bought.</summary>
    public bool havex2Token;

    /// <summary>Ranks whose rewards were claimed (rank events).</summary>
    public List<int> claimRankRewardEvent2 = [];

    /// <summary>Code number of the battle-pass event whose quests are stored.</summary>
    public int battlePassEventCodeNumberV2 = -1;

    /// <summary>Battle-pass tier reached.</summary>
    public int battlePassTier;

    /// <summary>Uses of claim-all.</summary>
    public int claimAllRewardsCounter;

    /// <summary>Tiers claimed on the free track.</summary>
    public List<int> claimFreePass = [];

    /// <summary>Tiers claimed on the paid track.</summary>
    public List<int> claimBattlePass = [];

    /// <summary>Golden skins claimed.</summary>
    public List<int> goldenSkinClaimInEvent = [];

    /// <summary>Weeks whose battle-pass quest reward was claimed.</summary>
    public List<int> battlePassQuestClaimWeeklyReward = [];

    /// <summary>Battle-pass quest states in save form.</summary>
    public List<int> battlePassQuestStatus = [];

    /// <summary>Quest cards.</summary>
    public int questCard;

    /// <summary>The event whose quests have been explained to the player.</summary>
    public int showBPQuestInEvent;

    /// <summary>Redeem counters of the event.</summary>
    public List<int> redeemStatus = [];

    /// <summary>Headquarters boxes of the event.</summary>
    public int HQBox;

    /// <summary>Boxes of the event.</summary>
    public List<int> eventBoxes = [];

    /// <summary>Token multiplier in battle (raised by buying the battle pass).</summary>
    public int multiTokenInBattle = 1;

    /// <summary>The event uses the second board layout.</summary>
    public bool useBoardV2;

    /// <summary>Event codes whose battle pass was bought.</summary>
    public List<int> listBPBoughtEventCode = [];

    /// <summary>Developer override of the battle-pass event.</summary>
    public int forceBattlePassEventCode;

    /// <summary>Boss-challenge score.</summary>
    public int lazyEventFrankensteinScore;

    /// <summary>Boss-challenge ranks claimed.</summary>
    public List<int> claimRewardFrankensteinEvent = [];

    /// <summary>Boss-challenge battle chosen.</summary>
    public int frankensteinBattelId;

    /// <summary>Suffix of the event bundle's path on the content host.</summary>
    public string? lazyEventCDNSuffix;

    /// <summary>The event data was downloaded.</summary>
    public bool wasDownloadedEventData;

    /// <summary>The event popup is skipped for the day.</summary>
    public bool skipEventPopupToday;

    /// <summary>The event's login reward was taken.</summary>
    public bool hadGetLoginReward;

    /// <summary>Skin packs bought in the event.</summary>
    public List<int> skinPackListPurchased = [];

    /// <summary>State of each crossbow mini event, in week order.</summary>
    public List<MiniEventStoreData> crossbowminieventdata = [];

    /// <summary>Event rewards not yet claimed.</summary>
    public List<int> listEventRewardNotClaim = [];

    /// <summary>No live event opened yet.</summary>
    public bool firstTimeEvent = true;

    /// <summary>Codes of the current events.</summary>
    public List<string> listCurrentEventCode = [];

    /// <summary>-1 none yet; 0 the new-user battle pass is on; -2 it has ended.</summary>
    public int battlePassId = -1;

    /// <summary>End of the new-user battle pass, file-time ticks; 0 before it starts.</summary>
    public long battlePassNewUserEndTime;

    /// <summary>The player qualified for the new-user battle pass.</summary>
    public bool battlePassNewAvailable;
}
