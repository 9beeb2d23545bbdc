using System.Globalization;
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Zombies;
using SableFen.Game.Zombies.Animation;

namespace SableFen.Game.Tests.Battle;

/// <summary>When the zombies of a wave come, to the half second: how long one takes to appear follows his tuned speed.</summary>
public sealed class SpawnTimeTests : BattleFixture
{
    [Theory]
    [InlineData(1, 0, "1 3 1016 0 2 1.5 9", "2 3.5 5")]
    [InlineData(1, 4, "1 2 1016 0 2 1.5 9", "6 7.5")] // After the rest.
    [InlineData(1, 0, "1 1 1016 0 2 0 9 !", "5")] // After the warning.
    [InlineData(1, 0, "1 1 1016 0 1 0 9 | 1 1 1016 1 1 0 9", "1 1")] // Each area has its own timetable.
    [InlineData(1, 0, "1 3 1016 0 2 0 9", "2 2 4")] // Whose minute has passed comes at once; the next waits until he has appeared.
    [InlineData(0, 0, "1 3 1016 0 2 0 9", "2 4 6")]
    [InlineData(1, 0, "1 3 1016 0 1 1 2", "1 2 -")] // The wave is full.
    [InlineData(1, 5, "1 1 1016 0 0 0 9 now | 1 1 1016 0 1 0 9", "0 6")]
    [InlineData(1, 0, "1 0 1016 0 0 0 9 | 2 1 1016 0 3 0 9", "3")] // A wave without anybody is over at once.
    [InlineData(1, 0, "1 0 1016 0 0 0 9 | 2 1 1016 0 3 0 9 now", "3")] // Only the first wave can be there at the start.
    public void Zombies_spawn_on_schedule(int timetable, float rest, string rows, string times)
    {
        WriteBattle(spawnV2: timetable, rest: rest);
        WriteWaves(rows);
        Gameplay battle = Begin(areas: 2);
        double start = Clock.Time;
        var came = new Dictionary<ZombieSpawned, double>();
        for (int frame = 0; frame < 600; frame++)
        {
            foreach (ZombieSpawned slot in battle.gamePlayWaves.SelectMany(wave => wave.zombieList).Where(slot => slot.IsOut))
            {
                came.TryAdd(slot, Clock.Time - start);
            }

            Run.Current.Step();
        }

        Assert.Equal(
            times,
            string.Join(
                ' ',
                battle
                    .gamePlayWaves.SelectMany(wave => wave.zombieList)
                    .Select(slot =>
                        came.TryGetValue(slot, out double at)
                            ? (Math.Round(at * 2) / 2).ToString("0.#", CultureInfo.InvariantCulture)
                            : "-"
                    )
            )
        );
    }

    [Fact]
    public void Whoever_falls_leaves_his_place_to_the_next_at_once()
    {
        WriteBattle();
        WriteWaves("1 3 1016 0 0 0.3 2");
        List<ZombieSpawned> wave = Begin(areas: 1).gamePlayWaves[0].zombieList;
        Assert.False(Run.Current.StepUntil(() => wave[2].IsOut, 5f));
        ZombieBase first = wave[0].zombieBase!;
        first.ReduceHPBySkill(AnimSkill.Fire, first.curTotalHP);
        Assert.True(Run.Current.StepUntil(() => wave[2].IsOut, 0.5f));
        Assert.False(first.isDespawned);
    }
}
