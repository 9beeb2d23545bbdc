using SableFen.Balance.Battle;
using SableFen.Game.Config;
using Xunit.Abstractions;

namespace SableFen.Game.Tests.Campaign.Careers;

/// <summary>The first region as people play it, from the money of the first day to the Foreman.</summary>
public sealed class CareerTests(ITestOutputHelper output)
{
    private const int FirstNights = 10, LastMain = 30;

    /// <summary>Broad limits: they hold for any luck, and break when a change makes the game a walk, a wall or a mill.</summary>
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
            Account.Write("career", career.Nights);
            output.WriteLine(string.Join('\n', career.Errors.Distinct()));
        }

        Assert.Empty(career.Errors);
        List<Night> main = career.Nights.FindAll(night => night.Kind == RegionMissionType.Main);
        List<Night> first = main.FindAll(night => night.Mission <= FirstNights);
        Assert.InRange(first.Count, FirstNights, FirstNights + 6);
        Assert.All(first.Take(3), night => Assert.True(night.Won && night.Health > 50, $"{night}"));
        Assert.Contains(first, night => night.Health < 80);
        Assert.Contains(first.Skip(3), night => night.Health > 50);

        Assert.True(Career.IsRegionDone, $"Stuck at {career.Nights[^1]}");
        Assert.Equal(LastMain, main.Count(night => night.Won));
        Assert.All(main.GroupBy(night => night.Mission), tries => Assert.InRange(tries.Count(), 1, 8));
        Assert.InRange(career.Nights.Count(night => !night.Won), 1, 30);
        Assert.InRange(career.Nights[^1].Parts, 12, 30);
    }
}
