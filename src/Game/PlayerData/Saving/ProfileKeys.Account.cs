/*
 * Lists the saved keys of the player's settings, identity, money, level, rewards, spins, ads and
 * friends. Each entry ties a stored name to a field by a lambda that returns a reference, so one
 * accessor serves both reading and writing and finds the field afresh at each call. Settings()
 * stands on its own so that it can be saved without the rest, and Account() splices it in, so a
 * setting is added in one place for both. The DefaultUnless rules look at the field itself, so
 * they can judge a loaded value only once it has been put there.
 */
using SableFen.Engine;
using SableFen.Game.Core;
using static SableFen.Game.PlayerData.Saved;

namespace SableFen.Game.PlayerData;

/// <summary>Who the player is, what he owns in money, and his settings.</summary>
internal static partial class ProfileKeys
{
    // Far beyond what anybody plays to, and far below where sums overflow.
    private const int MaxLevel = 60_000;
    /// <summary>
    /// Upper bound for XP and XP_pvp, both of which may start at 0. An int ends at 2,147,483,647,
    /// so even twenty values at this bound add up to 2,000,000,000 and still fit. Raising it
    /// shrinks that room: at 2,000,000,000, adding two such values would already wrap to a negative
    /// number.
    /// </summary>
    private const int MaxExperience = 100_000_000;
    /// <summary>
    /// Upper bound for grenades and aid kits, whose lower bound is 0. The campaign keys use it too,
    /// for the farm mission counter of a region, and there it is exclusive: 99,999,999 passes and
    /// 100,000,000 does not. A change made for the sake of the stocks therefore also moves what
    /// counts as a valid region record.
    /// </summary>
    private const int MaxStock = 100_000_000;

    /// <summary>Kept also while a story forbids saving the profile.</summary>
    public static SavedKey[] Settings() =>
        [
            Float("sensitivity", v => ref v.userData.sensitivity)
                .DefaultUnless(v => v.userData.sensitivity is >= VSystem.minSensitivity and <= VSystem.maxSensitivity),
            Flag("isEnableSoundBG", v => ref v.userData.isEnableSoundBG),
            Flag("isEnableSoundEffect", v => ref v.userData.isEnableSoundEffect),
            Flag("isAutoBuyAmmo", v => ref v.userData.isAutoBuyAmmo),
            Int("showDamageType", v => ref v.userData.showDamageType)
                .DefaultUnless(v => v.userData.showDamageType is >= 0 and <= 2),
            Flag("isNotifyDaily", v => ref v.userData.isNotifyDaily),
            Flag("isNotifyDailyQuest", v => ref v.userData.isNotifyDailyQuest),
            Flag("isNotifyEvent", v => ref v.userData.isNotifyEvent),
            Flag("isNotifyGunRepaired", v => ref v.userData.isNotifyGunRepaired),
            Flag("isNotifyPromoPack", v => ref v.userData.isNotifyPromoPack),
            Flag("isUseNotification", v => ref v.userData.isUseNotification),
            Int("langUse2", v => ref v.userData.langUse),
            Text("countryCode2", v => ref v.userData.countryCode),
        ];

