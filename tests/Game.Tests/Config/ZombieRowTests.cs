/*
 * Writes a zombie table with a single faulty row and expects ZombiesCanBeDressed to report it
 * once, with file, line, zombie and reason.
 */
namespace SableFen.Game.Tests.Config;

public sealed class ZombieRowTests : GameTables
{
    [Theory]
    [InlineData("99\tNobody\t1\t1\t1\t1\t1\t1\t1\t1\t1\t0\t0\t1;1;1", "unknown kind 99")]
    [InlineData("1\tDrifter\t1\t1\t1\t1\t1\t1\t1\t1\t1\t999\t0\t1;1;1", "Hat 999")]
    [InlineData("1\tDrifter\t1\t1\t1\t1\t1\t1\t1\t1\t1\t0\t101\t1;1;1", "Shield 101")]
    [InlineData("1\tDrifter\t1\t1\t1\t1\t1\t1\t1\t1\t1\t0\t0\t1", "no size")]
    public void The_checker_names_the_row(string row, string fault)
    {
        string header = string.Join('\t', Tables.configZombie.ColumnNames);
        Write("ConfigZombie", header, $"7\t{row}\t0\t1\t0\t0\t0");
        // Asking for the column names has already cached the game's own table, which the check
        // would otherwise look at.
        Tables.configZombie = null;
        string found = Assert.Single(new ZombiesCanBeDressed().Faults());
        Assert.Contains("ConfigZombie.txt, line 2", found);
        Assert.Contains("zombie 7", found);
        Assert.Contains(fault, found);
    }
}
