/*
 * Turns game events into named analytics messages with key and value pairs, and passes them to the
 * IAnalytics that is set as the service. Most methods only forward their arguments. Battles are
 * different: LogStartMission stores the mission and clears the counters, the counters rise during
 * the battle, and LogEndMission sends both together. LogStartMission therefore has to come before
 * the counting and before LogEndMission.
 */
using SableFen.Game.PlayerData;

namespace SableFen.Game.Services;

/// <summary>Reports analytics events, with the mission that they are about.</summary>
public sealed class TrackingManager
{
    /// <summary>
    /// Set by LogStartMission and left in place after the battle, so LogEndMission reports the last
    /// mission started. Before the first one, that is an empty type and zeros.
    /// </summary>
    private string missionType = "";
    private int missionID,
        missionBaseID;

    /// <summary>In the present battle.</summary>
    private int timesOfUsingGrenade,
        timesOfUsingAidKit,
        timesOfRevive;

    /// <summary>
    /// Can be replaced at run time. This class keeps no queue, so events sent before then went to
    /// NoAnalytics and are not sent again.
    /// </summary>
    public IAnalytics service { get; set; } = new NoAnalytics();

    /// <summary>
    /// Only counts; the number goes out with LogEndMission.
    /// </summary>
    public void GrenadeUsed() => timesOfUsingGrenade++;

    public void AidKitUsed() => timesOfUsingAidKit++;

    public void ReviveIncrease() => timesOfRevive++;

    /// <summary>Before each battle.</summary>
    public void ResetTrackingVariable() => timesOfUsingGrenade = timesOfUsingAidKit = timesOfRevive = 0;

    public void LogOpenApp() => service.Send("af_app_opened");

    /// <summary>
    /// The maximum goes along so that the stars can be read against it, as in 4 of 5.
    /// </summary>
    public void LogRatingGame(int stars, int maxStar) => service.Send("af_rate", ("stars", stars), ("max", maxStar));

    public void LogAskTimeFrom3rdPartyWebService(string place, float deltaTimeWaitToAsk, bool isSuccess, string error) =>
        service.Send(
            "SF_AskGameTimeFrom3rd",
            ("place", place),
            ("seconds", deltaTimeWaitToAsk),
            ("success", isSuccess),
            ("error", error)
        );

    public void LogTutorial(string step) => service.Send("af_tutorial", ("step", step));

    public void LogEnterGame() => service.Send("sf_enter_game");

    public void LogStartMission(string startMissionType, int startMissionID, int startMissionBaseID)
    {
        // Comes with each start, so that uses from an earlier battle do not count for this one,
        // even where nobody called it separately.
        ResetTrackingVariable();
        missionType = startMissionType;
        missionID = startMissionID;
        missionBaseID = startMissionBaseID;
        service.Send("sf_enter_battle", ("type", missionType), ("id", missionID), ("base", missionBaseID));
    }

    /// <summary>
    /// The caller gives only the result; the rest is what LogStartMission and the counters left in
    /// the fields. Nothing is cleared here, so a second call would send the same mission and counts
    /// again.
    /// </summary>
    public void LogEndMission(bool isWin, string endReason) =>
        service.Send(
            "sf_end_battle",
            ("type", missionType),
            ("id", missionID),
            ("base", missionBaseID),
            ("won", isWin),
            ("reason", endReason),
            ("grenades", timesOfUsingGrenade),
            ("aidKits", timesOfUsingAidKit),
            ("revives", timesOfRevive)
        );

    /// <param name="missionReult">"Win", "Lose" or "Abandon".</param>
    public void LogFirebase_EndBattleInfos(
        int regionId,
        string missionType,
        int missionId,
        string missionGun,
        string missionReult
    ) =>
        service.Send(
            "fba_mission_info",
            ("fba_mission_region", regionId),
            ("fba_mission_type", missionType),
            ("fba_mission_id", missionId),
            ("fba_mission_gun", missionGun),
            ("fba_mission_result", missionReult)
        );

    public void LogBeginDownloadCDN(string objToDownload) => service.Send("sf_begin_download", ("name", objToDownload));

    /// <summary>
    /// Only the name links this event to the one from LogBeginDownloadCDN, so both calls need the
    /// same objToDownload.
    /// </summary>
    public void LogEndDownloadCDN(string objToDownload, bool isError, string errorMsg) =>
        service.Send("sf_end_download", ("name", objToDownload), ("failed", isError), ("error", errorMsg));

    /// <param name="action">"Receive" or "Remove".</param>
    public void LogBoostItem(string action, string boostname, string reason) =>
        service.Send("SF_BoostItemMonitor", ("action", action), ("boost", boostname), ("reason", reason));

    public void LogBoostItemProblem(string desc) => service.Send("SF_BoostItemDebug", ("desc", desc));

    public void LogBuyGun(string gunname, int price, string pricetype, string pos, string pack, bool issaleoff) =>
        service.Send(
            "sf_buy_gun",
            ("gun", gunname),
            ("price", price),
            ("currency", pricetype),
            ("place", pos),
            ("pack", pack),
            ("sale", issaleoff)
        );

    /// <param name="amount">Negative for a spend.</param>
    public void LogTrade(VirtualCurrency currency, int amount, TradeFeature place, string itemName) =>
        service.Send(
            amount > 0 ? "earn_virtual_currency" : "spend_virtual_currency",
            ("currency", currency),
            ("amount", amount),
            ("place", place),
            ("item", itemName)
        );
}
