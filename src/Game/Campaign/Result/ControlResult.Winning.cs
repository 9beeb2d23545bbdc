/*
 * Books the result of a battle into the player's progress, quests and achievements. ApplyWin and
 * ApplyLoss move on the mode that was played, and except for won Endless and AR battles they leave
 * game.missiontype at Normal, so whatever depends on the kind must read it before. CountWin feeds
 * the quests that need a victory, and CountShots those that do not. CountWin has to come before
 * CountShots, which sets some of the battle's counters back to zero.
 */
using SableFen.Engine;
using SableFen.Game.Campaign.Regions;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Developer;
using SableFen.Game.Events;
using SableFen.Game.Events.GunChallenge;
using SableFen.Game.Progression;
using SableFen.Game.Settings;

namespace SableFen.Game.Campaign.Result;

/// <summary>Progress by the kind of battle, and everybody who counts victories.</summary>
public sealed partial class ControlResult
{
    /// <summary>
    /// Indexed by difficultInfo - 1, so the order must stay easy, normal, hard.
    /// </summary>
    private static readonly DailyQuestType[] questOfDifficulty =
    [
        DailyQuestType.WinEasy,
        DailyQuestType.WinNormal,
        DailyQuestType.WinHard,
    ];

    private static void ApplyWin(BattleConfig record)
    {
        // Max keeps a replay from lowering progress: winning mission 5 with 12 reached leaves 12.
        // A gun trial does not touch it.
        if (!FastPlay.isGunTrial)
        {
            game.userData.curIndexMission = Math.Max(game.userData.curIndexMission, FastPlay.missionID);
        }

        // The order matters towards the end: the missionID case catches whatever kind is not named
        // above it, and just what remains takes a mission off the map.
        switch (game.missiontype)
        {
            case MissionType.Trial:
                WinTrial(record.suggestGun);
                break;
            case MissionType.Sniper:
                // Tested before the count goes up. The win that reaches SniperMissions does not
                // ask for feedback yet; the next one can.
                if (
                    game.userData.CurMissionSniper >= Briefing.ControlMission.SniperMissions
                    && GuiFeedBackSniper.IsShowFeedBackSniper()
                )
                {
                    GuiFeedBackSniper.Show();
                }

                // Capped, so further wins leave the count at SniperMissions.
                game.userData.CurMissionSniper = Math.Min(
                    game.userData.CurMissionSniper + 1,
                    Briefing.ControlMission.SniperMissions
                );
                break;
            case MissionType.Frankenstein:
                game.userData.frankensteinBattelId = 0;
                break;
            case MissionType.RegionMission:
                WinRegionMission(game.regionManager.curRegion);
                break;
            case MissionType.Challenge:
                WinChallenge();
                break;
            case MissionType.CrossbowEventTrialTarget
            or MissionType.CrossbowEventTrialBullseye
            or MissionType.CrossbowEventTrialZombie:
                gui.autoShowMonkeyEvent = true;
                break;
            case MissionType.Endless or MissionType.AR:
                return; // They keep their kind, and the map's last chosen mission is not theirs.
            case var _ when FastPlay.missionID != 0:
                break; // The map's mission was not the one played.
            default:
                game.RemoveMission(game.curMissionSelect);
                break;
        }

        game.missiontype = MissionType.Normal;
    }

    /// <summary>The gun goes back, and is offered for sale on the map.</summary>
    private static void WinTrial(int gun)
    {
        bool offersPack = game.guntrainManager.IsStarterPackTrial(gun);
        // Or-assignment, so an offer already pending is not withdrawn by a gun without a pack.
        game.ShowStarterPackOffer |= offersPack;
        // Either the pack or the single gun is offered: 0 means no gun on sale.
        game.SaleOffTrialGunId = offersPack ? 0 : gun;
        // The backup is restored first, because the next statement clears it.
        game.userData.MissionTrialId = game.BackupTrialMissionId;
        game.userData.GunTrialSkin = game.BackupTrialMissionId = 0;
    }

