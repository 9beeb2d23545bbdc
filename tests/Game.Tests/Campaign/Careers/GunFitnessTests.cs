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
        List<BattleRecord> fought = [];
        foreach (int mission in missions)
        {
            Career.Arm(gun.Id, new int[Parts.All.Length]);
            fought.Add(career.Try(gun.District, RegionMissionType.Main, mission));
        }

        Assert.True(3 * fought.Count(record => record.Won) >= 2 * fought.Count, string.Join('\n', fought));
    }
}
