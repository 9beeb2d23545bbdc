/*
 * Builds the attribution service's events as lists of named values. The public methods choose the
 * event name and columns, taking shared columns from Level, Battle and Order, and hand them to the
 * private Send. Send turns the values into text and passes them to the game's AppsFlyerManager.
 * Player level and mission are read at the moment of the call, so an event has to be sent while
 * that state still describes what happened.
 */
using System.Globalization;
using SableFen.Game.Config;
using SableFen.Game.Core;
using Detail = (string Name, object Value);

namespace SableFen.Game.Services;

/// <summary>The attribution service's events. Their names and columns are the dashboard's, slips included.</summary>
public static class AppsflyerEventTracking
{
    private static Detail Level => ("af_level", VSystem.instance.level);

    /// <summary>
    /// Assembled anew on each read from TrackingManager.Mission, so the start and end events of a
    /// battle agree only while the mission context stays the same.
    /// </summary>
    private static Detail[] Battle =>
        [
            ("af_region", TrackingManager.RegionName),
            ("af_mission_type", TrackingManager.Mission.missionType),
            ("af_mission_id", TrackingManager.Mission.missionID),
            ("af_mission_base_id", TrackingManager.Mission.missionBaseID),
            Level,
        ];

    public static void TrackEventOpenApp() => Send("open app");

    public static void TrackEventEnterGame() => Send("sf_enter_game", Level);

    public static void TrackEventStartBattle() => Send("sf_enter_battle", Battle);

    /// <summary>
    /// The flag is sent as "True" or "False", the text .NET gives a bool, unlike the lower-case
    /// "true" that the login event writes out itself.
    /// </summary>
    public static void TrackEventEndBattle(bool iswin) => Send("sf_end_battle", [("af_battle_win", iswin), .. Battle]);

    public static void TrackEventTutorial(string step) => Send("af_tutorial", ("af_content_id", step));

    /// <summary>
    /// The three story events carry the same content id and are told apart by their names alone.
    /// </summary>
    public static void TrackEvent_FirstTutorial_Complete() => StoryCompleted("af_first_tutorial_completed");

    public static void TrackEvent_FarmTutorial_Complete() => StoryCompleted("af_farm_tutorial_completed");

    public static void TrackEvent_SpecOpsTutorial_Complete() => StoryCompleted("af_specops_tutorial_completed");

    /// <summary>The dashboard has no event of its own for the daily story.</summary>
    public static void TrackEvent_DailyMissionTutorial_Complete() => TrackEvent_SpecOpsTutorial_Complete();

    public static void TrackEventRankUp() => Send("af_level_achieved", Level);

    public static void TrackEventRatingGame(int star, int maxstar) =>
        Send(
            "af_rate",
            ("af_rating_value", star),
            ("af_content_type", "Application"),
            ("af_content_id", "VornKeep"),
            ("af_max_rating_value", maxstar)
        );

    public static void TrackEventLoginFB() => Send("af_login", ("af_success", "true"), ("af_description", "Facebook"));

    public static void TrackEventPlayEvent(string eventname, int form) =>
        Send("af_play_event", ("af_description", eventname), ("af_event_form", form));

    public static void TrackEventBuyGun(string gunname, float price, PriceType pricetype, string pos, string pack, bool issaleoff)
    {
        // Puts price and currency in the form to report: a PriceCanNotBuy price of 499 becomes
        // 4.99 with "$". The sale flag has no column here; it only shows as the source "GunTrial",
        // which replaces the place for a PriceTypePay gun on sale.
        var sale = GunSaleReport.Of(price, pricetype, pos, issaleoff);
        Send(
            "sf_buy_gun",
            ("af_gun_name", gunname),
            ("af_price", sale.Price),
            ("af_price_type", sale.Currency),
            ("af_gun_source", sale.Source),
            ("af_pack_id", pack)
        );
    }

    public static void TrackEventOpenNotification(string notifyMessage) =>
        Send("af_opened_from_push_notification", ("af_notify_message", notifyMessage));

    /// <summary>
    /// The reason is sent on success as well, so callers must pass a text that suits both outcomes.
    /// </summary>
    public static void TrackEventFirstPurchase(
        string value,
        string currency,
        string purchaseId,
        bool success,
        string failReason
    ) =>
        Send(
            "af_purchase_first_time",
            [("af_success", success ? "success" : "fail"), ("af_description", failReason), .. Order(value, currency, purchaseId)]
        );

    public static void TrackEventPurchaseFail(string value, string currency, string purchaseId, string failreason) =>
        Send("af_purchase_fail", [.. Order(value, currency, purchaseId), ("af_description", failreason)]);

    public static void TrackEventLoginRewards(int loginDay, string rewardName, int rewardValue) =>
        Send(
            "af_login_rewards",
            ("af_loginrewards_daylogin", loginDay),
            ("af_loginrewards_reward_name", rewardName),
            ("af_loginrewards_reward_value", rewardValue)
        );

    public static void TrackEventABTest(string campaignName, string campignType) =>
        Send("af_ABtest", ("af_ABtest_campaign_name", campaignName), ("af_ABtest_campaign_type", campignType));

    public static void TrackEventInitiatedCheckOut(string namePack, string pricePack) =>
        Send("af_price", ("af_content_id", namePack), ("af_ABtest_campaign_type", pricePack));

    /// <summary>A gold balance that looks tampered with.</summary>
    public static void TrackEventABC(int g, string des) => Send("af_detected_abc", ("af_quantity", g), ("af_description", des));

    /// <summary>
    /// Columns common to the first-purchase and failed-purchase events; a change here alters both.
    /// The price is already text and goes out exactly as the caller formatted it.
    /// </summary>
    private static Detail[] Order(string value, string currency, string purchaseId) =>
        [("af_content_type", "wallets"), ("af_content_id", purchaseId), ("af_currency", currency), ("af_price", value)];

    private static void StoryCompleted(string eventName) => Send(eventName, ("af_content_id", "1"));

    /// <summary>
    /// The invariant culture keeps numbers the same on all devices: 4.99 is sent as "4.99" even
    /// where the player's language writes a decimal comma. A null value becomes an empty text, so
    /// its column is still sent. With no details, as for "open app", the list is empty.
    /// </summary>
    private static void Send(string eventName, params Detail[] details) =>
        VSystem.instance.appsflyerManager.trackRichEvent(
            eventName,
            [.. details.Select(detail => (detail.Name, Convert.ToString(detail.Value, CultureInfo.InvariantCulture) ?? ""))]
        );
}
