/*
 * Covers the rules of small battle tables: combo gold, gun trials, lucky gifts, boss tokens and
 * the round of gun challenges. Most tests put a short file in front and read it through
 * ConfigManager, so file choice and parsing take part as well. The last one parses text directly
 * into new tables. Where a result is random, the rows are chosen so that the asserted part is
 * certain or as good as certain.
 */
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Fx;

namespace SableFen.Game.Tests.Config;

public sealed class SmallBattleTableTests : GameTables
{
    [Fact]
    public void A_combo_gets_a_copy_of_the_last_row_that_it_reaches()
    {
        // A combo of 4 lies below the first row, and so gives null.
        Assert.Null(Tables.configCombo.GetGoldAtCombo(4));
        // Combos 19 and 10 reach the same row. Emptying the gold of one result must not show in
        // the other, which holds only while each call hands out a copy.
        Tables.configCombo.GetGoldAtCombo(19)!.gold = 0;
        Assert.Equal(
            (25, EffectID.MegaKill),
            Tables.configCombo.GetGoldAtCombo(10) is { } row ? (row.gold, row.eSound) : default
        );
    }

    [Fact]
    public void A_guns_trial_is_drawn_from_both_ends_of_its_range()
    {
        Write("ConfigGunTrainMissionDetail", "gunId\tgunName\tbattleMin\tbattleMax", "4\tAK47\t7\t8");
        ConfigGunTrainMissionDetail table = Tables.configGunTrainMissionDetail;
        // Both ends belong to the range. If 7 and 8 are equally likely, sixty draws miss one of
        // them with a chance of about 1 in 2 to the power of 59.
        Assert.Equal([7, 8], Enumerable.Range(0, 60).Select(_ => table.GetTrainMissionByGun(4)).Distinct().Order());
        Assert.Equal(0, table.GetTrainMissionByGun(5));
    }

    [Fact]
    public void A_lucky_mission_pays_four_gifts_of_different_kinds_at_most()
    {
        Write(
            "ConfigLuckyMissionGift",
            "ID\tType\tvalue\tnumber\tpercent",
            "1\t0\t0\t5\t0",
            "2\t1\t0\t5\t100",
            "3\t1\t0\t9\t100",
            "4\t2\t0\t1\t100",
            "5\t3\t0\t1\t100",
            "6\t4\t0\t1\t100",
            "7\t5\t0\t1\t100"
        );
        // Row 1 has no chance at 0 percent, and row 3 repeats the Type of row 2. Of the five kinds
        // left the first four are paid, so row 7 goes without.
        Assert.Equal([2, 4, 5, 6], Tables.configLuckyMissionGift.GetRandomListLuckyMissionGift().Select(gift => (int)gift.ID));
    }

    [Theory]
    [InlineData(0, "")]
    [InlineData(7, "7")]
    [InlineData(25, "5 2 2 2 2 2 2 2 2 2 2")]
    public void A_boss_s_tokens_come_in_gifts_that_add_up(int tokens, string gifts)
    {
        // 25 tokens come as one gift of 5 and ten of 2, while 7 stay in a single gift and 0 gives
        // none at all.
        new SceneObject("System").Add<VSystem>().EventStatics.KILL_BOSS_TOKEN = tokens;
        Assert.Equal(gifts, string.Join(' ', Tables.configGiftReward.GetEventRewardBossClover().Select(gift => gift.value)));
    }

    [Fact]
    public void A_guns_challenges_go_round()
    {
        string columns = string.Join('\t', new ConfigChallengeMode().ColumnNames);
        // The fourteen zeros fill the remaining columns; only the number and the gun matter here.
        static string Row(int id, int gun) => $"{id}\t{gun}" + string.Concat(Enumerable.Repeat("\t0", 14));
        Write("ConfigChallengeMode", columns, Row(11, 4), Row(21, 5), Row(12, 4), Row(13, 4));
        ConfigChallengeMode table = Tables.configChallengeMode;
        // Gun 4 has 11, 12 and 13, with a row of gun 5 in between that must be passed over. After
        // 13 comes 11 again, and before 11 comes 13.
        Assert.Equal((11, 13), (table.GetNextChallengeMission(4, 13), table.GetPreChallengeMission(4, 11)));
        // An unknown mission counts like the first one, so 12 follows 99. A gun without challenges
        // gives -1, and a gun whose only challenge is the current one gives 0.
        Assert.Equal(
            (12, -1, 0),
            (table.GetNextChallengeMission(4, 99), table.GetNextChallengeMission(6, 1), table.GetNextChallengeMission(5, 21))
        );
        // Gun 5 has no challenge besides 21, so nothing is left to draw.
        Assert.Null(table.RandomChallengeMission(5, 21));
    }

    [Fact]
    public void Tables_without_a_file_of_their_own_read_their_formats()
    {
        // Parses the text into a new table without ConfigManager, so neither a file nor a cached
        // table takes part.
        static T Read<T>(string text)
            where T : IConfigDataTable, new()
        {
            var table = new T();
            table.LoadFromString(text);
            return table;
        }

        Assert.Equal(1.5f, Read<ConfigParam>("paramId\tname\tvalue\n// speeds\n3\trun\t1.5").GetValue(3));
        // The row behind // does not count, which leaves the random draw a single outcome.
        Assert.Equal("crate", Read<ConfigOBRandomScene>("tt\tname\n// 1\tbarrel\n2\tcrate").GetRandomName());
        Assert.Equal(2, Read<ConfigWaveBattle>("level\twave\tcompetency\n1\t1\t1\n2\t1\t1\n1\t2\t2").GetWaveBattle(1)!.Count);
        Assert.Equal(40, Read<ConfigFence>("idFence\tHP\n6\t40").GetFenceBygId(6)!.HP);
        string endless = "idItem\tprice\tdamage\tparam1\tparam2\tparam3\tparam4\tSoLuongDanTangOH100\tGiaSuaSungOH100";
        Assert.Equal(
            30,
            Read<ConfigUpgradeWeaponLoopInfi>($"{endless}\n4\t900\t30\t0\t0\t0\t0\t100\t100").GetConfigByID(4)!.damage
        );
    }
}