    private static void WinChallenge()
    {
        // Shared with a loss, which also uses up the first challenge and restores the shop index.
        EndChallenge();
        battle.AddTotalReward(
            new ConfigLuckyMissionGiftRecord
            {
                typeGift = eTypeLuckyGift.Piece,
                number = game.GetCurPieceNum(game.curChallengeDiffSelect),
            }
        );
        // A new challenge for the same gun takes the place of the one just won. Without a current
        // challenge none is created.
        if (game.GetCurChallenge() is { } won)
        {
            game.CreateChallengeMission(won.gunid);
        }
    }

    /// <summary>Won or lost.</summary>
    private static void EndChallenge()
    {
        if (game.userData.FirstTimeChallengeMission)
        {
            game.userData.FirstTimeChallengeMission = false;
            game.CallFirstChallengeMissionComplete();
        }

        GuiChallengeEvent.RestoreIndexInShop();
    }

    private static void ApplyLoss()
    {
        // Must be asked before missiontype is reset below, or a lost challenge would not be ended.
        if (game.missiontype == MissionType.Challenge)
        {
            EndChallenge();
        }

        game.missiontype = MissionType.Normal;
        game.countLoseToAd++;
        game.questManager.Counter(QuestType.Rampage);
        // A loss breaks both streaks, the plain one and the one at full health.
        game.consWin = game.consWinFullHP = 0;
    }

    /// <summary>Pays what the mission promised on the map, then moves on to the next.</summary>
    private static void WinRegionMission(Region region)
    {
        // Each reward is entered twice, as an item drop and in the total. TotalOf reads the total,
        // so gold or cash from here counts towards the video offer.
        foreach (EventReward reward in region.GetRewards(region.curMissionId, region.curMissionType))
        {
            (eTypeLuckyGift kind, byte value) = GiftOf(reward.type);
            battle.AddItemDrop(
                new ConfigLuckyMissionGiftRecord
                {
                    typeGift = kind,
                    value = value,
                    number = reward.number,
                }
            );
            battle.AddTotalReward(
                new ConfigLuckyMissionGiftRecord
                {
                    typeGift = kind,
                    value = value,
                    number = reward.number,
                }
            );
        }

        // Compared before FinishCurMission moves the region on. Replaying an earlier mission
        // leaves the map's index alone.
        if (region.curMissionId == region.GetCurActiveMission(region.curMissionType))
        {
            gui.guiRegionMapController.regionMap?.ResetCurMisionIndex(region.RegionId, region.curMissionType);
        }

        region.FinishCurMission();
    }

    /// <summary>
    /// The value tells consumables apart, 0 for a grenade and 1 for an aid kit. A reward kind not
    /// listed is paid as game money.
    /// </summary>
    private static (eTypeLuckyGift Kind, byte Value) GiftOf(LazyEventRewardEnum reward) =>
        reward switch
        {
            LazyEventRewardEnum.EXP => (eTypeLuckyGift.EXP, 0),
            LazyEventRewardEnum.GOLD => (eTypeLuckyGift.PayMoney, 0),
            LazyEventRewardEnum.ITEM_GRENADE => (eTypeLuckyGift.Consumable, 0),
            LazyEventRewardEnum.ITEM_AIDKIT => (eTypeLuckyGift.Consumable, 1),
            _ => (eTypeLuckyGift.GameMoney, 0),
        };

