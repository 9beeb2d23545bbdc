/*
 * Answers questions about login replies and passes app events on, while the requests to the
 * network have empty bodies. The permission checks parse the reply's JSON and look for the
 * publishing permission, and a grant is recorded on the VSystem object rather than here. LogEvent
 * is the way out to Analytics, which can be replaced.
 */
using System.Diagnostics.CodeAnalysis;
using System.Text.Json.Nodes;
using SableFen.Engine;
using SableFen.Game.Core;

namespace SableFen.Game.Services;

/// <summary>What the game asks of the social network. This version is not connected to it: a request has no effect and no answer.</summary>
[SuppressMessage("Performance", "CA1822", Justification = "The dormant requests are reached through the system object.")]
public sealed partial class FacebookEventManager : Component
{
    private const string PublishActions = "publish_actions";

    public string myFBAvatarUrl = "",
        myDisplayName = "";
    /// <summary>
    /// Nothing in this class sets these two; isCompleteGetUserInfos needs both to be true.
    /// </summary>
    public bool IsCompletedGetUserAvatar,
        IsCompletedLoadMyDisplayName;

    public FacebookManager facebookManager { get; } = new();

    /// <summary>Where the network's app events end.</summary>
    public IAnalytics Analytics { get; set; } = new NoAnalytics();

    /// <summary>
    /// A reply that yields no object, or has no such key, counts as not declined.
    /// </summary>
    public static bool isDeclinedPublishActionsPermission(string jsonData) =>
        ListsPublishing(JsonText.ObjectOf(jsonData)?["declined_permissions"]);

    /// <summary>A grant is never taken back.</summary>
    public void checkPublishPermissionGranted(string loginJsonData)
    {
        JsonObject? reply = JsonText.ObjectOf(loginJsonData);
        // Two shapes of reply count. "permissions" is searched as text, so "email,publish_actions"
        // is a grant; "granted_permissions" must be an array with that exact entry. The combined
        // assignment keeps an earlier true when this reply has neither.
        VSystem.instance.isGrantedFacebookPublishActions |=
            reply?["permissions"]?.ToString().Contains(PublishActions, StringComparison.Ordinal) == true
            || ListsPublishing(reply?["granted_permissions"]);
    }

    public bool isCompleteGetUserInfos() => IsCompletedGetUserAvatar && IsCompletedLoadMyDisplayName;

    /// <summary>
    /// A sum is appended as one more parameter: two parameters and a sum of 4.5 are sent as three
    /// entries. Zero is still a sum and is sent; only null leaves the parameters as they came.
    /// </summary>
    public void LogEvent(string logEvent, float? valueToSum, (string Name, object Value)[] parameters) =>
        Analytics.Send(logEvent, valueToSum is { } sum ? [.. parameters, ("valueToSum", sum)] : parameters);

    public void LogPurchase(float purchaseValue, (string Name, object Value)[] parameters) { }

    public void FeedScoreAchievement(int totalScore, bool autoLogin) { }

    public void FeedAchievement(int achiId, string achiName, string desciption, int goldReward, bool autoLogin) { }

    public void DoActionFeedAchievement(int achiId, int goldReward, bool isBossAchievement, string description) { }

    public void FeedBattleEndlessResults(bool autoLogin, int wave, int zombieKilled) { }

    public void GetGoldInvitedFB() { }

    public void AddFriend(bool autoLogin) { }

    public void OpenAppRequest(bool autoLogin) { }

    public void OpenFanpage(bool autoLogin) { }

    public void CheckLikedPage(bool autoLogin) { }

    public void CheckLikedPageExc() { }

    public void CallQuickLogin() { }

    public void UpdateLoadMyInfos() { }

    public void LoadMyAvatarUrl() { }

    public void LoadPictureAPI(string url, string id, Action<Texture?, string> callback) { }

    public void LoadPictureUrlAPI(string url, Action<string> callback) { }

    public void TakeScreenShot(string mess) { }

    /// <summary>
    /// Entries must match in full, and anything but an array, a missing node included, gives false.
    /// </summary>
    private static bool ListsPublishing(JsonNode? permissions) =>
        permissions is JsonArray list && list.Any(one => one?.ToString() == PublishActions);
}
