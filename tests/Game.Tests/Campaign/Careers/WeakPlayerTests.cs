using SableFen.Balance.Design;
using SableFen.Balance.Missions;
using SableFen.Game.Config;
using SableFen.Game.Core;

namespace SableFen.Game.Tests.Campaign.Careers;

/// <summary>Beside <see cref="CareerTests"/>, in a class of its own because classes run side by side.</summary>
[Takes(60)]
public sealed class WeakPlayerTests
{
    /// <summary>He pays for no revive and throws no grenade: the aid kits that missions pay must carry him.</summary>
    [Fact]
    public void A_weak_player_holds_the_first_region_and_wins_far_more_than_he_loses()
    {
        using var career = new Career(Hands.Weak);
        try
        {
            career.Play(1, battles: 100);
            Assert.True(Career.RegionsDone == 1, $"Stuck at {career.Battles[^1]}");
        }
        finally
        {
            CareerReport.Write("career-weak", career.Battles);
        }

        Assert.InRange(career.Battles.Count(record => !record.Won), 0, career.Battles.Count / 3);
        Assert.True(career.Battles.Sum(record => record.Kits) > Economy.StartAidKits, "No aid kit came after the first ones.");
    }

    /// <summary>Supply runs are where the game sends him then. The last ones come again and again.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void Who_has_used_up_everything_wins_supply_runs_with_a_gun_without_parts(int region)
    {
        const int Rounds = 2;
        Chapter chapter = Balance.Missions.Campaign.Chapters[region - 1];
        using var career = new Career(Hands.Weak);
        List<BattleRecord> fought = [];
        for (int i = 0; i < Rounds; i++)
        {
            for (int number = chapter.LoopFarmFrom; number <= chapter.Farm.Length; number++)
            {
                Career.Arm(chapter.Farm[number - 1].FirstGun, new int[Parts.All.Length]);
                VSystem.instance.aidKitCount = VSystem.instance.grenadesCount = 0;
                fought.Add(career.Try(region, RegionMissionType.Farm, number));
            }
        }

        // He loses one in twenty, so luck alone never fails this.
        Assert.True(fought.Count(record => !record.Won) <= 3, string.Join('\n', fought));
    }
}
