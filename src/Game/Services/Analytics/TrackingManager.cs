/*
 * Forwards game events to the Facebook and AppsFlyer loggers, chosen by the flags that the caller
 * passes. Each Log method here wraps its logger calls in delegates and hands them to Route, which
 * tests the two flags and runs what applies at once, on the caller's thread. An event that only
 * one logger knows leaves the other delegate out, and a flag for that other one then has no
 * effect. The two calculations near the end log nothing and only return a value.
 */
using SableFen.Game.Config;
using static SableFen.Game.Services.AppsflyerEventTracking;
using static SableFen.Game.Services.FacebookLogger;

namespace SableFen.Game.Services;

/// <summary>The analytics facade. Each event goes to those of the caller's dashboards that know it.</summary>
public sealed partial class TrackingManager
{
    /// <summary>
    /// Tests the single bit 1, so ALL (15) passes, while NONE and APPSFLYER (4) do not.
    /// </summary>
    public static bool IsLogFB(LogDashboard dashboard) => dashboard.HasFlag(LogDashboard.FACEBOOK);

    /// <summary>
    /// Tests bit 4 alone. DELTADNA (2) satisfies neither this nor the Facebook test, so an event
    /// sent with only that flag goes nowhere.
    /// </summary>
    public static bool IsLogAppsflyer(LogDashboard dashboard) => dashboard.HasFlag(LogDashboard.APPSFLYER);

    /// <summary>
    /// The usual shape for an event with arguments: the lambdas capture them, and a logger runs
    /// only if its flag is set.
    /// </summary>
    public static void LogTutorial(string step, LogDashboard dashboard) =>
        Route(dashboard, () => FBLogTutorial(step), () => TrackEventTutorial(step));

    public static void LogEnterGame(LogDashboard dashboard) => Route(dashboard, LogFBEnterGame, TrackEventEnterGame);

    /// <summary>The rank that is reported is the profile's.</summary>
    public static void LogLevelUp(LogDashboard dashboard) => Route(dashboard, LogFBLevelUp, TrackEventRankUp);

    /// <summary>
    /// The named argument skips the social delegate, so FACEBOOK alone sends nothing. A failed
    /// first purchase comes through here too, with isSuccess false and its reason.
    /// </summary>
    public static void LogFirstPurchase(
        string value,
        string currency,
        string purchaseId,
        bool isSuccess,
        string failReason,
        LogDashboard dashboard
    ) => Route(dashboard, attribution: () => TrackEventFirstPurchase(value, currency, purchaseId, isSuccess, failReason));

    /// <summary>
    /// Attribution only, like the first purchase.
    /// </summary>
    public static void LogFailPurchase(string value, string currency, string purchaseId, string reason, LogDashboard dashboard) =>
        Route(dashboard, attribution: () => TrackEventPurchaseFail(value, currency, purchaseId, reason));

    public static void LogRatingGame(int stars, int maxStar, LogDashboard dashboard) =>
        Route(dashboard, () => LogFBRatingGame(stars, maxStar), () => TrackEventRatingGame(stars, maxStar));

    /// <param name="price">In cents for a gun that came in a pack, which has the type PriceCanNotBuy.</param>
    public static void LogBuyGun(
        string gunname,
        float price,
        PriceType pricetype,
        string pos,
        string pack,
        bool issaleoff,
        LogDashboard dashboard
    ) =>
        Route(
            dashboard,
            () => LogFBBuyGun(gunname, price, pricetype, pos, pack, issaleoff),
            () => TrackEventBuyGun(gunname, price, pricetype, pos, pack, issaleoff)
        );

    /// <summary>
    /// The enum names become the reported texts, so renaming a member changes the data. They are
    /// formatted inside the lambda, hence only when the Facebook flag is set.
    /// </summary>
    public static void LogImpressedByAds(IMPRESSADS_TYPE adsType, IMPRESSADS_RESULT result, LogDashboard dashboard) =>
        Route(dashboard, () => LogFBImpressedByAds($"{adsType}", $"{result}"));

