using SableFen.Game.Config;
using SableFen.Game.Fx;

namespace SableFen.Game.Tests.Config;

public sealed class SmallBattleTableTests : GameTables
{
    [Fact]
    public void A_combo_gets_a_copy_of_the_last_row_that_it_reaches()
    {
        Assert.Null(Tables.configCombo.GetGoldAtCombo(4));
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
        Assert.Equal([7, 8], Enumerable.Range(0, 60).Select(_ => table.GetTrainMissionByGun(4)).Distinct().Order());
        Assert.Equal(0, table.GetTrainMissionByGun(5));
    }

    [Fact]
    public void Tables_without_a_file_of_their_own_read_their_formats()
    {
        static T Read<T>(string text)
            where T : IConfigDataTable, new()
        {
            var table = new T();
            table.LoadFromString(text);
            return table;
        }

        Assert.Equal(1.5f, Read<ConfigParam>("paramId\tname\tvalue\n// speeds\n3\trun\t1.5").GetValue(3));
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
