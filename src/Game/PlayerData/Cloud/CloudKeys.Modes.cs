/*
 * Lists how gifts, friends, challenge mode, regions, rankings and similar fields of the user data
 * are carried to and from the server. An entry joins a key number, a codec and a lambda that
 * returns the field by reference, so one lambda serves both loading and saving; where the two
 * directions differ, a with expression replaces one of them. Most of the list is fixed, but
 * SpecialOffers depends on what the server has announced and MiniEvents on the live event. The
 * result thus describes the moment of the call and has to be built again when either changes.
 */
using static SableFen.Game.PlayerData.CloudValue;
using static SableFen.Protocol.VKKeys;

namespace SableFen.Game.PlayerData;

/// <summary>Gifts, friends, challenges, regions and the seasons.</summary>
internal static partial class CloudKeys
{
    /// <summary>
    /// The region entry is left out while all regions are just started; TrueForAll is also true for
    /// an empty list, and one region further on is enough to include it. The mod inventory goes by
    /// modEquip, not by its own content. hasServerZone is saved as true whatever the field holds,
    /// while loading still fills the field from the server. TicketDays replaces Read so that the
    /// field is assigned on every load, even when the key is missing. The offers are spread into an
    /// array first because OfEvent converts arrays.
    /// </summary>
    private static CloudKey[] Modes(LiveEventKeys live) =>
        [
            Flag(VK_USERDATA_KEY_IS_FIRST_PURCHASE, u => ref u.isFirstPurchase),
            Int(VK_USERDATA_KEY_LANG_USE_2, u => ref u.langUse),
            Text(VK_USERDATA_KEY_COUNTRY_CODE_2, u => ref u.countryCode),
            Int(VK_USERDATA_KEY_DAY_FIRST_GET_GIFT, u => ref u.dayFirstGetGift),
            Int(VK_USERDATA_KEY_CURRENT_GIFT_GOT, u => ref u.countLastDayGift),
            Flag(VK_USERDATA_KEY_IS_RATE_50K, u => ref u.isRate5OK),
            Flag(VK_USERDATA_KEY_IS_RECEIVE_GOLD_LIKE, u => ref u.isReceiveGoldLiked),
            Flag(VK_USERDATA_KEY_IS_FIRST_INVITED, u => ref u.isFirstInvited),
            Flag(VK_USERDATA_KEY_IS_RECEIVE_GOLD_INVITE, u => ref u.isReceiveGoldInvited),
            Int(VK_USERDATA_KEY_NUM_PEOPLE_INVITED, u => ref u.numPeopleInvited),
            Int(VK_USERDATA_KEY_DAY_GET_FREE_FB, u => ref u.dayGetFreeFB),
            List(VK_USERDATA_KEY_USE_GIFT_CODE_LIST, Texts, u => ref u.usedGiftCode),
            Text(VK_USERDATA_KEY_DATA_REVIEW_ZOMBIE, u => ref u.dataPreviewZombie),
            Map(VK_USERDATA_KEY_INVENTORY_OVER_HEAT_LENGTH, Number, Name, u => ref u.inventoryOverHeat),
            Int(VK_USERDATA_KEY_MONEY_GAME_REWARD_LIMMIT, u => ref u.moneyGameRewardLimit),
            Int(VK_USERDATA_KEY_NEW_USER_VERSION, u => ref u.newUserVersion),
            Form(VK_USERDATA_KEY_FIRST_START_TIME, TextCodecs.Long, u => ref u.firstStartTime),
            Text(VK_USERDATA_KEY_AB_TESTING_DDSDK_USER_ID, u => ref u.abTesting_ddsdk_user_id),
            Map(VK_USERDATA_KEY_AB_TESTING_INFOS_V2_LENGTH, Name, Name, u => ref u.firebaseAbTestingInfo),
            Flag(VK_USERDATA_KEY_IS_BADS_START, u => ref u.isTriggerBannerAdsStart),
            Text(VK_USERDATA_KEY_FRIEND_INVITED, u => ref u.friendlist.strInvitedList),
            Flag(VK_USERDATA_KEY_IS_G5_FRIEND_FB, u => ref u.IsGetRewards5FriendsFB),
            Flag(VK_USERDATA_KEY_IS_G10_FRIEND_FB, u => ref u.IsGetRewards10FriendsFB),
            Slots(VK_USERDATA_KEY_REWARDS_FRIENDINFO_LIST, Ints, u => ref u.getRewardsFriendsInfo, 4),
            Int(VK_USERDATA_KEY_NUM_OF_OTHER_FRIENDS, u => ref u.numOfOtherFriend),
            List(VK_USERDATA_KEY_OTHER_INVITED_LIST, Texts, u => ref u.otherInviterList),
            Flag(VK_USERDATA_KEY_IS_NEW_ADS_WORLDMAP, u => ref u.isNewAdsWordMap),
            Int(VK_USERDATA_KEY_INTERSTITIAL_AMOUNT_OF_DAY, u => ref u.intersAmountOfDay),
            Int(VK_USERDATA_KEY_CM_PLAYABLE_COUNTER, u => ref u.challengeMode_playableCounter),
            Time(VK_USERDATA_KEY_CM_TIME_RECHARGE_MARKER, u => ref u.challengeMode_timeRechargeMarker),
            Flag(VK_USERDATA_KEY_CM_ISCHEAT_TIME_USER, u => ref u.challengeMode_isCheatTimeUser),
            Int(VK_USERDATA_KEY_CM_CUR_BATTLE_COUNTER, u => ref u.challengeMode_curbattleCounter),
            Text(VK_USERDATA_KEY_CM_CUR_GUN_NAME, u => ref u.challengeMode_curGunName),
            Flag(VK_USERDATA_KEY_IS_REQ_LOGIN_FB, u => ref u.isReqLoginFacebook),
            .. OfEvent([.. SpecialOffers()]),
            Flag(VK_USERDATA_KEY_IS_FCKING_USERCHEAT, u => ref u.isFckingCheatUser),
            Int(VK_USERDATA_KEY_LIFE_IAP_COUNTER, u => ref u.lifeIAPCounter, 0),
            Flag(VK_USERDATA_KEY_IS_FEEDBACK_SNIPER, u => ref u.isFeedBackSniper),
            Float(VK_USERDATA_KEY_HIGHSCORE_AR, u => ref u.highScoreAR),
            Flag(VK_USERDATA_KEY_FIRSTTIME_PLAY_AR, u => ref u.firstTimePlayAR),
            Int(VK_USERDATA_KEY_COUNT_CLICK_AR, u => ref u.countClickAR),
            MiniEvents(live),
            Form(VK_USERDATA_KEY_REGION, TextCodecs.Regions, u => ref u.regionStoreDatas)
                .Unless(u => u.regionStoreDatas.TrueForAll(region => region.isJustStarted)),
            Text(VK_USERDATA_KEY_MOD_EQUIP, u => ref u.modEquip).Kept().Unless(u => u.modEquip == ""),
            // Whoever has had mods sends an empty inventory too.
            Text(VK_USERDATA_KEY_MOD_INVENTORY, u => ref u.modInventoryData).Kept().Unless(u => u.modEquip == ""),
            Map(VK_USERDATA_KEY_GEAR_INVENTORY_LENGTH, Number, Number, u => ref u.gearInventory),
            Map(VK_USERDATA_KEY_GEAR_EQUIPED_LENGTH, Number, Number, u => ref u.gearEquiped),
            Flag(VK_USERDATA_KEY_WORLDOPS_IS_FINISH_TIER_RANKING, u => ref u.isFinishPersonalTierRanking),
            Int(VK_USERDATA_KEY_WORLDOPS_CUR_TIER, u => ref u.curTierRanking),
            Flag(VK_USERDATA_KEY_PVP_IS_FINISH_TIER_RANKING, u => ref u.isFinishPersonalTierRanking_PvP).Kept(),
            Int(VK_USERDATA_KEY_PVP_CUR_TIER, u => ref u.curTierRanking_PvP).Kept(),
            Energy,
            Int(VK_USERDATA_KEY_MOD_TRADE_SCORE, u => ref u.modTradePoint, 0),
            Int(VK_USERDATA_KEY_DRONE_IN_BATTLE, u => ref u.droneinbattle, 0),
            Flag(VK_USERDATA_KEY_FIRSTTIME_DAILY_REWARD, u => ref u.firstTimeDailyReward),
            Form(VK_USERDATA_KEY_RECOMMENDGUN_INFO, TextCodecs.RecommendedGun, u => ref u.recommendGunInfo)
                .Unless(u => u.recommendGunInfo == null),
            Map(VK_USERDATA_KEY_RECOMMENDGUN_STATUS_LENGTH, Name, Number, u => ref u.recommendGunStatus),
            Text(VK_USERDATA_KEY_WORLDOPS_EVENTCODE, u => ref u.worldOpsEventCode).Kept(),
            Text(VK_USERDATA_KEY_PVP_EVENTCODE, u => ref u.pvpEventCode).Kept(),
            Int(VK_USERDATA_KEY_PIGGYBANK_PIGLEVEL, u => ref u.piggyBank_PigLevel).Kept(),
            Int(VK_USERDATA_KEY_PIGGYBANK_CURSTEP, u => ref u.piggyBank_CurStep).Kept(),
            Time(VK_USERDATA_KEY_PIGGYBANK_BUYINGTIME, u => ref u.piggyBank_BuyingTime).Kept(),
            Flag(VK_USERDATA_KEY_BOUGHT_POCKET_GOLD, u => ref u.boughtPocketOfGold).Kept(),
            List(VK_USERDATA_KEY_GET_DRONE_FROM_LOOTBOX, Ints, u => ref u.getDroneFromLootBox).Kept(),
            Map(VK_USERDATA_KEY_GET_GUN_FROM_LOOTBOX_LENGTH, Number, Number, u => ref u.getGunFromLootBox),
            Int(VK_USERDATA_KEY_PAINPOINT, u => ref u.pvpPainPoint).Kept(),
            // What was paid for and is still to come goes with the price, or another device would lose it or pay it twice.
            Map(VK_USERDATA_KEY_OWED_SPIN_PRIZES_LENGTH, Number, Number, u => ref u.OwedSpinPrizes),
            List(VK_USERDATA_KEY_WAITING_CHESTS, Ints, u => ref u.WaitingChests),
            List(VK_USERDATA_KEY_UNSEEN_OPENING, Ints, u => ref u.UnseenOpening),
            List(VK_USERDATA_KEY_BOUGHT_PASSES, Ints, u => ref u.listBPBoughtEventCode).Kept(),
            Int(VK_USERDATA_KEY_CURRENT_BOX_BONUS_ENDLESS_WAVE, u => ref u.CurrentBoxBonusEndlessWave).Kept(),
            Int(VK_USERDATA_KEY_OWED_RANK, u => ref u.OwedRank, absent: 0),
            Flag(VK_USERDATA_KEY_HAS_SERVER_ZONE, u => ref u.hasServerZone) with
            {
                Write = (_, en) => en.addBoolean(VK_USERDATA_KEY_HAS_SERVER_ZONE, true),
            },
            Form(VK_USERDATA_KEY_SEASON_LADDERS, TextCodecs.DictionaryStringInt, u => ref u.SeasonLadders),
            Form(VK_USERDATA_KEY_TICKET_DAYS, TextCodecs.TicketDays, u => ref u.TicketDays) with
            {
                Read = (u, de) => u.TicketDays = TextCodecs.TicketDays.Read(de.getString(VK_USERDATA_KEY_TICKET_DAYS, "")!),
            },
        ];
}
