/*
 * Turns earned kills into event points. Add lets only Earned events through to AddEventScore,
 * which chooses by mission type. Frankenstein kills go into the battle's total rewards and its
 * item drops, while crossbow trial kills go to the battle's crossbow score.
 */
using SableFen.Game.Battle.Flow;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Ui;
using SableFen.Game.Zombies;

namespace SableFen.Game.Events;

/// <summary>What a kill scores in the battles of live events.</summary>
internal static class KillScores
{
    private static VSystem Game => VSystem.instance;

    private static Gameplay Battle => Gameplay.instance;

    public static void Add(CombatEvent happened)
    {
        if (happened.Type == CombatEventType.Earned)
        {
            happened.Zombie.AddEventScore();
        }
    }

    public static void AddEventScore(this ZombieBase zombie)
    {
        // The mission type alone is not enough here: the boss challenge must be switched on and
        // its event running with its download done.
        if (
            Game.missiontype == MissionType.Frankenstein
            && Game.EventStatics.EVENT_BOSS_CHALLENGE
            && Game.lazyEventController.isValidEventTimeAndDownloadDone()
        )
        {
            zombie.AddFrankensteinScore();
        }

        if (Game.missiontype == MissionType.CrossbowEventTrialZombie)
        {
            zombie.AddCrossbowTrialScoreStep2();
        }
    }

    public static void AddFrankensteinScore(this ZombieBase zombie)
    {
        // The event's boss gives 10 points, any other zombie 1.
        int score = LazyEventController.GetFrankensteinScoreByKillZombie(zombie.zombieConfig.zombieId);
        var reward = new ConfigLuckyMissionGiftRecord { typeGift = eTypeLuckyGift.FrankScore, number = score };
        Battle.AddTotalReward(reward);
        // The drop gets a record of its own, so the two calls do not receive the same object.
        Battle.AddItemDrop(new ConfigLuckyMissionGiftRecord(reward));
        // Without a gift display only the floating text is left out; the score has been added
        // already.
        GuiManager.instance.giftController.gift?.ShowTextFrankensteinScore(zombie.AboveHead(1f), score);
    }

    /// <summary>
    /// The table is searched by zombie type, unlike the Frankenstein score, which goes by the
    /// config's zombieId.
    /// </summary>
    public static void AddCrossbowTrialScoreStep2(this ZombieBase zombie) =>
        Battle.AddCrossbowScore(
            ConfigManager.instance.configCrossbowZombieScore.GetScoreByZombieId((int)zombie.ZOMBIE_TYPE),
            zombie.AboveHead(0.25f)
        );
}
