/*
 * Lists how settings, quests, achievements, tutorials, trials and endless mode are carried between
 * the user data and the server. Simple fields get their entry in place, through a lambda that
 * returns the field by reference; quests, chests and other structured data come from members that
 * build a whole entry. EventQuests is the only part that depends on the live event, and it adds
 * nothing for forms without quests.
 */
using SableFen.Game.Core;
using SableFen.Game.Progression;
using static SableFen.Game.PlayerData.CloudValue;
using static SableFen.Protocol.VKKeys;

namespace SableFen.Game.PlayerData;

/// <summary>Settings, quests, tutorials and the battles beside the campaign.</summary>
internal static partial class CloudKeys
{
    /// <summary>
    /// A third argument is the value taken when the server has no such key: tutorials 2 and 3 then
    /// start at step 1, not 0, and TrialAK47 and FirstTimeLootBox become true. Changing one alters
    /// what accounts without the key load. The last playing time is saved from VSystem's
    /// LastTimeOnMap, not from the field, which only loading fills here; VSystem must therefore
    /// exist before a save. Gun use in endless mode has two entries: the first map holds one number
    /// per key, the V2 map a list of numbers, each under its own length key.
    /// </summary>
    private static CloudKey[] Progress(LiveEventKeys live) =>
        [
            Float(VK_USERDATA_KEY_SEENSITIVITY, u => ref u.sensitivity),
            Flag(VK_USERDATA_KEY_IS_ENABLE_SOUND_BACKGROUND, u => ref u.isEnableSoundBG),
            Flag(VK_USERDATA_KEY_IS_ENABLE_SOUND_EFFECT, u => ref u.isEnableSoundEffect),
            Flag(VK_USERDATA_KEY_IS_AUTO_BUY_ARMOR, u => ref u.isAutoBuyAmmo),
            Int(VK_USERDATA_KEY_SHOW_DAMAGE_TYPE, u => ref u.showDamageType),
            Flag(VK_USERDATA_KEY_IS_NOTIFY_DAILY, u => ref u.isNotifyDaily),
            Flag(VK_USERDATA_KEY_IS_NOTIFY_DAILY_QUEST, u => ref u.isNotifyDailyQuest),
            Flag(VK_USERDATA_KEY_IS_NOTIFY_EVENT, u => ref u.isNotifyEvent),
            Flag(VK_USERDATA_KEY_IS_NOTIFY_GUN_REPAIRED, u => ref u.isNotifyGunRepaired),
            Flag(VK_USERDATA_KEY_IS_NOTIFY_PROMO_PACK, u => ref u.isNotifyPromoPack),
            Flag(VK_USERDATA_KEY_IS_USE_NOTIFICATION, u => ref u.isUseNotification),
            Int(VK_USERDATA_KEY_DAILY_RECALL_REWARD_LEVEL, u => ref u.DailyRecallRewardLevel),
            Flag(VK_USERDATA_KEY_IS_GET_3DAYS_REWARD, u => ref u.isGet3DayOffReward),
            Flag(VK_USERDATA_KEY_IS_GET_7DAYS_REWARD, u => ref u.isGet7DayOffReward),
            Flag(VK_USERDATA_KEY_IS_GET_14DAYS_REWARD, u => ref u.isGet14DayOffReward),
            Time(VK_USERDATA_KEY_LAST_LOCAL_TIME_PLAYING, u => ref u.lastLocalTimePlaying) with
            {
                Write = (_, en) => en.addLong(VK_USERDATA_KEY_LAST_LOCAL_TIME_PLAYING, VSystem.instance.LastTimeOnMap),
            },
            Map(VK_USERDATA_KEY_INVENTORY_BOOST_ITEMS_LENGTH, Number, Number, u => ref u.inventoryBoostItem),
            Map(VK_USERDATA_KEY_INVENTORY_BOOST_ITEM_TRIAL_REASON_LENGTH, Number, Number, u =>
                ref u.inventoryBoostItemTrialReason
            ),
            Map(VK_USERDATA_KEY_INVENTORY_BOOST_ITEM_TIME_OF_PLAY_LENGTH, Number, Number, u =>
                ref u.inventoryBoostItemTimeOfPlay
            ),
            Text(VK_USERDATA_KEY_DATA_EVENT, u => ref u.dataEvent),
            Map(VK_USERDATA_KEY_EVENT_ITEMS_LENGTH, Name, Number, u => ref u.eventItems),
            List(VK_USERDATA_KEY_LIST_INT_ACHIEVEDID, Ints, u => ref u.listAchievedId),
            Map(VK_USERDATA_KEY_CURRENT_ACHIEVEMENT_DATA_LENGTH, Code<AchievementType>(), Number, u => ref u.currAchievementData),
            Map(VK_USERDATA_KEY_CURRENT_ACHIEVEMENT_ACTIVE_LENGTH, Code<AchievementType>(), Truth, u =>
                ref u.currAchievementActive
            ),
            Int(VK_USERDATA_KEY_LEVEL_QUEST_MISSION, u => ref u.levelQuestMission),
            Int(VK_USERDATA_KEY_CURRENT_SKULL, u => ref u.currSkull),
            MainQuests,
            ChestSlots,
            FreeChestTimes,
            DailyQuests,
            Flag(VK_USERDATA_KEY_DAILYQUEST_CLAIM_BIG_REWARD, u => ref u.dailyQuestClaimedBigReward),
            Flag(VK_USERDATA_KEY_DAILYQUEST_NEW_FEATURE, u => ref u.dailyQuestNewFeature),
            .. EventQuests(live),
            Map(VK_USERDATA_KEY_QUEST_RECEIVE_STATUS_LENGTH, Number, Truth, u => ref u.questReceivedStatus),
            Map(VK_USERDATA_KEY_QUEST_LOOP_COUNT_LENGTH, Number, Number, u => ref u.questLoopCount),
            Map(VK_USERDATA_KEY_ACHIEVEMENT_LOOP_COUNT_LENGTH, Number, Number, u => ref u.achievementLoopCount),
            Int(VK_USERDATA_KEY_TUTORIAL_STEP, u => ref u.tutorialStep),
            Int(VK_USERDATA_KEY_TUTORIAL2_STEP, u => ref u.tutorialStep2, 1),
            Flag(VK_USERDATA_KEY_TUTORIAL2_ACTIVE_STEP, u => ref u.tutorialStep2Active),
            Int(VK_USERDATA_KEY_TUTORIAL3_STEP, u => ref u.tutorialStep3, 1),
            Flag(VK_USERDATA_KEY_TUTORIAL3_ACTIVE_STEP, u => ref u.tutorialStep3Active),
            List(VK_USERDATA_KEY_CUR_STEP_STORIES, Ints, u => ref u.curStepStories),
            Long(VK_USERDATA_KEY_CUR_DATA_UNLOCK_OBJ, u => ref u.curDataUnlockObj),
            Int(VK_USERDATA_KEY_HAVE_BONUS_MISSION, u => ref u.dayHaveBonusMission),
            Int(VK_USERDATA_KEY_GUN_SALE_ID, u => ref u.idGunSale),
            Int(VK_USERDATA_KEY_BOOST_SALE_ID, u => ref u.idBoostSale),
            Flag(VK_USERDATA_KEY_FIRST_TIME_GUN_TRIAL, u => ref u.FirstTimeGunTrial),
            Flag(VK_USERDATA_KEY_TRIAL_AK47, u => ref u.TrialAK47, true),
            Int(VK_USERDATA_KEY_HAVE_TRIAL_MISSION_IN_DAY, u => ref u.HaveTrialMissionInDay),
            List(VK_USERDATA_KEY_MISSIONTRIGGER_TRIAL_LIST, Ints, u => ref u.MissionTriggerTrial),
            Int(VK_USERDATA_KEY_MISSIONTRIAL_ID, u => ref u.MissionTrialId),
            Int(VK_USERDATA_KEY_TRIAL_SKIN, u => ref u.GunTrialSkin, 0),
            Time(VK_USERDATA_KEY_DATE_TRIGGER_MISSION, u => ref u.DateTriggerMission),
            Flag(VK_USERDATA_KEY_FIRST_TIME_ENDLESSMISSION, u => ref u.FirstTimeEndlessMission),
            Flag(VK_USERDATA_KEY_FIRST_TIME_SHOW_UNLOCK_ENDLESS, u => ref u.FirstTimeShowUnlockEndless),
            Flag(VK_USERDATA_KEY_FIRST_TIME_SHOW_UNLOCK_GUN_TRIAL, u => ref u.FirstTimeShowUnlockGunTrial),
            Flag(VK_USERDATA_KEY_FIRST_TIME_CHALLENGEMISSION, u => ref u.FirstTimeChallengeMission),
            Flag(VK_USERDATA_KEY_FIRST_TIME_LOOTBOX, u => ref u.FirstTimeLootBox, true),
            Int(VK_USERDATA_KEY_CURRENT_ENDLESS_WAVE, u => ref u.CurrentEndlessWave),
            Int(VK_USERDATA_KEY_REMAIN_TIME_OF_PLAY_ENDLESS, u => ref u.RemainTimeOfPlayEndless),
            Int(VK_USERDATA_KEY_CURRENT_ENDLESS_ZOMBIE_KILLED, u => ref u.CurrentEndlessZombieKilled),
            Int(VK_USERDATA_KEY_CURRENT_BONUS_ENDLESS_WAVE, u => ref u.CurrentBonusEndlessWave),
            Time(VK_USERDATA_KEY_TIME_REFRESH_REWARD_ENDLESS, u => ref u.TimeRefreshRewardEndless),
            Time(VK_USERDATA_KEY_TIME_SERVER_REFRESH_REWARD_ENDLESS, u => ref u.TimeServerRefreshRewardEndless),
            Time(VK_USERDATA_KEY_FIRST_TIME_USER_ENTER_THE_GAME, u => ref u.TimeDetectUserViewAds),
            List(VK_USERDATA_KEY_LIST_HAND_SKIN, Ints, u => ref u.listHandSkin),
            Int(VK_USERDATA_KEY_CUR_HAND_SKIN, u => ref u.curHandSkin, 0),
            Int(VK_USERDATA_KEY_BPN_ID, u => ref u.battlePassId),
            Time(VK_USERDATA_KEY_BPN_END_TIME, u => ref u.battlePassNewUserEndTime),
            Flag(VK_USERDATA_KEY_BPN_NEW_AVAILABLE, u => ref u.battlePassNewAvailable),
            Map(VK_USERDATA_KEY_ENDLESS_GUN_USED_LENGTH, Number, Number, u => ref u.EndlessGunUsed),
            Map(VK_USERDATA_KEY_ENDLESS_GUN_USED_V2_LENGTH, Number, Ints, u => ref u.EndlessGunUsed_v2),
            Map(VK_USERDATA_KEY_CHALLENGE_MODE_MISSION_LENGTH, Number, Number, u => ref u.challengeMode_missions),
            Int(VK_USERDATA_KEY_CUR_MISSION_SNIPER, u => ref u.CurMissionSniper),
        ];
}
