using SableFen.Game.Core;

namespace SableFen.Game.PlayerData;

public sealed partial class UserData
{
    /// <summary>Device id.</summary>
    public string udid = "";

    /// <summary>Social-network account id.</summary>
    public string fbid = "";

    /// <summary>Second social account id.</summary>
    public string twid = "";

    /// <summary>Games-service player id as the service gave it; servers get <see cref="ggid"/>.</summary>
    public string _ggid = "";

    /// <summary>World Ops account id.</summary>
    public string _woid = "";

    /// <summary>Player alias shown in the season modes.</summary>
    public string aliasName = "";

    /// <summary>Code of the World Ops season the player last joined.</summary>
    public string worldOpsEventCode = "";

    /// <summary>Code of the PvP season the player last joined.</summary>
    public string pvpEventCode = "";

    /// <summary>0 free user, otherwise paying user; picks the free-user or paying-user starter tables.</summary>
    public int userType;

    /// <summary>Signed in to the games service.</summary>
    public bool isLoginGoogle;

    /// <summary>The map has asked for the social-network login.</summary>
    public bool isReqLoginFacebook;

    /// <summary>The profile is in step with its cloud copy.</summary>
    public bool isSynchonized;

    /// <summary>Stamp of the build in which the player started.</summary>
    public int newUserVersion;

    /// <summary>Local ticks of the first start (install day).</summary>
    public long firstStartTime;

    /// <summary>Count of game launches.</summary>
    public int sessionId;

    /// <summary>Detected country code.</summary>
    public string countryCode = "";

    /// <summary>Chosen language.</summary>
    public int langUse = 1;

    /// <summary>Cash. Changes go through <see cref="VSystem.AddGameMoney"/>.</summary>
    public ProtectedInt gameMoney;

    /// <summary>Gold. Changes go through <see cref="VSystem.AddPayMoney"/>.</summary>
    public ProtectedInt payMoney;

    /// <summary>PvP medals. Changes go through <see cref="VSystem.AddPvPMedal"/>.</summary>
    public ProtectedInt pvpMedal;

    /// <summary>Balance of an offer-wall currency.</summary>
    public int tapjoyMoney;

    /// <summary>Real money spent.</summary>
    public float purchasedmoney;

    /// <summary>First purchase made.</summary>
    public bool isFirstPurchase;

    /// <summary>No purchase since the game was launched.</summary>
    public bool isFirstIAPSession = true;

    /// <summary>Purchases over the player's life.</summary>
    public int lifeIAPCounter;

    /// <summary>Count of bought packs of the 100 kind.</summary>
    public int numberOf100Pack;

    /// <summary>Count of bought packs of the 50 kind.</summary>
    public int numberOf50Pack;

    /// <summary>Limit on cash rewards.</summary>
    public int moneyGameRewardLimit;

    /// <summary>Player level.</summary>
    public int level;

    /// <summary>Experience.</summary>
    public int XP;

    /// <summary>PvP level.</summary>
    public int level_pvp;

    /// <summary>PvP experience.</summary>
    public int XP_pvp;

    /// <summary>PvP difficulty measure used to pick how many stronger bots to meet.</summary>
    public int pvpPainPoint = 100;

    /// <summary>Energy counters by type.</summary>
    public List<ActionPoint> AP = [];

    /// <summary>Cheat marker carried by the cloud record; nothing else sets it.</summary>
    public bool isFckingCheatUser;

    /// <summary>Clock-cheat marker of the challenge mode; carried by the saves only.</summary>
    public bool challengeMode_isCheatTimeUser;
}
