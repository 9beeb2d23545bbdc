/*
 * Passes a finished battle's figures on to quests, daily quests and achievements. CountWin handles
 * what only a victory earns and keeps the win streaks in game, while CountShots reports accuracy
 * and then the achievements. CountWin must run before CountShots, because ReportAchievements sets
 * battle.CountPlayerBehit to 0 and CountWin still needs it to tell whether the player was hit.
 */
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Progression;

namespace SableFen.Game.Campaign.Settlement;

/// <summary>Quests, daily quests and achievements that a whole battle counts for.</summary>
public sealed partial class BattleSettlement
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

    private void CountWin(BattleConfig record)
    {
        QuestManager quests = game.questManager;
        DailyQuestManager today = game.dailyQuestManager;
        quests.Counter(QuestType.WinBattle);
        today.Counter(DailyQuestType.WinBattle);
        // The range check guards the array: 1 to 3 become index 0 to 2, and another difficulty
        // counts for none of these quests.
        if (record.difficultInfo is >= 1 and <= 3)
        {
            today.Counter(questOfDifficulty[record.difficultInfo - 1]);
        }

        CountIf(record.bossID != 0, today: DailyQuestType.KillBoss);
        // The streak grows here, before ContinuousWin below reads it, so this win is included.
        quests.CheckProperty(QuestType.ConsWin, -1, ++game.consWin);
        CountIf(!battle.isAttacked, QuestType.WinWithoutZombieAttacked);
        CountIf(Tally.headShots == 0, QuestType.WinWithoutHeadShot, DailyQuestType.WinWithoutHeadshot);
        today.Counter(DailyQuestType.ContinuousWin, game.consWin);
        CountIf(!today.BuyBullet, today: DailyQuestType.NotBuyBullet);
        CountIf(battle.deadByShotBody == 0, QuestType.WinOnlyHeadShot);
        quests.CheckProperty2(QuestType.WinWithXXBullet, battle.numberOfShootedAmmo);
        CountIf(battle.numberOfShootedAmmo == 0, QuestType.WinOnlyUseGrenades);
        CountNoDamageWin();
        CountIf(battle.CountPlayerBehit == 0, today: DailyQuestType.NotLostHealth);
        CountNightWin();
    }

    private static void CountNightWin()
    {
        // Hour 0 covers 00:00 to 00:59 by the game's clock.
        if (Clock.Now.Hour == 0)
        {
            game.achievementManager._Counter(AchievementType.WinBattle0amTo1am);
        }
    }

    private static void CountNoDamageWin()
    {
        // A win at less than full health, or without a player, ends the streak: after three full
        // wins, 80 of 100 health gives 0 and 100 of 100 gives 4.
        game.consWinFullHP = game.player is { } player && player.curHP == player.maxHP ? game.consWinFullHP + 1 : 0;
        if (game.consWinFullHP > 0)
        {
            game.achievementManager.CheckProperty(AchievementType.WinSeriesFullHP, game.consWinFullHP);
        }
    }

    /// <summary>
    /// Either target may be left out; a null one is skipped.
    /// </summary>
    private static void CountIf(bool earned, QuestType? quest = null, DailyQuestType? today = null)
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
    private void CountShots(BattleConfig record)
    {
        int shots = battle.numberOfShootedAmmo;
        // Hits in percent: 8 of 10 shots give 80. A battle without a shot gives 0 instead of
        // dividing by zero.
        game.questManager.CheckProperty(QuestType.Accuracy, shots > 0 ? 100 * battle.numberOfShootedAmmoOnZombie / shots : 0);
        ReportAchievements(record.bossID == 0 ? Tally.zombieKilled : 0);
    }

    /// <param name="kills">For the games service, which does not count those of a boss's battle.</param>
    private void ReportAchievements(int kills)
    {
        VAchievementManager achievements = game.achievementManager;
        Raise(AchievementType.KillZBSeriesNoReload, ref battle.CountZBDeadAtOneReload);
        Raise(AchievementType.BehitCount, ref battle.CountPlayerBehit);
        achievements.SubmitAchievement();
        achievements.ReportAchievementHeadShot(battle.CounterHeadShotPerBattle);
        achievements.ReportAchievementKillZombies(kills);

        // The counter is taken by reference and cleared once reported, so a second call does not
        // report the same figure again.
        void Raise(AchievementType type, ref int reached)
        {
            if (reached > 0)
            {
                achievements.CheckProperty(type, reached);
                reached = 0;
            }
        }
    }
}
