using System.Globalization;
using SableFen.Balance.Battle;
using SableFen.Balance.Checks;
using SableFen.Balance.Design;
using SableFen.Balance.Missions;
using SableFen.Balance.Progress;
using SableFen.Game.Config;
using SableFen.Game.Core;
using Xunit.Abstractions;

namespace SableFen.Game.Tests.Campaign.Careers;

/// <summary>All missions of the first region, each with the gun that its author had in mind.</summary>
public sealed class MissionTests(ITestOutputHelper output)
{
    /// <summary>
    /// Wounds heal at once and are only counted: so every mission is seen whole, and shows whether it costs what it was written to
    /// cost. Districts that nobody has played yet are measured by the same sheet.
    /// </summary>
    [Fact]
    public void Every_mission_can_be_played_to_its_end_and_costs_about_what_it_should()
    {
        GameData data = Verification.FollowKeys(new Findings());
        Chapter chapter = Balance.Missions.Campaign.Chapters[0];
        List<string> told = ["mission     seconds  cost  meant  gun"];
        int cost = 0,
            faults = 0;
        double meant = 0.0;
        using var career = new Career(Player.Average);
        try
        {
            foreach ((MissionKind kind, int number, Mission mission) in chapter.All)
            {
                GunInHand gun = Tuner.Expected(data, chapter, kind, number, mission);
                Career.Arm(gun.Id, gun.Levels);
                if (kind == MissionKind.Trial)
                {
                    VSystem.instance.guntrainManager.CreateRegionDailyMission(gun.Id);
                }

                int lost = 0;
                career.Watch = () => lost += Heal();
                BattleRecord record = career.Try(Enum.Parse<RegionMissionType>($"{kind}"), number);
                Assert.True(record.Won, $"{record.Name} was lost with {record.Kills} down.");
                told.Add(
                    string.Create(
                        CultureInfo.InvariantCulture,
                        $"{record.Name, -12}{record.Seconds, 7:0}{lost, 6}{mission.Pressure * Economy.Health, 7:0}  {record.Gun} +{gun.Levels.Sum()}"
                    )
                );
                cost += lost;
                meant += mission.Pressure * Economy.Health;
                faults += record.Seconds is > 35f and < 180f ? 0 : 1;
            }
        }
        finally
        {
            CareerReport.Write("missions-old-quay", told);
            output.WriteLine(string.Join('\n', told));
        }

        Assert.Equal(0, faults);
        Assert.InRange(cost / meant, 0.4, 2.5);
    }

    private static int Heal()
    {
        if (VSystem.instance.player is not { } player || player.curHP >= player.maxHP || player.isDead())
        {
            return 0;
        }

        int lost = player.maxHP - player.curHP;
        player.curHP = player.maxHP;
        return lost;
    }
}