    public static void LogDailyRewards(int loginDay, string rewardName, int rewardValue, LogDashboard dashboard) =>
        Route(
            dashboard,
            () => LogFBDailyRewards(loginDay, rewardName, rewardValue),
            () => TrackEventLoginRewards(loginDay, rewardName, rewardValue)
        );

    /// <summary>
    /// Goes to attribution only; the Facebook flag changes nothing.
    /// </summary>
    public static void LogABTest(string campaignName, string campignType, LogDashboard dashboard) =>
        Route(dashboard, attribution: () => TrackEventABTest(campaignName, campignType));

    public static void LogPaymentStatus(
        PaymentStatus status,
        PaymentError errorDetail,
        string paymentFlow,
        LogDashboard dashboard
    ) => Route(dashboard, () => LogFBPaymentStatus(status, errorDetail, paymentFlow));

    /// <summary>
    /// Forwards the source and the value without applying the source's limit;
    /// MaybeCheatUserReceiveGolds is a separate test that this method does not call.
    /// </summary>
    public static void LogReceiveGold(GoldReceivedSource from, int value, LogDashboard dashboard) =>
        Route(dashboard, () => LogFBReceiveGold(from, value));

    public static void LogBoostItemProblem(string desc, LogDashboard dashboard) =>
        Route(dashboard, () => LogFBBoostItemProblem(desc));

    /// <param name="action">"Receive" or "Remove".</param>
    public static void LogBoostItem(string action, string boostname, string reason, LogDashboard dashboard) =>
        Route(dashboard, () => LogFBBoostItemMonitor(action, boostname, reason));

    public static void LogDeleteAccount(bool isDeleteCloudData, LogDashboard dashboard) =>
        Route(dashboard, () => LogFBDeleteAccount(isDeleteCloudData));

    /// <summary>
    /// Facebook only. The error text is forwarded on success as well, so the caller must supply
    /// something for it either way.
    /// </summary>
    public static void LogAskTimeFrom3rdPartyWebService(
        string place,
        float deltaTimeWaitToAsk,
        bool isSuccess,
        string error,
        LogDashboard dashboard
    ) => Route(dashboard, () => LogFBAskTimeFrom3rdPartyWebService(place, deltaTimeWaitToAsk, isSuccess, error));

    public static void LogConnectFacebook(LogDashboard dashboard) => Route(dashboard, LogFBConnectFB, TrackEventLoginFB);

    public static void LogBeginDownloadCDN(string objToDownload, LogDashboard dashboard) =>
        Route(dashboard, () => LogFBBeginDownloadCDN(objToDownload));

    public static void LogEndDownloadCDN(string objToDownload, bool isError, string errorMsg, LogDashboard dashboard) =>
        Route(dashboard, () => LogFBEndDownloadCDN(objToDownload, isError, errorMsg));

    /// <summary>More gold than its source pays at once; a source of 0 has no limit. It only flags the event.</summary>
    public static bool MaybeCheatUserReceiveGolds(GoldReceivedSource from, int inputValue) =>
        (int)from > 0 && inputValue > (int)from;

    /// <param name="divValue">How many of the item a thousand units of real money buy.</param>
    public static double ConvertVirtualItemToRealMoney(int amount, int divValue) => amount * 1000.0 / divValue;

    /// <summary>
    /// Both delegates are optional, and a missing one is passed over silently. With ALL,
    /// LogTutorial runs both loggers; with APPSFLYER alone, LogDeleteAccount does nothing, as it
    /// gives no attribution delegate.
    /// </summary>
    private static void Route(LogDashboard dashboard, Action? social = null, Action? attribution = null)
    {
        // Two separate tests rather than an else, because one event may go to both. Facebook comes
        // first, and an exception from its logger would keep the attribution call from running.
        if (IsLogFB(dashboard))
        {
            social?.Invoke();
        }

        if (IsLogAppsflyer(dashboard))
        {
            attribution?.Invoke();
        }
    }
}
