/*
 * Checks the rules that carry progress beyond the written rows: growth of levels, ranks and
 * armour, repeating achievements, the time of a repeated offer, and the battle pass draw. Where
 * exact numbers matter, a small file is written before its table is first read. Other tests change
 * the player's state and ask the same object again, so their steps depend on their order.
 */
using SableFen.Game.Config;

namespace SableFen.Game.Tests.Config;

public class ProgressRulesTests : GameTables
{
    [Fact]
    public void LevelsRanksAndArmourGrowPastTheirTables()
    {
        Write(
            "ConfigLevelUp",
            "header",
            "1\t1\t100\t0\t10\t1\t0\t\t0",
            "2\t1\t200\t0\t20\t3\t0\t\t0",
            "0\t1\t50\t0\t-15\t9\t0\t\t0"
        );
        // Row 0 holds the growth per level past the last row. Level 5 lies three past level 2: exp
        // is 200 + 3 * 50 = 350, and gameMoney would be 20 - 3 * 15 = -25 but stops at 0. payMoney
        // does not grow and stays 3.
        var level = Tables.configLevelUp.GetConfigByLevel(5)!;
        Assert.Equal((5, 350, 0, 3), (level.level, level.exp, level.gameMoney, level.payMoney));
        // A worked-out level is kept, so asking again gives the same object.
        Assert.Same(level, Tables.configLevelUp.GetConfigByLevel(5));

        Write("ConfigQuestMission", "header", "0\t2\t2147483647", "1\t3\t10");
        // Rank 4 lies three past rank 1: 3 + 3 * 2 = 9 skulls. The reward would overflow and stops
        // at the largest int instead of wrapping round.
        var rank = Tables.configQuestMission.GetMissionRecord(4)!;
        Assert.Equal((4, 9, int.MaxValue), (rank.missionId, rank.numberOfSkull, rank.totalReward));

        Write("ConfigUpgradeArmor", "header", "1\t1\t10\t5\t0\t100", "2\t1\t20\t6\t0\t200", "0\t1\t5\t0\t0\t2000000000");
        // Level 4 lies two past level 2: 20 + 2 * 5 = 30 armour, while a price of 200 + 2 *
        // 2000000000 stops at the largest int.
        var armour = Tables.configUpgradeArmor.GetConfig(4)!;
        Assert.Equal((4, 30, 6, int.MaxValue), (armour.level, armour.valueArmor, armour.percentReduce, armour.price));
    }

    [Fact]
    public void AStepsSpeedIsFoundByItsThreeTypes()
    {
        var steps = new ConfigStepDistance();
        // Two header lines come first. The speed is 1.5 / 0.5 = 3, and the same types in another
        // order find nothing and give 0.
        steps.LoadFromString("names\ntypes\n1231\t12\t3\t1\t1.5\t0.5\n");
        Assert.Equal((3f, 0f), (steps.GetSpeed(12, 3, 1), steps.GetSpeed(12, 1, 3)));
    }

    [Fact]
    public void TheLastAchievementOfARepeatingTypeComesAgainHigher()
    {
        var player = Tables.game.player;
        var last = Tables.configAchievement.Last(row => row.objectiveType == 1);
        player.listAchievedId.Add(last.achievementId);
        // Copied first, because the call below raises the counter on this very row.
        var written = last.counter;
        Assert.Same(last, Tables.configAchievement.GetNextAchievementById(last.achievementId));
        Assert.Equal(written + last.loop, last.counter);
        // The achievement has left the achieved list, so it can be earned again at its higher
        // counter.
        Assert.Empty(player.listAchievedId);
        // The last row of type 21 has no successor and does not repeat.
        Assert.Null(
            Tables.configAchievement.GetNextAchievementById(
                Tables.configAchievement.Last(row => row.objectiveType == 21).achievementId
            )
        );
    }

    [Fact]
    public void AnOfferTakesOverTheTimeOfEachRepeat()
    {
        // Repeats count from 1: the first takes 3600 and the second 7200. A third, past the end of
        // the list, keeps the last time, and at 0 lifeTime_ holds.
        var offer = new RecommendRecord
        {
            lifeTime_ = 86400,
            repeat = 2,
            timePerRepeat = "3600;7200;",
        };
        Assert.Equal(86400, offer.lifeTime);
        Tables.game.player.curPromoRepeat_ = 1;
        Assert.Equal(3600, offer.lifeTime);
        Tables.game.player.curPromoRepeat_ = 2;
        Assert.Equal(7200, offer.lifeTime);
        Tables.game.player.curPromoRepeat_ = 3;
        Assert.Equal(7200, offer.lifeTime);
        Tables.game.player.curPromoRepeat_ = 0;
        Assert.Equal(86400, offer.lifeTime);
    }

    [Fact]
    public void TheBattlePassDrawEndsWithWhatTheTableHolds()
    {
        Write(
            "Quests",
            "header",
            Quest(1, 0, 5),
            Quest(2, 0, 0),
            Quest(3, 1, 0.4f),
            Quest(4, 1, 0.4f),
            Quest(5, 2, 10),
            Quest(6, 3, 10)
        );
        var quests = Tables.LoadConfig<ConfigQuestNew>("quests", "Quests")!;
        var drawn = quests.GetRandomQuestV2(1).Select(quest => quest.id).ToList();
        // A list equals its own distinct values only if no quest was drawn twice.
        Assert.Equal(drawn.Distinct(), drawn);
        // Quests 5 and 6 are alone in their groups with a rate of 10, so they must come up. What
        // groups 0 and 1 give is left to chance and not asserted.
        Assert.Contains(5, drawn);
        Assert.Contains(6, drawn);

        static string Quest(int id, int group, float rate) => $"{id}\t1\t1\t\t\t5\t{rate}\t-1\t0\t{group}";
    }
}
