/*
 * Builds named cloud-analytics events from the caller's arguments and, for the end of a battle,
 * from the state of VSystem.instance. The public event methods turn their arguments into name and
 * value pairs; these pass through LogFirebase_PushLog to Service, currency trades by way of
 * LogTrade. The names and keys are fixed texts that a receiver would match exactly, so changing
 * one changes the event. The currency node stands apart: it is filled on request, and no event
 * here reads it.
 */
using System.Diagnostics.CodeAnalysis;
using System.Text.Json.Nodes;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.PlayerData;

namespace SableFen.Game.Services;

/// <summary>The cloud-analytics events. No dashboard takes them in this version: they are assembled and dropped.</summary>
[SuppressMessage("Performance", "CA1822", Justification = "The whole family is reached through the system object.")]
public sealed partial class TrackingManager
{
    /// <summary>
    /// The one exit for the events here, as LogFirebase_PushLog sends through it alone. Assigning
    /// another service redirects them all without touching the event methods.
    /// </summary>
    public IAnalytics Service { get; set; } = new NoAnalytics();

    /// <summary>
    /// Without a setter the same object stays in place, so whoever holds it sees later updates.
    /// </summary>
    public JsonObject crtCurrencyNode { get; } = [];

    /// <summary>
    /// Assigning by key overwrites the former balances, so repeated calls add no duplicates. The
    /// node is a snapshot: it is empty before the first call, and a balance that changes later
    /// shows only after the next one.
    /// </summary>
    public void UpdateSourceSinkExtraInfos()
    {
        VSystem game = VSystem.instance;
        crtCurrencyNode["gold"] = game.payMoney;
        crtCurrencyNode["cash"] = game.gameMoney;
        crtCurrencyNode["pvpMedal"] = game.pvpMedal;
    }

    /// <summary>
    /// Values travel as object, so a number stays a number and a text stays a text; each caller
    /// decides the type by what it passes.
    /// </summary>
    public void LogFirebase_PushLog(string eventName, params (string Name, object Value)[] fbParams) =>
        Service.Send(eventName, fbParams);

    /// <param name="missionReult">"Win", "Lose" or "Abandon".</param>
    public void LogFirebase_EndBattleInfos(
        int regionId,
        string missionType,
        int missionId,
        string missionGun,
        string missionReult
    )
    {
        // Warning, start time, reward click and revive are read at the moment of the call, so it
        // must come before the next battle resets them. The requirement is inverted: a battle
        // started with the warning reports 0. The duration is cut, not rounded: 95.8 becomes 95.
        VSystem game = VSystem.instance;
        LogFirebase_PushLog(
            "fba_mission_info",
            ("fba_mission_region", regionId),
            ("fba_mission_type", missionType),
            ("fba_mission_id", missionId),
            ("fba_mission_gun", missionGun),
            ("fba_mission_gun_requirement", game.isStartBattleWithWarning ? 0 : 1),
            ("fba_mission_result", missionReult),
            ("fba_mission_duration", (int)(Clock.Time - game.timeStartBattle)),
            ("fba_video_reward_click", game.isEndBattleRewardClick ? 1 : 0),
            ("fba_revive_by_ads", game.isReviveByAds ? 1 : 0)
        );
    }

    /// <param name="type">"Free", "Ads" or "Gold". The dashboard's column does end in a blank.</param>
    public void LogFirebase_SupplyDepotSpin(string type) =>
        LogFirebase_PushLog("fba_supply_depot_spin", ("fba_spin_type ", type));

    /// <summary>
    /// The tier goes out as text here, while the battle pass events send theirs as a number under
    /// the same key.
    /// </summary>
    public void LogFirebase_SupplyDepotClaim(int tier) =>
        LogFirebase_PushLog("fba_supply_depot_claim_tier", ("fba_tier", $"{tier}"));

    /// <param name="adsType">"INTERSTITIAL" or "REWARDED_VIDEO".</param>
    public void LogFirebase_Ads_Completed(
        string adsType,
        string adsPlacement,
        float adsRevenue,
        string adsNetwork,
        string adsAB,
        string adsCountry
    ) =>
        LogFirebase_PushLog(
            "fba_ad_complete",
            ("fba_ad_type", adsType),
            ("fba_ad_placement", adsPlacement),
            ("fba_ad_revenue", adsRevenue),
            ("fba_ad_network", adsNetwork),
            ("fba_ad_ab", adsAB),
            ("fba_ad_country", adsCountry)
        );

    /// <summary>
    /// Shares LogTrade with spending, so the two events differ only in name and in the sign the
    /// caller gives. The value is not checked or negated on the way.
    /// </summary>
    public void LogFirebase_ReceiveVirtualCurrency(
        VirtualCurrency vCurrency,
        int value,
        TradeFeature location,
        string itemName
    ) => LogTrade("earn_virtual_currency", vCurrency, value, location, itemName);

    /// <param name="value">Negative.</param>
    public void LogFirebase_SpendVirtualCurrency(VirtualCurrency vCurrency, int value, TradeFeature location, string itemName) =>
        LogTrade("spend_virtual_currency", vCurrency, value, location, itemName);

    public void LogFirebase_BattlePass_TierUp(int tier) => LogFirebase_PushLog("fba_battle_pass_tier_up", ("fba_tier", tier));

    /// <param name="bpType">"free" or "premium".</param>
    public void LogFirebase_BattlePass_ClaimTier(int tier, string bpType) =>
        LogFirebase_PushLog("fba_battle_pass_claim_tier", ("fba_tier", tier), ("fba_pass_type", bpType));

    /// <param name="timeAppear">Whole hours since the quest appeared.</param>
    public void LogFirebase_BattlePass_QuestComplete(string questType, string questDesc, int timeAppear) =>
        LogFirebase_PushLog(
            "fba_battle_pass_quest_complete",
            ("fba_quest_type", questType),
            ("fba_quest_description", questDesc),
            ("fba_time_to_complete", timeAppear)
        );

    /// <summary>
    /// Three integers in a row: swapped arguments compile and end up under the wrong keys.
    /// </summary>
    public void LogFirebase_BattlePass_PurchaseTier(int tierAfterPurchase, int numPurchase, int priceGold) =>
        LogFirebase_PushLog(
            "fba_battle_pass_purchase_tier",
            ("fba_tier_after_purchase", tierAfterPurchase),
            ("fba_tier_number_purchase", numPurchase),
            ("fba_price", priceGold)
        );

    // Retired reports: their moments are still announced, and nothing is assembled.
    public void LogFirebase_SetProperty(FirebaseUserProperties pName, string pValue) { }

    public void LogFirebase_SetAllProperties() { }

    public void LogFirebase_Session_Result() { }

    public void LogFirebase_Ads_Start(string adsType, string adsPlacement) { }

    /// <summary>
    /// Keeps the four keys the same for earning and spending. The amount passes with its sign, so a
    /// spend of 50 must arrive as -50.
    /// </summary>
    private void LogTrade(string eventName, VirtualCurrency currency, int amount, TradeFeature place, string itemName) =>
        LogFirebase_PushLog(eventName, ("currency", currency), ("amount", amount), ("place", place), ("item", itemName));
}
