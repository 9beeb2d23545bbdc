/*
 * Turns game moments into events for the social network. The private properties build columns or
 * groups of columns from the current game, mission and tutorial state, and the public methods
 * splice them together with their own arguments. The private Send hands the result to the game's
 * facebookEventManager along with a sum. Because the properties read live state, the calls must
 * come before that state is reset or replaced. Groups that look alike are not interchangeable,
 * since their column names differ.
 */
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Tutorial;
using Detail = (string Name, object Value);

namespace SableFen.Game.Services;

/// <summary>Assembles the social network's events. The dashboard's columns differ in case from event to event.</summary>
public static class FacebookLogger
{
    private static VSystem Game => VSystem.instance;

    /// <summary>
    /// Fetched on each use, so an event describes the mission that is current when it is logged.
    /// </summary>
    private static MissionContext Mission => TrackingManager.Mission;

    private static Detail Client => ("clientVersion", $"{Game.buildVersion}");

    private static Detail Region => ("region", TrackingManager.RegionName);

    private static Detail Network => ("networkStatus", Game.getNetworkStatus());

    private static Detail User => ("UserID", Game.GetUserId());

    private static Detail UserVersion => ("UserVersion", Game.userData.newUserVersion);

    /// <summary>
    /// True only for the first story; play in another tutorial story is not what this asks about.
    /// </summary>
    private static Detail InTutorial =>
        (
            "isTutorial",
            TutorialManager.instance.IsTutorialPlay(TutorialManager.STORIES.FIRSTSTORY, TutorialManager.SPECSTEP.NONE)
        );

    private static Detail[] Battle =>
        [("missionType", Mission.missionType), ("missionID", Mission.missionID), ("missionBaseID", Mission.missionBaseID)];

    /// <summary>
    /// The same two amounts as Balances, but under "userCash" and "userGold" instead of "UserCash"
    /// and "UserGolds". Swapping the groups would move the figures to other columns.
    /// </summary>
    private static Detail[] Purse => [("userCash", Game.gameMoney), ("userGold", Game.payMoney)];

    /// <summary>
    /// Takes the level from Game.level and names it "userLevel", while Rank takes it from
    /// Game.userData.level and names it "UserLevel". It already contains Purse, Client and Network,
    /// so an event that uses it must not add those again.
    /// </summary>
    private static Detail[] Fighter => [("userLevel", Game.level), ("UserXP", Game.XP), .. Purse, Client, Network];

    private static Detail[] Rank => [("UserLevel", Game.userData.level), ("UserXP", Game.XP)];

    private static Detail[] Balances => [("UserGolds", Game.payMoney), ("UserCash", Game.gameMoney)];

    public static void FBLogTutorial(string step) => Send(FBEvent.TUTORIAL, [("TutorialStep", step), Client]);

    /// <summary>
    /// Lists level and experience itself rather than using Fighter, because here the column is
    /// "userXP" and not "UserXP", and no network status is sent.
    /// </summary>
    public static void LogFBEnterGame() =>
        Send(FBEvent.ENTER_GAME, [InTutorial, Region, ("userLevel", Game.level), ("userXP", Game.XP), .. Purse, Client]);

    public static void LogFBMissionStart() =>
        Send(
            FBEvent.START_MISSION,
            [
                InTutorial,
                Region,
                .. Battle,
                ("worldOps_ID", Mission.worldOpsId),
                ("worldops_difficulty", Mission.worldOpsDifficult),
                .. Fighter,
            ]
        );

    /// <summary>
    /// Sends the reason whether or not the mission was won. The three counters come from the
    /// mission context, so this has to run before a new mission replaces it.
    /// </summary>
    public static void LogFBMissionEnd(bool isWin, string failReason) =>
        Send(
            FBEvent.END_MISSION,
            [
                InTutorial,
                ("isWin", isWin),
                ("failReason", failReason),
                Region,
                .. Battle,
                .. Fighter,
                ("grenadeUsed", Mission.timesOfUsingGrenade),
                ("aidkitUsed", Mission.timesOfUsingAidKit),
                ("reviveCounter", Mission.timesOfRevive),
            ]
        );

    public static void LogFBLevelUp() => Send(FBEvent.LEVELUP, [("UserLevel", Game.userData.level), .. Purse, Client, Region]);

