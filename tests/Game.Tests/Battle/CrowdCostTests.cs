using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Tests.Net;
using SableFen.Game.Zombies;
using Xunit.Abstractions;

namespace SableFen.Game.Tests.Battle;

/// <summary>What a mixed crowd costs on its way through a real street, without drawing.</summary>
public sealed class CrowdCostTests(ITestOutputHelper output) : CampaignBattle
{
    private const int Mission = 1102,
        Crowd = 30,
        Frames = 300;

    private static readonly ZombieModel[] kinds =
    [
        ZombieModel.Homeless,
        ZombieModel.Machinist,
        ZombieModel.Policeman,
        ZombieModel.Venom,
        ZombieModel.Dog,
        ZombieModel.Boomer,
        ZombieModel.Toad,
        ZombieModel.Scientist,
        ZombieModel.Desmodus,
        ZombieModel.CrawlCeiling,
        ZombieModel.Singer,
    ];

    [Fact]
    public void Thirty_of_all_kinds_are_cheap_and_leave_no_steady_garbage()
    {
        // One who never comes keeps the battle going.
        Write(
            "ConfigMissionRegion_5.13",
            string.Join('\t', new ConfigMission().ColumnNames),
            $"1\t{Mission}\t1\t0\t1010\t1\t0\t1\t900\t9\t1\t0\t\t\t10\t0",
            string.Join(
                '\n',
                kinds.Select((kind, i) => $"{i + 2}\t{Mission}\t2\t0\t{IdOf(kind)}\t1\t0\t1\t0\t9\t1\t0\t\t\t10\t0")
            )
        );
        TestBundles.UseZombiePacks();
        Enter(Mission, plays: false);
        System.isUseCheatPlayerImmortal = true;
        Run.Current.StepFor(5f);
        (double empty, long emptyGarbage) = Measure();

        for (int i = 0; i < Crowd; i++)
        {
            ZombieModel kind = kinds[i % kinds.Length];
            ZombieBase zombie = System.zombilePool.SpawnZombieType(kind, IdOf(kind), new(1000f), true, 1f)!.Get<ZombieBase>()!;
            zombie.SetOriginalSpeed(0.3f);
            zombie.SetRoute(0);
            zombie.SetAction("0");
            zombie.StartAction(AppearanceType.Normal, new(i % 6 * 1.2f - 3f, 0f, 14f + i / 6 * 1.4f), 180f);
        }

        // The best of several stretches: in the first ones the JIT is still at work.
        (double crowded, long garbage) = Enumerable.Range(0, 6).Select(_ => Measure()).Min();
        output.WriteLine(
            $"{crowded:0.000} ms a frame, {empty:0.000} ms without zombies; {garbage} bytes in the usual frame, {emptyGarbage} without."
        );
        Assert.Equal(Crowd, System.zombilePool.zombiesSpawned.Count(zombie => zombie.IsRunning));
        Assert.InRange(garbage, 0, emptyGarbage);

        // Three times the budget: other programs share the processor. The empty place was measured before its code was warm, so it
        // may even have cost more.
        Assert.True(crowded - empty < 1, $"{crowded - empty:0.000} ms a frame");
    }

    private static int IdOf(ZombieModel kind) => 1000 + 10 * (int)kind;

    /// <summary>The mean CPU time of a frame, and the median of its garbage.</summary>
    private static (double Milliseconds, long Garbage) Measure()
    {
        long[] garbage = new long[Frames];
        double begun = ThreadClock.Seconds;
        for (int frame = 0; frame < Frames; frame++)
        {
            long before = GC.GetAllocatedBytesForCurrentThread();
            Run.Current.Step();
            garbage[frame] = GC.GetAllocatedBytesForCurrentThread() - before;
        }

        return ((ThreadClock.Seconds - begun) * 1000 / Frames, garbage.Order().ElementAt(Frames / 2));
    }
}
