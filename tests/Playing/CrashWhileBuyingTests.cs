/*
 * For each stage of a purchase, starts the game as a process that kills itself there, then starts
 * it again on the same folder to collect. Gold, purchase count and stamps must have changed
 * together or not at all: 15 gold becomes 95 with one purchase and three stamps.
 */
using System.Diagnostics;

namespace SableFen.Playing;

public sealed class CrashWhileBuyingTests : IDisposable
{
    private readonly string home = Directory.CreateTempSubdirectory("sable-fen-").FullName;

    public void Dispose() => Directory.Delete(home, true);

    [Fact]
    public void Wherever_the_game_is_killed_between_paying_and_confirming_goods_and_price_stay_together() =>
        Parallel.ForEach(BuyingProcess.Steps, new ParallelOptions { MaxDegreeOfParallelism = 3 }, step =>
        {
            // Up to three stages run side by side, so each needs a folder of its own.
            string folder = Path.Combine(home, step);
            Assert.Contains($"killed {step}", Play(folder, BuyingProcess.Buy, step));
            string[] kept = Play(folder, BuyingProcess.Collect, "never");

            // Right after the click the order is not on disk yet, or it is.
            Assert.True(
                kept.Contains("gold 95 purchases 1 stamps 3")
                    || (step == "pressed" && kept.Contains("gold 15 purchases 0 stamps 0")),
                string.Join('\n', kept)
            );
        });

    /// <summary>The lines that the game has written until its end.</summary>
    internal static string[] Play(string folder, string task, string fatalStep)
    {
        var start = new ProcessStartInfo("dotnet", [typeof(BuyingProcess).Assembly.Location, folder, task, fatalStep])
        {
            RedirectStandardOutput = true,
        };
        using Process game = Process.Start(start)!;
        // Read before waiting: a child that fills the pipe would block, and the wait would not
        // end.
        string output = game.StandardOutput.ReadToEnd();
        game.WaitForExit();
        return output.Split('\n', StringSplitOptions.TrimEntries);
    }
}
