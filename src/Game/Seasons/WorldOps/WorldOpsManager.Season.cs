using SableFen.Engine;
using SableFen.Game.Campaign.RegionScreen;
using SableFen.Game.Config;
using SableFen.Game.Core;

namespace SableFen.Game.Seasons;

/// <summary>Which season the server has named, how long it runs, and what the one before it still owes.</summary>
public sealed partial class WorldOpsManager
{
    public const string NoSeason = "na";

    /// <summary>The rank (from 1) in the season that ended, and how many were ranked; 0 when nothing is to be claimed.</summary>
    public long lastEventRank,
        lastTotalRank;

    /// <summary>That rank is being asked for.</summary>
    public bool isWatingToGetReward;

    /// <summary>The player has logged in during this season.</summary>
    public bool isLoginWorldOps;

    private SeasonStatus state = SeasonStatus.CheckingStatus;
    private string code = "";
    private int id = -1;
    private bool isValid;
    private long lRemainingTime;
    private double timeGetInfoFromServer;

    public static ref SeasonStatus status => ref Current.state;

    public static string curEventCode => Current.code;

    public static int curWorldOpsId => Current.id;

    public static bool isValidFromServer => Current.isValid;

    /// <summary>Goes below 0 when the season is over.</summary>
    public static long RemainingTimeInSeconds => Current.lRemainingTime - (long)(Clock.RealTime - Current.timeGetInfoFromServer);

    public bool IsClaimDue => isWatingToGetReward || (lastEventRank > 0 && lastTotalRank > 0);

    private static WorldOpsManager Current => Game.worldOpsManager;

    public static bool isActive() => isValidFromServer && curWorldOpsId >= 0;

    public static bool IsSeasonCode(string eventCode) => eventCode is not ("" or NoSeason);

    /// <summary>The number after the last "_", or -1.</summary>
    public static int ParseEventCodeToWorldOpsId(string eventCode) =>
        int.TryParse(eventCode.AsSpan(eventCode.LastIndexOf('_') + 1), out int parsed) ? parsed : -1;

    /// <param name="remainingTime">Milliseconds.</param>
    public void GetInfoFromServer(string eventCode, long remainingTime)
    {
        bool isNewInThisRun = eventCode != code;
        SetRemainingTime(remainingTime);
        isValid = remainingTime >= 1 && eventCode != NoSeason;
        code = eventCode;
        id = IsSeasonCode(code) ? ParseEventCodeToWorldOpsId(code) : id;
        bool isKnown = IsSeasonCode(code) && ConfigManager.instance.configWorldOps.GetConfigById(id) != null;
        state = isKnown ? SeasonStatus.Active : SeasonStatus.Comingsoon;
        Init();
        if (!IsSeasonCode(Player.worldOpsEventCode) || Player.worldOpsEventCode == code)
        {
            CloseLastSeason();
            Game.SaveGameLocal();
        }
        else if (isNewInThisRun || !IsClaimDue)
        {
            // Also when the rank's question went unanswered: tiers claimed under the old code would be reset and paid again.
            BeginNewSeason();
        }
    }

    /// <summary>Another code means that the season ended during a pause: the region screen then finds it over.</summary>
    public void UpdateWorldOpsTime(long remainingTime, string eventCode) =>
        SetRemainingTime(eventCode == NoSeason || eventCode == code ? remainingTime : 0);

    /// <summary>Nothing more is owed: the profile moves on to the running season.</summary>
    public void CloseLastSeason()
    {
        lastEventRank = lastTotalRank = 0;
        Player.worldOpsEventCode = isActive() ? code : "";
        Game.isGameResourceChanged = true;
    }

    private void SetRemainingTime(long milliseconds) =>
        (lRemainingTime, timeGetInfoFromServer) = (milliseconds / 1000, Clock.RealTime);

    /// <summary>The profile keeps the old season's code until its prize is claimed.</summary>
    private void BeginNewSeason()
    {
        Player.curTierRanking = Player.curWorldOpsDiff = curDiffIndex = curWorldOpsScore = 0;
        Player.isFinishPersonalTierRanking = isLoginWorldOps = false;
        Game.worldOpsServer.WORequest_GetCustomEventRank(Player.worldOpsEventCode);
        if (Game.subMapState == SubMapState.MAP_STATE_REGION)
        {
            RegionMap.CheckWorldOpsRewards();
        }
    }
}
