/*
 * Replaces the ability table with five small rows and checks how their levels are summed.
 */
using SableFen.Game.Config;

namespace SableFen.Game.Tests.Battle;

public sealed class AbilityTotalTests : BattleFixture
{
    /// <summary>Health comes from every row, also from trees that have no ability.</summary>
    [Fact]
    public void The_levels_of_an_ability_add_up_and_the_last_says_whether_it_kills_at_once()
    {
        Write(
            "ConfigSkillSpAb",
            string.Join('\t', new ConfigSkillSpAb().ColumnNames),
            Row(id: 1, tree: 0, branch: 0, damage: 0, kills: 0, health: 100),
            Row(id: 2, tree: 1, branch: 1, damage: 150, kills: 1, health: 0),
            Row(id: 3, tree: 1, branch: 2, damage: 20, kills: 1, health: 0),
            Row(id: 4, tree: 1, branch: 1, damage: 50, kills: 0, health: 5),
            Row(id: 5, tree: 2, branch: 1, damage: 900, kills: 1, health: 20)
        );
        SkillSpAbConfig fire = System.GetTotalFireSkill();
        // Fire takes rows 2 and 4, tree 1 and branch 1: 150 + 50 = 200, and the later row sets the
        // kill flag to 0. Health is 100 + 5 + 20 = 125.
        Assert.Equal((200, 0, 125), (fire.totalDam, fire.instancekill, System.GetTotalSkill().HP));
    }

    /// <summary>
    /// Values are matched to ColumnNames by position, so a changed column order has to be followed
    /// here.
    /// </summary>
    private static string Row(int id, int tree, int branch, int damage, int kills, int health) =>
        string.Join('\t', id, tree, branch, 0, 1, damage, kills, 0, 0, 0, 0, 0, 0, health, 0, "");
}
