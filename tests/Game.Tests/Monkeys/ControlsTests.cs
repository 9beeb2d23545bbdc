using System.Globalization;
using SableFen.Game.Config;
using SableFen.Game.Core;
using Xunit.Abstractions;

namespace SableFen.Game.Tests.Monkeys;

/// <summary>
/// After any input the controls come back. For a long run set SABLE_FEN_MONKEY to a number of inputs, or to "inputs:seed" to repeat
/// some: each kind of battle is then played for so many, with every gun in turn.
/// </summary>
[Takes(15)]
public sealed class ControlsTests(ITestOutputHelper output)
{
    private const int ShortRun = 300,
        PerBattle = 75;

    /// <summary>Mostly the common ones, so that a short run has one of every kind.</summary>
    private static readonly int[] guns = [1, 17, 11, 8, 10, 18, 2, 9, 5, 13, 14, 16, 25, 3, 4, 7, 12, 15, 39, 40, 41];

    [Theory]
    [InlineData(MissionType.RegionMission, RegionMissionType.Main)]
    [InlineData(MissionType.RegionMission, RegionMissionType.WorldOps)]
    [InlineData(MissionType.Endless, RegionMissionType.Main)]
    [InlineData(MissionType.Trial, RegionMissionType.Main)]
    [InlineData(MissionType.AR, RegionMissionType.Main)]
    [InlineData(MissionType.CrossbowEventTrialZombie, RegionMissionType.Main)]
    [InlineData(MissionType.CrossbowEventTrialTarget, RegionMissionType.Main)]
    [InlineData(MissionType.CrossbowEventTrialBullseye, RegionMissionType.Main)]
    [InlineData(MissionType.RegionMission, RegionMissionType.Trial)]
    [InlineData(MissionType.Sniper, RegionMissionType.Main)]
    [InlineData(MissionType.Challenge, RegionMissionType.Main)]
    [InlineData(MissionType.Frankenstein, RegionMissionType.Main)]
    public void Come_back_from_any_state(MissionType mission, RegionMissionType region)
    {
        string[] asked = Environment.GetEnvironmentVariable("SABLE_FEN_MONKEY")?.Split(':') ?? [];
        int left = asked.Length > 0 ? int.Parse(asked[0], CultureInfo.InvariantCulture) : ShortRun;
        int seed = asked.Length > 1 ? int.Parse(asked[1], CultureInfo.InvariantCulture) : 1;
        for (; left > 0; seed++)
        {
            int gun = guns[seed % guns.Length];
            using var player = new Fighter(mission, region, gun, seed);
            left -= player.Play(Math.Min(left, PerBattle));
            output.WriteLine($"Gun {gun}, seed {seed}: {player.Summary}");
        }
    }
}
