using SableFen.Game.Config;

namespace SableFen.Game.Tests.Config;

public class BattleRulesTests : GameTables
{
    [Fact]
    public void BattlesGoOnPastTheTable()
    {
        Write("ConfigBattleUpBurningTown", BattleHeader, Battle(1, 500, 1.5f, "2;5;7", "1;3"), Battle(-1, 700, 2, "0", "0"));
        var battles = Tables.configBattle;
        Assert.Equal(
            new Dictionary<int, int>
            {
                [2] = 1,
                [5] = 3,
                [7] = 0,
            },
            battles.GetConfigByID(1)!.dicNumberGiftInWave
        );

        var fourth = battles.GetConfigByID(4)!;
        Assert.Equal((4, 3700, 5f), (fourth.battleInfoID, fourth.gamemoney, fourth.biasHealthZombie));
        Assert.Same(fourth, battles.GetConfigByID(4));
        Assert.Equal(300_000, battles.GetConfigByID(5000)!.gamemoney);
        Assert.Equal(700, battles.GetConfigByID(-1)!.gamemoney);
    }

    [Fact]
    public void OneBadGiftCellEmptiesTheBattlesAndSaysWhy()
    {
        Write("ConfigBattleUpBurningTown", BattleHeader, Battle(1, 500, 1, "", "0"));
        Assert.True(Tables.configBattle.isEmpty);
        TestLog.ExpectError("Battle 1 has \"\" among its wave gifts", times: 1);
    }

    [Theory]
    [InlineData(41, 41)]
    [InlineData(46, 46)]
    [InlineData(246, 246)]
    public void EndlessWavesComeAgainUnderNewNumbers(int from, int first)
    {
        var rows = Tables.configEndlessMission.GetConfigEndlessMission(from, from + 4, out var mission);
        Assert.InRange(mission, 7, 9);
        Assert.Equal(Enumerable.Range(first, 5), rows.Select(row => (int)row.Wave).Distinct().Order());
        Assert.All(Tables.configEndlessMission, row => Assert.InRange(row.Wave, 1, 45));
    }

    [Fact]
    public void ATableWithoutBlocksToRepeatEndsTheSearch()
    {
        TestLog.ExpectError("no waves to go on with after wave 45");
        Write("ConfigMissionEndless", string.Join('\t', new ConfigMission().ColumnNames), "1\t1\t1" + new string('\t', 13));
        Assert.Empty(Tables.configEndlessMission.GetConfigEndlessMission(46, 50, out _));
    }

    [Fact]
    public void EverySpotIsUsedBeforeOneComesAgain()
    {
        Write(
            "ConfigEnvironmentPosition",
            "ID\tIDScene\tpX\tpY\tpZ\tiTypeEnviroment",
            "1\t6\t0\t0\t0\t0",
            "2\t6\t0\t0\t0\t1",
            "3\t6\t0\t0\t0\t7",
            "4\t7\t0\t0\t0\t0"
        );
        var spots = Tables.configEnvironmentPosition;
        for (var round = 0; round < 20; round++)
        {
            var drawn = Enumerable.Range(0, 3).Select(_ => spots.GetRadomPosition(6)!.ID).ToList();
            Assert.Equal([1, 2, 3], drawn.Order().Select(id => (int)id));
            Assert.Equal(3, drawn[^1]);
        }

        Assert.Equal([4, null, 4, 4], Enumerable.Range(0, 4).Select(_ => (int?)spots.GetRadomPosition(7)?.ID));
        Assert.Null(spots.GetRadomPosition(8));
    }

    [Fact]
    public void BattlesForTheMapComeFromTheHighestBandAndFromFreePlaces()
    {
        string[] rows =
        [
            Row(1, difficulty: 1, band: 1, place: 10, bonus: false),
            Row(2, difficulty: 1, band: 3, place: 20, bonus: false),
            Row(3, difficulty: 1, band: 3, place: 30, bonus: false),
            Row(4, difficulty: 2, band: 3, place: 40, bonus: false),
            Row(5, difficulty: 3, band: 3, place: 50, bonus: true),
        ];
        Write("ConfigBattleUpBurningTown", [BattleHeader, .. rows]);
        var battles = Tables.configBattle;
        Assert.Equal((3, 30), (battles.GetRandomIDEasy(9, out int place, [20]), place));
        Assert.Equal((4, 40), (battles.GetRandomIDMedium(9, out place, []), place));
        Assert.Equal((5, 50), (battles.GetRandomIDBonus(9, out place, []), place));
        Assert.Equal((0, 0), (battles.GetRandomIDEasy(9, out place, [20, 30]), place));
        TestLog.ExpectError("no battle for level 9 difficult 1", times: 1);
        Assert.Equal([1, 2, 3, 4, 5], Enumerable.Range(0, 200).Select(_ => battles.GetRandBattle()).Distinct().Order());

        static string Row(int id, int difficulty, int band, int place, bool bonus)
        {
            string[] cells = Battle(id, 0, 1, "0", "0").Split('\t');
            (cells[1], cells[2], cells[5], cells[19]) = ($"{difficulty}", $"{band}", $"{place}", bonus ? "2" : "1");
            return string.Join('\t', cells);
        }
    }

    private static string BattleHeader => string.Join('\t', new ConfigBattle().ColumnNames);

    private static string Battle(int id, int cash, float health, string waves, string gifts)
    {
        var cells = Enumerable.Repeat("", 30).ToArray();
        cells[0] = $"{id}";
        cells[6] = $"{cash}";
        cells[15] = waves;
        cells[16] = gifts;
        cells[20] = $"{health}";
        return string.Join('\t', cells);
    }
}
