/*
 * Plays one career through all districts with an average hand and checks that each region is
 * neither trivial nor a grind. The same Career goes on from region to region, so money, guns and
 * records carry over. After each region Play writes the report, and then the limits are checked on
 * the battles fought so far.
 */
using SableFen.Balance.Design;
using SableFen.Game.Config;

namespace SableFen.Game.Tests.Campaign.Careers;

/// <summary>The campaign as people play it, from the money of the first day on.</summary>
[Takes(100)]
public sealed class CareerTests
{
    private const int FirstBattles = 10,
        LastMain = 30;

    /// <summary>Broad limits: they hold for any luck, and break when a change makes the game trivial, impossible or a grind.</summary>
    [Fact]
    public void An_average_player_gets_from_Fish_Lane_to_the_landing_stage_on_what_he_earns()
    {
        using var career = new Career(Hands.Average);
        Play(career, 1, "career");
        // Has to run before the second region is played, because it takes all battles in the
        // career as those of the first.
        CheckFirstRegion(career);
        for (int region = 2; region <= Districts.All.Length; region++)
        {
            Play(career, region, "career");
            List<BattleRecord> fought = career.Battles.FindAll(record => record.Region == region);
            List<BattleRecord> story = fought.FindAll(record =>
                record.Kind is RegionMissionType.Main or RegionMissionType.Special
            );
            // Groups the attempts at one mission by name, so at most seven tries may come before
            // the last.
            Assert.All(story.GroupBy(record => record.Name), tries => Assert.InRange(tries.Count(), 1, 8));
            // At least two story battles must have been lost, needed a kit or left less than 75
            // health.
            Assert.True(
                story.Count(record => !record.Won || record.Kits > 0 || record.Health < 75) >= 2,
                $"Hardly a battle of region {region} hurt."
            );
            Assert.InRange(story.Average(record => record.Seconds), 45f, 105f);
            Assert.Contains(fought, record => record.Gun == Career.NameOf(Districts.Get(region).Rifle));
        }
    }

    private static void CheckFirstRegion(Career career)
    {
        List<BattleRecord> main = career.Battles.FindAll(record => record.Kind == RegionMissionType.Main);
        List<BattleRecord> first = main.FindAll(record => record.Mission <= FirstBattles);
        // Counts attempts, not missions: the first ten may take 16 battles, six of them repeats.
        Assert.InRange(first.Count, FirstBattles, FirstBattles + 6);
        Assert.All(first.Take(3), record => Assert.True(record.Won && record.Health > 50, $"{record}"));
        Assert.Contains(first, record => record.Health < 80 || record.Kits > 0);
        Assert.Contains(first.Skip(3), record => record.Health > 50);

        // Each main mission of the region has to be won, with no win beyond the thirty.
        Assert.Equal(LastMain, main.Count(record => record.Won));
        Assert.All(main.GroupBy(record => record.Mission), tries => Assert.InRange(tries.Count(), 1, 8));
        Assert.InRange(career.Battles.Count(record => !record.Won), 0, 10);
        Assert.True(main.Count(record => record.Wounds > 0) >= 6, "Hardly a battle hurt."); // How much one does is luck.
        Assert.InRange(career.Battles[^1].Parts, 12, 30);

        Assert.InRange(main.Average(record => record.Seconds), 45f, 88f);
        Assert.InRange(main.Average(record => record.DeadTime), 0f, 5f);
    }

    private static void Play(Career career, int region, string report)
    {
        try
        {
            // The number is an allowance on top of the battles already fought, not a total for the
            // career.
            career.Play(region, battles: region == 1 ? 100 : 55);
            Assert.True(Career.RegionsDone == region, $"Stuck at {career.Battles[^1]}");
        }
        finally
        {
            // Written even when the region was not finished or an assertion failed, so the table
            // and chart show where it got stuck. They cover the whole career so far and replace
            // those of the region before.
            CareerReport.Write(report, career.Battles);
        }
    }
}
