/*
 * Lists the saved keys of the tutorial, gun trials, endless and challenge modes, quests, loot
 * boxes, regions and mods. Most entries lead into userData, but the win streaks, the endless play
 * count and time, and the daily challenge counters lie on the outer object, so a reset or copy of
 * userData alone does not touch them. Saved regions must also pass AreRegions, which refuses the
 * whole list for one bad record: two records of region 3 leave one distinct region out of two and
 * fail, as does a farm counter of 0, while an empty list passes.
 */
using SableFen.Engine;
using SableFen.Game.Config;
using static SableFen.Game.PlayerData.Saved;

namespace SableFen.Game.PlayerData;

/// <summary>Missions, modes, tutorial and quests.</summary>
internal static partial class ProfileKeys
{
    /// <summary>
    /// The two hand-built endless keys have an empty write step, since the loadout screen stores
    /// them; a change to their form must be made there as well. LasttimePlayEndless is text holding
    /// ticks, and IsTime is asked before the DateTime is built, because that constructor throws for
    /// ticks out of its range; a refused value gives the default date. PlayEndlessPerDayCounter is
    /// read as an int, not as text. dailyQuestData keeps three fields under one name, two flags and
    /// the quests, so they are saved and loaded together.
    /// </summary>
    private static SavedKey[] Campaign() =>
        [
            // Tutorial
            Int("_tutorialStep", v => ref v.userData.tutorialStep),
            Int("_tutorialStep2", v => ref v.userData.tutorialStep2),
            Flag("_tutorialStep2Act", v => ref v.userData.tutorialStep2Active),
            Int("_tutorialStep3", v => ref v.userData.tutorialStep3),
            Flag("_tutorialStep3Act", v => ref v.userData.tutorialStep3Active),
            Form("curStepStories", TextCodecs.ListInt, v => ref v.userData.curStepStories),
            Long("curDataUnlockObj", v => ref v.userData.curDataUnlockObj),
            // Gun trial
            Flag("FirstTimeGunTrial", v => ref v.userData.FirstTimeGunTrial),
            Flag("TrialAK47", v => ref v.userData.TrialAK47),
            Int("HaveTrialMissionInDay", v => ref v.userData.HaveTrialMissionInDay),
            Int("MissionTrialId", v => ref v.userData.MissionTrialId),
            Int("GunTrialSkin", v => ref v.userData.GunTrialSkin),
            Form("MissionTriggerTrial", TextCodecs.ListInt, v => ref v.userData.MissionTriggerTrial, skipEmpty: true),
            Time("DateTriggerMission", v => ref v.userData.DateTriggerMission),
            // Endless mode and first-time flags
            Flag("FirstTimeEndlessMission", v => ref v.userData.FirstTimeEndlessMission),
            Flag("FirstTimeShowUnlockEndless", v => ref v.userData.FirstTimeShowUnlockEndless),
            Flag("FirstTimeShowUnlockGunTrial", v => ref v.userData.FirstTimeShowUnlockGunTrial),
            Flag("FirstTimeChallengeMission", v => ref v.userData.FirstTimeChallengeMission),
            Flag("FirstTimeLootBox", v => ref v.userData.FirstTimeLootBox),
            Int("CurrentEndlessWave", v => ref v.userData.CurrentEndlessWave),
            Int("RemainTimeOfPlayEndless", v => ref v.userData.RemainTimeOfPlayEndless),
            Int("CurrentEndlessZombieKilled", v => ref v.userData.CurrentEndlessZombieKilled),
            Int("CurrentBonusEndlessWave", v => ref v.userData.CurrentBonusEndlessWave),
            Int("CurrentBoxBonusEndlessWave", v => ref v.userData.CurrentBoxBonusEndlessWave),
            Time("TimeRefreshRewardEndless", v => ref v.userData.TimeRefreshRewardEndless),
            Time("TimeServerRefreshRewardEndless", v => ref v.userData.TimeServerRefreshRewardEndless),
            Time("TimeDetectUserViewAds", v => ref v.userData.TimeDetectUserViewAds),
            // The loadout screen writes these two.
            new SavedKey(
                "LasttimePlayEndless",
                (_, _) => { },
                (v, key) =>
                    v.battleEndlessLasttime =
                        TextCodecs.Long.Read(Preferences.Require<string>(key)) is var ticks && IsTime(ticks)
                            ? new DateTime(ticks)
                            : default,
                Keep(v => ref v.battleEndlessLasttime)
            ),
            new SavedKey(
                "PlayEndlessPerDayCounter",
                (_, _) => { },
                (v, key) => v.battleEndlessPlayedPerDay = Preferences.Require<int>(key),
                Keep(v => ref v.battleEndlessPlayedPerDay)
            ),
            Form("EndlessGunUsed", TextCodecs.DictionaryIntInt, v => ref v.userData.EndlessGunUsed),
            Form("EndlessGunUsed_v2", TextCodecs.DictionaryIntIntArray, v => ref v.userData.EndlessGunUsed_v2),
            Form("challengeMode_missions", TextCodecs.DictionaryIntInt, v => ref v.userData.challengeMode_missions),
            Form("CutSceneMapPlayed", TextCodecs.ListInt, v => ref v.userData.CutSceneMapPlayed, skipEmpty: true),
            // Achievements and quests
            Form("listAchievementId", TextCodecs.ListInt, v => ref v.userData.listAchievedId),
            Form("listBattleWaitInit", TextCodecs.ListInt, v => ref v.userData.listBattleWaitInit),
            Form("currAchievementData", TextCodecs.AchievementData, v => ref v.userData.currAchievementData),
            Form("currAchievementActive", TextCodecs.AchievementActive, v => ref v.userData.currAchievementActive),
            Form("adsWatchForBattleChest", TextCodecs.DictionaryIntInt, v => ref v.userData.adsWatchForBattleChest),
            Int("consWin", v => ref v.consWin),
            Int("consWinFullHP", v => ref v.consWinFullHP),
            Int("levelQuestMission", v => ref v.userData.levelQuestMission),
            Int("currSkull", v => ref v.userData.currSkull),
            Form("questMissionData", TextCodecs.QuestMissionData, v => ref v.userData.questMissionData),
            Form("questReceivedStatus", TextCodecs.QuestReceivedStatus, v => ref v.userData.questReceivedStatus),
            Form("questLoopCount", TextCodecs.DictionaryIntInt, v => ref v.userData.questLoopCount),
            Form("achievementLoopCount", TextCodecs.DictionaryIntInt, v => ref v.userData.achievementLoopCount),
            Flag("hasOwnedFortune", v => ref v.userData.hasOwnedFortune),
            // Challenge mode and special offers
            Int("CMPlayableCounter", v => ref v.userData.challengeMode_playableCounter),
            Time("CMTimeRChargeMarker", v => ref v.userData.challengeMode_timeRechargeMarker),
            Flag("CMCheatTimeUser", v => ref v.userData.challengeMode_isCheatTimeUser),
            Int("CMCurBattleCounter", v => ref v.userData.challengeMode_curbattleCounter),
            Text("CMCurGunName", v => ref v.userData.challengeMode_curGunName),
            Flag("IsReqLoginFB", v => ref v.userData.isReqLoginFacebook),
            Int("CMPlayedPerDayCounter", v => ref v.playedChallengeModeCounterPerday),
            Int("CMBoughtChallengeTurnCounterPerDay", v => ref v.boughtChallengeTurnCounterPerday),
            // Daily quests, loot boxes, event quests and mini events
            Flagged(
                "dailyQuestData",
                TextCodecs.FlaggedQuests<DailyQuestData>(),
                v => ref v.userData.dailyQuestClaimedBigReward,
                v => ref v.userData.dailyQuestNewFeature,
                v => ref v.userData.dailyQuestData
            ),
            Form("lootBoxData", TextCodecs.LootBoxData, v => ref v.userData.LootBoxSlots),
            Form(
                "lootBoxFreeTimeInfo",
                TextCodecs.LootBoxFreeTimeInfo,
                v => ref v.userData.LootBoxSlots_NextFreeTime,
                skipEmpty: true
            ),
            // Regions, mods and season modes
            Form("regionStoreDatas", TextCodecs.Regions, v => ref v.userData.regionStoreDatas, skipEmpty: true)
                .Only(v => AreRegions(v.userData.regionStoreDatas)),
            Flag("willShowSpecOpsFinish", v => ref v.userData.willShowSpecOpsFinish),
            Text("modEquip", v => ref v.userData.modEquip),
            Text("modInventoryData", v => ref v.userData.modInventoryData),
            Form("gearInventory", TextCodecs.DictionaryIntInt, v => ref v.userData.gearInventory),
            Form("gearEquiped", TextCodecs.DictionaryIntInt, v => ref v.userData.gearEquiped),
            Int("curTierRanking", v => ref v.userData.curTierRanking),
            Flag("isFinishPersonalTierRanking", v => ref v.userData.isFinishPersonalTierRanking),
            Int("curWorldOpsDiff", v => ref v.userData.curWorldOpsDiff),
            Int("curTierRanking_PvP", v => ref v.userData.curTierRanking_PvP),
            Flag("isFinishPersonalTierRanking_PvP", v => ref v.userData.isFinishPersonalTierRanking_PvP),
            Int("modTradePoint", v => ref v.userData.modTradePoint),
            Int("droneinbattle", v => ref v.userData.droneinbattle),
        ];

    /// <summary>Each record is of a region of its own that this game has, and counts from 1.</summary>
    private static bool AreRegions(List<RegionStoreData> regions) =>
        regions.DistinctBy(one => one.region).Count() == regions.Count
        && regions.TrueForAll(one =>
            ConfigManager.instance.configRegion.GetConfigById(one.region) != null
            && one is { curmainmisson: >= 1, curspecialmission: >= 1, curfarmmission: >= 1 and < MaxStock }
        );
}
