/*
 * Wins a mission in one run, ends that run in a chosen way and starts again on the same folder, to
 * compare the lines that both runs print.
 */
namespace SableFen.Playing;

/// <summary>Victories, with the game ended at the worst moment.</summary>
[Takes(20)]
public sealed class LostVictoryTests : IDisposable
{
    private readonly string home = Directory.CreateTempSubdirectory("sable-fen-").FullName;

    public void Dispose() => Directory.Delete(home, true);

    [Theory]
    [InlineData(1, VictoryProcess.Closed)]
    [InlineData(1, VictoryProcess.Killed)]
    [InlineData(2, VictoryProcess.Closed)]
    [InlineData(2, VictoryProcess.Killed)]
    [InlineData(1, VictoryProcess.Filled)]
    public void What_was_won_is_there_at_the_next_start(int mission, string end)
    {
        string[] played = CrashWhileBuyingTests.Play(home, $"{mission}", end),
            next = CrashWhileBuyingTests.Play(home, "0", "");
        // After mission 1 a line must start with "next 2 " and end with "_MAP". The space keeps
        // "next 20" from passing.
        Assert.Contains(next, line => line.StartsWith($"next {mission + 1} ", StringComparison.Ordinal) && line.EndsWith("_MAP"));
        if (end != VictoryProcess.Closed)
        {
            // The last line but one of the first run must turn up again in the second.
            Assert.Contains(next, line => line.Contains(played[^2], StringComparison.Ordinal));
        }

        // Checked both ways: a full disk must be reported, and no other ending may report one.
        Assert.Equal(
            end == VictoryProcess.Filled,
            played.Any(line => line.Contains("the disk is full", StringComparison.Ordinal))
        );
    }
}
