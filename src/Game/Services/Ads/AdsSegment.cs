namespace SableFen.Game.Services;

/// <summary>One rule: when and how often a place may show ads.</summary>
public sealed class AdsSegment(
    string adSegmentType,
    string userType,
    int delayDay,
    int interval,
    int intervalMission,
    int minMission,
    int maxAds,
    int maxPerSession,
    string forceStopAt
)
{
    /// <summary>The place's name in lower case.</summary>
    public string sAdSegmentType { get; } = adSegmentType;

    public string sUserType { get; private set; } = userType;

    /// <summary>Whole days since the player's first start.</summary>
    public int iDelayDay { get; private set; } = delayDay;

    /// <summary>Since this place's last video, or since the last interstitial of any place.</summary>
    public int iIntervalBySeconds { get; private set; } = interval;

    public int iMinMission { get; private set; } = minMission;

    public int iMaxAdsPerDay { get; private set; } = maxAds;

    /// <summary>-1 for no limit.</summary>
    public int iMaxAdsPerSession { get; private set; } = maxPerSession;

    public string sForceStopShowAdsAt { get; private set; } = forceStopAt;

    /// <summary>Battles begun since this place's last ad; -1 for any number.</summary>
    public int iIntervalByMission { get; private set; } = intervalMission;

    /// <summary>Takes over another rule's limits, but for the two optional ones where it leaves them open.</summary>
    public void UpdateInfo(AdsSegment other)
    {
        iDelayDay = other.iDelayDay;
        iIntervalBySeconds = other.iIntervalBySeconds;
        iMinMission = other.iMinMission;
        iMaxAdsPerDay = other.iMaxAdsPerDay;
        sForceStopShowAdsAt = other.sForceStopShowAdsAt;
        iIntervalByMission = other.iIntervalByMission >= 0 ? other.iIntervalByMission : iIntervalByMission;
        iMaxAdsPerSession = other.iMaxAdsPerSession >= 0 ? other.iMaxAdsPerSession : iMaxAdsPerSession;
    }

    /// <summary>An empty user type matches any.</summary>
    public bool IsMatch(string adType, string userType) => sAdSegmentType == adType && (userType == "" || sUserType == userType);

    public void ChangeUserType(string newUserType) => sUserType = newUserType;

    public bool IsValidUserType(string userType) => sUserType == nameof(USER_TYPE.all) || sUserType == userType;

    public bool IsValidDelayDay(int userDelayDay) => userDelayDay >= iDelayDay;

    public bool IsValidMinMission(int userMaxMission) => userMaxMission >= iMinMission;

    public bool IsValidIntervalTime(double userIntervalSecond) => userIntervalSecond >= iIntervalBySeconds;

    public bool IsValidIntervalMission(int userIntervalMission) => userIntervalMission >= iIntervalByMission;

    public bool IsValidMaxPerDay(int userAdsShowed) => userAdsShowed < iMaxAdsPerDay;

    public bool IsValidMaxPerSession(int userAdsSessionShowed) =>
        iMaxAdsPerSession == -1 || userAdsSessionShowed < iMaxAdsPerSession;

    public bool IsForceStopAt(string placement) =>
        sForceStopShowAdsAt.Contains(placement.ToLowerInvariant(), StringComparison.Ordinal);

    public override string ToString() =>
        $"[KovoAds][{sAdSegmentType}][{sUserType}] : Delay {iDelayDay}; Interval {iIntervalBySeconds}; "
        + $"IntervalMission {iIntervalByMission}; MinMission {iMinMission}; MaxPerDay {iMaxAdsPerDay}; ForceStopAt {sForceStopShowAdsAt}";
}