    /// <summary>
    /// The stored names are what finds a value again, so they stay even where the field is called
    /// something else: curGiftGot fills countLastDayGift, and triggerInterstitialAdsStart fills
    /// isTriggerBannerAdsStart. lastLocalTimePlaying is built by hand because its two directions
    /// differ: it writes LastTimeOnMap but reads into userData.lastLocalTimePlaying, so changing
    /// that field alone does not change what is saved. It is stored as text through the Long codec,
    /// must be read as a string, and falls to its default unless IsTime accepts it. level starts at
    /// 1, while level_pvp may be 0.
    /// </summary>
    private static SavedKey[] Account() =>
        [
            // Identity and account
            Text("udid", v => ref v.userData.udid),
            Text("fbid", v => ref v.userData.fbid),
            Text("twid", v => ref v.userData.twid),
            Text("ggid", v => ref v.userData._ggid),
            Form("woid", TextCodecs.Plain, v => ref v.userData._woid, skipEmpty: true),
            Text("woalias", v => ref v.userData.aliasName),
            Float("purchasedMoney", v => ref v.userData.purchasedmoney),
            Int("userType_v2", v => ref v.userData.userType),
            Flag("isLoginGoogle", v => ref v.userData.isLoginGoogle),
            Flag("isSynchonized", v => ref v.userData.isSynchonized),
            Form("restOfCloudCopy", TextCodecs.Bytes, v => ref v.userData.RestOfCloudCopy),
            Form("namedPartOfCloudCopy", TextCodecs.Bytes, v => ref v.userData.NamedPart),
            Text("copyWriter", v => ref v.userData.CopyWriter),
            Text("replaceableCopy", v => ref v.userData.ReplaceableCopy),
            // Balances and progress
            Money("gameMoney", v => ref v.userData.gameMoney),
            Money("payMoney", v => ref v.userData.payMoney),
            Money("pvpMedal", v => ref v.userData.pvpMedal),
            Int("tapjoyMoney", v => ref v.userData.tapjoyMoney),
            Int("level", v => ref v.userData.level, 1, MaxLevel),
            Int("owedRank", v => ref v.userData.OwedRank),
            Int("XP", v => ref v.userData.XP, 0, MaxExperience),
            Int("level_pvp", v => ref v.userData.level_pvp, 0, MaxLevel),
            Int("XP_pvp", v => ref v.userData.XP_pvp, 0, MaxExperience),
            Int("grenadesCount", v => ref v.userData.grenadesCount, 0, MaxStock),
            Int("aidKitCount", v => ref v.userData.aidKitCount, 0, MaxStock),
            Int("curLevelBossMission", v => ref v.userData.curLevelBossMission),
            Int("curIndexMission", v => ref v.userData.curIndexMission),
            Int("countBattleInit", v => ref v.userData.countBattleInit),
            .. Settings(),
            // Returning-player rewards and the timing gift
            Int("DailyRecallRewardLevel", v => ref v.userData.DailyRecallRewardLevel),
            Flag("isGet3DayOffReward", v => ref v.userData.isGet3DayOffReward),
            Flag("isGet7DayOffReward", v => ref v.userData.isGet7DayOffReward),
            Flag("isGet14DayOffReward", v => ref v.userData.isGet14DayOffReward),
            new SavedKey(
                "lastLocalTimePlaying",
                (v, key) => Preferences.SetText(key, TextCodecs.Long.Write(v.LastTimeOnMap)),
                (v, key) => v.userData.lastLocalTimePlaying = TextCodecs.Long.Read(Preferences.Require<string>(key)),
                Keep(v => ref v.userData.lastLocalTimePlaying)
            ).DefaultUnless(v => IsTime(v.userData.lastLocalTimePlaying)),
            Int("totalSpinCount", v => ref v.userData._totalSpinCount),
            Flag("receiveCasinoMs01", v => ref v.userData.receiveMilestone01),
            Flag("receiveCasinoMs02", v => ref v.userData.receiveMilestone02),
            Flag("receiveCasinoMs03", v => ref v.userData.receiveMilestone03),
            // Spin machine and social
            Flag("skipEventPopupToday", v => ref v.userData.skipEventPopupToday),
            Int("showBPQuestInEvent", v => ref v.userData.showBPQuestInEvent),
            Flag("isFirstPurchase", v => ref v.userData.isFirstPurchase),
            Int("playFreeSpinTime", v => ref v.userData.playFreeSpinTime),
            Int("playGoldSpinTime", v => ref v.userData.playGoldSpinTime),
            Slots("playFreeSpinCounter", TextCodecs.IntArrayData, v => ref v.userData.playFreeSpinCounter),
            Slots("playGoldSpinCounter", TextCodecs.IntArrayData, v => ref v.userData.playGoldSpinCounter),
            Int("dayFirstGetGift", v => ref v.userData.dayFirstGetGift),
            Int("curGiftGot", v => ref v.userData.countLastDayGift),
            Flag("isRate5OK", v => ref v.userData.isRate5OK),
            Flag("isReceiveGoldLiked", v => ref v.userData.isReceiveGoldLiked),
            Flag("isFirstInvited", v => ref v.userData.isFirstInvited),
            Flag("isReceiveGoldInvited", v => ref v.userData.isReceiveGoldInvited),
            Int("numPeopleInvited", v => ref v.userData.numPeopleInvited),
            Int("dayGetFreeFB", v => ref v.userData.dayGetFreeFB),
            Form("usedGiftCode", TextCodecs.ListString, v => ref v.userData.usedGiftCode),
            // Ads, A/B groups and friends
            Flag("IsNewAdsWordMap", v => ref v.userData.isNewAdsWordMap),
            Text("abTesting_ddsdk_user_id", v => ref v.userData.abTesting_ddsdk_user_id),
            Form("firebaseAbTestingInfo", TextCodecs.DictionaryStringString, v => ref v.userData.firebaseAbTestingInfo),
            Flag("triggerInterstitialAdsStart", v => ref v.userData.isTriggerBannerAdsStart),
            Text("FriendInvited", v => ref v.userData.friendlist.strInvitedList),
            Flag("IsG5FriendFb", v => ref v.userData.IsGetRewards5FriendsFB),
            Flag("IsG10FriendFb", v => ref v.userData.IsGetRewards10FriendsFB),
            Slots("getRewardsFriendsInfo", TextCodecs.IntArrayData, v => ref v.userData.getRewardsFriendsInfo),
            Int("numOfOtherFriend", v => ref v.userData.numOfOtherFriend),
            Form("otherInviterList", TextCodecs.ListString, v => ref v.userData.otherInviterList),
        ];
}
