/*
 * Keeps the event names in one place for FacebookLogger, which passes them to the event manager as
 * they are. The text is what identifies an event outside the game, so changing it splits the
 * event's history, while renaming a constant affects only the code.
 */
namespace SableFen.Game.Services;

/// <summary>Event names on the social network's dashboard.</summary>
public static class FBEvent
{
    public const string TUTORIAL = "SF_GameTutorials";
    public const string START_EVENT = "SF_StartGame";
    public const string ENTER_GAME = "SF_EnterGame";
    public const string START_MISSION = "SF_StartMission";
    public const string END_MISSION = "SF_EndMission";
    public const string LEVELUP = "SF_LevelUp";
    public const string GAMETIME_ASK_TIME_FROM_3RD_SERVICE = "SF_AskGameTimeFrom3rd";
    public const string EVENT_DELETE_ACCOUNT = "SF_DeleteAccount";
    public const string RATINGGAME = "SF_RatingGame";
    public const string BUYGUN = "SF_BuyGun";
    public const string OPENGAME_FROM_NOTIFICATION = "SF_OpenGameFromNotification";
    public const string LOGINFACEBOOK = "SF_LoginFacebook";
    public const string BOOSTITEMMONITOR = "SF_BoostItemMonitor";
    public const string BOOSTITEMDEBUG = "SF_BoostItemDebug";
    public const string RECEIVEGOLDS = "SF_ReceiveGolds";
    public const string PAYMENTRAW = "SF_PaymentRaw";
    public const string VIEW_INTERSTITIALADS = "SF_ViewInterstitialAds";
    public const string WATCH_VIDEOADS = "SF_WatchVideoAds";
    /// <summary>
    /// Constant and text do not always match word for word: this one is sent as "SF_DailyRewards",
    /// so look up a dashboard name by its text.
    /// </summary>
    public const string CLAIM_DAILYREWARDS = "SF_DailyRewards";
    public const string IMPRESSED_BYADS = "SF_ImpressedByAds";
    public const string BEGIN_DOWNLOADCDN = "SF_Begin_DownloadCDN";
    public const string END_DOWNLOADCDN = "SF_End_DownloadCDN";
}