    public static void LogFBBuyGun(string gunname, float price, PriceType pricetype, string pos, string pack, bool isSaleOff)
    {
        // Shares its conversion with the attribution event, so both report the same sale. A
        // PriceTypePay gun at 300 that is on sale is reported as 300, "Gold", "GunTrial"; a
        // PriceTypeGame gun keeps its place of sale even when on sale, and only "isSaleoff" shows
        // the reduction.
        var sale = GunSaleReport.Of(price, pricetype, pos, isSaleOff);
        Send(
            FBEvent.BUYGUN,
            [
                .. Rank,
                .. Balances,
                UserVersion,
                ("GunName", gunname),
                ("Price", sale.Price),
                ("PriceType", sale.Currency),
                ("From", sale.Source),
                ("Pack", pack),
                ("isSaleoff", isSaleOff),
            ]
        );
    }

    /// <summary>
    /// The gold amount is also the event's sum, so a gift of 50 counts as 50 in totals where other
    /// events count as 1. The cheat check is made from the same source and value that are reported.
    /// </summary>
    public static void LogFBReceiveGold(GoldReceivedSource from, int value) =>
        Send(
            FBEvent.RECEIVEGOLDS,
            [
                .. Rank,
                ("ReceiveSource", $"{from}"),
                ("ReceiveValue", value),
                ("MaybeCheatUser", TrackingManager.MaybeCheatUserReceiveGolds(from, value)),
                UserVersion,
            ],
            sum: value
        );

    public static void LogFBBoostItemProblem(string desc) => Send(FBEvent.BOOSTITEMDEBUG, [User, ("Flow", desc)]);

    public static void LogFBBoostItemMonitor(string action, string boostname, string reason) =>
        Send(FBEvent.BOOSTITEMMONITOR, [User, ("Action", action), ("BoostName", boostname), ("Reason", reason)]);

    public static void LogFBDailyRewards(int loginDay, string rewardName, int rewardValue) =>
        Send(
            FBEvent.CLAIM_DAILYREWARDS,
            [
                User,
                .. Rank,
                UserVersion,
                .. Balances,
                ("LoginDay", loginDay),
                ("RewardName", rewardName),
                ("RewardValue", rewardValue),
            ]
        );

    /// <summary>
    /// Reads the player's id, rank and balances during the call, so it must run before the
    /// account's data is wiped.
    /// </summary>
    public static void LogFBDeleteAccount(bool isDeleteCloudData) =>
        Send(
            FBEvent.EVENT_DELETE_ACCOUNT,
            [
                User,
                .. Rank,
                UserVersion,
                .. Balances,
                ("PaidTimes", Game.purchasedCount),
                (
                    "Playing Minutes",
                    Game.playingTimeInMin + (long)Math.Round((Clock.RealTime - Game.realTimeStartPlayingGame) / 60.0)
                ),
                ("AccountLocation", isDeleteCloudData ? "LocalAndCloud" : "LocalOnly"),
            ]
        );

    public static void LogFBAskTimeFrom3rdPartyWebService(string place, float deltaTimeWaitToAsk, bool isSuccess, string error) =>
        Send(
            FBEvent.GAMETIME_ASK_TIME_FROM_3RD_SERVICE,
            [("PlaceToAsk", place), ("DeltaTimeToAsk", deltaTimeWaitToAsk), ("IsSuccess", isSuccess), ("ErrorMsg", error)]
        );

    // Retired from this dashboard: nothing is assembled for these.
    public static void LogFBImpressedByAds(string adsType, string result) { }

    /// <summary>
    /// Callers may go on calling these empty methods, but their arguments are still evaluated, so
    /// costly ones are wasted work.
    /// </summary>
    public static void LogFBTrackingAds(
        string placement,
        string adProvider,
        string gainedResourceName,
        int gainedResourceValue
    ) { }

    public static void LogFBTrackingInterstitialAds(string triggerType) { }

    public static void LogFBPaymentStatus(PaymentStatus status, PaymentError errorDetail, string paymentFlow) { }

    public static void LogFBOpenGameFromNotification(string message) { }

    public static void LogFBRatingGame(int stars, int maxStar) { }

    public static void LogFBConnectFB() { }

    public static void LogFBBeginDownloadCDN(string objDownloadName) { }

    public static void LogFBEndDownloadCDN(string objDownloadName, bool isError, string errorMsg) { }

    /// <summary>
    /// The sum is 1 unless a caller gives one, which makes the total equal the number of events.
    /// Values are passed on with their own types, not turned into text as the attribution events
    /// are.
    /// </summary>
    private static void Send(string eventName, Detail[] details, float sum = 1f) =>
        Game.facebookEventManager.LogEvent(eventName, sum, details);
}
