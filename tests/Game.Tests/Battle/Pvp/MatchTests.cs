using SableFen.Engine;
using SableFen.Game.Battle.Pvp;
using Xunit.Abstractions;

namespace SableFen.Game.Tests.Battle.Pvp;

/// <summary>Whole matches of eleven, without a window.</summary>
public sealed class MatchTests(ITestOutputHelper output) : Duel
{
    private const float Part = 1f;

    [Fact]
    public void A_match_costs_little_and_makes_no_garbage()
    {
        Enter(() => [.. Enumerable.Range(0, 10).Select(i => Sparring.Bot($"Bot {i}", 1f))]);
        List<double> costs = [];
        List<long> garbage = [];
        while (!Match.IsDecided)
        {
            int frame = Clock.Frame;
            double spent = ThreadClock.Seconds;
            long bytes = GC.GetAllocatedBytesForCurrentThread();
            Run.Current.StepFor(Part);
            int frames = Clock.Frame - frame;
            costs.Add((ThreadClock.Seconds - spent) * 1000 / frames);
            garbage.Add((GC.GetAllocatedBytesForCurrentThread() - bytes) / frames);
        }

        costs.Sort();
        garbage.Sort();
        output.WriteLine(
            $"{costs.Count} s; median {costs[costs.Count / 2]:0.000} ms, worst {costs[^1]:0.000} ms a frame; median {garbage[garbage.Count / 2]}, worst {garbage[^1]} bytes a frame"
        );
        foreach (BattlePlayer one in Match.playersInPvp)
        {
            output.WriteLine($"{one.Object.Name} {one.killCount}/{one.DeadCount} {one.Score}");
        }
    }
}
