using SableFen.Engine;
using SableFen.Game.Campaign.RegionScreen;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.PlayerData;

namespace SableFen.Game.Seasons;

/// <summary>
/// A season mode: the season that the server has named and how long it runs, the player's way up its ladder, and what the
/// season before it still owes.
/// </summary>
public abstract class SeasonManager
{
    public const string NoSeason = "na";

    public SeasonStatus status = SeasonStatus.CheckingStatus;

    /// <summary>The rank (from 1) in the season that ended, and how many were ranked; 0 when nothing is to be claimed.</summary>
    public long lastEventRank,
        lastTotalRank;

    /// <summary>That rank is being asked for.</summary>
    public bool isWatingToGetReward;

    /// <summary>The player has logged in during this season.</summary>
    public bool IsLogin;

    /// <summary>The next opening of the region screen leads on to the mode's screen.</summary>
    public bool NeedToOpen;

    /// <summary>Battles started in this run.</summary>
    public int missionCounter;

    private long lRemainingTime;
    private double timeGetInfoFromServer;

    public string curEventCode { get; private set; } = "";

    /// <summary>The row of the mode's season table, or -1.</summary>
    public int CurId { get; private set; } = -1;

    public bool isValidFromServer { get; private set; }

    /// <summary>Goes below 0 when the season is over.</summary>
    public long RemainingTimeInSeconds => lRemainingTime - (long)(Clock.RealTime - timeGetInfoFromServer);

    public bool IsClaimDue => isWatingToGetReward || (lastEventRank > 0 && lastTotalRank > 0);

    /// <summary>Of the season that the player is in, until all that it owes is paid.</summary>
    public PersonalTierRanking tierRanking => new(TiersOf(ParseEventCode(SavedCode))?.records ?? [], this);

    public abstract SeasonClient Server { get; }

    public abstract bool IsUnlocked { get; }

    /// <summary>Says what opens it.</summary>
    public abstract string Opening { get; }

    /// <summary>The mode's name in notices.</summary>
    public abstract string Name { get; }

    /// <summary>Stands beside the mode's points.</summary>
    public abstract string ScoreIcon { get; }

    /// <summary>The heading over the prize of a season.</summary>
    public abstract string ClaimTitle { get; }

    public abstract SeasonNotices Notices { get; }

    public bool IsIntroDue => IsSeasonCode(curEventCode) && Preferences.GetText(Notices.IntroSeenKey) != curEventCode;

    /// <summary>The season score, as the server last told it.</summary>
    public abstract ref int Score { get; }

    /// <summary>The profile's record of the season that the player is in; see <see cref="CloseLastSeason"/>.</summary>
    public abstract ref string SavedCode { get; }

    /// <summary>The profile's place on the ladder; see <see cref="PersonalTierRanking"/>.</summary>
    public abstract ref int TierPosition { get; }

    public abstract ref bool IsLadderFinished { get; }

    protected static VSystem Game => VSystem.instance;

    protected static UserData Player => Game.userData;

    public static bool IsSeasonCode(string eventCode) => eventCode is not ("" or NoSeason);

    /// <summary>The number after the last "_", or -1.</summary>
    public static int ParseEventCode(string eventCode) =>
        int.TryParse(eventCode.AsSpan(eventCode.LastIndexOf('_') + 1), out int parsed) ? parsed : -1;

    public bool isActive() => isValidFromServer && CurId >= 0;

    /// <summary>The prizes for the ranks of a season; none for an unknown one.</summary>
    public abstract ConfigGlobalRankingReward? PrizesOf(int seasonId);

    /// <param name="remainingTime">Milliseconds.</param>
    public void GetInfoFromServer(string eventCode, long remainingTime)
    {
        bool isNewInThisRun = eventCode != curEventCode;
        SetRemainingTime(remainingTime);
        isValidFromServer = remainingTime >= 1 && eventCode != NoSeason;
        curEventCode = eventCode;
        CurId = IsSeasonCode(eventCode) ? ParseEventCode(eventCode) : CurId;
        status = IsSeasonCode(eventCode) && TiersOf(CurId) != null ? SeasonStatus.Active : SeasonStatus.Comingsoon;
        Init();
        if (NumberOf(eventCode) < NumberOf(SavedCode))
        {
            return; // The clock was ahead. What is older than the latest season known is never new.
        }

        if (!IsSeasonCode(SavedCode) || SavedCode == eventCode)
        {
            CloseLastSeason();
            Game.SaveGameLocal();
        }
        else if (isNewInThisRun || !IsClaimDue)
        {
            // Also when the server has not answered yet which rank the player had.
            BeginNewSeason();
        }
    }

    /// <summary>Another code means that the season ended during a pause: the region screen then finds it over.</summary>
    public void UpdateTime(long remainingTime, string eventCode) =>
        SetRemainingTime(eventCode == NoSeason || eventCode == curEventCode ? remainingTime : 0);

    /// <summary>Nothing more is owed: the profile moves on to the running season, at the foot of its ladder.</summary>
    public void CloseLastSeason()
    {
        lastEventRank = lastTotalRank = 0;
        string running = isActive() ? curEventCode : "";
        if (SavedCode != running)
        {
            (SavedCode, Score, TierPosition, IsLadderFinished) = (running, 0, 0, false);
        }

        Game.isGameResourceChanged = true;
    }

    /// <summary>The running season is introduced once.</summary>
    public void MarkIntroduced() => Preferences.SetText(Notices.IntroSeenKey, curEventCode);

    /// <summary>Builds what the running season's tables hold.</summary>
    public virtual void Init() { }

    protected abstract ConfigTierRankingReward? TiersOf(int seasonId);

    /// <summary>The profile keeps the old season's code until its prize is claimed.</summary>
    protected virtual void BeginNewSeason()
    {
        IsLogin = false;
        Server.Request_GetCustomEventRank(SavedCode);
        if (Game.subMapState == SubMapState.MAP_STATE_REGION)
        {
            RegionMap.CheckRewards(this);
        }
    }

    /// <summary>The number of a season within its mode: the codes are mode, number and table.</summary>
    private static int? NumberOf(string eventCode) =>
        eventCode.Split('_') is [_, var number, _] && int.TryParse(number, out int parsed) ? parsed : null;

    private void SetRemainingTime(long milliseconds) =>
        (lRemainingTime, timeGetInfoFromServer) = (milliseconds / 1000, Clock.RealTime);
}
