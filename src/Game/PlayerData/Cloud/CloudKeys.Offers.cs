/*
 * Lists how sales, spins, promotions, bought packs, gun skins and the live event's values are
 * carried between the user data and the server. The entries up to GunSkins have fixed key numbers;
 * EventValues then appends those that depend on the event, so the length of the array varies with
 * its form. The codecs passed to Map decide how keys and values are stored, and both must fit the
 * types of the dictionary they serve.
 */
using static SableFen.Game.PlayerData.CloudValue;
using static SableFen.Protocol.VKKeys;

namespace SableFen.Game.PlayerData;

/// <summary>Sales, spins, packs and the live event.</summary>
internal static partial class CloudKeys
{
    /// <summary>
    /// The current promotion is saved from curPromo but loaded into curPromo_, so a change to how
    /// either gets its value affects one direction only. Packs takes two length keys because its
    /// data is nested, one for the packs and one for the subpacks. The spin counters are carried as
    /// 3 slots each. Daily pack start times are kept twice, by server and by local time, in
    /// separate dictionaries under separate keys. At the end EventValues adds, for example, 7
    /// entries for FORM2 without a boss challenge.
    /// </summary>
    private static CloudKey[] Offers(LiveEventKeys live) =>
        [
            Time(VK_USERDATA_KEY_TIME_SALE_END, u => ref u.timeSaleEnd),
            Time(VK_USERDATA_KEY_TIME_SALE_BOOST_END, u => ref u.timeSaleBoostEnd),
            Int(VK_USERDATA_KEY_SPENT_STAMPS, u => ref u.SpentStamps).Kept(),
            Int(VK_USERDATA_KEY_PLAY_BATTLE_TIME, u => ref u.playBatleTime),
            Int(VK_USERDATA_KEY_PLAY_FREE_SPIN_TIME, u => ref u.playFreeSpinTime),
            Int(VK_USERDATA_KEY_PLAY_GOLD_SPIN_TIME, u => ref u.playGoldSpinTime),
            Slots(VK_USERDATA_KEY_PLAY_FREE_SPIN_COUNTER, Ints, u => ref u.playFreeSpinCounter, 3),
            Slots(VK_USERDATA_KEY_PLAY_GOLD_SPIN_COUNTER, Ints, u => ref u.playGoldSpinCounter, 3),
            Int(VK_USERDATA_KEY_CASINO_REWARD_CUR_SPIN, u => ref u._totalSpinCount, 0),
            Flag(VK_USERDATA_KEY_CASINO_REWARD_RECEIVE_MS_01, u => ref u.receiveMilestone01),
            Flag(VK_USERDATA_KEY_CASINO_REWARD_RECEIVE_MS_02, u => ref u.receiveMilestone02),
            Flag(VK_USERDATA_KEY_CASINO_REWARD_RECEIVE_MS_03, u => ref u.receiveMilestone03),
            Flag(VK_USERDATA_KEY_IS_SHOWING_PROMO_PACK, u => ref u.isShowingPromoPack),
            Flag(VK_USERDATA_KEY_IS_SHOWING_PROMO_PACK_INTRO, u => ref u.isShowingPromoPackIntro),
            Flag(VK_USERDATA_KEY_IS_PLAYED_SPECOPS1, u => ref u.isPlayedSpecOps1),
            Flag(VK_USERDATA_KEY_IS_PLAYED_MAINMISSION5, u => ref u.isPlayedMainMission5),
            Int(VK_USERDATA_KEY_CURRENT_PROMO_V2, u => ref u.curPromo_, 0) with
            {
                Write = (u, en) => en.addInt(VK_USERDATA_KEY_CURRENT_PROMO_V2, u.curPromo),
            },
            Int(VK_USERDATA_KEY_CURRENT_PROMO_REPEAT, u => ref u.curPromoRepeat_),
            Int(VK_USERDATA_KEY_WATCH_VIDEO_COUNT, u => ref u.watchedVideoCount),
            List(VK_USERDATA_KEY_BOUGHT_PROMOPACK_LIST, Ints, u => ref u.boughtPromoPack),
            List(VK_USERDATA_KEY_BOUGHT_MONEY_COUNTER_LIST, Ints, u => ref u.boughtMoneyCount),
            Packs(VK_USERDATA_KEY_BOUGHT_RECOMMEND_PACK_LENGTH, VK_USERDATA_KEY_BOUGHT_RECOMMEND_SUBPACK_LENGTH, u =>
                ref u.boughtRecommendPack
            ),
            Packs(VK_USERDATA_KEY_IGNORED_RECOMMEND_PACK_LENGTH, VK_USERDATA_KEY_IGNORED_RECOMMEND_SUBPACK_LENGTH, u =>
                ref u.ignoredRecommendPack
            ),
            Map(VK_USERDATA_KEY_BOUGHT_LIMMIT_PACK_LENGTH, Number, Number, u => ref u.boughtLimitedPacks),
            Map(VK_USERDATA_KEY_SERVERTIME_START_DAILYPACK_LENGTH, Number, Ticks, u => ref u.serverTimeStartDailyPacks),
            Map(VK_USERDATA_KEY_LOCALTIME_START_DAILYPACK_LENGTH, Number, Ticks, u => ref u.localTimeStartDailyPacks),
            Map(VK_USERDATA_KEY_LOCALTIME_LAST_DAILYPACK_LENGTH, Number, Ticks, u => ref u.localTimeLastDailyPacks),
            Map(VK_USERDATA_KEY_INVENTORY_BOOST_ITEM_TRIAL_TIME_LENGTH, Number, Ticks, u => ref u.inventoryBoostItemTrialTime),
            Map(VK_USERDATA_KEY_GUN_SKIN_INFO_LENGTH, Name, WideNumber, u => ref u.gunSkinInfo),
            GunSkins,
            .. EventValues(live),
        ];
}
