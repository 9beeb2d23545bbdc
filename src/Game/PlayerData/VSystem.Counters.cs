namespace SableFen.Game.Core;

/// <summary>What the system object itself counts and saves with the profile.</summary>
public sealed partial class VSystem
{
    /// <summary>When the world map last showed in this run; 0 before it has.</summary>
    public long lastplayinglocaltime;

    /// <summary>A run that has not come to the map yet leaves the time of the one before, or an absence would be forgotten.</summary>
    public long LastTimeOnMap => lastplayinglocaltime != 0 ? lastplayinglocaltime : userData.lastLocalTimePlaying;

    public int playingTimeInDay;
    public long serverTimeStartPlayingGame;
    public int playingFailed;
    public int purchasedCount;
    public bool isPurchasedGold;
    public string prevPurchased = "";

    public int enterGiftCodeFailed;

    /// <summary>When wrong gift codes locked the others out, in minutes: more exactly than that, a float holds no date.</summary>
    public float realTimeLockGiftCode;

    public int playedChallengeModeCounterPerday;
    public int boughtChallengeTurnCounterPerday;

    /// <summary>The last endless battle, and how many were played on its day; -1 until one is counted.</summary>
    public DateTime battleEndlessLasttime;
    public int battleEndlessPlayedPerDay = -1;

    public bool isUsedRestoreNonConsumablePurchaseInThisDevice;
    public int popupRequestLoginFacebookTimelifeCounter;
    public long timeToPlayingGameRecordOnceAtBeginning;
    public int sessionPlayingGamePerDay;

    /// <summary>The language and country of the profile are known.</summary>
    public bool isLoadedCountry;

    /// <summary>Unique ids of friends whom the player invited.</summary>
    public List<string> listToInviteByUniqueId = [];

    public void ResetTimeChallengeForLogger() => playedChallengeModeCounterPerday = boughtChallengeTurnCounterPerday = 0;
}
