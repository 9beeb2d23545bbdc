using SableFen.Balance.Battle;
using SableFen.Game.Config;

namespace SableFen.Game.Tests.Campaign.Careers;

/// <summary>The first region as people play it, from the money of the first day to the Foreman.</summary>
public sealed class CareerTests
{
    private const int FirstBattles = 10,
        LastMain = 30;

    /// <summary>Broad limits: they hold for any luck, and break when a change makes the game trivial, impossible or a grind.</summary>
    [Fact]
    public void An_average_player_holds_the_first_region_in_an_evening_or_two()
    {
        using var career = new Career(Player.Average);
        try
        {
            career.Play(battles: 120);
        }
        finally
        {
            CareerReport.Write("career", career.Battles);
        }

        List<BattleRecord> main = career.Battles.FindAll(record => record.Kind == RegionMissionType.Main);
        List<BattleRecord> first = main.FindAll(record => record.Mission <= FirstBattles);
        Assert.InRange(first.Count, FirstBattles, FirstBattles + 6);
        Assert.All(first.Take(3), record => Assert.True(record.Won && record.Health > 50, $"{record}"));
        Assert.Contains(first, record => record.Health < 80);
        Assert.Contains(first.Skip(3), record => record.Health > 50);

        Assert.True(Career.IsRegionDone, $"Stuck at {career.Battles[^1]}");
        Assert.Equal(LastMain, main.Count(record => record.Won));
        Assert.All(main.GroupBy(record => record.Mission), tries => Assert.InRange(tries.Count(), 1, 8));
        Assert.InRange(career.Battles.Count(record => !record.Won), 1, 30);
        Assert.InRange(career.Battles[^1].Parts, 12, 30);
    }
}
