using System.Globalization;
using Xunit.Abstractions;

namespace SableFen.Game.Tests.Monkeys;

/// <summary>
/// The whole game under random input. For a long run set SABLE_FEN_MONKEY to a number of steps, or to "steps:seed" to repeat one:
/// each profile is then played for so many, in runs of a seed each.
/// </summary>
[Takes(15)]
public sealed class MonkeyTests(ITestOutputHelper output)
{
    private const int ShortRun = 400,
        LongestRun = 4000;

    [Theory]
    [InlineData(Progress.New)]
    [InlineData(Progress.Middle)]
    [InlineData(Progress.Late)]
    public void Finds_no_fault(Progress progress)
    {
        string[] asked = Environment.GetEnvironmentVariable("SABLE_FEN_MONKEY")?.Split(':') ?? [];
        int steps = asked.Length > 0 ? int.Parse(asked[0], CultureInfo.InvariantCulture) : ShortRun;
        int seed = asked.Length > 1 ? int.Parse(asked[1], CultureInfo.InvariantCulture) : 1;
        for (; steps > 0; steps -= LongestRun, seed++)
        {
            using var monkey = new Monkey(progress, seed);
            monkey.Play(Math.Min(steps, LongestRun));
            output.WriteLine($"{progress}, seed {seed}: {monkey.Summary}");
        }
    }
}
