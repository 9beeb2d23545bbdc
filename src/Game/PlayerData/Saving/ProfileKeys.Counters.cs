/*
 * Builds the SavedKey entries for sessions, purchases, gift codes, analytics counters and AR play.
 * Each entry ties a stored name to a lambda that returns a reference to the field, so one entry
 * serves saving, loading and restoring. Counters() is spread into ProfileKeys.All, which is filled
 * once when the class is initialised, while the lambdas look the field up in the game they are
 * given on each use. No entry here has a From step, so a value with no stored key keeps what the
 * game held before the load.
 */
using SableFen.Engine;
using SableFen.Game.Core;
using static SableFen.Game.PlayerData.Saved;

namespace SableFen.Game.PlayerData;

/// <summary>Sessions and statistics.</summary>
internal static partial class ProfileKeys
{
    /// <summary>
    /// GameClock saves itself under its own key: loading here only demands that a text is there,
    /// and the restoring action does nothing. Time entries accept ticks from 0 to the start of the
    /// year 8000, and a value outside falls back to the one before the load.
    /// trk_timeSpanToEnterGame also allows -1, so -1 loads, while -5 is logged and left out. With
    /// skipEmpty, a hand skin list whose text is empty is not written and the stored one stays. A
    /// null text writes nothing either.
    /// </summary>
    private static SavedKey[] Counters() =>
        [
            // Sessions, purchases and gift codes
            Int("SessionId", v => ref v.userData.sessionId),
            Flag("IsFirstIAPSession", v => ref v.userData.isFirstIAPSession),
            Int("NumberOf100Pack", v => ref v.userData.numberOf100Pack),
            Int("NumberOf50Pack", v => ref v.userData.numberOf50Pack),
            Flag("SkipTracking", v => ref v.userData.skipTracking),
            Int("NewUserVersion", v => ref v.userData.newUserVersion),
            new SavedKey(GameClock.Key, (_, _) => GameClock.Save(), (_, key) => Preferences.Require<string>(key), _ => () => { }),
            Time("FirstStartTime", v => ref v.userData.firstStartTime),
            Long("playingTimeInMin", v => ref v.playingTimeInMin),
            Int("playingTimeInDay", v => ref v.playingTimeInDay),
            Long("serverTimeStartPlayingGame", v => ref v.serverTimeStartPlayingGame),
            Int("playingSession", v => ref v.playingSession),
            Int("playingFailed", v => ref v.playingFailed),
            Flag("isPurchasedGold", v => ref v.isPurchasedGold),
            Int("purchasedCount", v => ref v.purchasedCount),
            Text("prevPurchased", v => ref v.prevPurchased),
            Int("enterGiftCodeFailed", v => ref v.enterGiftCodeFailed),
            Float("realTimeLockGiftCode", v => ref v.realTimeLockGiftCode),
            Text("dataPreviewZombie", v => ref v.userData.dataPreviewZombie),
            Form("inventoryOverHeat", TextCodecs.DictionaryIntString, v => ref v.userData.inventoryOverHeat),
            Int("moneyGameRewardLimit", v => ref v.userData.moneyGameRewardLimit),
            // Hand skins, analytics counters and AR mode
            Flag("isFeedBackSniper", v => ref v.userData.isFeedBackSniper),
            Form("listHandSkin", TextCodecs.ListInt, v => ref v.userData.listHandSkin, skipEmpty: true),
            Int("curHandSkin", v => ref v.userData.curHandSkin),
            Int("trk_totalGolds", v => ref v.trk_totalGolds),
            Int("trk_totalCashes", v => ref v.trk_totalCashes),
            Int("trk_totalGrenades", v => ref v.trk_totalGrenades),
            Int("trk_totalAidKits", v => ref v.trk_totalAidKits),
            Int("trk_totalEndlessPlayedCounter", v => ref v.trk_totalEndlessPlayedCounter),
            Int("trk_totalChallengePlayedCounter", v => ref v.trk_totalChallengePlayedCounter),
            Int("trk_totalMainMissionPlayedCounter", v => ref v.trk_totalMainMissionPlayedCounter),
            Int("trk_totalSessionPerDay", v => ref v.trk_totalSessionPerDay),
            Int("trk_totalGrenadesUsed", v => ref v.trk_totalGrenadesUsed),
            Int("trk_totalAidKitUsed", v => ref v.trk_totalAidKitUsed),
            Int("trk_totalSkipQuest", v => ref v.trk_totalSkipQuest),
            Int("trk_totalCompletedDailyQuest", v => ref v.trk_totalCompletedDailyQuest),
            Int("trk_totalRebornCounter", v => ref v.trk_totalRebornCounter),
            Long("trk_timeSpanToEnterGame", v => ref v.trk_timeSpanToEnterGame)
                .DefaultUnless(v => v.trk_timeSpanToEnterGame == -1 || IsTime(v.trk_timeSpanToEnterGame)),
            Int("lifeIAPCounter", v => ref v.userData.lifeIAPCounter),
            Float("highScoreAR", v => ref v.userData.highScoreAR),
            Flag("firstTimePlayAR", v => ref v.userData.firstTimePlayAR),
            Int("countClickAR", v => ref v.userData.countClickAR),
            Flag("restoredPurchase", v => ref v.isUsedRestoreNonConsumablePurchaseInThisDevice),
            Int("requestLoginFBCounter", v => ref v.popupRequestLoginFacebookTimelifeCounter),
            Time("timerecordToPlayingGame", v => ref v.timeToPlayingGameRecordOnceAtBeginning),
            Int("sessionPlayingGamePerDay", v => ref v.sessionPlayingGamePerDay),
        ];
}
