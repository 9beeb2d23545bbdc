/*
 * Feeds a few hand-written rows to the tables of gear, zombie kinds and abilities and checks what
 * their lookups give at the edges. Those tests build a table object and pass it rows through Fill,
 * which adds the header. The glove's card instead takes its text from a ConfigResourceString put
 * in front of the game's own.
 */
using SableFen.Game.Config;

namespace SableFen.Game.Tests.Config;

/// <summary>Lookups on rows that the game does not ship.</summary>
public sealed class GearTableTests : GameTables
{
    [Theory]
    [InlineData(5, 1)]
    [InlineData(19, 1)]
    [InlineData(30, 2)]
    [InlineData(25, 3)]
    [InlineData(99, 3)]
    public void Gear_points_outside_all_bands_take_the_first_or_the_last(int points, int band)
    {
        var limits = new ConfigDamageLimitByGear();
        // The bands are 10 to 19, 30 to 39 and 40 to 49. Points below them all get the first band,
        // but points in a gap get the last and not a neighbour: 25 gives 3, just as 99 does.
        Fill(limits, "1 10 19 1 2", "2 30 39 3 4", "3 40 49 5 6");
        Assert.Equal(band, limits.GetConfigByGearPoint(points)!.Id);
    }

    [Fact]
    public void Gear_is_found_by_slot_and_has_as_many_levels_as_rows()
    {
        var gear = new ConfigGear();
        Fill(gear, "1 1 0 0 0 5 0 cap Cap", "2 3 0 0 0 5 0 vest Vest", "8 1 2 40 0 9 0 helm Helm");
        Assert.Equal([1, 8], gear.GetConfigsByType(GearType.Head).Select(piece => piece.gearId));
        var levels = new ConfigGearUpgrade();
        Fill(levels, "1 1 10 0 5", "1 2 20 0 7", "2 1 10 0 6");
        // Gear 1 has two rows and so two levels; gear 8 has none and gives 0.
        Assert.Equal((2, 0, 7), (levels.GetMaxLevel(1), levels.GetMaxLevel(8), levels.GetConfigByIdAndLevel(1, 2)!.gearPoint));
    }

    [Fact]
    public void The_table_of_kinds_may_hold_comments()
    {
        var kinds = new ConfigZombieType();
        Fill(kinds, "// walkers", "1 Drifter 90 30 90 20 20 25 25 4 1500");
        Assert.Equal(1500, kinds.GetZombieType(1)!.attackSpeed);
    }

    /// <summary>
    /// Entries are split at semicolons and read as colour, text number and code. DB shows
    /// damageBonus 0.125 as +12.5%, FT shows freezeTime as +3s and CE shows clipSizeExt as +5.
    /// Empty entries vanish, while an unreadable one adds no text but can leave its line break.
    /// </summary>
    [Theory]
    [InlineData("", "")]
    [InlineData("f00:1:DB", "[f00]T +12.5%[-]")]
    [InlineData(";;0f0:1;fff:1:FT;;", "[0f0]T[-]\n[fff]T +3s[-]")]
    [InlineData("0f0:1:CE;a:b:c:d", "[0f0]T +5[-]\n")]
    [InlineData("0f0:x:CE", "")]
    public void A_glove_s_card_lists_its_bonuses(string written, string shown)
    {
        // The tabs fill the row up with empty cells, because a row with too few cells is refused.
        Write("ConfigResourceString", "header", "1\tT" + new string('\t', 14));
        var glove = new HandSkinRecord
        {
            detailID = written,
            damageBonus = 0.125f,
            freezeTime = 3,
            clipSizeExt = 5,
        };
        Assert.Equal(shown, glove.GetDetailString());
    }

    [Fact]
    public void An_ability_is_found_by_its_place_in_the_tree()
    {
        var abilities = new ConfigSkillSpAb();
        Fill(
            abilities,
            "1 1 0 2 1 10 0 0 0 0 0 0 0 0 1 a",
            "2 1 0 2 1 20 0 0 0 0 0 0 0 0 0 b",
            "3 2 0 0 3 30 0 0 0 0 0 0 0 0 1 c"
        );
        // Rows 1 and 2 share the place 1_0_2, and asking there with 1 gives the second of them. A
        // place without rows gives null.
        Assert.Equal((2, null), (abilities.GetFireSpAb(1, 0, 2, 1)?.skillId, abilities.GetFireSpAb("9_9_9", 1)));
        // Rows 1 and 3 have a 1 in the last column but one and are listed; row 2 has a 0 there and
        // is not.
        Assert.Equal("1_0_2:1;2_0_0:3;", abilities.GetSpAbDefaultData());
        Assert.Equal(2, abilities.GetSpAbDefaultGraph().Count);
    }

    /// <summary>
    /// Every blank becomes a tab, so a cell in these rows cannot itself hold a blank.
    /// </summary>
    private static void Fill<T>(GConfigDataTable<T> table, params string[] rows)
        where T : class, new() =>
        table.LoadFromString(string.Join('\n', rows.Prepend(string.Join(' ', table.ColumnNames))).Replace(' ', '\t'));
}
