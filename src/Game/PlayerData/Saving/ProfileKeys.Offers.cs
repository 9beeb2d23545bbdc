/*
 * Builds the SavedKey entries for sales, spins, promotional packs, action points, the piggy bank
 * and loot box rewards. Offers() is spread into ProfileKeys.All, and each entry reaches its field
 * through a reference, so saving, loading and restoring use the same place. The stored name is
 * independent of the field: "curPromo_v2" holds curPromo_, and "local_store_stamps_spent" holds
 * SpentStamps. A field can therefore be renamed freely, but a changed stored name leaves the old
 * value unread. Collections go through a text codec, and a text that its codec cannot read fails
 * the load.
 */
using SableFen.Engine;
using static SableFen.Game.PlayerData.Saved;

namespace SableFen.Game.PlayerData;

/// <summary>Sales, packs, spins and what else the shops remember.</summary>
internal static partial class ProfileKeys
{
    /// <summary>
    /// The spin entries use Slots, which needs an array already in the field: with three slots in
    /// the game, a stored text of two is ignored and one of four is taken whole. listAPTypes is
    /// written by WriteAP, which gets no key, so the name it writes under must match this one.
    /// piggyBank_BuyingTime is stored as a float and turned into a whole number on loading, so both
    /// sides must keep the float type. Form writes nothing for a null value, as recommendGunInfo
    /// may be. Time entries out of range fall back to the value before the load.
    /// </summary>
    private static SavedKey[] Offers() =>
        [
            // Sales, sniper and battle pass for new players
            Int("dayHaveBonusMission", v => ref v.userData.dayHaveBonusMission),
            Int("idGunSale", v => ref v.userData.idGunSale),
            Int("CurMissionSniper", v => ref v.userData.CurMissionSniper),
            Time("timeSaleEnd", v => ref v.userData.timeSaleEnd),
            Time("timePopupRemindFB", v => ref v.userData.timePopupRemindFB),
            Int("idBoostSale", v => ref v.userData.idBoostSale),
            Time("timeSaleBoostEnd", v => ref v.userData.timeSaleBoostEnd),
            Int("battlePassId", v => ref v.userData.battlePassId),
            Time("battlePassNewUserEndTime", v => ref v.userData.battlePassNewUserEndTime),
            Flag("battlePassNewAvailable", v => ref v.userData.battlePassNewAvailable),
            Int("local_store_stamps_spent", v => ref v.userData.SpentStamps),
            // Free spins, offers and packs
            Slots("numOfFreeSpin", TextCodecs.IntArrayData, v => ref v.userData.numOfFreeSpin),
            Slots("lastTimeFreeSpin", TextCodecs.LongArrayData, v => ref v.userData.lastTimeFreeSpin),
            Slots("remainFreeSpinTime", TextCodecs.FloatArrayData, v => ref v.userData.remainFreeSpinTime),
            Form("owedSpinPrizes", TextCodecs.DictionaryIntInt, v => ref v.userData.OwedSpinPrizes),
            Time("lastTimeOpenPromoPack", v => ref v.userData.lastTimeOpenPromoPack),
            Time("lastTimeWaitPromoPack", v => ref v.userData.lastTimeWaitPromoPack),
            Time("lastTimeOpenSpecialPack", v => ref v.userData.lastTimeOpenSpecialCashPack),
            Int("crtIdSpecialCashPack", v => ref v.userData.curIdSpecialCashPackByGun),
            Int("playBatleTime", v => ref v.userData.playBatleTime),
            Flag("isShowingPromoPack", v => ref v.userData.isShowingPromoPack),
            Flag("isShowingPromoPackIntro", v => ref v.userData.isShowingPromoPackIntro),
            Flag("isPlayedSpecOps1", v => ref v.userData.isPlayedSpecOps1),
            Flag("isPlayedMainMission5", v => ref v.userData.isPlayedMainMission5),
            Int("curPromo_v2", v => ref v.userData.curPromo_),
            Int("curPromoRepeat", v => ref v.userData.curPromoRepeat_),
            Int("watchedVideoCount", v => ref v.userData.watchedVideoCount),
            Form("boughtPromoPack", TextCodecs.ListInt, v => ref v.userData.boughtPromoPack),
            Form("boughtMoneyCount", TextCodecs.ListInt, v => ref v.userData.boughtMoneyCount),
            Form("boughtRecommendPack", TextCodecs.DictionaryRecommendInfo, v => ref v.userData.boughtRecommendPack),
            Form("ignoredRecommendPack", TextCodecs.DictionaryRecommendInfo, v => ref v.userData.ignoredRecommendPack),
            Form("boughtLimitedPacks", TextCodecs.DictionaryIntInt, v => ref v.userData.boughtLimitedPacks),
            Form("serverTimeStartDailyPacks", TextCodecs.DictionaryIntLong, v => ref v.userData.serverTimeStartDailyPacks),
            Form("localTimeStartDailyPacks", TextCodecs.DictionaryIntLong, v => ref v.userData.localTimeStartDailyPacks),
            Form("localTimeLastDailyPacks", TextCodecs.DictionaryIntLong, v => ref v.userData.localTimeLastDailyPacks),
            // Action points, recommendations, piggy bank and the rest
            new(
                "listAPTypes",
                (v, _) => v.WriteAP(),
                (v, key) => v.ReadAP(Preferences.Require<string>(key)),
                Keep(v => ref v.userData.AP)
            ),
            Form("recommendGunInfo", TextCodecs.RecommendedGun, v => ref v.userData.recommendGunInfo),
            Form("recommendGunStatus", TextCodecs.DictionaryStringInt, v => ref v.userData.recommendGunStatus),
            Int("dayOfWaitingGift", v => ref v.userData.DayOfWaitingGift),
            Flag("firstTimeDailyReward", v => ref v.userData.firstTimeDailyReward),
            Text("worldOpsEventCode", v => ref v.userData.worldOpsEventCode),
            Text("pvpEventCode", v => ref v.userData.pvpEventCode),
            Int("piggyBank_PigLevel", v => ref v.userData.piggyBank_PigLevel),
            Int("piggyBank_CurStep", v => ref v.userData.piggyBank_CurStep),
            new(
                "piggyBank_BuyingTime",
                (v, key) => Preferences.SetFloat(key, v.userData.piggyBank_BuyingTime),
                (v, key) => v.userData.piggyBank_BuyingTime = (long)Preferences.Require<float>(key),
                Keep(v => ref v.userData.piggyBank_BuyingTime)
            ),
            Flag("boughtPocketOfGold", v => ref v.userData.boughtPocketOfGold),
            Form("getDroneFromLootBox", TextCodecs.ListInt, v => ref v.userData.getDroneFromLootBox),
            Form("unseenOpening", TextCodecs.ListInt, v => ref v.userData.UnseenOpening),
            Form("waitingChests", TextCodecs.ListInt, v => ref v.userData.WaitingChests),
            Form("getGunFromLootBox", TextCodecs.DictionaryIntInt, v => ref v.userData.getGunFromLootBox),
            Int("pvpPainPoint", v => ref v.userData.pvpPainPoint),
            Text("crosspromotionquests", v => ref v.userData.CrossPromotionQuests),
        ];
}
