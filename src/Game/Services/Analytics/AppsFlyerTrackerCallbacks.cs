/*
 * Writes reports from the attribution service to the log and turns the JSON of an app-open link
 * into saved preferences. onAppOpenAttribution logs the raw text, then ReceiveSignalCross parses
 * it and picks StoreReward or StoreQuest. Both read their fields through Text and Number, which
 * turn missing or unreadable values into null or Absent, and they write only after their required
 * fields have passed. The preference keys come from CrossPromotionController through the static
 * using.
 */
using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using System.Text.Json.Nodes;
using SableFen.Engine;
using SableFen.Game.Core;
using static SableFen.Game.Services.CrossPromotionController;

namespace SableFen.Game.Services;

/// <summary>Logs what the attribution service reports, and leaves the data of our own links where cross promotion finds it.</summary>
[SuppressMessage("Performance", "CA1822", Justification = "The service calls these on its listener.")]
public sealed class AppsFlyerTrackerCallbacks : IAttributionListener
{
    /// <summary>
    /// Shares the range of real numbers, so a link that literally carries -1 in a required field is
    /// treated as lacking it.
    /// </summary>
    private const int Absent = -1;

    public AppsFlyerTrackerCallbacks() => printCallback("AppsFlyerTrackerCallbacks on Start");

    /// <summary>A link carries a reward or a quest. Its keys are written as a whole group or not at all.</summary>
    public static void ReceiveSignalCross(string rawData)
    {
        // Text that yields no JSON object ends here, as does a link whose "iscustomlink" is not 1;
        // a bare 1 and a quoted "1" both pass.
        if (JsonText.ObjectOf(rawData) is not { } link || Number(link, "iscustomlink") != 1)
        {
            return;
        }

        // A missing or unreadable flag reads as -1, so such a link is taken for a quest.
        if (Number(link, "islinkcallback") == 1)
        {
            StoreReward(link);
        }
        else
        {
            StoreQuest(link);
        }
    }

    public void didReceiveConversionData(string conversionData) => Got($"conversion data = {conversionData}");

    public void didReceiveConversionDataWithError(string error) => Got($"conversion data error = {error}");

    public void didFinishValidateReceipt(string validateResult) => Got($"didFinishValidateReceipt  = {validateResult}");

    public void didFinishValidateReceiptWithError(string error) => Got($"idFinishValidateReceiptWithError error = {error}");

    public void onAppOpenAttribution(string attributionData)
    {
        Got($"onAppOpenAttribution  = {attributionData}");
        ReceiveSignalCross(attributionData);
    }

    public void onAppOpenAttributionFailure(string reason) => Got($"onAppOpenAttributionFailure error = {reason}");

    public void onInAppBillingSuccess() => Got("onInAppBillingSuccess succcess");

    public void onInAppBillingFailure(string error) => Got($"onInAppBillingFailure error = {error}");

    public void onInviteLinkGenerated(string link) =>
        printCallback($"AppsFlyerTrackerCallbacks:: generated userInviteLink {link}");

    public void onOpenStoreLinkGenerated(string link)
    {
        // Logged first, so the link is on record even if opening the page fails.
        printCallback($"onOpenStoreLinkGenerated:: generated store link {link}");
        VSystem.instance.OpenWebPage(link);
    }

    /// <summary>
    /// Implemented explicitly because the interface and this class name the same report
    /// differently; both names end in the same log line.
    /// </summary>
    void IAttributionListener.onConversionDataSuccess(string conversionData) => didReceiveConversionData(conversionData);

    void IAttributionListener.onConversionDataFail(string reason) => didReceiveConversionDataWithError(reason);

    private static void StoreReward(JsonObject link)
    {
        // The checks run before the first write, so an incomplete link leaves the earlier reward
        // as it was. A "rewardvalue" of "50" is stored as 50, while "5.5" is no integer, becomes
        // Absent and blocks all three writes.
        if (
            Text(link, "gamename") is { } game
            && Text(link, "rewardtype") is { } type
            && Number(link, "rewardvalue") is not Absent and var value
        )
        {
            Preferences.SetText(KEY_ON_RECIEVE_GAMENAME, game);
            Preferences.SetText(KEY_ON_RECIEVE_REWARD_TYPE, type);
            Preferences.SetInt(KEY_ON_RECIEVE_REWARD_VALUE, value);
        }
    }

    private static void StoreQuest(JsonObject link)
    {
        if (
            Text(link, "gamename") is { } game
            && Text(link, "icon") is { } icon
            && Text(link, "callback") is { } callback
            && Number(link, "questtype") is not Absent and var type
            && Number(link, "questvalue") is not Absent and var value
        )
        {
            Preferences.SetText(KEY_ON_RECIEVE_QUEST_GAMENAME, game);
            Preferences.SetText(KEY_ON_RECIEVE_QUEST_GAMEICON, icon);
            Preferences.SetInt(KEY_ON_RECIEVE_QUEST_TYPE, type);
            Preferences.SetInt(KEY_ON_RECIEVE_QUEST_VALUE, value);
            // The one optional field: when "questexpired" is missing or unreadable, -1 is stored
            // and the rest of the quest is still saved. It is not part of the condition above for
            // that reason.
            Preferences.SetInt(KEY_ON_RECIEVE_QUEST_EXPIRED, Number(link, "questexpired"));
            Preferences.SetText(KEY_ON_RECIEVE_QUEST_CALLBACK, callback);
        }
    }

    /// <summary>
    /// Gives null for a missing name or a JSON null. An empty string is not null and so passes the
    /// callers' checks. Quotes inside the value are removed too, so a number that was quoted twice
    /// still parses.
    /// </summary>
    private static string? Text(JsonObject link, string name) =>
        link[name]?.ToString().Replace("\"", "", StringComparison.Ordinal);

    /// <summary>Links bring their numbers quoted as often as bare.</summary>
    private static int Number(JsonObject link, string name) =>
        int.TryParse(Text(link, name), CultureInfo.InvariantCulture, out int number) ? number : Absent;

    private static void Got(string what) => printCallback($"AppsFlyerTrackerCallbacks:: got {what}");

    private static void printCallback(string str) => CDebug.Log(str);
}
