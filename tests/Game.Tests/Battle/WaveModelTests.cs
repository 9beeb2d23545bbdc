using SableFen.Game.Battle.Flow;
using SableFen.Game.Core;
using SableFen.Game.Zombies;

namespace SableFen.Game.Tests.Battle;

/// <summary>From the rows of a mission to its waves.</summary>
public sealed class WaveModelTests : BattleFixture
{
    [Theory]
    [InlineData("1 3 1016 0 2 1.5 4", "cap 4: 0@2 0@3.5 0@5")]
    [InlineData("1 1 1016 1 0 0 9 | 1 2 1016 0 3 1 30 !", "cap 20!: 1@0 0@3 0@4")] // The last row of a wave decides; the device sets the limit.
    [InlineData("1 1 1016 99 1 0 0", "cap 20: 0@1")] // An area that the place lacks, and a cap that would let nobody in.
    [InlineData("1 1 1016 0 0 0 4 | 3 1 1016 1 0 0 4", "cap 4: 0@0 / cap 0: / cap 4: 1@0")]
    [InlineData("2 1 1016 1 0 0 4 | 1 1 1016 0 0 0 4", "cap 4: 0@0 / cap 4: 1@0")] // Out of order.
    [InlineData("1 1 60000 0 0 0 4 | 1 1 1016 1 0 0 4", "cap 4: 1@0")] // Nobody knows this zombie.
    public void Rows_become_waves(string rows, string waves)
    {
        if (rows.Contains("60000"))
        {
            TestLog.ExpectError("there is no zombie 60000");
        }

        WriteWaves(rows);
        Gameplay battle = Prepare(areas: 2);
        Assert.Equal(waves, string.Join(" / ", battle.gamePlayWaves.Select(Describe)));
        Assert.Equal(battle.listZombieBattle.Count, battle.gamePlayWaves.Sum(wave => wave.remainZombie));
    }

    [Theory]
    [InlineData(PerformanceLevel.High, 8, 20)]
    [InlineData(PerformanceLevel.Low, 5, 8)]
    public void The_device_limits_bodies_and_crowds(PerformanceLevel device, int bodies, int crowd)
    {
        DeviceInfo.instance.performanceLevel = device;
        WriteWaves("1 3 1016 0 0 0 30 | 2 7 1016 0 0 0 30 | 3 30 1016 0 0 0 30");
        Gameplay battle = Prepare(areas: 1);
        Assert.Equal(bodies, battle.MaxZombieSpawnInBattle(ZombieModel.Homeless));
        Assert.Equal(crowd, battle.gamePlayWaves[0].maxZombies);
        Assert.Equal(0, battle.MaxZombieSpawnInBattle(ZombieModel.Dog));
    }

    private static string Describe(GPWave wave) =>
        $"cap {wave.maxZombies}{(wave.alert ? "!" : "")}: {string.Join(' ', wave.zombies.Select(zombie => $"{zombie.spawnPoint}@{zombie.delayTime}"))}".TrimEnd();
}
