using SableFen.Balance.Design;
using SableFen.Game.Config;

namespace SableFen.Game.Tests.Campaign.Careers;

/// <summary>Whoever buys a gun when the shop first offers it must get on with it, before he can pay for any part.</summary>
[Takes(25)]
public sealed class GunFitnessTests
{
    private static readonly int[] missions = [4, 7, 10, 13];

    public static TheoryData<string> Sold =>
        [.. Guns.All.Where(gun => gun is { Source: Source.Shop, Class: not GunClass.Hidden }).Select(gun => gun.Name)];

    [Theory]
    [MemberData(nameof(Sold))]
    public void A_gun_without_parts_wins_two_of_three_battles_of_its_region(string name)
    {
        Gun gun = Guns.All.First(one => one.Name == name);
        using var career = new Career(Hands.Average);
        WinsMost(career, gun, gun.District, RegionMissionType.Main, missions);
    }

    /// <summary>Supply runs are the way out for who can't pay for a region's own gun yet.</summary>
    [Theory]
    [InlineData(3)]
    [InlineData(4)]
    [InlineData(5)]
    [InlineData(6)]
    public void The_last_regions_gun_without_parts_is_let_into_supply_runs_and_wins_them(int region)
    {
        Gun gun = Guns.Get(Districts.Get(region - 1).Rifle);
        using var career = new Career(Hands.Average);
        Assert.All(ConfigManager.instance.configRegionMission.GetConfigByRegion(region, RegionMissionType.Farm), run =>
            Assert.InRange(int.Parse(run.DamageRequired.Split('|')[0]), 1, gun.Damage)
        );
        WinsMost(career, gun, region, RegionMissionType.Farm, [1, 2, 3]);
    }

    private static void WinsMost(Career career, Gun gun, int region, RegionMissionType kind, int[] missions)
    {
        List<BattleRecord> fought = [];
        foreach (int mission in missions)
        {
            Career.Arm(gun.Id, new int[Parts.All.Length]);
            fought.Add(career.Try(region, kind, mission));
        }

        Assert.True(3 * fought.Count(record => record.Won) >= 2 * fought.Count, string.Join('\n', fought));
    }
}