    private static void CountWin(BattleConfig record)
    {
        QuestManager quests = game.questManager;
        DailyQuestManager today = game.dailyQuestManager;
        quests.Counter(QuestType.WinBattle);
        today.Counter(DailyQuestType.WinBattle);
        // The range also guards the array index. Another difficulty counts as a win without a
        // difficulty quest.
        if (record.difficultInfo is >= 1 and <= 3)
        {
            today.Counter(questOfDifficulty[record.difficultInfo - 1]);
        }

        Count(record.bossID != 0, today: DailyQuestType.KillBoss);
        // Raised in passing, so the quest sees this win included: a streak of 2 is checked as 3.
        // ContinuousWin below relies on the raised value.
        quests.CheckProperty(QuestType.ConsWin, ++game.consWin);
        Count(!battle.isAttacked, QuestType.WinWithoutZombieAttacked);
        Count(headShots == 0, QuestType.WinWithoutHeadShot, DailyQuestType.WinWithoutHeadshot);
        today.Counter(DailyQuestType.ContinuousWin, game.consWin);
        Count(!today.BuyBullet, today: DailyQuestType.NotBuyBullet);
        Count(battle.deadByShotBody == 0, QuestType.WinOnlyHeadShot);
        quests.CheckProperty2(QuestType.WinWithXXBullet, battle.numberOfShootedAmmo);
        Count(battle.numberOfShootedAmmo == 0, QuestType.WinOnlyUseGrenades);
        CountNoDamageWin();
        // Stricter than full health at the end: a player who was hit and healed passes
        // CountNoDamageWin but not this. It needs CountPlayerBehit before ReportAchievements
        // clears it.
        Count(battle.CountPlayerBehit == 0, today: DailyQuestType.NotLostHealth);
        CountNightWin();
    }

    private static void CountNightWin()
    {
        // Hour 0 covers 00:00 to 00:59 by Clock.Now, read when the win is counted and not when the
        // battle began.
        if (Clock.Now.Hour == 0)
        {
            game.achievementManager._Counter(AchievementType.WinBattle0amTo1am);
        }
    }

    private static void CountNoDamageWin()
    {
        // Health is judged as it stands now, so healing counts. A missing player ends the streak
        // just as lost health does.
        game.consWinFullHP = game.player is { } player && player.curHP == player.maxHP ? game.consWinFullHP + 1 : 0;
        if (game.consWinFullHP > 0)
        {
            game.achievementManager.CheckProperty(AchievementType.WinSeriesFullHP, game.consWinFullHP);
        }
    }

    /// <summary>
    /// Raises whichever counters were given, if the condition holds. Callers with one kind of quest
    /// leave the other null.
    /// </summary>
    private static void Count(bool earned, QuestType? quest = null, DailyQuestType? today = null)
    {
        if (!earned)
        {
            return;
        }

        if (quest is { } one)
        {
            game.questManager.Counter(one);
        }

        if (today is { } other)
        {
            game.dailyQuestManager.Counter(other);
        }
    }

    /// <summary>Won or lost, shooting is shooting.</summary>
    private static void CountShots(BattleConfig record)
    {
        int shots = battle.numberOfShootedAmmo;
        // Whole percent, rounded down: 7 hits in 9 shots give 77. A battle without a shot reports
        // 0 instead of dividing by zero.
        game.questManager.CheckProperty(QuestType.Accuracy, shots > 0 ? 100 * battle.numberOfShootedAmmoOnZombie / shots : 0);
        ReportAchievements(record.bossID == 0 ? zombieKilled : 0);
    }

    /// <param name="kills">For the games service, which does not count those of a boss's battle.</param>
    private static void ReportAchievements(int kills)
    {
        VAchievementManager achievements = game.achievementManager;
        // Passed by reference, because Raise clears the battle's own counters once they are
        // reported.
        Raise(AchievementType.KillZBSeriesNoReload, ref battle.CountZBDeadAtOneReload);
        Raise(AchievementType.BehitCount, ref battle.CountPlayerBehit);
        achievements.SubmitAchievement();
        achievements.ReportAchievementHeadShot(battle.CounterHeadShotPerBattle);
        achievements.ReportAchievementKillZombies(kills);

        void Raise(AchievementType type, ref int reached)
        {
            // A count of zero is not reported. Clearing the others keeps a second call from
            // reporting the same battle again.
            if (reached > 0)
            {
                achievements.CheckProperty(type, reached);
                reached = 0;
            }
        }
    }
}
